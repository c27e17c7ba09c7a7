import { OptionRecord, ProductRecord, RawPrice } from './records';
import { number } from './shapes';

const priceOf = ({ pricing }: Pick<OptionRecord, 'pricing'>) => number(pricing?.raw?.price) ?? 0;

/**
 * A product with options costs what they do, whatever the catalogue says beside them: by itself as much as the marked one,
 * with which most pages open. One without a price of its own keeps none: some shops sell that on enquiry.
 */
export function withOptionPrices(product: ProductRecord): ProductRecord {
  // a single size may name its sisters, and goods that were once sold in sizes may still list them
  if (![product.type, product.product_type].includes('Variable')) return product;
  const options = product.variant?.option_values ?? [];
  const sold = options.flatMap((option) => (option.child?.length ? option.child : [option]));
  const priced = sold.filter((option) => priceOf(option) > 0).sort((one, other) => priceOf(one) - priceOf(other));
  const [cheapest, dearest] = [priced.at(0), priced.at(-1)];
  if (!cheapest || !dearest) return product;
  const [from, to] = [priceOf(cheapest), priceOf(dearest)];
  const marked = options.find(({ is_default }) => is_default);
  const { price, full_price } = (marked && priceOf(marked) > 0 ? marked : cheapest).pricing?.raw ?? {};
  const raw: RawPrice = {
    ...product.pricing?.raw,
    ...(priceOf(product) > 0 && { price }),
    full_price,
    price_range: from === to ? '' : `${from} - ${to}`,
    price_range_from: from,
    price_range_to: to,
  };
  return { ...product, pricing: { ...product.pricing, raw } };
}
