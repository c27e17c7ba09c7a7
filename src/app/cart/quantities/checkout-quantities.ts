import { ShopTitle } from '../../core/shop/shop-settings';
import { Promotion } from '../promotions/promotions';
import { Change } from './quantity-change';
import { QuantityRule, QuantityRules, ruleFor } from './quantity-rules';

const always: readonly Change[] = ['up', 'down', 'typed'];
const structured: Promotion = { service: 'STRUCTURED_PROMOTION', customer: always };

const others: QuantityRule = { steps: 'standard', approval: ['up'], saysSorry: true, tellsWhenFull: true };
const byMinimum: QuantityRule = { ...others, steps: 'minimum', approval: ['up', 'down'] };

const rows: QuantityRules = {
  others,
  Vindrakol: byMinimum,
  Yestrum: byMinimum,
  Harrowind: { ...others, saysInTheCart: ['typed'] },
};

/** The lines of the checkout's review. Dunmerrow prices them for the postcode that they go to. */
export function checkoutQuantities(title: ShopTitle, pincode?: number): QuantityRule {
  if (title !== 'Dunmerrow') return ruleFor(rows, title);
  return {
    ...others,
    steps: 'minimum',
    promotion: { ...structured, weight: always, more: pincode ? { pincode } : {} },
  };
}

/** The same lines one piece at a time, without approval. No control uses these rows at present. */
export const checkoutUnitQuantities: QuantityRules = {
  others: { steps: 'ones', saysSorry: true },
  Dunmerrow: { steps: 'ones', saysSorry: true, promotion: structured },
  Harrowind: { steps: 'ones', saysSorry: true, promotion: structured },
};
