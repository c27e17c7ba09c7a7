import { Signal, WritableSignal } from '@angular/core';
import { SearchSuggestion } from './search-suggestion';

/** What stands behind a search box. The bar that holds the box provides one, with its own rules for what is opened. */
export abstract class Searcher {
  abstract readonly search_term: WritableSignal<string>;
  abstract readonly preList: Signal<readonly SearchSuggestion[]>;
  abstract readonly preListFailed: Signal<boolean>;
  abstract readonly searching: Signal<boolean>;

  /** The text has changed. */
  abstract getPreList(): Promise<void>;
  abstract closeSuggestions(): void;
  /** A suggestion was chosen. */
  abstract savePreList(suggestion: SearchSuggestion): Promise<void>;
  /** The search button and Enter. */
  abstract savePreList1(): Promise<void>;
}
