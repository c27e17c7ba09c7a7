/*
 * Describes two shops, one for disposable packaging and one for moulded plastic goods, and
 * computes the extra fields their goods need. The first derives a pack count from the product name
 * and picks type, colour and material by position, so the result depends on names and order as
 * well as on the entries' own values. The second attaches outer and inner measures to each size
 * through the choice list. The lists and helpers come first because the records read them as the
 * module loads.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * `units` runs parallel to `options`: the third option, Pack of 500, goes with the third number,
 * 500. Adding, removing or moving an option means doing the same in both arrays.
 */
const packs: Choices = { name: 'Pack', options: ['Pack of 50', 'Pack of 100', 'Pack of 500'], units: [50, 100, 500], step: 1.8 };
/**
 * Here the options are sizes and not counts, so the number of units is 100 for each of the four
 * and only the size changes.
 */
const pouchSizes: Choices = { name: 'Size', options: ['100 g', '250 g', '500 g', '1 kg'], units: [100, 100, 100, 100], step: 0.35 };

/**
 * Has the same length as `colours`, and both are indexed by position, so they move in step: Kraft
 * paper goes with Brown, Bagasse with White, Birch wood with Black and Clear plastic with Clear.
 * Making one list longer would break these pairs.
 */
const materials = ['Kraft paper', 'Bagasse', 'Birch wood', 'Clear plastic'];
const colours = ['Brown', 'White', 'Black', 'Clear'];
/**
 * Three entries against four in the other two lists, so the combination of kind, colour and
 * material repeats only after twelve positions.
 */
const kinds = ['Plain', 'Printed', 'Windowed'];

/**
 * Choices are set entry by entry, since some goods come in `packs`, the pouches in `pouchSizes`
 * and others, such as rolls and tape, in one form only. "Pack of" followed by digits in a name is
 * read by `fields` and is more than wording. Inserting an entry may shift the position of those
 * after it, and with it their type, colour, material and height.
 */
export const salvinth: ShopGoods = {
  about: 'food safe, packed in cartons and ready to leave the same day.',
  points: ['Food safe', 'Stackable', 'Prints well with our ink and yours'],
  question: ['Can I have a sample?', 'Yes: one of each size, free with your first order.'],
  brands: ['Salvinth', 'Greenfold', 'Packwell'],
  facets: {
    theme: ['Bakery', 'Catering', 'Takeaway'], finish: ['Matt', 'Glossy'], size: ['Small', 'Medium', 'Large'],
    thickness: ['250 gsm', '300 gsm'],
  },
  weight: 900,
  shelves: {
    'Baking > Cake Boxes': ['cake-box',
      ['Cake Box, {Half|One|Two} Kilo', 249, { choices: packs }], ['Cake Box With Window', 349, { choices: packs }],
      ['Cupcake Box for {Two|Six|Twelve}', 299, { choices: packs }], ['Macaron Boxes, Pack of 25', 279],
    ],
    'Baking > Bakeware': ['baking-tray',
      ['Paper Loaf Pans, Pack of 50', 199, { choices: packs }], ['Muffin Cases', 89, { choices: packs, picture: 'cupcake' }],
      ['Baking Paper Roll, 20 m', 249, { picture: 'paper-roll' }], ['Cake Boards, Gold', 179, { choices: packs }],
    ],
    'Dining Disposable > Plates and Bowls': ['plate',
      ['Bagasse Plate, {7|9|11} Inch', 149, { choices: packs }], ['Areca Leaf Plate', 249, { choices: packs }],
      ['Bagasse Bowl, 250 ml', 129, { choices: packs, picture: 'bowl' }],
      ['Soup Bowl With Lid', 299, { choices: packs, picture: 'bowl' }],
    ],
    'Dining Disposable > Cups and Napkins': ['cup',
      ['Paper Cup, {150|250|350} ml', 99, { choices: packs }], ['Ripple Cup With Lid', 349, { choices: packs }],
      ['Two-Ply Napkins', 59, { choices: packs, picture: 'napkin' }], ['Clear Juice Glass', 179, { choices: packs, soldOut: true }],
    ],
    'Disposable Cutlery > Wooden Cutlery': ['spoon',
      ['Wooden Spoon', 99, { choices: packs }], ['Wooden Fork', 99, { choices: packs, picture: 'fork' }],
      ['Wooden Knife', 99, { choices: packs, picture: 'knife' }],
      ['Cutlery Set With Napkin in a Paper Sleeve', 399, { choices: packs, picture: 'fork' }],
    ],
    'Disposable Cutlery > Compostable Cutlery': ['fork',
      ['Cornstarch Spoon', 119, { choices: packs, picture: 'spoon' }], ['Cornstarch Fork', 119, { choices: packs }],
      ['Tasting Spoon', 79, { choices: packs, picture: 'spoon' }], ['Paper Straws', 99, { choices: packs, picture: 'straw' }],
    ],
    'Packaging > Stand-up Pouches': ['pouch',
      ['Kraft Stand-up Pouch', 349, { choices: pouchSizes }], ['Stand-up Pouch With Window', 399, { choices: pouchSizes }],
      ['Black Matt Stand-up Pouch', 449, { choices: pouchSizes }], ['Coffee Pouch With Valve', 549, { choices: pouchSizes }],
      ['Spice Pouches, Pack of 100', 199, { picture: null }],
    ],
    'Packaging > Takeaway Boxes': ['takeaway-box',
      ['Kraft Lunch Box, {500|750|1000} ml', 299, { choices: packs }], ['Noodle Box', 279, { choices: packs }],
      ['Burger Box', 229, { choices: packs }], ['Pizza Box, 10 Inch', 399, { choices: packs, picture: 'carton', orderBy: { least: 3, step: 2 }, filmed: true }],
    ],
    'Packaging > Bags and Wraps': ['paper-bag',
      ['Paper Carry Bag', 249, { choices: packs, offer: 'Save ₹20' }],
      ['Greaseproof Wraps, Pack of 100', 149, { picture: 'paper-roll', offer: 'Buy 3, save ₹30' }],
      ['Foil Roll, {9|18|72} m', 99, { picture: 'foil-roll' }], ['Carton Tape, Pack of 6', 249, { picture: 'tape', orderBy: { least: 3, step: 2 } }],
      ['Boxes Printed With Your Logo, From One Thousand Pieces in up to Four Colours', 0, { picture: 'carton' }],
    ],
  },
  // The unit comes from the name: "Macaron Boxes, Pack of 25" gives 25, while "Cake Boards, Gold"
  // has no match and falls back to 1. The match is case-sensitive and needs digits. The remainder
  // keeps each index inside its list; position 5 gives Windowed, White and Bagasse. The height
  // runs from 8 to 19, as `%` binds before `+`, so position 5 gives 13. Each product gets the same
  // size chart.
  fields: ({ name, position, picture }) => ({
    unit: Number(/Pack of (\d+)/.exec(name)?.[1] ?? 1),
    type: { name: kinds[position % kinds.length] },
    color: { name: colours[position % colours.length] },
    product_material: { name: materials[position % materials.length] },
    chart_image: [{ image_source: picture('cake-box', 'size-chart') }],
    shipping: { product_length: 24, product_width: 24, product_height: 8 + position % 12, product_weight: 900, diameter: '' },
  }),
};

/**
 * `walls` is the full amount taken off length and width, and half of it comes off the height.
 * Index 2 with walls of 20 gives 580 mm by 380 mm by 190 mm; with 0 it gives 600 mm by 400 mm by
 * 200 mm. The index is the place of the size in the list, starting at 0.
 */
const measures = (index: number, walls: number) => ({
  length: `${400 + index * 100 - walls} mm`, width: `${300 + index * 50 - walls} mm`, height: `${120 + index * 40 - walls / 2} mm`,
  diameter: '',
});

const trayColours: Choices = {
  name: 'Size', options: ['Small', 'Medium', 'Large'], within: { field: 'color', values: ['Blue', 'Black', 'Grey'] }, step: 0.4,
  // Both sets use the same index, so the inner one is smaller by a fixed amount for every size.
  // Medium, index 1, is 500 by 350 by 160 mm outside and 480 by 330 by 150 mm inside.
  more: index => ({ outer_dimensions: measures(index, 0), inner_dimensions: measures(index, 20) }),
};
/**
 * Takes `within` out and keeps the rest, so these goods offer the sizes and measures without the
 * colours. `_colours` exists only to leave that key out. The copy is shallow: `options` is the
 * same array in both lists, and a new size in `trayColours` shows up here too.
 */
const { within: _colours, ...traySizes } = trayColours;

/**
 * An entry has three ways to deal with choices: say nothing and leave it to the shop's
 * `trayColours`, name `traySizes` for sizes without colours, or set null. Each entry priced 0 here
 * also sets null, though a few priced ones, such as Layer Pads, do so as well. Machine Cover
 * brings its own `fields` as a plain object, with two materials, beside the shop's function of
 * that name.
 */
export const yestrum: ShopGoods = {
  about: 'made in our own works, from stock or to your drawing.',
  points: ['Recyclable', 'Stackable', 'Made to your drawing'],
  question: ['What is the smallest custom order?', 'Two hundred pieces, because the mould has to be made first.'],
  brands: ['Yestrum'],
  facets: {
    color: ['Blue', 'Black', 'Grey', 'Clear'], product_material: ['HIPS', 'ABS', 'PP', 'HDPE'],
    thickness: ['1 mm', '2 mm', '3 mm', '5 mm'],
  },
  choices: trayColours,
  chargedPrice: 'sale_price',
  weight: 1500,
  shelves: {
    'VACUUM FORMING': ['tray',
      ['Component Tray', 0, { choices: null }], ['Blister Pack', 0, { choices: null }],
      ['Machine Cover', 0, { choices: null, fields: { color: [{ name: 'Standard' }], product_material: [{ name: 'ABS' }, { name: 'HIPS' }] } }],
      ['Seedling Insert', 0, { choices: null, picture: 'seedling-tray' }], ['Cosmetics Insert', 38, { choices: null }],
      ['Tool Case Insert', 120, { choices: null }], ['Stackable Shop Tray', 145],
      ['Antistatic Tray for Circuit Boards That Must Travel Between Three Factories Without a Scratch', 210],
    ],
    'PP FLUTE BOARD': ['plastic-sheet',
      ['Flute Board Sheet, {2|3|5} mm', 0, { choices: null }], ['Flute Board Box', 0, { choices: null, picture: 'carton' }],
      ['Layer Pads', 45, { choices: null }], ['Flute Board Bin', 165, { picture: 'crate' }],
      ['Partition Set', 0, { choices: null }], ['Printed Sign Board', 90, { choices: traySizes }],
    ],
    'FOLDABLE CRATE': ['crate',
      ['Foldable Crate, {32|45|60} Litres', 449], ['Foldable Crate With Lid', 649], ['Ventilated Foldable Crate', 499],
      ['Heavy Duty Foldable Crate', 899], ['Picnic Crate', 349, { choices: traySizes }],
    ],
    'PALLET SET': ['pallet',
      ['Euro Pallet', 1899], ['Nestable Pallet', 1299], ['Rackable Pallet', 2499], ['Pallet With Sleeve and Lid', 4999],
      ['Spill Pallet', 3899, { soldOut: true }], ['Half Pallet for Shops', 999, { choices: traySizes, orderBy: { least: 3, step: 2 } }],
    ],
    'FOOD CONTAINER': ['food-container',
      ['Meal Tray, {Three|Five} Parts', 8, { picture: 'tray' }], ['Hinged Salad Box', 6], ['Sweet Box Insert', 4, { picture: 'tray' }],
      ['Soup Container', 7, { picture: 'bowl' }], ['Cake Dome', 15, { picture: 'cake-box' }],
      ['Fruit Punnet', 3, { choices: traySizes }],
    ],
    'AGRICULTURAL TRAY': ['seedling-tray',
      ['Seedling Tray, {50|98|104} Cells', 22], ['Paddy Nursery Tray', 45], ['Hydroponic Channel', 280, { picture: null }],
      ['Harvest Crate', 240, { picture: 'crate', orderBy: { least: 3, step: 2 } }], ['Mushroom Tray', 95, { filmed: true }],
    ],
  },
  // Takes no notice of the product it is called for and returns a new object each time, so one
  // caller's changes cannot reach another product.
  fields: () => ({ is_featured_products: true }),
};
