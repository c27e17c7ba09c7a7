/*
 * Orders at Quirrel, where a cart line may be a package with chosen extras. The long first test
 * follows one cart from the menu through a reload, the checkout and the payment page to the saved
 * order, checking the same sums at each stop. The shorter ones cover a menu that fails to load, a
 * dish that sells out after it was put into the cart, and a cart that grows in a second tab during
 * payment. Answers and stored carts are prepared before the page that needs them is loaded.
 */
import {
  asCustomer,
  deliverHere,
  expectConfirmed,
  expectStep,
  openCheckout,
  pay,
  review,
  saveDelivery,
  step,
} from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { productOf } from '../../samples.ts';
import { expect, test } from '../../shop.ts';

const menu = '/product-listing?menutype=%2Fmenu';

test('Quirrel: a package with extras is edited, lasts a reload and becomes a paid order', async ({ open }) => {
  // the app starts four times on this road
  test.slow();
  const shop = await open('quirrel', menu, asCustomer);
  const { page } = shop;
  const dialog = page.getByRole('dialog');
  // Names match as substrings unless exact is set, and the search stays within main so that a
  // button of the dialog is not taken instead.
  const button = (name: string) => page.getByRole('main').getByRole('button', { name, exact: true });
  // Space toggles: a second tick of the same name takes the choice away again, which the later
  // edits rely on.
  const tick = (name: string) => dialog.getByLabel(name).press('Space');

  await button('ADD Festival Meal On A Leaf').press('Enter');
  await dialog.getByRole('textbox', { name: 'Pincode' }).fill('600028');
  // The wait is registered before the key is pressed, as the load could otherwise be over before
  // anyone listens for it.
  await Promise.all([page.waitForEvent('load'), page.keyboard.press('Enter')]);
  await shop.rest();

  await button('ADD Festival Meal On A Leaf').press('Enter');
  await expect(dialog).toContainText(/Default Add-on\s*Curd Cup\s*Papad/);
  // Pressed with nothing chosen, so the dialog stays open, names the group that lacks a choice and
  // moves the focus there.
  await dialog.getByRole('button', { name: 'ADD ITEM' }).press('Enter');
  await expect(dialog.getByRole('group', { name: 'Rice or bread' })).toContainText(
    'You may have 1 choice of your liking',
  );
  await expect(dialog.getByLabel('Steamed Rice')).toBeFocused();
  // Rasam Cup and Sambar Cup use up the two sides, so Beans, the third, must be refused.
  for (const name of ['Fruit Cup(Rs.70)', 'Gulab Jamun', 'Lemon Rice', 'Rasam Cup', 'Sambar Cup', 'Beans'])
    await tick(name);
  await expect(dialog.getByRole('group', { name: 'Two sides' })).toContainText('You may have 2 choice of your liking');
  await expect(dialog.getByLabel('Beans')).not.toBeChecked();
  // The extras cost 70 and 50, which leaves 299 for the package: 299 + 70 + 50 = 419.
  await expect(dialog).toContainText('Total: ₹419');
  await shop.expectAccessible();
  await tabTo(dialog.getByRole('button', { name: 'ADD ITEM' }));
  await page.keyboard.press('Enter');
  await expect(page.locator('app-dish-card app-stepper')).toBeFocused();

  await button('customize >').press('Enter');
  // This unticks the sweet, but Escape drops the edit, so the cart column has to stay at ₹419 and
  // not fall to ₹369.
  await tick('Gulab Jamun');
  await page.keyboard.press('Escape');
  await expect(page.locator('app-cart-column')).toContainText('₹419');
  await button('ADD Mini Tiffin Meal').press('Enter');
  await dialog.getByRole('button', { name: 'ADD ITEM' }).press('Enter');
  await button('Drinks').press('Enter');
  await button('ADD Filter Coffee').press('Enter');
  await page.getByRole('main').getByRole('link', { name: 'VIEW CART' }).press('Enter');

  await button('Customize...').first().press('Enter');
  // Unticks the fruit, and this time the edit is kept: 419 - 70 = 349.
  await tick('Fruit Cup');
  await dialog.getByRole('button', { name: 'UPDATE ITEM' }).press('Enter');
  const rows = page.locator('app-cart-new [data-row]');
  await expect(rows.first()).toBeFocused();
  await button('More: Filter Coffee').press('Enter');
  await page.reload();
  // The coffee row shows the price of one piece, ₹35, beside its quantity of 2, while the subtotal
  // counts both: 349 + 149 + 70 = 568. "3 Items" counts the rows, not the four pieces.
  await expect(rows).toHaveText([
    /₹349\s*\(Served with Curd Cup,Papad, Two Pieces\) Lemon Rice,Sambar Cup,Rasam Cup,Gulab Jamun/,
    /Mini Tiffin Meal.*₹149\s*\(Served with Curd Cup,Papad, Two Pieces\)/s,
    /Filter Coffee\s*₹35\s*REMOVE\s*Quantity 2/,
  ]);
  await expect(page.locator('app-cart-new')).toContainText('SUBTOTAL(3 Items) ₹568');
  await shop.expectAccessible();
  await shop.rest();
  await button('PROCEED TO CHECKOUT').press('Enter');

  await expectStep(shop, 'delivery');
  await saveDelivery(shop, { tomorrow: true });
  await deliverHere(shop);
  await expect(step(shop, 'orderinfo')).toContainText(
    /Festival Meal on a Leaf.*₹349.*Tiffin.*₹149.*Filter Coffee.*₹70/s,
  );
  await review(shop);
  const summary = await page.locator('app-order-summary').innerText();
  expect(summary).toMatch(/SubTotal \(3 items\)\s*₹\s*568/);
  // The line break before "Total" keeps "SubTotal" from matching. Without a match the result is
  // NaN, and the amount looked for on the payment page is not found.
  const total = Number(/\nTotal\D+([\d.]+)/.exec(summary)?.[1]);
  await pay(shop, 'Stripe');
  await expect(page.getByRole('heading', { name: 'Stripe test payment' })).toBeVisible();
  await expect(page.getByText(`₹${total.toFixed(2)}`)).toBeVisible();
  await page.getByRole('link', { name: 'Pay' }).press('Enter');
  await expectConfirmed(shop);

  const sent = shop.requests('ORDER_UPDATION').at(-1);
  // The dishes included in a package travel as lines of their own with the type "bundle", right
  // after their package, so three cart rows become seven products.
  expect(sent?.payload?.['order']).toMatchObject({
    order_review: { order_summary: { sub_total: 568, order_total_amount: total } },
    product_details: {
      products: [
        { product_name: 'Festival Meal on a Leaf', type: 'package', price: 349, quantity: 1 },
        { product_name: 'Curd Cup', type: 'bundle', quantity: 1 },
        { product_name: 'Papad, Two Pieces', type: 'bundle', quantity: 1 },
        { product_name: 'Mini Tiffin Meal', type: 'package', price: 149, quantity: 1 },
        { type: 'bundle' },
        { type: 'bundle' },
        { product_name: 'Filter Coffee', type: 'normal', price: 35, quantity: 2 },
      ],
    },
  });
  await shop.go(`/my-order-details/${(sent?.extras?.['find'] as { id: number }).id}`);
  await expect(page.getByRole('main')).toContainText(new RegExp(`Total\\D+${total}`));
  const bundle = ['Included', 'Included'];
  // The coffee is shown here with the sum of its line, 2 × 35, unlike in the cart.
  await expect(page.locator('app-order-item b')).toHaveText(['₹349', ...bundle, '₹149', ...bundle, '₹70']);
  await button('Customized details').press('Enter');
  await expect(dialog.getByRole('listitem')).toHaveText([
    'Lemon Rice',
    'Sambar Cup',
    'Rasam Cup',
    'Gulab Jamun(Rs.50)',
  ]);
});

test('Quirrel: a menu that failed loads at the second try, and a dish without a price only shows', async ({ open }) => {
  const shop = await open('quirrel', '/product-listing?category=Party Packs', (each) =>
    each.fail('GET_FILTER_PRODUCTS'),
  );
  const { page } = shop;
  await expect(page.getByRole('heading', { name: 'Something Went Wrong!' })).toBeVisible();
  shop.restore('GET_FILTER_PRODUCTS');
  await page.getByRole('button', { name: 'Try Again' }).click();
  // The lookahead forbids ADD anywhere after the name, and the s flag lets the dot cross line
  // breaks; without it, an ADD on a later line would go unnoticed.
  await expect(page.locator('app-dish-card')).toHaveText([/Wedding Lunch(?!.*ADD)/s, /Twenty.*ADD/s, /Ten.*ADD/s]);
});

test('Quirrel: a sold-out dish says so instead of offering itself, and grows in no cart', async ({ open }) => {
  const product = productOf('Quirrel', ({ stock_status }) => stock_status === 'Out of Stock');
  const line = { id: product.id, name: product.name, quantity: 1, package_quantity: 1, package_total: 199 };
  const shop = await open('quirrel', '/product-listing?category=Biryani');
  const { page } = shop;
  const card = page.locator('app-dish-card', { hasText: product.name });
  await expect(card).toContainText('Out of Stock');
  await expect(card.getByRole('button')).toHaveCount(0);

  // it was there when the customer added it
  const then = { ...product, stock_status: 'Available' };
  // The copy kept in the cart still says "Available", so the refusal has to come from the stock as
  // it is now.
  await shop.storage.set({ cart: [{ ...line, checked_products: [], product: then }] });
  for (const url of ['/product-listing?category=Biryani', '/cart-new']) {
    await shop.go(url);
    await page.reload();
    await shop.rest();
    const more = page.getByRole('main').getByRole('button', { name: `More: ${product.name}` });
    await more.last().click();
    await expect(page.getByRole('alert')).toHaveText(`${product.name} is out of stock.`);
  }
  // Neither the menu nor the cart page may have raised the quantity.
  expect(await shop.storage.record('cart')).toMatchObject([{ package_quantity: 1 }]);
});

test('Quirrel: a coffee that another tab adds while one is being paid stays in the cart', async ({ open }) => {
  test.slow();
  const product = productOf('Quirrel', ({ name }) => name === 'Filter Coffee');
  const coffee = { id: product.id, name: product.name, checked_products: [], package_total: 35, product };
  const line = { ...coffee, quantity: 1, package_quantity: 1 };
  const shop = await openCheckout(open, 'Quirrel', [line], asCustomer);
  await saveDelivery(shop, { tomorrow: true });
  await deliverHere(shop);
  await review(shop);
  await pay(shop, 'Stripe');
  const paying = shop.page.getByRole('link', { name: 'Pay' });
  await expect(paying).toBeVisible();

  // Pages of one context share localStorage, so this tab works on the very cart that is being
  // paid.
  const other = await shop.page.context().newPage();
  await other.goto(`${shop.origin}/#/cart-new`);
  await other.getByRole('button', { name: 'More: Filter Coffee' }).click();
  await paying.click();
  await expect(shop.page.getByText(/Your Order Number is \d+/)).toBeVisible();
  await expect(other.locator('app-cart-new')).toContainText('₹35');
  // The cart held two coffees when the payment went through and one was paid, so 2 - 1 = 1
  // remains. Emptying the whole cart on confirmation would lose the second.
  expect(await shop.storage.record('cart')).toMatchObject([{ id: product.id, quantity: 1, package_quantity: 1 }]);
});
