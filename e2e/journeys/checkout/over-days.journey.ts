/*
 * Lets the day of a browsing session end at awkward moments and checks what becomes of the cart,
 * the message about it and an order already begun. dayEnds moves the stored end of the session
 * while the page stays open, so the shop has to notice it at the next action. The cart is then
 * compared by product ids, and orders by the ids and totals in the ORDER_UPDATION requests. An
 * empty id there asks for a new order, a number names one that exists.
 */
import type { CartItem } from '../../../src/app/core/records/records.ts';
import { asCustomer, expectConfirmed, lineOf, openCheckout, pay, signIn, toPayment } from '../../checkout.ts';
import { expect, test, type OpenShop, type Shop } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

const kept = 'We keep a cart for one day.';
/** Somewhat more than it takes to read that. */
const readMs = 4500;
const main = ({ page }: Shop) => page.getByRole('main');
/**
 * A missing cart counts as an empty one, so [] stands for both.
 */
const cartOf = async (shop: Shop) =>
  ((await shop.storage.record<CartItem[]>('cart')) ?? []).map(({ product_id }) => product_id);

/** The page stays open, and the day of its browsing session ends in so many milliseconds. The cart is older. */
const dayEnds = ({ storage }: Shop, inMs = -1) =>
  storage.set({ session_expiry: String(Date.now() + inMs), cartChangedAt: '1' });

/** What went to the order service: the id that was named, and what the order costs. */
const sentOrders = (shop: Shop) =>
  shop.requests('ORDER_UPDATION').map(({ extras, payload }) => {
    // The summary is optional because not every request has to carry it; the total is then
    // undefined.
    const { order } = payload as { order: { order_review?: { order_summary?: { order_total_amount?: number } } } };
    const { id } = extras?.['find'] as { id: number | '' };
    return { id, total: order.order_review?.order_summary?.order_total_amount };
  });

/**
 * Takes the first number in the last row of the summary, without commas: 'Total ₹ 1,250.50' gives
 * 1250.5.
 */
const totalOf = async ({ page }: Shop) =>
  Number(/[\d,.]+/.exec(await page.locator('app-order-summary tr').last().innerText())?.[0].replaceAll(',', ''));

/** A customer looks at a product while another one is in the cart. */
async function openProduct(open: OpenShop, title: 'Kestrune' | 'Salvinth') {
  const old = lineOf(title, 2);
  // Must be another product than the old one, or the tests could not tell whether the former cart
  // was dropped or added to.
  const fresh = lineOf(title, 1, ({ id }) => id !== old.product_id);
  const shop = await open(title.toLowerCase(), `/product-details/${fresh.product_id}`, async (opening) => {
    await asCustomer(opening);
    await opening.storage.set({ cart: [old] });
  });
  await shop.rest();
  return { shop, old, fresh };
}

test('what goes into the cart on a page of yesterday stays there @both', async ({ open }) => {
  const { shop, old, fresh } = await openProduct(open, 'Kestrune');
  // The end lies one millisecond in the past, so the very next action belongs to a new day.
  await dayEnds(shop);
  await main(shop).getByRole('button', { name: 'Add to Cart' }).first().press('Enter');
  await expect(shop.page.getByText(kept)).toBeVisible();
  // whatever day it is, that was just now
  await shop.storage.set({ session_expiry: '1' });
  await shop.go('/cart');
  await expect(
    main(shop)
      .getByText(fresh.product_name ?? '')
      .first(),
  ).toBeVisible();
  // The new product stands alone: the old line went when the day ended, and setting the end into
  // the past once more did not take the new one.
  expect(await cartOf(shop)).toEqual([fresh.product_id]);

  // the checkout has no header, where the message could stand
  for (const page of ['/', '/checkout-new', '/my-order-details/1']) {
    // Each round needs the former cart again. The end is set after the page has come to rest, so
    // that the move to the next page meets it, and not the reload.
    await shop.storage.set({ cart: [old] });
    await shop.page.reload();
    await shop.rest();
    await dayEnds(shop);
    await shop.go(page);
    await expect(shop.page.getByText(kept)).toBeVisible();
    expect(await cartOf(shop)).toEqual([]);
  }
  // whoever closes it and goes on at once has read it too
  await shop.page.getByRole('button', { name: 'DISMISS' }).press('Enter');
  await shop.go('/about-us');
  await expect(main(shop).getByRole('heading', { level: 1 })).toBeVisible();
  await shop.rest();
  await expect(shop.page.getByText(kept)).toBeHidden();
});

test('the message about the former cart goes once it has been read and the customer goes on', async ({ open }) => {
  const { shop, old } = await openProduct(open, 'Kestrune');
  const message = shop.page.getByText(kept);
  const add = main(shop).getByRole('button', { name: 'Add to Cart' }).first();
  const less = main(shop).getByRole('button', { name: /^Less/ }).first();
  // Two ways of going on: changing something on the same page, and moving to another one.
  for (const goOn of [() => less.press('Enter'), () => shop.go('/about-us')]) {
    await shop.storage.set({ cart: [old] });
    await shop.page.reload();
    await shop.rest();
    await dayEnds(shop);
    await add.press('Enter');
    await expect(message).toBeVisible();
    // The message must not go by a timer: it is still there after the reading time and disappears
    // with the customer's next step.
    await shop.page.waitForTimeout(readMs);
    await expect(message).toBeVisible();
    await goOn();
    await expect(message).toBeHidden();
  }
});

test('Buy Now on a page of yesterday tells in the checkout that the former cart has ended', async ({ open }) => {
  const { shop } = await openProduct(open, 'Salvinth');
  await dayEnds(shop);
  await main(shop).getByRole('button', { name: 'Buy Now' }).press('Enter');
  // It is enough that the heading is in the document; it need not be visible.
  await expect(main(shop).getByRole('heading', { name: 'Checkout', exact: true })).toBeAttached();
  await shop.rest();
  await expect(shop.page.getByText(kept)).toBeVisible();
});

test('a guest who signs in on a page of yesterday keeps the cart', async ({ open }) => {
  const line = lineOf('Wendalis');
  // The cart is stored without a customer, so it belongs to a guest until the sign-in.
  const shop = await open('wendalis', '/login-new', ({ storage }) => storage.set({ cart: [line] }));
  await shop.rest();
  await dayEnds(shop);
  await signInByPassword(shop, 'customer@example.com');
  // The sign-in has to be finished before the cart is opened, or the guest's cart would be looked
  // at.
  await expect.poll(() => shop.storage.text('UserId')).toBe('101');
  await shop.go('/cart');
  await expect(
    main(shop)
      .getByText(line.product_name ?? '')
      .first(),
  ).toBeVisible();
  expect(await cartOf(shop)).toEqual([line.product_id]);
});

test('a payment over the end of the day can be tried again, and pays the same order', async ({ open }) => {
  const shop = await openCheckout(open, 'Wendalis', undefined, asCustomer);
  const { page } = shop;
  await toPayment(shop);
  const total = await totalOf(shop);
  // Long enough for the payment to start within the old day, while the customer is still at the
  // gateway when it ends.
  await dayEnds(shop, 1500);
  await pay(shop, 'Stripe');
  await page.getByRole('link', { name: 'Decline' }).waitFor();
  // another tab, after the end
  const other = await page.context().newPage();
  // The clock was set before the payment, so after this wait the end has surely passed. Opening
  // the shop then lets a second tab notice the new day in the storage that both share.
  await other.waitForTimeout(1500);
  await other.goto(shop.origin);
  await expect(other.getByRole('banner')).toBeVisible();
  await other.close();
  await page.getByRole('link', { name: 'Decline' }).press('Enter');
  await page.getByRole('link', { name: 'Try Again' }).press('Enter');
  await toPayment(shop);
  expect(await totalOf(shop)).toBe(total);
  await pay(shop, 'Stripe');
  await page.getByRole('link', { name: 'Pay' }).press('Enter');
  await expectConfirmed(shop);
  // The first request creates the order and has no id. Each of the two payments sends one update,
  // and both must name the same id and total, so joining the two values leaves a single entry in
  // the set.
  const [first, ...updates] = sentOrders(shop);
  expect(first.id).toBe('');
  expect(updates).toHaveLength(2);
  expect(new Set(updates.map(({ id, total: sent }) => `${id} ${sent}`)).size).toBe(1);
  expect(updates[0].total).toBe(total);
});

test('whoever stands at the payment when the day ends pays what is on screen, as an order of the new day', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Wendalis', undefined, asCustomer);
  await toPayment(shop);
  const total = await totalOf(shop);
  // The id of the order begun on the old day, read before the day ends so that the last request
  // can be compared with it.
  const begun = (await shop.session.record<{ orderId: number }>('orderID'))?.orderId;
  await dayEnds(shop);
  await pay(shop, 'Cash On Delivery');
  await expectConfirmed(shop);
  // The first empty id began the order of the old day, the second begins a new one after its end,
  // and the number is the payment of that new order.
  expect(sentOrders(shop).map(({ id }) => id)).toEqual(['', '', expect.any(Number)]);
  expect(sentOrders(shop).at(-1)).toMatchObject({ total });
  expect(sentOrders(shop).at(-1)?.id).not.toBe(begun);
});

for (const customer of ['a guest', 'a customer'])
  test(`an order that ${customer} gave up days ago takes no new purchase`, async ({ open }) => {
    const shop = await openCheckout(open, 'Wendalis', undefined, customer === 'a guest' ? undefined : asCustomer);
    // The order has to exist before the customer leaves, or there would be nothing to give up.
    await expect.poll(() => shop.session.text('orderID')).not.toBeNull();
    const begun = (await shop.session.record<{ orderId: number }>('orderID'))?.orderId;
    await shop.go('/');
    await dayEnds(shop);
    // The reload makes the shop start on the new day in the same tab, whose session storage
    // outlives it.
    await shop.page.reload();
    await shop.rest();
    await shop.storage.set({ cart: [lineOf('Wendalis', 1)] });
    await shop.go('/checkout-new');
    // The guest has to sign in before the payment can be reached.
    if (customer === 'a guest') await signIn(shop);
    await toPayment(shop);
    await pay(shop, 'Cash On Delivery');
    await expectConfirmed(shop);
    expect(sentOrders(shop).at(-1)?.id).not.toBe(begun);
  });
