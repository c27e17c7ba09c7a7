import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { openingGoods } from '../../cart/variants/opening-goods';
import { MoneyPipe, commonForm } from '../../core/shop/money';
import { PricePipe, priceOf, rangeOrPrice, struckPrice } from '../../core/shop/price';
import { Store } from '../../core/shop/store';

/** What goods cost, and the full price that this undercuts. It stands in a paragraph of the class `price`. */
@Component({
  selector: 'app-goods-price',
  imports: [MoneyPipe, PricePipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <!-- an amount that changes comes as a new element, or a screen reader would say the new digits alone -->
    @for (amount of [price() | price: form() : gap()]; track amount) {
      <span>{{ amount }}</span>
    }
    @for (full of full() ? [full() | money: form() : gap()] : []; track full) {
      <s><span class="visually-hidden">instead of </span>{{ full }}</s>
    }
  `,
  styles: ':host { display: contents; }',
})
export class GoodsPriceComponent {
  readonly goods = input.required<Parameters<typeof openingGoods>[0]>();
  /** The range of a product with options, in place of the price that its page opens with. */
  readonly range = input(false, { transform: booleanAttribute });
  /** Stands between the currency and the amount. */
  readonly gap = input<'' | ' '>('');

  private readonly title = inject(Store).title;
  private readonly raw = computed(
    () => (this.range() ? this.goods() : openingGoods(this.goods(), this.title)).pricing?.raw,
  );
  protected readonly price = computed(() => (this.range() ? rangeOrPrice(this.raw()) : priceOf(this.raw())));
  protected readonly full = computed(() => struckPrice(this.price(), this.raw()?.full_price));
  protected readonly form = computed(() => commonForm(this.price(), this.full()));
}
