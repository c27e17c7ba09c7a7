import { Injectable, inject } from '@angular/core';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { ServiceRequests } from '../../core/requests/service-requests';
import { RegistrationField } from './registration-fields';

export type RegistrationDetails = Partial<Record<RegistrationField['name'], string>>;

const gstFields = [
  'location',
  'flat_no',
  'landmark',
  'city',
  'state',
  'country',
  'zipcode',
  'mobile',
  'email',
  'full_name',
  'latitude',
  'longitude',
];

/** The address of a new business, as the first entry of its address book. */
@Injectable()
export class CompanyAddress {
  private readonly maps = inject(MapsService);
  private readonly services = inject(ServiceRequests);
  private point?: Promise<Point | undefined>;

  getlat_long(pincode: string): void {
    this.point = pincode ? this.maps.pointOf(`zipcode ${pincode}`) : undefined;
  }

  /** Nobody waits for this, and without it the account is there all the same. */
  async addAddress(customer_id: number, phone_number: string, details: RegistrationDetails): Promise<void> {
    const { name, email, company, company_address, city = '', state = '', zipcode = '' } = details;
    const point = await this.point;
    const create_address = {
      customer_id,
      alias: '',
      first_name: name,
      last_name: '',
      company_name: company,
      entire_location: company_address,
      address1: company_address,
      landmark: '',
      city,
      state,
      // only the form that asks for the town knows the country
      country: city && 'India',
      country_code: '104',
      zipcode,
      email,
      phone_number,
      is_preferred_address: true,
      address_type: '',
      longitude: point?.longitude ?? null,
      latitude: point?.latitude ?? null,
      gst_details: { ...Object.fromEntries(gstFields.map((field) => [`gst_${field}`, ''])), gst_same_address: false },
    };
    await this.services.ask('CREATE_CUSTOMER_ADDRESSES', { payload: { create_address } }, { onFailure: 'quiet' });
  }
}
