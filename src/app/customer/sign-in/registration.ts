import { Injectable, computed, effect, inject, untracked } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { somethingBad } from '../../core/requests/failure.service';
import { CompanyAddress, RegistrationDetails } from './company-address';
import { CustomerLoginService } from './customer-login.service';
import { PasswordSignIn } from './password-sign-in';
import { CustomerType, RegistrationField } from './registration-fields';
import { SignInCodes } from './sign-in-codes';
import { SignInCompletion } from './sign-in-completion';
import { SignInForms } from './sign-in-forms';
import { SignInPlace } from './sign-in-place';
import { SignInRequests } from './sign-in-requests';
import { SignInState } from './sign-in-state';
import { SignUpOffer } from './sign-up-offer';

/** Makes an account for a new number: by its code alone, or with the details that the shop demands. */
@Injectable()
export class Registration {
  private readonly alerts = inject(AlertService);
  private readonly codes = inject(SignInCodes);
  private readonly companyAddress = inject(CompanyAddress);
  private readonly completion = inject(SignInCompletion);
  private readonly forms = inject(SignInForms);
  private readonly offer = inject(SignUpOffer, { optional: true });
  private readonly passwords = inject(PasswordSignIn);
  private readonly requests = inject(SignInRequests);
  private readonly rules = inject(SignInPlace).rules;
  private readonly settings = inject(CustomerLoginService);
  private readonly state = inject(SignInState);

  private readonly is_mandatory = computed(() => {
    const { mandatory, customers } = this.settings.registrationSettings();
    const names = (type: string) =>
      mandatory && customers.some((entry) => entry === 'ALL' || entry.toUpperCase() === type);
    return { individual: names('INDIVIDUAL CUSTOMER'), business: names('BUSINESS CUSTOMER') };
  });
  /** The number whose account has been made here. If the sign-in after that fails, SIGN UP repeats only the sign-in. */
  private registered?: string;
  /** What the panel shows. A press can come between the shop's settings and their drawing. */
  private shown: { readonly types: boolean; readonly fields: readonly RegistrationField[] } = {
    types: false,
    fields: [],
  };

  readonly offersTypes = computed(() => this.settings.enableBusinessUser() && !this.rules.businessOnly);
  readonly asksDetails = computed(() => this.is_mandatory()[this.state.customerType()]);
  /** The details that are asked for now. An e-mail address from the first step is not asked for again. */
  readonly fields = computed(() =>
    this.asksDetails()
      ? this.rules.fields[this.state.customerType()].filter(({ name }) => name !== 'email' || !this.state.email())
      : [],
  );
  readonly details = computed(() => this.forms.registration.controls[this.state.customerType()]);
  /** A guest who may yet be asked for details is not told that a code will do. */
  readonly byCodeAlone = computed(() => this.settings.known() && !this.asksDetails());

  constructor() {
    effect(() => {
      this.judgeShown();
      this.shown = { types: this.offersTypes(), fields: this.fields() };
    });
  }

  async getBusinessSettings(): Promise<void> {
    await this.settings.getBusinessUserSettings();
    await this.settings.checkoutSettings();
  }

  /** Sets the type, despite its name, and drops the free sample chosen so far. */
  getUserType(type: CustomerType): void {
    this.offer?.drop();
    this.state.customerType.set(type);
  }

  readonly submit = () =>
    this.state.press(async () => {
      const { shown } = this;
      // they have failed or are late: asked for once more
      if (!this.settings.known()) await this.state.inTime(this.getBusinessSettings());
      if (!this.settings.known()) return this.alerts.error(somethingBad, briefly);
      this.judgeShown();
      // the form itself shows what is missing
      if (this.fields().some((field) => !shown.fields.includes(field))) return;
      if (this.offersTypes() && !shown.types)
        return this.alerts.warn('Please choose between "Individual User" and "Business User" first.', briefly);
      await (this.asksDetails() ? this.signUp() : this.signinWithOtp());
    });

  /** Only the details that are asked for are judged. */
  private judgeShown(): void {
    const [details, fields] = [this.details(), this.fields()];
    untracked(() => {
      this.forms.individualRegistration.disable();
      this.forms.businessRegistration.disable();
      for (const { name } of fields) details.controls[name].enable();
    });
  }

  private async signinWithOtp(): Promise<void> {
    const [mobile, email, customer_type] = [
      this.state.mobile(),
      this.state.email(),
      `${this.state.customerType()} customer`,
    ];
    const { otp, password } = this.forms.initialRegistration.getRawValue();
    if (!(await this.codes.verify({ mobile }, otp))) return;
    const reply = await this.requests.otpLogin({ mobile }, { password, email, customer_type });
    if (reply) this.completion.afterSignUp({ mobile, email, customer_type }, reply);
  }

  private async signUp(): Promise<void> {
    const mobile = this.state.mobile();
    const { otp, password } = this.forms.initialRegistration.getRawValue();
    if (this.registered !== mobile && !(await this.register(mobile, otp, password))) return;
    this.registered = mobile;
    await this.passwords.signIn({ mobile }, password);
  }

  private async register(mobile: string, otp: string, password: string): Promise<boolean> {
    const type = this.state.customerType();
    const typed: RegistrationDetails = this.details().getRawValue();
    const details = { ...typed, email: this.state.email() || (typed.email ?? '') };
    const { name, email, company, company_address, gst_no = '', pan_no = '' } = details;
    const account = {
      name,
      email,
      phone_number: mobile,
      ...(type === 'business' && { company_name: company, gst_number: gst_no, pan_number: pan_no, company_address }),
      password,
      customer_type: `${type} customer`,
    };
    if (!(await this.codes.verify({ mobile }, otp))) return false;
    const accepted = await this.requests.register(account, async (customer) => {
      if (type === 'business' && this.rules.savesCompanyAddress)
        void this.companyAddress.addAddress(customer.id, mobile, details);
      await this.offer?.take(customer, type);
    });
    if (accepted?.message) this.alerts.success(accepted.message, briefly);
    return !!accepted;
  }
}
