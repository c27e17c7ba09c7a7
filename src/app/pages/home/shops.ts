import { ShopBlocks } from '../../core/shop-blocks';

const withCollections = () => import('./shops/with-collections');
const firstProducts = () => import('./shops/first-products');

export const homeBlocks: ShopBlocks = {
  Yarrowin: () => import('./shops/yarrowin'),
  Pomberlin: withCollections,
  Zorvik: withCollections,
  Trombey: withCollections,
  Vindrakol: withCollections,
  Elstoven: withCollections,
  Vospery: () => import('./shops/vospery'),
  Yestrum: firstProducts,
  Dristafel: firstProducts,
  Dunmerrow: firstProducts,
  Harrowind: firstProducts,
  Wendalis: firstProducts,
  Pelvandy: firstProducts,
  'Marvolt Cosmetics': firstProducts,
  others: () => import('./shops/others'),
};
