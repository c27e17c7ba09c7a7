/*
 * Chooses the quantity rule for the checkout's review: a fixed row by shop title, or for Dunmerrow
 * one built at each call, because its promotion carries the postcode.
 */
import { ShopTitle } from '../../core/shop/shop-settings';
import { Change } from '../quantity-change';
import { QuantityRule, QuantityRules, ruleFor } from './quantity-rules';

const always: readonly Change[] = ['up', 'down', 'typed'];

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
  // Other shops ignore `pincode`. For Dunmerrow a missing one, or 0, leaves `more` empty, so the
  // request has no such field.
  if (title !== 'Dunmerrow') return ruleFor(rows, title);
  return {
    ...others,
    steps: 'minimum',
    promotion: {
      service: 'STRUCTURED_PROMOTION',
      customer: always,
      weight: always,
      more: pincode ? { pincode } : {},
    },
  };
}
