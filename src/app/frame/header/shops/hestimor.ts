/*
 * Describes one wide line with the logo between menu and icons; home is the only menu entry given,
 * and both bars use the bag icon.
 */
import { barsOf } from '../bars/bars.component';
import { home } from '../pieces/header-entries';

export const blocks = barsOf({
  homeWithoutBar: true,
  confirmSignOut: true,
  wide: {
    lines: [{ start: ['menu'], middle: ['logo'], end: ['hoverSearch', 'account', 'cart'] }],
    logoHeight: 60,
    menu: [home],
    name: { letters: 15 },
    cartIcon: 'bag',
  },
  narrow: { name: { letters: 4, dots: '...', withoutIcon: true }, cartIcon: 'bag' },
});
