/*
 * Checks how SimpleListPage and ListedProducts turn a URL, a menu choice or a page change into
 * requests and shown products. Each test opens a shop with prepared replies through `visit`, then
 * looks at what was requested or at the signals of the two services. The replies are keyed by
 * request name, and a later `answer` for the same name takes effect for the requests after it.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { ShopTitle } from '../../core/shop/shop-settings';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { ListedProducts } from './listed-products';
import { SimpleListPage } from './simple-list-page';

/**
 * Three levels deep, so that a search can name a category below the sub-categories.
 */
const decor = {
  name: 'Decor',
  category_icon: 'decor.svg',
  subcategories: [{ name: 'Vases', subcategories: [{ name: 'Bud Vases' }] }],
};
const gifts = { name: 'gifts' };
/**
 * The order matters: Decor comes first as sent, but Gorvella sorts from Z to A and so starts with
 * gifts.
 */
const tree = { success: 1, result: { data: [decor, gifts] } };
/**
 * `total` can be given separately, also as an object such as `{ value: 99 }`, to tell the reported
 * total from the number of products sent.
 */
const goods = (length: number, total: unknown = length) => ({
  success: 1,
  result: { data: Array.from({ length }, (_, id) => ({ id, product_type: 'Simple' })), total },
});

/**
 * The order counts. The replies must be in place and the navigation finished before SimpleListPage
 * is injected, since its constructor reads the query parameters and starts loading. `scrollTo` is
 * replaced because `pageChange` calls it. `asked` is a function so that it sees requests made
 * after the visit too.
 */
async function visit(title: ShopTitle, query = '') {
  const services = openShop(title);
  window.scrollTo = () => undefined;
  services.answer('GET_ALLCATEGORIES', tree);
  services.answer('GET_FILTER_PRODUCTS', goods(30));
  TestBed.configureTestingModule({ providers: [ListedProducts, SimpleListPage] });
  await TestBed.inject(Router).navigateByUrl(`/product${query}`);
  const page = TestBed.inject(SimpleListPage);
  await replies();
  const asked = () => services.sentTo('GET_FILTER_PRODUCTS').map(({ extras }) => extras?.find['category']);
  return { services, page, asked, listed: TestBed.inject(ListedProducts) };
}

// An empty URL or another `type` opens the first category. "bud vases" finds "Bud Vases" at the
// third level whatever its case, and the second `terms` is ignored. A `category` wins over the
// term even if the menu lacks it, as with Birds. Owl is no category, so it becomes a word search,
// and an empty term asks for the category null.
it.each<[ShopTitle, string, unknown[], string[]]>([
  ['Gremtoll', '', [['Decor']], []],
  ['Gorvella', '', [['gifts']], []],
  ['Gremtoll', '?type=filter&terms=gifts', [['Decor']], []],
  ['Zorvik', '?type=searchresults&terms=bud vases&terms=Brand', [['Bud Vases']], []],
  ['Zorvik', '?type=searchresults&terms=Owl&terms=&category=Birds', [['Birds']], []],
  ['Zorvik', '?type=searchresults&terms=Owl&terms=Category', [], ['Owl']],
  ['Zorvik', '?type=searchresults&terms=', [[null]], []],
])('%s at "%s" asks for the categories %j and the words %j', async (title, query, categories, words) => {
  const { services, asked } = await visit(title, query);
  expect(asked()).toEqual(categories);
  expect(services.sentTo('GET_SEARCH_RESULT').map(({ extras }) => extras?.find['search'])).toEqual(words);
});

// Three ways to reach Decor: as the first category, as a term in another case, and as an explicit
// category.
it.each(['', '?type=searchresults&terms=decor', '?type=searchresults&terms=Owl&terms=&category=Decor'])(
  'shows the picture of the category that "%s" opens',
  async (query) => {
    const { page } = await visit('Moribel', query);
    expect(page.choice()).toEqual({ name: 'Decor', icon: 'decor.svg' });
  },
);

it('shows only the newest products, and the sub-list of the newest category', async () => {
  const { services, page, listed } = await visit('Gremtoll');
  const held: (() => void)[] = [];
  // Builds a reply that stays pending until its entry in `held` is called, so that an older reply
  // can arrive after a newer one.
  const later = (reply: object) => () => new Promise<object>((resolve) => held.push(() => resolve(reply)));
  services.answer('GET_FILTER_PRODUCTS', later(goods(5)));
  services.answer('GET_ALLCATEGORIES', later(tree));
  page.getProductByFilter(decor);
  await replies();
  services.answer('GET_FILTER_PRODUCTS', goods(2));
  services.answer('GET_ALLCATEGORIES', tree);
  page.getProductByFilter(gifts);
  await replies();
  expect(held).toHaveLength(2);
  held.forEach((release) => release());
  await replies();
  // The late Decor replies would have given 5 products and an open sub-list; gifts has 2 products
  // and no sub-categories.
  expect([listed.totalProductLength(), page.opened()]).toEqual([2, undefined]);
});

// The URL has not changed when it is asked for again, so the router skips the navigation; the page
// must react to that event as well.
it('does the same search again after the menu has led elsewhere', async () => {
  const query = '?type=searchresults&terms=Vases';
  const { page, asked } = await visit('Gremtoll', query);
  page.getProductByFilter(gifts);
  await TestBed.inject(Router).navigateByUrl(`/product${query}`);
  await replies();
  expect(asked()).toEqual([['Vases'], ['gifts'], ['Vases']]);
});

it('pages the loaded cards, and keeps the page within them', async () => {
  const { services, page, listed } = await visit('Gorvella');
  services.answer('GET_FILTER_PRODUCTS', goods(30, { value: 99 }));
  page.pageChange(2);
  await replies();
  // Page 2 of 30 loaded cards holds the last 6, which makes 24 to a page. The pager counts the 30,
  // while the reported total stays 99.
  expect([listed.cards().length, listed.pagedLength(), listed.totalLength()]).toEqual([6, 30, 99]);

  services.answer('GET_FILTER_PRODUCTS', { success: 1 });
  page.getProductByFilter(gifts);
  await replies();
  // A reply without a result counts as a failure and leaves the earlier cards in place.
  expect([listed.cards().length, listed.failed()]).toEqual([6, true]);

  services.answer('GET_FILTER_PRODUCTS', goods(3));
  page.reload();
  await replies();
  // The choice of gifts had already gone back to page 1, so the retry shows its 3 cards there.
  expect([listed.cards().length, listed.currentPageInPagination(), listed.failed()]).toEqual([3, 1, false]);
});
