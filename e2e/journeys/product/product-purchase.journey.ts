/*
 * Follows goods from the product page into the cart in many shops: choosing a size or pack,
 * adding, stepping up and down, and buying at once. Two tables, `roads` and `sizes`, each give a
 * product and the cart line it must produce, and a loop turns every row into a test of its own.
 * Most checks compare the screen with the stored cart, which `lines` boils down to numbers. Keys
 * are used instead of clicks where the focus matters, because the add button and the stepper
 * replace each other and the focus has to move along.
 */
import type { Page } from '@playwright/test';
import { asCustomer, expectStep } from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';

const column = (page: Page) => page.locator('app-product-details .main');
const button = (page: Page, name: string | RegExp) => column(page).getByRole('button', { name });

/**
 * Reduces each cart line to `[product_id, quantity, cost]` in stored order, so that a whole cart
 * can be compared at once; without a stored cart the result is `[]`. Storage is read a single
 * time, so callers poll where the write may lag behind the screen.
 */
async function lines({ storage }: Shop): Promise<number[][]> {
  const cart = await storage.record<{ product_id: number; quantity: number; cost: number }[]>('cart');
  return (cart ?? []).map(({ product_id, quantity, cost }) => [product_id, quantity, cost]);
}

test('Salvinth: a pack, a typed quantity, its discount and Buy Now, by keyboard @both', async ({ open }) => {
  const shop = await open('salvinth', '/product-details/1001');
  const { page } = shop;
  await button(page, 'Pack of 100').press('Enter');
  await tabTo(button(page, 'Add to Cart'));
  await page.keyboard.press('Enter');
  await expect(column(page).locator('app-stepper')).toBeFocused();
  await tabTo(column(page).locator('app-stepper input'));
  // Tabbing into a text field selects its content, so the 12 replaces the old quantity instead of
  // being added to its digits.
  await page.keyboard.type('12');
  const summary = page.locator('app-discount-summary');
  await expect(summary).toContainText('5% Discount Applied for 12 Quantity');
  // The price is for one pack, not for twelve: 5% off 699 is 664.05. Shared among the 100 pieces
  // that makes 6.6405, shown below as 6.64.
  await expect(summary).toContainText('₹664.05');
  await expect(summary).toContainText('₹6.64/piece');
  await shop.expectAccessible();

  // Buy Now asks for the discount again. If that fails, the customer has to stay on the page, and
  // the summary must go, as its figures are no longer confirmed.
  await shop.fail('QUANTITY_PROMOTION', 500, { message: 'Prices are not available.' });
  await tabTo(button(page, 'Buy Now'));
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('Prices are not available.');
  await expect(summary).toBeHidden();
  await expect(page).toHaveURL(/product-details/);

  shop.restore('QUANTITY_PROMOTION');
  // No Tab comes before this Enter, so the focus must still be on Buy Now after the failure.
  await page.keyboard.press('Enter');
  await expectStep(shop, 'customer');
  // The line goes by the id of the pack, 5002, and not by that of the page, 1001.
  expect(await shop.storage.record('cart')).toMatchObject([{ product_id: 5002, quantity: 12, discount_percentage: 5 }]);
});

const menu = (page: Page, name: string) => column(page).getByRole('combobox', { name });
/**
 * `selectOption` counts from 0, so this is the second entry of a menu.
 */
const second = { index: 1 };

/** What is chosen first, and the line that the add button then makes: id, quantity, cost. */
const roads: [shop: string, product: number, line: number[], choose?: (page: Page) => Promise<unknown>][] = [
  [
    'wendalis',
    3,
    [5006, 1, 299],
    async (page) => {
      await expect(column(page)).toContainText('Select Size to continue');
      // The size and the pot are both needed before the add button can make the line, which then
      // carries the id 5006 instead of the page's 3.
      await button(page, '6 inch').click();
      await button(page, 'Ceramic pot').click();
    },
  ],
  [
    'vospery',
    1001,
    [5007, 1, 19009],
    async (page) => {
      await menu(page, 'Dimension').selectOption(second);
      await button(page, 'Grey').click();
    },
  ],
  [
    'dunmerrow',
    1001,
    [5006, 1, 1519],
    async (page) => {
      await menu(page, 'Size').selectOption(second);
      await menu(page, 'Weight').selectOption(second);
    },
  ],
  ['yestrum', 1007, [5002, 1, 145]],
  ['dristafel', 1001, [5001, 1, 95]],
  ['dristafel', 1021, [1021, 1, 6]],
  ['pelvandy', 70, [5001, 1, 349]],
  ['pelvandy', 1030, [1030, 1, 199]],
  ['ostrevy', 1002, [1002, 1, 2499]],
  ['sorrelbystore', 1001, [1001, 1, 180]],
  ['vindrakol', 1002, [1002, 1, 115]],
  ['yarrowin', 1047, [1047, 1, 1499]],
  ['marvoltcosmetics', 1001, [1001, 1, 449]],
  ['elstoven', 1001, [1001, 50, 18]],
  ['kestrune', 1001, [1001, 1, 699]],
];

for (const [name, product, line, choose] of roads) {
  test(`${name}, product ${product}: the add button gives way to the stepper and comes back, with the focus`, async ({
    open,
  }) => {
    const shop = await open(name, `/product-details/${product}`, asCustomer);
    const { page } = shop;
    await choose?.(page);
    // A locator is looked up anew at each use, so `add` also finds the button that returns once
    // the stepper has gone.
    const add = button(page, /^add to (cart|purchase list)/i);
    await add.press('Enter');
    await expect(column(page).locator('app-stepper')).toBeFocused();
    expect(await lines(shop)).toEqual([line]);
    await shop.expectAccessible();
    // One press must empty the line whatever the first press put in: from 1 to nothing, and for
    // elstoven from 50 to nothing.
    await button(page, /^Less/).press('Enter');
    await expect(add).toBeFocused();
    expect(await lines(shop)).toEqual([]);
  });
}

test('dristafel: goods on enquiry have no empty row for buying between two lines', async ({ open }) => {
  const { page } = await open('dristafel', '/product-details/1020');
  await expect(column(page)).toContainText('Enquiry');
  await expect(page.locator('app-variant-row > *')).toHaveCount(0);
});

test('Salvinth stops advertising the saving once the preselected pack is in the cart', async ({ open }) => {
  const { page } = await open('salvinth', '/product-details/1002');
  await expect(page.locator('app-upsell-banner')).toContainText('Buy 2, save 5%');
  await button(page, 'Add to Cart').click();
  await expect(page.locator('app-upsell-banner')).toBeHidden();
});

test('a size waits for its choice, and its add button stays without adding twice', async ({ open }) => {
  const shop = await open('gorvella', '/product-details/1036');
  const add = button(shop.page, 'Add to Cart');
  await expect(add).toBeDisabled();
  await button(shop.page, '400 g').click();
  await add.press('Enter');
  await expect(column(shop.page)).toContainText('In your cart: 1');
  // The button is still there to be pressed, but the quantity has to remain 1.
  await add.press('Enter');
  expect(await lines(shop)).toEqual([[5002, 1, 289]]);
});

/** The size to choose, the line that it makes (id, quantity, cost), and another size. */
const sizes = [
  ['vindrakol', 1001, '25 kg', [5003, 1, 799], '5 kg'],
  ['harrowind', 1039, 'A4', [5002, 2, 469], 'A5'],
  ['sorrelbystore', 1042, 'Large', [5003, 1, 839], 'Small'],
] as const;

for (const [name, product, size, line, other] of sizes) {
  test(`${name}: price, line and stepper are those of the chosen size, also after a reload`, async ({ open }) => {
    // A line under the product's own id, with no size. It must neither bring up the stepper for a
    // chosen size nor change when that size is added.
    const withoutSize = { product_id: product, quantity: 7, cost: 1 };
    const shop = await open(name, `/product-details/${product}`, async (before) => {
      await asCustomer(before);
      await before.storage.set({ cart: [withoutSize] });
    });
    const { page } = shop;
    const stepper = column(page).locator('app-stepper');
    const choose = (label: string) =>
      column(page).locator('app-option-buttons').getByText(label, { exact: true }).click();
    await choose(size);
    await expect(stepper).toHaveCount(0);
    await expect(column(page).locator('app-price-box .price').first()).toContainText(`₹${line[2]}`);
    await button(page, /^add to (cart|purchase list)/i).press('Enter');
    // The name has to end with the size and its own quantity. Harrowind begins with 2, which gives
    // " - A4, in your cart: 2"; the 7 of the other line must not count.
    await expect(stepper).toHaveAccessibleName(new RegExp(` - ${size}, in your cart: ${line[1]}$`));
    expect(await lines(shop)).toEqual([[product, 7, 1], line]);

    await page.reload();
    // No size is chosen after the reload, so the stepper is there only if the page has taken up
    // the size by itself. For harrowind this press makes 3 out of 2.
    await button(page, /^More/).click();
    const more = [line[0], line[1] + 1, line[2]];
    await expect.poll(() => lines(shop)).toEqual([[product, 7, 1], more]);
    await choose(other);
    await expect(stepper).toHaveCount(0);
  });
}

test('SorrelbyStore: Buy Now takes the chosen size to the checkout', async ({ open }) => {
  const shop = await open('sorrelbystore', '/product-details/1042');
  await expect(button(shop.page, 'Buy Now')).toBeDisabled();
  await column(shop.page).getByText('Medium', { exact: true }).click();
  await button(shop.page, 'Buy Now').click();
  await expectStep(shop, 'customer');
  expect(await lines(shop)).toEqual([[5002, 1, 719]]);
});

test('goods without a price or out of stock offer no purchase, and Wendalis a reminder', async ({ open }) => {
  const shop = await open('wendalis', '/product-details/1038', asCustomer);
  const { page } = shop;
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
  // A count of zero also holds on a page that is not ready yet, so the heading and this wait have
  // to come first.
  await shop.rest();
  await expect(button(page, /Add to Cart|Buy Now/)).toHaveCount(0);
  await shop.go('/product-details/1015');
  await button(page, 'Remind when Available').click();
  await expect(page.getByText('Remainder Initiated.')).toBeVisible();
  await expect(button(page, /Add to Cart|Buy Now/)).toHaveCount(0);
});

for (const title of ['Kestrune', 'Harrowind', 'Dristafel'] as const) {
  test(`${title}: goods that are out of stock cannot be bought, but their line keeps its stepper`, async ({ open }) => {
    const sized = title === 'Dristafel';
    // A price of 0 counts as false, so goods without a price are passed over. The comparison with
    // `sized` demands variants for Dristafel and none for the other two.
    const goods = productOf(title, ({ variant, pricing }) => pricing?.raw?.price && !!variant === sized);
    // The fields of the default option are laid over those of the goods, so `one.id` is the
    // option's id, which the cart line goes by. Goods without sizes stand for themselves.
    const one = sized ? { ...goods, ...goods.variant?.option_values?.find(({ is_default }) => is_default) } : goods;
    const cart = [{ product_id: one.id, product_name: 'Last one', cost: 900, quantity: 1, product: one }];
    // Only the reply for the page says sold out; the product inside the stored line keeps its
    // former status.
    const soldOut = { ...goods, stock_status: 'Out of Stock' };
    const shop = await open(title.toLowerCase(), `/product-details/${goods.id}`, async (each) => {
      await each.answer('PRODUCT_DETAILS', { status_code: 200, success: 1, result: { data: [soldOut] } });
      await each.storage.set({ cart });
    });
    const offers = column(shop.page);
    await offers.getByRole('button', { name: 'More: Last one' }).press('Enter');
    await expect.poll(() => shop.storage.record('cart')).toMatchObject([{ product_id: one.id, quantity: 2 }]);
    // The press on More made it 2, so it takes two presses to empty the line.
    for (let left = 2; left > 0; left--) await offers.getByRole('button', { name: 'Less: Last one' }).press('Enter');
    await expect.poll(() => lines(shop)).toEqual([]);
    await expect(offers.getByText('Out of Stock', { exact: true }).first()).toBeVisible();
    await expect(offers.getByRole('button', { name: /add to cart|buy now/i })).toHaveCount(0);
  });
}

test('a card of the listing hands the focus on too', async ({ open }) => {
  const { page } = await open('zorvik', '/productListing?type=filter&terms=Care%20and%20Extras');
  const card = page.locator('app-listing-shell article').first();
  await card.getByRole('button', { name: 'Add to Cart' }).press('Enter');
  await expect(card.locator('app-stepper')).toBeFocused();
  // The first Tab stop inside the stepper has to be the button that takes away, because Enter
  // there must bring the add button back.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(card.getByRole('button', { name: 'Add to Cart' })).toBeFocused();
});

test('plus stays under the finger when a discount sets in @both', async ({ open }) => {
  const shop = await open('salvinth', '/product-details/1045');
  const { page } = shop;
  await button(page, 'Add to Cart').press('Enter');
  const plus = button(page, /^More/);
  await plus.click();
  await shop.rest();
  // Measured at quantity 2, just before the discount sets in at 3. Without the wait above, a late
  // shift of the page could spoil this reference.
  const place = await plus.boundingBox();
  await plus.click();
  await expect(page.locator('app-discount-summary')).toContainText('₹30 Discount Applied for 3 Quantity');
  // The summary has been awaited, so the discount is already on the page. The box holds position
  // and size, and neither may differ, or a second tap could miss the button.
  expect(await plus.boundingBox()).toEqual(place);
});
