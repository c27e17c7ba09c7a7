import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { Latest } from '../../../core/requests/latest';
import { customerProfileShape } from '../../../core/records/record-shapes';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { listOf } from '../../../core/records/shapes';
import { AccountHolder } from '../../../customer/account-holder';
import { AccountCodes } from '../../../customer/codes/account-codes';
import { refusedChangeTeller } from '../refused-change';

const passwordRules = [Validators.required, Validators.minLength(6), Validators.maxLength(20)];

/** A new password, authorised by a code to the number on record. */
@Injectable()
export class ChangePasswordPage {
  private readonly alerts = inject(AlertService);
  private readonly codes = inject(AccountCodes);
  private readonly forms = inject(NonNullableFormBuilder);
  private readonly services = inject(ServiceRequests);
  private readonly tellRefused = refusedChangeTeller();
  private readonly holder = inject(AccountHolder);
  private readonly id = this.holder.id();

  readonly changePasswordForm = this.forms.group({
    new_password: ['', passwordRules],
    confirm_password: ['', passwordRules],
  });
  readonly otpLoginForm = this.forms.group({ otp: ['', Validators.required] });

  /** Whether the password fields show what is wrong with them. */
  readonly marked = signal(false);
  readonly noPassword = signal(false);
  /** The number that got the code, while the code form is open. */
  readonly codeSentTo = signal<string | undefined>(undefined);

  private readonly loads = new Latest();
  private readonly steps = new Latest();
  private account?: { readonly hasPassword: boolean; readonly mobile: string };
  private loaded = this.getProfileDetails();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.steps.void());
  }

  /** To be called when the tab is chosen. */
  async open(): Promise<void> {
    this.loaded = this.getProfileDetails();
    this.reset();
    // until the record has arrived nobody knows whether there is a password
    if (this.account || (await this.stillWanted())) this.passCheck();
  }

  /** Sends the code that `confirm` needs. */
  readonly formCheck = async (): Promise<void> => {
    if (!this.checkedPassword()) return;
    // the profile may have changed the number since, here or in another tab
    this.loaded = this.getProfileDetails();
    if (!(await this.stillWanted())) return;
    if (!this.account?.hasPassword) return this.passCheck();
    const { mobile } = this.account;
    if (!(await this.steps.of(this.codes.send({ mobile }, 'store')))) return;
    this.codeSentTo.set(mobile);
    this.alerts.success(`OTP has been sent to ${mobile}`, briefly);
  };

  async resendCode(): Promise<void> {
    const mobile = this.codeSentTo();
    if (mobile) await this.codes.resendCode({ mobile }, 'store');
  }

  /** The passwords are checked once more before the code, so that a mistake in them does not use it up. */
  readonly confirm = async (): Promise<void> => {
    const mobile = this.codeSentTo();
    if (!mobile || !this.checkedPassword()) return;
    const verified = this.codes.verify({ mobile }, this.otpLoginForm.getRawValue().otp, 'store');
    if (await this.steps.of(verified)) await this.resetPassword();
  };

  private async resetPassword(): Promise<void> {
    const new_password = this.checkedPassword();
    if (!new_password) return;
    const answer = await this.services.ask(
      'CHANGE_PASSWORD',
      { payload: { password_details: { new_password } }, find: { id: this.id } },
      { onFailure: 'quiet' },
    );
    // the next customer is told nothing
    if (this.holder.id() !== this.id) return;
    if (!answer.ok) return this.tellRefused(answer);
    this.reset();
    if (answer.message) this.alerts.success(answer.message, briefly);
  }

  private async getProfileDetails(): Promise<void> {
    if (!this.id) return;
    const extras = {
      find: { id: this.id },
      pagination: true,
      paginationDetails: { limit: 0, pageSize: 10 },
      sorting: true,
      sortingDetails: { email: -1 },
    };
    const answer = await this.services.ask(
      'GET_CUSTOMER',
      { extras },
      { read: listOf(customerProfileShape), accept: 'lenient', onFailure: 'session', latest: this.loads },
    );
    const record = answer?.ok && answer.data.at(0);
    if (record) this.account = { hasPassword: !!record.password, mobile: record.phone_number ?? '' };
  }

  /** Waits for the record. Resolves with nothing when the tab has been reset or left meanwhile. */
  private stillWanted(): Promise<true | undefined> {
    return this.steps.of(this.loaded.then(() => true as const));
  }

  private passCheck(): void {
    if (this.account?.hasPassword) return;
    this.noPassword.set(true);
    this.alerts.warn('Please set password first!', briefly);
  }

  private reset(): void {
    this.steps.void();
    this.changePasswordForm.reset();
    this.otpLoginForm.reset();
    this.codes.closeWindow();
    this.codeSentTo.set(undefined);
    this.noPassword.set(false);
  }

  /** The new password when both fields are right; otherwise the customer sees what is wrong. */
  private checkedPassword(): string | undefined {
    const { new_password, confirm_password } = this.changePasswordForm.getRawValue();
    if (this.changePasswordForm.invalid) this.marked.set(true);
    else if (new_password !== confirm_password) this.alerts.error('Confirm password is not matched', briefly);
    else return new_password;
    return undefined;
  }
}
