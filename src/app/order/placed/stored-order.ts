import { Read, fields, listOf, number, numberOrText, text } from '../../core/requests/shapes';

const addressShape = fields({
  name: text,
  first_name: text,
  last_name: text,
  address1: text,
  landmark: text,
  entire_location: text,
});

/** Some amounts are shown as they were stored, and an empty one is not 0. */
const amountsShape = fields({
  sub_total: numberOrText,
  shipping_cost: numberOrText,
  packing_cost: numberOrText,
  handling_display: text,
  discount_display: text,
  discount_amount: numberOrText,
  tax: numberOrText,
  order_total_amount: numberOrText,
});

/** An order as the order service gives it back. */
export const storedOrderShape = fields({
  id: number,
  order_number: text,
  customer_id: number,
  customer: fields({ customer_id: number }),
  delivery: fields({ delivery_type: text }),
  shipping: fields({ shipping_addresses: listOf(addressShape) }),
  payment: fields({ payment_method: text }),
  order_review: fields({ order_summary: amountsShape }),
});

export type StoredOrder = Read<typeof storedOrderShape>;
export type StoredAddress = Read<typeof addressShape>;
export type StoredAmounts = Read<typeof amountsShape>;

export function addresseeOf({ name, first_name, last_name }: StoredAddress): string {
  return name || [first_name, last_name].filter(Boolean).join(' ');
}

export function paymentMethodOf({ payment }: StoredOrder): string {
  const method = payment?.payment_method ?? '';
  return method === 'ICICI Payment Gateway' ? 'Online Payment' : method;
}
