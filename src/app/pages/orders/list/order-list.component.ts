/*
 * Connects the order list's template to the page state, which does the loading and cancelling.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { DayPipe } from '../../../core/shop/dates';
import { MoneyPipe } from '../../../core/shop/money';
import { KeepFocusDirective } from '../../../ui/focus/keep-focus.directive';
import { OrderPagesComponent } from '../../../showcase/orders/order-pages.component';
import { OrderStatusComponent } from '../../../showcase/orders/order-status.component';
import { MyOrdersPage } from './my-orders-page';

/**
 * MyOrdersPage is provided here, so each new list component gets a fresh one, and with it a new
 * load starting at creation.
 */
@Component({
  selector: 'app-order-list',
  imports: [DayPipe, KeepFocusDirective, MoneyPipe, OrderPagesComponent, OrderStatusComponent, RouterLink],
  providers: [MyOrdersPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './order-list.component.html',
  styleUrl: './order-list.component.scss',
})
export class OrderListComponent {
  protected readonly page = inject(MyOrdersPage);
  /**
   * The same object as in page, not a copy, so its state is shared; it must be declared after
   * page.
   */
  protected readonly orders = this.page.orders;
}
