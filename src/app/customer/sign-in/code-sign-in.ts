import { Injectable, inject } from '@angular/core';
import { SignInCodes } from './sign-in-codes';
import { SignInCompletion, SignInWay } from './sign-in-completion';
import { SignInForms } from './sign-in-forms';
import { SignInPlace } from './sign-in-place';
import { SignInRequests } from './sign-in-requests';
import { SignInState } from './sign-in-state';

/** Signs in to an existing account by one-time code. */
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
  /** A code in place of the password, while an e-mail address is being attached. */
  readonly requesttogetOTPpswd = () => this.state.press(() => this.codes.sendAndOpen('updateEmailForm2'));

  readonly signinwithOTPPassword = () =>
    this.signIn(this.forms.requestOTPLoginForm.getRawValue(), { storesGst: this.state.userIdType() === 'mobile' });
  /** The first sign-in to an account without a password, which this sets. */
  readonly signinwithOTPWTPassword = () =>
    this.signIn(this.forms.otpLoginWithoutPswd.getRawValue(), { statusOfRecord: !this.rules.inCheckout });
  /** Attaches an e-mail address to an account without a password, which this sets too. */
  readonly signinupdateEmailForm1 = () => this.attachEmail(this.forms.updateEmailForm1.getRawValue());
  /** Attaches an e-mail address to an account that has a password. */
  readonly signinupdateEmailForm2 = () => this.attachEmail(this.forms.updateEmailForm2.getRawValue());

  private signIn({ otp, password }: { otp: string; password?: string }, way: SignInWay): Promise<void> {
    return this.state.press(async () => {
      const identifier = this.state.identifier();
      if (!(await this.codes.verify(identifier, otp))) return;
      const reply = await this.requests.otpLogin(identifier, { password });
      if (reply) await this.completion.afterLogin(identifier, reply, { ...way, byCode: true });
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
      // the number last: the sign-in must follow right on its accepted check
      if (!(await this.codes.verify({ email }, otp)) || !(await this.codes.verify({ mobile }, mobileOtp))) return;
      const reply = await this.requests.otpLogin({ mobile }, { password, email });
      if (reply) await this.completion.afterLogin({ mobile }, reply, { byCode: true });
    });
  }
}
