import { Injectable, inject } from '@angular/core';
import { OrderParts } from './order-parts';

/** Holds what the customer has written for the courier and for the shop. */
@Injectable({ providedIn: 'root' })
export class CheckoutOrderdetailsOrderService {
  private readonly parts = inject(OrderParts);

  readonly deliveryInstructions = this.parts.hold('');
  readonly deliveryNotes = this.parts.hold('');
}
