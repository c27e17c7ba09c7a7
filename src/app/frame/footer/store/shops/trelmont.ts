/*
 * Lists the strip, then dark columns with the logo first, then the section made by
 * `iconsPoweredBy`.
 */
import { enquiry, iconsPoweredBy, strip } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => [
  strip(footer, false),
  {
    kind: 'columns',
    look: 'dark',
    columns: [{ logo: footer.words.logo }, ...enquiry(footer, false)],
  },
  iconsPoweredBy(footer),
];
