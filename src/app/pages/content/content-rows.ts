/*
 * Describes the content pages as data: where the text is served, how the page opens and what the
 * shop shows of its own. The content page looks up a function by kind and calls it with the store,
 * so wording can differ between shops while one component draws them all.
 */
import { PageOpening } from '../../core/navigation/open-page';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { LegalSection } from '../../core/shop/information-texts';
import { Store } from '../../core/shop/store';

export interface ContentRow {
  readonly endpoint: EndpointKey;
  readonly opening: PageOpening;
  /** The id of the element that holds the served text. */
  readonly container?: string;
  readonly heading: string;
  /**
   * Left out, it counts as false, since the page turns it into a boolean with !!.
   */
  readonly card?: boolean;
  /** Stands there until a served text replaces it. */
  readonly defaultText?: string;
  /** The shop's own text, which stands in place of the served one. */
  readonly sections?: readonly LegalSection[];
}

/**
 * The Record below is keyed by this union, so a new name does not compile until it has a row.
 */
export type ContentKind = 'cancellation' | 'privacy' | 'return' | 'shipping' | 'terms' | 'blog';

/**
 * Functions, not plain objects, as headings, cards and sections depend on the store at hand.
 */
export const contentRows: Record<ContentKind, (store: Store) => ContentRow> = {
  cancellation: (store) => ({
    endpoint: 'GET_CANCELLATIONPOLICY',
    opening: { metadata: 'CANCELLATION_POLICY', scrollToTop: true },
    container: 'cancellation-content',
    heading: store.identity.NAME === 'Quirrel' ? 'Cancellation and Refund Policy' : 'Cancellation Policy',
    defaultText:
      'An order cannot be cancelled once it is confirmed, so please make up your mind before you order. If your goods ' +
      'are damaged in transit, report it to us with photographs on the day of delivery. We will examine them and ' +
      'then send a replacement.',
  }),
  // Where the shop has no privacy sections of its own, the page falls back to the served text.
  privacy: (store) => ({
    endpoint: 'GET_ALL_PRIVACY_POLICY',
    opening: { metadata: 'PRIVACY_POLICY', scrollToTop: true },
    container: 'privacy-content',
    heading: store.is('Moribel') ? 'PRIVACY POLICY' : 'Privacy Policy',
    card: store.is('Salvinth', 'Yarrowin', 'Palvestro'),
    sections: store.texts('legal').privacy,
  }),
  return: (store) => ({
    endpoint: 'GET_RETURNPOLICY',
    opening: { metadata: 'RETURN_POLICY', scrollToTop: true },
    container: 'return-content',
    heading: store.is('Pelvandy') ? 'Return & Refund Policy' : 'Return & Exchange Policy',
  }),
  // Needs nothing from the store; a function with fewer parameters still fits the Record's type.
  shipping: () => ({
    endpoint: 'GET_ALL_SHIPPING_AND_DELIVERY',
    opening: { metadata: 'SHIPPING_DELIVERY', scrollToTop: true },
    container: 'terms-content',
    heading: 'Shipping and Delivery',
  }),
  // Without a `container`, the attribute binding gets undefined and the page's div has no id.
  terms: (store) => ({
    endpoint: 'GET_ALL_TERMS_AND_CONDITION',
    opening: { metadata: 'TERMS_AND_CONDITIONS', scrollToTop: true },
    heading: 'TERMS & CONDITIONS',
    card: store.is('Moribel'),
    sections: store.texts('legal').terms,
  }),
  // Has neither sections nor a default text, so the page shows the served content from the start.
  blog: (store) => ({
    endpoint: 'GET_ALL_BLOG',
    opening: { clearSearchTerm: true },
    container: 'blog-content',
    heading: 'BLOG',
    card: store.is('Salvinth', 'Yarrowin'),
  }),
};
