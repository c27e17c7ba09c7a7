import { QuantityRule } from './quantity-rules';

/** The goods on a member company's page. The minimum order quantity counts only for a typed quantity. */
export const memberQuantities: QuantityRule = { steps: 'ones', stepsBelowMinimum: true, tellsWhenFull: true };
