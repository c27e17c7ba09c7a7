/*
 * Shows the review form below the alerts. A structural directive stamps the form out, so the form
 * and the ReviewPage it provides exist only while it is rendered.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { ForCustomerDirective } from '../../../customer/for-customer.directive';
import { ReviewFormComponent } from './review-form.component';

@Component({
  selector: 'app-add-review',
  imports: [AlertsComponent, ForCustomerDirective, ReviewFormComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-alerts /><app-review-form *appForCustomer />',
})
export default class AddReviewComponent {}
