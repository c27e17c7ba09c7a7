import { CartItem } from '../core/records/records';

/** The lines with this one in the place of its product's; at their end where the product has none. */
export function withLine(lines: readonly CartItem[], line: CartItem): readonly CartItem[] {
  const same = ({ product_id }: CartItem) => product_id === line.product_id;
  return lines.some(same) ? lines.map((other) => (same(other) ? line : other)) : [...lines, line];
}
