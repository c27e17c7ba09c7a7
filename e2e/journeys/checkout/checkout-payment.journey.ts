/*
 * Takes checkouts to the payment step, pays by gateway or cash, and checks which orders reach the
 * order service, under which id and for what total. The first ORDER_UPDATION request goes out
 * before payment with an empty id; the id stored in the session after it is what later attempts
 * are compared with. Tests therefore read the id and the total while the checkout is still on
 * screen, then pay, and at the end compare the whole list of requests. Lost replies, delays, a
 * second tab and the Back button are used to provoke duplicate or missing orders.
 */
import {
  asCustomer,
  deliverHere,
  expectConfirmed,
  expectStep,
  lineOf,
  openCheckout,
  pay,
  payWithoutReply,
  review,
  saveDelivery,
  signIn,
  step,
  toPayment,
} from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { loaderOf } from '../../loader.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { unusedNumber } from '../../signing-in.ts';

/**
 * Holds the fields that tests read by name. ordersOf casts the payload to it, so nothing checks
 * the shape at run time.
 */
interface SentOrder {
  system_label: string;
  customer_id: number | '';
  payment: { payment_method: string };
}

/** What went to the order service: the id that was named, and the order. */
const ordersOf = (shop: Shop) =>
  shop.requests('ORDER_UPDATION').map(({ extras, payload }) => ({
    id: (extras?.['find'] as { id: number | '' }).id,
    order: payload?.['order'] as SentOrder,
  }));

/**
 * Gives undefined as long as the session holds no order record.
 */
const storedId = async (shop: Shop) => (await shop.session.record<{ orderId: number }>('orderID'))?.orderId;

async function totalOnScreen({ page }: Shop): Promise<number> {
  const summary = await page.locator('app-order-summary').innerText();
  // "Sub Total" is cut out first, since its amount would otherwise be found. From "Total
  // ₹1,234.50" the pattern skips to the digits, takes "1,234.50" and drops the comma, giving
  // 1234.5. Without a match the result is NaN.
  return Number(/\bTotal\D+([\d,.]+)/.exec(summary.replace(/sub[- ]?total/gi, ''))?.[1].replaceAll(',', ''));
}

async function expectGateway({ page }: Shop, name: string, total: number): Promise<void> {
  await expect(page.getByRole('heading', { name: `${name} test payment` })).toBeVisible();
  // The gateway page writes two decimals and no thousands separator, so 1234.5 is looked for as
  // ₹1234.50.
  await expect(page.getByText(`₹${total.toFixed(2)}`)).toBeVisible();
}

test('Yarrowin: a guest signs in, declines at the gateway, tries the same order again and pays @both', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Yarrowin');
  const { page } = shop;
  await signIn(shop);
  await toPayment(shop);
  const [id, total] = [await storedId(shop), await totalOnScreen(shop)];
  // Stripe is already selected, which is why CONTINUE can be pressed without choosing a method.
  await expect(step(shop, 'payment').getByRole('radio', { checked: true })).toHaveAccessibleName(/Stripe/);
  await shop.expectAccessible();
  await tabTo(step(shop, 'payment').getByRole('button', { name: 'CONTINUE' }));
  await page.keyboard.press('Enter');
  await expectGateway(shop, 'Stripe', total);
  await page.getByRole('link', { name: 'Decline' }).press('Enter');

  await expect(page.getByRole('heading', { name: 'Oops! Payment Failed' })).toBeVisible();
  await page.getByRole('link', { name: 'Try Again' }).press('Enter');
  await toPayment(shop);
  await pay(shop);
  await expectGateway(shop, 'Stripe', total);
  await page.getByRole('link', { name: 'Pay' }).press('Enter');

  await expectConfirmed(shop);
  await expect(page.getByText(`Your Order Number is ${id}`)).toBeVisible();
  // The first entry is the order made at the opening, before the guest signed in. Then comes one
  // per attempt, the declined and the paid one, both with the same id and now with customer 101.
  expect(ordersOf(shop).map(({ id, order }) => [id, order.system_label, order.customer_id])).toEqual([
    ['', 'Pending', expect.anything()],
    [id, 'Awaiting Payment', 101],
    [id, 'Awaiting Payment', 101],
  ]);
});

// Stripe has a journey of its own, at Yarrowin
for (const gateway of ['ICICI', 'PayU', 'HDFC']) {
  test(`${gateway} is left by Back, opened again, and returned from paid`, async ({ open }) => {
    const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
    await toPayment(shop);
    const [id, total] = [await storedId(shop), await totalOnScreen(shop)];
    await pay(shop, gateway);
    await expectGateway(shop, gateway, total);

    // Back leaves the gateway without any answer from it, unlike Decline, and the checkout has to
    // be able to start the payment once more.
    await shop.page.goBack();
    await toPayment(shop);
    await pay(shop, gateway);
    await expectGateway(shop, gateway, total);
    await shop.page.getByRole('link', { name: 'Pay' }).press('Enter');
    await expectConfirmed(shop);
    expect(ordersOf(shop).at(-1)?.order.payment.payment_method).toContain(gateway);
    // After Back, HDFC begins a new order, so its list reads empty, id, empty, new id. The other
    // gateways send the known id again: empty, id, id.
    const again = gateway === 'HDFC' ? ['', expect.any(Number)] : [id];
    expect(ordersOf(shop).map(({ id }) => id)).toEqual(['', id, ...again]);
  });
}

test('cash on delivery: a failure keeps the step, and a double press then confirms the order once @phone', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Elstoven', [lineOf('Elstoven', 50)], asCustomer);
  const proceed = step(shop, 'payment').getByRole('button', { name: 'CONTINUE' });
  await toPayment(shop);
  const [id, total] = [await storedId(shop), await totalOnScreen(shop)];
  await expect(step(shop, 'payment').getByRole('radio')).toHaveCount(5);
  // With five methods and none chosen there is nothing to continue with; the button appears after
  // a choice.
  await expect(proceed).toBeHidden();

  await shop.fail('ORDER_UPDATION');
  await pay(shop, 'Cash On Delivery');
  await expect(shop.page.getByText('Something bad happened; Please try again!')).toBeInViewport();
  await expect(proceed).toBeFocused();
  // The expected text groups thousands and appends ".00", as in 1,234.00, so the cart has to add
  // up to a whole amount.
  await expect(step(shop, 'payment').getByText(`₹${total.toLocaleString('en-US')}.00`)).toBeInViewport();
  await shop.expectAccessible();

  shop.restore('ORDER_UPDATION');
  await proceed.dblclick();
  await expectConfirmed(shop);
  await expect(shop.page).toHaveURL(new RegExp(`/confirmation\\?id=${id}&customer_id=$`));
  // One entry from the opening, one from the failed attempt, and a single one for both halves of
  // the double press.
  expect(ordersOf(shop).map(({ id }) => id)).toEqual(['', id, id]);
  expect(ordersOf(shop).at(-1)?.order).toMatchObject({
    system_label: 'Confirmed',
    payment: { payment_method: 'Cash On Delivery' },
    order_review: { order_summary: { order_total_amount: total } },
  });
});

test('an accepted order whose reply was lost reaches its confirmation at the next press', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  await toPayment(shop);
  const id = await storedId(shop);
  await payWithoutReply(shop);
  await pay(shop);
  await expectConfirmed(shop);
  await expect(shop.page.getByText(`Your Order Number is ${id}`)).toBeVisible();
  // The second press finds the order already accepted and goes to the confirmation; a third entry
  // here would mean that it was sent twice.
  expect(ordersOf(shop).map(({ id }) => id)).toEqual(['', id]);
});

test('so does one that has used up its coupon, however late the order service answers', async ({ open }) => {
  const shop = await openCheckout(open, 'Vospery', undefined, asCustomer);
  const orderinfo = step(shop, 'orderinfo');
  await saveDelivery(shop);
  await deliverHere(shop);
  // The order uses the coupon up, so the code gets a number of its own to keep runs apart.
  await orderinfo.getByLabel('Have Coupon?').fill(`WELCOME10-${unusedNumber()}`);
  await shop.page.keyboard.press('Enter');
  await expect(orderinfo.getByText('Coupon Applied Successfully.')).toBeVisible();
  await review(shop);
  const [id, total] = [await storedId(shop), await totalOnScreen(shop)];
  await payWithoutReply(shop);
  // With the order details failing too, the page cannot find out whether its order was accepted.
  // It must then keep the discounted total and not work it out again without the coupon.
  await shop.fail('GETORDERDETAILS');
  await pay(shop);
  await shop.rest();
  expect(await totalOnScreen(shop)).toBe(total);
  shop.restore('GETORDERDETAILS');
  // the checkout has stayed open over the end of its day
  await shop.storage.set({ session_expiry: '1' });
  await pay(shop);
  await expectConfirmed(shop);
  await expect(shop.page.getByText(`Your Order Number is ${id}`)).toBeVisible();
  expect(ordersOf(shop).at(-1)?.order).toMatchObject({
    order_review: { order_summary: { order_total_amount: total } },
  });
});

test('an order empties the cart though another tab has signed its customer out meanwhile', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  await toPayment(shop);
  const other = await shop.page.context().newPage();
  await other.goto(shop.page.url());
  await other.getByRole('button', { name: 'CHANGE' }).click();
  // The delay keeps the order's answer pending while the other tab signs out. That tab has opened
  // its customer step beforehand, so one click is enough, and the poll makes sure the order was
  // sent first.
  await shop.delay('ORDER_UPDATION', 2500);
  await pay(shop, 'Cash On Delivery');
  await expect.poll(() => ordersOf(shop).at(-1)?.order).toMatchObject({ system_label: 'Confirmed' });
  await other.getByRole('button', { name: /^SignOut/ }).click();
  await expectConfirmed(shop);
  await other.close();
});

test('a checkout that is left while its payment is prepared places no order', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  await toPayment(shop);
  // Paying needs the tax settings, so holding them back leaves time to go to the cart before the
  // order is sent. The single request counted below is the one from the opening.
  await shop.delay('TAXSETTINGS', 4000);
  await pay(shop, 'Cash On Delivery');
  await shop.go('/cart');
  await shop.rest();
  expect(ordersOf(shop)).toHaveLength(1);
  await expect(loaderOf(shop.page)).toBeHidden();
  expect(await shop.storage.record('cart')).toHaveLength(1);
});

test('payment methods that could not be loaded are asked for again', async ({ open }) => {
  // The function replaces the usual asCustomer preparation, so it has to call that itself before
  // adding the fault.
  const shop = await openCheckout(open, 'Kestrune', undefined, async (opening) => {
    await asCustomer(opening);
    await opening.fail('GET_PAYMENTMETHODS');
  });
  await toPayment(shop);
  shop.restore('GET_PAYMENTMETHODS');
  await step(shop, 'payment').getByRole('button', { name: 'Try again' }).press('Enter');
  await expect(step(shop, 'payment').getByRole('radio', { checked: true })).toBeVisible();
  await expectStep(shop, 'payment');
});

test('while the gateway opens a press sends nothing, and a page that the browser keeps for Back is free', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  const proceed = step(shop, 'payment').getByRole('button', { name: 'CONTINUE' });
  // an answer without content leaves the page standing, as a slow gateway does
  await shop.page.route('**/api/payment/hdfc', (route) => route.fulfill({ status: 204 }));
  await toPayment(shop);
  // The wait for the request is set up together with the press, so the request cannot slip by
  // unnoticed.
  await Promise.all([shop.page.waitForRequest('**/api/payment/hdfc'), pay(shop, 'HDFC')]);
  await expect(proceed).toBeDisabled();
  // click() would wait for the button to be enabled, whereas dispatchEvent sends the event to the
  // disabled button at once. The two orders counted are the opening one and the first press.
  await proceed.dispatchEvent('click');
  await shop.rest();
  expect(ordersOf(shop)).toHaveLength(2);

  // Imitates the browser putting the page into its back/forward cache, which it signals by
  // persisted being true. A page restored from there keeps its state, so a button left disabled
  // would stay so.
  await shop.page.evaluate(() => dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true })));
  await expect(proceed).toBeEnabled({ timeout: 2000 });
});
