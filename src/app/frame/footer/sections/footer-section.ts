import { IconName } from '../../../ui/icon.component';

/** What footers are made of. A shop's footer is a list of sections, top to bottom. */
export type FooterSection =
  | { kind: 'strip'; heading: string; arrow: boolean; look?: 'gradient'; open: () => unknown }
  | { kind: 'newsletter'; heading?: string; logo?: string; placeholder: string; button: string; icons?: SocialIcon[] }
  | { kind: 'columns'; columns: FooterColumn[]; look?: 'dark' }
  | { kind: 'linkRow'; heading: string; links: FooterLink[] }
  | { kind: 'line'; text: string }
  | { kind: 'poweredBy'; icons?: SocialIcon[]; ownIcons?: SocialIcon[] };

/** Shows what it is given, in this order. */
export interface FooterColumn {
  heading?: string;
  /** Leads home. */
  logo?: string;
  lines?: string[];
  links?: FooterLink[];
  contact?: Contact;
  icons?: SocialIcon[];
}

/** Opens a page of the shop, or does what `open` does. */
export interface FooterLink {
  label: string;
  route?: string;
  open?: () => unknown;
}

export interface Contact {
  address?: string[];
  phones?: { icon: 'phone' | 'mobile'; text: string }[];
  email?: { icon: 'globe' | 'mail'; address: string; text?: string; opensMail?: boolean };
}

export type Network = Extract<
  IconName,
  'facebook' | 'twitter' | 'linkedin' | 'google-plus' | 'pinterest' | 'instagram' | 'youtube' | 'whatsapp'
>;

export interface SocialIcon {
  network: Network;
  /** Only an http(s) URL is opened; without one the icon is a picture. */
  link?: string;
  newTab?: boolean;
}
