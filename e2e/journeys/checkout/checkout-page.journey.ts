/*
 * Walks the checkout page through its steps in a browser and checks what is on screen, what is
 * left in session and storage, and which requests went to the services. A test gets its shop from
 * openCheckout, which takes a cart and a function that prepares the shop, such as asCustomer, and
 * then moves on with the shared step helpers. Faults and delays are set on the shop by endpoint
 * name and lifted with restore. Request counts stand for the whole test so far, so the order of
 * presses, waits and counts matters.
 */
import { endpoints, type EndpointKey } from '../../../src/app/core/endpoints/endpoint-table.ts';
import {
  asCustomer,
  deliverHere,
  expectStep,
  fillRegistration,
  lineOf,
  openCheckout,
  pay,
  review,
  saveDelivery,
  signIn,
  step,
} from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { press } from '../../quick-presses.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { expectNoSidewaysScrolling } from '../../sideways.ts';
import { identify, password, unusedNumber } from '../../signing-in.ts';

test('a guest signs in inside checkout and lands on the next step, also after a reload @both', async ({ open }) => {
  const shop = await openCheckout(open, 'Yarrowin');
  const { page } = shop;
  const card = step(shop, 'customer');
  await expectStep(shop, 'customer');
  // Given an array, toHaveText wants exactly these headings in this order, so an added, missing or
  // moved step fails here.
  await expect(page.locator('app-step-card > h2')).toHaveText([/Sign in/, /Delivery/, /Address/, /order/, /Payment/]);
  await expect(step(shop, 'delivery')).toBeHidden();
  // The order is already created while the guest is at the customer step. Its id arrives some time
  // after the page is drawn, hence the poll.
  await expect.poll(() => shop.session.text('orderID')).not.toBeNull();
  await signIn(shop);
  await expectStep(shop, 'delivery');
  await expect(card).toContainText('customer@example.com');
  await expect.poll(() => shop.requests('STRUCTURED_GROUP_PROMOTION')).toHaveLength(1);

  // Neither the second visit nor the reload may create another order: after rest() the request
  // count further down is still one, from the first opening.
  await shop.go('/checkout-new?from=mail');
  await page.reload();
  await expectStep(shop, 'delivery');
  await expect(page.locator('app-two-header')).toHaveCount(0);
  await shop.rest();
  expect(shop.requests('ORDER_UPDATION')).toHaveLength(1);
  await card.getByRole('button', { name: 'CHANGE' }).press('Enter');
  await expectStep(shop, 'customer');
  await expect(step(shop, 'delivery')).toBeHidden();
  // Pressing on a locator focuses it first, which proves nothing about the Tab order. Here the
  // button has to be reached with the keyboard before Enter goes to whatever has the focus.
  await tabTo(card.getByRole('button', { name: 'CONTINUE' }));
  await page.keyboard.press('Enter');
  await expectStep(shop, 'delivery');

  await card.getByRole('button', { name: 'CHANGE' }).press('Enter');
  await card.getByRole('button', { name: 'SignOut and Signin to another account' }).press('Enter');
  // Changing accounts leaves the checkout and removes the customer's data, but the one line in the
  // cart has to outlive it.
  await expect(page.locator('app-home-two')).toBeVisible();
  expect(await shop.storage.text('CustomerData')).toBeNull();
  expect(await shop.storage.record('cart')).toHaveLength(1);
});

test('a new customer takes the free sample, and the flow waits for OK', async ({ open }) => {
  const shop = await openCheckout(open, 'Salvinth');
  const { page } = shop;
  const mobile = await fillRegistration(shop);
  await page.getByRole('checkbox', { name: /free sample/ }).check();
  // A locator is looked up anew at each use, so this one finds the sample form first and, after
  // SIGN UP, the message with the confirmation number.
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel('Enter Location').fill('5 Beach Road');
  await page.getByRole('option', { name: '5 Beach Road' }).click();
  await dialog.getByLabel('Flat No').fill('Flat 3B');
  await dialog.getByLabel('Mobile Number').fill(mobile);
  await dialog.getByLabel('Full Name').fill('Asha Rao');
  await dialog.getByRole('button', { name: 'SAVE' }).click();
  await expect(dialog).toBeHidden();
  await page.getByRole('button', { name: 'SIGN UP' }).press('Enter');
  await expect(dialog).toContainText(/confirmation number is \d+/);
  // The account exists by now, yet the customer card must stay the current step until OK is
  // pressed; moving on earlier would take the number from the screen before it is read.
  await expect(page.locator('#customer-card')).toHaveAttribute('aria-current', 'step');
  await dialog.getByRole('button', { name: 'OK' }).press('Enter');
  await expectStep(shop, 'delivery');
  await expect(step(shop, 'customer')).toContainText(mobile);
});

test('a business signs up without an e-mail address, once its details are right', async ({ open }) => {
  const shop = await openCheckout(open, 'Yarrowin');
  const card = step(shop, 'customer');
  const signUp = card.getByRole('button', { name: 'SIGN UP' });
  await fillRegistration(shop);
  await card.getByLabel('Business User').check();
  // Pressing with the company fields empty brings up the message and disables the button. The
  // later click() waits for the button to be enabled again, so it also proves that the filled
  // fields release it.
  await signUp.press('Enter');
  await expect(card.getByText('Please enter Company Name.')).toBeVisible();
  await expect(signUp).toBeDisabled();
  // Names match by substring unless exact is set, and "Name" alone would also find "Company Name".
  await card.getByRole('textbox', { name: 'Name', exact: true }).fill('Asha Rao');
  await card.getByLabel('Company Name').fill('Rao Prints');
  await card.getByLabel('Comapany Address').fill('5 Beach Road');
  await signUp.click();
  await expectStep(shop, 'delivery');
  const create_customer = { email: '', company_name: 'Rao Prints', customer_type: 'business customer' };
  // An array in toMatchObject must have the same length, so this also shows that the refused first
  // press sent no registration.
  expect(shop.requests('REGISTRATION')).toMatchObject([{ payload: { create_customer } }]);
});

test('a sign-out in another tab closes the steps', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  await expectStep(shop, 'delivery');
  await expect.poll(() => shop.session.text('orderID')).not.toBeNull();
  // A second page of the same browser context shares cookies and local storage with the first,
  // which makes it another tab of the same customer.
  const other = await shop.page.context().newPage();
  await other.goto(shop.page.url());
  await other.getByRole('button', { name: 'CHANGE' }).click();
  await other.getByRole('button', { name: /^SignOut/ }).click();
  await other.close();
  await expect(step(shop, 'delivery')).toBeHidden();
  // Read once, without a poll: the order id has to be gone by the time the delivery step is seen
  // to be hidden.
  expect(await shop.session.text('orderID')).toBeNull();
  await signIn(shop, '9876543211');
  await expectStep(shop, 'delivery');
});

test('a sign-in in another tab counts here too', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune');
  await expectStep(shop, 'customer');
  const other = await shop.page.context().newPage();
  await other.goto(shop.page.url());
  // The signIn helper works on the shop's own page, so the other tab is signed in by hand.
  await other.getByLabel('Email/Mobile No').fill('customer@example.com');
  await other.keyboard.press('Enter');
  await other.locator('input[autocomplete="current-password"]').fill(password);
  await other.keyboard.press('Enter');
  await expectStep(shop, 'delivery');
  await other.close();
  // Going on to the order step in the first tab shows that the sign-in can be used there, not
  // merely that the right step is displayed.
  await saveDelivery(shop);
  await deliverHere(shop);
  await expectStep(shop, 'orderinfo');
});

test('the second half of a double press does not reach the next step @phone', async ({ open }) => {
  const shop = await openCheckout(open, 'Vospery', undefined, asCustomer);
  await saveDelivery(shop);
  await deliverHere(shop);
  await shop.rest();
  // The handle keeps pointing at the live object in the page. Its count goes on rising with later
  // clicks, and each jsonValue() takes a fresh copy of it.
  const reached = await step(shop, 'orderinfo')
    .getByRole('button', { name: 'CONTINUE' })
    .evaluateHandle((button) => {
      // Scrolling comes before measuring, because the coordinates are relative to the window and
      // would be stale after a scroll.
      button.scrollIntoView({ block: 'center' });
      const { x, y } = button.getBoundingClientRect();
      // The point lies a little inside the button's top left corner: a button at 20, 300 is
      // pressed at 60, 320.
      const presses = { x: x + 40, y: y + 20, count: 0 };
      document.addEventListener('click', () => presses.count++);
      return presses;
    });
  const { x, y } = await reached.jsonValue();
  await press(shop.page, [x, y]);
  await step(shop, 'payment').waitFor();
  // The same spot is pressed again although the payment step is now open, so whatever has moved
  // under the finger would receive it. The count must still be 1 afterwards; 2 would mean that the
  // second press came through as a click.
  await press(shop.page, [x, y], 2);
  expect(await reached.jsonValue()).toMatchObject({ count: 1 });
});

test('letters of twice the size keep to the window, and CHANGE to its place below the heading @phone', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  // The style is added to the loaded document and would be lost on a reload, so the rest of the
  // test has to stay on this page.
  await shop.page.addStyleTag({ content: 'html { font-size: 200% }' });
  await saveDelivery(shop);
  await expectNoSidewaysScrolling(shop);
  await deliverHere(shop);
  await review(shop);
  await expectStep(shop, 'payment');
  await expectNoSidewaysScrolling(shop);
  // Payment is left out because it is the step now open; the four before it are done and offer
  // CHANGE.
  for (const key of ['customer', 'delivery', 'shipping', 'orderinfo'] as const) {
    const heading = await shop.page.locator(`#${key}-card`).boundingBox();
    const change = await step(shop, key).getByRole('button', { name: 'CHANGE' }).boundingBox();
    // A heading at 100 with a height of 48 lets CHANGE start at 148 or lower. If the heading has
    // no box the limit becomes Infinity, so the check fails instead of passing on missing data.
    expect(change?.y).toBeGreaterThanOrEqual((heading?.y ?? Infinity) + (heading?.height ?? 0));
  }
});

test('a flow that cannot be read is told, and can be asked for again', async ({ open }) => {
  // The fault is set while the shop is being prepared, so that it meets the very first reading of
  // the flow.
  const shop = await openCheckout(open, 'Kestrune', undefined, (shop) => shop.fail('CHECKOUT_FLOW'));
  const { page } = shop;
  await expect(page.getByRole('alert')).toHaveText('Something bad happened; Please try again!');
  await expect(page.locator('app-step-card')).toHaveCount(0);
  await shop.expectAccessible();
  shop.restore('CHECKOUT_FLOW');
  await page.getByRole('button', { name: 'Try again' }).press('Enter');
  await expectStep(shop, 'customer');
});

test('the logo leads home, keeps the cart and forgets the shipment', async ({ open }) => {
  const shop = await openCheckout(open, 'Ostrevy', [lineOf('Ostrevy')], ({ storage }) =>
    storage.set({ shipment_by: 'By Air', shipment_cost: '90' }),
  );
  await expectStep(shop, 'customer');
  // The wait starts before the press, or a quick load could be over before anyone listens. It also
  // pins down that the logo loads the page afresh.
  const reloaded = shop.page.waitForEvent('load');
  await shop.page.getByRole('link', { name: 'Ostrevy, home page' }).press('Enter');
  await reloaded;
  await expect(shop.page).toHaveURL(/#\/$/);
  expect([await shop.storage.text('shipment_by'), await shop.storage.text('shipment_cost')]).toEqual([null, null]);
  expect(await shop.storage.record('cart')).toHaveLength(1);
  await shop.rest();
});

test('Ostrevy asks for the mode before an address is confirmed; the newest rate counts @both', async ({ open }) => {
  const shop = await openCheckout(open, 'Ostrevy', undefined, asCustomer);
  const { page } = shop;
  const dialog = page.getByRole('dialog', { name: 'Choose the Delivery Mode' });
  const confirm = step(shop, 'shipping').getByRole('button', { name: 'DELIVER HERE' });
  await saveDelivery(shop);
  await confirm.press('Enter');
  await expect(dialog.getByLabel('By Road')).toBeChecked();
  await shop.expectAccessible();
  await page.keyboard.press('Escape');
  await expect(confirm).toBeFocused();
  // Opening the dialog and leaving it with Escape asks for no rate, even though By Road is already
  // checked.
  expect(shop.requests('WRITERS_GET_RATES')).toEqual([]);

  await confirm.press('Enter');
  await dialog.getByLabel('Insure your package').press('Space');
  await dialog.getByLabel('By Air').check();
  await shop.rest();
  // Sets up a race: the By Road rate is held back while By Air is chosen again, so the older
  // answer may come in after the newer one and must not replace it.
  await shop.delay('WRITERS_GET_RATES', 600);
  await dialog.getByLabel('By Road').check();
  // The delay is lifted once the By Road request is out. Lifted sooner, that request would be
  // answered quickly and there would be no race.
  await expect.poll(() => shop.requests('WRITERS_GET_RATES')).toHaveLength(2);
  shop.restore('WRITERS_GET_RATES');
  await dialog.getByLabel('By Air').check();
  await dialog.getByRole('button', { name: 'Done' }).press('Enter');
  await expectStep(shop, 'orderinfo');
  await shop.rest();
  // The insurance was ticked before the mode changed three times, so the last request also shows
  // that the tick is kept.
  expect(shop.requests('WRITERS_GET_RATES').at(-1)).toMatchObject({
    payload: { get_rates: { shipment_by: 'By Air', is_insured: true, products: [{ quantity: 2 }] } },
  });
  expect([await shop.storage.text('shipment_by'), await shop.storage.text('shipment_cost')]).toEqual(['By Air', '180']);
  await expect(page.locator('app-order-summary')).toContainText('180.00');
});

// The first row empties a cart of one line with whichever of the three button names the page uses;
// the second starts empty and presses CONTINUE.
for (const [how, cart, button] of [
  ['loses its last line', [lineOf('Tovrin')], /^(Less|Fewer|Remove)/],
  ['was empty from the start', [], 'CONTINUE'],
] as const) {
  test(`a cart that ${how} leads home, not to payment`, async ({ open }) => {
    // The table is readonly through "as const", so the cart is passed as a fresh array.
    const shop = await openCheckout(open, 'Tovrin', [...cart], asCustomer);
    await deliverHere(shop);
    await expectStep(shop, 'orderinfo');
    await step(shop, 'orderinfo').getByRole('button', { name: button }).first().press('Enter');
    const dialog = shop.page.getByRole('dialog', { name: 'Oops! your Cart is empty!' });
    await expect(dialog).toBeVisible();
    await expect(step(shop, 'payment')).toBeHidden();
    await shop.expectAccessible();
    await dialog.getByRole('button', { name: 'GO BACK TO HOME' }).press('Enter');
    await expect(shop.page.locator('app-home-two')).toBeVisible();
    await shop.rest();
  });
}

test('an empty cart starts no order, as when Back leads to the checkout after a purchase', async ({ open }) => {
  const shop = await openCheckout(open, 'Quirrel', [], asCustomer);
  await expectStep(shop, 'delivery');
  // An order that starts late would escape the count, so the page comes to rest first.
  await shop.rest();
  expect(shop.requests('ORDER_UPDATION')).toEqual([]);
});

/**
 * The keys serve twice: they name the tests, and PAY tells the loop below to complete the steps
 * before payment.
 */
const presses: Record<string, (shop: Shop) => Promise<unknown>> = {
  'DELIVER HERE': (shop) => step(shop, 'shipping').getByRole('button', { name: 'DELIVER HERE' }).click(),
  PAY: (shop) => pay(shop, 'Cash On Delivery'),
};

// Within this loop press is the function from the table and hides the imported helper of that
// name.
for (const [name, press] of Object.entries(presses)) {
  test(`${name} leads to the sign-in when the services no longer know the session`, async ({ open }) => {
    const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
    await shop.rest();
    await saveDelivery(shop);
    if (name === 'PAY') {
      await deliverHere(shop);
      await review(shop);
    }
    // Requests still under way are let finish first, so that the refusal meets the press under
    // test and not an earlier step. From then on every endpoint in the table answers 403.
    await shop.rest();
    for (const key of Object.keys(endpoints) as EndpointKey[]) await shop.fail(key, 403, { statusCode: 403 });
    await press(shop);
    await expect(shop.page).toHaveURL(/login-new/);
    await expect(shop.page.getByText('Session Time Out! Please login Again')).toBeVisible();
  });
}

// The counterpart of the tests above: the same 403 that sends a customer to the sign-in must not
// move a guest, who has no session to lose.
test('a guest stays in the checkout when offers are for customers alone, and when no code can be sent', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Vospery', undefined, (opening) =>
    opening.fail('GETALLOFFER', 403, { statusCode: 403 }),
  );
  await shop.rest();
  await shop.fail('SEND_OTP', 403, { statusCode: 403 });
  await identify(shop, unusedNumber());
  await expect(shop.page.getByText('Something bad happened; Please try again!')).toBeVisible();
  await expect(shop.page).toHaveURL(/checkout-new/);
});
