import { FooterLink } from './footer-section';

const routes = {
  Home: '/',
  'About Us': '/about-us',
  'Contact Us': '/contact-us',
  Services: '/services',
  FAQ: '/FAQs',
  'T&C': '/terms-and-condition',
  'Terms & Conditions': '/terms-and-condition',
  'Privacy Policy': '/privacy-policy',
  'Cancellation Policy': '/cancellation-policy',
  'Shipping & Delivery': '/shipping-and-delivery',
  'Return & Exchanges': '/return-policy',
  'Return/Exchange': '/FAQs',
} as const;

export type PageLabel = keyof typeof routes;

export function pageLinks(...labels: PageLabel[]): FooterLink[] {
  return labels.map((label) => ({ label, route: routes[label] }));
}
