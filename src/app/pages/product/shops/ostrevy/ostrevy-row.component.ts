/*
 * Decides between adding, stepping and a mere announcement, depending on whether the product
 * record has a price. Cart lines get a stepper when it does and a note when it does not. The
 * announcement stands independently of the other conditions, so it can appear below an add button
 * or a cart note.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { hasPrice } from '../../../../cart/goes-into-cart';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { InCartNoteComponent } from '../../blocks/purchase/in-cart-note.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductPurchase } from '../../state/product-purchase';

/** Add or step; a product without a price is announced only. */
@Component({
  selector: 'app-ostrevy-row',
  imports: [AddButtonComponent, InCartNoteComponent, LineStepperComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.soldOut()) {
      <app-sold-out />
    }
    @let priced = hasPrice(page.newProductDetails() ?? {});
    @if ((purchase.sizeNotAdded() || (priced && purchase.notYetAdded())) && purchase.forSale()) {
      <app-add-button />
    }
    @for (line of purchase.lines(); track line.product_id) {
      @if (priced) {
        <app-line-stepper [line]="line" />
      } @else {
        <app-in-cart-note [line]="line" />
      }
    }
    @if (!priced) {
      <p class="note">We will update soon</p>
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class OstrevyRowComponent {
  protected readonly page = inject(ProductDetailsPage);
  /**
   * A size that is not added yet brings up the add button even without a price on the record;
   * otherwise a price is required. Both ways also need forSale().
   */
  protected readonly purchase = inject(ProductPurchase);
  /**
   * Templates reach class members only, so the imported function is exposed here.
   */
  protected readonly hasPrice = hasPrice;
}
