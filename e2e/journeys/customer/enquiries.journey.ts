import type { Page } from '@playwright/test';
import { asCustomer } from '../../checkout.ts';
import { enquiries, submit } from '../../enquiries.ts';
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';
import { signInByPassword } from '../../signing-in.ts';

const unpriced = productOf('Kestrune', ({ pricing }) => pricing?.raw?.price === 0);
const dialog = ({ page }: Shop) => page.getByRole('dialog');
const button = ({ page }: Shop, name: string) => page.getByRole('main').getByRole('button', { name, exact: true });

/** A second tab of the shop. */
async function otherTab({ page, origin }: Shop): Promise<Page> {
  const tab = await page.context().newPage();
  await tab.goto(origin);
  return tab;
}

async function logOut(tab: Page): Promise<void> {
  const header = tab.getByRole('banner');
  await header.getByRole('button', { name: /^Account of/ }).click();
  await header.getByRole('button', { name: 'Logout' }).click();
  await expect(header.getByRole('button', { name: /^Account of/ })).toBeHidden();
}

for (const [name, url, opener] of [
  ['quelmar', '/company-details1/1001', 'Submit Enquiry'],
  ['kestrune', `/product-details/${unpriced.id}`, 'Enquiry'],
])
  test(`${name}: an enquiry opens once after signing in, and Back leads past the sign-in page`, async ({ open }) => {
    const shop = await open(name, '/about-us');
    const { page, origin } = shop;
    const expectNoEnquiry = async () => {
      await expect(button(shop, opener)).toBeVisible();
      await shop.rest();
      await expect(dialog(shop)).toBeHidden();
      await expect(page).toHaveURL(`${origin}/#${url}`);
    };
    await shop.rest();
    await shop.go(url);
    await button(shop, opener).click();
    await signInByPassword(shop, 'customer@example.com');
    await dialog(shop).getByLabel('Message').fill('What do ten cost?');
    await submit(page);
    await page.reload();
    await expectNoEnquiry();

    await logOut(page);
    await expect(page).toHaveURL(`${origin}/#/`);
    for (const step of ['the page after signing in', 'the page before it'])
      await test.step(step, async () => {
        await page.goBack();
        await expectNoEnquiry();
      });
    await page.goBack();
    await expect(page).toHaveURL(`${origin}/#/about-us`);
  });

test('Kestrune: an enquiry closes when its customer signs out in another tab, and nobody else gets the answer', async ({
  open,
}) => {
  const shop = await open('kestrune', `/product-details/${unpriced.id}`, asCustomer);
  await button(shop, 'Enquiry').click();
  await dialog(shop).getByLabel('Message').fill('What do ten cost?');
  const tab = await otherTab(shop);
  await shop.delay('ORDER_UPDATION', 2000);
  await dialog(shop).getByRole('button', { name: 'SUBMIT', exact: true }).click();
  await expect.poll(() => enquiries(shop)).toHaveLength(1);
  await tab.evaluate(() => ['UserId', 'UserName', 'CustomerData'].forEach((key) => localStorage.removeItem(key)));
  await expect(dialog(shop)).toBeHidden();
  await shop.rest();
  await expect(shop.page.getByText('Request Submitted')).toBeHidden();
});

test('Yestrum: what a guest asks in the header stays when they sign in, and goes when they sign out', async ({
  open,
}) => {
  const shop = await open('yestrum', '/about-us');
  const reach = shop.page.getByRole('banner').getByRole('button', { name: /Reach Us/ });
  const query = dialog(shop).getByLabel('Query');
  await reach.click();
  await query.fill('Do you deliver on Sundays?');
  const tab = await otherTab(shop);
  await tab.evaluate(() => Object.assign(localStorage, { UserId: '101', UserName: 'Asha Raman' }));
  await expect(shop.page.getByText('Asha Raman')).toBeAttached();
  await expect(query).toHaveValue('Do you deliver on Sundays?');

  await tab.reload();
  await logOut(tab);
  await expect(query).toBeHidden();
  await reach.click();
  await expect(query).toHaveValue('');
});
