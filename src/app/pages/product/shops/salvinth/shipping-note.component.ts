/*
 * Prints one fixed sentence about shipping while purchase.plainAndNotAdded() holds; otherwise the
 * host element stays in the page with nothing in it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductPurchase } from '../../state/product-purchase';

/** Stands under a plain product until it is in the cart. */
@Component({
  selector: 'app-shipping-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.plainAndNotAdded()) {
      (Shipping will be calculated based on total quantity at check out)
    }
  `,
  styles: `
    :host {
      color: var(--shop-muted);
      font-size: 0.875rem;
    }
  `,
})
export class ShippingNoteComponent {
  protected readonly purchase = inject(ProductPurchase);
}
