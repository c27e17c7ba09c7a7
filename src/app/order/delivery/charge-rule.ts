import { FlatRateSetting } from '../settings/flat-rate';
import { DeliveryCharge } from '../totals/delivery-row';
import { Quote } from './carriers';
import { Courier, Tariff } from './checkout-shipping-api.service';
import { ShipmentCosts, ShipmentQuote } from './shipment-rate.service';

/** What carrying the order costs, whoever pays for it. */
export interface Carriage {
  /** None where there is no quote and no flat rate. */
  readonly charge?: DeliveryCharge;
  /** Beside a charge by Ostrevy's own rates. */
  readonly costs?: ShipmentCosts;
  /** A quote that could not be had; the charge, if there is one, is then the flat rate. */
  readonly failed?: Quote;
}

export interface CarriageSources {
  readonly flatRate?: FlatRateSetting;
  /** Takes the place of the flat rate, also when it gives no quote. */
  readonly ownCourier?: Courier;
  readonly quote: (courier: Courier) => Promise<ShipmentQuote>;
}

/** A fixed price for the distance; else the carrier's quote; else the flat rate. */
export function chargeFor({ carrier, fixedPrice }: Tariff, sources: CarriageSources): Promise<Carriage> {
  if (fixedPrice === undefined) return carriageBy(carrier, sources);
  return Promise.resolve({ charge: { amount: fixedPrice, method: carrier, alwaysShown: true } });
}

export async function carriageBy(carrier: Tariff['carrier'], sources: CarriageSources): Promise<Carriage> {
  const { flatRate, ownCourier, quote } = sources;
  let failed: Quote | undefined;
  if (carrier !== 'FLATRATE') {
    const quoted = await quote(carrier);
    if (quoted.amount !== undefined) return { charge: { amount: quoted.amount, alwaysShown: carrier === 'DUNZO' } };
    failed = quoted;
  }
  // Ostrevy's rates stand wherever others charge the flat rate
  if (ownCourier && (!failed || ownCourier === 'RATES')) {
    const { costs, ...quoted } = await quote(ownCourier);
    return quoted.amount === undefined ? { failed: quoted } : { charge: { amount: quoted.amount }, costs };
  }
  return { charge: flatRate && isCharged(flatRate) ? { flatRate } : undefined, failed };
}

function isCharged({ type, rate }: FlatRateSetting): boolean {
  return rate > 0 && ['PER ORDER', 'PER ITEM'].includes(type.toUpperCase());
}
