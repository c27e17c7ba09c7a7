/*
 * Fills a tinted band with the welcome heading, the profile's paragraphs and a strip of products.
 * Paragraphs are tracked by position, so two with the same wording do not clash as keys.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { BandComponent } from '../../blocks/band.component';
import { BuyNowStripComponent } from '../../blocks/buy-now-strip.component';

/** The company's profile and, unless the catalogue is empty, its featured products. */
@Component({
  selector: 'app-dunmerrow-welcome',
  imports: [BandComponent, BuyNowStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band [heading]="texts.welcome" barred tinted>
      @for (paragraph of texts.profile; track $index) {
        <p>{{ paragraph }}</p>
      }
      <app-buy-now-strip label="Welding solutions" />
    </app-band>
  `,
  styles: `
    p {
      max-width: 52rem;
      margin-inline: auto;
      font-size: clamp(1rem, 1.4vw, 1.125rem);
      text-align: center;
    }
  `,
})
export class DunmerrowWelcomeComponent {
  /**
   * Without a profile in the settings the list is empty, and the strip follows the heading
   * directly.
   */
  protected readonly texts = inject(Store).texts('home', { profile: [] });
}
