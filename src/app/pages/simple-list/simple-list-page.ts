import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, NavigationSkipped, ParamMap, Router } from '@angular/router';
import { filter, merge, skip } from 'rxjs';
import { StoredCart } from '../../cart/stored-cart';
import { CategoryLoader, CategoryQuery, fromZToA } from '../../catalogue/category-loader';
import { NavbarService } from '../../core/messages/event-buses';
import { HistoryEntry } from '../../core/navigation/history-entry';
import { openPage } from '../../core/navigation/open-page';
import { reasonOf } from '../../core/requests/failure.service';
import { Latest } from '../../core/requests/latest';
import { categoryShape } from '../../core/records/record-shapes';
import { CategoryRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { keepPlace } from '../../ui/keep-place';
import { ListedProducts } from './listed-products';

/** What the list is about. */
interface Choice {
  /** The top-level category, or the name in the URL. */
  readonly name?: string;
  readonly subCategory?: string;
  readonly icon?: string;
  /** The name is that of no category: products are searched for it. */
  readonly searched?: true;
}

/** What a URL asks for, before the categories have told whether it is one of them. */
interface Wish {
  readonly name?: string;
  readonly isCategory: boolean;
}

/** What is shown. The page keeps it in the history, because the menu does not write the URL. */
interface ShownList {
  readonly choice: Choice;
  readonly materials: readonly string[];
  readonly weights: readonly string[];
  readonly page: number;
}

const byName: CategoryQuery = { extras: { paginationDetails: { limit: 1, pagesize: 24 } } };

/** The simple product list: its menu, and which category and facets are chosen. */
@Injectable()
export class SimpleListPage {
  private readonly categories = inject(CategoryLoader);
  private readonly entry = inject(HistoryEntry);
  private readonly listed = inject(ListedProducts);
  private readonly navbar = inject(NavbarService);
  private readonly route = inject(ActivatedRoute);
  private readonly store = inject(Store);

  readonly allCategories = signal<readonly CategoryRecord[]>([]);
  readonly choice = signal<Choice>({});
  /** The top-level category whose sub-categories are listed. */
  readonly opened = signal<CategoryRecord | undefined>(undefined);
  /** The position of the menu row that was touched last. */
  readonly selectedIndex = signal<number | undefined>(undefined);
  readonly materialarr = signal<readonly string[]>([]);
  readonly weightarr = signal<readonly string[]>([]);

  private readonly lookups = new Latest();
  /** The choice that waits until the menu has loaded. Any other choice replaces it. */
  private waiting?: { wish?: Wish };
  /** The page to show, once the products are there. */
  private page = 1;

  constructor() {
    openPage({ metadata: 'PRODUCT_LIST' });
    const router = inject(Router);
    const given = categoryShape(this.entry.given()['category']);
    if (given && !this.entry.given()['list'] && !wishIn(this.route.snapshot.queryParamMap)) {
      this.getProductByFilter(given);
      void this.getAllCategories();
    } else if (!this.enter()) void this.arrive();
    // The start of the app has just handed the cart over.
    if (router.navigated) inject(StoredCart).resaveCart();

    // The menu does not write the URL, so the same search may be asked for again.
    const sameUrl = router.events.pipe(filter((event) => event instanceof NavigationSkipped));
    merge(this.route.queryParamMap.pipe(skip(1)), sameUrl)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        if (!this.enter()) this.keep();
      });
    inject(DestroyRef).onDestroy(() => (this.waiting = undefined));
    keepPlace();
  }

  /** Shows what was kept beside the URL, or else what it asks for; false when that is nothing. */
  private enter(): boolean {
    const shown = this.entry.given()['list'] as ShownList | undefined;
    const wish = wishIn(this.route.snapshot.queryParamMap);
    if (shown) {
      this.materialarr.set(shown.materials);
      this.weightarr.set(shown.weights);
      this.closeSubList(shown.choice.name);
      this.show(shown.choice, shown.page);
      void this.lookUp(shown.choice.name, this.getAllCategories());
    } else if (wish) void this.arrive(wish);
    return !!(shown ?? wish);
  }

  /** The name that the menu marks and that products are asked for. */
  active(): string | undefined {
    const { name, subCategory } = this.choice();
    return subCategory ?? name;
  }

  /** A top-level category. */
  getProductByFilter({ name, category_icon }: CategoryRecord): void {
    this.emptySearch();
    this.show({ name, icon: category_icon });
    void this.lookUp(name, this.ask(byName));
  }

  /** A sub-category of the opened one. */
  getProductByFilter1(subCategory: string): void {
    const { name, icon } = this.choice();
    const parent = this.opened();
    this.emptySearch();
    this.lookups.void();
    this.show(
      parent && parent.name !== name
        ? { name: parent.name, icon: parent.category_icon, subCategory }
        : { name, icon, subCategory },
    );
  }

  /** The ticks hold for every later load, in whichever category. */
  tick(facet: 'materialarr' | 'weightarr', name: string, ticked: boolean): void {
    this[facet].update((names) => [...names.filter((other) => other !== name), ...(ticked ? [name] : [])]);
    this.page = 1;
    this.reload();
  }

  clearAll(): void {
    this.materialarr.set([]);
    this.weightarr.set([]);
    this.emptySearch();
    this.closeSubList('Decor');
    this.show({ name: 'Decor' }, 1, 26);
  }

  pageChange(page: number): void {
    this.page = page;
    this.listed.currentPageInPagination.set(page);
    window.scrollTo(0, 0);
    this.reload();
  }

  /** Asks again for what is chosen. */
  reload(): void {
    if (this.waiting) void this.arrive(this.waiting.wish);
    else this.show(this.choice(), this.page);
  }

  private keep(): void {
    if (this.waiting) return;
    const list: ShownList = {
      choice: this.choice(),
      materials: this.materialarr(),
      weights: this.weightarr(),
      page: this.page,
    };
    this.entry.keep({ list });
  }

  /** The word in the search box is not what is shown any more. */
  private emptySearch(): void {
    this.navbar.updateAdminFormEvent('clearSearchTerm');
  }

  private show(choice: Choice, page = 1, most = 1000): void {
    this.waiting = undefined;
    this.page = page;
    this.choice.set(choice);
    this.keep();
    const facets = { product_material: this.materialarr(), weight: this.weightarr() };
    if (choice.searched) void this.listed.load('GET_SEARCH_RESULT', { search: choice.name, ...facets }, page, most);
    else void this.listed.load('GET_FILTER_PRODUCTS', { category: [this.active() ?? null], ...facets }, page, most);
  }

  /** Shows what a URL asks for, or else the first category. */
  private async arrive(wish?: Wish): Promise<void> {
    const mine = (this.waiting = { wish });
    this.choice.set({ name: wish?.name });
    this.closeSubList(wish?.name);
    this.listed.expectOthers();
    const categories = await this.getAllCategories();
    if (this.waiting !== mine) return;
    if (!categories) return this.listed.giveUp();
    const name = wish ? wish.name : categories.at(0)?.name;
    const known = name ? named(name, categories) : undefined;
    const icon = known?.category_icon;
    if (!name || wish?.isCategory) return this.show({ name, icon });
    this.show(known ? { name: known.name, icon } : { name, searched: true });
  }

  private async getAllCategories(): Promise<readonly CategoryRecord[] | undefined> {
    const reply = await this.ask(this.store.is('Moribel') ? { sortfield: 'sort_order' } : byName);
    if (!reply) return undefined;
    this.allCategories.set(this.store.is('Gorvella') ? fromZToA(reply) : reply);
    return this.allCategories();
  }

  /** A shop with a single category opens no sub-list. */
  private async lookUp(
    name: string | undefined,
    categories: Promise<readonly CategoryRecord[] | undefined>,
  ): Promise<void> {
    const reply = (await this.lookups.of(categories)) ?? [];
    const entry = reply.length > 1 ? reply.find((category) => category.name === name) : undefined;
    if (entry) this.opened.set(entry.subcategories ? entry : undefined);
  }

  private closeSubList(unlessOf: string | undefined): void {
    this.lookups.void();
    this.opened.update((opened) => (opened?.name === unlessOf ? opened : undefined));
  }

  private ask(query: CategoryQuery): Promise<CategoryRecord[] | undefined> {
    return this.categories.load(query).catch((failure: unknown) => void console.warn(reasonOf(failure), failure));
  }
}

function wishIn(query: ParamMap): Wish | undefined {
  if (query.get('type') !== 'searchresults') return undefined;
  const [term, category] = [query.get('terms'), query.get('category')];
  return { name: term ? category || term : undefined, isCategory: !!category };
}

/** The category of this name at any level, however it was typed. */
function named(name: string, categories: readonly CategoryRecord[]): CategoryRecord | undefined {
  const all = (level: readonly CategoryRecord[]): CategoryRecord[] =>
    level.flatMap((category) => [category, ...all(category.subcategories ?? [])]);
  const alike = all(categories).filter((category) => category.name.toLowerCase() === name.toLowerCase());
  return alike.find((category) => category.name === name) ?? alike.at(0);
}
