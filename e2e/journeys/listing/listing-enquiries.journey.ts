/*
 * Buys and enquires straight from the cards of a listing, then checks what reached the stored cart
 * or the recorded enquiries. A test opens a category, finds its card by a piece of text and works
 * inside that card or the dialog it opens. The cart tests compare parallel lists of sizes,
 * quantities and prices, so one misplaced entry shows. The enquiry tests slow the order request
 * before they submit and then expect exactly one enquiry, which also proves that refused or
 * abandoned attempts sent nothing.
 */
import type { Locator } from '@playwright/test';
import { asCustomer } from '../../checkout.ts';
import { enquiries, submit } from '../../enquiries.ts';
import { picture } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';

/**
 * Encoding keeps a name with blanks or an "&" together as one term.
 */
const category = (name: string) => `/productListing?type=filter&terms=${encodeURIComponent(name)}`;
/**
 * The text may occur in several cards, and the first one is taken, so a name has to be specific
 * enough to put the right card in front.
 */
const cardOf = (shop: Shop, name: string) =>
  shop.page.locator('app-product-listing article').filter({ hasText: name }).first();
/**
 * Playwright applies exact to strings only; a RegExp has to carry its own anchors, as the callers'
 * leading ^ does.
 */
const button = (within: Locator, name: string | RegExp) => within.getByRole('button', { name, exact: true });

test('Trelmont: three sizes go into one line, the middle one leaves it, and the prices stay paired @both', async ({
  open,
}) => {
  const shop = await open('trelmont', category('GI Pipes'));
  const { page } = shop;
  const card = cardOf(shop, 'Plain End');
  const add = button(card, /^Add to Cart/);
  const cart = () => shop.storage.record('cart');
  const pick = async (within: Locator, menu: RegExp, value: string) => {
    await within.locator('app-drop-down').getByRole('button', { name: menu }).press('Enter');
    // Focus has to be inside the open menu before an item is pressed, since a late move of focus
    // could take the key away from it.
    await expect(within.locator('[role=menu] :focus')).toBeVisible();
    await within.getByRole('menuitemradio', { name: value, exact: true }).press('Enter');
  };
  await expect(add).toBeDisabled();
  await expect(card).toContainText('Select\u00a0inch');

  // The arrow key opens the menu on its first item, so one more press reaches the second, 3/4. The
  // dot in the pattern below stands for that slash.
  await button(card, /^inch .*Plain End/).press('ArrowDown');
  await expect(card.getByRole('menuitemradio').first()).toBeFocused();
  await shop.expectAccessible();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await expect(button(card, /^3.4inch .*Plain End/)).toBeFocused();
  // a pick on another card is that card's alone
  await pick(cardOf(shop, 'Threaded'), /inch/, '4');
  await add.press('Enter');
  // Adding replaces the button, so focus has to move to the stepper or a keyboard user would lose
  // their place.
  await expect(card.locator('app-stepper')).toBeFocused();
  await pick(card, /class/, 'Heavy');
  await add.press('Enter');
  await pick(card, /inch/, '1/2');
  // The double click must count once: the third quantity expected below is 1, not 2.
  await add.dblclick();
  // The third name says Light although Heavy was picked before it, so choosing another inch starts
  // the class afresh.
  const names = ['3/4inch - Light', '3/4inch - Heavy', '1/2inch - Light'].map(
    (size) => `GI Pipe, Plain End - ${size}class`,
  );
  // The three lists belong together by index: 3/4 Light is 1 at 567, 3/4 Heavy 1 at 964 and 1/2
  // Light 1 at 420.
  await expect.poll(cart).toMatchObject([{ subcart: names, subquantity: [1, 1, 1], price: [567, 964, 420] }]);
  await card.getByRole('textbox').fill('');
  await card.getByRole('textbox').pressSequentially('25');

  await pick(card, /inch/, '3/4');
  await pick(card, /class/, 'Heavy');
  // Heavy stands at 1, so one step down removes it. Index 1 has to leave all three lists at once;
  // otherwise the 25 pieces of 1/2 would be paired with 964 instead of 420.
  await button(card, /^Less: .*Heavy/).press('Enter');
  await expect(add).toBeFocused();
  await expect(card.getByRole('listitem')).toHaveText([`${names[0]} x1`, `${names[2]} x25`, 'Select Size']);
  expect(await cart()).toMatchObject([{ subcart: [names[0], names[2]], subquantity: [1, 25], price: [567, 420] }]);

  await card.getByRole('img').first().click();
  // The card still has Heavy chosen, so its picture leads to that size even though it has just
  // left the cart.
  await expect(page.locator('app-sub-items')).toContainText('Gi Pipe, Plain End - 3/4inch - Heavyclass');

  // each size in the cart leads to itself, not to the one that began the line
  await shop.go('/cart');
  await page.getByRole('main').getByText(names[2]).first().click();
  await expect(page.locator('app-sub-items').getByRole('textbox')).toHaveValue('25');
});

test('Dunmerrow: a guest is asked to sign in; a customer buys a size at its sale price', async ({ open }) => {
  const shop = await open('dunmerrow', category('Mild Steel Wires'));
  const { page } = shop;
  const card = cardOf(shop, 'ER70S-6');
  const add = button(card, /^Add to Cart/);
  // Expects the button to be disabled before either choice is made, so it can only be called on a
  // card with nothing selected yet.
  const choose = async () => {
    await expect(add).toBeDisabled();
    await card.getByRole('combobox', { name: 'Size' }).selectOption('1.0 mm');
    await card.getByRole('combobox', { name: 'Type' }).selectOption('15 kg spool');
  };
  await choose();
  await add.click();
  await expect(page).toHaveURL(/login-new\?forLogin=$/);

  await asCustomer(shop);
  await page.goBack();
  // The reload makes the app start again with the customer signed in. It also drops the choices,
  // which is why choose follows once more.
  await page.reload();
  await choose();
  await expect(card.locator('.price')).toHaveText(/^₹1519\s*instead of ₹1709$/);
  await add.press('Enter');
  await card.getByRole('textbox').fill('3');
  await expect.poll(() => shop.storage.record('cart')).toMatchObject([{ product_id: 5006, quantity: 3, cost: 1519 }]);
  await expect.poll(() => shop.requests('STRUCTURED_PROMOTION')).toHaveLength(2);
  await button(card, /^In the cart/).hover();
  // The tooltip gives the price of one spool beside the quantity, 3 and 1,519.00, not the total of
  // 4,557.
  await expect(card.getByRole('tooltip')).toContainText('1.0 mm, 15 kg spool 3 ⤬ ₹1,519.00');
  await shop.expectAccessible();

  await card.getByRole('combobox', { name: 'Type' }).selectOption('5 kg spool');
  // The smaller spool is a different size and not in the cart, so the card offers to add again
  // while the first line stays.
  await expect(add).toBeEnabled();
});

test('Dunmerrow: an enquiry goes out with its chart, once the mobile number is right', async ({ open }) => {
  const shop = await open('dunmerrow', category('Torches and Spares'), asCustomer);
  const dialog = shop.page.getByRole('dialog', { name: 'Enquiry Form - MIG Torch, 3 m' });
  await button(cardOf(shop, 'MIG Torch'), /^Submit Enquiry/).click();
  await dialog.getByLabel('Mobile').fill('6876543210');
  await dialog.getByLabel('Upload Chart').setInputFiles(picture('chart.png'));
  await dialog.getByLabel('Enter Specification').fill('As drawn.');
  await button(dialog, 'SUBMIT').click();
  // 6876543210 is refused and 7876543210 accepted; they differ in the first digit alone. Chart and
  // specification are not entered again, so the refusal must leave them in the form.
  await expect(dialog).toContainText('Mobile Number is invalid.');
  await shop.expectAccessible();
  await dialog.getByLabel('Mobile').fill('7876543210');
  await shop.delay('ORDER_UPDATION', 300);
  await submit(shop.page);
  // An array of one matches exactly one enquiry, so the refused attempt may not have been sent.
  expect(enquiries(shop)).toMatchObject([
    { product_name: 'MIG Torch, 3 m', imageFile: expect.stringMatching(/chart\.png$/) },
  ]);
});

test('Kestrune: a step back closes the enquiry, and the next one goes out', async ({ open }) => {
  const clinic = category('Aesthetical Treatments For Professional');
  // The shop opens on a narrower list first, which puts an entry behind the one where the dialog
  // is opened.
  const shop = await open('kestrune', `${clinic}&terms=Serum`, asCustomer);
  const { page } = shop;
  const dialog = page.getByRole('dialog', { name: 'Enquiry Form' });
  const ask = button(cardOf(shop, 'Clinic Peel Kit'), /^SUBMIT ENQUIRY/);
  await shop.rest();
  await shop.go(clinic);
  await shop.rest();
  await ask.click();
  await dialog.getByLabel('Message').fill('Never mind.');
  await page.goBack();
  // Back is spent on the dialog alone: the same card's button is used again below without any
  // navigation.
  await expect(dialog).toBeHidden();

  await shop.rest();
  await ask.press('Enter');
  // Closing by Back keeps the draft, so the new message has to replace it; fill does that, where
  // typing would add to it.
  await expect(dialog.getByLabel('Message')).toHaveValue('Never mind.');
  await dialog.getByLabel('Message').fill('What do ten cost?');
  await shop.delay('ORDER_UPDATION', 300);
  await submit(page);
  await expect(ask).toBeFocused();
  expect(enquiries(shop)).toMatchObject([{ companyName: 'Clinic Peel Kit', message: 'What do ten cost?' }]);
});

test('Tovrin: an application does not outlive the page, and the next one goes out', async ({ open }) => {
  const shop = await open('tovrin', '/', asCustomer);
  const { page } = shop;
  const apply = page.locator('app-product-listing').getByRole('button', { name: 'APPLY NOW' }).first();
  await shop.go('/productListing?type=combine');
  await apply.click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  // Unlike a dialog that only closes, this Back has to leave the listing itself. Waiting until it
  // is hidden ensures that the next click meets the page built by goForward.
  await expect(page.locator('app-product-listing')).toBeHidden();
  await page.goForward();

  await apply.click();
  await page.getByLabel('UG Certificate').setInputFiles(picture('degree.png'));
  await page.getByRole('dialog').getByLabel('Message').fill('I would like to join.');
  await shop.delay('ORDER_UPDATION', 300);
  await submit(page);
  expect(enquiries(shop)).toMatchObject([{ customer_id: 101, imageFile: expect.stringMatching(/degree\.png$/) }]);
});

test('Yestrum: an enquiry offers the standard colours and the materials of its product', async ({ open }) => {
  const shop = await open('yestrum', '/productListing?type=searchresults&terms=Machine%20Cover&terms=Tags', asCustomer);
  const dialog = shop.page.getByRole('dialog', { name: 'Enquiry Form - Machine Cover' });
  await button(cardOf(shop, 'Machine Cover'), /^Submit Enquiry/).press('Enter');
  // The colour is not touched afterwards, so the first option, Black, is what the enquiry carries.
  await expect(dialog.getByLabel('Color').locator('option')).toHaveText(['Black', 'White', 'Green']);
  await dialog.getByLabel('Material').selectOption('HIPS');
  await dialog.getByLabel('Length(mm)').fill('120');
  await dialog.getByLabel('Message').fill('With our logo.');
  await shop.delay('ORDER_UPDATION', 300);
  await submit(shop.page);
  // The typed "120" goes out as a number, and the width left blank as null rather than 0 or an
  // empty text.
  expect(enquiries(shop)).toMatchObject([{ material: 'HIPS', color: 'Black', e_length: 120, width: null }]);
});
