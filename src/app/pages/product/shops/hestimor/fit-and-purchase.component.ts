/*
 * Shows the fit note and the purchase control that suits the product. A flagged size gets its own
 * add button or stepper, and a simple product gets the shared row.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddOrStepComponent } from '../../blocks/purchase/add-or-step.component';
import { ProductRowComponent } from '../../blocks/purchase/product-row.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductPurchase } from '../../state/product-purchase';

/**
 * With no size flagged and a product that is not simple, just the note shows, so nothing can be
 * added before a size is picked.
 */
@Component({
  selector: 'app-fit-and-purchase',
  imports: [AddOrStepComponent, ProductRowComponent, SoldOutComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p>{{ fitNote }}</p>
    @if (size(); as variant) {
      @if (purchase.soldOut()) {
        <app-sold-out />
      }
      <app-add-or-step label="Add to Cart" [variant]="variant" />
    } @else if (purchase.simple()) {
      <app-product-row />
    }
  `,
  styles: `
    p {
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
    app-add-or-step,
    app-product-row {
      max-width: 32rem;
    }
  `,
})
export class FitAndPurchaseComponent {
  protected readonly fitNote = inject(Store).texts('productDetails').fitNote;
  protected readonly purchase = inject(ProductPurchase);
  /**
   * Holds the signal itself, not its value, so the template follows later picks.
   */
  protected readonly size = inject(ProductChoice).flagged;
}
