/*
 * Draws the header from the flags that `rows` holds for the shop's title: they choose the strips
 * above the bar and which of three menus fills the one `#menu` template. That template is rendered
 * in one place at a time, inside the bar while `narrow()` holds and otherwise in a row below the
 * band. Header data, outlets and preparation videos are provided here, so the pieces inside share
 * the instances whose loads the constructor starts.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { HeaderPanels } from '../../core/messages/header-panels';
import { openPage } from '../../core/navigation/open-page';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { MissingDialogComponent } from '../../ui/dialog/missing-dialog.component';
import { MissingPartComponent } from '../../ui/missing-part.component';
import { windowUpTo } from '../../ui/window-width';
import { HeaderData } from '../header/header-data';
import { HeaderBarDirective } from '../header/pieces/header-bar.directive';
import { PromotionStripComponent } from '../header/pieces/promotion-strip.component';
import { MenuComponent } from '../menu/menu.component';
import { GorvellaMenuComponent } from './gorvella-menu.component';
import { HeaderOutlets } from './header-outlets';
import { MoribelMenuComponent } from './moribel-menu.component';
import { NavbarComponent } from './navbar.component';
import { OutletRowComponent } from './outlet-row.component';
import { PreparationVideos } from './preparation-videos';
import { VideoDialogComponent } from './video-dialog.component';

/** What a shop has beside the bar and the category menu. */
const rows: Partial<Record<ShopTitle, { promotion?: true; outlets?: true; ownMenu?: true; fixedMenu?: true }>> = {
  Gorvella: { ownMenu: true },
  Gremtoll: { promotion: true },
  Moribel: { promotion: true, outlets: true, fixedMenu: true },
};

/** The header of the food shops: a band around the navigation bar, and the menu below it. */
@Component({
  selector: 'app-header',
  imports: [
    AlertsComponent,
    GorvellaMenuComponent,
    HeaderBarDirective,
    MenuComponent,
    MissingDialogComponent,
    MissingPartComponent,
    MoribelMenuComponent,
    NavbarComponent,
    NgTemplateOutlet,
    OutletRowComponent,
    PromotionStripComponent,
    VideoDialogComponent,
  ],
  providers: [HeaderData, HeaderOutlets, PreparationVideos],
  template: `
    <ng-template #menu>
      @if (row.fixedMenu) {
        <app-moribel-menu />
      } @else if (row.ownMenu) {
        <app-gorvella-menu [folded]="narrow()" />
      } @else {
        @defer (on immediate) {
          <app-menu />
        } @error {
          <app-missing-part>The menu could not be loaded.</app-missing-part>
        }
      }
    </ng-template>
    <app-alerts />
    <header appHeaderBar class="header-band">
      @if (row.promotion) {
        <app-promotion-strip />
      }
      @if (row.outlets) {
        <app-outlet-row />
      }
      <app-navbar>
        @if (narrow()) {
          <div class="header-menu-button" [class.worded]="worded"><ng-container [ngTemplateOutlet]="menu" /></div>
        }
      </app-navbar>
    </header>
    @if (!narrow()) {
      <div class="header-menu-row"><ng-container [ngTemplateOutlet]="menu" /></div>
    }
    @if (row.ownMenu) {
      @defer (when preparation.gorvellaVideo(); prefetch on idle) {
        <app-video-dialog />
      } @error {
        <app-missing-dialog
          what="The video"
          [wanted]="!!preparation.gorvellaVideo()"
          (told)="preparation.gorvellaVideo.set(undefined)"
        />
      }
    }
  `,
  styleUrls: ['../header/header.scss', './header.component.scss'],
  // its pieces share these rules, whose classes all begin with "header-"
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderComponent {
  private readonly store = inject(Store);
  /**
   * Its `gorvellaVideo` signal drives the dialog at the end of the template: a value triggers the
   * deferred load, and undefined means closed. If that load fails, `told` clears the signal, so
   * that a later choice can ask again.
   */
  protected readonly preparation = inject(PreparationVideos);

  /**
   * A shop without an entry gets an empty object, so each flag reads as undefined: no strip, no
   * outlet row, and the deferred `app-menu`.
   */
  protected readonly row = rows[this.store.title] ?? {};
  /**
   * Reads `row`, so it has to stay below it. At a width of 1100px Gorvella's menu already stands
   * in its own row, while Moribel's is still in the bar. The larger figure belongs with the
   * `min-width: 1200px` rule in the Moribel menu's styles; changed alone, it would put the
   * unfolded list in the bar or the button in the row.
   */
  protected readonly narrow = windowUpTo(this.row.ownMenu ? 991.98 : 1199.98);
  /** The menu's button has a word beside its icon. */
  protected readonly worded = this.store.is('Moribel', 'Gorvella');

  /**
   * Nothing here is awaited: the requests run side by side, and the header is drawn before their
   * answers arrive.
   */
  constructor() {
    inject(HeaderPanels).closeAll();
    void inject(HeaderOutlets).getOutletData();
    // Only the template branches for `ownMenu` use these videos, so other shops are spared the
    // request.
    if (this.row.ownMenu) void this.preparation.getAllProducts();
    openPage({ clearSearchTerm: true });
    void inject(HeaderData).getPromotionBanner();
  }
}
