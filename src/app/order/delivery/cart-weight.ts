/*
 * Adds up the weight of a priced cart as the weight of one piece times its quantity for each line;
 * the shop's title decides which product field supplies the piece weight and in which unit.
 */
import { CartItem } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { PricedCart, amountOf, sumOver } from '../totals/priced-cart';

const byWeightToConsider: readonly ShopTitle[] = [
  'Salvinth',
  'Yarrowin',
  'Dristafel',
  'Dunmerrow',
  'Harrowind',
  'Hestimor',
  'Pelvandy',
  'Wendalis',
  'Marvolt Cosmetics',
  'Yestrum',
];

/** In grams; Vindrakol's courier counts in kilograms. */
export function getTotalproductsWeight({ shop, lines }: PricedCart): number {
  return sumOver(lines, (line) => pieceWeight(shop, line) * amountOf(line.quantity));
}

function pieceWeight(shop: ShopTitle, { product }: CartItem): number {
  // String() turns a missing card_weight into text, so replace cannot throw; "250gm" reaches
  // amountOf as "250".
  if (shop === 'Elstoven') return amountOf(String(product?.card_weight).replace('gm', ''));
  const { weight, weight_to_consider } = product?.shipping ?? {};
  if (shop === 'Vindrakol') return amountOf(weight_to_consider) / 1000;
  return amountOf(byWeightToConsider.includes(shop) ? weight_to_consider : weight);
}
