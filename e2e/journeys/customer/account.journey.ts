/*
 * Drives a customer's own data through the browser: profile, e-mail address, mobile number,
 * password, the forgotten password, and who may see the account at all. The palvestro tests that
 * change data work on a customer from `newCustomer`, so changes do not touch the known customers
 * other tests rely on. A test acts on the page, then compares three things: what the page shows,
 * which requests went out, and what the browser's storage holds. Changed passwords and addresses
 * are finally tried with a LOGIN request, because a success message alone does not prove that the
 * new data counts.
 */
import type { Page } from '@playwright/test';
import { asCustomer } from '../../checkout.ts';
import { destinations } from '../../destinations.ts';
import { tabTo } from '../../keyboard.ts';
import { expect, test, type OpenShop, type Shop } from '../../shop.ts';
import { ask, newCustomer, unusedNumber } from '../../signing-in.ts';

/**
 * Without `exact`, Playwright matches part of a name and ignores case, so 'Edit' would also find a
 * button such as 'EDIT'.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('main').getByRole('textbox', { name, exact: true });

async function expectPassword(shop: Shop, identifier: string, password: string): Promise<void> {
  const username = `${identifier}-http://${shop.name}.localhost`;
  expect(await ask(shop, 'LOGIN', { username, password })).toMatchObject({ success: 1 });
}

/** Replaces the text of the focused field, and sends its form. */
async function enter({ keyboard }: Page, text: string): Promise<void> {
  // Works on whatever has the focus, so the caller must have put it in the right field. Several
  // tests call this twice in a row and thereby also prove that a refused entry keeps the focus.
  await keyboard.press('ControlOrMeta+a');
  await keyboard.type(text);
  await keyboard.press('Enter');
}

/** The running app does not hear of what a journey has stored, and would send the customer to sign in. */
async function restartAt(shop: Shop, url: string): Promise<void> {
  // Routes sit behind the '#', and a change there alone does not load the document again. Leaving
  // for a blank page first makes the next visit a full start, which reads the storage afresh.
  await shop.page.goto('about:blank');
  await shop.go(url);
}

/** The account page of a customer of the journey's own. */
async function openAccount(open: OpenShop) {
  const shop = await open('palvestro', '/cart');
  const { id, mobile } = await newCustomer(shop);
  // The mobile number is stored twice, as `mobileNo` and as `phone_number`. A change has to reach
  // both records, which the number test checks.
  await shop.storage.set({
    UserId: String(id),
    UserName: 'Mira',
    CustomerData: { userid: id, mobileNo: mobile },
    CustomerObject: { customer_id: id, phone_number: mobile },
  });
  await restartAt(shop, '/my-account');
  return { shop, mobile };
}

test('a new e-mail address is saved only when it is free and its code is right @phone', async ({ open }) => {
  const { shop, mobile } = await openAccount(open);
  const { page, storage } = shop;
  const change = async (address: string) => {
    await button(page, 'Edit').click();
    await field(page, 'Email').fill(address);
    // The double click tries to save twice. The single SEND_OTP_EMAIL expected further down shows
    // that only one code was asked for.
    await button(page, 'Save Changes').dblclick();
  };
  await change('business@example.com');
  await expect(page.getByRole('alert')).toHaveText('Email is already registered with another account.');
  // After the refusal the field shows the customer's former address again, not the one that was
  // typed.
  await expect(field(page, 'Email')).toHaveValue(`${mobile}@example.com`);

  // The same address as typed below, but in lower case: this is the form expected in the message,
  // the request, the storage and the login.
  const email = `new${mobile}@mail.my-company.example`;
  await change(`New${mobile}@Mail.My-Company.example`);
  await button(page, 'Resend Code').click();
  await expect(page.getByRole('alert')).toHaveText(`OTP already sent to this email ${email}`);
  // No code has been typed yet. The empty one must be refused without an UPDATE_CUSTOMER request.
  await button(page, 'Confirm').click();
  await expect(page.getByRole('alert')).toHaveText('Invalid OTP. Please try again.');
  expect(shop.requests('UPDATE_CUSTOMER')).toEqual([]);
  await field(page, 'OTP').fill('123456');
  await button(page, 'Confirm').dblclick();
  await expect(page.getByText('Your profile has been updated.')).toBeVisible();
  // `toMatchObject` also compares the length of an array, so this means exactly one request: none
  // for the taken address, none for 'Resend Code' and none for the second click.
  expect(shop.requests('SEND_OTP_EMAIL')).toMatchObject([{ data: { otp: { email } } }]);
  // OTP_LOGIN is what a new mobile number triggers. Changing only the e-mail address must not
  // cause it.
  expect(shop.requests('OTP_LOGIN')).toEqual([]);
  expect(await storage.record('CustomerData')).toMatchObject({ email, mobileNo: mobile });
  await page.reload();
  await expect(field(page, 'Email')).toHaveValue(email);
  // The password was not part of the change, so it has to work together with the new address.
  await expectPassword(shop, email, 'First#1');
});

test('Palvestro: number and password are changed by keyboard, each with its code @both', async ({ open }) => {
  const { shop } = await openAccount(open);
  const { page, storage } = shop;
  await tabTo(button(page, 'Edit'));
  await page.keyboard.press('Enter');
  await expect(field(page, 'First name')).toBeFocused();
  await page.keyboard.type('7');
  await expect(page.getByText('First name is invalid.')).toBeVisible();
  await field(page, 'First name').fill('Mira Nair');
  await tabTo(field(page, 'Mobile number'));
  // Ten digits, but with a leading 0, which is refused. The next `enter` replaces them, since the
  // focus is still in this field.
  await enter(page, '0123456789');
  await expect(page.getByText('Enter correct Mobile number.')).toBeVisible();
  const next = unusedNumber();
  await enter(page, next);
  await expect(field(page, 'OTP')).toBeFocused();
  await enter(page, '000000');
  await expect(page.getByRole('alert')).toHaveText('Invalid OTP. Please try again.');
  await shop.expectAccessible();
  await enter(page, '123456');
  await expect(button(page, 'Edit')).toBeFocused();
  await expect(page.getByText('Your profile has been updated.')).toBeVisible();
  // One request for two attempts: the refused number never got as far as asking for a code.
  expect(shop.requests('OTP_LOGIN')).toEqual([{ domain_name: 'http://palvestro.localhost', username: next }]);
  expect(await storage.record('CustomerData')).toMatchObject({ userName: 'Mira Nair', mobileNo: next });
  expect(await storage.record('CustomerObject')).toMatchObject({ customer_name: 'Mira Nair', phone_number: next });

  // End moves to the last tab of the list, which leads to the password form without the mouse.
  await page.getByRole('tab', { name: 'Profile Details' }).press('End');
  await tabTo(field(page, 'New Password'));
  await page.keyboard.type('Second#2');
  await tabTo(field(page, 'Confirm Password'));
  await enter(page, 'Second#3');
  await expect(page.getByRole('alert')).toHaveText('Confirm password is not matched');
  // Only the confirmation is typed again. 'Second#2' must still be in the first field for the two
  // to match.
  await enter(page, 'Second#2');
  await expect(page.getByText(`OTP has been sent to ${next}`)).toBeVisible();
  await expect(field(page, 'OTP')).toBeFocused();
  await enter(page, '123456');
  await expect(page.getByText('Your password has been changed.')).toBeVisible();
  await expect(field(page, 'New Password')).toBeEmpty();
  // Joins both halves of the test: the number from the first change and the password from the
  // second.
  await expectPassword(shop, next, 'Second#2');
});

test('older tabs know the number that was confirmed since, for a corrected name and a new password', async ({
  open,
}) => {
  const { shop } = await openAccount(open);
  const { page } = shop;
  // Pages of one context share localStorage. Both tabs are loaded before the number changes, so
  // each starts out with the old one.
  const older = await page.context().newPage();
  const password = await page.context().newPage();
  for (const tab of [older, password]) await tab.goto(`${shop.origin}/#/my-account`);
  await button(older, 'Edit').click();
  await password.getByRole('tab', { name: 'Change Password' }).click();
  await shop.rest();

  const next = unusedNumber();
  await button(page, 'Edit').click();
  await field(page, 'Mobile number').fill(next);
  await page.keyboard.press('Enter');
  await field(page, 'OTP').fill('123456');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Your profile has been updated.')).toBeVisible();

  // Only the name is edited here, in a form opened with the old number. Saving must not bring that
  // number back, hence the checks for `next` in the field, the storage and the login.
  await field(older, 'First name').fill('Mira Nair');
  await older.keyboard.press('Enter');
  await expect(older.getByText('Your profile has been updated.')).toBeVisible();
  await expect(field(older, 'Mobile number')).toHaveValue(next);
  expect(await shop.storage.record('CustomerData')).toMatchObject({ userName: 'Mira Nair', mobileNo: next });
  await expectPassword(shop, next, 'First#1');

  await field(password, 'New Password').fill('Second#2');
  await field(password, 'Confirm Password').fill('Second#2');
  await password.keyboard.press('Enter');
  // The test ends with the code on its way to the new number; the password itself is not changed.
  await expect(password.getByText(`OTP has been sent to ${next}`)).toBeVisible();
});

test('the account is for customers only, also after a sign-out in another tab', async ({ open }) => {
  const shop = await open('palvestro', '/cart');
  const { page } = shop;
  await expect(page.getByText('Your cart is empty.')).toBeVisible();
  // The list goes on filling while the test runs, so it is taken before the first visit that
  // should be sent away, and polled afterwards.
  const urls = destinations(shop);
  await shop.go('/wishlist/42?from=mail');
  // The whole target travels in `url`, its own query included: '/wishlist/42?from=mail' has '/',
  // '?' and '=' encoded as %2F, %3F and %3D, so that 'from' is not read as a parameter of the
  // sign-in page.
  await expect.poll(() => urls).toContain('/login-new?url=%2Fwishlist%2F42%3Ffrom%3Dmail');
  expect(shop.requests('GET_CUSTOMER')).toEqual([]);

  const tab = await page.context().newPage();
  await tab.goto(`${shop.origin}/#/cart`);
  await asCustomer(shop);
  await restartAt(shop, '/wishlist');
  await expect(field(page, 'First name')).toHaveValue('Asha Raman');
  await shop.expectAccessible();

  await shop.go('/my-account');
  await expect(page.getByRole('tab')).toHaveCount(3);
  // A storage event reaches the other tabs of an origin, not the one that wrote. The change
  // therefore has to come from `tab` for `page` to hear of it and show the other customer without
  // a reload.
  await tab.evaluate(() => localStorage.setItem('UserId', '104'));
  await expect(field(page, 'First name')).toHaveValue('No Password');
  await page.getByRole('tab', { name: 'Change Password' }).click();
  await expect(page.getByRole('alert')).toHaveText('Please set password first!');
  await expect(button(page, 'Reset Password')).toBeDisabled();

  await tab.evaluate(() => localStorage.clear());
  await expect.poll(() => urls).toContain('/login-new?url=%2Fmy-account');
});

test('a forgotten password is replaced, with the code that came before EDIT', async ({ open }) => {
  const shop = await open('palvestro', '/forgot-password');
  const { page } = shop;
  const { mobile } = await newCustomer(shop);
  await tabTo(page.getByPlaceholder('Mobile Number'));
  // This number belongs to an account without a password, so there is nothing to replace. The
  // focus stays, and `enter` overwrites it with the new customer's number.
  await enter(page, '9876543213');
  await expect(page.getByRole('alert')).toHaveText('Password not set!');
  await enter(page, mobile);
  await button(page, 'EDIT').press('Enter');
  await expect(page.getByPlaceholder('Mobile Number')).toBeFocused();
  // The same number is sent again unchanged. The answer is that a code is already out, and that
  // earlier code is the one used below.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toHaveText(`OTP already sent to this number ${mobile}`);

  await field(page, 'OTP').fill('123456');
  await field(page, 'New Password').fill('Second#3');
  await field(page, 'Confirm Password').fill('Second#2');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Confirm password should match with New Password')).toBeVisible();
  await shop.expectAccessible();
  // Correcting the first field is enough: the confirmation already says 'Second#2', and the code
  // is still filled in.
  await field(page, 'New Password').fill('Second#2');
  await page.keyboard.press('Enter');
  // The closing `$` rules out a sign-in page with a `url` parameter behind it.
  await expect(page).toHaveURL(/#\/login-new$/);
  await expect(page.getByText('Password Updated')).toBeVisible();
  await expectPassword(shop, mobile, 'Second#2');
});

test('SorrelbyStore: its own account pages open and lead to one another', async ({ open }) => {
  const shop = await open('sorrelbystore', '/myaccount-sorrelby');
  const main = shop.page.getByRole('main');
  await expect(main.getByRole('listitem').locator('img')).toHaveCount(4);
  await shop.expectAccessible();
  await shop.go('/sign-up');
  await expect(main.getByRole('heading', { level: 1 })).toHaveText('Signup to sorrelbystore.example');
  await shop.expectAccessible();
  await main.getByRole('link', { name: 'Login' }).click();
  await expect(main.getByText('Customer Login')).toBeVisible();
  await shop.expectAccessible();
  // Nothing has been typed into the login form. The button leads to the start page all the same.
  await main.getByRole('button', { name: 'Login' }).click();
  await expect(shop.page).toHaveURL(/#\/$/);
});
