/*
 * Draws the bar from one `Arrangement`, picked once by the shop's title, whose fields the template
 * tests to decide on icons, texts and pincode parts. `NavbarSearch` is provided under the
 * `Searcher` token for the pieces inside the bar, and `PincodeCheck` is provided here so that the
 * button and the dialog read the same verified pincode. The dialog's open state lives in
 * `HeaderPanels` under 'pincode-model': opening that panel triggers the deferred load, and if the
 * load fails, the substitute dialog closes the same panel.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HeaderPanels } from '../../core/messages/header-panels';
import { AppService } from '../../core/requests/app.service';
import { MoneyPipe } from '../../core/shop/money';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { IconComponent } from '../../ui/icon.component';
import { MissingDialogComponent } from '../../ui/dialog/missing-dialog.component';
import { HeaderAccount } from '../header/header-account';
import { HeaderData } from '../header/header-data';
import { AccountMenuComponent } from '../header/pieces/account-menu.component';
import { CartBadgeComponent } from '../header/pieces/cart-badge.component';
import { AccountEntry, myAccount, myOrder } from '../header/pieces/header-entries';
import { HeaderLogoComponent } from '../header/pieces/header-logo.component';
import { SearchBoxComponent } from '../search/search-box.component';
import { Searcher } from '../search/searcher';
import { NavbarSearch } from './navbar-search';
import { PincodeCheck } from './pincode-check';
import { PincodeDialogComponent } from './pincode-dialog.component';

/**
 * What differs between the shops' bars. The optional fields switch something on, so leaving one
 * out gives the plainer bar.
 */
interface Arrangement {
  logoHeight: number;
  signInText: string;
  /** The user icon leads to the sign-in page for a customer too. */
  iconSignsIn?: boolean;
  cartText?: string;
  cartLink: boolean;
  /**
   * Left out, no amount is drawn at all. 'bySetting' draws it but keeps it invisible until
   * `app.showSubTotal()` is true.
   */
  subTotal?: 'always' | 'bySetting';
  /**
   * Brings the location button, the dialog behind it and the `crowded` class together.
   */
  pincode?: boolean;
}

/**
 * Also the bar of shops with other special pieces: Moribel has no entry below, so it gets 'Login',
 * a linked cart and a subtotal that is always visible.
 */
const usual: Arrangement = { logoHeight: 50, signInText: 'Login', cartLink: true, subTotal: 'always' };
/**
 * One object serves three shops, so a change here reaches Belquist, Quirrel and Gremtoll alike.
 * `iconSignsIn` takes effect only once `app.userLoggedIn()` is true; then the icon becomes a
 * button of its own and the account menu is told to leave its icon out.
 */
const withPincode: Arrangement = {
  logoHeight: 50,
  signInText: 'SignIn / SignUp',
  iconSignsIn: true,
  cartText: 'Cart',
  cartLink: true,
  pincode: true,
};

const arrangements: Partial<Record<ShopTitle, Arrangement>> = {
  Gorvella: { logoHeight: 70, signInText: 'LOGIN', cartLink: false, subTotal: 'bySetting' },
  Belquist: withPincode,
  Quirrel: withPincode,
  Gremtoll: withPincode,
};

/** Logo, search, account, cart and pincode of the food shops. Its content is the menu button of narrow windows. */
@Component({
  selector: 'app-navbar',
  imports: [
    AccountMenuComponent,
    CartBadgeComponent,
    HeaderLogoComponent,
    IconComponent,
    MissingDialogComponent,
    MoneyPipe,
    PincodeDialogComponent,
    SearchBoxComponent,
  ],
  providers: [PincodeCheck, { provide: Searcher, useClass: NavbarSearch }],
  template: `
    @let ownIcon = !!row.iconSignsIn && app.userLoggedIn();
    <app-header-logo [height]="row.logoHeight" />
    <div class="finding">
      <ng-content />
      <app-search-box placeholder="what are you looking for?" />
    </div>
    <div class="header-icons" [class.crowded]="row.pincode">
      @if (ownIcon) {
        <button type="button" class="header-entry" aria-label="SignIn / SignUp" (click)="account.logIn()">
          <app-icon name="user" [filled]="true" />
        </button>
      }
      <app-account-menu [signInText]="row.signInText" [entries]="accountEntries" [name]="{ withoutIcon: ownIcon }" />
      <app-cart-badge [text]="row.cartText" [linked]="row.cartLink" />
      @if (row.subTotal) {
        <!-- on a first visit the setting arrives after the bar is drawn, so the amount keeps its room unseen -->
        <span class="sub-total" [class.invisible]="row.subTotal === 'bySetting' && !app.showSubTotal()"
          ><span class="visually-hidden">Subtotal </span>{{ app.cartSubTotal() | money }}</span
        >
      }
      @if (row.pincode) {
        <button id="pincode-model" type="button" class="header-entry" aria-haspopup="dialog" (click)="opendialog()">
          <app-icon name="location" />
          @if (check.pincode(); as pincode) {
            <span class="header-entry-text"><span class="visually-hidden">Pincode </span>{{ pincode }}</span>
          } @else {
            <span class="header-entry-text">Verify Pincode</span>
          }
        </button>
      }
    </div>
    @if (row.pincode) {
      @defer (when panels.isOpen('pincode-model'); prefetch on idle) {
        <app-pincode-dialog />
      } @error {
        <app-missing-dialog
          what="The pincode check"
          [wanted]="panels.isOpen('pincode-model')"
          (told)="panels.close('pincode-model')"
        />
      }
    }
  `,
  styleUrl: './navbar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NavbarComponent {
  protected readonly account = inject(HeaderAccount);
  protected readonly app = inject(AppService);
  /**
   * Creating it already starts the load of the delivery ranges, so they can be there before the
   * dialog is opened. Its `pincode()` is undefined until one is verified, and the button then
   * reads 'Verify Pincode'.
   */
  protected readonly check = inject(PincodeCheck);
  protected readonly panels = inject(HeaderPanels);

  protected readonly row = arrangements[inject(Store).title] ?? usual;
  /**
   * `myOrder` is copied to change its label, so other users of that shared entry keep theirs.
   */
  protected readonly accountEntries: AccountEntry[] = [myAccount, { ...myOrder, label: 'My Orders' }];

  constructor() {
    // Not awaited, so the bar is drawn without waiting for the logo's data.
    void inject(HeaderData).getLogo();
  }

  /**
   * The name has to match the one in this template and in `PincodeDialogComponent`; with another,
   * the dialog would neither load nor open.
   */
  protected opendialog(): void {
    this.panels.open('pincode-model');
  }
}
