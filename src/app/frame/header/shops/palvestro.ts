/*
 * Describes a wide bar with drop-downs and a narrow bar whose panels lead to one another. The
 * panels form two separate sets, one under 'mySidenav' and one under 'mySidenav1'. An entry's
 * `opens` and a panel's `back` refer to panels by id, so renaming a panel means changing both.
 */
import { barsOf } from '../bars/bars.component';
import { oneLine } from '../bars/header-row';
import { categoryEntry, home } from '../pieces/header-entries';

/**
 * Spread into new objects below, so that the wide menu can add `category` and the filter panel
 * `opens` without changing the shared entry. The link of the entry itself is kept in both.
 */
const fruits = categoryEntry('FRUITS');
const vegetables = categoryEntry('VEGETABLES');

export const blocks = barsOf({
  wide: {
    lines: oneLine,
    logoHeight: 60,
    menu: [
      home,
      { ...fruits, category: 'fruits' },
      { ...vegetables, category: 'vegetables' },
      { label: 'PAGES', link: '/about-us', category: 'pages' },
    ],
    signInText: 'Login',
    name: { letters: 18, dots: '...' },
    cartIcon: 'basket',
  },
  narrow: {
    panels: [
      {
        id: 'mySidenav',
        entries: [home, { label: 'FRUITS', opens: 'myfruits' }, { label: 'VEGETABLES', opens: 'myvegetables' }],
      },
      { id: 'myfruits', back: 'mySidenav', label: 'FRUITS', category: 'fruitsres' },
      { id: 'myvegetables', back: 'mySidenav', label: 'VEGETABLES', category: 'vegetablesres' },
      // the listing's filter: that page opens it, and it shows a category while its subcategories are on offer
      {
        id: 'mySidenav1',
        entries: [
          { ...fruits, opens: 'myfruits1' },
          { ...vegetables, opens: 'myvegetables1' },
        ],
      },
      { id: 'myfruits1', back: 'mySidenav1', label: 'FRUITS', category: 'fruitsres' },
      { id: 'myvegetables1', back: 'mySidenav1', label: 'VEGETABLES', category: 'vegetablesres' },
    ],
    name: { letters: 4, dots: '...' },
    cartIcon: 'basket',
  },
});
