/*
 * Checks what a visitor gets before the app's main script has run: the first slide of the banner,
 * the preloaded scripts, the early requests and the first pictures. The journeys share one
 * pattern: visit a shop, leave for a blank page, hold back the main script, open the page and look
 * at it, then release the script and compare. The hold has to be in place before the page is
 * opened, and the early state has to be read before the release, since the app then takes over.
 */
import { shopNames, shopSettings } from '../../../tools/shop-page.mjs';
import { holdPhone } from '../../screen-edges.ts';
import { expect, test, type Shop } from '../../shop.ts';

/** Keeps the app from starting until the returned function is called. */
async function holdApp({ page }: Shop): Promise<() => void> {
  // A promise runs its executor at once, so by the time of the return this already holds the real
  // resolve and not the empty function.
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  // Each call adds a handler to the same page. Playwright asks the newest one first, and
  // `continue` passes the request on to no older one, so a later hold works even though earlier
  // ones were released.
  await page.route(/\/main-.*\.js$/, async (route) => {
    await released;
    await route.continue();
  });
  return release;
}

async function phone({ page }: Shop): Promise<void> {
  await page.setViewportSize({ width: 390, height: 844 });
  // or the banner would go on to its next slide
  await page.emulateMedia({ reducedMotion: 'reduce' });
}

/** Opens the home page anew: its first slide has to show before the app, in the place where the banner then shows it. */
async function expectSlideInPlace(shop: Shop, what: string): Promise<void> {
  const { page } = shop;
  // Leaving for a blank page ends the running app, so that all that is measured below belongs to
  // the new visit.
  await page.goto('about:blank');
  const release = await holdApp(shop);
  // Waiting for the load event would never end here: it needs the main script, which is held until
  // the release below.
  await page.goto(shop.origin, { waitUntil: 'commit' });
  const early = page.locator('#first-slide');
  await expect(early, what).toBeVisible();
  // Source and box are read now because the early picture is gone after the release.
  const [src, place] = [await early.getAttribute('src'), await early.boundingBox()];

  release();
  await expect(early, what).toHaveCount(0);
  const slide = page.locator('app-banner img').first();
  await expect(slide, what).toHaveAttribute('src', src ?? '');
  const final = await slide.boundingBox();
  // With a precision of 0 a side may differ by less than half a pixel. A missing box gives NaN,
  // which is close to nothing and so fails. The soft check reports all four sides rather than the
  // first wrong one.
  for (const side of ['x', 'y', 'width', 'height'] as const)
    expect.soft(final?.[side], `${what}: ${side}`).toBeCloseTo(place?.[side] ?? NaN, 0);
}

for (const name of await shopNames()) {
  if (!(await shopSettings(name)).firstSlide) continue;
  test(`${name}: on a phone the first slide shows before the app, where the banner then shows it @production`, async ({
    open,
  }) => {
    // a page without a banner, so that only the settings know its place
    const shop = await open(name, '/FAQs', phone);
    await expectSlideInPlace(shop, name);
    await shop.page.close();
  });
}

test('after a visit the first slide stands below the promotion message of today @production', async ({ open }) => {
  test.slow();
  // The place from the settings is the yardstick for the whole journey. Were it missing, NaN would
  // fail the comparisons instead of letting them pass.
  const usual = (await shopSettings('elstoven')).firstSlide?.top ?? NaN;
  const shop = await open('elstoven', '/FAQs', phone);
  const { page } = shop;
  const top = async () => (await page.locator('app-banner img').first().boundingBox())?.y;
  const announce = (eligible_banner_message: string) =>
    shop.answer('PROMOTIONS_BANNER', { success: 1, status_code: 200, result: { data: [{ eligible_banner_message }] } });

  // With an empty message the banner stands higher than the settings say, with a long one lower.
  // Only a place remembered from the last visit can therefore be right in both cases.
  await announce('');
  await shop.go('/');
  await expect.poll(top).toBeLessThan(usual);
  await expectSlideInPlace(shop, 'no message');

  await announce('Free delivery of every order that reaches us before noon. '.repeat(3));
  // The new answer serves only requests still to come, so the page has to ask again.
  await page.reload();
  await expect.poll(top).toBeGreaterThan(usual);
  await expectSlideInPlace(shop, 'a long message');

  // it is back at the next visit
  await page.getByRole('button', { name: 'Close the promotion' }).click();
  await expect.poll(top).toBeLessThan(usual);
  await expectSlideInPlace(shop, 'a closed message');

  // None of these stored places may be used on a screen 390 wide: one lies far down, one carries a
  // further style declaration, one begins with another width. The slide has to fall back to the
  // place from the settings.
  for (const place of ['390 9999', '390 0; height: 9px', '700 20']) {
    // a running home page would put it right
    await shop.go('/FAQs');
    await expect(page.locator('app-banner')).toHaveCount(0);
    await shop.storage.set({ bannerPlace: place });
    await page.goto('about:blank');
    const release = await holdApp(shop);
    await page.goto(shop.origin, { waitUntil: 'commit' });
    await expect(page.locator('#first-slide')).toBeVisible();
    expect((await page.locator('#first-slide').boundingBox())?.y, place).toBe(usual);
    release();
    await expect(page.locator('#first-slide')).toHaveCount(0);
  }

  // Two visits are needed: the first starts from a place remembered while nothing was covered, the
  // second from the one that the first has left behind.
  await holdPhone(shop, 'upright');
  await expectSlideInPlace(shop, "below the phone's clock, which covered nothing at the last visit");
  await expectSlideInPlace(shop, "below the phone's clock");
});

/**
 * `asks` pairs a request with the number of times it has to leave; the home page has none to
 * count.
 */
const firstPages = [
  { url: '/', shows: 'app-banner img' },
  { url: '/productListing?terms=&terms=&type=combine', shows: 'main li img', asks: ['GET_FILTER_PRODUCTS', 1] },
  { url: '/product-details/1001', shows: 'main h1', asks: ['PRODUCT_DETAILS', 2] },
  { url: '/cart', shows: 'app-cart-page', asks: ['RELATEDPRODUCT_API', 1] },
] as const;

for (const name of ['salvinth', 'moribel']) {
  test(`${name}: a first page's scripts and request leave before the app, and only once @production`, async ({
    open,
  }) => {
    for (const first of firstPages) {
      const shop = await open(name, '/about-us');
      const { page } = shop;
      await shop.rest();
      const startUps = () => shop.requests('STORE_SETTING_GET_ALL').length;
      await page.goto('about:blank');
      const release = await holdApp(shop);
      await page.goto(`${shop.origin}/#${first.url}`, { waitUntil: 'commit' });
      await page.locator('link[rel=modulepreload]').first().waitFor({ state: 'attached' });
      // This counts from the opening of the shop, so the visit to `/about-us` must not make any of
      // these requests itself.
      const asked = () => ('asks' in first ? shop.requests(first.asks[0]).length : 0);
      const times = 'asks' in first ? first.asks[1] : 0;
      await expect.poll(asked).toBe(times);

      // the page must open with the scripts that have left by now
      const named = await page
        .locator('link[rel=modulepreload]')
        .evaluateAll((links: HTMLLinkElement[]) => links.map(({ href }) => href));
      // A script that was not preloaded gets no answer at all, so a page that needs one never
      // shows. The main script is left out because this newer handler would otherwise take it from
      // the hold.
      await page.route(
        ({ href }) => href.endsWith('.js') && !href.includes('/main-') && !named.includes(href),
        () => undefined,
      );
      release();
      await expect(page.locator(first.shows).first(), first.url).toBeVisible();
      await expect(page.getByRole('banner')).toBeVisible();
      // The count is the same as before the release: the app has used the early answers and has
      // not asked again.
      expect(asked(), first.url).toBe(times);
      await expect.poll(startUps, 'once for each of the two visits').toBe(2);
      await page.close();
    }
  });
}

test('the first slide does not come after the URL has left the home page @production', async ({ open }) => {
  const shop = await open('yarrowin', '/about-us', ({ page }) => page.setViewportSize({ width: 390, height: 844 }));
  const { page } = shop;
  await page.goto('about:blank');
  const release = await holdApp(shop);
  await shop.delay('STORE_GALLERY', 1000);
  await page.goto(shop.origin, { waitUntil: 'commit' });
  await page.locator('app-root').waitFor({ state: 'attached' });
  // The URL changes while the gallery is still on its way. `evaluate` waits for the promise it
  // returns, so the answer is in before the app starts.
  await page.evaluate(() => {
    location.hash = '/cart';
    return (window as { storeGallery?: Promise<unknown> }).storeGallery;
  });
  release();
  await expect(page.locator('app-cart-page')).toBeVisible();
  await expect(page.locator('#first-slide')).toHaveCount(0);
});

test('a reloaded listing is asked for once, with what its filter started from @production', async ({ open }) => {
  const shop = await open('salvinth', '/productListing?terms=&terms=&type=combine');
  const { page } = shop;
  await expect(page.locator('main li img').first()).toBeVisible();
  await shop.rest();
  const before = shop.requests('GET_FILTER_PRODUCTS').length;
  // The browser keeps the state of a history entry over a reload, so the filter can start from it
  // although the URL does not mention it.
  await page.evaluate(() => history.replaceState({ ...(history.state as object), origin: { latest: true } }, ''));
  await page.reload();
  await expect(page.locator('main li img').first()).toBeVisible();
  await shop.rest();
  const listings = shop.requests('GET_FILTER_PRODUCTS').slice(before);
  // An array has to match in length too, so a second request after the reload fails here.
  expect(listings).toMatchObject([{ extras: { find: { last90days: true } } }]);
});

const withPictures = [
  ['kestrune', '/productListing?terms=&type=combine', 4],
  // these two show a variant's picture
  ['vospery', '/productListing?terms=&type=combine', 4],
  ['dunmerrow', '/product-details/1001', 1],
] as const;

for (const [name, url, count] of withPictures) {
  test(`${name} ${url}: the first pictures leave when the scripts are in, once, and the page shows them @production`, async ({
    open,
  }) => {
    const shop = await open(name, '/about-us');
    const { page } = shop;
    await page.goto('about:blank');
    const asked: string[] = [];
    await page.route(/:9518\/pictures\/(?!logo)/, (route) => {
      asked.push(route.request().url());
      return route.continue();
    });
    let release = () => {};
    const released = new Promise<void>((resolve) => (release = resolve));
    // An empty script stands in for the app, so the pictures asked for in this visit can only come
    // from the page itself.
    const withoutApp = /\/main-.*\.js$/;
    await page.route(withoutApp, async (route) => {
      await released;
      await route.fulfill({ contentType: 'text/javascript', body: '' });
    });
    await page.goto(`${shop.origin}/#${url}`, { waitUntil: 'commit' });
    await page.locator('link[rel=modulepreload]').nth(1).waitFor({ state: 'attached' });
    const named = await page.evaluate(async () => {
      const comes = await (window as { pictureComes?: Promise<boolean> }).pictureComes;
      // The 200 ms give pictures that leave too early the time to be noticed.
      return new Promise((moment) => setTimeout(() => moment(comes), 200));
    });
    expect(named).toBe(true);
    expect(asked, 'they would hold up the scripts').toEqual([]);
    release();
    await expect.poll(() => asked.length).toBe(count);

    // Emptying the list keeps the early pictures apart from those of the reload, which runs with
    // the real app.
    const early = asked.splice(0);
    await page.unroute(withoutApp);
    await page.reload();
    const shown = () => page.locator('main img').evaluateAll((all: HTMLImageElement[]) => all.map(({ src }) => src));
    await expect.poll(shown).toEqual(expect.arrayContaining(early));
    await shop.rest();
    // A set drops repeated URLs, so equal sizes mean that no picture was asked for twice.
    expect(asked).toHaveLength(new Set(asked).size);
  });
}
