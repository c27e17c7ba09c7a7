const units = [
  ['kg', '/KG'],
  ['bott', '/Bottle'],
  ['pack', '/Packet'],
  ['box', '/Box'],
  ['ml', '/ML'],
  ['jar', '/Jar'],
];

/** What a price is for. The catalogue says so only in the SKU; the first match counts. */
export function salesUnit(sku = ''): string {
  return units.find(([fragment]) => sku.toLowerCase().includes(fragment))?.[1] ?? '';
}
