import { ShopTitle } from '../../core/shop/shop-settings';
import { EntryKind } from './menu-items';

/** What a customer may have chosen: a page or a listing of the top row, or a category below one. */
export type ChoiceKind = 'page' | 'listing' | 'category';

/** How a shop draws its menu. */
export interface MenuLayout {
  /** Entries of these kinds are left out. */
  without?: readonly EntryKind[];
  /** The lists of categories under the entries. */
  lists?: boolean;
  /** A listing entry with a list opens the list instead of a listing. */
  opensList?: boolean;
  /** After these choices the narrow screen's panel closes. */
  closesAfter: readonly ChoiceKind[];
  /** The rows of a list are all alike, whatever their kind, and have no lists themselves. */
  twoLevels?: boolean;
}

const generic: MenuLayout = {
  without: ['noChild'],
  lists: true,
  opensList: true,
  closesAfter: ['page', 'listing', 'category'],
};
const flat: MenuLayout = { without: ['extLink', 'extTabLink', 'nosub'], closesAfter: [] };
const listsBeside: MenuLayout = { lists: true, closesAfter: ['page', 'listing'] };

const layouts: Partial<Record<ShopTitle, MenuLayout>> = {
  Kestrune: flat,
  Ostrevy: { ...flat, closesAfter: ['page'] },
  Tovrin: flat,
  Trelmont: listsBeside,
  Quelmar: { ...listsBeside, twoLevels: true },
  Belquist: { lists: true, closesAfter: [] },
};

const withoutMenu: ShopTitle[] = [
  'Salvinth',
  'Dristafel',
  'Umbrel',
  'Hestimor',
  'Yarrowin',
  'Palvestro',
  'Marvolt Cosmetics',
  'Dunmerrow',
  'Pelvandy',
  'Wendalis',
  'SorrelbyStore',
  'Harrowind',
  'Gorvella',
];

/** Nothing for shops without a category menu. */
export function menuLayout(title: ShopTitle): MenuLayout | undefined {
  return withoutMenu.includes(title) ? undefined : (layouts[title] ?? generic);
}
