/*
 * Ties each shop name to the layout of its product page. The routes hand this map to blocksFor,
 * whose result becomes the route's blocks.
 */
import { ShopBlocks } from '../../core/shop/shop-blocks';
import { ProductLayout } from './product-layout';

/**
 * The values are functions, so naming a shop here loads nothing; its layout and components are
 * fetched when its function is called. A static import would pull them into the bundle that holds
 * the routes.
 */
export const productBlocks: ShopBlocks<ProductLayout> = {
  Dristafel: () => import('./shops/dristafel'),
  Dunmerrow: () => import('./shops/dunmerrow'),
  Elstoven: () => import('./shops/elstoven'),
  Gorvella: () => import('./shops/gorvella'),
  Harrowind: () => import('./shops/harrowind'),
  Hestimor: () => import('./shops/hestimor'),
  Kestrune: () => import('./shops/kestrune'),
  'Marvolt Cosmetics': () => import('./shops/marvoltcosmetics'),
  Ostrevy: () => import('./shops/ostrevy'),
  Pelvandy: () => import('./shops/pelvandy'),
  Salvinth: () => import('./shops/salvinth'),
  SorrelbyStore: () => import('./shops/sorrelbystore'),
  Tovrin: () => import('./shops/tovrin'),
  Trelmont: () => import('./shops/trelmont'),
  Vindrakol: () => import('./shops/vindrakol'),
  Vospery: () => import('./shops/vospery'),
  Wendalis: () => import('./shops/wendalis'),
  Yarrowin: () => import('./shops/yarrowin'),
  Yestrum: () => import('./shops/yestrum'),
  others: () => import('./shops/others'),
};
