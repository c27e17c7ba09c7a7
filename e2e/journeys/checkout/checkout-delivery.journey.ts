/*
 * Chooses when and where an order is handed over, and follows that choice into the discount, the
 * charges and the order that is sent. Opening hours are tested with a fixed clock, which the tests
 * move between saving the delivery and paying, because a time that was fine when chosen may have
 * passed by then. Slow, failing or replaced answers show which discount finally counts. Amounts
 * are read from the summary table once requests have come to rest, since charges and discounts
 * arrive later than the page.
 */
import {
  addFirstAddress,
  asCustomer,
  dateIn,
  deliverHere,
  expectStep,
  lineOf,
  openCheckout,
  pay,
  register,
  review,
  saveDelivery,
  step,
} from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { expect, test, type Shop } from '../../shop.ts';

/**
 * The same sentence appears in the delivery form and, when paying is refused, as an alert of the
 * page.
 */
const closed = "Sorry we can't deliver food now. Please choose some other time.";
/** A window that runs past midnight admits nobody, at any hour. */
const neverOpen = {
  success: 1,
  result: { data: [{ delivery_acceptance_timing: [{ from: '11:00 PM', to: '01:00 AM' }] }] },
};

/**
 * The label matches as a substring, so "Total" finds the subtotal row too.
 */
const row = ({ page }: Shop, label: string) => page.getByRole('row', { name: label });
/**
 * Takes the last matching row and its last cell, then strips what is neither digit nor dot:
 * "₹1,234.50" becomes 1234.5. A minus sign is lost as well.
 */
const amountIn = async (shop: Shop, label: string) =>
  Number((await row(shop, label).last().getByRole('cell').last().innerText()).replace(/[^\d.]/g, ''));

async function payOffline(shop: Shop, method: string): Promise<void> {
  await pay(shop, method);
  // Focus on the heading shows that a keyboard or screen reader user is brought to the
  // confirmation.
  await expect(shop.page.getByRole('heading', { name: 'We have received your Order' })).toBeFocused();
  await expect(shop.page.getByText(`Payment Method : ${method}`)).toBeVisible();
}

test("Moribel: tomorrow's slot with its discount is paid on delivery, and a reload keeps a new cart @both", async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Moribel');
  const { page } = shop;
  const form = step(shop, 'delivery');
  await register(shop);
  await expectStep(shop, 'delivery');
  await tabTo(form.getByRole('button', { name: 'SAVE' }));
  await page.keyboard.press('Enter');
  // Saving an empty form puts the focus on the first field that lacks a value.
  await expect(form.getByLabel('Restaurant')).toBeFocused();
  await expect(form.getByText(/^Please select/)).toHaveText([/the Restaurant/, /preferred timings/]);
  // Works on the focused Restaurant list and moves it to its next entry, so the focus checked
  // above is a precondition.
  await page.keyboard.press('ArrowDown');
  await form.getByLabel('Preferred Delivery Timings').selectOption('Later');
  await form.getByLabel('Preferred Date to deliver the Food (Upto 7 days)').fill(dateIn(7));
  await expect(form.getByText('Sorry, Slots not available for the day')).toBeVisible();
  await form.getByLabel('Preferred Date').fill(dateIn(1));
  await form.getByRole('button', { name: 'SAVE' }).press('Enter');
  await expect(form.getByText('Please select your preferred Time to deliver Food.')).toBeVisible();
  await shop.expectAccessible();
  await form.getByLabel('Preferred Time').selectOption('11:30 am');
  await form.getByRole('button', { name: 'SAVE' }).press('Enter');
  await expect(form).toContainText(`delivered from Moribel Tazzolo Ferrowick on ${dateIn(1)} at 11:30 am`);
  await expect(page.getByText('You save 5% by ordering a day ahead.')).toBeVisible();
  // The time goes out in another form than it is shown, "11:30 am" as "11:30:AM". A single request
  // is expected, so the refused attempts to save must not have asked for a discount.
  expect(shop.requests('GET_DISCOUNTS')).toMatchObject([
    { extras: { details: { deliver_date: dateIn(1), deliver_time: '11:30:AM' } } },
  ]);
  expect(await shop.storage.record('deliveryInfo')).toMatchObject({ outlet_id: 1, enabled: true, distance: 15 });

  await addFirstAddress(shop);
  await deliverHere(shop);
  await review(shop);
  // The total is compared with the confirmation further down, so it must not be read while an
  // amount is still on its way.
  await shop.rest();
  const total = await amountIn(shop, 'Total');
  await payOffline(shop, 'Cash On Delivery');
  await expect(page.getByRole('region', { name: 'Delivery Details' })).toContainText(/Asha Rao.*Flat 7.*5 Beach Road/);
  // 5 % of ₹698 is ₹34.90.
  await expect(row(shop, 'Time based discount')).toContainText('- ₹34.90');
  expect(await amountIn(shop, 'Total')).toBe(total);
  expect(shop.requests('ORDER_UPDATION').at(-1)?.payload).toMatchObject({
    order: { system_label: 'Confirmed', delivery: { delivery_date: dateIn(1), delivery_time: '11:30 am' } },
  });
  expect(await shop.storage.record('cart')).toEqual([]);
  expect([await shop.storage.text('deliveryInfo'), await shop.session.text('orderID')]).toEqual([null, null]);

  // A new cart filled after the order: the reload shows the confirmation again, but must not clear
  // up a second time and take this cart or the session with it.
  await shop.storage.set({ cart: [lineOf('Moribel')] });
  const session = await shop.storage.text('session_id');
  await page.reload();
  await expect(page.getByText(/Your Order Number is \d+\./)).toBeVisible();
  expect(await shop.storage.record('cart')).toHaveLength(1);
  expect(await shop.storage.text('session_id')).toBe(session);
});

test('Kestrune: a change to pick-up drops address and charge, and is paid in the store', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  await saveDelivery(shop);
  await deliverHere(shop);
  await expect(row(shop, 'Delivery Charges')).toBeVisible();
  await step(shop, 'delivery').getByRole('button', { name: 'CHANGE' }).press('Enter');
  await expectStep(shop, 'delivery');
  await saveDelivery(shop, { pickUp: true });
  // A pick-up needs no address, so the step disappears, and the charge and payment on delivery go
  // with it.
  await expect(step(shop, 'shipping')).toHaveCount(0);
  await expect(row(shop, 'Delivery Charges')).toBeHidden();
  await review(shop);
  await expect(step(shop, 'payment').getByRole('radio', { name: 'Cash On Delivery' })).toHaveCount(0);
  await payOffline(shop, 'Pay In Store');
  const details = shop.page.getByRole('region', { name: 'Delivery Details' });
  // Anchored at both ends, so an address left over after the delivery type would fail the match.
  await expect(details).toHaveText(/^Delivery Details\s*Delivery Type - PickUp In Store$/);
  await expect(row(shop, 'Delivery Charge')).toBeHidden();
});

test('Gremtoll: a closed kitchen refuses "Now", and the discount of a former choice does not come late', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Gremtoll', undefined, async (opening) => {
    await asCustomer(opening);
    // A fixed time freezes what Date reports while timers keep running, so the page still works
    // normally at four o'clock.
    await opening.page.clock.setFixedTime(new Date(`${dateIn(0)}T16:00`));
  });
  const form = step(shop, 'delivery');
  await form.getByLabel('Preferred Delivery Timings').selectOption('Now');
  await form.getByRole('button', { name: 'SAVE' }).click();
  await expect(form.getByText(closed)).toBeVisible();
  await shop.delay('GET_DISCOUNTS', 2500);
  await saveDelivery(shop, { tomorrow: true });
  // The first look-up must be under way before the choice changes; otherwise there would be no
  // late answer to ignore.
  await expect.poll(() => shop.requests('GET_DISCOUNTS')).toHaveLength(1);
  await form.getByRole('button', { name: 'CHANGE' }).click();
  shop.restore('GET_DISCOUNTS');
  await form.getByLabel('Preferred Date').fill(dateIn(0));
  await form.getByLabel('Preferred Time').selectOption('06:30 pm');
  await form.getByRole('button', { name: 'SAVE' }).click();
  // Gives the delayed answer time to arrive, as the check for a missing discount would prove
  // nothing before that.
  await shop.rest();
  // From 16:00 to 18:30 is 2.5 hours.
  expect(shop.requests('GET_DISCOUNTS').at(-1)?.extras).toMatchObject({ details: { hours: 2.5 } });
  await expect(shop.page.getByText('You save')).toBeHidden();
});

test('Gremtoll: a discount whose look-up has failed is asked for again, for the moment of the choice', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Gremtoll', undefined, asCustomer);
  const asked = () => shop.requests('GET_DISCOUNTS').map(({ extras }) => extras);
  await shop.fail('GET_DISCOUNTS');
  await saveDelivery(shop, { tomorrow: true });
  await deliverHere(shop);
  await shop.rest();
  // Read while the look-up has failed, so this total is without the discount.
  const [before, [first]] = [await amountIn(shop, 'Total'), asked()];
  shop.restore('GET_DISCOUNTS');
  await review(shop);
  await payOffline(shop, 'Cash On Delivery');
  await expect(row(shop, 'Time based discount')).toContainText('- ₹25');
  // The discount is ₹25, and asking for a drop of more than 20 leaves room for small differences
  // elsewhere in the sum.
  expect(await amountIn(shop, 'Total')).toBeLessThan(before - 20);
  // Two requests with equal details: the second repeats the moment at which the customer chose,
  // not the later one at which it is sent.
  expect(asked()).toEqual([first, first]);
});

for (const [name, soonest] of [
  ['Gremtoll', 'Now'],
  ['Belquist', 'Express Delivery 90 Mins'],
] as const) {
  test(`${name}: "${soonest}" is judged when it is paid, and is ordered for that time`, async ({ open }) => {
    const at = (time: string, day = 0) => new Date(`${dateIn(day)}T${time}`);
    const shop = await openCheckout(open, name, [lineOf(name, 20)], async (opening) => {
      await asCustomer(opening);
      // Open at 15:20, closed at 16:10: the choice is accepted first and refused when it comes to
      // paying.
      await opening.page.clock.setFixedTime(at('15:20'));
    });
    const form = step(shop, 'delivery');
    await form.getByLabel('Restaurant').selectOption({ index: 1 });
    await form.getByLabel('Preferred Delivery Timings').selectOption(soonest);
    await form.getByRole('button', { name: 'SAVE' }).click();
    await deliverHere(shop);
    await review(shop);
    await shop.page.clock.setFixedTime(at('16:10'));
    await pay(shop, 'Cash On Delivery');
    await expect(shop.page.getByRole('alert').getByText(closed)).toBeVisible();
    await expectStep(shop, 'delivery');
    // Saving the same choice again must be refused by the form too, now that the kitchen is
    // closed.
    await form.getByRole('button', { name: 'SAVE' }).click();
    await expect(form.getByText(closed)).toBeVisible();

    await shop.page.clock.setFixedTime(at('11:40', 1));
    // Leaves the choice and returns to it, so that it is made anew on the next day.
    await form.getByLabel('Preferred Delivery Timings').selectOption({ index: 0 });
    await form.getByLabel('Preferred Delivery Timings').selectOption(soonest);
    await form.getByRole('button', { name: 'SAVE' }).click();
    // Paying 25 minutes after saving tells the two moments apart: the order must say 12:05 and not
    // 11:40.
    await shop.page.clock.setFixedTime(at('12:05', 1));
    await payOffline(shop, 'Cash On Delivery');
    const order = shop.requests('ORDER_UPDATION').at(-1)?.payload?.['order'];
    // The last two characters of dateIn are the day, so 2030-05-07 looks for "07", a year of four
    // digits and 12:05. The express choice, too, carries the time of payment without 90 minutes
    // added.
    expect(order).toMatchObject({
      delivery: {
        delivery_preferred_time: soonest,
        delivery_date: expect.stringMatching(new RegExp(`${dateIn(1).slice(-2)} \\d{4} 12:05`)) as unknown,
        delivery_time: expect.stringContaining('12:05') as unknown,
      },
    });
  });
}

test('Quirrel: a location that was typed is served by its zipcode, and a time that needs notice is judged when it is paid', async ({
  open,
}) => {
  // The zipcode stands in the text alone, so the delivery depends on its being found there.
  const typed = { id: 1, first_name: 'Asha', phone_number: '9876543210', entire_location: 'Rose Garden, 600028' };
  const cart = [{ id: 1, package_name: 'Lunch', package_quantity: 2, package_total: 300 }];
  const shop = await openCheckout(open, 'Quirrel', cart, async (opening) => {
    await asCustomer(opening);
    await opening.page.clock.setFixedTime(new Date(`${dateIn(0)}T11:20`));
    await opening.answer('GET_CUSTOMER_ADDRESSES', { success: 1, result: { data: [typed] } });
  });
  const form = step(shop, 'delivery');
  await form.getByLabel('Restaurant').selectOption({ index: 1 });
  await form.getByLabel('Preferred Delivery Timings').selectOption('Later');
  // Seventy minutes ahead at 11:20, which is notice enough; at 11:45 the 45 minutes that remain
  // are not.
  await form.getByLabel('Preferred Time').selectOption('12:30 PM');
  await form.getByRole('button', { name: 'SAVE' }).click();
  await deliverHere(shop, 'Rose Garden');
  await review(shop);
  await shop.page.clock.setFixedTime(new Date(`${dateIn(0)}T11:45`));
  await pay(shop, 'Cash On Delivery');
  await expect(shop.page.getByRole('alert').getByText(closed)).toBeVisible();
  await expectStep(shop, 'delivery');
  // The slot that has become too near leaves the list, and the choice falls back to empty instead
  // of slipping to the evening by itself.
  await expect(form.getByLabel('Preferred Time').getByRole('option')).toHaveText(['Select Preferred Time', '07:30 PM']);
  await expect(form.getByLabel('Preferred Time')).toHaveValue('');
  await form.getByRole('button', { name: 'SAVE' }).click();
  await expect(form.getByText('Please select your preferred Time to deliver Food.')).toBeVisible();

  await form.getByLabel('Preferred Time').selectOption('07:30 PM');
  await form.getByRole('button', { name: 'SAVE' }).click();
  // The night passes between saving and paying, so the stored date now lies in the past.
  await shop.page.clock.setFixedTime(new Date(`${dateIn(1)}T09:00`));
  await pay(shop);
  const date = form.getByLabel('Preferred Date');
  // The clock now stands at dateIn(1), so that is the page's today, and the latest date,
  // dateIn(7), is six days after it.
  await expect(date).toHaveValue(dateIn(1));
  await expect(date).toHaveAttribute('max', dateIn(7));
  await date.fill('');
  await form.getByRole('button', { name: 'SAVE' }).click();
  await expect(form.getByText('Please select your preferred Date to deliver Food.')).toBeVisible();
});

test('Yarrowin: CONTINUE asks again for what could not be read, and says why it refuses', async ({ open }) => {
  const outlets = [1, 2].map((id) => ({ id, name: `Works ${id}` }));
  const shop = await openCheckout(open, 'Yarrowin', undefined, async (opening) => {
    await asCustomer(opening);
    // Fails from the first load on, so the form opens without knowing the opening hours.
    await opening.fail('ACCEPTANCE_TIMINGS');
    await opening.answer('GET_OUTLETS', { success: 1, result: { data: outlets } });
  });
  const form = step(shop, 'delivery');
  const press = () => form.getByRole('button', { name: 'CONTINUE' }).click();
  await form.getByRole('radio', { name: 'Pickup' }).check();
  await press();
  await expect(shop.page.getByRole('alert')).toHaveText('Something bad happened; Please try again!');
  shop.restore('ACCEPTANCE_TIMINGS');
  // No reload in between: the press itself has to ask for the timings again. The complaint about
  // the restaurant shows that they have arrived, as the check has moved on to the next point.
  await press();
  await expect(form.getByText('Please select the Restaurant')).toBeVisible();
  await form.getByLabel('Restaurant').selectOption('Works 2');
  await press();
  await expect(form).toContainText('Once the package is ready ,we will notify you for the pick up');
  // The customer was not asked for a time, yet "Now" is stored, and the outlet is the second one
  // as chosen.
  expect(await shop.storage.record('deliveryInfo')).toMatchObject({ delivery_preferred_time: 'Now', outlet_id: 2 });
  expect(shop.requests('GET_DISCOUNTS')).toEqual([]);

  shop.restore('GET_OUTLETS');
  await shop.answer('ACCEPTANCE_TIMINGS', neverOpen);
  // Starts the page afresh so that it reads the replaced timings, under which no hour is open.
  await shop.page.reload();
  await press();
  await expect(form.getByRole('alert')).toHaveText(closed);
});
