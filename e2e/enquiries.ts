import type { Page } from '@playwright/test';
import { expect, type Shop } from './shop.ts';

/** The enquiries that have gone to the order service. */
export const enquiries = (shop: Shop) =>
  shop.requests('ORDER_UPDATION').map(({ payload }) => payload?.['order_creation']);

/** Sends the open enquiry with a double press, and waits until it is accepted. */
export async function submit(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'SUBMIT', exact: true }).dblclick();
  await expect(page.getByText('Request Submitted')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
}
