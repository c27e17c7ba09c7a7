import { isDeepStrictEqual } from 'node:util';
import type { Page } from '@playwright/test';
import type { ShopTitle } from '../../../src/app/core/shop/shop-settings.ts';
import { asCustomer } from '../../checkout.ts';
import { damaged } from './damage.ts';
import { productOf } from '../../samples.ts';
import { expect, type OpenShop } from '../../shop.ts';

/** Texts and attributes that give away a value which nobody has checked. Closed steps and menus count too. */
function leaks(page: Page): Promise<string[]> {
  return page.evaluate(() =>
    [...document.body.querySelectorAll(':not(script, style)')].flatMap((element) =>
      [
        ...[...element.childNodes].map((node) => (node instanceof Text ? node.data : '')),
        ...['alt', 'aria-label', 'href', 'src', 'title'].map((name) => element.getAttribute(name) ?? ''),
        element instanceof HTMLInputElement ? element.value : '',
      ]
        .filter((text) => /undefined|\bnull\b|\[object Object\]/i.test(text) || text.includes('NaN'))
        .map((text) => `${element.parentElement?.localName} > ${element.localName}: ${text.slice(0, 120)}`),
    ),
  );
}

/** Takes a customer through the main pages of a shop, with every reply damaged. */
export async function visitDamaged(open: OpenShop, title: ShopTitle, seed: number): Promise<void> {
  const product = productOf(title, () => true);
  const [name, cost] = [product.name, product.pricing?.raw?.price];
  const sizes = title === 'Trelmont' && { subcart: [name], subquantity: [2], price: [cost] };
  const line = { product_id: product.id, product_name: name, cost, quantity: 2, product, ...sizes };
  // Each with what must stand. A page whose own record is the damaged value says that it has none.
  const pages: [url: string, element: string, stands: string][] = [
    ['/', ':is(app-home, app-home-two)', 'app-banner, app-carousel, h1, h2'],
    ['/productListing?type=combine', 'app-product-listing', 'article, img, h1, h2'],
    ['/product', 'app-product-list', 'article, img, h1, h2'],
    [`/product-details/${line.product_id}`, 'app-product-details', 'h1'],
    ['/cart', 'app-cart-page', `:text("${line.product_name}")`],
    ['/checkout-new', 'app-checkout-new', 'app-step-card, :text("The checkout could not be opened")'],
    ['/my-orders', 'app-my-orders', 'h1'],
  ];
  let damagedReplies = 0;
  let visited = pages[0][0];
  const shop = await open(title.toLowerCase().replaceAll(' ', ''), visited, async (opening) => {
    await asCustomer(opening);
    await opening.storage.set({ cart: [{ ...line, product: damaged(line.product, `${seed} ${title}`) }] });
    await opening.intercept(async ({ key, pass }) => {
      const lot = `${seed} ${title} ${visited} ${key}`;
      const sound = await pass();
      const reply = damaged(sound, lot);
      if (!isDeepStrictEqual(reply, sound)) damagedReplies++;
      return { reply };
    });
  });
  const { page } = shop;
  const expectSound = async (element: string, stands: string) => {
    const where = `${title} ${visited}, seed ${seed}`;
    await shop.rest();
    // inside the page's own element, or the page before it could answer for one that never opens
    await expect
      .soft(page.locator(`main > ${element}`).locator(stands).filter({ visible: true }).first(), where)
      .toBeVisible();
    // some blocks are drawn when they come into view
    await page.evaluate(() => scrollTo({ top: document.body.scrollHeight, behavior: 'instant' }));
    await shop.rest();
    expect.soft(await leaks(page), where).toEqual([]);
    // a picture whose URL has become "text" is not found, which is nobody's fault
    const thrown = shop.errors.splice(0).filter((error) => !/^Failed to load resource.*\/(text|7)$/.test(error));
    expect.soft(thrown, where).toEqual([]);
  };

  for (const [url, element, stands] of pages) {
    visited = url;
    await shop.go(url);
    await expectSound(element, stands);
  }
  const order = page.locator('main a[href*="my-order-details"]').filter({ visible: true }).first();
  if (await order.count()) {
    visited = '/my-order-details';
    await order.press('Enter');
    await expectSound('app-my-order-details', 'h1, h2');
  }
  expect(damagedReplies, 'replies that were damaged').toBeGreaterThan(pages.length);
  expect(await shop.storage.record('cart')).toMatchObject([{ product_id: line.product_id, quantity: 2 }]);
}
