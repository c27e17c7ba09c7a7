import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { atSalePrice } from '../../../../cart/sale-price';
import { MoneyPipe } from '../../../../core/shop/money';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { ProductChoice } from '../../state/product-choice';

/** The price of the chosen colour. The cart holds its `sale_price`; a lower `price` is what checkout's discount leaves. */
@Component({
  selector: 'app-colour-price',
  imports: [MoneyPipe, PriceBoxComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-price-box>
      @for (child of choice.chosen()?.marked; track child.id) {
        @if (child.pricing?.raw; as raw) {
          @let price = +(raw.price ?? 0);
          @let charged = +(atSalePrice(child).pricing?.raw?.price ?? 0);
          <p class="price" [hidden]="!charged">
            @if (price > charged) {
              <s><span class="visually-hidden">Was </span>{{ price | money }}</s>
            }
            @if (price > 0 && price < charged) {
              <span>{{ price | money }}</span>
              <s>MRP {{ charged | money }}</s>
            } @else {
              <span>MRP {{ charged | money }}</span>
            }
            <small>(inclusive of all taxes)</small>
          </p>
          <p class="saving">
            @if (raw.discount_percentage) {
              <span>{{ raw.discount_percentage }}% off</span>
            }
            @if (raw.discount_amount) {
              <span>You Save {{ raw.discount_amount }}</span>
            }
          </p>
        }
      }
    </app-price-box>
  `,
  styles: `
    .price {
      gap: 0 0.75rem;
      font-size: 1.625rem;
    }
    .price s {
      font-size: 1.125rem;
    }
    small {
      color: var(--shop-muted);
      font-size: 0.9375rem;
      font-weight: 400;
    }
    .saving {
      display: flex;
      flex-wrap: wrap;
      gap: 0 0.75rem;
      margin: 0;
      color: var(--bs-success);
      font-weight: 600;
    }
  `,
})
export class ColourPriceComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly atSalePrice = atSalePrice;
}
