import { CartItem } from '../../core/records/records';
import { number } from '../../core/records/shapes';

/** The price of one piece as the line's product record has it; what is charged is the line's `cost`. */
export function cataloguePrice({ product, cost }: CartItem): number {
  return number(product?.pricing?.raw?.price) ?? number(cost) ?? 0;
}
