/*
 * Tests shared controls where they get in each other's way: a loader over a dialog with an alert
 * above both, a question raised by a double press, and carousel arrows beside a card. `inFront`
 * decides which layer is on top by asking the browser what lies at an element's middle. The first
 * test also holds back a request through a promise, which lets it choose when the alert appears.
 */
import type { Locator } from '@playwright/test';
import { endpoints } from '../../../src/app/core/endpoints/endpoint-table.ts';
import { loaderOf } from '../../loader.ts';
import { expect, test } from '../../shop.ts';

const all = `/productListing?type=combine${'&terms='.repeat(13)}`;

/** Whether a press on its middle would reach it. */
const inFront = (element: Locator) =>
  element.evaluate((node) => {
    // Both calls count from the viewport's corner, so the numbers fit together: x 100 with a width
    // of 40 is probed at 120. An element scrolled out of view yields no hit and counts as not in
    // front.
    const { x, y, width, height } = node.getBoundingClientRect();
    // an alert lets presses through
    node.style.pointerEvents = 'auto';
    return node.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });

test('the loader blocks an open dialog through any number of Escapes, and an alert lies above both @phone', async ({
  open,
}) => {
  // a request of the start-up is held back, so that its failure raises an alert when the journey wants one
  let raiseAlert = (): void => undefined;
  // The promise runs its callback at once, so `raiseAlert` is already the real resolver when the
  // route below is set up.
  const wanted = new Promise<void>((resolve) => (raiseAlert = resolve));
  const shop = await open('kestrune', all, async (opening) => {
    await opening.fail('GET_VANDREL_DETAILS', 500, { message: 'Out of order.' });
    // The route registered last is asked first. It waits for `raiseAlert`, and `fallback` then
    // passes the request on to the handling set up before it.
    await opening.page.route(`**${endpoints.GET_VANDREL_DETAILS[1]}`, (route) => wanted.then(() => route.fallback()));
  });
  const { page } = shop;
  const filters = page.getByRole('dialog');
  const loader = loaderOf(page);
  await expect(page.getByText(/^Items found/)).toBeVisible();
  await page.getByRole('button', { name: 'Filter' }).click();
  const group = filters.getByRole('button', { name: 'Brands', exact: true });
  // A press on a group that is already open would fold it and hide the brands.
  if ((await group.getAttribute('aria-expanded')) === 'false') await group.click();
  const brand = filters.locator('app-filter-group').getByRole('checkbox').first();

  // Long enough for the key presses below to happen while the loader is up.
  await shop.delay('GET_FILTER_PRODUCTS', 2500);
  await brand.focus();
  // what the customer ticks loads without it, what a URL asks for covers everything
  await page.evaluate(() => (location.hash += '&brand=None'));
  await expect(loader).toBeVisible();
  // An Escape that got through would close the dialog, and the Space would tick the focused brand.
  // Both are checked once the loader has gone.
  for (const key of [...Array<string>(6).fill('Escape'), 'Space']) await page.keyboard.press(key);
  expect(await inFront(loader)).toBe(true);
  raiseAlert();
  // While the loader is up the alert is found inside it; afterwards it is looked up on the page,
  // and must still lie above the dialog.
  await expect(loader.getByRole('alert')).toHaveText('Out of order.');

  await expect(loader).toBeHidden();
  await expect(brand).not.toBeChecked();
  await expect(brand).toBeFocused();
  await expect.poll(() => inFront(page.getByRole('alert'))).toBe(true);
  // With the loader gone, Escape closes the dialog again, but leaves the alert.
  await page.keyboard.press('Escape');
  await expect(filters).toBeHidden();
  await expect(page.getByRole('alert')).toBeVisible();
});

test('a question outlives the double press that asked it, and only "Ok" means yes', async ({ open }) => {
  const { page, storage } = await open('hestimor', '/', (shop) =>
    shop.storage.set({ UserId: '17', UserName: 'Meera' }),
  );
  const question = page.getByRole('dialog', { name: 'Are you sure you want to Log Out?' });
  const ask = async () => {
    await page.locator('app-hestimor-home-header summary').click();
    await page.getByRole('button', { name: 'Logout' }).click();
    await expect(question).toBeVisible();
    // The second half of a double click, at the spot where Logout was pressed. The question is
    // open by now and must not take it for an answer.
    await page.mouse.down({ clickCount: 2 });
    await page.mouse.up({ clickCount: 2 });
  };
  // `undefined` stands for leaving the question with Escape.
  for (const no of ['Close', 'Cancel', undefined]) {
    await ask();
    await (no ? question.getByRole('button', { name: no }).click() : page.keyboard.press('Escape'));
    await expect(question).toHaveCount(0);
    // After a "no" the focus must be back within the menu that asked.
    await expect(page.locator('app-hestimor-home-header details :focus')).toHaveCount(1);
    expect(await storage.text('UserId')).toBe('17');
  }
  await ask();
  await question.getByRole('button', { name: 'Ok' }).click();
  await expect.poll(() => storage.text('UserId')).toBeNull();
});

test("the carousel's arrows keep off a member card and its tabs @both", async ({ open }) => {
  const { page } = await open('quelmar');
  const strip = page.getByRole('group', { name: 'Featured products' });
  const card = strip.locator('article').first();
  await card.getByRole('tab', { name: 'Company Address' }).click();
  await expect(card.getByRole('tabpanel')).toContainText('Location:');
  // Measured after the tab was switched, since the other panel may change the card's height.
  const [above, below] = [await card.boundingBox(), await strip.getByRole('button', { name: 'Next' }).boundingBox()];
  // The arrow starts below the card's lower edge: a card at 100 with a height of 200 needs more
  // than 300. A missing box becomes `NaN` and fails.
  expect(below?.y).toBeGreaterThan((above?.y ?? NaN) + (above?.height ?? NaN));
});
