import { Injectable, inject, signal } from '@angular/core';
import { CategoryLoader } from '../../../catalogue/category-loader';
import { ProductListingService } from '../../../core/messages/event-buses';
import { reasonOf } from '../../../core/requests/failure.service';
import { Latest } from '../../../core/requests/latest';
import { FacetEntry } from '../../../core/records/records';
import { ListingList } from '../../../catalogue/listing-lists';
import { ListingChoice, ListingOpener } from '../../../catalogue/listing-opener';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { CombinedTerms, ListingOrigin } from '../load/combined-terms';
import { FacetList, FacetLists } from '../load/facet-lists';
import { filterLayout } from './filter-layout';
import { partsOf, rangeOf, settled, wholeRange } from './price-range';

/** A category as the catalogue or a facet names it. */
export interface Category {
  readonly name: string;
  readonly image?: string;
  readonly subcategories?: readonly Category[];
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

type Chosen = Readonly<Partial<Record<ListingList, readonly string[]>>>;

/**
 * What there is to choose from, and what the customer has chosen. Every choice opens a new URL at once; the URL then
 * says what is ticked, until everything is cleared.
 */
@Injectable()
export class ProductFilter {
  private readonly bus = inject(ProductListingService);
  private readonly categories = inject(CategoryLoader);
  private readonly opener = inject(ListingOpener);
  private readonly store = inject(Store);

  readonly layout = filterLayout(this.store.title);
  /** Clearing opens a URL without choices; in the other shops the URL stays, and the listing loads anew. */
  readonly opensWhenCleared = this.store.is('Quelmar', ...openAllWhenCleared);

  /** The customer finds a brand that was searched for among the boxes, ticked. */
  readonly offersBrands = this.layout.groups.some(({ list }) => list === 'brand') && !this.store.has('memberDirectory');

  /** From the listing's replies. */
  readonly facets = signal<FacetLists>({});
  /** The category that the URL names. Before one is picked or everything is cleared it names none. */
  readonly active = signal('dontcheck');
  readonly selectedRange = signal(wholeRange);
  /** What the choices narrow. */
  readonly origin = signal<ListingOrigin>({});

  /** Headings of the open groups. */
  private readonly openGroups = signal<readonly string[]>([]);
  private readonly chosen = signal<Chosen>({});
  private readonly allCategories = signal<readonly Category[]>([]);
  /** Names from the first level down to the category that lies open. */
  private readonly openPath = signal<readonly string[]>([]);
  private readonly trees = new Latest();
  private hasRead = false;

  constructor() {
    void this.loadCategories(1);
  }

  /** Takes over what a combined URL says; any other URL chooses nothing. */
  read(terms: CombinedTerms): void {
    // Yarrowin's boxes choose one at a time and do not stay ticked.
    const groups = this.store.is('Yarrowin') ? [] : this.layout.groups;
    this.chosen.set({
      ...Object.fromEntries(groups.map(({ list }) => [list, names(terms[list])])),
      stock: names(terms.stock),
      category: terms.category ? [String(terms.category)] : [],
    });
    const [category = ''] = this.chosenIn('category');
    this.active.update((active) => (active === 'dontcheck' && !category ? active : category));
    // SorrelbyStore's range is not part of the URL, and its handles stay where they were put.
    if (!this.store.is('SorrelbyStore')) this.selectedRange.set(rangeOf(this.chosenIn('price')));
    this.openTheWay();
    if (this.hasRead) return;
    this.hasRead = true;
    // after a reload the customer finds the ticks where they were
    for (const { heading, list, open } of this.layout.groups) {
      this.setOpen(heading, !!open || this.chosenIn(list).length > 0);
    }
  }

  /** After a search for a category's name, which may have found other things of that name only. */
  keepCategoryOf({ category = [] }: FacetLists): void {
    const [name] = this.chosenIn('category');
    if (!name || wayTo(name, category)) return;
    this.choose('category', []);
    this.active.set('');
  }

  /** What a group offers. What is chosen stays there when the goods shown have none of it, or nobody could take it back. */
  choices(list: FacetList): readonly FacetEntry[] {
    const offered = this.facets()[list] ?? [];
    if (list === 'category') return offered;
    const others = this.chosenIn(list).filter((name) => !offered.some((entry) => entry.name === name));
    return others.length ? [...offered, ...others.map((name) => ({ name }))] : offered;
  }

  isOpen(heading: string): boolean {
    return this.openGroups().includes(heading);
  }

  setOpen(heading: string, open: boolean): void {
    this.openGroups.update((headings) => switched(headings, heading, open));
  }

  isTicked(list: ListingList, name: string): boolean {
    return this.chosenIn(list).includes(name);
  }

  tick(list: FacetList, name: string, on: boolean): void {
    this.choose(list, switched(this.chosenIn(list), name, on));
    this.callListingScreen();
  }

  /** Goods of the last 90 and of the last 30 days exclude one another. */
  tickStock(name: string, on: boolean): void {
    const rival = name === 'Last 90 days' ? 'Last 30 days' : name === 'Last 30 days' ? 'Last 90 days' : undefined;
    const others = this.chosenIn('stock').filter((other) => !on || other !== rival);
    this.choose('stock', switched(others, name, on));
    this.callListingScreen();
  }

  /** A price handle has been let go. */
  scrollchange(): void {
    this.selectedRange.update(settled);
    if (this.store.is('Pelvandy')) this.choose('price', partsOf(this.selectedRange()));
    this.callListingScreen();
  }

  /** Picks the category at the end of the path that leads to it from the first level. */
  pick(path: readonly string[]): void {
    const name = path.at(-1) ?? '';
    if (!this.layout.tree?.allOpen) {
      this.bus.updateAdminFormEvent({ name: 'categoryName', value: name });
      void this.loadCategories(-1);
    }
    this.openPath.set(path);
    this.choose('category', [name]);
    if (this.store.is(...pickAlone)) this.open({ category: name });
    else if (this.store.is('Kestrune')) this.open({ category: name, brand: this.chosenIn('brand') });
    else this.callListingScreen();
  }

  /** Where only the way to the chosen category lies open, the start of that way is marked with it. */
  isChosen(name: string, level: number): boolean {
    if (this.isTicked('category', name)) return true;
    return level === 1 && !this.layout.tree?.allOpen && this.openPath()[0] === name;
  }

  /** What lies open below a category of a tree that shows only the way to the chosen one. */
  openBelow(category: Category, level: number): readonly Category[] {
    if (this.openPath()[level - 1] !== category.name) return [];
    const known = level === 1 ? this.allCategories().find(({ name }) => name === category.name) : category;
    return known?.subcategories ?? [];
  }

  clearAll(): void {
    this.read({});
    this.bus.updateAdminFormEvent('clearAll');
    for (const { heading, list } of this.layout.groups) {
      if (list === 'age') this.setOpen(heading, false);
    }
    this.active.set('');
    if (this.store.is('Quelmar')) void this.opener.openLatest();
    else if (this.store.is(...openAllWhenCleared)) this.open({});
  }

  private chosenIn(list: ListingList): readonly string[] {
    const chosen = this.chosen()[list] ?? [];
    return list === 'category' || list === 'stock' ? chosen : wholeNames(chosen, this.facets()[list] ?? []);
  }

  private choose(list: ListingList, chosen: readonly string[]): void {
    this.chosen.update((others) => ({ ...others, [list]: chosen }));
  }

  private callListingScreen(): void {
    const lists = this.layout.groups.map(({ list }) => [list, this.chosenIn(list)] as const);
    this.open({ ...Object.fromEntries(lists), stock: this.chosenIn('stock'), category: this.chosenIn('category') });
  }

  private open(choice: ListingChoice): void {
    void this.opener.openListing(choice, 'filterPanel', { origin: this.origin() });
  }

  private async loadCategories(sortorder: 1 | -1): Promise<void> {
    try {
      const categories = await this.trees.of(
        this.categories.load({ outlet_id: null, sortfield: 'sort_order', sortorder }),
      );
      if (!categories?.length) return;
      this.allCategories.set(categories);
      this.openTheWay();
    } catch (failure) {
      console.warn(reasonOf(failure), failure);
    }
  }

  /** Opens the tree down to the chosen category, unless the customer has come there by another way. */
  private openTheWay(): void {
    const [name] = this.chosenIn('category');
    if (!name) this.openPath.set([]);
    else if (this.openPath().at(-1) !== name) this.openPath.set(wayTo(name, this.allCategories()) ?? []);
  }
}

/** The list with the name at its end, or without it. */
function switched(list: readonly string[], name: string, on: boolean): string[] {
  return [...list.filter((other) => other !== name), ...(on ? [name] : [])];
}

function names(value: string | readonly string[] | undefined): string[] {
  return String(value ?? '')
    .split(',')
    .filter(Boolean);
}

/** The URL joins names by commas. A name on offer that has one of its own is put together again. */
function wholeNames(parts: readonly string[], offered: readonly FacetEntry[]): readonly string[] {
  const whole: string[] = [];
  let others = `,${parts.join()},`;
  for (const { name } of offered) {
    if (!name.includes(',') || !others.includes(`,${name},`)) continue;
    others = others.replace(`,${name},`, ',');
    whole.push(name);
  }
  return whole.length ? [...whole, ...names(others)] : parts;
}

function wayTo(name: string, categories: readonly Category[]): string[] | undefined {
  for (const category of categories) {
    if (category.name === name) return [name];
    const way = wayTo(name, category.subcategories ?? []);
    if (way) return [category.name, ...way];
  }
  return undefined;
}
