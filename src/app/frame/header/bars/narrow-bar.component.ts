/*
 * Draws the menu button, logo, search, account menu and cart in one header, followed by the
 * slide-in panels of the row. Buttons and panels meet in the shared `HeaderPanels`: a button opens
 * a panel by its id, and `isOpen` tells the template when to draw a panel's categories. The row
 * decides what is there: without `panels` there is no menu button, `search` chooses between the
 * hover box, the magnifier and nothing, and `accountInPanel` moves the account menu into
 * `mySidenav`.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { MissingPartComponent } from '../../../ui/missing-part.component';
import { NewNavbarComponent } from '../../menu/side-panels/new-navbar.component';
import { AccountMenuComponent } from '../pieces/account-menu.component';
import { CartBadgeComponent } from '../pieces/cart-badge.component';
import { HeaderBarDirective } from '../pieces/header-bar.directive';
import { HeaderEntryComponent } from '../pieces/header-entry.component';
import { HeaderLogoComponent } from '../pieces/header-logo.component';
import { HeaderSidePanelComponent } from '../pieces/header-side-panel.component';
import { HoverSearchComponent } from '../pieces/hover-search.component';
import { HeaderRow } from './header-row';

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
    HoverSearchComponent,
    IconComponent,
    MissingPartComponent,
    NewNavbarComponent,
    NgComponentOutlet,
  ],
  template: `
    @let narrow = row().narrow;
    <header appHeaderBar [class.wraps]="narrow.besideLogo">
      @if (narrow.panels) {
        <button type="button" class="header-entry" aria-label="Menu" (click)="panels.open('mySidenav')">
          <app-icon name="menu" />
        </button>
      }
      <app-header-logo [fixed]="logo" [height]="44" />
      <ng-container *ngComponentOutlet="narrow.besideLogo ?? null" />
      <div class="header-icons">
        @if (narrow.search === 'hover') {
          <app-hover-search opensPanel [categories]="!!row().categoriesInSearch" />
        } @else if (narrow.search !== 'none') {
          <button type="button" class="header-entry" aria-label="Search" (click)="panels.open('searchnav')">
            <app-icon name="search" />
          </button>
        }
        @if (!narrow.accountInPanel) {
          <app-account-menu
            [class.stacked]="!narrow.name?.withoutIcon"
            [name]="narrow.name"
            [entries]="row().account"
            [confirm]="row().confirmSignOut"
          />
        }
        <app-cart-badge [icon]="narrow.cartIcon" />
      </div>
    </header>
    @for (panel of narrow.panels; track panel.id) {
      <app-header-side-panel [id]="panel.id" [back]="panel.back" [label]="panel.label">
        @if (narrow.accountInPanel && panel.id === 'mySidenav') {
          <app-account-menu top line signInText="Login" [name]="narrow.name" [entries]="row().account" />
        }
        @for (entry of panel.entries; track entry.label) {
          <app-header-entry line [entry]="entry" />
        }
        @if (panel.category; as category) {
          @defer (when panels.isOpen(panel.id); prefetch on idle) {
            <app-new-navbar [category]="category" />
          } @error {
            <app-missing-part>These categories could not be loaded.</app-missing-part>
          }
        }
      </app-header-side-panel>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .header-icons {
      position: relative;
    }
    app-new-navbar {
      padding: 0;
    }
    /* in letters: large ones need the room sooner */
    @media (max-width: 37.5em) {
      .stacked {
        --header-flow: column;
        --header-gap: 0;
        --header-entry-side: 0.25rem;
        --header-text-size: 0.75rem;
      }
      .wraps {
        flex-wrap: wrap;
      }
      .wraps app-header-logo {
        flex: 1 1 0;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NarrowBarComponent {
  /**
   * The menu button opens the fixed id `mySidenav`, so a row with `panels` needs one of that id. A
   * panel's categories are fetched ahead when the browser is idle but drawn at the first opening;
   * after that they stay in the page when the panel closes.
   */
  protected readonly panels = inject(HeaderPanels);
  /**
   * Most settings come from `narrow`; `account`, `confirmSignOut` and `categoriesInSearch` sit on
   * the row itself because the wide bar uses them too. Panels are tracked by id and entries by
   * label, so neither should repeat within its list.
   */
  readonly row = input.required<HeaderRow>();
  /**
   * Read once, when the bar is created, and handed to the logo as `fixed`; the wide bar sets no
   * such input.
   */
  protected readonly logo = inject(Store).texts('header').narrowLogo;
}
