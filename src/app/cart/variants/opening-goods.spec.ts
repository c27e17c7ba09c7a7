/*
 * Checks which price openingGoods picks for a card, by shop title and product. The prices in the
 * fixture all differ, so the number alone tells whether the product, an option or a child was
 * chosen.
 */
import { OptionRecord, ProductRecord } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { openingGoods } from './opening-goods';

const costing = (price: number, more: Partial<OptionRecord> = {}): OptionRecord => ({
  pricing: { raw: { price } },
  ...more,
});
const marked = { is_default: true };
/**
 * The second size is marked and the first is not, so 21 or 22 shows that a shop passed over the
 * option marks.
 */
const sizes = [costing(20, { child: [costing(21), costing(22, marked)] }), costing(30, marked)];

it.each<[ShopTitle, string, number, Partial<ProductRecord>?]>([
  ['Moribel', 'the marked option', 30],
  ['Moribel', 'the product, where no option is marked', 10, { variant: { option_values: [costing(20)] } }],
  ['Moribel', 'the product, where the marked option has no price', 10, { variant: { option_values: [marked] } }],
  ['Moribel', 'the product, where it is sold without its options', 10, { product_type: 'Simple' }],
  ['Wendalis', 'the first type of the first size, whatever is marked', 21],
  ['Vospery', 'the marked colour of the first size', 22],
  ['Quirrel', 'the dish, which is sold as it is', 10],
])('a card with one price at %s tells that of %s', (title, _whose, price, fields) => {
  // The case's own fields are spread last, so they can replace the kind or the options.
  const product = { product_type: 'Variable', variant: { option_values: sizes }, ...costing(10), ...fields };
  expect(openingGoods(product, title).pricing?.raw?.price).toBe(price);
});
