/*
 * Goes back to steps of the checkout that were already done and checks what the later steps and
 * the sent order make of it. Most checks compare a total or an order with what it was before, or
 * would have been without the detour. Customers and prepared answers are set up while the checkout
 * opens, because the page reads them as it loads. The last tests turn to changes from outside the
 * page: a reload after an order whose reply was lost, and a second tab that shrinks the cart.
 */
import {
  addFirstAddress,
  asCustomer,
  confirmAddress,
  deliverHere,
  expectConfirmed,
  expectStep,
  openCheckout,
  pay,
  payWithoutReply,
  register,
  review,
  saveDelivery,
  step,
  toPayment,
  type Step,
} from '../../checkout.ts';
import { expect, test, type Shop } from '../../shop.ts';

const card = (shop: Shop) => step(shop, 'shipping');
async function change(shop: Shop, key: Step): Promise<void> {
  await step(shop, key).getByRole('button', { name: 'CHANGE' }).press('Enter');
  // else the next key may be pressed while the focus is on its way
  await expectStep(shop, key);
}
/**
 * Anchored at the start so that a row named "SubTotal" does not match. The result is the text of
 * the row, good for comparing but not for arithmetic.
 */
const total = async ({ page }: Shop) =>
  page
    .locator('app-order-summary')
    .getByRole('row', { name: /^Total/ })
    .innerText();

interface SentOrder {
  delivery: Record<string, unknown>;
  shipping: Record<string, unknown>;
  order_review: { order_summary: Record<string, unknown> };
}

/**
 * In the order of sending, so the last entry is the order as it finally stands.
 */
const ordersOf = (shop: Shop) => shop.requests('ORDER_UPDATION').map(({ payload }) => payload?.['order'] as SentOrder);

/** What the order says of its way to the customer. */
const wayOf = (shop: Shop) => {
  // Call it only after an order has been sent: the empty fallback has no order_review to read
  // from.
  const { delivery, shipping, order_review } = ordersOf(shop).at(-1) ?? ({} as SentOrder);
  // Later spreads win, so the blanks replace the date and time of the delivery, which differ
  // between two runs.
  return { ...delivery, delivery_date: '', delivery_time: '', ...shipping, ...order_review.order_summary };
};

test('a flow with the address before the delivery reaches payment, and asks again only for another outlet', async ({
  open,
}) => {
  const names = ['Customer', 'Shipping', 'Delivery', 'Review', 'Payment'];
  // The place in the list gives the sequence: Customer 1, Shipping 2, Delivery 3, Review 4,
  // Payment 5.
  const steps = names.map((step_name, index) => ({ step_name, step_label: step_name, sequence: index + 1 }));
  const shop = await openCheckout(open, 'Kestrune', undefined, async (opened) => {
    await asCustomer(opened);
    await opened.answer('CHECKOUT_FLOW', { success: 1, result: { data: [{ name: 'Individual Customer', steps }] } });
  });
  await deliverHere(shop);
  await saveDelivery(shop);
  await review(shop);
  // The same delivery is chosen again, so neither address nor review may be asked for a second
  // time before the payment.
  await change(shop, 'delivery');
  await saveDelivery(shop);
  await pay(shop, 'Cash On Delivery');
  await expectConfirmed(shop);
});

for (const name of ['Hestimor', 'Ostrevy', 'Dunmerrow'] as const) {
  test(`${name}: a pick-up after a confirmed address is the order of a pick-up chosen at once`, async ({ open }) => {
    const orders = [];
    // The first round chooses the pick-up at once and gives the standard; the second gets there by
    // way of a confirmed address. Both open a shop of their own, so nothing is carried over
    // between them.
    for (const changes of [false, true]) {
      const shop = await openCheckout(open, name, undefined, asCustomer);
      if (changes) {
        await saveDelivery(shop, { pickUp: false });
        // Ostrevy asks for insurance and a way of transport too, and neither may leave a trace in
        // the pick-up's order.
        if (name === 'Ostrevy') {
          await card(shop).getByRole('button', { name: 'DELIVER HERE' }).click();
          await shop.page.getByLabel(/Insure/).check();
          await shop.page.getByRole('radio', { name: 'By Air' }).check();
          await shop.page.getByRole('button', { name: 'Done' }).click();
          await expect(card(shop).getByText('DELIVERY ADDRESS')).toBeVisible();
        } else await deliverHere(shop);
        await change(shop, 'delivery');
      }
      await saveDelivery(shop, { pickUp: true });
      await review(shop);
      await shop.rest();
      await expectStep(shop, 'payment');
      const online = name === 'Dunmerrow';
      if (online) await shop.answer('HDFC_PAYMENT', {});
      await pay(shop, online ? undefined : name === 'Hestimor' ? 'Cash On Delivery' : 'Pay In Store');
      // The order is sent twice on the way through payment; taking it after the first would
      // compare a half-finished one.
      await expect.poll(() => ordersOf(shop).length).toBe(2);
      orders.push(wayOf(shop));
      await shop.rest();
    }
    expect(orders[1]).toEqual(orders[0]);
  });
}

test('Wendalis: an address that the courier refuses, or that has no place on the map, is told and not taken', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Wendalis', undefined, asCustomer);
  await saveDelivery(shop);
  await deliverHere(shop);
  const near = await total(shop);
  await change(shop, 'shipping');
  await confirmAddress(shop, 'Vellore');
  await expect(shop.page.getByText('This address is too far away.')).toBeVisible();
  await expect(card(shop).getByRole('button', { name: 'DELIVER HERE' })).toBeVisible();
  await change(shop, 'delivery');
  // The refused address must not have replaced the one confirmed before, and the unchanged total
  // below shows that its charge stayed as well.
  await expect(card(shop).getByRole('definition').first()).toHaveText(/Beach Road/);
  await saveDelivery(shop);
  expect(await total(shop)).toBe(near);

  const newcomer = await openCheckout(open, 'Wendalis');
  await register(newcomer);
  await saveDelivery(newcomer);
  const form = card(newcomer);
  await form.getByRole('button', { name: /ADDRESS MANUALLY/ }).click();
  // A complete address by its fields, so the refusal that follows is about the map and not about a
  // missing entry.
  const typed = { 'Flat No': '5', City: 'Chennai', State: 'Tamil Nadu', Zipcode: '600028', Email: 'a@example.com' };
  for (const [name, value] of Object.entries({ ...typed, 'Full Name': 'Asha Rao' }))
    await form.getByRole('textbox', { name }).fill(value);
  await form.getByRole('button', { name: 'SAVE' }).press('Enter');
  await confirmAddress(newcomer, 'Asha Rao');
  await expect(newcomer.page.getByText(/no place on the map/)).toBeVisible();
  // Without a place on the map there is nothing to ask the courier about.
  expect(newcomer.requests('GETPORTERCHARGE')).toEqual([]);
});

test('Kestrune: a saved location without a zipcode gets the one that is written in it, or asks for it', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, async (opened) => {
    await asCustomer(opened);
    const contact = { first_name: 'Asha', phone_number: '9876543210', email: 'asha@example.com', address1: 'Flat 3' };
    // Both come without a zipcode field. The first has six digits in its text that can serve as
    // one; the second has none, so the customer must be asked.
    const typed = ['12 Temple Street, Chennai 600017', 'Behind the old mill'].map((entire_location, index) => ({
      ...{ id: index + 1, customer_id: 101, entire_location, city: '', state: '', zipcode: '', ...contact },
      ...{ latitude: null, longitude: null },
    }));
    await opened.answer('GET_CUSTOMER_ADDRESSES', { success: 1, result: { data: typed } });
    await opened.answer('UPDATE_CUSTOMER_ADDRESSES', { success: 1, message: 'Saved', result: { data: [] } });
  });
  const asked = () => shop.requests('DELHIVERY_CHARGES').map(({ payload }) => payload?.['invoice_charge']);
  await saveDelivery(shop);
  await deliverHere(shop, 'Temple Street');
  // Matching against a list of one also checks that the charge was asked for once.
  expect(asked()).toMatchObject([{ d_pin: '600017' }]);

  await change(shop, 'shipping');
  await confirmAddress(shop, 'old mill');
  await expect(shop.page.getByText('This address has no zipcode yet.')).toBeVisible();
  for (const [name, value] of Object.entries({ City: 'Chennai', State: 'Tamil Nadu', Zipcode: '600033' }))
    await card(shop).getByRole('textbox', { name }).fill(value);
  await card(shop).getByRole('button', { name: 'UPDATE' }).press('Enter');
  await expect.poll(() => shop.requests('UPDATE_CUSTOMER_ADDRESSES')).toHaveLength(1);
  // The location keeps the words it was saved with, and the zipcode goes into its own field.
  expect(shop.requests('UPDATE_CUSTOMER_ADDRESSES')[0].payload).toMatchObject({
    update_address: { entire_location: 'Behind the old mill', zipcode: '600033' },
  });
});

test('an edited address is confirmed again, and the order carries it as it is now', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune');
  await register(shop);
  await saveDelivery(shop);
  await addFirstAddress(shop);
  await deliverHere(shop);
  await review(shop);
  await change(shop, 'shipping');
  await card(shop).getByRole('button', { name: 'EDIT', exact: true }).click();
  await card(shop).getByRole('textbox', { name: 'Flat No' }).fill('Flat 99');
  await card(shop).getByRole('button', { name: 'UPDATE' }).press('Enter');
  await expect(card(shop).getByRole('button', { name: 'DELIVER HERE' })).toBeVisible();
  // Tries to get past the edited address by way of the review; CONTINUE must lead back to it
  // instead of on to payment.
  await change(shop, 'orderinfo');
  await step(shop, 'orderinfo').getByRole('button', { name: 'CONTINUE' }).press('Enter');
  await expectStep(shop, 'shipping');
  await deliverHere(shop);
  await pay(shop, 'Cash On Delivery');
  await expectConfirmed(shop);
  expect(wayOf(shop)).toMatchObject({ shipping_addresses: [{ address1: 'Flat 99' }] });
});

test('an order that was accepted before a reload is told when the customer then wants another one', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  await toPayment(shop);
  await payWithoutReply(shop);
  // The reload clears the page's memory, so word of the earlier order has to come from something
  // that outlives it.
  await shop.page.reload();
  await saveDelivery(shop);
  await deliverHere(shop, 'Temple Street');
  await review(shop);
  await pay(shop, 'Stripe');
  await expect(shop.page.getByText(/earlier order \d+ has already been placed/)).toBeVisible();
});

test('a second tab cannot take the cart below the least order after the review', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, async (opened) => {
    await asCustomer(opened);
    // The shop's settings come back empty, which leaves the least quantity to the value stored
    // below.
    await opened.answer('STORE_SETTING_GET_ALL', { success: 1, result: { data: [{}] } });
  });
  await shop.storage.set({ min_order_qty: '2' });
  await toPayment(shop);
  const other = await shop.page.context().newPage();
  // Same origin, hence the same localStorage as the checkout.
  await other.goto(shop.page.url().replace('checkout-new', 'cart'));
  await other.evaluate(() => {
    // This runs inside the browser and sees none of the test's variables. One piece makes the
    // subtotal equal to the cost, so the line is consistent and merely below the least quantity of
    // 2.
    const [line] = JSON.parse(localStorage.getItem('cart') ?? '[]') as Record<string, unknown>[];
    localStorage.setItem('cart', JSON.stringify([{ ...line, quantity: 1, sub_total: line['cost'] }]));
  });
  await other.close();
  // The second tab has run the shop as well, so the limit is set once more to be certain of it
  // when paying.
  await shop.storage.set({ min_order_qty: '2' });
  await pay(shop, 'Cash On Delivery');
  await expect(shop.page.getByText(/to order atleast/)).toBeVisible();
  await expectStep(shop, 'orderinfo');
});
