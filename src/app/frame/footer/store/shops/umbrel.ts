/*
 * Takes the shared enquiry columns and copies each one with its heading in title case, then adds
 * one closing section.
 */
import { titleCase } from '../../../../catalogue/words/title-case';
import { enquiry, iconsPoweredBy } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => [
  {
    kind: 'columns',
    columns: enquiry(footer).map((column) => ({ ...column, heading: titleCase(column.heading ?? '') })),
  },
  iconsPoweredBy(footer),
];
