import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationCancel, NavigationError, NavigationStart, Router } from '@angular/router';
import { CartService } from '../../cart/cart.service';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { HeaderPanels } from '../../core/messages/header-panels';
import { Store } from '../../core/shop/store';
import { windowUpTo } from '../../ui/window-width';
import { BagComponent } from '../bag/bag.component';
import { GenericHeaderComponent } from './generic-header.component';
import { HeaderData } from './header-data';
import { HeaderNavigation } from './header-navigation';
import { headerRows } from './header-rows';
import { HeaderSearch } from '../search/header-search';
import { HeaderSidePanelComponent } from './header-side-panel.component';
import { NarrowBarComponent } from './narrow-bar.component';
import { SearchBoxComponent } from '../search/search-box.component';
import { WideBarComponent } from './wide-bar.component';

/** The storefront header: the shop's own bars, or the generic ones. */
@Component({
  selector: 'app-two-header',
  imports: [
    AlertsComponent,
    BagComponent,
    GenericHeaderComponent,
    HeaderSidePanelComponent,
    NarrowBarComponent,
    SearchBoxComponent,
    WideBarComponent,
  ],
  providers: [HeaderData, HeaderNavigation, HeaderSearch],
  template: `
    <app-alerts />
    @if (heading) {
      <h1 hidden>{{ heading }}</h1>
    }
    @if (!row) {
      <app-generic-header />
    } @else if (!homeWithoutBar || routeurl() !== '/') {
      @if (narrow()) {
        <app-narrow-bar [row]="row" />
      } @else {
        <app-wide-bar [row]="row" />
      }
    }
    @if (row) {
      <app-header-side-panel id="searchnav"
        ><app-search-box class="header-panel-search" [first]="true"
      /></app-header-side-panel>
    }
    @if (hasBag) {
      @defer (when panels.isOpen('bag'); prefetch on idle) {
        <app-bag />
      }
    }
  `,
  styleUrl: './two-header.component.scss',
  // its pieces share these rules, whose classes all begin with "header-"
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TwoHeaderComponent {
  private readonly cart = inject(CartService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  protected readonly panels = inject(HeaderPanels);
  protected readonly narrow = windowUpTo(1099.98);

  protected readonly row = headerRows[this.store.title];
  protected readonly hasBag = this.store.has('bag');
  /** For search engines; never shown. */
  protected readonly heading = this.store.texts('header').heading;
  /** Hestimor's home page brings its own. */
  protected readonly homeWithoutBar = this.store.is('Hestimor');
  /** Nothing while no page is open or on its way. */
  protected readonly routeurl = signal(this.urlAhead());

  constructor() {
    this.panels.closeAll();
    void inject(HeaderData).getLogo();
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationStart) {
        this.routeurl.set(event.url);
        this.cart.getURL(event.url);
      }
      // the page that was asked for does not open
      if (event instanceof NavigationError || event instanceof NavigationCancel) this.routeurl.set(this.openUrl());
    });
  }

  /** A header that comes back with a page is created before the router has arrived there. */
  private urlAhead(): string | undefined {
    const ahead = this.router.currentNavigation();
    return ahead ? this.router.serializeUrl(ahead.extractedUrl) : this.openUrl();
  }

  /** The router says "/" before any page has opened, too. */
  private openUrl(): string | undefined {
    return this.router.lastSuccessfulNavigation() ? this.router.url : undefined;
  }
}
