import { Signal, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { Point, pointIn } from '../../../../../core/maps/point';
import {
  AddressCopy,
  CopyPrefix,
  copyOf,
  copyRecord,
  copyValues,
  emptyCopy,
} from '../../../../../customer/addresses/address-copy';
import {
  AddressValues,
  CustomerAddressRecord,
  SavedAddress,
  addressValues,
  correctedLocation,
  locationAfter,
  typedLocation,
} from '../../../../../customer/addresses/customer-address';
import { AddressEntry } from '../../../../../ui/address-entry/address-entry';
import { forChanges } from '../../../../../ui/form/stored-values';
import { StepFlow } from '../../../flow/step-flow';
import { Deliverability } from '../deliverability';
import { ShippingReports } from '../shipping-reports';
import { Check, clearMarks, passes, refusedCharacters, rules } from './field-rules';
import { numberedGstCopyIn, shippingRecord } from './shipping-record';

/** What the form for a new or a changed address holds, and its checks. Create it in an injection context. */
export class DeliveryAddressForm {
  private readonly deliverability = inject(Deliverability);
  private readonly flow = inject(StepFlow, { optional: true });
  private readonly reports = inject(ShippingReports);

  /** The saved address that is being edited. */
  readonly edited = signal<SavedAddress | undefined>(undefined);
  readonly shippingForm = inject(NonNullableFormBuilder).group({
    location: ['', Validators.required],
    flat_no: ['', Validators.required],
    landmark: '',
    city: '',
    state: '',
    country: '',
    zipcode: '',
    mobile: ['', [Validators.required, ...forChanges(rules.mobile, () => this.stored.mobile)]],
    email: ['', [Validators.required, ...forChanges(rules.email, () => this.stored.email)]],
    full_name: ['', [Validators.required, ...forChanges(rules.full_name, () => this.stored.full_name)]],
    gst_number: ['', forChanges(rules.gst_number, () => this.stored.gst_number)],
    default_shipping: false,
    gst_same_address: false,
    billing_same_address: false,
  });
  readonly entry: AddressEntry;
  /** What the form was filled with. */
  private stored = { ...addressValues(), gst_number: '' };
  private readonly f = this.shippingForm.controls;
  /** Which boxes were ticked when the form opened. */
  private ticked = { gst_same_address: false, billing_same_address: false };

  constructor(private readonly manual: Signal<boolean>) {
    this.entry = new AddressEntry({
      fields: this.f,
      zoom: 14,
      manual,
      refusesTypedText: true,
      delivers: (point) => this.delivers(point),
      retreat: () => pointIn(this.edited()),
    });
  }

  startNew(known: CustomerAddressRecord): void {
    this.edited.set(undefined);
    this.fill(known);
  }

  startEdit(address: SavedAddress): void {
    this.edited.set(address);
    this.fill(address, pointIn(address));
    if (!this.manual()) this.entry.retest();
  }

  /**
   * Before a change from typing to the map: if the address was typed over, the typed parts become the text of the
   * location, which has yet to be found on the map.
   */
  searchTyped(): void {
    if (this.manual() && this.entry.typedOver())
      this.f.location.setValue(typedLocation(this.shippingForm.getRawValue()));
  }

  modeChanged(): void {
    this.entry.dropAnswers();
    clearMarks(this.shippingForm);
  }

  /** The record to send; `undefined` if a field is wrong, or the address could not be tested. */
  async checked(customerId: number): Promise<CustomerAddressRecord | undefined> {
    const typed = this.manual();
    const located = typed || (await this.entry.confirmed());
    // whoever has changed over to typing meanwhile has not finished
    if (this.manual() !== typed || !this.fieldsPass() || !located) return undefined;
    const said = this.shippingForm.getRawValue();
    const values = { ...said, location: this.locationOf(said) };
    const edited = this.edited();
    // copied only now, so that a box can be ticked before the fields are filled
    const copy = (prefix: CopyPrefix, wasTicked: boolean, saved: AddressCopy = {}): AddressCopy => {
      const { dirty, value } = this.f[`${prefix}same_address`];
      if (dirty && (value || wasTicked)) return copyRecord(prefix, value ? copyOf(values) : emptyCopy);
      return { ...copyRecord(prefix, copyValues(prefix, saved)), ...saved };
    };
    return {
      ...shippingRecord(customerId, values, this.placed(), edited),
      gst_details: copy('gst_', this.ticked.gst_same_address, edited?.gst_details),
      billing_address: copy('billing_', this.ticked.billing_same_address, edited?.billing_address),
    };
  }

  /** A new address that is typed has a text of its own. Only a common postcode tells that it means the place found before. */
  private placed(): Point | undefined {
    const another = this.manual() && !this.edited() && this.entry.lacksZipcode();
    return another ? undefined : this.entry.placed();
  }

  private locationOf(typed: AddressValues): string {
    const edited = this.edited();
    const found = this.entry.validAddress();
    const saved = addressValues(edited);
    if (this.manual() && edited && found === saved.location && this.entry.typedOver())
      return correctedLocation(saved, typed);
    if (this.manual() && (!edited || !found || this.entry.typedOver())) return typedLocation(typed);
    return locationAfter(saved, { ...typed, location: found });
  }

  private fieldsPass(): boolean {
    const { f } = this;
    const { flat_no, landmark, city, state, zipcode, mobile, full_name } = this.shippingForm.getRawValue();
    clearMarks(this.shippingForm);
    passes([mobile === '0000000000', f.mobile, 'incorrect']);
    passes([/^[' ]+$/.test(full_name), f.full_name, 'incorrect']);
    const refused = !!this.edited() && f.zipcode.valid && this.deliverability.refusesZipcode(zipcode);
    passes([refused, f.zipcode, 'incorrect']);

    const flatGiven: Check = [!flat_no, f.flat_no, 'required'];
    const plain = (text: string, saved: string) => text === saved || !refusedCharacters.test(text);
    const plainFlat: Check = [!plain(flat_no, this.stored.flat_no), f.flat_no, 'flatnosplchar'];
    const plainLandmark: Check = [!plain(landmark, this.stored.landmark), f.landmark, 'landmarksplchar'];
    if (!this.manual()) return this.shippingForm.valid && passes(plainFlat, plainLandmark);
    const parts: Check[] = [
      [!city, f.city, 'city1'],
      [!state, f.state, 'state1'],
      [!zipcode, f.zipcode, 'zipcode1'],
      [f.zipcode.hasError('zipcode2'), f.zipcode, 'zipcode2'],
    ];
    const between = this.edited() ? [...parts, plainFlat] : [plainFlat, ...parts];
    return (
      passes(flatGiven, ...between, plainLandmark) &&
      Object.values(f).every((control) => control === f.location || control.valid)
    );
  }

  private fill(address: CustomerAddressRecord, point?: Point): void {
    this.ticked = {
      gst_same_address: numberedGstCopyIn(address).same_address,
      billing_same_address: copyValues('billing_', address.billing_address).same_address,
    };
    this.stored = { ...addressValues(address), gst_number: address.gst_number ?? '' };
    this.shippingForm.reset({ ...this.stored, ...this.ticked });
    // the message that the device refuses its position stays until a position comes
    const blocked = this.entry.location_bloked();
    this.entry.start(address.entire_location, point);
    this.entry.location_bloked.set(blocked);
  }

  private async delivers(point: Point): Promise<boolean | undefined> {
    if (this.flow?.awaitsDelivery()) return true;
    // a zipcode that is typed can still be corrected
    const zipcode = this.entry.lacksZipcode() ? '' : this.f.zipcode.value;
    const verdict = await this.deliverability.isDeliverable({ ...point, zipcode });
    if (!verdict && this.entry.point() === point && !this.manual()) this.reports.failure();
    return verdict?.deliverable;
  }
}
