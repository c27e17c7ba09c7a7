import { tabTo } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';

/**
 * `cost` is the price of one piece, so a line is worth `cost` times `quantity`.
 */
const line = (product_id: number, product_name: string, cost: number, quantity: number) => ({
  product_id,
  product_name,
  cost,
  quantity,
  product: { id: product_id },
});

test('the mini cart shows what is in the cart, and can be emptied with the keyboard alone', async ({ open }) => {
  const cart = [line(1, 'Gold Card', 1500, 2), line(2, 'Gift Box', 12.5, 4)];
  const { page, storage } = await open('elstoven', '/', (shop) => shop.storage.set({ cart }));
  const miniCart = page.locator('app-mini-cart');
  // The badge counts lines, not pieces: two lines here, though their quantities add up to 6.
  await tabTo(page.getByRole('link', { name: /^Cart, 2 items/ }));
  // The `s` flag lets `.*` run across line breaks between rows. The subtotal is 2 × 1500 + 4 ×
  // 12.5 = 3050.
  await expect(miniCart).toContainText(/Gold Card.*2.*₹1,500.00.*Gift Box.*Total Items\s*2\s*Subtotal\s*₹3,050.00/s);

  await tabTo(miniCart.getByRole('button', { name: 'Remove Gold Card' }));
  await page.keyboard.press('Enter');
  await expect(miniCart).toContainText(/Total Items\s*1\s*Subtotal\s*₹50.00/);
  // The pressed button went away with its row, so the focus has to move to the next row's button;
  // the Enter that follows lands there without any tabbing.
  await expect(miniCart.getByRole('button', { name: 'Remove Gift Box' })).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(miniCart).toContainText('Your cart is empty.');
  await expect(miniCart.getByRole('link', { name: 'View Cart' })).toBeFocused();
  await expect(miniCart.getByRole('button', { name: 'Checkout' })).toBeDisabled();
  // An emptied cart stays in storage as an empty list.
  expect(await storage.record('cart')).toEqual([]);
});

test('holes in the stored cart hide none of its lines', async ({ open }) => {
  // Two entries are no lines at all, `null` and a string; the Gift Box is a real line that merely
  // lacks its `product`, and must still be shown.
  const cart = [null, line(1, 'Gold Card', 1500, 2), 'x', { ...line(2, 'Gift Box', 12.5, 4), product: null }];
  const shop = await open('elstoven', '/', ({ storage }) => storage.set({ cart }));
  await shop.rest();
  await shop.page.locator('app-cart-badge').hover();
  // An array here demands exactly two rows in this order, so the `null` and the string may not
  // leave blank rows behind.
  await expect(shop.page.locator('app-mini-cart li')).toHaveText([/Gold Card/, /Gift Box/]);
});

test('sizes of one product have rows of their own in the mini cart', async ({ open }) => {
  // The three lists run in parallel: index 0 is 3 pieces of 20mm at 10, index 1 is 1 piece of 25mm
  // at 20. The line's own quantity of 4 is their sum.
  const pipe = {
    ...line(1, 'GI Pipe', 0, 4),
    subcart: ['GI Pipe - 20mm', 'GI Pipe - 25mm'],
    subquantity: [3, 1],
    price: [10, 20],
  };
  const shop = await open('trelmont', '/', ({ storage }) => storage.set({ cart: [pipe] }));
  await shop.rest();
  await shop.page.locator('app-cart-badge').hover();
  await shop.page.getByRole('button', { name: 'Remove GI Pipe - 20mm' }).click();
  await expect(shop.page.locator('app-mini-cart li')).toHaveText(/GI Pipe - 25mm\s*Quantity: 1/);
  // Removing one size has to take the same index out of each of the three lists, or the remaining
  // size would get another's quantity or price. The line itself stays, as the one entry of the
  // cart.
  expect(await shop.storage.record('cart')).toMatchObject([
    { subcart: ['GI Pipe - 25mm'], subquantity: [1], price: [20] },
  ]);
});

test('meal packages have rows of their own in the mini cart', async ({ open }) => {
  const meal = { id: 1, name: 'VEG meals', quantity: 2, package_quantity: 2, package_total: 180 };
  const shop = await open('quirrel', '/', ({ storage }) => storage.set({ cart: [meal] }));
  const { page } = shop;
  await shop.rest();
  await expect(page.getByRole('link', { name: 'Cart, 1 items' })).toHaveAttribute('href', /cart-new$/);
  await page.locator('app-cart-badge').hover();
  // The stored "VEG meals" is shown as "Veg Meals", and the total again counts rows: 1, not 2
  // meals.
  await expect(page.locator('app-mini-cart')).toContainText(/Veg Meals\s*2 ⤬ ₹180\s*Total Items\s*1/);
  const never = [{ from: '11:00 PM', to: '01:00 AM' }];
  await shop.answer('ACCEPTANCE_TIMINGS', { success: 1, result: { data: [{ order_acceptance_timing: never }] } });
  await page.locator('app-mini-cart').getByRole('button', { name: 'Checkout' }).click();
  await expect(page.getByRole('heading', { name: 'MY CART' })).toBeVisible();
  await expect(page.getByText('Currently orders are not being accepted')).toBeVisible();
  // The pointer still rests where it pressed Checkout. It has to leave first, so that the next
  // hover enters the badge afresh.
  await page.mouse.move(0, 400);
  await page.locator('app-cart-badge').hover();
  await page.getByRole('button', { name: 'Remove Veg Meals' }).click();
  await expect(page.locator('app-mini-cart')).toBeHidden();
  await expect(page.getByRole('link', { name: 'Cart, 0 items' })).toBeVisible();
});

/** What the listing was asked for. */
const listed = (page: { url(): string }) => new URL(page.url().replace('/#', '')).searchParams.getAll('terms').join();

for (const { name, opener, category } of [
  { name: 'elstoven', opener: 'Envelopes And Boxes', category: 'Gift Boxes' },
  { name: 'trelmont', opener: 'More of Pipes', category: 'Seamless Pipes' },
  { name: 'quelmar', opener: 'More of Leather Footwear', category: 'Safety Shoes' },
]) {
  test(`${name}: the category menu leads down to a listing, with the keyboard alone @both`, async ({ open }) => {
    const { page } = await open(name);
    const menu = page.locator('app-menu');
    // `isVisible` answers at once without waiting, so a button of the menu must be there before
    // the next line chooses the way.
    await expect(menu.getByRole('button').first()).toBeVisible();
    if (await menu.getByRole('button', { name: 'Menu' }).isVisible()) {
      await tabTo(menu.getByRole('button', { name: 'Menu' }));
      await page.keyboard.press('Enter');
    }
    await tabTo(menu.getByRole('button', { name: opener, exact: true }));
    await page.keyboard.press('Enter');
    await tabTo(menu.getByRole('button', { name: category }));
    await page.keyboard.press('Enter');
    // Empty terms leave bare commas when joined: `terms=&terms=Gift Boxes&terms=` reads as ",Gift
    // Boxes,". The pattern allows for them but for no second category.
    await expect.poll(() => listed(page)).toMatch(new RegExp(`^,?${category},*$`));
  });
}

test('Belquist shows its categories side by side, on a phone level by level @both', async ({ open }) => {
  const { page } = await open('belquist');
  const menu = page.locator('app-menu');
  await expect(menu.getByRole('button').first()).toBeVisible();
  const narrow = menu.getByRole('button', { name: 'Menu' });
  if (await narrow.isVisible()) {
    await narrow.click();
    await menu.getByRole('button', { name: 'More of Categories' }).click();
    await menu.getByRole('button', { name: 'More of Instant Noodles' }).click();
  } else {
    await menu.getByRole('button', { name: 'Categories', exact: true }).hover();
  }
  await menu.getByRole('button', { name: 'Snacks And Biscuits' }).click();
  await expect.poll(() => listed(page)).toBe('Snacks And Biscuits,Category');
});

test('Yarrowin opens a category from its header, and says when the categories fail @both', async ({ open }) => {
  const shop = await open('yarrowin', '/', (before) => before.fail('GET_ALLCATEGORIES'));
  const { page } = shop;
  const menu = page.getByRole('button', { name: 'Menu' });
  // Either button may be the one shown, or both may match; `first` keeps the locator down to a
  // single element.
  await expect(page.getByRole('button', { name: /^SHOP/ }).or(menu).first()).toBeVisible();
  if (await menu.isVisible()) {
    await menu.click();
    await page.getByRole('button', { name: /^SHOP/ }).click();
  } else await page.getByRole('button', { name: 'SHOP' }).hover();
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  await shop.rest();
  // The endpoint recovers before the press, so that the retry is what brings the categories.
  shop.restore('GET_ALLCATEGORIES');
  await again.click();
  await page.locator('app-new-navbar li').getByRole('button', { name: 'KEY CHAINS' }).click();
  // Thirteen terms, of which the second is filled: one comma before the name and eleven after it.
  await expect.poll(() => listed(page)).toBe(`,KEY CHAINS${','.repeat(11)}`);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
