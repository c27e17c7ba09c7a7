/*
 * Draws the narrow header from one `HeaderRow`: a bar of buttons, and beside it the slide-in
 * panels that the row describes. Bar and panels know each other only by panel id, through the
 * shared `HeaderPanels`. In Yarrowin's row the menu button opens 'mySidenav', its entry 'SHOP'
 * opens 'myfruits', and that panel's `back` names 'mySidenav' again.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { HeaderPanels } from '../../core/messages/header-panels';
import { IconComponent } from '../../ui/icon.component';
import { NewNavbarComponent } from '../menu/side-panels/new-navbar.component';
import { AccountMenuComponent } from './account-menu.component';
import { CartBadgeComponent } from './cart-badge.component';
import { HeaderBarDirective } from './header-bar.directive';
import { HeaderEntryComponent } from './header-entry.component';
import { HeaderLogoComponent } from './header-logo.component';
import { HeaderRow } from './header-rows';
import { HeaderSidePanelComponent } from './header-side-panel.component';

/** The bar of windows below 1100 pixels, with its slide-in panels. */
@Component({
  selector: 'app-narrow-bar',
  imports: [
    AccountMenuComponent,
    CartBadgeComponent,
    HeaderBarDirective,
    HeaderEntryComponent,
    HeaderLogoComponent,
    HeaderSidePanelComponent,
    IconComponent,
    NewNavbarComponent,
  ],
  template: `
    @let row = this.row();
    <header appHeaderBar>
      @if (row.narrow.menu; as menu) {
        <button type="button" class="header-entry" aria-label="Menu" (click)="panels.open(menu)">
          <app-icon name="menu" />
        </button>
      }
      <app-header-logo [height]="44" />
      <div class="header-icons">
        <button type="button" class="header-entry" aria-label="Search" (click)="panels.open('searchnav')">
          <app-icon name="search" />
        </button>
        <app-account-menu [name]="row.narrow.name" [confirm]="!!row.confirmSignOut" />
        <app-cart-badge [icon]="row.cartIcon" />
      </div>
    </header>
    @for (panel of row.narrow.panels; track panel.id) {
      <app-header-side-panel [id]="panel.id" [back]="panel.back" [label]="panel.label">
        @for (entry of panel.entries; track entry.label) {
          <app-header-entry line [entry]="entry" />
        }
        @if (panel.category; as category) {
          @defer (when panels.isOpen(panel.id); prefetch on idle) {
            <app-new-navbar [category]="category" />
          }
        }
      </app-header-side-panel>
    }
  `,
  styles: ':host { display: contents; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NarrowBarComponent {
  /**
   * The template also asks it through `isOpen` when to build a panel's categories. Their code is
   * fetched while the browser is idle, but the component is created at the first opening. It then
   * stays, because a deferred block does not return to its placeholder.
   */
  protected readonly panels = inject(HeaderPanels);
  /**
   * `narrow.menu` and `narrow.panels` are optional: Hestimor's row has neither, so it gets no menu
   * button and no panels of its own.
   */
  readonly row = input.required<HeaderRow>();
}
