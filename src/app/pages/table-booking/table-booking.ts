/*
 * Takes a booking from the filled form to the service's answer, while TableChoice owns the form,
 * the slots and the seats. saveForm brings day, slots and seats up to date, checks the form and
 * hands over to book, which verifies the code, sends the request and resets everything once it is
 * confirmed. The customer may leave during a wait, so book looks again before it goes on.
 */
import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LoaderService } from '../../core/messages/loader.service';
import { Busy } from '../../core/requests/busy';
import { FailureService, unknownReason } from '../../core/requests/failure.service';
import { Failed, ServiceRequests } from '../../core/requests/service-requests';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { OneTimeCodes } from '../../customer/codes/one-time-codes';
import { SignedInCustomerService } from '../../customer/signed-in-customer.service';
import { TableChoice } from './table-choice';

/** Proves the mobile number by a one-time code, and only then sends the booking. */
@Injectable()
export class TableBooking {
  private readonly alerts = inject(AlertService);
  private readonly choice = inject(TableChoice);
  private readonly codes = inject(OneTimeCodes);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly loader = inject(LoaderService);
  private readonly services = inject(ServiceRequests);
  private readonly visit = inject(DestroyRef);
  /**
   * The very form that TableChoice built, so choice has to be initialised above.
   */
  private readonly form = this.choice.tableBookingForm;
  private readonly working = new Busy();

  /** A booking was tried without a slot. */
  readonly showmsg2 = signal(false);
  /** A code was asked for with a number that is none. */
  readonly showmsg3 = signal(false);

  constructor() {
    whenCustomerGoes(() => this.startAnew());
  }

  async verifyMobileNumber(): Promise<void> {
    const field = this.form.controls.mobile_number;
    const mobile = field.value ?? '';
    this.showmsg3.set(field.invalid);
    // Replaces the errors the validators found, so an empty number carries pattern here and not
    // required.
    if (field.invalid) return field.setErrors({ pattern: true });
    if (this.codes.alreadySentTo === mobile)
      return this.alerts.error(`OTP has been already sent to ${mobile}`, briefly);
    await this.covered(async () => {
      if (!(await this.codes.send({ mobile }))) return;
      this.alerts.success(`OTP has been sent to ${mobile}`, briefly);
      this.scrollUp();
    });
  }

  async saveForm(): Promise<void> {
    // Comes before the form is checked, so that a date which has passed since it was chosen is
    // invalid by then.
    this.choice.renewDay();
    await this.choice.settled();
    const { time, no_of_persons } = this.form.controls;
    // "12 people" gives 12. An empty field gives NaN, which is never greater than the seats, and
    // is left to the required rule.
    const persons = parseInt(no_of_persons.value ?? '', 10);
    this.showmsg2.set(time.invalid);
    // Must follow settled, because loading seats validates the field again and would wipe an error
    // set by hand. While the count is unknown, Infinity lets any number pass.
    if (persons > (this.choice.noOfPerson() ?? Infinity)) no_of_persons.setErrors({ incorrect: true });
    if (this.form.invalid || this.visit.destroyed) return;
    await this.covered(() => this.book(persons));
    this.scrollUp();
  }

  private async book(no_of_persons: number): Promise<void> {
    // Copied before the first wait, so that typing during the verification does not alter what is
    // sent.
    const { name, email_address, mobile_number, date, time, add_outlet, optional_message, is_active, otp } =
      this.form.getRawValue();
    // Taken before the waits, so that it stands for the customer who started the booking.
    const isHere = this.customer.presence();
    const verified = await this.codes.verify({ mobile: mobile_number ?? '' }, otp ?? '');
    if (this.visit.destroyed || !isHere()) return;
    if (!verified) return this.alerts.error('Please Enter Valid OTP!', briefly);
    const booking = { name, email_address, mobile_number, date, time, no_of_persons, add_outlet, optional_message };
    const answer = await this.services.ask(
      'ADD_TABLEBOOKING',
      { payload: { tablebooking_creation: { ...booking, is_active, status: 'New' } } },
      { accept: 'confirmed', onFailure: 'quiet' },
    );
    // Stands before both outcomes: a new customer neither reads the result nor has the form reset
    // by it.
    if (!isHere()) return;
    if (!answer.ok) return this.tell(answer);
    this.alerts.success('Table Booking Confirmed', briefly);
    this.startAnew();
  }

  private startAnew(): void {
    this.choice.reset();
    this.choice.validateForm.set(false);
    this.showmsg2.set(false);
    this.showmsg3.set(false);
  }

  private async tell({ failure, message }: Failed): Promise<void> {
    // the words of a reply that neither confirms nor refuses might read like a confirmation
    const unclear = failure.refusal && failure.refusal.success !== 0 && failure.status === 200;
    // Without words in the reply, too, the unknown reason is shown.
    await this.failures.show(unclear ? undefined : failure, (!unclear && message) || unknownReason);
  }

  private async covered(work: () => Promise<void>): Promise<void> {
    // work is called inside the callback, so nothing starts before Busy runs it.
    await this.working.run(() => this.loader.cover(work()));
  }

  private scrollUp(): void {
    // The work may end after the page has closed, and the scroll would then move another page.
    if (!this.visit.destroyed) window.scrollTo({ top: 0, behavior: 'smooth' });
  }
}
