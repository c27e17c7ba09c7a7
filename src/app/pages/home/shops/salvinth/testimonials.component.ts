/*
 * Shows the shop's testimonials, each group once, in a tinted band with a heading.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { TestimonialsComponent } from '../../../../ui/testimonials/testimonials.component';
import { BandComponent } from '../../blocks/band.component';
import { shopVoices } from '../../shop-voices';

/**
 * Custom properties are inherited, so the two set on the band reach the testimonials inside it,
 * which ordinary rules of this component's scoped styles would not.
 */
@Component({
  selector: 'app-salvinth-testimonials',
  imports: [BandComponent, TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="What Do Our Customers Say" tinted
      ><app-testimonials look="centred" [voices]="voices"
    /></app-band>
  `,
  styles: `
    app-band {
      --testimonial-picture: 30%;
      --testimonial-weight: 600;
      padding-bottom: 1.5rem;
    }
  `,
})
export class SalvinthTestimonialsComponent {
  /**
   * A plain value taken at creation, so the template reads it without a call.
   */
  protected readonly voices = shopVoices(inject(Store));
}
