/*
 * Runs two kinds of journey through a shop opened with prepared state: an expired session, and
 * services out of reach. What is written before the app starts decides what its first load meets,
 * and the checks then read storage, recorded requests and the page.
 */
import { expect, test } from './shop.ts';

const cart = [{ product_id: 7, product_name: 'Photo mug', quantity: 2, cost: 299, sub_total: 598 }];

for (const { who, stored, kept } of [
  { who: 'a guest', stored: {}, kept: cart },
  { who: 'a signed-in customer', stored: { UserId: '17', UserName: 'Meera' }, kept: [] },
]) {
  test(`an ended session of ${who} is replaced and ${kept.length ? 'keeps' : 'ends'} the cart`, async ({ open }) => {
    // A guest differs from a customer only by the missing UserId and UserName.
    const shop = await open('yarrowin', '/', ({ storage }) =>
      storage.set({ ...stored, cart, session_id: 'yesterday', session_expiry: Date.now() - 1000 }),
    );

    await expect.poll(() => shop.storage.text('session_id')).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
    expect(await shop.storage.record('cart')).toEqual(kept);
    await shop.rest();
    const session_id = await shop.storage.text('session_id');
    const copies = shop.requests('CART_KAFKA_UPSERT').map(({ payload }) => payload?.['cart_creation']);
    // Without this count the loop below would pass for a guest whose cart was never sent.
    expect(copies.length > 0, 'the cart is sent').toBe(kept.length > 0);
    for (const copy of copies) expect(copy).toMatchObject({ session_id, products: cart, sub_total: 598 });
  });
}

test('without its services a shop shows its frame and says that something is wrong @both', async ({ open }) => {
  // Disconnecting before the app loads makes its very first service calls fail, while the shop's
  // own files still arrive.
  const shop = await open('yarrowin', '/', (opening) => opening.disconnect());
  await expect(shop.page.getByRole('banner')).toBeVisible();
  await expect(shop.page.getByRole('alert')).toContainText('Something bad happened');
});
