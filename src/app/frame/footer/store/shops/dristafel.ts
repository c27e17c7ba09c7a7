/*
 * Gives the logo with the menu columns, a contact row and a closing line with payment badges.
 */
import { contactLines, paymentBadges, rights, worksMenu } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => {
  const { logo, contact, icons } = footer.words;
  // The company joins the address line: 'A' with ['B', 'C'] gives 'A, B, C'.
  return [
    { kind: 'columns', columns: [{ logo }, ...worksMenu(footer)] },
    { kind: 'contactRow', contact: contactLines(footer, { address: [contact.company, ...contact.address] }), icons },
    { kind: 'poweredBy', badges: paymentBadges(footer), text: rights(footer) },
  ];
};
