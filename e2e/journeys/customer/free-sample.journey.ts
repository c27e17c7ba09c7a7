/*
 * Orders a free sample from the registration form, in several shops, and checks what becomes of
 * it. Each test opens a shop at its sign-in page, fills the form up to SIGN UP and takes the
 * sample in the address dialog. SIGN UP comes last, because it sends the registration and the
 * sample order together. The outcome is then read from the page, from the shop's storage and from
 * the requests that the shop has recorded.
 */
import type { Page } from '@playwright/test';
import { expect, test, type Shop } from '../../shop.ts';

const offer = (page: Page) => page.getByRole('checkbox', { name: /free sample to first 1000 users/ });
const addressDialog = (page: Page) => page.getByRole('dialog', { name: 'Add Shipping Address to deliver Free Sample' });
const location = (page: Page) => addressDialog(page).getByLabel('Enter Location');
const save = (page: Page) => addressDialog(page).getByRole('button', { name: 'SAVE' });
const congratulations = (page: Page) => page.getByRole('dialog', { name: 'Congratulations!!!' });

/** Up to SIGN UP, with a number that no other journey has. */
async function fillRegistration({ page }: Shop): Promise<void> {
  // Cuts nine decimals off a random fraction and puts an 8 before them: 0.4829310571 gives
  // 8482931057, a number of ten digits.
  const mobile = `8${String(Math.random()).slice(2, 11)}`;
  await page.locator('app-sign-in-panels').getByRole('textbox').fill(mobile);
  // Enter submits the number; the fills below wait until the registration screen has come up.
  await page.keyboard.press('Enter');
  const form = page.locator('app-registration-screen');
  await form.locator('[autocomplete="one-time-code"]').fill('123456');
  await form.getByLabel('Set Password').fill('Sample#123');
  // Names match by substring unless exact is set, so a field such as "Company Name" would answer
  // to "Name" as well.
  await form.getByRole('textbox', { name: 'Name', exact: true }).fill('Asha Rao');
  await form.getByRole('textbox', { name: 'Email', exact: true }).fill(`asha${mobile}@example.com`);
}

/**
 * Finds a place by its text and takes the first option by keyboard. The address dialog has to be
 * open.
 */
async function search(page: Page, text: string): Promise<void> {
  await location(page).fill(text);
  // The arrow key needs a list to move in, so the option must have arrived before it is pressed.
  await expect(page.getByRole('option', { name: text })).toBeVisible();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
}

async function fillRecipient(page: Page): Promise<void> {
  await addressDialog(page).getByLabel('Flat No').fill('Flat 3B');
  await addressDialog(page).getByLabel('Mobile Number').fill('9000000001');
  await addressDialog(page).getByLabel('Full Name').fill('Asha Rao');
}

/**
 * Checking the offer opens the dialog. The dialog must be gone before a caller goes on, since SIGN
 * UP lies on the page behind it.
 */
async function takeSample(page: Page): Promise<void> {
  await offer(page).check();
  await search(page, '5 Beach Road');
  await fillRecipient(page);
  await save(page).click();
  await expect(addressDialog(page)).toBeHidden();
}

const signUp = (page: Page) => page.getByRole('button', { name: 'SIGN UP' }).press('Enter');

test('Moribel refuses a far point, and sends the sample to one that was searched', async ({ open }) => {
  // The url parameter decodes to /cart, which is where OK leads at the end of this test.
  const shop = await open('moribel', '/login-new?url=%2Fcart');
  const { page } = shop;
  await fillRegistration(shop);
  await offer(page).press('Space');
  await page.getByRole('button', { name: 'CANCEL' }).press('Enter');
  await expect(offer(page)).not.toBeChecked();
  await expect(offer(page)).toBeFocused();

  // Goes to whatever has the focus, so it reopens the dialog only because CANCEL gave the focus
  // back to the checkbox.
  await page.keyboard.press('Space');
  await fillRecipient(page);
  // a stray press beside the dialog
  await page.mouse.click(2, 2);
  await location(page).fill('somewhere');
  await expect(page.getByText('No place found for this text.')).toBeVisible();
  // closes that note alone, and not the dialog with all that was typed
  await page.keyboard.press('Escape');
  await location(page).fill('station');
  // too early for a place
  await page.keyboard.press('Escape');
  // The recipient was filled in before the stray press, so what SAVE refuses here is a text for
  // which no place was chosen.
  await save(page).press('Enter');
  await expect(page.getByText('Please enter a valid Address.')).toBeVisible();
  // SAVE comes before the radius test has answered
  await shop.delay('GET_OUTLETS', 600);
  await search(page, '40 Hill View Road');
  await save(page).press('Enter');
  await expect(page.getByText("Sorry, We can't deliver to your Location")).toBeVisible();
  shop.restore('GET_OUTLETS');
  await shop.expectAccessible();
  // A point outside the radius must be turned down before any delivery charge is asked for.
  expect(shop.requests('PICKANDDROP')).toEqual([]);

  // The same dialog goes on with a near place; the recipient's fields are not typed again.
  await search(page, '5 Beach Road');
  await save(page).press('Enter');
  await expect(page.getByText('Free Samples will be delivered to:')).toContainText('5 Beach Road');
  await signUp(page);
  await expect(congratulations(page)).toContainText(/confirmation number is \d+\. sign in/);
  await shop.expectAccessible();
  await congratulations(page).getByRole('button', { name: 'OK' }).press('Enter');
  await expect(page).toHaveURL(/#\/cart$/);

  // The id is in the storage only once SIGN UP has registered the customer.
  const customer_id = Number(await shop.storage.text('UserId'));
  const shipping = { shipping_method: { name: '', delivery_charge: 63 }, shipping_addresses: [{ zipcode: '600028' }] };
  // toMatchObject compares the length of an array too, so exactly one order may have been sent,
  // and it carries the delivery charge and the zipcode of the searched place.
  expect(shop.requests('ORDER_UPDATION')).toMatchObject([{ payload: { order: { customer_id, shipping } } }]);
  expect(shop.requests('CREATE_CUSTOMER_ADDRESSES')).toMatchObject([{ payload: { create_address: { customer_id } } }]);
});

test('Salvinth takes the position and a click on the map; another customer type starts over', async ({ open }) => {
  const shop = await open('salvinth', '/login-new');
  const { page } = shop;
  // Permission and position belong to the browser context and have to be set before USE MY
  // LOCATION is pressed further down.
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 13.0332, longitude: 80.2707 });
  await fillRegistration(shop);
  await takeSample(page);
  // A change of customer type drops the sample with its address. Going back to the first type must
  // not bring either of them back.
  await page.getByLabel('Business User').check();
  await expect(offer(page)).not.toBeChecked();
  await page.getByLabel('Individual User').check();
  await expect(page.getByText('Free Samples will be delivered to:')).toBeHidden();

  await offer(page).check();
  // A click without a position lands in the middle of the map, and the address of that point
  // appears in the location field.
  await addressDialog(page).getByRole('application', { name: 'Map' }).click();
  await expect(location(page)).toHaveValue(/12 Temple Street/);
  await fillRecipient(page);
  // The failed request leaves the dialog open with its fields filled, so after the restore a
  // second SAVE is enough.
  await shop.fail('GET_TAXZONES');
  await save(page).click();
  await expect(page.getByRole('alert')).toHaveText('Something bad happened; Please try again!');
  shop.restore('GET_TAXZONES');
  await save(page).click();

  await page.getByRole('button', { name: '(Change)' }).click();
  // The dialog opens again with the recipient kept; the steps below replace the place alone.
  await expect(addressDialog(page).getByLabel('Flat No')).toHaveValue('Flat 3B');
  await page.getByRole('button', { name: 'USE MY LOCATION' }).click();
  await expect(location(page)).toHaveValue(/5 Beach Road/);
  await save(page).click();
  await expect(addressDialog(page)).toBeHidden();
  await signUp(page);
  await expect(congratulations(page)).toBeVisible();
  // Earlier saves in this test may have asked for a charge as well, so the last request is the one
  // that has to fit the final place.
  expect(shop.requests('DELHIVERY_CHARGES').at(-1)?.payload).toMatchObject({
    invoice_charge: { cgm: '500', ss: 'DTO', d_pin: '600028' },
  });
  // Unlike Moribel, this shop sends no separate request to store the address.
  expect(shop.requests('CREATE_CUSTOMER_ADDRESSES')).toEqual([]);
  // Escape closes the congratulations as OK does, and the customer leaves the sign-in page all the
  // same.
  await page.keyboard.press('Escape');
  await expect(page).not.toHaveURL(/login-new/);
});

test('a sample that cannot be ordered holds up no sign-in, and the next page says so', async ({ open }) => {
  const shop = await open('palvestro', '/login-new');
  await fillRegistration(shop);
  await takeSample(shop.page);
  // Set after the sample was taken, so that the dialog works and the order alone fails during SIGN
  // UP.
  await shop.fail('ORDER_UPDATION');
  await signUp(shop.page);
  await expect(shop.page).not.toHaveURL(/login-new/);
  await expect(shop.page.getByRole('alert')).toHaveText('Sorry, we could not order your free sample.');
  // The stored name shows that the registration went through although the order did not.
  expect(await shop.storage.text('UserName')).toBe('Asha Rao');
});

test('Vospery tells the number of the sample to a customer who waits for approval', async ({ open }) => {
  const shop = await open('vospery', '/login-new');
  await fillRegistration(shop);
  await takeSample(shop.page);
  await signUp(shop.page);
  await expect(congratulations(shop.page)).toContainText(/confirmation number is \d+/);
  await expect(shop.page.getByRole('alert')).toContainText('Your Account is in under verification.');
  await congratulations(shop.page).getByRole('button', { name: 'OK' }).click();
  await expect(shop.page).not.toHaveURL(/login-new/);
  // Waiting for approval means not being signed in: the sample has its number, but no user id is
  // stored.
  expect(await shop.storage.text('UserId')).toBeNull();
});

test('Hestimor orders the sample and leaves at once', async ({ open }) => {
  const shop = await open('hestimor', '/login-new');
  await fillRegistration(shop);
  await takeSample(shop.page);
  await signUp(shop.page);
  // No congratulations are closed here; SIGN UP by itself has to lead away, with the order sent
  // once.
  await expect(shop.page).not.toHaveURL(/login-new/);
  expect(shop.requests('ORDER_UPDATION')).toHaveLength(1);
});
