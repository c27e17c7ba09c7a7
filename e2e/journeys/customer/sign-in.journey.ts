/*
 * Takes customers through the sign-in panels by password, by code and by registration, and checks
 * where they arrive and what is stored about them. A test first identifies itself with an email
 * address or a mobile number, and the panels then ask for what is needed in that case. Most steps
 * go by keyboard, with Enter as the way to submit. The storage shows whether somebody is signed
 * in, and the recorded requests show that a refused attempt went no further than it should.
 */
import { asCustomer } from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { answer, identify, panels, signInByPassword, unusedNumber } from '../../signing-in.ts';

const code = '123456';
const alert = ({ page }: Shop) => page.getByRole('alert');
const button = (shop: Shop, name: string) => panels(shop).getByRole('button', { name, exact: true });
/**
 * Allows spaces and the star of a required field around the name but nothing else, so "Name" finds
 * "Name *" and not "Company Name". The name goes into the pattern as it is, without escaping.
 */
const field = (shop: Shop, name: string) => panels(shop).getByLabel(new RegExp(`^\\s*${name}\\s*\\*?\\s*$`));
const userId = ({ storage }: Shop) => storage.text('UserId');

/**
 * Fills the fields in the order given. Enter then goes to the last one, which still has the focus,
 * and submits the form.
 */
async function fill(shop: Shop, values: Record<string, string>): Promise<void> {
  for (const [name, value] of Object.entries(values)) await field(shop, name).fill(value);
  await shop.page.keyboard.press('Enter');
}

/**
 * Going there by Tab shows that the button can be reached without a mouse.
 */
async function press(shop: Shop, name: string): Promise<void> {
  await tabTo(button(shop, name));
  await shop.page.keyboard.press('Enter');
}

async function signOut(shop: Shop): Promise<void> {
  const header = shop.page.getByRole('banner');
  await header.getByRole('button', { name: /^Account of/ }).click();
  await header.getByRole('button', { name: 'Logout' }).click();
  // The stored id disappears some time after the click, so it is polled; a test that went on
  // earlier could still count as signed in.
  await expect.poll(() => userId(shop)).toBeNull();
  await shop.rest();
}

test('Yarrowin: the right password leads back to the cart, at the prices of the customer @both', async ({ open }) => {
  // Takes a product with a discount text, because the price at the end has to differ from the
  // plain one.
  const product = productOf('Yarrowin', ({ discounts_text }) => discounts_text?.length);
  const cart = [{ product_id: product.id, product_name: product.name, cost: 590, quantity: 2, product }];
  // The cart is laid into the storage while the shop opens, as that of a guest.
  const shop = await open('yarrowin', '/login-new?url=%2Fcart', ({ storage }) => storage.set({ cart }));
  await tabTo(field(shop, 'Email/Mobile No'));
  await answer(shop, 'Email/Mobile No', '98765');
  await expect(panels(shop)).toContainText('Please enter a valid Email/Mobile Number.');
  await signInByPassword(shop, 'customer@example.com', 'not mine');
  await expect(alert(shop)).toHaveText('Your password is invalid. Please try again.');
  // 401 is the HTTP status behind the refused password.
  await shop.expectError(/401/);
  await press(shop, 'Show password');
  await expect(field(shop, 'Password')).toHaveAttribute('type', 'text');
  // The refused password stays in the field, so it can be shown and corrected.
  await expect(field(shop, 'Password')).toHaveValue('not mine');
  expect(await userId(shop)).toBeNull();
  await shop.expectAccessible();

  // The password alone is typed again; the panels still know whom it belongs to.
  await fill(shop, { Password: 'Sample#123' });
  await expect(shop.page).toHaveURL(/#\/cart$/);
  // Two pieces at 590 make 1180, and 1121 is that less five percent. The price is worked out after
  // signing in, so it is polled.
  await expect.poll(() => shop.storage.record('cart')).toMatchObject([{ after_dicount_price: 1121 }]);
  // The very first question about promotions must already name the customer, not a guest.
  expect(shop.requests('STRUCTURED_GROUP_PROMOTION')[0].extras).toMatchObject({
    find: { customer_id: 101, customer_type: 'individual customer' },
  });
  expect(await shop.storage.record('CustomerData')).toMatchObject({ userid: 101, logintype: 'email' });
});

test("Yarrowin: the header's Login leads back to where it was pressed, also when pressed again", async ({ open }) => {
  const { id } = productOf('Yarrowin', () => true);
  const shop = await open('yarrowin', `/product-details/${id}`);
  const login = shop.page.getByRole('banner').getByRole('button', { name: 'Login' });
  await login.click();
  await expect(panels(shop)).toBeVisible();
  await login.click();
  // The second press happens on the sign-in page itself. The url must still point to the product
  // and not to the sign-in page.
  await expect(shop.page).toHaveURL(`${shop.origin}/#/login-new?url=%2Fproduct-details%2F${id}`);
  await signInByPassword(shop, '9876543210');
  await expect(shop.page).toHaveURL(`${shop.origin}/#/product-details/${id}`);
});

test('Login leads back also when pressed before the first page has opened @production', async ({ open }) => {
  // The handler neither answers nor passes on the request for the cart's script, so the page stays
  // unopened while the header already works.
  const { page } = await open('yarrowin', '/cart', (shop) => shop.page.route(/\/cart-[^/]*\.js$/, () => undefined));
  const login = page.getByRole('banner').getByRole('button', { name: 'Login' });
  await login.click();
  await expect(page).toHaveURL(/#\/login-new\?url=%2Fcart$/);
});

test('Yarrowin: a new customer registers, comes back by code, and then by a forgotten password, however it is typed', async ({
  open,
}) => {
  const mobile = unusedNumber();
  const email = `Tara${mobile}@Mail.My-Company.example`;
  // The decoded target begins with two slashes, which a browser reads as another host. The
  // customer has to end on the shop's own start page.
  const shop = await open('yarrowin', '/login-new?url=%2F%2Felsewhere.example');
  // The space at the end is dropped, while the capitals are kept, as the REGISTRATION request
  // shows.
  await identify(shop, `${email} `);
  // Without the leading zero and the space this is 9876543210, which already belongs to a
  // customer.
  await answer(shop, 'Mobile No', '098765 43210');
  await expect(panels(shop)).toContainText('This Mobile Number already registered with us. Try to Login!');
  await answer(shop, 'Mobile No', `+91 ${mobile}`);
  // The hyphen is ignored, so this counts as 123456.
  await answer(shop, 'OTP', '123-456');
  await expect(panels(shop)).toContainText('Please set the password for your account');
  await fill(shop, { 'Set Password': 'first one', Name: 'Tara Iyer' });
  await expect(shop.page).toHaveURL(`${shop.origin}/#/`);
  expect(shop.requests('REGISTRATION')).toMatchObject([{ payload: { create_customer: { email } } }]);
  await signOut(shop);
  // Signing out must leave neither the name nor the number behind. The spread copies the entries
  // into a plain object for JSON.
  expect(await shop.page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toMatch(new RegExp(`Tara|${mobile}`));

  // A target that the shop does not have leads to the start page after signing in.
  await shop.go('/login-new?url=%2Fno-such-page');
  await identify(shop, `${mobile.slice(0, 5)}-${mobile.slice(5)}`);
  await press(shop, 'REQUEST OTP');
  await answer(shop, 'OTP', '000000');
  await expect(alert(shop)).toHaveText('Invalid OTP. Please try again.');
  // The false code is refused before any request to sign in is sent.
  expect(shop.requests('OTP_LOGIN')).toEqual([]);
  // These are the digits 1 to 6 in Devanagari, which have to count as the same code.
  await answer(shop, 'OTP', '१२३४५६');
  await expect(shop.page).toHaveURL(`${shop.origin}/#/`);
  await signOut(shop);

  await shop.go('/login-new?url=%2Fcart');
  await identify(shop, email);
  await press(shop, 'Forgot password?');
  await expect(shop.page.getByText('OTP has been sent to your registered Email.', { exact: true })).toBeVisible();
  // Pressed right after the first code went out, it has to say so instead of claiming a new one.
  await press(shop, 'Resend?');
  await expect(alert(shop)).toHaveText(`OTP has been already sent to ${email}`);
  await shop.expectAccessible();
  await fill(shop, { OTP: code, 'Set Password': 'second one' });
  await expect(shop.page).toHaveURL(/#\/cart$/);
  // The name typed at registration comes back, so the new password belongs to the same account.
  expect(await shop.storage.text('UserName')).toBe('Tara Iyer');
});

test('Zorvik: a number signs up by code, and later attaches an address with both codes @both', async ({ open }) => {
  const mobile = unusedNumber();
  const shop = await open('zorvik', '/login-new');
  await identify(shop, mobile);
  await fill(shop, { OTP: code, 'Set Password': 'secret1' });
  // No name was asked for, so the number takes its place.
  await expect.poll(() => shop.storage.text('UserName')).toBe(mobile);

  const later = await open('zorvik', '/login-new');
  await identify(later, `${mobile}@example.com`);
  // The address is new but the number is known, so two codes are needed, one for each.
  await answer(later, 'Mobile No', mobile);
  await press(later, 'REQUEST OTP');
  const codes = field(later, 'OTP');
  await expect(codes.last()).toHaveAccessibleDescription(/sent to your Mobile Number/);
  await codes.first().fill(code);
  // The first field holds the right code and the last, for the number, a false one. One right code
  // must not be enough.
  await codes.last().fill('000000');
  await press(later, 'SIGN IN');
  await expect(alert(later)).toHaveText('Invalid OTP. Please try again.');
  expect(later.requests('OTP_LOGIN')).toEqual([]);
  await later.expectAccessible();
  // Only the false code is replaced; the other one is still in its field.
  await codes.last().fill(code);
  await later.page.keyboard.press('Enter');
  await expect.poll(() => later.storage.record('CustomerData')).toMatchObject({ email: `${mobile}@example.com` });
});

test('Vindrakol: a business registers after a refusal, and waits for approval @both', async ({ open }) => {
  const mobile = unusedNumber();
  const shop = await open('vindrakol', '/login-new');
  await identify(shop, mobile);
  await fill(shop, {
    OTP: code,
    'Set Password': 'secret1',
    Name: 'R. Devi',
    Email: 'customer@example.com',
    'Company Name': 'Devi Stores',
    'Company Full Address': '2 Mill Street',
    City: 'Chennai',
    State: 'Tamil Nadu',
    'GST Number': 'GST OF DEVI ',
    Pincode: '600-028',
  });
  await expect(alert(shop)).toContainText('already exists');
  // This shop offers no choice between an individual and a business.
  await expect(panels(shop).getByRole('radio')).toHaveCount(0);
  await shop.expectAccessible();
  // The address alone is corrected, so everything else typed must have survived the refusal.
  await fill(shop, { Email: `${mobile}@example.com` });
  await expect(alert(shop)).toContainText('Your Account is in under verification.');
  await expect(field(shop, 'Password')).toBeFocused();
  // The panels return to the password with the number filled in, ready for the time after
  // approval.
  await expect(field(shop, 'Email/Mobile No')).toHaveValue(mobile);
  // A business that waits for approval is not signed in, so its details may not stay in the
  // browser.
  expect(await shop.page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toMatch(/devi/i);
  // The address may be sent after the message has appeared, hence the poll. The pincode typed as
  // 600-028 arrives as the number 600028.
  await expect
    .poll(() => shop.requests('CREATE_CUSTOMER_ADDRESSES').map(({ payload }) => payload?.['create_address']))
    .toMatchObject([
      {
        company_name: 'Devi Stores',
        country: 'India',
        is_preferred_address: true,
        zipcode: 600028,
        latitude: expect.any(Number),
      },
    ]);
});

test('Yarrowin: nobody registers without a name because the settings could not be loaded', async ({ open }) => {
  const mobile = unusedNumber();
  // Fails from the start. Without the settings it is not known that this shop requires a name.
  const shop = await open('yarrowin', '/login-new', (opening) => opening.fail('CHECKOUT_SETTINGS'));
  await identify(shop, mobile);
  await fill(shop, { OTP: code, 'Set Password': 'secret1' });
  await expect(alert(shop)).toContainText('Something bad happened');
  shop.restore('CHECKOUT_SETTINGS');
  // Enter on the unchanged form asks for the settings again, and the form now shows the fields
  // they call for.
  await shop.page.keyboard.press('Enter');
  await expect(field(shop, 'Name')).toBeFocused();
  await expect(panels(shop).getByRole('radio', { name: 'Business User' })).toBeVisible();
  // Neither attempt so far may have signed in or registered anybody.
  expect([...shop.requests('OTP_LOGIN'), ...shop.requests('REGISTRATION')]).toEqual([]);
  await fill(shop, { Name: 'R. Devi', Email: `${mobile}@example.com` });
  await expect.poll(() => shop.storage.text('UserName')).toBe('R. Devi');
});

test('Dunmerrow: only a business is asked for its details', async ({ open }) => {
  const shop = await open('dunmerrow', '/login-new');
  await identify(shop, unusedNumber());
  await panels(shop).getByRole('radio', { name: 'Business User' }).check();
  await button(shop, 'SIGN UP').click();
  await expect(panels(shop)).toContainText('Please enter GST Number.');
  await shop.expectAccessible();
  // Back as an individual, the code and the password are enough and the GST number is no longer
  // asked for.
  await panels(shop).getByRole('radio', { name: 'Individual User' }).check();
  await fill(shop, { OTP: code, 'Set Password': 'secret1' });
  await expect.poll(() => shop.storage.record('CustomerData')).toMatchObject({ type: 'individual customer' });
});

test('Dristafel: a business signs in by code, once one could be sent', async ({ open }) => {
  const shop = await open('dristafel', '/login-new');
  // Set before the number is entered, because entering it sends the code.
  await shop.fail('SEND_OTP');
  await identify(shop, '9876543211');
  await expect(alert(shop)).toContainText('Something bad happened');
  shop.restore('SEND_OTP');
  // The number is still in its field, so Enter is enough to ask for a code again.
  await shop.page.keyboard.press('Enter');
  await fill(shop, { OTP: code, 'Set Password': 'Sample#123' });
  await expect.poll(() => userId(shop)).toBe('102');
});

test('Hestimor: an ended session is told on the sign-in page', async ({ open }) => {
  // The customer is signed in before the first page loads, and one of its requests is then
  // answered with 403. That answer ends the session and brings up the sign-in page with the
  // message.
  const shop = await open('hestimor', '/', async (shop) => {
    await asCustomer(shop);
    await shop.fail('GET_VANDREL_DETAILS', 403, { statusCode: 403 });
  });
  await expect(shop.page.getByRole('heading', { name: 'Log In' })).toBeVisible();
  await expect(alert(shop)).toHaveText('Session Time Out! Please login Again');
});
