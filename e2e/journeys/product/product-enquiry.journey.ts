/*
 * Drives the enquiry dialog of a product page in five shops, from opening it to the request that
 * goes out. Each test opens a product, fills in the dialog, sends it and then reads back through
 * `enquiries` what was posted, so both the screen and the payload are checked. Replies to
 * ORDER_UPDATION are set up before the press that sends, because a reply can only be steered while
 * its request is still to come. Goods are picked by their properties, so no product id is written
 * here.
 */
import { asCustomer } from '../../checkout.ts';
import type { ShopTitle } from '../../../src/app/core/shop/shop-settings.ts';
import { enquiries, submit } from '../../enquiries.ts';
import { tabTo } from '../../keyboard.ts';
import { picture, productOf } from '../../samples.ts';
import { expect, test } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

const simple = (shop: ShopTitle) => productOf(shop, ({ product_type }) => product_type === 'Simple');
/**
 * The strict comparison passes over goods that have no pricing at all, as `undefined === 0` is
 * false.
 */
const unpriced = productOf('Kestrune', ({ pricing }) => pricing?.raw?.price === 0);

test('Kestrune: an enquiry by keyboard keeps its entries when it is refused, and goes out the next time', async ({
  open,
}) => {
  const shop = await open('kestrune', `/product-details/${unpriced.id}`, asCustomer);
  const { page } = shop;
  const button = page.getByRole('button', { name: 'Enquiry', exact: true });
  await tabTo(button);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog').getByLabel('Mobile')).toHaveValue('9876543210');
  await tabTo(page.getByRole('dialog').getByLabel('Message'));
  await page.keyboard.type('What do ten cost?');

  await shop.answer('ORDER_UPDATION', { success: 0, message: 'We are taking stock.' });
  // The focus is still in the message field, so a single Tab has to reach the button that sends.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog').getByRole('alert')).toHaveText('We are taking stock.');
  await expect(page.getByRole('dialog').getByLabel('Message')).toHaveValue('What do ten cost?');
  await shop.expectAccessible();

  shop.restore('ORDER_UPDATION');
  // Enter alone is enough only if the refusal left the focus on the sending button, so this press
  // checks that too.
  await page.keyboard.press('Enter');
  await expect(page.getByText('Request Submitted')).toBeVisible();
  await expect(button).toBeFocused();
  // The refused attempt is entry 0, which makes the accepted one entry 1.
  expect(enquiries(shop)[1]).toMatchObject({ message: 'What do ten cost?', companyName: unpriced.name });
});

test('Tovrin: a refused certificate holds the application back, good ones travel with it', async ({ open }) => {
  const shop = await open('tovrin', `/product-details/${simple('Tovrin').id}`, asCustomer);
  const { page } = shop;
  await page.getByRole('button', { name: 'APPLY NOW' }).click();
  await page.getByRole('dialog').getByLabel('Message').fill('I would like to join.');
  await page.getByLabel('12th Certificate').setInputFiles(picture('scan.png'));
  await page.getByLabel('UG Certificate').setInputFiles(picture('degree.pdf'));
  await expect(page.getByText('invalid file type.')).toBeVisible();
  await page.getByRole('button', { name: 'SUBMIT', exact: true }).click();
  await expect(page.getByLabel('UG Certificate')).toBeFocused();
  await shop.expectAccessible();

  await page.getByLabel('UG Certificate').setInputFiles(picture('scan.png'));
  await shop.delay('ORDER_UPDATION', 300);
  await submit(page);
  // `toMatchObject` also compares the length of a list, so the single entry shows that the held
  // application was not sent. Both files are called scan.png, which leaves the field's mark, 12th
  // or ug, to tell them apart.
  expect(enquiries(shop)).toMatchObject([{ imageFile: [expect.stringMatching(/12th/), expect.stringMatching(/ug/)] }]);
});

test('Dunmerrow: a chart goes with its own enquiry and not with the next', async ({ open }) => {
  const shop = await open('dunmerrow', `/product-details/${simple('Dunmerrow').id}`, asCustomer);
  const { page } = shop;
  await shop.delay('ORDER_UPDATION', 300);
  // The second pass hands over an empty list, which clears the file input, so only the first
  // enquiry has a chart.
  for (const chart of [[picture('chart.png')], []]) {
    await page.getByRole('button', { name: 'Submit Enquiry' }).click();
    // This has to come before the input is set, since clearing it would hide a chart left over
    // from the first pass.
    await expect(page.getByText('chart.png')).toBeHidden();
    await page.getByLabel('Upload Chart').setInputFiles(chart);
    await page.getByRole('dialog').getByLabel('Diameter').fill('2.5');
    await page.getByLabel('Enter Specification').fill('As drawn.');
    await submit(page);
  }
  const [first, second] = enquiries(shop);
  expect(first).toMatchObject({ diameter: 2.5, e_length: null, imageFile: expect.stringMatching(/chart\.png$/) });
  // Without a file the key itself has to be absent; a null or an empty string would fail here.
  expect(second).not.toHaveProperty('imageFile');
});

test('Yestrum: back from signing in, the enquiry opens by itself', async ({ open }) => {
  const shop = await open('yestrum', `/product-details/${simple('Yestrum').id}`);
  await shop.page
    .getByRole('main')
    .getByRole('button', { name: /enquir|quote/i })
    .first()
    .click();
  await signInByPassword(shop, '9876543210');
  const dialog = shop.page.getByRole('dialog');
  // Eleven digits are one too many. The ten typed further down go out as a number, not as text.
  await dialog.getByLabel('Mobile').fill('98765432101');
  await expect(dialog).toContainText("Mobile Number can't be more than 10 characters long.");
  await shop.expectAccessible();
  await dialog.getByLabel('Mobile').fill('9000000001');
  await dialog.getByLabel('Length(mm)').fill('120');
  await dialog.getByLabel('Usage').selectOption('Recycle');
  await dialog.getByLabel('Message').fill('With our logo.');
  await shop.delay('ORDER_UPDATION', 300);
  await submit(shop.page);
  expect(enquiries(shop)).toMatchObject([{ phone_number: 9000000001, e_length: 120, usage: 'Recycle' }]);
});

test('Salvinth: back from signing in, an enquiry opens without a button too', async ({ open }) => {
  // The customer is signed in already, so the address alone, with its `fromLogin`, has to open the
  // dialog.
  const shop = await open('salvinth', `/product-details/${simple('Salvinth').id}?fromLogin=fromLogin`, asCustomer);
  const dialog = shop.page.getByRole('dialog');
  await dialog.getByLabel('Message').fill('What do ten cost?');
  await shop.delay('ORDER_UPDATION', 300);
  await submit(shop.page);
  expect(enquiries(shop)).toMatchObject([{ customer_id: '101', message: 'What do ten cost?' }]);
});
