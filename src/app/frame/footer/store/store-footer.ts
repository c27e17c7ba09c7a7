import { Injectable, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { HeaderService } from '../../../core/messages/event-buses';
import { openWebUrl } from '../../../core/navigation/safe-url';
import { ListingOpener } from '../../../catalogue/listing-opener';
import { LocalService } from '../../../core/storage/local.service';
import { OutletLoader, OutletRecord } from '../../../catalogue/outlet-loader';
import { Store } from '../../../core/shop/store';
import { StoreGallery, StoreGalleryLoader } from '../../../catalogue/store-gallery';
import { FooterSection } from '../sections/footer-section';
import { footerWords } from '../sections/footer-words';
import { MenuItems } from '../../menu/menu-items';
import { SearchOpener } from '../../search/search-opener';

/** One shop's footer, top to bottom. */
export type FooterRow = (footer: StoreFooter) => FooterSection[];

/** What the store footer shows and what its entries do. */
@Injectable()
export class StoreFooter {
  private readonly gallery = inject(StoreGalleryLoader);
  private readonly header = inject(HeaderService);
  private readonly listing = inject(ListingOpener);
  private readonly outlets = inject(OutletLoader);
  private readonly router = inject(Router);
  private readonly search = inject(SearchOpener);
  private readonly storage = inject(LocalService);
  readonly store = inject(Store);

  readonly words = footerWords(this.store);
  readonly onLineShopping = inject(MenuItems).productLines;
  readonly galleryRecord = signal<StoreGallery | undefined>(undefined);
  /** The shop's first outlet. */
  readonly footer1 = signal<OutletRecord | undefined>(undefined);

  /** Each load fills its own field, and the footer works without them. */
  load(): void {
    this.gallery.load().then(
      (gallery) => this.galleryRecord.set(gallery),
      (failure: unknown) => console.warn('The footer has no logo and no social links', failure),
    );
    this.outlets.load().then(
      ([outlet]) => this.footer1.set(outlet),
      (failure: unknown) => this.outlets.tell(failure),
    );
  }

  /** "Know More": opens the latest products, at Kestrune and Trelmont all. */
  getLatestProducts(): Promise<boolean> {
    this.leaveSearch();
    return this.store.is('Kestrune', 'Trelmont') ? this.listing.openListing() : this.listing.openLatest();
  }

  /** All products, or those of a category. */
  getProducts(category?: string): Promise<boolean> {
    this.scrollFunction();
    return this.listing.openListing({ category });
  }

  /** Opens a listing, despite its name: at Trelmont that of the category, elsewhere the same for every entry. */
  navigateToProduct(link: string): Promise<boolean> {
    this.leaveSearch();
    if (this.store.is('Trelmont')) return this.navigateToList(link.replace(/^\//, '').replace(' & ', ' and '));
    if (this.store.is('Zorvik')) return this.router.navigateByUrl('/product');
    return this.store.is('Umbrel') ? this.listing.openListing() : this.listing.openLatest();
  }

  navigateToList(category: string): Promise<boolean> {
    this.storage.set('allProducts', 'notall');
    return this.getProducts(category);
  }

  /** Opens the products of a brand, despite its name. */
  async navigateToCategory(brand: string): Promise<boolean> {
    await this.router.navigateByUrl('/');
    return this.listing.openListing({ brand });
  }

  sendProductDetails1(name: string): Promise<void> {
    return this.search.sendProductDetails1(name);
  }

  showOrder(): Promise<boolean> {
    window.scrollTo(0, 0);
    return this.router.navigate(['/my-orders'], { queryParams: { url: 'contact-us' } });
  }

  /** "Store Location". */
  openBranchLocation(): void {
    openWebUrl(this.words.contact.map);
  }

  scrollFunction(): void {
    window.scrollTo({ top: 0, behavior: 'smooth' });
  }

  private leaveSearch(): void {
    this.header.updateAdminFormEvent('clearSearchTerm');
    this.scrollFunction();
  }
}
