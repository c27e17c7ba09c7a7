import { ShopTitle } from '../../core/shop/shop-settings';

/** What the shared blocks of the cart show in one shop. */
export interface CartLayout {
  /** "typed": the quantity is a field. "pictures": plus and minus open the line's pictures. */
  readonly quantity?: 'typed' | 'pictures';
  /** Names stand on one line and are cut beyond so many characters. */
  readonly cutNames?: { readonly wide?: number; readonly narrow?: number };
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

const ownDesign: CartLayout = { cutNames: { wide: 46, narrow: 26 }, bareWithoutPicture: true, tightTotal: true };

const layouts: Partial<Record<ShopTitle, CartLayout>> = {
  Belquist: {},
  Dristafel: { quantity: 'typed', cutNames: { wide: 46, narrow: 26 }, stacked: 'proceed' },
  Dunmerrow: { quantity: 'typed', cutNames: { narrow: 22 } },
  Elstoven: { quantity: 'typed' },
  Harrowind: { quantity: 'typed' },
  Kestrune: {},
  Ostrevy: { continuesToList: true, stacked: 'continue' },
  Pelvandy: ownDesign,
  Pomberlin: {},
  Salvinth: { ...ownDesign, quantity: 'typed', unitPrices: true, stacked: 'continue' },
  SorrelbyStore: { stacked: 'proceed' },
  Trelmont: {},
  Umbrel: { quantity: 'typed', cutNames: { narrow: 26 } },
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
