/*
 * Looks up a row of URL hashes in a small route table and compares the titles found, in order.
 */
import { pageAt } from './first-page';

it('finds the page that a URL opens, as the router will', () => {
  const page = (name: string, path: string) => ({ path, title: name });
  const routes = [
    { path: '', children: [page('home', '')] },
    { path: '', children: [page('listing', 'productListing'), page('product', 'product-details/:id')] },
    { path: 'cart', children: [page('cart', '')] },
  ];
  // The query is cut off before the path is split, so the slash in `terms=a/b` adds no segment.
  // `product-details` without an id has one segment against two.
  const titles = [
    '',
    '#/',
    '#/?utm=1',
    '#/productListing?terms=a/b',
    '#/product-details/7',
    '#/cart',
    '#/product-details',
    '#/none',
  ].map((hash) => pageAt(hash, routes)?.title);
  expect(titles).toEqual(['home', 'home', 'home', 'listing', 'product', 'cart', undefined, undefined]);
});
