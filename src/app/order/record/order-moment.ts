import { OrderDelivery } from './order-record';

/** When an order without a chosen time is to be delivered, in the words of its record. */
export function momentOf(now = new Date()): Pick<OrderDelivery, 'delivery_date' | 'delivery_time'> {
  return { delivery_date: now.toString(), delivery_time: now.toLocaleTimeString() };
}
