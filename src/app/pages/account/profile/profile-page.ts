/*
 * Holds the state of the profile page and leads a change from the form to the service. The form is
 * filled from the loaded record; saving compares it with that record, checks a new address or
 * number for other accounts, and either saves at once or first waits for a code. Values are copied
 * when saving starts and passed along, so later typing cannot slip into a request. `before` is the
 * reference for comparison, validation and recognising the same edit, and `reset` is the common
 * way back to viewing.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, ValidatorFn, Validators } from '@angular/forms';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { AppService } from '../../../core/requests/app.service';
import { FailureService } from '../../../core/requests/failure.service';
import { Latest } from '../../../core/requests/latest';
import { CustomerProfile } from '../../../core/records/records';
import { text } from '../../../core/records/shapes';
import { emailPattern } from '../../../core/typing/email-pattern';
import { meantBy } from '../../../core/typing/meant-by';
import { AccountCodes } from '../../../customer/codes/account-codes';
import { CodeTarget } from '../../../customer/codes/one-time-codes';
import { forChanges } from '../../../ui/form/stored-values';
import { notSavedYet, typingOn } from '../../../ui/form/typed-on';
import { Availability, ProfileRequests, ProfileValues, profileValues } from './profile-requests';

const { email, maxLength, minLength, pattern, required } = Validators;

/** What differs between confirming a new number and a new address. */
const otpTypes = {
  mobile: {
    // Takes the address or number from the values passed in, not from the form, so that sending,
    // resending and verifying use the same target.
    target: ({ phone_number }: ProfileValues): CodeTarget => ({ mobile: phone_number }),
    sendAs: 'store',
    verifyAs: 'user',
    codeRule: required,
    sent: 'OTP has been sent to your registered Mobile Number.',
    taken: 'Mobile number is already registered with another account.',
  },
  email: {
    target: ({ email }: ProfileValues): CodeTarget => ({ email }),
    sendAs: undefined,
    verifyAs: undefined,
    codeRule: null,
    sent: 'OTP has been sent to your registered Email.',
    taken: 'Email is already registered with another account.',
  },
} as const;

type OtpType = keyof typeof otpTypes;

/** The customer's name, address, number and gender. A new number or address is saved only after its code. */
@Injectable()
export class ProfilePage {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly codes = inject(AccountCodes);
  private readonly failures = inject(FailureService);
  private readonly forms = inject(NonNullableFormBuilder);
  private readonly requests = inject(ProfileRequests);

  /** The record that has filled the form. It can be older than `profileDetails`, which loads also during an edit. */
  private before = profileValues();

  /**
   * The rules read `before`, and Angular validates controls while building them, so that field has
   * to be initialised above. Angular closes a string pattern with "$", and together with the
   * length of 10 this leaves ten digits without a leading zero: "9000000001" passes, while
   * "+9000000001" fits the pattern but is too long.
   */
  readonly userRegistartionForm = this.forms.group({
    name: ['', this.rulesFor('name', required, minLength(3), maxLength(40), pattern('^[a-zA-Z][a-z A-Z]*$'))],
    email: ['', this.rulesFor('email', required, maxLength(50), email, pattern(emailPattern))],
    country_code: '+91',
    phone_number: [
      '',
      this.rulesFor('phone_number', required, minLength(10), maxLength(10), pattern('^[+]*[(]{0,1}[1-9]{1}[0-9]{9}')),
    ],
    gender: '',
  });
  readonly otpLoginForm = this.forms.group({ otp: '' });

  readonly profileDetails = signal<CustomerProfile | undefined>(undefined);
  /**
   * The form is enabled only in "edit". "code" means that `awaited` is set and the form shows what
   * will be saved.
   */
  readonly mode = signal<'view' | 'edit' | 'code'>('view');

  /**
   * Kept apart from `steps`, since `reset` voids those and then starts a load of its own.
   */
  private readonly loads = new Latest();
  /** The steps towards a change; "Cancel" drops the one under way. */
  private readonly steps = new Latest();
  /** What the code was sent for, whatever the form holds by the time it is confirmed. */
  private awaited?: { readonly otpType: OtpType; readonly values: ProfileValues };

  constructor() {
    this.reset();
    // Drops a check or code request still under way when the page goes. An update already sent is
    // not tracked here and runs to its end.
    inject(DestroyRef).onDestroy(() => this.steps.void());
  }

  onedit(): void {
    this.userRegistartionForm.enable();
    this.mode.set('edit');
  }

  /** "Save Changes" */
  readonly formCheck = async (): Promise<void> => {
    const { email, name, phone_number, gender } = this.userRegistartionForm.getRawValue();
    // Leaves out `country_code`, which the form shows but the update does not send.
    const values = { email, name, phone_number, gender };
    // "Asha@Example.com" and "+91 98765 43210" may be stored, and the services would find them with this very customer
    const newEmail = meantBy.lowerCaseEmail(email) !== meantBy.lowerCaseEmail(this.before.email);
    const newNumber = meantBy.mobile(phone_number) !== meantBy.mobile(this.before.phone_number);
    // Set up before the first await, so that typing during the checks is noticed too.
    const typedOn = typingOn(this.userRegistartionForm);
    // The checks run one after the other, and the first that does not answer "free" ends the save.
    if (newEmail && !(await this.isFree('email', this.requests.emailCheck(values)))) return;
    if (newNumber && !(await this.isFree('mobile', this.requests.mobileCheck(values)))) return;
    // One code covers both values and goes to the number if that is new. With only a new address
    // it goes there, and a changed name or gender needs none.
    if (newNumber || newEmail) await this.askForCode(newNumber ? 'mobile' : 'email', values, typedOn);
    else await this.save(values, typedOn);
  };

  readonly confirm = async (): Promise<void> => {
    if (!this.awaited) return;
    const { otpType, values } = this.awaited;
    const { target, verifyAs } = otpTypes[otpType];
    const verified = this.codes.verify(target(values), this.otpLoginForm.getRawValue().otp, verifyAs);
    // The form is disabled while the code is awaited, so nothing can have been typed on.
    if (await this.steps.of(verified)) await this.save(values, () => false, otpType);
  };

  async resendCode(): Promise<void> {
    if (!this.awaited) return;
    const { target, sendAs } = otpTypes[this.awaited.otpType];
    await this.codes.resendCode(target(this.awaited.values), sendAs);
  }

  /**
   * Serves both giving up and finishing. It shows the record already known at once, then loads it
   * afresh without waiting. The mode must be "view" by then, or the reply would not refill the
   * form.
   */
  reset(): void {
    this.steps.void();
    this.awaited = undefined;
    this.codes.closeWindow();
    this.otpLoginForm.reset();
    this.mode.set('view');
    this.showProfile();
    void this.getProfileDetails();
  }

  private async getProfileDetails(): Promise<void> {
    if (!this.requests.signedIn) return;
    const answer = await this.loads.of(this.requests.getProfile());
    // A refusal stays silent here; other failures are shown. Either way the record shown before
    // remains.
    if (answer?.ok === false && !answer.failure.refusal) await this.failures.show(answer.failure);
    const profile = answer?.ok && answer.data.at(0);
    if (!profile) return;
    this.profileDetails.set(profile);
    this.requests.storeName(profile.name);
    // what the customer has begun to type meanwhile stays
    if (this.mode() === 'view') this.showProfile();
  }

  private showProfile(): void {
    const profile = this.profileDetails();
    // Set before the form is filled, because filling it runs the rules that compare with `before`.
    // It is a new object each time, by which `save` recognises another edit.
    this.before = profileValues(profile);
    // Without a record the form falls back to its initial values, blank apart from "+91".
    this.userRegistartionForm.reset(
      profile && {
        ...this.before,
        name: profile.name ?? this.app.userName(),
        country_code: text(profile['country_code']) || '+91',
      },
    );
    this.userRegistartionForm.disable();
  }

  private async isFree(otpType: OtpType, check: Promise<Availability>): Promise<boolean> {
    // Gives nothing when the step has been dropped. That counts as not free, but neither warns nor
    // resets.
    const availability = await this.steps.of(check);
    if (availability === 'taken') {
      this.alerts.warn(otpTypes[otpType].taken, briefly);
      this.reset();
    }
    return availability === 'free';
  }

  private async askForCode(otpType: OtpType, values: ProfileValues, typedOn: () => boolean): Promise<void> {
    const { target, sendAs, codeRule, sent } = otpTypes[otpType];
    // Asked before sending, to spare a code for outdated values, and again after the reply, since
    // typing may go on while it is sent.
    if (typedOn()) return this.tellUnsaved();
    if (!(await this.steps.of(this.codes.send(target(values), sendAs)))) return;
    if (typedOn()) return this.tellUnsaved();
    this.awaited = { otpType, values };
    this.userRegistartionForm.patchValue(values);
    this.userRegistartionForm.disable();
    // Set before the reset, which validates anew; setting rules alone does not. For an address,
    // null removes the rule left by an earlier mobile code.
    this.otpLoginForm.controls.otp.setValidators(codeRule);
    this.otpLoginForm.reset();
    this.mode.set('code');
    this.alerts.success(sent, briefly);
  }

  /** An update that has been sent cannot be taken back, so its reply is handled even after "Cancel". */
  private async save(values: ProfileValues, typedOn: () => boolean, confirmed?: OtpType): Promise<void> {
    const { before } = this;
    const saved = await this.requests.profileUpdate(values, before);
    // The customer has stayed where they were, in "edit" or "code", and can try again.
    if (!saved) return;
    if (confirmed === 'mobile') await this.requests.otpLogging(values);
    // Puts the saved values into the known record, so that `reset` shows them without waiting for
    // the reload.
    this.profileDetails.update((profile) => profile && { ...profile, ...saved });
    const sameEdit = this.before === before;
    // After a cancel and a new edit, `before` is another object, and `typedOn` would speak of the
    // old edit. Then `dirty` tells whether the new one holds anything to keep.
    if (this.mode() !== 'edit' || !(sameEdit ? typedOn() : this.userRegistartionForm.dirty)) return this.reset();
    // The next save compares with these, so a number just confirmed needs no second code. They are
    // the typed values, not `saved`: a gender changed in another tab is not in this form, and
    // would otherwise look changed back by the customer.
    if (sameEdit) this.before = values;
    this.tellUnsaved();
  }

  /** Whoever has typed on after "Save Changes" goes on editing. */
  private tellUnsaved(): void {
    this.alerts.warn(notSavedYet, briefly);
  }

  /**
   * Passes a function, because `before` is replaced during the page's life and the rules must see
   * the current one.
   */
  private rulesFor(field: keyof ProfileValues, ...rules: ValidatorFn[]): ValidatorFn[] {
    return forChanges(rules, () => this.before[field]);
  }
}
