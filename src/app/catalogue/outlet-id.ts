import { ShopTitle } from '../core/shop/shop-settings';

/** `otherwise` is for a customer without an outlet; at Vindrakol that is always outlet 1. */
export function outletIdOf(chosen: unknown, title: ShopTitle, otherwise = 0): number {
  return Number(chosen) || (title === 'Vindrakol' ? 1 : otherwise);
}
