/*
 * Covers goods printed with the customer's own pictures, from the rows and upload slots of the
 * dialog to the line stored in the cart. The helpers find a row by its design number, so they
 * follow whichever row holds that number at the moment. `save` is for attempts that must succeed,
 * as it waits for the dialog to go; where a refusal is expected, the tests press the button
 * themselves. Uploads are made to fail or to take long, and the cart is then read from storage to
 * see what came of them.
 */
import type { Page } from '@playwright/test';
import { endpoints } from '../../../src/app/core/endpoints/endpoint-table.ts';
import type { CartItem } from '../../../src/app/core/records/records.ts';
import { tabTo } from '../../keyboard.ts';
import { loaderOf } from '../../loader.ts';
import { picture, productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';

const mugs = productOf('Yarrowin', ({ name }) => name === 'Couple Mugs, Set of Two');
const shirt = productOf('Yarrowin', ({ name }) => name === 'Photo T-Shirt');

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const design = (page: Page, number: number) => page.getByRole('group', { name: `Design ${number}` });
const quantity = (page: Page, row: number) => design(page, row).getByRole('textbox', { name: 'Quantity' });
/**
 * A missing record reads as an empty list, so a test can compare with `[]` whether the cart was
 * emptied or never stored.
 */
const cart = async ({ storage }: Shop) => (await storage.record<CartItem[]>('cart')) ?? [];

function place(page: Page, row: number, slot: number, name = 'image.png'): Promise<void> {
  return design(page, row).getByLabel(`Upload picture ${slot}`).setInputFiles(picture(name));
}

async function save(page: Page): Promise<void> {
  await button(page, 'Save').click();
  // Callers read the cart right after this, so they rely on the dialog staying open until the line
  // is stored.
  await expect(page.getByRole('heading', { name: 'Confirm Order details' })).toBeHidden();
}

test('two rows of own pictures outlive a failed upload, are saved, and can be edited and given up', async ({
  open,
}) => {
  const shop = await open('yarrowin', `/product-details/${mugs.id}`);
  const { page } = shop;
  await tabTo(button(page, 'Add to Cart'));
  await page.keyboard.press('Enter');
  await place(page, 1, 1);
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toHaveText('Please upload all images as per product!');
  await place(page, 1, 2, 'photo.heic');
  const why = 'Only pictures whose names end in .jpg, .jpeg, .png or .gif can be printed.';
  await expect(design(page, 1).getByText(why)).toBeVisible();
  await shop.expectAccessible();
  await button(page, 'Save').click();
  await expect(page.getByRole('alert').filter({ hasText: why })).toHaveCount(2);
  await place(page, 1, 2);
  await expect(design(page, 1).getByText(why)).toBeHidden();
  await design(page, 1).getByLabel('Text to be displayed').fill('Anna');
  await quantity(page, 1).fill('2');
  await button(page, 'Add a design').click();
  await expect(design(page, 2).getByLabel('Upload picture 1')).toBeFocused();
  await expect(quantity(page, 2)).toHaveValue('');
  await place(page, 2, 1, 'c.png');
  // The mixed case has to pass the check of the file's ending and survive in the stored name.
  await place(page, 2, 2, 'd.Png');

  await shop.fail('UPLOAD_MASK_IMAGE');
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toHaveText('Something bad happened. Please try again!');
  // Escape may close the error message only: the four pictures, two rows of two, are still
  // expected in the dialog, and the focus on Save.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog').getByRole('img', { name: /^Your picture/ })).toHaveCount(4);
  await expect(button(page, 'Save')).toBeFocused();
  expect(await cart(shop)).toEqual([]);
  await shop.expectAccessible();

  shop.restore('UPLOAD_MASK_IMAGE');
  await save(page);
  const ends = (end: string) => expect.stringMatching(new RegExp(`${end}$`));
  // Both files of the first row are called image.png, so the stored names need the numbers in
  // front: 0_0 for slot 1 and 0_1 for slot 2.
  const first = { image_1: ends('0_0_image.png'), image_2: ends('0_1_image.png'), text: 'Anna' };
  const second = { image_1: ends('c.png'), image_2: ends('d.Png'), text: '' };
  // The pictures are listed once per piece, not once per row. Row 1 has quantity 2 and appears
  // twice, row 2 was left blank and counts as 1, which makes 3 pieces at 649, or 1947.
  expect(await cart(shop)).toMatchObject([
    {
      quantity: 3,
      sub_total: 3 * 649,
      uploaded_images: [{ quantity_1: first }, { quantity_2: first }, { quantity_3: second }],
    },
  ]);

  await expect(button(page, 'Edit pictures and quantity')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(quantity(page, 1)).toHaveValue('2');
  await design(page, 2).getByLabel('Text to be displayed').fill('Ravi');
  await button(page, 'Close').click();
  // The dialog was closed without saving, yet the text must still be there: closing keeps the
  // draft.
  await button(page, 'Edit pictures and quantity').click();
  await expect(design(page, 2).getByLabel('Text to be displayed')).toHaveValue('Ravi');
  // The text goes back to empty so that `second` still describes this row when the cart is
  // compared below.
  await design(page, 2).getByLabel('Text to be displayed').fill('');
  await button(page, 'Remove Design 1').click();
  // The former second row has moved up to number 1, and the quantity that was left blank now reads
  // 1.
  await expect(quantity(page, 1)).toHaveValue('1');
  await place(page, 1, 2, 'e.png');
  await save(page);
  // The row keeps its c.png from the earlier save, and only the slot that was filled again gets a
  // new name.
  expect(await cart(shop)).toMatchObject([
    { quantity: 1, sub_total: 649, uploaded_images: [{ quantity_1: { ...second, image_2: ends('e.png') } }] },
  ]);

  await button(page, 'Edit pictures and quantity').click();
  await button(page, 'Reset').click();
  await save(page);
  expect(await cart(shop)).toEqual([]);
  await expect(button(page, 'Add to Cart')).toBeFocused();
});

test('a size keeps its own line within the limit, and the cart leads back to its pictures', async ({ open }) => {
  const shop = await open('yarrowin', `/product-details/${shirt.id}`);
  const { page } = shop;
  // The third size of the shirt. The cart line is expected under this option's id, not under that
  // of the shirt.
  const size = shirt.variant?.option_values?.[2];
  await expect(button(page, 'Add to Cart')).toBeDisabled();
  await page.getByText(size?.option ?? '', { exact: true }).click();
  await button(page, 'Add to Cart').click();
  await design(page, 1).getByLabel('Text to be displayed').fill('Anna');
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toHaveText('Please upload all images as per product!');
  await design(page, 1).getByLabel('Text to be displayed').fill('');
  await quantity(page, 1).fill('2');
  // Neither text nor picture is given now, and the row must still be there afterwards, since the
  // next step fills it.
  await button(page, 'Save').click();
  await place(page, 1, 1);
  await quantity(page, 1).fill('99999');
  await button(page, 'Save').click();
  await expect(page.getByRole('alert')).toHaveText('maximum Cart value has been reached!');
  // The refusal for quantity must not cost the picture: lowering the number is enough for the next
  // save.
  await quantity(page, 1).fill('2');
  await save(page);
  expect(await cart(shop)).toMatchObject([{ product_id: size?.id, quantity: 2 }]);

  await shop.go('/cart');
  await page.getByRole('button', { name: /^More: .*Photo T-Shirt/ }).click();
  // More on the cart page opens the dialog instead of counting up, so the quantity is still 2.
  await expect(quantity(page, 1)).toHaveValue('2');
  await expect(design(page, 1).getByRole('img', { name: 'Your picture 1' })).toBeVisible();
});

for (const [next, url] of [
  ['page', '/cart'],
  ['product', `/product-details/${mugs.id}`],
]) {
  test(`an upload covers its own page, and not the ${next} that the customer opens meanwhile`, async ({ open }) => {
    const shop = await open('yarrowin', '/product-details/1001');
    const { page } = shop;
    const loader = loaderOf(page);
    // The slow upload leaves time to move on while it runs. The slow pricing after it stretches
    // the moment in which the loader could come back over the wrong page.
    await shop.delay('UPLOAD_MASK_IMAGE', 2500);
    await shop.delay('STRUCTURED_PROMOTION', 1000);
    await button(page, 'Add to Cart').click();
    await place(page, 1, 1);
    // Listening starts before Save is pressed, so that the request cannot pass unnoticed.
    const priced = page.waitForRequest((request) => request.url().endsWith(endpoints.STRUCTURED_PROMOTION[1]));
    await button(page, 'Save').click();
    await expect(loader).toBeVisible();
    await shop.go(url);
    await expect(loader).toBeHidden();
    if (next === 'product') {
      await expect(page.getByRole('heading', { level: 1 })).toContainText('Couple Mugs');
      await button(page, 'Add to Cart').click();
      await place(page, 1, 1);
    }
    await priced;
    // `isVisible` answers at once. An expectation would retry, and so would pass as soon as a
    // wrongly shown loader had gone.
    expect(await loader.isVisible()).toBe(false);
    // The line has to reach the cart although the customer has left the page that began it.
    await expect.poll(() => cart(shop)).toHaveLength(1);
    await shop.rest();
    // what was begun for the next product stays
    await expect(page.getByRole('dialog').getByRole('img')).toHaveCount(next === 'product' ? 1 : 0);
  });
}

test('a product that comes in late closes the dialog of the one before it', async ({ open }) => {
  const shop = await open('yarrowin', '/product-details/1012');
  const { page } = shop;
  const slots = page.getByRole('dialog').getByLabel(/^Upload picture/);
  const name = page.getByRole('heading', { level: 1 });
  await button(page, 'Add to Cart').click();
  // The number of slots tells the two products apart: four here, one for product 1001.
  await expect(slots).toHaveCount(4);
  await button(page, 'Close').click();
  const first = await name.innerText();
  await shop.go('/product-details/1001');
  await expect(name).not.toHaveText(first);

  await shop.delay('PRODUCT_DETAILS', 2000);
  await page.goBack();
  // The details of product 1012 are held back, so this button still belongs to 1001, as the single
  // slot confirms.
  await button(page, 'Add to Cart').click();
  await expect(slots).toHaveCount(1);
  await place(page, 1, 1);
  await expect(name).toHaveText(first);
  await expect(slots).toHaveCount(0);
  await button(page, 'Add to Cart').click();
  await expect(slots).toHaveCount(4);
  // The picture placed for 1001 must not turn up in the dialog of 1012.
  await expect(page.getByRole('dialog').getByRole('img')).toHaveCount(0);
});
