/*
 * Drives ProductFilter with faked services and checks what a choice leads to, mostly by the
 * `terms` of the URL that it opens. `panel` sets up a shop, its facets and the choices of a URL;
 * `opened` waits for the navigation and reads the new URL back. Most cases name their shop because
 * the rules differ from shop to shop. The last table checks the price arithmetic alone.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { ProductListingService } from '../../../core/messages/event-buses';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../../../core/testing/shop-under-test';
import { combinedTerms } from '../load/combined-terms';
import { facetsOf } from '../load/facet-lists';
import { partsOf, settled } from './price-range';
import { ProductFilter } from './product-filter';

const entries = (...names: string[]) => names.map((name) => ({ name }));
/**
 * "Lamps" stands below both Home and Office. A search by name finds Home's first, so only the path
 * that was pressed can lead to the other.
 */
const tree = [
  { name: 'Home', subcategories: [{ name: 'Lamps', subcategories: [{ name: 'Desk lamps' }] }, { name: 'Vases' }] },
  { name: 'Office', subcategories: [{ name: 'Lamps' }] },
];

let services: FakeServices;

/**
 * Each term belongs to a list by its position: 0 is the brands, 1 the category, 2 the stock, 6 the
 * prices, 9 the colours and 10 the types.
 */
async function panel(title: ShopTitle, ...terms: string[]): Promise<ProductFilter> {
  services = openShop(title);
  services.answer('GET_ALLCATEGORIES', { result: { data: [null, {}, ...tree] } });
  TestBed.configureTestingModule({ providers: [ProductFilter, ProductListingService] });
  // Creating the filter asks for the categories at once, so the answer has to be in place before.
  const filter = TestBed.inject(ProductFilter);
  const lists = [
    'categories',
    'brands',
    'themes',
    'finish',
    'features',
    'prices',
    'size',
    'thickness',
    'color',
    'type',
    'material',
    'weight',
    'age',
  ];
  // The lists share the same names, so a choice that lands in the wrong list shows. "D, Ltd" has a
  // comma of its own, the character that also joins names in the URL.
  filter.facets.set(
    facetsOf(lists.map((list) => ({ [list]: list === 'categories' ? tree : entries('A', 'B', 'C', 'D, Ltd') }))),
  );
  // The categories have not arrived yet, so the way to a chosen one cannot be found here. It opens
  // when their reply comes in, which the next line waits for.
  filter.read(combinedTerms(terms));
  await replies();
  return filter;
}

/** The lists of the URL that is open now, without those that are empty. */
async function opened(): Promise<string> {
  await replies();
  const terms = TestBed.inject(Router).parseUrl(TestBed.inject(Router).url).queryParamMap.getAll('terms');
  // The position is put in front because empty terms are dropped: "A", "", "", "B" becomes "0:A
  // 3:B".
  return terms.flatMap((term, position) => (term ? `${position}:${term}` : [])).join(' ');
}

describe('a choice', () => {
  // Each row holds a title, the shop, the terms before, the choice and the terms after. For the
  // name with a comma, "A,D, Ltd,B" first falls into four parts; the facets put "D, Ltd" together
  // again, and taking it away leaves "A,B".
  const cases: [string, ShopTitle, string[], (filter: ProductFilter) => void, string][] = [
    [
      'joins those of the URL',
      'Kestrune',
      ['A', 'Home', '', '', '', '', '', 'B'],
      (f) => f.tick('brand', 'C', true),
      '0:A,C 1:Home 7:B',
    ],
    ['takes one back', 'Kestrune', ['A,B', 'Home'], (f) => f.tick('brand', 'A', false), '0:B 1:Home'],
    ['takes back a name with a comma', 'Kestrune', ['A,D, Ltd,B'], (f) => f.tick('brand', 'D, Ltd', false), '0:A,B'],
    ['keeps what is no longer on offer', 'Kestrune', ['Gone,A'], (f) => f.tick('type', 'B', true), '0:Gone,A 10:B'],
    [
      'leaves behind lists that the shop does not show',
      'Elstoven',
      ['A', '', '', 'B'],
      (f) => f.tick('finish', 'C', true),
      '3:B 4:C',
    ],
    [
      'stands alone at Yarrowin, but for the category',
      'Yarrowin',
      ['', 'Home', '', '', '', '', '', 'A'],
      (f) => f.tick('color', 'B', true),
      '1:Home 9:B',
    ],
    [
      'keeps sold-out goods and one of two ages',
      'Zorvik',
      ['', '', 'Include Out of Stock,Last 90 days'],
      (f) => f.tickStock('Last 30 days', true),
      '2:Include Out of Stock,Last 30 days',
    ],
    [
      'of a category keeps the brands',
      'Kestrune',
      ['A', '', '', '', '', '', '', 'B'],
      (f) => f.pick(['Office']),
      '0:A 1:Office',
    ],
    ['of a category stands alone', 'Yarrowin', ['', '', 'x'], (f) => f.pick(['Office']), '1:Office'],
    ['of a category keeps all lists', 'Elstoven', ['', '', '', 'A'], (f) => f.pick(['Office']), '1:Office 3:A'],
    [
      'of prices goes in steps',
      'Pelvandy',
      [],
      (f) => {
        // Stands for a drag, and the next line for letting go. The ends are more than a step
        // apart, so settling leaves them alone.
        f.selectedRange.set({ min: 100, max: 200 });
        f.scrollchange();
      },
      '6:100-150,150-200',
    ],
  ];

  it.each(cases)('%s (%s)', async (_, title, terms, choose, expected) => {
    choose(await panel(title, ...terms));
    expect(await opened()).toBe(expected);
  });
});

it('reads ticks and prices back from the URL, each in its own group', async () => {
  const kestrune = await panel('Kestrune', 'A', '', '', '', '', '', '', 'B');
  expect(['brand', 'size', 'type'].map((list) => kestrune.isTicked(list as 'brand', 'A'))).toEqual([
    true,
    false,
    false,
  ]);
  // TestBed cannot be configured again once something has been injected, so a second shop needs a
  // reset first.
  TestBed.resetTestingModule();
  expect((await panel('Pelvandy', '', '', '', '', '', '', '100-150,150-200')).selectedRange()).toEqual({
    min: 100,
    max: 200,
  });
  // The first filter still works after the reset. "Gone" is chosen but not on offer, so it is
  // added after the offered names, while "A" is not repeated.
  kestrune.read(combinedTerms(['Gone,A']));
  expect(kestrune.choices('brand').map(({ name }) => name)).toEqual(['A', 'B', 'C', 'D, Ltd', 'Gone']);
  TestBed.resetTestingModule();
  expect((await panel('Yarrowin', '', '', '', '', '', '', '', 'A')).isTicked('size', 'A')).toBe(false);
});

it('opens the way to the chosen category, under the parent that was pressed', async () => {
  const filter = await panel('Kestrune', '', 'Desk lamps');
  const [home, office] = tree;
  expect(filter.openBelow(home, 1).map(({ name }) => name)).toEqual(['Lamps', 'Vases']);
  expect(filter.openBelow(home.subcategories[0], 2)).toEqual([{ name: 'Desk lamps' }]);
  filter.pick(['Office', 'Lamps']);
  // The pick loads the categories anew. Their reply must not move the open path to Home's "Lamps";
  // it stays because it already ends in the chosen name.
  await replies();
  expect([filter.openBelow(home, 1), filter.openBelow(office, 1)]).toEqual([[], [{ name: 'Lamps' }]]);
  expect([filter.isChosen('Office', 1), filter.isChosen('Lamps', 2), filter.isChosen('Home', 1)]).toEqual([
    true,
    true,
    false,
  ]);
});

it('marks only the picked row where every level lies open', async () => {
  const filter = await panel('Brisolen');
  filter.pick(['Home', 'Lamps', 'Desk lamps']);
  expect([filter.isChosen('Home', 1), filter.isChosen('Desk lamps', 3)]).toEqual([false, true]);
});

// The 1 is sent when the filter is created, the -1 by the pick. Brisolen's tree lies open on every
// level, so its pick does not load again.
it.each<[ShopTitle, number[]]>([
  ['Zorvik', [1, -1]],
  ['Yarrowin', [1, -1]],
  ['Brisolen', [1]],
])('%s asks for the categories on opening and on a pick with the sort orders %o', async (title, sortorders) => {
  (await panel(title)).pick(['Office']);
  await replies();
  const sent = services.sentTo('GET_ALLCATEGORIES');
  expect(sent.map(({ extras }) => extras?.sortingDetails?.sortorder)).toEqual(sortorders);
});

// The last row passes through all three rules of settled: 650 and 0 become -50 and 0, the distance
// of 50 leaves that as it is, and the negative start then gives 0 and 50.
it.each([
  [0, 650, 0, 650, 13],
  [100, 300, 100, 300, 4],
  [650, 650, 600, 650, 1],
  [400, 350, 400, 450, 1],
  [0, 0, 0, 50, 1],
  [650, 0, 0, 50, 1],
])('price handles let go at %i and %i stand at %i and %i', (min, max, low, high, parts) => {
  const range = settled({ min, max });
  expect(range).toEqual({ min: low, max: high });
  expect(partsOf(range)).toHaveLength(parts);
});
