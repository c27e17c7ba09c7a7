import { OptionRecord } from '../core/requests/records';

/**
 * A variant at the price that the cart charges in the shops that sell by `sale_price`; the pages show the same.
 * One without a sale price keeps its price: nothing becomes free of charge.
 */
export function atSalePrice<Variant extends Pick<OptionRecord, 'pricing'> | undefined>(
  variant: Variant,
  replaced: readonly ('price' | 'cost')[] = ['price'],
): Variant {
  const raw = variant?.pricing?.raw;
  if (!raw || !Number(raw.sale_price)) return variant;
  const prices = Object.fromEntries(replaced.map((price) => [price, raw.sale_price]));
  return { ...variant, pricing: { ...variant.pricing, raw: { ...raw, ...prices } } };
}
