/*
 * Carries one address from opening to saving. Opening fills the group from a saved address or from
 * the defaults and raises the flag that shows the form; saving waits for the entry, builds a
 * record and hands it to the book. The form can be closed or opened anew during these waits, so
 * after each one the save checks that it still belongs to the current opening. Neither opening nor
 * saving goes ahead without a customer id.
 */
import { Injectable, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { pointIn } from '../../../core/maps/point';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import {
  AddressValues,
  SavedAddress,
  addressRecord,
  addressValues,
  locationAfter,
} from '../../../customer/addresses/customer-address';
import { AddressEntry } from '../../../ui/address-entry/address-entry';
import { forChanges } from '../../../ui/form/stored-values';
import { notSavedYet, typingOn } from '../../../ui/form/typed-on';
import { AddressBook, KnownAddress } from './address-book';
import { addressRules } from './address-rules';
import { ShippingAddressService } from './shipping-address.service';

/** The form for a new or a changed address. */
@Injectable()
export class AddressForm {
  private readonly alerts = inject(AlertService);
  private readonly book = inject(AddressBook);
  private readonly stored = inject(ShippingAddressService);
  /** A new object for each opening, so that the end of a save can tell whether its form is still there. */
  private opening: { readonly saved?: SavedAddress; savedSince?: KnownAddress } = {};
  /** What the form was filled with. */
  private filled = addressValues();

  /** The form shows in place of the list. */
  readonly addAddressFlag = signal(false);
  /**
   * The callbacks read `filled` when they are called, so they follow each opening without the
   * group being built again.
   */
  readonly group = inject(NonNullableFormBuilder).group({
    address: ['', addressRules.address.validators],
    flat: ['', forChanges(addressRules.flat.validators, () => this.filled.flat_no)],
    landmark: ['', forChanges(addressRules.landmark.validators, () => this.filled.landmark)],
    city: '',
    mobile: ['', forChanges(addressRules.mobile.validators, () => this.filled.mobile)],
    mail: ['', forChanges(addressRules.mail.validators, () => this.filled.email)],
    name: ['', forChanges(addressRules.name.validators, () => this.filled.full_name)],
    isdefault: false,
    state: '',
    country: '',
    pincode: '',
  });
  /**
   * The same control objects under further names: `location` is the address control and `zipcode`
   * the pincode control, so both sides share one value.
   */
  readonly entry = new AddressEntry({
    fields: { ...this.group.controls, location: this.group.controls.address, zipcode: this.group.controls.pincode },
    zoom: 16,
  });

  addNewAddress(): void {
    // Only a new address asks for the current position, and only if the form did open.
    if (this.open()) void this.entry.getCurrentLocation();
  }

  editAddress(address: SavedAddress): void {
    this.open(address);
  }

  /** Resolves with whether the form has closed and the list is back. */
  async saveAddress(): Promise<boolean> {
    const { opening } = this;
    // The flag alone is not enough: closing this form and opening another sets it to true again,
    // and then only the new `opening` object shows the difference.
    const stillOpen = () => this.addAddressFlag() && this.opening === opening;
    // Validity is read after the wait, because the fields can change while it lasts.
    if (!(await this.entry.confirmed()) || !stillOpen() || this.group.invalid) return false;
    const customerId = this.stored.getCustomerData();
    if (!customerId) return false;
    const { saved } = opening;
    const values = this.values();
    // No wait lies between reading the values and this call, so no typing can fall between the
    // two.
    const typedOn = typingOn(this.group);
    const location = saved ? locationAfter(addressValues(saved), values) : values.location;
    const record = addressRecord(customerId, { ...values, location }, this.entry.placed(), saved);
    // A second save in the same opening starts from what the first one returned, not from the
    // address the form was opened with.
    const savedNow = await this.book.save(record, opening.savedSince ?? saved);
    if (!savedNow || !stillOpen()) return false;
    // The customer typed while the save ran: the form stays open with the newer text, and the
    // stored result is kept for the next save.
    if (typedOn()) {
      opening.savedSince = savedNow;
      this.alerts.warn(notSavedYet, briefly);
      return false;
    }
    this.addAddressFlag.set(false);
    return true;
  }

  /**
   * Turns control names back into record names, so flat 'B-12' becomes flat_no 'B-12'. The entry's
   * outdated parts are spread last because they must override the state, country and zipcode of
   * the fields.
   */
  private values(): AddressValues {
    const { address, flat, mail, name, isdefault, pincode, ...same } = this.group.getRawValue();
    return {
      ...same,
      location: address,
      flat_no: flat,
      email: mail,
      full_name: name,
      default_shipping: isdefault,
      zipcode: pincode,
      ...this.entry.outdated('state', 'country', 'zipcode'),
    };
  }

  private open(saved?: SavedAddress): boolean {
    if (!this.stored.getCustomerData()) return false;
    // Must come before the reset, which runs the validators whose callbacks read it.
    this.filled = addressValues(saved);
    const { location, flat_no, email, full_name, default_shipping, zipcode, ...same } = this.filled;
    this.opening = { saved };
    this.group.reset({
      ...same,
      flat: flat_no,
      mail: email,
      name: full_name,
      isdefault: default_shipping,
      pincode: zipcode,
    });
    // The reset was given no `address`, so that control went back to ''; the location reaches the
    // form through the entry.
    this.entry.start(location, pointIn(saved));
    this.addAddressFlag.set(true);
    return true;
  }
}
