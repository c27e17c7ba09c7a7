import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { CheckoutApiService } from '../../../core/requests/checkout-api.service';
import { FailureService, unknownReason } from '../../../core/requests/failure.service';
import { customerProfileShape } from '../../../core/records/record-shapes';
import { CustomerProfile } from '../../../core/records/records';
import { Answer, ServiceRequests } from '../../../core/requests/service-requests';
import { fields, listOf, text } from '../../../core/records/shapes';
import { Store } from '../../../core/shop/store';
import { CustomerLoginStorageService } from '../../../core/storage/customer-login-storage.service';
import { LocalService } from '../../../core/storage/local.service';
import { AccountHolder } from '../../../customer/account-holder';
import { loginReplyShape } from '../../../customer/sign-in/login-reply';
import { withNewerChanges } from '../../../customer/newer-changes';
import { usableName } from '../../../customer/signed-in-customer.service';
import { refusedChangeTeller } from '../refused-change';

export interface ProfileValues {
  readonly email: string;
  readonly name: string;
  readonly phone_number: string;
  readonly gender: string;
}

/** "unknown": the question failed, and the customer has been told. */
export type Availability = 'free' | 'taken' | 'unknown';

const anyRecords = listOf(fields({}));

/** What the form shows of a record. */
export function profileValues(profile?: CustomerProfile): ProfileValues {
  const { name = '', email = '', phone_number = '', gender } = profile ?? ({} as Partial<CustomerProfile>);
  return { email, name, phone_number, gender: text(gender) ?? '' };
}

/** The steps of a profile change, each with what it tells the customer and what it stores. */
@Injectable()
export class ProfileRequests {
  private readonly alerts = inject(AlertService);
  private readonly api = inject(CheckoutApiService);
  private readonly failures = inject(FailureService);
  private readonly holder = inject(AccountHolder);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly tellRefused = refusedChangeTeller();

  readonly id = this.holder.id();

  /** A late reply must not bring back a customer who has signed out, nor write into the next one's records. */
  get signedIn(): boolean {
    return !!this.id && this.holder.id() === this.id;
  }

  getProfile(): Promise<Answer<CustomerProfile[]>> {
    return this.services.ask(
      'GET_CUSTOMER',
      { find: { id: this.id } },
      { read: listOf(customerProfileShape), accept: 'lenient', onFailure: 'quiet' },
    );
  }

  async emailCheck({ email, phone_number }: ProfileValues): Promise<Availability> {
    const answer = await this.services.ask(
      'GETALL_CUSTOMER_DETAILS',
      { find: { email, phone_number } },
      { read: anyRecords, onFailure: 'quiet' },
    );
    if (answer.message === 'Member already exists') return 'taken';
    if (answer.ok) return answer.data.length ? 'taken' : 'free';
    await this.failures.show(answer.failure);
    return 'unknown';
  }

  async mobileCheck({ phone_number }: ProfileValues): Promise<Availability> {
    const answer = await this.services.ask(
      'GETALL_CUSTOMER',
      { find: { phone_number } },
      { read: anyRecords, onFailure: 'alert' },
    );
    if (!answer.ok) return 'unknown';
    return answer.data.length ? 'taken' : 'free';
  }

  /**
   * Changes what differs from `before`, with which the form was filled: another tab may have changed the rest. Resolves
   * with what has been saved, if the service has accepted it.
   */
  async profileUpdate(typed: ProfileValues, before: ProfileValues): Promise<ProfileValues | undefined> {
    if (!this.signedIn) return undefined;
    const profile = await this.getProfile();
    if (!this.signedIn) return undefined;
    if (!profile.ok) return this.tellRefused(profile).then(() => undefined);
    const newest = profile.data.at(0);
    const values = newest ? withNewerChanges(typed, before, profileValues(newest)) : typed;
    const answer = await this.services.ask(
      'UPDATE_CUSTOMER',
      { payload: { customer_creation: values }, find: { id: this.id } },
      { onFailure: 'quiet' },
    );
    if (!this.signedIn) return undefined;
    if (!answer.ok) return this.tellRefused(answer).then(() => undefined);
    this.storeChange(values);
    if (answer.message) this.alerts.success(answer.message, briefly);
    return values;
  }

  /** Signs in under the number whose code has just been accepted. */
  async otpLogging({ phone_number }: ProfileValues): Promise<void> {
    const body = { domain_name: this.store.identity.DOMAIN_NAME, username: phone_number };
    const reply = await this.api.checkoutAPICall(this.store.endpoints.OTP_LOGIN, body);
    if (!reply.success) return this.failures.show(undefined, reply.message || unknownReason);
    const user = loginReplyShape(reply)?.user;
    if (!user?.id || !this.signedIn) return;
    this.storage.set('UserId', String(user.id));
    if (user.domain_name) this.storage.set('domainName', user.domain_name);
  }

  /** An empty name is not stored: without one nobody counts as signed in. */
  storeName(name: string | undefined): void {
    const usable = usableName(name);
    if (usable && this.signedIn) this.storage.set('UserName', usable);
  }

  /** Later orders take name, number and address from the stored records. */
  private storeChange({ name, email, phone_number }: ProfileValues): void {
    const data = this.records.getCustomerData();
    const customer = this.records.getCustomer();
    this.storeName(name);
    this.records.setCustomerData(data && { ...data, userName: name, mobileNo: phone_number, email });
    this.records.setCustomerObject(customer && { ...customer, customer_name: name, phone_number });
  }
}
