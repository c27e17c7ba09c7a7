/*
 * Opens a page of one shop after another, doubles the root font size and expects nothing to scroll
 * sideways. A row may carry a third entry, a function handed to `open` with the shop's name and
 * URL. On the cart page the long product name must also keep a wide button.
 */
import { asCustomer, lineOf } from '../../checkout.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { expectNoSidewaysScrolling } from '../../sideways.ts';

const name = 'Extraordinarily Waterproof Polypropylene Containers with Handles, Assorted Colours';
const longName = ({ storage }: Shop) => storage.set({ cart: [{ ...lineOf('Trombey', 2), product_name: name }] });

for (const [shopName, url, before] of [
  ['trombey', '/cart', longName],
  ['yestrum', '/'],
  ['tovrin', '/'],
  ['wendalis', '/'],
  ['kestrune', '/productListing?type=combine'],
  ['sorrelbystore', '/product-details/1001'],
  ['hestimor', '/product-details/1001'],
  ['belquist', '/my-account', asCustomer],
] as const) {
  test(`${shopName}: ${url} fits a phone with letters of twice the size @phone`, async ({ open }) => {
    const shop = await open(shopName, url, before);
    const { page } = shop;
    await expect(page.locator('main').getByRole('heading').first()).toBeVisible();
    await page.evaluate(() => (document.documentElement.style.fontSize = '200%'));
    await expectNoSidewaysScrolling(shop);
    // no name runs down a column that holds a few letters
    if (url === '/cart') {
      // `boundingBox` gives null for a button that does not show; the width is then undefined and
      // the expectation fails.
      const box = await page.getByRole('main').getByRole('button', { name, exact: true }).boundingBox();
      expect(box?.width).toBeGreaterThan(300);
    }
    await page.evaluate(() => (document.documentElement.style.fontSize = ''));
  });
}
