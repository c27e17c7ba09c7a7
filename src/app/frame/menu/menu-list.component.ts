/*
 * Draws one level of menu rows and nests itself for the lists below, handing down the top-level
 * entry, so a list without one is the top row. MenuItems keeps which lists are open, for the whole
 * app. CategoryMenu is asked which rows show and which have lists, and is handed what is chosen.
 * In a bar, the mouse, the focus and Escape also open or close lists; in the panel their handlers
 * return without doing anything.
 */
import { ChangeDetectionStrategy, Component, ElementRef, booleanAttribute, inject, input } from '@angular/core';
import { titleCase } from '../../catalogue/words/title-case';
import { IconComponent } from '../../ui/icon.component';
import { CategoryMenu } from './category-menu';
import { CurrentRow } from './current-row';
import { MegaPanelComponent } from './mega-panel.component';
import { EntryKind, MenuEntry, MenuItems } from './menu-items';
import { MenuTagComponent } from './menu-tag.component';

/**
 * Rows of these kinds are anchors to the entry's path and do not pass through `choose`.
 */
const plainLinks: (EntryKind | undefined)[] = ['extLink', 'extTabLink', 'nosub'];

/**
 * One level of the category menu, with the levels below it. As a bar its lists drop down while the pointer rests on their
 * entry; else they unfold in place.
 */
@Component({
  selector: 'app-menu-list',
  imports: [IconComponent, MegaPanelComponent, MenuTagComponent],
  template: `
    <ul class="plain-list">
      @for (entry of entries(); track $index) {
        @if (menu.shows(entry, top())) {
          <li
            [class.mega]="bar() && entry.megaMenu"
            (pointerenter)="rests(entry, $event)"
            (pointerleave)="leaves(entry, $event)"
            (focusout)="blurred(entry, $event)"
          >
            <div class="entry">
              @if (isPlainLink(entry)) {
                <a
                  class="list-row"
                  [href]="entry.path"
                  [target]="top() && entry.type === 'extTabLink' ? '_blank' : ''"
                  rel="noopener"
                  >{{ text(entry) }}<app-menu-tag [entry]="entry"
                /></a>
              } @else if (opensList(entry)) {
                <button
                  type="button"
                  class="list-row"
                  [attr.aria-expanded]="items.active(entry)"
                  (click)="showSubmenu(entry)"
                >
                  {{ text(entry) }}<app-icon [name]="arrow(entry)" />
                </button>
              } @else {
                <button type="button" class="list-row" [attr.aria-current]="current.of(entry)" (click)="choose(entry)">
                  {{ text(entry) }}<app-menu-tag [entry]="entry" />
                </button>
              }
              @if (menu.hasList(entry, top()) && !opensList(entry)) {
                <button
                  type="button"
                  class="list-row arrow"
                  [attr.aria-label]="'More of ' + text(entry)"
                  [attr.aria-expanded]="items.active(entry)"
                  (click)="showSubmenu(entry)"
                >
                  <app-icon [name]="arrow(entry)" />
                </button>
              }
            </div>
            @if (items.active(entry) && menu.hasList(entry, top())) {
              @if (bar() && entry.megaMenu) {
                <app-mega-panel class="list" [groups]="items.children(entry)" (chosen)="items.closeLists()" />
              } @else {
                <app-menu-list
                  class="list"
                  [class.below]="!top()"
                  [class.scrolls]="bar() && !hasListsBelow(entry)"
                  [bar]="bar()"
                  [entries]="items.children(entry)"
                  [top]="top() ?? entry"
                />
              }
            }
          </li>
        }
      }
    </ul>
  `,
  styleUrl: './menu-list.component.scss',
  host: {
    '[class.bar]': 'bar()',
    '[class.top]': '!top()',
    '(keydown.escape)': 'escaped($event)',
    '(document:keydown.escape)': 'escapedElsewhere($event)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuListComponent {
  /**
   * MenuComponent provides it, so the nested lists of one menu share one instance.
   */
  protected readonly menu = inject(CategoryMenu);
  protected readonly current = inject(CurrentRow);
  /**
   * Open state and attached children hang on the entry object itself, not on its title. A copy of
   * an entry therefore counts as another one, which is closed.
   */
  protected readonly items = inject(MenuItems);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly entries = input.required<readonly MenuEntry[]>();
  /** The entry of the top level under which this list hangs. */
  readonly top = input<MenuEntry>();
  /**
   * The transform lets the bare attribute `bar` in a template count as true.
   */
  readonly bar = input(false, { transform: booleanAttribute });

  /**
   * Set while the mouse is over a row of this level, and in a bar only. The template does not read
   * it, so it need not be a signal.
   */
  private restingOn?: MenuEntry;

  /**
   * For display only: `choose` hands on the entry itself, with the title as it was stored.
   */
  protected text({ title, name }: MenuEntry): string {
    return titleCase(title ?? name);
  }

  /**
   * Where a layout has two levels, a row below the top becomes a button even if its kind is
   * `extLink`.
   */
  protected isPlainLink({ type }: MenuEntry): boolean {
    return plainLinks.includes(type) && !(this.top() && this.menu.layout?.twoLevels);
  }

  /**
   * The whole row then toggles the list, and the template leaves out the separate arrow button.
   */
  protected opensList(entry: MenuEntry): boolean {
    return !!this.menu.layout?.opensList && !this.top() && entry.type === 'sub' && this.menu.hasList(entry);
  }

  /** They open beside their rows, where a list that scrolls would cut them off. */
  protected hasListsBelow(entry: MenuEntry): boolean {
    // Asks with the same top entry that the template hands to the nested list, so both get the
    // same answer about a row.
    return this.items.children(entry).some((row) => this.menu.hasList(row, this.top() ?? entry));
  }

  /**
   * A bar's arrow shows where the list appears, below the top row or beside a lower one; in the
   * panel it shows whether the list is open.
   */
  protected arrow(entry: MenuEntry) {
    if (this.bar()) return this.top() ? 'chevron-right' : 'chevron-down';
    return this.items.active(entry) ? 'minus' : 'chevron-down';
  }

  /**
   * The choice is handed on before the lists close. In the panel this method leaves them as they
   * are.
   */
  protected choose(entry: MenuEntry): void {
    this.menu.choose(entry, this.top());
    if (this.bar()) this.items.closeLists();
  }

  /** A press with the mouse leaves open what has opened under it. */
  protected showSubmenu(entry: MenuEntry): void {
    // The mouse has already opened the list by entering the row, so a plain toggle would close it
    // on the click. With keyboard or touch `restingOn` is not this entry, and the press toggles as
    // usual.
    this.items.toggle(entry, !this.items.active(entry) || entry === this.restingOn);
  }

  /**
   * Touch fires enter and leave events around a press too; they are ignored, so that the click
   * alone decides.
   */
  protected rests(entry: MenuEntry, { pointerType }: PointerEvent): void {
    if (!this.bar() || pointerType !== 'mouse') return;
    this.restingOn = entry;
    this.items.toggle(entry, true);
  }

  /**
   * The nested list stands inside the row's `li`, so moving the pointer into it does not count as
   * leaving.
   */
  protected leaves(entry: MenuEntry, { pointerType }: PointerEvent): void {
    if (!this.bar() || pointerType !== 'mouse') return;
    this.restingOn = undefined;
    this.items.toggle(entry, false);
  }

  protected blurred(entry: MenuEntry, { currentTarget, relatedTarget }: FocusEvent): void {
    // `focusout` also bubbles up from the nested lists, so a move within the same `li` must not
    // count. Without a `relatedTarget` the focus went to no other element, and the list stays
    // open.
    const goesOn = relatedTarget && !(currentTarget as Node).contains(relatedTarget as Node);
    if (this.bar() && goesOn && entry !== this.restingOn) this.items.toggle(entry, false);
  }

  /** Closes the list that holds the focus, and gives it back to the entry. */
  protected escaped(event: Event): void {
    // The key press rises from the innermost list. The first level that has an open entry closes
    // it and stops the event, so one Escape closes one level.
    const open = this.entries().find((entry) => this.items.active(entry));
    if (!this.bar() || !open) return;
    event.stopPropagation();
    event.preventDefault();
    // The focus moves while the list still stands, since removing the element that holds it would
    // lose it. `:scope >` keeps the search to this level, as nested rows carry the same attribute.
    this.host.querySelector<HTMLElement>(':scope > ul > li > .entry > [aria-expanded=true]')?.focus();
    this.items.toggle(open, false);
  }

  /** Closes what the pointer has opened while the focus is anywhere else. */
  protected escapedElsewhere(event: Event): void {
    // Nested lists hear the document too, but leave it to the top one, which closes all levels at
    // once.
    if (!this.bar() || this.top() || !this.entries().some((entry) => this.items.active(entry))) return;
    event.preventDefault();
    this.items.closeLists();
  }
}
