import { Injectable, inject } from '@angular/core';
import { MapsService } from '../../core/maps/maps.service';
import { pointIn } from '../../core/maps/point';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Shape, fields, firstOf, flag, listOf, number } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { CustomerAddressRecord } from '../../customer/addresses/customer-address';
import { CarrierWord, Carriers } from './carriers';
import { SelectedOutlet } from './checkout-shipping.service';
import { Shipment, ShipmentQuote, ShipmentRateService } from './shipment-rate.service';

/** An address, and the way there. */
export interface Destination {
  readonly outlet: SelectedOutlet;
  readonly address: CustomerAddressRecord;
  /** In kilometres. */
  readonly distance: number;
  /** At Ostrevy: how the parcel travels. */
  readonly shipment?: Shipment;
}

/** Who can be asked for a quote: the partners, Vindrakol's courier, Wendalis's Porter and Ostrevy's price list. */
export type Courier = Exclude<CarrierWord, 'FLATRATE'> | 'COURIER' | 'PORTER' | 'RATES';

/** These price the way to a point on the map. */
const needPoint: readonly Courier[] = ['PICKDROP', 'DUNZO', 'PORTER'];

/** How the shop prices one destination. */
export interface Tariff {
  readonly carrier: CarrierWord;
  /** Whether its list of prices by distance is on. */
  readonly fixedPrices: boolean;
  /** That list's price for the distance, if it has one. */
  readonly fixedPrice?: number;
}

/** A distance that is held as text is no entry of the list. */
const kilometres: Shape<number> = (value) => (typeof value === 'number' ? value : undefined);

const fixedShippingShape = fields({
  fixed_shippping_price: flag,
  fixed_shipping_price_list: listOf(fields({ km: kilometres, price_for_km: number }, 'km', 'price_for_km')),
});

/** The requests behind a delivery charge. It holds no state, and what cannot be read gives nothing. */
@Injectable({ providedIn: 'root' })
export class CheckoutShippingApiService {
  private readonly carriers = inject(Carriers);
  private readonly rates = inject(ShipmentRateService);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  /** For an address that was typed by hand, where reach or charge goes by the distance. */
  readonly noPoint = inject(MapsService).available
    ? 'This address has no place on the map yet. Please edit it and choose its place.'
    : 'We deliver by distance, and cannot tell how far away this address is. Please contact us before you order.';

  async getTariff(distance: number): Promise<Tariff | undefined> {
    const [carrier, fixed] = await Promise.all([this.getShippingCarrierSettings(), this.getFixedShippingSettings()]);
    if (!carrier || !fixed) return undefined;
    const { fixed_shippping_price: fixedPrices = false, fixed_shipping_price_list: list = [] } = fixed;
    const entry = fixedPrices ? list.filter(({ km }) => km === Math.ceil(distance)).at(-1) : undefined;
    return { carrier, fixedPrices, fixedPrice: entry?.price_for_km };
  }

  /** The courier that some shops ask in place of a flat rate; two of them not where large orders are delivered free. */
  ownCourier(freeByAmount: boolean): Courier | undefined {
    if (this.store.is('Ostrevy')) return 'RATES';
    if (freeByAmount) return undefined;
    return this.store.is('Vindrakol') ? 'COURIER' : this.store.is('Wendalis') ? 'PORTER' : undefined;
  }

  async getQuote(courier: Courier, destination: Destination, weight: number): Promise<ShipmentQuote> {
    const { outlet, address, distance, shipment } = destination;
    const drop = pointIn(address);
    if (!drop && needPoint.includes(courier)) return { reason: this.noPoint };
    const route = { pickup: outlet, drop: drop ?? {} };
    switch (courier) {
      case 'PICKDROP':
        return this.carriers.getPickdropcharges(route, distance);
      case 'DUNZO':
        return this.carriers.getDunzoCharges(route, String(this.records.getOrderId() ?? ''));
      case 'DELHIVERY': {
        const destination = address.zipcode ?? '';
        return this.carriers.getDelhiveryCharges({ weight, origin: outlet.pinCode, destination, ss: 'Delivered' });
      }
      case 'COURIER':
        return this.carriers.getCourierCharges(Number(this.storage.text('vindrakolOutletId')) || 0, weight);
      case 'PORTER':
        return this.carriers.getPorterCharges(route);
      case 'RATES':
        return this.rates.getRates(shipment);
    }
  }

  private async getShippingCarrierSettings(): Promise<CarrierWord | undefined> {
    const carrier = await this.carriers.getShippingCarrier({});
    return carrier && this.carriers.getCarrierWord(carrier, 'name');
  }

  private async getFixedShippingSettings() {
    const read = firstOf(fixedShippingShape);
    const answer = await this.services.ask('GETSHIPPING_SETTINGS', {}, { read, onFailure: 'log' });
    return answer.ok ? (answer.data ?? {}) : undefined;
  }
}
