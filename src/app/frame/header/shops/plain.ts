/*
 * Uses the four-entry header with 'PRODUCTS' as its only setting.
 */
import { barsOf } from '../bars/bars.component';
import { fourEntries } from '../bars/four-entries';

export const blocks = barsOf(fourEntries('PRODUCTS'));
