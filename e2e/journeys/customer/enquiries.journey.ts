/*
 * Follows enquiries in several shops from the form to the sent request, with signing in or out
 * happening in between. Two promises run through the tests: words typed by a guest survive signing
 * in where the shop keeps them, and nothing typed or answered for one customer is left for the
 * next. Sign-outs mostly come from a second tab, which shares localStorage with the first and so
 * lets the open page learn of them while a form is in use. `enquiries` gives the requests that
 * were sent, and their number shows whether something went out twice.
 */
import type { Page } from '@playwright/test';
import { asCustomer } from '../../checkout.ts';
import { enquiries, submit } from '../../enquiries.ts';
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

/**
 * The price must be exactly 0; a product without pricing data gives undefined and is passed over.
 */
const unpriced = productOf('Kestrune', ({ pricing }) => pricing?.raw?.price === 0);
const dialog = ({ page }: Shop) => page.getByRole('dialog');
const button = ({ page }: Shop, name: string) => page.getByRole('main').getByRole('button', { name, exact: true });

/** A second tab of the shop. */
async function otherTab({ page, origin }: Shop): Promise<Page> {
  const tab = await page.context().newPage();
  await tab.goto(origin);
  return tab;
}

/**
 * Changes the storage without pressing 'Logout'. Browsers report such a change only to other tabs,
 * so `tab` must not be the page under test.
 */
const signOutIn = (tab: Page) =>
  tab.evaluate(() => ['UserId', 'UserName', 'CustomerData'].forEach((key) => localStorage.removeItem(key)));

async function logOut(tab: Page): Promise<void> {
  const header = tab.getByRole('banner');
  await header.getByRole('button', { name: /^Account of/ }).click();
  await header.getByRole('button', { name: 'Logout' }).click();
  await expect(header.getByRole('button', { name: /^Account of/ })).toBeHidden();
}

for (const [name, url, opener] of [
  ['quelmar', '/company-details1/1001', 'Submit Enquiry'],
  ['kestrune', `/product-details/${unpriced.id}`, 'Enquiry'],
])
  test(`${name}: an enquiry opens once after signing in, and Back leads past the sign-in page`, async ({ open }) => {
    // Starting on another page gives the history a known bottom, which the last step back must
    // reach.
    const shop = await open(name, '/about-us');
    const { page, origin } = shop;
    // The order matters: a dialog that has not opened yet counts as hidden. Waiting for the button
    // and for the shop to rest first gives a wrongly opened one time to appear.
    const expectNoEnquiry = async () => {
      await expect(button(shop, opener)).toBeVisible();
      await shop.rest();
      await expect(dialog(shop)).toBeHidden();
      await expect(page).toHaveURL(`${origin}/#${url}`);
    };
    await shop.rest();
    await shop.go(url);
    await button(shop, opener).click();
    await signInByPassword(shop, 'customer@example.com');
    // The button is not pressed again; the dialog has to open by itself after signing in. The
    // reload below shows that this happens once.
    await dialog(shop).getByLabel('Message').fill('What do ten cost?');
    await submit(page);
    await page.reload();
    await expectNoEnquiry();

    await logOut(page);
    await expect(page).toHaveURL(`${origin}/#/`);
    // The history should read about-us, `url`, `url`, start page. Two steps back therefore both
    // show `url`, and the third leads to about-us; an entry for the sign-in page would break this
    // sequence.
    for (const step of ['the page after signing in', 'the page before it'])
      await test.step(step, async () => {
        await page.goBack();
        await expectNoEnquiry();
      });
    await page.goBack();
    await expect(page).toHaveURL(`${origin}/#/about-us`);
  });

test('Kestrune: an enquiry closes when its customer signs out in another tab, and nobody else gets the answer', async ({
  open,
}) => {
  const shop = await open('kestrune', `/product-details/${unpriced.id}`, asCustomer);
  await button(shop, 'Enquiry').click();
  await dialog(shop).getByLabel('Message').fill('What do ten cost?');
  const tab = await otherTab(shop);
  await shop.delay('ORDER_UPDATION', 2000);
  await dialog(shop).getByRole('button', { name: 'SUBMIT', exact: true }).click();
  // Waits until the enquiry is really out. With the answer held back for two seconds, the sign-out
  // then falls between sending and answer.
  await expect.poll(() => enquiries(shop)).toHaveLength(1);
  await signOutIn(tab);
  await expect(dialog(shop)).toBeHidden();
  await shop.rest();
  await expect(shop.page.getByText('Request Submitted')).toBeHidden();
});

test('Yestrum: what a guest asks in the header stays when they sign in, and goes when they sign out', async ({
  open,
}) => {
  const shop = await open('yestrum', '/about-us');
  const reach = shop.page.getByRole('banner').getByRole('button', { name: /Reach Us/ });
  const query = dialog(shop).getByLabel('Query');
  await reach.click();
  await query.fill('Do you deliver on Sundays?');
  const tab = await otherTab(shop);
  // Signs in by storage alone, so the page with the half-written query is neither reloaded nor
  // left.
  await tab.evaluate(() => Object.assign(localStorage, { UserId: '101', UserName: 'Asha Raman' }));
  await expect(shop.page.getByText('Asha Raman')).toBeAttached();
  await expect(query).toHaveValue('Do you deliver on Sundays?');

  // The tab that wrote the values gets no storage event for them. After a reload its header knows
  // the customer and offers 'Logout'.
  await tab.reload();
  await logOut(tab);
  await expect(query).toBeHidden();
  await reach.click();
  await expect(query).toHaveValue('');
});

test('Tovrin: a guest signs in to apply and is back at the course; a press beside the application costs no words', async ({
  open,
}) => {
  const course = productOf('Tovrin', ({ product_type }) => product_type === 'Simple');
  const shop = await open('tovrin', `/product-details/${course.id}`);
  const { page, origin } = shop;
  const message = dialog(shop).getByLabel('Message');
  await button(shop, 'APPLY NOW').click();
  await signInByPassword(shop, 'customer@example.com');
  await expect(page).toHaveURL(`${origin}/#/product-details/${course.id}`);
  // Here signing in leads back to the course without opening the form, so the button is pressed
  // once more.
  await button(shop, 'APPLY NOW').click();
  await message.fill('From May on?');
  // Close to the left edge of the window and thus beside the dialog, which closes but has to keep
  // its text.
  await page.mouse.click(4, 300);
  await expect(dialog(shop)).toBeHidden();
  await button(shop, 'APPLY NOW').click();
  await expect(message).toHaveValue('From May on?');

  // two applications under way at a time
  await shop.delay('ORDER_UPDATION', 2500);
  await dialog(shop).getByRole('button', { name: 'SUBMIT', exact: true }).click();
  await dialog(shop).getByRole('button', { name: 'Close' }).click();
  const other = productOf('Tovrin', ({ id, product_type }) => product_type === 'Simple' && id !== course.id);
  await shop.go(`/product-details/${other.id}`);
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(other.name ?? '', { ignoreCase: true });
  await button(shop, 'APPLY NOW').click();
  await message.fill('By post?');
  await submit(page);
  expect(enquiries(shop)).toMatchObject([{ message: 'From May on?' }, { message: 'By post?' }]);
});

for (const [name, title, remarks] of [
  ['trelmont', 'Trelmont', 'Galvanised, please'],
  ['umbrel', 'Umbrel', undefined],
] as const)
  test(`${title}: a guest signs in to send the cart, and is back at it`, async ({ open }) => {
    const product = productOf(title, ({ id }) => id);
    // One piece at a price of 0, put into the storage before the cart is first shown.
    const line = { product_id: product.id, product_name: product.name, cost: 0, quantity: 1, product };
    const shop = await open(name, '/cart', ({ storage }) => storage.set({ cart: [line] }));
    const { page, origin } = shop;
    const box = page.getByLabel('Enter Remarks:');
    if (remarks) await box.fill(remarks);
    await button(shop, 'SUBMIT ENQUIRY').click();
    await signInByPassword(shop, 'customer@example.com');
    await expect(page).toHaveURL(`${origin}/#/cart`);
    if (remarks) await expect(box).toHaveValue(remarks);
    await button(shop, 'SUBMIT ENQUIRY').click();
    await expect(page.getByText('Request Submitted')).toBeVisible();
    // The press before signing in must not have sent anything, so only the second one counts.
    expect(enquiries(shop)).toHaveLength(1);
  });

for (const [name, url, label] of [
  ['dunmerrow', '/feedback-form', 'Feedback :'],
  ['moribel', '/table-booking', 'Request Note'],
  ['umbrel', '/investor', 'Any Other Details'],
  ['umbrel', '/member-register', 'Owner/MD/CEO Name'],
  ['wendalis', '/login-new', 'Email/Mobile No'],
])
  test(`${name}: nobody sees what the customer before them has typed at ${url}`, async ({ open }) => {
    const shop = await open(name, url, asCustomer);
    const field = shop.page.getByRole('main').getByLabel(label);
    await field.fill('Between us');
    // The customer has left in another tab, so the open form must empty itself without a reload.
    await signOutIn(await otherTab(shop));
    await expect(field).toHaveValue('');
  });
