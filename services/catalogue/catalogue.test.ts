/*
 * Checks the goods of the shops in two ways. The first group of tests reads each catalogue
 * directly and checks that it is consistent in itself: ids, category names, picture folders and
 * the links from options to their variants. The last test calls the answer functions without a
 * server, with the names and ids that screens hold in their code, so renaming or renumbering goods
 * shows here before a menu or tile leads to an empty page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { CategoryRecord, ResponseEnvelope } from '../../src/app/core/records/records.ts';
import { shopTitles, type ShopTitle } from '../../src/app/core/shop/shop-settings.ts';
import { listingAnswers } from '../listing.ts';
import { productAnswers } from '../products.ts';
import { searchAnswers } from '../search.ts';
import { readShops } from '../shops.ts';
import { catalogueOf } from './index.ts';
import { pictureKinds } from './picture-kinds.ts';

/**
 * Flattens the tree with parents before their children; a category without `subcategories` ends
 * the descent.
 */
const allNames = (categories: readonly CategoryRecord[]): string[] =>
  categories.flatMap((category) => [category.name, ...allNames(category.subcategories ?? [])]);

for (const title of shopTitles) {
  test(`${title} has goods in its own categories`, () => {
    const { categories, products } = catalogueOf(title);
    assert.ok(products.length);

    // Products and their single variants share one list and one range of ids, so an id set by hand
    // in the goods can clash with either.
    const ids = new Set(products.map((product) => product.id));
    assert.equal(ids.size, products.length, 'an id stands twice');

    const names = allNames(categories);
    // Products name their category by its name alone, so a name may stand only once in the whole
    // tree, even under different parents.
    assert.equal(new Set(names).size, names.length, 'a category name stands twice');

    const kinds: readonly string[] = pictureKinds;
    for (const product of products) {
      // Only the first entry has to be in the tree. A second one may carry another name for the
      // same category, which the tree does not list.
      assert.ok(names.includes(product.categories![0].categories!), product.name);
      // The picture kind is the folder just before the file name: in "…/banner/1.svg" it would be
      // "banner". A product without pictures has an empty list and passes.
      for (const { image_source } of product.assets!)
        assert.ok(kinds.includes(image_source!.split('/').at(-2)!), image_source);
      for (const option of product.variant?.option_values ?? []) {
        // Options and their children must each have a record of their own in the product list,
        // since a variant is found there by its id.
        for (const choice of [option, ...(option.child ?? [])])
          assert.ok(ids.has(choice.id!), `${product.name}: ${choice.id}`);
      }
    }
  });
}

/** Names and numbers that the shops' menus, tiles and home pages hold in their code. */
const knownByScreens: [title: ShopTitle, what: 'category' | 'brand' | 'search' | 'id', names: (string | number)[]][] = [
  [
    'Belquist',
    'category',
    ['Instant Noodles', 'Potato Chips', 'Basmati', 'Coffee Tea and Beverages', 'Chicken', 'Penne', 'Meat'],
  ],
  ['Elstoven', 'category', ['Classic', 'Elite', 'Luxury', 'Premium']],
  [
    'Kestrune',
    'category',
    [
      'Serum',
      'Peelings',
      'Aesthetical Treatments For Professional',
      'Facewash and Toner',
      'Exfoliation',
      'Masks',
      'Moisturizer',
      'Sun Block',
    ],
  ],
  ['Kestrune', 'brand', ['Kestrune', 'Yorrik Labs', 'Faltrin Cosmetics']],
  [
    'Marvolt Cosmetics',
    'category',
    [
      'Skin Care',
      'Cleanser',
      'Moisturizers',
      'Mists/Toner',
      'Mists and Toner',
      'Masks',
      'UV Care',
      'Anti Ageing Care',
      'Sports Care',
      'Travel Care',
      'Hair Care',
      'Eye Care',
    ],
  ],
  ['Ostrevy', 'category', ['Decor']],
  ['Palvestro', 'category', ['FRUITS', 'VEGETABLES']],
  ['Pelvandy', 'category', ['INFANTS', 'GIRLS', 'BOYS']],
  ['Pelvandy', 'id', [542, 163, 171, 70, 467]],
  ['Pomberlin', 'brand', ['DESIGNER', 'KIDS WEAR', 'ETHINIC', 'WESTERN WEAR', 'WINTER WEAR', 'T-shirt']],
  ['Salvinth', 'category', ['Baking', 'Dining Disposable', 'Disposable Cutlery', 'Packaging']],
  ['Tovrin', 'category', ['Long Term Courses', 'Short Term Courses']],
  ['Tovrin', 'id', [13, 14, 15, 16, 18, 19, 20, 21]],
  [
    'Tovrin',
    'search',
    [
      'Diploma in Computer Hardware and Networking',
      'PG Program In Cloud Engineering',
      'Pg Program In Cyber Security',
      'Post Graduate Diploma in IT Infrastructure Management Services',
      'Certificate Program in AWS',
      'Certificate Program In Linux Server Administration',
      'Certificate Program In Soft Skills',
      'Certificate Program In Windows Server Administration',
    ],
  ],
  ['Trelmont', 'category', ['Pipes', 'Corvane Pipes and Fittings']],
  ['Trelmont', 'id', [427, 428, 429]],
  ['Umbrel', 'category', ['Finished Leather', 'Leather & Synthetic  Goods', 'Leather Footwear', 'Fur Products']],
  ['Vospery', 'category', ['Spring Mattress', 'Foam Mattress']],
  [
    'Wendalis',
    'category',
    [
      'Plants',
      'Indoor Plants',
      'Outdoor Plants',
      'Exotic Plants',
      'Miniatures',
      'New Arrivals',
      'Planters',
      'Gardening',
      'Manures',
    ],
  ],
  ['Wendalis', 'id', [3, 6, 8, 10, 16, 18, 22]],
  [
    'Yestrum',
    'category',
    ['VACUUM FORMING', 'PP FLUTE BOARD', 'FOLDABLE CRATE', 'PALLET SET', 'FOOD CONTAINER', 'AGRICULTURAL TRAY'],
  ],
  ['Zorvik', 'category', ['Bras', 'Panties', 'Nightwears']],
];

test('what screens know by heart is for sale', () => {
  const shops = readShops();
  for (const [title, what, names] of knownByScreens) {
    // A title that no shop answers to gives undefined here, and the test then fails inside the
    // answer function rather than with a count.
    const shop = shops.find((each) => each.is(title))!;
    for (const name of names) {
      // Categories and brands are asked for as lists, a search or an id as a single value: `{
      // category: ['Decor'] }`, but `{ id: 427 }`.
      const find = { [what]: what === 'category' || what === 'brand' ? [name] : name };
      const answer =
        what === 'id'
          ? productAnswers.PRODUCT_DETAILS
          : what === 'search'
            ? searchAnswers.GET_SEARCH_RESULT
            : listingAnswers.GET_FILTER_PRODUCTS;
      const { result } = answer({
        shop,
        find,
        extras: {},
        body: {},
        payload: {},
        files: [],
        page: '',
      }) as ResponseEnvelope<unknown[]>;
      // An answer without a result or data counts as nothing found, so it fails with the readable
      // message below.
      const found = result?.data?.length ?? 0;
      // A search has to find exactly one record, so a second product that matches a course title
      // fails too; the other ways need at least one.
      assert.ok(what === 'search' ? found === 1 : found > 0, `${title}, ${what} ${name}: ${found} found`);
    }
  }
});
