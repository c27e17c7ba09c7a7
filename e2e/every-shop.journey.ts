/*
 * Opens each shop that has a settings file and follows it from its home page to a product, first
 * in the window as it opens and then at the width of a phone. Shops whose home page offers no
 * usable product card go to a product by its address instead. Two more journeys cover a product
 * page that has nothing to show: one for an unknown product, one for a request that fails at
 * first. Each journey opens a shop for itself, and failures that the first load must meet are set
 * up before the page opens.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from './shop.ts';

/**
 * A new settings file gets its journey without a change here: "yarrowin.json" gives the test for
 * "yarrowin".
 */
const shops = readdirSync(new URL('../shops/', import.meta.url)).map((file) => file.replace('.json', ''));

for (const name of shops) {
  test(`${name} opens on its banner and products, and shows one of them @production`, async ({ open }) => {
    const shop = await open(name);
    await expect(shop.page.locator('app-banner img').first()).toBeVisible();
    const cards = shop.page.locator(name === 'gorvella' ? 'app-option-card' : 'app-carousel article');
    // Hestimor's whole home page is its banner, and Quirrel's leads to its menu
    if (!['hestimor', 'quirrel'].includes(name)) await expect(cards.locator('img').first()).toBeVisible();
    await shop.rest();
    await shop.expectAccessible();

    // no card here, or one that leads to a member's page or to the sign-in
    if (['hestimor', 'quirrel', 'quelmar', 'umbrel', 'vindrakol'].includes(name))
      await shop.go('/product-details/1001');
    else await cards.locator('a[href*="product-details"]:not([tabindex])').first().press('Enter');
    await expect(shop.page.locator('app-product-details h1:visible')).toHaveCount(1);
    await expect(shop.page.locator('app-product-details').getByRole('link', { name: 'Home' })).toBeVisible();
    await expect(shop.page.locator('app-product-details img:visible').first()).toBeVisible();
    await shop.rest();

    await shop.page.setViewportSize({ width: 390, height: 844 });
    // A layout that drew its heading for wide and for narrow windows at once would show two here.
    await expect(shop.page.locator('app-product-details h1:visible')).toHaveCount(1);
    // Content that is wider than the window makes scrollWidth exceed 390, and the page could be
    // moved sideways. It is polled because the layout may still be settling after the change of
    // size.
    await expect.poll(() => shop.page.evaluate(() => document.documentElement.scrollWidth)).toBeLessThanOrEqual(390);
  });
}

test('an unknown product says so and leads to the others, which card and search open', async ({ open }) => {
  const shop = await open('kestrune', '/product-details/99999');
  await expect(shop.page.getByRole('heading', { name: 'We could not find this product' })).toBeVisible();
  await shop.expectAccessible();
  await shop.page.getByRole('button', { name: 'See all products' }).click();
  await shop.page.getByRole('main').getByRole('button', { name: 'Azelaic Peel' }).first().click();
  await expect(shop.page.getByRole('heading', { level: 1 })).toHaveText('Azelaic Peel');
  // From here one product follows another directly, so the open product page has to take in the
  // new one.
  await shop.page.getByRole('combobox', { name: 'Search' }).fill('retinol');
  await shop.page.getByRole('option', { name: 'Retinol Night Serum' }).click();
  await expect(shop.page.getByRole('heading', { level: 1 })).toHaveText('Retinol Night Serum');
});

test('a product that could not be loaded comes at the second try', async ({ open }) => {
  const shop = await open('kestrune', '/product-details/1001', (before) => before.fail('PRODUCT_DETAILS'));
  await expect(shop.page.getByRole('heading', { name: 'This product could not be loaded' })).toBeVisible();
  await shop.expectAccessible();
  await shop.rest();
  shop.restore('PRODUCT_DETAILS');
  await shop.page.getByRole('button', { name: 'Try again' }).press('Enter');
  await expect(shop.page.getByRole('heading', { level: 1 })).toHaveText('Vitamin C Serum');
  // Tab starts from where the focus is. Had it been lost when the product took the place of the
  // message, the next stop would not be the first picture.
  await shop.page.keyboard.press('Tab');
  await expect(shop.page.getByRole('button', { name: 'Picture 1' })).toBeFocused();
});
