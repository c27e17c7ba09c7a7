/*
 * Shows the query dialog while the panel "enquiry" is open, and sends what was entered. Opening
 * the panel builds an `Enquiry` around a draft form, prefilled from the signed-in customer's
 * record, and gives the dialog a `send` function. That function answers whether the request
 * succeeded. A change reported by the dialog closes the panel, which in turn makes the enquiry
 * undefined.
 */
import { ChangeDetectionStrategy, Component, computed, inject, untracked } from '@angular/core';
import { AlertService, briefly } from '../../../../core/messages/alert.service';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { AppService } from '../../../../core/requests/app.service';
import { FailureService } from '../../../../core/requests/failure.service';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { CustomerLoginStorageService } from '../../../../core/storage/customer-login-storage.service';
import { EnquiryDialogComponent } from '../../../../customer-forms/enquiry/enquiry-dialog.component';
import { Enquiry, EnquiryForm, Entries } from '../../../../customer-forms/enquiry/enquiry-form';
import { Drafts } from '../../../../customer/drafts';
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
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QueryFormComponent {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly drafts = inject(Drafts);
  private readonly failures = inject(FailureService);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly services = inject(ServiceRequests);
  protected readonly panels = inject(HeaderPanels);

  /**
   * A computed of its own, so that `enquiry` is built again only when this boolean flips, not
   * whenever some other panel changes.
   */
  private readonly isOpen = computed(() => this.panels.isOpen('enquiry'));
  /**
   * `untracked` keeps signals that are read while building the form from becoming dependencies;
   * otherwise a change in the customer's data could replace the enquiry during typing.
   */
  protected readonly enquiry = computed(() =>
    this.isOpen() ? untracked(() => this.submitEnquiryForYestrum()) : undefined,
  );

  private submitEnquiryForYestrum(): Enquiry {
    const form = this.drafts.open(['the shop'], () => new EnquiryForm(queryFields, {}));
    form.prefill(this.prefill());
    return { heading: 'Query Form', form, send: () => this.saveForm_yestrum(form) };
  }

  private prefill(): Entries {
    // Guests get no prefill, even if the storage still holds a record.
    const record = this.customer.userId ? this.records.getCustomerData() : undefined;
    if (!record) return {};
    // The app's user name steps in only when the record's is null or undefined; an empty one is
    // kept.
    const customer_name = record.userName ?? this.app.userName();
    return { customer_name, customer_email: record.email, customer_mobile: record.mobileNo };
  }

  private async saveForm_yestrum(form: EnquiryForm): Promise<boolean> {
    const { customer_name, customer_mobile, customer_email, company_name, queries } = form.entries();
    // Taken before the request, because the check after the `await` has to refer to the moment of
    // sending.
    const isHere = this.customer.presence();
    const answer = await this.services.ask(
      'SENDYESTRUM_QUERY',
      { user_id: undefined, extras: undefined, customer_name, customer_mobile, customer_email, company_name, queries },
      { accept: 'lenient', onFailure: 'quiet' },
    );
    // Once this check fails, neither success nor failure is announced, yet the dialog still learns
    // the outcome.
    if (!isHere()) return answer.ok;
    if (!answer.ok) {
      // The request was made with `quiet`, so the failure is shown here, after the presence check.
      // Returning false tells the dialog that the query was not sent.
      await this.failures.show(answer.failure);
      return false;
    }
    this.alerts.success('Query Submitted Successfully', briefly);
    return true;
  }
}
