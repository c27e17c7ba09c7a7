/*
 * Checks how a shop opens a page when scripts are missing or the URL leads nowhere. Scripts are
 * withheld by pattern, either after a shop is open or before its first visit, and a returned
 * function lets them through again. Depending on the case the shop has to load itself anew, keep
 * the open page, offer another try or go to the home page.
 */
import { expect, test } from '../../shop.ts';

const listing = '#/productListing?terms=&type=combine';

test('a page of a release that is gone opens from the new one @production', async ({ open }) => {
  const shop = await open('yarrowin');
  await shop.rest();
  const release = await shop.withhold(/\.js$/, 404);
  // The scripts come back only when the document itself is requested again, so the listing can
  // open only through a full reload.
  await shop.page.route(`${shop.origin}/`, (route) => {
    release();
    return route.continue();
  });
  await shop.page.evaluate((url) => {
    // The open document has to name another main script before the URL changes, or it would pass
    // for one of the present release.
    document.querySelector('script[src^=main]')?.setAttribute('src', 'main-OF-YESTERDAY.js');
    location.hash = url;
  }, listing);
  await expect(shop.page.locator('app-listing-shell article').first()).toBeVisible();
  expect(shop.page.url()).toContain(listing);
  await shop.expectError(/dynamically imported module/);
});

test('a page that cannot be loaded or does not exist leaves the open one as it is', async ({ open }) => {
  const shop = await open('yarrowin');
  await shop.rest();
  await shop.withhold(/\.js$/);
  for (const url of [listing, '#/no-such-page']) {
    await shop.page.evaluate((hash) => (location.hash = hash), url);
    if (url === listing) await expect(shop.page.getByRole('alert')).toContainText('could not be opened');
  }
  await shop.rest();
  await expect(shop.page.getByRole('banner')).toBeVisible();
  await expect(shop.page.locator('app-home-two')).toBeVisible();
  await shop.expectError(/dynamically imported module/);
});

for (const [part, scripts] of Object.entries({
  'the app': /main-[^/]*\.js$/,
  'its frame and its page': /\/(?!main-)[^/]*\.js$/,
})) {
  test(`a visit that ${part} does not reach says so, and opens the same page at the second try @production`, async ({
    open,
  }) => {
    // The hold is set in the callback of `open`, so that it already covers the first load.
    let release = () => {};
    const shop = await open('yarrowin', '/cart', async (visit) => (release = await visit.withhold(scripts)));
    const told = shop.page.getByRole('alert');
    await expect(told).toContainText('This page could not be loaded.');
    await shop.expectAccessible();
    release();
    await told.getByRole('button', { name: 'Try again' }).click();
    await expect(shop.page.locator('app-cart-page')).toBeVisible();
    await expect(shop.page.getByRole('banner')).toBeVisible();
    await expect(told).toHaveCount(0);
    // Without the main script the app never gets to import its parts, so there is no such error to
    // expect.
    if (part !== 'the app') await shop.expectError(/dynamically imported module/);
  });
}

for (const [name, url, home] of [
  ['hestimor', '/no-such-page', 'app-hestimor-home-header'],
  ['pelvandy', '/about-us?from=footer', 'app-pelvandy-best-sellers'],
]) {
  test(`${name}: a visit that begins at a URL without a page gets the home page`, async ({ open }) => {
    const { page } = await open(name, url);
    await expect(page.locator(home)).toBeVisible();
    await expect(page).toHaveURL(/#\/$/);
    // the header that the home page does without
    if (name === 'hestimor') await expect(page.locator('app-wide-bar')).toHaveCount(0);
  });
}
