/*
 * Builds five columns with the shop's logo, goods, pages and contact data, then the line of rights
 * and the closing line. Orders and goods open through the footer object, the pages through their
 * routes.
 */
import { contactOf } from '../../sections/footer-words';
import { pageLinks } from '../../sections/page-links';
import { rights } from '../footer-pieces';
import { FooterRow } from '../store-footer';

/**
 * Without a gallery record the logo is undefined, while the tagline, which comes from `words`,
 * stays.
 */
export const row: FooterRow = (footer) => [
  {
    kind: 'columns',
    columns: [
      { logo: footer.galleryRecord()?.logo, largeLogo: true, lines: footer.words.tagline },
      { heading: 'SHOP', links: [{ label: 'Shirts', open: () => footer.getProducts() }] },
      { heading: 'INFORMATION', links: pageLinks('About Us', 'Contact Us', 'Terms & Conditions', 'Privacy Policy') },
      {
        heading: 'MANAGE',
        links: [{ label: 'Track Order', open: () => footer.showOrder() }, ...pageLinks('Return/Exchange')],
      },
      {
        heading: 'CONNECT WITH US',
        contact: contactOf(footer.words.contact, 'mail', false),
        icons: [{ network: 'facebook' }, { network: 'instagram' }, { network: 'linkedin' }],
      },
    ],
  },
  { kind: 'line', text: rights(footer) },
  { kind: 'poweredBy' },
];
