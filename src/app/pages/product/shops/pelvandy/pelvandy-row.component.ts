import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AddOrStepComponent } from '../../blocks/purchase/add-or-step.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductPurchase } from '../../state/product-purchase';

/** Sells the chosen size. A plain product can only be stepped here, once it is in the cart. */
@Component({
  selector: 'app-pelvandy-row',
  imports: [AddOrStepComponent, BuyButtonComponent, LineStepperComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.simple()) {
      @for (line of purchase.lines(); track line.product_id) {
        <app-line-stepper [line]="line" [showsValue]="false" />
      }
    } @else if (choice.flagged(); as size) {
      <app-add-or-step [variant]="size" />
      @if (purchase.sells(size)) {
        <app-buy-button [variantId]="size.id" />
      }
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class PelvandyRowComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly purchase = inject(ProductPurchase);
}
