/*
 * Carries out what the header's boxes ask for. A chosen suggestion is searched for by the opener,
 * which picks the page from the hits; typed text goes straight to the result listing, except in
 * shops for customers only, where it takes the same way as a suggestion. Both ways close the
 * suggestions before the new page opens.
 */
import { Injectable, inject } from '@angular/core';
import { HeaderService } from '../../core/messages/event-buses';
import { HeaderPanels } from '../../core/messages/header-panels';
import { ListingOpener } from '../../catalogue/listing-opener';
import { LocalService } from '../../core/storage/local.service';
import { Store } from '../../core/shop/store';
import { GuestGateService } from '../../customer/guest-gate.service';
import { SearchOpener } from './search-opener';
import { SearchSuggestion } from './search-suggestion';
import { Searcher } from './searcher';

/** The search text and its suggestions, shared by every search box of a header. */
@Injectable()
export class HeaderSearch extends Searcher {
  private readonly gate = inject(GuestGateService);
  private readonly listing = inject(ListingOpener);
  private readonly opener = inject(SearchOpener);
  private readonly panels = inject(HeaderPanels);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  constructor() {
    super(inject(HeaderService));
  }

  protected override outletSearched(): number {
    return this.opener.outletSearched();
  }

  async savePreList(suggestion: SearchSuggestion): Promise<void> {
    this.storage.remove('option1');
    this.storage.remove('option2');
    // Done before the gate is asked, so the list goes even when the customer may not search.
    this.closeSuggestions();
    if (!this.gate.mayPass()) return;
    this.panels.close('searchnav', 'myfruits');
    this.search_term.set(suggestion.name);
    this.searching.set(true);
    const opened = await this.searches.of(this.opener.sendProductDetails(suggestion));
    // A newer search has overtaken this one and now owns the searching flag, so it must stay set.
    if (opened === undefined) return;
    this.searching.set(false);
    // After a failure the text stays for another try, and so does a text typed in the meantime.
    if (opened && this.search_term() === suggestion.name) this.closePrelist();
  }

  async savePreList1(): Promise<void> {
    const name = this.wanted();
    if (this.store.has('customersOnly')) {
      if (this.gate.mayPass() && name) await this.savePreList({ name, type: '' });
    } else if (name) {
      this.panels.close('searchnav');
      this.closePrelist();
      await this.listing.openSearch(name, '', this.store.is('Zorvik', 'Ostrevy') ? '/product' : '/productListing');
    }
  }
}
