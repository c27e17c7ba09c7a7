import { test } from '../../phone-app.ts';
import { expect } from '../../shop.ts';

const served = (...data: object[]) => ({ success: 1, status_code: 200, result: { data } });

test('links in served texts open the shop’s pages in the app, and all else outside @production', async ({
  openApp,
}) => {
  const app = await openApp('tovrin');
  const content = `<p><a href="https://www.tovrin.localhost/blogs">Our blog</a>
    <a href="http://tovrin.localhost/files/prices.pdf">Prices</a> <a href="files/terms.pdf">Terms</a>
    <a href="https://elsewhere.example/a">Elsewhere</a> <a href="tel:98765">Telephone</a>
    <a href="mailto:us@tovrin.example">Mail</a> <a href="whatsapp://send?text=Hello">Messenger</a></p>`;
  await app.answer('GET_ABOUT_US', served({ content }));
  await app.go('/about-us');
  const { page } = app;
  for (const name of ['Prices', 'Terms', 'Elsewhere', 'Telephone', 'Mail', 'Messenger']) {
    await page.getByRole('link', { name, exact: true }).click();
  }
  const outside = [
    'http://tovrin.localhost/files/prices.pdf',
    'http://tovrin.localhost/files/terms.pdf',
    'https://elsewhere.example/a',
    'tel:98765',
    'mailto:us@tovrin.example',
    'whatsapp://send?text=Hello',
  ];
  await expect.poll(() => app.outside).toEqual(outside);
  await page.getByRole('link', { name: 'Our blog' }).click();
  await expect(page).toHaveURL(`${app.origin}/#/blogs`);
  expect(app.outside).toEqual(outside);
});

test('a file that a shop offers opens in the phone’s browser @production', async ({ openApp }) => {
  const app = await openApp('yestrum', '/about-us');
  await app.page.getByRole('link', { name: 'Click here to download Company profile' }).first().click();
  await expect.poll(() => app.outside).toEqual([expect.stringMatching(/^http:\/\/yestrum\.localhost:\d+\/./)]);
});
