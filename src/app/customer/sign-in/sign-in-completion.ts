import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { somethingBad } from '../../core/requests/failure.service';
import { CustomerProfile } from '../../core/requests/records';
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

/** How the roads into an account differ at their end. */
export interface Road {
  readonly byCode?: boolean;
  readonly storesGst?: boolean;
  /** The approval is read from the customer's record, whatever the sign-in's reply says. */
  readonly statusOfRecord?: boolean;
}

/** The end of every road: the approval check, then the customer is stored and the place is told. */
@Injectable()
export class SignInCompletion {
  private readonly alerts = inject(AlertService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly forms = inject(SignInForms);
  private readonly place = inject(SignInPlace);
  private readonly requests = inject(SignInRequests);
  private readonly signOut = inject(SignOutService);
  private readonly state = inject(SignInState);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  async afterLogin(identifier: Identifier, { user = {} }: LoginReply, road: Road = {}): Promise<void> {
    const record = await this.recordOf(identifier);
    if (!record) return;
    if (this.admits(road.statusOfRecord ? record.status : (user.status ?? record.status)))
      this.setUserData(record, user, road);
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

  /** An account made by code is not looked up: it is what was typed and what the reply says. */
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

  private setUserData(record: CustomerProfile, user: NonNullable<LoginReply['user']>, road: Road): void {
    const { phone_number = '', email = '' } = record;
    // the panels are open to a signed-in customer too, and the next one inherits nothing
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
    if (road.storesGst) this.storage.set('GSTNumber', user.gst_number ?? '');
    this.state.screenType.set('loggedIn');
    this.forms.resetAll();
    this.place.signedIn({ customer: record, outlet_id: user.outlet_id, byCode: !!road.byCode });
  }
}
