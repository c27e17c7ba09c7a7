/*
 * Shows customer voices in a slider over a pale background picture, depending on the recommended
 * products held by HomePage. Only a list that has come and is empty hides the section: the length
 * of a missing list is undefined, not 0, so the section already stands while there is no list yet.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { TestimonialsComponent } from '../../../../ui/testimonials/testimonials.component';
import { HomePage } from '../../home-page';
import { shopVoices } from '../../shop-voices';

/** Leads over to the featured products, and shows only together with them. */
@Component({
  selector: 'app-palvestro-testimonials',
  imports: [TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.recommededProducts()?.length !== 0) {
      <section class="section" [style.background-image]="background">
        <div class="container"><app-testimonials [voices]="voices" [strip]="strip" /></div>
      </section>
    }
  `,
  styles: `
    .section {
      margin-top: 0;
      padding-block: clamp(1.5rem, 4vw, 3rem);
      background-position: center;
      background-size: cover;
    }
  `,
})
export class PalvestroTestimonialsComponent {
  protected readonly page = inject(HomePage);
  protected readonly strip = SliderOptions.ProductSliderConfig3;
  /**
   * Has to stay above background, which reads this.texts while the fields are being set in the
   * order they are written.
   */
  protected readonly texts = inject(Store).texts('home', { background: '' });
  protected readonly voices = shopVoices(inject(Store));
  /** The picture shines through faintly, so that the words stay readable. */
  protected readonly background = `linear-gradient(rgb(255 255 255 / 88%), rgb(255 255 255 / 88%)), url("${this.texts.background}")`;
}
