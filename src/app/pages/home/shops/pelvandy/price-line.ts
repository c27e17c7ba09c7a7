import { ProductRecord, RawPrice } from '../../../../core/requests/records';
import { amountText } from '../../../../core/shop/money';

/** The prices of the first variant option, or else the product's own. Without a price there is no such line. */
export function priceLineOf(product: ProductRecord): RawPrice | undefined {
  const raw = (product.variant?.option_values?.[0] ?? product).pricing?.raw;
  return amountText(raw?.price) ? raw : undefined;
}
