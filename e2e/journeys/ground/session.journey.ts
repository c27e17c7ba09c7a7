/*
 * Follows a customer's session through its expiry, a sign-out, a sign-out in another tab and a
 * visit without services. Storage is filled before the app starts, and the results are read from
 * storage, from the recorded requests and from the page.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../../shop.ts';

const cart = [{ product_id: 7, product_name: 'Photo mug', quantity: 2, cost: 299, sub_total: 598 }];

// Both cases start with the same cart and an expired session; only the signed-in customer loses
// the cart.
for (const { who, stored, kept } of [
  { who: 'a guest', stored: {}, kept: cart },
  { who: 'a signed-in customer', stored: { UserId: '17', UserName: 'Meera' }, kept: [] },
]) {
  test(`an ended session of ${who} is replaced and ${kept.length ? 'keeps' : 'ends'} the cart`, async ({ open }) => {
    const shop = await open('yarrowin', '/', ({ storage }) =>
      storage.set({ ...stored, cart, session_id: 'yesterday', session_expiry: Date.now() - 1000 }),
    );

    await expect.poll(() => shop.storage.text('session_id')).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
    expect(await shop.storage.record('cart')).toEqual(kept);
    await shop.rest();
    const session_id = await shop.storage.text('session_id');
    const copies = shop.requests('CART_KAFKA_UPSERT').map(({ payload }) => payload?.['cart_creation']);
    // Two mugs at 299 make the 598 that each copy has to carry, under the new session. An emptied
    // cart must not be sent at all.
    expect(copies.length > 0, 'the cart is sent').toBe(kept.length > 0);
    for (const copy of copies) expect(copy).toMatchObject({ session_id, products: cart, sub_total: 598 });
  });
}

const meera = { UserId: '17', UserName: 'Meera' };
const account = (page: Page) => page.getByRole('button', { name: /Meera/ });

async function logOut(page: Page): Promise<void> {
  await account(page).click();
  await page.getByRole('button', { name: 'Logout' }).click();
  const ok = page.getByRole('button', { name: 'Ok', exact: true });
  // The dialog may or may not ask for an Ok. The short timeout lets the block come round again
  // soon, so that a late button is still clicked.
  await expect(async () => {
    if (await ok.isVisible()) await ok.click();
    await expect(account(page)).toHaveCount(0, { timeout: 200 });
  }).toPass();
}

test('a sign-out on the home page ends the cart and starts a new session', async ({ open }) => {
  const shop = await open('ostrevy', '/', ({ storage }) => storage.set({ ...meera, cart }));
  await shop.rest();
  const before = await shop.storage.text('session_id');
  await logOut(shop.page);
  // The id must be neither missing nor the old one.
  expect([null, before]).not.toContain(await shop.storage.text('session_id'));
  expect(await shop.storage.record('cart')).toEqual([]);
});

test('a sign-out in one tab takes name and outlet from the other', async ({ open }) => {
  const listing = `/productListing?type=combine${'&terms='.repeat(13)}`;
  const shop = await open('vindrakol', listing, ({ storage }) => storage.set({ ...meera, vindrakolOutletId: '2' }));
  const outlets = () => shop.requests('GET_FILTER_PRODUCTS').map(({ outlet_id }) => outlet_id);
  await expect.poll(outlets).toEqual([2]);
  // A page of the same context shares its storage with the first tab, which is how the sign-out
  // can reach it.
  const other = await shop.page.context().newPage();
  await other.goto(shop.origin);
  await logOut(other);
  await other.close();
  await expect(account(shop.page)).toHaveCount(0);
  const before = outlets().length;
  // Only the first `terms=` is replaced, which is enough to make another listing and so a new
  // request, now for outlet 1 instead of 2.
  await shop.go(listing.replace('terms=', 'terms=Any'));
  await expect.poll(() => outlets().slice(before)).toEqual([1]);
});

test('without its services a shop shows its frame and says that something is wrong @both', async ({ open }) => {
  const shop = await open('yarrowin', '/', (opening) => opening.disconnect());
  await expect(shop.page.getByRole('banner')).toBeVisible();
  await expect(shop.page.getByRole('alert')).toContainText('Something bad happened');
});
