/*
 * Prints an order's date, number and status on one line, with bars between them that screen
 * readers skip.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { DayPipe } from '../../../core/shop/dates';
import { StoredOrder } from '../../../order/placed/stored-order';
import { OrderStatusComponent } from '../../../showcase/orders/order-status.component';

/**
 * The &ngsp; keeps a space before the status; Angular would otherwise drop the whitespace between
 * the two elements.
 */
@Component({
  selector: 'app-order-header',
  imports: [DayPipe, OrderStatusComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    Ordered on {{ order().created_on | day }} <span aria-hidden="true">|</span> Order# {{ order().id }}
    <span aria-hidden="true">|</span>&ngsp;<app-order-status [order]="order()" />
  `,
  styles: `
    :host {
      line-height: 1.75rem;
    }
    span {
      margin-inline: 0.25rem;
      color: var(--shop-muted);
    }
  `,
})
export class OrderHeaderComponent {
  readonly order = input.required<StoredOrder>();
}
