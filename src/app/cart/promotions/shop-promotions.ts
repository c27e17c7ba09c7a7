import { ShopTitle } from '../../core/shop/shop-settings';
import { Change } from '../quantity-change';
import { Promotion } from './promotions';

const always: readonly Change[] = ['add', 'up', 'down', 'typed'];

/**
 * The promotions that the checkout deducts in these shops. Every change of a line ends its promotion and asks for a new
 * one, on whatever page: a page's own row only says what else the request contains. Vospery's is missing here because
 * it comes with the catalogue. Kestrune and Wendalis have promotions in the rows of single pages alone; the checkout
 * deducts none of them.
 */
export const shopPromotions: Partial<Record<ShopTitle, Promotion>> = {
  Salvinth: { service: 'QUANTITY_PROMOTION' },
  Pelvandy: { service: 'QUANTITY_PROMOTION' },
  Dunmerrow: { service: 'STRUCTURED_PROMOTION', customer: always, weight: always },
  Harrowind: { service: 'STRUCTURED_PROMOTION', customer: always },
  Yarrowin: { service: 'STRUCTURED_PROMOTION', customer: always, perPiece: true },
};

/**
 * The shops that price by the customer's type too, and what a guest counts as where the service wants to hear it. Their
 * whole cart is priced at once when the customer changes.
 */
export const pricedByType: Partial<Record<ShopTitle, { readonly guest?: string }>> = {
  Harrowind: {},
  Yarrowin: { guest: 'individual customer' },
};
