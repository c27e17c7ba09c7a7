/*
 * Measures the processor time of eight presses on More in a full listing and demands that one
 * press costs less than a frame.
 */
import { launchOptions } from '../../browser.ts';
import { oneFrame, processorTime } from '../../processor-time.ts';
import { expect, test } from '../../shop.ts';

// what measures scripts needs the compilers that the other journeys do without
test.use({ launchOptions: await launchOptions() });

test('a press on a page of 25 cards is answered within one frame @production', async ({ open }) => {
  const shop = await open('kestrune', '/productListing?terms=&type=combine');
  const cards = shop.page.locator('app-product-listing article');
  await expect(cards).toHaveCount(25);
  await cards.first().getByRole('button', { name: 'Add to Cart' }).click();
  await shop.rest();
  const more = cards.first().getByRole('button', { name: /^More/ });
  // The place is looked up once, before measuring, so that finding the button adds nothing to the
  // cost.
  const { x, y } = (await more.boundingBox()) ?? { x: 0, y: 0 };
  const presses = 8;
  const cost = await processorTime(shop.page);
  const pressing = await cost(async () => {
    for (let press = 0; press < presses; press++) {
      await shop.page.mouse.click(x + 5, y + 5);
      // The timer set inside the frame callback fires after that callback, so drawing counts
      // towards the press.
      await shop.page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
    }
  });
  // One from the add plus eight presses makes 9, so no press was lost.
  await expect(cards.first().getByRole('status')).toHaveText(`Quantity ${presses + 1}`);
  // A cost of zero would mean that nothing was measured.
  expect(pressing).toBeGreaterThan(0);
  expect(pressing / presses).toBeLessThan(await oneFrame(shop.page, cost));
});
