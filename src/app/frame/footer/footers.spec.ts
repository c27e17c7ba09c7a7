/*
 * Tests the footers through the page frame: a test opens a shop with faked replies, draws its last
 * footer, then reads the text, presses an entry or looks at the requests sent. Replies have to be
 * set up before the footer is drawn, because it may ask for its data while it is being created.
 * The tables hold one shop per row with what it should show, open or request. One test leaves out
 * the drawing and calls the footer's service directly, to control the order of the replies.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { PageFrame } from '../page-frame';
import { LatestProductsFooter } from './latest-products/latest-products-footer';

// before the tests: on a busy machine the first one would otherwise run out of time
await Promise.all([
  import('../header/two-header.component'),
  import('./food/footer.component'),
  import('./latest-products/trombey-footer.component'),
  import('./store/two-footer.component'),
]);

/** Draws the shop's last footer and lets it load. */
async function drawnFooter(): Promise<HTMLElement> {
  // Comes from the injector of the current test, so the shop must have been opened before.
  const frame = TestBed.inject(PageFrame);
  // footers load as soon as the customer scrolls, else after a second
  const scrolling = setInterval(() => dispatchEvent(new Event('scroll')));
  // The timer is cleared even if loading fails; otherwise its scroll events would run on into the
  // following tests.
  await frame.loadRest().finally(() => clearInterval(scrolling));
  // The frame's list holds component classes, and `at(-1)` gives undefined for an empty list,
  // which the next line turns into a readable failure.
  const footer = frame.footers().at(-1);
  if (!footer) throw new Error('The shop has no footer.');
  // Creating the component runs its constructor, which may send requests. The replies are awaited
  // next, and the last change detection brings what they set into the DOM before the element is
  // returned.
  const fixture = TestBed.createComponent(footer);
  await replies();
  await fixture.whenStable();
  fixture.detectChanges();
  return fixture.nativeElement as HTMLElement;
}

/**
 * Template line breaks and indentation reach the text content, so runs of white space count as one
 * space when texts are compared.
 */
const textOf = (element: Element) => element.textContent?.replace(/\s+/g, ' ').trim();

/**
 * Finds the first link or button whose whole text equals the label; a part of the text is not
 * enough. If none matches, the error quotes the footer's text, which shows what was drawn instead.
 */
function press(footer: HTMLElement, label: string): void {
  const control = [...footer.querySelectorAll<HTMLElement>('a, button')].find((element) => textOf(element) === label);
  if (!control) throw new Error(`No control ${label} in ${textOf(footer)}`);
  control.click();
}

// Entries of the footers scroll the window to the top before they navigate. With this replacement
// the call does nothing in the tests.
beforeEach(() => Object.assign(window, { scrollTo: () => undefined }));

describe('what the entries of the footers open', () => {
  // These strings have the form that the test builds from the URL: path, type, then the terms
  // joined by commas. Thirteen empty terms give twelve commas. A category stands in the second
  // place, so one comma comes before it and eleven after.
  const all = `/productListing combine ${','.repeat(12)}`;
  const latest = '/productListing last90days';
  const category = (name: string) => `/productListing combine ,${name}${','.repeat(11)}`;
  const productLines = [{ name: 'Goods', link: '/Pipes & Fittings' }];

  // The columns are the shop, the label to press, what must open, and the value then expected
  // under `allProducts` in local storage. A row without the fourth value expects nothing to be
  // stored there.
  it.each<[ShopTitle, string, string, allProducts?: string]>([
    ['Pomberlin', 'Goods', latest],
    ['Pomberlin', 'Know More', latest],
    ['Pomberlin', 'FAQ', '/FAQs'],
    ['Zorvik', 'Goods', '/product'],
    ['Umbrel', 'Goods', all],
    ['Kestrune', 'Goods', `/productListing combine Goods${','.repeat(12)}`],
    ['Kestrune', 'Know More', all],
    ['Trelmont', 'Goods', category('Pipes and Fittings'), 'notall'],
    ['Trelmont', 'Know More', all],
    ['Yestrum', 'Goods', category('/Pipes & Fittings'), 'notall'],
    ['Tovrin', 'Networking', '/product-details/7'],
    ['Tovrin', 'Short Term Courses', category('Short Term Courses')],
    ['Hestimor', 'Shirts', all],
    ['Hestimor', 'Track Order', '/my-orders'],
    ['Marvolt Cosmetics', 'UV Care', category('UV Care'), 'notall'],
    ['Marvolt Cosmetics', 'Orders', '/my-orders'],
    ['Wendalis', 'Wendalis Coupons', '/my-orders'],
    ['Wendalis', 'Terms of Services', '/terms-and-condition'],
    ['SorrelbyStore', 'Privacy Policy', '/contact-us'],
    ['Pelvandy', 'Shipping Policy', '/shipping-and-delivery'],
    ['Trombey', 'Know More', latest],
    ['Yarrowin', 'Know More', all],
    ['Salvinth', 'Found', category('Found')],
    ['Vindrakol', 'Found', '/login-new'],
    ['Vospery', 'Know More', '/login-new'],
  ])('%s: %s', async (title, label, opened, allProducts = undefined) => {
    const services = openShop(title, { menu: { productLines } });
    // "Found" is the category that the rows for Salvinth and Vindrakol press, and the 7 in the
    // next reply returns in "/product-details/7".
    services.answer('GET_ALLCATEGORIES', { success: 1, result: { data: [{ name: 'Found' }] } });
    services.answer('GET_SEARCH_RESULT', { success: 1, result: { data: [{ id: 7 }] } });
    press(await drawnFooter(), label);
    await replies();
    await replies();
    const { url } = TestBed.inject(Router);
    const { queryParamMap } = TestBed.inject(Router).parseUrl(url);
    // Parameters that are absent drop out, so a plain page compares as its path alone:
    // "/my-orders", not "/my-orders" with trailing spaces.
    const query = [queryParamMap.get('type'), queryParamMap.getAll('terms').join()].filter(Boolean);
    expect([url.split('?')[0], ...query].join(' ')).toBe(opened);
    // `getItem` gives null for a missing key, while a row without a fourth value gives undefined;
    // the fallback makes the two equal.
    expect(localStorage.getItem('allProducts') ?? undefined).toBe(allProducts);
  });
});

describe('the latest-products footer', () => {
  // The columns are the shop, the outlet id in the app service, the id in local storage, the
  // outlet asked for its categories, and the request for the address. With an empty id Vospery
  // asks for the categories of outlet 0, but for the address of record 1 without naming an outlet.
  // Vindrakol with "0" uses 1 in all three places.
  it.each<[ShopTitle, string, string | undefined, number, { outlet?: number; id: number }]>([
    ['Yarrowin', '3', undefined, 3, { outlet: 3, id: 3 }],
    ['Yarrowin', '1', '8', 8, { outlet: 8, id: 8 }],
    ['Yarrowin', '1', undefined, 1, { id: 1 }],
    ['Vospery', '', undefined, 0, { id: 1 }],
    ['Vindrakol', '0', undefined, 1, { outlet: 1, id: 1 }],
  ])(
    '%s with outlet "%s" and %s stored asks for its categories and address',
    async (title, outletId, stored, categoriesOf, address) => {
      const services = openShop(title);
      // Both ids must be in place before the footer is drawn, since its constructor already sends
      // the requests.
      TestBed.inject(AppService).outletId.set(outletId);
      if (stored) localStorage.setItem('vindrakolOutletId', stored);
      await drawnFooter();
      expect(services.sentTo('GET_ALLCATEGORIES').map(({ outlet_id }) => outlet_id)).toEqual([categoriesOf]);
      // `toEqual` passes over undefined properties, so a request without an outlet id matches `{
      // id: 1 }`. Comparing whole arrays also proves that just one request was sent.
      expect(
        services.sentTo('GET_OUTLETS').map(({ outlet_id, extras }) => ({ outlet: outlet_id, ...extras?.find })),
      ).toEqual([address]);
    },
  );

  it('lists no categories of a refused reply', async () => {
    // The reply carries a category although it reports no success, so the test fails if the data
    // is used without a look at `success`.
    openShop('Salvinth').answer('GET_ALLCATEGORIES', { success: 0, result: { data: [{ name: 'Found' }] } });
    expect((await drawnFooter()).textContent).not.toContain('Found');
  });

  it('shows the address of the outlet chosen last, whichever reply comes last', async () => {
    const services = openShop('Vospery');
    // Collects a function for each request instead of answering it, so that the test decides when
    // and in what order the replies arrive.
    const waiting: (() => void)[] = [];
    services.answer(
      'GET_OUTLETS',
      ({ outlet_id }) =>
        new Promise((reply) =>
          waiting.push(() => reply({ success: 1, result: { data: [{ city: `City ${String(outlet_id)}` }] } })),
        ),
    );
    // The service is provided by its component and not in the root injector, so a test without the
    // component has to provide it.
    TestBed.configureTestingModule({ providers: [LatestProductsFooter] });
    const footer = TestBed.inject(LatestProductsFooter);
    for (const outlet of [2, 3]) {
      TestBed.inject(AppService).outletId.set(outlet);
      // Not awaited: the replies are held back, so waiting for outlet 2 would never end and the
      // request for outlet 3 would not be sent.
      void footer.getOutletData();
    }
    await replies();
    // Outlet 3 is answered first and outlet 2 last. The late reply for outlet 2 must not replace
    // "City 3".
    waiting.reverse().forEach((answer) => answer());
    await replies();
    expect(footer.address()?.city).toBe('City 3');
  });
});

it('social icons open http(s) URLs only', async () => {
  const icons = [
    { network: 'facebook', link: 'https://social.example/us' },
    { network: 'twitter', link: '#' },
    { network: 'pinterest', link: 'javascript:alert(1)' },
  ];
  openShop('Palvestro', { footer: { icons } });
  const list = (await drawnFooter()).querySelector('[aria-label="Social networks"]');
  // The entries for "#" and the script URL have no link, yet the next check still counts three
  // list items: their icons stay.
  expect([...(list?.querySelectorAll('a') ?? [])].map(({ href }) => href)).toEqual(['https://social.example/us']);
  expect(list?.querySelectorAll('li')).toHaveLength(3);
});

// Pelvandy shows both numbers in one text and puts +91 before "111"; SorrelbyStore shows them
// apart, and its number, which has the prefix already, does not get a second one.
it.each<[ShopTitle, string, string[]]>([
  ['Pelvandy', '111', ['5 Kite Street,', 'Indore, MP - 452000', '+91 111,222']],
  ['SorrelbyStore', '+91 111', ['5 Kite Street,', 'Indore, MP - 452000', '+91 111', '222']],
])('%s shows how to reach its first outlet', async (title, phone, lines) => {
  const outlet = { address1: '5 Kite Street', city: 'Indore', state: 'MP', zipcode: '452000' };
  const data = [{ ...outlet, phone, secphone: '222' }, { city: 'Bhopal' }];
  openShop(title).answer('GET_OUTLETS', { success: 1, result: { data } });
  const shown = [...(await drawnFooter()).querySelectorAll('app-phone-numbers, address span, dd')].map(textOf);
  // Passes if the expected lines are among those shown, whatever else the footer has and in
  // whatever order.
  expect(shown).toEqual(expect.arrayContaining(lines));
});

it.each<ShopTitle>(['Dristafel', 'Dunmerrow', 'Harrowind'])('%s opens its place in a new tab', async (title) => {
  const map = 'https://maps.example/place';
  // Keeps the test from opening a window and records the arguments; the spy is removed again at
  // the end of the test.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  openShop(title, { contact: { company: title, address: [], phone: '', email: '', map } });
  press(await drawnFooter(), 'Store Location');
  expect(open.mock.calls).toEqual([[map, '_blank', 'noopener']]);
  open.mockRestore();
});

describe('the restaurant footer', () => {
  // The shift is expected as "Lunch - 11 to 3", in shops that show working times.
  const second = { name: 'Second', pickup_timings: [{ shift_title: 'Lunch', start_hour: '11', end_hour: '3' }] };
  const certified = { certification: 'Fssai', license_no: 'L77', allow_table_booking: 'No' };

  // The columns are the shop, the outlets in the reply, the words that must appear and the words
  // that must not.
  it.each<[ShopTitle, object[], string[], string[]]>([
    [
      'Moribel',
      [{}, second],
      ['OUTLETS', 'OUTLET WORKING TIME', 'Lunch - 11 to 3', 'BOOK A TABLE', '© Ours'],
      ['OFFICE'],
    ],
    ['Moribel', [{ allow_table_booking: 'yes' }], ['OUTLETS'], ['WORKING TIME', 'BOOK A TABLE']],
    ['Belquist', [certified, second], ['OFFICE', 'L77', 'TIMINGS'], ['BOOK A TABLE', '©', 'Powered by']],
    ['Ostrevy', [], ['SUBSCRIBE', '© Ours', 'Powered by'], ['OFFICE']],
    [
      'Gorvella',
      [{ email: 'trade@x' }, second],
      ['hello@x', 'For Trade Enquiries: trade@x', 'Second'],
      ['OFFICE', 'Lunch'],
    ],
    ['Gremtoll', [{}], ['OFFICE'], ['©', 'Powered by']],
  ])('%s with the outlets %j', async (title, data, shown, missing) => {
    openShop(title, { footer: { feedbackEmail: 'hello@x', rights: '© Ours' } }).answer('GET_OUTLETS', {
      success: 1,
      result: { data },
    });
    Object.assign(TestBed.inject(Store).config, { footer: [] });
    const text = textOf(await drawnFooter());
    // One comparison checks both lists: the filter keeps the order, so the result equals `shown`
    // only if all of its words are found and none of `missing` is.
    expect([...shown, ...missing].filter((words) => text?.includes(words))).toEqual(shown);
  });
});
