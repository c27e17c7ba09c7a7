import { Injectable, inject } from '@angular/core';
import { FormControl, FormGroup, FormRecord, ValidatorFn, Validators } from '@angular/forms';
import { kindOf } from './identifier';
import { RegistrationField } from './registration-fields';
import { SignInPlace, SignInRules } from './sign-in-place';

const { required } = Validators;
const passwordLength = [Validators.minLength(6), Validators.maxLength(20)];

const anIdentifier: ValidatorFn = ({ value }) => (!value || kindOf(value as string) ? null : { incorrect: true });
const aMobileNumber: ValidatorFn = ({ value }) => (kindOf(value as string) === 'mobile' ? null : { incorrect: true });

function field(...validators: ValidatorFn[]): FormControl<string> {
  return new FormControl('', { nonNullable: true, validators });
}

function formOf(fields: readonly RegistrationField[]): FormRecord<FormControl<string>> {
  return new FormRecord(Object.fromEntries(fields.map(({ name, rules = [] }) => [name, field(...rules)])));
}

/** The panels' forms. The identifier that was looked up is kept in `SignInState`, where no field can change it. */
@Injectable()
export class SignInForms {
  private readonly rules = inject(SignInPlace).rules;
  private account?: number;

  /** `email` takes an identifier of either kind. */
  readonly initialForm = new FormGroup({ email: field(required, anIdentifier) });
  readonly mobileForm = new FormGroup({ mobile: field(aMobileNumber) });
  readonly passwordForm = new FormGroup({ password: field(required) });
  readonly forgotPasswordForm = new FormGroup({ otp: field(required), password: field(required, ...passwordLength) });
  readonly otpLoginWithoutPswd = new FormGroup({
    otp: field(required),
    password: this.firstPassword('otploginwithoutpswd'),
  });
  readonly requestOTPLoginForm = new FormGroup({ otp: field(required) });
  readonly updateEmailForm1 = new FormGroup({
    otp: field(required),
    mobileOtp: field(required),
    password: this.firstPassword('updateEmailForm1'),
  });
  readonly updateEmailForm2 = new FormGroup({ otp: field(required), mobileOtp: field(required) });
  readonly updateEmailForm3 = new FormGroup({ password: field(required, ...passwordLength) });

  readonly initialRegistration = new FormGroup({ otp: field(required), password: field(required, ...passwordLength) });
  readonly individualRegistration = formOf(this.rules.fields.individual);
  readonly businessRegistration = formOf(this.rules.fields.business);
  /** The registration panel as a whole. The details of a type count only while they are shown. */
  readonly registration = new FormGroup({
    initial: this.initialRegistration,
    individual: this.individualRegistration,
    business: this.businessRegistration,
  });

  /** For "Change?". The forms for a sign-in by code and for attaching an e-mail address keep what was typed. */
  resetForms(): void {
    const { initialForm, mobileForm, passwordForm, forgotPasswordForm, registration } = this;
    for (const form of [initialForm, mobileForm, passwordForm, forgotPasswordForm, registration]) form.reset();
  }

  /** Empties the passwords that were typed for another account, so that none is shown or set for this one. */
  turnTo(account: number): void {
    if (account === this.account) return;
    this.account = account;
    for (const { controls } of [this.otpLoginWithoutPswd, this.updateEmailForm1, this.updateEmailForm3])
      controls.password.reset();
  }

  resetAll(): void {
    const { otpLoginWithoutPswd, requestOTPLoginForm, updateEmailForm1, updateEmailForm2, updateEmailForm3 } = this;
    this.resetForms();
    for (const form of [otpLoginWithoutPswd, requestOTPLoginForm, updateEmailForm1, updateEmailForm2, updateEmailForm3])
      form.reset();
  }

  private firstPassword(panel: SignInRules['firstPasswordRequiredOn']): FormControl<string> {
    return field(...(this.rules.firstPasswordRequiredOn === panel ? [required] : []), ...passwordLength);
  }
}
