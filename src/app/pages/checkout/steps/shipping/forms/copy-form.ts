/*
 * Holds the values of a GST or billing copy and turns them into a full address record. Call start
 * before checked, because the record is built around the address that start stores. Filling goes
 * through one private method, whether the values come from a saved copy, from the address itself
 * or from the empty copy.
 */
import { Signal, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { pointIn } from '../../../../../core/maps/point';
import {
  CopyPrefix,
  CopyValues,
  copyOf,
  copyRecord,
  emptyCopy,
  isCopyOf,
} from '../../../../../customer/addresses/address-copy';
import { CustomerAddressRecord, SavedAddress, addressValues } from '../../../../../customer/addresses/customer-address';
import { AddressEntry } from '../../../../../ui/address-entry/address-entry';
import { Check, clearMarks, passes, rules } from './field-rules';
import { shippingRecord } from './shipping-record';

/** What the form for an address's GST or billing copy holds, and its checks. Create it in an injection context. */
export class CopyForm {
  /** The address whose copy has filled the form. */
  readonly address = signal<SavedAddress | undefined>(undefined);
  /**
   * No validator here requires a value, since the shared rules let an empty field pass. Missing
   * values are found only in checked, at submission.
   */
  readonly group = inject(NonNullableFormBuilder).group({
    location: '',
    flat_no: '',
    landmark: '',
    city: '',
    state: '',
    country: '',
    zipcode: '',
    mobile: ['', rules.mobile],
    email: ['', rules.email],
    full_name: ['', rules.full_name],
    same_address: false,
    gst_number: ['', rules.gst_number],
  });
  readonly entry: AddressEntry;

  constructor(
    readonly prefix: CopyPrefix,
    readonly manual: Signal<boolean>,
  ) {
    this.entry = new AddressEntry({ fields: this.group.controls, zoom: 14, manual, refusesTypedText: true });
  }

  /**
   * The address is set first because fill reads its point. The reset empties whatever the copy
   * does not name and makes the group pristine again.
   */
  start(address: SavedAddress, copy: CopyValues, gst_number: string): void {
    this.address.set(address);
    this.group.reset({ gst_number });
    this.fill(copy);
  }

  /**
   * Ticking copies the values of the saved address, and unticking fills in the empty copy, so what
   * was typed in those fields is replaced either way.
   */
  useSameAddress(ticked: boolean): void {
    this.fill(ticked ? copyOf(addressValues(this.address())) : emptyCopy);
  }

  /**
   * The saved address with this copy; `undefined` if a required field is missing. Other errors are shown, but do not
   * stop it.
   */
  async checked(customerId: number): Promise<CustomerAddressRecord | undefined> {
    if ((await this.entry.confirmed()) === undefined) return undefined;
    const f = this.group.controls;
    const values = { ...this.group.getRawValue(), ...this.entry.outdated('city', 'state', 'country', 'zipcode') };
    const gst = this.prefix === 'gst_';
    const given = (name: 'flat_no' | 'mobile' | 'full_name' | 'email'): Check => [!values[name], f[name], 'required'];
    // Marks from an earlier submission must go before the tests below, because these read invalid,
    // and an old mark would still count there.
    clearMarks(this.group);
    passes([this.manual() && !values.location, f.location, 'required']);
    passes([this.manual() && gst && !values.city, f.city, 'city1']);
    // Only the first failure is marked, so the order decides what the customer sees. For a GST
    // copy an empty number fails like one of 14 characters, and both get 'minlength', the error
    // that has a text for this field.
    const complete = passes(
      [!this.manual() && f.zipcode.invalid, f.zipcode, 'zipcode2'],
      [f.gst_number.invalid || (gst && !values.gst_number), f.gst_number, 'minlength'],
      given('flat_no'),
      given('mobile'),
      given('full_name'),
      ...(gst ? [] : [given('email')]),
    );
    if (!complete) return undefined;
    const delivery = { ...addressValues(this.address()), gst_number: values.gst_number };
    // The flag that is sent comes from comparing the values with the delivery address, not from
    // the state of the box.
    const copy = { ...values, same_address: isCopyOf(delivery, values) };
    return {
      ...shippingRecord(customerId, delivery, pointIn(this.address()), this.address()),
      [gst ? 'gst_details' : 'billing_address']: copyRecord(this.prefix, copy),
    };
  }

  private fill(copy: CopyValues): void {
    // The flag is read before the entry starts again and put back afterwards, so that a refill
    // does not change it.
    const blocked = this.entry.location_bloked();
    this.group.patchValue(copy);
    this.entry.start(copy.location, pointIn(this.address()));
    this.entry.location_bloked.set(blocked);
  }
}
