/*
 * Holds a table of footers by shop title and builds the sections of the one that fits.
 * `storeFooterSections` looks the title up, falls back to `usual`, and calls the function it found
 * with the footer object. That function reads the shop's words and records during the call, while
 * navigation waits in callbacks for a click. Some rows are put together from the small builders at
 * the top; others hand just the store to `plainFooter`.
 */
import { ShopTitle } from '../../../core/shop/shop-settings';
import { titleCase } from '../../../catalogue/title-case';
import { contactOf } from '../sections/footer-words';
import { FooterColumn, FooterSection } from '../sections/footer-section';
import { pageLinks } from '../sections/page-links';
import { plainFooter } from '../sections/plain-footer';
import { ProductLine } from '../../menu/menu-items';
import { StoreFooter } from './store-footer';

/**
 * A function rather than a finished list, so the shop's data is read when the footer is built and
 * not when the table is created.
 */
type Row = (footer: StoreFooter) => FooterSection[];

/**
 * One array serves all calls, so it must not be changed in place.
 */
const quickLinks = pageLinks('Home', 'About Us', 'Contact Us');
const usefulLinks = pageLinks(
  'Terms & Conditions',
  'Privacy Policy',
  'Cancellation Policy',
  'Shipping & Delivery',
  'Return & Exchanges',
);

const strip = (footer: StoreFooter, arrow = true): FooterSection => ({
  kind: 'strip',
  heading: 'Visit our latest products',
  arrow,
  // Deferred until the click; building the section does not ask for the products.
  open: () => footer.getLatestProducts(),
});

type Open = (line: ProductLine) => unknown;

/**
 * Each callback holds its own line and passes it whole. That lets the rows below choose between
 * `link` and `name` without a builder for each.
 */
const productLines = (footer: StoreFooter, heading: string, open: Open): FooterColumn => ({
  heading,
  links: footer.onLineShopping.map((line) => ({ label: line.name, open: () => open(line) })),
});

/** Goods, pages and contact data side by side. */
const shopping = (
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

/** As above, for shops that take enquiries in place of orders. */
const enquiry = (footer: StoreFooter, opensMail = true): FooterColumn[] => [
  productLines(footer, 'ONLINE ENQUIRY', ({ link }) => footer.navigateToProduct(link)),
  { heading: 'QUICK LINKS', links: quickLinks },
  { heading: 'USEFUL LINKS', links: pageLinks('Terms & Conditions', 'Privacy Policy') },
  { heading: 'CONTACT US', contact: contactOf(footer.words.contact, 'mail', opensMail) },
];

const iconsPoweredBy = ({ words }: StoreFooter): FooterSection => ({ kind: 'poweredBy', icons: words.icons });

/**
 * The order of this array is the order of the sections.
 */
const usual: Row = (footer) => [
  strip(footer),
  shopping(footer, ({ link }) => footer.navigateToProduct(link)),
  {
    kind: 'linkRow',
    heading: 'USEFUL LINKS',
    links: pageLinks('Contact Us', 'FAQ', 'T&C', 'Privacy Policy', 'Cancellation Policy', 'Shipping & Delivery'),
  },
  iconsPoweredBy(footer),
];

/** Shops without an entry have the usual footer. */
const rows: Partial<Record<ShopTitle, Row>> = {
  Yestrum: (footer) => {
    const { logo, icons, contact } = footer.words;
    // The e-mail is taken out of the contact data and put back with a full stop after its visible
    // text, while its `address` stays unchanged. If there is none, `email &&` passes the empty
    // value on and no text is made. The shop's icons go into the newsletter section, and the
    // closing line is given none.
    const { email, ...rest } = contactOf(contact, 'globe');
    return [
      { kind: 'newsletter', logo, placeholder: 'Enter your mail..', button: 'SUBSCRIBE', icons },
      shopping(footer, ({ link }) => footer.navigateToList(link), {
        ...rest,
        email: email && { ...email, text: `${email.address}.` },
      }),
      { kind: 'poweredBy' },
    ];
  },
  // The goods open by category name here, where the usual footer goes by their link.
  Kestrune: (footer) => [
    strip(footer),
    shopping(footer, ({ name }) => footer.navigateToCategory(name)),
    iconsPoweredBy(footer),
  ],
  // The strip is written out because `strip` takes neither a heading nor a `look`.
  Quelmar: (footer) => [
    {
      kind: 'strip',
      heading: 'Explore QUELMAR',
      arrow: true,
      look: 'gradient',
      open: () => footer.getLatestProducts(),
    },
    { kind: 'columns', columns: enquiry(footer) },
    iconsPoweredBy(footer),
  ],
  // Each column is copied with its heading passed through `titleCase`, and its links and contact
  // data stay as `enquiry` made them. The fallback to an empty string is there for the type, in
  // which a heading is optional; the columns of `enquiry` have one.
  Umbrel: (footer) => [
    {
      kind: 'columns',
      columns: enquiry(footer).map((column) => ({ ...column, heading: titleCase(column.heading ?? '') })),
    },
    iconsPoweredBy(footer),
  ],
  // The first `false` turns the strip's arrow off, the second reaches `contactOf` as `opensMail`.
  // The logo's column goes in front of the four from `enquiry`, which makes five.
  Trelmont: (footer) => [
    strip(footer, false),
    {
      kind: 'columns',
      look: 'dark',
      columns: [{ logo: footer.words.logo }, ...enquiry(footer, false)],
    },
    iconsPoweredBy(footer),
  ],
  Tovrin: (footer) => {
    // The contact data is put together by hand below so that both numbers share one line. Phone
    // '1' and mobile '2' give '1 / 2'; if one is empty, `filter(Boolean)` drops it and the other
    // stands without a slash.
    const { address, phone, mobile, email } = footer.words.contact;
    // The visitor sees the short label, but the call gets the full title, so a label can be
    // reworded without changing what is asked for.
    const course = (label: string, title: string) => ({ label, open: () => footer.sendProductDetails1(title) });
    // One string is both label and argument here, so rewording it also changes what `getProducts`
    // is asked for.
    const category = (name: string) => ({ label: name, open: () => footer.getProducts(name) });
    return [
      {
        kind: 'columns',
        columns: [
          {
            heading: 'POPULAR COURSES',
            links: [
              course('Networking', 'Diploma In Computer Hardware And Networking'),
              course('Linux Server Administration', 'Certificate Program In Linux Server Administration'),
              course('Cyber Security', 'Pg Program In Cyber Security'),
              course('Cloud Engineering', 'Pg Program In Cloud Engineering'),
            ],
          },
          {
            heading: 'INFORMATION',
            links: pageLinks('Home', 'About Us', 'Contact Us', 'Terms & Conditions', 'Privacy Policy'),
          },
          { heading: 'ALL CATEGORIES', links: [category('Long Term Courses'), category('Short Term Courses')] },
          {
            heading: 'CONTACT US',
            contact: {
              address: [address.join(', ')],
              phones: [{ icon: 'phone', text: [phone, mobile].filter(Boolean).join(' / ') }],
              email: { icon: 'globe', address: email, opensMail: true },
            },
          },
        ],
      },
      iconsPoweredBy(footer),
    ];
  },
  // The gallery record may be missing; the first column then has no logo but keeps its tagline.
  // The networks in the last column are listed without a `link`.
  Hestimor: (footer) => [
    {
      kind: 'columns',
      columns: [
        { logo: footer.galleryRecord()?.logo, lines: footer.words.tagline },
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
    { kind: 'line', text: `© ${footer.store.title} All rights reserved.` },
    { kind: 'poweredBy' },
  ],
  // `plainFooter` needs just the store, so this row and the similar ones below take nothing else
  // from the footer object.
  Dristafel: ({ store }) => plainFooter(store),
  'Marvolt Cosmetics': ({ store }) =>
    plainFooter(store, {
      newsletter: { heading: 'Subscribe Now', placeholder: 'Enter your mail..', button: 'SUBSCRIBE' },
    }),
  Pelvandy: ({ store }) => plainFooter(store),
  Wendalis: ({ store }) => plainFooter(store),
  SorrelbyStore: ({ store }) => plainFooter(store),
  Dunmerrow: ({ store }) => plainFooter(store),
  Harrowind: ({ store }) => plainFooter(store),
};

export function storeFooterSections(footer: StoreFooter): FooterSection[] {
  // A title without an entry gives undefined, and `??` then picks `usual`. The brackets matter:
  // the choice comes first, the call with `footer` after it.
  return (rows[footer.store.title] ?? usual)(footer);
}
