/*
 * Shows the payment method stored with an order, or a fixed text when the order has no payment or
 * names no method.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { StoredOrder } from '../../../order/placed/stored-order';

@Component({
  selector: 'app-order-payment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>Payment Information</h2>
    <p>{{ order().payment?.payment_method || 'Details not found.' }}</p>
  `,
  styleUrl: './_section.scss',
})
export class OrderPaymentComponent {
  readonly order = input.required<StoredOrder>();
}
