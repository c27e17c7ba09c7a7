import type { AboutTexts, LegalTexts } from './information-texts';
import type { NamedPicture, Picture } from './text-pictures';

/**
 * A shop's own words, contact data and pictures, by the block that shows them: `texts` in the files of `shops/`.
 * A shop has only what its blocks show. The tests refuse a key that is not named here.
 */
export interface ShopTexts {
  about?: AboutTexts;
  contact?: ContactTexts;
  footer?: FooterTexts;
  gallery?: {
    /** The URL of the one video file that the video page plays in place of the store gallery. */
    video?: string;
  };
  header?: HeaderTexts;
  home?: HomeTexts;
  legal?: LegalTexts;
  listing?: {
    /** On the cards of goods that are made to order. */
    madeToOrder?: string;
    /** On the card of every course. */
    aboutCourses?: string;
  };
  menu?: MenuTexts;
  productDetails?: ProductDetailsTexts;
  signIn?: {
    /** In place of the usual illustration. */
    image?: Picture;
  };
  signOut?: {
    /** The whole URLs at which signing out reloads the page. */
    reloadAt?: string[];
  };
  /** The URL of the shop's page there. Most footers have the links of the store's gallery. */
  social?: { instagram?: string };
}

interface ProductPicture {
  /** The product's id. */
  product: number;
  image: Picture;
}

/** A product that a page shows with a name and prices of its own. Without an id it cannot be opened. */
export interface FixedProduct extends NamedPicture {
  id: number | null;
  price: number;
  msrp: number;
}

interface ByWidth<T> {
  wide: T;
  narrow: T;
}

export interface Slide {
  image: Picture;
  alt?: string;
}

export type SocialNetwork =
  'facebook' | 'google-plus' | 'instagram' | 'linkedin' | 'pinterest' | 'twitter' | 'whatsapp' | 'youtube';

export interface ContactTexts {
  company: string;
  /** The postal address, line by line. */
  address: string[];
  phone: string;
  email: string;
  state?: string;
  mobile?: string;
  website?: string;
  /** The URL of the place on a map. */
  map?: string;
  person?: string;
  persons?: { name: string; job: string; mobile: string; email: string }[];
  branches?: { city: string; email: string }[];
  /** The postal address of a second works. */
  secondUnit?: string[];
}

export interface HeaderTexts {
  /** The page's first heading. */
  heading?: string;
  logo?: Picture;
  /** In bars of less than 1100 pixels, in place of any other logo. */
  narrowLogo?: Picture;
  slogan?: string;
  strapline?: string;
  tagline?: string;
  magazine?: string;
  hindiName?: string;
  sponsor?: string;
  /** Above the header, until it is closed. */
  notice?: { title: string; text: string };
}

interface MenuEntryTexts {
  title: string;
  /** Mostly a page ("link"), or a listing with categories below it ("sub"). */
  type: 'link' | 'sub' | 'extLink' | 'extTabLink' | 'nosub' | 'noChild' | 'subChild' | 'nextSubChild';
  link?: string;
  /** The query of the link. */
  param?: Record<string, string>;
  /** Where plain links and the rows of lower levels lead. */
  path?: string;
  megaMenu?: boolean;
  badge?: boolean;
  badgeText?: string;
  children?: MenuEntryTexts[] | null;
}

export interface MenuTexts {
  entries?: MenuEntryTexts[];
  /** The lines of goods that the footer names. */
  productLines?: { name: string; link: string }[];
}

export interface FooterTexts {
  logo?: Picture;
  secondLogo?: Picture;
  slogan?: string;
  /** Line by line. */
  tagline?: string[];
  copyright?: string;
  /** The whole line on the shop's rights, where it is one of its own. */
  rights?: string;
  /** What the links to the contact page are called. */
  contactLinks?: string[];
  icons?: { network: SocialNetwork; link?: string; newTab?: boolean }[];
  /** Where the footer names another firm than `contact` does. */
  contact?: ContactTexts;
  /** The postal address in the words of the footer, where it has some. */
  address?: string[];
  feedbackEmail?: string;
  tradePhone?: string;
  /** The URL of the phone app in its store. */
  appLink?: string;
  map?: Picture;
  /** The URLs of the branches on a map. */
  maps?: { branch1: string; branch2: string };
}

/** What a shop says of all its products alike. */
export interface ProductDetailsTexts {
  facts?: { label: string; value: string; image?: Picture }[];
  fitNote?: string;
  notes?: string[];
  promises?: { text: string; image: Picture }[];
}

/** What a customer says of the shop. Each form belongs to another layout. */
type Voice =
  | { name: string; text: string; image?: Picture; role?: string; date?: string }
  | { user: string; comment: string; image?: Picture; job?: string; employer?: string }
  | { name: string; city: string; image: Picture; quote: string[] };

export interface HomeTexts {
  // Banners and pictures
  banner?: Slide[] | ByWidth<Slide[]>;
  banners?: ByWidth<Picture>[];
  slides?: Slide[];
  bottomBanner?: Picture;
  arrow?: Picture;
  closing?: Picture;
  background?: Picture;
  logo?: Picture;
  advertisement?: Picture;
  advertisements?: Picture[];
  cards?: Picture[];
  features?: Picture[];
  gallery?: Picture[];
  models?: Picture[];
  pictures?: Picture[];
  gift?: Picture;
  menuPicture?: Picture;
  newsletter?: ByWidth<Picture>;

  // Headings and lines of single blocks
  /** On the banner's slides, by their position. */
  bannerLines?: ByWidth<string[]>[];
  headline?: string[];
  tagline?: string;
  featuredHeading?: string;
  bestSellersLine?: string;
  newCollectionLine?: string;
  agesLine?: string;
  menuLine?: string;
  reviewsHeading?: string;
  captionHeading?: string;
  /** What speaks for the shop, in a few words each. */
  points?: { title: string; text?: string }[];

  // Ways to the goods
  allCategories?: { image: Picture };
  categories?: (NamedPicture | { label: string; image: Picture })[];
  collections?: { title: string; image: Picture }[];
  collectionsBanner?: Picture;
  brands?: (NamedPicture & { text?: string })[];
  concerns?: NamedPicture[];
  ages?: { girls: Picture; boys: Picture; infants: Picture };
  fixedProducts?: FixedProduct[];
  photographs?: (ProductPicture & { name: string })[];
  courses?: { text: string; pictures: ProductPicture[] };
  promotions?: { publisher: string; slogan: string; image: Picture }[];
  pipeBrand?: string;
  /** The names of the categories that get no card. */
  pipesWithoutCard?: string[];

  // The shop about itself
  welcome?: string;
  company?: string;
  claim?: string;
  caption?: string;
  /** Paragraph by paragraph. */
  profile?: string[];
  founder?: NamedPicture & { signature: Picture; biography: string };
  shopFloor?: { text: string; image: Picture; laboratory: Picture };
  craft?: Slide[];
  panels?: { text: string; image: Picture }[];
  promises?: { title: string; text: string; image: Picture }[];
  strengths?: { title: string; text: string; image: Picture }[];
  customization?: { text: string; image: Picture };
  services?: { email: string; icons: Picture[] };

  // Others about the shop
  testimonials?: Voice[];
  reviews?: { user: string; comment: string; Description: string }[];
  logos?: NamedPicture[];
  partners?: NamedPicture[];
  timelines?: {
    facebook: { plugin: string; page: string };
    twitter: { script: string; page: string; account: string };
  };
}
