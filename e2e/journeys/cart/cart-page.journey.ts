/*
 * Drives the cart page in a browser, shop by shop, and checks the screen, the stored cart and the
 * requests sent. A test builds cart lines by hand or takes a product from the catalogue, puts them
 * into storage while opening a shop, and then works the controls. The small locator helpers take
 * the opened shop, so they serve tests that open two shops as well. Order matters throughout:
 * limits are stored once the page has come to rest, and delays, failures and answers are set
 * before the press that meets them.
 */
import { readdirSync } from 'node:fs';
import { catalogueOf } from '../../../services/catalogue/index.ts';
import type { CartItem, ProductRecord, RawPrice } from '../../../src/app/core/records/records.ts';
import type { ShopTitle } from '../../../src/app/core/shop/shop-settings.ts';
import { expectStep } from '../../checkout.ts';
import { destinations } from '../../destinations.ts';
import { tabTo } from '../../keyboard.ts';
import { expect, test, type OpenShop, type Shop } from '../../shop.ts';

/**
 * The fields of raw are spread after the price, so a test can add a rule such as
 * minimumorderquantity or even replace the price, while cost stays as given.
 */
const line = (product_id: number, product_name: string, cost: number, quantity: number, raw: RawPrice = {}) => ({
  product_id,
  product_name,
  cost,
  quantity,
  product: { id: product_id, name: product_name, product_type: 'Simple', pricing: { raw: { price: cost, ...raw } } },
});

/**
 * The lines come to 598.50, 1,000.00 and 7.00, together 1,605.50. Tests below rely on these sums
 * and on the order, so a change here moves their expected texts.
 */
const mixed = [line(1, 'Fern', 199.5, 3), line(2, 'Moss', 500, 2), line(3, 'Ivy', 7, 1)];
const customer = { UserId: '101', UserName: 'Asha Raman' };

/** One piece of a product that the services know. */
function known(title: ShopTitle, wanted: (product: ProductRecord) => unknown = () => true) {
  // Takes the first product with a price above zero that also meets the condition. A missing or
  // unreadable price becomes NaN, fails the comparison and is passed over. When nothing fits, the
  // throw names the shop instead of letting a test run on an undefined product.
  const product = catalogueOf(title).products.find((one) => Number(one.pricing?.raw?.price) > 0 && wanted(one));
  if (!product) throw new Error(`${title} has no such product`);
  return line(product.id, product.name ?? '', Number(product.pricing?.raw?.price), 1);
}

/**
 * The cart is stored in the setup step of open. Keys in more are spread last, so a cart given
 * there would win over the argument.
 */
const openCart = (open: OpenShop, name: string, cart: unknown[], more: object = {}) =>
  open(name, '/cart', ({ storage }) => storage.set({ cart, ...more }));

const main = ({ page }: Shop) => page.locator('app-cart-page');
const rows = (shop: Shop) => main(shop).locator('[data-row]');
const button = (shop: Shop, name: string) => main(shop).getByRole('button', { name, exact: true });
const total = (shop: Shop) => shop.page.locator('app-cart-foot p');
/**
 * A missing record reads as an empty list, so an expected [] holds both for a cart that was
 * emptied and for one that was taken out of storage.
 */
const stored = async ({ storage }: Shop) => (await storage.record<CartItem[]>('cart')) ?? [];
const quantities = async (shop: Shop) => (await stored(shop)).map(({ quantity }) => quantity);

// One test is made for each entry of the shops folder, so a new settings file is covered without a
// change here. The folder is read while the tests are being collected, before any of them runs.
for (const name of readdirSync(new URL('../../../shops/', import.meta.url)).map((file) => file.replace('.json', ''))) {
  // This shop keeps packages in its cart and leads away from the page, which has a test of its own
  // below.
  if (name === 'quirrel') continue;
  test(`${name} shows what is in the cart @production`, async ({ open }) => {
    // For other shops this is false, and spreading false adds nothing to the line.
    const sizes = name === 'trelmont' && { subcart: ['Fern - 20mm'], subquantity: [3], price: [10] };
    const shop = await openCart(open, name, [{ ...mixed[0], ...sizes }]);
    await expect(button(shop, 'Clear Cart')).toBeVisible();
    // Three pieces at 199.50 make 598.50, in rupees or riyals. Two shops are checked for the name
    // alone. The s flag lets the dot run across line breaks between name and amount.
    await expect(main(shop)).toContainText(/trelmont|umbrel/.test(name) ? 'Fern' : /Fern.*(₹|SR)\s?598\.50/s);
    await shop.rest();
  });
}

test('steps, removals and Clear Cart last, show in a second tab and keep the focus @both', async ({ open }) => {
  const shop = await openCart(open, 'kestrune', mixed);
  const { page } = shop;
  await expect(total(shop)).toHaveText('Total ₹ 1,605.50');
  const second = await page.context().newPage();
  await second.goto(page.url());
  // The second tab came to the front when it was opened, but the keyboard steps that follow belong
  // to the first.
  await page.bringToFront();

  await tabTo(button(shop, 'More: Fern'));
  await page.keyboard.press('Enter');
  await tabTo(button(shop, 'Remove Moss'));
  await page.keyboard.press('Enter');
  // Fern went from three to four, and 4 × 199.50 is 798.00. Moss is gone altogether.
  await expect(rows(shop)).toHaveText([/Fern\s*Quantity 4\s*₹798.00/, /Ivy/]);
  // Ivy moved up into the place of the removed line and takes the focus, so a keyboard user isn't
  // thrown back to the top of the page.
  await expect(rows(shop).last()).toBeFocused();
  await tabTo(button(shop, 'Less: Ivy'));
  await page.keyboard.press('Enter');
  // Ivy had one piece, so Less removed it. No line follows it, and the focus goes to the one that
  // is left.
  await expect(rows(shop).first()).toBeFocused();
  // The second tab was never reloaded, so it must have followed the change made in the first one.
  await expect(second.locator('app-cart-page')).toContainText(/1 item\(s\) in your cart.*Total ₹\s798.00/s);

  await page.reload();
  await expect(rows(shop)).toHaveText([/Fern\s*Quantity 4/]);
  await shop.expectAccessible();
  await tabTo(button(shop, 'Clear Cart'));
  await page.keyboard.press('Enter');
  // With no line left to hold the focus, it goes to the heading that tells of the empty cart.
  await expect(main(shop).getByRole('heading', { name: 'Your cart is empty.' })).toBeFocused();
  await expect(button(shop, 'PROCEED TO CHECKOUT')).toBeDisabled();
  await expect(second.locator('app-cart-page')).toContainText('Your cart is empty.');
  await page.reload();
  await button(shop, 'CONTINUE SHOPPING').click();
  await expect(page).toHaveURL(/productListing/);
  // Read after a reload and a change of page, so an old cart written back on the way would show up
  // here.
  expect(await stored(shop)).toEqual([]);
  await shop.rest();
});

test('a cart of packages has a page of its own', async ({ open }) => {
  const cart = [{ id: 1, name: 'Meals', package_quantity: 2, package_total: 180 }];
  const shop = await open('quirrel', '/', ({ storage }) => storage.set({ cart }));
  await shop.rest();
  // Listening starts before the move to the cart, or the redirect could pass unrecorded.
  const reached = destinations(shop);
  await shop.go('/cart');
  await expect.poll(() => reached).toContain('/cart-new');
  // The redirect must leave the packages in storage as they were.
  expect(await stored(shop)).toMatchObject(cart);
  await shop.rest();
});

test('Dristafel: a typed quantity meets the limit at once, and the minimum when it is done', async ({ open }) => {
  const shop = await openCart(open, 'dristafel', [line(1, 'Fern', 10, 2, { minimumorderquantity: 2 }), mixed[1]]);
  await shop.rest();
  // Stored after the page has come to rest, so nothing still loading at the start can replace the
  // limit.
  await shop.storage.set({ max_cart_qty: '20' });
  const field = rows(shop).first().getByRole('textbox');
  await field.fill('');
  // Typed key by key, the field passes through 1, which is below the minimum of 2, and the line
  // must survive that. The fraction is dropped: 12 × 10 plus 1,000 for Moss gives 1,120.00.
  await field.pressSequentially('12.5');
  await expect(total(shop)).toHaveText('Total ₹ 1,120.00');
  await field.fill('25');
  await expect(shop.page.getByRole('alert')).toHaveText('Maximum allowed quantity is 20 only');
  // The limit counts the whole cart. Moss holds 2 of the 20, so 25 is cut to 18.
  await expect(field).toHaveValue('18');
  await field.fill('1');
  // Leaving the field ends the entry, and only then does 1 fall short of the minimum and take the
  // line away.
  await field.press('Tab');
  await expect(rows(shop)).toHaveText([/Moss/]);
  await expect(rows(shop)).toBeFocused();
  expect(await quantities(shop)).toEqual([2]);
});

test('Dristafel: a line goes when the limit leaves less than its minimum of what was typed', async ({ open }) => {
  // Moss takes 7 of the 10 allowed, which leaves 3 for Fern, less than its minimum of 5. The line
  // therefore goes at once, without the field being left, and the alert names the limit, not the
  // minimum.
  const cart = [line(1, 'Fern', 10, 5, { minimumorderquantity: 5 }), line(2, 'Moss', 500, 7)];
  const shop = await openCart(open, 'dristafel', cart);
  await shop.rest();
  await shop.storage.set({ max_cart_qty: '10' });
  await rows(shop).first().getByRole('textbox').fill('9');
  await expect(rows(shop)).toHaveText([/Moss/]);
  await expect(shop.page.getByRole('alert')).toHaveText('Maximum allowed quantity is 10 only');
  expect(await quantities(shop)).toEqual([7]);
});

test('Elstoven: a typed quantity has no limit, and below the minimum the line goes @phone', async ({ open }) => {
  const shop = await openCart(open, 'elstoven', [line(1, 'Card', 10, 50, { minimumorderquantity: 50 })]);
  const field = rows(shop).getByRole('textbox');
  await field.fill('5000');
  // All 5,000 pieces at 10 are counted, and nothing is cut.
  await expect(total(shop)).toHaveText('Total ₹ 50,000.00');
  await field.fill('49');
  // Enter ends the entry just as leaving the field does. 49 is one short of 50, and as this was
  // the only line, the cart is then empty.
  await field.press('Enter');
  await expect(shop.page.getByRole('alert')).toHaveText('Minimum Order Quantity for this product is 50');
  await expect(main(shop)).toContainText('Your cart is empty.');
});

for (const [title, service] of [
  ['Salvinth', 'QUANTITY_PROMOTION'],
  ['Dunmerrow', 'STRUCTURED_PROMOTION'],
  ['Harrowind', 'STRUCTURED_PROMOTION'],
] as const) {
  test(`${title}: ten quick presses end on the right amount, a failure on the plain one`, async ({ open }) => {
    // from ten pieces on, five percent go off
    const goods = { ...known(title, (one) => !one.discounts_text?.length && !one.parent), cost: 100 };
    // The settings are found by the title in lower case. The goods cost 100 here whatever the
    // catalogue says, and products with a discount text or a parent are left out, so the sums
    // below stay simple.
    const shop = await openCart(open, title.toLowerCase(), [goods]);
    // The discounted amount is kept on the product in Salvinth and on the cart line in the other
    // two shops.
    const amount = async () => {
      const [{ product, after_dicount_price }] = await stored(shop);
      return title === 'Salvinth' ? product?.['discount_value'] : after_dicount_price;
    };
    const plus = button(shop, `More: ${goods.product_name}`);
    await expect(plus).toBeVisible();
    await shop.rest();
    await shop.storage.set({ max_cart_qty: '50' });
    // Slow answers make the requests overlap, so an early answer for fewer pieces could land after
    // later presses.
    await shop.delay(service, 150);
    // The clicks run inside the page in one go. Separate clicks from the test would wait between
    // presses and lose the overlap.
    await plus.evaluate((control: HTMLElement) => Array.from({ length: 10 }, () => control.click()));
    // One piece and ten presses make eleven: 1,100 less five percent is 1,045.
    await expect.poll(amount).toBe(1045);
    await shop.rest();
    // Salvinth shows the discounted amount in the cart, while the other two show the plain
    // 1,100.00 and keep the lower one in storage.
    await expect(total(shop)).toHaveText(title === 'Salvinth' ? 'Total ₹1,045.00' : 'Total ₹ 1,100.00');
    expect(shop.requests(service)).toHaveLength(10);

    // The twelfth piece gets no answer from the service, so the amount must be the plain 12 × 100
    // and not the 1,045 left from before.
    await shop.fail(service);
    await plus.click();
    await shop.rest();
    expect(await amount()).toBe(1200);
    await expect(total(shop)).toHaveText(/₹\s?1,200.00/);
  });
}

test('Pelvandy: two pieces cost the same in checkout, whichever control has counted them', async ({ open }) => {
  // two of them save five percent
  const goods = known('Pelvandy', ({ id }) => id === 1001);
  const shop = await open('pelvandy', '/cart', async (shop) => {
    await shop.storage.set({ cart: [goods] });
    // The product in the cart is offered as a related one too, so two different controls on the
    // page count the same line.
    const data = [{ ...goods.product, type: 'Simple', variant: {} }];
    await shop.answer('RELATEDPRODUCT_API', { success: 1, result: { data } });
  });
  const lines = shop.page.locator('app-cart-lines');
  const related = shop.page.locator('app-cart-related-products');
  // The cart starts with one piece and carries over between rounds. The first round goes from 1 to
  // 2, and the others from 2 to 3 and back, so each must end on two pieces. Changing the order of
  // the rounds would break that.
  for (const [place, ways] of [
    [lines, ['More']],
    [lines, ['More', 'Less']],
    [related, ['More', 'Less']],
  ] as const) {
    for (const way of ways) {
      await place
        .getByRole('button', { name: `${way}: ${goods.product_name}` })
        .first()
        .press('Enter');
      // Waiting after each press lets its price be settled before the next press or the move to
      // checkout.
      await shop.rest();
    }
    expect(await quantities(shop)).toEqual([2]);
    await shop.go('/checkout-new');
    // The discount of 39.90 is five percent of 798.00, the plain price of two pieces.
    await expect(shop.page.locator('app-order-summary')).toContainText(/Discounts\(-\)\s*₹39.90.*Total\s*₹758.00/s);
    await shop.go('/cart');
  }
});

test('checkout opens only within the hours of the shop, from the header too', async ({ open }) => {
  const data = [{ order_acceptance_timing: [{ from: '11:30 AM', to: '03:30 PM' }] }];
  const shop = await open('elstoven', '/', async (before) => {
    await before.storage.set({ cart: mixed });
    await before.answer('ACCEPTANCE_TIMINGS', { success: 1, result: { data } });
    // The clock stands one minute before opening. Months count from 0, so this is 7 January. The
    // Date is made in the test process, so the browser must use the same time zone for it to mean
    // 11:29 there.
    await before.page.clock.setFixedTime(new Date(2030, 0, 7, 11, 29));
  });
  const { page } = shop;
  const closed = page.getByRole('alert').filter({ hasText: 'Currently orders are not being accepted' });
  await shop.rest();
  await page.locator('app-cart-badge').hover();
  await page.getByRole('button', { name: 'Checkout', exact: true }).click();
  // The refused checkout from the header ends on the cart page, with the notice shown there.
  await expect(rows(shop)).toHaveCount(3);
  await expect(closed).toBeVisible();

  await page.reload();
  // Waiting for the lines comes first because count() looks once without waiting, and would find
  // no notice on a page that is still blank.
  await expect(rows(shop)).toHaveCount(3);
  expect(await closed.count()).toBe(0);
  await button(shop, 'PROCEED TO CHECKOUT').click();
  await expect(closed).toBeVisible();
  await expect(page).toHaveURL(/#\/cart$/);
  // Opening time itself counts as open: 11:30 is let in where 11:29 was not.
  await page.clock.setFixedTime(new Date(2030, 0, 7, 11, 30));
  await button(shop, 'PROCEED TO CHECKOUT').click();
  await expectStep(shop, 'customer');
});

test('Vindrakol lets only an approved customer into checkout; a failed look-up costs nothing', async ({ open }) => {
  const approved = await openCart(open, 'vindrakol', mixed, customer);
  await approved.fail('GET_CUSTOMER');
  await button(approved, 'PROCEED TO CHECKOUT').click();
  await expect(approved.page.getByRole('alert')).toContainText('Something bad happened');
  // A failed look-up leaves the customer on the cart page with all the lines, and the same button
  // works once the service answers again.
  await expect(rows(approved)).toHaveCount(3);
  await expect(approved.page).toHaveURL(/#\/cart$/);
  approved.restore('GET_CUSTOMER');
  await button(approved, 'PROCEED TO CHECKOUT').click();
  await expect(approved.page.locator('#customer-card')).toBeVisible();

  const waiting = await openCart(open, 'vindrakol', mixed, { UserId: '105', UserName: 'Nila Waiting' });
  await button(waiting, 'PROCEED TO CHECKOUT').click();
  await expect(waiting.page).toHaveURL(/login-new/);
  await expect(waiting.page.getByRole('alert')).toContainText('Your Account is in under verification.');
  // The customer who is still waiting is logged out as well as sent to the login page.
  expect(await waiting.storage.text('UserId')).toBeNull();
  // that is said once, not to whoever opens the page next
  await waiting.go('/cart');
  await expect(main(waiting)).toBeVisible();
  await waiting.go('/login-new');
  // The heading and the rest make sure the page is complete before the single count of alerts.
  await expect(waiting.page.getByRole('heading', { name: 'Log In' })).toBeVisible();
  await waiting.rest();
  expect(await waiting.page.getByRole('alert').count()).toBe(0);
});

test('Trelmont sends sizes and remarks as an enquiry; a refusal keeps them @both', async ({ open }) => {
  // The three lists belong together by position: the second size has one piece at 20.
  const sizes = { subcart: ['Pipe - 20mm', 'Pipe - 25mm', 'Pipe - 32mm'], subquantity: [3, 1, 2], price: [10, 20, 30] };
  const CustomerData = { userid: 101, email: 'customer@example.com', mobileNo: '9876543210', company_name: 'Raman' };
  const shop = await openCart(open, 'trelmont', [{ ...line(1, 'Pipe', 0, 1), ...sizes }], {
    ...customer,
    CustomerData,
  });
  const { page } = shop;
  // That size had one piece, so its entry must leave all three lists. The last row is then the
  // 32mm one.
  await button(shop, 'Less: Pipe - 25mm').click();
  await rows(shop).last().getByRole('textbox').fill('1500');
  await expect(page.getByRole('alert')).toHaveText('Maximum allowed quantity is 1000 only');
  // Sizes may be counted in fractions here, so 2.5 has to reach the enquiry unrounded.
  await rows(shop).first().getByRole('textbox').fill('2.5');
  await page.getByLabel('Enter Remarks:').fill('Galvanised, please');

  // A refusal comes as an ordinary answer with success 0, and its message is shown as it stands.
  await shop.answer('ORDER_UPDATION', { success: 0, message: 'Not today' });
  await button(shop, 'SUBMIT ENQUIRY').click();
  await expect(page.getByRole('alert')).toHaveText('Not today');
  await expect(rows(shop)).toHaveCount(2);
  await expect(page.getByLabel('Enter Remarks:')).toHaveValue('Galvanised, please');
  await shop.expectAccessible();

  shop.restore('ORDER_UPDATION');
  await button(shop, 'SUBMIT ENQUIRY').press('Enter');
  await expect(page.getByText('Request Submitted')).toBeVisible();
  await expect(main(shop).getByRole('heading', { name: 'Your cart is empty.' })).toBeFocused();
  expect(await shop.session.record('orderID')).toMatchObject({ orderId: expect.any(Number) });
  // Index 1 is the second attempt, as the refused one was recorded first. The total of 2 matches
  // the number of sizes left, not the pieces, which would be 1,002.5.
  expect(shop.requests('ORDER_UPDATION')[1].payload?.['order_creation']).toMatchObject({
    customer_id: 101,
    email: 'customer@example.com',
    phone_number: '9876543210',
    company_name: 'Raman',
    remarks: 'Galvanised, please',
    total_quantity: 2,
    products: [{ subcart: ['Pipe - 20mm', 'Pipe - 32mm'], subquantity: [2.5, 1000], price: [10, 30] }],
  });
});

test('Umbrel sends its cart once and without amounts on the screen', async ({ open }) => {
  const [fern, moss] = mixed;
  const cart = [{ ...fern, product: { ...fern.product, memberId: 7, company_name: 'Greens' } }, moss];
  const shop = await openCart(open, 'umbrel', cart, customer);
  await expect(rows(shop)).toHaveCount(2);
  await expect(main(shop)).not.toContainText('₹');
  // The first request is still under way when the second click of the double click arrives.
  await shop.delay('ORDER_UPDATION', 300);
  await button(shop, 'SUBMIT ENQUIRY').dblclick();
  await expect(shop.page.getByText('Request Submitted')).toBeVisible();
  await expect(rows(shop)).toHaveCount(0);
  // Comparing the whole list proves that just one enquiry went out. Its total is 3 + 2 = 5, and
  // the fields of each product are laid flat beside the line's own.
  expect(shop.requests('ORDER_UPDATION').map(({ payload }) => payload?.['order_creation'])).toEqual([
    {
      customer_id: 101,
      customer_name: 'Asha Raman',
      status: 'New',
      system_label: 'New',
      total_quantity: 5,
      products: cart.map(({ product_id, cost, quantity, product }) => ({
        product_id,
        product_cost: cost,
        quantity,
        ...product,
      })),
    },
  ]);
});

test('the line of a variant opens its product', async ({ open }) => {
  const variant = known('Dristafel', ({ parent }) => parent?.id);
  // The page address is expected to carry the id of the parent, not that of the variant in the
  // cart.
  const parent = catalogueOf('Dristafel').products.find(({ id }) => id === variant.product_id)?.parent?.id;
  const shop = await openCart(open, 'dristafel', [variant]);
  await button(shop, variant.product_name).press('Enter');
  await expect(shop.page).toHaveURL(new RegExp(`product-details/${parent}$`));
  await shop.rest();
});

test("Yarrowin's plus leads to the pictures of the line", async ({ open }) => {
  // A missing picture count becomes NaN, which is falsy, so only a product with at least one
  // picture is taken.
  const goods = known('Yarrowin', ({ image_upload }) => Number(image_upload?.total_number_of_images));
  const shop = await openCart(open, 'yarrowin', [goods]);
  await button(shop, `More: ${goods.product_name}`).click();
  await expect(shop.page).toHaveURL(new RegExp(`product-details/${goods.product_id}$`));
  await expect(shop.page.getByRole('dialog', { name: 'Confirm Order details' })).toBeVisible();
  // Here the plus only opens the dialog, and the quantity stays at one.
  expect(await quantities(shop)).toEqual([1]);
  await shop.rest();
});
