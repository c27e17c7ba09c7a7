import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';

/** A product's promotion lines. They lie over the top of the nearest positioned box, so that cards keep equal frames. */
@Component({
  selector: 'app-card-promotions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (promotion of product().discounts_text; track $index) {
      @if (promotion.product_card_view_promotion) {
        <p>{{ promotion.product_card_view_promotion }}</p>
      }
    }
  `,
  host: { '[class.floating]': 'floats()' },
  styles: `
    :host {
      display: block;
    }
    :host(.floating) {
      position: absolute;
      z-index: 1;
      inset: 0.75rem 0.75rem auto;
      pointer-events: none;
    }
    p {
      width: fit-content;
      margin: 0 0 0.25rem;
      padding: 0.25rem 0.625rem;
      border-radius: 1rem;
      background: #fff;
      color: var(--shop-accent-text);
      font-size: 0.8125rem;
      font-weight: 600;
    }
  `,
})
export class CardPromotionsComponent {
  readonly product = input.required<ProductRecord>();
  /** false where there is no picture to lie on. */
  readonly floats = input(true);
}
