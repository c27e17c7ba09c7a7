import { fields, listOf, number } from '../../core/requests/shapes';

/** Where the shop delivers, each range from `key` to `value`. The navigation bar stores them, the checkout reads them. */
export const pincodeRangesShape = listOf(fields({ key: number, value: number }, 'key', 'value'));
