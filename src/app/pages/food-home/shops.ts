/*
 * Pairs shop titles, and the key `others`, with functions that import a module of blocks, so a
 * module is loaded only when its function is called.
 */
import { ShopBlocks } from '../../core/shop/shop-blocks';

export const foodHomeBlocks: ShopBlocks = {
  Moribel: () => import('./shops/moribel'),
  Gremtoll: () => import('./shops/gremtoll'),
  Gorvella: () => import('./shops/gorvella'),
  Ostrevy: () => import('./shops/ostrevy'),
  Quirrel: () => import('./shops/quirrel'),
  Belquist: () => import('./shops/belquist'),
  others: () => import('./shops/others'),
};
