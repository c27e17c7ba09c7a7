/*
 * Runs cart items through `orderLineOf` for a shop and one of the two sendings, and checks the
 * order line that comes out. The first table fixes the amounts, the second the names and the order
 * of the members. Some cart items are built once and shared by several rows, so a builder that
 * changed its item would disturb the rows after it.
 */
import { CartItem } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { lineOf } from '../testing/checkout-under-test';
import { OrderSending, orderLineOf } from './line-builders';
import { OrderLine } from '../record/order-line';

/**
 * `more` is spread last, so it replaces what `lineOf` has set, even `cost` and `quantity` with
 * texts; the line must still carry numbers.
 */
const line = (cost: number, quantity: number, more: Partial<CartItem> = {}): CartItem => {
  // The two differ to show which one is read: Vospery's 20 is 10 for each of 2 pieces, where 5
  // would give 10.
  const raw = { fixed_discount_amount: 10, discount_amount: 5 };
  // The 7 here and the 3 on `fixed` tell the sources apart: Salvinth's line takes 3, Pelvandy's 7.
  const product = { hsn: '4901', parent: { id: 77 }, discount_percentage: 7, pricing: { raw } };
  return { ...lineOf(1, cost, quantity, undefined, product), ...more };
};

/**
 * 590 contains 18% tax, so a piece is 500 without it. The promotion leaves 1062 for both: 900 and
 * 162 tax, or 450 a piece.
 */
const promoted = line(590, 2, { after_dicount_price: 1062, per_quantity_amount: '531', uploaded_images: ['a.png'] });
/**
 * The tax is taken after the discount: 18% of 500 - 50 is 81, and the total is 500 + 81 = 581.
 */
const fixed = line(500, 1, { fixed_amount: 50, discount_percentage: 3 });

describe('the line builders', () => {
  // the four figures: without tax, with tax, tax, total
  // prettier-ignore
  it.each<[ShopTitle, OrderSending, CartItem, number, number[], Partial<OrderLine>]>([
    ['Zorvik', 'initiation', line(199.5, 3), 18, [598.5, 706.23, 107.73, 706.23], { parent_id: '', discount_amount: 0 }],
    ['Zorvik', 'update', line(0, 0, { cost: '100', quantity: '2' }), 0, [200, 200, 0, 200], { price: 100, quantity: 2 }],
    ['Harrowind', 'update', line(100, 2, { discount_percentage: 5, discount_amount: '10' }), 18, [200, 236, 36, 236], { discount_percentage: 5, discount_amount: 10 }],
    ['Salvinth', 'initiation', fixed, 18, [500, 590, 81, 581], { discount_amount: 50, discount_percentage: 3, hsn: '4901' }],
    ['Pelvandy', 'update', fixed, 18, [500, 590, 81, 581], { discount_percentage: 7 }],
    ['Salvinth', 'update', line(100, 2), 18, [200, 236, 36, 236], { discount_amount: 0 }],
    ['Vospery', 'initiation', line(100, 2), 18, [200, 236, 36, 236], { discount_amount: 20 }],
    ['Vospery', 'update', line(100, 2), 18, [200, 236, 32.4, 232.4], { discount_amount: 20 }],
    ['Ostrevy', 'update', line(100, 2), 18, [200, 236, 36, 236], { shipment_cost: 450 }],
    ['Hestimor', 'initiation', line(560, 2), 12, [1000, 1120, 120, 1120], { single_price_ex_tax: 500, cgst: 60, sgst: 60, parent_id: 77 }],
    ['Marvolt Cosmetics', 'update', line(118.3, 2), 18, [200.51, 237, 36.49, 237], { parent_id: '', hsn: '4901' }],
    ['Yarrowin', 'initiation', promoted, 18, [900, 1062, 162, 0], { uploaded_images: ['a.png'] }],
    ['Yarrowin', 'update', promoted, 18, [900, 1062, 162, 1062], { single_price_ex_tax: 500, cgst: 81, discounted_price_ex_tax: 450, total_discounted_price_ex_tax: 900 }],
    ['Yarrowin', 'update', line(590, 2), 18, [1000, 1180, 180, 1180], { after_dicount_price: 1180, discounted_price_ex_tax: 500 }],
    ['Wendalis', 'initiation', line(500, 3), 12, [440, 1500, 1060, 0], { total_discounted_price_ex_tax: 440 }],
    ['Wendalis', 'update', line(500, 3), 12, [440, 500, 60, 500], { cgst: 30, total_discounted_price_ex_tax: 440 }],
  ])('%s, %s (case %#)', (shop, sending, item, rate, figures, more) => {
    const built = orderLineOf(shop, sending, item, rate, 450);
    // `toEqual` has no tolerance, so rounding counts: for Marvolt Cosmetics 2 x 118.3 = 236.6 is
    // expected as 237, 236.6 / 1.18 as 200.51, and the tax as their difference, 36.49.
    expect([built.price_ex_tax, built.price_inc_tax, built.tax_amount, built.total_amount]).toEqual(figures);
    // Members that a row doesn't name are ignored here.
    expect(built).toMatchObject({ ...more, tax_percentage: rate });
  });

  const prices = 'quantity image_source price price_inc_tax price_ex_tax discount_percentage discount_amount';
  const tax = 'tax_percentage tax_amount';
  // `after_dicount_price` stays out of this shared run because Yarrowin has it before the tax and
  // Wendalis after `single_price_ex_tax`.
  const discounted = 'discounted_price_ex_tax total_discounted_price_ex_tax cgst sgst variant hsn';

  // prettier-ignore
  it.each<[ShopTitle, OrderSending, string]>([
    ['Ostrevy', 'initiation', `product_name sku parent_id ${prices} ${tax} total_amount variant`],
    ['Zorvik', 'update', `product_name parent_id sku ${prices} ${tax} total_amount variant`],
    ['Ostrevy', 'update', `product_name sku ${prices} ${tax} shipment_cost total_amount variant`],
    ['Salvinth', 'initiation', `product_name sku hsn ${prices} ${tax} total_amount variant`],
    ['Hestimor', 'initiation', `parent_id product_name sku ${prices} ${tax} total_amount single_price_ex_tax cgst sgst variant`],
    ['Yarrowin', 'initiation', `product_name sku ${prices} after_dicount_price ${tax} total_amount single_price_ex_tax ${discounted}`],
    ['Wendalis', 'update', `product_name sku ${prices} ${tax} total_amount single_price_ex_tax after_dicount_price ${discounted}`],
  ])('%s sends the members of its %s in their order, and no others', (shop, sending, members) => {
    // `Object.keys` follows the order of insertion, so moving a member in a builder fails here. It
    // also lists members that are undefined: Ostrevy's update must have `shipment_cost` though no
    // charge is passed.
    expect(Object.keys(orderLineOf(shop, sending, line(100, 1), 5)).join(' ')).toBe(`product_id ${members}`);
  });
});
