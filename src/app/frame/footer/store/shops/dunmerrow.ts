/*
 * Puts the menu between the logo and an optional second logo, above a contact row.
 */
import { contactLines, logoWithSlogan, worksMenu } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => {
  const { secondLogo, contact, icons } = footer.words;
  // An empty list adds no column when it is spread below.
  const second = secondLogo ? [{ pictures: [{ src: secondLogo, alt: contact.company, width: 160, height: 80 }] }] : [];
  // Mobile comes first; an empty number leaves no stray slash.
  const phone = [contact.mobile, contact.phone].filter(Boolean).join(' / ');
  return [
    { kind: 'columns', columns: [logoWithSlogan(footer), ...worksMenu(footer), ...second] },
    { kind: 'contactRow', contact: contactLines(footer, { phone }), icons },
    { kind: 'poweredBy', look: 'dark' },
  ];
};
