import { Injectable, inject } from '@angular/core';
import { LocalService, storedList, storedRecord } from './local.service';
import { cartItemShape, packageItemShape } from '../requests/record-shapes';
import { CartItem, OrderIdRecord, PackageCartItem } from '../requests/records';
import { fields, listOf, number } from '../requests/shapes';
import { Store } from '../shop/store';

/** What the checkout reads back from storage: the cart and the id of the order it has started. */
@Injectable({ providedIn: 'root' })
export class CheckoutLocalStorageService {
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  getLocalCartItems(): readonly (CartItem | PackageCartItem)[] | undefined {
    return storedList<CartItem | PackageCartItem>(
      this.storage.get('cart'),
      this.store.has('packageCart') ? packageItemShape : cartItemShape,
    );
  }

  setOrderId(record: OrderIdRecord): void {
    this.storage.setSesstionVal('orderID', JSON.stringify(record));
  }

  /** A duplicated tab has a copy of the id, which is of no use once the other tab has placed that order. */
  getOrderId(): number | undefined {
    const id = storedRecord(this.storage.getSessionVal('orderID'), fields({ orderId: number }))?.orderId;
    return id && this.confirmedOrders().includes(id) ? undefined : id;
  }

  /** The orders whose checkout has been ended on this device. */
  confirmedOrders(): readonly number[] {
    return this.storage.record('confirmedOrders', listOf(number)) ?? [];
  }

  addConfirmedOrder(orderId: number): void {
    this.storage.set('confirmedOrders', JSON.stringify([...this.confirmedOrders(), orderId]));
  }

  /** The order that was sent last, from whichever tab. Its reply may have been lost, or its gateway paid without a return. */
  sentOrder(): number | undefined {
    const id = number(this.storage.get('sentOrder'));
    return id && this.confirmedOrders().includes(id) ? undefined : id;
  }

  setSentOrder(orderId: number): void {
    this.storage.set('sentOrder', String(orderId));
  }

  removeSentOrder(): void {
    this.storage.remove('sentOrder');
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
