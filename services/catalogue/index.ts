/*
 * Binds each shop title to its short goods and turns them into a full catalogue on request.
 * `catalogueOf` looks in a module-level map first; only on a miss does it pass the entry from
 * `goodsOf` to `expand` and keep the result. Later calls with that title get the same object, so
 * callers share it, and a change to `goodsOf` after the first call starts no new expansion.
 */
import { shopPromotions } from '../../src/app/cart/promotions/shop-promotions.ts';
import type { ShopTitle } from '../../src/app/core/shop/shop-settings.ts';
import type { Catalogue } from './catalogue.ts';
import { expand } from './expand.ts';
import type { ShopGoods } from './shop-goods.ts';
import { harrowind, sorrelbyStore } from './shops/books-and-paper.ts';
import { hestimor, zorvik } from './shops/clothes.ts';
import { tovrin } from './shops/courses.ts';
import { brisolen, ostrevy } from './shops/crafts.ts';
import { elstoven, yarrowin } from './shops/gifts.ts';
import { belquist, palvestro, vindrakol } from './shops/groceries.ts';
import { quelmar, umbrel } from './shops/leather-makers.ts';
import { vospery } from './shops/mattresses.ts';
import { salvinth, yestrum } from './shops/packaging.ts';
import { trelmont } from './shops/pipes.ts';
import { wendalis } from './shops/plants.ts';
import { gremtoll, moribel } from './shops/restaurants.ts';
import { kestrune, marvolt } from './shops/skin-care.ts';
import { gorvella, quirrel } from './shops/south-indian-kitchens.ts';
import { pelvandy, pomberlin } from './shops/wardrobe.ts';
import { dristafel, dunmerrow, trombey } from './shops/workshop.ts';

/**
 * The key must be the exact title that callers pass, since `catalogueOf` indexes with it and has
 * no fallback.
 */
export const goodsOf: Record<ShopTitle, ShopGoods> = {
  Belquist: belquist,
  Brisolen: brisolen,
  Dristafel: dristafel,
  Dunmerrow: dunmerrow,
  Elstoven: elstoven,
  Gorvella: gorvella,
  Gremtoll: gremtoll,
  Harrowind: harrowind,
  Hestimor: hestimor,
  Kestrune: kestrune,
  'Marvolt Cosmetics': marvolt,
  Moribel: moribel,
  Ostrevy: ostrevy,
  Palvestro: palvestro,
  Pelvandy: pelvandy,
  Pomberlin: pomberlin,
  Quelmar: quelmar,
  Quirrel: quirrel,
  Salvinth: salvinth,
  SorrelbyStore: sorrelbyStore,
  Tovrin: tovrin,
  Trelmont: trelmont,
  Trombey: trombey,
  Umbrel: umbrel,
  Vindrakol: vindrakol,
  Vospery: vospery,
  Wendalis: wendalis,
  Yarrowin: yarrowin,
  Yestrum: yestrum,
  Zorvik: zorvik,
};

const catalogues = new Map<ShopTitle, Catalogue>();

/** The shop's goods, expanded once, on first use. */
export function catalogueOf(title: ShopTitle): Catalogue {
  let catalogue = catalogues.get(title);
  if (!catalogue) {
    // The prefix is the first three letters in capitals: Tovrin gives TOV. The titles above all
    // differ in those letters; a new one that starts like another would share its prefix.
    catalogue = expand(title.slice(0, 3).toUpperCase(), goodsOf[title], title in shopPromotions);
    catalogues.set(title, catalogue);
  }
  return catalogue;
}
