import { Injectable, inject } from '@angular/core';
import { LocalService } from '../../core/storage/local.service';
import { nameOf } from '../codes/one-time-codes';
import { Identifier } from './identifier';
import { SignInCodes } from './sign-in-codes';
import { SignInCompletion } from './sign-in-completion';
import { SignInForms } from './sign-in-forms';
import { SignInPlace } from './sign-in-place';
import { SignInRequests } from './sign-in-requests';
import { SignInState } from './sign-in-state';

/** Signs in to an account by its password, or by a new one in place of a forgotten one. */
@Injectable()
export class PasswordSignIn {
  private readonly codes = inject(SignInCodes);
  private readonly completion = inject(SignInCompletion);
  private readonly forms = inject(SignInForms);
  private readonly requests = inject(SignInRequests);
  private readonly rules = inject(SignInPlace).rules;
  private readonly state = inject(SignInState);
  private readonly storage = inject(LocalService);

  readonly signinwithPassword = () =>
    this.state.press(() => this.signIn(this.state.identifier(), this.forms.passwordForm.controls.password.value));

  /** Attaches the new e-mail address; the account's password is the proof. */
  readonly signinupdateEmailForm3 = () =>
    this.state.press(async () => {
      const account = { mobile: this.state.mobile() };
      const { password } = this.forms.updateEmailForm3.getRawValue();
      const reply = await this.requests.login(account, { email: this.state.email(), password });
      if (reply) await this.completion.afterLogin(account, reply);
    });

  /** Sends the code that `forgotPassword` needs. */
  readonly askForNewPassword = () => this.state.press(() => this.codes.sendAndOpen('forgotPassword'));

  /** Sets the new password and signs in. */
  readonly forgotPassword = () =>
    this.state.press(async () => {
      const identifier = this.state.identifier();
      const { otp, password } = this.forms.forgotPasswordForm.getRawValue();
      // the sign-in page's check takes an e-mail address in the field of the number too
      const target = this.rules.inCheckout ? identifier : { mobile: nameOf(identifier) };
      if (!(await this.codes.verify(target, otp))) return;
      if (await this.requests.resetPassword(identifier, password)) await this.completion.afterReset(identifier);
    });

  /** To be called inside `SignInState.press`. */
  async signIn(identifier: Identifier, password: string): Promise<void> {
    const reply = await this.requests.login(identifier, { password });
    if (reply) await this.completion.afterLogin(identifier, reply, { storesGst: true });
    // a customer who is signed in does not lose the number by somebody's wrong password
    else if (!this.storage.text('UserId')) this.storage.set('GSTNumber', '');
  }
}
