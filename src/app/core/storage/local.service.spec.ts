import { storedList, storedRecord } from './local.service';

it('counts text that cannot be read as absent', () => {
  expect([null, '', '{"a":', 'undefined', 'null'].map((text) => storedRecord(text))).toEqual(Array(5).fill(undefined));
  expect(storedList('{"a":1}')).toBeUndefined();
  expect(storedList('[1]')).toEqual([1]);
});
