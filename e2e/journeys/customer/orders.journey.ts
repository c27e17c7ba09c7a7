/*
 * Follows orders after they are placed: the list, the details, cancelling, returning and
 * reviewing, in shops with different rules. Apart from the first test, which goes through a real
 * checkout, the tests send copies of the sample orders straight to the order service. Those orders
 * usually belong to a random customer, so tests that run side by side cannot change each other's
 * lists. layOrders returns the ids by system label, and the tests use these labels to pick an
 * order in the stage they need.
 */
import { sampleOrders } from '../../../services/order/sample-orders.ts';
import { readShops } from '../../../services/shops.ts';
import { endpoints } from '../../../src/app/core/endpoints/endpoint-table.ts';
import {
  addFirstAddress,
  deliverHere,
  expectConfirmed,
  expectStep,
  openCheckout,
  pay,
  register,
  review,
  saveDelivery,
} from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { expect, test, type OpenShop, type Shop } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

/** Gives a customer copies of the sample orders, and their ids by system label. */
async function layOrders({ name, page }: Shop, customer_id: number): Promise<Record<string, number>> {
  const shop = readShops().find((one) => one.name === name);
  if (!shop) throw new Error(`There is no shop ${name}`);
  // The parts of the table's entry are joined without a separator and follow the colon, where a
  // URL has its port.
  const url = `${shop.settings.environment.apiURL}:${endpoints.ORDER_UPDATION.join('')}`;
  const ids: Record<string, number> = {};
  for (const order of sampleOrders(shop)) {
    // customer_id stands after the spread, so it wins over one that the sample order may bring
    // along.
    const body = JSON.stringify({ domain_name: shop.domain, payload: { order_creation: { ...order, customer_id } } });
    // The request is made inside the page, which has to be open on the shop already. The function
    // runs in the browser and cannot see variables of the test, so the address and the body are
    // handed over as arguments. Each order is awaited before the next, and of two orders with one
    // label the later id would remain.
    ids[order.system_label] = await page.evaluate(
      async ([to, body]) => {
        const reply = await fetch(to, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body });
        return ((await reply.json()) as { result: { data: { id: number }[] } }).result.data[0].id;
      },
      [url, body],
    );
  }
  return ids;
}

/** Opens the list for a customer of this journey's own, so that no journey sees what another one cancels or reviews. */
async function openOrders(open: OpenShop, name: string) {
  // Gives ids from 1000000 upwards, for example 251000000 for a random 0.25, well clear of fixed
  // customers such as 101 and 999.
  const userid = 1e6 + Math.floor(Math.random() * 1e9);
  const shop = await open(name, '/my-orders', ({ storage }) =>
    storage.set({
      UserId: String(userid),
      UserName: 'Asha Raman',
      CustomerData: { type: 'individual customer', userid },
    }),
  );
  // The empty list shows that the page has loaded and that the new customer starts without orders.
  await expect(shop.page.getByText('Details not found.')).toBeVisible();
  const ids = await layOrders(shop, userid);
  // The list was read before the orders existed, so it takes a reload to show them.
  await shop.page.reload();
  return { shop, page: shop.page, ids, userid };
}

const rows = ({ page }: Shop) => page.locator('app-order-list tbody tr');
const steps = ({ page }: Shop) => page.getByRole('list', { name: 'Tracking' }).locator('b');
const amounts = ({ page }: Shop) => page.getByRole('table', { name: 'Order amounts' }).getByRole('row');

async function openOrder({ page }: Shop, id: number): Promise<void> {
  // Without exact, the link of order 120 would also answer to 12.
  await page.getByRole('link', { name: String(id), exact: true }).press('Enter');
  await expect(page.getByText(`Order# ${id}`)).toBeVisible();
}

test('an order just placed stands in the list with the amounts of its checkout @both', async ({ open }) => {
  const shop = await openCheckout(open, 'Salvinth');
  const { page } = shop;
  await register(shop);
  await expectStep(shop, 'delivery');
  await saveDelivery(shop);
  await addFirstAddress(shop);
  await deliverHere(shop);
  await review(shop);
  await expectStep(shop, 'payment');
  await shop.rest();
  // Takes the number at the end of each row: "Total ₹1,250.00" gives 1250. A row that does not end
  // in a number gives NaN.
  const figures = (texts: string[]) => texts.map((text) => Number(/[\d,.]+\s*$/.exec(text)?.[0].replaceAll(',', '')));
  // Read before paying, because the summary is gone once the order is confirmed.
  const shown = figures(await page.locator('app-order-summary app-amounts-table tr:visible').allInnerTexts());
  await pay(shop, 'Cash On Delivery');
  await expectConfirmed(shop);

  await shop.go('/my-orders');
  await expect(rows(shop)).toHaveCount(1);
  // The last row of the summary is the total, and the list has to show that same figure.
  await expect(rows(shop).getByRole('cell', { name: `₹${shown.at(-1)}`, exact: true })).toBeVisible();
  await rows(shop).getByRole('link').press('Enter');
  await expect(steps(shop)).toHaveText(['Order Confirmed']);
  await expect(page.locator('app-order-delivery')).toContainText('Asha Rao, Flat 7,');
  // filter(Boolean) takes out 0 and NaN, as the details leave out rows without an amount.
  expect(figures(await amounts(shop).allInnerTexts())).toEqual(shown.filter(Boolean));
});

test('Salvinth: pages are turned, a confirmed order is cancelled, a shipped one followed @both', async ({ open }) => {
  const { shop, page, ids } = await openOrders(open, 'salvinth');
  // Five rows here and three on the second page make eight sample orders in this shop.
  await expect(rows(shop)).toHaveCount(5);
  await page.getByRole('button', { name: 'Page 2' }).press('Enter');
  await expect(rows(shop)).toHaveCount(3);
  await page.getByRole('button', { name: 'Page 1' }).press('Enter');
  // it has to be readable under the pointer too
  await page.getByRole('button', { name: 'Page 1' }).hover();

  // Reaches the button by Tab, so the check for accessibility below sees it focused while the
  // pointer still rests on the page number.
  await tabTo(rows(shop).getByRole('button', { name: 'Cancel' }));
  await shop.expectAccessible();
  await page.keyboard.press('Enter');
  await expect(rows(shop).first()).toContainText('Cancelled');
  // No button is left on this page, so the cancelled order was the only one here that could be
  // cancelled.
  await expect(rows(shop).getByRole('button')).toHaveCount(0);
  // The button that had the focus has disappeared; the link in the same row takes the focus, so a
  // keyboard user keeps the place.
  await expect(rows(shop).first().getByRole('link')).toBeFocused();

  await openOrder(shop, ids['Shipped']);
  // The steps add up: a shipped order shows each stage it went through, not just the latest one.
  await expect(steps(shop)).toHaveText(['Order Confirmed', 'Being Prepared', 'Packed', 'On the Way']);
  await shop.go(`/my-order-details/${ids['Confirmed']}`);
  // Cancelling ends the track after the steps already reached, so "Being Prepared" does not
  // appear.
  await expect(steps(shop)).toHaveText(['Order Confirmed', 'Cancelled']);
});

test('Hestimor: an item is cancelled with a reason, a shipped one is refused, a return is asked @both', async ({
  open,
}) => {
  const { shop, page, ids, userid } = await openOrders(open, 'hestimor');
  const dialog = page.getByRole('dialog');
  const cancel = page.getByRole('button', { name: 'Cancel Item' });
  // These locators are looked up anew at each use, so they serve the cancel dialog and later the
  // return dialog.
  const [reason, ok] = [dialog.getByRole('combobox'), dialog.getByRole('button', { name: 'Ok' })];
  await rows(shop).first().getByRole('link', { name: 'Edit' }).press('Enter');
  await cancel.last().press('Enter');
  await ok.press('Enter');
  await expect(dialog.getByText('Please select the reason.')).toBeVisible();
  await expect(reason).toBeFocused();
  await shop.expectAccessible();
  // Works on the select because the refusal has focused it. One step down from the empty choice is
  // "Ordered by Mistake", the reason expected in the request below.
  await page.keyboard.press('ArrowDown');
  await ok.press('Enter');
  await expect(page.getByText('Your Order Has Been Cancelled Successfully')).toBeVisible();
  await expect(page.locator('app-order-item').last()).toContainText('Cancelled');
  // One of the two items is cancelled, so one button remains.
  await expect(cancel).toHaveCount(1);
  // The button that opened the dialog is gone with its item, so the focus moves to the heading.
  await expect(page.getByRole('heading', { name: 'Order Details' })).toBeFocused();
  // The list has one entry: the first Ok, without a reason, must have sent nothing.
  expect(shop.requests('UPDATE_CANCEL_ORDER')).toMatchObject([
    {
      extras: {
        find: { order_id: ids['Confirmed'], customer_id: userid, reason_for_cancellation: 'Ordered by Mistake' },
      },
    },
  ]);

  await shop.go(`/my-order-details/${ids['Shipped']}`);
  // The buttons are still offered for a shipped order; the refusal comes after Ok.
  await expect(cancel).toHaveCount(2);
  await cancel.first().press('Enter');
  // The reason given for the other order must not be carried over into this dialog.
  await expect(reason).toHaveValue('');
  await reason.selectOption('Others');
  await ok.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('This order can no longer be cancelled.');
  // After a refusal the dialog stays open and keeps the choice.
  await expect(reason).toHaveValue('Others');

  await shop.go(`/my-order-details/${ids['Delivered']}`);
  // Going to another order closes the dialog that the refusal left open.
  await expect(dialog).toBeHidden();
  await page.getByRole('button', { name: 'Return/Refund' }).press('Enter');
  // Pressed without a reason, Ok must leave the return dialog open.
  await ok.press('Enter');
  await expect(dialog.getByLabel('Reason For Return')).toBeVisible();
});

test('a failed load is not "not found", and a late cancellation says nothing over another order', async ({ open }) => {
  const { shop, page, ids } = await openOrders(open, 'hestimor');
  await expect(rows(shop)).toHaveCount(5);
  // The details and the list both read from GETALL_ORDERS, so the same failure is tried on both
  // pages.
  for (const url of [`/my-order-details/${ids['Shipped']}`, '/my-orders']) {
    await shop.fail('GETALL_ORDERS');
    await shop.go(url);
    await expect(page.locator('app-nothing-yet')).toContainText('could not be loaded');
    await shop.expectAccessible();
    // Restored before "Try again" is pressed, so the button itself has to bring the orders back
    // without a reload.
    shop.restore('GETALL_ORDERS');
    await page.locator('app-nothing-yet').getByRole('button', { name: 'Try again' }).press('Enter');
    await expect(page.locator('app-order-status').first()).toBeVisible();
  }

  await openOrder(shop, ids['Confirmed']);
  await page.getByRole('button', { name: 'Cancel Item' }).first().click();
  await page.getByLabel('Reason For Cancellation').selectOption('Others');
  // One second is long enough to open another order before the answer arrives.
  await shop.delay('UPDATE_CANCEL_ORDER', 1000);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await shop.go(`/my-order-details/${ids['Shipped']}`);
  // The late answer has to come in first, because count() below reads the page at once and does
  // not wait.
  await shop.rest();
  expect(shop.requests('UPDATE_CANCEL_ORDER')).toHaveLength(1);
  expect(await page.getByText('Cancelled Successfully').count()).toBe(0);
});

test('Kestrune: a review is written and then edited', async ({ open }) => {
  const { shop, page, ids } = await openOrders(open, 'kestrune');
  const write = page.getByRole('link', { name: 'Write review' }).last();
  const [submit, words] = [
    page.getByRole('button', { name: 'Submit', exact: true }),
    page.getByLabel('Add a written review'),
  ];
  const thanks = page.getByText('Thanks for the rating');
  await openOrder(shop, ids['Shipped']);
  await write.press('Enter');
  await expect(page.locator('app-review-form').getByLabel('Name')).toHaveValue('Asha Raman');
  await words.fill('Light, and not sticky.');
  await submit.press('Enter');
  await expect(page.getByText('Rating required.')).toBeVisible();
  await expect(page.getByRole('radio', { name: '1 star' })).toBeFocused();
  await shop.expectAccessible();
  // The refusal focused the first star. Three presses of the arrow lead from 1 to 4, the rating
  // expected in the request at the end.
  for (let star = 1; star < 4; star++) await page.keyboard.press('ArrowRight');
  await submit.press('Enter');
  await expect(thanks).toBeVisible();
  await page.reload();
  // Waits for the loaded page before the thanks are counted. They must be gone, or the thanks
  // after the edit would prove nothing.
  await expect(write).toBeVisible();
  expect(await thanks.count()).toBe(0);

  await write.press('Enter');
  // The form opens with what was saved, although the link still reads "Write review".
  await expect(page.getByRole('radio', { name: '4 stars' })).toBeChecked();
  await expect(words).toHaveValue('Light, and not sticky.');
  await words.fill('Still good after a month.');
  await submit.press('Enter');
  await expect(thanks).toBeVisible();
  // Still one: the second Submit has to go out as an edit and not as another review.
  expect(shop.requests('ADDREVIEW')).toHaveLength(1);
  expect(shop.requests('EDITREVIEW')).toMatchObject([
    {
      payload: {
        add_review: { rating: 4, comments: 'Still good after a month.', order_number: String(ids['Shipped']) },
      },
    },
  ]);
});

test('Tovrin: applications are listed by stage, and the strip shows how far one has come @both', async ({ open }) => {
  const { shop, page } = await openOrders(open, 'tovrin');
  // Opens the application by its stage, as the rows of this shop are told apart by it.
  await rows(shop).filter({ hasText: 'HR Interview' }).getByRole('link').press('Enter');
  const strip = page.getByRole('list', { name: 'Selection Process:' });
  await expect(strip.locator('[aria-current]')).toHaveText('HR Interview');
  await expect(strip.locator('.reached')).toHaveCount(4);
  await expect(strip.getByRole('listitem').last()).toHaveText('Employee On-Boarding');
  // In the project called wide the heading must be missing; in another one it stands there once.
  await expect(page.getByRole('heading', { name: 'Order Summary' })).toHaveCount(
    test.info().project.name === 'wide' ? 0 : 1,
  );
});

test("Yarrowin's pick-up, Belquist's sign and Quirrel's customised details", async ({ open }) => {
  // The three shops are opened one after the other, each with a customer and orders of its own.
  const yarrowin = await openOrders(open, 'yarrowin');
  await openOrder(yarrowin.shop, yarrowin.ids['Order Ready for Pickup']);
  await expect(yarrowin.page.locator('app-order-delivery p')).toHaveText(['PickUp In Store']);

  const belquist = await openOrders(open, 'belquist');
  // \s also matches a no-break space, which may stand between the currency and the figure.
  await expect(rows(belquist.shop).first()).toContainText(/SR\s\d/);
  await openOrder(belquist.shop, belquist.ids['Shipped']);
  await expect(belquist.page.locator('app-order-item').first()).toContainText(/SR\s\d/);
  await expect(belquist.page.locator('app-order-view')).not.toContainText('₹');

  const { shop, page, ids } = await openOrders(open, 'quirrel');
  await openOrder(shop, ids['Shipped']);
  await page.getByRole('button', { name: 'Customized details' }).press('Enter');
  // An array asks for these entries in this order and for no others.
  await expect(page.getByRole('dialog').getByRole('listitem')).toHaveText([
    'Beans Poriyal',
    'Avial',
    'Stir-Fried Okra',
    'Rasam',
    'Payasam(Rs.30)',
  ]);
});

test("a guest signs in and arrives at the order of the URL, but sees nobody else's", async ({ open }) => {
  const shop = await open('elstoven', '/my-orders');
  const { page } = shop;
  await expect(page).toHaveURL(/login-new\?url=%2Fmy-orders$/);
  // Customer 101 is the one who signs in below; 999 stands for somebody else. Both get their
  // orders while nobody is signed in.
  const [own, foreign] = [await layOrders(shop, 101), await layOrders(shop, 999)];
  await shop.go(`/my-order-details/${own['Shipped']}`);
  await expect(page).toHaveURL(/login-new\?url=%2Fmy-order-details/);
  // A guest is sent to sign in before any orders are asked for.
  expect(shop.requests('GETALL_ORDERS')).toEqual([]);
  await signInByPassword(shop, 'customer@example.com');
  await expect(page.getByText(`Order# ${own['Shipped']}`)).toBeVisible();

  await shop.go(`/my-order-details/${foreign['Shipped']}`);
  // Somebody else's order reads the same as one that does not exist, so the page does not reveal
  // that there is one.
  await expect(page.getByText('Details not found.')).toBeVisible();
  await expect(steps(shop)).toHaveCount(0);
});
