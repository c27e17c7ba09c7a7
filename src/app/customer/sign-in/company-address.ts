import { Injectable, inject } from '@angular/core';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { postcodeOf } from '../../core/maps/postcode';
import { copyRecord, emptyCopy } from '../addresses/address-copy';
import { addressRecord, addressValues } from '../addresses/customer-address';
import { CustomerAddressesService } from '../addresses/customer-addresses.service';
import { RegistrationField } from './registration-fields';

export type RegistrationDetails = Partial<Record<RegistrationField['name'], string>>;

/** The address of a new business, as the first entry of its address book. */
@Injectable()
export class CompanyAddress {
  private readonly addresses = inject(CustomerAddressesService);
  private readonly maps = inject(MapsService);
  private point?: Promise<Point | undefined>;

  /** Looks up where the address is, for `addAddress`. */
  getlat_long(pincode: string): void {
    const postcode = postcodeOf({ zipcode: pincode });
    this.point = postcode ? this.maps.placeWithPostcode(postcode).then((place) => place?.point) : undefined;
  }

  /** Not awaited: the account exists without it too. */
  async addAddress(customerId: number, mobile: string, details: RegistrationDetails): Promise<void> {
    const { name = '', email = '', company, company_address = '', city = '', state = '', zipcode = '' } = details;
    const values = {
      ...addressValues(),
      full_name: name,
      location: company_address,
      flat_no: company_address,
      city,
      state,
      // only the form that asks for the town knows the country
      country: city && 'India',
      zipcode,
      email,
      mobile,
      default_shipping: true,
    };
    const address = {
      ...addressRecord(customerId, values, await this.point),
      company_name: company,
      gst_details: copyRecord('gst_', emptyCopy),
    };
    await this.addresses.create(address);
  }
}
