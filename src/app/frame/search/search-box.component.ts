/*
 * Shows the text and suggestions of the injected searcher and turns keys, clicks and focus into
 * calls on it. Text and list live in the searcher, so boxes that share one show the same, while
 * the marked row and the state of the focus belong to each box. Typing loads suggestions, the
 * arrow keys mark one, and submitting opens the marked row or else searches for the text. The box
 * gives up the focus before a search and may take it back afterwards.
 */
import {
  AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { IconComponent } from '../../ui/icon.component';
import { SearchSuggestion } from './search-suggestion';
import { Searcher } from './searcher';

/**
 * Counts across all instances, so that the ids which the ARIA attributes refer to stay distinct
 * when a page holds several boxes.
 */
let boxes = 0;

/** A search field with its suggestions below it. Its content stands between the field and the button. */
@Component({
  selector: 'app-search-box',
  imports: [IconComponent],
  template: `
    <form role="search" (submit)="$event.preventDefault(); submit()" (focusout)="left($event)">
      <input
        #field
        type="text"
        name="search_term"
        role="combobox"
        autocomplete="off"
        autocapitalize="off"
        spellcheck="false"
        enterkeyhint="search"
        aria-label="Search"
        aria-autocomplete="list"
        [attr.aria-expanded]="shown()"
        [attr.aria-controls]="id"
        [attr.aria-activedescendant]="markedAt() < 0 ? null : id + '-' + markedAt()"
        [placeholder]="placeholder()"
        [value]="search.search_term()"
        (input)="typed(field.value)"
        (focus)="away.set(false)"
        (keydown)="key($event)"
      />
      <ng-content />
      <button type="submit" aria-label="Search" [class.searching]="search.searching()">
        <app-icon name="search" />
      </button>
      <div class="suggestions" role="listbox" aria-label="Suggestions" [id]="id" [hidden]="!shown()">
        @for (suggestion of search.preList(); track $index) {
          <button
            type="button"
            role="option"
            tabindex="-1"
            class="list-row"
            [id]="id + '-' + $index"
            [class.marked]="suggestion === marked()"
            [attr.aria-selected]="suggestion === marked()"
            (mousedown)="$event.preventDefault()"
            (click)="choose(suggestion)"
          >
            {{ suggestion.name }}
          </button>
        }
      </div>
      @if (search.preListFailed() && !away() && !shown()) {
        <p class="suggestions header-note" aria-live="polite">
          Suggestions could not be loaded. Press Enter to search.
        </p>
      }
    </form>
  `,
  styleUrl: './search-box.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchBoxComponent implements AfterViewInit {
  protected readonly search = inject(Searcher);
  readonly placeholder = input('Search here.');
  /** Takes the focus when the dialog around it opens. */
  readonly first = input(false);
  /** A search has begun: whatever holds the box may close. */
  readonly searched = output();

  protected readonly id = `suggestions-${++boxes}`;
  protected readonly away = signal(false);
  /** Chosen with the arrow keys. A list that arrives later does not hold it any more. */
  protected readonly marked = signal<SearchSuggestion | undefined>(undefined);
  /**
   * Compares by identity: once a new list is loaded the old mark is not found and this is -1,
   * meaning no row.
   */
  protected readonly markedAt = computed(() => this.search.preList().findIndex((other) => other === this.marked()));
  protected readonly shown = computed(() => !this.away() && this.search.preList().length > 0);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  ngAfterViewInit(): void {
    this.field().nativeElement.autofocus = this.first();
  }

  focus(): void {
    this.field().nativeElement.focus();
  }

  protected typed(text: string): void {
    this.away.set(false);
    this.marked.set(undefined);
    this.search.search_term.set(text);
    void this.search.getPreList();
  }

  protected key(event: KeyboardEvent): void {
    // Without a visible list the keys keep their usual effect, and the remainder below is never
    // taken by zero.
    if (!this.shown()) return;
    const { length } = this.search.preList();
    switch (event.key) {
      case 'ArrowDown':
        // With three rows: from no mark (-1) to 0, and from the last row, 2, back to 0.
        this.mark((this.markedAt() + 1) % length);
        break;
      case 'ArrowUp':
        // With three rows: from -1 or 0 to 2, and from 2 to 1.
        this.mark((this.markedAt() <= 0 ? length : this.markedAt()) - 1);
        break;
      case 'Escape':
        this.search.closeSuggestions();
        break;
      default:
        return;
    }
    // Keeps the arrows from moving the text cursor. An enclosing pop-up skips an Escape handled
    // here, so the first one closes only the list.
    event.preventDefault();
  }

  private mark(index: number): void {
    this.marked.set(this.search.preList()[index]);
    // The focus stays in the field, so the browser would not scroll to the marked row by itself.
    document.getElementById(`${this.id}-${index}`)?.scrollIntoView({ block: 'nearest' });
  }

  protected submit(): void {
    if (this.shown() && this.markedAt() >= 0) return this.choose(this.search.preList()[this.markedAt()]);
    // With nothing to search for, the box keeps the focus and its holder is not told to close.
    if (this.search.wanted()) this.leave();
    void this.search.savePreList1().then(() => this.comeBack());
  }

  protected choose(suggestion: SearchSuggestion): void {
    this.leave();
    void this.search.savePreList(suggestion).then(() => this.comeBack());
  }

  /** A search that failed may have kept its suggestions, to be tried again. */
  private comeBack(): void {
    // The body is active when nothing else has the focus, so a field the customer has moved to is
    // not robbed of it.
    const focusIsFree = document.activeElement === document.body;
    if (focusIsFree && this.search.preList().length && !this.search.searching()) this.focus();
  }

  /** Without the focus a phone's keyboard does not cover what was found. */
  private leave(): void {
    this.field().nativeElement.blur();
    this.searched.emit();
  }

  protected left({ currentTarget, relatedTarget }: FocusEvent): void {
    // Moving from the field to the button stays inside the form; a target of null, as when the
    // focus leaves the window, counts as away.
    this.away.set(!(currentTarget as HTMLElement).contains(relatedTarget as Node | null));
  }
}
