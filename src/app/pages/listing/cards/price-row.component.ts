import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RawPrice } from '../../../core/requests/records';
import { MoneyForm, MoneyPipe } from '../../../core/shop/money';

/** A price, a struck one, a discount and whatever is its content. What the record lacks is left out. */
@Component({
  selector: 'app-price-row',
  imports: [MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (+(price() ?? 0) > 0) {
      <p class="price">
        <span>{{ price() | money: form() : gap() }}{{ unit() }}</span>
        @if (+(struck() ?? 0) > (strikesAny() ? 0 : +(price() ?? 0))) {
          <s>{{ struck() | money: struckForm() : gap() }}</s>
        }
        @if (off()) {
          <span class="off">{{ off() }}% off</span>
        }
        <ng-content />
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
      min-height: 1.6875rem;
    }
    .off {
      color: var(--bs-success-text-emphasis);
      font-size: 0.875rem;
      font-weight: 600;
    }
  `,
})
export class PriceRowComponent {
  readonly price = input.required<RawPrice['price']>();
  readonly form = input<MoneyForm>('plain');
  /** Stands between the currency and the amounts. */
  readonly gap = input<'' | ' '>('');
  /** Follows the price directly, such as "/KG". */
  readonly unit = input('');
  /** Shown where the price undercuts it. */
  readonly struck = input<RawPrice['price']>();
  readonly struckForm = input<MoneyForm>('plain');
  /** The struck price is shown also where nothing is saved. */
  readonly strikesAny = input(false);
  /** In per cent. */
  readonly off = input<number>();
}
