/*
 * Chooses packs, sizes, colours and types on listing cards and checks that card, cart and product
 * page agree on the choice and its price. Expected ids and many of the prices come from the sample
 * records: named finds a record, shelfOf turns its first category into the address to open, and
 * cardOf finds its card there. Keys are used widely, so where focus lands is part of what is
 * tested, and several steps press Enter on whatever the step before has focused. Failing or slowed
 * requests are set up before the key press that triggers them and restored before the retry.
 */
import type { Locator } from '@playwright/test';
import { asCustomer } from '../../checkout.ts';
import type { ProductRecord } from '../../../src/app/core/records/records.ts';
import type { ShopTitle } from '../../../src/app/core/shop/shop-settings.ts';
import { tabTo } from '../../keyboard.ts';
import { productOf } from '../../samples.ts';
import { expect, test, type Shop } from '../../shop.ts';

const named = (title: ShopTitle, name: string) => productOf(title, (product) => product.name === name);
/**
 * A product without variants gives an empty list, so an index into it yields undefined instead of
 * throwing.
 */
const optionsOf = ({ variant }: ProductRecord) => variant?.option_values ?? [];
const shelfOf = ({ categories }: ProductRecord) =>
  `/productListing?type=filter&terms=${encodeURIComponent(categories?.[0].categories ?? '')}`;
/**
 * The card is found by the exact name of its picture, because a text filter would also match
 * longer names that contain it.
 */
const cardOf = ({ page }: Shop, { name }: ProductRecord) =>
  page.locator('app-product-listing article').filter({ has: page.getByRole('img', { name, exact: true }) });
/** What a button adds is told to screen readers alone. */
const button = (inside: Locator, name: string | RegExp) =>
  inside.getByRole('button', { name: typeof name === 'string' ? new RegExp(`^${name}(\\s*: .*)?$`) : name });
const cartOf = ({ storage }: Shop) => storage.record('cart');

test('Salvinth: a pack starts at its minimum, and a typed quantity brings its price a piece @both', async ({
  open,
}) => {
  const box = named('Salvinth', 'Pizza Box, 10 Inch');
  const pack = optionsOf(box)[1];
  const shop = await open('salvinth', shelfOf(box));
  const { keyboard } = shop.page;
  const card = cardOf(shop, box);
  const price = card.locator('.price');
  await button(card, 'Pack of 100').press('Enter');
  // The price a piece is that of the pack divided by its content: 1119 / 100 = 11.19.
  await expect(price).toHaveText(/^₹1119\s*instead of ₹\d+\s*₹11.19\/piece$/);

  // With the quantity discount failing, the add must still work and show the plain 1,119.00.
  await shop.fail('QUANTITY_PROMOTION');
  await tabTo(button(card, 'ADD TO CART'));
  await keyboard.press('Enter');
  await expect(card.locator('app-stepper')).toBeFocused();
  // The first add puts 3 packs into the cart, the minimum, and not 1.
  await expect(card.getByRole('textbox')).toHaveValue('3');
  await shop.rest();
  await expect(price).toHaveText(/^₹1,119.00\s*instead of ₹[\d,.]+\s*- ₹11.19\/piece$/);

  shop.restore('QUANTITY_PROMOTION');
  await tabTo(card.getByRole('textbox'));
  // The typed 12 has to replace the 3 in the field; added to its end it would make 312.
  await keyboard.type('12');
  // Twelve packs earn 5 percent: 1119 x 0.95 = 1063.05 a pack, and a hundredth of that rounds to
  // 10.63 a piece.
  await expect(price).toHaveText(/^₹1,063.05\s*instead of ₹[\d,.]+\s*- ₹10.63\/piece$/);
  expect(await cartOf(shop)).toMatchObject([{ product_id: pack.id, quantity: 12, discount_percentage: 5 }]);

  await button(card, 'Pack of 50').press('Enter');
  await expect(button(card, 'ADD TO CART')).toBeVisible();
});

// The third value names the field of the record whose amount the cart stores as cost; it differs
// between these shops.
for (const [title, name, charged] of [
  ['Vospery', 'Cloud Pocket Spring, 6 Inch', 'sale_price'],
  ['Palvestro', 'Tomatoes', 'price'],
  ['Yestrum', 'Foldable Crate, 32 Litres', 'sale_price'],
] as const) {
  test(`${title}: the chosen colour or type of an option goes into the cart at the price of its card`, async ({
    open,
  }) => {
    const product = named(title, name);
    const option = optionsOf(product)[1];
    // Second option and second child are taken, so a card that fell back to its first choice would
    // fail on the product id.
    const child = (option.child ?? [])[1];
    const shop = await open(title.toLowerCase(), shelfOf(product));
    const { page } = shop;
    const card = cardOf(shop, product);
    // Palvestro shows its options as buttons, the others as a select, where one ArrowDown moves
    // from the first option to the second.
    if (title === 'Palvestro') await button(card, String(option.option)).press('Enter');
    else await card.getByRole('combobox').press('ArrowDown');
    await tabTo(button(card, String(child.color ?? child.type)));
    await page.keyboard.press('Enter');

    await shop.fail('PRODUCT_DETAILS', 500, { message: 'The catalogue is resting.' });
    await tabTo(button(card, 'Add to Cart'));
    await page.keyboard.press('Enter');
    await expect(page.getByRole('alert')).toHaveText('The catalogue is resting.');
    shop.restore('PRODUCT_DETAILS');
    // The slowed answer leaves the first Enter under way while the second one arrives. Two
    // requests are expected in all, the failed one and a single retry, so the extra Enter must
    // have no effect.
    await shop.delay('PRODUCT_DETAILS', 300);
    await page.keyboard.press('Enter');
    await page.keyboard.press('Enter');
    await expect(card.locator('app-stepper')).toBeFocused();
    expect(shop.requests('PRODUCT_DETAILS')).toHaveLength(2);
    // Counted over the whole listing, so that no other card has turned into a stepper as well.
    await expect(page.locator('app-product-listing app-stepper')).toHaveCount(1);
    // The computed key reads one field a second time: with charged as "price", cost and price hold
    // the same amount. Missing pricing leaves all three undefined.
    const { price, sale_price, [charged]: cost } = child.pricing?.raw ?? {};
    expect(await cartOf(shop)).toMatchObject([{ product_id: child.id, quantity: 1, cost }]);
    // Yestrum's card puts the sale price first, the other two the full price; the order in this
    // array is the order expected around "instead of".
    const told = title === 'Yestrum' ? [sale_price, price] : [price, sale_price];
    await expect(card.locator('.price[aria-live]')).toContainText(new RegExp(`^\\s*₹${told.join('\\s*instead of ₹')}`));
    if (title === 'Vospery') {
      await button(card, name).first().press('Enter');
      await expect(page.locator('app-price-box .price')).toContainText(`₹${price}`);
      // the cart holds the full price, and the checkout takes the difference off
      await shop.go('/checkout-new');
      // The summary groups digits the Indian way, so the raw number is formatted alike; 123456
      // would read 1,23,456.
      await expect(page.locator('app-order-summary')).toContainText(Number(price).toLocaleString('en-IN'));
    }
    if (title !== 'Yestrum') return;

    // the product's page opens on the colour of the card, not on the one in the cart
    await button(card, 'Grey').press('Enter');
    // Grey was just picked on the card while the cart holds the other colour, which makes the two
    // sources distinguishable on the page that opens.
    await button(card, name).first().press('Enter');
    await expect(button(page.locator('app-product-details'), 'Grey')).toHaveAttribute('aria-pressed', 'true');
  });
}

test('Palvestro: what a search finds has a card', async ({ open }) => {
  const { page } = await open('palvestro', '/productListing?type=searchresults&terms=Cabbage&terms=Product%20Name');
  // The total is read from a live region, so the result is also announced to screen readers.
  await expect(page.locator('[aria-live]', { hasText: 'found' })).toHaveText('1 found');
  await expect(page.locator('app-product-listing article')).toHaveText(/Cabbage/);
});

test('Palvestro: the filter opener above the products leads to the categories @phone', async ({ open }) => {
  const { page } = await open('palvestro', shelfOf(named('Palvestro', 'Tomatoes')));
  // A tap needs a browser context with touch, which a desktop context does not have by default.
  await button(page.locator('app-palvestro-grid'), 'Filters').tap();
  await page.getByRole('dialog').getByText('FRUITS').tap();
  await expect(page).toHaveURL(/terms=FRUITS/);
});

test('Hestimor: the pop-up opens on the marked size, and an add leads into the bag @both', async ({ open }) => {
  const shirt = named('Hestimor', 'Oxford Shirt');
  const shop = await open('hestimor', '/productListing?type=combine&terms=&terms=Cotton%20Shirts');
  const { page } = shop;
  const opener = button(cardOf(shop, shirt), 'ADD TO BAG');
  const sizes = page.getByRole('dialog', { name: 'Select Size' });
  await opener.press('Enter');
  await expect(sizes).toContainText('Oxford Shirt M');
  await tabTo(button(sizes, 'L'));
  await page.keyboard.press('Enter');
  // Leaves the pop-up without adding. The L picked before has to be there when it opens again, and
  // focus returns to the opener, so the next Enter needs no new search for it.
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(sizes).toContainText('Oxford Shirt L');
  await tabTo(button(sizes, 'ADD TO BAG'));
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', { name: 'YOUR BAG' })).toContainText('Oxford Shirt - L');
  await expect(sizes).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();

  // The limit is changed while the page is open, so the next opening has to read it afresh.
  await shop.storage.set({ max_cart_qty: '1' });
  await page.keyboard.press('Enter');
  await expect(sizes.locator('app-stepper')).toHaveText('Quantity 1');
  await button(sizes, 'M').press('Enter');
  await button(sizes, 'ADD TO BAG').press('Enter');
  // M is not in the bag yet and is refused all the same: the one L already uses up the limit,
  // which therefore spans the sizes.
  await expect(sizes.getByRole('alert')).toHaveText('Maximum allowed quantity is 1 only');
  expect(await cartOf(shop)).toMatchObject([{ product_id: optionsOf(shirt)[2].id, quantity: 1 }]);
});

test('Vindrakol sells to approved customers only', async ({ open }) => {
  const raisins = named('Vindrakol', 'Raisins');
  const shop = await open('vindrakol', shelfOf(raisins), asCustomer);
  const card = cardOf(shop, raisins);
  await expect(card.locator('.price')).toHaveText('₹420/Box');
  await button(card, 'ADD').press('Enter');
  // The first add gives 3, and a single step down from there empties the line instead of leaving
  // 2, as the ADD button's return shows.
  await expect(card.locator('app-stepper')).toHaveText('Quantity 3');
  await tabTo(button(card, /^Less/));
  await shop.page.keyboard.press('Enter');
  await expect(button(card, 'ADD')).toBeFocused();

  // The account is stored before use and is one still awaiting approval, so ADD leads to the login
  // page with a notice.
  const waiting = await open('vindrakol', shelfOf(raisins), ({ storage }) =>
    storage.set({ UserId: '105', UserName: 'Nila Waiting' }),
  );
  await button(cardOf(waiting, raisins), 'ADD').press('Enter');
  await expect(waiting.page).toHaveURL(/login-new/);
  await expect(waiting.page.getByRole('alert')).toContainText('Your Account is in under verification.');
  // A cart that was not stored at all counts as empty too.
  expect((await cartOf(waiting)) ?? []).toEqual([]);
});

test('Vindrakol: the checked size is priced, added and stepped, and is one line with that of its page @both', async ({
  open,
}) => {
  const rice = named('Vindrakol', 'Sona Masoori Rice');
  // The gap skips the second size: small is the first and large the third.
  const [small, , large] = optionsOf(rice);
  const shop = await open('vindrakol', shelfOf(rice), asCustomer);
  const { page } = shop;
  const card = cardOf(shop, rice);
  const price = card.locator('.price');
  await expect(price).toHaveText(`₹${small.pricing?.raw?.price}`);
  await tabTo(card.getByRole('radio', { name: small.option }));
  // In a group of radio buttons the arrow wraps around, so going up from the first lands on the
  // last, the large one.
  await page.keyboard.press('ArrowUp');
  await expect(card.getByRole('radio', { name: large.option })).toBeChecked();
  await expect(price).toHaveText(`₹${large.pricing?.raw?.price}`);
  await tabTo(button(card, 'ADD'));
  await page.keyboard.press('Enter');
  await expect(card.locator('app-stepper')).toBeFocused();
  await tabTo(button(card, /^More/));
  await page.keyboard.press('Enter');
  await expect(card.locator('app-stepper')).toHaveText('Quantity 2');

  await card.getByText(String(small.option), { exact: true }).click();
  // The small size has no line of its own, so its card shows ADD although two of the large one are
  // in the cart.
  await expect(button(card, 'ADD')).toBeVisible();

  await card.getByRole('img', { name: rice.name }).click();
  const product = page.locator('app-product-details');
  // The product's page has to pick up the 2 added from the card and step that same line to 3,
  // instead of starting a second line for the size.
  await expect(product.locator('app-line-stepper')).toHaveText('Quantity 2');
  await button(product, /^More/).press('Enter');
  await expect(product.locator('app-line-stepper')).toHaveText('Quantity 3');
  expect(await cartOf(shop)).toMatchObject([{ product_id: large.id, quantity: 3, cost: large.pricing?.raw?.price }]);
});
