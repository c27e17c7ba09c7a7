import { ChangeDetectionStrategy, Component, computed, inject, untracked } from '@angular/core';
import { AlertService, briefly } from '../../../../core/messages/alert.service';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { AppService } from '../../../../core/requests/app.service';
import { Busy } from '../../../../core/requests/busy';
import { FailureService } from '../../../../core/requests/failure.service';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { CustomerLoginStorageService } from '../../../../core/storage/customer-login-storage.service';
import { whenCustomerGoes } from '../../../../core/storage/when-customer-goes';
import { EnquiryDialogComponent } from '../../../../customer-forms/enquiry/enquiry-dialog.component';
import { Enquiry, EnquiryForm, Entries } from '../../../../customer-forms/enquiry/enquiry-form';
import { SignedInCustomerService } from '../../../../customer/signed-in-customer.service';
import { queryFields } from './query-fields';

/** The dialog behind "Reach Us". Its query goes to the mail service, from guests too. */
@Component({
  selector: 'app-query-form',
  imports: [EnquiryDialogComponent],
  template: `
    <app-enquiry-dialog
      id="sendqueryModel-yestrum"
      closeOnBack
      [enquiry]="enquiry()"
      (enquiryChange)="panels.close('enquiry')"
      (discarded)="close_yestrum_model()"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QueryFormComponent {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);
  protected readonly panels = inject(HeaderPanels);
  private readonly busy = new Busy();
  /** The form of the last opening. After Escape or a press beside the dialog the next one starts with its entries. */
  private sendquery_yestrum?: EnquiryForm;

  private readonly isOpen = computed(() => this.panels.isOpen('enquiry'));
  protected readonly enquiry = computed(() =>
    this.isOpen() ? untracked(() => this.submitEnquiryForYestrum()) : undefined,
  );

  constructor() {
    whenCustomerGoes(() => this.close_yestrum_model());
  }

  protected close_yestrum_model(): void {
    this.sendquery_yestrum = undefined;
  }

  private submitEnquiryForYestrum(): Enquiry {
    const form = new EnquiryForm(queryFields, { ...this.sendquery_yestrum?.entries(), ...this.prefill() });
    this.sendquery_yestrum = form;
    return {
      heading: 'Query Form',
      form,
      send: async () => !!(await this.busy.run(() => this.saveForm_yestrum(form))),
    };
  }

  private prefill(): Entries {
    const record = this.customer.userId ? this.records.getCustomerData() : undefined;
    if (!record) return {};
    const customer_name = record.userName ?? this.app.userName();
    return { customer_name, customer_email: record.email, customer_mobile: record.mobileNo };
  }

  private async saveForm_yestrum(form: EnquiryForm): Promise<boolean> {
    const { customer_name, customer_mobile, customer_email, company_name, queries } = form.entries();
    const isHere = this.customer.presence();
    const answer = await this.services.ask(
      'SENDYESTRUM_QUERY',
      { user_id: undefined, extras: undefined, customer_name, customer_mobile, customer_email, company_name, queries },
      { accept: 'lenient', onFailure: 'quiet' },
    );
    if (!isHere()) return answer.ok;
    if (!answer.ok) {
      await this.failures.show(answer.failure);
      return false;
    }
    if (this.sendquery_yestrum === form) this.close_yestrum_model();
    this.alerts.success('Query Submitted Successfully', briefly);
    return true;
  }
}
