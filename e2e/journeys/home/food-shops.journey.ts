/*
 * Walks through the food shops as a customer would: finding a product, choosing an option, adding
 * it, changing its quantity and coming back. Small helpers locate a card by its text and read the
 * cart from storage, so that what the page shows can be compared with what was kept. Answers are
 * changed, delayed or made to fail before the step that asks for them. Many steps use the keyboard
 * instead of the mouse, which also checks that a control can be used that way.
 */
import { tabTo } from '../../keyboard.ts';
import { expect, test, type Shop } from '../../shop.ts';

const heading = ({ page }: Shop) => page.getByRole('main').getByRole('heading', { level: 1 });
const cardOf = ({ page }: Shop, name: string) => page.getByRole('main').locator('article').filter({ hasText: name });
const cartOf = ({ storage }: Shop) => storage.record('cart');

test('Moribel: a promoted dish enters the cart at its reduced price, by mouse and by keyboard', async ({ open }) => {
  const shop = await open('moribel');
  const { page } = shop;
  const card = cardOf(shop, 'Marinara');
  const add = card.getByRole('button', { name: 'ADD TO CART' });
  await card.hover();
  await add.click();
  // The promotion takes a tenth off: 329 becomes 296.1, and two of them cost 592.2.
  await expect.poll(() => cartOf(shop)).toMatchObject([{ product_name: 'Marinara', cost: 296.1, sub_total: 296.1 }]);
  await card.getByRole('button', { name: 'More: Marinara' }).press('Enter');
  await expect.poll(() => cartOf(shop)).toMatchObject([{ quantity: 2, cost: 296.1, sub_total: 592.2 }]);

  // a new visit offers the dish again, and leaves its line as it is
  await page.mouse.move(0, 0);
  await page.reload();
  await tabTo(add);
  await expect(card.locator('.back')).toHaveCSS('transform', 'none');
  await page.keyboard.press('Enter');
  // Focus has to move on to the stepper, since the button that had it gives way to it. The line
  // keeps its quantity of 2: adding a dish that is already there must not count it again or reset
  // it to 1.
  await expect(card.locator('app-stepper')).toBeFocused();
  await shop.rest();
  expect(await cartOf(shop)).toMatchObject([{ quantity: 2, cost: 296.1 }]);
});

test('Moribel: by touch the card needs no turning; without the promotions the price stands @phone', async ({
  open,
}) => {
  const shop = await open('moribel');
  await expect(shop.page.locator('app-compact-card').first()).toContainText('Margherita');
  await shop.page.locator('app-featured-dishes').getByRole('button', { name: 'Next' }).tap();
  const card = cardOf(shop, 'Marinara');
  await card.getByRole('button', { name: 'ADD TO CART' }).tap();
  await expect.poll(() => cartOf(shop)).toMatchObject([{ cost: 296.1 }]);

  // One less than 1 takes the dish out of the cart, which brings the add button back. The dish can
  // then be added afresh, this time at its full price.
  await card.getByRole('button', { name: 'Less: Marinara' }).press('Enter');
  await shop.fail('PROMOTIONS_BANNER');
  await card.getByRole('button', { name: 'ADD TO CART' }).press('Enter');
  await shop.rest();
  expect(await cartOf(shop)).toMatchObject([{ cost: 329, sub_total: 329 }]);
});

test('Gorvella: Back leads to where the customer was, however late the products come @phone', async ({ open }) => {
  // Back must not go to the section again, with which this visit begins
  const shop = await open('gorvella', '/?gotoPrepare=true');
  const { page } = shop;
  const last = page.locator('app-option-card').last();
  // Whole pixels are compared, so that a fraction left over from scrolling does not matter.
  const top = async () => Math.round((await last.boundingBox())?.y ?? NaN);
  await last.scrollIntoViewIfNeeded();
  await shop.rest();
  const before = await top();
  // The delay begins after the first visit has loaded, so it strikes the return: for 800 ms there
  // are no products, and the page may be too short to scroll to the old place.
  await shop.delay('GET_FEATURED_PRODUCTS', 800);
  await last.getByRole('heading').getByRole('link').click();
  await expect(page).toHaveURL(/product-details/);
  await page.goBack();
  await expect.poll(top).toBe(before);
});

test('Gorvella: of 300 featured products the first dozen shows at once, on a later visit too @phone', async ({
  open,
}) => {
  const flours = Array.from({ length: 300 }, (_, at) => ({ id: at + 1, name: `Flour ${at + 1}` }));
  // Both the answer and the observer have to be there before the first load, or the first cards
  // would come uncounted.
  const shop = await open('gorvella', '/', async (before) => {
    await before.answer('GET_FEATURED_PRODUCTS', { success: 1, result: { data: flours } });
    await before.page.addInitScript(() => {
      const cards = document.getElementsByTagName('app-option-card');
      // The list starts with 0, and a number is added only when it differs from the last, so
      // mutations that leave the number of cards alone add nothing.
      const counts = Object.assign(window, { counts: [0] }).counts;
      const count = () => cards.length !== counts.at(-1) && counts.push(cards.length);
      // The document itself is observed because this script runs before the page has any elements.
      new MutationObserver(count).observe(document, { childList: true, subtree: true });
    });
  });
  const { page } = shop;
  // Reading also empties the list in the page, so each call returns only the steps since the last
  // one. Zeros, as from leaving the home page, are dropped.
  const steps = () => page.evaluate(() => (window as unknown as { counts: number[] }).counts.splice(0).filter(Boolean));
  await expect(page.locator('app-option-card')).toHaveCount(300);
  // Cards are added in portions: 12 at first, then up to 16, and in the end all 300.
  expect((await steps()).slice(0, 2)).toEqual([12, 16]);
  // Without `exact` this would also match Flour 10 or Flour 100.
  await page.getByText('Flour 1', { exact: true }).click();
  await expect(page.locator('app-option-card')).toHaveCount(0);
  // This throws away the steps up to here, so that the next reading begins with the return to the
  // home page.
  await steps();
  await page.getByRole('link', { name: /home/i }).first().click();
  // whoever is at the end of the page already stays there
  await page.locator('#how_to_prepare').evaluate((section) => section.scrollIntoView());
  await expect(page.locator('app-option-card')).toHaveCount(300);
  await expect(page.locator('#how_to_prepare')).toBeInViewport();
  expect((await steps()).slice(0, 2)).toEqual([12, 16]);
});

test('Gorvella: an option is bought on the home page and another in the list, with the keyboard', async ({ open }) => {
  const shop = await open('gorvella', '/?gotoPrepare=true');
  const { page } = shop;
  const card = cardOf(shop, 'Lime Pickle');
  await expect(card).toContainText(/₹159.00\s*₹159-\d+/);
  await expect(page.locator('#how_to_prepare')).toBeInViewport();
  // Being in the viewport is not enough: the section has to come to rest near the top, less than
  // 150 pixels down.
  await expect.poll(async () => (await page.locator('#how_to_prepare').boundingBox())?.y).toBeLessThan(150);

  // An arrow key in a group of radio buttons moves the focus and the choice together, so 400 g is
  // chosen without a click.
  await card.getByRole('radio', { name: '200 g' }).press('ArrowDown');
  await expect(card.getByRole('radio', { name: '400 g' })).toBeFocused();
  await expect(card).not.toContainText('₹159.00');
  await tabTo(card.getByRole('button', { name: 'ADD' }));
  await page.keyboard.press('Enter');
  await expect(card.locator('output')).toHaveText('Quantity 1');

  await page.getByRole('main').getByRole('link', { name: 'All products' }).press('Enter');
  await expect(heading(shop)).toHaveText('Sampler Packs');
  await expect(cardOf(shop, 'Kitchen Pack')).toContainText('Enquiry');
  // A product that is sold on enquiry has no price to add, so its card must offer no button.
  await expect(cardOf(shop, 'Kitchen Pack').getByRole('button')).toHaveCount(0);
  await page.getByRole('main').getByRole('button', { name: 'Chutneys and Powders' }).press('Enter');
  // The card in the list starts again from 200 g whatever was chosen on the home page. The cart
  // therefore holds two lines of one pickle, in the order in which they were added.
  await card.getByRole('button', { name: 'ADD' }).press('Enter');
  await expect
    .poll(() => cartOf(shop))
    .toMatchObject([{ product_name: 'Lime Pickle - 400 g' }, { product_name: 'Lime Pickle - 200 g', cost: 159 }]);
});

test('Ostrevy: a tile opens the list, which is filtered, cleared and bought from @both', async ({ open, isMobile }) => {
  const shop = await open('ostrevy');
  const { page } = shop;
  const main = page.getByRole('main');
  await expect(main.locator('app-picture-tile')).toHaveText(['Gifts', 'Garden', 'Decor']);
  await expect(main.getByRole('heading', { name: 'Very reliable product' })).toBeAttached();
  await main.getByRole('button', { name: 'Decor', exact: true }).press('Enter');
  await expect(heading(shop)).toHaveText(/Decor\s*- 31 Items/);
  // The heading counts all 31 items, while only the first 24 have a card so far.
  await expect(main.locator('article')).toHaveCount(24);

  // On a phone the checkboxes are behind a button, so the filter has to be opened first.
  if (isMobile) await main.getByRole('button', { name: 'Filter' }).tap();
  await page.getByRole('checkbox', { name: 'Brass' }).press('Space');
  await page.getByRole('checkbox', { name: '2.5kg' }).check();
  // A list of patterns also fixes the number of cards: the two filters together leave exactly two.
  await expect(main.locator('article h3')).toHaveText([/Brass/, /Brass/]);
  if (isMobile) await shop.expectAccessible();
  await page.getByRole('button', { name: isMobile ? 'clear all' : 'Clear', exact: true }).press('Enter');
  await expect(heading(shop)).toHaveText(/Decor\s*- 26 Items/);
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);

  const card = cardOf(shop, 'Black Clay Vase');
  // The `\1` demands the same id in the path and in the query.
  await expect(card.getByRole('link')).toHaveAttribute('href', /product-details\/(\d+)\?url=Decor&id=\1$/);
  await card.getByRole('button', { name: 'ADD' }).click();
  await expect.poll(() => cartOf(shop)).toMatchObject([{ product_name: 'Black Clay Vase', cost: 1399 }]);
});

test('Gremtoll: after a failed load a menu row fills the cart up to its limit @both', async ({ open }) => {
  // The failure is set up before the visit, so the menu has never loaded when the button to try
  // again appears.
  const shop = await open('gremtoll', '/product', (before) => before.fail('GET_ALLCATEGORIES'));
  const { page } = shop;
  const main = page.getByRole('main');
  await expect(main.getByRole('button', { name: 'Try again' })).toBeVisible();
  // Restoring the service only after all is quiet makes sure that the menu comes from the click
  // and not from a request still under way.
  await shop.rest();
  shop.restore('GET_ALLCATEGORIES');
  await main.getByRole('button', { name: 'Try again' }).click();
  await main.getByRole('button', { name: 'Burgers', exact: true }).click();
  await main.getByRole('button', { name: 'Veg Burgers' }).click();
  await expect(main.locator('app-list-heading')).toHaveText(/Burgers\s*Veg Burgers\s*5 ITEMS/);
  await expect(main.locator('[aria-live]', { hasText: 'found' })).toHaveText('Veg Burgers: 5 found');

  await shop.storage.set({ max_cart_qty: '2' });
  const row = cardOf(shop, 'Black Bean Burger');
  // The second click of a double click must not count as another dish.
  await row.getByRole('button', { name: 'ADD' }).dblclick();
  await expect(row.locator('output')).toHaveText('Quantity 1');
  await row.getByRole('button', { name: /^More/ }).press('Enter');
  await expect(row.locator('output')).toHaveText('Quantity 2');
  // The focus is still on the button for more, so this asks for a third dish. The limit of 2
  // refuses it with a message, and the reload shows that the quantity kept is 2 as well.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toHaveText('Maximum allowed quantity is 2 only');
  await page.reload();
  await expect(row.locator('output')).toHaveText('Quantity 2');
});

test('Gremtoll: the bar finds a dish, a brand and nothing, and the dish is added from its row', async ({ open }) => {
  const shop = await open('gremtoll');
  const { page } = shop;
  const search = async (typed: string, suggestion?: string) => {
    await page.getByRole('combobox', { name: 'Search' }).fill(typed);
    // Enter has to wait for the suggestion, as it would otherwise search for the unfinished word.
    // A word that finds nothing has no suggestion to wait for.
    if (suggestion) await expect(page.getByRole('option').first()).toHaveText(suggestion);
    await page.keyboard.press('Enter');
  };
  await shop.rest();
  await search('zzz');
  await expect(page.locator('app-list-heading')).toHaveText(/zzz\s*0 ITEMS/);
  await search('gremt', 'Gremtoll Grill');
  // The number may change with the products, but it must not be 0.
  await expect(page.locator('app-list-heading')).toHaveText(/Gremtoll Grill\s*[1-9]\d* ITEMS/);
  await search('black bean', 'Black Bean Burger');
  // A dish leads to the list of its whole category, so 13 burgers are shown and not one.
  await expect(page.locator('app-list-heading')).toHaveText(/Burgers\s*13 ITEMS/);
  await cardOf(shop, 'Black Bean Burger').getByRole('button', { name: 'ADD' }).press('Enter');
  await expect(page.getByRole('link', { name: 'Cart, 1 items' })).toBeVisible();
});

test('Belquist: cards and the listing behind a tile show "SR" prices', async ({ open }) => {
  const shop = await open('belquist');
  const main = shop.page.getByRole('main');
  await expect(main.locator('article').first()).toContainText('SR 9');
  await main.getByRole('button', { name: 'Rice', exact: true }).press('Enter');
  // The tile is called Rice but searches for Basmati, so the target comes from the tile's settings
  // and not from its label.
  await expect(shop.page).toHaveURL(/productListing\?terms=Basmati&terms=Category&type=searchresults/);
  await expect(cardOf(shop, 'Aged Basmati')).toContainText('SR 49');
});

test('Zorvik: the list shows cards, also for a searched word', async ({ open }) => {
  const shop = await open('zorvik', '/product');
  const cards = shop.page.locator('app-option-card');
  await expect(cards.first()).toBeVisible();
  await shop.go('/product?type=searchresults&terms=cotton&terms=');
  await expect(heading(shop)).toHaveText('cotton');
  // Once all requests are answered, the cards belong to the search and no longer to the list that
  // was open before.
  await shop.rest();
  await expect(cards.filter({ hasText: /cotton/i }).first()).toBeVisible();
  await shop.go('/product?type=searchresults&terms=zzz&terms=');
  await expect(shop.page.getByRole('img', { name: 'No results' })).toBeVisible();
  await expect(cards).toHaveCount(0);
});
