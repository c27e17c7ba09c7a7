/*
 * Checks which links stay inside the app and which are handed to the phone. The app object
 * collects the addresses opened outside, in order, and the tests compare that list with the links
 * they tapped. A page of the shop changes the app's own route and must leave the list as it was.
 */
import { test } from '../../phone-app.ts';
import { productOf } from '../../samples.ts';
import { expect } from '../../shop.ts';

/** Of the stand-in's customers. */
const businessCustomer = '102';
const mugs = productOf('Yarrowin', ({ name }) => name === 'Couple Mugs, Set of Two');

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
  // 'Our blog' is left out here because it should open in the app, and it is tried after the list
  // is complete.
  for (const name of ['Prices', 'Terms', 'Elsewhere', 'Telephone', 'Mail', 'Messenger']) {
    await page.getByRole('link', { name, exact: true }).click();
  }
  // The shop's own host does not decide alone: prices.pdf is a file, so it opens outside, while
  // /blogs is a page. The relative 'files/terms.pdf' is resolved against the shop's address, not
  // the app's.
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

test('files that a shop offers open in the phone’s browser @production', async ({ openApp }) => {
  const yestrum = await openApp('yestrum', '/about-us');
  await yestrum.page.getByRole('link', { name: 'Click here to download Company profile' }).first().tap();
  // The port may vary, and the final dot demands a path after the host.
  await expect.poll(() => yestrum.outside).toEqual([expect.stringMatching(/^http:\/\/yestrum\.localhost:\d+\/./)]);

  const yarrowin = await openApp('yarrowin');
  await yarrowin.storage.set({ UserName: 'Kavin', UserId: businessCustomer });
  // The customer was written to storage after the app had started, so a reload lets it start again
  // with that customer.
  await yarrowin.page.reload();
  await yarrowin.go(`/product-details/${mugs.id}`);
  await yarrowin.page.getByRole('button', { name: 'Add to Cart', exact: true }).tap();
  await yarrowin.page.getByRole('link', { name: 'Download Mask' }).tap();
  await expect.poll(() => yarrowin.outside).toEqual([expect.stringMatching(/mask/)]);
  // Handing the file to the browser must leave the dialog open in the app.
  await expect(yarrowin.page.getByRole('dialog')).toBeVisible();
});

test('the message in the header leads to a page in the app, and a footer’s button to the map outside @production', async ({
  openApp,
}) => {
  const app = await openApp('kestrune');
  const eligible_banner_message = 'New: <a href="http://kestrune.localhost/contact-us">Visit us</a>';
  await app.answer('PROMOTIONS_BANNER', served({ eligible_banner_message }));
  // The header was already loaded when the answer was replaced, so it has to be requested again.
  await app.page.reload();
  await app.page.getByRole('link', { name: 'Visit us' }).tap();
  await expect(app.page).toHaveURL(`${app.origin}/#/contact-us`);
  expect(app.outside).toEqual([]);

  const harrowind = await openApp('harrowind');
  await harrowind.page.getByRole('button', { name: 'Store Location' }).tap();
  await expect.poll(() => harrowind.outside).toEqual(['https://maps.example/place/harrowind']);
});
