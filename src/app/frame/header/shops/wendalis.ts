/*
 * Describes the shop's header as data for `barsOf`. The category entries are built once and used
 * in both the wide menu and the narrow side panel; where the wide menu needs another label or
 * category it spreads the entry into a new object, which leaves the shared one unchanged.
 */
import { barsOf } from '../bars/bars.component';
import { aboutUs, categoryEntry, contactUs, home } from '../pieces/header-entries';

/**
 * Only the first argument is in capitals: 'Planters' is passed on as 'PLANTERS' and 'Planters'.
 */
const inCapitals = (name: string) => categoryEntry(name.toUpperCase(), name);
const plants = inCapitals('Plants');
const plantKinds = ['Indoor Plants', 'Outdoor Plants', 'Exotic Plants', 'Miniatures'].map(inCapitals);
const newArrivals = inCapitals('New Arrivals');
const supplies = ['Planters', 'Gardening', 'Manures'].map(inCapitals);

export const blocks = barsOf({
  wide: {
    lines: [
      { start: ['logo'], middle: ['searchGroup'], end: ['account', 'cart'] },
      { middle: ['menu'], look: 'ruled' },
    ],
    logoHeight: 56,
    menu: [
      { ...plants, category: 'plants' },
      { ...newArrivals, label: 'NEW ARRIVAL' },
      ...supplies,
      { label: 'PAGES', category: 'fruits' },
    ],
    searchGroup: { categories: 'ALL CATEGORIES', placeholder: 'Search our catalogue..' },
    name: { letters: 18 },
    cartIcon: 'bag',
  },
  narrow: {
    panels: [{ id: 'mySidenav', entries: [home, plants, ...plantKinds, newArrivals, ...supplies, aboutUs, contactUs] }],
    name: { letters: 4, dots: '...' },
    cartIcon: 'basket',
  },
});
