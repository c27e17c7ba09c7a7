/*
 * Derives a free sample's order from the record of a paid one: the types leave out or replace the
 * parts that differ, and `emptySampleOrder` treats an empty record likewise. Its result is a
 * start, not a finished `SampleOrder`: `shipping_method`, `order_review` and `product_details`
 * stay as `emptyOrder` gives them, for the caller to replace.
 */
import { emptyOrder } from '../record/empty-order';
import { OrderLine, OrderTaxLine } from '../record/order-line';
import { BaseCost, DerivedCost, OrderRecord, OrderShipping } from '../record/order-record';
import { OrderAmounts } from '../record/order-amounts';

/** Has fewer fields than a paid order, but is priced alike. It is confirmed at once, and its payment stays pending. */
export interface SampleOrder extends Omit<
  OrderRecord,
  'orderConfirmDate' | 'scheduled_details' | 'shipping' | 'order_review' | 'product_details'
> {
  readonly shipping: Omit<OrderShipping, 'fixed_shippping_price' | 'pay_to_logistics' | 'shipping_method'> & {
    readonly shipping_method: { readonly name: string; readonly delivery_charge: number };
  };
  readonly order_review: SampleReview;
  readonly product_details: { readonly products: readonly SampleLine[] };
}

export interface SampleReview {
  readonly base_cost: BaseCost;
  readonly derived_cost: DerivedCost;
  readonly order_taxes: readonly OrderTaxLine[];
  readonly order_summary: OrderAmounts;
}

export type SampleDiscounts = Partial<
  Record<'discount_percentage' | 'discount_amount' | 'fixed_amount' | 'discount_value', unknown>
>;

/**
 * The discount fields become optional and of unknown type, since `sampleLine` copies them from the
 * product without converting them.
 */
export type SampleLine = Omit<OrderLine, keyof SampleDiscounts> & Readonly<SampleDiscounts>;

/** What a sample order takes over from an empty paid one. */
export function emptySampleOrder(domainName: string) {
  const order = without(emptyOrder(domainName, 'Confirmed'), 'orderConfirmDate', 'scheduled_details');
  return {
    ...order,
    shipping: without(order.shipping, 'fixed_shippping_price', 'pay_to_logistics'),
    other_details: { ...order.other_details, is_registration_offer: true },
  };
}

function without<T extends object, Name extends keyof T>(record: T, ...names: Name[]): Omit<T, Name> {
  // Builds a new object, so the record passed in keeps its fields, but objects nested in it are
  // shared.
  return Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name as Name))) as Omit<T, Name>;
}
