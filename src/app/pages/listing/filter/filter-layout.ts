import { ShopTitle } from '../../../core/shop/shop-settings';
import { FacetList } from '../load/facet-lists';

/** A group of the panel that opens and closes. */
export interface FacetGroup {
  heading: string;
  list: FacetList;
  /** Open from the start. */
  open?: true;
  /** In place of boxes: the category tree, or the pair of price handles. */
  shows?: 'tree' | 'prices';
  icon?: 'plus';
  capitals?: true;
  /** Stands there even when there is nothing to choose. */
  always?: true;
}

const brands: FacetGroup = { heading: 'Brands', list: 'brand', open: true };
const size: FacetGroup = { heading: 'Size', list: 'size' };
const type: FacetGroup = { heading: 'Type', list: 'type' };
const material: FacetGroup = { heading: 'Material', list: 'material' };

/** Shops that choose by more than brands, or by category alone. */
const groups: Partial<Record<ShopTitle, FacetGroup[]>> = {
  Kestrune: [brands, { heading: 'Categories', list: 'category', open: true, shows: 'tree' }, size, type, material],
  Yarrowin: [size, { heading: 'Color', list: 'color' }, type, material],
  Elstoven: [
    { heading: 'Themes', list: 'theme' },
    { heading: 'Features', list: 'feature' },
    { heading: 'Prices', list: 'price' },
    { heading: 'Finish', list: 'finish' },
  ],
  Pelvandy: [
    { heading: 'Age', list: 'age' },
    { heading: 'PRICES', list: 'price', shows: 'prices' },
  ],
  Wendalis: [
    { heading: 'Ideal Plants Location', list: 'age', icon: 'plus', capitals: true, always: true },
    { heading: 'Water Schedule', list: 'type', icon: 'plus', capitals: true },
    { heading: 'Pot Size', list: 'material', icon: 'plus', capitals: true },
  ],
};
for (const title of [
  'Dunmerrow',
  'SorrelbyStore',
  'Tovrin',
  'Trelmont',
  'Salvinth',
  'Vospery',
  'Yestrum',
  'Palvestro',
  'Vindrakol',
] as const) {
  groups[title] = [];
}

/** How a shop shows its categories. */
export interface CategoryTree {
  levels: number;
  /** Every level lies open; else only the way to the chosen category does. */
  allOpen?: true;
  /** Down to which level rows carry their name as element id. */
  ids: number;
  capitals?: true;
  arrow?: true;
  picture?: true;
  /** Beside each subcategory flies out a fixed list of colours and sizes; every entry opens the subcategory. */
  flyOut?: true;
  /** Names as stored, but for the house brand. */
  asStored?: true;
  /** On phones the button that closes the area stands above the categories. */
  buttonFirst?: true;
}

const six: CategoryTree = { levels: 6, ids: 0 };
const capitals: CategoryTree = { levels: 6, ids: 2, capitals: true };
const belowButton: CategoryTree = { ...capitals, buttonFirst: true };
const flat: CategoryTree = { levels: 1, ids: 1 };

const trees: Partial<Record<ShopTitle, CategoryTree>> = {
  Brisolen: { ...six, allOpen: true, arrow: true },
  Trombey: { ...six, arrow: true },
  Belquist: { ...six, arrow: true },
  Trelmont: { ...six, ids: 1, arrow: true },
  Dunmerrow: { ...six, ids: 1, arrow: true, asStored: true },
  Kestrune: { ...six, ids: 1 },
  Quelmar: flat,
  Umbrel: flat,
  Tovrin: flat,
  Pelvandy: capitals,
  Elstoven: belowButton,
  Vospery: belowButton,
  Yestrum: belowButton,
  Vindrakol: belowButton,
  Salvinth: { ...belowButton, levels: 2, flyOut: true },
  Palvestro: { ...belowButton, ids: 3 },
  Yarrowin: { ...belowButton, ids: 1, picture: true },
};

export interface FilterLayout {
  groups: FacetGroup[];
  tree?: CategoryTree;
  /** What stands above the groups: the categories, lists for schools, or nothing but the button that closes the area. */
  first?: 'categories' | 'schools' | 'button';
  wideHeading: boolean;
  narrowHeading: string;
  clearAll: boolean;
  clearFilters: boolean;
  /** The links that clear stand there only until everything is cleared. */
  clearsWhileActive: boolean;
  /** Sold-out and new goods. */
  availability: boolean;
}

const firsts: Partial<Record<ShopTitle, FilterLayout['first']>> = {
  SorrelbyStore: 'schools',
  Wendalis: 'button',
  Kestrune: undefined,
  Tovrin: undefined,
};

export function filterLayout(title: ShopTitle): FilterLayout {
  return {
    groups: groups[title] ?? [brands],
    tree: trees[title],
    first: title in firsts ? firsts[title] : 'categories',
    wideHeading: !['SorrelbyStore', 'Pelvandy', 'Tovrin'].includes(title),
    // Palvestro's grid has a control named "Filters" of its own
    narrowHeading: title === 'Trelmont' || title === 'Palvestro' ? 'Categories' : 'Filters',
    clearAll: title !== 'Tovrin' && title !== 'SorrelbyStore',
    clearFilters: title !== 'SorrelbyStore',
    clearsWhileActive: title === 'Dunmerrow',
    availability: !(title in groups),
  };
}
