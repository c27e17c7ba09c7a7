/*
 * Measures what a business customer is charged by reading the cart back from storage and comparing
 * each line with its plain price. The first tests start with a guest's cart, take one of three
 * roads to a sign-in, and expect the line already there and one added later to cost 85 %. The last
 * one holds back the customer's data, then makes the promotion fail, to see that no wrong price
 * stays.
 */
import type { CartItem } from '../../../src/app/core/records/records.ts';
import type { ShopTitle } from '../../../src/app/core/shop/shop-settings.ts';
import { lineOf, signIn } from '../../checkout.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

const business = 'business@example.com';
/**
 * Written straight into storage, these entries stand in for a sign-in without passing through a
 * form.
 */
const asBusiness = { UserId: '102', UserName: 'Kavin Kumar' };

/** What each line costs, as a share of its plain price; businesses pay 85 % of everything. */
async function shares({ storage }: Shop): Promise<number[]> {
  const lines = (await storage.record<CartItem[]>('cart')) ?? [];
  // A line with cost 200, quantity 2 and a discounted price of 340 gives 340 / 400 = 0.85.
  // Rounding to three places keeps floating-point noise out of the exact comparisons.
  return lines.map(({ after_dicount_price, cost, quantity }) =>
    Number((Number(after_dicount_price) / (Number(cost) * Number(quantity))).toFixed(3)),
  );
}

/** Goods without a promotion of their own. */
const goodsOf = (title: ShopTitle, but = 0) =>
  lineOf(
    title,
    2,
    (one) => one.id !== but && !one.discounts_text?.length && !one.parent && one.product_type === 'Simple',
  );

/** Opens a product and presses its button; without pictures to upload, the product goes straight into the cart. */
async function add(shop: Shop, { product }: ReturnType<typeof lineOf>): Promise<void> {
  const data = [{ ...product, image_upload: undefined }];
  // Has to be set before the page opens, since the page loads its product from this answer.
  await shop.answer('PRODUCT_DETAILS', { success: 1, status_code: 200, result: { data } });
  await shop.go(`/product-details/${product.id}`);
  const button = shop.page.getByRole('button', { name: /^add to (cart|purchase list)/i });
  await button.first().press('Enter');
}

const roads: Record<string, (shop: Shop) => Promise<unknown>> = {
  'on the sign-in page': async (shop) => {
    await shop.go('/login-new?url=%2Fcart');
    await signInByPassword(shop, business);
  },
  'within the checkout': async (shop) => {
    await shop.go('/checkout-new');
    await signIn(shop, business);
  },
  'in another tab': async (shop) => {
    const other = await shop.page.context().newPage();
    await shop.openEmpty(other);
    // The browser tells of a storage change only in the other documents of the origin, so the
    // write comes from a second page.
    await other.evaluate((entries) => Object.assign(localStorage, entries), asBusiness);
    await other.close();
  },
};

for (const title of ['Harrowind', 'Yarrowin'] as const) {
  for (const [road, take] of Object.entries(roads)) {
    test(`${title}: who signs in ${road} has their prices, also for what they add later`, async ({ open }) => {
      // The second pick passes over the id of the first, so that the cart ends with two different
      // products.
      const [first, later] = [goodsOf(title), goodsOf(title, goodsOf(title).product_id)];
      const shop = await open(title.toLowerCase(), '/cart', ({ storage }) => storage.set({ cart: [first] }));
      await shop.rest();
      await take(shop);
      await expect.poll(() => shares(shop)).toEqual([0.85]);

      await add(shop, later);
      await expect.poll(() => shares(shop)).toEqual([0.85, 0.85]);
    });
  }
}

test('Yarrowin asks for no price before it knows the type of the customer', async ({ open }) => {
  const goods = goodsOf('Yarrowin');
  const shop = await open('yarrowin', '/about-us', ({ storage }) => storage.set(asBusiness));
  await shop.delay('GET_CUSTOMER', 1500);
  await add(shop, goods);
  await expect.poll(() => shares(shop)).toEqual([0.85]);

  // nor when the cart asks again for what has failed
  await shop.storage.set({ cart: [] });
  // GET_CUSTOMER is still delayed, so the type is unknown again after the reload.
  await shop.page.reload();
  await shop.fail('STRUCTURED_PROMOTION');
  await add(shop, goods);
  await shop.rest();
  // With the promotion failing, the line stays at its full price, a share of 1. That makes the
  // 0.85 below proof of a second request.
  expect(await shares(shop)).toEqual([1]);
  shop.restore('STRUCTURED_PROMOTION');
  await shop.go('/cart');
  await expect.poll(() => shares(shop)).toEqual([0.85]);
});
