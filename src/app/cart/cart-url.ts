import { Store } from '../core/shop/store';

/** Where the shop shows its cart; the one of packages has a page of its own. */
export function cartUrl(store: Store): '/cart' | '/cart-new' {
  return store.has('packageCart') ? '/cart-new' : '/cart';
}
