import { Injectable, inject } from '@angular/core';
import { AppService } from '../core/requests/app.service';
import { CustomerLoginStorageService } from '../core/storage/customer-login-storage.service';
import { LocalService } from '../core/storage/local.service';
import { CustomerProfile } from '../core/requests/records';
import { Store } from '../core/shop/store';

/** Keeps the signed-in customer in storage, which the shared state follows. */
@Injectable({ providedIn: 'root' })
export class SignedInCustomerService {
  private readonly app = inject(AppService);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  /** The names are those that the storage and the orders call the customer; `logintype` tells how the sign-in was made. */
  storeCustomer(profile: CustomerProfile, { userName = profile.username, logintype = '' } = {}): void {
    const { id, customer_group, phone_number, email, company_address, company_name, gst_number } = profile;
    this.storage.set('UserName', userName ?? '');
    this.storage.set('UserId', String(id));
    this.storage.set('domainName', this.store.identity.DOMAIN_NAME);
    this.storage.set('customerGroup', customer_group ?? '');
    // the services say it in both ways
    const individual = profile.customer_type === 'individual' || profile.customer_type === 'individual customer';
    this.records.setCustomerData({
      type: individual ? 'individual customer' : 'business customer',
      userid: id,
      userName,
      mobileNo: phone_number,
      email,
      subscribed: false,
      logintype,
      company_address,
      company_name,
      gst_number,
    });
    this.records.setCustomerObject({
      customer_id: id,
      customer_name: profile.name,
      phone_number,
      is_email_opt_in: false,
    });
  }

  storeOutlet(profile: CustomerProfile): void {
    const outlet = String(profile.outlet_id ?? '');
    this.storage.set('vindrakolOutletId', outlet);
    this.app.outletId.set(outlet);
  }

  /** The id under which the customer is signed in at this instant: another tab may just have ended that. */
  get userId(): string | undefined {
    return this.storage.text('UserId');
  }
}
