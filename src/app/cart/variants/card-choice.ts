import { OptionRecord, ProductRecord } from '../../core/records/records';
import { isVariable } from './variant-choice';

/** A product on a card that sells one of its options directly, without the product's page. */
export interface CardProduct extends ProductRecord {
  /** The chosen option; the first until the customer picks one. */
  readonly sizeVariable?: OptionRecord;
  /** Its id. */
  readonly checkVariantInCart?: number;
  /** False while a product with options waits for the customer's pick. Not used by the app. */
  readonly showPricse: boolean;
  /** The price of the picked option. Not used by the app. */
  readonly pricee?: number | string | null;
}

export function prepare<Product extends ProductRecord>(record: Product): Product & CardProduct {
  if (!isVariable(record)) return { ...record, showPricse: true };
  const first = record.variant?.option_values?.[0];
  return { ...record, current_index: 0, sizeVariable: first, checkVariantInCart: first?.id, showPricse: false };
}

/** `prepare` for the food shops' pages, where a product whose options are missing is sold like a plain one. */
export function prepareOrPlain(record: ProductRecord): CardProduct {
  const plain = isVariable(record) && !record.variant?.option_values?.length;
  return prepare(plain ? { ...record, product_type: 'Simple', type: 'Simple' } : record);
}

/** Every card of this product gets the option. */
export function chooseOn<Card extends CardProduct>(cards: readonly Card[], id: number, option: OptionRecord): Card[] {
  return cards.map((card) => (card.id === id ? choose(card, option) : card));
}

export function choose<Card extends CardProduct>(card: Card, option: OptionRecord): Card {
  return {
    ...card,
    current_index: card.variant?.option_values?.indexOf(option),
    sizeVariable: option,
    checkVariantInCart: option.id,
    pricee: option.pricing?.raw?.price,
    showPricse: true,
  };
}

/** What such a card puts into the cart: its chosen option made into a product, or the product. Other kinds sell nothing. */
export function chosenGoods(card: ProductRecord & Partial<CardProduct>): ProductRecord | undefined {
  const { product_type, sizeVariable: option } = card;
  if (!option) return product_type === 'Simple' || product_type === 'Variation' ? card : undefined;
  if (option.id === undefined) return undefined;
  return {
    // one size may have sold out while the others have not
    stock_status: card.stock_status,
    ...option,
    id: option.id,
    name: [card.name, option.option].filter(Boolean).join(' - '),
    assets: card.assets,
    brand: { name: '' },
    categories: [{ categories: '', id: 1 }],
    parentcategories: [],
    // an option holds these two as texts, a product as records
    description: option.description ? { description: option.description } : undefined,
    color: option.color ? { name: option.color } : undefined,
  };
}
