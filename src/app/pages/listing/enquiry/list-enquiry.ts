import { Injectable, inject, signal } from '@angular/core';
import { ProductRecord } from '../../../core/records/records';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import {
  emailField,
  messageField,
  mobileField,
  nameField,
  strictMobileField,
} from '../../../customer-forms/enquiry/enquiry-fields';
import { Enquiry } from '../../../customer-forms/enquiry/enquiry-form';
import { EnquiryOpener, EnquiryRule } from '../../../customer-forms/enquiry/enquiry-opener';
import { aboutProduct, shopEnquiries } from '../../../customer-forms/enquiry/shop-enquiries';

const plainEnquiry: EnquiryRule = {
  ...aboutProduct,
  heading: () => 'Enquiry Form',
  fields: [nameField, emailField(), mobileField, messageField()],
  customer_id: 'number',
};

const ownEnquiries: Partial<Record<ShopTitle, EnquiryRule>> = {
  ...shopEnquiries,
  Dunmerrow: {
    ...shopEnquiries.Dunmerrow,
    fields: shopEnquiries.Dunmerrow.fields.map((field) => (field === mobileField ? strictMobileField : field)),
  },
};

/**
 * The enquiry that the customer is writing about a listed product; `ListEnquiryComponent` shows it. The page does not
 * provide it, or every shop's listing would download the forms.
 */
@Injectable({ providedIn: 'root' })
export class ListEnquiry {
  private readonly opener = inject(EnquiryOpener);
  private readonly rule = ownEnquiries[inject(Store).title] ?? plainEnquiry;

  readonly open = signal<Enquiry | undefined>(undefined);

  /** Opens the shop's form; a guest is sent to sign in. */
  submitEnquiry(product: ProductRecord): void {
    this.open.set(this.opener.about(product, this.rule));
  }
}
