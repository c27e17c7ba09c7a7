/*
 * Holds the quantity rules of the cart page by shop title, some shops having a second row for
 * "narrow". Rows spread a base rule and then override it, so the order counts: a field set before
 * the spread would be lost. A nested `promotion` is replaced whole, which is why rows spread
 * `structured` again.
 */
import { ShopTitle } from '../../core/shop/shop-settings';
import { Promotion } from '../promotions/promotions';
import { Change } from '../quantity-change';
import { QuantityRule, QuantityRules } from './quantity-rules';

const always: readonly Change[] = ['add', 'up', 'down', 'typed'];
const structured: Promotion = { service: 'STRUCTURED_PROMOTION', customer: always };

const others: QuantityRule = { steps: 'standard', tellsWhenFull: true };
const byMinimum: QuantityRule = { ...others, steps: 'minimum' };
const byDecrement: QuantityRule = { ...byMinimum, upByOne: true, needsStep: true };
/**
 * Doesn't build on `others`, so a change there doesn't reach it.
 */
const elstoven: QuantityRule = { steps: 'Elstoven', needsStep: true };

/** The lines of the cart page. */
export const cartPageQuantities: QuantityRules = {
  others,
  Elstoven: elstoven,
  Vindrakol: byMinimum,
  'Vindrakol narrow': others,
  Yestrum: byMinimum,
  'Yestrum narrow': others,
  Dunmerrow: {
    ...byDecrement,
    tellsWhenFull: false,
    saysInTheCart: ['typed'],
    promotion: { ...structured, customer: ['add', 'up', 'down'], weight: always },
  },
  'Dunmerrow narrow': { ...byDecrement, promotion: { ...structured, weight: always } },
  Harrowind: { ...others, steps: 'ones', promotion: structured },
  'Harrowind narrow': { ...byDecrement, goesAtOne: true, promotion: { ...structured, weight: ['typed'] } },
};

/** The related products under the cart step alike in all shops. */
export function relatedQuantities(title: ShopTitle): QuantityRule {
  // Vindrakol and Yestrum get `others` here, though their cart lines go by `byMinimum`.
  return title === 'Elstoven' ? elstoven : others;
}
