import { Injectable, inject } from '@angular/core';
import { AppService } from '../../core/requests/app.service';
import { listOf, number } from '../../core/requests/shapes';
import { CheckoutLocalStorageService } from '../../core/storage/checkout-local-storage.service';
import { LocalService } from '../../core/storage/local.service';
import { OrderParts } from '../holders/order-parts';

/** Ends the checkout of an order that has been placed. */
@Injectable({ providedIn: 'root' })
export class OrderCleanUp {
  private readonly app = inject(AppService);
  private readonly parts = inject(OrderParts);
  private readonly records = inject(CheckoutLocalStorageService);
  private readonly storage = inject(LocalService);

  /** Once an order: by a reload of its confirmation, or a step back to it, the cart may be a new one. */
  after(orderId: number): void {
    const done = this.storage.record('confirmedOrders', listOf(number)) ?? [];
    if (!orderId || done.includes(orderId)) return;
    this.app.removeSession();
    this.app.createSession();
    this.parts.clear();
    this.records.clearOrderConfirmation();
    for (const key of ['couponCode', 'amountsBeforeCoupon'] as const) this.storage.remove(key);
    this.storage.set('confirmedOrders', JSON.stringify([...done, orderId]));
  }
}
