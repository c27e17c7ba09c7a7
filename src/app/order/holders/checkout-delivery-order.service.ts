import { Injectable, inject } from '@angular/core';
import { Store } from '../../core/shop/store';
import { emptyDelivery } from '../record/empty-order';
import { OrderDelivery } from '../record/order-record';
import { OrderParts } from './order-parts';

/** Holds how, when and from which outlet the order reaches the customer. */
@Injectable({ providedIn: 'root' })
export class CheckoutDeliveryOrderService {
  private readonly parts = inject(OrderParts);
  private readonly store = inject(Store);
  private readonly delivery = this.parts.hold(emptyDelivery);

  readonly deliveryObj = this.delivery.asReadonly();
  /** Of a later delivery: the date, a blank and the time. */
  readonly selectedDateTime = this.parts.hold('');

  empty(): void {
    this.delivery.set(emptyDelivery);
    this.selectedDateTime.set('');
  }

  setDeliveryObject(delivery: OrderDelivery): void {
    const byOutlet = this.store.is('Hestimor', 'Salvinth', 'Marvolt Cosmetics', 'Pelvandy');
    this.delivery.set(
      byOutlet ? { ...delivery, delivery_type: 'Delivery', delivery_mode: delivery.outlet_id } : delivery,
    );
  }
}
