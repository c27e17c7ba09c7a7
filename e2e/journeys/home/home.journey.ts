/*
 * These tests cover what the home pages of different shops have in common: banner, product strips,
 * category tiles, cart badge and account menu. The cart tests start from the stored elbows and
 * read the badge. The layout tests let watchShifts keep a running sum on window and read it after
 * the page has loaded. The tests of broken data send lists in which a few usable records stand
 * among useless ones, and the last test goes through a table of tiles and the addresses they open.
 */
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';

/**
 * A line of the cart as it is kept in storage: 8 at 10 make the sub_total of 80. subcart,
 * subquantity and price run in parallel, here with one entry each.
 */
const elbows = {
  product_id: 5,
  product_name: 'Elbow',
  quantity: 8,
  cost: 10,
  sub_total: 80,
  subcart: ['Elbow'],
  subquantity: [8],
  price: [10],
};
/**
 * The number in the name differs by shop: trelmont counts the lines of the cart, hestimor the
 * pieces, so there the same elbows read 8 items.
 */
const badge = (shop: Shop) => shop.page.getByRole('link', { name: /^Cart, / });

/** Adds up how far things move by themselves while a page loads. */
async function watchShifts(shop: Shop): Promise<void> {
  // An init script runs before the page's own scripts at every navigation, so each reload starts
  // again from 0. It has to be added before the page opens, or the first load goes unwatched.
  await shop.page.addInitScript(() => {
    const shifts = Object.assign(window, { shifted: 0 });
    new PerformanceObserver((list) => {
      // Shifts that follow a key press or click are added as well, so a test should read the sum
      // before it presses anything.
      for (const entry of list.getEntries()) shifts.shifted += (entry as unknown as { value: number }).value;
    }).observe({ type: 'layout-shift', buffered: true });
  });
}

for (const name of ['yarrowin', 'umbrel', 'vindrakol', 'salvinth', 'dunmerrow']) {
  test(`${name} opens on banner and products; nothing moves while pictures arrive, nor sideways @both`, async ({
    open,
  }) => {
    const shop = await open(name, '/', async (shop) => {
      await watchShifts(shop);
      // Pictures are held back 300 ms, so the page is laid out before the files can tell their
      // sizes. A request whose page has closed by then cannot continue, and the catch keeps that
      // from failing the run.
      await shop.page
        .context()
        .route(/\/pictures\//, (route) => setTimeout(() => void route.continue().catch(() => undefined), 300));
    });
    await expect(shop.page.locator('app-banner img').first()).toBeVisible();
    await expect(shop.page.locator('app-carousel article').first()).toBeAttached();
    await shop.rest();
    expect(await shop.page.evaluate(() => (window as unknown as { shifted: number }).shifted)).toBe(0);
    // A document wider than the window could be pushed sideways, so the two widths must be equal.
    expect(await shop.page.evaluate(() => document.documentElement.scrollWidth)).toBe(shop.page.viewportSize()?.width);
  });
}

test('trombey: the banner takes the proportions of its first picture, and no picture loses an edge @both', async ({
  open,
}) => {
  const shop = await open('trombey', '/', watchShifts);
  const { page } = shop;
  const pictures = page.locator('app-banner .slide app-picture img');
  // Gives the proportions as shown and those of the file. Before the picture has loaded its
  // natural size is 0 by 0, which makes NaN, so the poll below goes on.
  const proportions = () =>
    pictures.first().evaluate((picture: HTMLImageElement) => {
      const { width, height } = picture.getBoundingClientRect();
      return [width / height, picture.naturalWidth / picture.naturalHeight];
    });
  // Both numbers are rounded to one decimal: 1500 / 630 is about 2.38, so 2.4 must come out twice.
  const expectProportions = async (ratio: number) => {
    await expect
      .poll(async () => (await proportions()).map((one) => one.toFixed(1)))
      .toEqual(Array(2).fill(ratio.toFixed(1)));
    // The first picture sets the frame; with contain, one of other proportions is still shown
    // whole.
    for (const picture of await pictures.all()) await expect(picture).toHaveCSS('object-fit', 'contain');
  };
  const shifted = () => page.evaluate(() => (window as unknown as { shifted: number }).shifted);
  await expectProportions(1500 / 630);
  // the next one is there before it moves in
  await expect.poll(() => pictures.nth(1).evaluate((next: HTMLImageElement) => next.naturalWidth)).toBeGreaterThan(0);
  expect(await shifted()).toBe(0);

  // the owner changes the banner: the settings do not know, but the browser does from then on
  const slides = [1, 2].map((n) => ({ image_source: `pictures/banner-half/drill-${n}.svg` }));
  await shop.answer('STORE_GALLERY', { success: 1, result: { data: [{ carousel: { slides } }] } });
  await page.reload();
  await expectProportions(2);
  // The sum of the first reload is not looked at, since the new proportions are not known
  // beforehand. This second reload starts a new sum, which must stay 0.
  await page.reload();
  await expectProportions(2);
  await shop.rest();
  expect(await shifted()).toBe(0);
});

test('trelmont: a card fills the cart up to the limit; goods made in sizes lead to them', async ({ open }) => {
  // This product is of type Simple and still has sizes to choose from, so the type alone must not
  // decide between Select Options and Add to Cart.
  const sized = productOf('Trelmont', ({ type }) => type === 'Simple');
  const shop = await open('trelmont', '/', async (shop) => {
    await shop.storage.set({ cart: [elbows] });
    const data = [sized, { id: 7, name: 'Hemp', type: 'Simple', pricing: { raw: { price: 10 } } }];
    await shop.answer('GET_FEATURED_PRODUCTS', { success: 1, result: { data } });
  });
  const { page } = shop;
  const sizes = page.getByRole('link', { name: /^Select Options/ });
  await expect(sizes).toHaveAttribute('href', new RegExp(`product-details/${sized.id}$`));
  // This locator holds as long as the card has an Add to Cart button, which goes once the product
  // is in the cart. So the name is read while it still matches, and own finds the same card by its
  // heading.
  const card = page
    .locator('app-product-box-one')
    .filter({ has: page.getByRole('button', { name: 'Add to Cart' }) })
    .first();
  const name = await card.getByRole('heading').innerText();
  const own = page.locator('app-product-box-one').filter({ has: page.getByRole('heading', { name, exact: true }) });
  await shop.rest();
  // Opening the shop with a stored cart has sent it once already, and the count at the end builds
  // on this 1.
  expect(shop.requests('CART_KAFKA_UPSERT')).toHaveLength(1);
  // Eight elbows leave room for two: Add to Cart brings the cart to 9, More to 10, and the next
  // More is refused.
  await shop.storage.set({ max_cart_qty: '10' });

  await own.getByRole('button', { name: 'Add to Cart' }).click();
  await expect(badge(shop)).toHaveAccessibleName(/^Cart, 2 /);
  await own.getByRole('button', { name: `More: ${name}` }).click();
  await expect(own.locator('output')).toHaveText('Quantity 2');
  await own.getByRole('button', { name: `More: ${name}` }).click();
  await expect(page.getByText('Maximum allowed quantity is 10 only').first()).toBeVisible();
  await expect(own.locator('output')).toHaveText('Quantity 2');
  expect(await shop.storage.record('cart')).toMatchObject([
    { quantity: 8 },
    { quantity: 2, subcart: [name], subquantity: [2] },
  ]);
  await shop.rest();
  // One from opening, one for Add to Cart and one for the first More; the refused press sends
  // nothing.
  expect(shop.requests('CART_KAFKA_UPSERT')).toHaveLength(3);

  await own.getByRole('button', { name: `Less: ${name}` }).click();
  // The quantity goes from 2 to 1 to 0, and at 0 the line leaves the cart and the first button
  // comes back.
  await own.getByRole('button', { name: `Less: ${name}` }).click();
  await expect(own.getByRole('button', { name: 'Add to Cart' })).toBeVisible();
  await expect(badge(shop)).toHaveAccessibleName(/^Cart, 1 /);
});

test('the tab key leads past the products that are out of view', async ({ open }) => {
  const { page } = await open('yarrowin');
  const strip = page.getByRole('group', { name: 'Featured products' });
  await strip.locator('app-product-box-one').nth(2).getByRole('link').last().focus();
  await page.keyboard.press('Tab');
  // The third product is the last one in view, so the focus passes over the fourth and lands on
  // the button of the strip.
  await expect(strip.getByRole('button', { name: 'Previous' })).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(strip.locator('app-product-box-one').nth(2).getByRole('link').last()).toBeFocused();
});

/**
 * Four values that are no records, and an empty one. The listOf below puts them ahead of its data,
 * so the page must get past five useless entries before it meets a good one.
 */
const holes = [null, 7, 'text', [], {}];
/**
 * An object where text or a number belongs. Written into the page it would read [object Object],
 * which the test of broken records looks for.
 */
const odd = { not: 'text' };
const listOf = (...data: unknown[]) => ({ success: 1, result: { data: [...holes, ...data] } });

/**
 * Products 8 and 9 have an id but hardly a usable field. Product 7 is in order, and its heading
 * shows that the others have not stopped the list.
 */
const brokenProducts = listOf(
  { id: 8, name: 5, assets: 'none', pricing: null, categories: 3, brand: 'x', company_profile: 'x' },
  {
    id: 9,
    name: null,
    sku: odd,
    assets: [null, { image_source: odd }],
    pricing: { raw: { price: odd, price_range: [] } },
    categories: [null, { categories: odd }],
    brand: { name: odd },
    company_profile: { logo: odd, type_of_services: odd },
    contact_details: { mobile: odd, email: [], website: 5 },
  },
  { id: 7, name: 'super vexor oil', pricing: { raw: { price: 12 } } },
);
/**
 * The gallery itself comes second, after a null. Of its seven slides one has a usable picture, and
 * the test expects just one slide.
 */
const brokenGallery = [
  null,
  {
    logo: { logo_image_source: odd },
    carousel: {
      swap_period: odd,
      slides: [
        ...holes,
        { image_source: odd },
        { image_source: 'pictures/banner/mug-1.svg', heading: 'desktop', alt_text: odd, category: odd },
      ],
    },
    image_gallery: 'none',
    social: { media: holes },
  },
];
/**
 * Null, blank or not text: none of the three may become a tile, neither at the top nor among the
 * subcategories.
 */
const nameless = [{ name: null }, { name: ' ' }, { name: odd }];
const brokenCategories = listOf(
  ...nameless,
  { name: 'Taps', image: odd, subcategories: 'none' },
  {
    name: 'Pipes',
    subcategories: [...holes, ...nameless, { name: 'Drains', category_icon: odd }],
  },
);

// The expected tiles come partly from the answer and partly from the shop itself: Taps and Pipes
// are sent, All Categories and Fur Products are not. trelmont shows subcategories, hence Drains.
for (const [name, tiles] of [
  ['yarrowin', ['Taps', 'Pipes', 'All Categories']],
  ['umbrel', ['Taps', 'Pipes', 'Finished Leather', 'Leather & Synthetic Goods', 'Leather Footwear', 'Fur Products']],
  ['vindrakol', ['Taps', 'Pipes']],
  ['trelmont', ['Drains']],
  ['palvestro', []],
] as const) {
  test(`${name}: broken records and failed loads leave the rest of the home page standing`, async ({ open }) => {
    const { page } = await open(name, '/', async (shop) => {
      await shop.answer('GET_FEATURED_PRODUCTS', brokenProducts);
      await shop.answer('STORE_GALLERY', { success: 1, result: { data: brokenGallery } });
      await shop.answer('GET_ALLCATEGORIES', brokenCategories);
      for (const load of ['GET_NEW_ARRIVAL', 'GET_FILTER_PRODUCTS'] as const) await shop.fail(load, 500);
    });
    await expect(page.getByRole('heading', { name: /super vexor oil/i })).toBeAttached();
    // Eight products are sent; the five holes are dropped, and 8, 9 and 7 remain.
    await expect(page.locator('app-carousel article')).toHaveCount(3);
    await expect(page.locator('app-banner .slide')).toHaveCount(1);
    await expect(page.locator('app-banner img')).toBeVisible();
    // The empty list for palvestro demands that there is no tile at all. Runs of blanks count as
    // one in this comparison.
    await expect(page.locator('app-picture-tile')).toHaveText(tiles);
    // innerHTML includes the attributes, so a bad value in an alt or href is caught as well as one
    // in the text.
    expect(await page.locator('main').innerHTML()).not.toMatch(/\[object|undefined|NaN/);
  });
}

test('trelmont: no room stays held for categories and products that do not come', async ({ open }) => {
  const { page } = await open('trelmont', '/', async (shop) => {
    await shop.fail('GET_ALLCATEGORIES', 500);
    // The reply succeeds, but its data is an object instead of a list, so no products can come of
    // it.
    await shop.answer('GET_FEATURED_PRODUCTS', { success: 1, result: { data: odd } });
  });
  // The banner shows that the page has been drawn; before that, a count of 0 would prove nothing.
  await expect(page.locator('app-banner img').first()).toBeVisible();
  await expect(page.locator('main .waiting')).toHaveCount(0);
});

test('pelvandy: dots lead from slide to slide, and the banner stays where the customer has put it', async ({
  open,
}) => {
  const slides = [1, 2].map((n) => ({ image_source: `pictures/banner/mug-${n}.svg`, heading: 'desktop' }));
  const { page } = await open('pelvandy', '/', (shop) =>
    shop.answer('STORE_GALLERY', { success: 1, result: { data: [{ carousel: { slides, swap_period: 400 } }] } }),
  );
  const dot = (n: number) => page.locator('app-banner').getByRole('button', { name: `Slide ${n}` });
  // The banner has to move on by itself first. That proves the swapping is at work, so the later
  // standstill is due to the customer.
  await expect(dot(2)).toHaveAttribute('aria-current', 'true');
  await dot(1).press('Enter');
  await expect(dot(1)).toHaveAttribute('aria-current', 'true');
  // Focus on the dot might hold the banner for a while, so it is taken away. The 1200 ms are about
  // three periods of 400, and three swaps between two slides would end on slide 2.
  await dot(1).blur();
  await page.waitForTimeout(1200);
  await expect(dot(1)).toHaveAttribute('aria-current', 'true');
});

test('hestimor: the header on the banner shows cart and account @both', async ({ open }) => {
  const shop = await open('hestimor', '/', (shop) =>
    shop.storage.set({ cart: [elbows], UserId: '5', UserName: 'Asha' }),
  );
  const { page } = shop;
  await expect(badge(shop)).toHaveAccessibleName('Cart, 8 items');
  // The header offers either a Menu button or the shortened name, and both lead to the account.
  await page.getByRole('button', { name: 'Menu' }).or(page.getByText('Asha...')).click();
  await expect(page.getByRole('link', { name: 'My Account' })).toBeVisible();
});

test('hestimor: the account menu works where a pressed link gets no focus, as in Safari', async ({ open }) => {
  const { page } = await open('hestimor', '/', ({ storage }) => storage.set({ UserId: '5', UserName: 'Asha' }));
  const opener = page.locator('summary').filter({ hasText: 'Asha...' });
  const entry = page.getByRole('link', { name: 'My Order' });
  await opener.press('Enter');
  await expect(entry).toBeVisible();
  // With this listener a press gives the link no focus and drops the one there was. A menu that
  // closed on losing focus would be gone before the click on My Order arrives.
  await page.evaluate(() =>
    document.addEventListener('mousedown', (event) => {
      event.preventDefault();
      (document.activeElement as HTMLElement).blur();
    }),
  );
  // no click, which would open what the banner shows by then
  await page.locator('app-banner').dispatchEvent('pointerdown');
  await expect(entry).toBeHidden();
  await opener.press('Enter');
  await entry.click();
  await expect(page).toHaveURL(/my-orders/);
});

/**
 * Thirteen blanks are added and the list is cut back to 13, so the address has thirteen terms
 * however few are given. They go in as they are, so the caller encodes them: lists('',
 * 'KEY%20CHAINS') puts the category second.
 */
const lists = (...first: string[]) =>
  `#/productListing?${[...first, ...Array<string>(13).fill('')]
    .slice(0, 13)
    .map((terms) => `terms=${terms}`)
    .join('&')}&type=combine`;

// The place of a term counts: KEY CHAINS stands second, T-shirt and Yorrik Labs first. Halvrek and
// category open shorter addresses, each with a type of its own.
for (const [name, tile, url] of [
  ['yarrowin', 'Key Chains', lists('', 'KEY%20CHAINS')],
  ['yarrowin', 'All Categories', lists()],
  ['pomberlin', 'T-shirt', lists('T-shirt')],
  ['trombey', 'Halvrek', '#/productListing?terms=Halvrek&terms=Brand&type=searchresults'],
  ['quelmar', 'category', '#/productListing?terms=&type=last90days'],
  ['kestrune', 'Yorrik Labs', lists('Yorrik%20Labs')],
  ['umbrel', 'SHOP NOW', lists()],
]) {
  test(`${name}: ${tile} opens its listing`, async ({ open }) => {
    const { page } = await open(name);
    await page.locator('main').getByRole('button', { name: tile, exact: true }).click();
    await expect.poll(() => new URL(page.url()).hash).toBe(url);
  });
}
