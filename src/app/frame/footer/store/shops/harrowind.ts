/*
 * Gives the logo with the menu columns, a contact row without icons and a dark closing line.
 */
import { contactLines, logoWithSlogan, worksMenu } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => [
  { kind: 'columns', columns: [logoWithSlogan(footer), ...worksMenu(footer)] },
  { kind: 'contactRow', contact: contactLines(footer) },
  { kind: 'poweredBy', look: 'dark' },
];
