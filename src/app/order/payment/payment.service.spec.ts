/*
 * Presses payment methods in an open checkout whose endpoints give prepared answers, and checks
 * what is sent, stored, told and opened. `Till` sets up the usual answers and records the requests
 * for orders, the gateway pages and the state of the loader. A test replaces single answers, often
 * with a function that changes something at the moment the reply is asked for. The ids in the
 * requests tell the story of a test: an empty one creates an order, a number updates that order.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import * as fc from 'fast-check';
import { LoaderService } from '../../core/messages/loader.service';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { somethingBad } from '../../core/requests/failure.service';
import { RequestEnvelope } from '../../core/records/records';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { AppService } from '../../core/requests/app.service';
import { LocalService } from '../../core/storage/local.service';
import { PaymentHandOffService } from '../../core/storage/payment-hand-off.service';
import { replies } from '../../core/testing/shop-under-test';
import { SignOutService } from '../../customer/sign-out.service';
import { CheckoutOrderdetailsOrderService } from '../state/checkout-orderdetails-order.service';
import { OrderInitiationApiService } from '../sending/order-initiation-api.service';
import { OrderRecord } from '../record/order-record';
import { CheckoutUnderTest, ShopSetUp, destinationAt, done, lineOf } from '../testing/checkout-under-test';
import { checkouts, outcomeOf, play } from '../testing/generated-checkouts';
import { SentOrder, sentOrder } from '../testing/sent-order';
import { GatewayPage } from './gateway-forms';
import { GatewayWindow } from './gateway-window';
import { PaymentMethod } from './payment-methods';
import { PaymentSheet } from './payment-sheet';
import { PaymentService } from './payment.service';

const online = (name: string): PaymentMethod => ({ name, title: name, kind: 'Online Method', flowId: 1, methodId: 4 });
const cash: PaymentMethod = { ...online('Cash'), kind: 'Offline Method' };

/** The order and payment services beside an open checkout. */
class Till {
  readonly left: GatewayPage[] = [];
  /**
   * Follows the last event of the loader, so it is still true at the end of a payment that never
   * took the loader away.
   */
  covered = false;
  /**
   * Raised by each answer to ORDER_UPDATION, to an update as well as to a creation, so ids of
   * orders created in turn can have gaps.
   */
  private lastId = 500;

  constructor(readonly checkout: CheckoutUnderTest) {
    // The spelling differs on purpose from the `Pending` and `Awaiting Payment` that the sent
    // orders carry: a status has to be found whatever its capitals. Its id is its place plus one,
    // so the second label has id 2 and the custom label `word 2`.
    const labels = ['pending', 'AWAITING PAYMENT', 'Confirmed'];
    const statuses = labels.map((system_label, id) => ({ id: id + 1, system_label, custom_label: `word ${id + 1}` }));
    checkout.answer('GET_ORDERSTATUS', () => statuses);
    checkout.answer('GETALLCARTITEMS', () => [{ id: 33 }]);
    checkout.answer('GET_OUTLETS', () => [{ id: 1, name: 'Main' }]);
    checkout.answer('ORDER_STATUS_FLOW', () => [{ name: 'flow', statuses: [{ status_id: 1 }] }]);
    checkout.answer('ORDER_UPDATION', () => [{ id: ++this.lastId }]);
    checkout.services.answer('PAYU_LINK', { success: 1, link: 'https://payu.example/pay' });
    checkout.services.answer('HDFC_PAYMENT', {
      data: { link: 'https://bank.example/', encrequest: 'e', accesscode: 'a' },
    });
    TestBed.inject(GatewayWindow).leaveFor = (page) => Promise.resolve(void this.left.push(page));
    TestBed.inject(LoaderService).loading.subscribe(() => (this.covered = true));
    TestBed.inject(LoaderService).complete.subscribe(() => (this.covered = false));
    TestBed.inject(AppService).createSession();
    this.signIn(9, 'Zoë');
  }

  /**
   * Writes to the storage alone and calls no service. In the middle of a payment it therefore acts
   * like a change of customer made in another tab.
   */
  signIn(userid: number, userName: string): void {
    TestBed.inject(LocalService).set('UserId', String(userid));
    TestBed.inject(LocalService).set('CustomerData', JSON.stringify({ userid, userName, type: 'individual customer' }));
  }

  /** Pressed once the total is on screen. */
  async pay(method: PaymentMethod, mayPay = () => true): Promise<unknown> {
    // Lets the outstanding replies come in first. A test in which the press has to fall between
    // replies calls `press` itself.
    await this.checkout.settle();
    return this.press(method, mayPay);
  }

  /**
   * `mayPay` is the payment's question whether it may still go on. Tests let it turn false to
   * stand for a step undone or a checkout left.
   */
  press(method: PaymentMethod, mayPay = () => true): Promise<unknown> {
    return TestBed.inject(PaymentService).processPayment(method, mayPay);
  }

  /**
   * Worked out anew from the recorded requests at each reading. Requests that were refused or
   * failed are in it too, so it tells what was tried and not what was accepted.
   */
  get sent(): SentOrder[] {
    return this.checkout.services.sentTo('ORDER_UPDATION').map(({ payload }) => sentOrder(payload));
  }

  get ids(): (number | '')[] {
    return this.sent.map(({ extras }) => extras.find.id);
  }

  /**
   * The order as the latest request carries it. At least one request must have gone out before, or
   * reading it throws.
   */
  get order(): OrderRecord {
    return this.sent[this.sent.length - 1].payload.order;
  }
}

/** Takes no update of order 501, and creates order 601. */
const refusingUpdates = (till: Till) => () =>
  till.ids.at(-1) === 501 ? { success: 0, message: 'This order does not exist.' } : done([{ id: 601 }]);

/**
 * Breaks for order 77 alone. A look-up of another id gets an empty list, which means that there is
 * no such order.
 */
const failingFor77 = ({ extras }: RequestEnvelope) =>
  extras?.find?.['id'] === 77 ? Promise.reject(new Error('broken')) : done([]);

const flatRate = { type: 'PER ORDER', rate: 50 };
/**
 * The default cart is product 1 at 100, two pieces, taxed at 18%. What a test passes in `setUp`
 * comes last and so overrides the shop and the flat rate.
 */
const open = (setUp: Partial<ShopSetUp> = {}, lines: object[] = [lineOf(1, 100, 2, 18)]) =>
  new Till(new CheckoutUnderTest({ shop: 'Zorvik', flatRate, ...setUp }, lines));
/**
 * Starts an order without paying it, as an open checkout can do before the press.
 */
const initiate = () => TestBed.inject(OrderInitiationApiService).getorderInitationObject();
const storedId = () => TestBed.inject(CheckoutLocalStorageService).getOrderId();

describe('a payment', () => {
  beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
  afterEach(() => vi.restoreAllMocks());

  it('charges the total on screen for the stored lines, in whatever order the replies arrive', async () => {
    // Each run plays a generated checkout up to some point, with replies still held back, and pays
    // from there.
    const property = fc.asyncProperty(checkouts, fc.constantFrom('PayU', 'ICICI'), async (plan, gateway) => {
      const till = new Till(await play(plan));
      const { checkout } = till;
      let shown: number | undefined;
      // a total that was still rising, or not there yet, is shown before it is charged
      for (let presses = 0; !till.left.length && presses < 3; presses++) {
        // Read directly before the press, because this is the figure that the charge must not
        // exceed.
        shown = checkout.holder.orderTotal();
        const paid = till.press(online(gateway)).then(() => true);
        // The payment cannot end while replies it needs are held, so one more is released per turn
        // until it does. The plan gives the order and is started over at its end: with three
        // entries the turns take 0, 1, 2, 0 and so on.
        for (let turn = 0; !(await Promise.race([paid, checkout.release(plan.rest[turn++ % plan.rest.length])])););
      }
      checkout.holding = false;
      await checkout.settle();

      const total = checkout.holder.orderTotal();
      // Without a total on screen at the last press the bound is -1, which no total from zero
      // upwards can meet, so charging an unseen total fails the run.
      expect(total).toBeLessThanOrEqual(shown ?? -1);
      const [asked] = checkout.services.sentTo(gateway === 'PayU' ? 'PAYU_LINK' : 'ICICPAYMENTHASH');
      expect(asked).toMatchObject({ [gateway === 'PayU' ? 'amount' : 'chargetotal']: String(total) });
      expect(till.order.order_review.order_summary.order_total_amount).toBe(total);
      // The expected lines come from `outcomeOf`, which works from the plan and not from this
      // checkout. Cart values can be text, hence the conversion to numbers.
      expect(till.order.product_details.products.map((line) => [line.product_id, line.quantity, line.price])).toEqual(
        outcomeOf(plan).cart.map((line) => [line.product_id, Number(line.quantity), Number(line.cost)]),
      );
      expect([till.left.length, till.covered]).toEqual([1, false]);
    });
    await fc.assert(property, { numRuns: 40 });
  }, 60_000);

  it('creates one order whatever is pressed twice, and names it in every update', async () => {
    const till = open();
    // Four calls overlap here, yet they lead to one creation and one update, the one for Stripe.
    // The cash press that overlaps it sends nothing; the later one sends the third request.
    await Promise.all([initiate(), initiate(), till.pay(online('stripe')), till.pay(cash)]);
    await initiate();
    await till.pay(cash);
    expect(till.ids).toEqual(['', 501, 501]);
    // Both updates name `word 1` as the old status, although the first of them has already asked
    // for `word 2`.
    expect(
      till.sent.map(({ payload: { order, new_value, old_value } }) => [
        order.system_label,
        order.status_id,
        new_value.status,
        old_value.status,
      ]),
    ).toEqual([
      ['Pending', 1, 'word 1', ''],
      ['Awaiting Payment', 2, 'word 2', 'word 1'],
      ['Confirmed', 3, 'word 3', 'word 1'],
    ]);
    expect(TestBed.inject(Router).url).toBe('/confirmation?id=501&customer_id=');
  });

  it('goes on with an order that was declined a moment ago, but not with one of an earlier browsing session', async () => {
    const till = open();
    const storage = TestBed.inject(LocalService);
    // The time left to the browsing session, in milliseconds. With 1000 the second payment updates
    // order 501 again; with -1 the session is over, and the latest request must not name 501.
    for (const left of [1000, -1]) {
      await till.pay(online('Stripe'));
      till.checkout.answer('GETORDERDETAILS', () => [{ id: 501, system_label: 'Awaiting Payment' }]);
      // a day is over, with the checkout still open
      storage.set('session_expiry', String(Date.now() + left));
      // Three pieces in place of two, so the order goes out again with a changed cart. It must
      // still hold one line, which shows that the goods are replaced and not added.
      till.checkout.storeCart([lineOf(1, 100, 3, 18)]);
      await till.pay(online('Stripe'));
      expect(till.ids.at(-1) === 501).toBe(left > 0);
      expect(till.order.product_details.products).toHaveLength(1);
    }
  });

  it.each<[string, GatewayPage, number | undefined]>([
    ['ICICI', { url: 'https://shop.example:5621/api/payment/generateiciciweb', form: { oid: '501' } }, 501],
    ['PayU', { url: 'https://payu.example/pay' }, 501],
    ['hdfc', { url: 'https://bank.example/', form: { encRequest: 'e', access_code: 'a' } }, undefined],
    ['Stripe', { url: 'https://shop.example:5621/api/payment/generatestripelinkweb', form: { oid: '501' } }, 501],
  ])('leaves for %s with the order awaiting payment', async (name, page, idKept) => {
    const till = open();
    // ICICI is still expected to open a page when its hash cannot be had: one of the service's own
    // addresses, which is given the order's id.
    till.checkout.services.fail('ICICPAYMENTHASH');
    await till.pay(online(name));
    // HDFC uses up the order's id, so none is stored afterwards. The record for the customer's
    // return still names order 501 in each row.
    expect([till.left, till.order.system_label, storedId()]).toEqual([[page], 'Awaiting Payment', idKept]);
    expect(TestBed.inject(PaymentHandOffService).get()).toMatchObject({ orderId: 501, customerId: 9 });
  });

  it('opens the gateway over the phone app by a URL, and leaves the checkout free when the phone refuses', async () => {
    // This global is what makes the checkout take itself for the phone app.
    vi.stubGlobal('Capacitor', { isNativePlatform: () => true });
    const till = open();
    const handOff = TestBed.inject(PaymentHandOffService);
    const opened: [string, unknown][] = [];
    let opens = false;
    // the phone may end the app as soon as its browser opens
    TestBed.inject(PaymentSheet).open = (url) => {
      // Notes the state of the record at the moment of opening. It has to be there already and
      // still be untold, since nothing that comes after the opening is sure to run.
      opened.push([url, handOff.get()?.told]);
      return Promise.resolve(opens);
    };
    await till.pay(online('HDFC'));
    // The phone has refused: the customer is told, the record is marked accordingly, and the id
    // stays for another press.
    expect([till.checkout.alerts, handOff.get()?.told, storedId()]).toEqual([[somethingBad], true, 501]);
    opens = true;
    await till.pay(online('HDFC'));
    expect([handOff.get(), storedId()]).toMatchObject([{ orderId: 501, told: false, payableAgain: false }, undefined]);
    // Both presses open the same address, so the second one went on with order 501. It is a page
    // of the shop that gets the gateway and the id, which is why the checkout itself asks for no
    // HDFC link.
    expect(opened).toEqual(Array(2).fill(['https://shop.example/#/payment-form?gateway=HDFC&id=501', false]));
    expect([till.left, till.checkout.services.sentTo('HDFC_PAYMENT')]).toEqual([[], []]);
    // Restoring the mocks after each test does not bring back stubbed globals, so the tests that
    // follow would otherwise run as the phone app.
    vi.unstubAllGlobals();
  });

  it('carries the current customer, address and method, and nothing of the last customer', async () => {
    const till = open();
    const address = { ...destinationAt(3).address, address1: 'Flat 3B' };
    await till.checkout.deliver({ ...destinationAt(3), address });
    TestBed.inject(CheckoutOrderdetailsOrderService).deliveryInstructions.set('Ring twice');
    await till.pay(online('Stripe'));
    expect(till.order).toMatchObject({
      customer_id: 9,
      customer: { customer_name: 'Zoë' },
      shipping: { shipping_addresses: [address], billing_address: address, delivery_instructions: 'Ring twice' },
      payment: { payment_method: 'Stripe', payment_method_id: 4 },
    });

    // Has to empty what the services hold in memory as well as the storage, since the checkout
    // stays open for the next customer.
    TestBed.inject(SignOutService).forgetCustomer();
    till.signIn(10, 'Ravi');
    await till.pay(cash);
    // The first customer's creation is answered with 501 and the update with 502, so the second
    // customer's new order gets 503.
    expect(till.ids).toEqual(['', 501, '', 503]);
    expect(till.order).toMatchObject({ customer_id: 10, payment: { payment_method: 'Cash' } });
    // The first two requests belong to Zoë; the rest must hold no trace of her.
    expect(JSON.stringify(till.sent.slice(2))).not.toMatch(/Zoë|Flat 3B|Ring twice/);
  });

  it('keeps no id of an order whose customer has signed out meanwhile', async () => {
    open();
    const started = initiate();
    // Runs before the reply to the creation can arrive. The id that then comes back belongs to
    // nobody who is signed in, so it must not be stored.
    TestBed.inject(SignOutService).forgetCustomer();
    // The entries are evaluated from left to right, so the stored id is read after the creation
    // has ended.
    expect([await started, storedId()]).toEqual([false, undefined]);
  });

  it('starts another order for the next customer when the last one has signed out in another tab', async () => {
    const till = open();
    // Only the key goes, without the sign-out service, as when another tab has signed the customer
    // out. The order started next therefore has no customer.
    TestBed.inject(LocalService).remove('UserId');
    await initiate();
    till.signIn(9, 'Zoë');
    await till.pay(online('Stripe'));
    // An order that was started without a customer is taken over by the one who signs in and pays.
    expect(storedId()).toBe(501);
    till.signIn(10, 'Ravi');
    // The id is tied to customer 9. Reading it for customer 10 gives nothing, although no sign-out
    // has run in this tab.
    expect(storedId()).toBeUndefined();
  });

  // The goods cost 200, less 10% makes 180, and 18% of that is 32.4. The rate of 50 is taxed with
  // 9, hence 59 with tax. `total_ex_tax` is taken before the discount: 200 + 50, or 200 alone when
  // the rate is waived.
  it.each([
    { freeFrom: undefined, taxes: { item: 32.4, shipping: 9, handling: 0 }, total_ex_tax: 250, charged: 50 },
    { freeFrom: 100, taxes: { item: 32.4, handling: 0 }, total_ex_tax: 200, charged: 0 },
  ])(
    'books the flat rate, also a waived one (free from $freeFrom)',
    async ({ freeFrom, taxes, total_ex_tax, charged }) => {
      const till = open({ freeFrom });
      till.checkout.summary.discount({ discount: 10, type: 'PERCENTAGE', displayName: '', displayMsg: '' });
      // Not awaited, because `pay` settles the checkout before it presses.
      void till.checkout.deliver(destinationAt(3));
      await till.pay(cash);
      const { order_review: review, shipping } = till.order;
      // Turns the tax lines into a map from type to amount. A waived rate must leave no `shipping`
      // key at all, not one with zero.
      expect(Object.fromEntries(review.order_taxes.map((tax) => [tax.line_item_type, tax.line_amount]))).toEqual(taxes);
      // The cost of shipping is booked in full in both rows; what the customer is charged for it
      // stands in the summary.
      expect(review.derived_cost).toMatchObject({ shipping_cost_ex_tax: 50, shipping_cost_inc_tax: 59, total_ex_tax });
      expect(review.order_summary.shipping_cost).toBe(charged);
      expect(shipping).toMatchObject({
        free_shipping: !charged,
        shipping_method: { name: 'Flat Rate', delivery_charge: 50 },
      });
    },
  );

  it('books what the carrier asks beyond a fixed price', async () => {
    // The fixed price for 3 km is 40 and the carrier asks 73, so the remaining 33 is booked as
    // `pay_to_logistics`.
    const till = open({ carrier: 'PICKDROP', fixedPrices: [{ km: 3, price_for_km: 40 }] });
    await till.checkout.deliver(destinationAt(3));
    await till.pay(cash);
    expect(till.order.shipping).toMatchObject({
      fixed_shippping_price: true,
      pay_to_logistics: 33,
      shipping_method: { name: 'PICKDROP', delivery_charge: 40, total_shipping_price: 73 },
    });
  });

  it('names the coupon with the goods and in the summary', async () => {
    const till = open({ shop: 'Vospery' });
    TestBed.inject(LocalService).set('couponCode', 'TEN');
    await till.pay(cash);
    expect(till.order).toMatchObject({
      product_details: { coupon_code: 'TEN' },
      order_review: { order_summary: { coupon_code: 'TEN' } },
    });
  });

  it("expands Quirrel's packages into their bundles and add-ons", async () => {
    const one = { id: 1, package_quantity: 2, package_total: 130, product_cost: 100 };
    // Product 99 is not in the list of products, so it gets no line and does not stop the order.
    const till = open({ shop: 'Quirrel' }, [{ ...one, bundle_products: [2], add_onproducts: [3, 99] }]);
    till.checkout.answer('GET_ALL_PRODUCTS', () =>
      [1, 2, 3].map((id) => ({ id, pricing: { raw: { price: id * 10 } } })),
    );
    await till.pay(cash);
    expect(till.order.shipping).toMatchObject({ items_total: 1, items_total_quantity: 5 });
    // Each amount includes 5% tax. The package makes 2 × 130 = 260, with tax 273; the bundled
    // product 2 × 20 = 40, with tax 42; the add-on 2 × 30 = 60, with tax 63.
    expect(
      till.order.product_details.products.map((line) => [line.type, line.total_amount, line.customise_products]),
    ).toEqual([
      ['normal', 273, { customisedCategory: [] }],
      ['bundle', 42, {}],
      ['addon', 63, {}],
    ]);
  });

  // Builds the part of a product that holds its choices. Without arguments the category is there
  // but empty, as when a sweet has left the menu.
  const sweets = (...variants: object[]) => ({
    customise_products: { customisedCategory: [{ chargeable: true, variants }] },
  });

  // The second column is the product as the menu lists it now, the third the tax class stored with
  // the package. Class 99 is unknown to the tax zone and makes the rate 0; without a class it is
  // 5.
  it.each([
    ['its sweet has become dearer', { id: 1, name: 'Meal', ...sweets({ id: 22, sale_price: 45 }) }, undefined, 5],
    ['its sweet has left the menu', { id: 1, name: 'Meal', ...sweets() }, undefined, 5],
    ['it has left the menu', { id: 2 }, undefined, 5],
    ['the tax zone lacks its class', { id: 1, name: 'Meal' }, 99, 0],
  ])('orders a package as it was chosen and is charged when %s', async (_, listed, tax_class_id, tax_percentage) => {
    // The sweet as it was when the customer chose it. The order must carry this one, at 30, even
    // where the menu now asks 45 or has dropped it.
    const sweet = { id: 22, sale_price: 30 };
    const product = { id: 1, name: 'Meal', tax_class_id, ...sweets(sweet) };
    const one = { id: 1, package_quantity: 2, package_total: 130, product_cost: 100, checked_products: ['0a22'] };
    const till = open({ shop: 'Quirrel' }, [{ ...one, product }]);
    till.checkout.answer('GET_ALL_PRODUCTS', () => [listed]);
    await till.pay(cash);
    // Two packages at their stored total of 130 make 260, whatever the menu says now.
    expect(till.order.order_review.order_summary).toMatchObject({ sub_total: 260 });
    expect(till.order.product_details.products).toMatchObject([
      {
        product_name: 'Meal',
        price_ex_tax: 260,
        tax_percentage,
        customise_products: { customisedCategory: [{ variants: [sweet] }] },
      },
    ]);
  });

  it('sends the cart again when the cart service has no copy', async () => {
    const till = open();
    const { services } = till.checkout;
    // Answers with one copy for each time the cart has been sent, so the list stays empty until
    // the payment sends the cart again. Id 34 in the order thus proves that it did.
    services.answer('GETALLCARTITEMS', () => done(services.sentTo('CART_KAFKA_UPSERT').map(() => ({ id: 34 }))));
    await till.pay(cash);
    expect(till.order.other_details.cart_id).toBe(34);
  });

  it('asks again before it charges more than was on screen at the press, also while the summary is busy', async () => {
    const till = open({ shop: 'Kestrune', carrier: 'DELHIVERY' });
    const { checkout } = till;
    await checkout.deliver(destinationAt(3));
    await checkout.settle();
    // Holds the replies back, so that the summary is still busy with the new cart when the press
    // comes.
    checkout.holding = true;
    // Product 2 costs nothing, so the total does not rise by its price but by what its 90 pieces
    // add to the delivery.
    checkout.storeCart([lineOf(1, 100, 2, 18), lineOf(2, 0, 90)]);
    // Runs the pending effects, so that the summary has noticed the new cart before the press.
    TestBed.tick();
    // Still the total of the old cart. If there were none, the bound of `Infinity` would make the
    // last check fail instead of letting it pass by chance.
    const shown = checkout.holder.orderTotal() ?? Infinity;
    const pressed = till.press(cash);
    checkout.holding = false;
    await Promise.all([checkout.settle(), pressed]);
    // One creation and no update: the rise was told, not charged. The next press finds the higher
    // total on screen and goes through.
    expect([till.ids, checkout.alerts.at(-1)]).toEqual([[''], expect.stringContaining('has changed')]);
    await till.pay(cash);
    expect(till.order.order_review.order_summary.order_total_amount).toBeGreaterThan(shown);
  });

  it('names the coupon as the reason when the total has risen because it ended', async () => {
    const withCoupon = (fixed_discount_amount: number) =>
      lineOf(1, 100, 2, 18, { pricing: { raw: { fixed_discount_amount } } });
    const till = open({ shop: 'Vospery' }, [withCoupon(30)]);
    const storage = TestBed.inject(LocalService);
    storage.set('couponCode', 'TEN');
    // Stands for a coupon that is tried again and has ended. It acts only when it is called for a
    // payment, so the total on screen before the press still has the discount of 30 and the one
    // found during the payment has not.
    const retry = (paying: boolean) => {
      if (!paying) return;
      storage.remove('couponCode');
      till.checkout.storeCart([withCoupon(0)]);
    };
    TestBed.runInInjectionContext(() => till.checkout.summary.require({ retry }));
    await till.pay(cash);
    expect(till.checkout.alerts).toEqual([expect.stringContaining('Your coupon could not be applied again.')]);
  });

  it('never pays an empty cart', async () => {
    const till = open({}, []);
    await till.pay(cash);
    // Not even an order is created, so there is no request at all.
    expect([till.ids, till.checkout.alerts]).toEqual([[], ['Oops! your Cart is empty!']]);
  });

  // The last column names the request during which the change happens, and so how far the payment
  // has come by then.
  it.each<[string, (till: Till) => unknown, string, EndpointKey]>([
    ['the cart', ({ checkout }) => checkout.storeCart([lineOf(2, 100, 2, 18)]), 'has changed', 'ORDER_STATUS_FLOW'],
    ['the cart early', ({ checkout }) => checkout.storeCart([lineOf(1, 100, 1, 18)]), 'has changed', 'GET_ORDERSTATUS'],
    ['the customer', (till) => till.signIn(10, 'Ravi'), somethingBad, 'ORDER_STATUS_FLOW'],
  ])('sends no update when another tab changes %s meanwhile', async (_, change, told, during) => {
    const till = open();
    // The change runs while the payment waits for this reply. The one entry has the fields of a
    // status as well as those of a flow, so it serves for either endpoint.
    till.checkout.answer(during, () => (change(till), [{ statuses: [{}], id: 1, system_label: 'Pending' }]));
    await till.pay(cash);
    // The first request, the creation, may go out; nothing may follow it.
    expect([till.ids.slice(1), till.checkout.alerts]).toEqual([[], [expect.stringContaining(told)]]);
  });

  it('sends no update once a step is undone, however late', async () => {
    const till = open();
    let done = true;
    // The step is undone while the last reply before the update is on its way. The payment has to
    // ask `mayPay` again after it, and not just at the press.
    till.checkout.answer('ORDER_STATUS_FLOW', () => ((done = false), [{ statuses: [{}] }]));
    await till.pay(cash, () => done);
    // The customer has undone the step and knows why nothing happens, so there is no alert either.
    expect([till.ids, till.checkout.alerts]).toEqual([[''], []]);
  });

  it('opens no gateway whose page is found only after the customer has left the checkout', async () => {
    const till = open();
    let here = true;
    till.checkout.services.answer(
      'PAYU_LINK',
      () => ((here = false), { success: 1, link: 'https://payu.example/pay' }),
    );
    await till.pay(online('PayU'), () => here);
    expect([till.left, till.checkout.alerts, storedId()]).toEqual([[], [], 501]);
  });

  it('charges no customer who has come after the press', async () => {
    const till = open();
    await Promise.all([initiate(), till.checkout.settle()]);
    const paid = till.press(cash);
    // Follows the press at once, before a reply can arrive. The payment belongs to customer 9, so
    // it must end without an update when it finds customer 10.
    till.signIn(10, 'Ravi');
    await paid;
    expect([till.ids, till.checkout.alerts]).toEqual([[''], [somethingBad]]);
  });

  // The number is how many updates went out before the payment gave up: none where something
  // needed for the order is missing, one where the update itself or the gateway's link is at
  // fault. The links in the last two rows are no absolute web addresses and must not be opened.
  it.each<[string, EndpointKey, object, number]>([
    ['PayU', 'TAXSETTINGS', { success: 0 }, 0],
    ['PayU', 'GETALLCARTITEMS', done([]), 0],
    ['PayU', 'GET_ORDERSTATUS', done(null), 0],
    ['PayU', 'ORDER_STATUS_FLOW', done([{ statuses: [] }]), 0],
    ['ICICI', 'GET_PAYMENTSETTINGS', { success: 0 }, 0],
    ['Unheard of', 'PAYU_LINK', {}, 0],
    ['Stripe', 'ORDER_UPDATION', { success: 0 }, 1],
    ['PayU', 'PAYU_LINK', { success: 1, link: 'javascript:alert(1)' }, 1],
    ['HDFC', 'HDFC_PAYMENT', { data: { link: '/here', encrequest: 'e', accesscode: 'a' } }, 1],
  ])('%s stays and says so when %s answers %j', async (name, endpoint, reply, updates) => {
    const till = open();
    // The order is created while the usual answers still hold, so the bad reply meets the payment
    // and not the creation.
    await Promise.all([initiate(), replies()]);
    till.checkout.answer('GETORDERDETAILS', () => [{ id: 501, system_label: 'Pending' }]);
    till.checkout.services.answer(endpoint, reply);
    await till.pay(online(name));
    expect([till.left, till.covered, till.checkout.alerts, till.ids.length - 1]).toEqual([
      [],
      false,
      [somethingBad],
      updates,
    ]);
    // Everything is ready for another press: the id is kept, no payment is running, and there is
    // no record of a customer sent to a gateway.
    expect([storedId(), TestBed.inject(PaymentService).paying(), TestBed.inject(PaymentHandOffService).get()]).toEqual([
      501,
      false,
      undefined,
    ]);
  });

  const pictured = { products: [{ product_id: 1, quantity: 2, uploaded_images: ['old.png'] }] };
  const costly = { order_review: { order_summary: { order_total_amount: 999 } } };
  const elsewhere = { shipping_addresses: [{ address1: 'Flat 9' }] };
  // Without a customer, as an order looks that was started before anybody signed in.
  const cancelledGuest = { customer_id: '', customer: {}, system_label: 'Cancelled' };

  // Each row has what differs from the order just sent, where the customer ends up, the id kept
  // and the alert. An empty pattern means no alert. The same order found placed counts as success;
  // one placed differently, or cancelled, is told and its id dropped. In doubt the id stays.
  it.each<[string, object, string, number | undefined, RegExp]>([
    ['is placed', {}, '/confirmation?id=501&customer_id=', 501, /^$/],
    ['is on its way', { system_label: 'Shipped' }, '/confirmation?id=501&customer_id=', 501, /^$/],
    ['still awaits payment', { system_label: 'Awaiting Payment' }, '/', 501, /^Something bad/],
    ['has a status unknown here', { system_label: 'Declined' }, '/', 501, /^Something bad/],
    ["is somebody else's", { customer_id: 10 }, '/', 501, /^Something bad/],
    ['is placed with other goods', { product_details: {} }, '/', undefined, /order 501 has already been placed/],
    ['is placed at another total', costly, '/', undefined, /order 501 has already been placed/],
    ['is placed with another method', { payment: { payment_method: 'Cash' } }, '/', undefined, /already been placed/],
    ['is placed with other pictures', { product_details: pictured }, '/', undefined, /already been placed/],
    ['is placed with other notes', { shipping: { customer_comment: 'Ring' } }, '/', undefined, /already been placed/],
    ['is placed to another address', { shipping: elsewhere }, '/', undefined, /order 501 has already been placed/],
    ['is cancelled', { system_label: 'Cancelled' }, '/', undefined, /order 501 has been cancelled/],
    ['a guest has opened and the shop cancelled', cancelledGuest, '/', undefined, /order 501 has been cancelled/],
  ])('fails to update an order that %s', async (_, differences, url, idKept, told) => {
    const till = open();
    await initiate();
    till.checkout.services.fail('ORDER_UPDATION');
    // Worked out at the look-up, so it is the order of the update that has just failed. The
    // differences replace whole top-level parts: an empty `product_details` leaves no goods at
    // all.
    till.checkout.answer('GETORDERDETAILS', () => [{ ...till.order, system_label: 'Confirmed', ...differences }]);
    await till.pay(online('Stripe'));
    expect([TestBed.inject(Router).url, storedId(), till.left, till.covered]).toEqual([url, idKept, [], false]);
    expect(till.checkout.alerts.join()).toMatch(told);
  });

  it('leaves no record for the return of a customer who signs out while the order is being accepted', async () => {
    const till = open();
    await initiate();
    // Signs the customer out before the reply to the update is given. The page still opens, but a
    // record written now would greet whoever comes next.
    till.checkout.answer('ORDER_UPDATION', () => (TestBed.inject(SignOutService).forgetCustomer(), [{ id: 501 }]));
    await till.pay(online('Stripe'));
    expect([till.left.length, TestBed.inject(PaymentHandOffService).get()]).toEqual([1, undefined]);
  });

  it('does not pay again what has been paid at a gateway', async () => {
    const till = open();
    await till.pay(online('Stripe'));
    // The gateway has been paid in the meantime. The second press must notice this before it sends
    // anything, and so ends at the confirmation with still one update and one page.
    till.checkout.answer('GETORDERDETAILS', () => [{ ...till.order, system_label: 'Confirmed' }]);
    await till.pay(online('Stripe'));
    expect([till.ids, till.left.length]).toEqual([['', 501], 1]);
    expect(TestBed.inject(Router).url).toBe('/confirmation?id=501&customer_id=');
  });

  it('leaves it to the shop what is in an order that went out again with other goods, when the reply is lost', async () => {
    const till = open();
    await till.pay(online('Stripe'));
    till.checkout.answer('GETORDERDETAILS', () => [{ id: 501, system_label: 'Awaiting Payment' }]);
    // The update with three pieces gets no usable reply, so the order may hold two pieces or
    // three. `sentAgain` marks this doubt in the record.
    till.checkout.services.fail('ORDER_UPDATION');
    till.checkout.storeCart([lineOf(1, 100, 3, 18)]);
    await till.pay(cash);
    expect(TestBed.inject(PaymentHandOffService).get()).toMatchObject({ orderId: 501, sentAgain: true });
    till.checkout.answer('ORDER_UPDATION', () => [{ id: 501 }]);
    await till.pay(cash);
    const left = TestBed.inject(PaymentHandOffService).get();
    // Product 1, three pieces. An accepted update settles what the order holds, and the mark goes.
    expect(left).toMatchObject({ orderId: 501, contents: '1x3' });
    expect(left?.sentAgain).toBeUndefined();
  });

  it('tells of an order that was paid at a gateway which uses up its id, before it starts another one', async () => {
    const till = open();
    await till.pay(online('HDFC'));
    // HDFC has used up the id, so the order can be found only through what else was kept about it.
    till.checkout.answer('GETORDERDETAILS', () => [{ ...till.order, id: 501, system_label: 'Confirmed' }]);
    await till.pay(online('HDFC'));
    expect([till.left.length, till.checkout.alerts.at(-1)]).toEqual([
      1,
      expect.stringContaining('order 501 has already'),
    ]);
    // The customer has been told once, and that is enough: this press starts a new order.
    await till.pay(online('HDFC'));
    expect(till.left).toHaveLength(2);
    expect(till.ids.at(-1)).not.toBe(501);
  });

  it('orders nothing while it cannot find out what became of an order from another tab, and then tells it', async () => {
    const till = open();
    await initiate();
    // With both failing, the update may or may not have been accepted, and nobody can tell.
    for (const endpoint of ['ORDER_UPDATION', 'GETORDERDETAILS'] as const) till.checkout.services.fail(endpoint);
    await till.pay(cash);
    // Kept now, because `till.order` will be the next creation by the time the look-up is
    // answered.
    const tried = till.order;
    // The checkout forgets the id, but the order stays among those sent, and that is what has to
    // hold the next payment back.
    TestBed.inject(CheckoutLocalStorageService).removeOrderId();
    till.checkout.answer('ORDER_UPDATION', () => [{ id: 601 }]);
    await till.pay(cash);
    // The new order has been created as 601 but is not paid while the fate of 501 is open.
    expect(till.ids).toEqual(['', 501, '']);
    till.checkout.answer('GETORDERDETAILS', () => [{ ...tried, id: 501, system_label: 'Confirmed' }]);
    await till.pay(cash);
    expect(till.checkout.alerts.at(-1)).toContain('order 501 has already been placed');
    await till.pay(cash);
    expect(till.ids).toEqual(['', 501, '', 601]);
  });

  it('orders nothing again when the connection comes back while it asks what became of an earlier order', async () => {
    const till = open();
    await initiate();
    // An order sent earlier whose end is not known here. It has to be cleared up before order 501
    // may be paid.
    TestBed.inject(CheckoutLocalStorageService).addSentOrder(77);
    let lost = 2;
    till.checkout.answer('GETORDERDETAILS', ({ extras }) => {
      const id = extras?.find?.['id'];
      // The first two look-ups fail and later ones are answered, so the connection can return
      // between two questions of the same payment.
      if (lost-- > 0) throw new Error('offline');
      return [{ id, customer_id: 9, system_label: id === 77 ? 'Confirmed' : 'Pending' }];
    });
    for (let presses = 0; presses < 2; presses++) await till.pay(cash);
    // No update goes out in either press, since order 77 turns out to be placed and the customer
    // has to hear of it first.
    expect([till.ids, till.checkout.alerts.at(-1)]).toEqual([[''], expect.stringContaining('order 77 has already')]);
  });

  // Three ways to learn that an order is gone: an update refused and an empty look-up, a look-up
  // that breaks for order 77 time after time, and a 404.
  it.each([
    ['a refusal', (till: Till) => till.checkout.services.answer('ORDER_UPDATION', refusingUpdates(till))],
    ['an error each time', (till: Till) => till.checkout.services.answer('GETORDERDETAILS', failingFor77)],
    ['status 404', (till: Till) => till.checkout.services.fail('GETORDERDETAILS', {}, 404)],
  ])('starts a new order when the service answers for a deleted one with %s', async (_, deletes) => {
    const till = open();
    await initiate();
    TestBed.inject(CheckoutLocalStorageService).addSentOrder(77);
    till.checkout.answer('GETORDERDETAILS', () => []);
    // Comes after the empty answer above, because two of the rows replace it.
    deletes(till);
    await till.pay(cash);
    expect(TestBed.inject(Router).url).toMatch(/^\/confirmation/);
  });

  it('tells of an order that a gateway has closed with a status of its own, and then starts a new one', async () => {
    const till = open();
    await initiate();
    till.checkout.services.answer('ORDER_UPDATION', refusingUpdates(till));
    // This status is not in the shop's list. Together with an update that the service refuses
    // outright it means that the order is closed, whereas an unknown status after a mere failure
    // leaves the order as it is.
    till.checkout.answer('GETORDERDETAILS', () => [{ ...till.order, id: 501, system_label: 'Payment Failed' }]);
    await till.pay(cash);
    expect(till.checkout.alerts.at(-1)).toContain('order 501 has been closed');
    await till.pay(cash);
    expect(TestBed.inject(Router).url).toBe('/confirmation?id=601&customer_id=');
  });

  it('sends no update when no order can be started', async () => {
    const till = open();
    // The creation succeeds in form but names no order. Without an id there is nothing to update,
    // so the payment ends with the general alert.
    till.checkout.services.answer('ORDER_UPDATION', done([]));
    await till.pay(cash);
    expect([till.ids, till.checkout.alerts]).toEqual([[''], [somethingBad]]);
  });
});
