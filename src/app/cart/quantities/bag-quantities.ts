import { QuantityRule } from './quantity-rules';

/** The header's bag. */
export const bagQuantities: QuantityRule = { steps: 'standard' };
