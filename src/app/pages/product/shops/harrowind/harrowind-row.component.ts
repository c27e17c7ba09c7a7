/*
 * Decides which purchase controls show for the current choice. Goods not yet in the cart get an
 * add button if they are for sale, and cart lines get a stepper with a typed quantity. Buy Now
 * follows a different test in each case, so it can show beside either control.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductPurchase } from '../../state/product-purchase';

/** Add or a typed quantity, and Buy Now. */
@Component({
  selector: 'app-harrowind-row',
  imports: [AddButtonComponent, BuyButtonComponent, LineStepperComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.soldOut()) {
      <app-sold-out />
    }
    @if (purchase.goodsNotAdded() && purchase.forSale()) {
      <app-add-button [variantId]="choice.checkVariantInCart()" />
    }
    @for (line of purchase.lines(); track line.product_id) {
      <app-line-stepper [line]="line" [typed]="true" />
    }
    @let inCart = purchase.lines().length > 0;
    @if (inCart ? !purchase.soldOut() : purchase.plainAndNotAdded() && purchase.forSale()) {
      <app-buy-button [inCart]="inCart" [disabled]="choice.isDisabled()" />
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class HarrowindRowComponent {
  protected readonly choice = inject(ProductChoice);
  /**
   * Two lines in the cart and not sold out give two steppers and one Buy Now with inCart true;
   * forSale() is not asked then. The steppers are tracked by product_id, which should differ from
   * line to line.
   */
  protected readonly purchase = inject(ProductPurchase);
}
