/*
 * Checks what stays in the cart once an order has been paid, and what becomes of its coupon.
 * `open` starts a shop with a stored cart and `handOver` writes the record of what left for the
 * gateway; then a test ends the order through `OrderCleanUp` and reads the browser's storage. The
 * customer is 101 and the order 7 unless a test says otherwise. Tests that end an order in several
 * ways reset the TestBed after each round, so that the next one gets new services.
 */
import { TestBed } from '@angular/core/testing';
import { ShopTitle } from '../../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { PaymentHandOff } from '../../core/storage/payment-hand-off.service';
import { OrderCleanUp } from './order-clean-up';
import { goodsToPay } from '../placed/ordered-goods';
import { StoredOrder } from '../placed/stored-order';

/**
 * The cart names a chosen dish by its id, as in "0a12", but the order service's record by its
 * name, "Bread". Both have to lead to the same meal.
 */
const dishes = [
  { id: 11, name: 'Rice' },
  { id: 12, name: 'Bread' },
];

/**
 * Both quantities start out equal, and `left` reads both, so a test fails if only one of them is
 * lowered.
 */
const packageOf = (id: number, quantity: number, ...checked_products: string[]) => ({
  id,
  quantity,
  package_quantity: quantity,
  package_total: 35,
  checked_products,
  product: { id, customise_products: { customised: true, customisedCategory: [{ variants: dishes }] } },
});
const coffee = (quantity: number) => packageOf(1, quantity);
const meal = (quantity: number, dish: number) => packageOf(2, quantity, `0a${dish}`);

const stored = () => JSON.parse(localStorage.getItem('cart') ?? '[]') as Record<string, unknown>[];

let services: FakeServices;

function open(title: ShopTitle, cart: readonly object[]): OrderCleanUp {
  services = openShop(title);
  for (const key of ['UserId', 'cartPricedFor']) localStorage.setItem(key, '101');
  localStorage.setItem('cart', JSON.stringify(cart));
  return TestBed.inject(OrderCleanUp);
}

function handOver(contents: string, more: Partial<PaymentHandOff> = {}): void {
  localStorage.setItem('paymentHandOff', JSON.stringify({ orderId: 7, customerId: 101, contents, ...more }));
}

const withBread = { variants: [{ name: 'Bread' }] };

/** The order service's record of one coffee and one meal with bread. */
const order: StoredOrder = {
  id: 7,
  customer_id: 101,
  system_label: 'Confirmed',
  product_details: {
    products: [
      { product_id: 1, quantity: 1, type: 'normal' },
      { product_id: 2, quantity: 1, type: 'package', customise_products: { customisedCategory: [withBread] } },
      { product_id: 3, quantity: 1, type: 'bundle' },
    ],
  },
};

const left = () => stored().map(({ id, package_quantity, quantity }) => [id, package_quantity, quantity]);

// The rest is what the cart holds beyond one coffee and one meal with bread: two coffees leave
// one, and two meals with rice stay whole. In the last case package 3 stays, although the order's
// record lists product 3 too, as a bundle.
it.each([
  ['nothing has changed', [coffee(1), meal(1, 12)], []],
  ['one more', [coffee(2), meal(1, 12)], [[1, 1, 1]]],
  ['one less', [meal(1, 12)], []],
  ['other dishes', [coffee(1), meal(2, 11), meal(1, 12)], [[2, 2, 2]]],
  ['a dish that comes with the meal', [coffee(1), packageOf(3, 1)], [[3, 1, 1]]],
])('a paid order takes its own pieces out of the package cart: %s', async (_, cart, rest) => {
  const ordered = [coffee(1), meal(1, 12)];
  for (const end of [
    (cleanUp: OrderCleanUp) => Promise.resolve(cleanUp.afterHandOff(7)),
    // another tab has sent an order since, and the hand-off record is about that one
    (cleanUp: OrderCleanUp) => cleanUp.afterReading(7, order),
    // the reply to a second attempt with other goods was lost
    (cleanUp: OrderCleanUp) => {
      // `sentAgain` makes `afterHandOff` do nothing, so the order is not yet confirmed and
      // `afterReading` can take the goods from the order's own record. Otherwise only the coffee
      // named here would go.
      handOver(JSON.stringify([coffee(1)]), { sentAgain: true });
      cleanUp.afterHandOff(7);
      return cleanUp.afterReading(7, order);
    },
  ]) {
    const cleanUp = open('Quirrel', cart);
    handOver(JSON.stringify(ordered));
    // The order has no `cart_id`, so for a signed-in customer this id is all that ties it to the
    // cart in `afterReading`.
    sessionStorage.setItem('orderID', JSON.stringify({ orderId: 7 }));
    await end(cleanUp);
    expect(left()).toEqual(rest);
    TestBed.resetTestingModule();
  }
});

// With nobody signed in, the order must be among those sent from this browser: 7 is, so its coffee
// goes, but with only 8 sent it stays. Customer 102 keeps the cart, because the order is 101's.
it.each([
  ['nobody has signed in since', undefined, 7, []],
  ['somebody else has', '102', 7, [[1, 1, 1]]],
  ['the order was sent from another device', undefined, 8, [[1, 1, 1]]],
])('an order whose customer has signed out in another tab: %s', async (_, customer, sent, rest) => {
  const cleanUp = open('Quirrel', [coffee(1)]);
  if (customer) localStorage.setItem('UserId', customer);
  else localStorage.removeItem('UserId');
  localStorage.setItem('sentOrders', JSON.stringify([sent]));
  await cleanUp.afterReading(7, order);
  expect(left()).toEqual(rest);
});

it('an order that is paid after the end of its browsing session takes nothing out of the next cart', () => {
  const cleanUp = open('Quirrel', [coffee(1)]);
  localStorage.setItem('session_id', 'today');
  // The sessions differ, so `end` gets an empty map, which takes nothing out. Passing undefined
  // would empty the whole cart. The order is still noted as confirmed.
  handOver(JSON.stringify([coffee(1)]), { session: 'yesterday' });
  cleanUp.afterHandOff(7);
  expect(left()).toEqual([[1, 1, 1]]);
  expect(localStorage.getItem('confirmedOrders')).toBe('[7]');
});

it('two tabs that pay for more and more of one cart leave nothing of it to be paid again', async () => {
  const cleanUp = open('Quirrel', [coffee(1), meal(1, 12)]);
  localStorage.setItem('session_id', 'visit');
  sessionStorage.setItem('orderID', JSON.stringify({ orderId: 6, session: 'visit' }));
  handOver(JSON.stringify([coffee(1), meal(1, 12)]), { session: 'visit' });
  await cleanUp.afterReading(6, { ...order, id: 6, product_details: { products: [{ product_id: 1, quantity: 1 }] } });
  expect(left()).toEqual([[2, 1, 1]]);
  // Ending order 6 has replaced the session "visit". The hand-off record of order 7 has to follow
  // the cart into the new one, or its goods would pass for those of a former cart and the meal
  // would stay.
  cleanUp.afterHandOff(7);
  expect(left()).toEqual([]);
});

it('asks what the pieces that are left cost', async () => {
  const cleanUp = open('Salvinth', [{ product_id: 5, quantity: 24, cost: 10, fixed_amount: 40 }]);
  // Twelve of the 24 pieces were ordered, so 12 stay, at 10 each: 120.
  handOver('5x12');
  cleanUp.afterHandOff(7);
  expect(stored()).toMatchObject([{ quantity: 12, sub_total: 120 }]);
  // `end` does not wait for the new prices, so the cart is checked before the replies and the
  // request after them.
  await replies();
  expect(services.sentTo('QUANTITY_PROMOTION')).toMatchObject([{ extras: { find: { quantity: 12 } } }]);
});

it.each([
  // the other checkout says which coupon has gone
  ['which another checkout has applied meanwhile', undefined, 7, 'TAKE50'],
  ['which went with the order, when the phone had ended the app', 'TAKE50', 7, null],
  ['which went with an earlier try, when the phone had ended the app', 'TAKE50', 6, null],
])('leaves no amount of a coupon on what stays, %s', (_, couponCode, paid, former) => {
  const line = (product_id: number, fixed_discount_amount: number) => ({
    ...{ product_id, quantity: 1, cost: 90 },
    product: { id: product_id, pricing: { raw: { price: 90, fixed_discount_amount } } },
  });
  const cleanUp = open('Vospery', [line(5, 20), line(6, 30)]);
  localStorage.setItem('couponCode', 'TAKE50');
  localStorage.setItem('amountsBeforeCoupon', JSON.stringify({ 5: 0, 6: 10 }));
  handOver('5x1', { couponCode });
  if (paid === 7) cleanUp.afterHandOff(paid);
  else cleanUp.afterEarlierTry(paid, { orderId: 7, customerId: 101, contents: '5x1' });
  expect(stored()).toEqual([line(6, 10)]);
  expect(localStorage.getItem('couponCode')).toBeNull();
  expect(localStorage.getItem('formerCoupon')).toBe(former);
  // else the next checkout of these goods would take it up again
  expect(localStorage.getItem('paymentHandOff')).not.toContain('TAKE50');
});

const piece = (text: string) => ({ image_1: `${text}.png`, text });
/**
 * Pieces are keyed by their place, so those that stay have to be numbered anew: when Ben is taken
 * from Ben and Carl, Carl becomes `quantity_1`.
 */
const personalised = (...names: string[]) => ({
  product_id: 5,
  quantity: names.length,
  cost: 90,
  uploaded_images: names.map((name, position) => ({ [`quantity_${position + 1}`]: piece(name) })),
});

// Pieces are told apart by what is on them, not by their number. Two were ordered and two are in
// the cart in the second case, yet Carl stays, because he was not part of the order.
it.each([
  ['another piece has come', ['Anna', 'Ben', 'Carl'], ['Carl']],
  ['one was replaced', ['Ben', 'Carl'], ['Carl']],
  ['one was taken off', ['Ben'], []],
])('a paid order takes its own personalised pieces out of the cart: %s', async (_, cart, rest) => {
  const ordered = personalised('Anna', 'Ben');
  const { uploaded_images } = ordered;
  const read = { ...order, product_details: { products: [{ product_id: 5, quantity: 2, uploaded_images }] } };
  for (const end of [
    (cleanUp: OrderCleanUp) => Promise.resolve(cleanUp.afterHandOff(7)),
    (cleanUp: OrderCleanUp) => cleanUp.afterReading(7, read),
  ]) {
    const cleanUp = open('Yarrowin', [personalised(...cart)]);
    handOver(goodsToPay({ lines: [ordered], packages: [] }));
    sessionStorage.setItem('orderID', JSON.stringify({ orderId: 7 }));
    await end(cleanUp);
    expect(stored()).toMatchObject(rest.length ? [{ ...personalised(...rest), sub_total: 90 }] : []);
    expect(stored()).toHaveLength(rest.length);
    TestBed.resetTestingModule();
  }
});

it('takes the first pieces for an order that was sent before it told them apart', () => {
  const cleanUp = open('Yarrowin', [personalised('Anna', 'Ben')]);
  // These contents give only a product and a number, so Anna, the first piece, goes and Ben stays.
  handOver('5x1');
  cleanUp.afterHandOff(7);
  expect(stored()).toMatchObject([{ ...personalised('Ben'), sub_total: 90 }]);
});
