import type { OptionRecord, ProductRecord } from '../../src/app/core/records/records.ts';
import type { PictureKind } from './picture-kinds.ts';

/** A shop's goods in short. `expand.ts` makes full records of them. */
export interface ShopGoods {
  /** The end of each description. */
  about: string;
  /** What the shop promises of each of its goods. */
  points: string[];
  /** What customers ask most, and the answer. */
  question: [question: string, answer: string];
  /** The brands, in turn, of the goods that name none. */
  brands?: string[];
  /**
   * Goods by category: "Mugs > Magic mugs" stands in "Mugs". The category tree is read off these names, in their order.
   */
  shelves: Record<string, Shelf>;
  /** What the pictures of top categories show, where that is not their first good. */
  categoryKinds?: Record<string, PictureKind>;
  /** The home page has wide tiles for the categories. */
  wideCategoryPictures?: true;
  /** Choices of every product that does not say otherwise. */
  choices?: Choices;
  /** Other names under which some pages ask for a category. */
  alsoKnownAs?: Record<string, string>;
  /** Values for the filters, taken in turn. */
  facets?: Partial<Record<Facet, string[]>>;
  /** The smallest order and its steps. */
  orderBy?: OrderBy;
  /** Grams. */
  weight?: number;
  /** Which price of goods with choices is charged, where it is not `price`, or where a higher `sale_price` is struck. */
  chargedPrice?: 'sale_price' | 'price below sale_price';
  /** Products with choices have no price of their own, nor a range. */
  pricesOnChoicesAlone?: true;
  /** The cart takes that `sale_price`, and the checkout deducts the difference. */
  deductsInCheckout?: true;
  /** What packing one piece costs, in a shop that charges by the piece. */
  packageCost?: number;
  /** Fields that only this shop's pages read. `shipping` and `description` are merged with the common ones. */
  fields?: (place: Place) => Record<string, unknown>;
}

export interface OrderBy {
  least: number;
  step: number;
}

export type Facet =
  'theme' | 'finish' | 'feature' | 'size' | 'thickness' | 'color' | 'type' | 'product_material' | 'age';

/** What the pictures show, followed by the goods. */
export type Shelf = [picture: PictureKind, ...goods: Goods[]];

/**
 * A name may hold alternatives, "Copier paper {A4|A3}": one product each, every next one a little dearer.
 * Price 0 means that the shop answers an enquiry.
 */
export type Goods = [name: string, price: number, details?: Details];

export interface Details {
  /** For goods that a page of the app opens by id. */
  id?: number;
  brand?: string;
  /** The price before a discount. */
  was?: number;
  soldOut?: true;
  /** `null` for goods without a picture. */
  picture?: PictureKind | null;
  choices?: Choices | null;
  weight?: number;
  orderBy?: OrderBy;
  /** What its card promises and the cart takes off: "Buy 2, save 5%", "Save ₹20". */
  offer?: string;
  /** It has video files of its own and videos at a player. */
  filmed?: true;
  fields?: Partial<ProductRecord>;
}

/** The variants of a product. Each gets a record of its own. */
export interface Choices {
  name: string;
  options: string[];
  /** The one that is offered first, by its position; else the first. */
  marked?: number;
  /** The choice inside each option. */
  within?: { field: 'color' | 'type'; values: string[] };
  /** How much dearer each next option is, as a share of the price. */
  step?: number;
  /** Pieces in a pack, one position an option. */
  units?: number[];
  /** What the screens read of an option besides its name and price. */
  more?: (index: number) => Partial<OptionRecord>;
}

export interface Place {
  id: number;
  name: string;
  price: number;
  weight: number;
  position: number;
  category: string;
  topCategory: string;
  picture: (kind: PictureKind, seed?: string | number) => string;
}
