import { Store } from '../../../core/shop/store';
import { Contact, SocialIcon } from './footer-section';

export interface ContactWords {
  company: string;
  address: string[];
  phone: string;
  mobile?: string;
  email: string;
  /** The URL of the place on a map. */
  map?: string;
}

/** What the shop's settings say for its footer. */
export interface FooterWords {
  contact: ContactWords;
  icons: SocialIcon[];
  logo?: string;
  secondLogo?: string;
  slogan?: string;
  /** The web domain that the copyright line names. */
  copyright?: string;
  /** A picture of the way to the shop. */
  map?: string;
  tagline: string[];
  /** What the links to the contact page are called. */
  contactLinks?: string[];
  /** The postal address in the words of the footer, where it has some. */
  address?: string[];
}

export function footerWords(store: Store): FooterWords {
  const words = store.texts('footer', { icons: [], tagline: [] });
  return {
    ...words,
    contact: words.contact ?? store.texts('contact', { company: store.title, address: [], phone: '', email: '' }),
  };
}

/** The usual contact block: company, postal address, telephone number, e-mail address. */
export function contactOf(
  { company, address, phone, email }: ContactWords,
  icon: 'globe' | 'mail',
  opensMail = true,
): Contact {
  return {
    address: [company, ...address],
    phones: [{ icon: 'phone', text: phone }],
    email: { icon, address: email, opensMail },
  };
}
