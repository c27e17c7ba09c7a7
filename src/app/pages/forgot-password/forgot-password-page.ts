import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { FormControl, NonNullableFormBuilder, ValidatorFn, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { NavbarService } from '../../core/messages/event-buses';
import { FailureService, unknownReason } from '../../core/requests/failure.service';
import { Latest } from '../../core/requests/latest';
import { customerProfileShape } from '../../core/records/record-shapes';
import { ServiceRequests } from '../../core/requests/service-requests';
import { listOf } from '../../core/records/shapes';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { AccountCodes } from '../../customer/codes/account-codes';

const { maxLength, minLength, pattern, required } = Validators;

const checkPswd: ValidatorFn = ({ value, parent }) =>
  value && value !== parent?.get('passwordp')?.value ? { incorrect: true } : null;

/** A new password for a customer who can show a code sent to the account's number. */
@Injectable()
export class ForgotPasswordPage {
  private readonly alerts = inject(AlertService);
  private readonly codes = inject(AccountCodes);
  private readonly destroyed = inject(DestroyRef);
  private readonly failures = inject(FailureService);
  private readonly forms = inject(NonNullableFormBuilder);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);

  readonly guestForm = this.forms.group({
    guest_mobile: new FormControl<number | null>(null, [required, pattern('[0-9]{10}')]),
  });
  readonly passwordLoginForm = this.forms.group({
    otpp: ['', required],
    passwordp: ['', [required, minLength(6), maxLength(20)]],
    confirmPswd: ['', [required, checkPswd]],
  });

  /** The number that got a code. While there is one, its field is read-only and the code is asked for. */
  readonly userMobileNumber = signal<number | undefined>(undefined);

  private readonly steps = new Latest();

  constructor() {
    inject(NavbarService).updateAdminFormEvent('clearSearchTerm');
    const { passwordp, confirmPswd } = this.passwordLoginForm.controls;
    passwordp.valueChanges.subscribe(() => confirmPswd.updateValueAndValidity());
    this.destroyed.onDestroy(() => this.steps.void());
    whenCustomerGoes(() => {
      this.editGuest();
      this.guestForm.reset();
    });
  }

  readonly saveGuest = async (): Promise<void> => {
    const mobile = this.guestForm.getRawValue().guest_mobile;
    if (mobile === null || this.userMobileNumber() || !(await this.hasPassword(mobile))) return;
    if (this.codes.alreadySentTo === String(mobile)) this.codes.tellAlreadySent({ mobile });
    else if (!(await this.codes.send({ mobile }, 'store'))) return;
    this.guestForm.setValue({ guest_mobile: mobile });
    this.userMobileNumber.set(mobile);
  };

  editGuest(): void {
    this.steps.void();
    this.userMobileNumber.set(undefined);
    this.passwordLoginForm.reset();
  }

  async resendCode(): Promise<void> {
    const mobile = this.userMobileNumber();
    if (mobile) await this.codes.resendCode({ mobile }, 'store');
  }

  readonly passwordLogin = async (): Promise<void> => {
    const mobile = this.userMobileNumber();
    const { otpp, passwordp } = this.passwordLoginForm.getRawValue();
    const verified = mobile && (await this.steps.of(this.codes.verify({ mobile }, otpp, 'store')));
    if (!verified) return;
    if (verified.message) this.alerts.success(verified.message, briefly);
    await this.createUser(String(mobile), passwordp);
  };

  private async hasPassword(mobile: number): Promise<boolean> {
    const answer = await this.services.ask(
      'GETALL_USERS',
      { find: { phone_number: String(mobile) } },
      { read: listOf(customerProfileShape), accept: 'lenient', onFailure: 'alert', latest: this.steps },
    );
    if (!answer?.ok) return false;
    const customer = answer.data.at(0);
    if (!customer) this.alerts.error('Mobile number not registered, please register and login', briefly);
    else if (!customer.password) this.alerts.error('Password not set!', briefly);
    return !!customer?.password;
  }

  private async createUser(username: string, password: string): Promise<void> {
    const answer = await this.services.ask(
      'RESET_PASSWORD',
      { payload: { update: { password } }, find: { username } },
      { onFailure: 'quiet' },
    );
    if (!answer.ok) return this.failures.show(answer.failure, answer.message || unknownReason);
    const result = 'Password Updated';
    this.alerts.success(result, briefly);
    // replaces this page in the history
    if (!this.destroyed.destroyed)
      await this.router.navigateByUrl('/login-new', { replaceUrl: true, state: { result } });
  }
}
