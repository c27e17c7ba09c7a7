import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { ProductRecord } from '../../core/requests/records';
import { MoneyPipe, commonForm } from '../../core/shop/money';
import { PricePipe, priceOf, rangeOrPrice, struckPrice } from '../../core/shop/price';

/** What goods cost, and the full price that this undercuts. It stands in a paragraph of the class `price`. */
@Component({
  selector: 'app-goods-price',
  imports: [MoneyPipe, PricePipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <span>{{ price() | price: form() : gap() }}</span>
    @if (full(); as full) {
      <s><span class="visually-hidden">instead of </span>{{ full | money: form() : gap() }}</s>
    }
  `,
  styles: ':host { display: contents; }',
})
export class GoodsPriceComponent {
  readonly goods = input.required<Pick<ProductRecord, 'pricing'>>();
  /** The range of a product with options, in place of the price of the cheapest. */
  readonly range = input(false, { transform: booleanAttribute });
  /** Stands between the currency and the amount. */
  readonly gap = input<'' | ' '>('');

  private readonly raw = computed(() => this.goods().pricing?.raw);
  protected readonly price = computed(() => (this.range() ? rangeOrPrice(this.raw()) : priceOf(this.raw())));
  protected readonly full = computed(() => struckPrice(this.price(), this.raw()?.full_price));
  protected readonly form = computed(() => commonForm(this.price(), this.full()));
}
