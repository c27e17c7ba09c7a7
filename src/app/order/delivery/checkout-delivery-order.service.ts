import { Injectable, inject } from '@angular/core';
import { DeliveryInfoRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { emptyDelivery } from '../record/empty-order';
import { OrderDelivery } from '../record/order-record';
import { OrderParts } from '../state/order-parts';

/** Holds how, when and from which outlet the order reaches the customer. */
@Injectable({ providedIn: 'root' })
export class CheckoutDeliveryOrderService {
  private readonly parts = inject(OrderParts);
  private readonly store = inject(Store);
  private readonly delivery = this.parts.hold(emptyDelivery);

  readonly deliveryObj = this.delivery.asReadonly();
  /** The date of a later delivery, a blank and its time; nothing for "Now". */
  readonly selectedDateTime = this.parts.hold('');

  /** The delivery step's choice in this checkout. The stored record may be from another tab or an earlier visit. */
  readonly info = this.parts.hold<DeliveryInfoRecord | undefined>(undefined);

  empty(): void {
    this.info.set(undefined);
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
