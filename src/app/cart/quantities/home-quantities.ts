import { QuantityRule } from './quantity-rules';

/** Product cards of the home pages and of the simple product list. */
export const homeQuantities: QuantityRule = { steps: 'ones', stepsBelowMinimum: true };
