import { Injectable, inject } from '@angular/core';
import { Point, pointIn } from '../../../../core/maps/point';
import { number } from '../../../../core/requests/shapes';
import { Store } from '../../../../core/shop/store';
import { LocalService } from '../../../../core/storage/local.service';
import { CustomerAddressRecord } from '../../../../customer/addresses/customer-address';
import { CheckoutShippingService, SelectedOutlet } from '../../../../order/delivery/checkout-shipping.service';
import { inRanges, pincodeRangesShape } from '../../../../order/delivery/pincode-ranges';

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
  private readonly shipping = inject(CheckoutShippingService);
  private readonly storage = inject(LocalService);
  private readonly byZipcode = inject(Store).is('Quirrel');

  /** Nothing when the outlet or the distance cannot be obtained. */
  async isDeliverable(place: CustomerAddressRecord): Promise<Verdict | undefined> {
    const outlet = await this.shipping.getSelectedRestaurent();
    const point = pointIn(place);
    const distance = outlet && point ? await this.shipping.getDistance(outlet, point) : 0;
    if (this.byZipcode) {
      const deliverable = this.verifyzipcodequirrel(place.zipcode);
      return { deliverable, outlet: outlet ?? unknownOutlet, distance: distance ?? 0 };
    }
    if (!outlet || distance === undefined) return undefined;
    return { deliverable: !outlet.enabled || (!!point && distance <= outlet.distance), outlet, distance };
  }

  refusesZipcode(zipcode: string): boolean {
    return this.byZipcode && !this.verifyzipcodequirrel(zipcode);
  }

  async outletPoint(): Promise<Point | undefined> {
    const outlet = await this.shipping.getSelectedRestaurent();
    return pointIn({ latitude: number(outlet?.latitude), longitude: number(outlet?.longitude) });
  }

  private verifyzipcodequirrel(zipcode: string | undefined): boolean {
    const code = number(zipcode);
    const pincoderanges = this.storage.record('pincode_ranges', pincodeRangesShape) ?? [];
    return code !== undefined && inRanges(code, pincoderanges);
  }
}
