import { ProductRecord } from '../../../../core/requests/records';
import { amountText } from '../../../../core/shop/money';

/** The prices of the first variant option, or else the product's own. Without a price there is no such line. */
export function priceLineOf(product: ProductRecord): { msrp: string; price: string } | undefined {
  const raw = (product.variant?.option_values?.[0] ?? product).pricing?.raw;
  const price = amountText(raw?.price, 'decimals');
  return price ? { msrp: `₹${amountText(raw?.msrp)}`, price: `₹ ${price}` } : undefined;
}
