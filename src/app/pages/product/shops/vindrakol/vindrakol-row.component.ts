/*
 * Shows either a sold-out notice or an add button, and below it a stepper for each cart line. The
 * steppers stand outside the product check, so lines already in the cart can still be changed when
 * the product counts as sold out.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { ProductPurchase } from '../../state/product-purchase';

/** Sells what the outlet has in stock at a price. */
@Component({
  selector: 'app-vindrakol-row',
  imports: [AddButtonComponent, LineStepperComponent, SoldOutComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.product(); as product) {
      @if (!purchase.available() || !(facts.showSize() ? purchase.forSale() : purchase.sells(product))) {
        <app-sold-out />
      } @else if (purchase.goodsNotAdded() && purchase.forSale()) {
        <app-add-button [variantId]="choice.checkVariantInCart()" />
      }
    }
    @for (line of purchase.lines(); track line.product_id) {
      <app-line-stepper [line]="line" />
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class VindrakolRowComponent {
  protected readonly choice = inject(ProductChoice);
  /**
   * showSize() decides which test counts as being for sale: forSale() when sizes are shown,
   * sells(product) when not. The add button asks for forSale() in either case, so a product can
   * have neither notice nor button.
   */
  protected readonly facts = inject(ProductFacts);
  protected readonly page = inject(ProductDetailsPage);
  protected readonly purchase = inject(ProductPurchase);
}
