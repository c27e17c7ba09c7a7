import { StoredOrder, isCancelled } from '../../../order/placed/stored-order';

export interface TrackingStep {
  readonly label?: string;
  readonly time?: string | number;
}

/** Entries up to this `sequence` belong to the checkout and are not shown. */
const confirmed = 3;

/** The steps that an order has reached; the last one is its current state. */
export function trackingOf(order: StoredOrder): TrackingStep[] {
  const first = { label: 'Order Confirmed', time: order.orderConfirmDate };
  if (isCancelled(order)) return [first, { label: order.status || order.system_label, time: order.modified_on }];
  const trackDetails = (order.shipping?.deliveries?.at(0)?.status_history ?? [])
    .filter(({ sequence }) => sequence > confirmed)
    .sort((a, b) => a.sequence - b.sequence);
  return [first, ...trackDetails.map((step) => ({ label: step.custom_status, time: step.created_date }))];
}
