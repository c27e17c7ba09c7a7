/*
 * Checks what differs between shops around the cart: related products, the bag, narrow screens,
 * prices and opening hours. Each test gives open a setup function that stores a cart, prepares the
 * answers of services, or both, and then compares the page with what is left in storage. The
 * sample products and the helpers that answer for related products and hours are shared, so their
 * ids and prices are part of many expectations below.
 */
import { expectStep } from '../../checkout.ts';
import { destinations } from '../../destinations.ts';
import { tabTo } from '../../keyboard.ts';
import { expect, test, type Shop } from '../../shop.ts';

/**
 * The given product fields are spread last and replace whole entries. Passing pricing drops the
 * one built from cost, which lets a test set the two apart.
 */
const line = (product_id: number, product_name: string, cost: number, quantity: number, product: object = {}) => ({
  product_id,
  product_name,
  cost,
  quantity,
  product: { id: product_id, product_type: 'Simple', pricing: { raw: { price: cost } }, ...product },
});

const priced = (price: number) => ({ raw: { price } });
const jam = { id: 901, name: 'Jam', type: 'Simple', variant: {}, pricing: priced(80) };
/**
 * A product with options: its range of 50 to 90 spans the prices of the two, and each option has
 * an id of its own that can go into the cart.
 */
const batter = {
  id: 902,
  name: 'Batter',
  type: 'Variable',
  pricing: { raw: { price: 50, price_range_from: 50, price_range_to: 90 } },
  variant: {
    option_values: [
      { id: 903, option: '500 g', pricing: priced(50) },
      { id: 904, option: '1 kg', pricing: priced(90) },
    ],
  },
};

/**
 * Returns a setup function for open, and also works inside a longer setup when it is called with
 * the shop at once.
 */
const offering =
  (...data: object[]) =>
  (shop: Shop) =>
    shop.answer('RELATEDPRODUCT_API', { success: 1, result: { data } });

/** Hours that admit nobody. */
const closing = (shop: Shop) =>
  shop.answer('ACCEPTANCE_TIMINGS', {
    success: 1,
    result: { data: [{ order_acceptance_timing: [{ from: '11:00 PM', to: '01:00 AM' }] }] },
  });

test('gorvella: the picked option of a related product goes into the cart, with the keyboard alone', async ({
  open,
}) => {
  const { page, storage } = await open('gorvella', '/cart', offering(batter));
  const cards = page.locator('app-list-card');
  const card = cards.first();
  await expect(card).toContainText(/₹50.00\s*₹50.00-90.00.*0 reviews/s);
  await tabTo(card.getByRole('radio', { name: '500 g' }));
  await page.keyboard.press('ArrowDown');
  // The one product offered appears on four cards, and the choice made on the first must show on
  // all of them.
  await expect(cards.getByRole('radio', { name: '1 kg', checked: true })).toHaveCount(4);
  await tabTo(card.getByRole('button', { name: 'ADD' }));
  await page.keyboard.press('Enter');
  // After the press the focus is on the stepper, so the keyboard user can go on counting from
  // there.
  await expect(card.locator('app-stepper')).toBeFocused();
  await tabTo(card.getByRole('button', { name: 'More: Batter - 1 kg' }));
  await page.keyboard.press('Enter');
  await expect(cards.locator('output')).toHaveText(Array<string>(4).fill('Quantity 2'));
  // The cart holds the option, 904, and not the product 902. Two pieces at 90 make 180.
  expect(await storage.record('cart')).toMatchObject([{ product_id: 904, cost: 90, quantity: 2, sub_total: 180 }]);
});

test('zorvik: a related product is added; one with options or without a price leads to its page @both', async ({
  open,
}) => {
  // A price of 0 counts as no price, so this card offers the details instead of a sale.
  const cake = { ...jam, id: 905, name: 'Cake', pricing: priced(0) };
  const { page } = await open('zorvik', '/cart', offering(jam, batter, cake));
  const cards = page.locator('app-picture-card');
  await expect(cards.nth(1).getByRole('link', { name: 'SELECT OPTIONS' })).toHaveAttribute('href', /details\/902$/);
  await expect(cards.nth(2).getByRole('button')).toHaveText(['VIEW DETAILS: Cake']);
  await cards.first().getByRole('button', { name: 'ADD TO CART' }).click();
  await expect(page.locator('app-cart-lines li')).toHaveText([/Jam.*₹80.00/s]);
});

/**
 * Two shops refuse by stock. In the third the plain type Simple is reason enough, while a
 * Variation can be added in all three, which the Honey card shows.
 */
const soldOut = { stock_status: 'Out of Stock' };
const madeToOrder = { type: 'Simple' };
for (const [name, reason] of Object.entries({ wendalis: soldOut, salvinth: soldOut, dunmerrow: madeToOrder })) {
  test(`${name}: a related product that its own page does not sell leads there`, async ({ open }) => {
    const unsold = { ...jam, ...reason };
    const { page } = await open(name, '/cart', offering(unsold, { ...jam, id: 905, name: 'Honey', type: 'Variation' }));
    const cards = page.locator('app-flip-card');
    await cards.first().hover();
    await expect(cards.first().getByRole('link', { name: 'VIEW DETAILS' })).toHaveAttribute('href', /details\/901$/);
    // The link alone isn't proof. The card must also have no button that would add the product
    // after all.
    await expect(cards.first().getByRole('button')).toHaveCount(0);
    await cards.nth(1).hover();
    await expect(cards.nth(1).getByRole('button')).toHaveText(['ADD TO CART: Honey']);
  });
}

test('ostrevy: the card turns to its button, and a full cart refuses the add', async ({ open }) => {
  const shop = await open('ostrevy', '/cart', offering(jam));
  const { page, storage } = shop;
  const flip = page.locator('app-flip-card').first();
  await flip.hover();
  await flip.getByRole('button', { name: 'ADD TO CART' }).click();
  const card = page.locator('app-simple-card').first();
  await card.getByRole('button', { name: 'Less: Jam' }).press('Enter');
  // Less took the only piece away, and the focus returns to the button that adds it. The Enter
  // further down depends on this.
  await expect(card.getByRole('button', { name: 'ADD TO CART' })).toBeFocused();

  // The cart is replaced behind the open page with three pieces under a limit of three. The add
  // must go by what is stored now, as one more would make four.
  await storage.set({ cart: [line(1, 'Vase', 10, 3)], max_cart_qty: '3' });
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('Maximum allowed quantity is 3 only');
  // The expected list has one entry and its length counts too, so Jam can't have slipped in.
  expect(await storage.record('cart')).toMatchObject([{ product_id: 1 }]);
});

for (const [name, width] of [
  ['hestimor', 320],
  ['wendalis', 390],
  ['umbrel', 700],
  ['marvoltcosmetics', 390],
] as const) {
  test(`${name}: at ${width} pixels each line tells its size, and "+" adds up to its edge @phone`, async ({ open }) => {
    // The two names differ only near the end, which is the first part to be lost when a long name
    // is cut off.
    const sizes = ['4 inch', '6 inch'].map((size, at) =>
      line(at + 1, `Aglaonema Butterfly Plant in White - ${size}`, 1500, 1),
    );
    const { page, storage } = await open(name, '/cart', async ({ page, storage }) => {
      // The width is set in the setup step, so the page is laid out for it from the start and not
      // resized later.
      await page.setViewportSize({ width, height: 844 });
      await storage.set({ cart: sizes });
    });
    for (const { product_name } of sizes) {
      const row = page.locator('[data-row]').filter({ hasText: product_name });
      // Content larger than its box in either direction means that some of the name is hidden.
      const uncut = (part: HTMLElement) =>
        part.scrollWidth <= part.clientWidth && part.scrollHeight <= part.clientHeight;
      await expect.poll(() => row.getByText(product_name).evaluate(uncut)).toBe(true);
      const more = row.getByRole('button', { name: `More: ${product_name}` });
      const { width, height } = (await more.boundingBox()) ?? { width: 0, height: 0 };
      // Pressing two pixels inside the right edge shows that the whole button reacts, not just the
      // sign in its middle. Each line must go from one to two.
      await more.click({ position: { x: width - 2, y: height / 2 } });
    }
    await expect.poll(() => storage.record('cart')).toMatchObject([{ quantity: 2 }, { quantity: 2 }]);
  });
}

for (const name of ['hestimor', 'marvoltcosmetics']) {
  test(`${name}: the bag steps, removes and leads on, with the keyboard alone`, async ({ open }) => {
    const cart = [line(1, 'Linen', 750, 2), line(2, 'Silk', 12.5, 1)];
    const shop = await open(name, '/productListing?type=last90days', ({ storage }) => storage.set({ cart }));
    const { page, storage } = shop;
    const badge = page.getByRole('button', { name: /^Cart, / });
    const bag = page.getByRole('dialog', { name: 'YOUR BAG' });
    await shop.rest();
    // The bag starts with 2 + 1 pieces, so a limit of 4 leaves room for exactly one more.
    await storage.set({ max_cart_qty: '4' });
    await tabTo(badge);
    await page.keyboard.press('Enter');
    await expect(bag.getByRole('listitem')).toHaveText([/Linen.*1,500.00/s, /Silk.*12.50/s]);

    await tabTo(bag.getByRole('button', { name: 'More: Linen' }));
    await page.keyboard.press('Enter');
    // The first press brings Linen to 3 and the cart to 4. This second one would make 5 and is
    // refused, with the alert inside the dialog.
    await page.keyboard.press('Enter');
    await expect(bag.getByRole('alert')).toHaveText('Maximum allowed quantity is 4 only');
    await shop.expectAccessible();
    await tabTo(bag.getByRole('button', { name: 'Less: Silk' }));
    await page.keyboard.press('Enter');
    // Silk had one piece and is gone. Linen stands at 3 × 750 = 2,250.00, so the refused press
    // added nothing.
    await expect(bag.getByRole('listitem')).toHaveText([/Linen.*2,250.00/s]);
    // The focus stays within the bag, on the line that is left.
    await expect(bag.getByRole('listitem')).toBeFocused();
    await tabTo(bag.getByRole('button', { name: 'view bag' }));
    await page.keyboard.press('Enter');
    await expect(bag).toBeHidden();
    await expect(page.locator('[data-row]')).toHaveText([/Linen.*₹\s2,250.00/s]);

    await badge.press('Enter');
    await bag.getByRole('button', { name: 'Remove Linen' }).press('Enter');
    // An empty bag keeps only its Close button, which is then the one place the focus can go.
    await expect(bag.getByRole('button')).toHaveCount(1);
    await expect(bag.getByRole('button', { name: 'Close' })).toBeFocused();
    expect(await storage.record('cart')).toEqual([]);
  });
}

test('hestimor: lines follow the catalogue price, totals the cost @both', async ({ open }) => {
  // Cost and catalogue price differ on purpose, so that each amount on the page shows which of
  // them it was made from.
  const cart = [line(1, 'Linen', 333.5, 2, { pricing: priced(19.99) })];
  const shop = await open('hestimor', '/cart', ({ storage }) => storage.set({ cart }));
  const layout = shop.page.locator('app-hestimor-cart');
  await layout.getByRole('button', { name: 'More: Linen' }).click();
  // With three pieces the line reads 3 × 19.99 = 59.97, and the totals read 3 × 333.50 = 1,000.50.
  await expect(layout).toContainText(/₹\s59.97.*Subtotal\s*₹1,000.50\s*Net Payable\s*₹1,000.50/s);
  await shop.expectAccessible();
  await layout.getByRole('button', { name: 'Clear Cart' }).click();
  // The pattern is anchored at both ends, so no total or leftover line may remain beside these two
  // texts.
  await expect(layout).toHaveText(/^Your Bag\s*Continue Shopping\s*$/);
});

test('marvoltcosmetics: the cart keeps to the hours, the bag does not', async ({ open }) => {
  // Seven pieces in two lines: the page counts lines, and 300 + 200 gives the total of 500.00.
  // Only Serum is expected to be a link, as Mist is a Variation.
  const cart = [line(1, 'Serum', 100, 3), line(2, 'Mist', 50, 4, { product_type: 'Variation' })];
  const shop = await open('marvoltcosmetics', '/cart', (shop) =>
    Promise.all([shop.storage.set({ cart }), closing(shop)]),
  );
  const { page } = shop;
  const layout = page.locator('app-marvolt-cart');
  await expect(layout).toContainText(/2 item\(s\) in your cart.*Total\s*₹500.00/s);
  await expect(layout.getByRole('link')).toHaveText([/Serum/]);
  await expect(layout.getByRole('link')).toHaveAttribute('href', /product-details\?url=Products&id=1$/);
  await layout.getByRole('button', { name: 'PROCEED TO CHECKOUT' }).click();
  await expect(page.getByRole('alert')).toContainText('Currently orders are not being accepted');

  await page.getByRole('button', { name: /^Cart, / }).click();
  // The same closed hours apply, yet the bag leads straight to the first step of checkout.
  await page.getByRole('dialog').getByRole('button', { name: 'Proceed to checkout' }).click();
  await expectStep(shop, 'customer');
});

test('marvoltcosmetics: a late banner and late related products leave the lines under the finger @both', async ({
  open,
}) => {
  // Repeated eight times so that the text is long enough to push the lines down if no room were
  // kept for it.
  const message = `<p>${'Buy two and save a tenth. '.repeat(8)}</p>`;
  let release = () => {};
  // The executor runs at once, so release already holds the real resolve function when the setup
  // begins.
  const held = new Promise<void>((resolve) => (release = resolve));
  const shop = await open('marvoltcosmetics', '/cart', async (shop) => {
    await shop.storage.set({ cart: [line(1, 'Serum', 100, 3)], promotion_message: message });
    const data = [{ eligible_banner_message: message }];
    await shop.answer('PROMOTIONS_BANNER', { success: 1, status_code: 200, result: { data } });
    await offering(jam)(shop);
    await shop.page.route(/promotionsbanner|related/i, async (route) => {
      // Only POST requests wait for the release. Others, such as a preflight, pass straight on,
      // and fallback hands each request to the handlers registered earlier.
      if (route.request().method() === 'POST') await held;
      await route.fallback();
    });
  });
  const { page } = shop;
  const plus = page.getByRole('button', { name: 'More: Serum' });
  // Without a box the place is NaN, and the comparison at the end then fails instead of passing by
  // accident.
  const place = async () => (await plus.boundingBox())?.y ?? NaN;
  const banner = page.locator('app-promotion-banner');
  await expect(plus).toBeVisible();
  // Reads only the text that is rendered, so hidden text counts as empty.
  await expect(banner).toHaveText('', { useInnerText: true });
  // Measured while both answers are held back. Taken after the release, it could already include
  // the shift the test looks for.
  const before = await place();
  release();
  await expect(banner).toHaveText(/Buy two/, { useInnerText: true });
  // Banner and cards must both have arrived before the second measurement, or it would prove
  // nothing.
  await expect(page.locator('app-flip-card')).toHaveCount(4);
  await shop.rest();
  // Less than two pixels leaves room for rounding, but not for a line of text.
  expect(Math.abs((await place()) - before)).toBeLessThan(2);
});

test('hestimor: checkout opens from the cart at any hour', async ({ open }) => {
  const cart = [line(1, 'Linen', 750, 2)];
  const shop = await open('hestimor', '/cart', (shop) => Promise.all([shop.storage.set({ cart }), closing(shop)]));
  // Listening starts before the press, so the move to checkout can't be missed. The hours are
  // closed here too, but this shop lets the customer through.
  const reached = destinations(shop);
  await shop.page.getByRole('button', { name: 'Proceed to checkout' }).click();
  await expect.poll(() => reached).toContain('/checkout-new');
  await shop.rest();
});
