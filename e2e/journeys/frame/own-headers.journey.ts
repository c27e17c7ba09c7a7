/*
 * Walks through headers that belong to single shops: Tovrin's course menu, Salvinth's category
 * bar, Quelmar's two ways to log in and Yestrum's query form. Most tests start on a page other
 * than the home page, as a customer where `asCustomer` is passed to `open` and as a visitor
 * otherwise. Menus are entered by tabbing or hovering, and `category` then tells from the URL
 * whether the right listing was opened.
 */
import { asCustomer } from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';

/**
 * The first term is empty and the second is the encoded name, as in
 * `terms=&terms=Short%20Term%20Courses&`. The closing `&` keeps a longer name with the same
 * beginning from matching.
 */
const category = (name: string) => new RegExp(`productListing\\?terms=&terms=${encodeURIComponent(name)}&`);

test('Tovrin: a course opens from the menu, and each account menu holds its own entries', async ({ open }) => {
  const shop = await open('tovrin', '/cart', asCustomer);
  const { page } = shop;
  const header = page.locator('app-tovrin-header');
  const button = (name: string | RegExp) => header.getByRole('button', { name });
  await tabTo(button('CATEGORIES'));
  // No press comes between the two: the focus on CATEGORIES alone must bring its entries within
  // reach of Tab.
  await tabTo(button('Long Term Courses').first());
  await shop.expectAccessible();
  await tabTo(button(/^PG Diploma in IT/));
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/product-details\/\d+$/);
  // The menu abbreviates to "PG", while the product page writes the words out.
  await expect(page.getByRole('main')).toContainText(/Post Graduate Diploma in IT/i);

  await button('CATEGORIES').hover();
  await button('Short Term Courses').hover();
  await expect(button('Certificate Program in AWS')).toBeVisible();
  await button('Short Term Courses').click();
  await expect(page).toHaveURL(category('Short Term Courses'));

  await button('Close the notice').click();
  await expect(header).not.toContainText('Apprenticeship');
  await button(/^Account of Asha/).click();
  // The list is complete and in order, so an additional entry fails here too.
  await expect(header.locator('app-account-menu li')).toHaveText(['My Order', 'Logout']);
  await expect(header.getByRole('link', { name: /^Cart/ })).toHaveCount(0);
  // At 1099 pixels the wide bar must already have given way to the Menu button. The page is
  // resized in place, so the header has to follow without a reload.
  await page.setViewportSize({ width: 1099, height: 844 });
  await expect(button('CATEGORIES')).toHaveCount(0);
  await expect(button('Menu')).toBeVisible();
  // At 390 pixels the cart link, absent from the wide header, is there, and the account menu has a
  // third entry.
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(page.getByRole('banner').getByRole('link', { name: /^Cart/ })).toBeVisible();
  await expect(page.getByRole('banner').locator('app-account-menu li')).toHaveText([/Account/, /Order/, /Logout/]);
});

test('Salvinth: the bar leads to a subcategory, on a phone the side menu to a category @both', async ({ open }) => {
  const { page } = await open('salvinth', '/cart', (shop) => {
    // Candles has no `subcategories` at all, so the menu also has to cope with a category that
    // leads nowhere deeper.
    const below = (name: string) => ({ name, subcategories: [{ name: `All for ${name}` }] });
    const data = [below('Baking'), { name: 'Candles' }, below('Packaging'), below('Wraps')];
    return shop.answer('GET_ALLCATEGORIES', { success: 1, status_code: 200, result: { data } });
  });
  const button = (name: string) => page.locator('app-salvinth-header').getByRole('button', { name, exact: true });
  // Waits until one of the two layouts stands, because `isVisible` on the next line does not wait.
  await expect(button('Menu').or(button('Baking'))).toBeVisible();
  const narrow = await button('Menu').isVisible();
  await tabTo(button(narrow ? 'Menu' : 'Packaging'));
  // The side menu needs a press to open; in the wide bar the focus on Packaging is enough to bring
  // up its subcategories.
  if (narrow) await page.keyboard.press('Enter');
  // The side menu gives the name in capitals, and the match is exact, so the spelling matters. On
  // a phone the category itself is opened, on the bar its subcategory.
  await tabTo(button(narrow ? 'PACKAGING' : 'All for Packaging'));
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(category(narrow ? 'Packaging' : 'All for Packaging'));
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('Salvinth: the bar stays one row, and leads to the categories that it has no room for', async ({ open }) => {
  // Thirty long names overfill the bar. They end in 1 to 30, which is why `button` matches
  // exactly: "1" is also the beginning of "10".
  const data = Array.from({ length: 30 }, (_, index) => ({ name: `Kitchen Appliances & Accessories ${index + 1}` }));
  const { page } = await open('salvinth', '/cart', (shop) =>
    shop.answer('GET_ALLCATEGORIES', { success: 1, status_code: 200, result: { data } }),
  );
  const bar = page.locator('app-category-bar');
  const button = (name: string) => bar.getByRole('button', { name, exact: true });
  await expect(button(data[0].name)).toBeVisible();
  await expect(button(data[29].name)).toBeHidden();
  // A bar that wrapped into a second row would push the banner beyond this height. A banner
  // without a box gives `undefined`, which fails as well.
  expect((await page.getByRole('banner').boundingBox())?.height).toBeLessThan(80);
  await tabTo(button('More'));
  await tabTo(button(data[29].name));
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/Accessories%2030&/);
});

test('Quelmar: visitors and members have their own ways in; there are no orders and no cart', async ({ open }) => {
  const shop = await open('quelmar', '/login-new');
  const { page } = shop;
  const header = page.getByRole('banner');
  await header.getByRole('button', { name: 'User/Member Login' }).press('Enter');
  await expect(header.getByRole('link', { name: 'User Login/Register' })).toHaveAttribute('href', /login-new$/);
  await expect(header.getByRole('link', { name: 'Member Register' })).toHaveAttribute('href', /member-register$/);
  // The customer is stored while the page is already open, so the header needs the reload to learn
  // of it.
  await asCustomer(shop);
  await page.reload();
  await header.getByRole('button', { name: 'Account of Asha Raman' }).press('Enter');
  await expect(header.locator('app-account-menu li')).toHaveText(['My Account', 'Logout']);
  await expect(header.getByRole('link', { name: /^Cart/ })).toHaveCount(0);
});

test('Yestrum: a query keeps its text through a mistake, a failure and Escape, until it is accepted', async ({
  open,
}) => {
  const shop = await open('yestrum', '/cart', asCustomer);
  const { page } = shop;
  const reachUs = page.getByRole('button', { name: 'Reach Us Out Here' });
  const dialog = page.getByRole('dialog', { name: 'Query Form' });
  const query = dialog.getByRole('textbox', { name: 'Query' });
  const email = dialog.getByRole('textbox', { name: 'Email' });
  const submit = dialog.getByRole('button', { name: 'SUBMIT' });
  await reachUs.press('Enter');
  await query.fill('Something else');
  await dialog.getByRole('button', { name: 'Close' }).click();
  await expect(dialog).toBeHidden();
  await reachUs.press('Enter');
  await expect(query).toHaveValue('Something else');

  await query.fill('');
  // The comma makes the address invalid, and the query is empty, so one submit has to report both
  // mistakes.
  await email.fill('asha@mail,co.uk');
  await submit.press('Enter');
  // The message must be tied to its field as its description; text that merely stands nearby does
  // not pass.
  await expect(email).toHaveAccessibleDescription('Please enter a valid email');
  await expect(query).toHaveAccessibleDescription('Query is required.');
  await email.fill('Asha@mail.my-works.example');
  await query.fill('Do you make trays?');
  await shop.fail('SENDYESTRUM_QUERY');
  await submit.press('Enter');
  await expect(page.getByRole('alert').first()).toContainText('Something bad happened');
  await expect(query).toHaveValue('Do you make trays?');
  await shop.expectAccessible();

  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  await reachUs.press('Enter');
  shop.restore('SENDYESTRUM_QUERY');
  // Nothing is filled in again: the text must have outlived both the failure and the Escape.
  await submit.press('Enter');
  await expect(page.getByRole('status').first()).toContainText('Query Submitted Successfully');
  await expect(dialog).toBeHidden();
  // One request failed and one was accepted. The submit with invalid fields must not have sent
  // any, or there would be three.
  expect(shop.requests('SENDYESTRUM_QUERY')).toHaveLength(2);
  // The whole body is compared: the email keeps its capital letter, and the untouched company is
  // sent as an empty string.
  expect(shop.requests('SENDYESTRUM_QUERY')[1]).toEqual({
    domain_name: 'http://yestrum.localhost',
    customer_name: 'Asha Raman',
    customer_mobile: '9876543210',
    customer_email: 'Asha@mail.my-works.example',
    company_name: '',
    queries: 'Do you make trays?',
  });
  await reachUs.press('Enter');
  await expect(query).toHaveValue('');

  // The dialog is closed first, so that the account menu behind it can be reached.
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: /^Account of/ }).click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page).toHaveURL(/#\/$/);
  await reachUs.press('Enter');
  await expect(email, 'a guest sees nothing of the last customer').toHaveValue('');
});
