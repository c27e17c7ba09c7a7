import { ShopBlocks } from '../../core/shop/shop-blocks';

const withCollections = () => import('./shops/with-collections');
/** For shops without sections of their own. */
const firstProducts = () => import('./shops/first-products');

export const homeBlocks: ShopBlocks = {
  Yarrowin: () => import('./shops/yarrowin'),
  Quelmar: () => import('./shops/quelmar'),
  Umbrel: () => import('./shops/umbrel'),
  Kestrune: () => import('./shops/kestrune'),
  Trelmont: () => import('./shops/trelmont'),
  Palvestro: () => import('./shops/palvestro'),
  Tovrin: () => import('./shops/tovrin'),
  Hestimor: () => import('./shops/hestimor'),
  Vospery: () => import('./shops/vospery'),
  Pomberlin: withCollections,
  Zorvik: withCollections,
  Trombey: withCollections,
  Vindrakol: withCollections,
  Elstoven: withCollections,
  Salvinth: () => import('./shops/salvinth'),
  SorrelbyStore: () => import('./shops/sorrelbystore'),
  Yestrum: firstProducts,
  Dristafel: firstProducts,
  Dunmerrow: () => import('./shops/dunmerrow'),
  Harrowind: () => import('./shops/harrowind'),
  Wendalis: firstProducts,
  Pelvandy: () => import('./shops/pelvandy'),
  'Marvolt Cosmetics': () => import('./shops/marvolt'),
  others: () => import('./shops/others'),
};
