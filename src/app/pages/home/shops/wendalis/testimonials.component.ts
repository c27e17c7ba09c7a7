/*
 * Shows the shop's customer voices below a heading and hands them to the shared testimonials
 * component. The voices are fetched once, while the slider preset follows the width of the window.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { TestimonialsComponent } from '../../../../ui/testimonials/testimonials.component';
import { windowUpTo } from '../../../../ui/window-width';
import { shopVoices } from '../../shop-voices';
import { WendalisHeadingComponent } from './heading.component';

@Component({
  selector: 'app-wendalis-testimonials',
  imports: [TestimonialsComponent, WendalisHeadingComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <app-wendalis-heading heading="TESTIMONIALS" line="What Our Clients Says" />
      <app-testimonials look="named" [voices]="voices" [strip]="strip()" />
    </section>
  `,
  styles: `
    /* Three stay in view, however narrow that makes them. */
    @media (600px < width < 900px) {
      app-testimonials {
        --testimonial-padding: 1rem 0.75rem;
        font-size: 0.875rem;
      }
    }
  `,
})
export class WendalisTestimonialsComponent {
  private readonly narrow = windowUpTo(600);
  /**
   * Reading the signal inside computed makes the preset change when the window crosses 600 pixels:
   * config 3 up to that width, config 8 above it. The media query in the styles starts just past
   * the same point.
   */
  protected readonly strip = computed(() =>
    this.narrow() ? SliderOptions.ProductSliderConfig3 : SliderOptions.ProductSliderConfig8,
  );
  protected readonly voices = shopVoices(inject(Store));
}
