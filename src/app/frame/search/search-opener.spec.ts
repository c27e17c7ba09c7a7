/*
 * Checks which address a search ends at, by shop, kind of suggestion and number of hits, and that
 * outdated searches open nothing. The table covers the choice of target; the later tests hold
 * replies back and start other searches or navigations in between.
 */
import { TestBed } from '@angular/core/testing';
import { NavigationStart, Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { replies, openShop } from '../../core/testing/shop-under-test';
import { ShopTitle } from '../../core/shop/shop-settings';
import { SearchOpener } from './search-opener';

const found = (...ids: number[]) => ({ success: 1, result: { data: ids.map((id) => ({ id })) } });

/**
 * The address carries thirteen terms, of which one is filled: position 0 for a brand, 1 for a
 * category, which begins "terms=&terms=Oak".
 */
const combined = (position: number) => {
  const terms = Array.from({ length: 13 }, (_, list) => `terms=${list === position ? 'Oak' : ''}`).join('&');
  return `/productListing?${terms}&type=combine`;
};

/** A suggestion with the id 5, named "Oak". */
const searches: [shop: ShopTitle, type: string, hits: number[], url: string][] = [
  ['Kestrune', 'Category', [9], '/product-details/9'],
  ['Quelmar', 'Brand', [9], '/company-details1/9'],
  ['Yarrowin', 'Brand', [8, 9], combined(0)],
  ['Yarrowin', 'Category', [8, 9], combined(1)],
  ['Yarrowin', 'Tags', [8, 9], '/productListing?terms=Oak&terms=Tags&type=searchresults'],
  ['Yarrowin', 'Product Name', [8, 9], '/product-details/5'],
  ['Yarrowin', 'Brand', [], '/productListing?terms=Oak&terms=Brand&type=searchresults'],
  ['Palvestro', 'Brand', [8, 9], combined(0)],
  ['Vindrakol', 'Tags', [8, 9], '/productListing?terms=Oak&terms=Tags&type=searchresults'],
  ['Vindrakol', '', [8, 9], '/productListing?terms=Oak&terms=&type=searchresults'],
  ['Umbrel', 'Tags', [8, 9], combined(1)],
  ['Ostrevy', 'Tags', [8, 9], '/product-details/8'],
  ['Ostrevy', 'Category', [], '/product?terms=Oak&terms=Category&type=searchresults'],
  ['Kestrune', 'Tags', [], '/'],
];

// For example, Ostrevy has no entry for "Tags" among several hits, so 8 and 9 fall to its default,
// the first hit, and product 8 opens.
for (const [shop, type, hits, url] of searches) {
  it(`at ${shop} a ${type || 'typed'} search with ${hits.length} hits leads to ${url}`, async () => {
    openShop(shop).answer('GET_SEARCH_RESULT', found(...hits));
    await TestBed.inject(SearchOpener).sendProductDetails({ id: 5, name: 'Oak', type });
    expect(TestBed.inject(Router).url).toBe(url);
  });
}

it('opens what was searched last, whichever reply comes first, and nothing once the customer has left the page', async () => {
  const services = openShop('Kestrune');
  const answers = new Map<unknown, () => void>();
  services.answer('GET_SEARCH_RESULT', ({ extras }) => {
    const name = extras?.find['search'];
    // The search named "first" finds product 1, the others product 2, so the address tells whose
    // reply was used.
    return new Promise<object>((resolve) => answers.set(name, () => resolve(found(name === 'first' ? 1 : 2))));
  });
  const opener = TestBed.inject(SearchOpener);
  const router = TestBed.inject(Router);

  void opener.sendProductDetails({ name: 'first', type: 'Tags' });
  void opener.sendProductDetails({ name: 'second', type: 'Tags' });
  answers.get('second')?.();
  await replies();
  answers.get('first')?.();
  await replies();
  expect(router.url).toBe('/product-details/2');

  void opener.sendProductDetails({ name: 'third', type: 'Tags' });
  // This navigation raises the count of departures, so the reply for "third" is dropped on
  // arrival.
  await router.navigateByUrl('/cart');
  answers.get('third')?.();
  await replies();
  expect(router.url).toBe('/cart');

  void opener.sendProductDetails({ name: 'fourth', type: 'Tags' });
  // Subscribed before the reply is released, so that the start of the opener's own step to the
  // home page is not missed.
  const home = firstValueFrom(router.events.pipe(filter((event) => event instanceof NavigationStart)));
  answers.get('fourth')?.();
  await home;
  // A second departure during that step: the count is now two above the one noted, where the
  // opener expects one, so no product opens.
  await router.navigateByUrl('/contact-us');
  await replies();
  expect(router.url).toBe('/contact-us');
});

it('is not lost when it begins while a page is still opening', async () => {
  const services = openShop('Kestrune');
  const router = TestBed.inject(Router);
  let answer = (): void => undefined;
  services.answer('GET_SEARCH_RESULT', () => new Promise<object>((resolve) => (answer = () => resolve(found(1)))));
  const opener = TestBed.inject(SearchOpener);
  const opening = router.navigateByUrl('/cart');
  const search = opener.sendProductDetails({ name: 'early', type: 'Tags' });
  // Only starts of navigations are counted, so the end of one begun before the search does not
  // make it outdated.
  await opening;
  answer();
  await search;
  expect(router.url).toBe('/product-details/1');
});
