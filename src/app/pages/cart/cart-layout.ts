import { ShopTitle } from '../../core/shop/shop-settings';

/** What the shared blocks of the cart show in one shop. */
export interface CartLayout {
  /** "typed": the quantity is a field. "pictures": plus and minus open the line's pictures. */
  readonly quantity?: 'typed' | 'pictures';
  /** The list price and the price of one piece stand under the name. */
  readonly unitPrices?: true;
  /** On wide screens a line without a picture gets no placeholder. */
  readonly bareWithoutPicture?: true;
  /** No blank stands between the currency mark and the total. */
  readonly tightTotal?: true;
  /** "CONTINUE SHOPPING" is a link to the simple product list. */
  readonly continuesToList?: true;
  /** The buttons stand one above the other, this one on top. */
  readonly stacked?: 'continue' | 'proceed';
}

const ownDesign: CartLayout = { bareWithoutPicture: true, tightTotal: true };

const layouts: Partial<Record<ShopTitle, CartLayout>> = {
  Belquist: {},
  Dristafel: { quantity: 'typed', stacked: 'proceed' },
  Dunmerrow: { quantity: 'typed' },
  Elstoven: { quantity: 'typed' },
  Harrowind: { quantity: 'typed' },
  Kestrune: {},
  Ostrevy: { continuesToList: true, stacked: 'continue' },
  Pelvandy: ownDesign,
  Pomberlin: {},
  Salvinth: { ...ownDesign, quantity: 'typed', unitPrices: true, stacked: 'continue' },
  SorrelbyStore: { stacked: 'proceed' },
  Trelmont: {},
  Umbrel: { quantity: 'typed' },
  Vindrakol: { stacked: 'proceed' },
  Vospery: { stacked: 'proceed' },
  Wendalis: { ...ownDesign, stacked: 'proceed' },
  Yarrowin: { quantity: 'pictures' },
  Yestrum: {},
  Zorvik: {},
};

export function cartLayoutOf(title: ShopTitle): CartLayout {
  return layouts[title] ?? { continuesToList: true };
}
