/*
 * Builds the title, description and keywords of each kind of page from the shop's title, then lays
 * the shop's own settings over them field by field. The defaults are made anew on each call, so a
 * changed title or setting shows in the next result.
 */
import { PageKind, PageMeta } from '../shop/shop-settings';
import { Store } from '../shop/store';

export type SeoPageMeta = Record<PageKind, PageMeta>;

/** The pages' titles and descriptions for browsers and search engines, where the shop's settings have none. */
export function seoPageMeta(store: Store): SeoPageMeta {
  const shop = store.title;
  const described = (description: string, keywords: string): PageMeta => ({
    DESCRIPTION: description,
    KEYWORDS: keywords,
    TITLE: shop,
  });
  // One record serves seven pages. That works because the merge below copies it and never writes
  // to it.
  const plain = described('', '');
  const common: SeoPageMeta = {
    HOME: described(
      `${shop} online. Find your favourites and our newest arrivals, and have them delivered to your door. Order in a few taps and follow every parcel.`,
      'online shop, buy online, new arrivals, best sellers, offers, home delivery, secure payment, gifts, order online, track order',
    ),
    PRODUCT_LIST: described(
      `All products of ${shop}. Narrow them by category, brand and price, and fill your cart from the list.`,
      'all products, categories, brands, prices, offers, in stock, new products, best price, compare, buy online',
    ),
    CONTACT_US: described(
      `Write to ${shop} or call us. We help with orders, deliveries and everything else.`,
      'contact, customer service, help, phone number, e-mail, address, opening hours, order help, delivery help, questions',
    ),
    ABOUT_US: described(
      `Who stands behind ${shop}, what we sell and how we work.`,
      'about us, our story, company, team, quality, values, history, service, shop, who we are',
    ),
    PRODUCT_DETAILS: plain,
    CANCELLATION_POLICY: plain,
    FAQ: plain,
    PRIVACY_POLICY: plain,
    RETURN_POLICY: plain,
    SHIPPING_DELIVERY: plain,
    TERMS_AND_CONDITIONS: plain,
  };
  const own = store.settings.seo ?? {};
  // An own FAQ entry with only a `TITLE` replaces the title and keeps the empty description. A
  // page without an entry spreads `undefined`, which adds nothing.
  const entries = Object.entries(common).map(([page, meta]) => [page, { ...meta, ...own[page as PageKind] }]);
  // The cast holds because the keys come from `common`, whose type demands every page kind.
  return Object.fromEntries(entries) as SeoPageMeta;
}
