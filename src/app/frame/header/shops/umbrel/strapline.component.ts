/*
 * Draws one centred line in the shop's accent colours from the store's header texts.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';

/** The trade of the association's members, in one line above the bar. */
@Component({
  selector: 'app-strapline',
  template: '@if (strapline) {<p>{{ strapline }}</p>}',
  styles: `
    p {
      margin: 0;
      padding: 0.375rem 0.5rem;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: clamp(0.6875rem, 1.6vw, 0.9375rem);
      font-weight: 700;
      text-align: center;
      text-wrap: balance;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StraplineComponent {
  /**
   * When this is empty or absent, no paragraph is drawn, so no bare coloured band is left above
   * the bar.
   */
  protected readonly strapline = inject(Store).texts('header').strapline;
}
