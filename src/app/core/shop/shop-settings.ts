import type { ShopTexts } from './shop-texts';

/** What tells one shop from another: the form of the files in `shops/`. */

export const shopTitles = [
  'Moribel',
  'Gorvella',
  'Ostrevy',
  'Quirrel',
  'Gremtoll',
  'Quelmar',
  'Kestrune',
  'Trelmont',
  'Umbrel',
  'Hestimor',
  'Dristafel',
  'Dunmerrow',
  'Vindrakol',
  'Elstoven',
  'Salvinth',
  'SorrelbyStore',
  'Tovrin',
  'Yarrowin',
  'Palvestro',
  'Zorvik',
  'Vospery',
  'Yestrum',
  'Marvolt Cosmetics',
  'Pelvandy',
  'Pomberlin',
  'Harrowind',
  'Wendalis',
  'Belquist',
  'Trombey',
  'Brisolen',
] as const;

export type ShopTitle = (typeof shopTitles)[number];

/**
 * The roles that a shop can have (its `orgId`). Those of `food` open `pages/food-home/`, those of `goods` `pages/home/`.
 * `app-routing.ts` says which other pages a role has.
 */
export const rolesByHome = {
  food: ['moribel', 'gorvella', 'ostrevy', 'quirrel', 'gremtoll'],
  goods: [
    'pomberlin',
    'zorvik',
    'salvinth',
    'sorby',
    'tovrin',
    'vindrakol',
    'umbrel',
    'hestimor',
    'yarrowin',
    'palvestro',
    'elstoven',
    'quelmar',
    'kestrune',
    'trelmont',
    'dristafel',
    'dunmerrow',
    'vospery',
    'yestrum',
    'pelvandy',
  ],
} as const;

export type Role = (typeof rolesByHome)[keyof typeof rolesByHome][number];

export interface ShopLink {
  id: string;
  label: string;
  link: string;
}

export interface HomeSettings {
  /** Not used by the app. */
  banner: { name: string; image: string; quote: string; button: { name: string; link: string } }[];
  about_st: { title: string; image: string; text: string }[];
  gutters: { image: string }[];
  testimonials: { title: string; comment: string; name: string }[];
  float_button: { show: boolean; image: string; link: string };
}

export interface StoreConfig {
  title: ShopTitle;
  name: ShopTitle;
  image: string;
  logo: string;
  DOMAIN_NAME: string;
  USER_ID: number;
  STORE_ID: number;
  ORGANIZATION_ID: number;
  /** Not used by the app. */
  default_product_image: string;
  /** Not used by the app. */
  product_path: string;
  /** The outlet's `allow_table_booking` shows or hides the button instead. Not used by the app. */
  showTableBookingBtn: boolean;
  noImageAvailable: string;
  HOME_SETTINGS: HomeSettings;
  /** The shop's menu stands in `texts.menu`. Not used by the app. */
  menu: ShopLink[];
  footer: ShopLink[];
}

export interface CipherPair {
  /** 32 characters. */
  key: string;
  /** The first counter block: 16 bytes in hex. */
  iv: string;
}

export interface Environment {
  /** Which home page and which other entries of the route table the shop has. */
  orgId: Role;
  /** Not used by the app. */
  production: boolean;
  /** Scheme and host of the services, without port and closing "/". */
  apiURL: string;
  /** The same pair as the order service holds. */
  orderCipher: CipherPair;
  /** Where the pictures that all shops share (`CommonAsset/`) lie, without closing "/". Else the shop serves them. */
  assetURL?: string;
  /** Where pictures lie that neither the shop nor the host of the services has. */
  pictureHosts?: string[];
  /** The PIN code from which the delivery check reckons, where it is not `usualPickupPostcode`. */
  pickupPostcode?: number;
  /** Whom Porter is told as the customer when it is asked for a quote. */
  porterContact?: { name: string; mobile: string };
  /** The players whose videos may stand in a frame: each one's URL up to the id of a video, with the closing "/". */
  videoPlayers?: string[];
  /** The shop's app for phones, if it has one. */
  phoneApp?: {
    /**
     * Under which the stores and the phones know the app, such as "in.shop.app". It can never change. It is also the
     * scheme of the links that lead back into the app, as in "in.shop.app://confirmation".
     */
    id: string;
    /** What customers read in the store, such as "1.0.0". It has to rise with every upload. */
    version: string;
    /** A square picture of 1024 pixels or more in `live/<shop>/`, or a path in this project. Else the icon is drawn. */
    icon?: string;
    /** The picture that shows while the app starts, named like the icon. Else it is the icon. */
    startPicture?: string;
  };
  /** Without it there are no suggestions, no geocoding and no map: addresses are typed, and have no point. */
  maps?: {
    /** Of the pictures that the map is put together from, with {z}, {x} and {y}, and with a key if they need one. */
    tileURL: string;
    /** What the licences of map and places want to be read on the map, such as "© OpenStreetMap contributors". */
    credits: { text: string; url?: string }[];
    /** Of the place service, up to its "api" and "reverse", and with a key if it needs one. */
    placesURL: string;
    /** The help page on allowing a browser to share the location. */
    locationHelpURL: string;
  };
}

export const usualPickupPostcode = 600000;

export type PageKind =
  | 'HOME'
  | 'PRODUCT_DETAILS'
  | 'PRODUCT_LIST'
  | 'ABOUT_US'
  | 'CANCELLATION_POLICY'
  | 'CONTACT_US'
  | 'FAQ'
  | 'PRIVACY_POLICY'
  | 'RETURN_POLICY'
  | 'SHIPPING_DELIVERY'
  | 'TERMS_AND_CONDITIONS';

export interface PageMeta {
  DESCRIPTION: string;
  KEYWORDS: string;
  TITLE: string;
}

export interface ShopSettings {
  store: StoreConfig;
  environment: Environment;
  /** The sign before amounts: "₹", "SR". Orders carry the code that the service behind GET_CURRENCIES gives. */
  currency: string;
  /**
   * Colours and type of the shop: custom properties, set on the root element. The accent colour and that of the letters
   * (ink) have to be there; `tools/theme.mjs` works out the others, unless they stand here too.
   */
  theme: Record<`--${string}`, string>;
  /**
   * Where the home page's banner stands on a phone, in pixels from the top, and width to height of its first picture.
   * With it the first slide is shown before the app is there, and nothing moves when it comes. From the second visit on,
   * the banner's last place counts. A journey compares the two.
   */
  firstSlide?: {
    top: number;
    ratio: string;
    /** Of the first picture in wide windows, where that is another one. */
    wideRatio?: string;
  };
  /** Titles and descriptions of pages where the shop has words of its own. */
  seo?: Partial<Record<PageKind, Partial<PageMeta>>>;
  texts: ShopTexts;
}

/** What to write right before an amount. Letters, such as "SR", need a blank behind them. */
export const currencyPrefix = ({ currency }: ShopSettings) => (/\p{L}$/u.test(currency) ? `${currency} ` : currency);
