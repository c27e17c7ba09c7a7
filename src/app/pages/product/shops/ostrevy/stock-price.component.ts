/*
 * Fills the shared price box with the product's single price, or with a sold-out text when a
 * single-price product has none. A product that is not single and yields no price leaves the
 * content empty.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { PriceLineComponent } from '../../blocks/price/price-line.component';
import { isSingle, singlePrice } from '../../blocks/price/prices';
import { ProductDetailsPage } from '../../state/product-details-page';

/** A product without a price counts as sold out. */
@Component({
  selector: 'app-stock-price',
  imports: [PriceBoxComponent, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-price-box>
      @if (price(); as price) {
        <app-price-line [price]="price" />
      } @else if (single()) {
        <p class="price text-danger">Out of Stock</p>
      }
    </app-price-box>
  `,
})
export class StockPriceComponent {
  private readonly page = inject(ProductDetailsPage);

  /**
   * Tested for truth in the template, so a price of 0 also falls through to the sold-out branch.
   */
  protected readonly price = computed(() => singlePrice(this.page.newProductDetails())?.price);
  protected readonly single = computed(() => isSingle(this.page.newProductDetails()));
}
