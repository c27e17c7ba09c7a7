/*
 * Shows the shop's testimonials as quotations in a tinted band, after shopVoices has brought them
 * to one form.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { TestimonialsComponent } from '../../../../ui/testimonials/testimonials.component';
import { BandComponent } from '../../blocks/band.component';
import { shopVoices } from '../../shop-voices';

@Component({
  selector: 'app-elstoven-testimonials',
  imports: [BandComponent, TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="WHAT DO OUR CUSTOMERS SAY" tinted>
      <app-testimonials look="quoted" [voices]="reviews" />
    </app-band>
  `,
})
export class ElstovenTestimonialsComponent {
  /**
   * Each voice is copied with a changed name, so "Buyer" shows as "--Buyer" and the other fields
   * stay.
   */
  protected readonly reviews = shopVoices(inject(Store)).map((voice) => ({ ...voice, name: `--${voice.name}` }));
}
