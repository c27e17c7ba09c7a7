/*
 * Checks what surrounds the purchase on a product page: related products, reviews, delivery by PIN
 * code, descriptions, and pages whose data is missing or late. The small helpers find the heading,
 * the page's buttons and the raw cart text, and one prepared list of reviews serves two shops.
 * Tests set up answers, failures or delays before the page asks for them, then look at the screen,
 * the focus and the requests that went out. Several failures are brought about only after a
 * success, to show that nothing old stays behind.
 */
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';

/**
 * More than one top heading may be in the page while one product gives way to another; the last
 * visible one is taken.
 */
const name = (shop: Shop) => shop.page.getByRole('heading', { level: 1 }).filter({ visible: true }).last();
const button = (shop: Shop, text: string | RegExp) =>
  shop.page.locator('app-product-details').getByRole('button', { name: text });
/**
 * The raw JSON text, so the tests below look for pieces of it, quotes included.
 */
const cart = (shop: Shop) => shop.storage.text('cart');

const review = (rating: number, title: string, status = 'Approved') => ({ rating, title, status, posted_by: 'Meena' });
/**
 * Only four of the six entries count, since one is null and one is not approved. Their mean is (5
 * + 5 + 4 + 3) / 4 = 4.25, shown as 4.3; with the unapproved one it would be 3.6.
 */
const reviews = {
  success: 1,
  result: {
    data: [
      review(5, 'Lovely'),
      review(5, 'Fine'),
      null,
      review(4, 'Useful'),
      review(3, 'So so'),
      review(1, 'Spam', 'unapproved'),
    ],
  },
};

test('Harrowind: a related product, Back, and the first one is bought', async ({ open }) => {
  const shop = await open('harrowind', '/product-details/1001');
  const { page } = shop;
  const related = page.locator('app-related-products').getByRole('heading', { level: 3 });
  await expect(related.first()).toBeVisible();
  // Both names are noted now because the list of related products changes with the product shown.
  const [first, other] = [await name(shop).innerText(), await related.first().innerText()];
  await expect(related.getByText(first, { exact: true })).toHaveCount(0);
  // Opened here so that the next product can show that the chosen tab is kept.
  await page.getByRole('tab', { name: 'Reviews' }).click();

  await related.first().getByRole('link').press('Enter');
  await expect(name(shop)).toHaveText(other);
  await expect(name(shop)).toBeInViewport();
  await expect(name(shop)).toBeFocused();
  await expect(related.getByText(other, { exact: true })).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Reviews' })).toHaveAttribute('aria-selected', 'true');
  await shop.rest();
  const id = page.url().split('/').at(-1);
  // The id comes from the address and is sent as text, hence the inner quotes. In the cart below
  // it is a number without them.
  expect(JSON.stringify(shop.requests('GETALLREVIEW'))).toContain(`"product_id":"${id}"`);
  // One request for both products: moving on to the related one must not ask for the offers again.
  expect(shop.requests('GET_ALL_OFFERS')).toHaveLength(1);

  await page.goBack();
  await expect(name(shop)).toHaveText(first);
  await button(shop, /Add to Cart/i).click();
  await expect.poll(() => cart(shop)).toContain('"product_id":1001');
  // The product looked at in between must not slip into the cart after going Back.
  expect(await cart(shop)).not.toContain(`"product_id":${id}`);
});

test('Hestimor: the reviews by their stars, then a size is chosen and added', async ({ open }) => {
  const shop = await open('hestimor', '/product-details/1001', (it) => it.answer('GETALLREVIEW', reviews));
  const { page } = shop;
  const stars = button(shop, '4.3 of 5 stars');
  await stars.press('Enter');
  const dialog = page.getByRole('dialog', { name: 'Reviews' });
  await expect(dialog.getByRole('article')).toHaveCount(4);
  await shop.expectAccessible();
  // From here on the shop answers with no reviews, so the empty list after pressing Good shows
  // that the filter asks the shop and does not sift what is already loaded.
  await shop.answer('GETALLREVIEW', { success: 1, result: {} });
  await dialog.getByRole('button', { name: /^Good/ }).click();
  await expect(dialog.getByText('No reviews to show.')).toBeVisible();
  // The counts still come from the full list, though the filtered answer was empty.
  await expect(dialog.getByRole('button', { name: /^Excellent/ })).toContainText('2');
  expect(shop.requests('GETALLREVIEW').at(-1)).toMatchObject({
    extras: { find: { parent_id: '1001', status: 'Approved', rating: 4 } },
  });
  await page.keyboard.press('Escape');
  await expect(stars).toBeFocused();

  // The anchors keep the pattern from matching other buttons that merely contain an L, such as XL.
  await button(shop, /^\s*L\s*$/).click();
  await button(shop, 'Add to Cart').press('Enter');
  // The closing quote shows that the name in the cart ends with the size.
  await expect.poll(() => cart(shop)).toContain(' - L"');
  await expect(page.locator('app-product-details app-stepper')).toBeVisible();
  // M is not in the cart yet, so the stepper for L has to give way to the button again.
  await button(shop, /^\s*M\s*$/).click();
  await expect(button(shop, 'Add to Cart')).toBeVisible();
});

test('Wendalis: a PIN code is checked, and a failed check leaves no old promise', async ({ open }) => {
  const shop = await open('wendalis', '/product-details/1001');
  const { page } = shop;
  const field = page.getByPlaceholder('Enter PIN code');
  const check = async (code: string) => {
    await field.fill(code);
    await field.press('Enter');
  };
  await check('5600a');
  await expect(page.getByText('Invalid Pincode')).toHaveCount(2);
  await check('900001');
  await expect(page.getByText('We are currently not delivering at this location')).toBeVisible();
  // Blanks within and after the code are accepted and still lead to a check.
  await check('560 001 ');
  await expect(page.locator('app-delivery-check [aria-live]')).toHaveText(/^\s*Delivery available\s*Get it by \d/);
  // Two requests for three entries: the malformed code is turned down on the page without asking
  // the shop.
  expect(shop.requests('DELIVERY_AVAILABILITY')).toHaveLength(2);
  await shop.expectAccessible();

  await shop.fail('DELIVERY_AVAILABILITY', 500, { message: 'The courier is asleep.' });
  await check('560002');
  await expect(page.getByText('The courier is asleep.')).toBeVisible();
  // The promise for the earlier code must go when the new check fails, or it would seem to hold
  // for 560002.
  await expect(page.getByText('Delivery available')).toBeHidden();
  await expect(page.locator('app-delivery-check .spinner-border')).toHaveCount(0);
});

test('Gorvella: the reviews in their tab and on their own page, which tells of a failure', async ({ open }) => {
  const shop = await open('gorvella', '/product-details/1001', (it) => it.answer('GETALLREVIEW', reviews));
  const { page } = shop;
  const panel = page.locator('app-product-review');
  // End moves to the last tab, which holds the reviews.
  await page.getByRole('tab', { name: 'Question And Answers', selected: true }).press('End');
  await expect(panel).toContainText('4.3 out of 5');
  // A list of patterns demands exactly as many articles, in this order, so the null entry and the
  // unapproved one must both be left out.
  await expect(panel.getByRole('article')).toHaveText([/Lovely/, /Fine/, /Useful/, /So so/]);
  await shop.expectAccessible();

  await shop.go('/product-review/1002');
  await expect(page.getByRole('heading', { name: 'Reviews', level: 1 })).toBeVisible();
  await expect(panel.getByRole('article')).toHaveCount(4);
  await shop.fail('GETALLREVIEW', 500, { message: 'No reviews today.' });
  // Another product is opened after the failure is set, so the four reviews shown before must
  // vanish and not stand in for the missing ones.
  await shop.go('/product-review/1003');
  await expect(page.getByText('No reviews today.')).toBeVisible();
  await expect(panel.getByRole('article')).toHaveCount(0);
});

test('a wide table in a description scrolls by itself, and a name without blanks does not widen a phone', async ({
  open,
}) => {
  // Thirteen cells in one row, the last with its own text so that the test can scroll to it.
  const row = (last: string) => `<tr>${'<td>Conductivity</td>'.repeat(12)}<td>${last}</td></tr>`;
  // Three ways for a table to be too wide: by its content, by fixed columns of 13 × 150 = 1950px
  // although its own width is 0, and inside a placed box that is 1000px wide but 9px high.
  const table = `<table>${row('Last')}</table><table width="2000" style="table-layout: fixed; width: 0">
    <colgroup>${'<col width="150">'.repeat(13)}</colgroup>${row('Fixed')}</table>
    <div style="position: absolute; height: 9px; width: 1000px"><table style="width: 1000px">${row('Placed')}</table></div>`;
  const product = {
    ...productOf('Dunmerrow', ({ product_type }) => product_type === 'Simple'),
    name: 'W'.repeat(60),
    description: { short_desc: table, other_description: table },
  };
  const { page } = await open('dunmerrow', `/product-details/${product.id}`, async (shop) => {
    // The size of a phone has to be set before the product is laid out.
    await shop.page.setViewportSize({ width: 390, height: 844 });
    await shop.answer('PRODUCT_DETAILS', { success: 1, status_code: 200, result: { data: [product] } });
  });
  const cell = page.getByRole('tabpanel').getByRole('cell').first();
  // A low cell means that the columns were not squeezed until the words broke over many lines.
  expect((await cell.boundingBox())?.height).toBeLessThan(50);
  for (const name of ['Last', 'Fixed', 'Placed']) {
    const last = page.getByRole('tabpanel').getByRole('cell', { name });
    await expect(last).not.toBeInViewport();
    // The nearest ancestor that can take the focus should be the scrolling box; arrow keys move it
    // only while it is focused.
    await last.locator('xpath=ancestor::*[@tabindex="0"][1]').focus();
    for (let press = 0; press < 45; press++) await page.keyboard.press('ArrowRight');
    await expect(last).toBeInViewport();
  }
  // The page itself stays as wide as the screen, so neither the tables nor the name of 60 letters
  // has stretched it.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390);
});

test('an unknown product says so and leads to the others, which card and search open', async ({ open }) => {
  const shop = await open('kestrune', '/product-details/99999');
  await expect(shop.page.getByRole('heading', { name: 'We could not find this product' })).toBeVisible();
  await shop.expectAccessible();
  await shop.page.getByRole('button', { name: 'See all products' }).click();
  await shop.page.getByRole('main').getByRole('button', { name: 'Azelaic Peel' }).first().click();
  await expect(shop.page.getByRole('heading', { level: 1 })).toHaveText('Azelaic Peel');
  await shop.page.getByRole('combobox', { name: 'Search' }).fill('retinol');
  await shop.page.getByRole('option', { name: 'Retinol Night Serum' }).click();
  await expect(shop.page.getByRole('heading', { level: 1 })).toHaveText('Retinol Night Serum');
});

test("Hestimor sells a garment whose outlet's record could not be loaded", async ({ open }) => {
  const garment = productOf('Hestimor', ({ id }) => id === 1001);
  // The first request names no outlet and gets the garment; one that names an outlet is refused.
  // The sizes must still be on sale.
  const shop = await open('hestimor', '/product-details/1001', (before) =>
    before.answer('PRODUCT_DETAILS', ({ outlet_id }) =>
      outlet_id === undefined ? { success: 1, status_code: 200, result: { data: [garment] } } : { success: 0 },
    ),
  );
  await button(shop, /^\s*L\s*$/).click();
  await expect(button(shop, 'Add to Cart')).toBeEnabled();
});

test('a product that could not be loaded comes at the second try', async ({ open }) => {
  const shop = await open('kestrune', '/product-details/1001', (before) => before.fail('PRODUCT_DETAILS'));
  await expect(shop.page.getByRole('heading', { name: 'This product could not be loaded' })).toBeVisible();
  await shop.expectAccessible();
  // Comes before the call is restored, so that the product appears through the press on "Try
  // again" and not through a load still under way.
  await shop.rest();
  shop.restore('PRODUCT_DETAILS');
  await shop.page.getByRole('button', { name: 'Try again' }).press('Enter');
  await expect(shop.page.getByRole('heading', { level: 1 })).toHaveText('Vitamin C Serum');
  // The pressed button has gone with the message. That Tab reaches the first picture shows that
  // the focus went on into the product and did not fall back to the top of the page.
  await shop.page.keyboard.press('Tab');
  await expect(shop.page.getByRole('button', { name: 'Picture 1' })).toBeFocused();
});

test('sorrelbystore: related books that come late push nothing on the screen', async ({ open }) => {
  const shop = await open('sorrelbystore', '/product-details/1001', async (before) => {
    await before.page.setViewportSize({ width: 700, height: 1000 });
    // Late enough for the rest of the page to stand before the related books arrive.
    await before.delay('GET_FEATURED_PRODUCTS', 1500);
  });
  const details = shop.page.getByRole('heading', { name: 'Book Details' });
  await expect(details).toBeAttached();
  // The heading must lie below the screen even before the books are there; otherwise their arrival
  // would push it down in plain sight.
  await expect(details).not.toBeInViewport();
  await expect(shop.page.locator('app-related-products li').first()).toBeVisible();
  await expect(details).not.toBeInViewport();
});
