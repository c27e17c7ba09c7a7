import { CartItem } from '../../../core/records/records';
import type { ServiceRequest } from '../../../core/requests/service-requests';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { hasTrait } from '../../../core/shop/traits';

export function offersRelated(title: ShopTitle): boolean {
  return title !== 'Vindrakol' && title !== 'Harrowind' && !hasTrait(title, 'packageCart');
}

/** The request for the products that are related to these lines. */
export function relatedTo(lines: readonly CartItem[]): ServiceRequest {
  const find = { category: lines.map(({ category }) => category), productid: lines.map((line) => line.product_id) };
  return { extras: { find, pagination: false } };
}

/** How many of them stand on the first screen. Below a second line they are out of sight, and two carts show none. */
export function relatedInSight(title: ShopTitle, lines: readonly CartItem[]): number {
  if (lines.length > 1 || title === 'Yarrowin' || title === 'Umbrel') return 0;
  return innerWidth < 432 ? 1 : 4;
}
