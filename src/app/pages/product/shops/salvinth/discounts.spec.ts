/*
 * Checks which promotions become lines of text and on which days a banner runs, with fixed data
 * and a fixed moment.
 */
import { promotionLines, runningBanners } from './discounts';

it('lists the automatic discounts value by value', () => {
  const discount_type_values = [
    { quantity: 3, fixed_value: 20, percentage_value: 5 },
    { quantity: 6, fixed_value: 50, percentage_value: 10 },
  ];
  // 'Gift' has no wording and must add no line.
  const amount_or_percentage = { discount_type: ['Amount', 'Gift', 'Percentage'], discount_type_values };
  // Just the first value is exactly true; the text 'true' must not count.
  const promotions = [true, false, 'true', undefined].map((automate_discount_values) => ({
    automate_discount_values,
    quantity_discount: { amount_or_percentage },
  }));
  // Two steps with two worded types make four lines. The extra promotion without quantity_discount
  // must pass without an error.
  expect(promotionLines([...promotions, { automate_discount_values: true }], '€')).toEqual([
    'Buy 3 and get €20 discount.',
    'Buy 3 and get 5% discount.',
    'Buy 6 and get €50 discount.',
    'Buy 6 and get 10% discount.',
  ]);
});

// The first two rows prove that both end dates count as running.
it.each([
  ['2030-01-01', '2030-01-10', true],
  ['2030-01-10', '2030-01-20', true],
  ['2030-01-01', '2030-01-09', false],
  ['2030-01-11', '2030-01-20', false],
  [undefined, undefined, false],
])('on 10 January a banner from %s to %s shows: %s', (start_date, end_date, shown) => {
  const texts = [{ start_date, end_date, eligible_banner_message: 'Sale' }];
  expect(runningBanners(texts, Date.parse('2030-01-10'))).toEqual(shown ? ['Sale'] : []);
});
