import { Injectable, inject } from '@angular/core';
import { RequestFailure } from '../../core/requests/request-failure';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { StoredOrder, canBeCompleted, isCancelled, isNobodys, isPlaced, isSameOrder } from '../placed/stored-order';
import { StoredOrders } from '../placed/stored-orders';
import { OrderRecord } from '../record/order-record';
import { PaymentOutcome, Placed, objection } from './payment-outcome';

/** The service did reply: it has no such order, or does not take this one. */
const saysNo = ({ refusal, status }: RequestFailure) => !!refusal || status === 404 || status === 410;

/** Finds out what became of orders that have been sent, so that nothing is ordered twice. */
@Injectable({ providedIn: 'root' })
export class SentOrders {
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly stored = inject(StoredOrders);

  /** An earlier order, of those that fit, may have been accepted or paid although its reply was lost. */
  async placedBefore(
    orderId: number,
    fits: (order: StoredOrder) => boolean = () => true,
  ): Promise<StoredOrder | 'unknown' | undefined> {
    const read = async () => {
      const orders = await Promise.all(this.records.sentOrders().map((id) => this.readBack(id)));
      const placed = orders.find((order) => order && order !== 'unknown' && isPlaced(order) && fits(order));
      return placed ?? (orders.includes('unknown') ? 'unknown' : undefined);
    };
    const before = await read();
    if (before !== 'unknown' || (await this.readBack(orderId)) === 'unknown') return before;
    // A service that answers for this order but never for an old one must not block every further purchase. The old one
    // is asked for last, because the connection may have come back only now.
    const placed = await read();
    return placed === 'unknown' ? undefined : placed;
  }

  /** The order, if it has been sent from here and the service says that it is placed. */
  async accepted(orderId: number): Promise<StoredOrder | 'unknown' | undefined> {
    const stored = this.records.sentOrders().includes(orderId) ? await this.readBack(orderId) : undefined;
    return stored === 'unknown' || isPlaced(stored ?? {}) ? stored : undefined;
  }

  /** After an update that has failed. This one or an earlier one may have been accepted, and only its reply lost. */
  async afterFailure(failure: RequestFailure, tried: OrderRecord, placed: Placed): Promise<PaymentOutcome> {
    const now = await this.readBack(placed.orderId);
    const refused = saysNo(failure);
    if (!now) return { ended: refused ? 'deleted' : 'failed', failure };
    const over = now !== 'unknown' && (isPlaced(now) || isCancelled(now) || (refused && !canBeCompleted(now)));
    return over ? this.closed(now, tried, placed) : { ended: 'failed', failure };
  }

  /**
   * The stored order can no longer be updated. If it equals the one that was tried, it is confirmed; else the customer
   * is told, once.
   */
  closed(stored: StoredOrder, tried: OrderRecord, placed: Placed): PaymentOutcome {
    const isThis = stored.id === undefined || stored.id === placed.orderId;
    if (isThis && isPlaced(stored) && isSameOrder(stored, tried)) return { ended: 'placed', placed };
    this.records.removeSentOrders();
    if (isThis) this.records.removeOrderId();
    const number = stored.order_number || (stored.id ?? placed.orderId);
    const became = isPlaced(stored) ? 'already been placed' : isCancelled(stored) ? 'been cancelled' : 'been closed';
    return objection(`Your earlier order ${number} has ${became}. Go on only if you want this cart as a new order.`);
  }

  /** Nothing when it is another customer's. An order that a guest's checkout has created has no customer yet. */
  private async readBack(orderId: number): Promise<StoredOrder | 'unknown' | undefined> {
    const answer = await this.stored.byId(orderId, 'quiet');
    if (!answer.ok) return saysNo(answer.failure) ? undefined : 'unknown';
    const order = answer.data;
    return order && (isNobodys(order) || this.stored.isOwn(order)) ? order : undefined;
  }
}
