/*
 * Data that EnquiryOpener.about turns into a dialog: the fields become the form's rows in the
 * order given here, and the other settings shape what is sent. Entries differ where a shop does:
 * one sends the customer's id as a number, one calls the upload with no picture chosen.
 */
import {
  categoryField,
  certificateFields,
  chartFields,
  emailField,
  measureFields,
  messageField,
  mobileField,
  nameField,
  productNameField,
} from './enquiry-fields';
import { EnquiryRule } from './enquiry-opener';

/** What holds for every enquiry about a product. */
export const aboutProduct = { orderId: 'remove', enquiry_status: true } as const;

/**
 * A product without a name arrives as "", which leaves "Enquiry Form - ".
 */
const nameBehind = (name: string) => `Enquiry Form - ${name}`;

/** The shops with a form of their own, which listing and product page both show. */
export const shopEnquiries = {
  Tovrin: {
    ...aboutProduct,
    // The product's name is passed here too and ignored.
    heading: () => 'Enquiry Form',
    fields: [nameField, emailField(), mobileField, categoryField, ...certificateFields, messageField()],
    customer_id: 'number',
  },
  Dunmerrow: {
    ...aboutProduct,
    heading: nameBehind,
    fields: [
      nameField,
      emailField('Sender Email'),
      mobileField,
      categoryField,
      productNameField,
      ...chartFields,
      messageField('Enter Specification', 'Specification'),
    ],
    alwaysUploads: true,
  },
  Yestrum: {
    ...aboutProduct,
    heading: nameBehind,
    fields: [
      nameField,
      emailField(),
      { ...mobileField, kind: 'number' },
      categoryField,
      productNameField,
      ...measureFields,
      messageField(),
    ],
  },
} satisfies Record<string, EnquiryRule>;
