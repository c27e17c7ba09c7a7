import { chromium } from '@playwright/test';
import { catalogueOf } from '../services/catalogue/index.ts';
import { launchOptions } from './browser.ts';
import { Shop, originOf } from './shop.ts';

const presses = 11;

/** A page of Salvinth's cart with so many lines, each with a description of so many characters. */
async function withCart<T>(
  count: number,
  length: number,
  more: (ids: number[]) => object,
  measure: (shop: Shop) => Promise<T>,
): Promise<T> {
  const goods = catalogueOf('Salvinth').products.filter(({ product_type }) => product_type === 'Simple');
  const cart = Array.from({ length: count }, (_, index) => {
    const product = { ...goods[index % goods.length], id: 5001 + index, name: `Product ${index}` };
    const description = length ? { long_description: 'long words '.repeat(length / 11) } : product.description;
    return {
      product_id: product.id,
      product_name: product.name,
      cost: 100,
      quantity: 1,
      product: { ...product, description },
    };
  });
  const browser = await chromium.launch(await launchOptions());
  try {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const shop = new Shop(context, await context.newPage(), 'salvinth', originOf('salvinth', 'production'));
    await shop.openEmpty();
    await shop.storage.set({ cart, max_cart_qty: '1000', ...more(cart.map(({ product_id }) => product_id)) });
    return await measure(shop);
  } finally {
    await browser.close();
  }
}

/** The milliseconds for which one press on plus keeps a phone's processor, its promotion included. */
export function costOfPress(): Promise<number> {
  return withCart(
    8,
    50_000,
    () => ({}),
    async (shop) => {
      await shop.go('/cart');
      const plus = shop.page.locator('app-cart-page').getByRole('button', { name: 'More: Product 3' });
      await plus.waitFor();
      await shop.rest();
      const phone = await shop.page.context().newCDPSession(shop.page);
      await phone.send('Performance.enable', { timeDomain: 'threadTicks' });
      await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
      // what looks for the button and waits is no part of the press
      const busy = async () => {
        const { metrics } = await phone.send('Performance.getMetrics');
        const of = (wanted: string) => metrics.find(({ name }) => name === wanted)?.value ?? NaN;
        return 1000 * (of('TaskDuration') - of('DevToolsCommandDuration'));
      };
      const costs: number[] = [];
      while (costs.length < presses) {
        const before = await busy();
        await plus.click();
        await shop.rest();
        costs.push((await busy()) - before);
      }
      return costs.sort((a, b) => a - b)[Math.floor(presses / 2)];
    },
  );
}

/** What the cart service is sent while a cart opens whose fifty lines still lack their promotion. */
export function copiesOfOpening(): Promise<{ copies: number; bytes: number }> {
  return withCart(
    50,
    0,
    (promotionsOwed) => ({ promotionsOwed }),
    async (shop) => {
      await shop.go('/cart');
      await shop.page.locator('app-cart-page [data-row]').first().waitFor();
      await shop.rest(1000);
      const copies = shop.requests('CART_KAFKA_UPSERT').map((body) => JSON.stringify(body).length);
      return { copies: copies.length, bytes: copies.reduce((sum, size) => sum + size, 0) };
    },
  );
}
