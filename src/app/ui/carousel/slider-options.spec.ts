import { slidesInView } from './slider-options';

it.each([
  [0, 1],
  [419, 1],
  [420, 2],
  [800, 2],
  [1000, 3],
])('a window of %i pixels shows %i slides', (width, slides) => {
  expect(slidesInView({ 991: 3, 0: 1, 767: 2, 420: 2 }, width)).toBe(slides);
});
