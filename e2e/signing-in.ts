import { expect, type Shop } from './shop.ts';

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

export async function signInByPassword(shop: Shop, identifier: string, password = 'Sample#123'): Promise<void> {
  await identify(shop, identifier);
  await answer(shop, 'Password', password);
}
