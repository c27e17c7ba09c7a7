import { ShopBlocks } from '../../core/shop-blocks';

export const homeBlocks: ShopBlocks = {
  Yarrowin: () => import('./shops/yarrowin'),
  others: () => import('./shops/others'),
};
