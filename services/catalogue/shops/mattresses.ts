/*
 * Describes one bedding shop as data, with two size lists that the record reads while it is being
 * built. The shop's own size list and weight suit a mattress, and smaller goods state theirs entry
 * by entry. No function is involved, so what an entry says beyond the shop's values is all in its
 * last object.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * Four bed sizes, each to be had in three colours. It is the shop's own list, so mattresses,
 * protectors and bed bases name no choices.
 */
const bedSizes: Choices = {
  name: 'Size', options: ['Single, 72 x 36 in', 'Double, 72 x 48 in', 'Queen, 78 x 60 in', 'King, 78 x 72 in'],
  within: { field: 'color', values: ['White', 'Grey', 'Beige'] }, step: 0.3,
};
/**
 * Pillows do not come in bed sizes, so each pillow entry names this list in place of the shop's.
 */
const oneSize: Choices = {
  name: 'Size', options: ['Standard', 'Large'], within: { field: 'color', values: ['White', 'Blue'] }, step: 0.25,
};

/**
 * The weight of 18000 is a mattress's. Pillows (900 to 1500) and protectors (800 to 900) therefore
 * carry their own, and a new light article without one would be left with the mattress figure. A
 * name with braces, such as {6|8|10} Inch, is a single entry with a single price.
 */
export const vospery: ShopGoods = {
  about: 'built to order, with a ten-year guarantee and a hundred nights to try.',
  points: ['Ten-year guarantee', 'Hundred nights to try', 'Washable cover'],
  question: ['Will you take my old mattress?', 'Yes, when the new one arrives; tell us on the phone before delivery.'],
  brands: ['Vospery Rest', 'Vospery Hotel'],
  facets: {
    feature: ['Soft', 'Medium', 'Firm'], thickness: ['5 in', '6 in', '8 in', '10 in'],
    product_material: ['Cotton cover', 'Bamboo cover'],
  },
  choices: bedSizes,
  weight: 18000,
  chargedPrice: 'price below sale_price',
  deductsInCheckout: true,
  shelves: {
    'Spring Mattress > Pocket Spring': ['mattress',
      ['Cloud Pocket Spring, {6|8|10} Inch', 12999], ['Hotel Pocket Spring With Pillow Top', 21999], ['Zoned Pocket Spring', 17999],
      ['Pocket Spring With Latex Layer', 24999],
    ],
    'Spring Mattress > Bonnell Spring': ['mattress',
      ['Everyday Bonnell Spring, {5|6|8} Inch', 8999], ['Bonnell Spring With Euro Top', 11999], ['Firm Bonnell Spring', 9999],
      ['Guest Room Bonnell Spring', 7499],
    ],
    'Foam Mattress > Memory Foam': ['mattress',
      ['Memory Foam, {6|8} Inch', 10999], ['Cooling Gel Memory Foam', 15999], ['Orthopaedic Memory Foam', 13999],
      ['Memory Foam Topper', 3999], ['Rolled Memory Foam in a Box That Fits Into Any Lift, Staircase or Small Car', 11999],
    ],
    'Foam Mattress > Firm Foam': ['mattress',
      ['Dual Comfort Foam, Soft on One Side and Firm on the Other', 6999], ['High Density Foam, {4|5|6} Inch', 5999],
      ['Folding Foam Mattress', 3499], ['Coir and Foam Mattress', 7999, { soldOut: true }], ['Kids Foam Mattress', 4499],
    ],
    'Foam Mattress > Latex': ['mattress', ['Natural Latex, {6|8} Inch', 22999], ['Latex Topper', 7999]],
    'Pillows and Protectors > Pillows': ['cushion',
      ['Memory Foam Pillow', 999, { choices: oneSize, weight: 900 }],
      ['Microfibre Pillow, Pack of Two', 799, { choices: oneSize, weight: 900 }],
      ['Contour Neck Pillow', 1199, { choices: oneSize, weight: 900 }], ['Latex Pillow', 1799, { choices: oneSize, weight: 1200 }],
      ['Body Pillow', 1499, { choices: oneSize, weight: 1500 }],
    ],
    'Pillows and Protectors > Protectors': ['towel',
      ['Waterproof Protector', 899, { weight: 800 }], ['Quilted Protector', 1099, { weight: 900 }],
      ['Cotton Fitted Sheet', 1299, { weight: 900 }],
    ],
    'Bed Bases': ['mattress',
      ['Upholstered Bed Base', 13999], ['Bed Base With Storage', 18999], ['Folding Guest Mattress', 6999, { filmed: true }], ['Slatted Pine Base', 8999, { picture: null }],
    ],
  },
};
