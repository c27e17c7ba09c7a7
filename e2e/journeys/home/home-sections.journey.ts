/*
 * Playwright drives the home pages of several shops here and presses their cards, tiles and strips
 * to see where they lead. A test gets its page from open, often with a prepared answer or failure
 * for one load; listing and found build the expected address and the shape of the answer. follow
 * goes out and comes back, so several controls can be tried in a row on one page. Other tests look
 * at strips and tiles: how many are drawn, what can be reached and where movement ends.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../../shop.ts';
import { expectNoSidewaysScrolling } from '../../sideways.ts';

/**
 * The address holds thirteen terms: an empty one, the category, then eleven more empty ones. The
 * category is percent-encoded, so listing('Travel Care') has terms=Travel%20Care in second place,
 * and listing() leaves all thirteen empty.
 */
const listing = (category = '') =>
  `#/productListing?terms=&terms=${encodeURIComponent(category)}${'&terms='.repeat(11)}&type=combine`;

/**
 * The total is an object with a value, so 300 records give total: { value: 300 }.
 */
const found = (data: unknown[]) => ({ success: 1, result: { data, total: { value: data.length } } });

/** Presses a control of the home page with the keyboard, sees where it leads, and comes back. */
async function follow(page: Page, role: 'button' | 'link', name: string, url: string): Promise<void> {
  // The name must match in full; where several controls share it, the first is taken.
  await page.locator('app-home-two').getByRole(role, { name, exact: true }).first().press('Enter');
  // The route changes some time after the key press, so the hash is polled. It is compared as
  // text, including the order and number of the terms.
  await expect.poll(() => new URL(page.url()).hash).toBe(url);
  await page.goBack();
  // The next call looks for its control inside app-home-two, so the home page has to be back
  // before this one returns.
  await expect(page.locator('app-home-two')).toBeAttached();
}

test('tovrin: a course opens from its card, and the reviewers turn @both', async ({ open }) => {
  const { page } = await open('tovrin');
  await follow(page, 'link', 'View Details: Certificate Program in Soft Skills', '#/product-details/21');
  await follow(page, 'button', 'All courses', listing());

  const reviewers = page.locator('app-tovrin-reviewers');
  await reviewers.getByRole('button', { name: 'Next' }).press('Enter');
  // toBeInViewport looks at the window. Without this scroll Imran Qureshi could count as out of
  // view merely because the whole section is.
  await reviewers.evaluate((section) => section.scrollIntoView());
  await expect(reviewers.getByText('Amrita Ghosh')).toBeInViewport();
  await expect(reviewers.getByText('Imran Qureshi')).not.toBeInViewport();

  await page
    .locator('app-tovrin-courses')
    .getByRole('link', { name: /^View Details/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: /IT Infrastructure Management Services/i }).first()).toBeVisible();
  await expect(page).toHaveURL(/#\/product-details\/13$/);
});

test('pelvandy: ages, advertisements and photographs lead to the goods', async ({ open }) => {
  const { page } = await open('pelvandy');
  await follow(page, 'button', 'INFANT 0 TO 24 MONTHS', listing('INFANTS'));
  await follow(page, 'button', 'SHOP NOW: GIRLS', listing('GIRLS'));
  await follow(page, 'button', 'Check it out!!!', listing());
  await follow(page, 'link', 'Play Dungarees', '#/product-details/542');
});

test('marvolt cosmetics: panels and tiles open their category, a product its own kind of URL', async ({ open }) => {
  const { page } = await open('marvoltcosmetics', '/', (shop) =>
    shop.answer('GET_FEATURED_PRODUCTS', found([{ id: 3, name: 'Balm' }])),
  );
  // One product is sent and two headings are found, so the page shows it in two places.
  await expect(page.getByRole('heading', { name: 'Balm' })).toHaveCount(2);
  await follow(page, 'link', 'Balm', '#/product-details?url=Products&id=3');
  await follow(page, 'button', 'Shop Now: Travel Care', listing('Travel Care'));
  await follow(page, 'button', 'Sports Care', listing('Sports Care'));
});

test('harrowind: long strips draw the cards that are near, and stars where products have them', async ({ open }) => {
  const papers = Array.from({ length: 300 }, (_, at) => ({ id: at + 1, name: `Paper ${at + 1}` }));
  // Paper 1 alone gets an average, so the stars counted further down can be traced to one product.
  const { page } = await open('harrowind', '/', (shop) =>
    shop.answer('GET_FILTER_PRODUCTS', found([{ ...papers[0], reviews: { average: 3.5 } }, ...papers.slice(1)])),
  );
  const [tiles, voices] = [page.locator('app-product-tile'), page.locator('app-testimonials figure')];
  // Few cards are drawn while a strip is away from the view: 3 of 300 here, then 15 once focus or
  // scrolling brings it near.
  await expect(tiles).toHaveCount(3);
  await expect(voices).toHaveCount(3);
  await page.getByRole('link', { name: 'BUY NOW: Paper 1', exact: true }).focus();
  await expect(tiles).toHaveCount(15);
  await voices.first().scrollIntoViewIfNeeded();
  await expect(voices).toHaveCount(15);
  // Three of the fifteen voices carry 3.5 stars, those of Paper 1; the other twelve must not get
  // such an image.
  await expect(voices.getByRole('img', { name: '3.5 of 5 stars' })).toHaveCount(3);
  await follow(page, 'link', 'BUY NOW: Paper 2', '#/product-details/2');
});

test('yarrowin: of 300 featured products the first show at once, and no other is out of reach @both', async ({
  open,
}) => {
  const gifts = Array.from({ length: 300 }, (_, at) => ({ id: at + 1, name: `Gift ${at + 1}` }));
  const { page } = await open('yarrowin', '/', (shop) => shop.answer('GET_FEATURED_PRODUCTS', found(gifts)));
  const strip = page.getByRole('group', { name: 'Featured products' });
  // Without exact, Gift 1 would also match Gift 10, Gift 100 and others that contain it.
  const gift = (n: number) => strip.getByRole('link', { name: `Gift ${n}`, exact: true });
  await expect(gift(1)).toBeVisible();
  await gift(1).scrollIntoViewIfNeeded();
  // a screen reader scrolls to what it reads
  for (const n of [12, 21, 30]) {
    // block settles the vertical place. Sideways the browser moves just as far as it needs to show
    // the link, and that is what brings the strip to gifts 12, 21 and 30.
    await gift(n).evaluate((link) => link.scrollIntoView({ block: 'center' }));
    await expect(gift(n)).toBeInViewport({ ratio: 1 });
  }
  // Fewer than 60 of the 300 articles may exist even after this walk, so scrolling must not end
  // with the whole list drawn.
  expect(await strip.locator('article').count()).toBeLessThan(60);
  await strip.getByRole('button', { name: 'Next' }).click();
  await gift(31).click();
  await expect(page).toHaveURL(/#\/product-details\/31$/);
  await page.goBack();
  // it goes round
  await strip.getByRole('button', { name: 'Previous' }).click();
  // Previous leads from the start of the strip to the last of the 300. The ratio of 0.9 lets a
  // sliver of the link be cut off.
  await expect(gift(300)).toBeInViewport({ ratio: 0.9 });
});

test('dunmerrow: without a catalogue the welcome has no products; a dot chooses its slide', async ({ open }) => {
  const { page } = await open('dunmerrow', '/', (shop) => shop.fail('GET_FILTER_PRODUCTS', 500));
  // A count of 0 would pass at once on a page that is not drawn yet, so a heading is awaited
  // first.
  await expect(page.getByRole('group', { name: 'Featured products' }).getByRole('heading').first()).toBeVisible();
  await expect(page.locator('app-dunmerrow-welcome app-product-strip')).toHaveCount(0);
  await page.locator('#myCarousel').getByRole('button', { name: 'Slide 2' }).click();
  await expect(page.locator('#myCarousel').getByAltText('Second slide')).toBeInViewport();
});

test('umbrel: a tile sends the name of its category with both blanks', async ({ open }) => {
  const { page } = await open('umbrel');
  await page
    .locator('app-umbrel-showcase')
    .getByRole('button', { name: /Synthetic/ })
    .click();
  // Both blanks become %20%20, so a tile that tidied the name to one blank would fail here.
  await expect.poll(() => new URL(page.url()).hash).toBe(listing('Leather & Synthetic  Goods'));
  await expect(page.getByText(/Lakeview Synthetics/i).first()).toBeVisible();
});

test('umbrel: the tiles of eighty categories keep their size and the window its width @both', async ({ open }) => {
  const data = Array.from({ length: 80 }, (_, index) => ({ name: `Home Entertainment ${index + 1}` }));
  const shop = await open('umbrel', '/', (shop) =>
    shop.answer('GET_ALLCATEGORIES', { success: 1, status_code: 200, result: { data } }),
  );
  const tiles = shop.page.locator('app-umbrel-categories app-picture-tile');
  await expect(tiles).toHaveCount(80);
  // boundingBox gives null for a tile that is not visible; the width is then undefined and the
  // comparison fails.
  expect((await tiles.last().boundingBox())?.width).toBeGreaterThan(90);
  await expectNoSidewaysScrolling(shop);
});

test('salvinth: a row without products goes, and the others stay', async ({ open }) => {
  const { page } = await open('salvinth', '/', (shop) => shop.fail('GET_NEW_ARRIVAL', 500));
  // Given a list, toHaveText checks number and order too, so exactly these two rows must be left.
  await expect(page.locator('app-salvinth-row h2')).toHaveText(['Stand - up Pouch', 'Disposable Cutlery']);
  await page.getByRole('group', { name: 'Disposable Cutlery' }).getByRole('link').first().press('Enter');
  await expect(page).toHaveURL(/#\/product-details\/\d+$/);
});

test('a strip moves by whole slides, and not at all when they are all in view', async ({ open }) => {
  const { page } = await open('salvinth');
  const voices = page.getByRole('group', { name: 'What customers say' });
  await voices.scrollIntoViewIfNeeded();
  const next = voices.getByRole('button', { name: 'Next' });
  await expect(voices.locator('figure')).toHaveCount(3);
  // All three voices fit the window at first, so there is no Next button at all; at 700 pixels
  // they no longer fit and it appears.
  await expect(next).toHaveCount(0);
  await page.setViewportSize({ width: 700, height: 800 });
  await expect(next).toHaveAttribute('aria-disabled', 'false');
  // it goes round
  await next.press('Enter');
  await expect(next).toHaveAttribute('aria-disabled', 'false');

  // one that does not
  await page.setViewportSize({ width: 1280, height: 800 });
  const { page: other } = await open('ostrevy');
  const dishes = other.getByRole('group', { name: 'Featured products' });
  await dishes.scrollIntoViewIfNeeded();
  const on = dishes.getByRole('button', { name: 'Next' });
  // This ends because the strip stops at its last slide. On one that goes round, Next is never
  // disabled and the loop would run until the test times out.
  while ((await on.getAttribute('aria-disabled')) !== 'true') await on.press('Enter');
  const edges = (element: Element) => [element.getBoundingClientRect().left, element.getBoundingClientRect().right];
  const [from, to] = await dishes.locator('.carousel-frame').evaluate(edges);
  const slides = dishes.locator('.carousel-strip > *');
  // The strip may still be sliding after the last press, so the slides are measured anew at every
  // poll. The larger distance counts: with the fourth slide from the end 0.4 pixels off the left
  // edge and the last one 0.2 off the right, the result is 0.4 and passes.
  const offEdges = async () =>
    Math.max(
      Math.abs((await slides.nth(-4).evaluate(edges))[0] - from),
      Math.abs((await slides.last().evaluate(edges))[1] - to),
    );
  await expect.poll(offEdges).toBeLessThan(1);
});
