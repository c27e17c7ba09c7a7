/*
 * Draws the alerts, a hidden heading, the shop's layout and, where the shop has one, the bag. The
 * services it provides are created anew with each header and shared by the pieces under it;
 * `Searcher` is the same instance as `HeaderSearch`. On creation it closes the panels, starts the
 * logo request and then reports navigations to the cart until it is destroyed.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { CartService } from '../../cart/cart.service';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { HeaderPanels } from '../../core/messages/header-panels';
import { Store } from '../../core/shop/store';
import { MissingDialogComponent } from '../../ui/dialog/missing-dialog.component';
import { BagComponent } from '../bag/bag.component';
import { HeaderSearch } from '../search/header-search';
import { Searcher } from '../search/searcher';
import { HeaderData } from './header-data';
import { HeaderNavigation } from './header-navigation';
import { ShopHeader } from './shop-header';

/** The storefront header: the shop's own layout, and the state that the layout's pieces share. */
@Component({
  selector: 'app-two-header',
  imports: [AlertsComponent, BagComponent, MissingDialogComponent, NgComponentOutlet],
  providers: [HeaderData, HeaderNavigation, HeaderSearch, { provide: Searcher, useExisting: HeaderSearch }],
  template: `
    <app-alerts />
    @if (heading) {
      <h1 hidden>{{ heading }}</h1>
    }
    @if (layout(); as layout) {
      <ng-container *ngComponentOutlet="layout.component; inputs: layout.inputs" />
    }
    @if (hasBag) {
      @defer (when panels.isOpen('bag'); prefetch on idle) {
        <app-bag />
      } @error {
        <app-missing-dialog what="Your bag" [wanted]="panels.isOpen('bag')" (told)="panels.close('bag')" />
      }
    }
  `,
  styleUrl: './header.scss',
  // its pieces share these rules, whose classes all begin with "header-"
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TwoHeaderComponent {
  private readonly store = inject(Store);
  protected readonly panels = inject(HeaderPanels);

  /**
   * As long as this signal holds nothing, the template draws the header without a layout.
   */
  protected readonly layout = inject(ShopHeader).layout;
  /**
   * Read once; a shop without a bag gets no deferred block, so its code is not prefetched from
   * here either.
   */
  protected readonly hasBag = this.store.has('bag');
  /** For search engines; never shown. */
  protected readonly heading = this.store.texts('header').heading;

  constructor() {
    // Fetched up front, because `inject` would throw inside the event callback below.
    const cart = inject(CartService);
    // `HeaderPanels` is not among the providers above, so its state can outlast a header; a panel
    // left open would otherwise show up again in the new one.
    this.panels.closeAll();
    void inject(HeaderData).getLogo();
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        // `NavigationStart` carries the URL that was asked for, before guards and redirects have
        // had their say.
        if (event instanceof NavigationStart) cart.getURL(event.url);
      });
  }
}
