import { expect, type Shop } from './shop.ts';

/** Waits until the page has loaded. The journey goes on after a fault, and fails at its end. */
export async function expectNoSidewaysScrolling(shop: Shop): Promise<void> {
  const { page } = shop;
  await shop.rest();
  // a phone widens its own idea of the window to what sticks out, so the width is taken from outside
  const { width = 0 } = page.viewportSize() ?? {};
  const needed = () => page.evaluate(() => document.documentElement.scrollWidth);
  await expect.configure({ soft: true }).poll(needed, `width of ${page.url()}`).toBeLessThanOrEqual(width);
}
