/*
 * Puts the re-send window in front of sending: while it lasts, a press gets an error alert, and
 * otherwise a code goes out.
 */
import { Injectable, inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { Busy } from '../../core/requests/busy';
import { CodeTarget, Naming, OneTimeCodes, nameOf } from './one-time-codes';

/** One-time codes with the "Resend Code" of the profile, password and forgotten-password pages. */
@Injectable()
export class AccountCodes extends OneTimeCodes {
  private readonly alerts = inject(AlertService);
  /**
   * The window starts only once the service has accepted, so it can't hold back a second press
   * made before that.
   */
  private readonly resending = new Busy();

  async resendCode(target: CodeTarget, naming?: Naming): Promise<void> {
    if (this.alreadySentTo) return this.tellAlreadySent(target);
    if (await this.resending.run(() => this.send(target, naming)))
      this.alerts.success('OTP has been sent Successfully!', briefly);
  }

  tellAlreadySent(target: CodeTarget): void {
    this.alerts.error(`OTP already sent to this ${'email' in target ? 'email' : 'number'} ${nameOf(target)}`, briefly);
  }
}
