import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { TestimonialsComponent } from '../../../../ui/testimonials.component';
import { shopVoices } from '../../shop-voices';

@Component({
  selector: 'app-tovrin-reviewers',
  imports: [TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container">
      <h2 class="section-heading">FROM OUR REVIEWERS</h2>
      <app-testimonials look="titled" [voices]="voices" [together]="3" [strip]="strip" />
    </section>
  `,
  styles: `
    :host {
      display: block;
      padding-block: clamp(2rem, 5vw, 4rem);
      background: var(--shop-accent-soft);
    }
    /* The arrows stand at its right. */
    h2 {
      display: flex;
      align-items: center;
      min-height: 2.75rem;
      margin: 0 6.5rem 1.125rem 0;
    }
  `,
})
export class TovrinReviewersComponent {
  protected readonly voices = shopVoices(inject(Store));
  protected readonly strip = { ...SliderOptions.ProductSliderConfig3, autoplay: 5000 };
}
