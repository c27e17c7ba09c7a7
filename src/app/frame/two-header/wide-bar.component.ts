/*
 * Lays out one HeaderRow from left to right: the entries before the logo, the logo, the menu if
 * there is one, and the icons. A menu entry with a category sits in a pop-up whose navbar is
 * created once the browser is idle, and choosing the entry closes that pop-up; an entry without
 * one stands alone. The search button opens its pop-up first and then moves the focus into the
 * box, and a search that has begun closes it again.
 */
import { Component, input } from '@angular/core';
import { IconComponent } from '../../ui/icon.component';
import { NewNavbarComponent } from '../side-panels/new-navbar.component';
import { AccountMenuComponent } from './account-menu.component';
import { CartBadgeComponent } from './cart-badge.component';
import { HeaderEntryComponent } from './header-entry.component';
import { HeaderLogoComponent } from './header-logo.component';
import { HeaderRow } from './header-rows';
import { PopUpDirective } from './pop-up.directive';
import { SearchBoxComponent } from './search-box.component';

/** The bar of windows from 1100 pixels up: logo, menu, and the icons for search, account and cart. */
@Component({
  selector: 'app-wide-bar',
  imports: [
    AccountMenuComponent, CartBadgeComponent, HeaderEntryComponent, HeaderLogoComponent, IconComponent, NewNavbarComponent, PopUpDirective,
    SearchBoxComponent,
  ],
  template: `
    @let row = this.row();
    <header class="header-bar header-wide" [class.centred]="row.wide.before">
      @for (entry of row.wide.before; track entry.label) {
        <nav aria-label="Main"><app-header-entry [entry]="entry" /></nav>
      }
      <app-header-logo [height]="row.logoHeight" />
      @if (row.wide.menu) {
        <nav class="header-menu" aria-label="Main">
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
          <button type="button" class="header-entry" aria-label="Search" [attr.aria-expanded]="finder.isOpen()" (click)="finder.open(); box.focus()">
            <app-icon name="search" />
          </button>
          <div class="header-pop-up header-search-panel at-end" [class.open]="finder.isOpen()">
            <app-search-box #box (searched)="finder.close()" />
          </div>
        </div>
        <app-account-menu [signInText]="row.wide.signInText" [name]="row.wide.name" [confirm]="!!row.confirmSignOut" />
        <app-cart-badge [icon]="row.cartIcon" />
      </div>
    </header>
  `,
})
export class WideBarComponent {
  /**
   * Entries are tracked by their label, so labels must differ within before and within menu.
   * Whether entries stand before the logo also decides the centred class. An absent confirmSignOut
   * reaches the account menu as false.
   */
  readonly row = input.required<HeaderRow>();
}
