/*
 * Lays the four-entry header out in two wide lines: logo and icons above, the menu ruled off
 * below.
 */
import { barsOf } from '../bars/bars.component';
import { fourEntries } from '../bars/four-entries';

export const blocks = barsOf(
  fourEntries(
    'PRODUCTS',
    {
      lines: [
        { middle: ['logo'], end: ['hoverSearch', 'account', 'cart'] },
        { middle: ['menu'], look: 'ruled' },
      ],
    },
    { name: { letters: 4 } },
  ),
);
