import { Read, anything, fields, flag, listOf, number, numberOrText, positions, text } from '../../core/records/shapes';
import { ShopTitle } from '../../core/shop/shop-settings';
import { OrderRecord } from '../record/order-record';

const addressShape = fields({
  name: text,
  first_name: text,
  last_name: text,
  address1: text,
  landmark: text,
  entire_location: text,
  phone_number: text,
  email: text,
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

const categoryShape = fields({
  title: text,
  chargeable: flag,
  variants: listOf(fields({ name: text, sale_price: numberOrText }, 'name')),
});

const lineShape = fields({
  product_id: numberOrText,
  parent_id: numberOrText,
  product_name: text,
  image_source: text,
  quantity: number,
  price: number,
  /** Of the whole line. */
  discount_amount: number,
  /** "bundle" marks what comes with a package: it has its catalogue price, but is not charged. */
  type: text,
  is_cancelled: flag,
  customise_products: fields({ customisedCategory: listOf(categoryShape) }),
  uploaded_images: listOf(anything),
});

const deliveryShape = fields({
  status_history: listOf(fields({ sequence: number, created_date: numberOrText, custom_status: text }, 'sequence')),
});

/** An order as the order service gives it back. */
export const storedOrderShape = fields({
  id: number,
  order_number: text,
  customer_id: number,
  status: text,
  system_label: text,
  selection_process: text,
  created_on: numberOrText,
  modified_on: numberOrText,
  orderConfirmDate: numberOrText,
  total_quantity: number,
  customer: fields({ customer_id: number, customer_name: text }),
  delivery: fields({
    delivery_type: text,
    delivery_mode: numberOrText,
    outlet_id: numberOrText,
    delivery_preferred_time: text,
    delivery_date: text,
    delivery_time: text,
  }),
  shipping: fields({
    shipping_addresses: listOf(addressShape),
    billing_address: addressShape,
    delivery_instructions: text,
    customer_comment: text,
    shipping_carrier: fields({ shipping_carrier_name: text }),
    deliveries: positions(deliveryShape, {}),
  }),
  // a review names its line by position
  product_details: fields({ products: positions(lineShape, {}), coupon_code: text }),
  payment: fields({ payment_method: text }),
  order_review: fields({
    order_summary: amountsShape,
    derived_cost: fields({ total_ex_tax: number, total_inc_tax: number }),
  }),
  other_details: fields({ cart_id: numberOrText }),
});

export type StoredOrder = Read<typeof storedOrderShape>;
export type StoredAddress = Read<typeof addressShape>;
export type StoredLine = Read<typeof lineShape>;
export type StoredAmounts = Read<typeof amountsShape>;

/** Their orders record the tax that the prices contain. It is no part of the total. */
const taxInPrices: readonly ShopTitle[] = ['Yarrowin', 'Hestimor', 'Marvolt Cosmetics', 'Vospery', 'Wendalis'];

/** What the order's total is made of; its tax is the one that was added, such as that of the delivery. */
export function amountsOf({ order_review }: StoredOrder, title: ShopTitle): StoredAmounts | undefined {
  const { order_summary, derived_cost: { total_ex_tax = 0, total_inc_tax = 0 } = {} } = order_review ?? {};
  return order_summary && taxInPrices.includes(title)
    ? { ...order_summary, tax: total_inc_tax - total_ex_tax }
    : order_summary;
}

/** A status that is not known here proves nothing: it may be a gateway's word for a failed payment. */
const placedLabels = ['CONFIRMED', 'PROCESSING', 'AWAITING SHIPMENT', 'ORDER READY FOR PICKUP', 'SHIPPED', 'DELIVERED'];

export function isPlaced({ system_label = '' }: StoredOrder): boolean {
  return placedLabels.includes(system_label.toUpperCase());
}

export function isCancelled({ status, system_label }: StoredOrder): boolean {
  return [status, system_label].some((label) => label?.toUpperCase() === 'CANCELLED');
}

/** False also for a status that is not known here: a gateway may have closed the order. */
export function canBeCompleted({ system_label = '' }: StoredOrder): boolean {
  return ['', 'PENDING', 'AWAITING PAYMENT'].includes(system_label.toUpperCase());
}

/** An order that a guest's checkout has opened has no customer until it is paid. */
export function isNobodys({ customer_id, customer }: StoredOrder): boolean {
  return !customer_id && !customer?.customer_id;
}

/** The lines in no particular order, with the dishes, words and pictures that the customer has chosen for them. */
const goodsOf = ({ product_details }: StoredOrder) =>
  (product_details?.products ?? [])
    .map(({ product_id, quantity, type, customise_products, uploaded_images }) =>
      JSON.stringify([String(product_id), quantity, type, customise_products?.customisedCategory, uploaded_images]),
    )
    .sort()
    .join();

const placeOf = ({ entire_location, address1, landmark, first_name, phone_number, email }: StoredAddress = {}) => [
  ...[entire_location, address1, landmark, first_name, phone_number, email],
];

/** What a customer agrees to beside the goods. */
function termsOf({ delivery = {}, shipping = {}, payment, order_review }: StoredOrder) {
  const { delivery_date = '', delivery_time } = delivery;
  // an order for "Now" has the time of that choice here, which differs at every attempt
  const slot = /^\d{4}-\d\d-\d\d$/.test(delivery_date) ? [delivery_date, delivery_time] : ['', ''];
  return [
    ...placeOf(shipping.shipping_addresses?.at(0)),
    ...placeOf(shipping.billing_address),
    ...[shipping.delivery_instructions, shipping.customer_comment],
    ...[delivery.delivery_type, delivery.delivery_mode, delivery.outlet_id, delivery.delivery_preferred_time, ...slot],
    payment?.payment_method,
    order_review?.order_summary?.order_total_amount,
  ];
}

/** Whether the service has stored the very order that was sent. Fields that its record lacks are not compared. */
export function isSameOrder(stored: StoredOrder, sent: OrderRecord): boolean {
  const tried = storedOrderShape(sent) ?? {};
  const terms = termsOf(tried);
  return (
    goodsOf(stored) === goodsOf(tried) &&
    termsOf(stored).every((term, index) => term === undefined || String(term) === String(terms[index] ?? ''))
  );
}

export function addresseeOf({ name, first_name, last_name }: StoredAddress): string {
  return name || [first_name, last_name].filter(Boolean).join(' ');
}

export function paymentMethodOf({ payment }: StoredOrder): string {
  const method = payment?.payment_method ?? '';
  return method === 'ICICI Payment Gateway' ? 'Online Payment' : method;
}
