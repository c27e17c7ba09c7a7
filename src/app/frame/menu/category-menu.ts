import { Injectable, inject, signal } from '@angular/core';
import { Store } from '../../core/shop/store';
import { EntryKind, MenuEntry, MenuItems } from './menu-items';
import { ChoiceKind, menuLayout } from './menu-layouts';
import { MenuNavigation } from './menu-navigation';

/** They open pages of the shop; the others open a listing or a plain URL. */
const pageKinds: readonly EntryKind[] = ['link', 'noChild', 'subChild', 'nextSubChild'];

/** One drawn menu: what its rows do and whether its panel is open. */
@Injectable()
export class CategoryMenu {
  private readonly items = inject(MenuItems);
  private readonly navigation = inject(MenuNavigation);
  private readonly store = inject(Store);

  readonly layout = menuLayout(this.store.title);
  /** The panel of narrow screens. */
  readonly mainMenuToggle = signal(false);

  /** An entry for a page that the shop lacks is only drawn above a list. */
  shows(entry: MenuEntry, top?: MenuEntry): boolean {
    const { type = 'sub', path, link } = entry;
    if (this.layout?.without?.includes(type)) return false;
    const page = pageKinds.includes(type) && (path || link);
    return !page || this.navigation.leads(page) || this.hasList(entry, top);
  }

  hasList(entry: MenuEntry, top?: MenuEntry): boolean {
    if (top && this.layout?.twoLevels) return false;
    return !!this.layout?.lists && this.items.children(entry).length > 0;
  }

  /** `top` is the entry under which the chosen row hangs. */
  choose(entry: MenuEntry, top?: MenuEntry): void {
    const kind = top ? this.chooseBelow(entry, top) : this.chooseTop(entry);
    if (this.layout?.closesAfter.includes(kind)) this.mainMenuToggle.set(false);
  }

  private chooseTop(entry: MenuEntry): ChoiceKind {
    if (entry.type === 'link') {
      void this.navigation.openLink(entry.link, entry.param);
      return 'page';
    }
    if (entry.type === 'noChild') {
      void this.navigation.nosubCategory(this.store.is('Belquist') ? entry.path : entry.link);
      return 'page';
    }
    if (this.store.is('Yestrum') && entry.title === 'GALLERY') void this.navigation.toggleGallery();
    else void this.navigation.toggletMainActive(entry);
    return 'listing';
  }

  /** A row that names no page stands for the category that is called like it. */
  private chooseBelow(entry: MenuEntry, top: MenuEntry): ChoiceKind {
    const page = entry.path || entry.link;
    if (this.layout?.twoLevels || !entry.type || entry.type === 'sub')
      void this.navigation.toggletNavActive(entry, top.link);
    else if (page) void this.navigation.openLink(page, entry.param);
    else void this.navigation.categoryListing(entry.title);
    return 'category';
  }
}
