import { readdirSync } from 'node:fs';
import { expect, test } from './shop.ts';

const shops = readdirSync(new URL('../shops/', import.meta.url)).map((file) => file.replace('.json', ''));

for (const name of shops) {
  test(`${name} starts`, async ({ open }) => {
    const shop = await open(name);
    await expect(shop.page.locator('router-outlet + *').first()).toBeAttached();
    await shop.rest();
  });
}
