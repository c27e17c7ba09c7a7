import { Injectable, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { pointIn } from '../../../core/maps/point';
import { SavedAddress, addressRecord, addressValues } from '../../../customer/addresses/customer-address';
import { AddressEntry } from '../../../ui/address-entry/address-entry';
import { AddressBook } from './address-book';
import { addressRules } from './address-rules';
import { ShippingAddressService } from './shipping-address.service';

/** The form for a new or a changed address. */
@Injectable()
export class AddressForm {
  private readonly book = inject(AddressBook);
  private readonly stored = inject(ShippingAddressService);
  /** A new object for each opening, so that the end of a save can tell whether its form is still there. */
  private opening: { readonly id?: number } = {};

  /** The form shows in place of the list. */
  readonly addAddressFlag = signal(false);
  readonly group = inject(NonNullableFormBuilder).group({
    address: ['', addressRules.address.validators],
    flat: ['', addressRules.flat.validators],
    landmark: ['', addressRules.landmark.validators],
    city: '',
    mobile: ['', addressRules.mobile.validators],
    mail: ['', addressRules.mail.validators],
    name: ['', addressRules.name.validators],
    isdefault: false,
    state: '',
    country: '',
    pincode: '',
  });
  readonly entry = new AddressEntry({
    fields: { ...this.group.controls, location: this.group.controls.address, zipcode: this.group.controls.pincode },
    zoom: 16,
  });

  addNewAddress(): void {
    if (this.open()) void this.entry.getCurrentLocation();
  }

  editAddress(address: SavedAddress): void {
    if (this.open(address)) void this.entry.reword();
  }

  /** Whether the form has given way to the list. */
  async saveAddress(): Promise<boolean> {
    const { opening } = this;
    const stillOpen = () => this.addAddressFlag() && this.opening === opening;
    if (!(await this.entry.confirmed()) || !stillOpen() || this.group.invalid) return false;
    const customerId = this.stored.getCustomerData();
    if (!customerId) return false;
    const { address, flat, mail, name, isdefault, pincode, ...same } = this.group.getRawValue();
    const record = addressRecord(
      customerId,
      {
        ...same,
        location: address,
        flat_no: flat,
        email: mail,
        full_name: name,
        default_shipping: isdefault,
        zipcode: pincode,
      },
      this.entry.point(),
    );
    if (!(await this.book.save(record, opening.id)) || !stillOpen()) return false;
    this.addAddressFlag.set(false);
    return true;
  }

  private open(saved?: SavedAddress): boolean {
    if (!this.stored.getCustomerData()) return false;
    const { location, flat_no, email, full_name, default_shipping, zipcode, ...same } = addressValues(saved);
    this.opening = { id: saved?.id };
    this.group.reset({
      ...same,
      flat: flat_no,
      mail: email,
      name: full_name,
      isdefault: default_shipping,
      pincode: zipcode,
    });
    this.entry.start(location, pointIn(saved));
    this.addAddressFlag.set(true);
    return true;
  }
}
