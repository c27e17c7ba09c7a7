/*
 * Keeps the orders of each shop in one list and answers requests to place, change, cancel and find
 * them. An order starts in `create`, which gives it its id, and is then changed in place, so what
 * `orderWith` finds is the stored record itself. Status changes go through `recordStatus`, which
 * also writes the tracking history. A checkout usually calls `submit` twice: first without an id
 * to create the order, then with that id to add products and payment.
 */
import { action, done, page, refused, type Answers, type Call } from '../answer.ts';
import { at, listAt, matches, numberAt, same, textAt, type Data } from '../records.ts';
import { sampleOrders, trackingStep } from './sample-orders.ts';
import { customLabel, type OrderLabel } from '../settings.ts';
import { nextId, type Shop } from '../shops.ts';

interface Order extends Data {
  id: number;
  status: string;
  system_label: string;
}

/**
 * Changes the order in place and stamps it. `label` is the system's status and `custom` the shop's
 * wording for it.
 */
function recordStatus(order: Order, label: string, custom: string): void {
  const when = new Date();
  Object.assign(order, { system_label: label, status: custom, modified_on: when.toISOString() });
  const shipping = (order['shipping'] ??= {}) as Data;
  const [delivery = {}] = listAt(shipping, 'deliveries') as Data[];
  const history = listAt(delivery, 'status_history');
  history.push(trackingStep(label, when, custom));
  // The delivery is put back with its history, so that the first step is stored even when the
  // order had no shipping or delivery before.
  shipping['deliveries'] = [{ ...delivery, status_history: history }];
}

/**
 * The order of the spread decides who wins: `fields` may replace the blank status and
 * `modified_on`, but not the id, the order number or the creation time.
 */
function create(fields: Data, created = new Date()): Order {
  const id = nextId();
  return {
    status: '',
    system_label: '',
    modified_on: created.toISOString(),
    ...fields,
    id,
    order_number: id,
    created_on: created.toISOString(),
  };
}

/** At Tovrin an order is an application for a course, and this is its first stage. */
const firstStep = (shop: Shop) => (shop.is('Tovrin') ? { selection_process: 'Pre-placement talk' } : {});

/**
 * The list is filled with sample orders on first use, each dated by its own confirmation. Later
 * calls get the same list, which is why pushing to it stores an order.
 */
const ordersOf = (shop: Shop) =>
  shop.keep('orders', () => sampleOrders(shop).map((order) => create(order, new Date(order.orderConfirmDate))));

export function orderWith(shop: Shop, id: unknown): Order | undefined {
  return ordersOf(shop).find((order) => same(order.id, id));
}

/**
 * Trimmed and in capitals, so " take500-7" equals "TAKE500-7". `isCouponUsed` compares with this
 * form and expects its `code` in it.
 */
const couponOf = (order: Data) => textAt(order, 'product_details.coupon_code').trim().toUpperCase();

/**
 * With a number behind it, as in "TAKE500-7", a code is good for one order. An order counts once it has been sent, also
 * while it is not paid.
 */
export function isCouponUsed(shop: Shop, code: string, id?: unknown): boolean {
  // The order with the given `id` is left out, so that it does not collide with its own coupon.
  // Pending and cancelled orders do not use a code up, while one awaiting payment does.
  const others = ordersOf(shop).filter(
    (order) => !same(order.id, id) && !['Pending', 'Cancelled'].includes(order.system_label),
  );
  // A code without a number at its end, such as "TAKE500", can be used again and again.
  return /-\d+$/.test(code) && others.some((order) => couponOf(order) === code);
}

export function changeStatus(order: Order, label: OrderLabel): void {
  recordStatus(order, label, customLabel(label));
}

/** Whether the order can still be completed. Once placed, only its status changes. */
const isOpen = (order: Order) => ['Pending', 'Awaiting Payment'].includes(order.system_label);

/**
 * Takes three kinds of request: an enquiry under `order_creation`, a new order when there is no id
 * to find, and otherwise the completion of an open order.
 */
function submit(call: Call) {
  const { shop, payload, find } = call;
  if (payload['order_creation']) {
    const wanted = payload['order_creation'] as Data;
    // The line is spread last, so a `product_name` or `image_source` of its own wins over the one
    // derived here.
    const products = listAt(wanted, 'products').map((line) => ({
      product_name: at(line, 'name'),
      image_source: at(line, 'assets.0.image_source'),
      ...(line as Data),
    }));
    const enquiry = create({ ...firstStep(shop), product_details: { products }, ...wanted });
    ordersOf(shop).push(enquiry);
    return done([{ id: enquiry.id, order_number: enquiry['order_number'] }]);
  }
  const fields = action(call, 'order');
  const status = [textAt(payload, 'new_value.system_label'), textAt(payload, 'new_value.status')] as const;
  if (!find['id']) {
    // the checkout creates its order without products and adds them with the payment; a free sample comes complete
    if (at(fields, 'other_details.is_registration_offer') && !listAt(fields, 'product_details.products').length)
      return refused('This order has no products.');
    const order = create({ ...fields, total_quantity: numberAt(fields, 'shipping.items_total_quantity') });
    recordStatus(order, ...status);
    ordersOf(shop).push(order);
    return done([{ id: order.id, order_number: order['order_number'] }]);
  }
  const order = orderWith(shop, find['id']);
  if (!order) return refused('This order does not exist.');
  // An order awaiting payment is still open, so a customer whose payment failed can submit it
  // again.
  if (!isOpen(order)) return refused('This order has already been placed.');
  if (!listAt(fields, 'product_details.products').length) return refused('This order has no products.');
  if (isCouponUsed(shop, couponOf(fields), order.id)) return refused('This coupon code has already been used.');
  // Taken out before the assignment below, because `fields` comes from the request and could
  // overwrite them.
  const { id, order_number, created_on } = order;
  // The request's `shipping` replaces the stored one as a whole. The old deliveries are saved here
  // and put back afterwards, so that `recordStatus` adds to the earlier history instead of
  // starting a new one.
  const deliveries = listAt(order, 'shipping.deliveries');
  Object.assign(order, fields, firstStep(shop), {
    id,
    order_number,
    created_on,
    total_quantity: numberAt(fields, 'shipping.items_total_quantity'),
  });
  (order['shipping'] as Data)['deliveries'] = deliveries;
  recordStatus(order, ...status);
  return done([{ id, order_number }]);
}

/** Here `limit` is the length of a page and `pageSize` its number. The newest order comes first. */
function load(call: Call) {
  // the name of one stage ends in a blank, which requests leave out
  const fits = (order: Order) =>
    matches({ ...order, selection_process: textAt(order, 'selection_process').trimEnd() }, call.find);
  // Without a customer the result is empty, not the orders of the whole shop.
  const found = call.find['customer_id'] === undefined ? [] : ordersOf(call.shop).filter(fits);
  // `filter` has made a new list, so sorting leaves the stored one as it is. ISO times sort
  // correctly as text, and the higher id goes first when two are equal.
  found.sort((a, b) => textAt(b, 'created_on').localeCompare(textAt(a, 'created_on')) || b.id - a.id);
  if (!at(call.extras, 'pagination')) return page(call, found, found.length);
  const length = numberAt(call.extras, 'paginationDetails.limit') || 5;
  const number = Math.max(1, numberAt(call.extras, 'paginationDetails.pageSize'));
  // Page 2 with a length of 5 takes entries 5 to 9. The count passed along is that of all matches,
  // not of this page.
  return page(call, found.slice((number - 1) * length, number * length), found.length);
}

function byId(call: Call) {
  const order = orderWith(call.shop, call.find['id']);
  return page(call, order ? [order] : [], order ? 1 : 0);
}

const tooLate = (order: Order) => ['Shipped', 'Delivered', 'Cancelled'].includes(order.system_label);

function update(call: Call) {
  const order = orderWith(call.shop, call.find['id']);
  if (!order) return refused('This order does not exist.');
  const label = textAt(call.payload, 'new_value.system_label');
  // The current label is checked just for a cancellation; other labels are recorded whatever the
  // order's state.
  if (label === 'Cancelled' && tooLate(order)) return refused('This order can no longer be cancelled.');
  recordStatus(order, label, textAt(call.payload, 'new_value.status'));
  return done([{ id: order.id }]);
}

function cancelItem(call: Call) {
  const order = orderWith(call.shop, call.find['order_id']);
  // An order of another customer gets the same answer as a missing one, so the reply does not
  // reveal that it exists.
  if (!order || !same(order['customer_id'], call.find['customer_id'])) return refused('This order does not exist.');
  if (tooLate(order)) return refused('This order can no longer be cancelled.');
  const ids = listAt(call.find, 'product_id');
  const lines = listAt(order, 'product_details.products') as Data[];
  const chosen = lines.filter((line) => ids.some((id) => same(id, line['product_id'])));
  if (!chosen.length) return refused('This product is not part of the order.');
  // Cancelled lines stay in the order with a mark. Once the last line has it, the order itself
  // becomes 'Cancelled': with two products, cancelling one leaves the status alone and cancelling
  // the second changes it.
  for (const line of chosen) line['is_cancelled'] = true;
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
