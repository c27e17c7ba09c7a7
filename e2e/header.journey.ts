/*
 * Walks through the header's search, account menu, panels and categories, mostly in ways that a
 * mouse would hide: by keyboard, by a click without a pointer, and in a window that changes its
 * width. The journeys wait for what the header shows and then check the address or the stored
 * customer, so a control that looks right but does nothing still fails. The signed-in state comes
 * from storage that is filled before the page opens, not from the sign-in form.
 */
import { tabTo } from './keyboard.ts';
import { expect, test } from './shop.ts';

const listing = '/productListing?terms=&type=last90days';
const customer = { UserName: 'Meera Krishnamurthy', UserId: '5' };

// Where `asks` is set, the shop wants a confirmation before it signs the customer out.
for (const { name, text, asks } of [
  { name: 'yarrowin', text: 'mug' },
  { name: 'hestimor', text: 'ca', asks: true },
  { name: 'kestrune', text: 'serum' },
  { name: 'vospery', text: 'foam' },
  { name: 'quelmar', text: 'le' },
  { name: 'salvinth', text: 'box' },
]) {
  test(`${name}: search, account and sign-out with the keyboard alone @both`, async ({ open }) => {
    const { page, storage } = await open(name, listing, (shop) => shop.storage.set(customer));
    const header = page.getByRole('banner');
    const box = page.getByRole('combobox', { name: 'Search' });
    const suggestions = page.getByRole('listbox', { name: 'Suggestions' }).getByRole('option');
    await expect(header.getByRole('button', { name: 'Search' }).first()).toBeVisible();
    // Some headers show the search box at once, others keep it behind a button. Both ways have to
    // end with the focus in the box, because the typing below goes to whatever has the focus.
    if (!(await box.isVisible())) {
      await tabTo(header.getByRole('button', { name: 'Search' }).first());
      await page.keyboard.press('Enter');
    } else await tabTo(box);
    await expect(box).toBeFocused();

    await page.keyboard.type(text);
    const suggestion = suggestions.first();
    await expect(suggestion).toBeVisible();
    // Has to be read before the choice, since the list is gone afterwards.
    const chosen = (await suggestion.textContent()) ?? '';
    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
    // The app's route stands behind the "#", where URL finds no search parameters. Without "/#"
    // the address "/#/productListing?terms=mug" becomes "/productListing?terms=mug", and its terms
    // can be read. getAll is needed because `terms` may occur more than once.
    await expect.poll(() => new URL(page.url().replace('/#', '')).searchParams.getAll('terms')).toContain(chosen);
    await expect(suggestions).toHaveCount(0);

    await tabTo(header.getByRole('button', { name: /^Account of Meera/ }));
    await page.keyboard.press('Enter');
    await tabTo(header.getByRole('button', { name: 'Logout' }));
    await page.keyboard.press('Enter');
    if (asks) {
      // Cancel must leave the customer signed in, so the way to Logout is walked a second time
      // before Ok.
      await page.getByRole('button', { name: 'Cancel' }).press('Enter');
      expect(await storage.text('UserId')).toBe(customer.UserId);
      await header.getByRole('button', { name: /^Account of Meera/ }).press('Enter');
      await header.getByRole('button', { name: 'Logout' }).press('Enter');
      await page.getByRole('button', { name: 'Ok' }).press('Enter');
    }
    await expect.poll(() => storage.text('UserId')).toBeNull();
    if (!asks) await expect(header.getByRole('button', { name: 'Login' })).toBeVisible();
  });
}

for (const name of ['yarrowin', 'hestimor']) {
  test(`${name}: the search on the home page takes the typing at once, opened without a mouse @both`, async ({
    open,
  }) => {
    const { page } = await open(name);
    // Sends the click alone, without the pointer events that come before it with a mouse or
    // finger. The search must not depend on those to open or to take the focus.
    await page.getByRole('button', { name: 'Search' }).first().dispatchEvent('click');
    await expect(page.getByRole('combobox', { name: 'Search' })).toBeFocused();
    await page.keyboard.type('ca');
    await expect(page.getByRole('option').first()).toBeVisible();
  });
}

test('what is open in a narrow window does not come back after a wide one @phone', async ({ open }) => {
  const { page } = await open('yarrowin');
  const panel = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Menu' }).click();
  await expect(panel).toBeVisible();
  await page.setViewportSize({ width: 1280, height: 800 });
  // Waits until the wide header is really drawn. Otherwise the window could be narrow again before
  // the app had noticed the change, and the test would prove nothing.
  await expect(page.getByRole('link', { name: 'ABOUT US' }).first()).toBeVisible();
  await page.setViewportSize({ width: 390, height: 844 });
  // The narrow header has to be back first, else the panel would count as hidden merely because
  // the wide one is still there.
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  await expect(panel).toBeHidden();
});

test('the panels of a narrow header open one from another and close before a page opens @phone', async ({ open }) => {
  const { page } = await open('yarrowin');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: /^SHOP/ }).click();
  // The second panel must not leave the first one standing as another dialog.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'YARROWIN' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page).toHaveURL(/#\/productListing\?/);
});

test('a search that fails says so and keeps its text; categories can be asked for again', async ({ open }) => {
  const shop = await open('kestrune', listing, async (opening) => {
    // The message in this reply is the one that the alert has to show further down.
    await opening.fail('GET_SEARCH_RESULT', 500, { message: 'The search is being repaired.' });
    await opening.fail('GET_ALLCATEGORIES', 500);
  });
  const { page } = shop;
  const box = page.getByRole('combobox', { name: 'Search' });
  await shop.rest();
  await box.pressSequentially('serum');
  await page.getByRole('listbox').getByRole('option').first().click();
  await expect(page.getByRole('alert').first()).toContainText('The search is being repaired.');
  // The box now holds the chosen suggestion, whose capitals may differ from what was typed.
  await expect(box).toHaveValue(/serum/i);

  await page.getByRole('button', { name: 'All Categories' }).click();
  // The list was opened while the request still failed, so that "Try again" is there to press. The
  // service answers again just before that press.
  shop.restore('GET_ALLCATEGORIES');
  await page.getByRole('button', { name: 'Try again' }).click();
  const category = page.getByRole('banner').getByRole('listitem').getByRole('button').first();
  const name = (await category.textContent()) ?? '';
  await category.click();
  // The address escapes spaces and other signs in a category's name, so it is decoded before the
  // comparison.
  await expect.poll(() => decodeURIComponent(page.url())).toContain(`terms=${name}`);
});
