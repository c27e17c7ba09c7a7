import { chosenVariant } from '../../../cart/variants/variant-choice';
import { OptionRecord, ProductRecord } from '../../../core/records/records';

/** The colours whose pictures a card shows. While none is marked, one without a picture keeps the frame. */
export function picturedColours(product: ProductRecord): readonly OptionRecord[] {
  const { marked } = chosenVariant(product);
  return marked.length ? marked : [{}];
}
