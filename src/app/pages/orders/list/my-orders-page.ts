/*
 * Keeps the customer's order list and cancels orders from it. Opening the page loads the list,
 * filtered by stage or by label depending on the shop. A cancellation looks up the shop's status
 * for it, sends the update and, if the order has changed, loads the list again. When the update
 * fails, the order is read back to find out what really became of it.
 */
import { Injectable, inject, signal } from '@angular/core';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { openPage } from '../../../core/navigation/open-page';
import { FailureService, unknownReason } from '../../../core/requests/failure.service';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { Store } from '../../../core/shop/store';
import { CustomerOrders, ListedOrder } from '../../../order/placed/customer-orders';
import { isCancelled } from '../../../order/placed/stored-order';
import { StoredOrders } from '../../../order/placed/stored-orders';
import { OrderLookUps } from '../../../order/sending/order-look-ups';

const system_label = [
  'Cancelled',
  'Delivered',
  'Shipped',
  'Awaiting Shipment',
  'Order Ready for Pickup',
  'Processing',
  'Confirmed',
];

/** Spelt as the service has them. */
const selection_process = [
  'Rejected',
  'Pre-placement talk',
  'Written test (cut off - 50%)',
  'Technial Interview',
  'HR Interview',
  'Training',
  'Share Payment Link',
  'Employee On-Boarding',
];

/**
 * Compared exactly, so a label in other letters gets no "Cancel".
 */
const cancellable = ['Pending', 'Awaiting Payment', 'Confirmed'];

@Injectable()
export class MyOrdersPage {
  private readonly alerts = inject(AlertService);
  private readonly failures = inject(FailureService);
  private readonly lookUps = inject(OrderLookUps);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);
  private readonly stored = inject(StoredOrders);

  /** Tovrin's orders are applications, listed by their stage. */
  readonly staged = this.store.is('Tovrin');
  /**
   * Reads staged while the fields are initialised, so it must stay below it, as staged must stay
   * below store.
   */
  readonly orders = new CustomerOrders({
    find: this.staged ? { selection_process } : { system_label },
    onFailure: 'alert',
  });
  /** The ids of the orders whose cancellation is under way. */
  readonly cancelling = signal<readonly number[]>([]);

  constructor() {
    openPage({ clearSearchTerm: true });
    void this.orders.load();
  }

  /**
   * An order "Confirmed" gives 'Cancel' in most shops and nothing in Vindrakol or Wendalis.
   * Hestimor gives 'Edit' for any label. Without a label there is no 'Cancel'.
   */
  actionFor({ system_label = '' }: ListedOrder): 'Cancel' | 'Edit' | undefined {
    if (this.store.is('Hestimor')) return 'Edit';
    return cancellable.includes(system_label) && !this.store.is('Vindrakol', 'Wendalis') ? 'Cancel' : undefined;
  }

  async cancelOrder(order: ListedOrder): Promise<void> {
    // Check and update run before the first await, so a second quick press finds the id and sends
    // nothing.
    if (this.cancelling().includes(order.id)) return;
    this.cancelling.update((ids) => [...ids, order.id]);
    if (await this.sendCancellation(order)) await this.orders.load();
    // Removed only after the reload, so the outdated row cannot be cancelled again. Filtering the
    // current ids keeps other cancellations that are still running.
    this.cancelling.update((ids) => ids.filter((id) => id !== order.id));
  }

  /** Resolves with whether the order is no longer as it is listed. */
  private async sendCancellation({ id, status, system_label, shipping }: ListedOrder): Promise<boolean> {
    const cancelled = await this.lookUps.getOrderStatus('CANCELLED', 'alert');
    // A shop without such a status is reported here, while a failed look-up has been asked to
    // alert by itself. Either way no update is sent.
    if (cancelled === '') this.alerts.error(unknownReason, briefly);
    if (!cancelled) return false;
    const payload = {
      new_value: { status: cancelled, system_label: 'Cancelled' },
      old_value: { status, system_label },
      shipping_carrier: shipping?.shipping_carrier?.shipping_carrier_name,
    };
    // Quiet, because a failure is not final until the order has been read back.
    const answer = await this.services.ask('UPDATE_ORDER', { find: { id }, payload }, { onFailure: 'quiet' });
    if (answer.ok) return true;
    // the shop may have cancelled it, and only the reply was lost
    const reading = await this.stored.ownById(String(id), 'quiet');
    const now = reading.ok ? reading.data : undefined;
    // The customer is told of the failed update, not of a failed reading, and not at all if the
    // order turns out to be cancelled.
    if (!now || !isCancelled(now)) await this.failures.show(answer.failure);
    // Listed as Confirmed and read as Shipped gives true, so the list is loaded again; still
    // Confirmed, or not readable, gives false.
    return !!now && now.system_label !== system_label;
  }
}
