import { Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { HeaderService } from '../../core/messages/event-buses';
import { HeaderPanels } from '../../core/messages/header-panels';
import { Latest } from '../../core/requests/latest';
import { ListingOpener } from '../../catalogue/listing-opener';
import { LocalService } from '../../core/storage/local.service';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/requests/shapes';
import { Store } from '../../core/shop/store';
import { GuestGateService } from '../../customer/guest-gate.service';
import { SearchOpener } from './search-opener';
import { SearchSuggestion, suggestionShape } from './search-suggestion';
import { Searcher } from './searcher';

/** The search text and its suggestions, shared by every search box of a header. */
@Injectable()
export class HeaderSearch implements Searcher {
  private readonly gate = inject(GuestGateService);
  private readonly listing = inject(ListingOpener);
  private readonly opener = inject(SearchOpener);
  private readonly panels = inject(HeaderPanels);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly replies = new Latest();
  private readonly searches = new Latest();
  /** The text that the suggestions belong to. */
  private suggestedFor = '';
  /** The navigation that was under way at the last key press. */
  private typedDuring?: number;

  readonly search_term = signal('');
  readonly preList = signal<readonly SearchSuggestion[]>([]);
  readonly preListFailed = signal(false);
  readonly searching = signal(false);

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
    const search = this.search_term();
    this.typedDuring = this.router.currentNavigation()?.id;
    if (search.length < 2) return this.closeSuggestions();
    const answer = await this.services.ask(
      'GET_PRELIST',
      { find: { search }, user_id: null, outlet_id: this.opener.outletSearched() },
      { read: listOf(suggestionShape), accept: 'lenient', onFailure: 'quiet', latest: this.replies },
    );
    if (!answer) return;
    this.preListFailed.set(!answer.ok);
    if (!answer.ok) return;
    this.preList.set(answer.data);
    this.suggestedFor = search;
  }

  closePrelist(): void {
    this.search_term.set('');
    this.closeSuggestions();
  }

  /** Keeps the text; replies that are still on their way open nothing again. */
  closeSuggestions(): void {
    this.replies.void();
    this.preList.set([]);
    this.preListFailed.set(false);
  }

  async savePreList(suggestion: SearchSuggestion): Promise<void> {
    this.storage.remove('option1');
    this.storage.remove('option2');
    this.closeSuggestions();
    if (!this.gate.mayPass()) return;
    this.panels.close('searchnav', 'myfruits');
    this.search_term.set(suggestion.name);
    this.searching.set(true);
    const opened = await this.searches.of(this.opener.sendProductDetails(suggestion));
    if (opened === undefined) return;
    this.searching.set(false);
    if (opened && this.search_term() === suggestion.name) this.closePrelist();
  }

  /** The search button and Enter. */
  async savePreList1(): Promise<void> {
    const name = this.search_term().trim();
    if (this.store.has('customersOnly')) {
      if (this.gate.mayPass() && name) await this.savePreList({ name, type: '' });
    } else if (this.preList().length && this.suggestedFor === this.search_term()) {
      await this.savePreList(this.preList()[0]);
    } else if (name) {
      this.panels.close('searchnav');
      this.closePrelist();
      await this.listing.openSearch(name, '', this.store.is('Zorvik', 'Ostrevy') ? '/product' : '/productListing');
    }
  }
}
