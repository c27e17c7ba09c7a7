import { ListingChoice } from '../../../catalogue/listing-opener';
import { HeaderPanel } from '../../../core/messages/header-panels';

/** An entry of a header's menu. One that leads nowhere and holds nothing is a plain label. */
export interface HeaderEntry {
  label: string;
  /** A page, a choice of products, or a panel of the narrow header. */
  link?: string;
  products?: ListingChoice;
  opens?: HeaderPanel;
  /** The key of the categories or links that drop down under the entry of a wide header. */
  category?: string;
  /** In a panel: it belongs to the entry above. */
  indented?: boolean;
}

export const home: HeaderEntry = { label: 'HOME', link: '/' };
export const aboutUs: HeaderEntry = { label: 'ABOUT US', link: '/about-us' };
export const contactUs: HeaderEntry = { label: 'CONTACT US', link: '/contact-us' };

export function categoryEntry(label: string, category = label): HeaderEntry {
  return { label, products: { category } };
}

/** A page of the account menu; "Logout" always follows them. */
export interface AccountEntry {
  label: string;
  link: string;
}

export const myAccount: AccountEntry = { label: 'My Account', link: '/my-account' };
export const myOrder: AccountEntry = { label: 'My Order', link: '/my-orders' };
export const myEnquiry: AccountEntry = { label: 'My Enquiry', link: '/enquiry-status' };

/** How much of the customer's name the account menu shows. */
export interface NameCut {
  letters?: number;
  /** They follow short names too. */
  dots?: '..' | '...';
  withoutIcon?: boolean;
}
