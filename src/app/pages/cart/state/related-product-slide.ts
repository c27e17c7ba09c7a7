import { CardProduct, prepare } from '../../../cart/card-choice';
import { ProductRecord } from '../../../core/requests/records';

/** A related product with what its cards show of it. */
export interface RelatedProductSlide extends CardProduct {
  readonly img: string;
  /** The name of its first parent category. */
  readonly backtype: string;
  /** Its description, without markup. */
  readonly backpara: string;
}

const fewestSlides = 4;

/** One to three products are repeated, so that they fill the strip. A record without `variant` is not offered. */
export function slidesOf(records: readonly ProductRecord[]): RelatedProductSlide[] {
  const slides = records.filter(({ variant }) => variant).map(slideOf);
  const length = slides.length && Math.max(slides.length, fewestSlides);
  return Array.from({ length }, (_, place) => slides[place % slides.length]);
}

function slideOf(record: ProductRecord): RelatedProductSlide {
  const description = new DOMParser().parseFromString(record.description?.['description'] ?? '', 'text/html');
  return prepare({
    ...record,
    // this service names the kind of product in `type`
    product_type: typeof record.type === 'string' ? record.type : undefined,
    img: record.assets?.[0]?.image_source ?? '',
    backtype: record.parentcategories?.[0]?.name ?? '',
    backpara: description.body.textContent ?? '',
  });
}
