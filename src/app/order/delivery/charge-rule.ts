import { FlatRateSetting } from '../sums/flat-rate';
import { DeliveryCharge } from '../totals/delivery-row';
import { Courier, Tariff } from './checkout-shipping-api.service';

/** What carrying the order costs, whoever pays for it. */
export interface Carriage {
  /** None where there is no quote and no flat rate. */
  readonly charge?: DeliveryCharge;
  /** A quote was asked for in vain; the charge, if there is one, is the flat rate in its place. */
  readonly quoteFailed?: boolean;
}

export interface CarriageSources {
  readonly flatRate?: FlatRateSetting;
  /** Takes the place of the flat rate, also when it gives no quote. */
  readonly ownCourier?: Courier;
  readonly quote: (courier: Courier) => Promise<number | undefined>;
}

/** A fixed price for the distance; else the carrier's quote; else the flat rate. */
export function chargeFor({ carrier, fixedPrice }: Tariff, sources: CarriageSources): Promise<Carriage> {
  if (fixedPrice === undefined) return carriageBy(carrier, sources);
  return Promise.resolve({ charge: { amount: fixedPrice, method: carrier, alwaysShown: true } });
}

export async function carriageBy(carrier: Tariff['carrier'], sources: CarriageSources): Promise<Carriage> {
  const { flatRate, ownCourier, quote } = sources;
  const flat = flatRate && isCharged(flatRate) ? { flatRate } : undefined;
  const courier = carrier === 'FLATRATE' ? ownCourier : carrier;
  if (!courier) return { charge: flat };
  const amount = await quote(courier);
  if (amount !== undefined) return { charge: { amount, alwaysShown: courier === 'DUNZO' } };
  return { charge: carrier === 'FLATRATE' ? undefined : flat, quoteFailed: true };
}

function isCharged({ type, rate }: FlatRateSetting): boolean {
  return rate > 0 && ['PER ORDER', 'PER ITEM'].includes(type.toUpperCase());
}
