/*
 * Takes the address book of the account page through adding, editing, moving, deleting and
 * failing. `openBook` signs a customer in and opens the 'Manage Address' tab; from there the tests
 * work on the form, its place search and its map. Tests that add addresses start with a new
 * customer, the others with a known one whose list is already filled. Slow, failing or refused
 * answers are arranged before the step that meets them, and the recorded requests show what was
 * really sent.
 */
import type { Page } from '@playwright/test';
import { tabTo } from '../../keyboard.ts';
import { expect, test, type OpenShop, type Shop } from '../../shop.ts';
import { newCustomer } from '../../signing-in.ts';

/**
 * Both texts serve as the option to choose and as the address expected in the field; this one is
 * also expected in what is sent.
 */
const beach = 'Rose Garden, 5 Beach Road, Chennai, Tamil Nadu 600028, India';
const temple = '12 Temple Street, Chennai, Tamil Nadu 600017, India';

/** The addresses of a new customer, who has none, or of one of the stand-in's. */
async function openBook(open: OpenShop, before?: (shop: Shop) => Promise<unknown>, known?: number): Promise<Shop> {
  // The customer is stored while the shop is being opened, so no restart is needed afterwards.
  // `before` runs last in here, ahead of the click on 'Manage Address', so a failure it arranges
  // is in place before that tab is opened.
  const shop = await open('palvestro', '/my-account', async (opening) => {
    const userid = known ?? (await newCustomer(opening)).id;
    const CustomerData = { type: 'individual customer', userid };
    await opening.storage.set({ UserId: String(userid), UserName: 'Meena', CustomerData });
    await before?.(opening);
  });
  await shop.rest();
  await shop.page.getByRole('tab', { name: 'Manage Address' }).click();
  return shop;
}

/**
 * Searches are kept within the address book because the profile form on the same page has an
 * 'Edit' button too.
 */
const book = (page: Page) => page.locator('app-customer-address');
const button = (page: Page, name: string) => book(page).getByRole('button', { name, exact: true });
const location = (page: Page) => page.getByRole('combobox', { name: 'Enter Location' });

/**
 * The order matters: 'Full Name' is filled last and keeps the focus, so a test can press Enter
 * right afterwards to send the form. The capital in the mail address is deliberate input, since
 * the request is expected to carry 'meena@' in lower case.
 */
async function fillIn(page: Page, name: string): Promise<void> {
  const contact = { 'Mobile Number': '9000000001', Mail: 'Meena@mail.my-company.example', 'Full Name': name };
  const values = { 'Flat No': 'Flat 7', ...contact };
  for (const [label, value] of Object.entries(values))
    await book(page).getByRole('textbox', { name: label }).fill(value);
}

test('Palvestro: addresses are added by search and position, moved on the map and deleted', async ({ open }) => {
  const shop = await openBook(open);
  const { page } = shop;
  await tabTo(button(page, '+ Add New Address'));
  await page.keyboard.press('Enter');
  await expect(location(page)).toBeFocused();
  await page.keyboard.type('beach');
  await expect(page.getByRole('option', { name: beach })).toBeVisible();
  // ArrowDown marks the suggestion, and the next Enter takes it rather than sending the form. The
  // filled 'City' shows that the place was taken over.
  await page.keyboard.press('ArrowDown');
  await shop.expectAccessible();
  await page.keyboard.press('Enter');
  await expect(book(page).getByLabel('City')).toHaveValue('Chennai');
  await fillIn(page, 'Meena Home');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Address Added Successfully')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Saved Address' })).toBeFocused();
  // Storage holds the id as text, whereas the request carries a number.
  const customer_id = Number(await shop.storage.text('UserId'));
  const place = { entire_location: beach, zipcode: '600028', latitude: 13.0332 };
  expect(shop.requests('CREATE_CUSTOMER_ADDRESSES')).toMatchObject([
    { payload: { create_address: { customer_id, email: 'meena@mail.my-company.example', ...place } } },
  ]);

  // Allowed only now, so the first address had to be found by search while the second form opens
  // with the address of the given position.
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 13.043, longitude: 80.236 });
  await button(page, '+ Add New Address').click();
  await expect(location(page)).toHaveValue(temple);
  await fillIn(page, 'Meena Office');
  await location(page).fill('station');
  await expect(page.getByRole('option')).toHaveCount(2);
  await location(page).fill('temple');
  // too early for a place, and no reason to save these letters
  await page.keyboard.press('Enter');
  await page.getByRole('option', { name: temple }).click();
  await page.getByLabel('Its my Default Shipping Address').check();
  // Two clicks must save once. The count of two radios below, one for 'Meena Home' and one for
  // this address, would be three otherwise.
  await button(page, 'Save').dblclick();
  await expect(page.getByRole('radio', { name: 'Meena Office' })).toBeChecked();
  await expect(page.getByRole('radio')).toHaveCount(2);

  const home = book(page).getByRole('listitem').filter({ hasText: 'Meena Home' });
  await home.getByRole('button', { name: 'Edit' }).click();
  await expect(page.locator('[data-marker]')).toBeVisible();
  const map = page.getByRole('application', { name: 'Map' });
  // `boundingBox` gives null for an element that is not visible; the defaults only satisfy the
  // types.
  const { width = 0, height = 0 } = (await map.boundingBox()) ?? {};
  // A point 8 pixels from the right edge has no address. The field must keep the former one
  // instead of going empty.
  await map.click({ position: { x: width - 8, y: height / 2 } });
  await expect(page.getByText('No address found')).toBeVisible();
  await expect(location(page)).toHaveValue(beach);
  // Left on the map is west, so the saved longitude has to be smaller. The request is checked for
  // that and not for an exact value, which would depend on the width of the map.
  await map.click({ position: { x: 20, y: height / 2 } });
  await button(page, 'Save').click();
  await expect(page.getByText('Address Updated Successfully')).toBeVisible();
  const [update] = shop.requests('UPDATE_CUSTOMER_ADDRESSES');
  expect((update.payload?.['update_address'] as { longitude: number }).longitude).toBeLessThan(80.27);

  // `delay` is the time the mouse button is held down in each click. The second click must not
  // delete 'Meena Office', which would move up into the free place.
  await home.getByRole('button', { name: 'Delete' }).dblclick({ delay: 60 });
  await shop.rest();
  await expect(page.getByRole('radio')).toHaveCount(1);
});

test('a second press on "Delete", after a slow answer, leaves the next address alone @phone', async ({ open }) => {
  const shop = await openBook(open, undefined, 101);
  const { page } = shop;
  const remove = button(page, 'Delete');
  await expect(remove).toHaveCount(3);
  await shop.answer('DELETE_CUSTOMER_ADDRESSES', { status_code: 200, success: 1 });
  // Holds the answer back for a second, so that the row goes well after the first tap.
  await shop.delay('DELETE_CUSTOMER_ADDRESSES', 1000);
  // the second row lies where the first one would be if the page jumped back to its top
  const { x = 0, y = 0 } = (await remove.first().boundingBox()) ?? {};
  const { y: below = 0 } = (await remove.nth(1).boundingBox()) ?? {};
  // Scrolls by the distance between two rows. With buttons at 300 and 520 the page moves by 220,
  // and the second one then lies at 300, where `press` taps.
  await page.evaluate((rows) => scrollTo(0, rows), below - y);
  const press = () => page.touchscreen.tap(x + 20, y + 20);
  const sent = () => shop.requests('DELETE_CUSTOMER_ADDRESSES').length;
  // in the page itself, which knows at once when the row has gone
  const seenFor200Ms = page.evaluate(
    () =>
      new Promise<void>((seen) => {
        const list = document.querySelector('app-address-list ul') as HTMLElement;
        new MutationObserver(() => list.children.length === 2 && setTimeout(seen, 200)).observe(list, {
          childList: true,
        });
      }),
  );
  await press();
  await seenFor200Ms;
  // The next row now lies under the same point. A tap this soon after the change is taken as meant
  // for the row that has gone, so the count stays at one.
  await press();
  // a tap sooner than that would be the second half of the last one
  await page.waitForTimeout(1000);
  expect(sent()).toBe(1);
  // After the pause the same tap counts again and deletes the next row, which shows that the
  // button was held back only for a while.
  await press();
  await expect(remove).toHaveCount(1);
  expect(sent()).toBe(2);
});

test('what is typed while an address is being saved stays, and is saved by the next press', async ({ open }) => {
  const shop = await openBook(open, undefined, 102);
  const { page } = shop;
  const flat = book(page).getByLabel('Flat No');
  await button(page, 'Edit').click();
  await flat.fill('Flat 5');
  // Half a second leaves room to type 'Flat 55' while 'Flat 5' is still being saved.
  await shop.delay('UPDATE_CUSTOMER_ADDRESSES', 500);
  await button(page, 'Save').click();
  await flat.fill('Flat 55');
  // The first save succeeds, but the form must stay open: closing it or filling in the saved
  // address would lose the newer text.
  await expect(page.getByRole('alert')).toHaveText('Your latest changes are not saved yet.');
  await expect(flat).toHaveValue('Flat 55');
  await shop.expectAccessible();
  await button(page, 'Save').click();
  await expect(page.getByText('Flat No : Flat 55')).toBeVisible();
});

test('a point whose address cannot be had is not saved as the former place @phone', async ({ open }) => {
  const shop = await openBook(open, undefined, 101);
  const { page } = shop;
  // The lookup takes a second and then fails, so 'Save' is pressed while the address of the new
  // point is still unknown.
  await page.route(/\/places\/reverse/, async (route) => {
    await new Promise((next) => setTimeout(next, 1000));
    await route.abort();
  });
  await button(page, 'Edit').first().click();
  const map = page.getByRole('application', { name: 'Map' });
  await map.tap({ position: { x: 60, y: 100 } });
  await button(page, 'Save').tap();
  const note = page.getByText('The address could not be looked up.');
  await expect(note).toBeInViewport();
  // An aborted request leaves this error in the browser's console, so the test has to expect it.
  await shop.expectError(/ERR_FAILED/);
  expect(shop.requests('UPDATE_CUSTOMER_ADDRESSES')).toEqual([]);
  // The second press saves, with the old text and the old latitude together. Sending the new point
  // with the former address would make the two disagree.
  await button(page, 'Save').tap();
  await expect(button(page, 'Edit').first()).toBeVisible();
  expect(shop.requests('UPDATE_CUSTOMER_ADDRESSES')).toMatchObject([
    { payload: { update_address: { entire_location: beach, latitude: 13.0332 } } },
  ]);
});

test('a list that could not be loaded says so, and is asked for again', async ({ open }) => {
  // Arranged before the tab is opened, so that the first loading of the list fails.
  const shop = await openBook(open, (opening) => opening.fail('GET_CUSTOMER_ADDRESSES'), 102);
  const { page } = shop;
  await expect(page.getByText('Your addresses could not be loaded.')).toBeVisible();
  shop.restore('GET_CUSTOMER_ADDRESSES');
  await button(page, 'Try again').press('Enter');
  await expect(page.getByRole('radio', { name: 'Kavin Kumar' })).toBeChecked();
  // 'Try again' disappears once the list is there; the focus goes to the heading so that keyboard
  // users do not lose their place.
  await expect(page.getByRole('heading', { name: 'Saved Address' })).toBeFocused();
});

test('Palvestro: with maps and places out of reach an address is typed and changed @phone', async ({ open }) => {
  // The real function arrives only while the shop is opening. The empty one gives the variable a
  // value until then.
  let release = () => {};
  const shop = await openBook(open, async (opening) => {
    await opening.withhold(/\/places\//, 429);
    release = await opening.withhold(/\/tiles\//);
  });
  const { page } = shop;
  await button(page, '+ Add New Address').click();
  await expect(page.getByText('The map could not be loaded.')).toBeVisible();
  await expect(page.getByRole('application', { name: 'Map' })).toHaveCount(0);
  // '#' is among the refused characters. The value stays until `fillIn` replaces it with 'Flat 7'.
  await book(page).getByLabel('Flat No').fill('No #4');
  await button(page, 'Save').click();
  await expect(page.getByText('Please Remove &, \\, %, #, ; Character')).toBeVisible();
  await expect(location(page)).toBeFocused();
  await shop.expectAccessible();
  await location(page).fill('Behind the old mill');
  await expect(page.getByText('Addresses cannot be looked up right now.')).toBeVisible();
  // A failed search must not look like one without results, which would tell the customer that the
  // place does not exist.
  await expect(page.getByText('No place found')).toBeHidden();
  // Typed by hand, because no chosen place can supply it here.
  await book(page).getByLabel('Zipcode').fill('600017');
  await fillIn(page, 'Meena');
  await button(page, 'Save').click();
  await expect(page.getByText('Obtained Address : Behind the old mill')).toBeVisible();

  await button(page, 'Edit').click();
  await expect(location(page)).toHaveValue('Behind the old mill');
  await book(page).getByLabel('Full Name').fill('');
  await expect(page.getByText('Enter Full Name')).toBeVisible();
  await book(page).getByLabel('Full Name').fill('Meena Rao');
  // A refusal from the server has to leave the form open with 'Meena Rao' in it, since the last
  // save relies on that name.
  await shop.answer('UPDATE_CUSTOMER_ADDRESSES', { success: 0, message: 'Try later.' });
  await button(page, 'Save').click();
  await expect(page.getByText('Try later.')).toBeVisible();
  shop.restore('UPDATE_CUSTOMER_ADDRESSES');

  // Only the map tiles come back; the place search stays out of reach. The map must work without
  // it and must not disturb what has been typed.
  release();
  await button(page, 'Try again').click();
  await expect(page.getByRole('button', { name: 'Zoom in' })).toBeVisible();
  await expect(page.getByRole('application', { name: 'Map' })).toBeFocused();
  await button(page, 'Save').click();
  await expect(page.getByText('Name : Meena Rao')).toBeVisible();
});
