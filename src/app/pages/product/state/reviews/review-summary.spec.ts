/*
 * Runs raw replies through the shape and the summary together, so reading and counting are checked
 * as one.
 */
import { listOf } from '../../../../core/records/shapes';
import { reviewShape, summaryOf } from './review-summary';

const approved = (...ratings: unknown[]) => ratings.map((rating) => ({ status: 'Approved', rating }));
const waiting = { status: 'unapproved', rating: 5 };

// Counts and widths run from five stars down. In the second row 17 / 4 = 4.25 gives 4.3, yet
// widths divide by all five reviews. In the last, null is dropped, while 0 and 6 are listed but
// not averaged.
it.each<[string, unknown[], number, number, number[], number[]]>([
  ['none', [], 0, 0, [0, 0, 0, 0, 0], [0, 0, 0, 0, 0]],
  ['one unapproved among five', [...approved(5, 5, 4, 3), waiting], 4, 4.3, [2, 1, 1, 0, 0], [40, 20, 20, 0, 0]],
  ['only unapproved ones', [waiting, waiting], 0, 0, [0, 0, 0, 0, 0], [0, 0, 0, 0, 0]],
  ['text, stars out of range and a hole', [...approved('3', 0, 6, 1), null], 4, 2, [0, 0, 1, 0, 1], [0, 0, 25, 0, 25]],
])('reviews are counted: %s', (_, reply, listed, average, counts, widths) => {
  const { review_list, product_rating, bars } = summaryOf(listOf(reviewShape)(reply));
  expect([review_list.length, product_rating]).toEqual([listed, average]);
  expect(bars.map(({ count }) => count)).toEqual(counts);
  expect(bars.map(({ width }) => width)).toEqual(widths);
});
