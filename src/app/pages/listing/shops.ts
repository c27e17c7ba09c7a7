import { ShopBlocks } from '../../core/shop/shop-blocks';

export const listingBlocks: ShopBlocks = {
  Yarrowin: () => import('./shops/yarrowin'),
  Belquist: () => import('./shops/belquist'),
  Tovrin: () => import('./shops/tovrin'),
  Trelmont: () => import('./shops/trelmont'),
  Dunmerrow: () => import('./shops/dunmerrow'),
  Kestrune: () => import('./shops/kestrune'),
  others: () => import('./shops/others'),
};
