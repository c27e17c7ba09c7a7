import { TypedKind, meantBy } from './meant-by';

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
  ['code', '123 456', '123456'],
  ['code', '௧௨௩٤٥٦', '123456'],
  ['code', '33 AABCU 9603 R1ZV', '33AABCU9603R1ZV'],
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
