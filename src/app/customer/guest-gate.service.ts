import { Injectable, inject } from '@angular/core';
import { Params, Router } from '@angular/router';
import { LoginService } from '../core/messages/event-buses';
import { ShopTitle } from '../core/shop/shop-settings';
import { Store } from '../core/shop/store';
import { SignedInCustomerService } from './signed-in-customer.service';

export interface GateOptions {
  /** In place of the shops that are for customers only. */
  shops?: ShopTitle[];
  /** Handed to the sign-in page, for example the URL to come back to. */
  queryParams?: Params;
  /** Whether the sign-in page is told that it was asked for. */
  notice?: boolean;
}

/** Some shops show their goods to customers only: a guest is sent to sign in. */
@Injectable({ providedIn: 'root' })
export class GuestGateService {
  private readonly customer = inject(SignedInCustomerService);
  private readonly login = inject(LoginService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** Whether the action may go on. */
  mayPass({ shops, queryParams, notice = true }: GateOptions = {}): boolean {
    const gated = shops ? this.store.is(...shops) : this.store.has('customersOnly');
    if (!gated || this.customer.userId) return true;
    if (notice) this.login.updateAdminFormEvent({ name: 'ask_login' });
    void this.router.navigate(['/login-new'], { queryParams });
    return false;
  }
}
