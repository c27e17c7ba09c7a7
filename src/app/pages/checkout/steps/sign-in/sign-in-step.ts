import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { Subject } from 'rxjs';
import { CustomerLoginStorageService } from '../../../../core/storage/customer-login-storage.service';
import { LocalService } from '../../../../core/storage/local.service';
import { FreeSample } from '../../../../customer-forms/free-sample/free-sample';
import { SignInPlace, SignInRules } from '../../../../customer/sign-in/sign-in-place';
import { CheckoutStepEvent, CustomerLoginEventsService, onCommands } from '../../flow/step-events';
import { checkoutFields } from './checkout-fields';

/** The sign-in as the first step of the checkout, which stays on the page and shows who is signed in. */
@Injectable()
export class SignInStep implements SignInPlace {
  private readonly customers = inject(CustomerLoginStorageService);
  private readonly sample = inject(FreeSample);

  private readonly customer = signal(this.customers.getCustomerData());
  private readonly opened = signal(false);

  readonly reports = new Subject<CheckoutStepEvent>();
  /**
   * "loggedOut": the opened panel of a customer who is still signed in. Guests see the panels of the sign-in instead.
   */
  readonly screenType = computed(() => this.customer() && (this.opened() ? 'loggedOut' : 'loggedIn'));
  readonly userIdType = computed(() => (this.customer()?.logintype ? 'email' : 'mobile'));
  readonly emailormobile = computed(() => this.customer()?.[this.userIdType() === 'email' ? 'email' : 'mobileNo']);

  readonly rules: SignInRules = {
    firstPasswordRequiredOn: 'updateEmailForm1',
    businessByCode: false,
    businessOnly: false,
    savesCompanyAddress: false,
    fields: checkoutFields,
    inCheckout: true,
  };

  constructor() {
    onCommands(inject(CustomerLoginEventsService), { resetLogin: () => this.opened.set(false) });
    const stored = inject(LocalService).watch('CustomerData');
    effect(() => {
      if (stored()) untracked(() => this.followOtherTab());
    });
  }

  /** Reports the customer who is signed in, if there is one. */
  verifyUserLoggedIn(): void {
    const customer = this.customer();
    if (customer) this.reports.next({ name: 'checkoutflow', step: 2, type: customer.type?.toUpperCase() ?? '' });
  }

  signedIn(): void {
    this.customer.set(this.customers.getCustomerData());
    void this.chngeTabs();
  }

  change(): void {
    this.opened.set(true);
    this.reports.next({ name: 'closeRemaining' });
  }

  nextTab(): void {
    this.opened.set(false);
    this.reports.next({ step: 2 });
  }

  /** A guest who has signed in in another tab does not have to sign in here. */
  private followOtherTab(): void {
    if (this.customer()) return;
    this.customer.set(this.customers.getCustomerData());
    this.verifyUserLoggedIn();
  }

  /** Shows the order number of a free sample before the flow goes on. */
  private async chngeTabs(): Promise<void> {
    if (this.sample.offerOrderId() === '')
      this.reports.next({ type: 'alert', msgType: 'error', msg: 'Sorry, we could not order your free sample.' });
    await this.sample.congratulate();
    this.verifyUserLoggedIn();
  }
}
