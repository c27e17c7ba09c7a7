import { SliderOption } from '../../ui/carousel/slider-options';

/** The strips of featured products and of reviews. */
export const customOptions: SliderOption = {
  items: { 0: 1, 400: 2, 740: 3, 940: 4 },
  gap: 16,
  speed: 300,
  loop: false,
};
