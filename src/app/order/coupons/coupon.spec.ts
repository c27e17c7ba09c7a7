/*
 * Drives Coupon through a checkout: applied, recalculated as the cart changes, refused, ended and
 * brought back. Each test starts with 2 x 100 and 1 x 50 in the cart and TEN already applied,
 * which takes off 20 and 5. Coupon lives in an injector of its own that stands for one checkout
 * step, while the stored code and amounts outlast it. Tests alter the cart or the service's
 * replies, let effects and replies run, and then compare line amounts, storage and what payment is
 * told.
 */
import { EnvironmentInjector, createEnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CartLines, QuantityIntent } from '../../cart/cart-lines.service';
import { CartItem } from '../../core/records/records';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { replies } from '../../core/testing/shop-under-test';
import { SignOutService } from '../../customer/sign-out.service';
import { CheckoutUnderTest, lineOf } from '../testing/checkout-under-test';
import { answerCoupon, couponQuestion } from '../testing/coupon-service';
import { Coupon } from './coupon';
import { CouponAmounts } from './coupon-amounts';

let checkout: CheckoutUnderTest;
let scope: EnvironmentInjector;
let coupon: Coupon;

/**
 * Starts a checkout step with a fresh Coupon. The parent is the test's injector, so root services
 * such as CouponAmounts are shared with the steps before and after. A previous scope is left as it
 * is; callers that mean to leave it destroy it first.
 */
function startStep(): void {
  scope = createEnvironmentInjector([Coupon], TestBed.inject(EnvironmentInjector));
  coupon = scope.get(Coupon);
}

/**
 * Reads what stands on the cart lines themselves, in cart order, so it shows the catalogue's own
 * amounts when no coupon is applied.
 */
const amounts = () => checkout.holder.cart().lines.map((line) => line.product?.pricing?.raw?.fixed_discount_amount);
const used = { success: 0, message: 'This code has already been used.' };
const asked = () => checkout.services.sentTo('GETALL_COUPONCODES').map(couponQuestion);

/**
 * The tick runs the effects that the new cart sets off, and only then is there a request whose
 * reply can be awaited.
 */
async function change(product_id: number, intent: QuantityIntent): Promise<void> {
  await TestBed.inject(CartLines).changeQuantity({ product_id }, intent, { steps: 'standard' });
  TestBed.tick();
  await replies();
}

/**
 * Without a coupon the lines must carry the catalogue's amounts again, 3 and 0 for the two
 * products, and neither the code nor the amounts put aside may stay in storage. Tests that have
 * removed the second product pass [3].
 */
function expectNoCoupon(left = [3, 0]): void {
  expect(amounts()).toEqual(left);
  expect([localStorage.getItem('couponCode'), localStorage.getItem('amountsBeforeCoupon')]).toEqual([null, null]);
}

// ten percent; the first product has an amount of its own in the catalogue
beforeEach(async () => {
  const own = (fixed_discount_amount: number) => ({ pricing: { raw: { fixed_discount_amount } } });
  checkout = new CheckoutUnderTest({ shop: 'Vospery' }, [lineOf(1, 100, 2, 5, own(3)), lineOf(2, 50, 1, 5, own(0))]);
  checkout.answer('GETALL_COUPONCODES', answerCoupon);
  startStep();
  await coupon.applyCoupon('TEN');
  TestBed.tick();
});

// Destroying an injector twice throws, and some tests have already destroyed theirs.
afterEach(() => scope.destroyed || scope.destroy());

// Each row lists the amounts at first, after one more of product 1, and after product 2 has gone.
// TEN follows the line totals: 200 and 50 give 20 and 5, then 300 gives 30. FORTY shares 40 out by
// line total: 40 x 200 / 250 = 32, later 40 x 300 / 350 = 34.29, and all 40 for a single line.
it.each([
  ['TEN', [20, 5], [30, 5], [30]],
  ['FORTY', [32, 8], [34.29, 5.71], [40]],
  ['UPTO40', [20, 5], [30, 5], [30]],
])('%s is worth after every change what it is worth for the whole order', async (code, ...worth) => {
  scope.destroy();
  startStep();
  await coupon.applyCoupon(code);
  TestBed.tick();
  const seen = [amounts()];
  for (const [product_id, intent] of [
    [1, 'up'],
    [2, 'down'],
  ] as const) {
    await change(product_id, intent);
    seen.push(amounts());
  }
  expect(seen.map((list) => list.map((amount = 0) => Math.round(amount * 100) / 100))).toEqual(worth);
  // The first request comes from beforeEach, the second from this test's own applyCoupon, and the
  // others from the two changes. Each carries the whole cart, because a share like FORTY's depends
  // on the other lines too.
  expect(asked().map(({ total_amount, products }) => [total_amount, products.map((one) => one.quantity)])).toEqual([
    [250, [2, 1]],
    [250, [2, 1]],
    [350, [3, 1]],
    [300, [3]],
  ]);
});

it.each([
  ['by itself for the goods that were being paid', [2, 1], 'TEN', 'TEN'],
  ['only when asked for other goods', [3, 1], 'TEN', undefined],
  ['only when asked once another one was applied', [2, 1], 'FORTY', undefined],
])('comes back after the phone has ended the app: %s', async (_, [first, second], latest, code) => {
  await coupon.applyCoupon(latest);
  scope.destroy();
  // The contents give product id and quantity, so 1x2,2x1 is the cart as it stands. With 1x3 the
  // goods differ, and with FORTY applied last the code differs; in both cases nothing comes back
  // by itself.
  const left = { orderId: 7, customerId: 1, contents: `1x${first},2x${second}`, couponCode: 'TEN', told: true };
  localStorage.setItem('paymentHandOff', JSON.stringify(left));
  startStep();
  await replies();
  expect(coupon.code()).toBe(code);
  // whoever leaves the checkout can then do without it, or type another one
  scope.destroy();
  startStep();
  await replies();
  // The return happens once: a further step starts without a code and knows the last one just as
  // former.
  expect([coupon.code(), coupon.former()]).toEqual([undefined, latest]);
});

it("follows a price that changes during the checkout, as when another tab buys at today's", async () => {
  const [first, second] = checkout.holder.cart().lines;
  checkout.storeCart([{ ...first, cost: 60 }, second]);
  TestBed.tick();
  await replies();
  // Two at 60 make 120, of which ten percent is 12; the other line keeps its 5.
  expect(amounts()).toEqual([12, 5]);
});

// The number picks which held reply is released first, the oldest or the newest.
it.each([0, -1])('makes payment wait, whichever reply comes first (%i)', async (first) => {
  checkout.holding = true;
  await change(1, 'up');
  await change(2, 'up');
  await change(1, 'down');
  // While replies are outstanding, the changed lines are back at their catalogue amounts, so no
  // worth for an earlier quantity is shown.
  expect(amounts()).toEqual([3, 0]);
  expect(await checkout.settle([first])).toBe(true);
  // The cart has ended at 2 x 100 and 2 x 50, so TEN is worth 30 in either order; a late reply for
  // an earlier cart must not replace that.
  expect(checkout.holder.orderSummary()).toMatchObject({ discount_amount: 30, coupon_code: 'TEN' });
});

it('takes off only the changed line after a failure, and asks for it again with the next change', async () => {
  checkout.services.fail('GETALL_COUPONCODES');
  await change(1, 'down');
  // The changed line falls back to its own 3, and the untouched one keeps the coupon's 5.
  expect(amounts()).toEqual([3, 5]);
  expect(checkout.alerts).toEqual(['Something bad happened; Please try again!']);
  await change(2, 'up');
  expect(asked().at(-1)?.products).toHaveLength(2);
});

it('ends when the changed order is refused', async () => {
  checkout.services.answer('GETALL_COUPONCODES', { success: 0, message: 'The order is too small.' });
  await change(2, 'down');
  expectNoCoupon([3]);
  // A refusal is reported through errorCoupon and raises no alert, unlike a failed request.
  expect([coupon.errorCoupon(), checkout.alerts]).toEqual([true, []]);
});

it('is refused when it gives nothing for any of the goods', async () => {
  scope.destroy();
  startStep();
  // A reply that names no product counts as a refusal, even though it reports no error.
  checkout.answer('GETALL_COUPONCODES', () => ({ discount_summary: [] }));
  await coupon.applyCoupon('OTHERS');
  expectNoCoupon();
  expect([coupon.errorCoupon(), coupon.appliedCoupon()]).toEqual([true, false]);
});

it('is asked for again by payment after a failure, and ends with the second one', async () => {
  checkout.services.fail('GETALL_COUPONCODES');
  await change(1, 'up');
  expect(amounts()).toEqual([3, 5]);
  await checkout.summary.settled({ paying: true });
  expectNoCoupon();
  expect(coupon.former()).toBe('TEN');
});

it('is asked for again by payment, which takes it off only if it has ended meanwhile', async () => {
  coupon.confirm();
  checkout.services.fail('GETALL_COUPONCODES');
  // Here both lines have their amounts, so a failed question does not hold payment up. Only the
  // definite refusal below does.
  expect(await checkout.summary.settled({ paying: true })).toBe(true);
  expect([amounts(), checkout.alerts]).toEqual([[20, 5], []]);
  checkout.services.answer('GETALL_COUPONCODES', used);
  expect(await checkout.summary.settled({ paying: true })).toBe(false);
  expect(checkout.summary.obstacle()).toMatchObject({ at: 'orderinfo', why: expect.stringContaining('coupon') });
  expectNoCoupon();
  // After this confirm() the customer can pay without the coupon.
  coupon.confirm();
  expect(await checkout.summary.settled({ paying: true })).toBe(true);
});

/**
 * Imitates a page that is left and then restored as it was: the first event takes the coupon off,
 * the second applies it again.
 */
const comeBack = () => {
  window.dispatchEvent(new Event('pagehide'));
  window.dispatchEvent(new Event('pageshow'));
};
const tryAgain = (code = 'TEN') => {
  if (!scope.destroyed) scope.destroy();
  startStep();
  return coupon.applyCoupon(code);
};

/**
 * Product 2 goes from one to two and back, so the goods equal the order's again when the code is
 * retried.
 */
const changeTwice = async () => {
  for (const intent of ['up', 'down'] as const) await change(2, intent);
  await tryAgain();
};

describe('a code that only one order may have', () => {
  // Listed in another order than the cart, so lines have to be matched by product. The amounts are
  // for the whole line, any promotion included.
  const products = [
    { product_id: 2, quantity: 1, price: 50, discount_amount: 5 },
    { product_id: 1, quantity: 2, price: 100, discount_amount: 20 },
  ];
  const unpaid = {
    id: 7,
    order_number: 'V-7',
    customer_id: 9,
    system_label: 'Awaiting Payment',
    product_details: { coupon_code: 'TEN', products },
  };
  const stored = (...orders: object[]) => checkout.answer('GETALL_ORDERS', () => orders);
  const orderId = () => TestBed.inject(CheckoutLocalStorageService).getOrderId();

  beforeEach(() => {
    coupon.confirm();
    // the checkout has started an order of its own, as in a new tab
    TestBed.inject(CheckoutLocalStorageService).setOrderId({ orderId: 8 });
    checkout.services.answer('GETALL_COUPONCODES', used);
    // Order 8 differs from order 7 in id and status alone and comes first, yet the tests expect 7:
    // a pending order is not taken for the one that has used the code.
    stored({ ...unpaid, id: 8, system_label: 'Pending' }, unpaid);
  });

  it.each<[string, () => unknown]>([
    ['is paid again', () => undefined],
    ['comes back from its gateway', comeBack],
    ['is tried again in a new checkout', () => tryAgain()],
    ['gets its code in other letters there', () => tryAgain('ten ')],
    ['has had another quantity for a while', changeTwice],
  ])('stays with the order that has used it when that %s', async (_, goesOn) => {
    await goesOn();
    await replies();
    expect(await checkout.summary.settled({ paying: true })).toBe(true);
    // The checkout moves from its own order 8 to order 7, so that the order holding the coupon is
    // the one that gets paid.
    expect([amounts(), coupon.code(), coupon.errorCoupon(), orderId()]).toEqual([[20, 5], 'TEN', false, 7]);
    // so that the payment finds out whether it has been paid meanwhile
    expect(TestBed.inject(CheckoutLocalStorageService).sentOrders()).toContain(7);
  });

  it.each<[string, number, number, (number | undefined)[], string]>([
    ['what it did, whatever the promotion is today', 20, 9, [20, 5], ''],
    ['what an order of another day or device records beside the promotion', 28, 4, [20, 5], ''],
    ['nothing there where the promotion has outgrown it', 28, 20, [3, 0], 'V-7'],
  ])('takes off %s', async (_, recorded, discount_amount, taken, refusedFor) => {
    // Leaving puts the catalogue's amounts back, so the lines read next carry 3 and 0 and not the
    // coupon's 20 and 5.
    scope.destroy();
    const [first, second] = checkout.holder.cart().lines;
    const raw = { ...first.product?.pricing?.raw, discount_amount };
    const [other, promoted] = products;
    const ordered = [
      { ...other, discount_amount: refusedFor ? 0 : 5 },
      { ...promoted, discount_amount: recorded },
    ];
    stored({ ...unpaid, product_details: { coupon_code: 'TEN', products: ordered } });
    checkout.storeCart([{ ...first, product: { ...first.product, pricing: { raw } } }, second]);
    // a payment asks once more
    for (let time = 0; time < 2; time++) {
      // The second round matters in the first row: applying again files the 20 under 20 + 2 x 9 =
      // 38 as well. If the entry under 20 were lost, subtracting would give 20 - 18 = 2.
      await tryAgain();
      expect([amounts(), coupon.unpaidOrder()]).toEqual([taken, refusedFor]);
    }
  });

  // Neither row leaves an entry that fits the order's line of 2 x 100 less 20: one is filed for
  // three pieces, the other under a bare product id. Using either would take off 30, where the
  // order records 20.
  it.each<[string, () => unknown]>([
    ['for another quantity', () => change(1, 'up')],
    ['in an earlier form, for nobody knows what', () => localStorage.setItem('couponGiven', '{"TEN":{"1":30,"2":5}}')],
  ])('takes off what the order from another device records, not what it gave here %s', async (_, give) => {
    checkout.answer('GETALL_COUPONCODES', answerCoupon);
    await give();
    scope.destroy();
    checkout.services.answer('GETALL_COUPONCODES', used);
    const [first, second] = checkout.holder.cart().lines;
    checkout.storeCart([{ ...first, quantity: 2 }, second]);
    await tryAgain();
    expect([amounts(), coupon.code()]).toEqual([[20, 5], 'TEN']);
  });

  it.each<[string, object[]]>([
    ['is paid', [{ ...unpaid, system_label: 'Confirmed' }]],
    ['is cancelled', [{ ...unpaid, system_label: 'Cancelled' }]],
    ['has a status that nobody knows', [{ ...unpaid, system_label: 'Refunded' }]],
    ["is another customer's", [{ ...unpaid, customer_id: 10 }]],
    ['has another coupon', [{ ...unpaid, product_details: { coupon_code: 'FORTY', products } }]],
    ['is deleted', []],
  ])('goes when that order %s, and payment says so', async (_, orders) => {
    stored(...orders);
    comeBack();
    await replies();
    // The code is read before payment is tried: coming back has already removed it, and payment
    // must still stop once to say so.
    expect([coupon.code(), await checkout.summary.settled({ paying: true })]).toEqual([undefined, false]);
    expect([coupon.errorCoupon(), coupon.unpaidOrder(), orderId()]).toEqual([true, '', 8]);
  });

  // The same kind of status would not do for another order. Here the order's id is the checkout's
  // own, and that decides.
  it('stays with the order of this very checkout, whatever status its gateway has given it', async () => {
    TestBed.inject(CheckoutLocalStorageService).setOrderId({ orderId: 7 });
    stored({ ...unpaid, system_label: 'Payment Failed' });
    expect(await checkout.summary.settled({ paying: true })).toBe(true);
    expect([amounts(), coupon.code()]).toEqual([[20, 5], 'TEN']);
  });

  // The order is still unpaid, but the cart no longer matches it. So the code is refused, the
  // order's number is given for the customer to find it, and the checkout keeps its own order 8.
  it.each<[string, (lines: readonly CartItem[]) => readonly CartItem[]]>([
    ['goods', (lines) => lines.slice(1)],
    ['prices', ([first, second]) => [{ ...first, cost: 60 }, second]],
  ])('is refused for other %s, and says which order has it', async (_, changed) => {
    checkout.storeCart(changed(checkout.holder.cart().lines));
    comeBack();
    await replies();
    expect([coupon.code(), coupon.errorCoupon(), coupon.unpaidOrder(), orderId()]).toEqual([undefined, true, 'V-7', 8]);
  });

  it('stays applied while nobody can tell who has used it', async () => {
    // The coupon service says that the code is used, but without the orders it cannot be told
    // whether this customer's unpaid order used it. The amounts therefore stay.
    checkout.services.fail('GETALL_ORDERS');
    expect(await checkout.summary.settled({ paying: true })).toBe(true);
    expect([amounts(), coupon.errorCoupon()]).toEqual([[20, 5], false]);
  });
});

it('is applied again by payment after a failure on the way back, and after another tab has taken it off', async () => {
  coupon.confirm();
  checkout.services.fail('GETALL_COUPONCODES');
  comeBack();
  await replies();
  // In the first round the failed return has already lost the code. In the second, leave() clears
  // the shared storage as another tab would. Both times payment asks again and restores 20 and 5.
  for (const loses of [() => undefined, () => TestBed.inject(CouponAmounts).leave()]) {
    loses();
    TestBed.tick();
    expect(coupon.code()).toBeUndefined();
    checkout.answer('GETALL_COUPONCODES', answerCoupon);
    expect(await checkout.summary.settled({ paying: true })).toBe(true);
    expect(amounts()).toEqual([20, 5]);
  }
});

// The reply is held back until after leaving, so it arrives when nobody should use it any more. In
// the last row the old step is not destroyed, so its Coupon has to give way to the newer one by
// itself.
it.each<[string, () => unknown]>([
  ['the checkout is left', () => scope.destroy()],
  ['the page is closed', () => window.dispatchEvent(new Event('pagehide'))],
  ['the customer signs out', () => TestBed.inject(SignOutService).forgetCustomer()],
  ['another checkout starts', () => startStep()],
])('leaves nothing behind when %s, also not by a late reply', async (_, leave) => {
  checkout.holding = true;
  await change(2, 'up');
  leave();
  TestBed.tick();
  await checkout.settle();
  expectNoCoupon();
});

it('is applied again when the page comes back as it was left, and else named to the next checkout', async () => {
  window.dispatchEvent(new Event('pagehide'));
  expectNoCoupon([3, 0]);
  window.dispatchEvent(new Event('pageshow'));
  await replies();
  // Applying again clears former, which is meant for a code that no longer counts.
  expect([amounts(), coupon.former()]).toEqual([[20, 5], undefined]);
  scope.destroy();
  startStep();
  // A new step does not apply the code by itself; it just learns which one was left behind.
  // Signing out forgets that too.
  expect([coupon.former(), coupon.code()]).toEqual(['TEN', undefined]);
  TestBed.inject(SignOutService).forgetCustomer();
  expect(coupon.former()).toBeUndefined();
});

it.each([
  [0, -50, 0],
  [0, 9999, 300],
  [20, 9999, 240],
])('beside a promotion of %d a piece, takes an amount of %d as %d', async (promotion, discount_amount, taken) => {
  const [{ product, ...first }, second] = checkout.holder.cart().lines;
  const raw = { ...product?.pricing?.raw, discount_amount: promotion };
  checkout.storeCart([{ ...first, product: { ...product, pricing: { raw } } }, second]);
  const other = { product_id: 2, discount_amount: 5 };
  checkout.answer('GETALL_COUPONCODES', () => ({ discount_summary: [{ product_id: 1, discount_amount }, other] }));
  await change(1, 'up');
  expect(amounts()).toEqual([taken, 5]);
});
