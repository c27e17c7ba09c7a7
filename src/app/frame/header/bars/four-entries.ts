import { aboutUs, contactUs, home } from '../pieces/header-entries';
import { HeaderRow, NarrowRow, WideRow, oneLine } from './header-row';

/** The bars of a shop whose menu is its home page, all its products and two pages about itself, wide and narrow alike. */
export function fourEntries(products: string, wide: Partial<WideRow> = {}, narrow: Partial<NarrowRow> = {}): HeaderRow {
  const menu = [home, { label: products, products: {} }, aboutUs, contactUs];
  return {
    wide: {
      lines: oneLine,
      logoHeight: 60,
      menu,
      signInText: 'Login',
      name: { letters: 18 },
      cartIcon: 'basket',
      ...wide,
    },
    narrow: {
      panels: [{ id: 'mySidenav', entries: menu }],
      name: { letters: 4, dots: '...' },
      cartIcon: 'basket',
      ...narrow,
    },
  };
}
