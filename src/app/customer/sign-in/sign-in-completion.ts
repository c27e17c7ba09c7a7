import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { somethingBad } from '../../core/requests/failure.service';
import { AppService } from '../../core/requests/app.service';
import { CustomerProfile } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { SignOutService } from '../sign-out.service';
import { SignedInCustomerService, usableName } from '../signed-in-customer.service';
import { Identifier } from './identifier';
import { SignInForms } from './sign-in-forms';
import { SignInPlace } from './sign-in-place';
import { LoginReply } from './login-reply';
import { SignInRequests } from './sign-in-requests';
import { SignInState } from './sign-in-state';

export const underVerification = 'Your Account is in under verification.Once Verified,you can able to login';

/** What differs between the ways to sign in, once the service has accepted. */
export interface SignInWay {
  readonly byCode?: boolean;
  readonly storesGst?: boolean;
  /** The approval is read from the customer's record, whatever the sign-in's reply says. */
  readonly statusOfRecord?: boolean;
}

/** Completes every sign-in: checks the approval, stores the customer and calls `SignInPlace.signedIn`. */
@Injectable()
export class SignInCompletion {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly forms = inject(SignInForms);
  private readonly place = inject(SignInPlace);
  private readonly requests = inject(SignInRequests);
  private readonly signOut = inject(SignOutService);
  private readonly state = inject(SignInState);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  async afterLogin(identifier: Identifier, { user = {} }: LoginReply, way: SignInWay = {}): Promise<void> {
    const record = await this.recordOf(identifier);
    if (!record) return;
    if (this.admits(way.statusOfRecord ? record.status : (user.status ?? record.status)))
      this.setUserData(record, user, way);
    else this.backToPassword(identifier);
  }

  /** No sign-in request follows a new password, so the record is all there is. A refusal keeps the panel. */
  async afterReset(identifier: Identifier): Promise<void> {
    const record = await this.recordOf(identifier);
    if (!record || !this.admits(record.status)) return;
    const outlet_id = 'mobile' in identifier ? (record.outlet_id ?? undefined) : undefined;
    const parts = [record.first_name, record.last_name].filter(usableName).join(' ');
    const name = this.place.rules.inCheckout ? parts || record.name : record.name || 'New User';
    this.setUserData(record, { name, outlet_id, phoneNumber: record.phone_number }, { byCode: true });
  }

  /** An account made by code is not looked up: its record is put together from what was typed and the reply. */
  afterSignUp(typed: { mobile: string; email: string; customer_type: string }, reply: LoginReply): void {
    const { mobile, email, customer_type } = typed;
    const { user = {}, company_address, company_name, gst_number } = reply;
    if (!user.id) return this.alerts.error(somethingBad, briefly);
    if (user.status && !this.admits(user.status)) return this.backToPassword({ mobile });
    const record = {
      id: user.id,
      phone_number: mobile,
      email,
      customer_type,
      company_address,
      company_name,
      gst_number,
    };
    this.setUserData(record, { ...user, phoneNumber: mobile }, {});
  }

  private async recordOf(identifier: Identifier): Promise<CustomerProfile | undefined> {
    const found = await this.requests.getUserDetails(identifier);
    if (found && !found.customer) this.alerts.error(somethingBad, briefly);
    return found?.customer;
  }

  private admits(status: string | undefined): boolean {
    if (status === 'Approved' || !this.store.is('Vospery', 'Vindrakol')) return true;
    this.alerts.error(underVerification, briefly);
    return false;
  }

  private backToPassword(identifier: Identifier): void {
    this.state.userIdType.set('email' in identifier ? 'email' : 'mobile');
    this.state.screenType.set('login');
  }

  private setUserData(record: CustomerProfile, user: NonNullable<LoginReply['user']>, way: SignInWay): void {
    const { phone_number = '', email = '' } = record;
    // the cart of a guest outlives the session, that of a customer does not
    this.app.beforeCartChange();
    // a signed-in customer can sign in as another one, who must inherit nothing
    const before = this.customer.userId;
    if (before && Number(before) !== record.id) this.signOut.forgetCustomer();
    this.customer.storeCustomer(
      { ...record, phone_number, email, name: user.name, customer_group: user.customer_group },
      {
        userName: usableName(user.name) ?? '',
        phone: user.phoneNumber ?? '',
        domainName: user.domain_name ?? '',
        type: record.customer_type,
        subscribed: record.has_also_subscribed,
        logintype: this.state.loggedinAs(),
      },
    );
    if (way.storesGst) this.storage.set('GSTNumber', user.gst_number ?? '');
    this.state.screenType.set('loggedIn');
    this.forms.resetAll();
    this.place.signedIn({ customer: record, outlet_id: user.outlet_id, byCode: !!way.byCode });
  }
}
