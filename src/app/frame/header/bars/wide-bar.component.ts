/*
 * Draws each line of the shop's row as three boxes and fills them with the pieces listed for each.
 * A piece given by name picks a shared component; a component class falls through to the default
 * case and is drawn by way of `own`. The settings of the pieces come mainly from `wide`, while the
 * account entries, the confirmation of signing out and the categories in the search belong to the
 * row as a whole.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, computed, input } from '@angular/core';
import { AccountMenuComponent } from '../pieces/account-menu.component';
import { CartBadgeComponent } from '../pieces/cart-badge.component';
import { HeaderBarDirective } from '../pieces/header-bar.directive';
import { HeaderLogoComponent } from '../pieces/header-logo.component';
import { HoverSearchComponent } from '../pieces/hover-search.component';
import { MenuEntryComponent } from '../pieces/menu-entry.component';
import { BarPiece, HeaderRow } from './header-row';
import { SearchGroupComponent } from './search-group.component';

/** The bar of windows from 1100 pixels up: the lines of the shop's row, each with a start, a middle and an end. */
@Component({
  selector: 'app-wide-bar',
  imports: [
    AccountMenuComponent,
    CartBadgeComponent,
    HeaderBarDirective,
    HeaderLogoComponent,
    HoverSearchComponent,
    MenuEntryComponent,
    NgComponentOutlet,
    SearchGroupComponent,
  ],
  template: `
    @let wide = row().wide;
    <header appHeaderBar [class.dense]="wide.dense">
      @for (line of wide.lines; track $index) {
        <div class="line" [class]="line.look">
          @for (place of places; track place) {
            <div [class]="place">
              @for (piece of line[place]; track $index) {
                @switch (piece) {
                  @case ('logo') {
                    <app-header-logo [height]="wide.logoHeight" />
                  }
                  @case ('menu') {
                    <nav aria-label="Main">
                      @for (part of menuParts(); track $index; let lastPart = $last) {
                        @if ($index) {
                          <app-header-logo [height]="wide.logoHeight" />
                        }
                        <div class="part">
                          @for (entry of part; track entry.label) {
                            <app-menu-entry [entry]="entry" [atEnd]="lastPart && $last" />
                          }
                        </div>
                      }
                    </nav>
                  }
                  @case ('hoverSearch') {
                    <app-hover-search [categories]="!!row().categoriesInSearch" [text]="wide.searchText" />
                  }
                  @case ('searchGroup') {
                    @if (wide.searchGroup; as group) {
                      <app-search-group [row]="group" />
                    }
                  }
                  @case ('account') {
                    <app-account-menu
                      [signInText]="wide.signInText"
                      [signInWithoutIcon]="wide.signInWithoutIcon"
                      [name]="wide.name"
                      [entries]="row().account"
                      [confirm]="row().confirmSignOut"
                    />
                  }
                  @case ('cart') {
                    <app-cart-badge [icon]="wide.cartIcon" [text]="wide.cartText" />
                  }
                  @default {
                    <ng-container *ngComponentOutlet="own(piece)" />
                  }
                }
              }
            </div>
          }
        </div>
      }
    </header>
  `,
  styleUrl: './wide-bar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WideBarComponent {
  /**
   * Listing a piece and setting it up are separate: `searchGroup` in a line draws nothing unless
   * `wide.searchGroup` is set too. With `logoAfter` the menu brings the logo itself, so a line
   * that also lists `logo` shows it twice.
   */
  readonly row = input.required<HeaderRow>();
  /**
   * These names are both the keys of a `BarLine` and the classes of the boxes, and `as const`
   * keeps them narrow enough to index a line. A place the line leaves out still gets its box, just
   * empty.
   */
  protected readonly places = ['start', 'middle', 'end'] as const;
  /** Two where the logo stands between the entries. */
  protected readonly menuParts = computed(() => {
    const { menu = [], logoAfter } = this.row().wide;
    // With five entries and `logoAfter` 2 the parts hold entries 1 to 2 and 3 to 5, and the
    // template puts a logo before the second. Without `logoAfter`, or with 0, there is one part
    // and no logo in the menu.
    return logoAfter ? [menu.slice(0, logoAfter), menu.slice(logoAfter)] : [menu];
  });

  protected own(piece: BarPiece): Type<unknown> | null {
    // A string has no component to draw, and null leaves the outlet empty.
    return typeof piece === 'string' ? null : piece;
  }
}
