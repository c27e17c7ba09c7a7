import { ListingList, listingLists } from '../../../catalogue/listing-lists';
import { ShopTitle } from '../../../core/shop/shop-settings';

/**
 * The lists of a combined URL by name: the text that the URL carries, or the names in it once a load has prepared
 * them. A URL may leave out lists at its end.
 */
export type CombinedTerms = Partial<Record<ListingList, string | string[]>>;

export interface StockFlags {
  includeoutofstock: boolean;
  last90days: boolean;
  last30days: boolean;
}

export function combinedTerms(values: readonly string[]): CombinedTerms {
  return Object.fromEntries(listingLists.slice(0, values.length).map((list, position) => [list, values[position]]));
}

/** Shops whose catalogue takes these lists as one text, as the URL carries it. */
const takeText: ShopTitle[] = ['Yarrowin', 'Salvinth'];
const takeAttributeText: ShopTitle[] = [
  'Vospery',
  'Yestrum',
  'Marvolt Cosmetics',
  'Dristafel',
  'Harrowind',
  'Vindrakol',
];
const takeThicknessText: ShopTitle[] = [
  ...takeAttributeText,
  'Pelvandy',
  'Wendalis',
  'Hestimor',
  'Dunmerrow',
  'Elstoven',
  'Palvestro',
];
const textTakers: Partial<Record<ListingList, ShopTitle[]>> = {
  thickness: takeThicknessText,
  size: takeAttributeText,
  color: takeAttributeText,
  type: takeAttributeText,
  material: takeAttributeText,
  age: takeAttributeText,
};

/**
 * What a listing shows before the filter panel narrows it. The panel passes it on beside each URL that it opens, so
 * that a reload, back and forward find it again, and what is opened from elsewhere starts without it.
 */
export interface ListingOrigin {
  /** The latest products. */
  latest?: boolean;
  /** The brand searched for. */
  brand?: string;
  /** The categories of a URL that names several. */
  categories?: string[];
}

/** The lists in the form that the catalogue expects, and the flags that go with them. */
export function prepareTerms(
  written: CombinedTerms,
  title: ShopTitle,
  { latest, brand, categories }: ListingOrigin,
): { terms: CombinedTerms; flags: StockFlags } {
  const terms = splitTerms(written, title);
  const flags = stockFlags(written.stock);
  const inCategory = !!terms.category?.length;

  if (latest && (!inCategory || title === 'Trelmont')) flags.last90days = true;
  if (categories && !inCategory) terms.category = [...categories];
  if (brand && Array.isArray(terms.brand) && terms.brand.length === 1 && !terms.brand[0]) terms.brand = [brand];
  return { terms, flags };
}

/** What the catalogue is asked for: by every list, also those without a name in them. */
export function combinedFind(terms: CombinedTerms, flags: StockFlags): Record<string, unknown> {
  const find: Record<string, unknown> = { ...flags };
  for (const list of listingLists) {
    if (list === 'category') find['category'] = terms.category ?? '';
    else if (list !== 'stock')
      find[list === 'material' ? 'product_material' : list] = String(terms[list] ?? '') ? terms[list] : [];
  }
  return find;
}

function splitTerms(written: CombinedTerms, title: ShopTitle): CombinedTerms {
  const terms: CombinedTerms = { ...written };
  for (const list of listingLists) {
    const value = written[list] ?? '';
    if (list === 'stock' || Array.isArray(value)) continue;
    // a category is one name, commas and all
    if (list === 'category') terms.category = value ? [value] : '';
    else terms[list] = takeText.includes(title) || textTakers[list]?.includes(title) ? value : value.split(',');
  }
  if (title === 'Pelvandy' || title === 'Wendalis') {
    for (const list of ['age', 'price'] as const) if (!terms[list]?.[0]) terms[list] = [];
  }
  return terms;
}

/** Words in order: an unknown one takes back those before it. */
function stockFlags(list: string | string[] = ''): StockFlags {
  const flags: StockFlags = { includeoutofstock: false, last90days: false, last30days: false };
  for (const word of String(list).split(',')) {
    if (word === 'Include Out of Stock') flags.includeoutofstock = true;
    else if (word === 'Last 90 days') flags.last90days = true;
    else if (word === 'Last 30 days') flags.last30days = true;
    else Object.assign(flags, { includeoutofstock: false, last90days: false, last30days: false });
  }
  return flags;
}
