import { readdirSync } from 'node:fs';
import { expect, test } from './shop.ts';

const shops = readdirSync(new URL('../shops/', import.meta.url)).map((file) => file.replace('.json', ''));

for (const name of shops) {
  test(`${name} opens on its banner and products @production`, async ({ open }) => {
    const shop = await open(name);
    await expect(shop.page.locator('app-banner img').first()).toBeVisible();
    // Hestimor's whole home page is its banner
    if (name !== 'hestimor') await expect(shop.page.locator('app-carousel article img').first()).toBeVisible();
    await shop.rest();
  });
}
