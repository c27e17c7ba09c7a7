/*
 * Runs the header's search against a shop whose services answer from the test. The helper holds
 * back each reply with suggestions until the test releases it by its text, so that typing, closing
 * and navigating can be mixed with replies in a chosen order. The assertions look at the text, the
 * list, the requests sent and the address reached.
 */
import { TestBed } from '@angular/core/testing';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { HeaderService } from '../../core/messages/event-buses';
import { ShopTitle } from '../../core/shop/shop-settings';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { HeaderSearch } from './header-search';

/** A search box whose suggestions arrive when the test says so. */
function searchBox(shop: ShopTitle) {
  const services = openShop(shop);
  // Keyed by the searched text, so that a later request can be answered before an earlier one.
  const answers = new Map<unknown, () => void>();
  services.answer('GET_PRELIST', ({ extras }) => {
    const name = extras?.find['search'];
    return new Promise<object>((resolve) =>
      answers.set(name, () =>
        resolve({ success: 1, result: { data: [{ id: 1, name: `${String(name)} suggested`, type: 'Tags' }] } }),
      ),
    );
  });
  TestBed.configureTestingModule({ providers: [HeaderSearch] });
  const search = TestBed.inject(HeaderSearch);
  return {
    services,
    search,
    type(text: string) {
      search.search_term.set(text);
      void search.getPreList();
    },
    async reply(text: string) {
      answers.get(text)?.();
      await replies();
    },
  };
}

it('suggests for the text in the box only', async () => {
  const { search, services, type, reply } = searchBox('Yarrowin');
  // One character is below the minimum of two, so no request goes out.
  type('m');
  expect(services.sentTo('GET_PRELIST')).toEqual([]);
  type('mu');
  type('mug');
  // The newer text is answered first; the late reply for "mu" must not replace its list.
  await reply('mug');
  await reply('mu');
  expect(search.preList().map(({ name }) => name)).toEqual(['mug suggested']);

  type('mugs');
  // Falling below two characters voids the request for "mugs", which is still open.
  type('m');
  await reply('mugs');
  expect(search.preList()).toEqual([]);

  type('cup');
  search.closePrelist();
  await reply('cup');
  expect(search.preList()).toEqual([]);
});

it('is emptied by a page that opens, but keeps what has been typed since that page was asked for', async () => {
  const { search, type } = searchBox('Kestrune');
  const router = TestBed.inject(Router);
  const notices = TestBed.inject(HeaderService);
  router.events.subscribe((event) => {
    // The delay puts the typing after the start of the navigation, while the resolver still holds
    // the page back.
    if (event instanceof NavigationStart) setTimeout(() => type('mug'));
    if (event instanceof NavigationEnd) notices.updateAdminFormEvent('clearSearchTerm');
  });
  search.search_term.set('cup');
  router.resetConfig([{ path: '**', children: [], resolve: { blocks: () => replies() } }]);
  await router.navigateByUrl('/productListing');
  expect(search.search_term()).toBe('mug');
  // No navigation is under way now, so the same notice empties the box.
  notices.updateAdminFormEvent('clearSearchTerm');
  expect(search.search_term()).toBe('');
});

it('lists on Enter what was typed, whatever is suggested for it', async () => {
  const { search, services, type, reply } = searchBox('Yarrowin');
  await search.savePreList1();
  type('mug ');
  // The trailing blank is not part of what is asked for.
  await reply('mug');
  expect(search.preList()).toHaveLength(1);
  await search.savePreList1();
  expect(services.sentTo('GET_SEARCH_RESULT')).toEqual([]);
  expect(TestBed.inject(Router).url).toBe('/productListing?terms=mug&terms=&type=searchresults');
  expect([search.search_term(), search.preList()]).toEqual(['', []]);
});

// None of these is a list, so the search counts as failed, not as one without hits.
it.each([{ id: 9 }, 'none', 7])('ends a search whose result is %j, and keeps its text', async (data) => {
  const { search, services } = searchBox('Kestrune');
  services.answer('GET_SEARCH_RESULT', { success: 1, result: { data } });
  await search.savePreList({ name: 'Serum', type: 'Tags' });
  expect([search.searching(), search.search_term()]).toEqual([false, 'Serum']);
});

it('lets only customers search where the shop wants it so', async () => {
  const { search, services } = searchBox('Vospery');
  search.search_term.set('spring');
  await search.savePreList1();
  await replies();
  expect(TestBed.inject(Router).url).toBe('/login-new');

  localStorage.setItem('UserId', '5');
  search.search_term.set('spring');
  await search.savePreList1();
  expect(services.sentTo('GET_SEARCH_RESULT')[0].extras?.find).toEqual({ search: 'spring' });
});
