/*
 * Checks which sections each of several shops gets from a full and from a bare record, and in what
 * order. Every section is flattened to one string, so a case reads like the page from top to
 * bottom.
 */
import { ProductRecord } from '../../../../core/records/records';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { detailSections } from './detail-sections';

/**
 * The width of 0 matters: Salvinth prints it as "0 cm", while Yarrowin passes over it and takes
 * the print size A5. The nameless step between Test and Talk must vanish.
 */
const full: ProductRecord = {
  id: 1,
  description: { instruction_title: 'Use', instruction_description: 'Stir', bullet_points: 'Fresh' },
  additional_info: { how_to_store: 'Cool' },
  shipping: { product_width: 0, product_height: 4, product_weight: '2', diameter: 7 },
  print_size: 'A5',
  selection_process: [{ name: 'Test' }, {}, { name: 'Talk' }],
};
/**
 * A title without its description yields no instruction, and a diameter of '0' as text counts as
 * not set.
 */
const bare: ProductRecord = { id: 1, description: { instruction_title: 'Use' }, shipping: { diameter: '0' } };

it.each<[ShopTitle, ProductRecord, string[]]>([
  ['Quelmar', full, ['Use|Stir', 'Fresh']],
  ['Gorvella', full, ['Use|Stir', 'How To Store|Cool', 'Fresh']],
  ['Gorvella', bare, []],
  ['Tovrin', full, ['Use', 'Selection Process:|Test|Talk']],
  ['Vospery', full, ['Use', 'OFFERS|One, Two', 'Features|Fresh']],
  ['Yarrowin', full, ['Use', 'PRODUCT DIMENSIONS|Print Size: A5|Product Size: 4|Product Weight: 2']],
  ['Ostrevy', bare, ['PRODUCT DIMENSIONS|Width: |Height: |Length: |Weight: ']],
  [
    'Salvinth',
    full,
    [
      'Use',
      'PRODUCT DIMENSIONS|Width: 0 cm|Height: 4 cm|Length: |Weight: 2 grams|Diameter: 7 cm',
      'Product Features|Fresh',
    ],
  ],
  ['Dristafel', full, []],
])('the sections of %s (case %#)', (shop, record, expected) => {
  // Pictures, the address for size help and the joined flag are left out of the string, so these
  // cases don't cover them.
  const texts = detailSections(shop, { record, offers: ['One', 'Two'] }).map(({ heading, lines, markup, facts }) =>
    [heading, lines, markup, facts?.map((fact) => fact.join(''))].flat().filter(Boolean).join('|'),
  );
  expect(texts).toEqual(expected);
});
