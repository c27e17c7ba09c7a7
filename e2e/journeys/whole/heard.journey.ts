/*
 * Checks what a screen reader would announce at the checkout and in the cart. `listen` records
 * changes in live regions inside the page, and each test starts it just before the step in
 * question, so that earlier announcements do not count. Focus is checked too, where it moves to
 * new content.
 */
import type { Page } from '@playwright/test';
import { asCustomer, expectStep, openCheckout, pay, review, saveDelivery, step } from '../../checkout.ts';
import { loaderOf } from '../../loader.ts';
import { productOf } from '../../samples.ts';
import { expect, test } from '../../shop.ts';

/** Gives what the page's live regions have said since the last call. Behind a modal dialog nobody hears them. */
async function listen(page: Page): Promise<() => Promise<string[]>> {
  // The handle keeps the list in the page, where the observer goes on filling it. A full page load
  // would end both.
  const said = await page.evaluateHandle(() => {
    const words: string[] = [];
    new MutationObserver((changes) => {
      if (document.querySelector('dialog:modal')) return;
      const parts = changes.flatMap(({ target, addedNodes }) => {
        // For changed text the target is the text node itself, which has no `closest`.
        const place = target instanceof Element ? target : target.parentElement;
        if (!place?.closest('[aria-live], [role="status"], [role="alert"], output')) return [];
        // An atomic region is read out whole, however small the change; elsewhere only added nodes
        // or the changed text count. Removals say nothing.
        const whole = place.closest('[aria-atomic="true"]');
        return whole ? [whole] : target instanceof Element ? [...addedNodes] : [target];
      });
      // A node inside another one that changed is dropped, or its words would be heard twice.
      const outermost = parts.filter((part) => !parts.some((other) => other !== part && other.contains(part)));
      words.push(...[...new Set(outermost)].map(({ textContent }) => textContent?.trim() ?? '').filter(Boolean));
    }).observe(document.body, { subtree: true, childList: true, characterData: true });
    return words;
  });
  // `splice(0)` also empties the list, so each call gives only what is new.
  return () => said.evaluate((words) => words.splice(0));
}

for (const [title, wait] of [
  ['Wendalis', 0],
  ['Moribel', 1500],
] as const) {
  test(`${title}: whoever listens hears the total that is paid, ${wait ? 'also after a long wait' : 'and the confirmation'}`, async ({
    open,
  }) => {
    const shop = await openCheckout(open, title, undefined, asCustomer);
    await shop.rest();
    await saveDelivery(shop, { tomorrow: title === 'Moribel' });
    await expectStep(shop, 'shipping');
    if (wait) await shop.delay('GET_SHIPMENTMETHODS', wait);
    const heard = await listen(shop.page);
    await step(shop, 'shipping').getByRole('button', { name: 'DELIVER HERE' }).press('Enter');
    await expectStep(shop, 'orderinfo');
    await expect(loaderOf(shop.page)).toBeHidden();
    const total = await shop.page.locator('app-order-summary tr.total').innerText();
    const words: string[] = [];
    // Each call to `heard` empties the list, so the words are gathered here; otherwise a poll that
    // fails would lose what it had read.
    const sofar = async () => {
      words.push(...(await heard()));
      return words.join();
    };
    await expect.poll(sofar).toMatch(/Delivery Charges? [^,]+, /);
    // The row's cells are separated by tabs or line breaks, the spoken text by single spaces.
    expect(words.join()).toContain(total.replace(/\s+/g, ' '));
    if (wait) expect(words.join()).toContain('Loading...');
    await review(shop);
    await pay(shop, 'Cash On Delivery');
    await expect(shop.page.getByRole('heading', { level: 1 })).toBeFocused();
    await expect(shop.page.getByText(/Your Order Number is \d+/)).toBeVisible();
  });
}

test('whoever listens hears that goods are in the cart, and how many', async ({ open }) => {
  const { id } = productOf('Wendalis', ({ name }) => name === 'Yellow Rose Plant');
  const { page } = await open('wendalis', `/product-details/${id}`);
  await page.getByRole('button', { name: 'Add to Cart' }).press('Enter');
  await expect(page.getByRole('group', { name: 'Yellow Rose Plant, in your cart: 1' })).toBeFocused();
  const heard = await listen(page);
  await page.getByRole('button', { name: 'More: Yellow Rose Plant' }).press('Enter');
  // The list must hold "Quantity 2" as an announcement of its own, not as part of a longer one.
  await expect.poll(heard).toContain('Quantity 2');
});
