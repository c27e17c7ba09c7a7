import { ShopTitle } from '../../core/shop/shop-settings';
import { Promotion } from '../promotions/promotions';
import { Change } from './quantity-change';
import { QuantityRule, QuantityRules, ruleFor } from './quantity-rules';

const always: readonly Change[] = ['add', 'up', 'down', 'typed'];
const structured: Promotion = { service: 'STRUCTURED_PROMOTION', customer: always };

const others: QuantityRule = { steps: 'standard' };
const byMinimum: QuantityRule = { ...others, steps: 'minimum' };

/** The lines of the cart page. */
export const cartPageQuantities: QuantityRules = {
  others,
  Vindrakol: byMinimum,
  'Vindrakol narrow': others,
  Yestrum: byMinimum,
  'Yestrum narrow': others,
  Salvinth: { ...others, promotion: { service: 'QUANTITY_PROMOTION' } },
  Dunmerrow: {
    ...byMinimum,
    saysInTheCart: ['typed'],
    promotion: { ...structured, customer: ['add', 'up', 'down'], weight: always },
  },
  'Dunmerrow narrow': { ...byMinimum, promotion: { ...structured, weight: always } },
  Harrowind: { ...others, steps: 'ones', promotion: structured },
  'Harrowind narrow': { ...byMinimum, promotion: { ...structured, weight: ['typed'] } },
};

/** The related products under the cart step alike in all shops, and are priced as the cart's own lines. */
export function relatedQuantities(title: ShopTitle): QuantityRule {
  return ruleFor({ others: { ...others, promotion: cartPageQuantities[title]?.promotion } }, title);
}
