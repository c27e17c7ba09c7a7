import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { atSalePrice } from '../../../../cart/sale-price';
import { MoneyPipe } from '../../../../core/shop/money';
import { struckPrice } from '../../../../core/shop/price';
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
            @let charged = atSalePrice(child).pricing?.raw?.price;
            <app-price-line [price]="charged">
              @if (struckPrice(charged, raw?.price); as listPrice) {
                MRP {{ listPrice | money }}
              }
              (taxes extra)
              @if (raw?.discount_percentage) {
                <b class="text-success ms-2">{{ raw?.discount_percentage }}% off</b>
              }
            </app-price-line>
          }
        } @else {
          <app-price-line [price]="atSalePrice(choice.chosen()?.option)?.pricing?.raw?.price" />
        }
      }
    </app-price-box>
  `,
})
export class TrayPriceComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly page = inject(ProductDetailsPage);
  protected readonly atSalePrice = atSalePrice;
  protected readonly struckPrice = struckPrice;
}
