import { ProductRecord } from '../../../core/records/records';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { hasTrait } from '../../../core/shop/traits';

/** Shops whose listings show single variants too. */
const listVariations: ShopTitle[] = [
  'Quelmar',
  'Umbrel',
  'Elstoven',
  'Pelvandy',
  'Trelmont',
  'Salvinth',
  'SorrelbyStore',
  'Vindrakol',
  'Dristafel',
  'Harrowind',
  'Dunmerrow',
  'Hestimor',
  'Kestrune',
  'Yarrowin',
  'Vospery',
];

/** The products of a reply that the listing shows. */
export function listedProducts(products: readonly ProductRecord[], title: ShopTitle): readonly ProductRecord[] {
  return listVariations.includes(title) ? products : products.filter(({ type }) => type !== 'Variation');
}

/** Those whose pictures load before all others: the row at the top. Member directories show companies there. */
export function firstRow(products: readonly ProductRecord[], title: ShopTitle): readonly ProductRecord[] {
  return hasTrait(title, 'memberDirectory') ? [] : listedProducts(products, title).slice(0, innerWidth < 700 ? 2 : 4);
}
