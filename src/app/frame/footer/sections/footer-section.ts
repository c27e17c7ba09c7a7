import { Type } from '@angular/core';
import { IconName } from '../../../ui/icon.component';

/** What footers are made of. A shop's footer is a list of sections, top to bottom. */
export type FooterSection =
  | { kind: 'strip'; heading: string; arrow: boolean; look?: 'gradient'; open: () => unknown }
  | { kind: 'newsletter'; heading?: string; logo?: string; placeholder: string; button: string; icons?: SocialIcon[] }
  | { kind: 'columns'; columns: FooterColumn[]; look?: 'dark'; logo?: FooterPicture }
  | { kind: 'linkRow'; heading: string; links: FooterLink[] }
  | { kind: 'contactRow'; contact: Contact; icons?: SocialIcon[] }
  | { kind: 'iconRow'; icons: SocialIcon[] }
  | { kind: 'line'; text: string; badges?: FooterPicture[] }
  | {
      kind: 'poweredBy';
      look?: 'dark';
      /** Stand before the maker's name, as does `text`. */
      badges?: FooterPicture[];
      text?: string;
      icons?: SocialIcon[];
      ownIcons?: SocialIcon[];
    }
  | { kind: 'block'; block: Type<unknown> };

/** Shows what it is given, in this order. */
export interface FooterColumn {
  heading?: string;
  /** Leads home. */
  logo?: string;
  largeLogo?: boolean;
  pictures?: FooterPicture[];
  lines?: string[];
  details?: { label: string; lines: string[] }[];
  links?: FooterLink[];
  contact?: Contact;
  icons?: SocialIcon[];
  newsletter?: boolean;
}

export interface FooterPicture {
  src: string;
  alt: string;
  width: number;
  height: number;
  /** Opened in the same window, if it is an http(s) URL. */
  link?: string;
}

/** Opens a page of the shop, or does what `open` does. */
export interface FooterLink {
  label: string;
  /** A name in handwriting before the label. */
  signature?: string;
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
