/*
 * Chooses the purchase controls along two separate paths. A simple product gets the complete
 * product row, provided it is sold out or on offer. Otherwise the flagged size decides, and until
 * there is one the row stays empty.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddOrStepComponent } from '../../blocks/purchase/add-or-step.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { ProductRowComponent } from '../../blocks/purchase/product-row.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductPurchase } from '../../state/product-purchase';

/** Sells the chosen size, or a plain product as it is. */
@Component({
  selector: 'app-pelvandy-row',
  imports: [AddOrStepComponent, BuyButtonComponent, ProductRowComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.simple()) {
      @if (purchase.soldOut() || purchase.offers(purchase.goods())) {
        <app-product-row />
      }
    } @else if (choice.flagged(); as size) {
      @if (purchase.soldOut()) {
        <app-sold-out />
      }
      @if (purchase.offers(size)) {
        <app-add-or-step [variant]="size" />
      }
      @if (purchase.sells(size)) {
        <app-buy-button [variantId]="size.id" />
      }
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class PelvandyRowComponent {
  /**
   * The flagged size is passed on to the buttons, so they act on that variant and not on the
   * product as a whole.
   */
  protected readonly choice = inject(ProductChoice);
  /**
   * offers() and sells() are asked separately, so adding and buying can each appear without the
   * other.
   */
  protected readonly purchase = inject(ProductPurchase);
}
