import type { OptionRecord, ProductRecord } from '../../src/app/core/requests/records.ts';
import type { PictureKind } from './picture-kinds.ts';

/** What a shop's table says; `expand.ts` turns it into full records. */
export interface ShopGoods {
  /** Closes each description. */
  about: string;
  /** What the shop promises of each of its goods. */
  points: string[];
  /** What customers ask most, and the answer. */
  question: [question: string, answer: string];
  /** Taken in turn by the goods that name none. */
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
  /** Second names of categories, for screens that ask for them differently. */
  alsoKnownAs?: Record<string, string>;
  /** Values for the filters, taken in turn. */
  facets?: Partial<Record<Facet, string[]>>;
  /** The smallest order and its steps. */
  orderBy?: OrderBy;
  /** Grams. */
  weight?: number;
  /** The screens show the full price beside the lower `sale_price` that is charged. */
  showsSalePrice?: boolean;
  /**
   * What checkout takes off the `sale_price` of each piece of every fourth good that costs at least ten times as much.
   * Its `price` is what is left.
   */
  rebate?: number;
  /** What packing one piece costs, in a shop that charges by the piece. */
  packageCost?: number;
  /** What only this shop's screens read. Its `shipping` and `description` are laid over the common ones. */
  fields?: (place: Place) => Record<string, unknown>;
}

export interface OrderBy {
  least: number;
  step: number;
}

export type Facet =
  'theme' | 'finish' | 'feature' | 'size' | 'thickness' | 'color' | 'type' | 'product_material' | 'age';

/** First what the pictures show, then the goods. */
export type Shelf = [picture: PictureKind, ...goods: Goods[]];

/**
 * A name may hold alternatives, "Copier paper {A4|A3}": one product each, every next one a little dearer.
 * Price 0 means that the shop answers an enquiry.
 */
export type Goods = [name: string, price: number, details?: Details];

export interface Details {
  /** For goods that a screen opens by number. */
  id?: number;
  brand?: string;
  /** The price before a discount. */
  was?: number;
  soldOut?: true;
  /** `null`: nobody has taken a picture yet. */
  picture?: PictureKind | null;
  choices?: Choices | null;
  weight?: number;
  orderBy?: OrderBy;
  /** What its card promises, and the promotion services keep: "Buy 2, save 5%", "Save ₹20". */
  offer?: string;
  /** It has video files of its own and videos at a player. */
  filmed?: true;
  fields?: Partial<ProductRecord>;
}

/** The ways in which one product is sold: each gets a record of its own. */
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
