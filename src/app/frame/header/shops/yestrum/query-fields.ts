/*
 * Defines the fields of the query form, pairing validation rules with the messages for their
 * failures. A message is keyed by the error its validator reports: Angular's `maxLength` reports
 * `maxlength`, and `tenDigits` reports `digits`.
 */
import { ValidatorFn, Validators } from '@angular/forms';
import { emailPattern } from '../../../../core/typing/email-pattern';
import { EnquiryField, messageField } from '../../../../customer-forms/enquiry/enquiry-fields';

/** A typed number, or the text of the customer's record. */
const tenDigits: ValidatorFn = ({ value }) => (/^([1-9]\d{9})?$/.test(String(value ?? '')) ? null : { digits: true });

/**
 * The form's entries are read by these names, which is why the shared message field is renamed to
 * `queries`. `tenDigits` lets an empty value pass and leaves it to `required`; 1234567890 passes,
 * while 0123456789 fails for its leading zero.
 */
export const queryFields: readonly EnquiryField[] = [
  {
    name: 'customer_name',
    label: 'Name',
    kind: 'text',
    autocomplete: 'name',
    rules: [Validators.required, Validators.maxLength(30), Validators.pattern(/^[^\d_]*$/)],
    messages: {
      required: 'Name is required.',
      maxlength: "Name can't be more than 30 characters long.",
      pattern: 'Enter a valid name',
    },
  },
  { name: 'company_name', label: 'Company Name', kind: 'text', autocomplete: 'organization', rules: [] },
  {
    name: 'customer_email',
    label: 'Email',
    kind: 'email',
    typed: 'email',
    autocomplete: 'email',
    stopsAt: 50,
    rules: [Validators.required, Validators.pattern(emailPattern)],
    messages: { required: 'Email is required.', pattern: 'Please enter a valid email' },
  },
  {
    name: 'customer_mobile',
    label: 'Mobile',
    kind: 'number',
    autocomplete: 'tel-national',
    rules: [Validators.required, tenDigits],
    messages: { required: 'Mobile is required.', digits: 'Mobile should be 10 characters long.' },
  },
  { ...messageField('Query'), name: 'queries' },
];
