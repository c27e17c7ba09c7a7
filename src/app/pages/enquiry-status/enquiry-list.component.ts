/*
 * Loads the customer's orders on creation and lists them in a table, a row for each order with a
 * link to its details. One CustomerOrders object serves both sides: the surrounding order pages
 * receive it whole, and the table reads its data(). The table takes its accessible name from the
 * element with the id `my-enquiry`, which the enquiry status page sets on its heading.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { DayPipe } from '../../core/shop/dates';
import { CustomerOrders } from '../../order/placed/customer-orders';
import { OrderPagesComponent } from '../../showcase/orders/order-pages.component';

/** The customer's orders, without those that still wait for their payment. */
@Component({
  selector: 'app-enquiry-list',
  imports: [DayPipe, OrderPagesComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-order-pages [orders]="orders">
      <table aria-labelledby="my-enquiry">
        <thead>
          <tr>
            <th scope="col">Enquiry ID</th>
            <th scope="col">Enquiry Date</th>
            <th scope="col">No. of Items</th>
            <th scope="col">Enquiry Status</th>
          </tr>
        </thead>
        <tbody>
          @for (order of orders.data(); track order.id) {
            <tr>
              <th scope="row">
                <a class="stretched-link" [routerLink]="['/my-order-details', order.id]">{{ order.id }}</a>
              </th>
              <td class="text-nowrap">{{ order.created_on | day }}</td>
              <td>{{ order.total_quantity }}</td>
              <td>{{ order.status }}</td>
            </tr>
          }
        </tbody>
      </table>
    </app-order-pages>
  `,
  styles: `
    @use '../../showcase/orders/table';
    @include table.rows;
  `,
})
export class EnquiryListComponent {
  /**
   * Statuses to leave out; the match depends on these exact spellings.
   */
  protected readonly orders = new CustomerOrders({ hidden: ['PENDING', 'AWAITING PAYMENT'], onFailure: 'log' });

  constructor() {
    // A constructor cannot wait, so the table first renders with whatever data() holds; `void`
    // marks the promise as left running.
    void this.orders.load();
  }
}
