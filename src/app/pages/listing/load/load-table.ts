import { RequestExtras } from '../../../core/records';
import { ShopTitle } from '../../../core/shop-settings';

export type LoadKind =
  | 'combined' | 'category' | 'search' | 'latest' | 'allOfQuelmar' | 'clearedCategories' | 'clearedLatest'
  | 'lowToHigh' | 'highToLow' | 'everything' | 'latestByName';

/** What a shop's catalogue wants to be told besides the query. The first rule that names the shop counts. */
interface ShopRule {
  shops: ShopTitle[];
  outlet?: true;
  isglobalfilter?: boolean;
  filters_based_on?: 'brand';
  sortfield?: 'sort_order';
}

interface Load {
  endpoint?: 'GET_SEARCH_RESULT' | 'GET_ALL_PRODUCTS';
  /** The shop's flags stand beside `find`, not in it. */
  flagsBeside?: true;
  /** The request says `subcategoryfilter` false. */
  subcategoryfilter?: true;
  price?: 'ascending' | 'descending';
  rules?: ShopRule[];
}

const byBrand = { isglobalfilter: false, filters_based_on: 'brand' } as const;

const loads: Record<LoadKind, Load> = {
  combined: {
    subcategoryfilter: true,
    rules: [
      { shops: ['Dristafel', 'Hestimor', 'Harrowind', 'Dunmerrow', 'Yarrowin', 'Vospery', 'Pelvandy', 'Wendalis'], isglobalfilter: true },
      { shops: ['Vindrakol', 'Marvolt Cosmetics'], outlet: true, isglobalfilter: true },
      { shops: ['Salvinth'], outlet: true, isglobalfilter: false },
      { shops: ['Yestrum', 'Trelmont'], isglobalfilter: false, sortfield: 'sort_order' },
      { shops: ['Palvestro'], isglobalfilter: true, sortfield: 'sort_order' },
      { shops: ['Kestrune'], ...byBrand },
    ],
  },
  category: {
    subcategoryfilter: true,
    rules: [
      {
        shops: [
          'Trelmont', 'Pelvandy', 'Wendalis', 'SorrelbyStore', 'Hestimor', 'Vindrakol', 'Dristafel', 'Harrowind', 'Dunmerrow',
          'Yarrowin', 'Palvestro', 'Vospery', 'Yestrum',
        ],
        isglobalfilter: true,
      },
      { shops: ['Salvinth'], isglobalfilter: false },
      { shops: ['Kestrune', 'Marvolt Cosmetics'], ...byBrand },
    ],
  },
  search: {
    endpoint: 'GET_SEARCH_RESULT',
    flagsBeside: true,
    rules: [
      {
        shops: [
          'Trelmont', 'Salvinth', 'Pelvandy', 'Marvolt Cosmetics', 'Vindrakol', 'Dristafel', 'Harrowind', 'Hestimor', 'Dunmerrow',
          'Yarrowin', 'Palvestro', 'Vospery', 'Yestrum', 'Wendalis',
        ],
        outlet: true,
        isglobalfilter: false,
      },
      { shops: ['Kestrune'], ...byBrand },
    ],
  },
  latest: {
    rules: [
      {
        shops: [
          'Trelmont', 'Salvinth', 'Pelvandy', 'Vindrakol', 'Dristafel', 'Harrowind', 'Hestimor', 'Dunmerrow', 'Yarrowin', 'Palvestro',
          'Vospery', 'Yestrum', 'Wendalis',
        ],
        isglobalfilter: false,
      },
      { shops: ['Kestrune', 'Marvolt Cosmetics'], ...byBrand },
    ],
  },
  allOfQuelmar: {},
  clearedCategories: {
    subcategoryfilter: true,
    rules: [
      {
        shops: [
          'Trelmont', 'Yestrum', 'Salvinth', 'Pelvandy', 'Vindrakol', 'Dristafel', 'Harrowind', 'Hestimor', 'Dunmerrow', 'Yarrowin',
          'Palvestro', 'Wendalis',
        ],
        isglobalfilter: false,
      },
      { shops: ['Kestrune'], ...byBrand },
    ],
  },
  clearedLatest: {
    rules: [
      {
        shops: [
          'Trelmont', 'Pelvandy', 'Vindrakol', 'Dristafel', 'Harrowind', 'Hestimor', 'Dunmerrow', 'Palvestro', 'Vospery', 'Yestrum',
          'Wendalis',
        ],
        outlet: true,
        isglobalfilter: true,
        sortfield: 'sort_order',
      },
      { shops: ['Salvinth'], outlet: true, isglobalfilter: false, sortfield: 'sort_order' },
      { shops: ['Kestrune'], ...byBrand },
    ],
  },
  lowToHigh: { subcategoryfilter: true, price: 'ascending' },
  highToLow: { subcategoryfilter: true, price: 'descending' },
  everything: { endpoint: 'GET_ALL_PRODUCTS', subcategoryfilter: true },
  latestByName: {
    rules: [
      {
        shops: [
          'Trelmont', 'Yestrum', 'Salvinth', 'Pelvandy', 'Vindrakol', 'Dristafel', 'Harrowind', 'Hestimor', 'Dunmerrow', 'Yarrowin',
          'Palvestro', 'Wendalis',
        ],
        isglobalfilter: false,
      },
      { shops: ['Kestrune'], ...byBrand },
    ],
  },
};

export const pageSize = 25;

/** What to ask of the catalogue, where, and whether for one outlet. */
export function listingRequest(
  kind: LoadKind,
  title: ShopTitle,
  find: Record<string, unknown>,
  page: number,
): { endpoint: 'GET_FILTER_PRODUCTS' | 'GET_SEARCH_RESULT' | 'GET_ALL_PRODUCTS'; outlet: boolean; extras: RequestExtras } {
  const { endpoint = 'GET_FILTER_PRODUCTS', flagsBeside, subcategoryfilter, price, rules = [] } = loads[kind];
  const { outlet = false, sortfield = 'name', shops: _, ...flags } = rules.find(({ shops }) => shops.includes(title)) ?? { shops: [] };
  return {
    endpoint,
    outlet,
    extras: {
      find: flagsBeside ? find : { ...find, ...flags },
      ...(flagsBeside ? flags : {}),
      pagination: true,
      paginationDetails: { limit: page, pagesize: pageSize },
      sorting: true,
      sortingDetails: { sortfield: price ? 'pricing.raw.price' : sortfield, sortorder: price === 'descending' ? 1 : -1 },
      ...(subcategoryfilter ? { subcategoryfilter: false } : {}),
    },
  };
}
