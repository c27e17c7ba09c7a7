/*
 * Walks through what differs in the headers of single shops: menus in dialogs, side panels,
 * drop-downs, the search panel and the account menu. The tests open a shop at a chosen address,
 * some with a customer already in storage, and press their way to a category or page. Where a
 * category is chosen, `expectCategory` reads the outcome from the address, so the checks do not
 * depend on how a shop draws its listing. Other tests measure whether the parts of the header and
 * footer stay within windows of given widths.
 */
import type { Locator, Page } from '@playwright/test';
import { press } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';

const listing = '/productListing?terms=&type=last90days';
/**
 * The name is long on purpose of the width checks, and the account menus further down are expected
 * to shorten it.
 */
const customer = { UserName: 'Meera Krishnamurthy Rao', UserId: '5' };

/**
 * Without `exact`, a string matches any part of a name in any case, so 'PLANTS' would also find
 * 'INDOOR PLANTS' and 'EXOTIC PLANTS'. A regular expression is not affected by it.
 */
const button = (within: Page | Locator, name: string | RegExp) => within.getByRole('button', { name, exact: true });

/** The combined listing of this category and of nothing else. */
async function expectCategory(page: Page, category: string, lists = 13): Promise<void> {
  // The address repeats `terms` once per list, and the category belongs in the second: for
  // 'FRUITS' the result is '', 'FRUITS' and eleven more empty strings. A filter left over in
  // another list makes the comparison fail.
  const terms = Array.from({ length: lists }, (_, list) => (list === 1 ? category : ''));
  // The route stands behind the #, where `searchParams` sees nothing. Taking out '/#' turns
  // '/#/productListing?terms=' into '/productListing?terms=', and `getAll` then gives the values
  // decoded and in order.
  await expect.poll(() => new URL(page.url().replace('/#', '')).searchParams.getAll('terms')).toEqual(terms);
}

for (const { name, label, category } of [
  { name: 'wendalis', label: 'INDOOR PLANTS', category: 'Indoor Plants' },
  { name: 'marvoltcosmetics', label: 'Mists/Toner', category: 'Mists/Toner' },
]) {
  test(`${name}: the menu opens a category or a page, and closes @phone`, async ({ open }) => {
    const shop = await open(name, listing);
    const { page } = shop;
    const menu = page.getByRole('dialog');
    await press(button(page, 'Menu'));
    await shop.expectAccessible();
    await press(button(menu, label));
    // The dialog has to be gone before the second half of the test presses Menu again.
    await expect(menu).toHaveCount(0);
    await expectCategory(page, category);

    await press(button(page, 'Menu'));
    await expect(menu.getByRole('link', { name: 'CONTACT US' })).toHaveAttribute('href', '#/contact-us');
    await press(menu.getByRole('link', { name: 'HOME' }));
    await expect(menu).toHaveCount(0);
    await expect(page).toHaveURL(/#\/$/);
  });
}

test('marvoltcosmetics: signing in and out stand in the menu, which closes for both @phone', async ({ open }) => {
  const { page, storage } = await open('marvoltcosmetics', listing, (shop) => shop.storage.set(customer));
  const menu = page.getByRole('dialog');
  await press(button(page, 'Menu'));
  await press(button(menu, `Account of ${customer.UserName}`));
  await press(button(menu, 'Logout'));
  await expect(menu).toHaveCount(0);
  await expect(page).toHaveURL(/#\/$/);
  // This is read once, without polling, so the id must be gone by the time the home page is
  // reached.
  expect(await storage.text('UserId')).toBeNull();

  await press(button(page, 'Menu'));
  await press(button(menu, 'Login'));
  await expect(menu).toHaveCount(0);
  await expect(page).toHaveURL(/#\/login-new/);
});

test('palvestro: the side panels lead to a subcategory @phone', async ({ open }) => {
  const { page } = await open('palvestro');
  const panel = page.getByRole('dialog');
  await press(button(page, 'Menu'));
  await press(button(panel, 'FRUITS'));
  await press(button(panel, 'Back from FRUITS'));
  await press(button(panel, 'VEGETABLES'));
  // Opening a category in the side panel only shows its subcategories; the address must still be
  // that of the home page.
  await expect(page).toHaveURL(/#\/$/);
  const subcategory = panel.getByRole('listitem').getByRole('button').first();
  // The name is read before the press, because the panel and its buttons are gone afterwards.
  const name = await subcategory.innerText();
  await press(subcategory);
  await expect(panel).toHaveCount(0);
  await expectCategory(page, name);
});

test('palvestro: the filter of the listing shows a category and then offers its subcategories @phone', async ({
  open,
}) => {
  const { page } = await open('palvestro', listing);
  const panel = page.getByRole('dialog');
  await press(button(page.locator('app-palvestro-grid'), 'Filters'));
  await press(button(panel, 'FRUITS'));
  // Here, unlike in the menu of the same shop, choosing a category changes the listing at once
  // while the panel stays open for its subcategories.
  await expectCategory(page, 'FRUITS');
  await press(button(panel, 'Back from FRUITS'));
  await press(button(panel, 'VEGETABLES'));
  await expectCategory(page, 'VEGETABLES');
  await press(button(panel, 'Greens & Herbs'));
  await expect(panel).toHaveCount(0);
  // under this name the services find it, after a reload too
  await expectCategory(page, 'Greens &amp; Herbs');
  // The reload makes the page start from the address alone, so the encoded name has to lead to the
  // products by itself.
  await page.reload();
  await expect(page.locator('app-palvestro-grid')).toContainText('Curry Leaves & Coriander');
});

test('umbrel: the panel of the categories leads back to the menu, and on to a category @phone', async ({ open }) => {
  const shop = await open('umbrel', '/cart');
  const { page } = shop;
  const panel = page.getByRole('dialog');
  await press(button(page, 'Menu'));
  await press(button(panel, 'Category'));
  await press(button(panel, 'Back'));
  await press(button(panel, 'Category'));
  // Waiting for an entry makes sure that the accessibility check looks at a filled panel.
  await expect(button(panel, 'Fur Products')).toBeVisible();
  await expect(page).toHaveURL(/#\/cart$/);
  await shop.expectAccessible();
  await press(button(panel, 'Fur Products'));
  await expect(panel).toHaveCount(0);
  await expectCategory(page, 'Fur Products');
});

// A drop-down that is closed still widens the page if it reaches past the window.
for (const [name, width] of [
  ['tovrin', 1100],
  ['marvoltcosmetics', 320],
  ['yestrum', 320],
] as const) {
  test(`${name}: header, drop-downs and footer fit a window of ${width} pixels`, async ({ open }) => {
    const { page } = await open(name, '/cart', async (shop) => {
      // The width is set while the shop is being opened, so the header is not first laid out for
      // another window.
      await shop.page.setViewportSize({ width, height: 800 });
      await shop.storage.set(customer);
    });
    await expect(page.getByText('Powered by')).toBeVisible();
    // the drop-downs are filled when the browser has time
    await expect(page.locator('app-menu-entry .header-pop-up:not(:has(li))')).toHaveCount(0);
    // Collects the texts of the elements that cross the left or right edge, so that a failure
    // names them. In a window of 320 pixels an element ending at 330 is listed; one with `display:
    // none` measures 0 on every side and passes.
    const outside = await page
      .locator('.header-pop-up, footer :is(a, button)')
      .evaluateAll((all) =>
        all
          .filter((one) => one.getBoundingClientRect().left < 0 || one.getBoundingClientRect().right > innerWidth)
          .map((one) => one.textContent),
      );
    expect(outside).toEqual([]);
  });
}

test('wendalis: a drop-down of the menu and the categories beside the search open the listing', async ({ open }) => {
  const { page } = await open('wendalis', listing);
  const header = page.getByRole('banner');
  await press(button(header, 'PLANTS'));
  await expectCategory(page, 'Plants');
  // The pointer first goes elsewhere in the header, so that its move onto PLANTS counts as
  // entering it.
  await header.getByRole('link', { name: /home page/ }).hover();
  await button(header, 'PLANTS').hover();
  await button(header, 'EXOTIC PLANTS').click();
  await expectCategory(page, 'Exotic Plants');

  const box = header.getByRole('combobox', { name: 'Search' });
  await box.fill('p');
  await button(header, 'ALL CATEGORIES').click();
  // Opening the categories has to empty the box beside them.
  await expect(box).toHaveValue('');
  await button(header, 'Planters').click();
  await expectCategory(page, 'Planters');
});

test('sorrelbystore: the search panel does not lie over what was found @phone', async ({ open }) => {
  const { page } = await open('sorrelbystore', listing);
  await press(button(page, 'Search'));
  await page.getByRole('combobox', { name: 'Search' }).fill('ma');
  await page.getByRole('listbox').getByRole('option').first().click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The first suggestion may lead to a single product or to a list of results, so either address
  // will do.
  await expect(page).toHaveURL(/product-details|searchresults/);
});

// `shown` holds the name as the account button gives it, first in a wide bar and then in a narrow
// one. The keys of `pages` are in the order of the menu, which is compared entry by entry with
// Logout at the end.
for (const { name, shown, pages } of [
  {
    name: 'umbrel',
    shown: ['Meer..', 'Meer'],
    pages: { 'My Account': '/my-account', 'My Enquiry': '/enquiry-status' },
  },
  {
    name: 'sorrelbystore',
    shown: ['Meera Krishnamurth', 'Meer...'],
    pages: { 'My Account': '/myaccount-sorrelby', 'My Order': '/my-orders' },
  },
]) {
  test(`${name}: the account menu holds the shop's own entries, and the bar fits the window`, async ({ open }) => {
    const shop = await open(name, listing, (shop) => shop.storage.set(customer));
    // while it loads the overlay takes every press
    await shop.rest();
    const { page } = shop;
    const account = page.locator('app-account-menu');
    // 1100 and 1099 lie on both sides of the width where the Menu button appears: at 1100 none is
    // expected, at 1099 one.
    for (const width of [1280, 1100, 1099, 700, 320]) {
      await page.setViewportSize({ width, height: 800 });
      await expect(button(page, 'Menu')).toHaveCount(width < 1100 ? 1 : 0);
      await button(account, `Account of ${shown[width < 1100 ? 1 : 0]}`).press('Enter');
      await expect(account.getByRole('listitem')).toHaveText([...Object.keys(pages), 'Logout']);
      for (const [label, url] of Object.entries(pages)) {
        await expect(account.getByRole('link', { name: label })).toHaveAttribute('href', `#${url}`);
        await expect(account.getByRole('link', { name: label })).toBeInViewport({ ratio: 1 });
      }
      // Closes the account menu, so that the next width starts from a closed one.
      await page.keyboard.press('Escape');
      await expect(page.getByRole('banner').getByRole('link', { name: /^Cart/ })).toBeInViewport({ ratio: 1 });
    }
  });
}
