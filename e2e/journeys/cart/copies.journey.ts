/*
 * Presses "More" on a stored cart line while its promotion is held back, leaves the shop at once,
 * and then asks the service for its copy of the cart.
 */
import { lineOf } from '../../checkout.ts';
import { expect, test } from '../../shop.ts';
import { ask } from '../../signing-in.ts';

test('the cart service knows the last press of a customer who leaves before its promotion is in', async ({ open }) => {
  const goods = lineOf('Salvinth', 1);
  const shop = await open('salvinth', '/cart', ({ storage }) => storage.set({ cart: [goods] }));
  await shop.rest();
  const session_id = await shop.storage.text('session_id');
  // The answer is a minute away, so a quantity of 2 cannot be owed to the promotion.
  await shop.delay('QUANTITY_PROMOTION', 60_000);
  await shop.page.getByRole('button', { name: `More: ${goods.product_name}` }).press('Enter');
  await expect.poll(() => shop.storage.record('cart')).toMatchObject([{ quantity: 2 }]);
  await shop.page.goto('about:blank');
  const copy = async () => (await ask(shop, 'GETALLCARTITEMS', { extras: { find: { session_id } } })).result.data;
  await expect.poll(copy).toMatchObject([{ total_quantity: 2 }]);
});
