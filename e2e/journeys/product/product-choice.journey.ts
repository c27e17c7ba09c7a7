/*
 * Checks that choosing a size, colour or class on a product page leads to one price everywhere: on
 * the card, beside the product and in the cart. Most tests open a shop with stored choices or
 * prepared answers, choose an option, and compare what is shown with the cart record in storage.
 * Several tests run over a table of shops, because the controls and the data differ between them.
 * Where a price is to be compared, the change on the page is awaited first.
 */
import { tabTo } from '../../keyboard.ts';
import { productOf } from '../../samples.ts';
import { expect, test } from '../../shop.ts';

test('two sizes of a pipe go into one line at their own prices, and are counted there', async ({ open }) => {
  // The choices are stored before the page opens, so it has to start with this size and class
  // already picked.
  const shop = await open('trelmont', '/product-details/1001', ({ storage }) =>
    storage.set({ option1: '1', option2: 'Heavy' }),
  );
  const { page, storage } = shop;
  const block = page.locator('app-sub-items');
  const add = block.getByRole('button', { name: 'Add to Cart' });
  const count = block.getByRole('textbox');
  const cart = () => storage.record('cart');
  await expect(block).toContainText('Subproduct: Gi Pipe, Plain End - 1inch - Heavyclass');
  await tabTo(add);
  await page.keyboard.press('Enter');
  // Adding puts a stepper where the button was, and the keyboard focus must move into it and not
  // get lost.
  await expect(block.locator('app-stepper')).toBeFocused();

  await block.getByRole('combobox', { name: 'inch' }).selectOption({ label: '1/2' });
  await expect(block.getByRole('combobox', { name: 'class' }).locator(':checked')).toHaveText('Light');
  // The second click of a double click must not add another piece, so the count stays at 1.
  await add.dblclick();
  await expect(count).toHaveValue('1');
  await count.fill('');
  await count.pressSequentially('2.3');
  await count.press('Enter');
  // The cart keeps the capitals of "GI", though the page shows "Gi".
  const names = ['GI Pipe, Plain End - 1inch - Heavyclass', 'GI Pipe, Plain End - 1/2inch - Lightclass'];
  // The three lists run in parallel: entry 1 is 2.3 pieces of the half-inch pipe at 420 each. The
  // price is that of a single piece, not 966 for all of them.
  await expect.poll(cart).toMatchObject([{ subcart: names, subquantity: [1, 2.3], price: [1214, 420] }]);
  // Less takes off a whole piece and keeps the fraction: 2.3 becomes 1.3.
  await block.getByRole('button', { name: /^Less/ }).press('Enter');
  await expect(count).toHaveValue('1.3');

  await count.fill('1500');
  await expect(page.getByText('Maximum allowed quantity is 1000 only')).toBeVisible();
  await expect(count).toHaveValue('1000');
  // Zero takes out this size alone, from all three lists; the 1-inch pipe stays. The focus returns
  // to the button that takes the stepper's place.
  await count.fill('0');
  await count.press('Enter');
  await expect(add).toBeFocused();
  await expect.poll(cart).toMatchObject([{ subcart: [names[0]], subquantity: [1], price: [1214] }]);

  // an elbow has a bore of 1 inch too, but no wall, and a tee is not as wide as a tank
  await shop.go('/product-details/427');
  await expect(block).toContainText(/Subproduct: Gi Elbow - 1inch(?! -)/);
  // A stored size that the next product does not offer must leave the choice open and the button
  // disabled, not pick some other size.
  await storage.set({ option1: '780' });
  await shop.go('/product-details/428');
  await expect(block).toContainText('Select\u00a0inch');
  await expect(add).toBeDisabled();
});

for (const [title, url, card] of [
  ['Moribel', '/product?type=searchresults&terms=Pizza&category=Pizza', 'app-menu-rows article'],
  ['SorrelbyStore', '/productListing?type=filter&terms=Bags', 'app-book-grid article'],
] as const) {
  test(`${title}: a card tells the price that its page opens with, also of a dearer option`, async ({ open }) => {
    const goods = productOf(title, ({ variant }) => variant);
    // Makes the last option the default, so with three options the third one counts. A card that
    // simply took the first option's price would show the wrong one.
    const options = goods.variant?.option_values?.map((each, at, all) => ({
      ...each,
      is_default: at === all.length - 1,
    }));
    const data = [{ ...goods, variant: { ...goods.variant, option_values: options } }];
    const shop = await open(title.toLowerCase(), url, async (each) => {
      // Listing and product page get the same record, so a difference between their prices can
      // only come from the way they are worked out.
      for (const key of ['GET_FILTER_PRODUCTS', 'PRODUCT_DETAILS'] as const)
        await each.answer(key, { status_code: 200, success: 1, result: { data, total: 1, filters: [] } });
    });
    const price = `₹${options?.at(-1)?.pricing?.raw?.price}`;
    await expect(shop.page.locator(card).locator('.price')).toContainText(price);
    await shop.go(`/product-details/${goods.id}`);
    await expect(shop.page.locator('app-price-box .price').first()).toContainText(price);
  });
}

for (const [name, id] of [
  ['vospery', 1002],
  ['wendalis', 3],
  ['pelvandy', 70],
] as const) {
  test(`${name} shows and tells the price that the cart then charges for a chosen size`, async ({ open }) => {
    const { page, storage } = await open(name, `/product-details/${id}`);
    const price = page.locator('app-price-box [aria-live=polite] .price > span');
    const first = await price.innerText();
    // Index 2 is the third entry in both kinds of control, as counting starts at 0.
    if (name === 'vospery') await page.getByRole('combobox', { name: 'Dimension' }).selectOption({ index: 2 });
    else await page.locator('app-option-buttons button').nth(2).click();
    // Without this wait the old price could be read below and compared with the new cost.
    await expect(price).not.toHaveText(first);
    // Drops everything up to the last rupee sign, so "₹450" gives 450. A price with a thousands
    // comma would become NaN, so the products here must cost less than that.
    const shown = Number((await price.innerText()).replace(/^.*₹/, ''));
    await page.locator('.main').getByRole('button', { name: 'Add to Cart' }).click();
    await expect.poll(() => storage.record('cart')).toMatchObject([{ cost: shown }]);
  });
}

test('at Marvolt Cosmetics the number of reviews brings up their tab', async ({ open }) => {
  const { page } = await open('marvoltcosmetics', '/product-details?url=Products&id=1001');
  await page
    .locator('app-price-box')
    .getByRole('button', { name: /customer reviews/ })
    .click();
  // The locator asks for a selected tab, so it finds nothing until the press has really switched
  // the tabs.
  const tab = page.getByRole('tab', { name: 'Reviews', selected: true });
  await expect(tab).toBeFocused();
  await expect(tab).toBeInViewport();
});

const found = (record: object) => ({ success: 1, status_code: 200, result: { data: [record] } });

/** A colour's prices, and what it then costs. */
const oddPrices = [
  ['vospery', { price: 500, sale_price: null }, 500],
  ['vospery', { price: 0, sale_price: 450 }, 450],
  ['yestrum', { price: 500, sale_price: 0 }, 500],
] as const;

for (const [name, raw, cost] of oddPrices) {
  // The raw prices are part of the title because Playwright wants distinct titles, and one shop
  // occurs twice.
  test(`${name} shows and charges ${cost} for a colour priced ${JSON.stringify(raw)}`, async ({ open }) => {
    const colour = { id: 3, name: 'Grey', is_default: true, pricing: { raw } };
    // The colour hangs below a size, and being the default it is what the page opens with.
    const variant = { variant_child: true, option_values: [{ id: 2, option: 'Small', child: [colour] }] };
    const product = { id: 1, name: 'Tray', product_type: 'Variable', variant };
    const { page, storage } = await open(name, '/product-details/1', (shop) =>
      shop.answer('PRODUCT_DETAILS', ({ extras }) =>
        found((extras?.['find'] as { id: number }).id === colour.id ? colour : product),
      ),
    );
    await expect(page.locator('app-price-box .price > span')).toContainText(`₹${cost}`);
    // A missing or zero price must not appear struck through beside the real one.
    await expect(page.locator('app-price-box s')).toHaveCount(0);
    await page.locator('.main').getByRole('button', { name: 'Add to Cart' }).click();
    await expect.poll(() => storage.record('cart')).toMatchObject([{ product_id: colour.id, cost }]);
  });
}

test('sizes that are sold on enquiry do not read as free', async ({ open }) => {
  const { page } = await open('pomberlin', '/product-details/1008');
  // Without exact, "M" would match any name that contains the letter.
  await page.locator('app-option-buttons').getByRole('button', { name: 'M', exact: true }).click();
  // Makes sure that the choice has taken effect; the check for a zero price would otherwise pass
  // on the page as it was before.
  await expect(page.locator('app-option-buttons').getByRole('button', { pressed: true })).toHaveText('M');
  await expect(page.locator('app-product-details .main')).not.toContainText(/₹\s?0/);
  await expect(page.locator('app-price-box .price')).toHaveText('Enquiry');
});

test('SorrelbyStore ticks a size only once it counts', async ({ open }) => {
  const { page } = await open('sorrelbystore', '/product-details/1042');
  const small = page.locator('app-option-buttons').getByRole('button', { name: 'Small' });
  const add = page.locator('.main').getByRole('button', { name: 'Add to Purchase List' });
  // The text is compared as a whole, so a tick would fail here, while the locator finds the button
  // with or without one.
  await expect(small).toHaveText('Small');
  await expect(add).toBeDisabled();
  await small.click();
  await expect(small).toHaveText('✓ Small');
  await expect(add).toBeEnabled();

  // Forced colours replace the page's own backgrounds, so the pressed button needs a difference
  // that survives them.
  await page.emulateMedia({ forcedColors: 'active' });
  const backing = (pressed: boolean) =>
    page
      .locator('app-option-buttons')
      .getByRole('button', { pressed })
      .first()
      .evaluate((button) => getComputedStyle(button).backgroundColor);
  await expect.poll(() => backing(true)).not.toBe(await backing(false));
  await page.emulateMedia({ forcedColors: 'none' });
});
