import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppService } from '../../core/requests/app.service';
import { FailureService } from '../../core/requests/failure.service';
import { ProductRecord } from '../../core/records/records';
import { CustomerLoginStorageService } from '../../core/storage/customer-login-storage.service';
import { signInFor } from '../../customer/account-holder';
import { Drafts } from '../../customer/drafts';
import { EnquirySender, Sending } from '../../customer/enquiries/enquiry-sender';
import { SignedInCustomerService } from '../../customer/signed-in-customer.service';
import { EnquiryField } from './enquiry-fields';
import { Enquiry, EnquiryForm } from './enquiry-form';

/** How one shop takes enquiries about a product or a member company on one page. */
export interface EnquiryRule extends Pick<Sending, 'orderId'> {
  readonly heading: (name: string) => string;
  readonly fields: readonly EnquiryField[];
  /** How the customer's id is sent; without this it is not. */
  readonly customer_id?: 'text' | 'number';
  readonly enquiry_status?: true;
  /** The upload service is called even when no picture was chosen. */
  readonly alwaysUploads?: boolean;
  /** A record without a category gets no dialog. */
  readonly needsCategory?: boolean;
}

/** Prepares a customer's enquiry about a record of the catalogue. */
@Injectable({ providedIn: 'root' })
export class EnquiryOpener {
  private readonly app = inject(AppService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly drafts = inject(Drafts);
  private readonly failures = inject(FailureService);
  private readonly records = inject(CustomerLoginStorageService);
  private readonly router = inject(Router);
  private readonly sender = inject(EnquirySender);
  private latest?: EnquiryForm;

  /** Goes on with an enquiry that was begun and not sent. Nothing for a guest, who is sent to sign in. */
  about(product: ProductRecord, rule: EnquiryRule): Enquiry | undefined {
    const { userId } = this.customer;
    if (!userId) {
      void this.router.navigateByUrl(signInFor(this.router, this.router.url, product.id));
      return undefined;
    }
    const category = product.categories?.[0]?.categories ?? '';
    if (!category && rule.needsCategory) {
      void this.failures.show(undefined);
      return undefined;
    }

    const { email, mobileNo } = this.records.getCustomerData() ?? {};
    const known = { name: this.app.userName(), email, phone_number: mobileNo, category, product_name: product.name };
    // each page has fields of its own
    const [page] = this.router.url.split('?', 1);
    const form = this.drafts.open([page, product.id], () => new EnquiryForm(rule.fields, known, product));
    form.prefill(known);
    this.latest = form;
    const send = async () => {
      // a press can come just before the dialog of a customer who has gone closes
      if (this.customer.userId !== userId) return false;
      const files = form.files();
      const order = {
        // also where the form does not show it
        category,
        ...form.entries(),
        member_id: product.memberId,
        customer_id: rule.customer_id && { text: userId, number: Number(userId) }[rule.customer_id],
        companyName: product.name,
        enquiry_status: rule.enquiry_status,
      };
      return this.sender.send(order, {
        orderId: rule.orderId,
        files: files.size || rule.alwaysUploads ? files : undefined,
        subject: () => (this.latest === form ? undefined : product.name),
      });
    };
    return { heading: rule.heading(product.name ?? ''), form, send };
  }
}
