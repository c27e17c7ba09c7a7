import type { Choices, ShopGoods } from '../shop-goods.ts';

const packs: Choices = { name: 'Pack', options: ['Pack of 50', 'Pack of 100', 'Pack of 500'], units: [50, 100, 500], step: 1.8 };
const pouchSizes: Choices = { name: 'Size', options: ['100 g', '250 g', '500 g', '1 kg'], units: [100, 100, 100, 100], step: 0.35 };

const materials = ['Kraft paper', 'Bagasse', 'Birch wood', 'Clear plastic'];
const colours = ['Brown', 'White', 'Black', 'Clear'];
const kinds = ['Plain', 'Printed', 'Windowed'];

export const salvinth: ShopGoods = {
  about: 'food safe, packed in cartons and ready to leave the same day.',
  brands: ['Salvinth', 'Greenfold', 'Packwell'],
  facets: { theme: ['Bakery', 'Catering', 'Takeaway'], finish: ['Matt', 'Glossy'], size: ['Small', 'Medium', 'Large'], thickness: ['250 gsm', '300 gsm'] },
  weight: 900,
  shelves: {
    'Baking > Cake Boxes': ['cake-box', ['Cake Box, {Half|One|Two} Kilo', 249, { choices: packs }], ['Cake Box With Window', 349, { choices: packs }], ['Cupcake Box for {Two|Six|Twelve}', 299, { choices: packs }], ['Macaron Box', 279]],
    'Baking > Bakeware': ['baking-tray', ['Paper Loaf Pans', 199, { choices: packs }], ['Muffin Cases', 89, { choices: packs, picture: 'cupcake' }], ['Baking Paper Roll, 20 m', 249, { picture: 'paper-roll' }], ['Cake Boards, Gold', 179, { choices: packs }]],
    'Dining Disposable > Plates and Bowls': ['plate', ['Bagasse Plate, {7|9|11} Inch', 149, { choices: packs }], ['Areca Leaf Plate', 249, { choices: packs }], ['Bagasse Bowl, 250 ml', 129, { choices: packs, picture: 'bowl' }], ['Soup Bowl With Lid', 299, { choices: packs, picture: 'bowl' }]],
    'Dining Disposable > Cups and Napkins': ['cup', ['Paper Cup, {150|250|350} ml', 99, { choices: packs }], ['Ripple Cup With Lid', 349, { choices: packs }], ['Two-Ply Napkins', 59, { choices: packs, picture: 'napkin' }], ['Clear Juice Glass', 179, { choices: packs, soldOut: true }]],
    'Disposable Cutlery > Wooden Cutlery': ['spoon', ['Wooden Spoon', 99, { choices: packs }], ['Wooden Fork', 99, { choices: packs, picture: 'fork' }], ['Wooden Knife', 99, { choices: packs, picture: 'fork' }], ['Cutlery Set With Napkin in a Paper Sleeve', 399, { choices: packs, picture: 'fork' }]],
    'Disposable Cutlery > Compostable Cutlery': ['fork', ['Cornstarch Spoon', 119, { choices: packs, picture: 'spoon' }], ['Cornstarch Fork', 119, { choices: packs }], ['Tasting Spoon', 79, { choices: packs, picture: 'spoon' }], ['Paper Straws', 99, { choices: packs, picture: 'straw' }]],
    'Packaging > Stand-up Pouches': ['pouch', ['Kraft Stand-up Pouch', 349, { choices: pouchSizes }], ['Stand-up Pouch With Window', 399, { choices: pouchSizes }], ['Black Matt Stand-up Pouch', 449, { choices: pouchSizes }], ['Coffee Pouch With Valve', 549, { choices: pouchSizes }], ['Spice Pouch', 199, { picture: null }]],
    'Packaging > Takeaway Boxes': ['takeaway-box', ['Kraft Lunch Box, {500|750|1000} ml', 299, { choices: packs }], ['Noodle Box', 279, { choices: packs }], ['Burger Box', 229, { choices: packs }], ['Pizza Box, 10 Inch', 399, { choices: packs, picture: 'carton' }]],
    'Packaging > Bags and Wraps': ['paper-bag', ['Paper Carry Bag', 249, { choices: packs }], ['Greaseproof Wraps', 149, { picture: 'paper-roll' }], ['Foil Roll, {9|18|72} m', 99, { picture: 'foil-roll' }], ['Carton Tape, Six Rolls', 249, { picture: 'tape' }], ['Boxes Printed With Your Logo, From One Thousand Pieces in up to Four Colours', 0, { picture: 'carton' }]],
  },
  fields: ({ position, picture }) => ({
    unit: 50,
    type: { name: kinds[position % kinds.length] },
    color: { name: colours[position % colours.length] },
    product_material: { name: materials[position % materials.length] },
    chart_image: [{ image_source: picture('cake-box', 'size-chart') }],
    shipping: {
      weight: 900, weight_to_consider: 900, is_free_shipping: false,
      product_length: '24 cm', product_width: '24 cm', product_height: '12 cm', product_weight: '900 g', diameter: '',
    },
  }),
};
