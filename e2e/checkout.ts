// The steps of the road from a cart to an order, for all journeys that walk a part of it.
import type { Locator } from '@playwright/test';
import type { ProductRecord } from '../src/app/core/records/records.ts';
import type { ShopTitle } from '../src/app/core/shop/shop-settings.ts';
import { loaderOf } from './loader.ts';
import { productOf } from './samples.ts';
import { expect, type OpenShop, type Shop } from './shop.ts';
import { identify, password, signInByPassword, unusedNumber } from './signing-in.ts';

export type Step = 'customer' | 'delivery' | 'shipping' | 'orderinfo' | 'payment';

/** A cart line of the shop's first product that has a price and fits. */
export function lineOf(title: ShopTitle, quantity = 1, fits: (product: ProductRecord) => unknown = () => true) {
  const product = productOf(title, (one) => Number(one.pricing?.raw?.price) > 0 && fits(one));
  const cost = Number(product.pricing?.raw?.price);
  return { product_id: product.id, product_name: product.name, cost, quantity, sub_total: cost * quantity, product };
}

/** Opens the checkout with these lines in the cart: for a guest, unless `before` stores a customer. */
export function openCheckout(
  open: OpenShop,
  title: ShopTitle,
  cart: unknown[] = [lineOf(title, 2)],
  before?: (shop: Shop) => Promise<unknown>,
): Promise<Shop> {
  return open(title.toLowerCase().replaceAll(' ', ''), '/checkout-new', async (shop) => {
    await shop.storage.set({ cart });
    await before?.(shop);
  });
}

/** Stores the stand-in's customer to test with, as signing in does. A journey that changes an account uses `register` instead. */
export function asCustomer({ storage }: Shop): Promise<void> {
  const [userName, mobileNo] = ['Asha Raman', '9876543210'];
  return storage.set({
    UserId: '101',
    UserName: userName,
    CustomerData: { type: 'individual customer', userid: 101, userName, mobileNo, email: 'customer@example.com' },
    CustomerObject: { customer_id: 101, customer_name: userName, phone_number: mobileNo, is_email_opt_in: false },
  });
}

/** The body of a step's card. */
export const step = ({ page }: Shop, key: Step): Locator => page.locator(`app-step-card > #${key}`);

/** The customer is at this step, and the focus has gone there. */
export async function expectStep({ page }: Shop, key: Step): Promise<void> {
  await expect(page.locator(`#${key}-card`)).toHaveAttribute('aria-current', 'step');
  await expect(page.locator(`app-step-card:has(#${key}-card):focus-within`)).toBeVisible();
}

/** Signs in at the checkout's first step, and waits until that step is done. */
export async function signIn(shop: Shop, identifier = 'customer@example.com'): Promise<void> {
  await signInByPassword(shop, identifier);
  await expect(step(shop, 'customer').getByRole('button', { name: 'CHANGE', exact: true })).toBeVisible();
}

/** Up to SIGN UP or SIGN IN, with a number that no other journey has; it gives that number. */
export async function fillRegistration(shop: Shop): Promise<string> {
  const mobile = unusedNumber();
  const form = step(shop, 'customer');
  await identify(shop, mobile);
  await form.locator('[autocomplete="one-time-code"]').fill('123456');
  await form.getByLabel('Set Password').fill(password);
  await shop.rest();
  if (await form.getByRole('button', { name: 'SIGN UP' }).isVisible()) {
    await form.getByRole('textbox', { name: 'Name', exact: true }).fill('Asha Rao');
    await form.getByRole('textbox', { name: 'Email', exact: true }).fill(`asha${mobile}@mail.my-company.example`);
  }
  return mobile;
}

/** Makes the guest a customer of this journey's own, who has no address yet. */
export async function register(shop: Shop): Promise<string> {
  const mobile = await fillRegistration(shop);
  const form = step(shop, 'customer');
  await form.getByRole('button', { name: /^SIGN (UP|IN)$/ }).press('Enter');
  await expect(form.getByRole('button', { name: 'CHANGE', exact: true })).toBeVisible();
  return mobile;
}

/** DELIVER HERE for the marked address, or for the one with this text. */
export async function confirmAddress(shop: Shop, address?: string): Promise<void> {
  const chosen = step(shop, 'shipping').locator('app-address-card').filter({ hasText: address });
  if (address) await chosen.getByRole('radio', { name: address }).check();
  // the button moves to the chosen card, a moment after the press
  await chosen.getByRole('button', { name: 'DELIVER HERE' }).press('Enter');
}

/** Confirms the marked address, or the one with this text, and waits until its charge is in. */
export async function deliverHere(shop: Shop, address?: string): Promise<void> {
  const shipping = step(shop, 'shipping');
  await confirmAddress(shop, address);
  await expect(shipping.getByText('DELIVERY ADDRESS', { exact: true })).toBeVisible();
  await expect(loaderOf(shop.page)).toBeHidden();
}

/** Saves the first address of a customer from `register`, in a shop that starts with the map. It is then marked. */
export async function addFirstAddress(shop: Shop, search = 'beach'): Promise<void> {
  const form = step(shop, 'shipping').getByRole('form', { name: 'New address' });
  await form.getByRole('combobox', { name: 'Enter Location' }).fill(search);
  await form.getByRole('option').first().click();
  const values = { 'Flat No': 'Flat 7', Email: 'asha@mail.my-company.example', 'Full Name': 'Asha Rao' };
  for (const [name, value] of Object.entries(values)) await form.getByRole('textbox', { name }).fill(value);
  await form.getByLabel("It's my default Shipping address").check();
  await form.getByRole('button', { name: 'SAVE' }).press('Enter');
  await expect(step(shop, 'shipping').getByRole('button', { name: 'DELIVER HERE' })).toBeVisible();
}

export interface DeliveryChoice {
  pickUp?: boolean;
  /** For kitchens, which do not deliver at every hour: their first outlet, and the first slot of tomorrow. */
  tomorrow?: boolean;
}

/** Saves the delivery step; without a choice, delivery now from the only outlet. */
export async function saveDelivery(shop: Shop, { pickUp, tomorrow }: DeliveryChoice = {}): Promise<void> {
  const form = step(shop, 'delivery');
  const save = form.getByRole('button', { name: /^(SAVE|CONTINUE)$/ });
  await expect(save).toBeVisible();
  if (pickUp !== undefined) await form.getByRole('radio', { name: pickUp ? /^Pick/ : 'Delivery' }).check();
  const timing = form.getByLabel('Preferred Delivery Timings');
  if (tomorrow) {
    await form.getByLabel('Restaurant').selectOption({ index: 1 });
    await timing.selectOption('Pre Order');
    await form.getByLabel('Preferred Date').fill(dateIn(1));
    await shop.rest();
    await form.getByLabel('Preferred Time').selectOption({ index: 1 });
  } else if (await timing.count()) await timing.selectOption('Now');
  await save.press('Enter');
  await expect(form.getByRole('button', { name: 'CHANGE' })).toBeVisible();
}

/** A local date as a date field takes it. */
export function dateIn(days: number): string {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return day.toLocaleDateString('sv');
}

/** CONTINUE of the order's review. */
export async function review(shop: Shop): Promise<void> {
  await step(shop, 'orderinfo').getByRole('button', { name: 'CONTINUE' }).press('Enter');
  await expect(step(shop, 'orderinfo').getByText('items in total')).toBeVisible();
}

/** Confirms every step before the payment, at the first saved address. */
export async function toPayment(shop: Shop): Promise<void> {
  await expectStep(shop, 'delivery');
  await saveDelivery(shop);
  await deliverHere(shop);
  await review(shop);
  await expectStep(shop, 'payment');
}

/** CONTINUE of the payment step: by this method, else by the one that is checked. */
export async function pay(shop: Shop, method?: string): Promise<void> {
  await expectStep(shop, 'payment');
  if (method) await step(shop, 'payment').getByRole('radio', { name: method }).press('Space');
  await step(shop, 'payment').getByRole('button', { name: 'CONTINUE' }).press('Enter');
}

/** Pays cash. The shop accepts the order, but the customer cannot be told so; from then on everything answers again. */
export async function payWithoutReply(shop: Shop): Promise<void> {
  await shop.fail('GETORDERDETAILS');
  await shop.loseReply('ORDER_UPDATION');
  await pay(shop, 'Cash On Delivery');
  await expect(shop.page.getByText('Something bad happened; Please try again!')).toBeVisible();
  shop.restore('GETORDERDETAILS');
  shop.restore('ORDER_UPDATION');
}

/** The confirmation page has opened, and the cart is empty. */
export async function expectConfirmed(shop: Shop): Promise<void> {
  await expect(shop.page.getByText(/Your Order Number is \d+/)).toBeVisible();
  await expect.poll(async () => (await shop.storage.record<unknown[]>('cart')) ?? []).toEqual([]);
}
