/*
 * Builds the footer for shops without a module of their own: strip, shopping columns, a row of
 * links and two sections with icons.
 */
import { Network } from '../../sections/footer-section';
import { pageLinks } from '../../sections/page-links';
import { iconsPoweredBy, shopping, strip } from '../footer-pieces';
import { FooterRow } from '../store-footer';

/**
 * Sets the order of the icon row. A network missing here, such as 'instagram', is left out of that
 * row but stays in the closing line.
 */
const rowOrder: Network[] = ['twitter', 'facebook', 'linkedin', 'google-plus', 'pinterest'];

export const row: FooterRow = (footer) => [
  strip(footer),
  shopping(footer, ({ link }) => footer.navigateToProduct(link)),
  {
    kind: 'linkRow',
    heading: 'USEFUL LINKS',
    links: pageLinks('Contact Us', 'FAQ', 'T&C', 'Privacy Policy', 'Cancellation Policy', 'Shipping & Delivery'),
  },
  { kind: 'iconRow', icons: rowOrder.flatMap((name) => footer.words.icons.filter(({ network }) => network === name)) },
  iconsPoweredBy(footer),
];
