/*
 * Shows the price of the goods chosen on a card, or of the product itself while none are chosen,
 * and beside it the range over the options where there is one.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { chosenGoods } from '../../cart/variants/card-choice';
import { ProductRecord, RawPrice } from '../../core/records/records';
import { MoneyForm, MoneyPipe, amountText } from '../../core/shop/money';
import { PricePipe, hasRange, priceOf } from '../../core/shop/price';

/** What the card's add button charges, and in smaller print the range over all of a product's options. */
@Component({
  selector: 'app-option-price',
  imports: [MoneyPipe, PricePipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="price">
      {{ price() | price: form() }}
      @if (range(); as range) {
        <small>{{ range | money }}</small>
      }
    </p>
  `,
  styles: `
    small {
      color: var(--shop-muted);
      font-size: 0.875rem;
      font-weight: 400;
    }
  `,
})
export class OptionPriceComponent {
  readonly product = input.required<ProductRecord>();
  readonly form = input<MoneyForm>('decimals');
  readonly rangeForm = input<MoneyForm>('plain');

  protected readonly price = computed(() => cardPrice(this.product()));

  protected readonly range = computed(() => {
    const { product_type, pricing } = this.product();
    const ends = [pricing?.raw?.price_range_from, pricing?.raw?.price_range_to];
    // A product without options, a missing end or prices that form no range give undefined, and
    // the small print is left out.
    if (product_type !== 'Variable' || ends.includes(undefined) || !hasRange(pricing?.raw)) return undefined;
    // Each end is formatted by itself, so the money pipe in the template receives one finished
    // text such as 'from-to'.
    return ends.map((end) => amountText(end, this.rangeForm())).join('-');
  });
}

/** The price of what the card's add button sells. */
export function cardPrice(card: ProductRecord): RawPrice['price'] {
  // Falls back to the card's own record when nothing is chosen.
  return priceOf((chosenGoods(card) ?? card).pricing?.raw);
}
