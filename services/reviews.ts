/*
 * Answers the calls that load, add and edit product reviews. The starting reviews are made up from
 * a fixed set of texts and the rating figures of each product, and are held through `shop.keep`.
 * Adding and editing change that list directly, so they count on `allOf` handing out the same list
 * that loading reads.
 */
import type { ProductRecord } from '../src/app/core/records/records.ts';
import { action, done, list, refused, type Answers, type Call } from './answer.ts';
import { listed } from './products.ts';
import { matches, numberAt, same, type Data } from './records.ts';
import { nextId, type Shop } from './shops.ts';

const words = [
  ['Meena S', 'Just as pictured', 'It came well packed and a day early.'],
  ['Arjun V', 'Good value', 'I have ordered it three times now and it is the same every time.'],
  ['Farida K', 'Happy with it', 'My parents liked it so much that I had to order one more.'],
  ['Joseph P', 'Does the job', 'Nothing fancy, and that is what I wanted.'],
  ['Divya R', 'Better than expected', 'The colours are warmer than on the screen.'],
  ['Sanjay M', 'Would buy again', 'A question by phone was answered at once.'],
] as const;

/** Some written reviews of a product, with ratings around its average. */
function reviewsOf(product: ProductRecord): Data[] {
  // Without an average this is 0, and the ratings below are then raised to at least 1. An average
  // of 4.4 gives 4, 5, 4, 3, 4, 4; with 5 the second would be 6 and is held at 5.
  const average = numberAt(product, 'reviews.average');
  // A product with 50 reviews gets six, one for each text, and a product without a total gets
  // none.
  const count = Math.min(words.length, numberAt(product, 'reviews.total_reviews'));
  return Array.from({ length: count }, (_, index) => {
    // Starts at a different text for neighbouring products: id 8 begins with the third, as 8 % 6 =
    // 2. With at most six reviews, no text comes twice for one product.
    const [posted_by, title, comments] = words[(product.id + index) % words.length];
    return {
      id: nextId(),
      product_id: product.id,
      parent_id: product.id,
      product_name: product.name,
      customer_id: '',
      order_number: '',
      // the sixth still waits for the shop's approval
      status: index === 5 ? 'unapproved' : 'Approved',
      rating: Math.max(1, Math.min(5, Math.round(average) + [0, 1, 0, -1, 0, 0][index])),
      posted_by,
      title,
      comments,
      // the storefront writes the day, a shop's own tool the moment
      reviewed_date:
        index === 2
          ? new Date(Date.UTC(2025, product.id % 9, 11, 11, 22, 33)).toISOString()
          : `${3 + index * 4}-${1 + ((product.id + index) % 9)}-2025`,
    };
  });
}

/**
 * Built from the listed products, so variants start without reviews.
 */
const allOf = (shop: Shop) => shop.keep('reviews', () => listed(shop).flatMap(reviewsOf));

function load(call: Call) {
  // without a product the home page asks for testimonials, which come as a list inside the list
  if (!Object.keys(call.find).length) {
    return done([words.map(([user, Description, comment]) => ({ user, Description, comment }))]);
  }
  return list(
    call,
    allOf(call.shop).filter((review) => matches(review, call.find)),
  );
}

function add(call: Call) {
  const fields = action(call, 'add_review');
  const rating = numberAt(fields, 'rating');
  // A missing or unreadable rating counts as 0 and is refused here too.
  if (rating < 1 || rating > 5) return refused('Please give one to five stars.');
  // The new id comes after the fields, so an id sent along cannot replace it.
  const review = { ...fields, id: nextId() };
  allOf(call.shop).push(review);
  return done([{ id: review.id }], 'Thank you for your review.');
}

function edit(call: Call) {
  const review = allOf(call.shop).find((one) => same(one['id'], call.find['id']));
  const fields = action(call, 'add_review');
  // An empty customer id equals nothing in `same`, so the made-up reviews, which have none, cannot
  // be edited. Someone else's review gets the same answer as a missing one.
  if (!review || !same(review['customer_id'], fields['customer_id'])) return refused('This review does not exist.');
  // Puts the old id back over whatever id the fields bring.
  Object.assign(review, fields, { id: review['id'] });
  return done([{ id: review['id'] }], 'Thank you for your review.');
}

export const reviewAnswers = {
  GETALLREVIEW: load,
  ADDREVIEW: add,
  EDITREVIEW: edit,
} satisfies Answers;
