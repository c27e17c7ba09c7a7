import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { HeaderService } from '../../core/messages/event-buses';
import { HeaderPanels } from '../../core/messages/header-panels';
import { Latest } from '../../core/requests/latest';
import { ListingOpener } from '../../catalogue/listing-opener';
import { LocalService } from '../../core/storage/local.service';
import { OutletService } from '../../catalogue/outlet';
import { Store } from '../../core/shop/store';
import { GuestGateService } from '../../customer/guest-gate.service';
import { SearchOpener, SearchSuggestion } from './search-opener';

/** The search text and its suggestions, shared by every search box of a header. */
@Injectable()
export class HeaderSearch {
  private readonly app = inject(AppService);
  private readonly gate = inject(GuestGateService);
  private readonly listing = inject(ListingOpener);
  private readonly opener = inject(SearchOpener);
  private readonly outlet = inject(OutletService);
  private readonly panels = inject(HeaderPanels);
  private readonly router = inject(Router);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly replies = new Latest();
  private readonly searches = new Latest();
  /** The text that the suggestions belong to. */
  private suggestedFor = '';
  /** The navigation that was under way at the last key press. */
  private typedDuring?: number;

  search_term = '';
  preList: SearchSuggestion[] = [];
  preListFailed = false;
  searching = false;

  constructor() {
    inject(HeaderService)
      .currentData.pipe(takeUntilDestroyed())
      .subscribe((notice) => {
        if (notice === 'clearSearchTerm' && !this.typedAhead) this.closePrelist();
      });
  }

  /** A page that opens late must not take away what has been typed since it was asked for. */
  private get typedAhead(): boolean {
    const opening = this.router.currentNavigation()?.id;
    return opening !== undefined && opening === this.typedDuring;
  }

  async getPreList(): Promise<void> {
    const search = this.search_term;
    this.typedDuring = this.router.currentNavigation()?.id;
    if (search.length < 2) return this.closeSuggestions();
    const body = {
      ...this.app.envelope({ extras: { find: { search } } }),
      user_id: null,
      outlet_id: this.outlet.outletInEffect(this.store.is('Salvinth') ? 1 : 0),
    };
    try {
      const reply = await this.replies.of(
        this.app.postApiCall<SearchSuggestion[]>(body, this.store.endpoints.GET_PRELIST),
      );
      if (!reply) return;
      this.preList = reply.result?.data ?? [];
      this.suggestedFor = search;
      this.preListFailed = reply.success === 0 && !reply.result?.data;
    } catch {
      this.preListFailed = true;
    }
  }

  closePrelist(): void {
    this.search_term = '';
    this.closeSuggestions();
  }

  /** Keeps the text; replies that are still on their way open nothing again. */
  closeSuggestions(): void {
    this.replies.void();
    this.preList = [];
    this.preListFailed = false;
  }

  async savePreList(suggestion: SearchSuggestion): Promise<void> {
    this.storage.remove('option1');
    this.storage.remove('option2');
    this.closeSuggestions();
    if (!this.gate.mayPass()) return;
    this.panels.close('searchnav', 'myfruits');
    this.search_term = suggestion.name;
    this.searching = true;
    const opened = await this.searches.of(this.opener.sendProductDetails(suggestion));
    if (opened === undefined) return;
    this.searching = false;
    if (opened && this.search_term === suggestion.name) this.closePrelist();
  }

  /** The search button and Enter. */
  async savePreList1(): Promise<void> {
    const name = this.search_term.trim();
    if (this.store.is('Vospery', 'Vindrakol')) {
      if (this.gate.mayPass() && name) await this.savePreList({ name, type: '' });
    } else if (this.preList.length && this.suggestedFor === this.search_term) {
      await this.savePreList(this.preList[0]);
    } else if (name) {
      this.panels.close('searchnav');
      this.closePrelist();
      await this.listing.openSearch(name, '', this.store.is('Zorvik', 'Ostrevy') ? '/product' : '/productListing');
    }
  }
}
