import { FlatRateSetting, flatRateCharge } from '../settings/flat-rate';
import { roundTwoDecimals } from './order-sums';
import { DiscountTerms, discountsOf } from './discounts';
import { PricedCart, calculateSubTotal, itemCountOf } from './priced-cart';

/** A flat rate is kept as a rule, not as an amount, so that "PER ITEM" follows the lines. */
export type DeliveryCharge =
  | { readonly flatRate: FlatRateSetting }
  | {
      readonly amount: number;
      /** The name under which the order records it. */
      readonly method?: string;
      /** Shows the row also for a charge of 0. */
      readonly alwaysShown?: boolean;
    };

/** Delivery is free from this order amount on, or while every product ships free. */
export type FreeDelivery = { readonly minimumOrderAmount: number } | 'byProducts';

/** All are missing until an address is confirmed, and during pick-up. */
export interface DeliveryTerms {
  readonly freeDelivery?: FreeDelivery;
  readonly charge?: DeliveryCharge;
  readonly shipment?: ShipmentTerms;
}

/** How Ostrevy's parcel travels, and what that costs in its price list. */
export interface ShipmentTerms {
  readonly shipment_by: string;
  readonly is_insured: boolean;
  readonly shipment_cost?: number;
  readonly shipment_cost_with_insurance?: number;
  readonly insurance_cost?: number;
}

export interface DeliveryRow {
  readonly displayName: string;
  /** What is charged: 0 while it is free. */
  readonly amount: number;
  readonly show: boolean;
  readonly free: boolean;
  readonly method: string;
}

export const flatRateMethod = 'Flat Rate';

const displayName = 'Delivery Charges';

/** Lines without a shipping record do not count, and one at least must have one. */
function getFreeShippingFromProducts({ lines }: PricedCart): boolean {
  const records = lines.flatMap(({ product }) => product?.shipping ?? []);
  return records.length > 0 && records.every(({ is_free_shipping }) => is_free_shipping);
}

export function isDeliveryFree(cart: PricedCart, terms: DeliveryTerms & DiscountTerms): boolean {
  const { freeDelivery } = terms;
  if (!freeDelivery) return false;
  if (freeDelivery === 'byProducts') return getFreeShippingFromProducts(cart);
  const orderAmount = roundTwoDecimals(calculateSubTotal(cart) - discountsOf(cart, terms).amount);
  return freeDelivery.minimumOrderAmount <= Math.max(0, orderAmount);
}

export function chargedFor(cart: PricedCart, charge: DeliveryCharge = { amount: 0 }): number {
  return 'flatRate' in charge ? flatRateCharge(charge.flatRate, itemCountOf(cart)) : charge.amount;
}

export function deliveryRowOf(cart: PricedCart, terms: DeliveryTerms & DiscountTerms): DeliveryRow {
  if (isDeliveryFree(cart, terms)) return { displayName, amount: 0, show: true, free: true, method: '' };
  const { charge = { amount: 0 } } = terms;
  const amount = chargedFor(cart, charge);
  return 'flatRate' in charge
    ? {
        displayName: charge.flatRate.diaplayName || displayName,
        amount,
        show: true,
        free: false,
        method: flatRateMethod,
      }
    : { displayName, amount, show: amount > 0 || !!charge.alwaysShown, free: false, method: charge.method ?? '' };
}
