/** Slides in view, from each window width on: `{ 0: 1, 420: 2, 991: 3 }`. */
export type SlidesInView = number | Readonly<Record<number, number>>;

export function slidesInView(setting: SlidesInView, width: number): number {
  if (typeof setting === 'number') return setting;
  const from = Object.keys(setting)
    .map(Number)
    .sort((a, b) => a - b);
  return setting[from.filter((start) => start <= width).at(-1) ?? from[0]] ?? 1;
}

export interface SliderOption {
  items: SlidesInView;
  /** Pixels between two slides. */
  gap: number;
  /** Milliseconds that a move takes; without it the carousel keeps its own, calmer pace. */
  speed?: number;
  /**
   * Milliseconds between two moves. The strip rests under the pointer and while something in it has the focus, and stops
   * for good at the first press, drag or key on it.
   */
  autoplay?: number;
  loop?: false;
  arrows?: false;
  dots?: true;
}

/** How the strips of the home and product pages are laid out. */
export const SliderOptions = {
  HomePageBannerSlider: { items: 1, gap: 0, speed: 300, autoplay: 5000, dots: true },
  ProductSliderConfig: { items: { 0: 1, 420: 2, 767: 2, 991: 3 }, gap: 35, speed: 300 },
  ProductSliderConfig1: { items: { 0: 1, 420: 2, 767: 2, 991: 4 }, gap: 35, speed: 300 },
  ProductSliderConfig2: { items: { 0: 2, 420: 2, 767: 3, 991: 4 }, gap: 35, speed: 300 },
  ProductSliderConfig3: { items: 1, gap: 35, speed: 300 },
  /** Not used by the app. */
  ProductSliderConfig4: { items: 2, gap: 20, speed: 300 },
  ProductSliderConfig5: { items: 4, gap: 5, speed: 300 },
  ProductSliderConfig6: { items: 2, gap: 5, speed: 300 },
  ProductSliderConfig7: { items: 4, gap: 35, speed: 300 },
  ProductSliderConfig8: { items: 3, gap: 20, speed: 300 },
  ProductDetailsMainSliderConfig: { items: 1, gap: 0, speed: 300 },
  /** Not used by the app. */
  ProductDetailsThumbConfig: { items: 3, gap: 10, loop: false, arrows: false },
} as const satisfies Record<string, SliderOption>;
