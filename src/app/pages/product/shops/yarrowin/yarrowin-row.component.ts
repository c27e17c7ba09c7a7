import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductPurchase } from '../../state/product-purchase';

/** Add or step for a product that takes no pictures, and Checkout for every product in the cart. */
@Component({
  selector: 'app-yarrowin-row',
  imports: [AddButtonComponent, BuyButtonComponent, LineStepperComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (!takesPictures()) {
      @if (purchase.notYetAdded() && purchase.forSale()) {
        <app-add-button />
      }
      @for (line of purchase.lines(); track line.product_id) {
        <app-line-stepper [line]="line" />
      }
    }
    @if (purchase.lines().length) {
      <app-buy-button label="Checkout" [inCart]="true" />
    }
  `,
  styleUrl: '../../blocks/purchase/purchase-row.scss',
})
export class YarrowinRowComponent {
  private readonly page = inject(ProductDetailsPage);
  protected readonly purchase = inject(ProductPurchase);

  protected readonly takesPictures = computed(
    () => Number(this.page.newProductDetails()?.image_upload?.total_number_of_images) > 0,
  );
}
