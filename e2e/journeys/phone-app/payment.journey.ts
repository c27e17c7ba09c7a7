/*
 * Journeys through checkout in the phone app, where paying opens a gateway page, the sheet, over
 * the app and a link there leads back. The helpers build on one another: openCheckout seeds a
 * customer and a cart, gatewayOf waits for the sheet, and answerGateway presses a button there and
 * waits until the app is back. The tests then vary what comes between: declining, closing the
 * sheet, ending the app, or paying late through an address kept from earlier. State lives in the
 * app's storage and session records and in the shop's orders, so the order of ending, failing and
 * restoring calls matters in each test.
 */
import type { Locator } from '@playwright/test';
import {
  asCustomer,
  deliverHere,
  expectConfirmed,
  lineOf,
  pay,
  review,
  saveDelivery,
  signIn,
  step,
  toPayment,
} from '../../checkout.ts';
import { test, type OpenApp, type PhoneApp } from '../../phone-app.ts';
import { expect } from '../../shop.ts';
import { unusedNumber } from '../../signing-in.ts';

/**
 * The order ids sent with the updates, in the order of the requests. An id may be empty, which is
 * why callers filter before counting distinct ones: [undefined, 41, 41] counts as one order. A
 * request without a find entry makes this throw.
 */
const ids = (app: PhoneApp) =>
  app.requests('ORDER_UPDATION').map(({ extras }) => (extras?.['find'] as { id: unknown }).id);

/**
 * Presses a link or a button, whichever carries the name, inside the main region only. A control
 * that lies elsewhere, such as the cart link, has to be found through the page itself.
 */
async function press(app: PhoneApp, name: string | RegExp): Promise<void> {
  await app.rest();
  const main = app.page.getByRole('main');
  // Playwright ignores exact when the name is a regular expression, so patterns have to bring
  // their own anchors where part of a name must not match.
  const control = main.getByRole('link', { name, exact: true }).or(main.getByRole('button', { name, exact: true }));
  // Both roles together may match several elements, and a click on more than one is an error in
  // Playwright, hence the first.
  await control.first().click();
}

/**
 * The cart is written straight to storage before checkout is opened, so the journey starts there
 * without passing through a listing or product page.
 */
async function openCheckout(openApp: OpenApp, name: string, line: object): Promise<PhoneApp> {
  const app = await openApp(name);
  await asCustomer(app);
  await app.storage.set({ cart: [line] });
  await app.go('/checkout-new');
  return app;
}

/** What lies over the app, once the gateway shows there. Until then nobody is told that the order is not paid. */
async function gatewayOf(app: PhoneApp) {
  // isVisible answers at once without waiting, so each turn checks the dialog afresh, and the
  // await gives the app time to set its sheet. The loop has no limit of its own; a gateway that
  // does not open ends in the test's timeout.
  while (!app.sheet) expect(await app.page.getByRole('dialog').isVisible()).toBe(false);
  await expect.poll(() => app.sheet?.url()).toContain('/api/payment/');
  const { sheet } = app;
  // The sheet can close between the poll and this read. The check also narrows the type for the
  // callers.
  if (!sheet) throw new Error('The gateway has gone.');
  return sheet;
}

/** "Pay" or "Decline" at the gateway, then the way back that the shop's website offers. */
async function answerGateway(app: PhoneApp, answer: 'Pay' | 'Decline', outcome: string): Promise<void> {
  // The page is kept in a variable because app.sheet is empty once the sheet has closed, while
  // isClosed can still be asked of the page itself.
  const sheet = await gatewayOf(app);
  await sheet.getByRole('link', { name: answer }).click();
  const goBack = async () => {
    await expect(sheet.getByRole('heading', { name: outcome })).toBeVisible();
    // The page met on the way back has no site header. The header does appear once somebody goes
    // on to the website, which another test checks.
    await expect(sheet.getByRole('banner')).toHaveCount(0);
    await sheet.getByRole('link', { name: 'Back to the app' }).click();
  };
  // After "Pay" any of the three steps may fail because the page closed under it, and that counts
  // as success. After "Decline", or while the page is still open, the error is passed on.
  await goBack().catch((error: unknown) => {
    // the app closes the page itself when it hears of the payment before
    if (answer === 'Decline' || !sheet.isClosed()) throw error;
  });
  // Both conditions are needed: where a test has ended the app beforehand, the sheet may be gone
  // before the app has started again.
  await expect.poll(() => !app.sheet && app.isRunning).toBe(true);
}
const payThere = (app: PhoneApp) => answerGateway(app, 'Pay', 'We have received your Order');
const declineThere = (app: PhoneApp) => answerGateway(app, 'Decline', 'Oops! Payment Failed');

/**
 * Gateway, shop, the link pressed on the home page, and the product. The product's name becomes a
 * pattern without regard to case, so it may be just a part of the control's name.
 */
const roads = [
  ['Stripe', 'wendalis', 'EXPLORE ALL: Indoor Plants', 'Rubber Plant'],
  ['ICICI', 'yarrowin', 'Toys & Puzzles', 'Surprise Gift Box'],
  ['PayU', 'elstoven', 'Classic', 'Marigold Border Card'],
  ['HDFC', 'kestrune', 'Serum', 'Vitamin C Serum'],
] as const;

for (const [gateway, name, listing, product] of roads) {
  test(`${name}: from the home page to an order paid through ${gateway} @production`, async ({ openApp }) => {
    const app = await openApp(name);
    await press(app, listing);
    await expect(app.page).toHaveURL(/#\/productListing/);
    await press(app, new RegExp(product, 'i'));
    await expect(app.page).toHaveURL(/#\/product-details/);
    await press(app, /^add to cart/i);
    await app.page.getByRole('link', { name: /^Cart, / }).click();
    await press(app, /^proceed to checkout$/i);
    // The cart is filled before anybody signs in, so this road also shows that it outlasts the
    // sign-in.
    await signIn(app);
    await toPayment(app);
    await pay(app, gateway);
    await payThere(app);
    await expectConfirmed(app);
    await expect(app.page.getByRole('region', { name: 'Delivery Details' })).toContainText('Asha');
    expect(app.outside).toEqual([]);
  });
}

/**
 * Climbs from the label to its parent, so the text holds label and amount together. Callers
 * compare whole texts from before and after, not numbers.
 */
const totalOf = ({ page }: PhoneApp) =>
  page
    .locator('app-order-summary')
    .getByText(/^Total/)
    .locator('..');

/** The coupon is good for one order alone. */
async function toPaymentWithCoupon(app: PhoneApp): Promise<void> {
  await saveDelivery(app);
  await deliverHere(app);
  await step(app, 'orderinfo').getByLabel('Have Coupon?').fill(`WELCOME10-${unusedNumber()}`);
  await step(app, 'orderinfo').getByRole('button', { name: 'Apply' }).press('Enter');
  // Waiting for the message keeps the review step from starting before the coupon has been
  // accepted.
  await expect(step(app, 'orderinfo').getByText('Coupon Applied Successfully.')).toBeVisible();
  await review(app);
}

/** The payment's button lies where the dialog's was, so the second half of a double press comes down there. */
async function pressTwice(app: PhoneApp, control: Locator): Promise<void> {
  const dialog = app.page.getByRole('dialog');
  const below = step(app, 'payment').getByRole('button', { name: 'CONTINUE' });
  // Both places are measured before anything moves. A box is null for an element that is not
  // visible, which the next line turns into a clear error.
  const [over, under] = await Promise.all([control, below].map((one) => one.boundingBox()));
  if (!over || !under) throw new Error('There is nothing to press.');
  // Moves the dialog until its control is level with the button beneath. With the control at y 300
  // and CONTINUE at y 520 it goes down by 220px, and both taps land at y 540.
  await dialog.evaluate((element, lower) => (element.style.translate = `0 ${lower}px`), under.y - over.y);
  const tap = () => app.page.touchscreen.tap(over.x + 40, under.y + 20);
  await tap();
  // The second tap has to wait until the dialog has gone; before that it would hit the dialog
  // again and prove nothing about the button below.
  await dialog.waitFor({ state: 'hidden' });
  await tap();
  // Leaves time for a payment that the second tap might have set off, so that the caller's check
  // for a missing sheet does not come too early.
  await app.rest(600);
}

// Three tries in one sitting: the first is left by closing the sheet, the second is declined, the
// third is paid. The total must read the same after the failures, and the ids sent along must all
// name one order.
test('a payment that is declined or given up leaves checkout and coupon as they were @production', async ({
  openApp,
}) => {
  const app = await openCheckout(openApp, 'vospery', lineOf('Vospery', 2));
  const dialog = app.page.getByRole('dialog');
  await toPaymentWithCoupon(app);
  const asked = await totalOf(app).innerText();

  await pay(app, 'HDFC');
  const sheet = await gatewayOf(app);
  // the page that has posted the form does not post it again
  await sheet.goBack();
  await expect(sheet.getByRole('heading', { name: 'The payment page is not open' })).toBeVisible();
  await app.closeSheet();
  await expect(dialog).toContainText(/Your order \d+ has not been paid yet/);
  await app.expectAccessible();
  await dialog.getByRole('button', { name: 'Try Again' }).click();

  await pay(app);
  await declineThere(app);
  await expect(dialog).toContainText('The payment was declined.');
  await pressTwice(app, dialog.getByRole('button', { name: 'Try Again' }));
  // No sheet means that the second tap did not begin another payment.
  expect(app.sheet).toBeUndefined();
  expect(await totalOf(app).innerText()).toBe(asked);

  await pay(app, 'Stripe');
  await payThere(app);
  await expectConfirmed(app);
  // such a coupon is good for one order alone
  expect(new Set(ids(app).filter(Boolean)).size).toBe(1);
});

test('an app that the phone has ended goes on with the order that was not paid, and with its coupon @production', async ({
  openApp,
}) => {
  const app = await openCheckout(openApp, 'vospery', lineOf('Vospery', 2));
  await toPaymentWithCoupon(app);
  const asked = await totalOf(app).innerText();
  await pay(app, 'Stripe');
  await gatewayOf(app);
  // Read while the app still runs, to compare with the record found after the restart.
  const order = await app.session.record('orderID');
  // Ended before the gateway is answered, so the answer has to start the app again, and what it
  // knows of the order must come from what it had stored.
  await app.end();
  await declineThere(app);
  const dialog = app.page.getByRole('dialog');
  await expect(dialog).toContainText(/The payment was declined\.\s*Your order \d+ has not been paid\./);
  await dialog.getByRole('button', { name: 'Try Again' }).click();
  await expect(step(app, 'delivery')).toBeVisible();
  expect(await app.session.record('orderID')).toEqual(order);
  expect(ids(app)).toHaveLength(2);
  await saveDelivery(app);
  await deliverHere(app);
  await expect(step(app, 'orderinfo').getByText('Coupon Applied Successfully.')).toBeVisible();
  // Polled, since the total may settle a moment after the coupon's message shows.
  await expect.poll(() => totalOf(app).innerText()).toBe(asked);
  await review(app);
  await pay(app, 'Stripe');
  await payThere(app);
  await expectConfirmed(app);
  expect(new Set(ids(app).filter(Boolean)).size).toBe(1);
});

test('an app that the phone has ended shows an order that was paid, and shows it once @production', async ({
  openApp,
}) => {
  const app = await openCheckout(openApp, 'wendalis', lineOf('Wendalis', 2));
  await toPayment(app);
  await pay(app, 'Stripe');
  const sheet = await gatewayOf(app);
  await app.end();
  await sheet.getByRole('link', { name: 'Pay' }).click();
  await expect(sheet.getByRole('link', { name: 'Back to the app' })).toBeVisible();
  // Leaves the page that offers the way back, so the app gets no link and has to find out about
  // the payment by itself when its icon is pressed.
  await sheet.getByRole('link', { name: 'Go to the website' }).click();
  await expect(sheet.getByRole('banner')).toBeVisible();
  await app.pressIcon();
  await expectConfirmed(app);
  await app.end();
  await app.start();
  // A fresh start may show the home page first and move on afterwards; without this pause the
  // address could pass too early.
  await app.rest();
  await expect(app.page).toHaveURL(/#\/$/);
});

test('an order that was paid days ago is confirmed without a word about the cart that has ended @production', async ({
  openApp,
}) => {
  const app = await openCheckout(openApp, 'wendalis', lineOf('Wendalis', 2));
  await toPayment(app);
  await pay(app, 'Stripe');
  const sheet = await gatewayOf(app);
  // Written before the app ends, so that the next start finds a session and a cart whose marks
  // have long run out.
  await app.storage.set({ session_expiry: '1', cartChangedAt: '1' });
  await app.end();
  await sheet.getByRole('link', { name: 'Pay' }).click();
  await expect(sheet.getByRole('link', { name: 'Back to the app' })).toBeVisible();
  await app.pressIcon();
  await expectConfirmed(app);
  // This also passes while nothing is shown yet, so it has to follow the confirmation.
  await expect(app.page.getByText('We keep a cart for one day.')).toBeHidden();
});

test('a payment that cannot be looked up, or that the gateway reports late, is no failed one @production', async ({
  openApp,
}) => {
  const app = await openCheckout(openApp, 'wendalis', lineOf('Wendalis', 2));
  const dialog = app.page.getByRole('dialog');
  await toPayment(app);
  await pay(app, 'HDFC');
  const sheet = await gatewayOf(app);
  // The address is taken from the link without pressing it, so that this payment can still be made
  // after its sheet has closed.
  const payment = await sheet.getByRole('link', { name: 'Pay' }).evaluate((link: HTMLAnchorElement) => link.href);
  // Must come before the sheet is closed, because the app looks the order up on its return. The
  // dialog later changes once the call is restored, without a press.
  await app.fail('GETORDERDETAILS');
  await app.closeSheet();
  await expect(dialog).toContainText('The shop does not answer yet. Please wait, and do not pay again');
  await app.expectAccessible();
  app.restore('GETORDERDETAILS');
  await expect(dialog).toContainText('has not been paid yet');
  // this gateway uses up the order, so the second try is another one; it is the first that will be paid
  await dialog.getByRole('button', { name: 'Try Again' }).click();
  await pay(app, 'PayU');
  await gatewayOf(app);
  await app.closeSheet();
  // whoever has not paid can go on shopping
  await dialog.getByRole('button', { name: 'Back to Home' }).click();
  await expect(app.page).toHaveURL(/#\/$/);

  // a link that names another order, or comes when nothing is to be paid, only brings the app to the front
  await app.tell('App', 'appUrlOpen', { url: 'example.storefront.wendalis://confirmation?id=1&customer_id=9' });
  await app.rest();
  await expect(app.page).toHaveURL(/#\/$/);
  await expect(dialog).toBeHidden();

  // A separate page in the same browser context pays the first order, so the app hears nothing of
  // it until it comes back to the front.
  const late = await sheet.context().newPage();
  await late.goto(payment);
  await late.close();
  // the cart ends with the order although nobody can say that it came from there
  await app.fail('GETALLCARTITEMS');
  await app.comeBack();
  await expectConfirmed(app);
});

test('when an earlier try turns out paid, the page of the next one gives way to the confirmation @production', async ({
  openApp,
}) => {
  const app = await openCheckout(openApp, 'wendalis', lineOf('Wendalis', 2));
  await toPayment(app);
  await pay(app, 'HDFC');
  const first = await gatewayOf(app);
  const payment = await first.getByRole('link', { name: 'Pay' }).evaluate((link: HTMLAnchorElement) => link.href);
  await app.closeSheet();
  await app.page.getByRole('dialog').getByRole('button', { name: 'Try Again' }).click();
  await pay(app, 'PayU');
  const second = await gatewayOf(app);
  const late = await second.context().newPage();
  await late.goto(payment);
  await late.close();
  // Nothing is pressed in the app here: it has to notice the earlier payment and close the second
  // gateway by itself, which gets up to 20 seconds.
  await expect.poll(() => app.sheet, { timeout: 20_000 }).toBeUndefined();
  await expectConfirmed(app);
  expect(second.isClosed()).toBe(true);
});

test('whoever has paid is not asked to try again while the shop has not heard of it @production', async ({
  openApp,
}) => {
  const app = await openCheckout(openApp, 'wendalis', lineOf('Wendalis', 2));
  const dialog = app.page.getByRole('dialog');
  await toPayment(app);
  await pay(app, 'Stripe');
  const sheet = await gatewayOf(app);
  const payment = await sheet.getByRole('link', { name: 'Pay' }).evaluate((link: HTMLAnchorElement) => link.href);
  // The id is read from the app's own record, since the next step builds the website's
  // confirmation address for just this order.
  const { orderId } = (await app.storage.record<{ orderId: number }>('paymentHandOff')) ?? {};
  // Opens the confirmation without paying. The website then speaks of success while the shop still
  // has the order as unpaid.
  await sheet.goto(`http://wendalis.localhost/#/confirmation?id=${orderId}&customer_id=101`);
  await sheet.getByRole('link', { name: 'Back to the app' }).click();
  await expect(dialog).toContainText('Please wait, and do not pay again');
  await expect(dialog.getByRole('button', { name: 'Try Again' })).toBeHidden();
  await app.expectAccessible();
  // also for those who do not wait at the dialog
  await dialog.getByRole('button', { name: 'Close' }).click();
  const late = await sheet.context().newPage();
  await late.goto(payment);
  await expectConfirmed(app);
});

test("the website's pages for the app post nothing but an order to a gateway @production", async ({ openApp }) => {
  const app = await openCheckout(openApp, 'wendalis', lineOf('Wendalis', 2));
  await toPayment(app);
  await pay(app, 'Stripe');
  const sheet = await gatewayOf(app);
  const posted: string[] = [];
  // Attached after the gateway has opened, so the rightful post of the order is not counted. Only
  // page loads are recorded, not the scripts' own calls.
  sheet.on('request', (request) => request.isNavigationRequest() && posted.push(request.method()));
  // A gateway other than the chosen one, a web address in place of a gateway, and an empty order
  // id.
  for (const query of ['gateway=PAYU&id=1', 'gateway=https://elsewhere.example&id=1', 'gateway=STRIPE&id=']) {
    // The addresses differ only after the #, which alone would not load the page anew. The blank
    // page between them forces a full load for each query.
    await sheet.goto('about:blank');
    await sheet.goto(`http://wendalis.localhost/#/payment-form?${query}`);
    await expect(sheet.getByRole('heading', { name: 'The payment page is not open' })).toBeVisible();
  }
  expect(posted).not.toContain('POST');
  await sheet.getByRole('link', { name: 'Back to the app' }).click();
  await expect(app.page.getByRole('dialog')).toContainText('has not been paid yet');
  await app.page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await pay(app);
  await payThere(app);
  await expectConfirmed(app);
});

test('a payment that was given up long ago does not disturb a new cart, nor take its order @production', async ({
  openApp,
}) => {
  const app = await openApp('wendalis');
  await asCustomer(app);
  // A record as an earlier session would have left it: an unpaid order that the customer has not
  // been told about.
  const givenUp = { orderId: 77, customerId: 101, session: 'of that day', told: false, payableAgain: true };
  await app.storage.set({ paymentHandOff: givenUp });
  await app.answer('GETORDERDETAILS', { success: 1, result: { data: [{ id: 77, system_label: 'Awaiting Payment' }] } });
  await app.end();
  await app.start();
  // Waiting for the mark makes sure that the app has dealt with the old payment before the new
  // cart is filled.
  await expect.poll(() => app.storage.record('paymentHandOff')).toMatchObject({ told: true });
  await app.storage.set({ cart: [lineOf('Wendalis')] });
  // Browsers send the storage event only to other documents, so the page is given one by hand to
  // make it read the cart again.
  await app.page.evaluate(() => dispatchEvent(new Event('storage')));
  await expect(app.page.getByRole('link', { name: /^Cart, 1/ })).toBeVisible();
  await expect(app.page.getByRole('dialog')).toBeHidden();
  await app.go('/checkout-new');
  // The id of the order that the new checkout has begun, undefined until there is one. It must be
  // a real id and differ from the old 77.
  const begun = async () => (await app.session.record<{ orderId: number }>('orderID'))?.orderId;
  await expect.poll(begun).toBeGreaterThan(0);
  expect(await begun()).not.toBe(givenUp.orderId);
});
