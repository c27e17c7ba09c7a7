/*
 * Keeps the data of the footer in signals and carries out what its entries do. Three independent
 * loaders fill the signals; if one fails, its signal keeps its value and the rest of the footer
 * can still be drawn. An entry clears the search term, asks the guest gate, and if it may pass
 * scrolls to the top and opens a listing.
 */
import { Injectable, inject, signal } from '@angular/core';
import { CategoryLoader } from '../../../catalogue/category-loader';
import { HeaderService } from '../../../core/messages/event-buses';
import { Latest } from '../../../core/requests/latest';
import { ListingOpener } from '../../../catalogue/listing-opener';
import { LocalService } from '../../../core/storage/local.service';
import { OutletService } from '../../../catalogue/outlet';
import { OutletLoader, OutletRecord } from '../../../catalogue/outlet-loader';
import { Store } from '../../../core/shop/store';
import { StoreGalleryLoader } from '../../../catalogue/store-gallery';
import { GuestGateService } from '../../../customer/guest-gate.service';
import { footerWords } from '../sections/footer-words';

/** What the latest-products footer shows and what its entries do. */
@Injectable()
export class LatestProductsFooter {
  private readonly categories = inject(CategoryLoader);
  private readonly gallery = inject(StoreGalleryLoader);
  private readonly gate = inject(GuestGateService);
  private readonly header = inject(HeaderService);
  private readonly listing = inject(ListingOpener);
  /**
   * Shared by all calls of `getOutletData` on this instance; with one per call, an older reply
   * could overwrite a newer one.
   */
  private readonly newestOutlet = new Latest();
  private readonly outlet = inject(OutletService);
  private readonly outlets = inject(OutletLoader);
  private readonly storage = inject(LocalService);
  readonly store = inject(Store);

  /**
   * Field initialisers run from top to bottom, so `store` has to be declared above this line.
   */
  readonly words = footerWords(this.store);
  readonly onLineShopping = signal<string[]>([]);
  readonly social = signal<ReadonlyMap<string, string>>(new Map());
  /** The outlet whose goods the customer sees. */
  readonly address = signal<OutletRecord | undefined>(undefined);

  async getAllCategories(): Promise<void> {
    // Vospery gives no fallback and asks for sorted categories. The other shops fall back to
    // outlet 1 when none is in effect.
    const query = this.store.is('Vospery')
      ? { outlet_id: this.outlet.outletInEffect(), sortfield: 'sort_order' as const }
      : { outlet_id: this.outlet.outletInEffect(1) };
    try {
      // The signal is set after the reply has been accepted, so a refused one leaves the list as
      // it was.
      this.onLineShopping.set((await this.categories.load({ ...query, accept: 'success' })).map(({ name }) => name));
    } catch (failure) {
      console.warn('The footer has no categories', failure);
    }
  }

  async getSocialMediaDetails(): Promise<void> {
    try {
      this.social.set((await this.gallery.load()).social);
    } catch (failure) {
      console.warn('The footer has no social links', failure);
    }
  }

  async getOutletData(): Promise<void> {
    // No fallback here: a falsy id leads to the request for record 1, which names no outlet.
    const id = this.outlet.outletInEffect();
    try {
      const outlets = await this.newestOutlet.of(id ? this.outlets.load({ id }, id) : this.outlets.load({ id: 1 }));
      // An empty reply, or none because a newer request took over, keeps the address shown so far.
      if (outlets?.[0]) this.address.set(outlets[0]);
    } catch (failure) {
      this.outlets.tell(failure);
    }
  }

  /** Opens the products of a category. */
  navigateToProduct(category: string): void {
    // Runs before the gate is asked, so the search term is cleared even if the customer may not
    // pass.
    this.header.updateAdminFormEvent('clearSearchTerm');
    if (!this.gate.mayPass()) return;
    // These shops also get the filter in storage, written before the listing opens.
    if (this.store.is('Elstoven', 'Salvinth', 'Yarrowin')) {
      this.storage.set('is_category_filter', 'true');
      this.storage.set('category_filter_name', category);
    }
    this.windowscroll();
    void this.listing.openListing({ category });
  }

  /** "Know More": opens the latest products, in some shops all. */
  getLatestProducts(): void {
    this.header.updateAdminFormEvent('clearSearchTerm');
    if (!this.gate.mayPass()) return;
    this.windowscroll();
    void (this.store.is('Vospery', 'Vindrakol', 'Yarrowin') ? this.listing.openListing() : this.listing.openLatest());
  }

  private windowscroll(): void {
    window.scrollTo(0, 0);
  }
}
