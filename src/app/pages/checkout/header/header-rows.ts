/*
 * Holds the shops whose checkout header differs from the default, keyed by shop title.
 * CheckoutHeaderComponent uses an empty row for a title that is missing here, so a shop needs an
 * entry only for its deviations.
 */
import { PictureName } from '../../../core/shop/named-pictures';
import { ShopTitle } from '../../../core/shop/shop-settings';

export interface CheckoutHeaderRow {
  /** The look of the bar; plain white without it. */
  readonly bar?: 'tinted' | 'ruled';
  /** Replaces the logo of the shop's gallery. */
  readonly picture?: PictureName;
  /** In pixels. */
  readonly logoHeight?: number;
  readonly logoWidth?: number;
  /**
   * Can only be true or left out; leaving it out shows the banner.
   */
  readonly withoutBanner?: true;
}

export const headerRows: Partial<Record<ShopTitle, CheckoutHeaderRow>> = {
  Dristafel: { bar: 'tinted' },
  Vospery: { bar: 'tinted', logoHeight: 56 },
  Dunmerrow: { bar: 'ruled' },
  Harrowind: { bar: 'ruled', logoHeight: 56 },
  Salvinth: { picture: 'assets/images/salvinth/Salvinth-Logo-reverse.png', withoutBanner: true },
  Hestimor: { picture: 'assets/images/hestimor/header-logo.png' },
  Gorvella: { logoHeight: 70 },
  SorrelbyStore: { logoWidth: 150 },
  Pelvandy: { withoutBanner: true },
  Yarrowin: { withoutBanner: true },
  Vindrakol: { withoutBanner: true },
};
