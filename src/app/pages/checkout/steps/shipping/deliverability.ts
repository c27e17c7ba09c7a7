import { Injectable, inject } from '@angular/core';
import { Point, pointIn } from '../../../../core/maps/point';
import { number } from '../../../../core/records/shapes';
import { Store } from '../../../../core/shop/store';
import { CustomerAddressRecord } from '../../../../customer/addresses/customer-address';
import { CheckoutShippingService, SelectedOutlet } from '../../../../order/delivery/checkout-shipping.service';
import { PincodeRange, PincodeRanges, inRanges } from '../../../../order/delivery/pincode-ranges';

export interface Verdict {
  readonly deliverable: boolean;
  readonly outlet: SelectedOutlet;
  /** In kilometres; 0 where it was not measured. */
  readonly distance: number;
}

const unknownOutlet: SelectedOutlet = { enabled: false, distance: 0, pinCode: '' };

/** Whether the shop delivers to a place: within its outlet's radius, or at Quirrel within its ranges of zipcodes. */
@Injectable({ providedIn: 'root' })
export class Deliverability {
  private readonly ranges = inject(PincodeRanges);
  private readonly shipping = inject(CheckoutShippingService);
  private readonly byZipcode = inject(Store).is('Quirrel');

  /** `undefined` if the outlet and the distance, or the ranges, cannot be loaded. */
  async isDeliverable(place: CustomerAddressRecord): Promise<Verdict | undefined> {
    const outlet = await this.shipping.getSelectedRestaurent();
    const point = pointIn(place);
    const distance = outlet && point ? await this.shipping.getDistance(outlet, point) : 0;
    if (this.byZipcode) {
      const ranges = await this.ranges.known();
      if (!ranges) return undefined;
      const deliverable = this.verifyzipcodequirrel(place.zipcode, ranges);
      return { deliverable, outlet: outlet ?? unknownOutlet, distance: distance ?? 0 };
    }
    if (!outlet || distance === undefined) return undefined;
    return { deliverable: !outlet.enabled || (!!point && distance <= outlet.distance), outlet, distance };
  }

  refusesZipcode(zipcode: string): boolean {
    const ranges = this.byZipcode ? this.ranges.stored() : undefined;
    return !!ranges && !this.verifyzipcodequirrel(zipcode, ranges);
  }

  async outletPoint(): Promise<Point | undefined> {
    const outlet = await this.shipping.getSelectedRestaurent();
    return pointIn({ latitude: number(outlet?.latitude), longitude: number(outlet?.longitude) });
  }

  /** Many places have no zipcode. The customer adds it, and DELIVER HERE asks for one that is still missing. */
  private verifyzipcodequirrel(zipcode: string | undefined, ranges: readonly PincodeRange[]): boolean {
    if (!zipcode) return true;
    const code = number(zipcode);
    return code !== undefined && inRanges(code, ranges);
  }
}
