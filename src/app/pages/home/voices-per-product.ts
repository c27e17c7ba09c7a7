import { ProductRecord } from '../../core/records/records';
import { Testimonial } from '../../ui/testimonials/testimonials.component';

/** The same group of voices once for every product, each time with that product's stars. */
export function voicesPerProduct(
  voices: readonly Testimonial[],
  products: readonly ProductRecord[] = [],
): Testimonial[] {
  return products.flatMap(({ reviews }) => voices.map((voice) => ({ ...voice, stars: reviews?.average ?? 0 })));
}
