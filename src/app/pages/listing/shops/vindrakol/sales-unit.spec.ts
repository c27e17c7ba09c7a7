/*
 * Checks which unit salesUnit reads from a SKU.
 */
import { salesUnit } from './sales-unit';

// The first three SKUs each contain two fragments and pin down their order: kg before box, pack
// before ml, bott before ml.
it.each([
  ['BOX-5KG', '/KG'],
  ['oil-500ml-pack', '/Packet'],
  ['Ghee-Bottle-200ML', '/Bottle'],
  ['VIN-7', ''],
  [undefined, ''],
])('the SKU %s is sold by "%s"', (sku, unit) => {
  expect(salesUnit(sku)).toBe(unit);
});
