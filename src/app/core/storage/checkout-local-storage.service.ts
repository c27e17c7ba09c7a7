import { Injectable, inject } from '@angular/core';
import { LocalService, storedList, storedRecord } from './local.service';
import { CartItem, OrderIdRecord } from '../requests/records';

/** What the checkout reads back from storage: the cart and the id of the order it has started. */
@Injectable({ providedIn: 'root' })
export class CheckoutLocalStorageService {
  private readonly storage = inject(LocalService);

  getLocalCartItems(): CartItem[] | undefined {
    return storedList(this.storage.get('cart'));
  }

  setOrderId(record: OrderIdRecord): void {
    this.storage.setSesstionVal('orderID', JSON.stringify(record));
  }

  getOrderId(): number | undefined {
    return storedRecord<OrderIdRecord>(this.storage.getSessionVal('orderID'))?.orderId;
  }

  removeOrderId(): void {
    this.storage.removeSessionVal('orderID');
  }

  clearDataonLogout(): void {
    for (const key of ['CustomerObject', 'CustomerData', 'deliveryInfo']) this.storage.remove(key);
  }

  clearOrderConfirmation(): void {
    this.storage.remove('deliveryInfo');
    this.removeOrderId();
  }
}
