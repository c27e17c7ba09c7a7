/*
 * Collects a delivery address and has the sample's order prepared for it. A saved address fills
 * the form first; AddressEntry then works on the same controls and asks through `delivers` whether
 * a point can be reached. Saving confirms the entry, checks the form, builds the record and hands
 * it to `orders`; only its success answers true. The checks have three outcomes, yes, no and
 * undefined for a failure, and `told` reports the last.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, inject, input, output, signal } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, ValidatorFn, Validators } from '@angular/forms';
import { Point, pointIn } from '../../core/maps/point';
import { FailureService, somethingBad } from '../../core/requests/failure.service';
import { emailPattern } from '../../core/typing/email-pattern';
import { addressRecord, addressValues } from '../../customer/addresses/customer-address';
import { namePattern } from '../../customer/sign-in/identifier';
import { RegistrationOfferApiService } from '../../order/free-sample/registration-offer-api.service';
import { RegistrationOfferInitiationApiService } from '../../order/free-sample/registration-offer-initiation-api.service';
import { AddressEntry } from '../../ui/address-entry/address-entry';
import { AddressEntryComponent } from '../../ui/address-entry/address-entry.component';
import { AddressPartDirective } from '../../ui/address-entry/address-part.directive';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { FieldComponent } from '../../ui/form/field.component';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { TypedDirective } from '../../ui/form/typed.directive';

/**
 * The reverse of Validators.pattern: a match is the error. "0000000000" passes the ten-digit rule
 * and is stopped here. Patterns must not carry the g flag, since `test` would then start from
 * where the last match ended.
 */
const refuses =
  (pattern: RegExp): ValidatorFn =>
  ({ value }) =>
    pattern.test(String(value)) ? { incorrect: true } : null;

/**
 * Said when there is no point on the map and the test without one does not answer yes.
 */
const tooVague =
  'We send samples only near our shop, and cannot look up how far away you are. Please try again later, or go on without one.';

/** Asks where the free sample goes. It answers true once the order for that address is prepared. */
@Component({
  selector: 'app-sample-address-dialog',
  imports: [
    AddressEntryComponent,
    AddressPartDirective,
    DialogComponent,
    FieldComponent,
    ReactiveFormsModule,
    SubmitDirective,
    TypedDirective,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './sample-address-dialog.component.html',
})
export class SampleAddressDialogComponent implements OnInit {
  /**
   * Read after each wait that may outlast the dialog.
   */
  private readonly destroyed = inject(DestroyRef);
  private readonly failures = inject(FailureService);

  readonly offer = input.required<RegistrationOfferApiService>();
  /**
   * Handed in, because FreeSample creates this service in an injector of its own and later places
   * the order through the same instance.
   */
  readonly orders = input.required<RegistrationOfferInitiationApiService>();
  readonly answered = output<boolean>();

  /**
   * The names must match what addressValues returns, as setValue throws on a missing or an extra
   * one. The email may stay empty: its validators let an empty value pass.
   */
  protected readonly shippingForm = inject(NonNullableFormBuilder).group({
    location: ['', Validators.required],
    flat_no: ['', Validators.required],
    landmark: '',
    city: '',
    state: '',
    country: '',
    zipcode: '',
    mobile: ['', [Validators.required, Validators.pattern(/^\d{10}$/), refuses(/^0{10}$/)]],
    email: ['', [Validators.pattern(emailPattern), Validators.maxLength(50)]],
    full_name: [
      '',
      [Validators.required, Validators.pattern(namePattern), refuses(/^[' ]+$/), Validators.maxLength(50)],
    ],
    default_shipping: false,
  });
  /**
   * Has to come after shippingForm, whose controls it takes while the fields are being
   * initialised.
   */
  protected readonly entry = new AddressEntry({
    fields: this.shippingForm.controls,
    zoom: 14,
    refusesTypedText: true,
    // A plain no goes back to the entry without a message; undefined is reported first and then
    // passed on.
    delivers: async (point) => this.told(await this.orders().isDeliverable(point)),
  });
  /**
   * Undefined until the outlet's details arrive.
   */
  protected readonly outlet = signal<Point | undefined>(undefined);

  /**
   * Required inputs cannot be read before this hook. The outlet is not waited for, so the form can
   * be used meanwhile.
   */
  ngOnInit(): void {
    const saved = this.offer().selectedAddress();
    this.shippingForm.setValue(addressValues(saved));
    this.entry.start(saved?.entire_location, pointIn(saved));
    void this.offer()
      .getOutletDetails()
      .then((outlet) => this.outlet.set(pointIn(outlet)));
  }

  /**
   * A check that fails returns with the dialog open and the entries kept, so the customer can
   * correct them and save again.
   */
  protected readonly saveAddress = async () => {
    // the other fields can be typed in while the radius test runs
    if (!(await this.entry.confirmed()) || this.shippingForm.invalid || this.destroyed.destroyed) return;
    const point = this.entry.placed();
    // the address could only be typed
    if (!point && !(await this.orders().isDeliverable())) return this.failures.tell(tooVague);
    // Spread last, so what the entry reports as outdated wins over the form's value of the same
    // name.
    const values = {
      ...this.shippingForm.getRawValue(),
      ...this.entry.outdated('city', 'state', 'country', 'zipcode'),
    };
    const address = addressRecord(0, values, point);
    // `|| undefined` turns a false into a failure, so `told` shows a message for it as well and
    // the dialog stays open.
    if (this.told((await this.orders().setOrderDetails(address)) || undefined)) this.answered.emit(true);
  };

  /**
   * False makes FreeSample drop the tick, the address and any prepared order.
   */
  protected cancelSave(): void {
    this.answered.emit(false);
  }

  /** Nothing stands for a failure. The customer is told of it while the dialog is still open. */
  private told(answer: boolean | undefined): boolean | undefined {
    if (answer === undefined && !this.destroyed.destroyed) void this.failures.show(undefined, somethingBad);
    return answer;
  }
}
