/*
 * Puts a block of service cards above columns of links, contact data and a newsletter field, and
 * closes with the maker's line.
 */
import { pageLinks } from '../../sections/page-links';
import { contactLines, logoPicture, orders, quickLinks } from '../footer-pieces';
import { FooterRow } from '../store-footer';
import { ServiceStripComponent } from './service-strip.component';

/**
 * Each string is both the label shown and the argument of `navigateToList`, so rewording one
 * changes where its link leads.
 */
const onLineShopping_marvolt = ['Skin Care', 'UV Care', 'Anti Ageing Care', 'Sports Care', 'Travel Care', 'Hair Care'];

/**
 * `quickLinks` is a shared array, hence it is spread into a new one here.
 */
export const row: FooterRow = (footer) => [
  { kind: 'block', block: ServiceStripComponent },
  {
    kind: 'columns',
    columns: [
      { pictures: [logoPicture(footer)] },
      {
        heading: 'Useful Links',
        links: [...quickLinks, orders(footer), ...pageLinks('Terms And Conditions', 'Privacy Policy')],
      },
      {
        heading: 'Categories',
        links: onLineShopping_marvolt.map((label) => ({ label, open: () => footer.navigateToList(label) })),
      },
      { heading: 'Contact Us', contact: contactLines(footer), icons: footer.words.icons },
      { heading: 'Subscribe Now', newsletter: true },
    ],
  },
  { kind: 'poweredBy' },
];
