/*
 * Holds the address form together with the entry that finds its position on the same controls.
 * Starting a new or an existing address fills both; checking then confirms the point, validates
 * the fields and builds the record with its GST and billing copies. The `manual` signal, owned by
 * the caller, separates two paths: one needs a confirmed point, the other needs the typed city,
 * state and zipcode.
 */
import { Signal, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { Point, pointIn } from '../../../../../core/maps/point';
import { CopyValues, copyOf, copyRecord, copyValues, emptyCopy } from '../../../../../customer/addresses/address-copy';
import { CustomerAddressRecord, SavedAddress, addressValues } from '../../../../../customer/addresses/customer-address';
import { AddressEntry } from '../../../../../ui/address-entry/address-entry';
import { AddressChoice } from '../address-choice';
import { Deliverability } from '../deliverability';
import { ShippingReports } from '../shipping-reports';
import { Check, clearMarks, passes, refusedCharacters, rules } from './field-rules';
import { numberedGstCopyIn, shippingRecord } from './shipping-record';

/** What the form for a new or a changed address holds, and its checks. Create it in an injection context. */
export class AddressForm {
  private readonly choice = inject(AddressChoice);
  private readonly deliverability = inject(Deliverability);
  private readonly reports = inject(ShippingReports);

  /** The record that has filled the form, which is where an update goes. */
  readonly edited = signal<SavedAddress | undefined>(undefined);
  readonly shippingForm = inject(NonNullableFormBuilder).group({
    location: ['', Validators.required],
    flat_no: ['', Validators.required],
    landmark: '',
    city: '',
    state: '',
    country: '',
    zipcode: '',
    mobile: ['', [Validators.required, ...rules.mobile]],
    email: ['', [Validators.required, ...rules.email]],
    full_name: ['', [Validators.required, ...rules.full_name]],
    gst_number: ['', rules.gst_number],
    default_shipping: false,
    gst_same_address: false,
    billing_same_address: false,
  });
  readonly entry: AddressEntry;
  private readonly f = this.shippingForm.controls;

  constructor(private readonly manual: Signal<boolean>) {
    this.entry = new AddressEntry({
      fields: this.f,
      zoom: 14,
      manual,
      refusesTypedText: true,
      delivers: (point) => this.delivers(point),
      retreat: () => pointIn(this.choice.selectedAddress()),
    });
  }

  /** Until another one is found, the point is that of the marked address. */
  startNew(known: CustomerAddressRecord): void {
    this.edited.set(undefined);
    this.fill(known, pointIn(this.choice.selectedAddress()));
  }

  startEdit(address: SavedAddress): void {
    const point = pointIn(address);
    this.edited.set(address);
    this.fill(address, point);
    // Comes after `fill`, because the delivery test reads the zipcode from the form and would
    // otherwise see that of the previous address.
    if (point && !this.manual()) void this.entry.selectLocation(point);
  }

  /**
   * Nothing in this class watches for a change of `manual`, so whoever switches it has to call
   * this.
   */
  modeChanged(): void {
    this.entry.dropAnswers();
    clearMarks(this.shippingForm);
  }

  /** The record to send; nothing when a field is marked as wrong, or the point could not be tested. */
  async checked(customerId: number): Promise<CustomerAddressRecord | undefined> {
    // Awaited before any value is read, so the record holds what the fields contain once the point
    // is settled.
    const located = !this.manual() && (await this.entry.confirmed());
    // `fieldsPass()` stands first so that wrong fields are marked even when the point was not
    // confirmed.
    if (!this.fieldsPass() || !(located || this.manual())) return undefined;
    const typed = this.shippingForm.getRawValue();
    // Flat 12 in Pune, Maharashtra, 411001 gives "12,Pune,Maharashtra,411001". In manual mode none
    // of the four can be empty here, since `fieldsPass` has refused that.
    const composed = [typed.flat_no, typed.city, typed.state, typed.zipcode].join(',');
    const values = { ...typed, location: this.manual() ? composed : typed.location };
    const edited: CustomerAddressRecord = this.edited() ?? {};
    // taken now, so that a box may be ticked before the fields are filled
    const copy = (box: 'gst_same_address' | 'billing_same_address', untouched: CopyValues) =>
      this.f[box].pristine ? untouched : typed[box] ? copyOf(values) : emptyCopy;
    // An untouched box keeps the saved copy, even if the address itself has changed. A box that
    // was touched sends the typed values when ticked, and an empty copy when not.
    const gst = copy('gst_same_address', numberedGstCopyIn(edited));
    const billing = copy('billing_same_address', copyValues('billing_', edited.billing_address));
    return {
      ...shippingRecord(customerId, values, this.entry.point()),
      gst_details: copyRecord('gst_', gst),
      billing_address: copyRecord('billing_', billing),
    };
  }

  private fieldsPass(): boolean {
    const { f } = this;
    const { flat_no, landmark, city, state, zipcode, mobile, full_name } = this.shippingForm.getRawValue();
    clearMarks(this.shippingForm);
    // This and the next two checks have calls of their own with unused results, so one failure
    // does not hold back the others. They count through the validity of the controls below.
    passes([mobile === '0000000000', f.mobile, 'incorrect']);
    passes([/^[' ]+$/.test(full_name), f.full_name, 'incorrect']);
    // `refusesZipcode` says no as long as no ranges are stored, so the zipcode passes then.
    passes([!!this.edited() && this.deliverability.refusesZipcode(zipcode), f.zipcode, 'incorrect']);

    const flatGiven: Check = [!flat_no, f.flat_no, 'required'];
    const plainFlat: Check = [refusedCharacters.test(flat_no), f.flat_no, 'flatnosplchar'];
    const plainLandmark: Check = [refusedCharacters.test(landmark), f.landmark, 'landmarksplchar'];
    // An empty flat needs no check of its own on this path: its `required` validator already makes
    // the form invalid.
    if (!this.manual()) return this.shippingForm.valid && passes(plainFlat, plainLandmark);
    const parts: Check[] = [
      [!city, f.city, 'city1'],
      [!state, f.state, 'state1'],
      [!zipcode, f.zipcode, 'zipcode1'],
      [zipcode.length > 6, f.zipcode, 'zipcode2'],
    ];
    const between = this.edited() ? [...parts, plainFlat] : [plainFlat, ...parts];
    // `location` is exempt because its `required` validator can fail in manual mode, where
    // `checked` composes the text only after this has passed.
    return (
      passes(flatGiven, ...between, plainLandmark) &&
      Object.values(f).every((control) => control === f.location || control.valid)
    );
  }

  private fill(address: CustomerAddressRecord, point?: Point): void {
    // `reset` also makes the controls pristine, which is how `checked` tells an untouched box from
    // one that the customer has changed.
    this.shippingForm.reset({
      ...addressValues(address),
      gst_number: address.gst_number ?? '',
      gst_same_address: numberedGstCopyIn(address).same_address,
      billing_same_address: copyValues('billing_', address.billing_address).same_address,
    });
    // a refused position stays reported until the device gives one
    const blocked = this.entry.location_bloked();
    this.entry.start(address.entire_location, point);
    this.entry.location_bloked.set(blocked);
  }

  private async delivers(point: Point): Promise<boolean | undefined> {
    const verdict = await this.deliverability.isDeliverable({ ...point, zipcode: this.f.zipcode.value });
    // The point or the mode may have changed during the wait, and a failure for an outdated point
    // is not reported. `undefined` is passed on as "could not be tested", distinct from a refusal.
    if (!verdict && this.entry.point() === point && !this.manual()) this.reports.failure();
    return verdict?.deliverable;
  }
}
