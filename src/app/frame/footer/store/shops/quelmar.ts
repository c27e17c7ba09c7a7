/*
 * Gives a strip with its own heading and gradient look, then the enquiry columns and the icons.
 */
import { enquiry, iconsPoweredBy } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => [
  {
    kind: 'strip',
    heading: 'Explore QUELMAR',
    arrow: true,
    look: 'gradient',
    open: () => footer.getLatestProducts(),
  },
  { kind: 'columns', columns: enquiry(footer) },
  iconsPoweredBy(footer),
];
