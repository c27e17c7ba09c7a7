/*
 * Checks the capitals of titles and of the house brand.
 */
import { brandRule, titleCase } from './title-case';

it.each([
  ['PHOTO mug-and  saucer', 'Photo Mug-And  Saucer'],
  ['3D éCLAIR', '3d Éclair'],
  [undefined, ''],
])('%s reads %s', (text, shown) => expect(titleCase(text)).toBe(shown));

// In 'Vexor Mugs' no space precedes the brand, so it stays as it is.
it.each([
  ['vexor', 'VEXOR'],
  ['Mugs  Vexor', 'Mugs VEXOR'],
  ['Vexor Mugs', 'Vexor Mugs'],
])('the brand in %s reads %s', (text, shown) => expect(brandRule(text)).toBe(shown));
