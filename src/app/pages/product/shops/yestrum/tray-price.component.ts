/*
 * Shows prices for variable products and leaves the box empty for other kinds. The detail record
 * decides between the two forms, while the amounts come from the current choice, so a new pick
 * changes the price without another request. Where the product is sold in children, each marked
 * child gets a line with its MRP and discount; otherwise the chosen option gets one line with its
 * price and its full price.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MoneyPipe, commonForm } from '../../../../core/shop/money';
import { wholePercent } from '../../../../core/shop/price';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { PriceLineComponent } from '../../blocks/price/price-line.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The price of the chosen colour, or of the chosen size where there are no colours. */
@Component({
  selector: 'app-tray-price',
  imports: [MoneyPipe, PriceBoxComponent, PriceLineComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-price-box>
      @let product = page.newProductDetails();
      @if (product?.product_type === 'Variable') {
        @if (product?.variant?.variant_child) {
          @for (child of choice.chosen()?.marked; track child.id) {
            @let raw = child.pricing?.raw;
            <app-price-line [price]="raw?.price">
              @if (raw?.full_price; as full) {
                MRP {{ full | money: commonForm(raw?.price, full) }}
              }
              (taxes extra)
              @if (raw?.full_price && wholePercent(raw?.discount_percentage); as percent) {
                <b class="text-success ms-2">{{ percent }}% off</b>
              }
            </app-price-line>
          }
        } @else {
          @let raw = choice.chosen()?.option?.pricing?.raw;
          <app-price-line [price]="raw?.price" [was]="raw?.full_price" />
        }
      }
    </app-price-box>
  `,
})
export class TrayPriceComponent {
  /**
   * Its `chosen()` is undefined until there is a product; the `?.` in the template then leaves the
   * loop without lines and the single line without a price.
   */
  protected readonly choice = inject(ProductChoice);
  protected readonly page = inject(ProductDetailsPage);
  /**
   * A template reaches members of its class and not imported functions, hence this field and the
   * next.
   */
  protected readonly commonForm = commonForm;
  /**
   * The discount shows if there is a full price and this gives a percentage other than zero.
   */
  protected readonly wholePercent = wholePercent;
}
