import { Injectable, inject } from '@angular/core';
import { SignInCodes } from './sign-in-codes';
import { Road, SignInCompletion } from './sign-in-completion';
import { SignInForms } from './sign-in-forms';
import { SignInPlace } from './sign-in-place';
import { SignInRequests } from './sign-in-requests';
import { SignInState } from './sign-in-state';

/** The roads on which one-time codes open an account that is there. */
@Injectable()
export class CodeSignIn {
  private readonly codes = inject(SignInCodes);
  private readonly completion = inject(SignInCompletion);
  private readonly forms = inject(SignInForms);
  private readonly requests = inject(SignInRequests);
  private readonly rules = inject(SignInPlace).rules;
  private readonly state = inject(SignInState);

  /** A code in place of the password. */
  readonly requesttogetOTP = () => this.state.press(() => this.codes.sendAndOpen('requestOTPLoginForm'));
  /** The same, while an e-mail address is being attached. */
  readonly requesttogetOTPpswd = () => this.state.press(() => this.codes.sendAndOpen('updateEmailForm2'));

  readonly signinwithOTPPassword = () =>
    this.signIn(this.forms.requestOTPLoginForm.getRawValue(), { storesGst: this.state.userIdType() === 'mobile' });
  readonly signinwithOTPWTPassword = () =>
    this.signIn(this.forms.otpLoginWithoutPswd.getRawValue(), { statusOfRecord: !this.rules.inCheckout });
  readonly signinupdateEmailForm1 = () => this.attachEmail(this.forms.updateEmailForm1.getRawValue());
  readonly signinupdateEmailForm2 = () => this.attachEmail(this.forms.updateEmailForm2.getRawValue());

  private signIn({ otp, password }: { otp: string; password?: string }, road: Road): Promise<void> {
    return this.state.press(async () => {
      const identifier = this.state.identifier();
      if (!(await this.codes.verify(identifier, otp))) return;
      const reply = await this.requests.otpLogin(identifier, { password });
      if (reply) await this.completion.afterLogin(identifier, reply, { ...road, byCode: true });
    });
  }

  private attachEmail({
    otp,
    mobileOtp,
    password,
  }: {
    otp: string;
    mobileOtp: string;
    password?: string;
  }): Promise<void> {
    return this.state.press(async () => {
      const [mobile, email] = [this.state.mobile(), this.state.email()];
      // the number last: its accepted check is what opens the account, and is used at once
      if (!(await this.codes.verify({ email }, otp)) || !(await this.codes.verify({ mobile }, mobileOtp))) return;
      const reply = await this.requests.otpLogin({ mobile }, { password, email });
      if (reply) await this.completion.afterLogin({ mobile }, reply, { byCode: true });
    });
  }
}
