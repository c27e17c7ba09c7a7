/*
 * Sets how the product page steps, limits, approves and promotes quantities, per shop and per kind
 * of card. The rows grow out of one another by spreading, where the last key wins and a list is
 * replaced whole, so an edit to a shared base reaches the rows built on it. `ruleFor` takes the
 * row of shop and card kind first, then the shop's, then `others`. The row found is not merged
 * with `others`, so it has to spread its own base.
 */
import { Promotion } from '../promotions/promotions';
import { QuantityRule, QuantityRules } from './quantity-rules';

/**
 * Without `stepsBelowMinimum` a line with a minimum of 5 goes from 5 to 4, and then from 4 to 0.
 */
const direct: QuantityRule = { steps: 'standard', staysInPlace: ['add'], saysInTheCart: ['typed'] };
/**
 * Here minus ignores the minimum: the same line goes on from 4 to 3, down to 1, and then goes.
 */
const others: QuantityRule = { ...direct, stepsBelowMinimum: true, approval: ['up'] };
/**
 * `as const` keeps the literal types; a plain `string[]` would not fit `readonly Change[]`.
 */
const saysInTheCart = ['up', 'typed'] as const;

const byQuantity: Promotion = { service: 'QUANTITY_PROMOTION' };
const structured: Promotion = { service: 'STRUCTURED_PROMOTION', customer: ['add', 'up', 'down', 'typed'] };

const promoted: QuantityRule = { ...others, promotion: byQuantity };
const promotedOptions: QuantityRule = { ...others, startsAtMinimum: true, promotion: byQuantity };
const withoutLimit: QuantityRule = { ...others, addsWithoutLimit: true };
/**
 * The `false` has to follow the spread, which brings `true` from `others`.
 */
const wendalisOptions: QuantityRule = { ...others, stepsBelowMinimum: false };
const harrowind: QuantityRule = { ...direct, steps: 'ones', saysInTheCart, promotion: structured };

/** The product page. */
export const productQuantities: QuantityRules = {
  others,
  Salvinth: promoted,
  'Salvinth options': { ...promotedOptions, saysInTheCart: [], tellsWhenFull: true },
  Pelvandy: promoted,
  'Pelvandy options': promotedOptions,
  Wendalis: promoted,
  'Wendalis options': { ...wendalisOptions, promotion: { service: 'STRUCTURED_PROMOTION' } },
  'Wendalis options buy now': { ...wendalisOptions, promotion: byQuantity },
  Vospery: withoutLimit,
  Yestrum: withoutLimit,
  'Yestrum children': {
    ...direct,
    steps: 'minimum',
    approval: ['up', 'down'],
    minimumMustFit: true,
  },
  Dunmerrow: {
    ...direct,
    steps: 'minimum',
    keepsZeroStep: true,
    saysInTheCart,
    promotion: { ...structured, customer: ['add', 'up', 'down'], weight: ['add', 'up', 'down', 'typed'] },
  },
  Dristafel: { ...others, staysInPlace: [], saysInTheCart: [], tellsWhenFull: true },
  Hestimor: { ...others, staysInPlace: [] },
  Vindrakol: { ...direct, steps: 'minimum', approval: ['add', 'up', 'down'], minimumMustFit: true },
  Harrowind: { ...harrowind, minimumMustFit: true },
  'Harrowind buy now': { ...harrowind, addsWithoutLimit: true },
  SorrelbyStore: { ...direct, steps: 'ones', minimumMustFit: true },
  'SorrelbyStore buy now': { ...direct, steps: 'ones' },
  'Marvolt Cosmetics buy now': { ...others, addsWithoutLimit: true },
  Yarrowin: {
    ...others,
    steps: 'ones',
    approval: ['typed'],
    saysInTheCart,
    promotion: { ...structured, perPiece: true },
  },
  Elstoven: { ...others, steps: 'Elstoven', stepsBelowMinimum: false, keepsZeroStep: true, scrollsAtMinimum: true },
};
