/*
 * Checks which crumbs `crumbsOf` gives for a shop and its facts. Each crumb is flattened into one
 * string, so that a row of the table reads like the trail itself.
 */
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { CrumbFacts, crumbsOf } from './crumb-rows';

/**
 * The mixed case shows where a shop changes the spelling: 'RED oil' becomes 'Red Oil' at Vindrakol
 * and stays as it is at Harrowind.
 */
const record = { id: 1, name: 'RED oil', brand: { name: 'acme' }, categories: [{ categories: 'FACE care' }] };
const full = { product: record, detail: record };
const bare = { product: { id: 1 }, detail: { id: 1 } };

it.each<[ShopTitle, CrumbFacts, string[]]>([
  ['Quelmar', full, ['Products → all', 'Product Details']],
  ['Vindrakol', full, ['Face Care → home → FACE care', 'Red Oil → home → all']],
  ['Kestrune', full, ['acme → home → acme', 'Product Details']],
  ['Gorvella', full, ['Products → FACE care', 'Product Details']],
  ['Harrowind', full, ['Products → all', 'RED oil']],
  ['Marvolt Cosmetics', { ...full, from: 'Products' }, ['FACE care → FACE care', 'Product Details']],
  ['Marvolt Cosmetics', { ...full, from: 'uv care' }, ['uv care → uv care', 'Product Details']],
  ['Kestrune', bare, ['Product Details']],
  ['Trelmont', bare, ['Products → all']],
  ['Elstoven', { detail: record }, ['Products → all', 'Product Details']],
])('the crumbs of %s (case %#)', (shop, facts, expected) => {
  // Empty parts drop out, so a plain crumb is its text alone, while a brand crumb over the home
  // page becomes 'acme → home → acme'.
  const ways = crumbsOf(shop, facts).map(({ text, opens, overHome }) =>
    [text, overHome && 'home', opens && (opens.category ?? opens.brand ?? 'all')].filter(Boolean).join(' → '),
  );
  expect(ways).toEqual(expected);
});
