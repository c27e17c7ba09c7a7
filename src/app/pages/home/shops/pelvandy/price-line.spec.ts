import { RawPrice } from '../../../../core/requests/records';
import { priceLineOf } from './price-line';

const own = { pricing: { raw: { msrp: 700, price: 650 } } };
const withOption = (raw: RawPrice) => ({ ...own, variant: { option_values: [{ pricing: { raw } }] } });

it.each([
  ['the first option', withOption({ msrp: 599, price: 499 }), { msrp: '₹599', price: '₹ 499.00' }],
  ['a broken amount and no MSRP', withOption({ msrp: null, price: '1299.5' }), { msrp: '₹', price: '₹ 1299.50' }],
  ['an option without a price', withOption({ msrp: 599, price: '' }), undefined],
  ['a product without options', own, { msrp: '₹700', price: '₹ 650.00' }],
  ['a product without prices', {}, undefined],
])('writes the price line of %s', (_, product, line) => {
  expect(priceLineOf({ id: 1, ...product })).toEqual(line);
});
