import { ShopBlocks } from '../../core/shop/shop-blocks';

export const listingBlocks: ShopBlocks = {
  Yarrowin: () => import('./shops/yarrowin'),
  Belquist: () => import('./shops/belquist'),
  Tovrin: () => import('./shops/tovrin'),
  others: () => import('./shops/others'),
};
