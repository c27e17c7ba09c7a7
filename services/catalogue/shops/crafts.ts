/*
 * Holds the goods in short of a sculpture and decor workshop and of a kitchenware shop. The first
 * derives material and parcel measures for each product, the material from its category and the
 * measures from its position. The second has no such function and leaves material, size and finish
 * to the shop-wide filter values. Sizes differ in kind as well: heights are variants of one
 * product, while skillet inches stand in the name and make separate products.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * Each next height adds 0.7 of the base price. The Blue Pottery Vase at 1199 comes to about 2038
 * at 18 inches and 2878 at 24, before any rounding.
 */
const heights: Choices = { name: 'Height', options: ['12 in', '18 in', '24 in'], step: 0.7 };
/**
 * The keys are the shelf names without "Decor > ", as `fields` looks them up by `category`. Garden
 * and Gifts have no entry and end up as 'Mixed', and so would a shelf renamed only below.
 */
const materialOf: Record<string, string> = {
  'Brass Sculptures': 'Brass', 'Stone Sculptures': 'Stone', 'Wooden Figures': 'Wood', 'Vases': 'Clay', 'Lamps': 'Brass', 'Wall Art': 'Wood',
};

/**
 * The 1500 grams are a default for hand-sized pieces; larger ones state their own weight, up to
 * 15000 for the granite lantern. A new heavy product needs that detail, or it counts as 1500.
 */
export const ostrevy: ShopGoods = {
  about: 'made from start to finish on one artisan\'s bench.',
  brands: ['Ostrevy Workshop'],
  weight: 1500,
  shelves: {
    'Decor > Brass Sculptures': ['figurine', ['Dancing Figure in Brass', 4999, { choices: heights, weight: 4000 }], ['Brass Elephant', 2499, { weight: 2500 }], ['Brass Owl Pair', 1899], ['Brass Peacock', 3299, { weight: 2500 }], ['Brass Boat', 2799], ['Sitting Musician', 2199]],
    'Decor > Stone Sculptures': ['figurine', ['Soapstone Turtle', 899], ['Marble Horse Head', 3999, { weight: 5000 }], ['Granite Lantern', 7499, { weight: 15000 }], ['Carved Stone Bowl', 1299, { picture: 'bowl' }], ['Life-Size Garden Figure, Carved to Your Drawing and Delivered With Its Own Plinth', 0, { picture: null, weight: 15000 }]],
    'Decor > Wooden Figures': ['figurine', ['Rosewood Elephant', 1499], ['Painted Wooden Parrot', 699], ['Channapatna Toy Set', 549], ['Walnut Abstract', 2299], ['Sandal Box', 999, { picture: 'gift-box' }]],
    'Decor > Vases': ['vase', ['Blue Pottery Vase', 1199, { choices: heights }], ['Terracotta Floor Vase', 1899, { weight: 5000 }], ['Black Clay Vase', 1399], ['Etched Brass Vase', 1699], ['Studio Clay Bud Vase', 499]],
    'Decor > Lamps': ['lamp', ['Hanging Brass Lamp', 1999], ['Clay Table Lamp', 1599], ['Carved Wood Floor Lamp', 4499, { weight: 5000 }], ['Tea Light Tower', 599, { picture: 'candle' }], ['Stone Diya, Set of Four', 399, { picture: 'candle', soldOut: true }]],
    'Decor > Wall Art': ['wall-art', ['Tree of Life Panel', 3499, { choices: heights }], ['Warli Wall Plate', 799, { picture: 'plate' }], ['Brass Mask', 1299, { picture: 'figurine' }], ['Carved Mirror Frame', 2699, { picture: 'photo-frame' }], ['Madhubani Painting on Wood', 2199]],
    'Garden': ['planter', ['Stone Bird Bath', 3299, { weight: 15000 }], ['Clay Wind Chimes', 599], ['Terracotta Planter With Relief', 899], ['Brass Sundial', 2499], ['Carved Garden Stool', 3899, { weight: 5000 }]],
    'Gifts': ['gift-box', ['Brass Key Holder', 499, { picture: 'keychain' }], ['Wooden Pen Stand', 399, { picture: 'pen' }], ['Coaster Set in Stone', 699, { picture: 'plate' }], ['Clay Whistle', 99, { picture: 'figurine' }]],
  },
  // The remainders spread the measures within fixed ranges: height 12 to 31, width 6 to 14, length
  // 5 to 11. Position 7 gives 5000 grams, 19 high, 13 wide, 5 long and diameter 0; only every
  // fifth position gets a diameter of 8. The `% 4` must match the four weights in the list, since
  // a larger divisor would read past its end and give `undefined`.
  fields: ({ category, position }) => ({
    product_material: [{ name: materialOf[category] ?? 'Mixed' }],
    shipping: {
      weight: [500, 1500, 2500, 5000][position % 4], weight_to_consider: 1500, is_free_shipping: false,
      product_height: 12 + position % 20, product_width: 6 + position % 9, product_length: 5 + position % 7, diameter: position % 5 === 0 ? 8 : 0,
    },
  }),
};

/**
 * No product here sets its own weight, so 1200 grams hold for a spoon and a casserole alike. The
 * picture kinds include no pot, and the Pots shelf shows a kettle, except for the milk pan. Knife
 * sharpening has price 0 and is therefore an enquiry, not something to buy.
 */
export const brisolen: ShopGoods = {
  about: 'made to be used daily and repaired when it must be.',
  brands: ['Brisolen', 'Forge & Clay'],
  facets: { product_material: ['Cast iron', 'Steel', 'Clay', 'Wood'], size: ['Small', 'Medium', 'Large'], finish: ['Raw', 'Polished'] },
  weight: 1200,
  shelves: {
    'Cookware > Pans': ['pan', ['Cast Iron Skillet, {8|10|12} Inch', 1299], ['Steel Frying Pan', 1499], ['Grill Pan', 1699], ['Crepe Pan', 1199], ['Wok With Wooden Handle', 1899]],
    'Cookware > Pots': ['kettle', ['Steel Stock Pot', 2499], ['Clay Curry Pot', 799], ['Milk Pan', 699, { picture: 'pan' }], ['Pressure Cooker, 5 Litres', 2899], ['Cast Iron Casserole That Goes From the Fire to the Table and on to Your Grandchildren', 4499]],
    'Cookware > Kettles': ['kettle', ['Whistling Kettle', 1599], ['Enamel Kettle', 1399], ['Iron Teapot', 1999], ['Coffee Pot', 1299]],
    'Tableware > Bowls': ['bowl', ['Clay Bowl, {Set of Two|Set of Four}', 499], ['Wooden Salad Bowl', 1199], ['Steel Mixing Bowls, Set of Three', 999], ['Soup Bowl With Handle', 349]],
    'Tableware > Plates': ['plate', ['Stoneware Dinner Plate', 449], ['Steel Thali', 399], ['Serving Platter', 899], ['Cheese Board', 749], ['Dinner Set for Six', 5999, { soldOut: true }]],
    'Tableware > Mugs and Cups': ['mug', ['Stoneware Mug', 299], ['Espresso Cups, Set of Four', 799, { picture: 'cup' }], ['Copper Tumbler', 649, { picture: 'cup' }], ['Clay Tea Cups, Set of Six', 399, { picture: 'cup' }]],
    'Kitchen Tools > Knives': ['knife', ['Chef\'s Knife', 1899], ['Vegetable Knife', 899], ['Cleaver', 1599], ['Bread Knife', 1199], ['Knife Sharpening, by Post', 0]],
    'Kitchen Tools > Spoons and Spatulas': ['spoon', ['Neem Wood Spoons, Set of Five', 449], ['Steel Ladle', 299], ['Fish Spatula', 399], ['Rolling Pin and Board', 699, { picture: null }], ['Linen Kitchen Towels', 399, { picture: 'towel' }]],
  },
};
