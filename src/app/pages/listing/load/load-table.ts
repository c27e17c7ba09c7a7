/*
 * Turns a kind of listing load and a shop into the endpoint and the request body for the
 * catalogue. What differs between shops is kept as data: each kind has an entry with settings for
 * the whole load and an ordered list of shop rules. `listingCall` looks up the entry, takes the
 * first rule that names the shop, fills in defaults and assembles the request. It sends nothing
 * itself; the caller passes in the query, the page and the way to find an outlet.
 */
import type { ServiceRequest } from '../../../core/requests/service-requests';
import { ShopTitle } from '../../../core/shop/shop-settings';

export type LoadKind = 'combined' | 'category' | 'search' | 'latest' | 'allOfQuelmar' | 'clearedLatest';

export type PriceSort = 'lowToHigh' | 'highToLow';

/** What a shop's catalogue expects in a request besides the query. The first rule that names the shop counts. */
interface ShopRule {
  shops: ShopTitle[];
  outlet?: true;
  isglobalfilter?: boolean;
  filters_based_on?: 'brand';
  sortfield?: 'sort_order';
}

/**
 * These fields hold for a kind of load whichever shop asks; what depends on the shop belongs in
 * `rules`, where order matters.
 */
interface Load {
  endpoint?: 'GET_SEARCH_RESULT';
  /** The shop's flags stand beside `find`, not in it. */
  flagsBeside?: true;
  /** The request says `subcategoryfilter` false. */
  subcategoryfilter?: true;
  rules?: ShopRule[];
}

const byBrand = { isglobalfilter: false, filters_based_on: 'brand' } as const;

/** Shops whose catalogues mostly expect the same. */
const alike: ShopTitle[] = [
  'Trelmont',
  'Salvinth',
  'Pelvandy',
  'Vindrakol',
  'Dristafel',
  'Harrowind',
  'Hestimor',
  'Dunmerrow',
  'Yarrowin',
  'Palvestro',
  'Vospery',
  'Yestrum',
  'Wendalis',
];

/**
 * A shop may match several rules of a kind, so the special case must come before the broad one.
 * Under `clearedLatest`, the bare rule for Yarrowin keeps it from reaching `alike`, which would
 * add an outlet, `isglobalfilter` and `sort_order`.
 */
const loads: Record<LoadKind, Load> = {
  combined: {
    subcategoryfilter: true,
    rules: [
      {
        shops: ['Dristafel', 'Hestimor', 'Harrowind', 'Dunmerrow', 'Yarrowin', 'Vospery', 'Pelvandy', 'Wendalis'],
        isglobalfilter: true,
      },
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
      { shops: ['Salvinth'], isglobalfilter: false },
      { shops: [...alike, 'SorrelbyStore'], isglobalfilter: true },
      { shops: ['Kestrune', 'Marvolt Cosmetics'], ...byBrand },
    ],
  },
  search: {
    endpoint: 'GET_SEARCH_RESULT',
    flagsBeside: true,
    rules: [
      { shops: [...alike, 'Marvolt Cosmetics'], outlet: true, isglobalfilter: false },
      { shops: ['Kestrune'], ...byBrand },
    ],
  },
  latest: {
    rules: [
      { shops: alike, isglobalfilter: false },
      { shops: ['Kestrune', 'Marvolt Cosmetics'], ...byBrand },
    ],
  },
  allOfQuelmar: {},
  clearedLatest: {
    rules: [
      { shops: ['Yarrowin'] },
      { shops: ['Salvinth'], outlet: true, isglobalfilter: false, sortfield: 'sort_order' },
      { shops: alike, outlet: true, isglobalfilter: true, sortfield: 'sort_order' },
      { shops: ['Kestrune'], ...byBrand },
    ],
  },
};

export const pageSize = 25;

/**
 * What to ask of the catalogue, and where. `outletOr` gives the customer's outlet, or the one that it is handed. A price
 * sort changes the order alone: the customer sorts what they have found.
 */
export function listingCall(
  kind: LoadKind,
  title: ShopTitle,
  find: Record<string, unknown>,
  page: number,
  outletOr: (otherwise: number) => number,
  priceSort?: PriceSort,
): { endpoint: 'GET_FILTER_PRODUCTS' | 'GET_SEARCH_RESULT'; request: ServiceRequest } {
  const { endpoint = 'GET_FILTER_PRODUCTS', flagsBeside, subcategoryfilter, rules = [] } = loads[kind];
  // A shop that no rule names gets the defaults: no outlet, sorting by `name`, and both flags
  // undefined.
  const rule: Partial<ShopRule> = rules.find(({ shops }) => shops.includes(title)) ?? {};
  const { outlet = false, sortfield = 'name', isglobalfilter, filters_based_on } = rule;
  // Where these go into `find`, they are spread last and replace keys of the same name there, even
  // when undefined.
  const flags = { isglobalfilter, filters_based_on };
  // `limit` carries the page number, not a count. For Salvinth, `clearedLatest`, page 2 and
  // `highToLow`, the request has `outlet_id` from `outletOr(1)`, `limit` 2, and
  // `pricing.raw.price` with order 1 in place of `sort_order` with -1.
  const request: ServiceRequest = {
    user_id: null,
    ...(outlet ? { outlet_id: outletOr(title === 'Salvinth' ? 1 : 0) } : {}),
    extras: {
      find: flagsBeside ? find : { ...find, ...flags },
      ...(flagsBeside ? flags : {}),
      pagination: true,
      paginationDetails: { limit: page, pagesize: pageSize },
      sorting: true,
      sortingDetails: {
        sortfield: priceSort ? 'pricing.raw.price' : sortfield,
        sortorder: priceSort === 'highToLow' ? 1 : -1,
      },
      ...(subcategoryfilter ? { subcategoryfilter: false } : {}),
    },
  };
  return { endpoint, request };
}
