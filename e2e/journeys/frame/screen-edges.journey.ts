/*
 * Checks that a phone's clock, notch, home line and buttons cover nothing of a page. `views` lists
 * the shops and openers; for each view `holdPhone` sets how the phone is held, and
 * `expectNothingCovered` looks at the page at several scroll positions and again with each dialog
 * open. The other tests compare colours of single pixels or measure boxes, for what that check
 * does not cover.
 */
import sharp from 'sharp';
import { asCustomer, lineOf } from '../../checkout.ts';
import { expectNothingCovered, holdPhone } from '../../screen-edges.ts';
import { expect, test, type Shop } from '../../shop.ts';

interface View {
  /**
   * The shop to open. It may come up in several views, as the test's title also carries the URL
   * and so stays unique.
   */
  name: string;
  url?: string;
  /**
   * Handed to `open`, to prepare the shop's storage for a page that needs it.
   */
  before?: (shop: Shop) => Promise<unknown>;
  /** What opens over the page, by its buttons. */
  opens?: (string | RegExp)[];
}

/** Each kind of header, panel, layer and dialog. */
const views: View[] = [
  { name: 'gremtoll', opens: ['Menu', 'Verify Pincode'] },
  { name: 'gremtoll', url: '/productListing?type=last90days', opens: [/^Filter/] },
  { name: 'yarrowin', opens: ['Menu', 'Search'] },
  { name: 'hestimor' },
  { name: 'marvoltcosmetics', opens: ['Menu'] },
  { name: 'tovrin' },
  { name: 'quirrel', url: '/product-listing?menutype=%2Fmenu' },
  {
    name: 'trombey',
    url: '/checkout-new',
    before: async (shop) => {
      await asCustomer(shop);
      await shop.storage.set({ cart: [lineOf('Trombey', 2)] });
    },
  },
];

for (const { name, url = '/', before, opens = [] } of views) {
  test(`${name}${url}: nothing lies under a phone's clock, notch and home line @phone`, async ({ open }) => {
    const shop = await open(name, url, before);
    const { page } = shop;
    for (const held of ['upright', 'sideways'] as const) {
      await holdPhone(shop, held);
      await shop.rest();
      // The last value lies far beyond the end; the browser stops at the bottom of the page.
      for (const place of [0, 300, 99_999]) {
        await page.evaluate((top) => window.scrollTo(0, top), place);
        await expectNothingCovered(shop, `${held}, scrolled to ${place}`);
      }
      // Back to the top, since the loop above ends at the bottom and the openers are pressed from
      // here.
      await page.evaluate(() => window.scrollTo(0, 0));
      for (const opener of opens) {
        // held sideways, a phone has room for some of it beside the page
        const button = page.getByRole('button', { name: opener }).filter({ visible: true }).first();
        // Held upright, a missing opener is not skipped: the click below fails on it.
        if (held === 'sideways' && !(await button.isVisible())) continue;
        await button.click();
        await expect(page.getByRole('dialog')).toBeVisible();
        await expectNothingCovered(shop, `${held}, ${String(opener)}`);
        await page.keyboard.press('Escape');
        // The dialog must be gone before the next opener, or two of them could match at once.
        await expect(page.getByRole('dialog')).toBeHidden();
      }
    }
  });
}

/** The colour at a point of the screen, also where an element only throws its shadow. */
async function colourAt({ page }: Shop, x: number, y: number): Promise<string> {
  const picture = await page.screenshot({ clip: { x, y, width: 1, height: 1 } });
  // Without alpha one pixel is three bytes, hence six hex digits. The comparison relies on the
  // picture being a single pixel; at a device scale of 2 it would be four, with 24 digits.
  return (await sharp(picture).removeAlpha().raw().toBuffer()).toString('hex');
}

const white = 'ffffff';

test("what fills the screen has its colour behind the phone's buttons and clock too @phone", async ({ open }) => {
  const shop = await open('yarrowin');
  await holdPhone(shop, 'above buttons');
  await shop.page.getByRole('button', { name: 'Search' }).first().click();
  await expect.poll(() => colourAt(shop, 5, 840)).toBe(white);
  await shop.page.keyboard.press('Escape');
  await holdPhone(shop, 'beside buttons');
  await shop.page.getByRole('button', { name: 'Menu' }).first().click();
  const { x = 0, width = 0 } = (await shop.page.getByRole('dialog').boundingBox()) ?? {};
  // Five pixels inside the dialog's right edge and near the top: a dialog at 0 with a width of 300
  // is sampled at 295.
  await expect.poll(() => colourAt(shop, x + width - 5, 5)).toBe(white);

  const other = await open('vospery', '/checkout-new', async (opening) => {
    await asCustomer(opening);
    await opening.storage.set({ cart: [lineOf('Vospery')] });
  });
  await holdPhone(other, 'upright');
  await other.rest();
  await other.page.evaluate(() => window.scrollTo(0, 0));
  const header = await colourAt(other, 5, 60);
  // Were the header white, the next line could not tell it from a bare white strip behind the
  // clock.
  expect(header).not.toBe(white);
  expect(await colourAt(other, 5, 5)).toBe(header);
});

test("the way to the content, the end of the page and a message stand clear of the phone's edges @phone", async ({
  open,
}) => {
  const shop = await open('yestrum', '/', (opening) => opening.answer('SUBSCRIBE', { success: 0, message: 'No.' }));
  const { page } = shop;
  await holdPhone(shop, 'upright');
  await page.keyboard.press('Tab');
  expect((await page.getByText('Skip to the content').boundingBox())?.y).toBeGreaterThan(47);

  await page.getByRole('textbox', { name: /newsletter/ }).fill('meera@shop.example');
  await page.keyboard.press('Enter');
  // it lets presses through, so that `expectNothingCovered` does not find it
  const message = page.getByRole('alert').filter({ hasText: 'No.' });
  await expect(message).toBeVisible();
  // Polled, because the message may still be moving into place when it becomes visible.
  await expect.poll(async () => (await message.boundingBox())?.y).toBeGreaterThan(47);

  await page.evaluate(() => window.scrollTo(0, 99_999));
  // Without a box the sum is `NaN`, and the comparison fails instead of passing on zeros.
  const { y = NaN, height = NaN } = (await page.getByRole('contentinfo').last().boundingBox()) ?? {};
  // The screen is 844 high and the lowest 34 belong to the home line, so the footer has to end at
  // 810 or above.
  expect(y + height).toBeLessThanOrEqual(844 - 34);
});
