/*
 * Holds the goods in short of two clothes shops, one for underwear and nightwear, the other for
 * shirts, dresses and layers. Both give the whole shop a set of sizes, which a product can replace
 * in its details. The sizes all have step 0, so a larger size costs no more. The second shop also
 * computes measurements for each size, and adds to its descriptions an HTML size chart that is
 * built once, when the module loads.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * With step 0 the five sizes share one price: Modal Lounge Trousers cost 699 from XS to XL.
 */
const sizes: Choices = { name: 'Size', options: ['XS', 'S', 'M', 'L', 'XL'], step: 0 };
/**
 * Replaces the letter sizes on a bra, never adds to them. Bras without this detail, such as the
 * sports bras, keep XS to XL.
 */
const cups: Choices = { name: 'Size', options: ['32B', '34B', '34C', '36B', '36C'], step: 0 };

/**
 * A product here has one of three cases: no `choices` detail means letter sizes, `cups` means bra
 * sizes, and `null` means no variants at all. Since `pricesOnChoicesAlone` moves the price to the
 * variants, only the `null` goods carry one of their own. Alternatives multiply with sizes: the
 * sports bra in three supports makes three products of five sizes each, fifteen variants. The
 * sachets sell in 3, 5, 7 and so on.
 */
export const zorvik: ShopGoods = {
  about: 'soft on the skin, and it keeps its shape after fifty washes.',
  points: ['Tagless', 'Colour fast', 'Exchange within 30 days'],
  question: ['How do I find my size?', 'Measure under the bust and around the fullest part; our chart does the rest.'],
  brands: ['Zorvik Everyday', 'Zorvik Silk'],
  facets: { color: ['Nude', 'Black', 'White', 'Rose', 'Navy'], product_material: ['Cotton', 'Modal', 'Lace', 'Satin'] },
  choices: sizes,
  pricesOnChoicesAlone: true,
  weight: 120,
  shelves: {
    'Bras > Everyday Bras': ['lingerie',
      ['Cotton Everyday Bra', 399, { choices: cups }], ['Seamless T-Shirt Bra', 549, { choices: cups }],
      ['Non-Wired Comfort Bra', 449, { choices: cups }], ['Full Cover Bra', 499, { choices: cups }],
      ['Front Open Bra', 529, { choices: cups }],
    ],
    'Bras > Sports and Nursing': ['lingerie',
      ['Sports Bra, {Light|Medium|High} Support', 599], ['Nursing Bra With Clips', 649, { choices: cups }],
      ['Beginner Bra, Pack of Two', 449],
    ],
    'Bras > Lace and Party': ['lingerie',
      ['Lace Balconette', 799, { choices: cups }], ['Strapless Bra', 699, { choices: cups }], ['Bralette With Scalloped Edge', 549],
      ['Multiway Bra for Every Neckline You Will Meet in a Wedding Season', 899, { choices: cups }],
    ],
    'Panties > Packs': ['lingerie',
      ['Cotton Hipsters, Pack of {Three|Five}', 399], ['Seamless Briefs, Pack of Three', 499],
      ['High Waist Briefs, Pack of Three', 449], ['Period Panty', 599], ['Boy Shorts, Pack of Two', 379],
    ],
    'Panties > Single': ['lingerie',
      ['Lace Brief', 249], ['Satin Bikini', 279], ['Shaping Brief', 549, { soldOut: true }], ['Bamboo Thong', 229],
    ],
    'Nightwears > Pyjamas': ['trousers',
      ['Checked Pyjama Set', 999], ['Modal Lounge Trousers', 699], ['Soft Jersey Pyjamas', 799], ['Winter Flannel Pyjamas', 1299],
      ['Maternity Pyjama Set', 1199],
    ],
    'Nightwears > Nighties and Robes': ['dress',
      ['Cotton Nightie', 599], ['Long Printed Nightie', 649], ['Satin Slip', 749], ['Satin Nightdress', 999],
      ['Waffle Bath Robe', 1499, { picture: null }], ['Sleep Shirt', 549], ['Bridal Nightdress With Initials', 0, { choices: null }],
    ],
    'Nightwears > Camisoles': ['t-shirt',
      ['Ribbed Camisole', 299], ['Lace Trim Camisole', 349], ['Thermal Top', 449], ['Cotton Slip Top', 279],
    ],
    // in one size, so they go into the cart straight from a list
    'Care and Extras': ['pouch',
      ['Travel Wash Flakes', 149, { choices: null }], ['Delicate Wash, 500 ml', 229, { choices: null, picture: 'pump-bottle' }],
      ['Wash Powder for Lace, {250|500} g', 99, { choices: null }], ['Stain Soak for Whites', 119, { choices: null }],
      ['Lavender Drawer Sachets', 179, { choices: null, orderBy: { least: 3, step: 2 } }],
    ],
  },
};

/**
 * Read as an array position, `marked: 1` is M, so M and not S is offered first.
 */
const hestimorSizes: Choices = {
  name: 'Size', options: ['S', 'M', 'L', 'XL', 'XXL'], marked: 1, step: 0,
  // The index runs along `options`: S at 0 gives chest 92, length 70 and 280 grams, XXL at 4 gives
  // 116, 78 and 340 grams. Chest and length repeat the rows in `measures`, so change both
  // together, or the size text and the chart will disagree.
  more: index => ({ description: `Chest ${92 + index * 6} cm, length ${70 + index * 2} cm`, weight: 280 + index * 15 }),
};

// Hestimor's listing neither opens nor sells goods without sizes.
const oneSize: Choices = { name: 'Size', options: ['One Size'] };

/**
 * Each key becomes the first cell of a table row and its values the other five, so the values must
 * follow the order of the Size row. Six cells of 208 pixels make 1248, just under the table's
 * 1250. In the template below, the name `sizes` means one row's values and hides the constant of
 * that name at the top.
 */
const measures = { Size: ['S', 'M', 'L', 'XL', 'XXL'], Chest: [92, 98, 104, 110, 116], Waist: [80, 86, 92, 98, 104], Length: [70, 72, 74, 76, 78] };

/** As a word processor pastes it, as wide as its sheet of paper. */
const pastedSizeChart = `<div class="WordSection1" style="width: 1250px"><table class="MsoTableGrid" width="1250" style="width: 937.5pt; border-collapse: collapse">
  ${Object.entries(measures).map(([name, sizes]) => `<tr style="height: 15pt">${[name, ...sizes].map(cell =>
    `<td width="208" nowrap style="width: 156pt; border: solid windowtext 1pt"><p class="MsoNormal" style="margin: 0">${cell}</p></td>`).join('')}</tr>`).join('')}
</table></div>`;

/**
 * The four colours of the first linen shirt are four products, each in five sizes. Accessories
 * swap the sizes for `oneSize` instead of `null`, so that they still have one choice to pick.
 */
export const hestimor: ShopGoods = {
  about: 'cut in small runs from natural cloth, with a size chart that tells the truth.',
  points: ['Natural cloth', 'Mother-of-pearl buttons', 'Sewn in our own workshop'],
  question: ['How do I wash it?', 'Cold, inside out, and hang it up wet: linen irons itself.'],
  brands: ['Hestimor'],
  facets: { color: ['White', 'Indigo', 'Olive', 'Sand', 'Charcoal'], product_material: ['Linen', 'Cotton', 'Silk'] },
  choices: hestimorSizes,
  weight: 300,
  shelves: {
    'Shirts > Linen Shirts': ['shirt',
      ['Linen Shirt in {White|Indigo|Olive|Sand}', 1899], ['Band Collar Linen Shirt', 1999], ['Half Sleeve Linen Shirt', 1699],
      ['Striped Linen Shirt', 1949], ['Linen Overshirt', 2499], ['Resort Collar Shirt', 1799],
    ],
    'Shirts > Cotton Shirts': ['shirt',
      ['Oxford Shirt', 1599], ['Poplin Office Shirt', 1499], ['Chambray Shirt', 1699], ['Checked Flannel Shirt', 1799],
      ['Double Pocket Work Shirt', 1899], ['Handloom Kurta Shirt', 1749],
      ['White Shirt That Needs No Iron, No Excuse and No Second Thought Before a Long Meeting', 2199],
    ],
    'Dresses': ['dress',
      ['Linen Day Dress', 2499], ['Shirt Dress With Belt', 2699], ['Silk Evening Dress', 4999], ['Wrap Dress', 2599],
      ['Tiered Cotton Dress', 2399], ['Pinafore Dress', 2299, { soldOut: true }], ['Block Print Maxi Dress', 2799],
      ['Sleeveless Shift Dress', 2199],
    ],
    'Trousers and Skirts': ['trousers',
      ['Wide Linen Trousers', 1999], ['Pleated Trousers', 2199], ['Cotton Chinos', 1799], ['Drawstring Trousers', 1599],
      ['Cropped Linen Trousers', 1299], ['Midi Dress With Pockets', 1899, { picture: 'dress' }],
    ],
    'Layers > Jackets': ['jacket',
      ['Unlined Linen Jacket', 3499], ['Quilted Cotton Jacket', 3999], ['Waistcoat', 2199], ['Travel Blazer', 4299],
      ['Handloom Shacket', 2899],
    ],
    'Layers > Scarves and Bags': ['bag',
      ['Silk Scarf', 1299, { choices: oneSize, picture: 'towel' }], ['Canvas and Leather Tote', 2499, { choices: oneSize }],
      ['Linen Cap', 699, { choices: oneSize, picture: 'cap', orderBy: { least: 3, step: 2 } }], ['Evening Clutch', 1799, { choices: oneSize, picture: 'wallet' }],
      ['Made-to-Measure Shirt', 0, { picture: null }],
    ],
  },
  // Every product gets the same chart under its own name, and the same chart picture, because the
  // seed is constant. The rating cycles through 3, 4 and 5: position 4 gives 3 + 1 = 4.
  fields: ({ name, position, picture }) => ({
    description: { description: `<p>${name}: sizes in centimetres.</p>${pastedSizeChart}` },
    chart_image: [{ image_source: picture('shirt', 'size-chart') }], review: { review_rating: 3 + (position % 3) },
  }),
};
