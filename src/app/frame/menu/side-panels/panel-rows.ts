/*
 * Holds the table that says what each header panel contains, by shop title and then by panel key.
 * Its rows are put together from the shared pages and category rows below. A title or key that is
 * not in the table gives undefined, so a reader needs a fallback, as `NewNavbarComponent` has with
 * its empty row.
 */
import { ShopTitle } from '../../../core/shop/shop-settings';

export interface PanelPage {
  label: string;
  link: string;
}

/**
 * The parts can be combined; the navbar lists categories first, then choices, then pages.
 * `pictures` has no effect without loaded categories to show.
 */
export interface PanelRow {
  /** The shop's top categories, or those below the top category of this name. */
  categories?: 'top' | { below: string };
  /** The categories show with their pictures. */
  pictures?: boolean;
  /** Fixed categories: what is shown, and what is opened where that differs. */
  choices?: { label: string; category?: string }[];
  /**
   * The navbar tracks pages by `link`, so a link may stand only once in a row.
   */
  pages?: PanelPage[];
  twoColumns?: boolean;
}

const about: PanelPage = { label: 'ABOUT US', link: '/about-us' };
const contact: PanelPage = { label: 'CONTACT US', link: '/contact-us' };
const privacy: PanelPage = { label: 'PRIVACY POLICY', link: '/privacy-policy' };
const terms: PanelPage = { label: 'TERMS AND CONDITIONS', link: '/terms-and-condition' };

/**
 * Several shops share these row objects, so they must not be changed in place. Variants are spread
 * into a new object, as in `{ ...top, pictures: true }`.
 */
const top: PanelRow = { categories: 'top' };
/**
 * `PanelCategories.below` ignores case, so this also finds 'Fruits'. Without a match the list is
 * empty.
 */
const fruits: PanelRow = { categories: { below: 'fruits' } };
const vegetables: PanelRow = { categories: { below: 'vegetables' } };
/**
 * Stands under the key `fruits` in three shops, where that panel shows these two pages and no
 * categories.
 */
const twoPages: PanelRow = { pages: [about, contact] };

/** What each shop's header shows under a key. The same key stands for different things in different shops. */
export const panelRows: Partial<Record<ShopTitle, Record<string, PanelRow>>> = {
  Yarrowin: { fruits: { ...top, pictures: true }, fruitsres: top },
  Umbrel: { fruits: top, fruitsres: top, umbrelpages: twoPages },
  'Marvolt Cosmetics': {
    skincare: {
      choices: [
        { label: 'Cleanser' },
        { label: 'Moisturizers' },
        { label: 'Mists/Toner', category: 'Mists and Toner' },
        { label: 'Masks' },
      ],
    },
    fruits: twoPages,
  },
  Wendalis: {
    plants: {
      choices: [
        { label: 'INDOOR PLANTS', category: 'Indoor Plants' },
        { label: 'OUTDOOR PLANTS', category: 'Outdoor Plants' },
        { label: 'EXOTIC PLANTS', category: 'Exotic Plants' },
        { label: 'MINIATURES', category: 'Miniatures' },
      ],
    },
    fruits: twoPages,
  },
  SorrelbyStore: { fruits: twoPages },
  Palvestro: {
    fruits: { ...fruits, pictures: true },
    vegetables: { ...vegetables, pictures: true },
    fruitsres: fruits,
    vegetablesres: vegetables,
    pages: {
      twoColumns: true,
      pages: [
        about,
        contact,
        privacy,
        { label: 'CANCELLATION POLICY', link: '/cancellation-policy' },
        { label: 'SHIPPING AND DELIVERY', link: '/shipping-and-delivery' },
        terms,
      ],
    },
  },
  Tovrin: {
    Courses: { ...top, twoColumns: true },
    pages: { pages: [about, contact, privacy, terms], twoColumns: true },
  },
  Salvinth: Object.fromEntries(
    ['Baking', 'Dining Disposable', 'Disposable Cutlery', 'Packaging'].map((name) => [
      name,
      { categories: { below: name } },
    ]),
  ),
};
