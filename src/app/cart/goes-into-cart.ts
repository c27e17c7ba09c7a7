import { ProductRecord } from '../core/records/records';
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

/**
 * Whoever offers to buy asks this too. Goods that are in the cart already may be stepped on, and an enquiry about goods
 * that are out of stock goes on.
 */
export function isSoldOut({ stock_status }: Pick<ProductRecord, 'stock_status'>, store: Store): boolean {
  return stock_status === 'Out of Stock' && !store.has('enquiryCart');
}

/** Courses, and what is made to order: the shop sells them on enquiry alone, whatever price the catalogue has for them. */
export function isOnEnquiry({ product_type }: Pick<ProductRecord, 'product_type'>, store: Store): boolean {
  return store.is('Tovrin') || (product_type === 'Simple' && store.is('Dunmerrow', 'Yestrum'));
}
