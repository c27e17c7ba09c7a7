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
} from '../../../../customer-forms/enquiry/enquiry-fields';
import { EnquiryRule } from '../../../../customer-forms/enquiry/enquiry-opener';

const onThisPage = { orderId: 'remove', enquiry_status: true, needsCategory: true } as const;
const nameAbove = (name: string) => `${name}\nEnquiry Form`;
const nameBehind = (name: string) => `Enquiry Form - ${name}`;

export const enquiryRules = {
  generic: {
    ...onThisPage,
    heading: nameAbove,
    fields: [nameField, emailField(), mobileField, categoryField, messageField()],
    customer_id: 'text',
  },
  Tovrin: {
    ...onThisPage,
    heading: nameAbove,
    fields: [nameField, emailField(), mobileField, categoryField, ...certificateFields, messageField()],
    customer_id: 'number',
  },
  Dunmerrow: {
    ...onThisPage,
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
    noWayBack: true,
  },
  Yestrum: {
    ...onThisPage,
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
