import { Injectable, inject } from '@angular/core';
import { CategoryLoader } from '../../../catalogue/category-loader';
import { ProductListingService } from '../../../core/messages/event-buses';
import { reasonOf } from '../../../core/requests/failure.service';
import { Latest } from '../../../core/requests/latest';
import { ListingChoice, ListingList, ListingOpener, listingLists } from '../../../catalogue/listing-opener';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { CombinedTerms, ListingOrigin } from '../load/combined-terms';
import { FacetList, FacetLists } from '../load/facet-lists';
import { filterLayout } from './filter-layout';
import { partsOf, rangeOf, settled, wholeRange } from './price-range';

/** A category as the catalogue or a facet names it. */
export interface Category {
  name: string;
  image?: string;
  subcategories?: Category[];
}

/** Shops where a category stands alone: picking one takes back every other choice. */
const pickAlone: ShopTitle[] = ['Salvinth', 'Pelvandy', 'Yarrowin', 'Trelmont', 'Dunmerrow', 'Quelmar', 'Umbrel'];

/** Shops that open everything once the choices are cleared; in the others the listing only loads anew. */
const openAllWhenCleared: ShopTitle[] = [
  'Trelmont',
  'Dunmerrow',
  'Umbrel',
  'Pelvandy',
  'Elstoven',
  'Salvinth',
  'Yarrowin',
  'Kestrune',
  'Marvolt Cosmetics',
  'Vospery',
  'Yestrum',
  'Palvestro',
  'Vindrakol',
];

type Chosen = Record<ListingList, string[]>;

const nothing = (): Chosen => Object.fromEntries(listingLists.map((list) => [list, []])) as unknown as Chosen;

/**
 * What there is to choose from, and what the customer has chosen. Every choice opens a new address at once; the address
 * then says what is ticked.
 */
@Injectable()
export class ProductFilter {
  private readonly bus = inject(ProductListingService);
  private readonly categories = inject(CategoryLoader);
  private readonly opener = inject(ListingOpener);
  private readonly store = inject(Store);

  readonly layout = filterLayout(this.store.title);

  /** From the listing's replies. */
  facets: FacetLists = {};
  /** The category picked last. Before anything is picked or cleared it names none. */
  active = 'dontcheck';
  selectedRange = { ...wholeRange };
  /** What the choices narrow. */
  origin: ListingOrigin = {};
  /** Headings of the open groups. */
  readonly openGroups = new Set<string>();

  private address?: CombinedTerms;
  private chosen = nothing();
  private allCategories: Category[] = [];
  /** Names from the first level down to the category that lies open. */
  private openPath: string[] = [];
  private readonly trees = new Latest();

  constructor() {
    if (this.layout.tree && !this.layout.tree.allOpen) void this.loadCategories();
  }

  /** Takes over what a combined address says; any other address chooses nothing. */
  read(address: CombinedTerms): void {
    const first = !this.address;
    this.address = address;
    this.chosen = {
      ...nothing(),
      stock: names(address.stock),
      category: address.category ? [String(address.category)] : [],
    };
    this.restoreTicks();
    if (this.layout.groups.some(({ shows }) => shows === 'prices')) {
      this.chosen.price = names(address.price);
      this.selectedRange = rangeOf(this.chosen.price);
    }
    this.openTheWay();
    // after a reload the customer finds the ticks where they were
    for (const { heading, list, open } of first ? this.layout.groups : []) {
      if (open || this.chosen[list].length) this.openGroups.add(heading);
    }
  }

  isTicked(list: ListingList, name: string): boolean {
    return this.chosen[list].includes(name);
  }

  tick(list: FacetList, name: string, on: boolean): void {
    this.chosen[list] = [...this.chosen[list].filter((other) => other !== name), ...(on ? [name] : [])];
    this.callListingScreen();
  }

  /** Goods of the last 90 and of the last 30 days exclude one another. */
  tickStock(name: string, on: boolean): void {
    const rival = name === 'Last 90 days' ? 'Last 30 days' : name === 'Last 30 days' ? 'Last 90 days' : undefined;
    this.chosen.stock = [
      ...this.chosen.stock.filter((other) => other !== name && !(on && other === rival)),
      ...(on ? [name] : []),
    ];
    this.callListingScreen();
  }

  scrollchange(): void {
    this.selectedRange = settled(this.selectedRange);
    if (this.store.is('Pelvandy')) this.chosen.price = partsOf(this.selectedRange);
    this.callListingScreen();
  }

  /** Picks the category at the end of the path that leads to it from the first level. */
  pick(path: readonly string[]): void {
    const name = path.at(-1) ?? '';
    if (!this.layout.tree?.allOpen) {
      this.bus.updateAdminFormEvent({ name: 'categoryName', value: name });
      void this.loadCategories();
    }
    this.active = name;
    this.openPath = [...path];
    this.chosen.category = [name];
    if (this.store.is(...pickAlone)) this.open({ category: name });
    else if (this.store.is('Kestrune')) this.open({ category: name, brand: this.offered('brand') });
    else this.callListingScreen();
  }

  isChosen(name: string, level: number): boolean {
    return this.chosen.category[0] === name || (level === 1 && this.openPath[0] === name);
  }

  /** What lies open below a category of a tree that shows only the way to the chosen one. */
  openBelow(category: Category, level: number): Category[] {
    if (this.openPath[level - 1] !== category.name) return [];
    const known = level === 1 ? this.allCategories.find(({ name }) => name === category.name) : category;
    return known?.subcategories ?? [];
  }

  clearAll(): void {
    this.chosen.stock = [];
    this.selectedRange = { ...wholeRange };
    this.bus.updateAdminFormEvent('clearAll');
    for (const { heading, list } of this.layout.groups) {
      if (list === 'age') this.openGroups.delete(heading);
    }
    this.active = '';
    if (this.store.is('Quelmar')) void this.opener.openLatest();
    else if (this.store.is(...openAllWhenCleared)) this.open({});
  }

  private callListingScreen(): void {
    const { stock, category } = this.chosen;
    const lists = this.layout.groups.map(
      ({ list, shows }) => [list, shows ? this.chosen[list] : this.offered(list)] as const,
    );
    this.open({ ...Object.fromEntries(lists), stock, category });
  }

  /** A name that is no longer on offer cannot be unticked, so it does not travel on. */
  private offered(list: FacetList): string[] {
    return this.chosen[list].filter((name) => this.facets[list]?.some((entry) => entry.name === name));
  }

  private open(choice: ListingChoice): void {
    // An address that is open already brings no news of what is ticked.
    void this.opener.openListing(choice, 'filterPanel', { origin: this.origin }).then(() => this.restoreTicks());
  }

  /** Yarrowin's boxes choose one at a time and do not stay ticked. */
  private restoreTicks(): void {
    for (const { list, shows } of this.layout.groups) {
      if (!shows) this.chosen[list] = this.store.is('Yarrowin') ? [] : names(this.address?.[list]);
    }
  }

  private async loadCategories(): Promise<void> {
    try {
      const categories = await this.trees.of(this.categories.load({ outlet_id: null, sortfield: 'sort_order' }));
      if (!categories?.length) return;
      this.allCategories = categories;
      this.openTheWay();
    } catch (failure) {
      console.warn(reasonOf(failure), failure);
    }
  }

  /** Opens the tree down to the category of the address, unless the customer has come there by another way. */
  private openTheWay(): void {
    const name = this.chosen.category[0];
    if (!name) this.openPath = [];
    else if (this.openPath.at(-1) !== name) this.openPath = wayTo(name, this.allCategories) ?? [];
  }
}

function names(value: string | string[] | undefined): string[] {
  return String(value ?? '')
    .split(',')
    .filter(Boolean);
}

function wayTo(name: string, categories: readonly Category[]): string[] | undefined {
  for (const category of categories) {
    if (category.name === name) return [name];
    const way = wayTo(name, category.subcategories ?? []);
    if (way) return [category.name, ...way];
  }
  return undefined;
}
