/*
 * Follows members and their customers through the shops: enquiries, the enquiry list, carts with
 * goods of several members, the investor form, registration, and descriptions written by members.
 * Tests act through the button and field helpers and compare the page with the recorded requests
 * and the stored values. Forms are usually refused once before they succeed, and slice(1) then
 * drops that first request, so the comparison covers what followed the refusal. Replies that a
 * page needs while it opens are set in the callback given to open.
 */
import { asCustomer } from '../../checkout.ts';
import { enquiries, submit } from '../../enquiries.ts';
import { tabTo } from '../../keyboard.ts';
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

/**
 * Searching inside main keeps buttons of the header and footer out. Playwright ignores exact when
 * the name is a regular expression.
 */
const button = ({ page }: Shop, name: string | RegExp) =>
  page.locator('main').getByRole('button', { name, exact: true });
const field = ({ page }: Shop, name: string) => page.locator('main').getByRole('textbox', { name, exact: true });

test('Quelmar: a guest signs in for an enquiry, finds its dialog open, and it stands in the list @both', async ({
  open,
}) => {
  const shop = await open('quelmar', '/company-details1/1001');
  const { page } = shop;
  await tabTo(button(shop, 'Submit Enquiry'));
  await shop.expectAccessible();
  await page.keyboard.press('Enter');
  // The login address carries the product's id, which lets the enquiry resume for the same member
  // after the sign-in.
  await expect(page).toHaveURL(/login-new\?.*productId=1001$/);
  await signInByPassword(shop, 'customer@example.com');

  await expect(page.getByRole('dialog')).toContainText('Araven Tanning Works');
  await field(shop, 'Message').fill('400 hides, please.');
  // a stray press beside the dialog does not throw the message away
  await page.mouse.click(2, 2);
  await shop.fail('ORDER_UPDATION', 500, { message: 'Not now.' });
  await button(shop, 'SUBMIT').press('Enter');
  await expect(page.getByText('Not now.')).toBeVisible();
  await shop.expectAccessible();
  shop.restore('ORDER_UPDATION');
  await submit(page);
  // The first request is the refused one. toEqual then demands exactly one more, with no extra
  // fields, and with customer_id as a string.
  expect(enquiries(shop).slice(1)).toEqual([
    {
      name: 'Asha Raman',
      email: 'customer@example.com',
      phone_number: '9876543210',
      category: 'Cow and Buffalo',
      message: '400 hides, please.',
      member_id: 'QM1001',
      customer_id: '101',
      companyName: 'Araven Tanning Works',
      status: 'New',
      system_label: 'New',
    },
  ]);

  // The submission leaves the new order's id in session storage, and the list is searched for that
  // id.
  const id = String((await shop.session.record<{ orderId: number }>('orderID'))?.orderId);
  await shop.go('/enquiry-status');
  // The exact name keeps an id such as 12 from matching a row for 112.
  const row = page.getByRole('row').filter({ has: page.getByRole('link', { name: id, exact: true }) });
  await expect(row.getByRole('cell')).toHaveText([/^\d\d \w{3}, \d{4}$/, '', 'New']);
  await shop.expectAccessible();
  await row.getByRole('link').press('Enter');
  await expect(page).toHaveURL(new RegExp(`my-order-details/${id}$`));
  await shop.rest();
});

test('the enquiry list tells a failed load from an empty page, and hides unpaid orders', async ({ open }) => {
  // Both the customer and the failure must be in place before the list makes its first request.
  const shop = await open('kestrune', '/enquiry-status', (shop) =>
    Promise.all([asCustomer(shop), shop.fail('GETALL_ORDERS')]),
  );
  const { page } = shop;
  await expect(page.getByText('The details could not be loaded.')).toBeVisible();
  // The index serves as id, giving orders 0 and 1, and both labels stand for unpaid orders. The
  // page is therefore empty although the reply holds two records.
  const data = ['pending', 'Awaiting payment'].map((system_label, id) => ({ id, customer_id: 101, system_label }));
  await shop.answer('GETALL_ORDERS', { success: 1, result: { data, total_count: 7 } });
  await button(shop, 'Try again').click();
  await expect(page.getByText('Details not found.')).toBeVisible();
  // The total of 7 still calls for a pager, since other pages may hold orders that can be shown.
  await expect(page.locator('app-pager')).toBeVisible();
});

test("Umbrel: two members' products enter the cart, each naming its member", async ({ open }) => {
  const [tannery, saddler] = ['Alderbrook Tannery', 'Nilgiri Saddlers'].map((name) =>
    productOf('Umbrel', (product) => product.name === name),
  );
  const shop = await open('umbrel', `/company-details1/${tannery.id}`, asCustomer);
  const { page } = shop;
  await tabTo(button(shop, /ADD TO CART.*Suede/));
  await page.keyboard.press('Enter');
  // The stepper takes over the focus from the button, so a keyboard user can go on from there.
  await expect(page.locator('main app-stepper')).toBeFocused();

  await shop.go(`/company-details1/${saddler.id}`);
  await expect(page.getByRole('img', { name: 'Saddlery & Harness' })).toBeVisible();
  await button(shop, /ADD TO CART.*Saddles/).press('Enter');
  // The limit is stored after the page has opened, so it is read when the quantity changes. An
  // entry of 12 brings up the message, and field and cart both end at 9.
  await shop.storage.set({ max_cart_qty: '10' });
  await field(shop, 'Saddles').fill('12');
  await expect(page.getByText('Maximum allowed quantity is 10 only')).toBeVisible();
  await expect(field(shop, 'Saddles')).toHaveValue('9');
  // Matching against an array also fixes its length and order: two lines, the tannery's first.
  expect(await shop.storage.record('cart')).toMatchObject([
    { quantity: 1, product: { memberId: tannery.memberId, company_name: tannery.name } },
    { quantity: 9, product: { memberId: saddler.memberId, company_name: saddler.name } },
  ]);
  await shop.expectAccessible();

  await button(shop, '/Saddlery & Harness').press('Enter');
  await expect(page.getByRole('link', { name: 'Martingale Row Saddlers', exact: true })).toBeVisible();
});

test('Umbrel: the investor form is sent once, and keeps its entries when it is refused', async ({ open }) => {
  const shop = await open('umbrel', '/investor');
  const { page } = shop;
  const company = field(shop, 'Name of the Investing company');
  const mobile = field(shop, 'Mobile');
  const interest = page.getByRole('checkbox', { name: 'Technology Transfer' });
  // Blanks count as missing, and 'ana@firm' lacks a dot in its domain. '0876543210' has ten
  // digits, but as a number, the form in which mobile_no is sent, it would have nine.
  await company.fill('  ');
  await field(shop, 'E-mail').fill('ana@firm');
  await mobile.fill('0876543210');
  await page.keyboard.press('Enter');
  await expect(page.locator('main form p')).toHaveText([
    'Name is required.',
    'Address is required.',
    'Please enter a valid email',
    'Mobile should be 10 characters long.',
    'Details Of Interest is required.',
  ]);
  await shop.expectAccessible();

  await company.fill('Far Soles');
  await field(shop, 'Address of the Investing company').fill('1 Quay');
  await field(shop, 'E-mail').fill('Ana@mail.my-firm.example');
  await mobile.fill('98765 43210');
  await mobile.hover();
  // Turning the wheel over a focused number field can change its value in a browser. The payload
  // below shows that the number stayed as typed.
  await page.mouse.wheel(0, 300);
  await interest.press('Space');
  // Here success is 1 but the status code is 500, and the form must still treat the reply as a
  // refusal.
  await shop.answer('INVESTOR_CREATE', { success: 1, status_code: 500 });
  await button(shop, 'SUBMIT').press('Enter');
  await expect(page.getByText('Something bad happened', { exact: true })).toBeVisible();

  shop.restore('INVESTOR_CREATE');
  // The delay keeps the first request open during the second click, so a form that sent twice
  // would leave two entries after slice(1).
  await shop.delay('INVESTOR_CREATE', 200);
  await button(shop, 'SUBMIT').dblclick();
  await expect(page.getByText('Form Has Been Submitted Successfully')).toBeVisible();
  // The space in the number is gone and the value is numeric. The two leading commas in
  // details_of_interest stand for empty entries before the ticked one.
  const investor_creation = {
    mobile_no: 9876543210,
    investor_email: 'Ana@mail.my-firm.example',
    investor_website: '',
    details_of_interest: ',,Technology Transfer',
  };
  expect(shop.requests('INVESTOR_CREATE').slice(1)).toMatchObject([{ payload: { investor_creation } }]);
  await expect(company).toHaveValue('');
  await expect(interest).not.toBeChecked();
  await expect(page.getByText('is required.')).toHaveCount(0);
});

test('Quelmar: a member registers with its own number and with no other', async ({ open }) => {
  // a member registers once, so a second try takes the next one
  const id = 1001 + test.info().retry;
  // For id 1001 this gives '9000011001', the number that the form fills in for the member.
  const own = `900001${id}`;
  const shop = await open('quelmar', '/member-register?url=%2Flogin-new');
  const { page } = shop;
  const mobile = field(shop, 'Mobile');
  // The blanks inside and after the id are deliberate: the member must be found all the same once
  // Tab leaves the field.
  await field(shop, 'Member Id').pressSequentially(`QM ${id} `);
  await page.keyboard.press('Tab');
  await expect(mobile).toHaveValue(own);
  // The text goes to whatever field Tab has focused, so the step depends on the order of the
  // fields.
  await page.keyboard.type('Araven Tanning Works');

  await mobile.fill('9000022002');
  await button(shop, 'Send OTP').press('Enter');
  await expect(page.getByText('Mobile Number is invalid.')).toBeVisible();
  await shop.expectAccessible();
  // A number that is not the member's own is turned down before any code is requested.
  expect(shop.requests('SEND_OTP')).toEqual([]);

  await mobile.fill(own);
  await button(shop, 'Send OTP').press('Enter');
  await expect(page.getByText(`OTP has been sent to ${own}`)).toBeVisible();
  await expect(button(shop, 'Send OTP')).toBeFocused();
  await field(shop, 'Email').fill('Araven@my-hides.example, sales@mail.araven.example');
  await field(shop, 'Password').fill('Hides#123');
  await field(shop, 'OTP').fill('654321');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Invalid OTP. Please try again.')).toBeVisible();
  await field(shop, 'OTP').fill('123456');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Member Has Been Registered Successfully')).toBeVisible();
  // Both addresses arrive in lower case, joined by a comma without the blank that was typed.
  const create_member = { email: 'araven@my-hides.example,sales@mail.araven.example' };
  // One request in all: the attempt with the wrong code must not have reached the registration.
  expect(shop.requests('ADD_MEMBER')).toMatchObject([{ payload: { create_member } }]);
  // Registering does not sign the member in.
  expect(await shop.storage.text('UserId')).toBeNull();

  await expect(page).toHaveURL(/#\/login-new$/);
  // the stored name alone does not count as a sign-in
  await shop.go('/forgot-password');
  await expect(page.getByRole('heading', { name: 'Change Password!' })).toBeVisible();
});

test('Trelmont: a tile of a lower category opens its goods', async ({ open }) => {
  const shop = await open('trelmont', '/category-listing');
  await tabTo(button(shop, 'GI Pipes'));
  await shop.expectAccessible();
  await shop.page.keyboard.press('Enter');
  await expect(shop.page).toHaveURL(/productListing\?terms=GI%20Pipes&type=filter$/);
  await expect(shop.page.getByText('GI Pipe for Fencing').first()).toBeVisible();
});

test("a member's description draws no form, on the member's page and on the one of a product", async ({ open }) => {
  const short_desc = `<p>We tan.</p><form action="//elsewhere.example"><label>Mobile <input></label><button>Sign in</button></form>`;
  const member = { id: 1001, name: 'Araven', description: { short_desc } };
  // Both pages take the member from the same reply, so one record serves the two rounds.
  for (const url of ['/company-details1/1001', '/product-details/1001']) {
    const { page } = await open('quelmar', url, (shop) =>
      shop.answer('PRODUCT_DETAILS', { success: 1, status_code: 200, result: { data: [member] } }),
    );
    const words = page.locator('.markup').filter({ hasText: 'We tan.' });
    // This has to come first, as a count of zero would also hold on a page that has not loaded
    // yet.
    await expect(words).toBeVisible();
    await expect(words.locator('form, input, button')).toHaveCount(0);
  }
});
