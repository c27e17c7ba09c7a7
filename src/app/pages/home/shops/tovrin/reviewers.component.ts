/*
 * Shows customers' voices in a tinted band, three together, in a strip that advances by itself.
 * The voices are derived from the shop's store by a shared helper.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { TestimonialsComponent } from '../../../../ui/testimonials/testimonials.component';
import { BandComponent } from '../../blocks/band.component';
import { shopVoices } from '../../shop-voices';

@Component({
  selector: 'app-tovrin-reviewers',
  imports: [BandComponent, TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band tinted>
      <h2 class="section-heading">FROM OUR REVIEWERS</h2>
      <app-testimonials look="titled" [voices]="voices" [together]="3" [strip]="strip" />
    </app-band>
  `,
  styles: `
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
  /**
   * Spreading makes a new object, so the preset shared with other sliders stays as it is. The
   * autoplay entry must follow the spread, or a value in the preset would override it.
   */
  protected readonly strip = { ...SliderOptions.ProductSliderConfig3, autoplay: 5000 };
}
