import { computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { EventBus } from '../../core/messages/event-bus';
import { Latest } from '../../core/requests/latest';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { meantBy } from '../../core/typing/meant-by';
import { SearchSuggestion, suggestionShape } from './search-suggestion';

/**
 * What stands behind a search box: its text and its suggestions. The bar that holds the box provides one, with its own
 * rules for what is opened.
 */
export abstract class Searcher {
  protected readonly router = inject(Router);
  protected readonly services = inject(ServiceRequests);
  protected readonly replies = new Latest();
  protected readonly searches = new Latest();
  /** The text that the suggestions belong to. */
  private suggestedFor = '';
  /** The navigation that was under way at the last key press. */
  private typedDuring?: number;

  /** As it stands in the box. */
  readonly search_term = signal('');
  readonly wanted = computed(() => meantBy.text(this.search_term()));
  readonly preList = signal<readonly SearchSuggestion[]>([]);
  readonly preListFailed = signal(false);
  readonly searching = signal(false);

  constructor(notices: EventBus<string>) {
    notices.currentData.pipe(takeUntilDestroyed()).subscribe((notice) => {
      if (notice === 'clearSearchTerm' && !this.typedAhead) this.closePrelist();
    });
  }

  /** A suggestion was chosen. */
  abstract savePreList(suggestion: SearchSuggestion): Promise<void>;
  /** The search button and Enter. */
  abstract savePreList1(): Promise<void>;

  /** A page that opens late must not take away what has been typed since it was asked for. */
  private get typedAhead(): boolean {
    const opening = this.router.currentNavigation()?.id;
    return opening !== undefined && opening === this.typedDuring;
  }

  /** Loads the suggestions for the text that has just changed. */
  async getPreList(): Promise<void> {
    const search = this.wanted();
    this.typedDuring = this.router.currentNavigation()?.id;
    if (search.length < 2) return this.closeSuggestions();
    const answer = await this.services.ask(
      'GET_PRELIST',
      { find: { search }, user_id: null, outlet_id: this.outletSearched() },
      { read: listOf(suggestionShape), accept: 'lenient', onFailure: 'log', latest: this.replies },
    );
    if (!answer) return;
    this.preListFailed.set(!answer.ok);
    if (!answer.ok) return;
    this.preList.set(answer.data);
    this.suggestedFor = search;
  }

  /** Empties the search, its text too. */
  closePrelist(): void {
    this.search_term.set('');
    this.closeSuggestions();
  }

  /** Closes the list and keeps the text; replies that are still on their way open nothing again. */
  closeSuggestions(): void {
    this.replies.void();
    this.preList.set([]);
    this.preListFailed.set(false);
  }

  /** A list that still belongs to an older text has none. */
  protected firstSuggestion(): SearchSuggestion | undefined {
    return this.suggestedFor === this.wanted() ? this.preList().at(0) : undefined;
  }

  protected outletSearched(): number | undefined {
    return undefined;
  }
}
