/*
 * Maps a shop's title to a function that imports its header layout. ShopHeader looks up the
 * store's title and falls back to `others`, so a key must match the title letter for letter. Each
 * import runs only when its function is called.
 */
import type { ShopBlocks } from '../../core/shop/shop-blocks';
import type { HeaderLayout } from './header-layout';

/** Each header is loaded for its shop alone. */
export const headerLayouts: ShopBlocks<HeaderLayout> = {
  Dristafel: () => import('./shops/dristafel'),
  // Shares its layout with Harrowind, so a change in that module reaches both shops.
  Dunmerrow: () => import('./shops/plain'),
  Harrowind: () => import('./shops/plain'),
  'Marvolt Cosmetics': () => import('./shops/marvoltcosmetics'),
  Palvestro: () => import('./shops/palvestro'),
  Pelvandy: () => import('./shops/pelvandy'),
  SorrelbyStore: () => import('./shops/sorrelbystore'),
  Umbrel: () => import('./shops/umbrel'),
  Wendalis: () => import('./shops/wendalis'),
  Hestimor: () => import('./shops/hestimor'),
  Quelmar: () => import('./shops/quelmar'),
  Salvinth: () => import('./shops/salvinth'),
  Tovrin: () => import('./shops/tovrin'),
  Yarrowin: () => import('./shops/yarrowin'),
  Yestrum: () => import('./shops/yestrum'),
  others: () => import('./shops/others'),
};
