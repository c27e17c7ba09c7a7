import { packagesSubTotal, subTotalOf } from '../../core/records/cart-sums';
import { CartItem, PackageCartItem } from '../../core/records/records';
import { number } from '../../core/records/shapes';
import { ShopTitle } from '../../core/shop/shop-settings';

/** The stored cart of a shop. It holds lines or packages, never both. */
export interface PricedCart {
  readonly shop: ShopTitle;
  readonly lines: readonly CartItem[];
  readonly packages: readonly PackageCartItem[];
}

/** A value that is not a number counts as 0, so that one broken line never makes a sum `NaN`. */
export function amountOf(value: unknown): number {
  return number(value) ?? 0;
}

export function sumOver<T>(entries: readonly T[], amount: (entry: T) => unknown): number {
  return entries.reduce((sum, entry) => sum + amountOf(amount(entry)), 0);
}

export function calculateSubTotal({ lines, packages }: PricedCart): number {
  return subTotalOf(lines) + packagesSubTotal(packages);
}

/** Equal for two carts of the same products in the same quantities. */
export function contentsOf(
  lines: readonly { readonly product_id?: number | string; readonly quantity?: number | string }[],
): string {
  return lines.map((line) => `${line.product_id}x${line.quantity}`).join();
}

export function itemCountOf({ lines, packages }: PricedCart): number {
  return lines.length + packages.length;
}

/** A price of the whole line after its promotion. A line that has none costs its plain price, never 0. */
export function discountedOrPlain(price: unknown, line: CartItem): number {
  return number(price) ?? subTotalOf([line]);
}

/** What the whole line costs after the promotion that re-pricing has written onto it. */
export function afterPromotion(line: CartItem): number {
  return discountedOrPlain(line.after_dicount_price, line);
}
