import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { FailureService } from '../../core/requests/failure.service';
import { Latest } from '../../core/requests/latest';
import { ListingOpener } from '../../catalogue/listing-opener';
import { OutletService } from '../../catalogue/outlet';
import { ProductOpener } from '../../catalogue/product-opener';
import { productShape } from '../../core/records/record-shapes';
import { ProductRecord } from '../../core/records/records';
import { RequestFailure } from '../../core/requests/request-failure';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { SearchSuggestion } from './search-suggestion';
import { SearchTarget, searchTarget } from './search-targets';

/** `undefined` for a reply that is no list: it does not mean that nothing was found. */
const hitsShape = (data: unknown) => (Array.isArray(data) ? listOf(productShape)(data) : undefined);

/** Searches for a name and opens what was found. Of several searches only the newest opens a page. */
@Injectable({ providedIn: 'root' })
export class SearchOpener {
  private readonly failures = inject(FailureService);
  private readonly listing = inject(ListingOpener);
  private readonly newest = new Latest();
  private readonly outlet = inject(OutletService);
  private readonly product = inject(ProductOpener);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);
  /** Counts the navigations, to notice that the customer has opened another page. */
  private departures = 0;

  constructor() {
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) this.departures++;
    });
  }

  outletSearched(): number {
    return this.outlet.outletInEffect(this.store.is('Salvinth') ? 1 : 0);
  }

  /** Resolves when the page is open, with false when the search failed or was overtaken. */
  async sendProductDetails(suggestion: SearchSuggestion): Promise<boolean> {
    const hits = await this.hitsFor(suggestion.name, this.outletSearched());
    if (!hits) return false;
    await this.open(searchTarget(this.store.title, hits.length, suggestion.type), suggestion, hits);
    return true;
  }

  /** For names of one fixed product: opens it when it is the only one found, else does nothing. */
  async sendProductDetails1(name: string): Promise<void> {
    const hits = await this.hitsFor(name);
    if (hits?.length === 1) await this.open('firstHit', { name, type: '' }, hits);
  }

  /** Nothing when the search failed, or when the customer has moved on since. */
  private async hitsFor(search: string, outlet_id?: number): Promise<ProductRecord[] | undefined> {
    const here = this.departures;
    const answer = await this.services.ask(
      'GET_SEARCH_RESULT',
      {
        user_id: null,
        outlet_id,
        extras: {
          find: { search },
          pagination: true,
          paginationDetails: { limit: 1, pagesize: 35 },
          sorting: true,
          sortingDetails: { sortfield: 'id', sortorder: 1 },
        },
      },
      { read: hitsShape, accept: 'lenient', onFailure: 'quiet', latest: this.newest },
    );
    if (!answer || this.departures !== here) return undefined;
    if (answer.ok && answer.data) return answer.data;
    await this.failures.show(answer.ok ? new RequestFailure(200) : answer.failure);
    return undefined;
  }

  /**
   * Opens the home page first, so that the next page is always created anew. It leaves no trace in the history: Back leads
   * to where the customer has searched.
   */
  private async open(
    target: SearchTarget,
    { id, name, type }: SearchSuggestion,
    [first]: ProductRecord[],
  ): Promise<boolean> {
    const here = this.departures;
    const passed = await this.newest.of(this.router.navigateByUrl('/', { skipLocationChange: target !== 'home' }));
    const hasLeft = this.departures > here + 1;
    if (passed === undefined || hasLeft) return false;
    switch (target) {
      case 'brand':
        return this.listing.openListing({ brand: name });
      case 'category':
        return this.listing.openListing({ category: name });
      case 'results':
        return this.listing.openSearch(name, type);
      case 'productResults':
        return this.listing.openSearch(name, type, '/product');
      case 'suggested':
        return id === undefined ? this.listing.openSearch(name, type) : this.router.navigate(['/product-details', id]);
      case 'firstHit':
        return this.product.openProduct(first.id, 'card');
      case 'home':
        return true;
    }
  }
}
