/*
 * Keeps the orders of each shop and answers the calls that place, change, cancel and list them.
 * All go through `ordersOf`, whose list begins with a few earlier orders, and change the order
 * objects in place. A checkout comes in two calls of `submit`: the first makes an order, the
 * second fills in its lines, as long as it is still open. Each change of status passes through
 * `recordStatus`, which keeps the label, the shown text and the delivery history in step.
 */
import { action, done, page, refused, type Answers, type Call } from './answer.ts';
import { customersOf } from './customers.ts';
import { listed, priceOf } from './products.ts';
import { at, listAt, matches, numberAt, same, textAt, type Data } from './records.ts';
import { customLabel, type OrderLabel } from './settings.ts';
import { nextId, type Shop } from './shops.ts';

const day = 24 * 60 * 60 * 1000;

/**
 * The fields that the code here relies on; whatever else a caller sends is kept as it came.
 */
interface Order extends Data {
  id: number;
  status: string;
  system_label: string;
}

/**
 * Sets the present status and adds it to the history. An order without shipping or deliveries gets
 * them here, so this works on one that was just made. Deliveries after the first are dropped, as
 * the list is written anew with one entry.
 */
function recordStatus(order: Order, label: string, custom: string, when = new Date()): void {
  Object.assign(order, { system_label: label, status: custom, modified_on: when.toISOString() });
  const shipping = (order['shipping'] ??= {}) as Data;
  const [delivery = {}] = listAt(shipping, 'deliveries') as Data[];
  const history = listAt(delivery, 'status_history');
  // Steps are numbered as they come, 1 for the first, whatever their label.
  history.push({ sequence: history.length + 1, created_date: when.toISOString(), custom_status: custom });
  shipping['deliveries'] = [{ ...delivery, status_history: history }];
}

/**
 * The order of the parts matters: fields may replace the empty statuses, but not the id, number or
 * dates that follow them.
 */
function create(fields: Data, created = new Date()): Order {
  const id = nextId();
  return {
    status: '',
    system_label: '',
    ...fields,
    id,
    order_number: id,
    created_on: created.toISOString(),
    modified_on: created.toISOString(),
  };
}

/** Orders of courses are applications, which begin with a talk. */
const firstStep = (shop: Shop) => (shop.is('Tovrin') ? { selection_process: 'Pre-placement talk' } : {});

/**
 * Six orders, one more than the five that `load` puts on a page by default.
 */
const earlier: { label: OrderLabel; daysAgo: number; lines: number }[] = [
  { label: 'Delivered', daysAgo: 90, lines: 2 },
  { label: 'Cancelled', daysAgo: 71, lines: 1 },
  { label: 'Delivered', daysAgo: 48, lines: 3 },
  { label: 'Delivered', daysAgo: 30, lines: 1 },
  { label: 'Shipped', daysAgo: 3, lines: 2 },
  { label: 'Processing', daysAgo: 1, lines: 1 },
];

/** The customer to test with has ordered before: enough for a second page of orders. */
function earlierOrders(shop: Shop): Order[] {
  const customer = customersOf(shop)[0];
  const goods = listed(shop);
  if (!customer || !goods.length) return [];
  return earlier.map(({ label, daysAgo, lines }, position) => {
    const products = Array.from({ length: lines }, (_, index) => {
      // Each order starts three products after the one before and begins again at the end of the
      // list. The check above rules out an empty list, for which there would be no product.
      const product = goods[(position * 3 + index) % goods.length];
      return {
        product_id: product.id,
        parent_id: product.id,
        product_name: product.name,
        sku: product.sku,
        quantity: index + 1,
        price: priceOf(product),
        image_source: textAt(product, 'assets.0.image_source'),
        is_cancelled: label === 'Cancelled',
      };
    });
    const sub_total = products.reduce((sum, line) => sum + line.price * line.quantity, 0);
    // Goods without a price are delivered for nothing, so their total is 0 as well.
    const delivery = sub_total ? 60 : 0;
    const placed = new Date(Date.now() - daysAgo * day);
    const order = create(
      {
        customer_id: customer.id,
        total_quantity: products.reduce((sum, line) => sum + line.quantity, 0),
        orderConfirmDate: placed.toISOString(),
        customer: { customer_id: customer.id, customer_name: customer.name, phone_number: customer.phone_number },
        delivery: { delivery_type: 'Delivery', outlet_id: 1 },
        shipping: {
          shipping_carrier: { shipping_carrier_id: 1, shipping_carrier_name: 'Surface Parcel' },
          shipping_addresses: [
            {
              first_name: customer.name,
              last_name: '',
              name: customer.name,
              address1: 'Flat 3B',
              landmark: 'Opposite the park',
              entire_location: 'Rose Garden, 5 Beach Road, Chennai, Tamil Nadu 600028, India',
            },
          ],
        },
        order_review: {
          order_summary: {
            sub_total,
            shipping_cost: delivery,
            packing_cost: 0,
            handling_display: '',
            discount_display: '',
            discount_amount: 0,
            tax: 0,
            order_total_amount: sub_total + delivery,
          },
        },
        payment: { payment_method: 'Cash On Delivery' },
        product_details: { products },
        ...firstStep(shop),
      },
      placed,
    );
    // "Confirmed" must come first, since the second call sets the present status. It lies half a
    // day later, which is still in the past for the order of yesterday.
    recordStatus(order, 'Confirmed', customLabel('Confirmed'), placed);
    recordStatus(order, label, customLabel(label), new Date(placed.getTime() + day / 2));
    return order;
  });
}

/**
 * `submit` adds to this list and `orderWith` searches it, so every call has to give the same
 * array, or new orders would be lost.
 */
const ordersOf = (shop: Shop) => shop.keep('orders', () => earlierOrders(shop));

export function orderWith(shop: Shop, id: unknown): Order | undefined {
  return ordersOf(shop).find((order) => same(order.id, id));
}

/**
 * For changes made on this side: the shown text follows from the label, while `submit` and
 * `update` take both from the caller.
 */
export function changeStatus(order: Order, label: OrderLabel): void {
  recordStatus(order, label, customLabel(label));
}

/** An order on its way to payment; afterwards only its status changes. */
const isOpen = (order: Order) => ['Pending', 'Awaiting Payment'].includes(order.system_label);

function submit(call: Call) {
  const { shop, payload, find } = call;
  // An enquiry is complete at once. It has no status of its own, so it keeps what the caller sent
  // or an empty one, and no history is begun.
  if (payload['order_creation']) {
    const enquiry = create({ ...(payload['order_creation'] as Data), ...firstStep(shop) });
    ordersOf(shop).push(enquiry);
    return done([{ id: enquiry.id, order_number: enquiry['order_number'] }]);
  }
  const fields = action(call, 'order');
  // The fixed pair lets it be spread into the label and text of `recordStatus`.
  const status = [textAt(payload, 'new_value.system_label'), textAt(payload, 'new_value.status')] as const;
  // Without an id this is the first call of a checkout, or a free sample.
  if (!find['id']) {
    // a checkout's order gets its lines later; a free sample is complete at once
    if (at(fields, 'other_details.is_registration_offer') && !listAt(fields, 'product_details.products').length)
      return refused('This order has no products.');
    const order = create({ ...fields, total_quantity: numberAt(fields, 'shipping.items_total_quantity') });
    recordStatus(order, ...status);
    ordersOf(shop).push(order);
    return done([{ id: order.id, order_number: order['order_number'] }]);
  }
  const order = orderWith(shop, find['id']);
  if (!order) return refused('This order does not exist.');
  // Sending the same checkout twice is refused once the order has left the two open statuses.
  if (!isOpen(order)) return refused('This order has already been placed.');
  if (!listAt(fields, 'product_details.products').length) return refused('This order has no products.');
  const { id, order_number, created_on } = order;
  // Must be read before the assignment below, which replaces `shipping` and with it the history so
  // far.
  const deliveries = listAt(order, 'shipping.deliveries');
  // The caller's fields overwrite the order's, so its id, number and creation date are put last to
  // survive.
  Object.assign(order, fields, {
    id,
    order_number,
    created_on,
    total_quantity: numberAt(fields, 'shipping.items_total_quantity'),
  });
  (order['shipping'] as Data)['deliveries'] = deliveries;
  // Comes after the deliveries are back, so that the new step is added to the old ones instead of
  // starting over.
  recordStatus(order, ...status);
  return done([{ id, order_number }]);
}

/** Here `limit` is the length of a page and `pageSize` its number. The newest order comes first. */
function load(call: Call) {
  // A search that names no customer finds nothing, rather than everybody's orders. The filter also
  // makes a new array, so sorting leaves the kept list as it is.
  const found =
    call.find['customer_id'] === undefined ? [] : ordersOf(call.shop).filter((order) => matches(order, call.find));
  // ISO dates sort correctly as text; of two orders made at the same instant, the higher id counts
  // as newer.
  found.sort((a, b) => textAt(b, 'created_on').localeCompare(textAt(a, 'created_on')) || b.id - a.id);
  if (!at(call.extras, 'pagination')) return page(call, found, found.length);
  // With 6 orders and a length of 5, page 2 holds the sixth. A page number of 0 or less means the
  // first, and one past the end gives an empty page with the full count.
  const length = numberAt(call.extras, 'paginationDetails.limit') || 5;
  const number = Math.max(1, numberAt(call.extras, 'paginationDetails.pageSize'));
  return page(call, found.slice((number - 1) * length, number * length), found.length);
}

/**
 * An unknown id gives an empty page, not a refusal.
 */
function byId(call: Call) {
  const order = orderWith(call.shop, call.find['id']);
  return page(call, order ? [order] : [], order ? 1 : 0);
}

/**
 * Also true of a cancelled order, so nothing is cancelled twice.
 */
const tooLate = (order: Order) => ['Shipped', 'Delivered', 'Cancelled'].includes(order.system_label);

function update(call: Call) {
  const order = orderWith(call.shop, call.find['id']);
  if (!order) return refused('This order does not exist.');
  const label = textAt(call.payload, 'new_value.system_label');
  // Only cancelling is checked; any other label is recorded as sent.
  if (label === 'Cancelled' && tooLate(order)) return refused('This order can no longer be cancelled.');
  recordStatus(order, label, textAt(call.payload, 'new_value.status'));
  return done([{ id: order.id }]);
}

function cancelItem(call: Call) {
  const order = orderWith(call.shop, call.find['order_id']);
  // An order of another customer gets the same answer as one that does not exist.
  if (!order || !same(order['customer_id'], call.find['customer_id'])) return refused('This order does not exist.');
  if (tooLate(order)) return refused('This order can no longer be cancelled.');
  const ids = listAt(call.find, 'product_id');
  const lines = listAt(order, 'product_details.products') as Data[];
  const chosen = lines.filter((line) => ids.some((id) => same(id, line['product_id'])));
  if (!chosen.length) return refused('This product is not part of the order.');
  // The lines stay in the order and are only marked, which relies on `lines` holding the order's
  // own objects.
  for (const line of chosen) line['is_cancelled'] = true;
  // Once the last line is cancelled, so is the order; until then its status stays.
  if (lines.every((line) => line['is_cancelled'])) changeStatus(order, 'Cancelled');
  return done([{ id: order.id }]);
}

export const orderAnswers = {
  ORDER_UPDATION: submit,
  UPDATE_ORDER: update,
  UPDATE_CANCEL_ORDER: cancelItem,
  GETALL_ORDERS: load,
  GETORDERDETAILS: byId,
} satisfies Answers;
