/*
 * Draws one fixed arrangement of promotion strip, bar and menu, which a small table adjusts by
 * shop title. What a shop's row leaves out falls back to defaults, most of them in the template.
 * The constructor has `HeaderData` follow the categories and, where the strip is shown, get the
 * promotion banner. The menu is loaded apart from the header and stands inside the bar in narrow
 * windows, in a row below it in wide ones.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { scrolledPast } from '../../../ui/scrolled-past';
import { MissingPartComponent } from '../../../ui/missing-part.component';
import { windowUpTo } from '../../../ui/window-width';
import { menuLayout } from '../../menu/menu-layouts';
import { MenuComponent } from '../../menu/menu.component';
import { AccountMenuComponent } from '../pieces/account-menu.component';
import { CartBadgeComponent } from '../pieces/cart-badge.component';
import { CategoryDropDownComponent } from '../pieces/category-drop-down.component';
import { HeaderBarDirective } from '../pieces/header-bar.directive';
import { HeaderData } from '../header-data';
import { AccountEntry, myAccount, myEnquiry } from '../pieces/header-entries';
import { HeaderLogoComponent } from '../pieces/header-logo.component';
import { PromotionStripComponent } from '../pieces/promotion-strip.component';
import { SearchBoxComponent } from '../../search/search-box.component';

/**
 * Every field is optional, so an empty object is a valid row and gives the usual header.
 */
interface GenericRow {
  /**
   * Without it the logo gets a height of 50.
   */
  logoHeight?: number;
  /**
   * The label of the drop-down, "All Categories" when left out.
   */
  categories?: string;
  placeholder?: string;
  /** The categories show at the very top of the page only, and in title case. */
  topCategories?: boolean;
  account?: AccountEntry[];
  /**
   * Governs both the strip in the template and the request in the constructor, so the two checks
   * have to stay in step.
   */
  withoutPromotion?: boolean;
  /** The bar holds more than the usual, so the search leaves it sooner. */
  crowded?: boolean;
}

/**
 * A shop needs an entry just for what differs from the defaults: Vospery changes the logo height
 * alone and keeps the usual labels, promotion and account menu.
 */
const rows: Partial<Record<ShopTitle, GenericRow>> = {
  Quelmar: { logoHeight: 56, withoutPromotion: true },
  Trelmont: { account: [myAccount, myEnquiry] },
  Vospery: { logoHeight: 80 },
  Vindrakol: { logoHeight: 70 },
  Yestrum: { categories: 'Top Categories', placeholder: 'Search our catalogue..', topCategories: true, crowded: true },
};

/**
 * The header of every shop without bars of its own. Its content follows account and cart, or with the attribute
 * `instead` takes their place.
 */
@Component({
  selector: 'app-generic-header',
  imports: [
    AccountMenuComponent,
    CartBadgeComponent,
    CategoryDropDownComponent,
    HeaderBarDirective,
    HeaderLogoComponent,
    MenuComponent,
    MissingPartComponent,
    PromotionStripComponent,
    SearchBoxComponent,
  ],
  template: `
    @if (!row.withoutPromotion) {
      <app-promotion-strip />
    }
    <header appHeaderBar [class.crowded]="row.crowded">
      @if (menu && narrow()) {
        <div class="menu-button">
          @defer (on immediate) {
            <app-menu />
          } @error {
            <app-missing-part>The menu could not be loaded.</app-missing-part>
          }
        </div>
      }
      <app-header-logo [height]="row.logoHeight ?? 50" />
      <div class="search-group">
        <app-category-drop-down
          [class.desktop-only]="row.topCategories"
          [class.away]="row.topCategories && scrolled()"
          [label]="row.categories ?? 'All Categories'"
          [inTitleCase]="!!row.topCategories"
        />
        <app-search-box [placeholder]="row.placeholder ?? 'Search here..'" />
      </div>
      <div class="header-icons">
        <ng-content select="[instead]">
          <app-account-menu signInText="Login" [entries]="row.account" />
          <app-cart-badge text="Cart" />
        </ng-content>
        <ng-content />
      </div>
      @if (tagline) {
        <p class="tagline mobile-only">{{ tagline }}</p>
      }
    </header>
    @if (menu && !narrow()) {
      <div class="menu-row">
        @defer (on immediate) {
          <app-menu />
        } @error {
          <app-missing-part>The menu could not be loaded.</app-missing-part>
        }
      </div>
    }
  `,
  styleUrl: './generic-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GenericHeaderComponent {
  private readonly data = inject(HeaderData);
  /**
   * The limit is 1200 pixels here, not the 1100 of the other bars. Crossing it removes the menu
   * from one place and creates a new one in the other, so state held inside the menu component is
   * lost.
   */
  protected readonly narrow = windowUpTo(1199.98);
  private readonly store = inject(Store);
  /**
   * Looked up once, at creation; a shop that is not in the table gets the empty row.
   */
  protected readonly row: GenericRow = rows[this.store.title] ?? {};
  protected readonly tagline = this.store.texts('header', { tagline: '' }).tagline;
  /**
   * Only whether there is a layout matters here: without one, neither place in the template draws
   * a menu.
   */
  protected readonly menu = menuLayout(this.store.title);
  /**
   * With the limit at 0 this holds as soon as the page leaves its very top. The template uses it
   * together with `topCategories`, so other shops keep their drop-down while scrolling.
   */
  protected readonly scrolled = scrolledPast(0);

  constructor() {
    this.data.followCategories();
    // Not awaited, so the header is drawn without waiting for the banner. `row` is a field and
    // therefore already set when the constructor body runs.
    if (!this.row.withoutPromotion) void this.data.getPromotionBanner();
  }
}
