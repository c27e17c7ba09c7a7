import type { CartItem } from '../../../src/app/core/records/records.ts';
import { expectConfirmed, pay, signIn, toPayment } from '../../checkout.ts';
import { expect, test } from '../../shop.ts';

/**
 * Does what Chrome and Edge do to a page that they translate: a <font> with words of its own takes the place of each
 * text, again and again. The words stay the same, so that the journey finds them.
 */
function translate(): void {
  const turnTexts = () => {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      if (!text.data.trim() || text.parentElement?.closest('font, script, style')) continue;
      text.replaceWith(Object.assign(document.createElement('font'), { textContent: text.data }));
    }
  };
  const changes = { characterData: true, childList: true, subtree: true };
  new MutationObserver(() => setTimeout(turnTexts, 50)).observe(document, changes);
}

/**
 * Does what Safari does: plain texts take their place, and what does not show between those of a paragraph is gone, such as
 * Angular's comments. Texts that have changed meanwhile stay.
 */
function translatePlainly(): void {
  const translations = new WeakSet<Node>();
  const turnTexts = () => {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      const { nextSibling, parentElement } = text;
      if (!text.data.trim() || translations.has(text) || !parentElement || parentElement.closest('script, style'))
        continue;
      const translation = new Text(text.data);
      translations.add(translation);
      text.remove();
      parentElement.insertBefore(translation, nextSibling);
      if (nextSibling instanceof Comment && nextSibling.nextSibling instanceof Text) nextSibling.remove();
    }
  };
  const changes = { characterData: true, childList: true, subtree: true };
  new MutationObserver(() => setTimeout(turnTexts, 50)).observe(document, changes);
}

interface SentOrder {
  order_review: { order_summary: Record<'sub_total' | 'shipping_cost' | 'tax' | 'order_total_amount', number> };
}

for (const [browser, translates] of Object.entries({ Chrome: translate, Safari: translatePlainly }))
  test(`a page that ${browser} translates shows what is bought and paid`, async ({ open }) => {
    const shop = await open('salvinth', '/product-details/1001', ({ page }) => page.addInitScript(translates));
    const { page } = shop;
    const main = page.getByRole('main');
    const badge = page.getByRole('link', { name: /^Cart, / }).locator('.count');
    const line = async () => (await shop.storage.record<CartItem[]>('cart'))?.[0];

    await expect(main.locator('h1')).toHaveText('Cake Box, Half Kilo');
    await expect(badge).toHaveText('0');
    await main.getByRole('button', { name: 'Pack of 500' }).press('Enter');
    await main.getByRole('button', { name: 'Pack of 100' }).press('Enter');
    await expect(main.getByText(/^₹\d+$/).first()).toHaveText('₹699');
    await main.getByRole('button', { name: 'Add to Cart' }).press('Enter');
    await expect(badge).toHaveText('1');
    expect(await line()).toMatchObject({ cost: 699, quantity: 1 });

    await shop.go('/cart');
    // the product's page, which still stands for a moment, has such a button too
    await main
      .locator('app-cart-lines')
      .getByRole('button', { name: /^More: / })
      .press('Enter');
    await expect(main.getByRole('status')).toHaveText(/Total\s*₹1,398\.00/);
    expect(await line()).toMatchObject({ sub_total: 1398, quantity: 2 });

    await main.getByRole('button', { name: 'PROCEED TO CHECKOUT' }).press('Enter');
    await signIn(shop);
    await toPayment(shop);
    const rows = await page.locator('app-order-summary tr').allInnerTexts();
    const seen = rows.map((row) => Number(/₹\s*([\d,.]+)/.exec(row)?.[1].replaceAll(',', '')));
    await pay(shop, 'Cash On Delivery');
    await expectConfirmed(shop);
    const { order } = shop.requests('ORDER_UPDATION').at(-1)?.payload as { order: SentOrder };
    const { sub_total, shipping_cost, tax, order_total_amount } = order.order_review.order_summary;
    expect(seen).toEqual([sub_total, shipping_cost, tax, order_total_amount]);
  });
