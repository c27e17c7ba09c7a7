import { CartItem, ProductRecord } from '../../core/requests/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Promotion } from '../promotions/promotions';
import { Change } from './quantity-change';

/**
 * How plus and minus move a quantity.
 * "standard": plus by the product's increment, minus by 1; a line at 1 or below its minimum goes.
 * "ones": the same by 1 both ways.
 * "minimum": plus as standard; minus by the decrement, and a line at its minimum goes.
 * "Elstoven": by increment and decrement, never below the minimum, without an upper limit.
 */
export type Steps = 'standard' | 'ones' | 'minimum' | 'Elstoven';

/** How the lines of one shop change on one page. */
export interface QuantityRule {
  steps: Steps;
  /** Minus takes a line down to 1, whatever its minimum order quantity. */
  stepsBelowMinimum?: boolean;
  /** Changes that wait for the customer's approval. */
  approval?: readonly Change[];
  /** Refusals that say "in the cart". */
  saysInTheCart?: readonly Change[];
  /** Refusals that leave the page where it is scrolled to; the others go to its top. */
  staysInPlace?: readonly Change[];
  /** An add is also refused when its minimum order quantity would pass the limit. */
  minimumMustFit?: boolean;
  /** A new line starts at its minimum order quantity, also where the shop usually starts at 1. */
  startsAtMinimum?: boolean;
  /** Prices of a fetched variant that its sale price replaces. */
  salePrice?: readonly ('price' | 'cost')[];
  /** Who re-prices a changed line. */
  promotion?: Promotion;
}

/** "narrow": the layout for small screens; "options": cards that sell the options of a product. */
export type CardKind = 'narrow' | 'options';

export type QuantityRules = { others: QuantityRule } & Partial<
  Record<ShopTitle | `${ShopTitle} ${CardKind}`, QuantityRule>
>;

/** The shop's row of a page; the kinds of card count only where the shop has a row for them. */
export function ruleFor(rules: QuantityRules, title: ShopTitle, ...kinds: CardKind[]): QuantityRule {
  const kind = kinds.find((kind) => rules[`${title} ${kind}`]);
  const rule = (kind ? rules[`${title} ${kind}`] : rules[title]) ?? rules.others;
  return title === 'Elstoven' ? { ...rule, steps: 'Elstoven' } : rule;
}

export function steppedUp(line: CartItem, { steps }: QuantityRule): number {
  return Number(line.quantity) + (steps === 'ones' ? 1 : stepOf(line, 'incrementvalue'));
}

/** The quantity after one minus; 0 when the line goes. */
export function steppedDown(line: CartItem, { steps, stepsBelowMinimum }: QuantityRule): number {
  const quantity = Number(line.quantity);
  const minimum = stepsBelowMinimum ? 0 : minimumOf(line.product);
  if (steps === 'Elstoven') return kept(quantity - stepOf(line, 'decrementvalue'), minimum);
  if (steps === 'minimum') return quantity <= minimum ? 0 : kept(quantity - stepOf(line, 'decrementvalue'));
  return quantity < minimum ? 0 : kept(quantity - 1);
}

/** 0 when the product has none. */
export function minimumOf(product: ProductRecord | undefined): number {
  return Number(product?.pricing?.raw?.minimumorderquantity) || 0;
}

function stepOf(line: CartItem, way: 'incrementvalue' | 'decrementvalue'): number {
  return Math.max(Number(line.product?.pricing?.raw?.[way]) || 0, 0) || 1;
}

function kept(quantity: number, minimum = 1): number {
  return quantity >= Math.max(minimum, 1) ? quantity : 0;
}
