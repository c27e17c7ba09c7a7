/*
 * Checks the amounts of `sampleOrders` for every shop, with the shop's title as the message, so
 * that a failure names the shop.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readShops } from '../shops.ts';
import { sampleOrders } from './sample-orders.ts';

test('the lines and the total of every sample order add up, and only shops without prices sell for nothing', () => {
  for (const shop of readShops()) {
    for (const { product_details, order_review } of sampleOrders(shop)) {
      const { products } = product_details;
      const { sub_total, shipping_cost, packing_cost, tax, discount_amount, order_total_amount } =
        order_review.order_summary;
      // In the two named shops every line must be free, in all others none.
      const free = products.filter(({ price }) => !price).length;
      assert.equal(free, shop.is('Quelmar', 'Umbrel') ? products.length : 0, shop.title);
      assert.equal(
        products.reduce((sum, { price, quantity }) => sum + price * quantity, 0),
        sub_total,
        shop.title,
      );
      const sum = sub_total + shipping_cost + packing_cost + tax - discount_amount;
      // The total is a whole number while tax and discount may have hundredths, hence the rounding
      // before the comparison.
      assert.equal(Math.round(sum), order_total_amount, shop.title);
    }
  }
});
