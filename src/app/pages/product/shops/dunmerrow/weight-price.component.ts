/*
 * Shows the MRP of the weight picked in the shared choice, and nothing for products that are not
 * Variable.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { priceOf, struckPrice } from '../../../../core/shop/price';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The full price of the chosen weight. */
@Component({
  selector: 'app-weight-price',
  imports: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (price(); as price) {
      <p class="price">MRP {{ price | money }}</p>
    }
  `,
})
export class WeightPriceComponent {
  private readonly choice = inject(ProductChoice);
  private readonly page = inject(ProductDetailsPage);

  protected readonly price = computed(() => {
    // Undefined as long as no weight is chosen; the optional steps below carry that through.
    const raw = this.choice.chosen()?.child?.pricing?.raw;
    // With full_price null and msrp 120, 120 is compared; a full_price of 0 is kept, since ??
    // skips just null and undefined.
    if (this.page.newProductDetails()?.product_type !== 'Variable') return undefined;
    // the one that the row above strikes, if it strikes any
    return struckPrice(raw?.price, raw?.full_price ?? raw?.msrp) ?? priceOf(raw);
  });
}
