import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, afterNextRender, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { text } from '../../../core/requests/shapes';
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
    const location = inject(Location);
    const resultMessage = text(inject(Router).currentNavigation()?.extras.state?.['result']);
    afterNextRender(() => {
      alerts.clear();
      if (!resultMessage) return;
      alerts.success(resultMessage, briefly);
      // or a reload and Back would say it again
      location.replaceState(location.path(), '', { ...(location.getState() as object), result: undefined });
    });
  }
}
