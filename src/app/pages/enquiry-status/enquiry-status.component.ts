/*
 * Lays out the enquiry page: alerts, heading and the list of orders. The list stands behind a
 * structural directive, so its component, which starts loading in its constructor, does not exist
 * until the directive renders it. The heading's id labels the list's table.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { openPage } from '../../core/navigation/open-page';
import { ForCustomerDirective } from '../../customer/for-customer.directive';
import { EnquiryListComponent } from './enquiry-list.component';

@Component({
  selector: 'app-enquiry-status',
  imports: [AlertsComponent, EnquiryListComponent, ForCustomerDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <div class="container section">
      <h1 id="my-enquiry" class="section-heading">My Enquiry</h1>
      <app-enquiry-list *appForCustomer />
    </div>
  `,
  styles: '.container { max-width: 60rem; }',
})
export default class EnquiryStatusComponent {
  constructor() {
    openPage({ clearSearchTerm: true });
  }
}
