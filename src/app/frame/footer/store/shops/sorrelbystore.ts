import { contactLinks, pageLinks } from '../../sections/page-links';
import { outletAddress, withCountryCode } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => {
  const { store, words } = footer;
  const { email = '', phone = '', secphone = '' } = footer.footer1() ?? {};
  // The size both badges share; it is spread into each picture.
  const badge = { width: 135, height: 40 };
  // Everything but `src`, which is added below only if `words.map` is set. Without it the column
  // keeps its heading and has an empty list of pictures.
  const map = { alt: 'Directions to the shop', width: 280, height: 175, link: words.contact.map };
  return [
    {
      kind: 'columns',
      columns: [
        {
          heading: 'Install App',
          pictures: [
            { ...badge, src: store.picture('assets/images/sorby/google-play.svg'), alt: 'Google Play' },
            { ...badge, src: store.picture('assets/images/sorby/app-store.svg'), alt: 'App Store' },
          ],
        },
        {
          heading: 'Information',
          links: [
            ...pageLinks('About Us'),
            ...contactLinks('Features of SORRELBY', 'Reviews and Ratings', 'Privacy Policy', 'Terms and conditions'),
            ...contactLinks('Orders and Returns', 'Contact Us'),
          ],
        },
        {
          heading: 'Contact Marketing Manager',
          lines: [email],
          details: [
            { label: 'Address :', lines: outletAddress(footer) },
            { label: 'Phones :', lines: [withCountryCode(phone), secphone] },
          ],
        },
        { heading: 'Location Map', pictures: words.map ? [{ ...map, src: words.map }] : [] },
      ],
    },
    { kind: 'line', text: `© ${words.copyright ?? store.title}` },
    { kind: 'poweredBy' },
  ];
};
