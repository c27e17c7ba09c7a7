import { Location } from '@angular/common';
import { DestroyRef, Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationSkipped, Router } from '@angular/router';
import { StoredCart } from '../../cart/stored-cart';
import { NamedNotice, NewNavbarService, ProductListingService } from '../../core/messages/event-buses';
import { Latest } from '../../core/requests/latest';
import { LoaderService } from '../../core/messages/loader.service';
import { MetadataService } from '../../core/navigation/metadata.service';
import { OutletService } from '../../catalogue/outlet';
import { ProductOpener } from '../../catalogue/product-opener';
import { productShape } from '../../core/requests/record-shapes';
import { ProductRecord } from '../../core/requests/records';
import { Accepted, ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/requests/shapes';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { ProductFilter } from './filter/product-filter';
import { CombinedTerms, ListingOrigin, combinedFind, combinedTerms, prepareTerms } from './load/combined-terms';
import { combinedFacets, descriptionOf, facetsOf } from './load/facet-lists';
import { LoadKind, listingCall, pageSize } from './load/load-table';
import { chooseVariants } from './load/variants-at-start';

export type SortChoice = 'Recommended' | 'Low to High' | 'High to Low';

type PriceSort = 'lowToHigh' | 'highToLow';

const priceSorts: Partial<Record<SortChoice, PriceSort>> = { 'Low to High': 'lowToHigh', 'High to Low': 'highToLow' };

interface Query {
  kind: LoadKind;
  find: Record<string, unknown>;
}

/** What the page keeps in the history beside the URL. */
interface Kept {
  origin?: ListingOrigin;
  /** "Clear all" was pressed: the choices in the URL no longer count. */
  cleared?: boolean;
}

const noFlags = { last90days: false, last30days: false, includeoutofstock: false };

/** A reply without a list is a failed load, not an empty result. */
const productsIn = (data: unknown) => (Array.isArray(data) ? listOf(productShape)(data) : undefined);

/** Shops whose listings show single variants too. */
const listVariations: ShopTitle[] = [
  'Quelmar',
  'Umbrel',
  'Elstoven',
  'Pelvandy',
  'Trelmont',
  'Salvinth',
  'SorrelbyStore',
  'Vindrakol',
  'Dristafel',
  'Harrowind',
  'Dunmerrow',
  'Hestimor',
  'Kestrune',
  'Yarrowin',
  'Vospery',
];

/** Reads the listing's URL, loads what it asks for and holds what there is to see. */
@Injectable()
export class ListingPage {
  private readonly filter = inject(ProductFilter);
  private readonly loader = inject(LoaderService);
  private readonly location = inject(Location);
  private readonly opener = inject(ProductOpener);
  private readonly outlets = inject(OutletService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  readonly products = signal<readonly ProductRecord[]>([]);
  /** The products to show. */
  readonly filterItemsOfType = computed(() =>
    this.store.is(...listVariations) ? this.products() : this.products().filter(({ type }) => type !== 'Variation'),
  );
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
  /** See `Kept`. */
  private cleared = false;
  private hadCombinedReply = false;
  /** The load that page changes repeat, unless a price sort is chosen. */
  private last?: Query;
  /** The load that went out last: the one to try again. */
  private tried?: { query: Query; page: number };
  private priceSort?: PriceSort;

  constructor() {
    inject(MetadataService).describe('PRODUCT_LIST');
    inject(StoredCart).resaveCart();
    this.route.queryParams.pipe(takeUntilDestroyed()).subscribe(() => this.enter());
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationSkipped) this.enterAgain();
    });
    inject(ProductListingService)
      .currentData.pipe(takeUntilDestroyed())
      .subscribe((notice) => notice && this.hear(notice));
    if (this.store.is('Umbrel')) inject(NewNavbarService).updateAdminFormEvent({ name: 'categoryData' });
    inject(DestroyRef).onDestroy(() => this.newest.void());
  }

  pageChange(page: number): void {
    window.scrollTo(0, 0);
    this.currentPageInPagination.set(page);
    if (this.priceSort) void this.load(this.priceQuery(this.priceSort), page);
    else if (this.last) void this.load(this.last, page);
  }

  selectSort(choice: SortChoice): void {
    this.sort.set(choice);
    this.priceSort = priceSorts[choice];
    if (this.priceSort) void this.load(this.priceQuery(this.priceSort), 1);
    else this.getFilterByProductAll();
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
   * Brings the panel and the products in line with the URL. A URL that the panel has opened loads without the overlay,
   * which would swallow the next tick, or the next key on a price handle.
   */
  private enter(): void {
    const kept = (this.router.currentNavigation()?.extras.state ?? {}) as Kept;
    this.cleared = !!kept.cleared;
    const { type, values } = this.url();
    this.bbcrumb.set(this.route.snapshot.queryParams['terms'] as string | string[] | undefined);
    this.category.set(type === 'combine' ? (values[1] ?? '') : type === 'filter' ? values.join(', ') : '');
    this.filter.origin.set(this.originOfUrl(kept));
    this.filter.read(type === 'combine' ? combinedTerms(values) : {});
    this.dispatch(!kept.origin);
  }

  /**
   * The router skips a URL that is open already. The page may have moved away from it since (cleared, paged,
   * failed), or the URL comes with another origin, which a reload must find too.
   */
  private enterAgain(): void {
    this.enter();
    this.keep();
  }

  private keep(): void {
    const kept: Kept = { origin: this.filter.origin(), cleared: this.cleared };
    this.location.replaceState(this.router.url, '', { ...(this.location.getState() as object | null), ...kept });
  }

  private originOfUrl({ origin = {} }: Kept): ListingOrigin {
    const { type, values } = this.url();
    if (type === 'combine') return origin;
    if (type === 'last90days') return { latest: !this.store.has('memberDirectory') };
    return type === 'searchresults' && values[1] === 'Brand' ? { brand: values[0] } : {};
  }

  /** Starts the load that the URL asks for. */
  private dispatch(covers = true): void {
    const { type, values } = this.url();
    if (type === 'combine') {
      this.allInOneData = combinedTerms(values);
      return this.getFilterByProductAll(covers);
    }
    if (type === 'filter' || type === 'searchresults') {
      this.filter.active.set('');
      if (type === 'filter') return this.start({ kind: 'category', find: { category: values, ...noFlags } });
      return this.start({ kind: 'search', find: { search: values[0] } });
    }
    if (type !== 'last90days' || this.store.is('Umbrel')) return;
    const all = { brand: [], category: [] };
    if (this.store.is('Quelmar')) return this.start({ kind: 'allOfQuelmar', find: { ...all, ...noFlags } });
    const more = this.store.is('Kestrune', 'Marvolt Cosmetics') ? {} : { age: [], price: [] };
    this.start({ kind: 'latest', find: { ...all, ...more, ...noFlags, last90days: true } });
  }

  /** Every notice of the filter panel ends a price sort. */
  private hear(notice: string | NamedNotice): void {
    this.endPriceSort();
    if (notice !== 'clearAll') return this.dispatch();
    this.refresh();
    if (this.filter.opensWhenCleared) return;
    this.cleared = true;
    this.allInOneData = {};
    this.category.set('');
    this.keep();
  }

  private endPriceSort(): void {
    this.priceSort = undefined;
    this.sort.set('Recommended');
  }

  /** After "clear all": the latest products anew, or everything in the categories on offer. */
  private refresh(): void {
    if (this.filter.origin().latest) {
      return this.start({ kind: 'clearedLatest', find: { brand: [], category: [], ...noFlags, last90days: true } });
    }
    const categories = this.store.has('memberDirectory')
      ? []
      : (this.filter.facets().category ?? []).map(({ name }) => name);
    this.filter.origin.set(categories.length ? { categories } : {});
    if (categories.length) this.start({ kind: 'clearedCategories', find: { category: categories, ...noFlags } });
  }

  /** Everything that the combined URL asks for, from page 1. */
  private getFilterByProductAll(covers = true): void {
    const { terms, flags } = prepareTerms(this.allInOneData, this.store.title, this.filter.origin());
    this.allInOneData = terms;
    const query: Query = { kind: 'combined', find: combinedFind(terms, flags) };
    // Yarrowin keeps its price sort for every new choice.
    if (!this.priceSort || !this.store.is('Yarrowin')) return this.start(query, covers);
    this.last = query;
    void this.load(this.priceQuery(this.priceSort), 1);
  }

  /** Of the choice only category, price and age count beside a price sort. */
  private priceQuery(kind: PriceSort): Query {
    const { category, price, age } = this.allInOneData;
    const flags = { last30days: false, includeoutofstock: false };
    if (kind === 'highToLow' && category === undefined) return { kind, find: { brand: [], category: [], ...flags } };
    return { kind, find: { brand: [], category, age, price, ...flags } };
  }

  private start(query: Query, covers = true): void {
    this.endPriceSort();
    this.last = query;
    void this.load(query, 1, covers);
  }

  /** One load after another may start; only the newest one fills the page. */
  private async load(query: Query, page: number, mayCover = true): Promise<void> {
    const { kind, find } = query;
    this.tried = { query, page };
    this.currentPageInPagination.set(page);
    this.loading.set(true);
    this.failed.set(false);
    const outletOr = (otherwise: number) => this.outlets.outletInEffect(otherwise);
    const { endpoint, request } = listingCall(kind, this.store.title, find, page, outletOr);
    const asking = this.services.ask(endpoint, request, {
      read: productsIn,
      accept: 'lenient',
      onFailure: 'log',
      latest: this.newest,
    });
    const answer = await (mayCover && kind === 'combined' ? this.loader.cover(asking) : asking);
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
    if (kind === 'lowToHigh' || kind === 'highToLow') return;

    const facets = facetsOf(filters);
    if (kind !== 'combined') return this.filter.facets.set(facets);
    const { brand } = this.allInOneData;
    const reply = { title: this.store.title, first: !this.hadCombinedReply, everyBrand: !String(brand ?? '') };
    this.filter.facets.update((shown) => combinedFacets(shown, facets, reply));
    this.hadCombinedReply = true;
    if (this.store.is('Marvolt Cosmetics')) {
      this.categoryDescription.update((shown) => descriptionOf(this.category(), facets.category) ?? shown);
    }
  }
}
