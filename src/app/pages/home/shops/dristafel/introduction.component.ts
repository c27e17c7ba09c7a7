/*
 * Sets a centred header, with tagline and company text from the shop's settings, above a strip of
 * products. The short accent bar over the heading is a pseudo-element, which is drawn only because
 * its content is set, even to an empty string. The strip receives just a label from here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { BuyNowStripComponent } from '../../blocks/buy-now-strip.component';

/** The firm in a few words, and its featured seals. */
@Component({
  selector: 'app-seals-introduction',
  imports: [BuyNowStripComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <header>
        <h2 class="section-heading">Shop By Seals</h2>
        <p class="tagline">{{ texts.tagline }}</p>
        <p class="company">{{ texts.company }}</p>
      </header>
      <app-buy-now-strip label="Featured products" />
    </section>
  `,
  styles: `
    header {
      max-width: 48rem;
      margin-inline: auto;
      text-align: center;
    }
    header::before {
      content: '';
      display: block;
      width: 4rem;
      height: 4px;
      margin: 0 auto 1rem;
      border-radius: 2px;
      background: var(--shop-accent);
    }
    h2 {
      margin-bottom: 0.375rem;
    }
    .tagline {
      margin-bottom: 0.75rem;
      color: var(--shop-accent-text);
      font-size: 1.125rem;
      font-weight: 600;
    }
    .company {
      margin: 0;
      color: var(--shop-muted);
    }
  `,
})
export class IntroductionComponent {
  /**
   * No defaults are passed, and a tagline or company text that is undefined leaves its paragraph
   * empty.
   */
  protected readonly texts = inject(Store).texts('home');
}
