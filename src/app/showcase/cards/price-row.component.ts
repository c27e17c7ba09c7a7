import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RawPrice } from '../../core/records/records';
import { MoneyForm, MoneyPipe, commonForm } from '../../core/shop/money';
import { PricePipe, isPrice, struckPrice, wholePercent } from '../../core/shop/price';

/** A price, the list price that it undercuts, a discount and whatever is its content; or the word for goods on enquiry. */
@Component({
  selector: 'app-price-row',
  imports: [MoneyPipe, PricePipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="price">
      <!-- an amount that changes comes as a new element, or a screen reader would say the new digits alone -->
      @for (amount of [price() | price: told() : gap()]; track amount) {
        <span>{{ amount }}{{ priced() ? unit() : '' }}</span>
      }
      @for (struck of undercut() ? [undercut() | money: told() : gap()] : []; track struck) {
        <s [class.first]="struckFirst()"><span class="visually-hidden">instead of </span>{{ struck }}</s>
      }
      @if (priced()) {
        @if (undercut() && wholePercent(off()); as percent) {
          <span class="off">{{ percent }}% off</span>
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
  /** Of both amounts. Without it they stand as stored, and with two decimals where one has a fraction. */
  readonly form = input<MoneyForm>();
  /** Stands between the currency and the amounts. */
  readonly gap = input<'' | ' '>('');
  /** Follows the price directly, such as "/KG". */
  readonly unit = input('');
  /** Shown where the price undercuts it. */
  readonly struck = input<RawPrice['price']>();
  readonly struckFirst = input(false);
  /** In per cent; told only beside the price that it takes off. */
  readonly off = input<number>();

  protected readonly priced = computed(() => isPrice(this.price()));
  protected readonly undercut = computed(() => struckPrice(this.price(), this.struck()));
  protected readonly told = computed(() => this.form() ?? commonForm(this.price(), this.undercut()));
  protected readonly wholePercent = wholePercent;
}
