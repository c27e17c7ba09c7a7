/*
 * Holds the quantity rules of the listing's cards by shop title, with rows of their own for
 * "options" and "narrow". Each row is a base rule with some fields replaced; a list is replaced
 * too, never added to.
 */
import { Promotion } from '../promotions/promotions';
import { QuantityRule, QuantityRules } from './quantity-rules';

const others: QuantityRule = { steps: 'standard', approval: ['up'], staysInPlace: ['add'], saysInTheCart: ['typed'] };
/**
 * 'typed' is repeated because this list takes the place of the one in `others`.
 */
const sayingSo: QuantityRule = { ...others, saysInTheCart: ['up', 'typed'] };
const fullyApproved: QuantityRule = {
  ...others,
  steps: 'minimum',
  approval: ['add', 'up', 'down'],
  minimumMustFit: true,
};

/**
 * A guest is named as customer 0 after 'up' alone; a signed-in customer is named after any change.
 */
const byQuantity: Promotion = { service: 'QUANTITY_PROMOTION', customer: ['up'] };
const structured: Promotion = {
  service: 'STRUCTURED_PROMOTION',
  customer: ['add', 'up', 'down', 'typed'],
  weight: ['add', 'up', 'down', 'typed'],
};

/**
 * Still sends the weight after all four changes: when a guest types 5, the request has the weight
 * but no customer.
 */
const dunmerrow: Promotion = { ...structured, customer: ['add', 'up', 'down'] };

/** The cards of the product listing. */
export const listingQuantities: QuantityRules = {
  others,
  Salvinth: { ...sayingSo, promotion: byQuantity },
  'Salvinth options': {
    ...sayingSo,
    staysInPlace: [],
    startsAtMinimum: true,
    promotion: byQuantity,
  },
  Kestrune: { ...sayingSo, promotion: byQuantity },
  Harrowind: {
    ...sayingSo,
    steps: 'ones',
    approval: [],
    minimumMustFit: true,
    promotion: { ...structured, weight: ['up', 'down', 'typed'] },
  },
  'Harrowind narrow': { ...fullyApproved, saysInTheCart: ['up', 'typed'], promotion: structured },
  Dunmerrow: { ...sayingSo, promotion: dunmerrow },
  'Dunmerrow options': {
    ...sayingSo,
    steps: 'minimum',
    approval: [],
    promotion: dunmerrow,
  },
  Hestimor: { ...sayingSo, staysInPlace: [] },
  'Marvolt Cosmetics': { ...others, staysInPlace: [] },
  Vindrakol: fullyApproved,
  Vospery: { ...others, ignoresStock: true },
  Yestrum: { ...fullyApproved, ignoresStock: true },
};
