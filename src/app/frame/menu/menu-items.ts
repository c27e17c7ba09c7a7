import { Injectable, inject } from '@angular/core';
import { Params } from '@angular/router';
import { CategoryRecord } from '../../core/requests/records';
import { Store } from '../../core/shop/store';

/** What a row is: a page, a listing, a plain address, or a page without a list of its own. */
export type EntryKind = 'link' | 'sub' | 'extLink' | 'extTabLink' | 'nosub' | 'noChild' | 'subChild' | 'nextSubChild';

export interface MenuEntry {
  title?: string;
  /** Categories have a name instead of a title. */
  name?: string;
  type?: EntryKind;
  link?: string;
  param?: Params;
  path?: string;
  children?: MenuEntry[] | null;
  /** Shows its groups side by side on wide screens. */
  megaMenu?: boolean;
  badge?: boolean;
  badgeText?: string;
  /** Its list is open. */
  active?: boolean;
}

/** A line of goods that the footer names. */
export interface ProductLine {
  name: string;
  link: string;
}

interface MenuData {
  entries: MenuEntry[];
  productLines: ProductLine[];
}

/** The menu of every shop whose settings bring none. */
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
  private categories: CategoryRecord[] = [];

  readonly entries: MenuEntry[];
  readonly productLines: ProductLine[];

  constructor() {
    const { entries = usual.entries, productLines = usual.productLines } = this.store.texts('menu');
    this.entries = structuredClone(entries);
    this.productLines = productLines;
  }

  /** Hangs the shop's categories under the entries that they belong to. */
  attach(categories: CategoryRecord[]): void {
    this.categories = categories;
    if (this.store.is('Belquist')) return this.give('Categories', categoryGroups(categories));
    if (this.store.is('Quirrel')) {
      const isBatter = ({ name }: CategoryRecord) => /batter/i.test(name);
      this.give('Menu', namesOf(categories.filter((category) => !isBatter(category))));
      return this.give('Batter', namesOf(categories.filter(isBatter)));
    }
    for (const { name, subcategories } of categories) {
      for (const entry of this.entries) {
        if (entry.title?.toLowerCase() === name.toLowerCase()) entry.children = subcategories && namesOf(subcategories);
      }
    }
  }

  /** The category that is called so, whatever the case of its letters. */
  categoryCalled(title: string): string | undefined {
    return this.categories.find(({ name }) => name.toLowerCase() === title.toLowerCase())?.name;
  }

  closeLists(entries: MenuEntry[] = this.entries): void {
    for (const entry of entries) {
      entry.active = false;
      if (entry.children) this.closeLists(entry.children);
    }
  }

  private give(title: string, children: MenuEntry[]): void {
    for (const entry of this.entries) if (entry.title === title) entry.children = children;
  }
}

function namesOf(categories: readonly CategoryRecord[]): MenuEntry[] {
  return categories.map(({ name }) => ({ name }));
}

/** Five categories a group: the first heads it, the others stand below. */
function categoryGroups(categories: CategoryRecord[]): MenuEntry[] {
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
