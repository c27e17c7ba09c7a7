/*
 * Combines fixed headings and page names with what the footer supplies: contact words, logo,
 * rights text and payment badges. Entries made by `orders` are handed the footer too, while
 * `pageLinks` needs just the labels.
 */
import { contactLinks, pageLinks } from '../../sections/page-links';
import { logoPicture, orders, paymentBadges, rights, socialMedia } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => {
  // Words without contact links give an empty list here, so the spread under ABOUT US still works
  // and `contactLinks` is called without arguments.
  const { contact, contactLinks: toContact = [] } = footer.words;
  const { phone, email } = contact;
  return [
    {
      kind: 'columns',
      logo: logoPicture(footer),
      columns: [
        {
          heading: 'ABOUT US',
          links: [...pageLinks('Our Story'), ...contactLinks(...toContact)],
        },
        {
          heading: 'CUSTOMER CARE',
          links: [
            orders(footer, 'Track Orders'),
            ...pageLinks('Terms And Conditions', 'Privacy Policy', 'Cancellation Policy'),
            ...pageLinks('FAQs', 'Terms of Services', 'Refund Policy'),
          ],
        },
        {
          heading: 'OFFERS & REWARDS',
          links: [
            orders(footer, 'Plant Parent Rewards Club'),
            { ...orders(footer, 'Coupons'), signature: footer.store.title },
          ],
        },
        { heading: 'GET IN TOUCH', lines: [`Call : ${phone}`, `Email : ${email}`] },
        socialMedia(footer),
      ],
    },
    { kind: 'line', text: rights(footer), badges: paymentBadges(footer) },
    { kind: 'poweredBy' },
  ];
};
