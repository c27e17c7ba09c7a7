/*
 * Ties a text field to HeaderSearch, which holds the term and the suggestions, while this
 * component keeps just the marked row and whether the focus has left. Typing stores the term and
 * asks for suggestions; arrow keys move the mark, and the focus stays in the field, with the
 * marked row announced through its id. Enter or a click ends in submit() or choose(), which emit
 * searched before they start the search.
 */
import { AfterViewInit, Component, ElementRef, inject, input, output, viewChild } from '@angular/core';
import { IconComponent } from '../../ui/icon.component';
import { SearchSuggestion } from '../search-opener';
import { HeaderSearch } from './header-search';

/**
 * Counts the boxes created so far, so that two on one page get different ids for their suggestion
 * lists.
 */
let boxes = 0;

/** A search field with its suggestions below it. */
@Component({
  selector: 'app-search-box',
  imports: [IconComponent],
  template: `
    <form class="header-search" role="search" (submit)="$event.preventDefault(); submit()" (focusout)="left($event)">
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
        [attr.aria-expanded]="shown"
        [attr.aria-controls]="id"
        [attr.aria-activedescendant]="marked < 0 ? null : id + '-' + marked"
        [placeholder]="placeholder()"
        [value]="search.search_term"
        (input)="typed(field.value)"
        (focus)="away = false"
        (keydown)="key($event)"
      />
      <button type="submit" class="header-search-button" aria-label="Search" [class.searching]="search.searching"><app-icon name="search" /></button>
      <div class="header-suggestions" role="listbox" aria-label="Suggestions" [id]="id" [hidden]="!shown">
        @for (suggestion of search.preList; track $index) {
          <button
            type="button"
            role="option"
            tabindex="-1"
            [id]="id + '-' + $index"
            [class.marked]="$index === marked"
            [attr.aria-selected]="$index === marked"
            (mousedown)="$event.preventDefault()"
            (click)="choose(suggestion)"
          >{{ suggestion.name }}</button>
        }
      </div>
      @if (search.preListFailed && !away && !shown) {
        <p class="header-suggestions header-search-note" role="status">Suggestions could not be loaded. Press Enter to search.</p>
      }
    </form>
  `,
})
export class SearchBoxComponent implements AfterViewInit {
  protected readonly search = inject(HeaderSearch);
  readonly placeholder = input('Search here.');
  /** Takes the focus when the dialog around it opens. */
  readonly first = input(false);
  /** A search has begun: whatever holds the box may close. */
  readonly searched = output();

  protected readonly id = `suggestions-${++boxes}`;
  protected away = false;
  /**
   * Index into the suggestions; -1 means that none is marked and Enter searches for the typed
   * text.
   */
  protected marked = -1;
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  ngAfterViewInit(): void {
    this.field().nativeElement.autofocus = this.first();
  }

  focus(): void {
    this.field().nativeElement.focus();
  }

  /**
   * An empty list counts as not shown, so key() can divide by its length without meeting zero.
   */
  protected get shown(): boolean {
    return !this.away && this.search.preList.length > 0;
  }

  /**
   * The mark is dropped because the coming list may have something else at that index.
   */
  protected typed(text: string): void {
    this.away = false;
    this.marked = -1;
    this.search.search_term = text;
    void this.search.getPreList();
  }

  protected key(event: KeyboardEvent): void {
    // With no list on view the keys keep their usual effect, so Escape can then close a dialog
    // around the box.
    if (!this.shown) return;
    const { length } = this.search.preList;
    switch (event.key) {
      // With three suggestions the mark goes from -1 to 0, 1, 2 and back to 0.
      case 'ArrowDown': this.marked = (this.marked + 1) % length; break;
      // From -1 or 0 this goes to the last one: with three suggestions, 3 - 1 = 2.
      case 'ArrowUp': this.marked = (this.marked <= 0 ? length : this.marked) - 1; break;
      case 'Escape': this.search.closeSuggestions(); this.marked = -1; break;
      default: return;
    }
    event.preventDefault();
  }

  protected submit(): void {
    const marked = this.shown ? this.search.preList.at(this.marked) : undefined;
    // at(-1) yields the last suggestion, so the second test is what keeps Enter from choosing it
    // when nothing is marked.
    if (marked && this.marked >= 0) return this.choose(marked);
    // For a blank term the surrounding pop-up or dialog is not told to close.
    if (this.search.search_term.trim()) this.searched.emit();
    void this.search.savePreList1();
  }

  protected choose(suggestion: SearchSuggestion): void {
    this.marked = -1;
    this.searched.emit();
    void this.search.savePreList(suggestion);
  }

  protected left({ currentTarget, relatedTarget }: FocusEvent): void {
    // Moving to the button inside the form does not count as leaving. When the focus goes nowhere,
    // relatedTarget is null and contains(null) is false, so the list hides. Suggestions cancel
    // mousedown to keep the focus in the field until their click arrives.
    this.away = !(currentTarget as HTMLElement).contains(relatedTarget as Node | null);
  }
}
