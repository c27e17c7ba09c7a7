import { Read, fields, listOf, number } from '../../core/requests/shapes';

const rangeShape = fields({ key: number, value: number }, 'key', 'value');

/** Where the shop delivers, each range from `key` to `value`. The navigation bar stores them, the checkout reads them. */
export const pincodeRangesShape = listOf(rangeShape);

/**
 * The one test for bar and checkout, so that nobody fills a cart for a pincode that is then turned away.
 * A range that was entered the wrong way round still names its two ends.
 */
export function inRanges(code: number, ranges: readonly Read<typeof rangeShape>[]): boolean {
  return ranges.some(({ key, value }) => code === key || code === value || (key < code && code < value));
}
