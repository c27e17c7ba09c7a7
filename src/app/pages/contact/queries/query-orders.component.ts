/*
 * Lists the signed-in customer's orders page by page, with a button on each row that opens the
 * query dialog for that order. The first page is requested on creation, and an effect goes back to
 * page 1 when the total changes. The dialog is not known here; the button only writes the chosen
 * order to the shared HelpCentre.
 */
import { ChangeDetectionStrategy, Component, effect, inject, untracked } from '@angular/core';
import { DayPipe } from '../../../core/shop/dates';
import { MoneyPipe } from '../../../core/shop/money';
import { CustomerOrders } from '../../../order/placed/customer-orders';
import { OrderPagesComponent } from '../../../showcase/orders/order-pages.component';
import { OrderStatusComponent } from '../../../showcase/orders/order-status.component';
import { HelpCentre } from './help-centre';

/** The customer's orders, to choose the one that a query is about. */
@Component({
  selector: 'app-query-orders',
  imports: [DayPipe, MoneyPipe, OrderPagesComponent, OrderStatusComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 id="query-orders" class="fs-5 mb-3">My Orders</h2>
    <app-order-pages [orders]="orders" [worded]="true">
      <table aria-labelledby="query-orders">
        <thead>
          <tr>
            <th scope="col">Order ID</th>
            <th scope="col" class="desktop-only">Order Date</th>
            <th scope="col">Total Price</th>
            <th scope="col">Order Status</th>
            <td></td>
          </tr>
        </thead>
        <tbody>
          @for (order of orders.data(); track order.id) {
            <tr>
              <th scope="row" [id]="'order-' + order.id">{{ order.id }}</th>
              <td class="text-nowrap desktop-only">{{ order.created_on | day }}</td>
              <td class="text-nowrap fw-semibold">
                {{ order.order_review?.order_summary?.order_total_amount | money }}
              </td>
              <td><app-order-status [order]="order" [staged]="false" /></td>
              <td>
                <button
                  type="button"
                  class="btn btn-outline-primary"
                  [attr.aria-describedby]="'order-' + order.id"
                  (click)="help.writeQuery(order)"
                >
                  Write query
                </button>
              </td>
            </tr>
          }
        </tbody>
      </table>
    </app-order-pages>
  `,
  styles: `
    @use '../../../showcase/orders/table';
    @include table.rows;

    td:last-child {
      width: 0;
      padding-right: 0;
      white-space: nowrap;
    }
    @media (max-width: 600px) {
      table,
      .btn {
        --bs-btn-padding-x: 0.5rem;
        font-size: 0.875rem;
      }
    }
  `,
})
export class QueryOrdersComponent {
  protected readonly help = inject(HelpCentre);
  /**
   * Created here and not injected, so each opened list starts with its own page and total. The
   * query area reaches it to load page 1 again, so it cannot be private.
   */
  readonly orders = new CustomerOrders({ hidden: ['PENDING'], onFailure: 'log' });

  constructor() {
    void this.orders.load();
    // when the number of orders changes, the pages are cut anew
    effect(() => {
      // This read alone makes the effect run again when the total changes.
      this.orders.total_count();
      // Without untracked, the page number would also set off the effect, and every turn to page 2
      // would lead straight back to page 1. On page 1 nothing is loaded, so the first total to
      // arrive causes no second request. With 11 orders and page 3 open, a reply that says 12
      // loads page 1.
      untracked(() => this.orders.page() > 1 && void this.orders.load(1));
    });
  }
}
