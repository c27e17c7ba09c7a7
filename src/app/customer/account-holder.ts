import { Injectable, computed, inject } from '@angular/core';
import { CanActivateFn, Router, UrlTree } from '@angular/router';
import { number } from '../core/records/shapes';
import { LocalService } from '../core/storage/local.service';

/** The customer whose account, orders and enquiries the pages show. */
@Injectable({ providedIn: 'root' })
export class AccountHolder {
  private readonly storage = inject(LocalService);
  private readonly userId = this.storage.watch('UserId');
  private readonly record = this.storage.watch('CustomerData');

  /** None for a guest. It follows the other tabs too. */
  readonly id = computed(() => (this.record() && number(this.userId())) || undefined);
}

/** The sign-in page, with the way back to `url`. In some shops it leads to an enquiry about the product instead. */
export function signInFor(router: Router, url: string, productId?: number): UrlTree {
  return router.createUrlTree(['/login-new'], { queryParams: { url, productId } });
}

/** Sends a guest to sign in first. The page behind it draws its content under `*appForCustomer`. */
export const needsCustomer: CanActivateFn = (_route, { url }) =>
  !!inject(AccountHolder).id() || signInFor(inject(Router), url);
