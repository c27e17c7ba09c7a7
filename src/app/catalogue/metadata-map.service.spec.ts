/*
 * Checks `findData` on the readings that are no plain look-up: zeros, nulls, gaps and kinds that
 * ignore the path.
 */
import { MetaDataMapService } from './metadata-map.service';

// "Enquiry" needs a zero at the last name of the path, and '0.00' counts because `Number` makes it
// 0. With `pricing: 0` the zero comes a step earlier and gives undefined.
it.each<[string, unknown, string, string, unknown]>([
  ['a text', { name: 'Mug' }, 'object', 'name', 'Mug'],
  ['a price', { pricing: { raw: { price: 5 } } }, 'object', 'pricing.raw.price', 5],
  ['no price', { pricing: { raw: { price: 0 } } }, 'object', 'pricing.raw.price', 'Enquiry'],
  ['no price as text', { pricing: { raw: { price: '0.00' } } }, 'object', 'pricing.raw.price', 'Enquiry'],
  ['a price that is null', { pricing: { raw: { price: null } } }, 'object', 'pricing.raw.price', null],
  ['a missing record', {}, 'object', 'pricing.raw.price', undefined],
  ['a zero on the way', { pricing: 0 }, 'object', 'pricing.raw.price', undefined],
  ['an empty list', { categorynames: [] }, 'array', 'categorynames', []],
  ['another kind', { name: 'Mug' }, 'record', 'name', { name: 'Mug' }],
  ['no path', { name: 'Mug' }, 'object', '', undefined],
])('reads %s', (_, record, type, path, value) => {
  expect(new MetaDataMapService().findData(record, { type, path })).toEqual(value);
});
