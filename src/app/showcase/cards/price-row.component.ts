import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RawPrice } from '../../core/requests/records';
import { MoneyForm, MoneyPipe } from '../../core/shop/money';
import { PricePipe, isPrice, struckPrice } from '../../core/shop/price';

/** A price, the list price that it undercuts, a discount and whatever is its content; or the word for goods on enquiry. */
@Component({
  selector: 'app-price-row',
  imports: [MoneyPipe, PricePipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="price">
      <span>{{ price() | price: form() : gap() }}{{ priced() ? unit() : '' }}</span>
      @if (undercut(); as struck) {
        <s [class.first]="struckFirst()"
          ><span class="visually-hidden">instead of </span>{{ struck | money: struckForm() : gap() }}</s
        >
      }
      @if (priced()) {
        @if (off()) {
          <span class="off">{{ off() }}% off</span>
        }
        <ng-content />
      }
    </p>
  `,
  styles: `
    :host {
      display: block;
      min-height: 1.6875rem;
    }
    p {
      font-size: var(--price-size, 1.125rem);
    }
    .first {
      order: -1;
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
  readonly struckFirst = input(false);
  /** In per cent. */
  readonly off = input<number>();

  protected readonly priced = computed(() => isPrice(this.price()));
  protected readonly undercut = computed(() => struckPrice(this.price(), this.struck()));
}
