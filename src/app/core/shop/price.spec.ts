/*
 * Checks the way from a raw price record to the text on a card, and when a list price is struck
 * through.
 */
import { TestBed } from '@angular/core/testing';
import { openShop } from '../testing/shop-under-test';
import { RawPrice } from '../records/records';
import { PricePipe, rangeOrPrice, struckPrice } from './price';

// Prices of 0 drop out before the range is judged: "0 - 1,250" leaves only 1250, which is one
// price and no range.
it.each<[string, RawPrice | undefined, string]>([
  ['one price', { price: 12 }, '₹12'],
  ['a range', { price: 10, price_range: '10 - 14', price_range_from: 10, price_range_to: 14 }, '₹10 - 14'],
  ['a range whose ends are equal', { price: 449, price_range: '449 - 449.00' }, '₹449'],
  [
    'equal options without a price of the product itself',
    { price: 0, price_range_from: 449, price_range_to: 449 },
    '₹449',
  ],
  ['one option on enquiry', { price: 0, price_range: '0 - 1,250' }, '₹1250'],
  ['a price of 0', { price: 0 }, 'Enquiry'],
  ['a price of 0 as text', { price: '0.00', price_range: '0 - 0' }, 'Enquiry'],
  ['no price', { price: '', price_range: '' }, 'Enquiry'],
  ['no prices at all', undefined, 'Enquiry'],
])('a card tells %s', (_, raw, text) => {
  // The shop has to be open before the pipe is made, because the pipe reads the currency once, on
  // creation.
  openShop('Kestrune');
  const pipe = TestBed.runInInjectionContext(() => new PricePipe());
  expect(pipe.transform(rangeOrPrice(raw))).toBe(text);
});

it('strikes only a list price that the price undercuts', () => {
  const struck = [
    [499, '599.00'],
    [499, '499.00'],
    [499, 399],
    [499, undefined],
    [0, 599],
  ] as const;
  // Only 599 above 499 is struck; equal, lower and missing list prices, and a price of 0, give
  // undefined.
  expect(struck.map(([price, listPrice]) => struckPrice(price, listPrice))).toEqual(['599.00', ...Array(4)]);
});
