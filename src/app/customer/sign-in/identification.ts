/*
 * Turns what was typed into an identifier, asks the services for its account and chooses the next
 * panel from the answer. `verifyUser` comes first; an e-mail address without an account leads to
 * `verifyUserDetails`, which asks the same about a mobile number. Both leave the identifier in the
 * shared `SignInState`, where the later steps of the sign-in read it. An account with a password
 * leads to a password panel, others to a one-time code.
 */
import { Injectable, inject } from '@angular/core';
import { kindOf } from './identifier';
import { SignInCodes } from './sign-in-codes';
import { SignInForms } from './sign-in-forms';
import { SignInPlace } from './sign-in-place';
import { SignInRequests } from './sign-in-requests';
import { SignInState } from './sign-in-state';
import { SignUpOffer } from './sign-up-offer';

/** Finds out whose account is meant, and opens the panel that fits it. */
@Injectable()
export class Identification {
  private readonly codes = inject(SignInCodes);
  private readonly forms = inject(SignInForms);
  private readonly offer = inject(SignUpOffer, { optional: true });
  private readonly requests = inject(SignInRequests);
  private readonly rules = inject(SignInPlace).rules;
  private readonly state = inject(SignInState);

  readonly verifyUser = () =>
    this.state.press(async () => {
      const { state } = this;
      const typed = this.forms.initialForm.controls.email.value;
      const kind = kindOf(typed);
      // Neither an e-mail address nor ten digits: nothing is asked, and the state stays as it was.
      if (!kind) return;
      state.customerType.set(this.rules.businessOnly ? 'business' : 'individual');
      state.userIdType.set(kind);
      // One of the two is always emptied, so nothing is left of an earlier attempt with the other
      // kind.
      state.email.set(kind === 'email' ? typed : '');
      state.mobile.set(kind === 'mobile' ? typed : '');

      const found = await this.requests.getUserDetails(state.identifier());
      // Without `found` the question itself has failed; `found` without a customer means that
      // nobody has this identifier.
      if (!found) return;
      const { customer } = found;
      state.loggedinAs.set(customer && kind === 'email' ? 'email' : '');
      // An unknown number goes straight to registering. An unknown e-mail address first brings up
      // the field for the number, since that number may have an account already.
      if (!customer) return kind === 'email' ? state.hideMobile.set(false) : this.openRegistration();
      this.forms.turnTo(customer.id);
      // Such business customers get a code even when their account has a password.
      const byCode = this.rules.businessByCode && kind === 'mobile' && customer.customer_type === 'business customer';
      if (customer.password && !byCode) state.screenType.set('login');
      else await this.codes.sendAndOpen('otploginwithoutpswd');
    });

  /** The number that goes with an e-mail address which no account has. */
  readonly verifyUserDetails = () =>
    this.state.press(async () => {
      const control = this.forms.mobileForm.controls.mobile;
      const mobile = control.value;
      const found = await this.requests.getUserDetails({ mobile });
      if (!found) return;
      const { customer } = found;
      this.state.mobile.set(mobile);
      if (!customer) return this.openRegistration();
      this.forms.turnTo(customer.id);
      // The customer may have typed on during the request. The error is set only if the field
      // still holds the number that was asked about; otherwise its current errors stay.
      if (customer.email) control.setErrors(control.value === mobile ? { exists: true } : control.errors);
      else if (customer.password) this.state.screenType.set('updateEmailForm3');
      else await this.codes.sendAndOpen('updateEmailForm1');
    });

  /** "Change?" */
  startOver(): void {
    this.state.abandon();
    this.forms.resetForms();
    this.offer?.drop();
    this.state.hideMobile.set(true);
    this.state.screenType.set('initial');
  }

  /**
   * The offer is read before the code is sent. It is optional, as not every place that signs in
   * provides one.
   */
  private openRegistration(): Promise<void> {
    this.offer?.read();
    return this.codes.sendAndOpen('initialRegistration');
  }
}
