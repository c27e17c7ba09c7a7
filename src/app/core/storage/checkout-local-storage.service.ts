import { Injectable, inject } from '@angular/core';
import { LocalService, storedList, storedRecord } from './local.service';
import { PaymentHandOff, PaymentHandOffService } from './payment-hand-off.service';
import { cartItemShape, packageItemShape } from '../records/record-shapes';
import { CartItem, OrderIdRecord, PackageCartItem } from '../records/records';
import { fields, listOf, number, text } from '../records/shapes';
import { Store } from '../shop/store';

const orderIdShape = fields({ orderId: number, customer: text, session: text });

/** What the checkout reads back from storage: the cart and the id of the order it has started. */
@Injectable({ providedIn: 'root' })
export class CheckoutLocalStorageService {
  private readonly handOff = inject(PaymentHandOffService);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  getLocalCartItems(): readonly (CartItem | PackageCartItem)[] | undefined {
    return storedList<CartItem | PackageCartItem>(
      this.storage.get('cart'),
      this.store.has('packageCart') ? packageItemShape : cartItemShape,
    );
  }

  setOrderId(record: OrderIdRecord): void {
    const [customer, session] = [this.storage.text('UserId'), this.storage.text('session_id')];
    this.storage.setSesstionVal('orderID', JSON.stringify({ ...record, customer, session }));
  }

  /**
   * A duplicated tab has a copy of the id, which is of no use once the other tab has placed that order. A tab also keeps
   * the id when its customer signs out in another one, and the next customer must not write into that order. Nor does a
   * purchase go into an order that was begun in an earlier browsing session, and given up.
   */
  getOrderId(): number | undefined {
    const { orderId, customer, session } = storedRecord(this.storage.getSessionVal('orderID'), orderIdShape) ?? {};
    if (!orderId || this.confirmedOrders().includes(orderId)) return undefined;
    if (session !== this.storage.text('session_id')) return undefined;
    return !customer || customer === this.storage.text('UserId') ? orderId : undefined;
  }

  /** The orders whose checkout has been ended on this device. */
  confirmedOrders(): readonly number[] {
    return this.storage.record('confirmedOrders', listOf(number)) ?? [];
  }

  addConfirmedOrder(orderId: number): void {
    this.storage.set('confirmedOrders', JSON.stringify([...this.confirmedOrders(), orderId]));
  }

  /** Whether it has left from here. Anybody can write a URL that names an order. */
  knowsOrder(orderId: number): boolean {
    return [this.handOff.get()?.orderId, ...this.sentOrders(), ...this.confirmedOrders()].includes(orderId);
  }

  /** The phone app's latest payment, as long as it may still be made, or made again. */
  awaitedPayment(): PaymentHandOff | undefined {
    const left = this.handOff.get();
    return left?.told === undefined || this.confirmedOrders().includes(left.orderId) ? undefined : left;
  }

  /**
   * The orders that have been sent, from whichever tab, and not confirmed to the customer: a reply may have been lost, or a
   * gateway paid without a return. Of many attempts the last ones.
   */
  sentOrders(): readonly number[] {
    const sent = this.storage.record('sentOrders', listOf(number)) ?? [];
    return sent.filter((id) => !this.confirmedOrders().includes(id)).slice(-5);
  }

  addSentOrder(orderId: number): void {
    this.storage.set('sentOrders', JSON.stringify([...new Set([...this.sentOrders(), orderId])]));
  }

  removeSentOrders(): void {
    this.storage.remove('sentOrders');
  }

  removeOrderId(): void {
    this.storage.removeSessionVal('orderID');
  }

  clearDataonLogout(): void {
    for (const key of ['CustomerObject', 'CustomerData', 'deliveryInfo'] as const) this.storage.remove(key);
  }

  clearOrderConfirmation(): void {
    this.storage.remove('deliveryInfo');
    this.removeOrderId();
  }
}
