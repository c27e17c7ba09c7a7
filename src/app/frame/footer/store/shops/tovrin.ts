/*
 * Builds four columns with courses, pages, categories and contact data, and closes with the icons.
 * The links to courses and categories call the footer object on a click, while the pages go by
 * route.
 */
import { pageLinks } from '../../sections/page-links';
import { iconsPoweredBy } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => {
  // The two numbers become one text below: '1' and '2' give '1 / 2', and an empty one is dropped
  // together with its slash.
  const { address, phone, mobile, email } = footer.words.contact;
  // The label is what the visitor reads, the title what `sendProductDetails1` receives, so the two
  // can differ.
  const course = (label: string, title: string) => ({ label, open: () => footer.sendProductDetails1(title) });
  // The name is shown and also passed on, so it has to stay the one `getProducts` expects.
  const category = (name: string) => ({ label: name, open: () => footer.getProducts(name) });
  return [
    {
      kind: 'columns',
      columns: [
        {
          heading: 'POPULAR COURSES',
          links: [
            course('Networking', 'Diploma In Computer Hardware And Networking'),
            course('Linux Server Administration', 'Certificate Program In Linux Server Administration'),
            course('Cyber Security', 'Pg Program In Cyber Security'),
            course('Cloud Engineering', 'Pg Program In Cloud Engineering'),
          ],
        },
        {
          heading: 'INFORMATION',
          links: pageLinks('Home', 'About Us', 'Contact Us', 'Terms & Conditions', 'Privacy Policy'),
        },
        { heading: 'ALL CATEGORIES', links: [category('Long Term Courses'), category('Short Term Courses')] },
        {
          heading: 'CONTACT US',
          contact: {
            address: [address.join(', ')],
            phones: [{ icon: 'phone', text: [phone, mobile].filter(Boolean).join(' / ') }],
            email: { icon: 'globe', address: email, opensMail: true },
          },
        },
      ],
    },
    iconsPoweredBy(footer),
  ];
};
