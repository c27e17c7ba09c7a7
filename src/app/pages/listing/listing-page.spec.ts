/*
 * Drives the listing page and its filter panel through the real router with faked services, and
 * judges them by the requests they send and the state they end in. A test opens a URL with
 * `visit`, which sets up the shop, the first reply and the component, then goes on by URLs, panel
 * choices or page calls and reads the newest request with `last`. Replies arrive asynchronously,
 * so `replies` must be awaited before products, facets or failure are read, while `pageChange` and
 * `selectSort` have already sent their request when they return.
 */
import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { ProductListingService } from '../../core/messages/event-buses';
import { LoaderService } from '../../core/messages/loader.service';
import { RequestEnvelope } from '../../core/records/records';
import { ListingOpener } from '../../catalogue/listing-opener';
import { ShopTitle } from '../../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { ProductFilter } from './filter/product-filter';
import { ListingPage } from './listing-page';

/**
 * Provides the page's services itself, so they live as long as the routed component. The router
 * keeps that component while only the query changes, which is why the sort, the last load and the
 * products on show carry over between two navigations of one test.
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '',
  providers: [ListingPage, ProductFilter, ProductListingService],
})
class Listing {
  readonly page = inject(ListingPage);
  readonly filter = inject(ProductFilter);
}

let services: FakeServices;
let harness: RouterTestingHarness;

const names = (...list: string[]) => list.map((name) => ({ name }));

/**
 * Leaving out `total`, or passing undefined, gives 60, which at 25 a page makes three pages.
 * Without further arguments `filters` is an empty list, not a missing one.
 */
function reply(id: number, total: unknown = 60, ...filters: object[]) {
  return { success: 1, result: { data: [{ id }], total, filters } };
}

/**
 * Repeats `terms` once per argument, and the order counts: in a combined URL the first is the
 * brand list and the second the category list, so an empty string has to hold the place of a list
 * that is not used. A literal plus is already escaped when the replacement runs, so it touches
 * spaces only.
 */
function urlOf(type: string, ...terms: string[]): string {
  const query = new URLSearchParams([['type', type], ...terms.map((term) => ['terms', term])]);
  return `/productListing?${query.toString().replaceAll('+', '%20')}`;
}

/**
 * The order matters: the page loads as soon as it is constructed, so the shop and the replies must
 * stand before the first navigation. Both endpoints get the same reply, whichever of them the URL
 * leads to.
 */
async function visit(title: ShopTitle, url: string, first: object = reply(1)): Promise<Listing> {
  window.scrollTo = vi.fn();
  services = openShop(title);
  // The catch-all lets a navigation away from the listing succeed, where the router would
  // otherwise reject an unknown path.
  TestBed.inject(Router).resetConfig([
    { path: 'productListing', component: Listing },
    { path: '**', children: [] },
  ]);
  for (const endpoint of ['GET_FILTER_PRODUCTS', 'GET_SEARCH_RESULT'] as const) services.answer(endpoint, first);
  harness = await RouterTestingHarness.create();
  const listing = await harness.navigateByUrl(url, Listing);
  await replies();
  return listing;
}

function last(endpoint: 'GET_FILTER_PRODUCTS' | 'GET_SEARCH_RESULT' = 'GET_FILTER_PRODUCTS'): RequestEnvelope {
  return services.sentTo(endpoint).at(-1) as RequestEnvelope;
}

const noStock = { last90days: false, last30days: false, includeoutofstock: false };
/**
 * Sets `includeoutofstock` when it stands in the third list of the combined URLs below, beside the
 * words for the last 90 and 30 days.
 */
const inStock = 'Include Out of Stock';

describe('a combined URL', () => {
  // Each row holds a title, the shop, the URL's terms and a part of the expected `find`. The match
  // ignores keys that a row leaves out but compares arrays in full, so `brand: []` does prove that
  // no brand was sent. In the last row the words count from left to right: the first sets
  // `includeoutofstock`, `else` takes it back, and the third sets `last30days`.
  const cases: [string, ShopTitle, string[], object][] = [
    [
      'every list empty',
      'Zorvik',
      Array<string>(13).fill(''),
      { brand: [], category: '', size: [], age: [], ...noStock },
    ],
    [
      'only three lists',
      'Zorvik',
      ['Acme,Bolt', 'Mugs, small', ''],
      { brand: ['Acme', 'Bolt'], category: ['Mugs, small'], theme: [], age: [] },
    ],
    ['lists as one text', 'Salvinth', ['Acme,Bolt', '', ''], { brand: 'Acme,Bolt', isglobalfilter: false }],
    [
      'some lists as one text',
      'Elstoven',
      ['', '', '', 'Birds,Trees', '', '', '', 'A5,A4', 'thin,thick'],
      { theme: ['Birds', 'Trees'], size: ['A5', 'A4'], thickness: 'thin,thick' },
    ],
    ['by brand', 'Kestrune', ['', 'Serum'], { category: ['Serum'], isglobalfilter: false, filters_based_on: 'brand' }],
    [
      'two stock flags',
      'Zorvik',
      ['', '', `${inStock},Last 90 days`],
      { includeoutofstock: true, last90days: true, last30days: false },
    ],
    [
      'an unknown word takes flags back',
      'Zorvik',
      ['', '', `${inStock},else,Last 30 days`],
      { includeoutofstock: false, last30days: true },
    ],
  ];

  it.each(cases)('%s at %s', async (_, title, terms, find) => {
    await visit(title, urlOf('combine', ...terms));
    // The query subscription alone may start the first load; a second request here would mean that
    // the page entered the URL twice.
    expect(services.sentTo('GET_FILTER_PRODUCTS')).toHaveLength(1);
    expect(last().extras?.find).toMatchObject(find);
    // `limit` carries the page number, not a number of products: page 1 goes out as 1, and
    // `pageChange(2)` as 2.
    expect(last()).toMatchObject({
      user_id: null,
      extras: { paginationDetails: { limit: 1, pagesize: 25 }, sortingDetails: { sortorder: -1 } },
    });
  });

  it.each<[ShopTitle, number | undefined, string]>([
    ['Salvinth', 1, 'name'],
    ['Vindrakol', 1, 'name'],
    ['Marvolt Cosmetics', 0, 'name'],
    ['Trelmont', undefined, 'sort_order'],
    ['Yarrowin', undefined, 'name'],
  ])('%s names the outlet %s and sorts by %s', async (title, outlet, sortfield) => {
    await visit(title, urlOf('combine', ''));
    expect(last().outlet_id).toBe(outlet);
    expect(last().extras?.sortingDetails?.sortfield).toBe(sortfield);
  });
});

// In a `filter` URL each term is one category taken whole, so the comma in "Caps, hats" does not
// split it. The last two rows open the same URL: Quelmar has its own branch in `dispatch`, which
// leaves `last90days` off.
it.each<[string, ShopTitle, string, object]>([
  ['categories', 'Zorvik', urlOf('filter', 'Shirts', 'Caps, hats'), { category: ['Shirts', 'Caps, hats'], ...noStock }],
  ['the latest', 'Zorvik', urlOf('last90days', ''), { brand: [], age: [], last90days: true }],
  ['everything at Quelmar', 'Quelmar', urlOf('last90days', ''), { brand: [], ...noStock }],
])('opens %s', async (_, title, url, find) => {
  await visit(title, url);
  expect(last().extras?.find).toMatchObject(find);
});

it('searches with the flags beside the search, and refines a brand search within the brand', async () => {
  const { filter } = await visit('Trelmont', urlOf('searchresults', 'Acme', 'Brand'));
  expect(last('GET_SEARCH_RESULT')).toMatchObject({
    outlet_id: 0,
    extras: { find: { search: 'Acme' }, isglobalfilter: false },
  });
  // The second term of the search URL marks Acme as a brand, so the pick goes to the filter
  // endpoint with that brand beside the new category, not with the search word.
  filter.pick(['Mugs']);
  await replies();
  expect(last().extras?.find).toMatchObject({ brand: ['Acme'], category: ['Mugs'] });
  // Opened without any kept origin, so the brand of the earlier search must not follow.
  await harness.navigateByUrl(urlOf('combine', '', 'Frames'));
  expect(last().extras?.find).toMatchObject({ brand: [], category: ['Frames'] });
});

it('shows everything where a visit begins at an unknown type or the latest of Umbrel, and keeps that for another', async () => {
  await visit('Umbrel', urlOf('last90days', ''));
  expect(last().extras?.find).toMatchObject({ brand: [], category: '', last90days: false });
  await harness.navigateByUrl(urlOf('else', 'Mugs'));
  // Still the one request of the visit: `dispatch` loads for an unknown type only while no earlier
  // load is there to repeat.
  expect(services.sentTo('GET_FILTER_PRODUCTS')).toHaveLength(1);
});

it.each([
  [12, 12],
  [{ value: 12 }, 12],
  [undefined, 0],
  [{}, 0],
])('reads the total %o as %i', async (total, count) => {
  // An undefined total would fall back to the default of 60 in `reply`, so it goes in as null.
  const { page } = await visit('Zorvik', urlOf('combine', ''), reply(1, total ?? null));
  expect(page.totalLength()).toBe(count);
});

it.each<[ShopTitle, string, unknown]>([
  ['Vospery', 'combine', [0, true]],
  ['Vospery', 'filter', [undefined, undefined]],
  ['Dunmerrow', 'combine', [-1, undefined]],
  ['Salvinth', 'combine', [undefined, undefined]],
])('%s offers of products opened by "%s" at the start: %o', async (title, type, expected) => {
  const variant = { variant_child: true, option_values: [{ id: 2, child: [{ id: 3 }] }] };
  // The second product is Variable but has no `variant`, so choosing at the start has to get past
  // such a record as well.
  const data = [
    { id: 1, product_type: 'Variable', variant },
    { id: 4, product_type: 'Variable' },
  ];
  const { page } = await visit(title, urlOf(type, 'Mugs'), { success: 1, result: { data, total: 2, filters: [] } });
  const [product] = page.products();
  expect([product.current_index, product.variant?.option_values?.[0].child?.[0].is_default]).toEqual(expected);
});

describe('paging', () => {
  it('repeats the load that came last, also after a clear-all or the recommended sort', async () => {
    const { page, filter } = await visit('Pelvandy', urlOf('last90days', ''));
    filter.clearAll();
    await replies();
    // Clearing on the latest products asks for the latest again, and page 2 repeats that load, so
    // the flag must still be set.
    page.pageChange(2);
    expect(last().extras).toMatchObject({ find: { last90days: true }, paginationDetails: { limit: 2 } });

    await harness.navigateByUrl(urlOf('searchresults', 'pen', 'Tags'));
    page.selectSort('Low to High');
    // The price sort goes out as -1 for Low to High, and as 1 for High to Low in the next test.
    expect(last('GET_SEARCH_RESULT').extras).toMatchObject({
      find: { search: 'pen' },
      sortingDetails: { sortfield: 'pricing.raw.price', sortorder: -1 },
    });
    page.selectSort('Recommended');
    page.pageChange(3);
    expect(last('GET_SEARCH_RESULT').extras).toMatchObject({
      find: { search: 'pen' },
      paginationDetails: { limit: 3 },
    });
  });

  it('stays in price sort until the filter panel speaks', async () => {
    const { page, filter } = await visit('Yarrowin', urlOf('combine', 'Acme', 'Mugs'));
    page.selectSort('High to Low');
    page.pageChange(4);
    expect(last().extras).toMatchObject({
      find: { brand: 'Acme', category: ['Mugs'] },
      paginationDetails: { limit: 4 },
      sortingDetails: { sortfield: 'pricing.raw.price', sortorder: 1 },
    });
    // Yarrowin leaves the sort alone when a combined URL brings none of its own, so the price
    // order stays while the page goes back to 1.
    await harness.navigateByUrl(urlOf('combine', '', 'Frames'));
    expect(last().extras).toMatchObject({
      find: { category: ['Frames'] },
      paginationDetails: { limit: 1 },
      sortingDetails: { sortorder: 1 },
    });
    // The pick reaches the page as a notice, and `hear` resets the sort before it loads.
    filter.pick(['Mugs']);
    await replies();
    expect(last().extras).toMatchObject({ find: { category: ['Mugs'] }, sortingDetails: { sortfield: 'name' } });
    expect(page.sort()).toBe('Recommended');
  });

  it('ends a price sort with a search, whose second page is one of the search', async () => {
    const { page } = await visit('Yarrowin', urlOf('combine', '', 'Mugs'));
    page.selectSort('Low to High');
    await harness.navigateByUrl(urlOf('searchresults', 'pen', 'Tags'));
    expect(page.sort()).toBe('Recommended');
    page.pageChange(2);
    expect(last('GET_SEARCH_RESULT').extras).toMatchObject({
      find: { search: 'pen' },
      paginationDetails: { limit: 2 },
    });
  });
});

it('shows the load that started last, whichever answers last, and covers the page for no other', async () => {
  const { page } = await visit('Zorvik', urlOf('combine', ''));
  let covered = false;
  const loader = TestBed.inject(LoaderService);
  loader.loading.subscribe(() => (covered = true));
  loader.complete.subscribe(() => (covered = false));
  // Collects one resolver per filter request in the order of sending, so a test can answer them in
  // any order: index 0 is Acme, 1 is Bolt, and 2 the page change further down.
  const answers: ((value: object) => void)[] = [];
  services.answer('GET_FILTER_PRODUCTS', () => new Promise<object>((answer) => answers.push(answer)));
  services.answer('GET_SEARCH_RESULT', reply(3));

  await harness.navigateByUrl(urlOf('combine', 'Acme'));
  await harness.navigateByUrl(urlOf('combine', 'Bolt'));
  expect(covered).toBe(true);
  answers[1](reply(2, 22));
  await replies();
  expect(covered).toBe(false);
  // Acme's answer comes after Bolt's and must be dropped. Id 9 marks the outdated replies in this
  // test, so it may never show.
  answers[0](reply(9, 99));
  await replies();
  expect([page.products()[0].id, page.totalLength()]).toEqual([2, 22]);

  // The same race across two endpoints: page 2 is still waiting when the search starts, and its
  // late answer must not replace product 3.
  page.pageChange(2);
  await harness.navigateByUrl(urlOf('searchresults', 'pen', 'Tags'));
  answers[2](reply(9));
  await replies();
  expect(page.products()[0].id).toBe(3);
});

it('keeps what it shows when a load fails or brings no data, and says so', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const { page } = await visit('Zorvik', urlOf('combine', ''));
  // An empty list would take another path: beyond page 1, `load` then asks for page 1 instead of
  // reporting a failure.
  services.answer('GET_FILTER_PRODUCTS', { success: 0, result: {} });
  page.pageChange(2);
  await replies();
  expect([page.products().length, page.totalLength(), page.failed()]).toEqual([1, 60, true]);
  services.fail('GET_FILTER_PRODUCTS');
  page.pageChange(3);
  await replies();
  expect([page.products().length, page.failed(), page.loading()]).toEqual([1, true, false]);
  services.answer('GET_FILTER_PRODUCTS', reply(5));
  page.retry();
  await replies();
  // The retry repeats the attempt that went out last, page 3, and not page 1, the last one that
  // succeeded.
  expect([page.products()[0].id, page.failed(), last().extras?.paginationDetails?.limit]).toEqual([5, false, 3]);
});

it('tries the load again that failed, whatever sort was chosen before it', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const { page } = await visit('Yarrowin', urlOf('combine', '', 'Mugs'));
  page.selectSort('Low to High');
  services.fail('GET_SEARCH_RESULT');
  await harness.navigateByUrl(urlOf('searchresults', 'pen', 'Tags'));
  await replies();
  services.answer('GET_SEARCH_RESULT', reply(5));
  // Only the search endpoint answers with product 5; the filter endpoint still gives 1. Repeating
  // the sorted category load instead of the search would therefore show here.
  page.retry();
  await replies();
  expect([page.products()[0].id, page.failed()]).toEqual([5, false]);
});

it.each<[string, unknown, object]>([
  ['none', null, { category: [], brand: [] }],
  ['a hole', [null, { brands: [null, { name: 'Acme' }, {}] }], { category: [], brand: names('Acme') }],
  ['wrong kinds', ['x', { brands: 7 }, { themes: names('Birds') }], { brand: [], theme: names('Birds') }],
])('shows the products and keeps each facet in its place when the filters hold %s', async (_, filters, facets) => {
  // The null among the products is dropped, which leaves one. The facets are read just as
  // leniently: a null, a nameless entry or a list of the wrong kind falls away without taking its
  // neighbours along.
  const result = { data: [null, { id: 1 }], total: 1, filters };
  const { page, filter } = await visit('Kestrune', urlOf('combine', ''), { success: 1, result });
  expect([page.products().length, page.failed()]).toEqual([1, false]);
  expect(filter.facets()).toMatchObject(facets);
});

it('does not leave a page empty without a word', async () => {
  const { page } = await visit('Zorvik', urlOf('combine', ''), { success: 0, message: 'Not now' });
  expect([page.failed(), page.loading()]).toEqual([true, false]);
});

describe('clearing', () => {
  const facets = [{ categories: names('Mugs', 'Frames') }, { brands: names('Acme') }];

  it.each<ShopTitle>(['Kestrune', 'Yestrum', 'Elstoven', 'Trombey'])(
    'shows and offers everything at %s, whatever a search had found',
    async (title) => {
      const { filter } = await visit(
        title,
        urlOf('searchresults', 'mug', ''),
        reply(1, 3, { categories: names('Mugs') }),
      );
      services.answer('GET_FILTER_PRODUCTS', reply(1, 60, ...facets));
      filter.clearAll();
      await replies();
      expect(last().extras?.find).toMatchObject({ brand: [], category: '', last90days: false });
      // The search reply offered Mugs alone. As nothing is chosen after the clear, the new facets
      // replace the old ones instead of being merged with them, so Frames appears too.
      expect(filter.facets().category?.map(({ name }) => name)).toEqual(['Mugs', 'Frames']);
      await harness.navigateByUrl(urlOf('combine', '', 'Mugs'));
      expect(last().extras?.find).toMatchObject({ category: ['Mugs'] });
    },
  );

  it.each<[string, ShopTitle, (filter: ProductFilter) => void, object]>([
    ['brand', 'Zorvik', (filter) => filter.tick('brand', 'Acme', true), { brand: ['Acme'] }],
    ['stock tick', 'Zorvik', (filter) => filter.tickStock(inStock, true), { includeoutofstock: true }],
    ['category', 'Brisolen', (filter) => filter.pick(['Mugs']), { category: ['Mugs'] }],
  ])('lets the same %s be chosen again at %s, where the URL stays', async (_, title, choose, find) => {
    const { filter } = await visit(title, urlOf('combine', ''), reply(1, 60, ...facets));
    choose(filter);
    await replies();
    filter.clearAll();
    await replies();
    expect(last().extras?.find).toMatchObject({ brand: [], category: '', ...noStock });
    const marks = [filter.isTicked('brand', 'Acme'), filter.isTicked('stock', inStock), filter.isChosen('Mugs', 1)];
    // All three marks are checked in every row, though each row sets only one. The second `choose`
    // must then send a request again, although the choice equals the one made before the clear.
    expect(marks).not.toContain(true);
    choose(filter);
    await replies();
    expect(last().extras?.find).toMatchObject(find);
  });

  it('keeps in the history that everything is cleared where the URL stays, until that URL is asked for again', async () => {
    const url = urlOf('combine', '', 'Mugs', inStock);
    const { page } = await visit('Trombey', url, reply(1, 60, ...facets));
    page.clearAll();
    await replies();
    expect([page.category(), TestBed.inject(Location).getState()]).toMatchObject(['', { cleared: true }]);
    // This URL is still the current one, so the router skips the navigation and the query
    // parameters do not emit. The page learns of it from `NavigationSkipped`, reads the choices
    // again and drops the cleared mark.
    await harness.navigateByUrl(url);
    expect([page.category(), TestBed.inject(Location).getState()]).toMatchObject(['Mugs', { cleared: false }]);
    expect(last().extras?.find).toMatchObject({ category: ['Mugs'], includeoutofstock: true });
  });

  it('does not bring cleared choices back with the next pick', async () => {
    const { filter } = await visit('Trombey', urlOf('combine', 'Acme', '', inStock), reply(1, 60, ...facets));
    filter.clearAll();
    await replies();
    // The URL still names Acme and the stock word at this point, so the pick has to build on the
    // cleared state and not on the URL.
    filter.pick(['Mugs']);
    await replies();
    expect(last().extras?.find).toMatchObject({ brand: [], category: ['Mugs'], includeoutofstock: false });
  });

  it('still leads to all products, also for a reload', async () => {
    const { filter } = await visit('Elstoven', urlOf('last90days', ''), reply(1, 0));
    filter.clearAll();
    await replies();
    await TestBed.inject(ListingOpener).openListing({}, 'filterPanel');
    await replies();
    expect(last().extras?.find).toMatchObject({ category: '', last90days: false });
    // The origin is compared in full, so a leftover `latest` would fail. It would also bring the
    // latest products back on a reload, when the page reads this entry again.
    expect(TestBed.inject(Location).getState()).toHaveProperty('origin', {});
  });

  it('keeps to the latest products until a category is picked', async () => {
    const { filter } = await visit('Kestrune', urlOf('last90days', ''), reply(1, 60, ...facets));
    filter.tick('brand', 'Acme', true);
    await replies();
    expect(last().extras?.find).toMatchObject({ brand: ['Acme'], last90days: true });
    filter.pick(['Mugs']);
    await replies();
    expect(last().extras?.find).toMatchObject({ category: ['Mugs'], last90days: false });
    // This navigation brings no origin, so the brand that kept `last90days` on above now goes out
    // without it.
    await harness.navigateByUrl(urlOf('combine', 'Acme'));
    expect(last().extras?.find).toMatchObject({ brand: ['Acme'], last90days: false });
  });
});
