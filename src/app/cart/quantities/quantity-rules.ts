import { CartItem, ProductRecord } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Promotion } from '../promotions/promotions';
import { Change } from '../quantity-change';

/**
 * How plus and minus move a quantity.
 * "standard": plus by the product's increment, minus by 1; a line at 1 or below its minimum goes.
 * "ones": the same by 1 both ways.
 * "minimum": plus as standard; minus by the decrement, and a line at its minimum goes.
 * "Elstoven": by increment and decrement, without an upper limit; a line that would fall below its minimum goes.
 */
export type Steps = 'standard' | 'ones' | 'minimum' | 'Elstoven';

/** How the lines of one shop change on one page. */
export interface QuantityRule {
  steps: Steps;
  /** Minus takes a line down to 1, whatever its minimum order quantity. */
  stepsBelowMinimum?: boolean;
  /** A step that the catalogue gives as 0 leaves the quantity alone, instead of counting as 1. */
  keepsZeroStep?: boolean;
  /** A step that the catalogue does not give at all leaves the quantity alone, instead of counting as 1. */
  needsStep?: boolean;
  /** Plus adds 1, whatever the product's increment. */
  upByOne?: boolean;
  /** Minus takes a line of one piece away, also where it would otherwise do nothing. */
  goesAtOne?: boolean;
  /** Changes that wait for the customer's approval. */
  approval?: readonly Change[];
  /** Refusals that say "in the cart". */
  saysInTheCart?: readonly Change[];
  /** All other refusals, and a cart that is just full, say "Sorry, …" and leave the page where it is. */
  saysSorry?: boolean;
  /** Refusals that leave the page where it is scrolled to; the others go to its top. */
  staysInPlace?: readonly Change[];
  /** A typed quantity that just fills the cart is kept, and brings the limit message already. */
  tellsWhenFull?: boolean;
  /** The message about a typed quantity below the minimum goes to the top of the page. */
  scrollsAtMinimum?: boolean;
  /** Goods that are out of stock can be added too. */
  ignoresStock?: boolean;
  /** An add is never refused for the limit. */
  addsWithoutLimit?: boolean;
  /**
   * An add is also refused when its minimum order quantity would pass the limit. A number stands in for that minimum,
   * as on Yestrum's product page.
   */
  minimumMustFit?: boolean | number;
  /** A new line starts at its minimum order quantity, also where the shop usually starts at 1. */
  startsAtMinimum?: boolean;
  /** Re-prices a changed line in place of the shop's own promotion (`promotions/shop-promotions.ts`). */
  promotion?: Promotion;
  /**
   * The record of the line's goods whose price stands beside the control. The line may be from another day: whoever
   * presses beside a price buys at that price. Without it, as where the line's own price is told, the line keeps that.
   */
  beside?: Pick<ProductRecord, 'pricing'>;
}

/**
 * "narrow": the layout for small screens; "options": controls that sell the options of a product, "children" the colours
 * or types of an option; "buy now": the button that goes on to the checkout.
 */
export type CardKind = 'narrow' | 'options' | 'children' | 'buy now' | 'options buy now';

export type QuantityRules = { others: QuantityRule } & Partial<
  Record<ShopTitle | `${ShopTitle} ${CardKind}`, QuantityRule>
>;

/**
 * The shop's row of a page; the kinds of card count only where the shop has a row for them. Elstoven steps its own way
 * on every page, also where it has no row.
 */
export function ruleFor(rules: QuantityRules, title: ShopTitle, ...kinds: CardKind[]): QuantityRule {
  const kind = kinds.find((kind) => rules[`${title} ${kind}`]);
  const rule = (kind ? rules[`${title} ${kind}`] : rules[title]) ?? rules.others;
  return title === 'Elstoven' ? { ...rule, steps: 'Elstoven' } : rule;
}

export function steppedUp(line: CartItem, rule: QuantityRule): number {
  return Number(line.quantity) + (rule.steps === 'ones' || rule.upByOne ? 1 : stepOf(line, 'incrementvalue', rule));
}

/** The quantity after one minus; 0 when the line goes. */
export function steppedDown(line: CartItem, rule: QuantityRule): number {
  const { steps, stepsBelowMinimum } = rule;
  const quantity = Number(line.quantity);
  const minimum = stepsBelowMinimum ? 0 : minimumOf(line.product);
  if (rule.goesAtOne && quantity === 1) return 0;
  if (steps === 'Elstoven') return kept(quantity - stepOf(line, 'decrementvalue', rule), minimum);
  if (steps === 'minimum') return quantity <= minimum ? 0 : kept(quantity - stepOf(line, 'decrementvalue', rule));
  return quantity < minimum ? 0 : kept(quantity - 1);
}

/** 0 when the product has none. */
export function minimumOf(product: ProductRecord | undefined): number {
  return Number(product?.pricing?.raw?.minimumorderquantity) || 0;
}

function stepOf(line: CartItem, way: 'incrementvalue' | 'decrementvalue', rule: QuantityRule): number {
  const step = line.product?.pricing?.raw?.[way];
  const fallback = rule.needsStep || (rule.keepsZeroStep && step === 0) ? 0 : 1;
  return Math.max(Number(step) || 0, 0) || fallback;
}

function kept(quantity: number, minimum = 1): number {
  return quantity >= Math.max(minimum, 1) ? quantity : 0;
}
