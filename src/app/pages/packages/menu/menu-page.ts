import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationSkipped, ParamMap, Router } from '@angular/router';
import { filter, merge } from 'rxjs';
import { CategoryLoader } from '../../../catalogue/category-loader';
import { LoaderService } from '../../../core/messages/loader.service';
import { HistoryEntry } from '../../../core/navigation/history-entry';
import { Latest } from '../../../core/requests/latest';
import { productShape } from '../../../core/records/record-shapes';
import { CategoryRecord, ProductRecord } from '../../../core/records/records';
import { FailurePolicy, ServiceRequests } from '../../../core/requests/service-requests';
import { listOf } from '../../../core/records/shapes';
import { keepPlace } from '../../../ui/keep-place';

export const pageSize = 50;

const isBatter = (name: string) => /batter/i.test(name);

/** Which of the two menus a URL asks for, and which category of it. */
function menuAt(query: ParamMap): { batter: boolean; wanted: string | null } {
  const menutype = query.get('menutype');
  if (menutype === '/menu' || menutype === '/batter')
    return {
      batter: menutype === '/batter',
      wanted: query.get('type') === 'searchresults' ? query.get('terms') : null,
    };
  const wanted = query.get('category') ?? query.get('terms');
  return { batter: isBatter(wanted ?? ''), wanted };
}

/** What is shown. The page keeps it in the history, because choosing a category does not change the URL. */
interface ShownMenu {
  readonly category?: string;
  readonly subcategory?: string;
  readonly page: number;
}

/** The categories of the menu that the URL names, and the dishes of the chosen one. */
@Injectable()
export class MenuPage {
  private readonly categories = inject(CategoryLoader);
  private readonly entry = inject(HistoryEntry);
  private readonly loader = inject(LoaderService);
  private readonly route = inject(ActivatedRoute);
  private readonly services = inject(ServiceRequests);
  private readonly openings = new Latest();
  private readonly loads = new Latest();
  private query = this.route.snapshot.queryParamMap;
  private shown?: ShownMenu;

  readonly allCategories = signal<readonly CategoryRecord[]>([]);
  readonly selectedCategory = signal<CategoryRecord | undefined>(undefined);
  readonly selectedSubCategory = signal<CategoryRecord | undefined>(undefined);
  readonly shownCategory = computed(() => this.selectedSubCategory() ?? this.selectedCategory());
  /** `undefined` until the first load has ended. */
  readonly selectedCategoryProducts = signal<readonly ProductRecord[] | undefined>(undefined);
  readonly page = signal(1);
  /** The number of products on all pages. */
  readonly pageCount = signal(0);
  readonly loadErroPage = signal(false);

  constructor() {
    this.route.queryParamMap.pipe(takeUntilDestroyed()).subscribe((query) => (this.query = query));
    // choosing a category does not change the URL, so the link that led here must work a second time
    const sameUrl = inject(Router).events.pipe(filter((event) => event instanceof NavigationSkipped));
    merge(this.route.queryParamMap, sameUrl)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.shown = this.entry.given()['menu'] as ShownMenu | undefined;
        if (this.selectedCategoryProducts()) void this.open();
        else this.reloadCurrentRoute();
      });
    keepPlace();
    inject(DestroyRef).onDestroy(() => {
      this.openings.void();
      this.loads.void();
    });
  }

  /** Selects a category, in spite of the name. */
  getSelectedCategory(category: CategoryRecord): void {
    this.selectedCategory.set(category);
    this.getSubCategory(undefined);
  }

  /** Selects a subcategory, or none, and loads its dishes. */
  getSubCategory(subcategory: CategoryRecord | undefined): void {
    this.selectedSubCategory.set(subcategory);
    // the categories stay visible beside a long list, so it may have been scrolled down
    window.scrollTo(0, 0);
    void this.loadProducts(1, 'alert');
  }

  async getPageProducts(page: number): Promise<void> {
    const shown = this.page();
    const loaded = await this.loadProducts(page, 'alert');
    if (loaded) window.scrollTo(0, 0);
    // the pager ignores a press on the current page, so the customer could not try this one again
    else if (loaded === false) this.page.set(shown);
  }

  reloadCurrentRoute(): void {
    void this.loader.cover(this.open(), 'customize');
  }

  private async open(): Promise<void> {
    const { batter, wanted } = menuAt(this.query);
    this.loads.void();
    const extras = { paginationDetails: { limit: 1, pagesize: pageSize } };
    const loading = this.categories.load({ sortfield: 'sort_order', extras, accept: 'confirmed' });
    const all = await this.openings.of(loading.catch(() => null));
    if (all === undefined) return;
    const loaded =
      !!all &&
      (await this.show(
        all.filter(({ name }) => isBatter(name) === batter),
        this.shown?.category ?? wanted,
      ));
    if (loaded === undefined) return;
    this.loadErroPage.set(!loaded);
  }

  private async show(menu: readonly CategoryRecord[], wanted: string | null): Promise<boolean | undefined> {
    this.allCategories.set(menu);
    // the menu of the page frame and the search name subcategories too
    const subcategory = this.shown ? this.shown.subcategory : wanted;
    const category =
      menu.find(({ name }) => name === wanted) ??
      menu.find(({ subcategories }) => subcategories?.some(({ name }) => name === subcategory)) ??
      menu.at(0);
    this.selectedCategory.set(category);
    this.selectedSubCategory.set(category?.subcategories?.find(({ name }) => name === subcategory));
    if (menu.length) return this.loadProducts(this.shown?.page ?? 1, 'quiet');
    this.loads.void();
    this.selectedCategoryProducts.set([]);
    return true;
  }

  /** True if they were loaded, `undefined` if a newer request has replaced this one. */
  private async loadProducts(page: number, onFailure: FailurePolicy): Promise<boolean | undefined> {
    this.page.set(page);
    this.shown = { category: this.selectedCategory()?.name, subcategory: this.selectedSubCategory()?.name, page };
    this.entry.keep({ menu: this.shown });
    const category = [this.shownCategory()?.name ?? ''];
    const answer = await this.services.ask(
      'GET_FILTER_PRODUCTS',
      {
        user_id: null,
        extras: {
          find: { category, last90days: false, last30days: false, includeoutofstock: false },
          pagination: true,
          paginationDetails: { limit: page, pagesize: pageSize },
          sorting: true,
          sortingDetails: { sortfield: 'name', sortorder: 1 },
          subcategoryfilter: false,
        },
      },
      { read: listOf(productShape), accept: 'confirmed', onFailure, latest: this.loads },
    );
    if (answer?.ok) {
      this.selectedCategoryProducts.set(answer.data);
      this.pageCount.set(answer.total);
    }
    return answer?.ok;
  }
}
