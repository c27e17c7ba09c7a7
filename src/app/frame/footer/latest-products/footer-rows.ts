/*
 * Turns the state of a `LatestProductsFooter` into the list of sections to draw. A table gives the
 * shops their headings, page links and a function for the contact block, which takes its data from
 * the shop's settings or from the loaded outlet. The result is built anew at each call and reads
 * the footer's signals, so a caller inside `computed` gets a new list when a reply arrives.
 */
import { OutletRecord } from '../../../catalogue/outlet-loader';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Contact, FooterColumn, FooterSection, Network } from '../sections/footer-section';
import { ContactWords, contactOf } from '../sections/footer-words';
import { PageLabel, pageLinks } from '../sections/page-links';
import { LatestProductsFooter } from './latest-products-footer';

/**
 * What differs between shops. `contact` has to cope with an undefined outlet, which is what it
 * gets until the record has loaded.
 */
interface Row {
  categories: string;
  quick: PageLabel[];
  useful: PageLabel[];
  contact: (words: ContactWords, outlet: OutletRecord | undefined) => Contact;
}

const policies: PageLabel[] = ['T&C', 'Privacy Policy', 'Cancellation Policy', 'Shipping & Delivery'];
const homeAboutContact: PageLabel[] = ['Home', 'About Us', 'Contact Us'];

/**
 * Leaves out numbers that are undefined or empty, so no icon stands without a text: a phone "111"
 * and a missing mobile give one entry.
 */
const phones = (...numbers: [icon: 'phone' | 'mobile', text: string | undefined][]) =>
  numbers.flatMap(([icon, text]) => (text ? [{ icon, text }] : []));
/**
 * Without `opensMail` the address is drawn as plain text; Trombey adds the flag to get a link.
 */
const written = (address = '') => ({ icon: 'globe' as const, address });
const joined = (parts: (string | undefined)[], by: string) => parts.filter(Boolean).join(by);
/**
 * An empty text stays empty instead of becoming a lone comma, so that `lines` can drop it.
 */
const withComma = (text: string) => text && `${text},`;
const lines = (...texts: string[]) => texts.filter(Boolean);

/**
 * Serves shops that have no entry in `rows`, and is the base that several entries spread and then
 * override.
 */
const usual: Row = {
  categories: 'ONLINE SHOPPING',
  quick: homeAboutContact,
  useful: ['FAQ', ...policies, 'Return & Exchanges'],
  contact: (words) => contactOf(words, 'globe', false),
};

const rows: Partial<Record<ShopTitle, Row>> = {
  Trombey: {
    ...usual,
    quick: ['Home', 'About Us', 'Services'],
    useful: ['Contact Us', 'FAQ', ...policies],
    contact: ({ address, phone, email }) => ({
      address,
      phones: phones(['phone', phone]),
      email: { ...written(email), opensMail: true },
    }),
  },
  Elstoven: {
    ...usual,
    contact: ({ address, phone, mobile, email }) => ({
      address,
      phones: phones(['phone', phone], ['mobile', mobile]),
      email: written(email),
    }),
  },
  Yarrowin: {
    ...usual,
    useful: [...policies, 'Return & Exchanges'],
    // Both numbers share one icon and one text, "111, 222"; if one is missing, the comma goes too.
    contact: ({ company, address, phone, mobile, email }) => ({
      address: [company, ...address],
      phones: phones(['mobile', joined([phone, mobile], ', ')]),
      email: written(email),
    }),
  },
  Palvestro: {
    ...usual,
    useful: ['Contact Us', 'FAQ', ...policies],
    contact: ({ company, phone, email }) => ({
      address: [company],
      phones: phones(['mobile', phone]),
      email: written(email),
    }),
  },
  Vospery: {
    categories: 'POPULAR CATEGORIES',
    quick: homeAboutContact,
    useful: ['T&C', 'Privacy Policy'],
    // Street and city share the first line: "5 Kite Street Indore," and then "MP-452000". Without
    // an outlet both lines are empty and dropped, so no address is drawn.
    contact: (_, outlet) => ({
      address: lines(
        withComma(joined([outlet?.address1, outlet?.city], ' ')),
        joined([outlet?.state, outlet?.zipcode], '-'),
      ),
      phones: phones(['mobile', outlet?.phone]),
      email: outlet?.email ? written(outlet.email) : undefined,
    }),
  },
  Vindrakol: {
    categories: 'OUR CATEGORIES',
    quick: ['Home', 'About Us'],
    useful: ['Contact Us', 'FAQ', ...policies],
    // The company stands even before the outlet has loaded. After that come "5 Kite Street," and
    // "Indore, MP-452000"; the inner join ties state and zipcode together before the city is put
    // in front.
    contact: ({ company }, outlet) => ({
      address: lines(
        company,
        withComma(outlet?.address1 ?? ''),
        joined([outlet?.city, joined([outlet?.state, outlet?.zipcode], '-')], ', '),
      ),
      phones: phones(['mobile', outlet?.phone]),
      email: outlet?.email ? written(outlet.email) : undefined,
    }),
  },
};

/** The shop's pages in social networks, under the names of the gallery record, which misspells one. */
const ownPages: [name: string, network: Network][] = [
  ['Facebook', 'facebook'],
  ['Twitter', 'twitter'],
  ['Linkedln', 'linkedin'],
  ['Instagram', 'instagram'],
  ['Pinterest', 'pinterest'],
];

/**
 * The entries' `open` functions call back into the same footer object, so the sections must not
 * outlive it.
 */
export function latestProductsSections(footer: LatestProductsFooter): FooterSection[] {
  const { store, words } = footer;
  const row = rows[store.title] ?? usual;
  const links: FooterColumn[] = [
    {
      heading: row.categories,
      links: footer.onLineShopping().map((label) => ({ label, open: () => footer.navigateToProduct(label) })),
    },
    { heading: 'QUICK LINKS', links: pageLinks(...row.quick) },
    { heading: 'USEFUL LINKS', links: pageLinks(...row.useful) },
  ];
  const contact: FooterColumn = { heading: 'CONTACT US', contact: row.contact(words.contact, footer.address()) };
  // Replaces just the postal address; phones and e-mail remain as the row built them.
  if (words.address) contact.contact = { ...contact.contact, address: words.address };
  // This shop has no strip, puts the contact before the links and shows its icons in a column of
  // their own.
  if (store.is('Salvinth')) {
    return [
      {
        kind: 'columns',
        columns: [{ logo: words.logo }, contact, ...links, { heading: 'SOCIAL MEDIA', icons: words.icons }],
      },
      { kind: 'poweredBy' },
    ];
  }
  // Names that the gallery record lacks are skipped, and the icons follow the order of `ownPages`.
  // Other shops get undefined rather than an empty list.
  const ownIcons = store.is('Yarrowin')
    ? ownPages.flatMap(([name, network]) =>
        footer.social().has(name) ? [{ network, link: footer.social().get(name), newTab: true }] : [],
      )
    : undefined;
  return [
    { kind: 'strip', heading: 'Visit our latest products', arrow: true, open: () => footer.getLatestProducts() },
    { kind: 'columns', columns: [...links, contact] },
    { kind: 'poweredBy', icons: words.icons, ownIcons },
  ];
}
