/*
 * Tests the order list, the order details and the reviews against a simulated shop service with
 * canned answers. The helpers sign in a customer, collect the alerts and build a page state, so
 * that a test can compare what was sent, what is shown and what the customer was told. Many cases
 * are about timing: replies that come late, in the wrong order or not at all. Replies can be held
 * back by hand to fix that order.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService, AlertType } from '../../core/messages/alert.service';
import { unknownReason } from '../../core/requests/failure.service';
import { DayPipe } from '../../core/shop/dates';
import { ShopTitle } from '../../core/shop/shop-settings';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { StoredOrder } from '../../order/placed/stored-order';
import { StoredOrders } from '../../order/placed/stored-orders';
import { OrderAmountsComponent } from './details/order-amounts.component';
import { ItemRequests } from './details/item-requests';
import { OrderDeliveryComponent } from './details/order-delivery.component';
import { OrderDetailsPage } from './details/order-details-page';
import { trackingOf } from './details/tracking';
import { MyOrdersPage } from './list/my-orders-page';
import { ReviewPage } from './review/review-page';

/**
 * The total is 12 whatever rows are given. With 5 to a page that makes three pages, enough for the
 * tests that turn to page 2 or 3.
 */
const found = (...data: unknown[]) => ({ success: 1, result: { data, total_count: 12 } });
/**
 * Belongs to customer 101, the one asCustomer signs in. Fields in more override the defaults.
 */
const order = (id: number, more = {}) => ({
  id,
  customer_id: 101,
  status: 'Placed',
  system_label: 'Confirmed',
  ...more,
});

/**
 * A reply that comes when the test calls arrive. The promise runs its function at once, so arrive
 * is already the real resolver when it is returned.
 */
function later() {
  let arrive: (reply: object) => void = () => undefined;
  const reply = new Promise<object>((resolve) => (arrive = resolve));
  return { reply, arrive };
}

/**
 * Signs in customer 101 and collects alerts as pairs of type and text. Alerts without a message
 * are skipped, so they do not count in the comparisons.
 */
function asCustomer(title: ShopTitle = 'Salvinth') {
  const services = openShop(title);
  localStorage.setItem('UserId', '101');
  localStorage.setItem('CustomerData', JSON.stringify({ userid: 101 }));
  const alerts: unknown[] = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ type, message }) => message && alerts.push([type, message]));
  return { services, alerts };
}

/**
 * The page classes call inject() while they are built, which needs an injection context. Waiting
 * for the replies lets the loads started by the constructor finish first.
 */
async function opened<Page>(page: new () => Page): Promise<Page> {
  const made = TestBed.runInInjectionContext(() => new page());
  await replies();
  return made;
}

describe('the list', () => {
  it('shows only the rows of the current page, and stays as it was after a failure', async () => {
    const { services, alerts } = asCustomer();
    // Only order 9 may remain: the null row and the row of customer 102 are dropped.
    services.answer('GETALL_ORDERS', found(order(9), null, order(8, { customer_id: 102 })));
    const { orders } = await opened(MyOrdersPage);
    const shown = () => [orders.page(), orders.data()?.map(({ id }) => id)];
    expect(shown()).toEqual([1, [9]]);

    const second = later();
    services.answer('GETALL_ORDERS', () => second.reply);
    void orders.load(2);
    // The page number changes at once and the old rows go, before any reply has come.
    expect(shown()).toEqual([2, undefined]);
    await replies();
    services.answer('GETALL_ORDERS', found(order(1)));
    await orders.load(3);
    // The reply for page 2 comes after page 3 has been loaded and must not replace it.
    second.arrive(found(order(5)));
    await replies();
    expect(shown()).toEqual([3, [1]]);

    // The failed turn to page 1 has to bring back both the number 3 and its rows.
    services.fail('GETALL_ORDERS');
    await orders.load(1);
    expect(shown()).toEqual([3, [1]]);
    expect(alerts).toEqual([[AlertType.Error, unknownReason]]);
  });

  it('cancels an order once, even if the customer turns the page meanwhile', async () => {
    const { services } = asCustomer();
    const statuses = later();
    // Held back, so both presses and the turn of the page happen while the first cancellation
    // waits for its status.
    services.answer('GET_ORDERSTATUS', () => statuses.reply);
    const page = await opened(MyOrdersPage);
    const pressed = order(9, { shipping: { shipping_carrier: { shipping_carrier_name: 'Post' } } });
    const presses = [page.cancelOrder(pressed), page.cancelOrder(pressed)];
    await page.orders.load(2);
    // The label is in small letters here and is still found. The shop's own name, "Called off",
    // becomes the new status, while the system label sent is fixed.
    statuses.arrive(found({ id: 1, system_label: 'cancelled', custom_label: 'Called off' }));
    await Promise.all(presses);
    expect(services.sentTo('UPDATE_ORDER')).toMatchObject([
      {
        extras: { find: { id: 9 } },
        payload: {
          new_value: { status: 'Called off', system_label: 'Cancelled' },
          old_value: { status: 'Placed', system_label: 'Confirmed' },
          shipping_carrier: 'Post',
        },
      },
    ]);
    // The third request is the reload after the cancellation, following those for the opening and
    // for the turn of the page. It must ask for page 2, where the customer is now.
    expect(services.sentTo('GETALL_ORDERS')[2].extras?.paginationDetails).toEqual({ limit: 5, pageSize: 2 });
  });

  it('shows an alert when the shop has no such status, or refuses the cancellation', async () => {
    const { services, alerts } = asCustomer();
    const page = await opened(MyOrdersPage);
    // No status has been set up yet, so this cancellation ends before an update is sent.
    await page.cancelOrder(order(9));
    expect(services.sentTo('UPDATE_ORDER')).toEqual([]);
    services.answer('GET_ORDERSTATUS', found({ id: 1, system_label: 'Cancelled', custom_label: 'Cancelled' }));
    // The refusal carries a message, and the customer sees that instead of the general text.
    services.answer('UPDATE_ORDER', { success: 0, message: 'Too late' });
    await page.cancelOrder(order(9));
    expect(alerts).toEqual([
      [AlertType.Error, unknownReason],
      [AlertType.Error, 'Too late'],
    ]);
  });

  // Each row gives the outcome, the label the order has afterwards and the alerts expected. A
  // cancelled order needs none, since the customer got what was asked for.
  it.each([
    ['was cancelled all the same', 'Cancelled', []],
    ['has been shipped meanwhile', 'Shipped', [[AlertType.Error, unknownReason]]],
  ])('shows what became of an order whose cancellation had no reply: it %s', async (_, system_label, told) => {
    const { services, alerts } = asCustomer();
    services.answer('GETALL_ORDERS', found(order(9)));
    services.answer('GET_ORDERSTATUS', found({ id: 1, system_label: 'Cancelled' }));
    const page = await opened(MyOrdersPage);
    // Changed after the opening, so it answers both the reading back of the order and the reload
    // of the list.
    services.answer('GETALL_ORDERS', found(order(9, { system_label })));
    services.fail('UPDATE_ORDER');
    await page.cancelOrder(order(9));
    expect([page.orders.data()?.[0].system_label, alerts]).toEqual([system_label, told]);
  });
});

describe('an order', () => {
  it('has an item cancelled, also when the reply to that was lost', async () => {
    // The order view normally provides these two; without it the test has to.
    TestBed.configureTestingModule({ providers: [ItemRequests, OrderDetailsPage] });
    const { services, alerts } = asCustomer('Hestimor');
    vi.spyOn(window, 'scrollTo').mockReturnValue();
    const [page, items] = [TestBed.inject(OrderDetailsPage), TestBed.inject(ItemRequests)];
    await replies();
    // Set after the replies, so the load started by the constructor cannot overwrite these values.
    page.id.set('9');
    page.order.set(order(9));
    const product = { product_id: 7, product_name: 'Serum' };
    services.answer('GETALL_ORDERS', found(order(9, { product_details: { products: [product] } })));
    services.fail('UPDATE_CANCEL_ORDER');
    items.orderCancel(7);
    // The order read back still has the item uncancelled, so the lost reply counts as a failure
    // and cancelling() stays true for another try.
    expect([await items.cancelOrder(), items.cancelling()]).toEqual([false, true]);
    const cancelled = { ...product, is_cancelled: true };
    services.answer('GETALL_ORDERS', found(order(9, { product_details: { products: [cancelled] } })));
    // The update has been given no new answer. The item now reads as cancelled, and that is enough
    // for success.
    expect([await items.cancelOrder(), items.cancelling()]).toEqual([true, false]);
    expect(alerts).toEqual([
      [AlertType.Error, unknownReason],
      [AlertType.Success, 'Your Order Has Been Cancelled Successfully'],
    ]);
  });

  it("is not shown when the service answers with another customer's", async () => {
    asCustomer().services.answer('GETALL_ORDERS', found(order(9, { customer_id: 102 })));
    // The request itself succeeds, so the result is ok without data rather than a failure.
    expect(await TestBed.inject(StoredOrders).ownById('9', 'quiet')).toMatchObject({ ok: true, data: undefined });
  });

  // Out of order on purpose. Sequences 1 and 3 belong to the checkout and are left out, and the
  // rest must come sorted.
  const status_history = [6, 1, 4, 3, 5].map((sequence) => ({ sequence, custom_status: `Step ${sequence}` }));
  // The given fields replace those of an order with a full history. A cancelled order shows its
  // status instead of the history, whether the status or the system label says so. In the last
  // case only the second delivery has a history, and just the first is looked at.
  it.each<[StoredOrder, string[]]>([
    [{}, ['Step 4', 'Step 5', 'Step 6']],
    [{ status: 'CANCELLED' }, ['CANCELLED']],
    [{ status: 'Called off', system_label: 'Cancelled' }, ['Called off']],
    [{ shipping: { deliveries: [{}, { status_history }] } }, []],
  ])('%j has its steps', (more, steps) => {
    const tracked = trackingOf({ shipping: { deliveries: [{ status_history }] }, ...more });
    expect(tracked.map(({ label }) => label)).toEqual(['Order Confirmed', ...steps]);
  });

  // A text that is no date, or no value, gives an empty text rather than an error.
  it.each([
    ['2026-09-05', '05 Sep, 2026'],
    ['soon', ''],
    [undefined, ''],
  ])('of %s is dated "%s"', (moment, day) => expect(new DayPipe().transform(moment)).toBe(day));

  const off = { discount_display: 'Offer', discount_amount: 12 };
  // Each row has a shop, a screen width, amounts that override the defaults, the rows expected
  // between the first and the last, and sometimes another total with tax. A tax of 10.80 is the
  // difference of the derived totals, 293 - 282.2, and replaces the stored 18 in Hestimor and
  // Yarrowin. With a total of 282.2 the difference is 0: Yarrowin then shows "Inclusive" on a
  // narrow screen and no tax row on a wide one.
  it.each<[ShopTitle, string, object, string[], number?]>([
    [
      'Belquist',
      'wide',
      { ...off, shipping_cost: 3 * 33.3 },
      ['Delivery ChargeSR 99.90', 'Offer- SR 12.00', 'TaxSR 0'],
    ],
    ['Moribel', 'wide', { packing_cost: 5, handling_display: 'Box' }, ['Box₹ 5', 'Tax₹ 0']],
    ['Hestimor', 'wide', { ...off, tax: 18 }, ['Offer- ₹12.00', 'Tax₹ 10.80']],
    ['Salvinth', 'wide', off, ['Discount(-)₹12.00', 'Tax₹ 0']],
    ['Vospery', 'wide', {}, ['Discount(-)₹0.00', 'Tax₹ 10.80']],
    ['Vindrakol', 'wide', {}, []],
    ['Vindrakol', 'wide', { tax: 176.4 }, ['Tax₹ 176.40']],
    ['Yarrowin', 'narrow', { tax: 18 }, ['Tax₹ 10.80']],
    ['Yarrowin', 'wide', { tax: 18 }, ['Tax₹ 10.80']],
    ['Yarrowin', 'narrow', { tax: 18 }, ['TaxInclusive'], 282.2],
    ['Yarrowin', 'wide', { tax: 18 }, [], 282.2],
  ])('of %s on a %s screen has its amounts (%j)', async (title, screens, amounts, between, total_inc_tax = 293) => {
    openShop(title);
    const fixture = TestBed.createComponent(OrderAmountsComponent);
    fixture.componentRef.setInput('order', {
      order_review: {
        order_summary: { sub_total: 99, tax: 0, discount_amount: 0, order_total_amount: 99, ...amounts },
        derived_cost: { total_ex_tax: 282.2, total_inc_tax },
      },
    });
    await fixture.whenStable();
    // Rows for both widths are in the document, so the test leaves out those of the other width by
    // their class.
    const hidden = screens === 'wide' ? '.mobile-only' : '.desktop-only';
    const rows = [...(fixture.nativeElement as HTMLElement).querySelectorAll(`tr:not(${hidden})`)];
    // The first and last rows are cut off, as they are not under test. Every kind of white space,
    // no-break spaces included, becomes a plain blank for the comparison.
    expect(rows.slice(1, -1).map((row) => row.textContent.replace(/\s/g, ' '))).toEqual(between);
    // An order without a review has no amounts, and no currency sign may be left from the order
    // before.
    fixture.componentRef.setInput('order', {});
    await fixture.whenStable();
    expect(fixture.nativeElement.textContent).not.toContain('₹');
  });

  it('that is picked up has no address, and says so', async () => {
    openShop('Trombey');
    const fixture = TestBed.createComponent(OrderDeliveryComponent);
    // There is no shipping address, so the text can only come from the delivery type.
    fixture.componentRef.setInput('order', { delivery: { delivery_type: 'PickUp In Store' } });
    await fixture.whenStable();
    expect(fixture.nativeElement.textContent).toContain('PickUp In Store');
  });
});

describe('a review', () => {
  async function reviewing(query: string) {
    const shop = asCustomer('Kestrune');
    vi.spyOn(window, 'scrollTo').mockReturnValue();
    // The null keeps its place, so product 7 is at index 1 and i=1&pid=7 is the pair that fits.
    const products = [null, { product_id: 7, product_name: 'Serum' }];
    shop.services.answer(
      'GETALL_ORDERS',
      found(order(9, { customer: { customer_name: 'Asha' }, product_details: { products } })),
    );
    await TestBed.inject(Router).navigateByUrl(`/add-review?id=9&${query}`);
    return shop;
  }

  // In turn: the index of the null line, an index with another product's id, a negative index, no
  // index and no product id. Counting -1 from the end would wrongly find product 7.
  it.each(['i=0&pid=7', 'i=1&pid=8', 'i=-1&pid=7', 'pid=7', 'i=0'])('of %s is not sent', async (query) => {
    const { services, alerts } = await reviewing(query);
    const page = await opened(ReviewPage);
    page.rate(4);
    await page.addReview();
    expect(services.sentTo('ADDREVIEW')).toEqual([]);
    expect(alerts).toEqual([[AlertType.Error, unknownReason]]);
  });

  it('is not added twice when the reply to the first Submit was lost', async () => {
    const { services } = await reviewing('i=1&pid=7');
    const page = await opened(ReviewPage);
    page.rate(4);
    services.fail('ADDREVIEW');
    await page.addReview();
    // The first Submit did reach the shop, so the second finds review 3 and has to edit it instead
    // of adding another.
    services.answer('GETALLREVIEW', found({ id: 3, rating: 4, title: 'Asha' }));
    await page.addReview();
    expect(services.sentTo('ADDREVIEW')).toHaveLength(1);
    expect(services.sentTo('EDITREVIEW')).toMatchObject([{ extras: { find: { id: 3 } } }]);
  });

  it('looks for an earlier one first, again after a failure, and keeps what was entered', async () => {
    const { services, alerts } = await reviewing('i=1&pid=7');
    // Makes the look-up at the opening fail, so that Submit has to look again.
    services.fail('GETALLREVIEW');
    services.answer('EDITREVIEW', { success: 0, message: 'Not now' });
    const page = await opened(ReviewPage);
    const earlier = later();
    services.answer('GETALLREVIEW', () => earlier.reply);
    // Rated before the earlier review arrives with its rating of 1. The 4 must survive, while the
    // title, which was not entered, is taken from the earlier review.
    page.rate(4);
    const sent = page.addReview();
    await replies();
    earlier.arrive(found({ id: 3, rating: 1, title: 'A. R.', comments: 'Poor' }));
    await sent;
    expect(services.sentTo('ADDREVIEW')).toEqual([]);
    expect(services.sentTo('EDITREVIEW')).toMatchObject([
      {
        extras: { find: { id: 3 } },
        payload: { add_review: { rating: 4, title: 'A. R.', product_name: 'Serum', status: 'unapproved' } },
      },
    ]);
    // Only the last alert is compared, since the failed look-up may have caused others before it.
    // A refused edit is a warning with the shop's own message.
    expect(alerts.at(-1)).toEqual([AlertType.Warning, 'Not now']);
  });
});
