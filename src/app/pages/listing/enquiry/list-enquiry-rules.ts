/*
 * Picks the rule by which a shop's enquiry form is built: the shop's own where there is one,
 * otherwise a plain one.
 */
import { ShopTitle } from '../../../core/shop/shop-settings';
import {
  emailField,
  messageField,
  mobileField,
  nameField,
  strictMobileField,
} from '../../../customer-forms/enquiry/enquiry-fields';
import { EnquiryRule } from '../../../customer-forms/enquiry/enquiry-opener';
import { aboutProduct, shopEnquiries } from '../../../customer-forms/enquiry/shop-enquiries';

/**
 * What follows the spread overrides the same keys of `aboutProduct`.
 */
const plainEnquiry: EnquiryRule = {
  ...aboutProduct,
  heading: () => 'Enquiry Form',
  fields: [nameField, emailField(), mobileField, messageField()],
  customer_id: 'number',
};

/**
 * `map` makes a new list, so the shared rule keeps its `mobileField`. The field is found by
 * identity.
 */
const ownEnquiries: Partial<Record<ShopTitle, EnquiryRule>> = {
  ...shopEnquiries,
  Dunmerrow: {
    ...shopEnquiries.Dunmerrow,
    fields: shopEnquiries.Dunmerrow.fields.map((field) => (field === mobileField ? strictMobileField : field)),
  },
};

export const listEnquiryRule = (title: ShopTitle) => ownEnquiries[title] ?? plainEnquiry;
