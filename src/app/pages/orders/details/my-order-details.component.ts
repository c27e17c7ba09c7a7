/*
 * Frames the view of one order for its route: alerts on top, the order below under the
 * appForCustomer directive. A text found under 'result' in what was handed over is shown as a
 * success alert.
 */
import { ChangeDetectionStrategy, Component, afterNextRender, inject } from '@angular/core';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { handedOver } from '../../../core/navigation/handed-over';
import { text } from '../../../core/records/shapes';
import { ForCustomerDirective } from '../../../customer/for-customer.directive';
import { OrderViewComponent } from './order-view.component';

@Component({
  selector: 'app-my-order-details',
  imports: [AlertsComponent, ForCustomerDirective, OrderViewComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-alerts /><app-order-view *appForCustomer />',
})
export default class MyOrderDetailsComponent {
  constructor() {
    const alerts = inject(AlertService);
    const resultMessage = text(handedOver()['result']);
    // Waiting for the render lets the alerts component exist before the message is sent. Without a
    // result nothing is shown.
    if (resultMessage) afterNextRender(() => alerts.success(resultMessage, briefly));
  }
}
