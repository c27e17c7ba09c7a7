import { ProductRecord } from '../../../../core/requests/records';
import { amountText } from '../../../../core/shop/money';

/** The prices of the first variant option, or else the product's own. A product without any has no such line. */
export function priceLineOf(product: ProductRecord): { msrp: string; price: string } | undefined {
  const option = product.variant?.option_values?.[0];
  const raw = (option ?? product).pricing?.raw;
  const [msrp, price] = [amountText(raw?.msrp), amountText(raw?.price, 'decimals')];
  return option || msrp || price ? { msrp: `₹${msrp}`, price: `₹ ${price || '.00'}` } : undefined;
}
