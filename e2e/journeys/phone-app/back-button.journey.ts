/*
 * Presses the phone's back button in the app and checks what each press closes or leaves. Whatever
 * lies on top goes first: suggestions, then the search, a menu or a dialog, and after those the
 * page itself. On the home page, with nothing open, a press ends the app. Two presses in quick
 * succession count as one, so the tests pause for aMoment where the next press should count on its
 * own.
 */
import type { Page } from '@playwright/test';
import { loaderOf } from '../../loader.ts';
import { test } from '../../phone-app.ts';
import { productOf } from '../../samples.ts';
import { expect } from '../../shop.ts';

/** Longer than the second half of a double press can take. */
const aMoment = 600;

/**
 * The third entry has no panel to look for: it finds the menu button in its expanded state, so
 * 'hidden' there means that no such button is expanded.
 */
const menus: Record<string, (page: Page) => ReturnType<Page['getByRole']>> = {
  wendalis: (page) => page.getByRole('dialog', { name: 'Menu' }),
  hestimor: (page) => page.getByRole('navigation', { name: 'Account' }),
  moribel: (page) => page.getByRole('button', { name: /^Menu/, expanded: true }),
};
for (const [name, menuOf] of Object.entries(menus)) {
  test(`${name}: a double press of back closes the menu alone, and the next one ends the app @production`, async ({
    openApp,
  }) => {
    const app = await openApp(name);
    const menu = menuOf(app.page);
    await app.rest();
    await app.page.getByRole('button', { name: /^Menu/ }).first().tap();
    await expect(menu).toBeVisible();
    // Both presses are sent without waiting for the first to finish; the second must not go on to
    // end the app.
    await Promise.all([app.pressBack(), app.pressBack()]);
    await expect(menu).toBeHidden();
    // The pause separates the next press from the pair, and also gives a wrong exit time to show
    // before it is checked.
    await app.page.waitForTimeout(aMoment);
    expect(app.hasExited).toBe(false);
    await app.pressBack();
    await expect.poll(() => app.hasExited).toBe(true);
  });
}

test('back closes suggestions, search and filter one by one, waits for the loader, and then leaves the page @production', async ({
  openApp,
}) => {
  const app = await openApp('yarrowin');
  const { page } = app;
  await app.go('/productListing?type=combine');
  await expect(page.getByText(/^Items found/)).toBeVisible();
  const url = page.url();

  await page.getByRole('button', { name: 'Filter' }).tap();
  await expect(page.getByRole('dialog', { name: 'Filters' })).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.getByRole('button', { name: 'Search' }).first().tap();
  const field = page.getByRole('dialog').getByRole('combobox', { name: 'Search' });
  await field.fill('mug');
  const suggestions = page.getByRole('dialog').getByRole('option');
  await expect(suggestions.first()).toBeVisible();
  await app.pressBack();
  await expect(suggestions).toHaveCount(0);
  // Closing the suggestions keeps the typed text; the search itself closes with the next press.
  await expect(field).toHaveValue('mug');
  await app.pressBack();
  await expect(field).toBeHidden();
  await page.waitForTimeout(aMoment);

  await app.delay('GET_FILTER_PRODUCTS', 2500);
  // Extending the hash adds a history entry and loads the list again, and the delay above keeps
  // the loader up long enough to press back under it.
  await page.evaluate(() => (location.hash += '&brand=None'));
  await expect(loaderOf(page)).toBeVisible();
  await app.pressBack();
  await expect(loaderOf(page)).toBeHidden();
  // The press made during loading did not leave the page. The one after it does, and returns to
  // the address saved at the start.
  await expect(page).toHaveURL(/brand=None/);
  await app.pressBack();
  await expect(page).toHaveURL(url);
  await app.rest();
});

test('back leads from a list in the menu to the menu, and twice in a row leaves one page alone @production', async ({
  openApp,
}) => {
  const app = await openApp('yarrowin');
  const { page } = app;
  await app.rest();
  await page.getByRole('button', { name: 'Menu' }).first().tap();
  await page.getByRole('dialog', { name: 'Menu' }).getByRole('button', { name: 'SHOP' }).tap();
  await expect(page.getByRole('dialog', { name: 'SHOP' })).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('dialog', { name: 'SHOP' })).toBeHidden();
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.waitForTimeout(aMoment);

  await app.go('/contact-us');
  await app.rest();
  await app.pressBack();
  await expect(page).toHaveURL(`${app.origin}/#/`);
  await app.pressBack();
  // Without the wait, hasExited could still be false simply because the exit had not happened yet.
  await page.waitForTimeout(aMoment);
  expect(app.hasExited).toBe(false);
});

test('back closes a dialog that only its own buttons close, and stays on the page @production', async ({ openApp }) => {
  const mugs = productOf('Yarrowin', ({ name }) => name === 'Couple Mugs, Set of Two');
  const app = await openApp('yarrowin');
  const { page } = app;
  await app.go(`/product-details/${mugs.id}`);
  await page.getByRole('button', { name: 'Add to Cart', exact: true }).tap();
  await expect(page.getByRole('dialog')).toBeVisible();
  // The first press closes the dialog and keeps the address, and a separate one then leaves the
  // product for the home page.
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.waitForTimeout(aMoment);
  await expect(page).toHaveURL(/product-details/);
  await app.pressBack();
  await expect(page).toHaveURL(`${app.origin}/#/`);
});
