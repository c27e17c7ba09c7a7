import { Injectable, inject } from '@angular/core';
import { MapsService } from '../../../../core/maps/maps.service';
import { pointIn } from '../../../../core/maps/point';
import { postcodeOf, withPlainPostcodes } from '../../../../core/maps/postcode';
import { Store } from '../../../../core/shop/store';
import { SavedAddress } from '../../../../customer/addresses/customer-address';
import { Carriers } from '../../../../order/delivery/carriers';

export const noZipcode = 'This address has no zipcode yet. Please add it.';

/**
 * Completes a saved address that lacks its zipcode, as one whose location was typed without choosing a place. What is no
 * PIN code counts as none: the courier would refuse it, and the flat rate would be charged.
 */
@Injectable({ providedIn: 'root' })
export class MissingZipcode {
  private readonly carriers = inject(Carriers);
  private readonly maps = inject(MapsService);
  private readonly store = inject(Store);

  /** Nothing when no order can go there without the zipcode and only the customer can tell it. */
  async completed(address: SavedAddress): Promise<SavedAddress | undefined> {
    const known = postcodeOf(address);
    if (known) return { ...address, zipcode: known };
    const written = withPlainPostcodes(address.entire_location ?? '')
      .match(/\b[1-9]\d{5}\b/g)
      ?.at(-1);
    // most places have none, and the place service may be slow to say so
    if (!written && !(await this.isNeeded())) return { ...address, zipcode: '' };
    const point = pointIn(address);
    const answer = point ? await this.maps.addressAt(point) : written && (await this.maps.placeWithPostcode(written));
    const found = answer && answer !== 'none' ? answer : undefined;
    const zipcode = written ?? found?.zipcode;
    if (!zipcode) return undefined;
    const part = (name: 'city' | 'state' | 'country') => address[name] || (found?.[name] ?? '');
    return { ...address, city: part('city'), state: part('state'), country: part('country'), zipcode };
  }

  /** Where it decides on courier, distributors, prices or the delivery itself, or where that cannot be found out. */
  private async isNeeded(): Promise<boolean> {
    if (this.store.is('Quirrel', 'Dristafel', 'Dunmerrow')) return true;
    const carrier = await this.carriers.getShippingCarrier({});
    const word = carrier && (await this.carriers.getCarrierWord(carrier, 'name'));
    return !word || word === 'DELHIVERY';
  }
}
