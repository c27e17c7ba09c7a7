/*
 * Layouts for strips of slides, as constant data. `satisfies` checks each entry against
 * `SliderOption`, while `as const` keeps its literal values as types, so a mistyped option fails
 * to compile.
 */
import { SlidesInView } from './carousel.component';

export interface SliderOption {
  items: SlidesInView;
  /** Pixels between two slides. */
  gap: number;
  /** Milliseconds between two moves. */
  autoplay?: number;
  /**
   * The type admits `false` alone, so an entry either switches looping off or leaves it out;
   * `dots` likewise can only be switched on.
   */
  loop?: false;
  arrows?: false;
  dots?: true;
}

/** How the strips of the home and product pages are laid out. */
export const SliderOptions = {
  HomePageBannerSlider: { items: 1, gap: 0, autoplay: 5000, dots: true },
  ProductSliderConfig: { items: { 0: 1, 420: 2, 767: 2, 991: 3 }, gap: 35 },
  ProductSliderConfig1: { items: { 0: 1, 420: 2, 767: 2, 991: 4 }, gap: 35 },
  ProductSliderConfig2: { items: { 0: 2, 420: 2, 767: 3, 991: 4 }, gap: 35 },
  ProductSliderConfig3: { items: 1, gap: 35 },
  ProductSliderConfig4: { items: 2, gap: 20 },
  ProductSliderConfig5: { items: 4, gap: 5 },
  ProductSliderConfig6: { items: 2, gap: 5 },
  ProductSliderConfig7: { items: 4, gap: 35 },
  ProductSliderConfig8: { items: 3, gap: 20 },
  ProductDetailsMainSliderConfig: { items: 1, gap: 0 },
  ProductDetailsThumbConfig: { items: 3, gap: 10, loop: false, arrows: false },
} as const satisfies Record<string, SliderOption>;
