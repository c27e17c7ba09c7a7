/*
 * Turns a picked suggestion or the typed text into an opened listing. `savePreList` first looks
 * the name up, `savePreList1` chooses between the first suggestion and the raw text, and `open`
 * does the navigation for both. Router events drop a search under way when a navigation starts,
 * and let go of the box's text when a listing for other terms has opened.
 */
import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationStart } from '@angular/router';
import { ListingOpener, ListingPath } from '../../catalogue/listing-opener';
import { NavbarService } from '../../core/messages/event-buses';
import { fields, firstOf, text } from '../../core/records/shapes';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { SearchSuggestion } from '../search/search-suggestion';
import { Searcher } from '../search/searcher';

const listings: Partial<Record<ShopTitle, ListingPath>> = {
  Quirrel: '/product-listing',
  Moribel: '/product',
  Gremtoll: '/product',
  Gorvella: '/product',
};

const lookUps = {
  product: { endpoint: 'GET_SEARCH_RESULT', pagesize: 20, sortfield: 'name' },
  others: { endpoint: 'GET_SEARCH_RRESULTS', pagesize: 35, sortfield: 'id' },
} as const;

/**
 * Reads the first parent category of the first record: `[{ name: 'Tiffin' }]` gives 'Tiffin', and
 * a null list gives no category.
 */
const firstHitShape = firstOf(fields({ parentcategories: firstOf(fields({ name: text })) }));

/** The navigation bar's search: whatever is found, it opens the shop's listing, and the box keeps the name. */
@Injectable()
export class NavbarSearch extends Searcher {
  private readonly listing = inject(ListingOpener);
  /**
   * A shop without an entry, such as Belquist, opens '/productListing'.
   */
  private readonly path = listings[inject(Store).title] ?? '/productListing';
  /** What the box has opened last. */
  private searched = '';

  constructor() {
    super(inject(NavbarService));
    // a late result must not take the customer away from a page opened since
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationStart) this.dropSearch();
      if (event instanceof NavigationEnd) this.forgetOldSearch(event.urlAfterRedirects);
    });
  }

  async savePreList({ name, type }: SearchSuggestion): Promise<void> {
    const isProduct = type === 'Product Name';
    const { endpoint, pagesize, sortfield } = isProduct ? lookUps.product : lookUps.others;
    const extras = {
      find: { search: name },
      pagination: true,
      paginationDetails: { limit: 1, pagesize },
      sorting: true,
      sortingDetails: { sortfield, sortorder: 1 },
    } as const;
    this.replies.void();
    this.searching.set(true);
    const answer = await this.services.ask(
      endpoint,
      { user_id: null, extras },
      { read: firstHitShape, accept: 'lenient', onFailure: 'log', latest: this.searches },
    );
    // No answer means that `searches` was voided or taken over meanwhile. `searching` is left
    // alone then, because it may already belong to a newer search.
    if (!answer) return;
    this.searching.set(false);
    // without one the listing opens all the same, and says what it cannot load
    await this.open(name, type, isProduct && answer.ok ? answer.data?.parentcategories?.name : undefined);
  }

  async savePreList1(): Promise<void> {
    // If 'pie ' is typed while the list still belongs to 'pi', there is no first suggestion, and
    // 'pie' opens with an empty type. An empty box does nothing.
    const typed = this.wanted();
    const first = this.firstSuggestion();
    if (typed) await (first ? this.savePreList(first) : this.open(typed, ''));
  }

  private async open(name: string, type: string, category?: string): Promise<void> {
    this.dropSearch();
    this.closeSuggestions();
    this.search_term.set(name);
    // Set before the navigation, because `forgetOldSearch` compares it with the URL as soon as
    // that ends.
    this.searched = name;
    await this.listing.openSearch(name, type, this.path, category);
  }

  /** Another listing is open: what it shows is not what the box names. */
  private forgetOldSearch(url: string): void {
    // `get` returns the first `terms`, which is the name; the second is the type. After a search
    // for 'Dosa', a listing for 'Tea' closes the old search, but text typed since then differs
    // from `searched` and is kept.
    const { queryParamMap } = this.router.parseUrl(url);
    if (
      url.split('?')[0] === this.path &&
      queryParamMap.get('terms') !== this.searched &&
      this.search_term() === this.searched
    )
      this.closePrelist();
  }

  private dropSearch(): void {
    this.searches.void();
    this.searching.set(false);
  }
}
