import { Injectable, inject } from '@angular/core';
import { AppService } from '../../core/requests/app.service';
import { CheckoutApiService } from '../../core/requests/checkout-api.service';
import { Answer, ServiceRequests } from '../../core/requests/service-requests';
import { Read, fields, firstOf, flag, number, numberOrText, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { meantBy } from '../../core/typing/meant-by';
import { OrderCarrier } from '../record/order-record';

const partners = ['PICKDROP', 'DUNZO', 'DELHIVERY'] as const;

/** Who is asked what a delivery costs. */
export type CarrierWord = (typeof partners)[number] | 'FLATRATE';

const carrierShape = fields({
  id: numberOrText,
  carrier_name: text,
  trackable_integrator_reference_id: numberOrText,
  trackable_integrator_reference_name: text,
  gps_location: flag,
});

export type ShippingCarrier = Read<typeof carrierShape>;

/** Coordinates are sent as they were stored. */
export interface RouteEnd {
  readonly latitude?: number | string;
  readonly longitude?: number | string;
}

export interface DeliveryRoute {
  readonly pickup: RouteEnd;
  readonly drop: RouteEnd;
}

export interface Parcel {
  /** In grams. */
  readonly weight: number;
  /** The two postcodes. */
  readonly origin: string;
  readonly destination: string;
  /** The kind of carriage that is priced. */
  readonly ss: 'Delivered' | 'DTO';
}

/** What a partner asks for a delivery. Without an amount there is no quote, and perhaps the partner's own words why. */
export interface Quote {
  readonly amount?: number;
  readonly reason?: string;
}

/** An amount below 0 is no quote. */
export function quoteOf(amount: number | undefined, reason = ''): Quote {
  return amount !== undefined && amount >= 0 ? { amount } : { reason };
}

function quoteIn<T>(answer: Answer<T>, amountIn: (data: T) => number | undefined): Quote {
  return quoteOf(answer.ok ? amountIn(answer.data) : undefined, answer.message);
}

export function orderCarrierOf(carrier: ShippingCarrier): OrderCarrier {
  return {
    shipping_carrier_id: carrier.id ?? '',
    shipping_carrier_name: carrier.carrier_name ?? '',
    api_integration_id: carrier.trackable_integrator_reference_id ?? '',
    api_integration_name: carrier.trackable_integrator_reference_name ?? '',
  };
}

/** The shop's carrier and the quotes of the delivery partners. */
@Injectable({ providedIn: 'root' })
export class Carriers {
  private readonly api = inject(CheckoutApiService);
  private readonly app = inject(AppService);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  /** `otherwise` is for a shop that has set up no carrier. A failure gives nothing. */
  async getShippingCarrier(otherwise?: ShippingCarrier): Promise<ShippingCarrier | undefined> {
    const answer = await this.services.ask(
      'GETSHIPPINGCARRIERS',
      {},
      { read: firstOf(carrierShape), onFailure: 'log' },
    );
    return answer.ok ? (answer.data ?? otherwise) : undefined;
  }

  /** A partner counts only when its integration bears the carrier's name: checkout looks at `name`, a free sample at `title`. */
  async getCarrierWord(carrier: ShippingCarrier, by: 'name' | 'title'): Promise<CarrierWord | undefined> {
    const partner = partners.find((word) => word === carrier.carrier_name?.toUpperCase());
    const id = Number(carrier.trackable_integrator_reference_id);
    if (!partner || !id) return 'FLATRATE';
    // the rest of the record may hold the partner's secrets, so only this one text is kept
    const read = (data: unknown) => firstOf(fields({ name: text, title: text }))(data)?.[by];
    const answer = await this.services.ask('GET_PAYMENTSETTINGS', { find: { id } }, { read, onFailure: 'log' });
    if (!answer.ok) return undefined;
    return answer.data?.toUpperCase() === partner ? partner : 'FLATRATE';
  }

  /** `distance` is in kilometres. This partner may send a quote in a refusal, which only `checkoutAPICall` accepts. */
  async getPickdropcharges({ pickup, drop }: DeliveryRoute, distance?: number): Promise<Quote> {
    const delivery_rate = {
      sendFrom: 'Chennai',
      pickupLatitude: pickup.latitude,
      pickupLongitude: pickup.longitude,
      dropLatitude: String(drop.latitude ?? ''),
      dropLongitude: String(drop.longitude ?? ''),
      distance,
    };
    const body = this.app.envelope({ payload: { delivery_rate } });
    const { success, data, message } = await this.api.checkoutAPICall(this.store.endpoints.PICKANDDROP, body);
    return quoteOf(success ? fields({ deliveryCharge: number })(data)?.deliveryCharge : undefined, message);
  }

  async getDunzoCharges({ pickup, drop }: DeliveryRoute, reference_id: string): Promise<Quote> {
    const details = ({ latitude, longitude }: RouteEnd) => [{ lat: latitude, lng: longitude, reference_id }];
    const delivery_quote = { pickup_details: details(pickup), optimised_route: true, drop_details: details(drop) };
    const read = fields({ estimated_price: number });
    const answer = await this.services.ask(
      'DUNZO_CHARGES',
      { payload: { delivery_quote } },
      { read, onFailure: 'log' },
    );
    return quoteIn(answer, (data) => data?.estimated_price);
  }

  async getDelhiveryCharges({ weight, origin, destination, ss }: Parcel): Promise<Quote> {
    // owners write "600 017" too
    const [o_pin, d_pin] = [origin, destination].map(meantBy.postcode);
    const invoice_charge = { md: 'S', cgm: String(weight), o_pin, ss, d_pin };
    const read = firstOf(fields({ total_amount: number }));
    const answer = await this.services.ask(
      'DELHIVERY_CHARGES',
      { payload: { invoice_charge } },
      { read, onFailure: 'log' },
    );
    return quoteIn(answer, (data) => data?.total_amount);
  }

  /** The courier's price list for one outlet; `weight` is in kilograms. */
  async getCourierCharges(outlet_id: number, weight: number): Promise<Quote> {
    const request = { outlet_id, find: { total_product_weight: weight } };
    const answer = await this.services.ask('COURIER_CHARGES', request, { read: number, onFailure: 'log' });
    return quoteIn(answer, (data) => data);
  }

  /** `minor_amount` is in whole units of the currency, despite its name. */
  async getPorterCharges({ pickup, drop }: DeliveryRoute): Promise<Quote> {
    const details = ({ latitude, longitude }: RouteEnd) => ({ lat: latitude, lng: longitude });
    const { name = '', mobile = '' } = this.store.environment.porterContact ?? {};
    const courier_serviceability = {
      pickup_details: details(pickup),
      drop_details: details(drop),
      customer: { name, mobile: { country_code: '+91', number: mobile } },
    };
    const read = fields({ fare: fields({ minor_amount: number }) });
    const answer = await this.services.ask(
      'GETPORTERCHARGE',
      { payload: { courier_serviceability } },
      { read, onFailure: 'log' },
    );
    return quoteIn(answer, (data) => data?.fare?.minor_amount);
  }
}
