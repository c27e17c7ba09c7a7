/*
 * Works through the address step: adding, editing and confirming addresses by map, by hand or by
 * device location, and the delivery charge that follows from the confirmed one. Small locator
 * helpers, bound to the shipping card, keep the tests short; they take the shop as an argument
 * because one test runs two shops side by side. Tests pass the delivery step with saveDelivery
 * first, since the address step comes after it. They then compare the address on the card, the
 * amounts in the order summary and the requests sent.
 */
import type { Locator } from '@playwright/test';
import { endpoints } from '../../../src/app/core/endpoints/endpoint-table.ts';
import {
  addFirstAddress,
  asCustomer,
  confirmAddress,
  deliverHere,
  expectConfirmed,
  expectStep,
  openCheckout,
  pay,
  register,
  review,
  saveDelivery,
  signIn,
  step,
} from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { loaderOf } from '../../loader.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { unusedNumber } from '../../signing-in.ts';

const refusal = "Sorry, We can't deliver to your Location";
const card = (shop: Shop) => step(shop, 'shipping');
/**
 * The match is exact because EDIT would otherwise also find "EDIT ADDRESS MANUALLY" and the two "+
 * ADD OR EDIT" buttons.
 */
const button = (shop: Shop, name: string) => card(shop).getByRole('button', { name, exact: true });
const field = (shop: Shop, name: string) => card(shop).getByRole('textbox', { name });
/**
 * The location is a combobox with suggestions and not a plain text box, so the helper above does
 * not find it.
 */
const location = (shop: Shop) => card(shop).getByRole('combobox', { name: 'Enter Location' });
const summary = ({ page }: Shop) => page.locator('app-order-summary');

async function fillIn(shop: Shop, values: Record<string, string>): Promise<void> {
  for (const [name, value] of Object.entries(values)) await field(shop, name).fill(value);
}

test('Moribel: a new address by map, which a failed save does not lose', async ({ open }) => {
  const shop = await openCheckout(open, 'Moribel');
  const { page } = shop;
  const mobile = await register(shop);
  await saveDelivery(shop, { tomorrow: true });
  await expectStep(shop, 'shipping');
  await expect(field(shop, 'Mobile Number')).toHaveValue(mobile);
  // Saving the untouched form puts the focus on the location. The typing below relies on that, as
  // it goes to whatever has the focus.
  await button(shop, 'SAVE').click();
  await expect(card(shop).getByText('Please select your location from Maps.')).toBeVisible();
  await expect(location(shop)).toBeFocused();
  await page.keyboard.type('hill');
  await card(shop).getByRole('option').click();
  await expect(card(shop).getByText(refusal)).toBeVisible();
  await shop.expectAccessible();

  // The suggestion lay outside the delivery area. A click lands in the middle of the map and moves
  // the address to a place that is served, which also fills in the city.
  await card(shop).getByRole('application', { name: 'Map' }).click();
  await expect(card(shop).getByText(refusal)).toBeHidden();
  await expect(field(shop, 'City')).toHaveValue('Chennai');
  // The text is kept because the saved address is later found by it, both as a radio button and on
  // the confirmed card.
  const found = await location(shop).inputValue();
  await fillIn(shop, { 'Flat No': 'Flat 7', Email: 'asha@example.com', 'Full Name': 'Asha Rao' });
  await shop.fail('CREATE_CUSTOMER_ADDRESSES');
  await button(shop, 'SAVE').click();
  await expect(page.getByText('Something bad happened; Please try again!')).toBeVisible();
  await expect(field(shop, 'Flat No')).toHaveValue('Flat 7');
  shop.restore('CREATE_CUSTOMER_ADDRESSES');
  // Holding back the answer makes the second half of the double click fall while the save is under
  // way. The two requests counted below are thus the failed save and one successful one.
  await shop.delay('CREATE_CUSTOMER_ADDRESSES', 300);
  await button(shop, 'SAVE').dblclick();

  const saved = card(shop).getByRole('radio', { name: found });
  await expect(saved).toBeFocused();
  expect(shop.requests('CREATE_CUSTOMER_ADDRESSES')).toHaveLength(2);
  // The new address has the focus but is not selected yet. Space selects it, and that brings up
  // DELIVER HERE.
  await expect(button(shop, 'DELIVER HERE')).toBeHidden();
  await page.keyboard.press('Space');
  await tabTo(button(shop, 'DELIVER HERE'));
  await shop.delay('GETSHIPPING_SETTINGS', 300);
  await page.keyboard.press('Enter');
  await expectStep(shop, 'orderinfo');
  await expect(card(shop)).toContainText(found);
  await expect(summary(shop)).toContainText('Delivery Charges');
});

test('the second half of a double tap changes neither where an order goes nor where its bill goes @phone', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Wendalis', undefined, asCustomer);
  const { page } = shop;
  await page.context().grantPermissions(['geolocation']);
  // The device test below gets 5 Beach Road for this position. A stray tap that used the device's
  // location would therefore show up, since the address being edited lies in Temple Street.
  await page.context().setGeolocation({ latitude: 13.0332, longitude: 80.2707 });
  await saveDelivery(shop);
  const tapTwice = async (control: Locator) => {
    await control.scrollIntoViewIfNeeded();
    await shop.rest();
    // The box is measured once, before the first tap and after the scrolling has settled. The
    // second tap goes to the same point even if another control is there by then: a box at 20, 300
    // of 100 by 40 is tapped twice at 70, 320.
    const { x, y, width, height } = (await control.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    // The first pause puts the second tap a quarter of a second after the first; the second gives
    // its effects time to show before anything is checked.
    for (const pause of [250, 800]) {
      await page.touchscreen.tap(x + width / 2, y + height / 2);
      await page.waitForTimeout(pause);
    }
  };
  const other = card(shop).getByRole('radio').nth(1);
  await tapTwice(
    card(shop)
      .locator('label', { has: page.getByRole('radio') })
      .nth(1),
  );
  await expect(other).toBeChecked();
  await expect(card(shop).getByRole('checkbox', { name: /^Billing Address is same/ })).toBeChecked();
  await tapTwice(button(shop, 'EDIT'));
  await shop.rest();
  await expect(location(shop)).toHaveValue(/Temple Street/);
  await tapTwice(button(shop, 'CANCEL'));
  await expect(other).toBeChecked();
});

test('Kestrune: an address is edited and gets GST and billing details; the bill goes to another one', async ({
  open,
}) => {
  const shop = await openCheckout(open, 'Kestrune');
  const { page } = shop;
  // A function, so that each call reads the requests recorded up to that moment.
  const updates = () => shop.requests('UPDATE_CUSTOMER_ADDRESSES');
  const update = async () => {
    await button(shop, 'UPDATE').press('Enter');
    // The focus returns to the selected address once the form has closed after a successful save;
    // only then is it worth waiting for the rest.
    await expect(card(shop).getByRole('radio', { checked: true })).toBeFocused();
    await shop.rest();
  };
  await register(shop);
  await saveDelivery(shop);
  await addFirstAddress(shop);

  await button(shop, '+ ADD OR EDIT BILLING ADDRESS').press('Enter');
  await expect(card(shop).getByLabel('Use this Shipping Address As Billing Address')).toBeFocused();
  await page.keyboard.press('Space');
  await fillIn(shop, { 'Full Name': 'Accounts Desk' });
  await update();
  await button(shop, '+ ADD OR EDIT GST DETAILS').press('Enter');
  await card(shop).getByLabel('Use this Shipping Address As GST Address').check();
  await button(shop, 'UPDATE').click();
  await expect(card(shop).getByText('Enter a valid GST Number.')).toBeVisible();
  await shop.expectAccessible();
  await fillIn(shop, { 'GST Number': '33ABCDE1234F1Z5' });
  await update();
  await button(shop, 'EDIT').press('Enter');
  await fillIn(shop, { 'Flat No': 'Flat 8' });
  // The slow answer leaves time to change the flat again during the save. The form must then stay
  // open with its notice, and the next UPDATE has to send Flat 9.
  await shop.delay('UPDATE_CUSTOMER_ADDRESSES', 500);
  await button(shop, 'UPDATE').press('Enter');
  await fillIn(shop, { 'Flat No': 'Flat 9' });
  await expect(page.getByRole('alert')).toHaveText('Your latest changes are not saved yet.');
  await update();
  // Billing, GST, Flat 8 and Flat 9 make four. The UPDATE without a GST number was refused on the
  // page and sent nothing.
  expect(updates()).toHaveLength(4);
  // The GST details keep Flat 7 from the time they were taken over, although the address itself
  // has moved on to Flat 9. The billing name typed by hand also survives the later updates.
  expect(updates()[3].payload).toMatchObject({
    update_address: {
      address1: 'Flat 9',
      gst_number: '33ABCDE1234F1Z5',
      gst_details: { gst_flat_no: 'Flat 7', gst_same_address: true },
      billing_address: { billing_full_name: 'Accounts Desk', billing_zipcode: '600028' },
    },
  });

  await button(shop, '+ ADD NEW ADDRESS').press('Enter');
  await button(shop, 'EDIT ADDRESS MANUALLY').press('Enter');
  await fillIn(shop, { 'Flat No': 'Shop 2', State: 'Kerala', Email: 'asha@example.com', 'Full Name': 'Asha Rao' });
  // The text is typed key by key so that characters can be refused as they come: "New 4Kochi" ends
  // up as "New Kochi", and "682x001" as "682001".
  await field(shop, 'City').pressSequentially('New 4Kochi');
  await field(shop, 'Zipcode').pressSequentially('682x001');
  await shop.expectAccessible();
  await page.keyboard.press('Enter');
  await card(shop).getByLabel('Billing Address is same as Shipping Address').uncheck();
  // check() needs exactly one match, so this also requires that a single address is offered for
  // the bill.
  await card(shop).getByRole('radiogroup', { name: 'Billing address' }).getByRole('radio').check();
  await shop.expectAccessible();
  await deliverHere(shop);
  await expect(card(shop).getByRole('definition')).toHaveText([/Beach Road/, 'Shop 2,New Kochi,Kerala,682001']);
});

test('Dunmerrow: "600 017" costs what 600017 does, saved or typed, and "60001" is refused', async ({ open }) => {
  // The stored zipcode has a space in it. Confirming the address has to drop the space both on the
  // card and in the request for the charge.
  const saved = { id: 1, customer_id: 101, entire_location: 'Flat 3,Chennai,Tamil Nadu,600 017', zipcode: '600 017' };
  const shop = await openCheckout(open, 'Dunmerrow', undefined, async (opened) => {
    await asCustomer(opened);
    await opened.answer('GET_CUSTOMER_ADDRESSES', { success: 1, result: { data: [saved] } });
  });
  await saveDelivery(shop);
  await deliverHere(shop, 'Flat 3');
  await expect(card(shop).getByRole('definition').first()).toHaveText('Flat 3,Chennai,Tamil Nadu,600017');
  const charge = await summary(shop)
    .getByRole('row', { name: /^Delivery/ })
    .innerText();

  const newcomer = await openCheckout(open, 'Dunmerrow');
  await register(newcomer);
  await saveDelivery(newcomer);
  await location(newcomer).fill('lotus');
  await card(newcomer).getByRole('option').click();
  const zipcode = field(newcomer, 'Zipcode');
  await fillIn(newcomer, { 'Flat No': 'Flat 7', Email: 'asha@example.com', 'Full Name': 'Asha Rao', Zipcode: '60001' });
  await card(newcomer).getByLabel("It's my default Shipping address").check();
  await button(newcomer, 'SAVE').press('Enter');
  await expect(card(newcomer).getByText('Please enter valid zipcode.')).toBeVisible();
  await expect(zipcode).toBeFocused();
  await newcomer.expectAccessible();
  // These are the Devanagari digits of 600 017, space included, and they must be turned into the
  // same 600017.
  await zipcode.fill('६०० ०१७');
  await zipcode.press('Enter');
  await deliverHere(newcomer);
  // The charge was read with innerText, so the comparison uses it too; textContent can differ in
  // white space.
  await expect(summary(newcomer).getByRole('row', { name: /^Delivery/ })).toHaveText(charge, { useInnerText: true });
  // Both shops must have asked exactly once and with the same code, so the refused "60001" led to
  // no request.
  for (const one of [shop, newcomer])
    expect(one.requests('DELHIVERY_CHARGES')).toMatchObject([{ payload: { invoice_charge: { d_pin: '600017' } } }]);
});

test('the page stays covered until the charge is in, whatever else has ended meanwhile', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  await shop.rest();
  // The two answers arrive at different times, 1000 and 2500, so a cover lifted by the first one
  // to finish would be gone too early.
  await shop.delay('TAXSETTINGS', 1000);
  await shop.delay('GET_SHIPMENTMETHODS', 2500);
  await saveDelivery(shop);
  await button(shop, 'DELIVER HERE').click();
  const loader = loaderOf(shop.page);
  await expect(loader).toBeVisible();
  await expect(loader).toBeHidden();
  // isVisible() answers at once instead of retrying. The confirmed address has to be there at the
  // moment the cover goes, not shortly after.
  expect(await card(shop).getByText('DELIVERY ADDRESS', { exact: true }).isVisible()).toBe(true);
});

test('a far address is refused, and the confirmed one stays with the order', async ({ open }) => {
  const shop = await openCheckout(open, 'Moribel', undefined, asCustomer);
  await saveDelivery(shop, { tomorrow: true });
  await deliverHere(shop, 'Temple Street');
  await shop.rest();
  // The amounts are noted after everything has settled, to compare them once the far address has
  // been refused.
  const amounts = await summary(shop).locator('table').innerText();
  await button(shop, 'CHANGE').press('Enter');
  await confirmAddress(shop, 'Vellore');
  await expect(card(shop).getByText(refusal)).toBeVisible();
  await expect(button(shop, 'DELIVER HERE')).toBeFocused();
  await shop.expectAccessible();
  // Opening another step closes the address choice, and the card falls back to the address that
  // was confirmed before, not to the refused one.
  await step(shop, 'customer').getByRole('button', { name: 'CHANGE' }).click();
  await expect(card(shop).getByRole('definition')).toHaveText([/Temple Street/]);
  await expect(summary(shop).locator('table')).toHaveText(amounts, { useInnerText: true });
});

test('Gremtoll: a typed address is delivered to once it has been found on the map', async ({ open }) => {
  const shop = await openCheckout(open, 'Gremtoll', undefined, asCustomer);
  // the customer keeps the address, also for a second try
  const road = `${unusedNumber()} Lodi Road`;
  await saveDelivery(shop, { tomorrow: true });
  await button(shop, '+ ADD NEW ADDRESS').press('Enter');
  await button(shop, 'EDIT ADDRESS MANUALLY').press('Enter');
  await fillIn(shop, { 'Flat No': road, City: 'Delhi', State: 'Delhi', Zipcode: '110001' });
  await button(shop, 'SAVE').press('Enter');
  await confirmAddress(shop, road);
  // An address typed by hand has no position, so the page cannot tell whether it is in reach. It
  // asks for a place on the map and does not show the refusal.
  await expect(shop.page.getByText('no place on the map yet')).toBeVisible();
  await expect(card(shop).getByText(refusal)).toBeHidden();
  await button(shop, 'EDIT').press('Enter');
  await location(shop).fill('temple');
  await card(shop).getByRole('option').click();
  await button(shop, 'UPDATE').press('Enter');
  await deliverHere(shop);
  await expect(card(shop).getByRole('definition')).toHaveText([/Temple Street/]);
});

test('the device gives the address once the customer allows it', async ({ open }) => {
  const shop = await openCheckout(open, 'Kestrune', undefined, asCustomer);
  const context = shop.page.context();
  const blocked = card(shop).getByText('you have blocked accesing your location');
  // An empty list grants nothing, so the first request for the location is turned down.
  await context.grantPermissions([]);
  await saveDelivery(shop);
  await button(shop, '+ ADD NEW ADDRESS').press('Enter');
  await button(shop, 'USE MY LOCATION').press('Enter');
  await expect(blocked).toBeVisible();
  await shop.expectAccessible();
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 13.0332, longitude: 80.2707 });
  // The earlier denial must not be remembered: the button asks the device again, and the message
  // about blocking goes away.
  await button(shop, 'USE MY LOCATION').press('Enter');
  await expect(location(shop)).toHaveValue(/5 Beach Road/);
  await expect(blocked).toBeHidden();
});

test("Vindrakol: an approved customer gets the courier's charge, also after a failed look-up", async ({ open }) => {
  const shop = await openCheckout(open, 'Vindrakol');
  await signIn(shop);
  await saveDelivery(shop);
  // Without the customer's record the page cannot settle the charge, so this DELIVER HERE ends in
  // an error. The next one must read the record again and succeed.
  await shop.fail('GET_CUSTOMER');
  await button(shop, 'DELIVER HERE').click();
  await expect(shop.page.getByText(/Something bad happened/)).toBeVisible();
  shop.restore('GET_CUSTOMER');
  // The wait begins before the press that causes the answer. Checking for POST passes over other
  // requests to the same address, such as a preflight.
  const quote = shop.page.waitForResponse(
    (reply) => reply.request().method() === 'POST' && reply.url().endsWith(endpoints.COURIER_CHARGES[1]),
  );
  await deliverHere(shop);
  const charge = ((await (await quote).json()) as { result: { data: number } }).result.data;
  expect(charge).toBeGreaterThan(0);
  await expect(summary(shop).getByRole('row', { name: /^Delivery/ })).toContainText(String(charge));
  await review(shop);
  await pay(shop, 'Cash On Delivery');
  await expectConfirmed(shop);
  // The order must carry the very number the courier quoted, not one worked out separately.
  expect(shop.requests('ORDER_UPDATION').at(-1)).toHaveProperty(
    'payload.order.order_review.order_summary.shipping_cost',
    charge,
  );
});

test('Vindrakol: a pending customer is signed out at DELIVER HERE', async ({ open }) => {
  const shop = await openCheckout(open, 'Vindrakol', undefined, async ({ storage }) => {
    // The customer is written straight into storage instead of signing in, so the id 105 has to be
    // the same in UserId, CustomerData and CustomerObject.
    const CustomerData = { type: 'individual customer', userid: 105, userName: 'Nila', mobileNo: '9876543214' };
    await storage.set({ UserId: '105', UserName: 'Nila', CustomerData, CustomerObject: { customer_id: 105 } });
  });
  await saveDelivery(shop);
  await button(shop, 'DELIVER HERE').click();
  await expect(shop.page).toHaveURL(/login-new/);
  expect(await shop.storage.text('UserId')).toBeNull();
  // The sign-out happens before any quote is requested, so the courier must not have been asked at
  // all.
  expect(shop.requests('COURIER_CHARGES')).toEqual([]);
});
