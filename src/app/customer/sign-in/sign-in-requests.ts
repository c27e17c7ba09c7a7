import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { AppService } from '../../core/requests/app.service';
import { CheckoutApiResult, CheckoutApiService } from '../../core/requests/checkout-api.service';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { somethingBad } from '../../core/requests/failure.service';
import { customerProfileShape } from '../../core/records/record-shapes';
import { CustomerProfile } from '../../core/records/records';
import { firstOf } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { nameOf } from '../codes/one-time-codes';
import { Identifier } from './identifier';
import { LoginReply, loginReplyShape } from './login-reply';
import { SignInState } from './sign-in-state';

/** The requests of a sign-in. One that fails or is refused shows the error alert and resolves with nothing. */
@Injectable()
export class SignInRequests {
  private readonly alerts = inject(AlertService);
  private readonly api = inject(CheckoutApiService);
  private readonly app = inject(AppService);
  private readonly state = inject(SignInState);
  private readonly store = inject(Store);
  private readonly domain_name = this.store.identity.DOMAIN_NAME;

  /** The answer has no `customer` when there is no such account. */
  async getUserDetails(identifier: Identifier): Promise<{ customer?: CustomerProfile } | undefined> {
    const find = 'email' in identifier ? identifier : { phone_number: identifier.mobile };
    const result = await this.post('GETALL_USERS', this.app.envelope({ extras: { find } }));
    return result && { customer: firstOf(customerProfileShape)(result.data) };
  }

  /** An `email` is attached to the account. */
  async login(identifier: Identifier, details: { password: string; email?: string }): Promise<LoginReply | undefined> {
    const { domain_name } = this;
    const username = `${nameOf(identifier)}-${domain_name}`;
    return loginReplyShape(await this.post('LOGIN', { domain_name, username, ...details }));
  }

  /** Sends no code: the service accepts it only right after a code has been accepted for this identifier. */
  async otpLogin(
    identifier: Identifier,
    details: { password?: string; email?: string; customer_type?: string } = {},
  ): Promise<LoginReply | undefined> {
    const { domain_name } = this;
    return loginReplyShape(await this.post('OTP_LOGIN', { domain_name, username: nameOf(identifier), ...details }));
  }

  /** Like `otpLogin`, accepted only right after a code has been accepted for this identifier. */
  async resetPassword(identifier: Identifier, password: string): Promise<boolean> {
    const parts = { payload: { update: { password } }, extras: { find: { username: nameOf(identifier) } } };
    return !!(await this.post('RESET_PASSWORD', this.app.envelope(parts)));
  }

  /** `made` is called with the new account, also when the guest has left meanwhile: it exists all the same. */
  async register(
    create_customer: object,
    made: (customer: CustomerProfile) => Promise<void>,
  ): Promise<{ message: string } | undefined> {
    const body = this.app.envelope({ payload: { create_customer } });
    const request = this.api.checkoutAPICall(this.store.endpoints.REGISTRATION, body).then(async (result) => {
      const customer = result.success ? firstOf(customerProfileShape)(result.data) : undefined;
      if (customer) await made(customer);
      return result;
    });
    return this.accepted(request);
  }

  private post(endpoint: EndpointKey, body: object): Promise<CheckoutApiResult | undefined> {
    return this.accepted(this.api.checkoutAPICall(this.store.endpoints[endpoint], body));
  }

  private async accepted(request: Promise<CheckoutApiResult>): Promise<CheckoutApiResult | undefined> {
    const result = await this.state.inTime(request);
    if (result.success) return result;
    this.alerts.error(result.message || somethingBad, briefly);
    return undefined;
  }
}
