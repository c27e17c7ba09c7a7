/*
 * Builds the pieces that shops' footers are put together from: strips, columns, contact data,
 * icons and pictures. The functions are given a `StoreFooter`, read its words, store and records
 * at the moment of the call, and return plain objects; clicks come back to it through the `open`
 * callbacks. Pieces that read `footer1` or `galleryRecord` cope with a missing record, but show
 * one that arrives later only if they are called again.
 */
import { ProductLine } from '../../menu/menu-items';
import { Contact, FooterColumn, FooterLink, FooterPicture, FooterSection } from '../sections/footer-section';
import { ContactWords, contactOf } from '../sections/footer-words';
import { pageLinks } from '../sections/page-links';
import { StoreFooter } from './store-footer';

/**
 * Built once when the module loads and shared by its users, so spread it into a new array to add
 * entries.
 */
export const quickLinks = pageLinks('Home', 'About Us', 'Contact Us');
const usefulLinks = pageLinks(
  'Terms & Conditions',
  'Privacy Policy',
  'Cancellation Policy',
  'Shipping & Delivery',
  'Return & Exchanges',
);

export const strip = (footer: StoreFooter, arrow = true): FooterSection => ({
  kind: 'strip',
  heading: 'Visit our latest products',
  arrow,
  // Wrapped in a function so that it runs on the click and not while the sections are built.
  open: () => footer.getLatestProducts(),
});

/**
 * Returning `unknown` lets a handler give back anything, a promise included.
 */
type Open = (line: ProductLine) => unknown;

/**
 * The handler gets the whole line, so a caller can go by its `link` or by its `name`.
 */
const productLines = (footer: StoreFooter, heading: string, open: Open): FooterColumn => ({
  heading,
  links: footer.onLineShopping.map((line) => ({ label: line.name, open: () => open(line) })),
});

/** Goods, pages and contact data side by side. */
export const shopping = (
  footer: StoreFooter,
  open: Open,
  contact = contactOf(footer.words.contact, 'globe'),
): FooterSection => ({
  kind: 'columns',
  columns: [
    productLines(footer, 'ONLINE SHOPPING', open),
    { heading: 'QUICK LINKS', links: quickLinks },
    { heading: 'USEFUL LINKS', links: usefulLinks },
    { heading: 'CONTACT US', contact },
  ],
});

/** Goods, pages and contact data in a shop that takes enquiries in place of orders. */
export const enquiry = (footer: StoreFooter, opensMail = true): FooterColumn[] => [
  productLines(footer, 'ONLINE ENQUIRY', ({ link }) => footer.navigateToProduct(link)),
  { heading: 'QUICK LINKS', links: quickLinks },
  { heading: 'USEFUL LINKS', links: pageLinks('Terms & Conditions', 'Privacy Policy') },
  { heading: 'CONTACT US', contact: contactOf(footer.words.contact, 'mail', opensMail) },
];

export const iconsPoweredBy = ({ words }: StoreFooter): FooterSection => ({ kind: 'poweredBy', icons: words.icons });

export const orders = (footer: StoreFooter, label = 'Orders'): FooterLink => ({
  label,
  open: () => footer.showOrder(),
});

export const rights = ({ store }: StoreFooter) => `© ${store.title} All rights reserved.`;

/** Unlike a column's `logo` it leads nowhere. */
export const logoPicture = ({ store, words }: StoreFooter): FooterPicture => ({
  src: words.logo ?? store.config.logo,
  alt: store.title,
  width: 195,
  height: 52,
});

/**
 * Without a slogan `lines` is an empty list, not a list with an empty line.
 */
export const logoWithSlogan = (footer: StoreFooter): FooterColumn => ({
  pictures: [logoPicture(footer)],
  lines: footer.words.slogan ? [footer.words.slogan] : [],
});

/** The makers' three columns without headings. */
export const worksMenu = (footer: StoreFooter): FooterColumn[] => [
  { links: quickLinks },
  { links: [orders(footer), { label: 'Store Location', open: () => footer.openBranchLocation() }] },
  {
    links: pageLinks(
      'Terms And Conditions',
      'Privacy Policy',
      'Cancellation Policy',
      'Shipping & Delivery',
      'Return & Exchanges',
    ),
  },
];

/** One line each for postal address, telephone and e-mail address. */
export function contactLines({ words }: StoreFooter, instead: Partial<ContactWords> = {}): Contact {
  // Fields of `instead` win because they are spread last: `{ phone: '1 / 2' }` replaces the
  // telephone and leaves the address and e-mail as they are. A key present with the value
  // undefined would win too, so leave a key out to keep the shop's value.
  const { address, phone, email } = { ...words.contact, ...instead };
  return {
    address: [address.join(', ')],
    phones: [{ icon: 'phone', text: phone }],
    email: { icon: 'mail', address: email },
  };
}

/** Always two lines, so that nothing moves when the outlet has loaded. */
export function outletAddress(footer: StoreFooter): string[] {
  // The defaults cover a missing record as well as undefined fields. City 'A', state 'B' and
  // zipcode '1' give 'A, B - 1' as the second line; with no record the commas and the dash remain.
  const { address1 = '', city = '', state = '', zipcode = '' } = footer.footer1() ?? {};
  return [`${address1},`, `${city}, ${state} - ${zipcode}`];
}

/** A number that is stored with its country's code does not get a second one. */
export const withCountryCode = (phone: string) => (phone.startsWith('+') ? phone : `+91 ${phone}`);

/** The shop's pages in social networks, under the names of the gallery record. */
export function socialMedia(footer: StoreFooter): FooterColumn {
  // Without a gallery record `link` is undefined, yet the networks below are still listed.
  const page = (name: string) => ({ link: footer.galleryRecord()?.social.get(name), newTab: true });
  return {
    heading: 'SOCIAL MEDIA',
    icons: [
      { network: 'facebook', ...page('Facebook') },
      { network: 'twitter', ...page('Twitter') },
      { network: 'whatsapp', ...page('WhatsApp') },
      { network: 'instagram', ...page('Instagram') },
    ],
  };
}

/**
 * Pairs of alternative text and file name without its ending. `as const` keeps them tuples, so
 * both parts are known to be strings when they are taken apart.
 */
const cards = [
  ['Visa', 'visa'],
  ['Mastercard', 'mastercard'],
  ['American Express', 'american-express'],
  ['PayPal', 'paypal'],
  ['Discover', 'discover'],
] as const;

export const paymentBadges = ({ store }: StoreFooter): FooterPicture[] =>
  cards.map(([alt, file]) => ({ src: store.picture(`assets/images/cards/${file}.svg`), alt, width: 60, height: 36 }));
