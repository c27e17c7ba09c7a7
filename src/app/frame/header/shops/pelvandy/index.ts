/*
 * Puts the welcome text and the icons in a strip above a line for the menu. The logo stands in
 * neither line but is placed by `logoAfter`.
 */
import { barsOf } from '../../bars/bars.component';
import { fourEntries } from '../../bars/four-entries';
import { WelcomeComponent } from './welcome.component';

export const blocks = barsOf(
  fourEntries('SHOP', {
    lines: [
      { start: [WelcomeComponent], end: ['account', 'hoverSearch', 'cart'], look: 'strip' },
      { middle: ['menu'] },
    ],
    logoAfter: 2,
    signInText: 'LOGIN/REGISTER',
    signInWithoutIcon: true,
  }),
);
