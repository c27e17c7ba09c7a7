/*
 * Maps each shop's title to a function that imports the module with its home page blocks. Nothing
 * is imported until such a function is called, so a visitor need not download the pages of other
 * shops. homeRoutes hands the map to blocksFor.
 */
import { ShopBlocks } from '../../core/shop/shop-blocks';

/**
 * Pomberlin, Zorvik and Trombey share this loader and so the same module.
 */
const withCollections = () => import('./shops/with-collections');

/**
 * The keys must equal the shop titles, spaces included; the paths stay literal so that the bundler
 * can split them.
 */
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
  Vindrakol: () => import('./shops/vindrakol'),
  Elstoven: () => import('./shops/elstoven'),
  Salvinth: () => import('./shops/salvinth'),
  SorrelbyStore: () => import('./shops/sorrelbystore'),
  Dunmerrow: () => import('./shops/dunmerrow'),
  Harrowind: () => import('./shops/harrowind'),
  Pelvandy: () => import('./shops/pelvandy'),
  'Marvolt Cosmetics': () => import('./shops/marvoltcosmetics'),
  Yestrum: () => import('./shops/yestrum'),
  Dristafel: () => import('./shops/dristafel'),
  Wendalis: () => import('./shops/wendalis'),
  others: () => import('./shops/others'),
};
