import { Read, fields, number, text } from '../../../../core/records/shapes';

export const reviewShape = fields({
  status: text,
  rating: number,
  posted_by: text,
  reviewed_date: text,
  title: text,
  comments: text,
});

export type ProductReviewRecord = Read<typeof reviewShape>;

export interface ReviewBar {
  readonly stars: number;
  readonly label: string;
  readonly count: number;
  /** Percent of all reviews, the unapproved ones included. */
  readonly width: number;
}

export interface ReviewSummary {
  readonly review_list: readonly ProductReviewRecord[];
  /** From five stars down to one. */
  readonly bars: readonly ReviewBar[];
  /** The average, to one decimal. */
  readonly product_rating: number;
}

const labels = ['Excellent', 'Good', 'Average', 'Poor', 'Terrible'];

/** Only approved reviews are listed, and of them only those with one to five stars are counted. */
export function summaryOf(reviews: readonly ProductReviewRecord[]): ReviewSummary {
  const review_list = reviews.filter(({ status }) => status === 'Approved');
  const total_rating = reviews.length;
  const bars = labels.map((label, position) => {
    const stars = 5 - position;
    const count = review_list.filter(({ rating }) => rating === stars).length;
    return { stars, label, count, width: count && (100 * count) / total_rating };
  });
  const number_of_reviews = bars.reduce((sum, { count }) => sum + count, 0);
  const allStars = bars.reduce((sum, { stars, count }) => sum + stars * count, 0);
  const product_rating = number_of_reviews && Number((allStars / number_of_reviews).toFixed(1));
  return { review_list, bars, product_rating };
}
