import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppService } from '../core/requests/app.service';
import { CheckoutLocalStorageService } from '../core/storage/checkout-local-storage.service';
import { LocalService } from '../core/storage/local.service';
import { PaymentHandOffService } from '../core/storage/payment-hand-off.service';
import { ShopTitle } from '../core/shop/shop-settings';
import { Store } from '../core/shop/store';

const signOutKeys = [
  'accessToken',
  'refreshToken',
  'expireTime',
  'UserName',
  'UserId',
  'customerGroup',
  'domainName',
  'rexpireTime',
  'QuelmarUserName',
  'couponCode',
  'formerCoupon',
  'couponGiven',
  'GSTNumber',
  'company_name',
  'gst_number',
  'company_address',
  'Order Instructions',
  'addressTab',
  'Shipping Address',
  'Billing Address',
  'SameAShipping',
  'dunmerrowzip11',
  'district',
  'distributors_list',
] as const;

interface WayOut {
  opens: '/' | '/login-new';
  /** Where browsing session and cart end with the sign-out. */
  endsSession: 'always' | 'never' | ShopTitle[];
  /** Puts the outlet back to the first one. */
  resetsOutlet?: boolean;
  /** Loads the app anew at the URLs that the shop's settings name. */
  mayReload?: boolean;
}

const cartGoes: ShopTitle[] = ['Vindrakol', 'Dunmerrow', 'Hestimor', 'Ostrevy', 'Marvolt Cosmetics', 'Wendalis'];

const ways = {
  approvalRefused: { opens: '/login-new', endsSession: 'always' },
  navigationBar: { opens: '/', endsSession: 'never' },
  header: { opens: '/', endsSession: [...cartGoes, 'Vospery'], resetsOutlet: true, mayReload: true },
  checkout: { opens: '/', endsSession: cartGoes },
} satisfies Record<string, WayOut>;

/** The one sign-out. Nothing of the customer stays behind for the next one. */
@Injectable({ providedIn: 'root' })
export class SignOutService {
  private readonly app = inject(AppService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly handOff = inject(PaymentHandOffService);
  private readonly router = inject(Router);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  async signOut(from: keyof typeof ways): Promise<void> {
    const { opens, endsSession, resetsOutlet, mayReload }: WayOut = ways[from];
    const reloads = mayReload && this.store.texts('signOut', { reloadAt: [] }).reloadAt.includes(location.href);
    // Other tabs hear of each change by itself, in this order. They take coupon and prices of the customer off the cart, so
    // it has to be gone before them: it would be stored once more, for the next customer.
    if (endsSession === 'always' || (endsSession !== 'never' && this.store.is(...endsSession))) {
      this.app.removeSession();
      // not left to the guard of the next page, which may be open already
      this.app.createSession();
    }
    this.forgetCustomer();
    if (resetsOutlet) {
      this.storage.set('vindrakolOutletId', '1');
      this.app.outletId.set('1');
    }
    await this.router.navigateByUrl(opens);
    if (reloads) location.reload();
  }

  /** Also for a customer whose place another one takes by signing in. */
  forgetCustomer(): void {
    // before the customer's record: without one, another tab's checkout begins anew and takes its coupon off the hand-off
    this.handOff.remove();
    this.records.removeOrderId();
    for (const key of signOutKeys) this.storage.remove(key);
    this.records.clearDataonLogout();
  }
}
