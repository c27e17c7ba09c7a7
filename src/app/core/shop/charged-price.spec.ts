/*
 * Checks which price a product ends up with once a reply has passed `withChargedPrices` and then
 * `productShape`, the order in which `read` applies them. The first table covers the rules of
 * single shops; the later tests use a shop without a rule, so there the outcome rests on the
 * product's own price and its options.
 */
import { productShape } from '../records/record-shapes';
import { RawPrice } from '../records/records';
import { withChargedPrices } from './charged-price';
import { rangeOrPrice } from './price';
import { ShopTitle } from './shop-settings';

const goods = (raw: object, more: object = {}) => ({ id: 1, pricing: { raw }, ...more });
const read = (shop: ShopTitle, product: object) => productShape(withChargedPrices(product, shop))?.pricing?.raw;
/**
 * The sale price is above `price` here and below it in `reduced`, which decides whether there is a
 * higher price to strike.
 */
const four = { price: 500, sale_price: 700, cost: 300, msrp: 900 };
const reduced = { ...four, sale_price: 400 };

// Vospery takes 199.9 off the sale price of 700, which gives 500.1 and strikes 700. Without a
// discount it charges 700, and the lower 500 is not struck.
it.each<[ShopTitle, object, RawPrice['price'], full?: RawPrice['price']]>([
  ['Salvinth', goods(four), 500],
  ['Palvestro', goods(four), 500, 700],
  ['Palvestro', goods(reduced), 500],
  ['Yestrum', goods(reduced), 400, 500],
  ['Yestrum', goods(four), 700],
  ['Yestrum', goods(reduced, { type: 'Simple' }), 500],
  ['Dunmerrow', goods({ ...reduced, sale_price: '1,400.00', price: '1,500' }), '1400.00', '1500'],
  ['Dunmerrow', goods({ ...reduced, sale_price: 0 }), 500],
  ['Wendalis', goods(reduced, { product_type: 'Simple' }), 500],
  ['Wendalis', goods(reduced, { product_type: 'Variation' }), 400],
  ['Vospery', goods({ ...four, discount_amount: 199.9 }), 500.1, 700],
  ['Vospery', goods(four), 700],
])('%s charges for %o %s instead of %s', (shop, product, price, full) => {
  expect(read(shop, product)).toMatchObject({ price, ...(full !== undefined && { full_price: full }) });
  // `toMatchObject` skips an absent `full`, so this line makes sure that no price is struck then.
  expect(read(shop, product)?.full_price).toBe(full);
});

// "1,449" and 1449 count as one price and 0 as none, so that card shows 1449 and no range.
it.each<[string, object[], own: number, told: unknown]>([
  ['prices on its options alone', [goods({ price: 449 }), goods({ price: 599 })], 0, '449 - 599'],
  ['one price on all of them', [goods({ price: '1,449' }), goods({ price: 1449 }), goods({ price: 0 })], 0, 1449],
  ['options without a price', [goods({ price: 0 })], 500, 500],
  ['an own price that none of them has', [goods({ price: 400 })], 500, 400],
  ['colours that are sold in place of them', [goods({ price: 1 }, { child: [goods({ price: 649 })] })], 0, 649],
])('a card tells what a product with %s costs', (_, option_values, price, told) => {
  const product = goods({ price }, { type: 'Variable', variant: { option_values } });
  expect(rangeOrPrice(read('Zorvik', product))).toBe(told);
});

it.each(['Simple', 'Variation'])('a %s that lists sizes beside it keeps its own price', (type) => {
  const variant = { option_values: [goods({ price: 400 })] };
  expect(read('Zorvik', goods({ price: 500 }, { type, product_type: type, variant }))).toMatchObject({ price: 500 });
});
