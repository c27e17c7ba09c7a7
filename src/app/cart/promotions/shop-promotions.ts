import { ShopTitle } from '../../core/shop/shop-settings';
import { Change } from '../quantities/quantity-change';
import { Promotion } from './promotions';

const always: readonly Change[] = ['add', 'up', 'down', 'typed'];

/**
 * What the checkout takes off a line in these shops. Every change of a line ends it, so every change asks for it again,
 * whichever page it comes from: a page's own row only says what else it tells the service. Vospery's promotion is missing
 * here because it stands in the catalogue.
 */
export const shopPromotions: Partial<Record<ShopTitle, Promotion>> = {
  Salvinth: { service: 'QUANTITY_PROMOTION' },
  Pelvandy: { service: 'QUANTITY_PROMOTION' },
  Dunmerrow: { service: 'STRUCTURED_PROMOTION', customer: always, weight: always },
  Harrowind: { service: 'STRUCTURED_PROMOTION', customer: always },
  Yarrowin: { service: 'STRUCTURED_PROMOTION', customer: always, perPiece: true },
};
