import { ShopTitle } from '../../core/shop/shop-settings';

/** How a shop's banner differs from the usual one: all slides of the gallery, and arrows on a rose backing. */
export interface BannerLayout {
  /**
   * "split": the gallery marks slides for wide and for narrow windows, the rest is left out.
   * "desktop": only those for wide windows. "own": the shop's settings name the pictures.
   */
  slides?: 'split' | 'desktop' | 'own';
  /** Colour behind the arrows; `false`: none. */
  arrows?: string | false;
  arrowsWhenNarrow?: false;
  /** A number stands whatever the number of slides. */
  dots?: true | number;
  /** What a press on a slide opens: its category, that or everything, or always everything. */
  press?: 'category' | 'categoryOrAll' | 'all';
  /** Each slide's alternative text stands on it as a heading. */
  headed?: true;
  /** The pictures fill the frame, whatever they lose at the edges. */
  fills?: true;
  /** The slides keep the usual pace, whatever the gallery says. */
  usualPace?: true;
  /** The windows that get the pictures for narrow ones: usually those up to 600 pixels. */
  narrowWindows?: string;
}

const grey = '#d4d7db';
const food: BannerLayout = { arrows: '#fff', usualPace: true };

export const bannerLayouts: Partial<Record<ShopTitle, BannerLayout>> = {
  Moribel: food,
  Gremtoll: food,
  Belquist: food,
  Gorvella: { ...food, headed: true },
  Quirrel: { ...food, arrows: '#f7b267' },
  Ostrevy: { arrows: '#fff' },
  Trelmont: { arrows: '#cfb77b' },
  Vospery: { slides: 'desktop', arrows: '#0497a6' },
  Yarrowin: { press: 'category' },
  Yestrum: { arrows: false, dots: 9, press: 'categoryOrAll' },
  Salvinth: { slides: 'split', arrows: false, dots: true },
  Wendalis: { slides: 'split', arrows: false, dots: 4 },
  SorrelbyStore: { slides: 'split', arrows: false },
  'Marvolt Cosmetics': { slides: 'split', arrowsWhenNarrow: false },
  Pelvandy: { slides: 'split', arrows: false },
  Dunmerrow: { arrows: grey },
  Dristafel: { arrows: grey },
  Harrowind: { slides: 'own', arrows: false, dots: 4 },
  Umbrel: { arrows: false, dots: 4 },
  Hestimor: { slides: 'own', arrows: '#fff', press: 'all', fills: true, narrowWindows: '(orientation: portrait)' },
  Tovrin: { slides: 'own', arrows: grey },
};
