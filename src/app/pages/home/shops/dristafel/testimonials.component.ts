/*
 * Shows customer testimonials over a faint background picture. The voices come from the shop's
 * settings and are combined with the products that HomePage loads. The picture fills the section
 * at an opacity of 0.16; the container is positioned too and comes later, so its text is painted
 * above the picture.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { TestimonialsComponent } from '../../../../ui/testimonials/testimonials.component';
import { HomePage } from '../../home-page';
import { shopVoices } from '../../shop-voices';
import { voicesPerProduct } from '../../voices-per-product';

@Component({
  selector: 'app-dristafel-testimonials',
  imports: [PictureComponent, TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section>
      <app-picture fit="cover" ratio="" alt="" [src]="texts.background" />
      <div class="container">
        <h2 class="section-heading">OUR HAPPY CUSTOMERS</h2>
        <h3>Our Customers Review</h3>
        <app-testimonials look="centred" pictureAlt="Avatar" [voices]="voices()" />
      </div>
    </section>
  `,
  styles: `
    section {
      position: relative;
      padding-block: clamp(2rem, 5vw, 4rem);
      background: var(--shop-ink);
      color: #fff;
      text-align: center;
    }
    app-picture {
      position: absolute;
      inset: 0;
      opacity: 0.16;
    }
    .container {
      position: relative;
    }
    h2 {
      margin-bottom: 0.25rem;
      font-weight: 700;
    }
    h3 {
      margin-bottom: clamp(1.25rem, 3vw, 2rem);
      font-size: 1.125rem;
      font-weight: 400;
    }
  `,
})
export class DristafelTestimonialsComponent {
  private readonly page = inject(HomePage);
  protected readonly texts = inject(Store).texts('home');
  /**
   * Read once, as the settings' voices do not depend on any load.
   */
  private readonly group = shopVoices(inject(Store));
  /**
   * Runs again whenever the page's products change. Until the first reply arrives products() is
   * undefined, and voicesPerProduct is called with that.
   */
  protected readonly voices = computed(() => voicesPerProduct(this.group, this.page.products()));
}
