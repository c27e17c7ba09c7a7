import { ProductRecord } from '../../core/records/records';

/** What Gorvella says a pack of flour gives. */
export function batterYield({ shipping }: ProductRecord): string | undefined {
  return shipping && `Yields ${shipping.weight === 5000 ? 12.5 : 2.5}kg batter`;
}
