import { Injectable, inject } from '@angular/core';
import { Params, Router } from '@angular/router';
import { ProductListingService } from '../../core/messages/event-buses';
import { ListingOpener } from '../../catalogue/listing-opener';
import { ShopPages } from '../../core/navigation/shop-pages';
import { LocalService } from '../../core/storage/local.service';
import { Store } from '../../core/shop/store';
import { GuestGateService } from '../../customer/guest-gate.service';
import { SectionScroll } from '../../ui/section-scroll';
import { MenuEntry, MenuItems } from './menu-items';

/** Kestrune's brands, which its menu names by URL. */
const brands: Record<string, string> = {
  '/Kestrune': 'Kestrune',
  '/Yorrik Labs': 'Yorrik Labs',
  '/Faltrin Cosmetics': 'Faltrin Cosmetics',
};
const kestrunePages = ['/contact-us', '/about-us', '/investor', '/doct_talk', '/'];
const quirrelMenus = ['/menu', '/batter'];

/** Where the rows of the category menu lead, shop by shop. */
@Injectable({ providedIn: 'root' })
export class MenuNavigation {
  private readonly gate = inject(GuestGateService);
  private readonly items = inject(MenuItems);
  private readonly listing = inject(ListingOpener);
  private readonly pages = inject(ShopPages);
  private readonly products = inject(ProductListingService);
  private readonly router = inject(Router);
  private readonly scroll = inject(SectionScroll);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  /** A listing entry of the top row. One that no category is named after, such as "Products", stands for all of them. */
  async toggletMainActive(entry: MenuEntry): Promise<void> {
    if (!this.gate.mayPass()) return;
    const category = this.items.categoryCalled(entry.title ?? '');
    if (this.store.is('Elstoven', 'Salvinth', 'Yarrowin', 'Yestrum')) {
      this.storage.set('is_clear_data', 'true');
      this.products.updateAdminFormEvent('clearAll');
      this.storage.set('allProducts', category ? 'notall' : 'all');
    } else if (!this.store.has('customersOnly') && !this.store.is('Trelmont', 'Dristafel', 'Umbrel')) {
      this.items.toggle(entry);
      if (category) return void (await this.listing.openCategory(category));
    }
    await this.listing.openListing(category ? { category } : {});
  }

  /** A category in the list of an entry. */
  async toggletNavActive(child: MenuEntry, parentLink = ''): Promise<void> {
    const name = child.name ?? child.title ?? '';
    this.items.toggle(child);
    if (!this.gate.mayPass()) return;
    if (this.store.is('Elstoven', 'Salvinth', 'Yarrowin', 'Trelmont', 'Dristafel', 'Vindrakol')) {
      await this.listing.openListing({ category: name });
    } else if (this.store.is('Quirrel')) {
      const queryParams = { terms: [name, 'Category'], menutype: parentLink, type: 'searchresults' };
      await this.router.navigate(['/product-listing'], { queryParams });
    } else if (this.store.is('Zorvik')) {
      await this.listing.openSearch(name, 'Category', '/product');
    } else {
      await this.listing.openCategory(name);
    }
  }

  /** Whether the shop opens anything for a link. */
  leads(link: string): boolean {
    if (this.store.is('Quirrel') && quirrelMenus.includes(link)) return true;
    if (this.store.is('Kestrune')) {
      if (brands[link]) return true;
      if (link !== '/productListing' && !kestrunePages.includes(link)) return false;
    }
    return this.pages.has(link);
  }

  async openLink(link = '', param?: Params): Promise<void> {
    if (this.store.is('Kestrune')) return this.openKestruneLink(link);
    if (this.store.is('Quirrel') && quirrelMenus.includes(link)) {
      await this.router.navigate(['/product-listing'], { queryParams: { menutype: link } });
    } else if (this.store.is('Trelmont', 'Dristafel', 'Umbrel') && link === '/productListing') {
      this.storage.set('allProducts', 'all');
      await this.listing.openListing();
    } else {
      const opened = this.open(link, param);
      if (this.store.is('Elstoven')) window.scrollTo(0, 0);
      await opened;
    }
  }

  async nosubCategory(url = ''): Promise<void> {
    if (!this.store.is('Belquist')) await this.passHome();
    else if (url === 'productListing') return void (await this.listing.openLatest());
    await this.open(url);
  }

  async categoryListing(title = ''): Promise<void> {
    await this.listing.openSearch(title, 'Category');
  }

  /** The gallery is a section of the home page. */
  async toggleGallery(): Promise<void> {
    const opened = await this.router.navigate(['/'], {
      queryParams: { type: 'gallery_sec' },
      // for the same URL a second time it would say that nothing was opened
      onSameUrlNavigation: 'reload',
      // else the router scrolls to the top after this
      scroll: 'manual',
    });
    if (opened) this.scroll.to(() => document.getElementById('gallery_sec'), { focus: 'h2' });
  }

  private async openKestruneLink(link: string): Promise<void> {
    const brand = brands[link];
    const isPage = kestrunePages.includes(link);
    if (!brand && !isPage && link !== '/productListing') return;
    await this.passHome();
    if (isPage) await this.open(link);
    else await this.listing.openListing(brand ? { brand } : {});
  }

  /** The home page on the way to another one, which is so created anew. Back does not stop there. */
  private passHome(): Promise<boolean> {
    return this.router.navigateByUrl('/', { skipLocationChange: true });
  }

  private open(url: string, queryParams?: Params): Promise<boolean> {
    return this.router.navigate(['/' + url.replace(/^\//, '')], { queryParams });
  }
}
