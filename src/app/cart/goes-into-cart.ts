import { ProductRecord } from '../core/requests/records';
import { isPrice } from '../core/shop/price';
import { Store } from '../core/shop/store';

/**
 * Whether a product or variant may become a line of this shop's cart. The cart asks before every add, and a view before
 * it offers one. Goods without a price above 0 are sold on enquiry; a cart of packages takes no product lines at all.
 */
export function goesIntoCart(goods: Pick<ProductRecord, 'pricing'>, store: Store): boolean {
  return !store.has('packageCart') && (store.has('enquiryCart') || hasPrice(goods));
}

export function hasPrice({ pricing }: Pick<ProductRecord, 'pricing'>): boolean {
  return isPrice(pricing?.raw?.price);
}
