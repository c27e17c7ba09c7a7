/*
 * Browser journeys through the listings of shops that each draw their cards in their own way. A
 * test opens a shop by name at a listing URL, often with a reply replaced by records built with
 * the helpers below, then works the cards and checks what is shown, where focus goes and which URL
 * follows. The cart is also read back from storage, because a message or a button on screen does
 * not prove what was saved. Three of the tests are written once and run for each row of a table of
 * shops.
 */
import { tabTo } from '../../keyboard.ts';
import { expect, test, type Shop } from '../../shop.ts';

/**
 * The terms are told apart by position alone: thirteen in all, with the category second and the
 * others empty. Leaving one out would move those after it.
 */
const inCategory = (name = '') => `/productListing?type=combine&terms=&terms=${name}${'&terms='.repeat(11)}`;
const all = inCategory();
const phone = { width: 390, height: 844 };

const cards = (shop: Shop) => shop.page.locator('app-listing-shell article');
/**
 * The total equals the number of records sent, so a replaced list promises no further page.
 */
const listed = (data: object[]) => ({ success: 1, result: { data, total: data.length } });
/**
 * Returns the whole pricing object, so it can be spread into a record and into one of its options
 * alike. A later spread replaces it entirely and does not merge the prices.
 */
const priced = (price: number, msrp?: number) => ({ pricing: { raw: { price, msrp } } });
const limitOf = (max_cart_qty: number) => listed([{ others: { cart_settings: { max_cart_qty } } }]);

async function quantities(shop: Shop): Promise<number[]> {
  // No cart record counts as an empty cart, so [] is the expected value whether nothing was ever
  // added or the last line was taken away.
  return ((await shop.storage.record<{ quantity: number }[]>('cart')) ?? []).map(({ quantity }) => quantity);
}

test('Marvolt Cosmetics: an add opens the bag, a second one too, and a full cart says why it does not', async ({
  open,
}) => {
  const shop = await open('marvoltcosmetics', all, (it) => it.answer('STORE_SETTING_GET_ALL', limitOf(2)));
  const { page } = shop;
  const bag = page.getByRole('dialog', { name: 'YOUR BAG' });
  const adds = page.getByRole('button', { name: /^Add to bag/ });
  await expect(cards(shop)).toHaveCount(25);
  await expect(page.locator('app-pager')).toHaveCount(0);
  // A card on enquiry stays in the list but offers no add button, so the indexes of adds below are
  // not card indexes.
  const onEnquiry = cards(shop).filter({ hasText: 'Consultation' });
  await expect(onEnquiry).toBeVisible();
  await expect(onEnquiry.locator(adds)).toHaveCount(0);

  await tabTo(adds.first());
  // Each pair is the button to press and the lines the bag must then hold. The first button comes
  // twice: the bag opens again, yet still has one line, and the [1, 1] at the end shows that the
  // second press raised no quantity.
  for (const [index, lines] of [
    [0, 1],
    [0, 1],
    [1, 2],
  ]) {
    await adds.nth(index).press('Enter');
    await expect(bag.getByRole('listitem')).toHaveCount(lines);
    await page.keyboard.press('Escape');
    // Closing the bag has to give focus back to the button that opened it, or a keyboard user
    // would lose the place in the list.
    await expect(adds.nth(index)).toBeFocused();
  }
  // The limit counts the whole cart: 1 + 1 has reached 2. Button 0 belongs to a line already there
  // and button 2 would start a new one; both must be refused, with the bag left closed.
  for (const index of [0, 2]) await adds.nth(index).press('Enter');
  await expect(page.getByText('Maximum allowed quantity is 2 only').first()).toBeVisible();
  await expect(bag).toBeHidden();
  expect(await quantities(shop)).toEqual([1, 1]);
});

test('Harrowind: reams are typed up to the limit, and a line below its minimum goes @both', async ({ open }) => {
  const shop = await open('harrowind', all, (it) => it.answer('STORE_SETTING_GET_ALL', limitOf(10)));
  const { page } = shop;
  // further down than the window reaches
  const card = cards(shop).nth(12);
  await card.getByRole('button', { name: 'Add to Cart' }).press('Enter');
  const field = card.getByRole('textbox');
  // One press puts in 2 here, which makes the 1 typed further down a quantity below the minimum.
  await expect(field).toHaveValue('2');
  // An emptied field must not take the line away, since the typing goes on in the same field.
  await field.fill('');
  // Typed key by key, as fill would set the text in one go. With the x dropped this reads 12,
  // which is over the limit and ends as 10.
  await field.pressSequentially('1x2');
  await expect(field).toHaveValue('10');
  await expect(page.getByText('Maximum allowed quantity in the cart is 10 only').first()).toBeVisible();
  await expect(field).not.toBeFocused();
  // The card had to be scrolled to, so 0 means that the page has gone back to its top along with
  // the message. It is polled because scrolling may take a while.
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(0);
  expect(await quantities(shop)).toEqual([10]);

  // 1 is below the minimum of 2, so the line goes altogether: the add button returns and the
  // stored cart is empty.
  await field.fill('1');
  await field.press('Enter');
  await expect(card.getByRole('button', { name: 'Add to Cart' })).toBeVisible();
  expect(await quantities(shop)).toEqual([]);
});

for (const [name, whole] of [
  ['quelmar', '/productListing?type=last90days&terms='],
  ['umbrel', all],
]) {
  test(`${name}: a category narrows the companies, and the reset brings them all back @both`, async ({ open }) => {
    const shop = await open(name, whole);
    const { page } = shop;
    const found = page.getByText(/^Companies found - \d+\s*$/);
    // Kept as the full text, to be compared again after each way back to the whole list.
    const everyone = await found.innerText();
    const opener = page.getByRole('button', { name: 'Categories', exact: true });
    // isVisible answers at once without waiting, so it is asked only after the count above has
    // been read from a drawn page. The answer picks the narrow or the wide path for the rest of
    // the test.
    const small = await opener.isVisible();

    if (small) await opener.press('Enter');
    const entry = page.locator('app-category-rows button').nth(1);
    const category = (await entry.getAttribute('id')) ?? '';
    await shop.expectAccessible();
    await entry.press('Enter');
    // The count must have changed before it is read as a number below, or the cards could be
    // compared with the old one.
    await expect(found).not.toHaveText(everyone);
    await expect(page.getByRole('navigation', { name: 'Breadcrumb' })).toContainText(category);
    await expect(cards(shop)).toHaveCount(Number((await found.innerText()).replace(/\D/g, '')));
    await expect(cards(shop).first()).toBeVisible();
    // Focus must land on something that is still shown: the opener where the categories sit behind
    // it, otherwise the row now marked as current.
    await expect(small ? opener : page.locator('app-category-rows [aria-current]')).toBeFocused();

    if (small) await opener.press('Enter');
    await page.getByRole('button', { name: small ? 'Back to all categories' : 'Reset categories' }).press('Enter');
    await expect(found).toHaveText(everyone);

    // A category without companies leads to the empty state, whose Back button must bring the
    // whole list and not the empty one again.
    await shop.go(inCategory('Nobody'));
    await page.locator('app-empty-state').getByRole('button', { name: 'Back' }).press('Enter');
    await expect(found).toHaveText(everyone);
    await expect(
      cards(shop)
        .first()
        .getByRole('link', { name: /^View Details/ }),
    ).toHaveAttribute('href', /company-details1\/\d+$/);
  });
}

const options = (...option_values: object[]) => ({ product_type: 'Variable', variant: { option_values } });
/**
 * Four records that keep their prices in different places: on the record itself, on two options,
 * on an option with a child, and nowhere. The small prices are decoys that show which place a shop
 * reads. The ids start at 1001, so the second record is 1002.
 */
const goods = [
  { product_type: 'Simple', sku: 'S-1', is_new_arrival: 1, ...priced(450, 600) },
  { ...priced(1), ...options(priced(1299.5, 1400.5), priced(9, 9)) },
  options({ ...priced(1, 2), child: [priced(200, 500)] }),
  options(),
].map((record, index) => ({ id: 1001 + index, name: `Goods of sixteen ${index}`, ...record }));

for (const { name, press, wide, narrow } of [
  {
    name: 'pelvandy',
    press: /^Choose and buy/,
    wide: [
      /NEW.*₹450.00\s*instead of\s*₹600.00\s*$/s,
      /₹1299.50\s*instead of\s*₹1400.50\s*$/,
      /₹1.00\s*instead of\s*₹2.00\s*$/,
      /Enquiry\s*$/,
    ],
  },
  {
    name: 'wendalis',
    press: /^Choose and buy/,
    wide: [
      /NEW.*₹450.00\s*instead of\s*₹600.00\s*$/s,
      /₹1299.50\s*instead of\s*₹1400.50\s*$/,
      /₹200.00\s*instead of\s*₹500.00\s*$/,
      /Enquiry\s*$/,
    ],
  },
  {
    name: 'sorrelbystore',
    press: 'Purchase',
    wide: [
      /S-1\s*Goods of sixteen 0\s*₹450\s*instead of\s*₹600\s*Purchase/,
      /₹9\s*Purchase/,
      /₹200\s*Purchase/,
      /Enquiry\s*Purchase/,
    ],
    narrow: [/sixteen 0\s*₹450/, /sixteen 1\s*₹9/, /₹200\s*Purchase/, /Enquiry\s*Purchase/],
  },
  {
    name: 'dristafel',
    press: 'Buy Now',
    wide: Array<RegExp>(4).fill(/^\s*Goods of sixteen (\d)\s*Buy Now\s*: Goods of sixteen \1\s*$/),
  },
]) {
  test(`${name}: its own cards show what each record has, and lead to the product`, async ({ open }) => {
    const shop = await open(name, all, (it) => it.answer('GET_FILTER_PRODUCTS', listed(goods)));
    // A function, so that each poll reads the cards afresh while they are still being drawn or
    // laid out anew.
    const shown = () => cards(shop).allInnerTexts();
    const like = (texts: RegExp[]) => texts.map((text) => expect.stringMatching(text));
    await expect.poll(shown).toEqual(like(wide));
    await shop.expectAccessible();
    await shop.page.setViewportSize(phone);
    await expect.poll(shown).toEqual(like(narrow ?? wide));

    // Whatever its label promises, the button only leads to the product: the cart must still be
    // empty at the end.
    await cards(shop).nth(1).getByRole('button', { name: press }).press('Enter');
    await expect(shop.page).toHaveURL(/product-details\/1002$/);
    await expect(shop.page.locator('app-product-details h1:visible')).toBeVisible();
    expect(await quantities(shop)).toEqual([]);
  });
}

test('Hestimor: each kind of record gets its own card, and only a size with a price is offered', async ({ open }) => {
  const more = [
    { id: 1, name: 'On enquiry', ...options({ id: 3, ...priced(0) }) },
    { id: 2, name: 'One size of it', product_type: 'Variation' },
  ];
  // Six records go in and five cards are expected: the one of type Variation gets none. Of the
  // rest, only the two with a priced option offer ADD TO BAG; a price of 0 counts as no price.
  const shop = await open('hestimor', all, (it) => it.answer('GET_FILTER_PRODUCTS', listed([...goods, ...more])));
  await expect(cards(shop)).toHaveText([/0\s*$/, /1\s*ADD TO BAG/, /2\s*ADD TO BAG/, /3\s*$/, /On enquiry\s*$/]);
  await expect(cards(shop).first().locator('a, button')).toHaveCount(0);
  await expect(shop.page.getByRole('navigation', { name: 'Breadcrumb' }).locator('a, button')).toHaveText(['Home']);
});

test('SorrelbyStore: boxes and handles stay as they are put, and narrow nothing', async ({ open }) => {
  const shop = await open('sorrelbystore', '/productListing?type=filter&terms=English');
  const { page } = shop;
  await page.getByRole('checkbox', { name: 'CBSE' }).check();
  await expect(page).toHaveURL(/type=filter/);
  const upper = page.getByRole('slider', { name: 'Highest price' });
  await upper.press('ArrowLeft');
  // Moving the handle rewrites the URL to the combined form. English moves to the second place and
  // the other twelve terms stay empty, so neither the ticked box nor the handle has become a
  // filter.
  await expect(page).toHaveURL(/\?terms=&terms=English&(terms=&){11}type=combine$/);
  await shop.rest();
  await expect(upper).toHaveValue('600');
  await expect(page.getByRole('checkbox', { name: 'CBSE' })).toBeChecked();
});

test('Gorvella: the QR showcase plays a video in its dialog, and frames only the listed players', async ({ open }) => {
  const shop = await open('gorvella', '/zentrope');
  const { page } = shop;
  const boxes = page.getByRole('article');
  await expect(boxes).toHaveCount(20);
  await expect(boxes.first().getByRole('heading')).toHaveText([/Idli/, 'From flour to breakfast', 'How To Store']);
  await expect(page.getByRole('link', { name: 'here' })).toHaveAttribute('href', /^https:/);

  // Tests what a box leaves out: a javascript: link and a null among the videos must give no
  // frame, and an instruction title without a description must not be shown, as the text expected
  // below is exactly the name.
  const odd = {
    id: 1,
    name: 'Odd one',
    videos: [{ link: 'javascript:alert(1)' }, null],
    description: { instruction_title: 'Nothing to do', instruction_description: '' },
  };
  const filmed = {
    id: 3,
    name: 'Flour',
    videos: [{ language: 'English', link: 'http://127.0.0.1:9518/embedded/video/3-english' }],
  };
  // The Variation is left out of the showcase too, so two boxes remain, in the order sent. The
  // reload is needed for the page to ask again and get this reply.
  await shop.answer('GET_ALL_PRODUCTS', listed([filmed, odd, { id: 2, name: 'Jar', product_type: 'Variation' }]));
  await page.reload();
  await expect(boxes).toHaveText([/Flour/, 'Odd one']);
  await expect(boxes.last().locator('iframe')).toHaveCount(0);
  await expect(boxes.last().getByRole('img')).toBeVisible();

  const video = boxes.first().getByRole('button', { name: 'Video in English' });
  await tabTo(video);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog').locator('iframe')).toHaveAttribute('src', /3-english$/);
  await shop.expectAccessible();
  await page.keyboard.press('Escape');
  // The frame must be gone and not just hidden, since a hidden one could go on playing.
  await expect(page.locator('dialog iframe')).toHaveCount(0);
  await expect(video).toBeFocused();
});

for (const [name, url] of [
  ['harrowind', all],
  ['kestrune', all],
  ['marvoltcosmetics', all],
  ['belquist', all],
  ['gremtoll', '/product'],
]) {
  test(`${name}: a product with sizes leads to its page, which adds none before one is chosen @both`, async ({
    open,
  }) => {
    const sizes = {
      name: 'Size',
      option_values: ['Small', 'Large'].map((option, at) => ({ id: 9001 + at, option, ...priced(90) })),
    };
    // The listing and the product page get the same record, so the sizes on offer are known on
    // both.
    const sized = { id: 1001, name: 'Sized goods', stock_status: 'Available', type: 'Variable', variant: sizes };
    const shop = await open(name, url, async (it) => {
      await it.answer('GET_FILTER_PRODUCTS', listed([{ ...sized, product_type: 'Variable', ...priced(90) }]));
      await it.answer('PRODUCT_DETAILS', listed([{ ...sized, product_type: 'Variable', ...priced(90) }]));
    });
    const { page } = shop;
    const card = page.getByRole('main').locator('article').filter({ hasText: 'Sized goods' });
    await expect(card.getByRole('button', { name: /^(add|more)/i })).toHaveCount(0);
    await card.getByText('Select Options').press('Enter');
    // Shops write the id either as part of the path or as a parameter, and both forms are
    // accepted.
    await expect(page).toHaveURL(/product-details(\/|.*id=)1001/);
    const add = page.locator('app-add-button button');
    await expect(add).toBeDisabled();
    await page.locator('app-product-details').getByRole('button', { name: 'Large' }).click();
    await expect(add).toBeEnabled();
    // Choosing a size enables the button but adds nothing by itself.
    expect(await quantities(shop)).toEqual([]);
  });
}
