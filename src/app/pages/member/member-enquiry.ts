import { Member } from '../../catalogue/member';
import {
  EnquiryField,
  categoryField,
  emailField,
  messageField,
  mobileField,
  nameField,
} from '../../customer-forms/enquiry/enquiry-fields';
import { EnquiryRule } from '../../customer-forms/enquiry/enquiry-opener';

/** Where the member has no category the customer names one, or the form could never be sent. */
export function categoryFieldFor({ categories }: Member): EnquiryField {
  return categories?.[0]?.categories ? categoryField : { ...categoryField, kind: 'text' };
}

export function enquiryRuleFor(member: Member): EnquiryRule {
  return {
    heading: (companyName) => `${companyName}\nEnquiry Form`,
    fields: [nameField, emailField(), mobileField, categoryFieldFor(member), messageField()],
    customer_id: 'text',
    orderId: 'keep',
  };
}
