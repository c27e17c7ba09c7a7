/*
 * Feeds typed texts to the rules of `meantBy` and compares the results to the letter. The first
 * table names a rule, a text and its meaning in each row. The second replaces the clock, because a
 * mobile number that begins with 07 is read by the time zone.
 */
import { TypedKind, meantBy } from './meant-by';

// No mobile row begins with 07 once its signs are gone, so these results are the same in every
// time zone. Some rows come back unchanged because they just miss a rule: "0987654321" has nine
// digits after its 0 where ten are needed, and "1,0000" has four after its comma.
it.each<[TypedKind, string, string]>([
  ['mobile', '98765 43210', '9876543210'],
  ['mobile', ' 98765-43210 ', '9876543210'],
  ['mobile', '09876543210', '9876543210'],
  ['mobile', '+919876543210', '9876543210'],
  ['mobile', '(+91) 98765 43210', '9876543210'],
  ['mobile', '+91 (0) 98765.43210', '9876543210'],
  ['mobile', '0091 98765 43210', '9876543210'],
  ['mobile', '\u202a+91\u00a098765\u201143210\u202c', '9876543210'],
  ['mobile', '९८७६५ ४३२१०', '9876543210'],
  ['mobile', '9198765432', '9198765432'],
  ['mobile', '0987654321', '0987654321'],
  ['mobile', '98765432101', '98765432101'],
  ['mobile', '044 2345 6789', '04423456789'],
  ['mobile', '+44 20 7946 0958', '+442079460958'],
  ['mobile', 'first.last-name@example.com ', 'first.last-name@example.com'],
  ['mobile', 'first.last', 'first.last'],
  ['email', 'customer@example.com\u200b ', 'customer@example.com'],
  ['oneTimeCode', ' 123 456', '123456'],
  ['oneTimeCode', '123\u2013456', '123456'],
  ['oneTimeCode', '௧௨௩-٤٥٦', '123456'],
  ['code', 'NEW-YEAR 25', 'NEW-YEAR25'],
  ['code', '33 AABCU 9603 R1ZV', '33AABCU9603R1ZV'],
  ['number', ' 1,00,000.5 ', '100000.5'],
  ['number', '١٬٠٠٠', '1000'],
  ['number', '1,5', '1,5'],
  ['number', '0,500', '0,500'],
  ['number', '1,0000', '1,0000'],
  ['postcode', '600 017 ', '600017'],
  ['postcode', '६०० ०१७', '600017'],
  ['postcode', '600-017.', '600017'],
  ['postcode', '600 01', '600 01'],
  ['postcode', 'SW1A 1AA ', 'SW1A 1AA'],
  ['text', '\u200eAsha\u00a0Rao ', 'Asha Rao'],
  ['text', 'क्\u200dष १२', 'क्\u200dष 12'],
])('%s: "%s" means "%s"', (kind, typed, meant) => {
  expect(meantBy[kind](typed)).toBe(meant);
});

it.each([
  ['India', -330, '7911123456'],
  ['Britain', 0, '07911123456'],
])('in %s, "07911 123456" is a number of that country', (_country, offset, meant) => {
  // Set on the prototype, so that the `new Date()` inside the rule has it too. With -330 the 0 is
  // cut off; with 0 the number returns before that step.
  const clock = vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  // Runs even if the expectation fails, so that no later test gets this offset.
  onTestFinished(() => clock.mockRestore());
  expect(meantBy.mobile('07911 123456')).toBe(meant);
});
