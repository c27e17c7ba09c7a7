import { Read, fields, flag, number, text } from '../../core/records/shapes';
import { FlatRateSetting } from './flat-rate';

const feeShape = fields({ display_name: text, fee_type: text, handling_fee: number });

export const shippingMethodsShape = fields({
  delivery_details: fields({ no_deliveries_only_pickup: flag, display_name: text }),
  pickup_in_store: fields({ is_enabled: flag, display_name: text, handling_fees: feeShape }),
  flat_rate: fields({
    is_enabled: flag,
    display_name: text,
    type: text,
    settings: fields({ rate: number }),
    handling_fees: feeShape,
  }),
  free_shipping: fields({ is_enabled: flag, min_order_amount: number }),
});

export type ShippingMethods = Read<typeof shippingMethodsShape>;

export interface HandlingFee {
  readonly name: string;
  /** "PERCENTAGE", or any other text for a fixed amount. */
  readonly type: string;
  readonly rate: number;
}

export interface ShippingSettings {
  readonly shippingMethods: ShippingMethods;
  /** The fee before the customer has chosen anything. */
  readonly initialHanglingFee: HandlingFee & {
    /** False where goods can only be picked up. Not used by the app. */
    readonly delivery: boolean;
  };
  /** The shop's own name for the way that this fee belongs to; the other one is empty. */
  readonly deliveryType: { readonly delivery: string; readonly pickupin_store: string };
  /** None while it is switched off. */
  readonly flatRate?: FlatRateSetting;
}

export function handlingFeeOf(fee: Read<typeof feeShape> = {}): HandlingFee {
  return { name: fee.display_name ?? '', type: fee.fee_type ?? '', rate: fee.handling_fee ?? 0 };
}

export function shippingSettingsOf(shippingMethods: ShippingMethods): ShippingSettings {
  const { delivery_details: details, pickup_in_store, flat_rate } = shippingMethods;
  const flat = flat_rate?.is_enabled ? flat_rate : undefined;
  const pickUp = details?.no_deliveries_only_pickup ? (pickup_in_store ?? {}) : undefined;
  const delivery = details && !pickUp ? flat : undefined;
  return {
    shippingMethods,
    initialHanglingFee: { delivery: !pickUp, ...handlingFeeOf((pickUp ?? delivery)?.handling_fees) },
    deliveryType: { delivery: (delivery && details?.display_name) ?? '', pickupin_store: pickUp?.display_name ?? '' },
    flatRate: flat && { diaplayName: flat.display_name ?? '', type: flat.type ?? '', rate: flat.settings?.rate ?? 0 },
  };
}
