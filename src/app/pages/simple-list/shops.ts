import { Blocks, ShopBlocks } from '../../core/shop/shop-blocks';

export interface SimpleListLayout {
  /** Beside the products; in a narrow window above them. */
  readonly side: Blocks;
  readonly products: Blocks;
}

const cards = () => import('./shops/cards');

export const simpleListBlocks: ShopBlocks<SimpleListLayout> = {
  Gorvella: cards,
  Zorvik: cards,
  Ostrevy: () => import('./shops/ostrevy'),
  others: () => import('./shops/others'),
};
