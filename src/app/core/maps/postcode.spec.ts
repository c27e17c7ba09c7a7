/*
 * Pairs typed texts with what is sent: split PIN codes are joined, Indian digits become plain
 * ones, and numbers that belong to a house, a street or a longer number stay apart.
 */
import { withPlainPostcodes } from './postcode';

it.each([
  ['Chennai 600 017, Tamil Nadu', 'Chennai 600017, Tamil Nadu'],
  ['६०० ०१७', '600017'],
  ['12 345 678', '12 345 678'],
  ['204 500 Main Road, Chennai 600 017', '204 500 Main Road, Chennai 600017'],
  ['600 017 Chennai', '600017 Chennai'],
  ['Chennai 600 017 Tamil Nadu', 'Chennai 600017 Tamil Nadu'],
  ['600 017 1234', '600 017 1234'],
  // houses whose street begins with a number
  ...['245 100 Feet Road', '245 100-ft Road', '245 100th Cross'].map((street) => [street, street]),
])('"%s" goes to a service as "%s"', (typed, sent) => expect(withPlainPostcodes(typed)).toBe(sent));
