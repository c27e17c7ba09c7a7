/*
 * Checks the menu from its data to its rows, shop by shop, as most rules depend on the shop's
 * title. Each test opens a shop first and then takes the services from TestBed, because MenuItems
 * reads the shop's settings when it is created. The tests cover where rows lead, which entries are
 * drawn, how categories come under them, and what the mega panel shows.
 */
import { TestBed } from '@angular/core/testing';
import { Router, Routes } from '@angular/router';
import { LoginService } from '../../core/messages/event-buses';
import { ShopTitle } from '../../core/shop/shop-settings';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { CategoryMenu } from './category-menu';
import { MegaPanelComponent } from './mega-panel.component';
import { MenuEntry, MenuItems } from './menu-items';
import { MenuNavigation } from './menu-navigation';

describe('where the rows lead', () => {
  // A `combine` listing carries thirteen terms, which twelve commas join when all are empty.
  const none = ','.repeat(12);
  // The category is the second of the thirteen terms: one comma before it and eleven after. A
  // brand is the first, so its name stands before all twelve.
  const named = (name: string) => `/productListing combine ,${name}${','.repeat(11)}`;
  // Shop, label, action, and the expected path, `type` and joined `terms` with spaces between.
  // Other parameters are not compared, such as Quirrel's `menutype`.
  const cases: [ShopTitle, string, (menu: MenuNavigation) => unknown, string][] = [
    ['Elstoven', 'a category', (menu) => menu.toggletNavActive({ name: 'Envelopes' }), named('Envelopes')],
    ['Trelmont', 'a category', (menu) => menu.toggletNavActive({ name: 'GI Pipes' }), named('GI Pipes')],
    [
      'Zorvik',
      'a category',
      (menu) => menu.toggletNavActive({ name: 'Shirts' }),
      '/product searchresults Shirts,Category',
    ],
    ['Quelmar', 'a category', (menu) => menu.toggletNavActive({ name: 'Bags' }), '/productListing filter Bags'],
    ['Belquist', 'a group', (menu) => menu.toggletNavActive({ title: 'Rice' }), '/productListing filter Rice'],
    [
      'Quirrel',
      'a category',
      (menu) => menu.toggletNavActive({ name: 'Sides' }, '/menu'),
      '/product-listing searchresults Sides,Category',
    ],
    [
      'Elstoven',
      'all products',
      (menu) => menu.toggletMainActive({ title: 'Products' }),
      `/productListing combine ${none}`,
    ],
    [
      'Kestrune',
      'all products',
      (menu) => menu.toggletMainActive({ title: 'Products' }),
      `/productListing combine ${none}`,
    ],
    [
      'Kestrune',
      'an entry named after a category',
      (menu) => menu.toggletMainActive({ title: 'SERUM' }),
      '/productListing filter Serum',
    ],
    ['Kestrune', 'a brand', (menu) => menu.openLink('/Yorrik Labs'), `/productListing combine Yorrik Labs${none}`],
    ['Kestrune', 'a page it does not know', (menu) => menu.openLink('/blogs'), '/'],
    ['Kestrune', 'a page', (menu) => menu.openLink('/about-us'), '/about-us'],
    ['Vospery', 'all products, for a guest', (menu) => menu.toggletMainActive({ title: 'Products' }), '/login-new'],
    ['Yestrum', 'the gallery', (menu) => menu.toggleGallery(), '/ gallery_sec'],
    ['Pomberlin', 'a page', (menu) => menu.openLink('contact-us', {}), '/contact-us'],
  ];

  it.each(cases)('%s: %s', async (title, _, act, url) => {
    openShop(title);
    // Gives "SERUM" a category to match, so the listing opens under the category's own spelling,
    // "Serum". "Products" matches none and stands for all goods. Yestrum ignores the call.
    TestBed.inject(MenuItems).attach([{ name: 'Serum' }]);
    await act(TestBed.inject(MenuNavigation));
    await replies();
    const router = TestBed.inject(Router);
    const { queryParamMap } = router.parseUrl(router.url);
    // `filter` drops what the URL lacks, so a plain page comes out as its path alone. Kestrune's
    // unknown "/blogs" returns before any navigation, which leaves "/".
    const query = [queryParamMap.get('type'), queryParamMap.getAll('terms').join()].filter(Boolean);
    expect([router.url.split('?')[0], ...query].join(' ')).toBe(url);
  });

  // A refused guest must get the notice. The second call is the same but for the stored user, so
  // the gate has to look at the sign-in on each call and not once.
  it('asks guests of Vindrakol to sign in', async () => {
    openShop('Vindrakol');
    const notices: unknown[] = [];
    TestBed.inject(LoginService).currentData.subscribe((notice) => notices.push(notice));
    await TestBed.inject(MenuNavigation).toggletNavActive({ name: 'Lamps' });
    // Compares the last notice only, so whatever came before it does not matter.
    expect(notices.at(-1)).toEqual({ name: 'ask_login' });
    localStorage.setItem('UserId', '9');
    await TestBed.inject(MenuNavigation).toggletNavActive({ name: 'Lamps' });
    expect(TestBed.inject(Router).url).toContain('/productListing');
  });
});

// Shop, routes, entries, and the titles that must remain. At Zorvik "/blogs" has no route, so Blog
// goes, while Stories has the same link but stays for its child. Kestrune drops "/FAQs" although a
// route exists, because its own list of pages lacks it, and keeps a brand that has no route.
// Quirrel's "/menu" leads somewhere without any route.
it.each<[ShopTitle, Routes, MenuEntry[], string[]]>([
  [
    'Zorvik',
    [{ path: '', children: [{ path: 'contact-us', children: [] }] }],
    [
      { title: 'Products', type: 'sub', link: 'productListing' },
      { title: 'Contact', type: 'link', link: '/contact-us' },
      { title: 'Blog', type: 'link', link: '/blogs' },
      {
        title: 'Stories',
        type: 'link',
        link: '/blogs',
        children: [{ title: 'Ours', type: 'link', link: 'contact-us' }],
      },
      { title: 'Magazine', type: 'extLink', path: 'https://magazine.example' },
    ],
    ['Products', 'Contact', 'Stories', 'Magazine'],
  ],
  [
    'Kestrune',
    [
      { path: 'about-us', children: [] },
      { path: 'FAQs', children: [] },
      { path: 'blogs', children: [] },
    ],
    [
      { title: 'A brand', type: 'link', link: '/Yorrik Labs' },
      { title: 'About', type: 'link', link: '/about-us' },
      { title: 'Faq', type: 'link', link: '/FAQs' },
    ],
    ['A brand', 'About'],
  ],
  [
    'Quirrel',
    [],
    [
      { title: 'Menu', type: 'link', link: '/menu' },
      { title: 'Blog', type: 'link', link: '/blogs' },
    ],
    ['Menu'],
  ],
])('%s draws the entries that lead somewhere, or stand above others', (title, routes, entries, shown) => {
  openShop(title);
  // MenuComponent provides this service for itself; without that component the testing module has
  // to.
  TestBed.configureTestingModule({ providers: [CategoryMenu] });
  TestBed.inject(Router).resetConfig(routes);
  const menu = TestBed.inject(CategoryMenu);
  // Called without a top entry, so the entries are judged as rows of the top level.
  expect(entries.filter((entry) => menu.shows(entry)).map((entry) => entry.title)).toEqual(shown);
});

describe('categories under the entries', () => {
  const entry = (title: string): MenuEntry => ({ title, type: 'sub' });
  // The entries become the shop's own menu, in place of the usual one. Each category gets one
  // subcategory named after it, so a list tells which category it came from. The outlet is left at
  // its default, 0.
  const attach = (title: ShopTitle, entries: MenuEntry[], ...names: string[]) => {
    openShop(title, { menu: { entries } });
    const items = TestBed.inject(MenuItems);
    items.attach(names.map((name) => ({ name, subcategories: [{ name: `Below ${name}` }] })));
    return items;
  };
  // Belquist's groups have a title, the rows at other shops a name.
  const lists = (items: MenuItems) =>
    items.entries.map((entry) => items.children(entry).map(({ title, name }) => title ?? name));

  // Both spellings match "Products" when case is ignored, and the last one wins. The second load
  // is for the same outlet, so it adds to the map: Cards gains "Gold", and Products keeps its list
  // though this load does not name it.
  it('come from the category of the same name, the last one if there are two, and stay when a later load lacks it', () => {
    const items = attach('Elstoven', [entry('Products'), entry('Cards')], 'products', 'PRODUCTS');
    expect(lists(items)).toEqual([['Below PRODUCTS'], []]);
    items.attach([{ name: 'Cards', subcategories: [{ name: 'Gold' }] }]);
    expect(lists(items)).toEqual([['Below PRODUCTS'], ['Gold']]);
  });

  // Outlet 7 differs from 0, so the map starts empty. "Cables" matches no entry, and Lamps falls
  // back to its own children, of which it has none.
  it('go with the outlet that they belong to', () => {
    const items = attach('Vindrakol', [entry('Lamps')], 'Lamps');
    items.attach([{ name: 'Cables' }], 7);
    expect(lists(items)).toEqual([[]]);
  });

  it('never come at Yestrum', () => {
    const items = attach('Yestrum', [entry('PRODUCTS'), entry('GALLERY')], 'Products', 'Gallery');
    expect(lists(items)).toEqual([[], []]);
    // `attach` returns before it keeps the categories, so even a name that matches is not found.
    expect(items.categoryCalled('PRODUCTS')).toBeUndefined();
  });

  // Here the categories themselves are the rows, not their subcategories. "Batter" takes names
  // that contain the word in any case, and "Menu" takes the rest. The entry titles are compared
  // exactly, so "menu" gets nothing.
  it('part into batters and the rest at Quirrel', () => {
    const items = attach(
      'Quirrel',
      [entry('Menu'), entry('Batter'), entry('menu')],
      'Sides',
      'Rice Batter',
      'BATTERS',
      'Drinks',
    );
    expect(lists(items)).toEqual([['Sides', 'Drinks'], ['Rice Batter', 'BATTERS'], []]);
  });

  // Seven categories are cut into A to E and F to G. The first of each group becomes its title, so
  // A heads four rows and F heads one.
  it('stand in groups of five at Belquist, the last one shorter', () => {
    const items = attach('Belquist', [entry('Categories')], 'A', 'B', 'C', 'D', 'E', 'F', 'G');
    expect(lists(items)).toEqual([['A', 'F']]);
    expect(items.children(items.entries[0]).map(({ children }) => children?.map(({ title }) => title))).toEqual([
      ['B', 'C', 'D', 'E'],
      ['G'],
    ]);
  });
});

// Seven groups go in and G must not come out. The two middle levels under RICE get no rows, while
// the `nextSubChild` below them does. Titles change their case, but the tag "NEW" stays as stored.
it('the mega panel draws six groups down to their last level, with tags as stored', async () => {
  openShop('Belquist');
  const tagged = { badge: true, badgeText: 'NEW' };
  const deepest: MenuEntry = { title: 'AGED', type: 'nextSubChild', path: '/aged', ...tagged };
  const groups: MenuEntry[] = [
    { title: 'RICE', children: [{ title: 'no row', children: [{ title: 'nor this', children: [deepest] }] }] },
    { title: 'MISCELLANEOUS', children: [{ title: 'FAQ', type: 'link', path: '/FAQs', ...tagged }] },
    ...['C', 'D', 'E', 'F', 'G'].map((title) => ({ title })),
  ];
  const panel = TestBed.createComponent(MegaPanelComponent);
  panel.componentRef.setInput('groups', groups);
  await panel.whenStable();
  const rows = [...(panel.nativeElement as HTMLElement).querySelectorAll('button')];
  // Line breaks and spaces from the templates would otherwise count in the comparison.
  const texts = rows.map(({ textContent }) => textContent?.replace(/\s+/g, ' ').trim());
  expect(texts).toEqual(['Rice', 'Aged NEW', 'Faq NEW', 'C', 'D', 'E', 'F']);
  rows[2].click();
  await replies();
  await panel.whenStable();
  // The buttons were collected before the click, so the same elements must still be in use. The
  // clicked "Faq" has to be the first one marked as the current page, with neither row before it
  // marked.
  expect(rows.map((row) => row.getAttribute('aria-current')).indexOf('page')).toBe(2);
});
