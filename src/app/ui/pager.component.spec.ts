/*
 * Checks the row of page numbers as text, `…` for null; at 4 of 30 the one page between 1 and 3 is
 * named, not skipped.
 */
import { pagesToOffer } from './pager.component';

describe('pagesToOffer', () => {
  it.each([
    [1, 1, '1'],
    [1, 5, '1 2 3 4 5'],
    [4, 7, '1 2 3 4 5 6 7'],
    [1, 30, '1 2 3 4 5 … 30'],
    [4, 30, '1 2 3 4 5 … 30'],
    [5, 30, '1 … 4 5 6 … 30'],
    [27, 30, '1 … 26 27 28 29 30'],
    [30, 30, '1 … 26 27 28 29 30'],
  ])('page %i of %i: %s', (current, count, expected) => {
    expect(
      pagesToOffer(current, count)
        .map((page) => page ?? '…')
        .join(' '),
    ).toBe(expected);
  });
});
