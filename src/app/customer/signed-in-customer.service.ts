import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { CustomerLoginStorageService } from '../core/storage/customer-login-storage.service';
import { LocalService } from '../core/storage/local.service';
import { CustomerProfile } from '../core/records/records';
import { Store } from '../core/shop/store';

/** What the reply to a sign-in says, in place of the customer's record. */
export interface SignInFacts {
  readonly userName?: string;
  /** Stands in the header where there is no name. */
  readonly phone?: string;
  readonly domainName?: string;
  /** Of a customer who is no individual one. */
  readonly type?: string;
  readonly subscribed?: boolean;
  /** "email" when the account was found by its address. */
  readonly logintype?: string;
}

/** The services write the word "undefined" for each part of a name that they lack. */
export function usableName(name: string | undefined): string | undefined {
  return name?.replaceAll('undefined', '').trim() ? name : undefined;
}

/** Keeps the signed-in customer in storage, which the signals of `AppService` follow. */
@Injectable({ providedIn: 'root' })
export class SignedInCustomerService {
  private readonly app = inject(AppService);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  storeCustomer(profile: CustomerProfile, facts: SignInFacts = {}): void {
    const {
      userName = profile.username,
      phone = profile.phone_number,
      domainName = this.store.identity.DOMAIN_NAME,
    } = facts;
    const { type = 'business customer', subscribed = false, logintype = '' } = facts;
    const { id, customer_group, phone_number, email, company_address, company_name, gst_number } = profile;
    // without a name nobody counts as signed in
    this.storage.set('UserName', usableName(userName) || phone || 'New User');
    this.storage.set('UserId', String(id));
    this.storage.set('domainName', domainName);
    this.storage.set('customerGroup', customer_group ?? '');
    // the services say it in both ways
    const individual = profile.customer_type === 'individual' || profile.customer_type === 'individual customer';
    this.records.setCustomerData({
      type: individual ? 'individual customer' : type,
      userid: id,
      userName,
      mobileNo: phone_number,
      email,
      subscribed,
      logintype,
      company_address,
      company_name,
      gst_number,
    });
    this.records.setCustomerObject({
      customer_id: id,
      customer_name: profile.name,
      phone_number,
      is_email_opt_in: subscribed,
    });
  }

  storeOutlet(profile: Pick<CustomerProfile, 'outlet_id'>): void {
    const outlet = String(profile.outlet_id ?? '');
    this.storage.set('vindrakolOutletId', outlet);
    this.app.outletId.set(outlet);
  }

  /** The id under which the customer is signed in. Read anew each time: another tab may just have signed out. */
  get userId(): string | undefined {
    return this.storage.text('UserId');
  }

  /**
   * To be called before a request. The returned function tells, after it, whether the same customer is still there. A
   * guest who has signed in meanwhile counts as the same.
   */
  presence(): () => boolean {
    const { userId } = this;
    return () => !userId || userId === this.userId;
  }
}
