/*
 * Decides which crumbs follow the home link on a product page. `rows` holds for a shop its forms,
 * small functions that each turn the facts into one crumb, and `crumbsOf` runs them in order.
 * Nothing here navigates: a crumb just carries the listing to open and whether the home page comes
 * first.
 */
import { ListingChoice } from '../../../../catalogue/listing-opener';
import { titleCase } from '../../../../catalogue/words/title-case';
import { ProductRecord } from '../../../../core/records/records';
import { ShopTitle } from '../../../../core/shop/shop-settings';

export interface Crumb {
  readonly text: string | undefined;
  /** The listing that it opens; without one it is plain text. */
  readonly opens?: ListingChoice;
  /** The home page opens first, so that Back leads from the listing to it. */
  readonly overHome?: true;
}

export interface CrumbFacts {
  readonly product?: ProductRecord;
  readonly detail?: ProductRecord;
  /** The category that the URL names. */
  readonly from?: string;
}

type Form = (facts: CrumbFacts) => Crumb;

/**
 * Only the first category counts. A gap anywhere on the way gives undefined, which removes a crumb
 * that uses it as its text.
 */
const categoryOf = (product?: ProductRecord) => product?.categories?.[0]?.categories;
/**
 * Only the text is title-cased; the listing gets the record's own spelling: 'FACE care' reads
 * 'Face Care' but opens 'FACE care'.
 */
const toCategory = (category?: string): Crumb => ({ text: titleCase(category), opens: { category }, overHome: true });

const plain =
  (text: string): Form =>
  () => ({ text });
/**
 * The empty choice narrows nothing, yet it is truthy, so the crumb becomes a button and not plain
 * text.
 */
const all =
  (text: string): Form =>
  () => ({ text, opens: {} });
const products = all('Products');
const details = plain('Product Details');
const category: Form = ({ product }) => toCategory(categoryOf(product));
const name: Form = ({ product }) => ({ text: titleCase(product?.name) });
const nameToAll: Form = (facts) => ({ ...name(facts), opens: {}, overHome: true });

/**
 * The order of the forms is the order on the page. A shop without an entry gets the default pair
 * in `crumbsOf`.
 */
const rows: Partial<Record<ShopTitle, readonly Form[]>> = {
  Tovrin: [all('Courses'), plain('Course Details')],
  Kestrune: [
    ({ detail }) => ({ text: detail?.brand?.name, opens: { brand: detail?.brand?.name }, overHome: true }),
    details,
  ],
  Gorvella: [({ detail }) => ({ text: 'Products', opens: { category: categoryOf(detail) } }), details],
  Ostrevy: [() => ({ text: 'Shop', opens: { category: 'Decor' } }), details],
  Yarrowin: [all('Shop'), details],
  Palvestro: [category],
  Pelvandy: [category, details],
  Wendalis: [category, details],
  SorrelbyStore: [category, details],
  Vindrakol: [category, nameToAll],
  Dunmerrow: [category, name],
  'Marvolt Cosmetics': [
    ({ detail, from }) => {
      // 'Products' in the URL stands for no single category, so the record's first one replaces
      // it: 'Products' gives 'FACE care', while 'uv care' stays.
      const text = from === 'Products' ? categoryOf(detail) : from;
      return { text, opens: { category: text } };
    },
    details,
  ],
  Elstoven: [products, category, details],
  Trelmont: [products, ({ product }) => toCategory(product?.categorynames?.[0]?.name)],
  Yestrum: [products, category],
  Dristafel: [products, nameToAll],
  Harrowind: [products, ({ detail }) => ({ text: detail?.name })],
  Hestimor: [products, ({ detail }) => ({ text: titleCase(detail?.name) })],
  Vospery: [products, ({ product }) => ({ text: titleCase(categoryOf(product)) })],
};

/** The crumbs behind "Home". One whose name the product lacks is left out. */
export function crumbsOf(shop: ShopTitle, facts: CrumbFacts): Crumb[] {
  // The text alone decides what stays. Without a brand, Kestrune's first crumb goes and 'Product
  // Details' remains.
  return (rows[shop] ?? [products, details]).map((form) => form(facts)).filter(({ text }) => text);
}
