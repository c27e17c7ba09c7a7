/*
 * Describes the shop's header as data for `barsOf`: a single wide line, and two side panels for
 * narrow windows. There "SHOP" opens `myfruits`, whose `back` names `mySidenav`, so these ids must
 * stay matched.
 */
import { barsOf } from '../bars/bars.component';
import { oneLine } from '../bars/header-row';
import { aboutUs, contactUs, home } from '../pieces/header-entries';

export const blocks = barsOf({
  wide: {
    lines: oneLine,
    logoHeight: 80,
    menu: [home, { label: 'SHOP', products: {}, category: 'fruits' }, aboutUs, contactUs],
    signInText: 'Login',
    cartIcon: 'cart',
  },
  narrow: {
    panels: [
      {
        id: 'mySidenav',
        entries: [
          home,
          { label: 'SHOP', opens: 'myfruits' },
          { label: 'YARROWIN', products: {} },
          { label: 'VALETINE SPECIAL', products: {} },
        ],
      },
      { id: 'myfruits', back: 'mySidenav', label: 'SHOP', category: 'fruitsres' },
    ],
    name: { letters: 4, dots: '...', withoutIcon: true },
    cartIcon: 'cart',
  },
});
