/*
 * Turns a press in the header's menus into a listing, either of one category by its name or of a
 * fixed choice. Only the category path asks the guest gate and stores a marker for some shops; the
 * other closes the side panel and passes its choice straight on.
 */
import { Injectable, inject } from '@angular/core';
import { HeaderPanels } from '../../core/messages/header-panels';
import { ListingChoice, ListingOpener } from '../../catalogue/listing-opener';
import { LocalService } from '../../core/storage/local.service';
import { CategoryRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { GuestGateService } from '../../customer/guest-gate.service';
import { HeaderSearch } from '../search/header-search';

/** From the header's menus into the listing. */
@Injectable()
export class HeaderNavigation {
  private readonly gate = inject(GuestGateService);
  private readonly listing = inject(ListingOpener);
  private readonly panels = inject(HeaderPanels);
  private readonly search = inject(HeaderSearch);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  /** A category of the drop-down beside the search box. */
  async navigateToList({ name }: CategoryRecord): Promise<void> {
    this.search.closePrelist();
    // When the gate says no, the prelist is already closed, but nothing has been stored and no
    // listing opens.
    if (!this.gate.mayPass()) return;
    // Stored before the listing opens, so whatever reads 'allProducts' from then on finds the new
    // value.
    if (this.store.is('Trelmont', 'Dristafel', 'Yestrum', 'Dunmerrow', 'Harrowind'))
      this.storage.set('allProducts', 'notall');
    await this.listing.openListing({ category: name }, 'header');
  }

  /** All products, or those of a fixed choice. */
  async productsList(choice: ListingChoice = {}): Promise<void> {
    this.panels.close('mySidenav');
    await this.listing.openListing(choice);
  }
}
