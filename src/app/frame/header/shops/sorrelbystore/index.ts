/*
 * Builds the header in a function instead of a fixed object, because both menus depend on the
 * `magazine` it is given. The wide bar has a search group and the outlet picker; the narrow one
 * puts its entries in a single panel.
 */
import { barsOf } from '../../bars/bars.component';
import { HeaderEntry, myAccount, myOrder } from '../../pieces/header-entries';
import { OutletPickerComponent } from './outlet-picker.component';

/**
 * The entries made here differ only in their label: `products` is empty in each, so it names no
 * category.
 */
const allProducts = (label: string): HeaderEntry => ({ label, products: {} });

export const blocks = barsOf(({ magazine }) => {
  // As a list, the magazine can be spread into both menus, and an absent one adds nothing. The
  // wide menu has six entries with it and five without.
  const magazines = magazine ? [magazine] : [];
  return {
    account: [{ ...myAccount, link: '/myaccount-sorrelby' }, myOrder],
    wide: {
      lines: [
        { start: ['logo'], middle: ['searchGroup'], end: ['cart', 'account', OutletPickerComponent] },
        { middle: ['menu'], look: 'ruled' },
      ],
      logoHeight: 56,
      menu: [
        allProducts('Sorrelby Store'),
        ...['Special Discounts', 'Buy for Your Students', 'Sorrelby Services', ...magazines].map((label) => ({
          label,
        })),
        { label: 'Pages', category: 'fruits' },
      ],
      searchGroup: { categories: 'Category', categoriesLast: true, placeholder: 'Search' },
      name: { letters: 18 },
      cartIcon: 'bag',
    },
    narrow: {
      panels: [
        {
          id: 'mySidenav',
          entries: [
            { label: 'Home', link: '/' },
            ...['Sorrelby Store', 'Special Discounts', 'Buy for your Students', 'Sorby Services'].map(allProducts),
            ...[...magazines, 'International Books'].map(allProducts),
            { label: 'About Us', link: '/about-us' },
            { label: 'Contact Us', link: '/contact-us' },
          ],
        },
      ],
      name: { letters: 4, dots: '...' },
      cartIcon: 'bag',
    },
  };
});
