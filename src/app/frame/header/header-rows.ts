import { HeaderPanel } from '../../core/messages/header-panels';
import { ListingChoice } from '../../catalogue/listing-opener';
import { ShopTitle } from '../../core/shop/shop-settings';

export interface HeaderEntry {
  label: string;
  /** A page, a choice of products, or a panel of the narrow header. */
  link?: string;
  products?: ListingChoice;
  opens?: HeaderPanel;
  /** Categories or links that drop down under the entry of a wide header. */
  category?: string;
}

/** A slide-in panel of the narrow header. */
export interface SidePanelRow {
  id: HeaderPanel;
  /** Where the back control leads; without it the panel just closes. */
  back?: HeaderPanel;
  label?: string;
  entries?: HeaderEntry[];
  category?: string;
}

/** How much of the customer's name the account menu shows. */
export interface NameCut {
  letters?: number;
  /** Behind the letters, which then stand without the icon. */
  dots?: boolean;
}

/** One shop's bars: the wide one from 1100 pixels up, the narrow one below. */
export interface HeaderRow {
  logoHeight: number;
  cartIcon: 'cart' | 'bag';
  confirmSignOut?: boolean;
  wide: {
    /** Entries left of a centred logo; without them the logo stands first. */
    before?: HeaderEntry[];
    menu?: HeaderEntry[];
    signInText?: string;
    name?: NameCut;
  };
  narrow: {
    menu?: HeaderPanel;
    panels?: SidePanelRow[];
    name?: NameCut;
  };
}

const home: HeaderEntry = { label: 'HOME', link: '/' };

export const headerRows: Partial<Record<ShopTitle, HeaderRow>> = {
  Hestimor: {
    logoHeight: 60,
    cartIcon: 'bag',
    confirmSignOut: true,
    wide: { before: [home], name: { letters: 15 } },
    narrow: { name: { letters: 4, dots: true } },
  },
  Yarrowin: {
    logoHeight: 80,
    cartIcon: 'cart',
    wide: {
      menu: [
        home,
        { label: 'SHOP', products: {}, category: 'fruits' },
        { label: 'ABOUT US', link: '/about-us' },
        { label: 'CONTACT US', link: '/contact-us' },
      ],
      signInText: 'Login',
    },
    narrow: {
      menu: 'mySidenav',
      name: { letters: 4, dots: true },
      panels: [
        {
          id: 'mySidenav',
          entries: [
            home,
            { label: 'SHOP', opens: 'myfruits' },
            { label: 'YARROWIN', products: {} },
            { label: 'VALETINE SPECIAL', products: {} },
          ],
        },
        { id: 'myfruits', back: 'mySidenav', label: 'SHOP', category: 'fruitsres' },
      ],
    },
  },
};
