import { CardProduct, prepare } from '../../../cart/variants/card-choice';
import { filledToFour } from '../../../catalogue/filled-to-four';
import { ProductRecord } from '../../../core/records/records';

/** A related product with the fields that its cards need. */
export interface RelatedProductSlide extends CardProduct {
  readonly img: string;
}

/** A record without `variant` is not offered. */
export function slidesOf(records: readonly ProductRecord[]): RelatedProductSlide[] {
  return filledToFour(records.filter(({ variant }) => variant).map(slideOf));
}

function slideOf(record: ProductRecord): RelatedProductSlide {
  return prepare({
    ...record,
    // this service names the kind of product in `type`
    product_type: typeof record.type === 'string' ? record.type : undefined,
    img: record.assets?.[0]?.image_source ?? '',
  });
}
