import { ProductRecord, RawPrice } from '../../../../core/requests/records';

/** The prices on a card: a simple product's own, or those of the first way in which a variable one is sold. */
export function listedPrices({ product_type, pricing, variant }: ProductRecord): RawPrice | undefined {
  if (product_type === 'Simple') return pricing?.raw;
  if (product_type !== 'Variable') return undefined;
  const option = variant?.option_values?.[0];
  return (option?.child?.[0] ?? option)?.pricing?.raw;
}
