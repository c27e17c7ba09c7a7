/*
 * Builds the category entries once and shares them between both bars. Skin care has a drop-down in
 * the wide menu, while the narrow panel lists its kinds as indented entries below it.
 */
import { barsOf } from '../bars/bars.component';
import { aboutUs, categoryEntry, contactUs, home } from '../pieces/header-entries';

/**
 * Only the label is put in capitals: 'UV Care' is shown as 'UV CARE', but its name is passed on
 * unchanged.
 */
const care = (name: string) => categoryEntry(name.toUpperCase(), name);
const skinCare = care('Skin Care');
/**
 * The arrow function also keeps the index that `map` passes from reaching categoryEntry as its
 * second argument.
 */
const skinCareKinds = ['Cleanser', 'Moisturizers', 'Mists/Toner', 'Masks'].map((name) => ({
  ...categoryEntry(name),
  indented: true,
}));
const otherCare = ['UV Care', 'Anti Ageing Care', 'Sports Care', 'Travel Care'].map(care);

export const blocks = barsOf({
  wide: {
    lines: [{ start: ['logo'], middle: ['menu'], end: ['account', 'cart'] }],
    logoHeight: 52,
    menu: [{ ...skinCare, category: 'skincare' }, ...otherCare, { label: 'INFORMATION', category: 'fruits' }],
    dense: true,
    name: { letters: 18 },
    cartIcon: 'cart',
  },
  narrow: {
    panels: [{ id: 'mySidenav', entries: [home, skinCare, ...skinCareKinds, ...otherCare, aboutUs, contactUs] }],
    search: 'none',
    accountInPanel: true,
    cartIcon: 'cart',
  },
});
