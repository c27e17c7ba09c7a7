/*
 * Draws one row of header data as a bar of logo, menu and icons. A menu entry with a category gets
 * a pop-up of that category, which closes once the entry is chosen; other entries stand alone.
 * Entries in `before` come ahead of the logo and turn the bar into a grid whose equal outer
 * columns keep the logo centred. The search button goes through `find`, and a finished search
 * closes the pop-up again.
 */
import { ApplicationRef, ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { IconComponent } from '../../ui/icon.component';
import { NewNavbarComponent } from '../menu/side-panels/new-navbar.component';
import { AccountMenuComponent } from './account-menu.component';
import { CartBadgeComponent } from './cart-badge.component';
import { HeaderBarDirective } from './header-bar.directive';
import { HeaderEntryComponent } from './header-entry.component';
import { HeaderLogoComponent } from './header-logo.component';
import { HeaderRow } from './header-rows';
import { PopUpDirective } from './pop-up.directive';
import { SearchBoxComponent } from '../search/search-box.component';

/** The bar of windows from 1100 pixels up: logo, menu, and the icons for search, account and cart. */
@Component({
  selector: 'app-wide-bar',
  imports: [
    AccountMenuComponent,
    CartBadgeComponent,
    HeaderBarDirective,
    HeaderEntryComponent,
    HeaderLogoComponent,
    IconComponent,
    NewNavbarComponent,
    PopUpDirective,
    SearchBoxComponent,
  ],
  template: `
    @let row = this.row();
    <header appHeaderBar [class.centred]="row.wide.before">
      @for (entry of row.wide.before; track entry.label) {
        <nav aria-label="Main"><app-header-entry [entry]="entry" /></nav>
      }
      <app-header-logo [height]="row.logoHeight" />
      @if (row.wide.menu) {
        <nav class="menu" aria-label="Main">
          @for (entry of row.wide.menu; track entry.label) {
            @if (entry.category; as category) {
              <div class="header-drop" appPopUp hover #panel="popUp">
                <app-header-entry [entry]="entry" (chosen)="panel.close()" />
                <div class="header-pop-up" [class.open]="panel.isOpen()">
                  @defer (on idle) {
                    <app-new-navbar [category]="category" />
                  }
                </div>
              </div>
            } @else {
              <app-header-entry [entry]="entry" />
            }
          }
        </nav>
      }
      <div class="header-icons">
        <div class="header-drop" appPopUp hover #finder="popUp">
          <button
            type="button"
            class="header-entry"
            aria-label="Search"
            [attr.aria-expanded]="finder.isOpen()"
            (click)="find(finder, box)"
          >
            <app-icon name="search" />
          </button>
          <div class="header-pop-up finder at-end" [class.open]="finder.isOpen()">
            <app-search-box #box (searched)="finder.close()" />
          </div>
        </div>
        <app-account-menu [signInText]="row.wide.signInText" [name]="row.wide.name" [confirm]="!!row.confirmSignOut" />
        <app-cart-badge [icon]="row.cartIcon" />
      </div>
    </header>
  `,
  styles: `
    :host {
      display: contents;
    }
    .menu {
      display: flex;
      flex: 1 1 auto;
      justify-content: center;
      gap: 0.5rem;
    }
    .centred {
      display: grid;
      grid-template-columns: 1fr auto 1fr;
    }
    .centred .header-icons {
      justify-self: end;
    }
    /* clipping its content would hide the suggestions */
    .finder {
      width: 24rem;
      padding: 0.75rem;
      overflow: visible;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WideBarComponent {
  /**
   * Needed for drawing on demand: with `OnPush` and signals, a change is otherwise drawn only
   * after the click handler has returned.
   */
  private readonly application = inject(ApplicationRef);
  /**
   * The labels within `before` and within `menu` must be unique, as the loops track entries by
   * them. An empty `before` list still counts as set and centres the bar, so a row without such
   * entries should leave it undefined.
   */
  readonly row = input.required<HeaderRow>();

  /**
   * The order matters: `open` changes the state, `tick` brings the class `open` into the page, and
   * only then can the box take the focus. All of it stays synchronous, since an `await` in between
   * would leave the press. `tick` checks the whole application and throws when called during a
   * running check, so call this from event handlers, not from a template expression or an effect.
   */
  protected find(finder: PopUpDirective, box: SearchBoxComponent): void {
    finder.open();
    // drawn at once: what is not shown takes no focus, and a tablet brings its keyboard only during the press
    this.application.tick();
    box.focus();
  }
}
