/*
 * Builds a footer from the store's settings: a newsletter if one is given, three columns, the line
 * of rights and the closing line with the social icons.
 */
import { Store } from '../../../core/shop/store';
import { FooterSection, SocialIcon } from './footer-section';
import { contactOf, footerWords } from './footer-words';

/**
 * The section's fields without `kind`, which the function adds itself.
 */
type Newsletter = Omit<Extract<FooterSection, { kind: 'newsletter' }>, 'kind'>;

/** The shop's logo, the pages of its settings and how to reach it, for shops without a footer of their own. */
export function plainFooter(store: Store, { newsletter }: { newsletter?: Newsletter } = {}): FooterSection[] {
  const { contact } = footerWords(store);
  const social = store.texts('social');
  const icons = Object.entries(social).map(([network, link]) => ({
    network: network as SocialIcon['network'],
    link,
    newTab: true,
  }));
  // Without a newsletter the spread adds nothing. In the links one leading slash is cut before one
  // is added, so 'about-us' and '/about-us' both give '/about-us'.
  return [
    ...(newsletter ? [{ kind: 'newsletter' as const, ...newsletter }] : []),
    {
      kind: 'columns',
      columns: [
        { logo: store.config.logo },
        {
          heading: 'INFORMATION',
          links: store.config.footer.map(({ label, link }) => ({ label, route: `/${link.replace(/^\//, '')}` })),
        },
        { heading: 'CONTACT US', contact: contactOf(contact, 'mail') },
      ],
    },
    { kind: 'line', text: `© ${store.title} All rights reserved.` },
    { kind: 'poweredBy', icons },
  ];
}
