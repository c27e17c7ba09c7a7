/*
 * Describes the shop's bars as data for `barsOf`: a strapline above, one wide line in three
 * groups, and side panels for narrow windows. The name block serves both widths, as a piece of the
 * wide line and beside the narrow logo. The panels refer to each other by id: "Category" opens
 * `myfruits`, whose `back` names `mySidenav`, so an id has to change in all these places together.
 */
import { barsOf } from '../../bars/bars.component';
import { home, myAccount, myEnquiry } from '../../pieces/header-entries';
import { NameBlockComponent } from './name-block.component';
import { StraplineComponent } from './strapline.component';

export const blocks = barsOf({
  above: StraplineComponent,
  account: [myAccount, myEnquiry],
  wide: {
    lines: [{ start: ['logo', NameBlockComponent], middle: ['menu'], end: ['hoverSearch', 'account', 'cart'] }],
    logoHeight: 44,
    menu: [
      home,
      { label: 'COMPANIES', products: {} },
      { label: 'CATEGORY', products: {}, category: 'fruits' },
      { label: 'INVESTOR ENQUIRY', link: '/investor' },
      { label: 'PAGES', category: 'umbrelpages' },
    ],
    dense: true,
    searchText: 'Search',
    signInText: 'Login',
    name: { letters: 4, dots: '..' },
    cartIcon: 'bag',
    cartText: 'Cart',
  },
  narrow: {
    panels: [
      {
        id: 'mySidenav',
        entries: [
          { label: 'Home', link: '/' },
          { label: 'Companies', products: {} },
          { label: 'Category', opens: 'myfruits' },
          { label: 'Investor Enquiry', link: '/investor' },
          { label: 'About Us', link: '/about-us' },
          { label: 'Contact Us', link: '/contact-us' },
        ],
      },
      { id: 'myfruits', back: 'mySidenav', label: 'Back', category: 'fruitsres' },
    ],
    besideLogo: NameBlockComponent,
    search: 'hover',
    name: { letters: 4 },
    cartIcon: 'bag',
  },
});
