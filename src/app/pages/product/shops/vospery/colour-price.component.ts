/*
 * Shows the price of each marked colour of the current choice, with the saving beneath it. Without
 * a choice the loop has nothing to run over and the box holds no price. A colour with a price of
 * 80 and a full price of 100 shows 80 beside a struck MRP 100; with no full price it shows MRP 80
 * alone.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MoneyPipe, commonForm } from '../../../../core/shop/money';
import { isPrice, wholePercent } from '../../../../core/shop/price';
import { PriceBoxComponent } from '../../blocks/price/price-box.component';
import { ProductChoice } from '../../state/product-choice';

/** The price of the chosen colour. The cart holds the full one, until the checkout deducts the discount. */
@Component({
  selector: 'app-colour-price',
  imports: [MoneyPipe, PriceBoxComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-price-box>
      @for (child of choice.chosen()?.marked; track child.id) {
        @if (child.pricing?.raw; as raw) {
          @let form = commonForm(raw.price, raw.full_price);
          <p class="price" [hidden]="!isPrice(raw.price)">
            @if (raw.full_price; as full) {
              <span>{{ raw.price | money: form }}</span>
              <s>MRP {{ full | money: form }}</s>
            } @else {
              <span>MRP {{ raw.price | money }}</span>
            }
            <small>(inclusive of all taxes)</small>
          </p>
          <p class="saving">
            @if (raw.full_price && wholePercent(raw.discount_percentage); as percent) {
              <span>{{ percent }}% off</span>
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
  /**
   * These three imported functions are fields because a template can call only members of its
   * class. The form is worked out from both amounts, so the price and the struck one are written
   * alike.
   */
  protected readonly commonForm = commonForm;
  protected readonly isPrice = isPrice;
  /**
   * The percentage needs a full price and a result other than zero, while the saved amount is
   * shown whenever there is one.
   */
  protected readonly wholePercent = wholePercent;
}
