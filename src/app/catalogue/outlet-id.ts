import { ShopTitle } from '../core/shop/shop-settings';

/** `otherwise` stands in when the customer has no outlet; Vindrakol's first one is 1 everywhere. */
export function outletIdOf(chosen: unknown, title: ShopTitle, otherwise = 0): number {
  return Number(chosen) || (title === 'Vindrakol' ? 1 : otherwise);
}
