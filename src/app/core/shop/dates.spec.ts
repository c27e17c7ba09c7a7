/*
 * Checks that both stored forms show the same day, and that "39-3-2019", which is no date, stays
 * as written.
 */
import { StoredDayPipe } from './dates';

it.each([
  ['7-3-2019', '07 Mar, 2019'],
  ['2019-03-07T11:22:33.000Z', '07 Mar, 2019'],
  ['2019-03-07', '07 Mar, 2019'],
  ['7 days ago', '7 days ago'],
  ['39-3-2019', '39-3-2019'],
])('%s reads %s', (stored, shown) => expect(new StoredDayPipe().transform(stored)).toBe(shown));
