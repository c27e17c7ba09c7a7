/*
 * Opens the pages to which a payment returns, with order details answered by the test, and checks
 * who may see an address, when the cart is emptied and when an order counts as paid. The URL alone
 * proves little: what the shop stored before the payment, and who is signed in, decide how far it
 * is believed. Tests first set the answer and the storage and then go to the URL, as the page
 * reads both when it opens. Some change the answer later, to see whether the open page asks again.
 */
import { asCustomer, lineOf } from '../../checkout.ts';
import { expect, test, type Shop } from '../../shop.ts';

/**
 * The amounts add up: 500 + 60 + 90 = 650. Tests spread this order and replace single fields, such
 * as the label of an unpaid one.
 */
const order = {
  id: 77,
  order_number: 'A-77',
  system_label: 'Confirmed',
  customer_id: 101,
  delivery: { delivery_type: 'Delivery' },
  shipping: {
    shipping_addresses: [{ first_name: 'Asha', last_name: null, address1: 'Flat 3B', entire_location: 'Beach Road' }],
  },
  payment: { payment_method: 'ICICI Payment Gateway' },
  order_review: {
    order_summary: { sub_total: 500, shipping_cost: 60, discount_amount: 0, tax: 90, order_total_amount: 650 },
  },
};
/**
 * Gives the same order whatever id is asked for.
 */
const knowsOrder = (shop: Shop) => shop.answer('GETORDERDETAILS', { success: 1, result: { data: [order] } });
const details = ({ page }: Shop) => page.getByRole('region', { name: 'Delivery Details' });

test('a confirmation URL written by a stranger signs nobody in and shows no address', async ({ open }) => {
  const shop = await open('belquist', '/confirmation?id=77&customer_id=101', knowsOrder);
  const { page } = shop;
  await expect(page.getByText('Payment Method : Online Payment')).toBeVisible();
  // The list must match row for row, so a discount of 0 may not have a row of its own.
  await expect(page.locator('app-amounts-table tr')).toHaveText([
    /SubTotal\s*SR\s500.00/,
    /Delivery Charge\s*SR\s60.00/,
    /Tax\s*SR\s90$/,
    /Total\s*SR\s650$/,
  ]);
  await shop.rest();
  await expect(details(shop)).toHaveText('Delivery Details');
  // The customer_id in the URL may not even lead to a request for that customer's details.
  expect(shop.requests('GET_CUSTOMER_DETAILS')).toEqual([]);
  expect(await shop.storage.text('UserId')).toBeNull();

  // With customer 101 signed in, the same URL shows the address. The missing last name leaves no
  // trace between 'Asha' and the flat.
  await asCustomer(shop);
  await page.reload();
  await expect(details(shop)).toContainText(/Asha\s*Flat 3B Beach Road/);
});

test('a failed payment keeps cart and order, and so does a confirmation without an order', async ({ open }) => {
  const shop = await open('yarrowin', '/cancellation?id=77&reason=%3Cb%3EDeclined&customer_id=101', async (opening) => {
    const unpaid = { ...order, system_label: 'Awaiting Payment' };
    await opening.answer('GETORDERDETAILS', { success: 1, result: { data: [unpaid] } });
    // The hand-off names the order and the customer that left for the gateway; the URL agrees with
    // both.
    await opening.storage.set({ cart: [lineOf('Yarrowin')], paymentHandOff: { orderId: 77, customerId: 101 } });
    // The session ends in an hour and has the same id as the one kept with the order, so the order
    // belongs to the current session.
    await opening.storage.set({ session_id: 'today', session_expiry: Date.now() + 3_600_000 });
    await opening.session.set({ orderID: { orderId: 77, session: 'today' } });
  });
  const { page } = shop;
  // The reason comes from the URL and must appear as plain text: a tag in it would otherwise
  // vanish into the page.
  await expect(page.getByRole('alert')).toHaveText('<b>Declined');
  await expect(page.getByText('Payment for Order Number A-77 could not be processed.')).toBeVisible();
  // The setup signed nobody in, so this id comes from the return itself.
  await expect.poll(() => shop.storage.text('UserId')).toBe('101');
  await shop.expectAccessible();
  await page.getByRole('link', { name: 'Try Again' }).press('Enter');
  await expect(page).toHaveURL(/#\/checkout-new$/);

  // a reason counts for an order that has left from here, and an order that the shop has deleted was not received
  await shop.answer('GETORDERDETAILS', { success: 1, result: { data: [] } });
  await shop.go('/cancellation?id=78&reason=Call%201800');
  await expect(page.getByText('Payment for your order could not be processed.')).toBeVisible();
  await expect(page.getByText('1800')).toBeHidden();
  await shop.go('/confirmation?id=78');
  await expect(page.getByRole('heading', { name: 'We could not find this order' })).toBeVisible();
  await expect(page.getByText('We have received your Order')).toBeHidden();
  await shop.expectAccessible();
  // the shop may only not know it yet
  await shop.answer('GETORDERDETAILS', { success: 1, result: { data: [{ ...order, id: 78 }] } });
  // No page is opened in between: the confirmation has to ask again by itself.
  await expect(page.getByRole('heading', { name: 'We have received your Order' })).toBeVisible();

  await shop.fail('GETORDERDETAILS');
  await shop.go('/confirmation');
  await expect(page.getByRole('heading', { name: 'We could not find this order' })).toBeVisible();
  // After the failed payment, the unknown orders and the failed request, the cart still has its
  // line and the tab its order.
  expect(await shop.storage.record('cart')).toHaveLength(1);
  expect(await shop.session.record('orderID')).toEqual({ orderId: 77, session: 'today' });
});

test('a payment that the gateway reports late, or that a second try has made good, is no failed one', async ({
  open,
}) => {
  const data = [{ ...order, system_label: 'Awaiting Payment' }];
  const shop = await open('yarrowin', '/cancellation?id=77&reason=Timeout&customer_id=101', async (opening) => {
    await asCustomer(opening);
    // A function, so that each request reads data anew; replacing data[0] changes the next answer.
    await opening.answer('GETORDERDETAILS', () => ({ success: 1, result: { data } }));
    await opening.storage.set({
      cart: [lineOf('Yarrowin')],
      paymentHandOff: { orderId: 77, customerId: 101, contents: '' },
    });
  });
  const { page } = shop;
  await expect(page.getByRole('heading', { name: 'Oops! Payment Failed' })).toBeVisible();
  data[0] = order;
  // The longer limit leaves time for the open page to ask again and find the order confirmed.
  await expect(page.getByText('Your Order Number is A-77')).toBeVisible({ timeout: 10_000 });
  await expect(page).toHaveURL(/#\/confirmation\?id=77&customer_id=$/);
  await expect.poll(() => shop.storage.record('cart')).toEqual([]);

  await shop.go('/');
  await expect(page.getByText('Your Order Number is A-77')).toBeHidden();
  await shop.go('/cancellation?id=77&reason=Timeout&customer_id=101');
  await expect(page.getByText('Your Order Number is A-77')).toBeVisible();
  await expect(page.getByText('Please try again.')).toBeHidden();
  // Going back leads to the home page, so the confirmation took the place of the cancellation URL
  // in the history. Otherwise Back would return there and be sent on again.
  await page.goBack();
  await expect(page).toHaveURL(/#\/$/);

  // a gateway that takes an id only once: the first try was another order, which stays unpaid
  data[0] = { ...order, id: 76, system_label: 'Awaiting Payment' };
  await shop.go('/cancellation?id=76&reason=Timeout&customer_id=101');
  // The shop now answers with order 76 alone, so the 77 must come from what was kept of the
  // payment that succeeded.
  await expect(page).toHaveURL(/#\/confirmation\?id=77&customer_id=$/);
});

test('a confirmation URL empties the cart only for an order that came from it', async ({ open }) => {
  const shop = await open('yarrowin', '/confirmation', async (opening) => {
    await asCustomer(opening);
    await opening.answer('GETALLCARTITEMS', { success: 1, result: { data: [{ id: 5 }] } });
  });
  const fromHere = { other_details: { cart_id: 5 } };
  // Each case has a name, changed fields, whether the tab holds the order's id, and the lines
  // left. The cart goes if the order is customer 101's, is no longer awaiting payment, and is tied
  // to this place by the tab or by cart id 5. The first case has the right cart but customer 9, so
  // its line stays.
  const cases = [
    ["a stranger's", { ...fromHere, customer_id: 9 }, undefined, 1],
    ['from another device', { other_details: { cart_id: 4 } }, undefined, 1],
    ['still in checkout', { ...fromHere, system_label: 'Awaiting Payment' }, 'stored', 1],
    ["the last customer's", { customer_id: 9 }, 'stored', 1],
    ["this tab's", {}, 'stored', 0],
    ["this cart's", fromHere, undefined, 0],
  ] as const;
  for (const [index, [name, fields, stored, left]] of cases.entries()) {
    // A new id for each round keeps the rounds apart: they run from 80 to 85, and 84 is the order
    // of this tab.
    const id = 80 + index;
    await shop.answer('GETORDERDETAILS', { success: 1, result: { data: [{ ...order, ...fields, order_number: id }] } });
    await shop.storage.set({ cart: [lineOf('Yarrowin')] });
    // Read anew in each round, as the stored order has to name the session that is current.
    const session = await shop.storage.text('session_id');
    await shop.session.set({ orderID: stored ? { orderId: id, session } : null });
    await shop.go(`/confirmation?id=${id}`);
    await expect(shop.page.getByText(`Your Order Number is ${id}`)).toBeVisible();
    await shop.rest();
    // The name tells which case failed.
    expect(await shop.storage.record('cart'), name).toHaveLength(left);
  }

  // as in a duplicated tab, which still has the id of the placed order
  await shop.storage.set({ cart: [lineOf('Yarrowin')] });
  await shop.session.set({ orderID: { orderId: 84, session: await shop.storage.text('session_id') } });
  await shop.go('/checkout-new');
  // Order 84 was already placed, so the checkout may not go on with it for the new cart.
  await expect.poll(() => shop.session.record('orderID')).not.toMatchObject({ orderId: 84 });
  await shop.rest();
});
