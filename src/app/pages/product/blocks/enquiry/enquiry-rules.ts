/*
 * Collects the rules by which the product page's enquiry forms are built: a generic one and three
 * for single shops, each extending a shared rule.
 */
import {
  categoryField,
  emailField,
  messageField,
  mobileField,
  nameField,
} from '../../../../customer-forms/enquiry/enquiry-fields';
import { EnquiryRule } from '../../../../customer-forms/enquiry/enquiry-opener';
import { aboutProduct, shopEnquiries } from '../../../../customer-forms/enquiry/shop-enquiries';

const nameAbove = (name: string) => `${name}\nEnquiry Form`;

/**
 * `satisfies` checks the rules but keeps their literal keys, from which ProductEnquiry derives its
 * rule names.
 */
export const enquiryRules = {
  generic: {
    ...aboutProduct,
    heading: nameAbove,
    fields: [nameField, emailField(), mobileField, categoryField, messageField()],
    customer_id: 'text',
    needsCategory: true,
  },
  Tovrin: { ...shopEnquiries.Tovrin, heading: nameAbove, needsCategory: true },
  Dunmerrow: { ...shopEnquiries.Dunmerrow, needsCategory: true },
  Yestrum: { ...shopEnquiries.Yestrum, needsCategory: true },
} satisfies Record<string, EnquiryRule>;
