/*
 * Runs priceLineOf over a table of products and compares the raw prices that it picks, or
 * undefined.
 */
import { RawPrice } from '../../../../core/requests/records';
import { priceLineOf } from './price-line';

const own = { pricing: { raw: { msrp: 700, price: 650 } } };
/**
 * Keeps the product's own 700 and 650 beside the option, so the cases prove that the option wins
 * and that an option without a price does not fall back to the product.
 */
const withOption = (raw: RawPrice) => ({ ...own, variant: { option_values: [{ pricing: { raw } }] } });

it.each([
  ['the first option', withOption({ msrp: 599, price: 499 }), { msrp: 599, price: 499 }],
  ['an option without a price', withOption({ msrp: 599, price: '' }), undefined],
  ['a product without options', own, { msrp: 700, price: 650 }],
  ['a product without prices', {}, undefined],
])('takes the prices of %s', (_, product, line) => {
  expect(priceLineOf({ id: 1, ...product })).toEqual(line);
});
