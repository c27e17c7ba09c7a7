import { Injectable, inject, signal } from '@angular/core';
import { Params } from '@angular/router';
import { CategoryRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';

/** What a row is: a page, a listing, a plain URL, or a page without a list of its own. */
export type EntryKind = 'link' | 'sub' | 'extLink' | 'extTabLink' | 'nosub' | 'noChild' | 'subChild' | 'nextSubChild';

export interface MenuEntry {
  readonly title?: string;
  /** Categories have a name instead of a title. */
  readonly name?: string;
  readonly type?: EntryKind;
  readonly link?: string;
  readonly param?: Params;
  readonly path?: string;
  readonly children?: readonly MenuEntry[] | null;
  /** Shows its groups side by side on wide screens. */
  readonly megaMenu?: boolean;
  readonly badge?: boolean;
  readonly badgeText?: string;
}

/** A line of goods that the footer names. */
export interface ProductLine {
  readonly name: string;
  readonly link: string;
}

interface MenuData {
  readonly entries: readonly MenuEntry[];
  readonly productLines: readonly ProductLine[];
}

/** The menu of every shop whose settings have none. */
const usual: MenuData = {
  entries: [
    { title: 'Home', type: 'link', link: '/', param: {} },
    { title: 'Products', type: 'sub', link: 'productListing' },
    { title: 'About Us', type: 'link', link: '/about-us' },
    { title: 'Contact us', type: 'link', link: '/contact-us', param: {} },
    { title: 'FAQ', type: 'link', link: '/FAQs' },
    { title: 'BLOG', type: 'link', link: '/blogs' },
    { title: 'Shipping & Delivery', type: 'link', link: '/shipping-and-delivery' },
  ],
  productLines: [
    { name: 'Caricatures', link: 'CARICATURES' },
    { name: 'Crystals & Glasses', link: 'CRYSTALS & GLASSES' },
    { name: 'Cushion Pillow', link: 'CUSHION PILLOW' },
    { name: 'Key Chains', link: 'KEY CHAINS' },
  ],
};

const groupLength = 5;

/** The shop's menu. One for the whole app: what a category load has attached stays for menus that are created later. */
@Injectable({ providedIn: 'root' })
export class MenuItems implements MenuData {
  private readonly store = inject(Store);
  private readonly data = this.store.texts('menu');
  private readonly attached = signal<ReadonlyMap<MenuEntry, readonly MenuEntry[]>>(new Map());
  private readonly opened = signal<readonly MenuEntry[]>([]);
  private categories: readonly CategoryRecord[] = [];
  private outlet?: number;

  readonly entries: readonly MenuEntry[] = this.data.entries ?? usual.entries;
  readonly productLines: readonly ProductLine[] = this.data.productLines ?? usual.productLines;

  /** Puts an outlet's categories under the menu entries that they belong to, and removes those of another outlet. */
  attach(categories: readonly CategoryRecord[], outlet = 0): void {
    // its entries are fixed, whatever its categories are called
    if (this.store.is('Yestrum')) return;
    const attached = new Map(outlet === this.outlet ? this.attached() : []);
    for (const entry of this.entries) {
      const children = this.listFor(entry.title ?? '', categories);
      if (children) attached.set(entry, children);
    }
    this.categories = categories;
    this.outlet = outlet;
    this.attached.set(attached);
  }

  children(entry: MenuEntry): readonly MenuEntry[] {
    return this.attached().get(entry) ?? entry.children ?? [];
  }

  /** The category that is called so, whatever the case of its letters. */
  categoryCalled(title: string): string | undefined {
    return calledSo(title, this.categories).at(0)?.name;
  }

  /** Whether its list is open. */
  active(entry: MenuEntry): boolean {
    return this.opened().includes(entry);
  }

  /** Without `active` it opens a closed list and closes an open one. */
  toggle(entry: MenuEntry, active = !this.active(entry)): void {
    this.opened.update((opened) => [...opened.filter((other) => other !== entry), ...(active ? [entry] : [])]);
  }

  closeLists(): void {
    if (this.opened().length) this.opened.set([]);
  }

  /** `undefined` for an entry that has nothing to do with these categories. */
  private listFor(title: string, categories: readonly CategoryRecord[]): MenuEntry[] | undefined {
    if (this.store.is('Belquist')) return title === 'Categories' ? categoryGroups(categories) : undefined;
    if (this.store.is('Quirrel')) {
      if (title !== 'Menu' && title !== 'Batter') return undefined;
      return namesOf(categories.filter(({ name }) => /batter/i.test(name) === (title === 'Batter')));
    }
    const category = calledSo(title, categories).at(-1);
    return category && namesOf(category.subcategories ?? []);
  }
}

function calledSo(title: string, categories: readonly CategoryRecord[]): CategoryRecord[] {
  return categories.filter(({ name }) => name.toLowerCase() === title.toLowerCase());
}

function namesOf(categories: readonly CategoryRecord[]): MenuEntry[] {
  return categories.map(({ name }) => ({ name }));
}

/** Five categories a group: the first heads it, the others stand below. */
function categoryGroups(categories: readonly CategoryRecord[]): MenuEntry[] {
  const groups: MenuEntry[] = [];
  for (let start = 0; start < categories.length; start += groupLength) {
    const [first, ...others] = categories.slice(start, start + groupLength);
    groups.push({
      title: first.name,
      type: 'sub',
      children: others.map(({ name }) => ({ path: '', title: name, type: 'link' })),
    });
  }
  return groups;
}
