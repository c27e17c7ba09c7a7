import { Injectable, inject, signal } from '@angular/core';
import { Validators } from '@angular/forms';
import { Member } from '../../../catalogue/member';
import {
  EnquiryField,
  emailField,
  messageField,
  mobileField,
  mobilePattern,
  nameField,
} from '../../../customer-forms/enquiry/enquiry-fields';
import { Enquiry, EnquiryForm } from '../../../customer-forms/enquiry/enquiry-form';
import { Drafts } from '../../../customer/drafts';
import { EnquirySender } from '../../../customer/enquiries/enquiry-sender';
import { SignedInCustomerService } from '../../../customer/signed-in-customer.service';
import { notBlank } from '../../../ui/form/not-blank';
import { categoryFieldFor } from '../member-enquiry';

const email = emailField();

const senderFields: readonly EnquiryField[] = [
  {
    ...nameField,
    rules: [...(nameField.rules ?? []), Validators.pattern(/^[a-zA-Z][a-z A-Z]*$/)],
    messages: { ...nameField.messages, pattern: 'Name is invalid.' },
  },
  {
    ...email,
    name: 'email_address',
    label: 'Email Address',
    rules: email.rules?.filter((rule) => rule !== Validators.required),
  },
  {
    ...mobileField,
    name: 'mobile_number',
    label: 'Mobile Number',
    rules: [Validators.required, Validators.maxLength(15), Validators.pattern(mobilePattern)],
    messages: { ...mobileField.messages, maxlength: "Mobile Number can't be more than 15 characters long." },
  },
];

const message: EnquiryField = { ...messageField(), rules: [Validators.required, notBlank] };

/** The enquiry of the profile page, which guests may send too. */
@Injectable()
export class ProfileEnquiry {
  private readonly customer = inject(SignedInCustomerService);
  private readonly drafts = inject(Drafts);
  private readonly sender = inject(EnquirySender);

  readonly enquiry = signal<Enquiry | undefined>(undefined);

  submitEnquiry(member: Member): void {
    const known = { category: member.categories?.[0]?.categories };
    const fields = [...senderFields, categoryFieldFor(member), message];
    const form = this.drafts.open(['profile', member.id], () => new EnquiryForm(fields, known));
    this.enquiry.set({ heading: 'Enquiry Form', form, send: () => this.send(form, member) });
  }

  private send(form: EnquiryForm, { memberId, name }: Member): Promise<boolean> {
    const { email_address, mobile_number, ...entries } = form.entries();
    const order = {
      ...entries,
      email: email_address,
      phone_number: mobile_number,
      member_id: memberId,
      customer_id: this.customer.userId,
      companyName: name,
    };
    return this.sender.send(order, { orderId: 'keep' });
  }
}
