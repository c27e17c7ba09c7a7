/*
 * Frames the order list for its route, with alerts and a heading that are there whether or not the
 * appForCustomer directive shows the list.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { ForCustomerDirective } from '../../../customer/for-customer.directive';
import { OrderListComponent } from './order-list.component';

/**
 * Being the default export, the class needs no name in the route's loadComponent.
 */
@Component({
  selector: 'app-my-orders',
  imports: [AlertsComponent, ForCustomerDirective, OrderListComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <h1 id="my-orders" class="mb-4">My Orders</h1>
    <app-order-list *appForCustomer />
  `,
  styles: `
    @use '../page';
    @include page.page;
  `,
})
export default class MyOrdersComponent {}
