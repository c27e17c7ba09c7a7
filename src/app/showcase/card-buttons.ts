import { ShopTitle } from '../core/shop/shop-settings';

/** Texts of a button area: for products with options, and for all others. */
type Buttons = readonly [options?: string, others?: string];

interface ButtonAreas {
  /** Between name and price. */
  upper?: Buttons;
  /** Below the price. */
  lower?: Buttons;
}

const both: Buttons = ['SELECT OPTIONS', 'VIEW DETAILS'];

/** Shops whose product cards differ from the usual ones, which have both buttons twice. */
const areas: Partial<Record<ShopTitle, ButtonAreas>> = {
  Yarrowin: { lower: [undefined, 'VIEW DETAILS'] },
  Pelvandy: { lower: ['VIEW DETAILS', 'VIEW DETAILS'] },
  Kestrune: { upper: both, lower: ['SELECT OPTIONS'] },
  Elstoven: { upper: both, lower: ['SELECT OPTIONS'] },
  Palvestro: { upper: both },
  Vindrakol: { upper: ['SELECT OPTIONS'], lower: both },
  Trombey: { upper: [' SELECT OPTIONS ', ' ADD TO CART '] },
};

export function cardButtons(shop: ShopTitle, type: unknown): { upper?: string; lower?: string } {
  const { upper, lower } = areas[shop] ?? { upper: both, lower: both };
  const column = type === 'Variable' ? 0 : 1;
  return { upper: upper?.[column], lower: lower?.[column] };
}
