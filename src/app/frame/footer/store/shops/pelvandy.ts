/*
 * Builds one row of five columns from the outlet's record, the shop's pages and its social
 * networks, followed by the closing line.
 */
import { pageLinks } from '../../sections/page-links';
import { logoPicture, orders, outletAddress, quickLinks, socialMedia, withCountryCode } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => {
  // The defaults stand in while there is no record. In the phone line below just the first number
  // goes through `withCountryCode`: '12' and '34' give '+91 12,34'.
  const { email = '', phone = '', secphone = '' } = footer.footer1() ?? {};
  return [
    {
      kind: 'columns',
      columns: [
        { pictures: [logoPicture(footer)] },
        {
          heading: 'CONTACT US',
          contact: {
            address: outletAddress(footer),
            phones: [{ icon: 'phone', text: `${withCountryCode(phone)},${secphone}` }],
            email: { icon: 'mail', address: email },
          },
        },
        { heading: 'MENUS', links: [...quickLinks, orders(footer)] },
        {
          heading: 'OUR POLICIES',
          links: pageLinks('Shipping Policy', 'Refund and return Policy', 'Terms And Conditions', 'Privacy Policy'),
        },
        socialMedia(footer),
      ],
    },
    { kind: 'poweredBy' },
  ];
};
