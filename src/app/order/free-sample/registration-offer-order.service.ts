/*
 * Builds the order for a free sample from its products, an outlet and an address. `orderFor` first
 * gathers settings, currency, statuses and carrier, and gives up if one is missing; then it asks
 * the carrier's partner for a quote and falls back to the flat rate. The resulting charge goes
 * into both the shipping method and the review, which therefore agree. The customer is filled in
 * later, when the order is sent.
 */
import { Injectable, inject } from '@angular/core';
import { OutletRecord } from '../../catalogue/outlet-loader';
import { MapsService } from '../../core/maps/maps.service';
import { pointIn } from '../../core/maps/point';
import { ProductRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { CustomerAddressRecord } from '../../customer/addresses/customer-address';
import { Carriers, ShippingCarrier, orderCarrierOf } from '../delivery/carriers';
import { emptyAddress } from '../record/empty-order';
import { OrderLookUps } from '../sending/order-look-ups';
import { momentOf } from '../record/order-moment';
import { OrderAddress, OrderDelivery } from '../record/order-record';
import { CheckoutSettingsService } from '../settings/checkout-settings.service';
import { SampleOrder, emptySampleOrder } from './sample-order';
import { sampleFlatRate, sampleLine, sampleReview } from './sample-prices';

/** The products of a sample, and the way that they go. */
export interface SampleParcel {
  /**
   * Those that were loaded, possibly fewer than `items`. Lines, review and flat rate are computed
   * from these.
   */
  readonly products: readonly ProductRecord[];
  /** How many products the offer names; one that could not be loaded counts too. */
  readonly items: number;
  readonly outlet: OutletRecord;
  readonly address: CustomerAddressRecord;
}

/** Fills a sample order. It holds no state, so the sign-in page and the checkout share it. */
@Injectable({ providedIn: 'root' })
export class RegistrationOfferOrderService {
  private readonly carriers = inject(Carriers);
  private readonly lookUps = inject(OrderLookUps);
  private readonly maps = inject(MapsService);
  private readonly settings = inject(CheckoutSettingsService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  /** All but the customer; nothing when any of the shop's settings cannot be read. */
  async orderFor({ products, items, outlet, address }: SampleParcel): Promise<SampleOrder | undefined> {
    // None of these reads depends on another, so they run together. The quote has to wait, since
    // it needs the carrier.
    const [settings, currency, statuses, carrier] = await Promise.all([
      this.settings.getPricingSettings(),
      this.lookUps.currency(),
      this.lookUps.statuses(),
      this.carriers.getShippingCarrier(),
    ]);
    const taxRateId = this.lookUps.taxRateId();
    // The rate id is compared with undefined, so an id of 0 would not stop the order.
    if (!settings || !currency || !statuses?.Confirmed || !carrier || taxRateId === undefined) return undefined;

    const quote = await this.quote(carrier, outlet, address);
    // Only a missing quote selects the flat rate. A quote of 0 is kept as the charge.
    const flat = quote === undefined;
    // Counts the loaded products: at 40 per item, two of them cost 80 before tax.
    const charge = quote ?? sampleFlatRate(settings.flatRate, products.length);
    const withDiscounts = this.store.is('Salvinth', 'Yarrowin');
    const empty = emptySampleOrder(this.store.identity.DOMAIN_NAME);
    // Later entries win: the empty order supplies defaults, the confirmed status overrides them,
    // and the sections below come last. `shipping` and `payment` spread their empty section again,
    // as they would otherwise lose the fields not named here.
    return {
      ...empty,
      ...statuses.Confirmed,
      delivery: this.deliveryFrom(outlet),
      shipping: {
        ...empty.shipping,
        shipping_address_count: 1,
        items_total: items,
        items_total_quantity: items,
        shipping_addresses: [orderAddressOf(address)],
        shipping_method: { name: flat ? 'Flat Rate' : '', delivery_charge: charge },
        shipping_carrier: orderCarrierOf(carrier),
      },
      order_review: sampleReview(products, { charge, flat }, settings, taxRateId),
      payment: { ...empty.payment, ...currency },
      product_details: { products: products.map((product) => sampleLine(product, settings, withDiscounts)) },
    };
  }

  /** In kilometres, as the crow flies. */
  distance(outlet: OutletRecord, to: Pick<CustomerAddressRecord, 'latitude' | 'longitude'>): number | undefined {
    // Gives undefined if either side has no usable point; callers must not read that as a distance
    // of 0.
    const [start, end] = [pointIn(outlet), pointIn(to)];
    return start && end && this.maps.distance(start, end);
  }

  /** Nothing where the flat rate applies: the shop has no partner, or its partner gives no quote. */
  private async quote(
    carrier: ShippingCarrier,
    outlet: OutletRecord,
    address: CustomerAddressRecord,
  ): Promise<number | undefined> {
    // An address without a point does not prevent the request; the drop is then an empty object.
    const route = { pickup: outlet, drop: pointIn(address) ?? {} };
    // The cases are in upper case and must equal the word exactly. Any other result ends in the
    // default, and so in the flat rate.
    switch (await this.carriers.getCarrierWord(carrier, 'title')) {
      case 'PICKDROP':
        return (await this.carriers.getPickdropcharges(route, this.distance(outlet, address))).amount;
      case 'DUNZO':
        // the order has no id yet that the partner could refer to
        return (await this.carriers.getDunzoCharges(route, '12')).amount;
      case 'DELHIVERY': {
        const [origin = '', destination = ''] = [outlet.zipcode, address.zipcode];
        return (await this.carriers.getDelhiveryCharges({ weight: 500, origin, destination, ss: 'DTO' })).amount;
      }
      default:
        return undefined;
    }
  }

  /**
   * The mode comes from the key 'shipment_by', which `ShipmentRateService.keep` writes or removes.
   * It is null when nothing is stored.
   */
  private deliveryFrom(outlet: OutletRecord): OrderDelivery {
    return {
      outlet_id: outlet.id ?? '',
      outlet_name: outlet.name ?? '',
      outlet_latitude: outlet.latitude ?? '',
      outlet_longitude: outlet.longitude ?? '',
      delivery_preferred_time: 'Now',
      ...momentOf(),
      delivery_type: 'Delivery',
      delivery_mode: this.storage.get('shipment_by'),
    };
  }
}

function orderAddressOf(address: CustomerAddressRecord): Partial<OrderAddress> {
  // The keys of `emptyAddress` decide what is copied: other fields of the customer's address are
  // dropped, and missing ones become "", as `landmark` does in the tests. A latitude of 0
  // survives, because only null and undefined are replaced.
  const names = Object.keys(emptyAddress) as (keyof OrderAddress)[];
  return Object.fromEntries(names.map((name) => [name, address[name] ?? '']));
}
