/*
 * These tests meet the home pages of further shops with altered answers, delays and failures, and
 * check what a customer then sees and can reach. Much of the preparation sits in the function
 * given to open; some tests change an answer midway with shop.fail or shop.answer to see what
 * stays on the page. shop.rest stands before checks that could already pass before the new answer
 * has arrived. listOf builds answers, categoriesAskedFor reads the requests back, and listing
 * matches the address of a listing.
 */
import { tabTo } from '../../keyboard.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { slowFrames } from '../../slow-frames.ts';

/**
 * Here the total is a plain number, and a call without records gives an empty list with total 0.
 */
const listOf = (...data: unknown[]) => ({ success: 1, result: { data, total: data.length } });
/**
 * The category travels as a list in extras.find. String turns ['PP FLUTE BOARD'] into the bare
 * name and would join several with commas. The cast takes find for granted, so a request without
 * it makes this throw.
 */
const categoriesAskedFor = (shop: Shop) =>
  shop
    .requests('GET_FILTER_PRODUCTS')
    .map(({ extras }) => String((extras?.['find'] as { category: string[] }).category));
/**
 * The pattern has no start anchor, so any host may come before it, while the $ rules out anything
 * after the type. It wants thirteen terms: an empty one, the encoded category and eleven more
 * empty ones.
 */
const listing = (category = '') =>
  new RegExp(`#/productListing\\?terms=&terms=${encodeURIComponent(category)}(&terms=){11}&type=combine$`);

test('palvestro: switch the strip, add and step up to the limit @both', async ({ open }) => {
  // the catalogue sells everything by weight, and only goods without a choice go into the cart from the strip
  const plain = { product_type: 'Simple', type: 'Simple', variant: null };
  const shop = await open('palvestro', '/', (before) =>
    before.intercept(async ({ key, pass }) => {
      if (key !== 'GET_FILTER_PRODUCTS') return undefined;
      // pass() brings the reply to build on, so the list stays as it is except for two goods that
      // lose their variants.
      const reply = (await pass()) as { result: { data: { name: string }[] } };
      const data = reply.result.data.map((goods) =>
        ['Amaranth', 'Bottle Gourd'].includes(goods.name) ? { ...goods, ...plain } : goods,
      );
      return { reply: { ...reply, result: { ...reply.result, data } } };
    }),
  );
  const { page } = shop;
  const strip = page.locator('app-category-strip');
  // The filter goes by the text of the tile, so a card is still found after its button has changed
  // from Add to Cart to More.
  const card = (name: string) => strip.locator('app-product-tile').filter({ hasText: name });
  const [vegetables, fruits] = ['Vegetables', 'Fruits'].map((name) => strip.getByRole('button', { name, exact: true }));
  await expect(card('Amaranth')).toBeVisible();
  // Amaranth shows already, yet neither category counts as chosen until the customer presses one.
  await expect(strip.getByRole('button', { pressed: true })).toHaveCount(0);
  await strip.getByRole('button', { name: 'Next' }).click();

  await fruits.press('Enter');
  await expect(fruits).toHaveAttribute('aria-pressed', 'true');
  await expect(card('Amaranth')).toHaveCount(0);
  // Next had moved the strip on, and still the Alphonso card must be in full view after the
  // switch. It was not made plain above, so it offers Select Options instead of Add to Cart.
  await expect(card('Alphonso').getByRole('link', { name: 'Select Options' })).toBeInViewport({ ratio: 1 });

  await vegetables.click();
  // The limit changes while the page is open and must hold from the next press: Add to Cart makes
  // 1, the first More makes 2, and the second More is refused with the message.
  await shop.storage.set({ max_cart_qty: '2' });
  await card('Amaranth').getByRole('button', { name: 'Add to Cart' }).press('Enter');
  const more = card('Amaranth').getByRole('button', { name: /^More/ });
  await more.press('Enter');
  await expect(card('Amaranth').locator('output')).toHaveText('Quantity 2');
  await more.press('Enter');
  await expect(page.getByText('Maximum allowed quantity is 2 only').first()).toBeInViewport();
  // The limit is for the cart as a whole: two Amaranth leave no room for even one Bottle Gourd.
  await card('Bottle Gourd').getByRole('button', { name: 'Add to Cart' }).press('Enter');
  await shop.rest();
  await expect(page.getByText('Maximum allowed quantity is 2 only').first()).toBeInViewport();
  // toMatchObject compares the length of the list as well, so this also proves that no Bottle
  // Gourd got in. Two at 18 each make the 36.
  expect(await shop.storage.record('cart')).toMatchObject([{ product_name: 'Amaranth', quantity: 2, sub_total: 36 }]);

  await shop.fail('GET_FILTER_PRODUCTS', 500);
  await fruits.click();
  // Amaranth is on the page already, so without this wait the next check would pass before the
  // failed load had any effect.
  await shop.rest();
  await expect(card('Amaranth')).toBeVisible();
  // An empty list is not a failure: a failed load leaves the vegetables up, this one brings the
  // message.
  await shop.answer('GET_FILTER_PRODUCTS', listOf());
  await fruits.click();
  await expect(strip.getByRole('heading', { name: 'Sorry No Data Found' })).toBeVisible();
});

for (const [name, words] of [
  ['wendalis', 'Indoor Plants'],
  ['tovrin', '100% Job assured'],
  ['marvoltcosmetics', 'Hair Care Products'],
  ['dunmerrow', 'WELCOME TO THE WORLD OF WELDING SOLUTIONS'],
  ['hestimor', 'Login'],
] as const) {
  test(`${name}: words on a picture can be read, however dark that is`, async ({ open }) => {
    // A plain black drawing replaces whatever is requested under /pictures/, the hardest case for
    // words laid over a picture.
    const { page } = await open(name, '/', ({ page }) =>
      page.context().route(/\/pictures\//, (route) =>
        route.fulfill({
          contentType: 'image/svg+xml',
          body: '<svg xmlns="http://www.w3.org/2000/svg" width="1600" height="800"><path d="M0 0h1600v800H0z"/></svg>',
        }),
      ),
    );
    const place = page.locator('main').getByText(words, { exact: true }).first();
    await place.scrollIntoViewIfNeeded();
    // The screenshot is measured in a page of its own, so measuring changes nothing on the shop's
    // page.
    const blank = await page.context().newPage();
    const dark = async () =>
      blank.evaluate(
        async (png) => {
          const picture = Object.assign(new Image(), { src: `data:image/png;base64,${png}` });
          await picture.decode();
          const { width, height } = picture;
          const sheet = new OffscreenCanvas(width, height).getContext('2d');
          sheet?.drawImage(picture, 0, 0);
          // Without a drawing context there are no pixels and the share is 0, which the lower
          // bound at the end rejects.
          const pixels = sheet?.getImageData(0, 0, width, height).data ?? [];
          // Four numbers make a pixel, and index 1 of each four is green, used here as the measure
          // of brightness. In a shot of 200 by 50, 2500 pixels with green below 128 give 2500 /
          // 10000 = 0.25.
          return [...pixels].filter((value, at) => at % 4 === 1 && value < 128).length / (width * height);
        },
        (await place.screenshot()).toString('base64'),
      );
    // the letters themselves
    await expect.poll(dark).toBeLessThan(0.4);
    // Both bounds are needed. A share of 0.4 or more means the black picture shows behind the
    // words; 0.01 or less means there is next to nothing dark, so the letters cannot be seen
    // either.
    expect(await dark()).toBeGreaterThan(0.01);
  });
}

test('hestimor: the banner has the picture for the shape of the window', async ({ open }) => {
  const { page } = await open('hestimor', '/', async ({ page }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    // Taller than wide, which asks for banner-tall; the 640 by 360 further down is wide and must
    // switch the same img to banner-large.
    await page.setViewportSize({ width: 768, height: 1024 });
  });
  const first = page.locator('app-banner img').first();
  await expect(first).toHaveAttribute('src', /banner-tall/);
  await expect(page.getByRole('link', { name: 'Login' })).toBeVisible();
  await page.setViewportSize({ width: 640, height: 360 });
  await expect(first).toHaveAttribute('src', /banner-large/);
  // The banner is as high as the window, hence the 360 set above. It is polled because the layout
  // follows the resize with a delay.
  await expect.poll(async () => (await first.boundingBox())?.height).toBe(360);
});

test('yestrum: reach the gallery, switch tabs, open a range', async ({ open }) => {
  // Starting in the cart means that Gallery has to change the page first and then reach a section
  // whose products come 400 ms late.
  const shop = await open('yestrum', '/cart', (shop) => shop.delay('GET_FILTER_PRODUCTS', 400));
  const { page } = shop;
  // The word may also stand in a menu that is closed, so hidden matches are left out before the
  // first is taken.
  await page.locator('app-root').getByText('Gallery').filter({ visible: true }).first().click();
  const cards = page.getByRole('tabpanel').locator('app-product-tile');
  await expect(cards).toHaveCount(8);
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeInViewport();
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeFocused();
  await expect(cards.filter({ hasText: 'Cosmetics Insert' })).toContainText('Price will be provided on Enquiry');

  // beside the label
  await page.getByRole('tab', { name: 'PP Flute Board' }).click({ position: { x: 3, y: 3 } });
  await expect(cards.first()).toContainText('Flute Board');
  // The click has left the focus on its tab, so the arrow key moves on to the next one and loads
  // it.
  await page.keyboard.press('ArrowRight');
  await expect(cards.first()).toContainText('Foldable Crate');
  await shop.fail('GET_FILTER_PRODUCTS', 500);
  await page.keyboard.press('End');
  await shop.rest();
  await expect(cards.first()).toContainText('Foldable Crate');
  // The request that failed is counted too, so the last three are the click, the arrow key and
  // End, in that order.
  expect(categoriesAskedFor(shop).slice(-3)).toEqual(['PP FLUTE BOARD', 'FOLDABLE CRATE', 'FOOD CONTAINER']);
  await shop.expectAccessible();

  await page.getByRole('button', { name: 'ENQUIRY NOW: PP Flute Board' }).click();
  await expect(page).toHaveURL(listing('PP FLUTE BOARD'));
});

test('yestrum: the menu closes and leaves the focus at the gallery @phone', async ({ open }) => {
  const shop = await open('yestrum');
  const { page } = shop;
  await page.getByRole('button', { name: /menu/i }).first().press('Enter');
  await page.getByRole('dialog').getByRole('button', { name: 'Gallery' }).press('Enter');
  // The focus must end at the heading, not back on the button that opened the dialog.
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeInViewport();
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeFocused();
});

test('yestrum: "Gallery" pressed early leads there all the same, and holds nobody who scrolls on', async ({ open }) => {
  const { page } = await open('yestrum', '/', async (shop) => {
    await slowFrames(shop);
    // The products come long after the press, so the page still grows when the customer is already
    // at the heading.
    await shop.delay('GET_FILTER_PRODUCTS', 1500);
  });
  const gallery = page.getByRole('heading', { name: 'Gallery' });
  await page.locator('app-root').getByText('Gallery').filter({ visible: true }).first().click();
  await expect(gallery).toBeFocused();
  await expect(gallery).toBeInViewport();
  // The wheel acts on what lies under the pointer, so the mouse has to be over the page first.
  await page.mouse.move(600, 500);
  await page.mouse.wheel(0, -2000);
  await expect(gallery).not.toBeInViewport();
  // Eight tiles mean that the late answer has been drawn. The check is repeated after that, since
  // this is when the page could pull the customer back to the heading.
  await expect(page.getByRole('tabpanel').locator('app-product-tile')).toHaveCount(8);
  await expect(gallery).not.toBeInViewport();
});

test('pelvandy: the footer comes below the whole page, however early the customer scrolls down @phone', async ({
  open,
}) => {
  const shop = await open('pelvandy', '/', slowFrames);
  const footer = shop.page.locator('footer');
  const scroll = () => shop.page.evaluate(() => scrollTo(0, document.body.scrollHeight));
  // This is the place in the document, not in the window: a footer 300 pixels down the window at
  // scrollY 2500 gives 2800. Scrolling leaves the sum as it is, so a change means that the content
  // above has grown or shrunk.
  const top = () => footer.evaluate((element) => Math.round(element.getBoundingClientRect().top + scrollY));
  // Scrolls down again every 100 ms until the footer exists, so its place is taken soon after it
  // first appears.
  await expect(async () => {
    await scroll();
    expect(await footer.count()).toBe(1);
  }).toPass({ intervals: [100] });
  const before = await top();
  await shop.rest();
  expect(await top()).toBe(before);
});

test('wendalis: sign up for the newsletter and open a best seller @phone', async ({ open }) => {
  const shop = await open('wendalis');
  const { page } = shop;
  const signUp = page.locator('app-newsletter-sign-up');
  await signUp.getByRole('button', { name: 'SUBSCRIBE' }).click();
  await expect(signUp).toContainText('Email Id is required.');
  // Checked while the error message is on display, a state the page does not have when it opens.
  await shop.expectAccessible();
  await signUp.getByRole('textbox').fill('fern@example.org');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Subscribed Succesfully!').first()).toBeInViewport();

  await expect(page.getByRole('group', { name: 'Hot deals' })).toBeVisible();
  const monstera = page.locator('app-plant-tile').filter({ hasText: 'Monstera' }).first();
  await expect(monstera).toContainText('₹540.00 instead of ₹860.00');
  // The Monstera tile leads nowhere, whereas the Philodendron below is a link.
  await expect(monstera.locator('a')).toHaveCount(0);
  await page.getByRole('link', { name: 'Philodendron Broken Heart' }).first().click();
  await expect(page).toHaveURL(/#\/product-details\/10$/);
});

test('sorrelbystore: each row shows the first new arrivals, with such prices as they have', async ({ open }) => {
  // The records go through the kinds of price: with a former price, without one, no pricing at
  // all, then empty ones. raw && { raw } leaves the third pricing null, while {} becomes { raw: {}
  // }.
  const books = [{ price: 250, msrp: 300 }, { price: 1299.5, msrp: null }, null, {}, {}, {}].map((raw, id) => ({
    id: id + 1,
    name: 'Book',
    sku: `B-${id + 1}`,
    pricing: raw && { raw },
  }));
  const shop = await open('sorrelbystore', '/', (shop) => shop.answer('GET_NEW_ARRIVAL', listOf(null, ...books)));
  const { page } = shop;
  const cards = page.locator('app-product-tile').filter({ visible: true });
  await expect(cards).toHaveCount(15);
  // Fifteen cards stand in rows of five, so index 5 opens the second row and shows B-1 again. The
  // null sent ahead of the books has taken no place.
  await expect(cards.nth(5)).toHaveText(/^B-1\s*Book\s*₹250.00\s*instead of ₹300.00\s*Purchase\s*$/);
  await expect(cards.nth(6)).toHaveText(/Book\s*₹1299.50\s*Purchase/);
  // Book 3 has no pricing, so the word Enquiry stands where the price would be.
  await expect(cards.nth(7)).toHaveText(/Book\s*Enquiry\s*Purchase/);
  await page.setViewportSize({ width: 600, height: 800 });
  await expect(cards).toHaveCount(12);
  await shop.expectAccessible();
  await page.getByRole('button', { name: 'See all: English' }).click();
  await expect(page).toHaveURL(listing());
});

test('trelmont: a range of the pipe maker opens under its stored name', async ({ open }) => {
  const shop = await open('trelmont');
  // The tile says Pvc Pipes while the address needs PVC Pipes, so the shown words cannot simply be
  // passed on.
  const tile = shop.page.locator('app-pipe-brand').getByRole('button', { name: 'Pvc Pipes', exact: true });
  await tabTo(tile);
  await shop.page.keyboard.press('Enter');
  await expect(shop.page).toHaveURL(listing('PVC Pipes'));
});

test('dristafel: three voices a product, with its stars; no seals to buy without a total', async ({ open }) => {
  const shop = await open('dristafel', '/', (shop) =>
    shop.answer('GET_FILTER_PRODUCTS', listOf({ id: 1, reviews: { average: 4.5 } }, { id: 2 })),
  );
  const { page } = shop;
  const voices = page.locator('app-testimonials figure');
  await voices.first().scrollIntoViewIfNeeded();
  await expect(voices).toHaveCount(6);
  // Index 2 is the last voice of the first product, index 3 the first of the second, which has no
  // reviews and so gets 0%. The blank in / 0%/ keeps that pattern from matching 80%.
  await expect(voices.nth(2).locator('app-stars span')).toHaveAttribute('style', /80%/);
  await expect(voices.nth(3).locator('app-stars span')).toHaveAttribute('style', / 0%/);
  await expect(voices.nth(4)).toContainText('Thursday May 4 2023');
  await expect(page.getByRole('link', { name: /^BUY NOW/ }).first()).toBeVisible();
  await shop.expectAccessible();

  await shop.fail('GET_FILTER_PRODUCTS', 500);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Shop By Seals' })).toBeVisible();
  // Tiles are also absent while a load is under way, so the count of 0 means something only once
  // the failed load is over.
  await shop.rest();
  await expect(page.locator('main').locator('app-product-tile, figure')).toHaveCount(0);
});
