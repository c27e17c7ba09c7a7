/*
 * Opens each row of a hand-kept route table in a shop that has the route, and checks that its
 * element draws something, passes the accessibility check and never needs sideways scrolling. A
 * second set of tests, one for each settings file in the shops folder, reads the routes out of the
 * running router and demands a row for each, so that the table cannot fall behind the router. The
 * same routes then judge the links outside `main`. Both sets share `pages` and the `phone` window.
 */
import { readdirSync, readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { ShopSettings } from '../../../src/app/core/shop/shop-settings.ts';
import { asCustomer, lineOf } from '../../checkout.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { expectNoSidewaysScrolling } from '../../sideways.ts';

/**
 * A row without one opens its path as it stands, in a shop with nothing prepared.
 */
interface Visit {
  /** Where the path alone is no URL, or the page needs a query. */
  url?: string;
  /** The names of the links that lead on from `url`, to a page about one of the customer's orders. */
  links?: (string | RegExp)[];
  /** The page loads itself anew once. */
  reloads?: true;
  /**
   * Handed to `open` along with the URL, so the sign-in, the cart or the canned answer is arranged
   * there and not by the test.
   */
  before?: (shop: Shop) => Promise<unknown>;
}

const customer: Visit = { before: asCustomer };
/**
 * The line is made for Trombey, so the rows that use it open trombey.
 */
const withGoods: Visit = { before: ({ storage }) => storage.set({ cart: [lineOf('Trombey', 2)] }) };
/**
 * The id has to agree with `id=77` in the URLs that `ofOrder` makes.
 */
const order = { id: 77, order_number: 77, order_review: { order_summary: { tax: 9 } } };
/**
 * The query names the order and the canned answer supplies it, so no order has to be placed first.
 * The label decides what state the order is in: the cancellation rows replace the default by
 * "Awaiting Payment". A path like `confirmation:id` is typed literally, because its colon does not
 * start a segment and so marks no parameter.
 */
const ofOrder = (path: string, system_label = 'Confirmed'): Visit => ({
  url: `${path}?id=77&reason=Declined`,
  before: (shop) => shop.answer('GETORDERDETAILS', { success: 1, result: { data: [{ ...order, system_label }] } }),
});

/** Every path of the route table, a shop that has it, and the element that it draws. */
const pages: [path: string, shop: string, element: string, visit?: Visit][] = [
  ['', 'gremtoll', 'app-home'],
  ['', 'pomberlin', 'app-home-two'],
  ['home-two', 'ostrevy', 'app-home-two'],
  ['login-new', 'hestimor', 'app-login-new'],
  ['login-two', 'sorrelbystore', 'app-login-two'],
  ['sign-up', 'sorrelbystore', 'app-sign-up'],
  ['myaccount-sorrelby', 'sorrelbystore', 'app-myaccout-sorrelby', customer],
  ['member-register', 'quelmar', 'app-member-register'],
  ['forgot-password', 'wendalis', 'ecommerce-user-forgot-password'],
  ['productListing', 'brisolen', 'app-product-listing', { url: 'productListing?type=last90days' }],
  ['product', 'zorvik', 'app-product-list'],
  ['product-listing', 'quirrel', 'app-product-list-customize', { url: 'product-listing?menutype=%2Fmenu' }],
  ['zentrope', 'gorvella', 'app-produt-qr-listing'],
  ['category-listing', 'kestrune', 'app-category-listings'],
  ['product-details/:id', 'quelmar', 'app-product-details', { url: 'product-details/1001' }],
  ['product-details/:id/:cid', 'pelvandy', 'app-product-details', { url: 'product-details/70/5001' }],
  ['product-details', 'marvoltcosmetics', 'app-product-details', { url: 'product-details?url=Products&id=1001' }],
  ['product-review/:id', 'gorvella', 'app-product-review-page', { url: 'product-review/1001' }],
  ['company-details/:id', 'umbrel', 'app-company-product-details', { url: 'company-details/1001' }],
  ['company-details1/:id', 'trelmont', 'app-company-details', { url: 'company-details1/1001' }],
  ['cart', 'trombey', 'app-cart-page', withGoods],
  ['cart-new', 'quirrel', 'app-cart-new'],
  ['checkout-new', 'trombey', 'app-checkout-new', withGoods],
  ['confirmation', 'palvestro', 'app-order-confirmation', ofOrder('confirmation')],
  ['confirmation:id', 'dristafel', 'app-order-confirmation', ofOrder('confirmation:id')],
  ['cancellation', 'harrowind', 'app-order-cancellation', ofOrder('cancellation', 'Awaiting Payment')],
  [
    'cancellation:id:details',
    'belquist',
    'app-order-cancellation',
    ofOrder('cancellation:id:details', 'Awaiting Payment'),
  ],
  ['wishlist', 'elstoven', 'app-wishlist', customer],
  ['wishlist/:id', 'pomberlin', 'app-wishlist', { ...customer, url: 'wishlist/101' }],
  ['my-account', 'vindrakol', 'app-my-account', customer],
  ['my-orders', 'tovrin', 'app-my-orders', customer],
  ['my-order-details/:id', 'quelmar', 'app-my-order-details', { ...customer, url: 'enquiry-status', links: [/^\d+$/] }],
  ['add-review', 'pomberlin', 'app-add-review', { ...customer, url: 'my-orders', links: [/^\d+$/, 'Write review'] }],
  ['enquiry-status', 'trelmont', 'app-enquiry-status', customer],
  ['investor', 'umbrel', 'app-investor'],
  ['table-booking', 'moribel', 'app-table-booking'],
  ['gift-meal', 'moribel', 'app-gift-meal'],
  ['about-us', 'dunmerrow', 'app-about-us'],
  ['about-us', 'pomberlin', 'app-pomberlin-aboutus'],
  ['FAQs', 'yarrowin', 'app-faqs'],
  ['contact-us', 'yestrum', 'app-contact-us'],
  ['feedback-form', 'moribel', 'app-feedback-form'],
  ['services', 'dristafel', 'app-services'],
  ['cancellation-policy', 'vospery', 'app-content-page'],
  ['privacy-policy', 'salvinth', 'app-content-page'],
  ['return-policy', 'marvoltcosmetics', 'app-content-page'],
  ['shipping-and-delivery', 'palvestro', 'app-content-page'],
  ['terms-and-condition', 'belquist', 'app-content-page'],
  ['blogs', 'hestimor', 'app-content-page'],
  ['doct_talk', 'kestrune', 'app-doct-talk-video', { reloads: true }],
  ['sizechart', 'salvinth', 'app-sizechart'],
];

/**
 * Keep this one object for both sets of tests: the second recognises the phone's turn by identity,
 * not by its numbers.
 */
const phone = { width: 390, height: 844 };

/** The content policy forbids to wait for this inside the page. */
async function expectReloaded(page: Page): Promise<void> {
  // The entry reads `navigate` after the first load and `reload` after the page has loaded itself
  // anew.
  expect(await page.evaluate("performance.getEntriesByType('navigation')[0].type")).toBe('reload');
}

for (const [path, name, element, { url = path, links = [], reloads, before } = {}] of pages) {
  test(`/${path} opens in ${name}, and fits every window @production`, async ({ open }) => {
    const shop = await open(name, url, before);
    const { page } = shop;
    // Pressed in order, each on the page that the one before led to: `add-review` goes from the
    // orders to one order number, then to "Write review".
    for (const link of links) await page.getByRole('main').getByRole('link', { name: link }).first().click();
    // Without this wait the checks below could run on the page that is about to go. `toPass` also
    // tries again when the reload interrupts the evaluation.
    if (reloads) await expect(() => expectReloaded(page)).toPass();
    const drawn = page.locator(`main > ${element}`);
    // An element that is there but empty does not count: it must show some text or a picture.
    await expect(drawn.getByText(/\S/).or(drawn.getByRole('img')).filter({ visible: true }).first()).toBeVisible();
    await expectNoSidewaysScrolling(shop);
    await shop.expectAccessible();
    // Accessibility has been checked in the first window; the two smaller ones are tested for
    // sideways scrolling alone.
    for (const size of [{ width: 700, height: 900 }, phone]) {
      await page.setViewportSize(size);
      await expectNoSidewaysScrolling(shop);
    }
  });
}

interface Route {
  path: string;
  children?: Route[];
  data?: { roles: string[] };
}

/** The paths in the running shop's router, with the roles of their entries. Only a development build tells them. */
function routesOf(page: Page) {
  return page.evaluate(() => {
    // Relies on Angular's debugging global, and on the root component keeping its router in a
    // field called `router`.
    const { ng } = window as unknown as { ng: { getComponent(host: unknown): { router: { config: Route[] } } } };
    // Gives the leaves of the tree as full paths. A parent `a` with the children `''` and `b`
    // gives `a` and `a/b`, as empty parts are dropped before the join.
    const paths = ({ path, children }: Route): string[] =>
      children?.flatMap(paths).map((rest) => [path, rest].filter(Boolean).join('/')) ?? [path];
    const { config } = ng.getComponent(document.querySelector('app-root')).router;
    // Children get the roles of their top-level entry. An entry without roles gets an empty list,
    // which no row can satisfy below.
    return config.flatMap((entry) => paths(entry).map((path) => ({ path, roles: entry.data?.roles ?? [] })));
  });
}

/**
 * The slash at the end matters: without it a file name would replace `shops` instead of being
 * looked up inside it.
 */
const folder = new URL('../../../shops/', import.meta.url);
const roleOf = (name: string) =>
  (JSON.parse(readFileSync(new URL(`${name}.json`, folder), 'utf8')) as ShopSettings).environment.orgId;

for (const name of readdirSync(folder).map((file) => file.replace('.json', ''))) {
  test(`${name}: its routes are all opened above, and the links of header, menus and footer have a page`, async ({
    open,
  }) => {
    const shop = await open(name, '/contact-us', asCustomer);
    const { page } = shop;
    await expect(page.locator('app-contact-us')).toBeVisible();
    const routes = await routesOf(page);
    // The path alone is not enough: the shop in the row must also be allowed the route, by `all`
    // or by its own `orgId` among the roles.
    const isOpened = ({ path, roles }: (typeof routes)[number]) =>
      pages.some((row) => row[0] === path && (roles.includes('all') || roles.includes(roleOf(row[1]))));
    expect(
      routes.filter((route) => !isOpened(route)),
      'routes without a row in `pages`',
    ).toEqual([]);

    // closed drop-downs hold their links too; a phone has a menu of its own, which may be drawn when it opens
    const links = new Set<string>();
    for (const size of [{ width: 1280, height: 800 }, phone]) {
      await page.setViewportSize(size);
      await expectNoSidewaysScrolling(shop);
      const menu = page.getByRole('button', { name: /^Menu/ }).first();
      if (size === phone && (await menu.isVisible())) {
        await menu.click();
        await expectNoSidewaysScrolling(shop);
      }
      // Links in `main` belong to the page's content, and the skip link leads to no route.
      const targets = await page
        .locator('a[href]:not(main a, .skip)')
        .evaluateAll((all) => all.map((link) => link.getAttribute('href') ?? ''));
      for (const target of targets) links.add(target.replace(/\?.*/, ''));
    }
    // Brisolen has neither header nor footer
    expect(links.size > 0).toBe(name !== 'brisolen');
    // `product-details/:id/:cid` becomes `#/product-details/[^/]+/[^/]+`. The lookbehind replaces
    // a colon just after a slash, so `confirmation:id` stays literal.
    const known = routes.map(({ path }) => `#/${path.replace(/(?<=\/):\w+/g, '[^/]+')}`);
    const leadsSomewhere = new RegExp(`^(${known.join('|')}|https?://.+|mailto:.+@.+|tel:\\+?\\d+)$`);
    expect([...links].filter((link) => !leadsSomewhere.test(link))).toEqual([]);
  });
}
