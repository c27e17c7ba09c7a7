/*
 * Presses the cart's controls the way impatient customers do and checks what ends up in the stored
 * cart. The main danger is that "Add to Cart" turns into a stepper under the finger, so that a
 * second press on the same spot would hit plus or minus. `presses` therefore fixes a spot once and
 * keeps pressing there, while `quantities` reads the result from storage, not from the page. The
 * later journeys cover outdated prices, removal of rows, typed quantities and goods without a
 * usable price. Many pauses and delays are chosen to overlap or to stay apart, so changing one can
 * empty a test of its meaning.
 */
import type { Locator } from '@playwright/test';
import type { ProductRecord } from '../../../src/app/core/records/records.ts';
import { lineOf } from '../../checkout.ts';
import { press } from '../../quick-presses.ts';
import { expect, test, type Shop } from '../../shop.ts';

const all = `/productListing?type=combine${'&terms='.repeat(13)}`;
const extras = '/productListing?type=filter&terms=Care%20and%20Extras';

const cards = (shop: Shop) => shop.page.locator('app-listing-shell article');

/**
 * One number per cart line, in the cart's order. No stored cart gives undefined, while a cart that
 * has been emptied gives [].
 */
async function quantities(shop: Shop): Promise<number[] | undefined> {
  return (await shop.storage.record<{ quantity: number }[]>('cart'))?.map(({ quantity }) => quantity);
}

/** Presses one spot several times, on whatever stands there by then; `across` is its place in the control's width. */
async function presses(control: Locator, times: number, across = 0.5, pause = 80): Promise<void> {
  // boundingBox() measures from the window's corner, and the mouse needs a spot inside the window,
  // so the control is scrolled into view first.
  await control.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await control.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  // Worked out once, so later presses stay here even if the control is replaced. For a control at
  // x = 100 that is 200 wide, 0.1 gives 120 and 0.9 gives 280.
  const spot = [x + width * across, y + height / 2] as const;
  // a busy page keeps a press waiting, and the customer presses on all the same
  const waiting: Promise<void>[] = [];
  for (let nth = 1; nth <= times; nth++) {
    // Not awaited here, so that a slow page cannot stretch the pause between two presses.
    waiting.push(press(control.page(), spot, nth));
    await control.page().waitForTimeout(pause);
  }
  await Promise.all(waiting);
}

// The stepper takes the place of the add button, with minus near its left end and plus near its
// right end. These shares of the width put the second press on one or the other.
for (const [side, across] of [
  ['minus', 0.1],
  ['plus', 0.9],
] as const) {
  test(`a double press adds once, where ${side} appears; quick presses on plus all count @both`, async ({ open }) => {
    const shop = await open('zorvik', extras);
    const card = cards(shop).first();
    await expect(card).toBeVisible();
    await shop.rest();
    await presses(card.getByRole('button', { name: 'Add to Cart' }), 2, across);
    // A second press that reached plus would give [2], and one that reached minus would give [].
    expect(await quantities(shop)).toEqual([1]);

    // a tap sooner than that would be the second half of the last one
    await shop.page.waitForTimeout(1000);
    await presses(card.getByRole('button', { name: /^More/ }), 3);
    // The one from the add button and three more.
    expect(await quantities(shop)).toEqual([4]);
    // one press too many does not bring the product back
    await presses(card.getByRole('button', { name: /^Less/ }), 5);
    expect(await quantities(shop)).toEqual([]);
  });
}

test('quick presses on plus all count while another product is on its way @both', async ({ open }) => {
  const shop = await open('salvinth', all);
  const add = cards(shop).getByRole('button', { name: /^add to cart/i });
  await add.first().click();
  const plus = cards(shop).getByRole('button', { name: /^More/ }).first();
  await expect(plus).toBeVisible();
  await shop.rest();
  // Set after the first product is in the cart, so that just the second one is slow.
  await shop.delay('PRODUCT_DETAILS', 600);
  await add.first().click();
  // Eight presses at 150 ms take about 1200 ms, so some fall before the delayed reply of 600 ms
  // and some after it. The first line must reach 1 + 8 = 9 all the same.
  await presses(plus, 8, 0.5, 150);
  await shop.rest();
  expect(await quantities(shop)).toEqual([9, 1]);
  // the second product's stepper still takes no press that was meant for its add button
  await presses(add.first(), 4, 0.1, 250);
  await shop.rest();
  expect(await quantities(shop)).toEqual([9, 1, 1]);
});

test('quick presses on minus and then on plus all count while the new price is on its way @phone', async ({ open }) => {
  const line = lineOf('Yarrowin', 6, ({ image_upload, product_type }) => product_type === 'Simple' && !image_upload);
  const url = `/product-details/${line.product_id}`;
  const shop = await open('yarrowin', url, ({ storage }) => storage.set({ cart: [line] }));
  const stepper = (name: RegExp) => shop.page.getByRole('main').getByRole('button', { name });
  await expect(stepper(/^Less/)).toBeVisible();
  await shop.rest();
  await shop.delay('STRUCTURED_PROMOTION', 2000);
  // Four presses and then six, at 150 ms each, take about 1500 ms, so the price asked for at the
  // first one, delayed by 2000 ms, is still missing at the last. The result is 6 - 4 + 6 = 8.
  await presses(stepper(/^Less/), 4, 0.5, 150);
  await presses(stepper(/^More/), 6, 0.5, 150);
  expect(await quantities(shop)).toEqual([8]);
});

test('impatient presses leave the product in the cart, and the plus beside them works at once @phone', async ({
  open,
}) => {
  const shop = await open('wendalis', '/product-details/1001');
  const main = shop.page.locator('app-product-details .main');
  const add = main.getByRole('button', { name: 'Add to Cart' });
  await expect(add).toBeVisible();
  await shop.rest();
  // The last press comes about 1120 ms after the first, long after a usual double press, and at
  // the left end, where minus appears.
  await presses(add, 5, 0.1, 280);
  expect(await quantities(shop)).toEqual([1]);
  // Follows without a pause. Protection that covered the whole stepper, and not just the pressed
  // spot, would swallow this tap and leave [1].
  await main.getByRole('button', { name: /^More/ }).tap();
  expect(await quantities(shop)).toEqual([2]);
});

test('impatient presses leave the choice of a size open, which closes by a press beside it after a pause @both', async ({
  open,
}) => {
  const shop = await open('hestimor', all);
  const { page } = shop;
  const dialog = page.getByRole('dialog');
  await expect(cards(shop).first()).toBeVisible();
  await shop.rest();
  // The first press opens the dialog and the others land on the same spot of the screen. Taken as
  // presses beside the dialog, they would close it again.
  await presses(cards(shop).first().getByRole('button', { name: 'Add to Bag' }), 4, 0.1, 280);
  await expect(dialog).toBeVisible();
  expect(await quantities(shop)).toEqual([]);
  await page.waitForTimeout(500);
  await page.mouse.click(2, 2);
  await expect(dialog).toBeHidden();
});

test('a phone that is too busy to draw the stepper does not take the second press for its minus @phone', async ({
  open,
}) => {
  const shop = await open('kestrune', '/product-details/1001');
  const add = shop.page.locator('app-product-details .main').getByRole('button', { name: 'Add to Cart' });
  await expect(add).toBeVisible();
  await shop.rest();
  await shop.page.evaluate(() => {
    const work = () => {
      // An empty loop holds the page's only thread, as heavy work would; a timer would let it draw
      // and take presses meanwhile.
      for (const end = performance.now() + 1000; performance.now() < end;);
    };
    // A click reaches the window after the button's own handler, so the product is added first and
    // the drawing is what gets held up. With `once` the second click does not block the page
    // again.
    window.addEventListener('click', work, { once: true });
  });
  // The second press comes after 800 ms, within the 1000 ms of blocking, so it waits and is
  // handled when the page is free.
  await presses(add, 2, 0.1, 800);
  await expect(add).toBeHidden();
  expect(await quantities(shop)).toEqual([1]);
});

for (const name of ['Buy Now', /^More/]) {
  test(`goods that were put into the cart at another price: ${name} sells them at the one beside it`, async ({
    open,
  }) => {
    const plain = ({ product_type, stock_status }: ProductRecord) =>
      product_type === 'Simple' && stock_status === 'Available';
    const today = lineOf('Salvinth', 1, plain);
    // Doubling gives a price that surely differs from today's: a line of 100 is stored at 200.
    const dated = (line: typeof today) => ({ ...line, cost: 2 * line.cost, sub_total: 2 * line.cost });
    const other = lineOf('Salvinth', 1, (product) => plain(product) && product.id !== today.product_id);
    const shop = await open('salvinth', `/product-details/${today.product_id}`, ({ storage }) =>
      storage.set({ cart: [dated(today), dated(other)] }),
    );
    await shop.page.getByRole('main').getByRole('button', { name }).first().click();
    if (name === 'Buy Now') await expect(shop.page).toHaveURL(/checkout-new$/);
    const costs = async () => (await shop.storage.record<{ cost: number }[]>('cart'))?.map(({ cost }) => cost);
    // The bought product falls back to its present price, while the other line keeps its doubled
    // one, since nobody touched it.
    await expect.poll(costs).toEqual([today.cost, 2 * other.cost]);
  });
}

test('a double press takes one row out of the cart, and after a look the next one on the same spot @both', async ({
  open,
}) => {
  const first = lineOf('Zorvik');
  // Four lines of the same product under ids that follow one another, so that the cart keeps them
  // apart.
  const cart = [0, 1, 2, 3].map((more) => ({ ...first, product_id: first.product_id + more }));
  const shop = await open('zorvik', '/cart', ({ storage }) => storage.set({ cart }));
  const rows = shop.page.locator('app-cart-page [data-row]');
  await expect(rows).toHaveCount(4);
  await shop.rest();
  for (const left of [3, 2]) {
    // At 450 ms the second press is a slow double press, and the next row has already moved up to
    // that spot. After the further 500 ms a press there has to count again.
    await presses(rows.first().getByRole('button', { name: /^Remove/ }), 2, 0.5, 450);
    await shop.page.waitForTimeout(500);
    await expect(rows).toHaveCount(left);
  }
});

test('a double press in the mini cart removes one product', async ({ open }) => {
  // Each quantity equals its id, so the remaining [2, 3] tells which line went, not just how many.
  const cart = [1, 2, 3].map((id) => ({ product_id: id, product_name: `Card ${id}`, cost: 10, quantity: id }));
  const shop = await open('elstoven', '/', ({ storage }) => storage.set({ cart }));
  await shop.rest();
  await shop.page.locator('app-cart-badge').hover();
  await presses(shop.page.getByRole('button', { name: 'Remove Card 1' }), 2);
  expect(await quantities(shop)).toEqual([2, 3]);
});

test('a typed quantity below the minimum does not outlive a reload', async ({ open }) => {
  const shop = await open('elstoven', all);
  const card = cards(shop).first();
  await card.getByRole('button', { name: 'Add to Cart' }).click();
  const field = card.getByRole('textbox');
  const minimum = Number(await field.inputValue());
  await field.fill(String(minimum - 1));
  // The number below the minimum is not stored at once, and after the reload no line may hold it
  // either. A cart without the line would pass that last check too.
  expect(await quantities(shop)).toEqual([minimum]);
  await shop.page.reload();
  await expect(card).toBeVisible();
  expect((await quantities(shop))?.filter((quantity) => quantity < minimum)).toEqual([]);
});

test('an emptied quantity waits for the new one, also when the customer goes back meanwhile', async ({ open }) => {
  const line = { product_id: 1, product_name: 'Fern', cost: 10, quantity: 3 };
  // Starts on another page of the shop, so that goBack() has somewhere to go within the app.
  const shop = await open('dristafel', '/contact-us', ({ storage }) => storage.set({ cart: [line] }));
  const { page } = shop;
  const field = page.getByRole('main').getByRole('textbox', { name: 'Fern' });
  await shop.go('/cart');
  await field.fill('');
  // Long enough to show that an empty field does not remove the line by itself.
  await page.waitForTimeout(1200);
  await page.goBack();
  await expect(field).toBeHidden();
  expect(await quantities(shop)).toEqual([3]);
  await page.goForward();
  await field.fill('4');
  await field.fill('');
  await page.getByRole('button', { name: 'More: Fern' }).click();
  // Plus counts on from the last number that was typed, 4, not from the empty field or the 3 from
  // before.
  expect(await quantities(shop)).toEqual([5]);
  await field.fill('');
  await field.press('Enter');
  // Enter on an empty field settles it, and the line goes.
  expect(await quantities(shop)).toEqual([]);
});

test('only goods with a price above 0 are offered for the cart', async ({ open }) => {
  // The place in the list becomes the id, 0 to 4. The last price is text with a comma and must
  // still count as above 0.
  const data = [0, 'soon', -50, 12, '1,299.00'].map((price, id) => ({
    id,
    name: `Tea ${price}`,
    pricing: { raw: { price } },
  }));
  const shop = await open('belquist', all, (before) =>
    before.answer('GET_FILTER_PRODUCTS', { success: 1, result: { data, total: data.length } }),
  );
  // A list of texts has to match in number and order, so an extra or missing control fails as
  // well.
  await expect(shop.page.locator('app-cart-controls')).toHaveText([
    ...['0', 'soon', '-50'].map((price) => `View Details: Tea ${price}`),
    'Add to Cart: Tea 12',
    'Add to Cart: Tea 1,299.00',
  ]);
});
