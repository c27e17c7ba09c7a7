import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, ValidatorFn, Validators } from '@angular/forms';
import { ActivatedRoute, Router } from '@angular/router';
import { memberShape } from '../../catalogue/member';
import { productBy } from '../../catalogue/product-by-id';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LoaderService } from '../../core/messages/loader.service';
import { openPage } from '../../core/navigation/open-page';
import { inAppUrl } from '../../core/navigation/safe-url';
import { Busy } from '../../core/requests/busy';
import { FailureService } from '../../core/requests/failure.service';
import { Latest } from '../../core/requests/latest';
import { RequestFailure } from '../../core/requests/request-failure';
import { ServiceRequests } from '../../core/requests/service-requests';
import { firstOf } from '../../core/records/shapes';
import { emailPattern } from '../../core/typing/email-pattern';
import { meantBy } from '../../core/typing/meant-by';
import { LocalService } from '../../core/storage/local.service';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { mobilePattern } from '../../customer-forms/enquiry/enquiry-fields';
import { OneTimeCodes } from '../../customer/codes/one-time-codes';
import { notBlank } from '../../ui/form/not-blank';

/** Long enough to read that it has worked. */
const leaveAfterMs = 2000;

/** One address, or several with commas between them. */
const emails: ValidatorFn = ({ value }) => {
  const given = value ? String(value).split(',') : [];
  return given.every((email) => emailPattern.test(email)) ? null : { pattern: true };
};

const needed = [Validators.required, notBlank];

const lastTenDigits = (mobile = '') => mobile.replace(/\D/g, '').slice(-10);

/** A member company of the catalogue opens its account. That signs nobody in. */
@Injectable()
export class MemberRegistrationPage {
  private readonly alerts = inject(AlertService);
  private readonly codes = inject(OneTimeCodes);
  private readonly failures = inject(FailureService);
  private readonly left = inject(DestroyRef);
  private readonly loader = inject(LoaderService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  private readonly busy = new Busy();
  private readonly lookUps = new Latest();
  /** The last look-up. It ends with its failure where the directory gave no answer. */
  private lookedUp?: { readonly memberId: string; readonly failure: Promise<RequestFailure | undefined> };
  /** The number in the record of the typed member id; empty if that has none. A code proves that one alone. */
  private membersMobile?: string;
  private leaving?: ReturnType<typeof setTimeout>;

  private readonly membersOwn: ValidatorFn = ({ value }) =>
    value && this.membersMobile !== undefined && lastTenDigits(String(value)) !== this.membersMobile
      ? { pattern: true }
      : null;

  readonly initialRegistration = inject(NonNullableFormBuilder).group({
    memberId: ['', needed],
    nameOfOrganization: ['', needed],
    ownerName: ['', needed],
    mobile: ['', [Validators.required, Validators.maxLength(10), Validators.pattern(mobilePattern), this.membersOwn]],
    otp: ['', needed],
    email: ['', [Validators.required, Validators.maxLength(100), emails]],
    password: ['', needed],
  });
  readonly validateInitialRegistration = signal(false);

  constructor() {
    openPage({ scrollToTop: true, clearSearchTerm: true });
    this.left.onDestroy(() => clearTimeout(this.leaving));
    whenCustomerGoes(() => {
      this.lookUps.void();
      this.initialRegistration.reset();
    });
  }

  /** The customer has typed a member id. */
  captureMemberId(): void {
    const { ownerName, mobile, email } = this.initialRegistration.controls;
    for (const field of [ownerName, mobile, email]) field.markAsPristine();
    this.findMember();
  }

  private findMember(): void {
    const memberId = this.initialRegistration.controls.memberId.value;
    this.lookedUp = { memberId, failure: this.lookUp(memberId) };
  }

  verifyMobileNumber(): Promise<void> {
    return this.underOverlay(async () => {
      const { mobile } = this.initialRegistration.controls;
      this.validateInitialRegistration.set(true);
      if (mobile.invalid) return mobile.setErrors({ pattern: true });
      const number = mobile.value;
      if (await this.codes.send({ mobile: number })) this.alerts.success(`OTP has been sent to ${number}`, briefly);
    });
  }

  readonly registerMember = () =>
    this.underOverlay(async () => {
      // the look-up may have changed the entries since the press
      if (this.initialRegistration.invalid) return;
      const { nameOfOrganization, email, mobile, password, memberId, ownerName, otp } =
        this.initialRegistration.getRawValue();
      if (!(await this.codes.verify({ mobile }, otp))) return;
      // a signed-in customer's orders carry this name
      if (!this.storage.text('UserId')) this.storage.set('UserName', ownerName);

      const account = { nameOfOrganization, email, mobile, password, memberId, ownerName };
      const answer = await this.services.ask(
        'ADD_MEMBER',
        { payload: { create_member: { ...account, state: 'Member', status: 'Approve' } } },
        { accept: 'affirmative', onFailure: 'alert' },
      );
      if (!answer.ok || this.left.destroyed) return;
      this.alerts.success('Member Has Been Registered Successfully', briefly);
      const backToUrl = inAppUrl(this.route.snapshot.queryParamMap.get('url'));
      this.leaving = setTimeout(() => {
        // the customer may have set out for another page, whose script is still loading
        if (!this.router.currentNavigation()) void this.router.navigateByUrl(backToUrl, { replaceUrl: true });
      }, leaveAfterMs);
    });

  private async lookUp(memberId: string): Promise<RequestFailure | undefined> {
    const { controls } = this.initialRegistration;
    this.membersMobile = undefined;
    controls.mobile.updateValueAndValidity();
    if (!memberId.trim()) return void this.lookUps.void();
    const answer = await this.services.ask('PRODUCT_DETAILS', productBy({ memberId }), {
      read: firstOf(memberShape),
      onFailure: 'log',
      latest: this.lookUps,
    });
    if (answer?.ok === false && !answer.failure.refusal && answer.failure.status !== 404) return answer.failure;
    if (!answer?.ok || !answer.data) return undefined;
    const { company_profile: profile, contact_details: contact } = answer.data;
    this.membersMobile = lastTenDigits(contact?.mobile);
    controls.mobile.updateValueAndValidity();
    const known = [
      [controls.ownerName, profile?.['ceo/md/owner name']],
      [controls.mobile, meantBy.mobile(contact?.mobile ?? '')],
      [controls.email, meantBy.lowerCaseEmail(contact?.email ?? '')],
    ] as const;
    // what the customer has typed since they named the member stays
    for (const [field, value] of known) if (value && field.pristine) field.setValue(value);
    return undefined;
  }

  /** A failed look-up does not prove that nobody has the id. It is repeated once; if that fails too, nothing is sent. */
  private async numberIsKnown(): Promise<boolean> {
    const last = this.lookedUp;
    if (last?.memberId !== this.initialRegistration.controls.memberId.value || (await last.failure)) this.findMember();
    const failure = await this.lookedUp?.failure;
    if (failure) await this.failures.show(failure);
    return !failure;
  }

  /** One press at a time, none after the registration, and none before it is known whose number counts. */
  private async underOverlay(work: () => Promise<void>): Promise<void> {
    if (this.leaving !== undefined) return;
    const known = async () => {
      if (await this.numberIsKnown()) await work();
    };
    await this.busy.run(() => this.loader.cover(known()));
  }
}
