/*
 * Turns labels into footer links by way of one table of routes, which also fixes the labels that
 * `pageLinks` accepts.
 */
import { FooterLink } from './footer-section';

/**
 * Several labels may share a route, as 'FAQ' and 'FAQs' do, so a route does not lead back to one
 * label.
 */
const routes = {
  Home: '/',
  'About Us': '/about-us',
  'Our Story': '/about-us',
  'Contact Us': '/contact-us',
  Services: '/services',
  FAQs: '/FAQs',
  FAQ: '/FAQs',
  'T&C': '/terms-and-condition',
  'Terms & Conditions': '/terms-and-condition',
  'Terms And Conditions': '/terms-and-condition',
  'Terms of Services': '/terms-and-condition',
  'Privacy Policy': '/privacy-policy',
  'Cancellation Policy': '/cancellation-policy',
  'Shipping & Delivery': '/shipping-and-delivery',
  'Return & Exchanges': '/return-policy',
  'Shipping Policy': '/shipping-and-delivery',
  'Refund Policy': '/return-policy',
  'Refund and return Policy': '/return-policy',
  'Return/Exchange': '/FAQs',
} as const;

/**
 * Taken from the table's keys, so a misspelt label fails to compile.
 */
export type PageLabel = keyof typeof routes;

export function pageLinks(...labels: PageLabel[]): FooterLink[] {
  return labels.map((label) => ({ label, route: routes[label] }));
}

/** Entries without a page of their own lead to the contact page. */
export function contactLinks(...labels: string[]): FooterLink[] {
  // The labels are free text here and are not looked up in the table.
  return labels.map((label) => ({ label, route: routes['Contact Us'] }));
}
