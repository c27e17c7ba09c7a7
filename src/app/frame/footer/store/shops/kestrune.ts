/*
 * Gives the strip, the shopping columns with goods opened by category name, and the icons.
 */
import { iconsPoweredBy, shopping, strip } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => [
  strip(footer),
  shopping(footer, ({ name }) => footer.navigateToCategory(name)),
  iconsPoweredBy(footer),
];
