/*
 * Runs the search, the pincode check and the preparation videos against scripted server replies.
 * `openShop` sets up a shop by title, `answer` and `fail` fix what an endpoint returns, and
 * `started` then creates the service under test. Results are read from the router's URL, the
 * returned verdict or the service's signals. Replies and stored values are put in place before the
 * service is created, because `PincodeCheck` begins to load its ranges at once.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { ShopTitle } from '../../core/shop/shop-settings';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { NavbarSearch } from './navbar-search';
import { PincodeCheck, PincodeVerdict } from './pincode-check';
import { PreparationVideos } from './preparation-videos';

/**
 * A successful reply with the given records; `found()` alone is a success that found nothing.
 */
const found = (...data: unknown[]) => ({ success: 1, result: { data } });
/**
 * Decoded, so that the expected URLs can be written with the space in 'Product Name'.
 */
const url = () => decodeURIComponent(TestBed.inject(Router).url);

/**
 * These services are not provided in root, so the test module has to name them. `TestBed` refuses
 * further configuration once something has been injected, so this comes before the first `url()`.
 */
function started<T>(service: Type<T>): T {
  TestBed.configureTestingModule({ providers: [service] });
  return TestBed.inject(service);
}

describe('the search', () => {
  const dosa = { parentcategories: [{ name: 'Tiffin' }] };

  // Only the first row ends with a category. A null list and a failed reply leave it out but still
  // open the listing, and Belquist gets the same hit as Quirrel but searches for a 'Brand', which
  // passes no category on.
  it.each<[ShopTitle, string, object, string]>([
    [
      'Quirrel',
      'Product Name',
      found(dosa),
      '/product-listing?terms=Dosa&terms=Product Name&type=searchresults&category=Tiffin',
    ],
    [
      'Moribel',
      'Product Name',
      found({ parentcategories: null }),
      '/product?terms=Dosa&terms=Product Name&type=searchresults',
    ],
    ['Gorvella', 'Product Name', { success: 0 }, '/product?terms=Dosa&terms=Product Name&type=searchresults'],
    ['Belquist', 'Brand', found(dosa), '/productListing?terms=Dosa&terms=Brand&type=searchresults'],
  ])('%s opens its listing for a %s', async (title, type, reply, opened) => {
    const services = openShop(title);
    services.answer('GET_SEARCH_RESULT', reply);
    services.answer('GET_SEARCH_RRESULTS', reply);
    await started(NavbarSearch).savePreList({ name: 'Dosa', type });
    expect(url()).toBe(opened);
  });

  it('takes the typed text while the list belongs to an older one', async () => {
    openShop('Moribel').answer('GET_PRELIST', found({ name: 'Pizza', type: 'Tags' }));
    const search = started(NavbarSearch);
    search.search_term.set('pi');
    await search.getPreList();
    // The suggestion 'Pizza' was fetched for 'pi', so it must not be opened for the new text.
    search.search_term.set('pie ');
    await search.savePreList1();
    expect(url()).toBe('/product?terms=pie&terms=&type=searchresults');
  });

  it.each<[string, (search: NavbarSearch) => Promise<unknown>]>([
    ['/cart', () => TestBed.inject(Router).navigateByUrl('/cart')],
    ['/product?terms=Tea&terms=&type=searchresults', (search) => search.savePreList1()],
  ])('does not fetch the customer back from %s', async (opened, moveOn) => {
    // Becomes the resolver once the endpoint is asked, so the test decides when the late reply
    // arrives.
    let reply = (): void => undefined;
    openShop('Gremtoll').answer(
      'GET_SEARCH_RRESULTS',
      () => new Promise((resolve) => (reply = () => resolve(found()))),
    );
    const search = started(NavbarSearch);
    // Not awaited, because it stays pending until `reply()` is called, after the customer has
    // moved on.
    void search.savePreList({ name: 'Coffee', type: 'Tags' });
    search.search_term.set('Tea');
    await moveOn(search);
    reply();
    await replies();
    expect([url(), search.searching()]).toEqual([opened, false]);
  });
});

describe('the pincode check', () => {
  // The ends of a pair count as inside: 550000 and 560100 pass, 560101 does not. For the pair 9
  // and 5, 9 passes but 7 is refused, so a descending pair does not cover what lies between. The
  // null entry must not upset the others.
  const attributes = [{ key: '550000', value: 560100 }, null, { key: 9, value: 5 }];

  // '5.6e5' would be 560000 as a number, which is inside the ranges; it is refused because only
  // digits are accepted.
  it.each<[string, PincodeVerdict, string]>([
    ['550000', 'admitted', '550000'],
    [' 560 100 ', 'admitted', '560100'],
    ['9', 'admitted', '9'],
    ['7', 'refused', '555555'],
    ['560101', 'refused', '555555'],
    ['5.6e5', 'refused', '555555'],
    ['', 'refused', '555555'],
    ['555555', 'alreadyVerified', '555555'],
  ])('"%s" is %s', async (entry, verdict, verified) => {
    openShop('Quirrel').answer('CHECKOUT_SETTINGS', found({ attributes }));
    // Both keys are needed, since `pincode()` gives the stored value only while this flag is
    // 'true'. The refused rows then show that 555555 survives a failed attempt.
    localStorage.setItem('is_pincode_validated', 'true');
    localStorage.setItem('pincode', '555555');
    const check = started(PincodeCheck);
    expect([await check.validatepincode(entry), check.pincode()]).toEqual([verdict, verified]);
  });

  it('goes by the stored ranges when the settings name none', async () => {
    openShop('Quirrel').answer('CHECKOUT_SETTINGS', found({ attributes: null }));
    localStorage.setItem('pincode_ranges', JSON.stringify(attributes));
    expect(await started(PincodeCheck).validatepincode('560000')).toBe('admitted');
  });

  it('refuses nobody without ranges, and asks for them again', async () => {
    const services = openShop('Quirrel');
    // The load that begins with the service fails, which must give 'unknown' and not 'refused'.
    // The same instance then has to ask again to admit 560000.
    services.fail('CHECKOUT_SETTINGS');
    const check = started(PincodeCheck);
    expect(await check.validatepincode('560000')).toBe('unknown');
    services.answer('CHECKOUT_SETTINGS', found({ attributes }));
    expect(await check.validatepincode('560000')).toBe('admitted');
  });
});

// Without a product `getAllProducts` leaves the signal undefined. In the second row there is a
// product, so the signal is set, but to an empty list.
it.each([
  ['no product keeps the link to the showcase', found(), undefined],
  ['a video outside the players counts as missing', found({ id: 1, videos: [{ link: 'javascript:x()' }] }), []],
])('HOW TO PREPARE: %s', async (_, reply, videos) => {
  openShop('Gorvella').answer('GET_ALL_PRODUCTS', reply);
  const preparation = started(PreparationVideos);
  await preparation.getAllProducts();
  expect(preparation.videos()).toEqual(videos);
});
