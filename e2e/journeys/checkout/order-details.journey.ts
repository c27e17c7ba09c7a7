/*
 * Drives a browser through the order review of the checkout in several shops, and compares
 * coupons, quantities, delivery charges and instructions on the page with what goes to the order
 * service. A test opens a shop with openCheckout, walks to the 'orderinfo' step, often by
 * reachReview, and changes something there. Amounts are read from the summary once the shop is at
 * rest, kept in a variable, and checked later at the gateway or in the last ORDER_UPDATION
 * request. The coupon's share is also read from the stored cart. Totals have to be read before the
 * payment leaves the page.
 */
import {
  addFirstAddress,
  asCustomer,
  deliverHere,
  expectConfirmed,
  expectStep,
  fillRegistration,
  lineOf,
  openCheckout,
  pay,
  review,
  saveDelivery,
  step,
} from '../../checkout.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { unusedNumber } from '../../signing-in.ts';

/**
 * The wait at the end lets callers use the buttons of 'orderinfo' at once. After a reload or a
 * declined payment the same steps have to be passed again, so tests call this a second time.
 */
async function reachReview(shop: Shop): Promise<void> {
  await saveDelivery(shop);
  await deliverHere(shop);
  await expectStep(shop, 'orderinfo');
}

const button = (shop: Shop, name: string | RegExp) => step(shop, 'orderinfo').getByRole('button', { name });
/**
 * A row is named by the text of its cells, so callers anchor the pattern: /^Total/ does not match
 * a row that begins with 'Sub Total'.
 */
const summaryRow = ({ page }: Shop, name: RegExp) => page.locator('app-order-summary').getByRole('row', { name });
/**
 * Takes the number at the very end of the text and drops its commas: '₹ 1,250.50' gives 1250.5.
 * Text that does not end in a number gives NaN, which fails the comparisons made with it.
 */
const amountIn = (text: string) => Number(/[\d,.]+(?=\s*$)/.exec(text)?.[0].replaceAll(',', ''));

/**
 * A changed quantity or coupon may still be on its way to the summary; without the rest, the old
 * amount could be read.
 */
async function shown(shop: Shop, name: RegExp): Promise<number> {
  await shop.rest();
  return amountIn(await summaryRow(shop, name).innerText());
}

/**
 * One entry for each cart line, in the order of the cart. A missing cart gives undefined and an
 * empty one gives [], so the two can be told apart; [0] is a single line without a coupon's share.
 */
async function couponAmounts({ storage }: Shop): Promise<unknown[] | undefined> {
  const lines = await storage.record<ReturnType<typeof lineOf>[]>('cart');
  return lines?.map(({ product }) => product.pricing?.raw?.fixed_discount_amount);
}

/**
 * Filling leaves the focus in the field, so Enter goes to the field and not to the Apply button.
 */
async function apply(shop: Shop, code: string): Promise<void> {
  await step(shop, 'orderinfo').getByLabel('Have Coupon?').fill(code);
  await shop.page.keyboard.press('Enter');
}

/**
 * The amount must match as a whole and with two decimals: a total of 650 is looked for as ₹650.00.
 */
async function payAtGateway(shop: Shop, total: number): Promise<void> {
  const { page } = shop;
  await expect(page.getByText(`₹${total.toFixed(2)}`, { exact: true })).toBeVisible();
  await page.getByRole('link', { name: 'Pay', exact: true }).press('Enter');
  await expectConfirmed(shop);
}

/**
 * The last request counts, since one purchase can send several. Before the first one this is
 * undefined.
 */
const sentOrder = (shop: Shop) => shop.requests('ORDER_UPDATION').at(-1)?.payload?.['order'];

test("Vospery's coupon follows plus and minus into the order, and the next checkout has none", async ({ open }) => {
  const promotion = 500;
  // The promotion is put on copies at each level, so the product that lineOf gave keeps its own
  // discount.
  const { product, ...amounts } = lineOf('Vospery', 2);
  const raw = { ...product.pricing?.raw, discount_amount: promotion };
  const line = { ...amounts, product: { ...product, pricing: { ...product.pricing, raw } } };
  const shop = await openCheckout(open, 'Vospery', [line], asCustomer);
  const card = step(shop, 'orderinfo');
  const discount = () => shown(shop, /^Discount/);
  await reachReview(shop);

  // The code that works comes last, because Apply is disabled after it. 21 characters are one more
  // than the limit. The spaces in 'WELCOME 10 ' do no harm: the order is later expected to carry
  // WELCOME10.
  for (const [code, message] of [
    ['', 'Please Enter Coupon Code'],
    ['X'.repeat(21), "Coupon Code can't be more than 20 characters long."],
    ['SUMMER20', 'Your are not eligible for the Coupon Offer.'],
    ['WELCOME 10 ', 'Coupon Applied Successfully.'],
  ]) {
    await apply(shop, code);
    await expect(card.getByText(message)).toBeVisible();
  }
  await expect(button(shop, 'Apply')).toBeDisabled();
  await shop.expectAccessible();
  // Each piece brings the promotion and a tenth of its cost. With a cost of 2000 that is 500 + 200
  // = 700, so two pieces show 1400, three show 2100 and one shows 700.
  const perPiece = promotion + line.cost / 10;
  expect(await discount()).toBeCloseTo(2 * perPiece);
  await button(shop, /^More/).press('Enter');
  expect(await discount()).toBeCloseTo(3 * perPiece);
  await button(shop, /^Less/).press('Enter');
  await button(shop, /^Less/).press('Enter');
  expect(await discount()).toBeCloseTo(perPiece);

  await review(shop);
  // Read while the summary is still there, to be compared with the order after the confirmation.
  const total = await shown(shop, /^Total/);
  await pay(shop, 'Cash On Delivery');
  await expectConfirmed(shop);
  expect(sentOrder(shop)).toMatchObject({
    order_review: { order_summary: { coupon_code: 'WELCOME10', order_total_amount: total } },
  });

  await shop.rest();
  // Puts the same two pieces back in the cart. The reload then makes the page start from storage,
  // so a coupon held just in memory cannot pass for a stored one.
  await shop.storage.set({ cart: [line] });
  await shop.go('/checkout-new');
  await shop.page.reload();
  await reachReview(shop);
  // Two pieces at 500 make 1000. Any tenth of the cost on top would mean that the coupon had
  // outlived its order.
  expect(await discount()).toBeCloseTo(2 * promotion);
  await expect(card.getByLabel('Have Coupon?')).toBeEditable();
});

test('a coupon of a fixed amount does not grow with the changes, and a declined payment tells that it has gone', async ({
  open,
}) => {
  const first = lineOf('Vospery', 2);
  // The condition leaves out the first product, so the cart has two separate lines and the buttons
  // can be told apart by index.
  const second = lineOf('Vospery', 2, ({ id }) => id !== first.product_id);
  const shop = await openCheckout(open, 'Vospery', [first, second], asCustomer);
  const card = step(shop, 'orderinfo');
  // What the products take off without a coupon. The second line stays at 2 pieces, and a product
  // without a discount counts as 0.
  const promotion = (quantity: number) =>
    quantity * (first.product.pricing?.raw?.discount_amount ?? 0) +
    2 * (second.product.pricing?.raw?.discount_amount ?? 0);
  await reachReview(shop);
  await apply(shop, 'TAKE500');
  expect(await shown(shop, /^Discount/)).toBeCloseTo(promotion(2) + 500);
  // Each line goes from 2 to 3 and back to 2, with a rest after each press so that every change is
  // worked out by itself. If the fixed 500 were added again or scaled on the way, the sum below
  // would differ.
  for (const index of [0, 1])
    for (const name of [/^More/, /^Less/]) {
      await button(shop, name).nth(index).press('Enter');
      await shop.rest();
    }
  expect(await shown(shop, /^Discount/)).toBeCloseTo(promotion(2) + 500);
  await review(shop);
  await pay(shop, 'Stripe');
  await shop.page.getByRole('link', { name: 'Decline' }).press('Enter');
  await shop.page.getByRole('link', { name: 'Try Again' }).press('Enter');
  await reachReview(shop);
  await expect(card.getByText('Your coupon TAKE500 is no longer applied.')).toBeVisible();
  // The code stays in the field although it no longer counts, so the customer can apply it again
  // or type over it.
  await expect(card.getByLabel('Have Coupon?')).toHaveValue('TAKE500');
  await apply(shop, 'UPTO500');
  await button(shop, /^More/).first().press('Enter');
  // Three pieces of the first product raise the promotion, while the coupon still gives 500.
  expect(await shown(shop, /^Discount/)).toBeCloseTo(promotion(3) + 500);
});

test('a coupon that is good for one order stays with it when the payment is left by Back or declined', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Vospery', undefined, asCustomer);
  const { page } = shop;
  await reachReview(shop);
  await apply(shop, `WELCOME10-${unusedNumber()}`);
  await expect(step(shop, 'orderinfo').getByText('Coupon Applied Successfully.')).toBeVisible();
  const total = await shown(shop, /^Total/);
  await review(shop);

  // the browser shows the page as it was left
  await page.route('**/generatestripelinkweb', (route) => route.fulfill({ status: 204 }));
  // The wait is set up before the payment is pressed, or the request could pass unnoticed. An
  // answer of 204 leaves the browser on the page it has.
  await Promise.all([page.waitForRequest('**/generatestripelinkweb'), pay(shop, 'Stripe')]);
  // Stands in for leaving the page and coming back by Back, when the page goes on with its old
  // state and does not load anew. The event's name is passed as an argument because the function
  // runs in the browser.
  for (const event of ['pagehide', 'pageshow']) await page.evaluate((name) => dispatchEvent(new Event(name)), event);
  expect(await shown(shop, /^Total/)).toBe(total);
  await page.unroute('**/generatestripelinkweb');
  // this one takes the order's id out of the tab, as a new tab does
  await pay(shop, 'HDFC');
  await page.getByRole('link', { name: 'Decline' }).press('Enter');
  await page.getByRole('link', { name: 'Try Again' }).press('Enter');

  await reachReview(shop);
  // No code is typed here: the field still holds the one that was applied before the payment.
  await button(shop, 'Apply').press('Enter');
  expect(await shown(shop, /^Total/)).toBe(total);
  // The coupon belongs to the unpaid order as it was, so one piece more is answered with a
  // message. With Less the order is as before, and the same code gives the same total again.
  await button(shop, /^More/).press('Enter');
  await expect(step(shop, 'orderinfo').getByText(/Your unpaid order \d+ has this coupon/)).toBeVisible();
  await button(shop, /^Less/).press('Enter');
  await shop.rest();
  await button(shop, 'Apply').press('Enter');
  expect(await shown(shop, /^Total/)).toBe(total);
  await review(shop);
  await pay(shop, 'HDFC');
  await payAtGateway(shop, total);
});

test('an abandoned checkout leaves no coupon in the cart', async ({ open }) => {
  const shop = await openCheckout(open, 'Vospery', undefined, asCustomer);
  await shop.page.setViewportSize({ width: 390, height: 800 });
  await reachReview(shop);
  await button(shop, 'View Details').press('Enter');
  const details = shop.page.getByRole('dialog', { name: 'Details' });
  await expect(details).toContainText(/Sub Total.*Discounts\(-\).*Net Amt\s*₹/);
  await shop.expectAccessible();
  await details.getByText('Close', { exact: true }).press('Enter');
  await expect(details).toBeHidden();
  await apply(shop, 'WELCOME10');
  // Waits until the coupon's share is in the stored cart; otherwise the [0] expected after leaving
  // could be the state from before the coupon.
  await expect.poll(() => couponAmounts(shop)).not.toEqual([0]);
  await shop.go('/cart');
  await expect.poll(() => couponAmounts(shop)).toEqual([0]);
  expect(await shop.storage.text('couponCode')).toBeNull();
});

// Both cases sign out in a second tab. From the home page the cart goes with the customer and []
// is left; from the checkout the line stays with a coupon share of 0. The first press opens the
// way to the second, which signs out.
for (const { url, presses, left } of [
  { url: '/', presses: [/^Account of Asha/, 'Logout'], left: [] },
  { url: '/checkout-new', presses: ['CHANGE', /^SignOut/], left: [0] },
])
  test(`a sign-out at ${url} in another tab ${left.length ? 'takes the coupon off the goods' : 'takes goods with a coupon along'}`, async ({
    open,
  }) => {
    const shop = await openCheckout(open, 'Vospery', undefined, asCustomer);
    const other = await shop.page.context().newPage();
    await other.goto(`${shop.origin}/#${url}`);
    await other.getByRole('button', { name: presses[0] }).click();
    await reachReview(shop);
    await apply(shop, 'WELCOME10');
    // The tabs share their storage, so the coupon has to be stored before the other tab signs out.
    await expect.poll(() => couponAmounts(shop)).not.toEqual([0]);
    await other.getByRole('button', { name: presses[1] }).click();
    await expect(step(shop, 'customer').getByLabel('Email/Mobile No')).toBeVisible();
    expect(await couponAmounts(shop)).toEqual(left);
    expect([await shop.storage.text('couponCode'), await shop.storage.text('formerCoupon')]).toEqual([null, null]);
  });

test("Pelvandy's PAY NOW checks and keeps the instructions, and can be pressed again after a failure", async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Pelvandy', undefined, asCustomer);
  const instructions = step(shop, 'orderinfo').getByLabel('Please write your delivery instructions');
  await reachReview(shop);
  await button(shop, '+ Add Delivery Instructions').press('Enter');
  // One character over the limit of 1000. The press must lead back to the field, with the reason
  // as its description.
  await instructions.fill('x'.repeat(1001));
  await button(shop, 'PAY NOW').press('Enter');
  await expect(instructions).toBeFocused();
  await expect(instructions).toHaveAccessibleDescription(/should not have more than 1000 charachters/);

  await instructions.clear();
  await instructions.pressSequentially('Ring twice');
  // The failure is set before the press and lifted after the message, so the second press of the
  // same button is the one that gets through. sentOrder then reads that later request.
  await shop.fail('ORDER_UPDATION');
  await button(shop, 'PAY NOW').press('Enter');
  await expect(shop.page.getByText('Something bad happened; Please try again!')).toBeVisible();
  shop.restore('ORDER_UPDATION');
  const total = await shown(shop, /^Total/);
  await button(shop, 'PAY NOW').press('Enter');
  await payAtGateway(shop, total);
  expect(sentOrder(shop)).toHaveProperty('shipping.delivery_instructions', 'Ring twice');
});

test('Ostrevy ships by air, at the rate of the final quantity', async ({ open }) => {
  const shop = await openCheckout(open, 'Ostrevy', undefined, asCustomer);
  const dialog = shop.page.getByRole('dialog', { name: 'Choose the Delivery Mode' });
  await saveDelivery(shop);
  // Pressed directly, because in this shop a dialog for the delivery mode comes before the review.
  await step(shop, 'shipping').getByRole('button', { name: 'DELIVER HERE' }).press('Enter');
  await dialog.getByRole('radio', { name: 'By Air' }).check();
  await dialog.getByRole('button', { name: 'Done' }).press('Enter');
  await expectStep(shop, 'orderinfo');
  const before = await shown(shop, /^Delivery/);
  await button(shop, /^More/).press('Enter');
  const charge = await shown(shop, /^Delivery/);
  expect(charge).toBeGreaterThan(before);
  // The array must match in length too: one product, now with 3 pieces, and still by air. The
  // charge on screen is later expected in the order.
  expect(shop.requests('WRITERS_GET_RATES').at(-1)?.payload).toMatchObject({
    get_rates: { shipment_by: 'By Air', products: [{ quantity: 3 }] },
  });
  await review(shop);
  await pay(shop, 'Cash On Delivery');
  await expectConfirmed(shop);
  expect(sentOrder(shop)).toHaveProperty('order_review.order_summary.shipping_cost', charge);
  expect(sentOrder(shop)).toHaveProperty('delivery.delivery_mode', 'By Air');
});

test('a new Salvinth customer takes the free sample, types a quantity and pays through PayU', async ({ open }) => {
  const shop = await openCheckout(open, 'Salvinth');
  const { page } = shop;
  const dialog = page.getByRole('dialog');
  const mobile = await fillRegistration(shop);
  await page.getByRole('checkbox', { name: /free sample/ }).check();
  await dialog.getByLabel('Enter Location').fill('5 Beach Road');
  await page.getByRole('option', { name: '5 Beach Road' }).click();
  const address = { 'Flat No': 'Flat 3B', 'Mobile Number': mobile, 'Full Name': 'Asha Rao' };
  for (const [label, value] of Object.entries(address)) await dialog.getByLabel(label).fill(value);
  await dialog.getByRole('button', { name: 'SAVE' }).click();
  await expect(dialog).toBeHidden();
  await page.getByRole('button', { name: 'SIGN UP' }).press('Enter');
  await dialog.getByRole('button', { name: 'OK' }).press('Enter');
  await saveDelivery(shop);
  await addFirstAddress(shop);
  await deliverHere(shop);

  const card = step(shop, 'orderinfo');
  // With the old quantity selected, the first digit replaces it instead of being added to it.
  await card.getByRole('table').getByRole('textbox').selectText();
  // The pause lets the page react to the 1 before the 2 comes, so the field has to survive a
  // change in the middle of typing.
  await page.keyboard.type('12', { delay: 200 });
  await page.keyboard.press('Enter');
  const total = await shown(shop, /^Total/);
  await expect(card.getByRole('table')).toContainText('(5%)');
  await expect(card).toContainText(new RegExp(`Total Payable Amount\\s*₹\\s${total}`));
  await review(shop);
  await pay(shop, 'PayU');
  await payAtGateway(shop, total);
  // One entry in the list, with 12 pieces: the free sample does not appear as a product of its
  // own.
  expect(sentOrder(shop)).toMatchObject({ product_details: { products: [{ quantity: 12 }] } });
});

test("a courier's new quote for a changed quantity leaves the customer and the limit's message alone", async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Dristafel', undefined, asCustomer);
  await saveDelivery(shop);
  await deliverHere(shop, 'Vellore');
  const before = await shown(shop, /^Delivery/);
  // Counted beforehand, as the first quote has already asked for the distance. A higher count
  // later shows that the courier was asked again.
  const measured = shop.requests('GET_LOCATION_DISTANCE').length;
  const quantity = step(shop, 'orderinfo').getByRole('table').getByRole('textbox');
  await shop.storage.set({ max_cart_qty: '10' });
  // 99 is over the limit of 10 just stored and brings up the message. The press on More then
  // causes a new quote, which must neither remove that message nor take the focus from the button.
  await quantity.fill('99');
  await quantity.press('Enter');
  await button(shop, /^More/).press('Enter');
  expect(await shown(shop, /^Delivery/)).toBeGreaterThan(before);
  expect(shop.requests('GET_LOCATION_DISTANCE').length).toBeGreaterThan(measured);
  await expect(shop.page.getByText('Sorry, you can not add more than 10 items.')).toBeVisible();
  await expect(button(shop, /^More/)).toBeFocused();
});

test("Salvinth's fixed offer is taken off once", async ({ open }) => {
  const line = lineOf('Salvinth', 2, ({ name }) => name?.startsWith('Greaseproof Wraps'));
  const shop = await openCheckout(open, 'Salvinth', [line], asCustomer);
  await reachReview(shop);
  await button(shop, /^More/).press('Enter');
  // With three pieces, an offer counted for each of them would show 90.
  expect(await shown(shop, /^Discount/)).toBe(30);
});
