import type { ShopTitle } from '../../src/app/core/shop-settings.ts';
import type { Catalogue } from './catalogue.ts';
import { expand } from './expand.ts';
import type { ShopGoods } from './shop-goods.ts';
import { hestimor, zorvik } from './shops/clothes.ts';
import { elstoven, yarrowin } from './shops/gifts.ts';
import { quelmar } from './shops/leather-makers.ts';
import { vospery } from './shops/mattresses.ts';
import { salvinth } from './shops/packaging.ts';
import { kestrune } from './shops/skin-care.ts';

/** Codes begin the SKUs. */
const goodsOf: Partial<Record<ShopTitle, [code: string, goods: ShopGoods]>> = {
  Elstoven: ['ELS', elstoven],
  Hestimor: ['HES', hestimor],
  Kestrune: ['KES', kestrune],
  Quelmar: ['QUE', quelmar],
  Salvinth: ['SAL', salvinth],
  Vospery: ['VOS', vospery],
  Yarrowin: ['YAR', yarrowin],
  Zorvik: ['ZOR', zorvik],
};

const catalogues = new Map<ShopTitle, Catalogue>();

/** The shop's goods, expanded once, on first use. */
export function catalogueOf(title: ShopTitle): Catalogue {
  let catalogue = catalogues.get(title);
  if (!catalogue) {
    const [code, goods] = goodsOf[title] ?? goodsOf.Yarrowin!;
    catalogue = expand(code, goods);
    catalogues.set(title, catalogue);
  }
  return catalogue;
}
