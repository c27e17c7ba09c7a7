/*
 * Breaks a page on purpose, once in its state and once in its markup, and checks that the shared
 * guards name each fault. The first journey reads the errors that the shop object collects, the
 * second calls the accessibility check on a bare page without a shop.
 */
import { accessibilityFaults } from '../../accessibility.ts';
import { expect, test } from '../../shop.ts';

// The guards that watch over all other journeys are silent as long as all is well. These journeys make them speak.

test('a view that misses a change of its state is reported', async ({ open }) => {
  const shop = await open('yarrowin');
  const picture = shop.page.locator('app-picture:has(img)').filter({ visible: true }).first();
  await picture.waitFor();
  await shop.rest();
  await picture.evaluate((element) => {
    const { ng } = window as unknown as { ng: { getComponent(host: Element): { alt: () => string } } };
    // A plain function takes the place of the old one, so nothing tells Angular that the text is
    // now another.
    ng.getComponent(element).alt = () => 'changed without a signal';
  });
  await expect.poll(() => shop.errors.join()).toMatch(/NG0100.*changed without a signal/);
  await shop.page.close();
  await shop.expectError(/changed without a signal/);
});

test('a name that differs from the visible words, and letters too pale to read, are reported', async ({ page }) => {
  await page.setContent(`
    <html lang="en"><title>Faults</title>
    <a href="#/cart" aria-label="Your goods, 2">Cart</a>
    <p style="color: #aaa">Taxes included</p>`);
  const faults = await accessibilityFaults(page);
  // Comparing the whole sorted list also fails on a third, unexpected fault.
  expect(faults.map((fault) => fault.split(' ')[0]).sort()).toEqual(['color-contrast', 'label-content-name-mismatch']);
});
