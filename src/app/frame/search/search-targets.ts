import { ShopTitle } from '../../core/shop/shop-settings';

/** The kinds of suggestion that some shop tells apart. */
type SuggestionType = 'Brand' | 'Category' | 'Tags' | 'Product Name';

/**
 * What a search opens: the listing by brand or by category, the listing or the simple product list of everything found,
 * the product that was suggested, the first one found, or nothing beyond the home page.
 */
export type SearchTarget = 'brand' | 'category' | 'results' | 'productResults' | 'suggested' | 'firstHit' | 'home';

type Row = Partial<Record<SuggestionType, SearchTarget>> & { others: SearchTarget };

const results: Row = { others: 'results' };
const byType: Row = {
  Brand: 'brand',
  Category: 'category',
  Tags: 'results',
  'Product Name': 'suggested',
  others: 'home',
};

const several: Partial<Record<ShopTitle, Row>> = {
  Kestrune: byType,
  Tovrin: byType,
  Trelmont: byType,
  Yestrum: byType,
  Dunmerrow: byType,
  Harrowind: byType,
  Yarrowin: byType,
  Salvinth: byType,
  Pelvandy: byType,
  Vindrakol: { ...byType, others: 'results' },
  Palvestro: { Brand: 'brand', Category: 'category', others: 'results' },
  Dristafel: { Category: 'category', others: 'results' },
  Elstoven: { Category: 'category', others: 'results' },
  Umbrel: { others: 'category' },
  Zorvik: { others: 'productResults' },
  Ostrevy: { Category: 'productResults', others: 'firstHit' },
};

const none: Partial<Record<ShopTitle, Row>> = {
  Zorvik: { others: 'productResults' },
  Ostrevy: { Category: 'productResults', others: 'home' },
  Kestrune: { Brand: 'brand', Category: 'category', others: 'home' },
  Yestrum: { Brand: 'brand', Category: 'category', others: 'home' },
  Tovrin: { Category: 'category', others: 'home' },
};

/** Where a search leads in a shop. A single hit always opens its own page. */
export function searchTarget(shop: ShopTitle, hits: number, type: string): SearchTarget {
  if (hits === 1) return 'firstHit';
  const row = (hits ? several : none)[shop] ?? results;
  return Object.entries(row).find(([kind]) => kind === type)?.[1] ?? row.others;
}
