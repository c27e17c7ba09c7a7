import { DestroyRef, Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationSkipped, Router } from '@angular/router';
import { StoredCart } from '../../cart/stored-cart';
import { NamedNotice, NavbarService, NewNavbarService, ProductListingService } from '../../core/messages/event-buses';
import { Latest } from '../../core/requests/latest';
import { LoaderService } from '../../core/messages/loader.service';
import { HistoryEntry } from '../../core/navigation/history-entry';
import { MetadataService } from '../../core/navigation/metadata.service';
import { OutletService } from '../../catalogue/outlet';
import { ProductOpener } from '../../catalogue/product-opener';
import { productShape } from '../../core/records/record-shapes';
import { ProductRecord } from '../../core/records/records';
import { Accepted, ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { keepPlace } from '../../ui/keep-place';
import { ProductFilter } from './filter/product-filter';
import { CombinedTerms, ListingOrigin, combinedFind, combinedTerms, prepareTerms } from './load/combined-terms';
import { combinedFacets, descriptionOf, facetsOf } from './load/facet-lists';
import { listedProducts } from './load/listed-products';
import { LoadKind, PriceSort, listingCall, pageSize } from './load/load-table';
import { chooseVariants } from './load/variants-at-start';

export type SortChoice = 'Recommended' | 'Low to High' | 'High to Low';

const priceSorts: Partial<Record<SortChoice, PriceSort>> = { 'Low to High': 'lowToHigh', 'High to Low': 'highToLow' };

interface Query {
  kind: LoadKind;
  find: Record<string, unknown>;
}

/** What the page keeps in the history beside the URL. The filter panel opens its URLs with an origin alone. */
export interface KeptListing {
  origin?: ListingOrigin;
  /** "Clear all" was pressed: the choices in the URL no longer count. */
  cleared?: boolean;
  page?: number;
  sort?: SortChoice;
}

const noFlags = { last90days: false, last30days: false, includeoutofstock: false };

/** A reply without a list is a failed load, not an empty result. */
const productsIn = (data: unknown) => (Array.isArray(data) ? listOf(productShape)(data) : undefined);

/** Reads the listing's URL, loads what it asks for and holds what there is to see. */
@Injectable()
export class ListingPage {
  private readonly entry = inject(HistoryEntry);
  private readonly filter = inject(ProductFilter);
  private readonly loader = inject(LoaderService);
  private readonly navbar = inject(NavbarService);
  private readonly opener = inject(ProductOpener);
  private readonly outlets = inject(OutletService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  readonly products = signal<readonly ProductRecord[]>([]);
  /** The products to show. */
  readonly filterItemsOfType = computed(() => listedProducts(this.products(), this.store.title));
  readonly countPerPage = pageSize;
  /** From 1; 0 before the first load. */
  readonly currentPageInPagination = signal(0);
  /** How many products there are on all pages; absent before the first reply. */
  readonly totalLength = signal<number | undefined>(undefined);
  /** The category that the URL names, to show. */
  readonly category = signal('');
  /** The URL's `terms`, which some shops show as a breadcrumb. */
  readonly bbcrumb = signal<string | readonly string[] | undefined>(undefined);
  readonly categoryDescription = linkedSignal<string, string | undefined>({
    source: this.category,
    computation: () => undefined,
  });
  /** What the sort control shows. */
  readonly sort = signal<SortChoice>('Recommended');
  readonly loading = signal(false);
  readonly failed = signal(false);

  /** The lists of the last combined URL, as its load has prepared them. */
  private allInOneData: CombinedTerms = {};
  private readonly newest = new Latest();
  /** See `KeptListing`. */
  private cleared = false;
  private hadCombinedReply = false;
  /** The load that page changes repeat. */
  private last?: Query;
  /** The load that went out last: the one to try again. */
  private tried?: { query: Query; page: number };
  private priceSort?: PriceSort;

  constructor() {
    inject(MetadataService).describe('PRODUCT_LIST');
    inject(StoredCart).resaveCart();
    this.route.queryParams.pipe(takeUntilDestroyed()).subscribe(() => this.enter());
    // The page may have moved away from a URL that is opened again: cleared, paged, failed.
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationSkipped) this.enter();
    });
    keepPlace();
    inject(ProductListingService)
      .currentData.pipe(takeUntilDestroyed())
      .subscribe((notice) => notice && this.hear(notice));
    if (this.store.is('Umbrel')) inject(NewNavbarService).updateAdminFormEvent({ name: 'categoryData' });
    inject(DestroyRef).onDestroy(() => this.newest.void());
  }

  pageChange(page: number): void {
    window.scrollTo(0, 0);
    this.currentPageInPagination.set(page);
    if (this.last) void this.load(this.last, page);
    this.keep();
  }

  selectSort(choice: SortChoice): void {
    this.sortBy(choice);
    this.dispatch();
    this.keep();
  }

  /** Loads again what could not be loaded. */
  retry(): void {
    if (this.tried) void this.load(this.tried.query, this.tried.page);
  }

  clearAll(): void {
    this.filter.clearAll();
  }

  productDetails(id: number): void {
    const { category } = this.allInOneData;
    void this.opener.openProduct(id, 'card', category === undefined ? null : String(category));
  }

  private url(): { type?: string; values: string[] } {
    if (this.cleared) return { type: 'combine', values: [] };
    const { queryParamMap } = this.route.snapshot;
    return {
      type: queryParamMap.get('type') ?? undefined,
      values: queryParamMap.getAll('terms'),
    };
  }

  /**
   * Brings the panel and the products in line with the URL, and with what was kept beside it. What the panel has opened
   * loads without the overlay, which would swallow the next tick, or the next key on a price handle.
   */
  private enter(): void {
    const kept = this.entry.given() as KeptListing;
    this.cleared = !!kept.cleared;
    const { type, values } = this.url();
    this.bbcrumb.set(this.route.snapshot.queryParams['terms'] as string | string[] | undefined);
    this.category.set(type === 'combine' ? (values[1] ?? '') : type === 'filter' ? values.join(', ') : '');
    this.filter.origin.set(this.originOfUrl(kept));
    this.filter.read(this.choiceOfUrl());
    // Yarrowin keeps its price sort for every new choice.
    if (kept.sort || type !== 'combine' || !this.store.is('Yarrowin')) this.sortBy(kept.sort ?? 'Recommended');
    this.dispatch(!kept.origin, kept.page);
    this.keep();
  }

  private keep(): void {
    const kept: KeptListing = {
      origin: this.filter.origin(),
      cleared: this.cleared,
      page: this.currentPageInPagination(),
      sort: this.sort(),
    };
    this.entry.keep({ ...kept });
  }

  /** What the URL chooses, as far as the panel can change it. */
  private choiceOfUrl(): CombinedTerms {
    const { type, values } = this.url();
    if (type === 'combine') return combinedTerms(values);
    if (type === 'filter' && values.length === 1) return { category: values[0] };
    if (type !== 'searchresults') return {};
    if (values[1] === 'Brand' && this.filter.offersBrands) return { brand: values[0] };
    // the menus open categories by a search for their name
    return values[1]?.toLowerCase() === 'category' ? { category: values[0] } : {};
  }

  private originOfUrl({ origin = {} }: KeptListing): ListingOrigin {
    const { type, values } = this.url();
    if (type === 'combine') return origin;
    if (type === 'last90days') return { latest: !this.store.has('memberDirectory') };
    if (type === 'filter' && values.length > 1) return { categories: values };
    return type === 'searchresults' && values[1] === 'Brand' && !this.filter.offersBrands ? { brand: values[0] } : {};
  }

  /** Starts the load that the URL asks for. */
  private dispatch(covers = true, page = 1): void {
    const start = (kind: LoadKind, find: Query['find']) => this.start({ kind, find }, covers, page);
    const { type, values } = this.url();
    this.allInOneData = type === 'combine' ? combinedTerms(values) : type === 'filter' ? { category: values } : {};
    if (this.cleared) return this.startCleared(covers, page);
    if (type === 'combine') return this.getFilterByProductAll(covers, page);
    if (type === 'filter') return start('category', { category: values, ...noFlags });
    if (type === 'searchresults') return start('search', { search: values[0] });
    if (type !== 'last90days' || this.store.is('Umbrel')) {
      // such a URL asks for nothing, but a visit that begins there would find an empty page
      if (!this.last) this.getFilterByProductAll(covers, page);
      return;
    }
    const all = { brand: [], category: [] };
    if (this.store.is('Quelmar')) return start('allOfQuelmar', { ...all, ...noFlags });
    const more = this.store.is('Kestrune', 'Marvolt Cosmetics') ? {} : { age: [], price: [] };
    start('latest', { ...all, ...more, ...noFlags, last90days: true });
  }

  /** Every notice of the filter panel ends a price sort. */
  private hear(notice: string | NamedNotice): void {
    this.sortBy('Recommended');
    if (notice !== 'clearAll') return this.dispatch();
    this.filter.origin.update(({ latest }) => (latest ? { latest } : {}));
    if (this.filter.opensWhenCleared) return this.startCleared();
    this.cleared = true;
    this.category.set('');
    this.navbar.updateAdminFormEvent('clearSearchTerm');
    this.dispatch();
    this.keep();
  }

  private sortBy(choice: SortChoice): void {
    this.sort.set(choice);
    this.priceSort = priceSorts[choice];
  }

  /** After "clear all": the latest products anew, or everything, which a URL without choices loads by itself. */
  private startCleared(covers = true, page = 1): void {
    if (this.filter.origin().latest) {
      const find = { brand: [], category: [], ...noFlags, last90days: true };
      this.start({ kind: 'clearedLatest', find }, covers, page);
    } else if (this.cleared) {
      this.getFilterByProductAll(covers, page);
    }
  }

  /** Everything that the combined URL asks for. */
  private getFilterByProductAll(covers: boolean, page: number): void {
    const { terms, flags } = prepareTerms(this.allInOneData, this.store.title, this.filter.origin());
    this.allInOneData = terms;
    this.start({ kind: 'combined', find: combinedFind(terms, flags) }, covers, page);
  }

  private start(query: Query, covers: boolean, page: number): void {
    this.last = query;
    void this.load(query, page, covers);
  }

  /** One load after another may start, as with Back; only the newest one fills the page, and covers it. */
  private async load(query: Query, page: number, mayCover = true): Promise<void> {
    const { kind, find } = query;
    this.loader.uncover();
    this.tried = { query, page };
    this.currentPageInPagination.set(page);
    this.loading.set(true);
    this.failed.set(false);
    const outletOr = (otherwise: number) => this.outlets.outletInEffect(otherwise);
    const { endpoint, request } = listingCall(kind, this.store.title, find, page, outletOr, this.priceSort);
    const asking = this.services.ask(endpoint, request, {
      read: productsIn,
      accept: 'lenient',
      onFailure: 'log',
      latest: this.newest,
    });
    const answer = await (mayCover && kind === 'combined' && !this.priceSort ? this.loader.cover(asking) : asking);
    if (!answer) return;
    // the page number belonged to the former result, which had more pages
    if (answer.ok && page > 1 && answer.data?.length === 0) return this.load(query, 1, mayCover);
    this.loading.set(false);
    if (answer.ok && answer.data) this.take(kind, answer.data, answer);
    else this.failed.set(true);
  }

  private take(kind: LoadKind, products: readonly ProductRecord[], { total, filters }: Accepted<unknown>): void {
    this.products.set(chooseVariants(products, this.store.title, kind));
    this.totalLength.set(total);
    const facets = facetsOf(filters);
    if (kind === 'search') this.filter.keepCategoryOf(facets);
    if (kind !== 'combined') return this.filter.facets.set(facets);
    const { brand } = this.allInOneData;
    const reply = { title: this.store.title, first: !this.hadCombinedReply, everyBrand: !String(brand ?? '') };
    // without a choice all is on offer, also after a search, which has offered what its hits have
    const narrowed = Object.values(this.allInOneData).some((names) => String(names));
    this.filter.facets.update((shown) => (narrowed ? combinedFacets(shown, facets, reply) : facets));
    this.hadCombinedReply = true;
    if (this.store.is('Marvolt Cosmetics')) {
      this.categoryDescription.update((shown) => descriptionOf(this.category(), facets.category) ?? shown);
    }
  }
}
