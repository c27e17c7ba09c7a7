import { meantBy, withPlainDigits } from '../typing/meant-by';

/** What addresses have as their country: typed ones have none, and some have its code or number. */
const namesIndia = /^[^\p{L}]*(in|ind|bharat|भारत|.*\bindia\b.*)?[^\p{L}]*$/iu;

export function isInIndia(country: string): boolean {
  return namesIndia.test(country);
}

/**
 * The postcode as couriers take it: in India the six digits of a PIN code, however they were written, and in other
 * countries what is written. Nothing when it is missing, or no PIN code.
 */
export function postcodeOf({ zipcode = '', country = '' }: { zipcode?: string; country?: string }): string | undefined {
  const postcode = meantBy.postcode(zipcode);
  return /^[1-9]\d{5}$/.test(postcode) || !isInIndia(country) ? postcode || undefined : undefined;
}

/**
 * A text with its PIN codes as services know them: the post writes "Chennai 600 017". With more words behind it, as in
 * "204 500 Main Road", it is a house and its street. But no street begins with a 0, as the second half of most cities' PIN
 * codes does.
 */
export function withPlainPostcodes(text: string): string {
  return withPlainDigits(text).replace(/(?<!\d\s?)([1-9]\d\d)\s(0\d\d\b(?!\s?\d)|\d{3}(?=\s*([,.;)]|$)))/g, '$1$2');
}
