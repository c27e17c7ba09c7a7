import { Injectable, inject, signal } from '@angular/core';
import { AppService } from '../../core/requests/app.service';
import { CheckoutApiService } from '../../core/requests/checkout-api.service';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, flag, number, numberOrText, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { CheckoutDeliveryOrderService } from './checkout-delivery-order.service';
import { RouteEnd } from './carriers';

export interface SelectedOutlet extends RouteEnd {
  /** Whether it delivers only within `distance` kilometres. */
  readonly enabled: boolean;
  readonly distance: number;
  readonly pinCode: string;
}

const choiceShape = fields({
  outlet_latitude: numberOrText,
  outlet_longitude: numberOrText,
  enabled: flag,
  distance: number,
  pincode: text,
});

const outletShape = fields({
  latitude: numberOrText,
  longitude: numberOrText,
  enable_distance_radius: flag,
  distance_radius: number,
  zipcode: text,
});

const distanceShape = fields({
  rows: firstOf(fields({ elements: firstOf(fields({ distance: fields({ value: number }) })) })),
});

/** Whether two records describe the same outlet, whichever services they come from. */
export function isSameOutlet(one: SelectedOutlet, other: SelectedOutlet): boolean {
  const [place, otherPlace] = [one, other].map(({ latitude, longitude, enabled, distance, pinCode }) =>
    [number(latitude), number(longitude), enabled && distance, pinCode].join(),
  );
  return place === otherPlace;
}

/** Where an order starts from, and how far it has to go. What cannot be read gives nothing. */
@Injectable({ providedIn: 'root' })
export class CheckoutShippingService {
  private readonly api = inject(CheckoutApiService);
  private readonly app = inject(AppService);
  private readonly store = inject(Store);
  private readonly choice = inject(CheckoutDeliveryOrderService);
  private readonly services = inject(ServiceRequests);

  /** The latest value given to `setShippingValue`. Not used by the app. */
  readonly shippingValue = signal<unknown>('');

  /** Not used by the app. */
  setShippingValue(value: unknown): void {
    this.shippingValue.set(value);
  }

  /** The outlet that the delivery step has saved in this checkout. */
  chosenOutlet(): SelectedOutlet | undefined {
    const choice = choiceShape(this.choice.info());
    if (!choice) return undefined;
    const { outlet_latitude: latitude, outlet_longitude: longitude, enabled = false, distance = 0 } = choice;
    return { latitude, longitude, enabled, distance, pinCode: choice.pincode ?? '' };
  }

  /** Whether the delivery step has saved no other outlet since. */
  isStill(outlet: SelectedOutlet): boolean {
    const chosen = this.chosenOutlet();
    return !chosen || isSameOutlet(chosen, outlet);
  }

  /** The outlet of the delivery step, else the shop's first one. */
  async getSelectedRestaurent(): Promise<SelectedOutlet | undefined> {
    const choice = this.chosenOutlet();
    if (choice) return choice;
    const answer = await this.services.ask('OUTLET', {}, { read: firstOf(outletShape), onFailure: 'log' });
    if (!answer.ok || !answer.data) return undefined;
    const { latitude, longitude, enable_distance_radius = false, distance_radius = 0, zipcode = '' } = answer.data;
    return { latitude, longitude, enabled: enable_distance_radius, distance: distance_radius, pinCode: zipcode };
  }

  /** By road, in kilometres; 0 is a distance too. */
  async getDistance(from: RouteEnd, to: RouteEnd): Promise<number | undefined> {
    const [origin, destination] = [from, to].map(({ latitude, longitude }) => [latitude, longitude].join(','));
    // this service wants `find` beside the payload, not inside `extras`
    const body = { ...this.app.envelope({ payload: {} }), find: { origin, destination } };
    const { success, data } = await this.api.checkoutAPICall(this.store.endpoints.GET_LOCATION_DISTANCE, body);
    const metres = success ? distanceShape(data)?.rows?.elements?.distance?.value : undefined;
    return metres === undefined ? undefined : metres / 1000;
  }
}
