/*
 * Drives the footers of three shops in a real browser: a newsletter form, buttons that open a
 * category, and a list built from damaged data. Answers of the services are set through `open` or
 * changed midway on the shop it returns, and the checks read what the page then shows.
 */
import { tabTo } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';

test('a customer subscribes with the keyboard alone, and is told of mistakes, refusals and failures @both', async ({
  open,
}) => {
  const refusal = { success: 0, message: 'You are on the list already.' };
  const shop = await open('yestrum', '/', (opening) => opening.answer('SUBSCRIBE', refusal));
  const { page } = shop;
  const field = page.getByRole('textbox', { name: /newsletter/ });
  await page.getByRole('contentinfo').getByRole('link').first().focus();
  await tabTo(field);
  // An address without a dot after the @ has to fail in the form itself: the message awaited is
  // not the refusal that the service would give.
  await page.keyboard.type('meera@shop');
  await page.keyboard.press('Enter');
  await expect(field).toHaveAccessibleDescription('Enter correct Email Id.');
  await field.fill('meera@shop.example');
  await expect(field).toHaveAccessibleDescription('');

  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert').first()).toContainText(refusal.message);
  await shop.fail('SUBSCRIBE');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert').first()).toContainText('Something bad happened. Please try again!');
  // The text has to survive the failure, since the next Enter sends it again without any typing.
  await expect(field).toHaveValue('meera@shop.example');

  shop.restore('SUBSCRIBE');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('status').first()).toContainText('Subscribed Succesfully!');
  await expect(field).toHaveValue('');
});

test('the footer waits below the first screen and opens products of a category @both', async ({ open }) => {
  const { page } = await open('yarrowin');
  const footer = page.getByRole('contentinfo');
  await expect(footer).toContainText('hello@yarrowin.example');
  await expect(footer).not.toBeInViewport();
  await footer.getByRole('button', { name: 'Know More' }).focus();
  await tabTo(footer.getByRole('button', { name: 'CUSHION PILLOW' }));
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/productListing\?terms=&terms=CUSHION%20PILLOW&/);
  // The focus had brought the footer into view, so this shows that the listing opens further up.
  await expect(footer).not.toBeInViewport();
});

test('broken categories leave the footer and its other categories standing, with its logos', async ({ open }) => {
  // Of the four entries only the last has a name, so one button remains; its null subcategory must
  // not take it along.
  const data = [null, {}, { name: null }, { name: 'Baking', subcategories: [null] }];
  const { page } = await open('salvinth', '/', (shop) =>
    shop.answer('GET_ALLCATEGORIES', { success: 1, status_code: 200, result: { data } }),
  );
  const footer = page.getByRole('contentinfo');
  await expect(footer.getByRole('button')).toHaveText(['Baking']);
  for (const name of ['Salvinth-Logo-reverse.png', 'plumwicklogo.png']) {
    const logo = footer.locator(`img[src$="/${name}"]`);
    // `naturalWidth` stays 0 until an image has loaded, and a lazy one loads only near the window.
    await logo.scrollIntoViewIfNeeded();
    await expect.poll(() => logo.evaluate((image: HTMLImageElement) => image.naturalWidth), name).toBeGreaterThan(0);
  }
});
