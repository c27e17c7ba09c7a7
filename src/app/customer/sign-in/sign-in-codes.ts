import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { OneTimeCodes, nameOf } from '../codes/one-time-codes';
import { Identifier } from './identifier';
import { SignInPlace } from './sign-in-place';
import { ScreenType, SignInState } from './sign-in-state';

/** Sends the one-time codes that a panel asks for, and has them checked. */
@Injectable()
export class SignInCodes {
  private readonly alerts = inject(AlertService);
  private readonly codes = inject(OneTimeCodes);
  private readonly rules = inject(SignInPlace).rules;
  private readonly state = inject(SignInState);

  constructor() {
    this.codes.beForSignIn();
  }

  /** The panel opens only once its codes have been sent. */
  async sendAndOpen(screen: ScreenType): Promise<void> {
    let sentTo = '';
    for (const target of this.targetsOf(screen)) {
      if (!(await this.state.inTime(this.codes.send(target)))) {
        // one code of two is of no use, so "Resend?" works at once
        if (sentTo) this.codes.closeWindow();
        return;
      }
      sentTo = nameOf(target);
    }
    if (screen === 'forgotPassword')
      sentTo = this.state.userIdType() === 'email' ? 'your registered Email.' : 'your registered Mobile Number.';
    this.alerts.success(`OTP has been sent to ${sentTo}`, briefly);
    this.state.screenType.set(screen);
  }

  readonly resendCode = () =>
    this.state.press(async () => {
      const screen = this.state.screenType();
      const last = this.codes.alreadySentTo;
      const atOnce = this.rules.inCheckout && screen === 'initialRegistration';
      if (last === undefined || atOnce) return this.sendAndOpen(screen);
      const gap = screen === 'otploginwithoutpswd' ? '  ' : ' ';
      this.alerts.error(`OTP has been already sent to${gap}${last}`, briefly);
    });

  async verify(target: Identifier, code: string): Promise<boolean> {
    return !!(await this.state.inTime(this.codes.verify(target, code)));
  }

  private targetsOf(screen: ScreenType): Identifier[] {
    const [mobile, email] = [this.state.mobile(), this.state.email()];
    if (screen === 'initialRegistration') return [{ mobile }];
    // a code to the new address alone would open the account of a number that nobody has proved
    if (screen === 'updateEmailForm1' || screen === 'updateEmailForm2') return [{ mobile }, { email }];
    return [this.state.identifier()];
  }
}
