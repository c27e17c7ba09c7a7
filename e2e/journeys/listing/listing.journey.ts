/*
 * Browser journeys through the filtered product listing: filters, categories, pages, order, cart
 * buttons and loads that are slow, fail or bring broken records. The filters are held in the URL,
 * so most tests make a choice, read the count of items found and then compare it after a reload, a
 * step through the history or a reset. The helpers find the count, the cards and the filter boxes
 * anew at each use, which lets them work across those reloads. Where a test needs a certain reply,
 * it sets that before the listing asks for it.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from '../../shop.ts';

const all = `/productListing?type=combine${'&terms='.repeat(13)}`;

const found = (shop: Shop) => shop.page.getByText(/^Items found - \d+\s*$/);
const cards = (shop: Shop) => shop.page.locator('app-product-listing article');
const box = (shop: Shop, name: string) => shop.page.getByRole('checkbox', { name, exact: true });

/**
 * Gives the number of items found once the page has settled. Reading the text does not wait for a
 * new number, so without the rest in between, a count taken right after a choice could still be
 * the old one.
 */
async function count(shop: Shop): Promise<number> {
  await expect(found(shop)).toBeVisible();
  await shop.rest();
  return Number((await found(shop).innerText()).replace(/\D/g, ''));
}

async function openGroup(shop: Shop, heading: string): Promise<void> {
  const group = shop.page.getByRole('button', { name: heading, exact: true });
  // Clicks only a group that says it is closed, because a click on an open one would close it.
  // That makes it harmless to call again for the same group.
  if ((await group.getAttribute('aria-expanded')) === 'false') await group.click();
}

/** The first box of a group, by its name. */
async function firstChoice(shop: Shop, heading: string): Promise<Locator> {
  // A box can only be used while its group is open, and a reload may close the group. Callers
  // therefore ask again after a reload instead of relying on the group staying as it was.
  await openGroup(shop, heading);
  return shop.page
    .locator('app-filter-group')
    .filter({ has: shop.page.getByRole('button', { name: heading, exact: true }) })
    .getByRole('checkbox')
    .first();
}

for (const [name, groups] of [
  ['kestrune', ['Brands', 'Size']],
  ['elstoven', ['Themes', 'Finish']],
] as const) {
  test(`${name}: choices of several groups narrow the list together and outlive a reload`, async ({ open }) => {
    const shop = await open(name, all);
    const everything = await count(shop);
    // The boxes are ticked one after the other, and each tick becomes a step of its own in the
    // history. The way back below relies on this order.
    for (const group of groups) await (await firstChoice(shop, group)).check();
    const narrowed = await count(shop);
    expect(narrowed).toBeLessThan(everything);
    const names = await cards(shop).allInnerTexts();

    // The names are compared as well as the count, since another selection could happen to have
    // the same size.
    await shop.page.reload();
    expect(await count(shop)).toBe(narrowed);
    expect(await cards(shop).allInnerTexts()).toEqual(names);
    for (const group of groups) await expect(await firstChoice(shop, group)).toBeChecked();

    // One step back undoes the second choice only, so the first box must still be ticked; one step
    // forward brings both back.
    await shop.page.goBack();
    await expect(await firstChoice(shop, groups[1])).not.toBeChecked();
    await expect(await firstChoice(shop, groups[0])).toBeChecked();
    await shop.page.goForward();
    await expect(await firstChoice(shop, groups[1])).toBeChecked();
    expect(await count(shop)).toBe(narrowed);

    await shop.page.getByRole('button', { name: 'Clear All' }).click();
    await expect(await firstChoice(shop, groups[0])).not.toBeChecked();
    expect(await count(shop)).toBe(everything);
  });
}

test('zorvik: a brand and new goods outlive a reload, and can be chosen again once they are cleared', async ({
  open,
}) => {
  // This URL has no terms at all, unlike the one with thirteen empty ones, and the choices must
  // work from there as well.
  const shop = await open('zorvik', '/productListing?type=combine');
  const everything = await count(shop);
  const brand = await firstChoice(shop, 'Brands');
  await brand.check();
  expect(await count(shop)).toBeLessThan(everything);
  await box(shop, 'Last 90 days').check();
  // The two periods exclude each other: ticking 30 days has to untick 90 days.
  await box(shop, 'Last 30 days').check();
  await expect(box(shop, 'Last 90 days')).not.toBeChecked();
  const narrowed = await count(shop);
  await shop.page.reload();
  expect(await count(shop)).toBe(narrowed);
  // A locator looks its element up at each use, so the one made before the reload finds the new
  // box.
  await expect(brand).toBeChecked();
  await expect(box(shop, 'Last 30 days')).toBeChecked();

  await shop.page.getByRole('button', { name: 'Clear All' }).click();
  await expect(brand).not.toBeChecked();
  await expect(box(shop, 'Last 30 days')).not.toBeChecked();
  await shop.rest();
  // The same box is ticked, cleared and ticked again. Equal counts show that clearing left nothing
  // behind that would block or alter the second choice.
  await box(shop, 'Last 30 days').check();
  const recent = await count(shop);
  await shop.page.getByRole('button', { name: 'Clear All' }).click();
  expect(await count(shop)).toBeGreaterThan(recent);
  await box(shop, 'Last 30 days').check();
  expect(await count(shop)).toBe(recent);
});

test('a choice among the latest products outlives a reload, and what the header opens is not narrowed to them', async ({
  open,
}) => {
  const shop = await open('kestrune', '/productListing?type=last90days&terms=');
  const latest = await count(shop);
  await (await firstChoice(shop, 'Brands')).check();
  const narrowed = await count(shop);
  await shop.page.reload();
  expect(await count(shop)).toBe(narrowed);
  await expect(await firstChoice(shop, 'Brands')).toBeChecked();
  // The header's entry must drop the period as well as the brand. Comparing with latest, and not
  // with narrowed, is what shows that the period is gone too.
  await shop.page.locator('app-menu').getByRole('button', { name: 'Products' }).click();
  expect(await count(shop)).toBeGreaterThan(latest);
});

for (const [name, first, second] of [
  ['yestrum', 'VACUUM FORMING', 'PP FLUTE BOARD'],
  ['trombey', 'Tools', 'Safety'],
] as const) {
  test(`${name}: the breadcrumb names the category of the URL, and none once everything is cleared`, async ({
    open,
  }) => {
    const shop = await open(name, all);
    const { page } = shop;
    const crumbs = page.locator('app-grid-head').getByRole('navigation', { name: 'Breadcrumb' });
    const row = (category: string) => page.locator('app-category-rows').getByRole('button', { name: category });
    await row(first).click();
    await expect(crumbs).toContainText(first);
    await row(second).click();
    await expect(crumbs).toContainText(second);
    // The second category has to be settled before going back, so that the step leads from it to
    // the first one.
    await shop.rest();
    await page.goBack();
    await expect(crumbs).toContainText(first);
    // Clearing happens on a page reached by going back, where the category came from the URL and
    // not from a click. The reload afterwards shows that the URL no longer names it.
    await page.getByRole('button', { name: 'Clear All' }).click();
    await expect(crumbs).toHaveText(/Products\s*$/);
    await shop.rest();
    await page.reload();
    expect(await count(shop)).toBeGreaterThan(25);
    await expect(crumbs).toHaveText(/Products\s*$/);
  });
}

test('going back finds the place in the list; what is typed into the search while a page opens stays', async ({
  open,
}) => {
  const shop = await open('zorvik', '/');
  const { page } = shop;
  await shop.rest();
  // Each script is held up for 600 ms, which leaves time to type while the code of the next page
  // is still on its way.
  await page.route('**/*.js', async (route) => {
    await new Promise((go) => setTimeout(go, 600));
    await route.continue();
  });
  // Changing only the hash moves within the running app, so the search field can keep its text;
  // loading the document anew would empty it.
  await page.evaluate((url) => void (location.hash = url), all);
  const search = page.getByRole('searchbox').or(page.getByPlaceholder('Search here..')).first();
  await search.fill('b');
  await count(shop);
  await expect(search).toHaveValue('b');

  await page.mouse.wheel(0, 1400);
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(1400);
  await page.evaluate(() => void (location.hash = '/'));
  // The new page must have reached the top before going back. Otherwise the 1400 expected below
  // could be the old position, never left.
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(0);
  await page.goBack();
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(1400);
});

test('yarrowin: a category, its pages and their order @both', async ({ open }) => {
  const shop = await open('yarrowin', all);
  const { page } = shop;
  await shop.rest();
  // Reads the prices of the page on show once it has settled. The first character is the currency
  // sign and is cut off, as Number would give NaN with it.
  const prices = async () => {
    await shop.rest();
    return (await cards(shop).locator('.price').allInnerTexts()).map((price) => Number(price.slice(1)));
  };

  await page.getByRole('button', { name: 'Page 2', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Page 2', exact: true })).toHaveAttribute('aria-current', 'page');
  await page.getByRole('combobox').selectOption({ label: 'Price: High to Low' });
  const first = await prices();
  // A new order starts again at page 1, although page 2 was open when it was chosen.
  await expect(page.getByRole('button', { name: 'Page 1', exact: true })).toHaveAttribute('aria-current', 'page');
  const next = page.getByRole('button', { name: 'Next page' });
  await next.press('Enter');
  await expect(next).toBeDisabled();
  await shop.rest();
  // The button is disabled on the last page but must not lose focus, or a keyboard user would be
  // thrown out of the pager.
  await expect(next).toBeFocused();
  const both = [...first, ...(await prices())];
  // Both pages are joined, so the order must also hold across the break: the last price of page 1
  // may not be below the first of page 2. The copy matters, because sort works in place and would
  // otherwise compare the list with itself.
  expect(both).toEqual([...both].sort((a, b) => b - a));

  const filters = page.getByRole('button', { name: 'Filters' });
  // The filter button and the apply button exist for some window sizes only. Each is used if it is
  // visible and passed over if not, so one test serves both sizes.
  if (await filters.isVisible()) await filters.click();
  await page.locator('app-category-rows button').first().click();
  await shop.rest();
  await shop.expectAccessible();
  const apply = page.getByRole('button', { name: 'Apply Filter' }).last();
  if (await apply.isVisible()) await apply.click();
  expect(await count(shop)).toBeLessThan(both.length);
  await cards(shop).first().getByRole('button', { name: 'GO TO DETAILS' }).click();
});

// The third entry is the part of the limit message that differs between the shops when the
// quantity of a line is raised.
for (const [name, url, place] of [
  ['kestrune', all, 'in the cart '],
  ['zorvik', '/productListing?type=filter&terms=Care%20and%20Extras', ''],
] as const) {
  test(`${name}: the cart fills up to the limit and not past it @both`, async ({ open }) => {
    const settings = { success: 1, result: { data: [{ others: { cart_settings: { max_cart_qty: 4 } } }] } };
    const shop = await open(name, url, (before) => before.answer('STORE_SETTING_GET_ALL', settings));
    await count(shop);
    const card = (index: number) => cards(shop).nth(index);
    const limit = shop.page.getByText(/^Maximum allowed quantity .*is 4 only$/).first();

    // The limit of 4 covers all lines together: one of card 0, one of card 1 and two more of card
    // 1 make 1 + 3 = 4. The message must stay away up to here and come with the next press.
    await card(0).getByRole('button', { name: 'Add to Cart' }).click();
    await card(1).getByRole('button', { name: 'Add to Cart' }).click();
    const more = card(1).getByRole('button', { name: /^More/ });
    await more.click();
    await more.click();
    await expect(card(1).getByRole('status')).toHaveText('Quantity 3');
    await expect(limit).toBeHidden();
    await more.click();
    await expect(limit).toHaveText(`Maximum allowed quantity ${place}is 4 only`);
    // A new line is refused as well, and with the shorter wording in both shops. The card keeps
    // its add button because nothing was added.
    await card(2).getByRole('button', { name: 'Add to Cart' }).click();
    await expect(limit).toHaveText('Maximum allowed quantity is 4 only');
    await expect(card(2).getByRole('button', { name: 'Add to Cart' })).toBeVisible();

    // Going below one takes the line away, which leaves the 3 of card 1 as the only line. Its
    // stored sub_total must fit the quantity, so the refused press may not have been counted there
    // either.
    await card(0).getByRole('button', { name: /^Less/ }).click();
    await expect(card(0).getByRole('button', { name: 'Add to Cart' })).toBeVisible();
    const lines = await shop.storage.record<{ quantity: number; cost: number; sub_total: number }[]>('cart');
    expect(lines?.map(({ quantity, cost, sub_total }) => [quantity, sub_total === quantity * cost])).toEqual([
      [3, true],
    ]);
  });
}

test('elstoven: a typed quantity below the minimum takes the line away and says why', async ({ open }) => {
  const shop = await open('elstoven', all);
  await cards(shop).first().getByRole('button', { name: 'Add to Cart' }).click();
  const field = cards(shop).first().getByRole('textbox');
  // The first add fills in the minimum, so it is read from the field and not written down here. If
  // it were 5, the 4 typed later would be refused.
  const minimum = await field.inputValue();
  await field.fill('1000');
  await field.press('Enter');
  await expect(field).toHaveValue('1000');
  await field.fill(String(Number(minimum) - 1));
  // Leaving the field must settle the quantity just as Enter did for 1000.
  await field.blur();
  await expect(shop.page.getByText(`Minimum Order Quantity for this product is ${minimum}`).first()).toBeVisible();
  await expect(cards(shop).first().getByRole('button', { name: 'Add to Cart' })).toBeVisible();
});

test('a slow older load never replaces a newer one', async ({ open }) => {
  const shop = await open('kestrune', all);
  await shop.rest();
  await shop.delay('GET_FILTER_PRODUCTS', 700);
  await shop.page.getByRole('button', { name: 'Page 2', exact: true }).click();
  // The request for page 2 must be under way before the search opens, or there would be no older
  // load that could come in late.
  await expect.poll(() => shop.requests('GET_FILTER_PRODUCTS')).toHaveLength(2);
  await shop.go('/productListing?type=searchresults&terms=peel&terms=Tags');
  await expect(cards(shop).first()).toContainText(/peel/i);
  // The cards are checked again after everything has come to rest, because a late reply for page 2
  // would replace them only then.
  await shop.rest();
  for (const text of await cards(shop).allInnerTexts()) expect(text).toMatch(/peel/i);
});

for (const name of ['kestrune', 'tovrin']) {
  test(`${name}: a load that fails says so, and the products come with the next try`, async ({ open }) => {
    const shop = await open(name, '/', (before) => before.fail('GET_FILTER_PRODUCTS', 500));
    await shop.go(all);
    const again = shop.page.getByRole('button', { name: 'Try again' });
    await expect(again).toBeVisible();
    // The reply has to work again before the button is pressed, or the second try would fail like
    // the first.
    shop.restore('GET_FILTER_PRODUCTS');
    await again.click();
    await expect(cards(shop).first()).toBeVisible();
    await expect(again).toBeHidden();
  });
}

for (const [name, broken] of [
  ['belquist', { name: null }],
  ['zorvik', { name: null }],
  ['yarrowin', { name: 'Odd one', discounts_text: { product_card_view_promotion: 'Half price' } }],
] as const) {
  test(`${name}: a broken record hides neither the cards after it nor the pages`, async ({ open }) => {
    // The sound record is expected as the second card, so just one of the two entries before it
    // may take up a place. With total 30 for three entries the pager must still offer page 2, and
    // filters of null must not get in its way.
    const data = [{ id: 1, ...broken }, null, { id: 2, name: 'Sound one' }];
    const reply = { success: 1, result: { data, total: 30, filters: null } };
    const shop = await open(name, all, (before) => before.answer('GET_FILTER_PRODUCTS', reply));
    await expect(cards(shop).nth(1)).toContainText('Sound one');
    await expect(shop.page.getByRole('button', { name: 'Page 2', exact: true })).toBeVisible();
    await expect(shop.page.getByRole('button', { name: 'Try again' })).toBeHidden();
  });
}

test('belquist: only goods with a price can be added', async ({ open }) => {
  // Four prices that are no price (0, a word, a negative number, null) lead to View Details only.
  // Goods with options lead to the choice even at price 0, and '12' counts as a price although it
  // is a string.
  const data = [
    ...[0, 'soon', -50, null].map((price) => ({ pricing: { raw: { price } } })),
    { product_type: 'Variable', type: 'Variable', pricing: { raw: { price: 0, price_range: '10 - 20' } } },
    { pricing: { raw: { price: '12' } } },
  ].map((product, index) => ({ id: index + 1, name: `Goods ${index + 1}`, ...product }));
  const reply = { success: 1, result: { data, total: data.length } };
  const shop = await open('belquist', all, (before) => before.answer('GET_FILTER_PRODUCTS', reply));
  await expect(cards(shop).locator('app-cart-controls')).toHaveText([
    ...[1, 2, 3, 4].map((goods) => `View Details: Goods ${goods}`),
    'Select Options: Goods 5',
    'Add to Cart: Goods 6',
  ]);
});

test('pelvandy: the panel is a left column from 601 px, and a price handle stands where its value is', async ({
  open,
}) => {
  const shop = await open('pelvandy', all);
  const { page } = shop;
  await page.setViewportSize({ width: 601, height: 900 });
  await expect(cards(shop).first()).toBeVisible();
  const panel = await page.locator('app-product-filter').boundingBox();
  // Without a panel the bound is Infinity, which no position exceeds, so a missing panel fails the
  // test instead of passing it.
  expect((await cards(shop).first().boundingBox())?.x).toBeGreaterThan(panel ? panel.x + panel.width : Infinity);

  await openGroup(shop, 'PRICES');
  const upper = page.getByRole('slider', { name: 'Highest price' });
  // The second Home finds the handle already at its lowest value. It must stay at 50, and the
  // number beside it must agree.
  for (let press = 0; press < 2; press++) {
    await upper.press('Home');
    await shop.rest();
    await expect(page.locator('#maxOutput')).toHaveText('50');
    await expect(upper).toHaveValue('50');
  }

  // Replies now take longer than the pause between two presses, so the handle is moved on while
  // earlier loads are still open. Four steps of 50 from 50 give 250; a late reply that set the
  // handle back would end lower.
  await shop.delay('GET_FILTER_PRODUCTS', 700);
  for (let press = 0; press < 4; press++) {
    // The keys go to whatever has focus, so this also fails if a load takes focus from the handle.
    await page.keyboard.press('ArrowRight');
    await page.waitForTimeout(150);
  }
  await shop.rest();
  await expect(upper).toHaveValue('250');
  // The range is spelled out in the URL as steps of 50, from 0-50 up to 200-250, the value of the
  // handle.
  await expect(page).toHaveURL(/terms=0-50,50-100,100-150,150-200,200-250&/);
});
