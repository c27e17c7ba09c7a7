import { randomInt } from 'node:crypto';
import type { EndpointKey } from '../src/app/core/endpoints/endpoint-table.ts';
import { urlOf } from './service-calls.ts';
import { expect, type Shop } from './shop.ts';

/** The password of the stand-in's customers. */
export const password = 'Sample#123';

export const unusedNumber = () => String(randomInt(7e9, 8e9));

/** Asks the stand-in directly. */
export async function ask({ page, name }: Shop, key: EndpointKey, request: object) {
  const data = { domain_name: `http://${name}.localhost`, ...request };
  const reply = await page.request.post(urlOf(key), { data });
  return (await reply.json()) as { success: number; result: { data: [{ id: number }] } };
}

/**
 * A new customer, whom no other journey and no earlier try knows. A journey that changes an account or its addresses
 * begins with one, because the stand-in keeps the changes until it ends.
 */
export async function newCustomer(shop: Shop) {
  const mobile = unusedNumber();
  await ask(shop, 'SEND_OTP', { data: { otp: { mobile } } });
  await ask(shop, 'VERIFY_OTP', { data: { otp: { mobile, userotp: '123456' } } });
  const create_customer = { name: 'Mira', phone_number: mobile, email: `${mobile}@example.com`, password: 'First#1' };
  const { result } = await ask(shop, 'REGISTRATION', { payload: { create_customer } });
  return { id: result.data[0].id, mobile };
}

export const panels = ({ page }: Shop) => page.locator('app-sign-in-panels');

/** Gives the sign-in an e-mail address or a mobile number. */
export async function identify(shop: Shop, identifier: string): Promise<void> {
  await panels(shop).getByRole('textbox', { name: 'Email/Mobile No' }).fill(identifier);
  await shop.page.keyboard.press('Enter');
}

/** Types into the field that the panel has put the focus on, and sends its form. */
export async function answer(shop: Shop, label: string, text: string): Promise<void> {
  const field = panels(shop).getByRole('textbox', { name: label, exact: true });
  await expect(field).toBeFocused();
  await field.fill(text);
  await shop.page.keyboard.press('Enter');
}

export async function signInByPassword(shop: Shop, identifier: string, typed = password): Promise<void> {
  await identify(shop, identifier);
  await answer(shop, 'Password', typed);
}
