import { Injectable, inject } from '@angular/core';
import { Params, Router } from '@angular/router';
import { ShopTitle } from '../core/shop/shop-settings';
import { Store } from '../core/shop/store';
import { ListingList, listingLists } from './listing-lists';

export type ListingChoice = Partial<Record<ListingList, string | readonly string[]>>;

/** Where the control stands that opens the listing: some shops open another URL from there. */
export type ListingPlace = 'page' | 'header' | 'homeTiles' | 'productCrumb' | 'filterPanel';

export type ListingPath = '/productListing' | '/product' | '/product-listing';

/** A number says how many lists the combined URL has. */
type Form = 'categorySearch' | 'brandSearch' | 'latest' | 7 | 12;

/** What some shops open in place of a combined URL with all lists. */
const forms: Partial<Record<ShopTitle, Partial<Record<ListingPlace, Form>>>> = {
  Palvestro: { header: 7 },
  Tovrin: { header: 7 },
  Elstoven: { header: 7 },
  SorrelbyStore: { header: 7 },
  Pomberlin: { header: 7 },
  Salvinth: { homeTiles: 12 },
  'Marvolt Cosmetics': { productCrumb: 12 },
  Zorvik: {
    page: 'categorySearch',
    header: 'categorySearch',
    homeTiles: 'categorySearch',
    productCrumb: 'categorySearch',
  },
  Ostrevy: { header: 'categorySearch', productCrumb: 'categorySearch' },
  Gorvella: { productCrumb: 'categorySearch' },
  Trombey: { homeTiles: 'brandSearch', header: 7 },
  Quelmar: { homeTiles: 'latest' },
};

/** Opens products of a brand, of a category, or all of them, in the shop's own way. */
@Injectable({ providedIn: 'root' })
export class ListingOpener {
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** `state` is kept in the browser's history beside the URL, where a combined one is opened. */
  openListing(
    choice: ListingChoice = {},
    place: ListingPlace = 'page',
    state?: Record<string, unknown>,
  ): Promise<boolean> {
    const form = forms[this.store.title]?.[place] ?? listingLists.length;
    if (form === 'categorySearch' && choice.category)
      return this.openSearch(text(choice.category), place === 'productCrumb' ? 'category' : 'Category', '/product');
    if (form === 'brandSearch' && choice.brand) return this.openSearch(text(choice.brand), 'Brand');
    if (form === 'latest') return this.openLatest();
    const length = typeof form === 'number' ? form : listingLists.length;
    return this.open(
      '/productListing',
      { terms: listingLists.slice(0, length).map((list) => text(choice[list])), type: 'combine' },
      state,
    );
  }

  openLatest(): Promise<boolean> {
    return this.open('/productListing', { terms: '', type: 'last90days' });
  }

  /** `category` is the one that holds what was found, for the pages that show a category at a time. */
  openSearch(key: string, kind: string, path: ListingPath = '/productListing', category?: string): Promise<boolean> {
    return this.open(path, { terms: [key, kind], type: 'searchresults', ...(category && { category }) });
  }

  /** The goods of one category as it is named, whatever lists the panel beside the listing offers. */
  openCategory(name: string): Promise<boolean> {
    return this.open('/productListing', { terms: name, type: 'filter' });
  }

  private open(path: string, queryParams: Params, state?: Record<string, unknown>): Promise<boolean> {
    return this.router.navigate([path], { queryParams, state });
  }
}

function text(names: string | readonly string[] | undefined): string {
  return typeof names === 'string' ? names : (names ?? []).join(',');
}
