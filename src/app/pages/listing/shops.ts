/*
 * Maps a shop's name to a function that imports the listing blocks of that shop. A module is
 * requested only when its entry is called, so a static import here would lose that.
 */
import { ShopBlocks } from '../../core/shop/shop-blocks';

export const listingBlocks: ShopBlocks = {
  Yarrowin: () => import('./shops/yarrowin'),
  Salvinth: () => import('./shops/salvinth'),
  Vospery: () => import('./shops/vospery'),
  Palvestro: () => import('./shops/palvestro'),
  Yestrum: () => import('./shops/yestrum'),
  Vindrakol: () => import('./shops/vindrakol'),
  Hestimor: () => import('./shops/hestimor'),
  Belquist: () => import('./shops/belquist'),
  Tovrin: () => import('./shops/tovrin'),
  Trelmont: () => import('./shops/trelmont'),
  Dunmerrow: () => import('./shops/dunmerrow'),
  Kestrune: () => import('./shops/kestrune'),
  others: () => import('./shops/others'),
};
