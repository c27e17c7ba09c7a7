/*
 * Runs the product listing of several shops in a browser and checks two things: which goods a
 * search, a tick, a category or a sort leads to, and that the way back to a list restores it. The
 * arrow functions at the top turn an opened shop into locators, and count reads the total. The
 * usual path is open, act, wait for shop.rest(), keep a snapshot of texts, navigate, then poll
 * until the page equals the snapshot. The order matters, as a snapshot taken before the page has
 * settled would make the later comparison worthless.
 */
import { expect, test, type Shop } from '../../shop.ts';
import { expectNoSidewaysScrolling } from '../../sideways.ts';

/**
 * The query ends in thirteen empty terms, so no choice is made; tests use this address as the
 * unfiltered list.
 */
const all = `/productListing?type=combine${'&terms='.repeat(13)}`;

const cards = ({ page }: Shop) => page.locator('app-product-listing article');
const box = ({ page }: Shop, name: string) => page.getByRole('checkbox', { name, exact: true });
const search = ({ page }: Shop) => page.getByRole('combobox', { name: 'Search' });
/**
 * The vertical scroll offset of the window in pixels, 0 at the top.
 */
const place = ({ page }: Shop) => page.evaluate(() => scrollY);

/**
 * Fails rather than returning 0 when no total is on screen, so it also serves as a wait for a
 * loaded listing. The number is read only after the shop has come to rest, as a total seen earlier
 * may belong to the previous list. Dropping every non-digit turns "Items found - 25" into 25.
 */
async function count(shop: Shop): Promise<number> {
  const found = shop.page.getByText(/^Items found - \d+\s*$/).filter({ visible: true });
  await expect(found).toBeVisible();
  await shop.rest();
  return Number((await found.innerText()).replace(/\D/g, ''));
}

// Both ways of sending the word have to end at the same URL, so they share one body.
for (const press of ['Enter', 'the magnifier']) {
  test(`trombey: ${press} lists what was typed, whatever is suggested`, async ({ open }) => {
    const shop = await open('trombey');
    await shop.rest();
    await search(shop).pressSequentially('drill');
    // The word is sent only once a suggestion is on offer; without this wait the test could pass
    // before the list of suggestions had a chance to interfere.
    await expect(shop.page.getByRole('option').first()).toBeVisible();
    await shop.rest();
    if (press === 'Enter') await search(shop).press('Enter');
    else await shop.page.getByRole('banner').getByRole('button', { name: 'Search' }).click();
    // The second term stays empty for a word that was typed. A picked suggestion would put its
    // type there, as in terms=Dosa&terms=Product%20Name further down.
    await expect(shop.page).toHaveURL(/terms=drill&terms=&type=searchresults$/);
    expect(await count(shop)).toBeGreaterThan(1);
  });
}

test('belquist: a tick narrows the category that the menu or a URL has opened', async ({ open }) => {
  const shop = await open('belquist');
  const { page } = shop;
  const menu = page.locator('app-menu');
  await menu.getByRole('button', { name: 'Categories', exact: true }).first().click();
  await menu.getByRole('button', { name: 'Rice', exact: true }).first().click();
  // The total itself is not needed here; the call holds the tick back until the category has
  // loaded.
  await count(shop);
  await box(shop, 'Casa Brenta').check();
  const rice = ['Aged Basmati, 5 kg', 'Sushi Rice, 1 kg'];
  // An array demands exactly these two headings in this order, so a further product of the brand
  // from another category would fail the test.
  await expect(cards(shop).getByRole('heading')).toHaveText(rice);

  await shop.go('/productListing?type=filter&terms=Rice');
  // The URL names the category alone, so the tick made in the list before must not carry over.
  await expect(box(shop, 'Casa Brenta')).not.toBeChecked();
  const whole = await count(shop);
  await box(shop, 'Casa Brenta').check();
  await expect(cards(shop).getByRole('heading')).toHaveText(rice);
  await box(shop, 'Casa Brenta').uncheck();
  // Polled, because the first reading after the box is cleared may still be the narrowed total.
  await expect.poll(() => count(shop)).toBe(whole);
});

test('palvestro: a category with "&" in its name has its goods after the checkout too', async ({ open }) => {
  const shop = await open('palvestro', all);
  const choose = async () => {
    await shop.page.getByRole('banner').getByRole('button', { name: 'VEGETABLES' }).hover();
    await shop.page.getByRole('button', { name: 'Greens & Herbs' }).first().click();
    // Decoded, the term reads "Greens &amp; Herbs": the name travels with its ampersand as an HTML
    // entity, and the entity's own "&" is percent-encoded. A bare "&" would end the term after
    // "Greens ".
    await expect(shop.page).toHaveURL(/terms=Greens%20%26amp;%20Herbs/);
    return count(shop);
  };
  const whole = await choose();
  // Without this guard, an empty category before and after the checkout would compare as 0 and 0
  // and pass.
  expect(whole).toBeGreaterThan(0);
  await cards(shop).filter({ hasText: 'Spinach' }).getByRole('button', { name: 'Add to Cart' }).click();
  await shop.rest();
  // where the cart service returns the app's own copy
  await shop.go('/checkout-new');
  await expect(shop.page.locator('app-checkout-new')).toContainText('Spinach');
  await shop.rest();
  await shop.go(all);
  expect(await choose()).toBe(whole);
  // The category is still in the URL, but the memory of the running app is gone, so the goods have
  // to be found from a fresh start.
  await shop.page.reload();
  expect(await count(shop)).toBe(whole);
});

for (const [name, text] of [
  ['belquist', 'noodles'],
  ['pomberlin', 'qqzzx'],
  ['wendalis', 'qqzzx'],
  ['yestrum', 'pallet'],
  ['pelvandy', 'shirt'],
]) {
  test(`${name}: "Clear All" shows everything after a search for "${text}", as a reload does`, async ({ open }) => {
    const shop = await open(name, all);
    // The selector takes category rows and filter groups together, so a shop may offer either or
    // both.
    const choices = shop.page.locator('app-category-rows button, app-filter-group button');
    // Products and choices are compared as a pair, since a cleared list could show all goods while
    // its filters still stand as the search left them.
    const shown = async () => [await cards(shop).allInnerTexts(), await choices.allInnerTexts()];
    await expect(cards(shop)).toHaveCount(25);
    await expect(choices.first()).toBeVisible();
    // The full page of 25 cards and the first choice are awaited before this rest, so that the
    // snapshot below holds the complete state.
    await shop.rest();
    const everything = await shown();
    await shop.go(`/productListing?terms=${text}&terms=&type=searchresults`);
    // Shows that the search has really replaced the full list. Otherwise the comparison after
    // "Clear All" could succeed on cards that had not changed yet.
    await expect(cards(shop)).not.toHaveCount(25);
    await shop.rest();
    await shop.page.getByRole('button', { name: 'Clear All' }).click();
    await expect.poll(shown).toEqual(everything);
    await shop.page.reload();
    await expect.poll(shown).toEqual(everything);
  });
}

// An entry without a url falls back to the unfiltered list, and one without sorted skips the sort,
// so only the last shop has its order restored as well.
for (const { name, url = all, sorted } of [
  { name: 'kestrune' },
  { name: 'trombey', url: '/productListing?type=searchresults&terms=a&terms=' },
  { name: 'yarrowin', sorted: true },
]) {
  test(`${name}: Back, Forward and a reload return to the page, the order and the place of a list @both`, async ({
    open,
  }) => {
    const shop = await open(name, url);
    const { page } = shop;
    const second = page.getByRole('button', { name: 'Page 2', exact: true });
    await shop.rest();
    // The sort is found by position, as the last combobox of the page, so another one placed after
    // it would be picked instead.
    if (sorted) await page.getByRole('combobox').last().selectOption({ label: 'Price: High to Low' });
    await shop.rest();
    await second.click();
    await expect(second).toHaveAttribute('aria-current', 'page');
    await shop.rest();
    const names = await cards(shop).allInnerTexts();
    await page.evaluate(() => scrollTo(0, 420));
    // A browser sends the scroll event after scrollTo has returned; the pause lets its handlers
    // run before the reload takes the page away.
    await page.waitForTimeout(300);

    // The offset is checked last and polled, because the page can only scroll down to 420 once its
    // cards are back and give it the height.
    const expectSame = async () => {
      await expect(second).toHaveAttribute('aria-current', 'page');
      await expect.poll(() => cards(shop).allInnerTexts()).toEqual(names);
      await expect.poll(() => place(shop)).toBe(420);
    };
    await page.reload();
    await expectSame();
    // A new hash changes the route inside the running document and adds a history entry, which the
    // later goBack relies on.
    await page.evaluate(() => void (location.hash = '/contact-us'));
    await expect.poll(() => place(shop)).toBe(0);
    // Reloading away from the list wipes what the app held in memory, so page, order and place
    // have to come from something that outlives a reload.
    await page.reload();
    await shop.rest();
    await page.goBack();
    await expectSame();
    await page.goForward();
    await expect(page).toHaveURL(/contact-us/);
    // The second return starts from a Forward step, so the remembered place must not be used up by
    // the first.
    await page.goBack();
    await expectSame();

    // The same address reached by a new visit is no return: it starts on page 1 at offset 0,
    // although page 2 and 420 were remembered for it.
    await shop.go('/contact-us');
    await shop.go(url);
    await expect(page.getByRole('button', { name: 'Page 1', exact: true })).toHaveAttribute('aria-current', 'page');
    await expect.poll(() => place(shop)).toBe(0);
  });
}

test('pelvandy: a price sort orders what was searched, and Back leads from there to the place in another list of the same goods', async ({
  open,
}) => {
  const shop = await open('pelvandy', '/productListing?terms=dress&terms=&type=searchresults');
  const { page } = shop;
  const second = page.getByRole('button', { name: 'Page 2', exact: true });
  const sort = page.getByRole('combobox', { name: 'SORT BY' });
  const goods = () => cards(shop).locator('.card-name').allInnerTexts();
  await expect(cards(shop).first()).toBeVisible();
  const found = await goods();
  await sort.selectOption({ label: 'Price: High to Low' });
  // The order has to differ from that of the search before the names are compared; otherwise the
  // unsorted list would satisfy the next check.
  await expect.poll(goods).not.toEqual(found);
  // Both sides are put in alphabetical order, so this compares which goods are listed and not how
  // they are arranged. The copy keeps found as it was, since sort works in place.
  expect((await goods()).sort()).toEqual([...found].sort());

  await shop.go(all);
  await shop.rest();
  await sort.selectOption({ label: 'Price: Low to High' });
  await second.click();
  await shop.rest();
  const names = await goods();
  await page.evaluate(() => scrollTo(0, 500));
  await page.waitForTimeout(300);
  await shop.go('/productListing?terms=a&terms=&type=searchresults');
  await shop.rest();
  // Both lists now stand on page 2, so the page number alone cannot tell them apart. The single
  // goBack below must leave this list altogether, which means that turning a page may not add a
  // history entry.
  await second.click();
  await shop.rest();
  await page.goBack();
  await expect.poll(goods).toEqual(names);
  await shop.rest();
  // Read once after the rest instead of polled: the place has to hold when everything has loaded,
  // not just be passed on the way.
  expect(await place(shop)).toBe(500);
});

test('kestrune: Back from what a suggestion or the menu has opened leads to the list before it', async ({ open }) => {
  const shop = await open('kestrune', all);
  const { page } = shop;
  await expect(cards(shop)).toHaveCount(25);
  await search(shop).pressSequentially('serum');
  // The last suggestion is one that opens a product's page directly, as the next line requires,
  // and not another listing.
  await page.getByRole('listbox').getByRole('option').last().click();
  await expect(page).toHaveURL(/product-details/);
  await shop.rest();
  // One step has to be enough, both here and after the menu below; an extra history entry on the
  // way out would leave Back short of the list.
  await page.goBack();
  await expect(cards(shop)).toHaveCount(25);
  await page.getByRole('navigation').getByRole('button', { name: 'Contact Us' }).click();
  await expect(page).toHaveURL(/contact-us/);
  await shop.rest();
  await page.goBack();
  await expect(cards(shop)).toHaveCount(25);
});

test('a listing without a question in its URL shows everything, and is not empty', async ({ open }) => {
  const shop = await open('yarrowin', '/productListing');
  await expect(cards(shop)).toHaveCount(25);
});

test('moribel: Back and a reload return to the category of the menu, and a new visit to the first one', async ({
  open,
}) => {
  const shop = await open('moribel', '/product');
  const { page } = shop;
  const heading = page.getByRole('heading', { level: 1 });
  await shop.rest();
  // The heading on arrival is kept instead of written out, so the test does not depend on which
  // category comes first.
  const first = await heading.innerText();
  await page.getByRole('button', { name: 'Desserts' }).click();
  await expect(heading).toHaveText('Desserts');
  await shop.rest();
  const dish = page.locator('app-menu-rows article a').first();
  const name = await dish.innerText();
  await dish.click();
  await expect(page).toHaveURL(/product-details/);
  await shop.rest();
  await page.goBack();
  await expect(heading).toHaveText('Desserts');
  // The heading could be right above the dishes of another category, so the first dish is compared
  // too. The locator is looked up afresh at each use and thus finds the new page's card.
  await expect(dish).toHaveText(name);
  await page.reload();
  await expect(heading).toHaveText('Desserts');
  await expect(dish).toHaveText(name);
  await shop.go('/cart');
  await expect(heading).not.toHaveText('Desserts');
  await shop.go('/product');
  await expect(heading).toHaveText(first);
});

test('quirrel: Back and a reload return to the category of the menu', async ({ open }) => {
  const shop = await open('quirrel', '/product-listing?menutype=/menu');
  const { page } = shop;
  const dishes = page.locator('app-dish-card');
  await expect(dishes.first()).toBeVisible();
  await shop.rest();
  const first = await dishes.allInnerTexts();
  await page.locator('app-menu-categories').getByRole('button').last().click();
  // Waits for the dishes to change before the next snapshot, which could otherwise record the
  // first category under the name last.
  await expect.poll(() => dishes.allInnerTexts()).not.toEqual(first);
  await shop.rest();
  const last = await dishes.allInnerTexts();
  await shop.go('/contact-us');
  // The cards must be gone before Back, or the comparison could pass on those that had not been
  // removed yet.
  await expect(dishes).toHaveCount(0);
  await page.goBack();
  await expect.poll(() => dishes.allInnerTexts()).toEqual(last);
  await page.reload();
  await expect.poll(() => dishes.allInnerTexts()).toEqual(last);
});

test('quirrel: a search for a subcategory opens it in its menu, and a reload finds it again', async ({ open }) => {
  const url = '/product-listing?terms=Dosa%20and%20Idli&terms=Category&type=searchresults';
  const shop = await open('quirrel', url);
  const names = shop.page.locator('app-dish-card h2');
  await expect(names.filter({ hasText: 'Masala Dosa' })).toBeVisible();
  // This dish has to be absent: a page that merely showed the whole menu would pass the check for
  // the dosa alone.
  await expect(names.filter({ hasText: 'South Indian Veg Meal' })).toHaveCount(0);
  await shop.rest();
  const found = await names.allInnerTexts();
  await shop.page.reload();
  await expect.poll(() => names.allInnerTexts()).toEqual(found);
});

test('ostrevy: Back returns to the ticks and the page of a simple list, and another category starts at page 1', async ({
  open,
}) => {
  // At 24 pieces a page, thirty give a second page of 30 - 24 = 6, so the number of cards tells
  // which page is open.
  const goods = Array.from({ length: 30 }, (_, id) => ({ id, name: `Piece ${id}`, product_type: 'Simple' }));
  // Twelve filter entries, of which only the one at index 10 offers a choice; the others are empty
  // objects.
  const filters = Array.from({ length: 12 }, (_, at) => (at === 10 ? { product_material: [{ name: 'Brass' }] } : {}));
  const reply = { success: 1, result: { data: goods, total: { value: 30 }, filters } };
  const shop = await open('ostrevy', '/product', (before) => before.answer('GET_FILTER_PRODUCTS', reply));
  const { page } = shop;
  const second = page.getByRole('button', { name: 'Page 2', exact: true });
  await box(shop, 'Brass').check();
  await second.click();
  await expect(page.locator('app-piece-cards article')).toHaveCount(6);
  await shop.go('/contact-us');
  await page.goBack();
  await expect(box(shop, 'Brass')).toBeChecked();
  await expect(page.locator('app-piece-cards article')).toHaveCount(6);
  await page.getByRole('navigation', { name: 'Categories of the list' }).getByRole('button').last().click();
  // The prepared reply holds the same thirty pieces for the other category, so 24 cards can only
  // mean page 1; a kept page 2 would show 6.
  await expect(page.locator('app-piece-cards article')).toHaveCount(24);
});

for (const name of ['belquist', 'gremtoll', 'moribel', 'gorvella', 'quirrel']) {
  test(`${name}: a search without an answer opens the listing, which says what it cannot load`, async ({ open }) => {
    const shop = await open(name);
    await shop.rest();
    await shop.answer('GET_PRELIST', { success: 1, result: { data: [{ id: 1, name: 'Dosa', type: 'Product Name' }] } });
    await search(shop).fill('do');
    await expect(shop.page.getByRole('option')).toHaveText(['Dosa']);
    // The connection is cut only after the suggestion has appeared, because the suggestion needs
    // an answer itself.
    await shop.disconnect();
    await shop.page.getByRole('option').click();
    await expect(shop.page).toHaveURL(/terms=Dosa&terms=Product%20Name&type=searchresults/);
    // The button is looked for inside main, so the offer to try again has to stand in the listing
    // and not only in a message elsewhere.
    await expect(shop.page.getByRole('main').getByRole('button', { name: /again/i })).toBeVisible();
  });
}

test('trombey: a brand that counts can always be taken back', async ({ open }) => {
  const shop = await open('trombey', '/productListing?terms=Torlint&terms=Brand&type=searchresults');
  const { page } = shop;
  await expect(box(shop, 'Torlint')).toBeChecked();
  await shop.go(`/productListing?type=combine&terms=Torlint&terms=Tools`);
  expect(await count(shop)).toBe(0);
  // With 0 goods found, the ticked brand must still be among the filters, or there would be
  // nothing to untick.
  await box(shop, 'Torlint').uncheck();
  await expect.poll(() => count(shop)).toBeGreaterThan(0);
  // Taking the brand back empties its term but keeps the position, so Tools remains the second
  // term.
  await expect(page).toHaveURL(/terms=&terms=Tools/);
});

test('belquist: the search box forgets its word when another category is picked', async ({ open }) => {
  const shop = await open('belquist');
  const { page } = shop;
  await shop.rest();
  await search(shop).fill('Rice');
  await search(shop).press('Enter');
  // Waits for the results, so that the word is checked in the box after the search and not just
  // after typing.
  await count(shop);
  await expect(search(shop)).toHaveValue('Rice');
  await page.locator('app-category-rows').getByRole('button').first().click();
  await expect(search(shop)).toHaveValue('');
});

test('a long word without blanks does not make a listing scroll sideways @both', async ({ open }) => {
  // Five letters repeated a hundred times make 500 characters with no place to break the line.
  const shop = await open('kestrune', `/productListing?terms=${'serum'.repeat(100)}&terms=&type=searchresults`);
  await expectNoSidewaysScrolling(shop);
});
