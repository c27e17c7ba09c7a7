/*
 * Drives the frame around the pages, mostly by keyboard: the pincode dialog, the search box, the
 * account menu, the video dialog, the mini cart, the outlet row and the footer. Each test opens
 * one shop, some with stored values or prepared answers, acts through buttons found by their exact
 * name, and then checks the URL, the focus or the stored keys. Answers are prepared before the key
 * press that asks for them, as a later one would miss the request.
 */
import type { Locator, Page } from '@playwright/test';
import { press } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';

/**
 * Exact, because a plain string would also match longer names that contain it, such as "Pincode
 * 600040" for "Pincode".
 */
const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true });

test('what is typed the moment a dialog opens goes into its field', async ({ open }) => {
  const shop = await open('quirrel');
  const { page } = shop;
  await shop.rest();
  const field = page.getByPlaceholder('Please Enter Pincode');
  // the second time its script is there, and nothing delays the dialog
  for (const pincode of ['', '600040']) {
    await page.getByRole('banner').getByRole('button', { name: 'Verify Pincode' }).press('Enter');
    // This waits for the field to be visible, not focused. The keys typed next go to whatever has
    // the focus, so a dialog that focuses its field late loses the first digits.
    await field.waitFor();
    await page.keyboard.type(pincode);
    await expect(field).toHaveValue(pincode);
    await page.keyboard.press('Escape');
  }
});

test('Quirrel: a pincode is verified with the keyboard alone, and a refused one does not lose it', async ({ open }) => {
  const shop = await open('quirrel');
  const { page, storage } = shop;
  const dialog = page.getByRole('dialog');
  // The expectation comes first because `fill` would focus the field by itself and hide a dialog
  // that had not done so.
  const enter = async (pincode: string) => {
    await expect(dialog.getByPlaceholder('Please Enter Pincode')).toBeFocused();
    await dialog.getByPlaceholder('Please Enter Pincode').fill(pincode);
    await page.keyboard.press('Enter');
  };
  await press(button(page, 'Verify Pincode'));
  // The wait for `load` starts before Enter is pressed; started afterwards, it could miss the
  // reload that an accepted pincode causes.
  await Promise.all([page.waitForEvent('load'), enter('600040')]);

  await press(button(page, 'Pincode 600040'));
  await enter('600040');
  await expect(dialog).toContainText('pincode already verified');
  // The dialog stays open after a message, and `enter` checks that the field has the focus again
  // for the next attempt.
  await enter('110001');
  await expect(dialog).toContainText('Sorry,we do not deliver to this pincode');
  await shop.expectAccessible();
  await page.keyboard.press('Escape');
  await press(button(page, 'Pincode 600040'));
  await expect(dialog).toContainText('Sorry,we do not deliver to this pincode');
  // The refused 110001 has not replaced the accepted pincode.
  expect(await storage.text('pincode')).toBe('600040');
});

test('Gremtoll: a search opens the category of the dish, and signing out keeps the cart', async ({ open }) => {
  const cart = [{ product_id: 1, product_name: 'Tea', cost: 40, quantity: 1, product: { id: 1 } }];
  const shop = await open('gremtoll', '/', ({ storage }) =>
    storage.set({ UserName: 'Meera', UserId: '5', GSTNumber: '33A', vindrakolOutletId: '2', cart }),
  );
  const { page, storage } = shop;
  const box = page.getByRole('combobox', { name: 'Search' });
  await shop.answer('GET_PRELIST', { success: 1, result: { data: [{ id: 1, name: 'Tea', type: 'Product Name' }] } });
  await shop.rest();
  await box.fill('te');
  await expect(page.getByRole('option', { name: 'Tea', exact: true })).toBeVisible();
  // The search result names the parent category, which ends up as `category=Drinks` in the URL;
  // the two `terms` come from the chosen suggestion's name and type.
  await shop.answer('GET_SEARCH_RESULT', {
    success: 1,
    result: { data: [{ id: 1, parentcategories: [{ name: 'Drinks' }] }] },
  });
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/#\/product\?terms=Tea&terms=Product%20Name&type=searchresults&category=Drinks$/);
  await expect(box).toHaveValue('Tea');

  await press(button(page, 'Account of Meera'));
  await expect(page.getByRole('link', { name: 'My Orders' })).toHaveAttribute('href', '#/my-orders');
  await press(button(page, 'Logout'));
  await expect(page).toHaveURL(/#\/$/);
  await expect(page.getByRole('link', { name: 'Cart, 1 items' })).toHaveAttribute('href', '#/cart');
  // `null` means that the key is gone. Signing out clears what belongs to the customer, while the
  // outlet stays, as does the cart counted above.
  expect(await Promise.all(['UserId', 'GSTNumber', 'vindrakolOutletId'].map((key) => storage.text(key)))).toEqual([
    null,
    null,
    '2',
  ]);
});

test('Gorvella: the menu plays a preparation video, and the mini cart leads to the cart @both', async ({ open }) => {
  const shop = await open('gorvella');
  const { page } = shop;
  await shop.rest();
  // Kept for the end of the test, where the place the focus returns to depends on it.
  const folded = await button(page, 'Menu').isVisible();
  if (folded) await press(button(page, 'Menu'));
  await press(button(page, 'HOW TO PREPARE'));
  await shop.expectAccessible();
  await press(button(page, 'Play in Tamil'));
  const dialog = page.getByRole('dialog', { name: 'Quendar Flour Instruction Video' });
  await expect(dialog.locator('iframe')).toHaveAttribute('src', /-tamil$/);
  // More than one control of the dialog may be called Close, so the last one is named to keep the
  // locator unique.
  await button(dialog, 'Close').last().click();
  // The frame has to be removed, not just hidden, or the video could play on.
  await expect(page.locator('app-header iframe')).toHaveCount(0);
  await expect(button(page, folded ? 'Menu' : 'HOW TO PREPARE')).toBeFocused();

  await button(page, 'Cart, 0 items').click();
  await page.getByRole('link', { name: 'View Cart' }).click();
  await expect(page).toHaveURL(/#\/cart$/);
});

test('Moribel: another outlet is shown until the next start, and the footer leads to its map', async ({ open }) => {
  const { page, storage } = await open('moribel', '/cart');
  await press(button(page, 'Outlet Moribel Tazzolo Ferrowick'));
  await press(page.locator('app-outlet-row').getByRole('link', { name: 'Moribel Tazzolo Lakeside' }));
  await expect(page).toHaveURL(/#\/$/);
  await expect(page.locator('app-outlet-row .phone')).toHaveText('+91 00000 13001');
  await page.reload();
  await expect(button(page, 'Outlet Moribel Tazzolo Ferrowick')).toBeVisible();
  // Two separate keys that differ by one letter: after the reload `outletId` holds 2 and `ouletId`
  // holds 1. Both spellings must stay as they are stored.
  expect([await storage.text('outletId'), await storage.text('ouletId')]).toEqual(['2', '1']);

  const footer = page.locator('app-footer');
  await expect(footer.getByRole('link', { name: /Lakeside Avenue/ })).toHaveAttribute('href', /harbour-steps$/);
  await expect(footer.getByRole('link', { name: 'BOOK A TABLE' })).toHaveAttribute('href', '#/table-booking');
});
