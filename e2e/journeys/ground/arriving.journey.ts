/*
 * Follows the focus, the title and the scroll position when pages change. A new page gives the
 * focus to its heading, going back restores the place that was left, and a change of the query
 * alone moves nothing. Two tests call `rest` before looking at the focus, so that a late move
 * would still be noticed.
 */
import { lineOf } from '../../checkout.ts';
import { press } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';

/**
 * Thirteen empty terms: a listing with no category chosen.
 */
const all = `/productListing?type=combine${'&terms='.repeat(13)}`;

for (const name of ['pelvandy', 'sorrelbystore'])
  test(`${name}: each page opens at its heading, under a title of its own, and Back where it was left`, async ({
    open,
  }) => {
    const { page } = await open(name, all, ({ storage }) => storage.set({ cart: [lineOf('Kestrune', 2)] }));
    const heading = page.getByRole('main').getByRole('heading', { level: 1 });
    const product = page.locator('app-card-picture button').nth(4);
    await expect(product).toBeVisible();
    // the first page of a visit leaves the focus alone
    await expect(page.locator('body')).toBeFocused();

    await product.focus();
    // Read after `focus`, which may itself scroll the product into view; a value taken earlier
    // would not be the position that Back restores.
    const before = await page.evaluate(() => scrollY);
    await page.keyboard.press('Enter');
    await expect(page).toHaveURL(/product-details/);
    await expect(heading).toBeFocused();
    await expect(heading).toHaveCSS('outline-style', 'none');
    expect(await page.evaluate(() => scrollY)).toBe(0);

    // Setting the hash changes the route without loading the page again. A guest who asks for the
    // orders ends up at the login.
    await page.evaluate(() => (location.hash = '#/my-orders'));
    await expect(page).toHaveURL(/login-new/);
    await expect(page).not.toHaveTitle(/buy it online/i);
    await page.evaluate(() => (location.hash = '#/cart'));
    await expect(page).toHaveTitle(/cart - \w+/i);
    await expect(heading).toBeFocused();

    // Cart to login, login to product, product to listing. Three steps suffice only if the
    // redirect left no entry of its own for the orders.
    for (let steps = 0; steps < 3; steps++) await page.goBack();
    await expect(page).toHaveURL(/productListing/);
    await expect(product).toBeFocused();
    await expect.poll(() => page.evaluate(() => scrollY)).toBe(before);
  });

test('whoever has pressed something on a page that is still loading keeps the focus', async ({ open }) => {
  const shop = await open('kestrune', all);
  const { page } = shop;
  // The delay leaves time to press the search box while the product is still loading.
  await shop.delay('PRODUCT_DETAILS', 1500);
  await page.locator('app-card-picture button').first().press('Enter');
  await expect(page.getByRole('status', { name: 'Loading the product' })).toBeVisible();
  const search = page.getByRole('combobox', { name: 'Search' });
  await search.click();
  await expect(page.getByRole('main').getByRole('heading', { level: 1 })).toBeVisible();
  await shop.rest();
  await expect(search).toBeFocused();
});

test('a change of the query alone is no new page', async ({ open }) => {
  const shop = await open('kestrune', all);
  const { page } = shop;
  const box = page.locator('app-filter-group').getByRole('checkbox').first();
  await box.press('Space');
  await expect(box).toBeChecked();
  await shop.rest();
  await expect(box).toBeFocused();
  // Attached rather than visible, as a text meant for screen readers may be hidden from sight.
  await expect(page.locator('[aria-live]', { hasText: /^\s*\d+ found/ })).toBeAttached();
});

test('the first stop of a fresh page leads past the header', async ({ open }) => {
  const { page } = await open('moribel', '/contact-us');
  await expect(page.getByRole('main').getByRole('heading', { level: 1 })).toBeVisible();
  await page.keyboard.press('Tab');
  const link = page.getByRole('link', { name: 'Skip to the content' });
  await expect(link).toBeFocused();
  await expect(link).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Enter');
  await expect(page.getByRole('main')).toBeFocused();
  // The route lives in the hash, so the link must move the focus without changing it.
  await expect(page).toHaveURL(/#\/contact-us$/);
  await press(page.getByRole('main').locator('a, button, input').first());
});
