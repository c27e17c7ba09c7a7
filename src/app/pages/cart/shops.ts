/*
 * Maps shop titles to loaders for the blocks of their cart page. Each loader is a function around
 * a dynamic import, so a shop's code is fetched only once its loader is called.
 */
import { ShopBlocks } from '../../core/shop/shop-blocks';

const cartAlone = () => import('./shops/cart-alone');
const withoutBanner = () => import('./shops/without-banner');

export const cartBlocks: ShopBlocks = {
  Harrowind: () => import('./shops/harrowind'),
  Hestimor: () => import('./shops/hestimor'),
  Kestrune: withoutBanner,
  'Marvolt Cosmetics': () => import('./shops/marvoltcosmetics'),
  Pelvandy: withoutBanner,
  Salvinth: withoutBanner,
  Trelmont: () => import('./shops/trelmont'),
  Umbrel: cartAlone,
  Vindrakol: cartAlone,
  Vospery: withoutBanner,
  Wendalis: withoutBanner,
  Yarrowin: cartAlone,
  others: () => import('./shops/others'),
};
