/*
 * Builds the goods of a flour mill and of a lunch kitchen, partly from literals and partly from
 * helpers that run while the module loads. For the mill, `flour` turns one name and price into two
 * packs that are spread into a shelf. For the kitchen, `choice` looks up side dishes by id, and
 * the results go into the package fields that the meals share. The order of declarations matters:
 * `sides` has to exist before `choice` is first called, and the package objects before the shop
 * that uses them.
 */
import { videoPage } from '../../pictures/url.ts';
import type { Choices, Goods, ShopGoods } from '../shop-goods.ts';

/**
 * The line break and the indent are part of this string; between list items HTML ignores them.
 */
const steps = `<ol><li>Mix one part flour with one and a half parts water.</li><li>Leave it covered for twelve hours.</li>
  <li>Stir once and cook.</li></ol>`;

/** Milled in small and large packs; the label of a large one tells how much batter it gives. */
const flour = (name: string, price: number): Goods[] => [
  [`${name} Flour, 1 kg`, price, { weight: 1000 }], [`${name} Flour, 5 kg`, Math.round(price * 4.6), { weight: 5000 }],
];

/**
 * Only 'Lime Pickle' uses these jars.
 */
const jars: Choices = { name: 'Jar', options: ['200 g', '400 g', '1 kg'], step: 0.8 };

/**
 * `flour('Classic Idli', 149)` gives a 1 kg pack at 149 and a 5 kg pack at 685, which is 685.4
 * rounded. The spread is needed because `flour` returns an array of goods and a shelf takes the
 * goods themselves. In `fields`, the test for ' Pan' is case-sensitive and includes the space;
 * 'Cast Iron Dosa Pan' passes it and gets an empty object. Other goods get two video links built
 * from the id, so id 7 would ask for '7-english' and '7-tamil'.
 */
export const gorvella: ShopGoods = {
  about: 'stone-ground grain and lentils that ferment by themselves, with nothing added.',
  points: ['Nothing added', 'Stone ground', 'Ferments by itself'],
  question: ['Why does my batter not rise?', 'It is cold: put it into the oven with only the light on.'],
  brands: ['Gorvella Mills'],
  facets: { product_material: ['Rice', 'Millet', 'Lentil', 'Wheat'] },
  shelves: {
    'Idli and Dosa > Idli': ['flour-bag',
      ...flour('Classic Idli', 149), ...flour('Ragi Idli', 169), ...flour('Little Millet Idli', 189),
      ['Idli Steamer, Sixteen Cups', 899, { picture: 'idli', weight: 1200, filmed: true }],
    ],
    'Idli and Dosa > Dosa': ['flour-bag',
      ...flour('Classic Dosa', 159), ...flour('Foxtail Millet Dosa', 199), ...flour('Green Gram Dosa', 179),
      ...flour('Red Rice Dosa', 189), ['Cast Iron Dosa Pan', 1299, { picture: 'pan', weight: 2500 }],
    ],
    'Breakfast > Appam and Uttapam': ['flour-bag', ...flour('Appam', 169), ...flour('Uttapam', 165), ...flour('Paniyaram', 175)],
    'Breakfast > Adai and Pesarattu': ['lentils', ...flour('Adai', 185), ...flour('Pesarattu', 189)],
    'Breakfast > Upma and Pongal': ['rice-bowl',
      ['Millet Upma Mix', 129], ['Pongal Mix', 139], ['Lemon Sevai Mix', 119, { soldOut: true }], ['Broken Wheat Kichadi Mix', 125],
      ['Ragi Porridge Mix', 115],
    ],
    'Chutneys and Powders': ['pickle-jar',
      ['Gun Powder With Sesame', 149, { picture: 'spice' }], ['Curry Leaf Powder', 139, { picture: 'spice' }],
      ['Coconut Chutney Powder', 129], ['Tomato Thokku', 169], ['Lime Pickle', 159, { choices: jars, fields: { is_featured_products: true } }],
      ['Idli Podi With Garlic', 145, { picture: 'spice', orderBy: { least: 3, step: 2 } }],
      ['Cold-Pressed Sesame Oil', 349, { picture: 'oil-bottle', weight: 1000 }],
    ],
    'Sampler Packs': ['carton',
      ['First Breakfast Box With Six Flours, Two Powders and a Card That Explains Everything', 799, { weight: 2500 }],
      ['Kitchen Pack for Restaurants, 25 kg', 0, { picture: null, weight: 25000 }],
    ],
  },
  // a pan needs no instructions
  fields: ({ id, name }) => name.endsWith(' Pan') ? {} : ({
    description: { instruction_title: 'From flour to breakfast', instruction_description: steps },
    additional_info: { how_to_store: 'Keep dry and closed; use within six months.', manufacture: 'Gorvella Mills' },
    videos: ['English', 'Tamil'].map(language => ({ language, link: videoPage(`${id}-${language.toLowerCase()}`) })),
  }),
};

/** The sides of the meal packages, under the numbers that the packages name. */
const sides: Goods[] = [
  ['Steamed Rice', 60, { id: 201, picture: 'rice-bowl' }], ['Lemon Rice', 80, { id: 202, picture: 'rice-bowl' }],
  ['Chapati, Two Pieces', 40, { id: 203, picture: 'flatbread' }], ['Parotta, Two Pieces', 50, { id: 204, picture: 'flatbread' }],
  ['Sambar Cup', 45, { id: 205, picture: 'soup' }], ['Rasam Cup', 40, { id: 206, picture: 'soup' }],
  ['Curd Cup', 30, { id: 207, picture: 'milk' }], ['Beans Poriyal', 55, { id: 208, picture: 'beans' }],
  ['Papad, Two Pieces', 20, { id: 209, picture: 'cookie' }],
  ['Gulab Jamun', 50, { id: 210, picture: 'sweets' }], ['Rice Payasam', 60, { id: 211, picture: 'sweets' }],
  ['Fruit Cup', 70, { id: 212, picture: 'salad' }],
];

/**
 * Returns one record for each id, in the order given, so the order in a call is the order within
 * the package. `choice([201])` yields id 201, 'Steamed Rice' and 60.
 */
const choice = (ids: number[]) => ids.map(id => {
  // The details are optional in the tuple, hence `?.`. The `!` is gone at run time: an id that
  // `sides` lacks makes the destructuring throw, and since the calls run at load, the whole module
  // fails to load.
  const [name, price] = sides.find(([, , details]) => details?.id === id)!;
  // The price is read from `sides`, so a new price there reaches the packages too, even in groups
  // marked as not chargeable.
  return { id, name, sale_price: price };
});

/** Two sides are part of the price; a sweet costs extra. */
const customised = {
  customise_products: {
    customised: true, no_of_products: 3,
    customisedCategory: [
      { title: 'Rice or bread', no_of_products: 1, chargeable: false, variants: choice([201, 202, 203, 204]) },
      { title: 'Two sides', no_of_products: 2, chargeable: false, variants: choice([205, 206, 207, 208]) },
      { title: 'Something sweet', no_of_products: 0, chargeable: true, variants: choice([210, 211, 212]) },
    ],
  },
};
/**
 * Reuses `choice` for the name alone, so the bundle holds 207 with 'Curd Cup' and 209 with 'Papad,
 * Two Pieces'.
 */
const bundled = {
  bundle_products: {
    make_bundle: true, chargable: false,
    products: [207, 209].map(id => ({ product_id: id, product_name: choice([id])[0].name })),
  },
};

/**
 * The two field objects have different top-level keys, so spreading both into 'Festival Meal on a
 * Leaf' loses nothing from either. The spread is shallow, and the meals share the nested objects;
 * changing one in place would change them all. The total of 3 in `customised` is one rice or bread
 * plus two sides, with 0 for the sweet, and must be kept in step with the groups. The 'Sides'
 * shelf spreads the same `sides` array, which keeps the ids in the packages pointing at goods that
 * are on sale.
 */
export const quirrel: ShopGoods = {
  about: 'cooked this morning and packed as you like it.',
  points: ['Cooked this morning', 'Packed in steel or leaf'],
  question: ['Until when can I order lunch?', 'Until ten in the morning.'],
  brands: ['Quirrel Kitchen'],
  weight: 600,
  shelves: {
    'Meal Packages > Veg Meals': ['rice-bowl',
      ['South Indian Veg Meal', 189, { fields: customised }], ['North Indian Veg Meal', 209, { fields: customised }],
      ['Mini Tiffin Meal', 149, { fields: bundled }], ['Festival Meal on a Leaf', 299, { fields: { ...customised, ...bundled } }],
      ['Millet Meal', 199, { fields: customised }],
    ],
    'Meal Packages > Non-Veg Meals': ['curry',
      ['Chicken Curry Meal', 249, { fields: customised }], ['Egg Curry Meal', 199, { fields: customised }],
      ['Fish Curry Meal', 279, { fields: { ...customised, ...bundled } }], ['Chettinad Chicken Meal', 269, { fields: bundled }],
    ],
    'Biryani': ['biryani',
      ['{Veg|Egg|Chicken|Mutton} Biryani', 179, { fields: bundled }], ['Biryani Bucket for Five', 899],
      ['Mushroom Biryani', 199, { soldOut: true }],
    ],
    'Breakfast > Dosa and Idli': ['dosa',
      ['Plain Dosa', 60], ['Masala Dosa', 80], ['Ghee Roast', 95], ['Idli, Three Pieces', 50, { picture: 'idli' }],
      ['Samosa, Two Pieces', 45, { picture: 'samosa' }],
    ],
    'Breakfast > Pongal and Poori': ['rice-bowl',
      ['Ven Pongal', 70], ['Poori With Potato', 80, { picture: 'flatbread' }], ['Rava Upma', 60],
    ],
    'Sides': ['soup', ...sides],
    'Drinks': ['tea',
      ['Filter Coffee', 35, { picture: 'coffee' }], ['Ginger Tea', 30], ['Buttermilk', 30, { picture: 'milk' }],
      ['Fresh Lime Juice', 40, { picture: 'juice' }],
    ],
    'Party Packs': ['carton',
      ['Party Pack for {Ten|Twenty}', 2499], ['Wedding Lunch With a Menu Agreed Over Tea at Our Kitchen', 0, { picture: null }],
    ],
    'Rice Batter': ['batter-tub', ['Idli Batter, {500 g|1 kg}', 49], ['Dosa Batter, {500 g|1 kg}', 55], ['Appam Batter, 1 kg', 95]],
    'Millet Batter': ['batter-tub', ['Ragi Dosa Batter, 1 kg', 105], ['Kambu Dosa Batter, 1 kg', 110], ['Adai Batter, 1 kg', 115]],
  },
};
