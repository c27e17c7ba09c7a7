import { text } from '../../core/records/shapes';
import { meantBy } from '../../core/typing/meant-by';

/**
 * A record whose PIN code, if it was saved as "600 017", is its six digits. The text of an address that was typed ends in
 * it, and follows: forms recognise such a text by its parts.
 */
export function withPlainPostcode<T extends object>(record: T, zipcode: keyof T, location: keyof T): T {
  const [written, whole = ''] = [text(record[zipcode]), text(record[location])];
  const plain = meantBy.postcode(written ?? '');
  if (!written || plain === record[zipcode]) return record;
  const at = whole.lastIndexOf(written);
  const named = at < 0 ? {} : { [location]: whole.slice(0, at) + plain + whole.slice(at + written.length) };
  return { ...record, [zipcode]: plain, ...named };
}
