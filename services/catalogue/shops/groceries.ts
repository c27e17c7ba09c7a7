/*
 * Describes three food shops as plain data records. Each keys its goods by category text, with " >
 * " between a top category and the one below it, and each shelf starts with a default picture kind
 * followed by entries of name, price and an optional object of exceptions. Values set on the shop,
 * such as weight or choices, stand beside the few entries that state their own. Two choice lists
 * are declared ahead of the shops that use them, because the records read them while being built.
 * One shop also has a function that works out an extra field from the item's id and top category.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * Weights are in grams, as the entry "Aged Basmati, 5 kg" with 5000 shows, and the shop's 500
 * stands beside the heavier sacks that carry their own figure. A new large pack needs its weight
 * written out in the same way. The coffee shelf shows how one shelf can mix pictures: the teas,
 * the nectar and the malt drink each name their own kind instead of the shelf's. The whole lamb
 * has price 0 and picture null, so code that reads these entries must accept both.
 */
export const belquist: ShopGoods = {
  about: 'from the importer\'s shelf to your door on the same day.',
  brands: ['Wokane', 'Sunhill', 'Casa Brenta', 'Pikko', 'Royal Sheaf'],
  weight: 500,
  shelves: {
    'Instant Noodles': ['noodles', ['{Chicken|Curry|Shrimp|Vegetable} Noodles, Pack of Five', 9], ['Black Bean Noodles', 6], ['Extra Hot Noodles', 7], ['Cup Noodles, Carton of Twelve', 24], ['Rice Noodles', 8]],
    'Snacks And Biscuits > Potato Chips': ['pouch', ['{Salted|Paprika|Lime and Chilli} Potato Chips', 5], ['Kettle Potato Chips', 8], ['Baked Potato Chips', 7]],
    'Snacks And Biscuits > Biscuits': ['cookie', ['Butter Biscuits', 9], ['Ginger Biscuits', 7], ['Chocolate Wafers', 8], ['Date Biscuits in a Tin Painted With the Old Harbour, Made to Be Kept Long After the Last Crumb', 22]],
    'Rice > Basmati': ['rice-sack', ['Aged Basmati, 5 kg', 49, { weight: 5000 }], ['Everyday Basmati, 5 kg', 36, { weight: 5000 }], ['Brown Basmati, 2 kg', 24, { weight: 2000 }], ['Golden Sella Basmati, 10 kg', 84, { weight: 10000 }]],
    'Rice > Other Rice': ['rice-sack', ['Jasmine Rice, 5 kg', 42, { weight: 5000 }], ['Sushi Rice, 1 kg', 15], ['Sona Rice, 5 kg', 33, { weight: 5000 }]],
    'Coffee Tea and Beverages': ['coffee', ['Arabic Coffee With Cardamom', 28], ['Instant Coffee, 200 g', 26], ['Black Tea, 100 Bags', 17, { picture: 'tea' }], ['Mint Green Tea', 14, { picture: 'tea' }], ['Mango Nectar, Six Pack', 12, { picture: 'juice' }], ['Malt Drink', 5, { picture: 'bottle', soldOut: true }]],
    'Soups > Chicken': ['soup', ['Cream of Chicken Soup', 6], ['Chicken and Corn Soup', 6], ['Chicken Broth Cubes', 8]],
    'Soups > Vegetable': ['soup', ['Tomato Soup', 5], ['Lentil Soup', 6], ['Mushroom Soup', 7]],
    'Pasta > Penne': ['pouch', ['Penne', 6], ['Wholewheat Penne', 8], ['Red Lentil Penne', 12]],
    'Pasta > Spaghetti': ['noodles', ['Spaghetti', 6], ['Spaghetti With Squid Ink', 16], ['Basil Tomato Sauce', 11, { picture: 'pickle-jar' }]],
    'Meat': ['grilled-meat', ['Frozen Chicken, Whole', 19, { weight: 1200 }], ['Lamb Shoulder', 58, { weight: 1500 }], ['Beef Mince', 32], ['Chicken Sausages', 15], ['Fish Fillets', 27, { picture: 'fish' }], ['Whole Lamb for the Feast', 0, { picture: null }]],
  },
};

/**
 * Keys must equal the top category text of the shelves below, letter for letter. Only the
 * categories that are not sold by the kilogram are listed; rice, pulses and flours are left out on
 * purpose of the lookup and take the fallback in `fields`.
 */
const units: Record<string, string> = { 'Oils and Ghee': 'BOTTLE', 'Spices': 'PACK', 'Honey and Jaggery': 'JAR', 'Nuts and Dried Fruit': 'BOX' };
/**
 * One object shared by Sona Masoori Rice and Toor Dal, so an edit here changes the packs of both.
 * The first option, 1 kg, agrees with the shop's weight of 1000.
 */
const tradePacks: Choices = { name: 'Pack', options: ['1 kg', '5 kg', '25 kg'], step: 3.6 };

/**
 * The shop sets no choices of its own, so the two entries with `tradePacks` name it themselves.
 * Renaming a shelf here also means renaming its key in `units`, or its goods change their sku
 * ending without any error.
 */
export const vindrakol: ShopGoods = {
  about: 'grown without chemicals by people we visit every season.',
  brands: ['Vindrakol Organic', 'Hillterrace Growers'],
  weight: 1000,
  orderBy: { least: 1, step: 1 },
  shelves: {
    'Rice and Millets': ['rice-sack', ['Sona Masoori Rice', 98, { choices: tradePacks }], ['Red Rice', 115], ['Black Rice', 210], ['Brown Basmati', 185], ['Foxtail Millet', 92], ['Ragi', 64], ['Little Millet', 99], ['Barnyard Millet', 105, { soldOut: true }]],
    'Pulses': ['lentils', ['Toor Dal', 165, { choices: tradePacks }], ['Moong Dal', 158], ['Chana Dal', 120], ['Urad Dal', 172], ['Whole Green Gram', 138], ['Kabuli Chana', 149], ['Rajma', 175]],
    'Flours': ['flour-bag', ['Stone-Ground Wheat Flour', 62], ['Ragi Flour', 78], ['Besan', 118], ['Rice Flour', 70], ['Multigrain Flour', 95]],
    'Oils and Ghee': ['oil-bottle', ['Cold-Pressed Groundnut Oil', 345], ['Cold-Pressed Coconut Oil', 420], ['Sesame Oil', 465], ['Mustard Oil', 310], ['Cow Ghee, Churned From Curd on the Day of the Full Moon as the Growers\' Grandmothers Did', 899]],
    'Spices': ['spice', ['Turmeric Powder', 85], ['Red Chilli Powder', 110], ['Coriander Powder', 75], ['Cumin Seeds', 145], ['Black Pepper', 240], ['Garam Masala', 160], ['Cardamom', 520]],
    'Honey and Jaggery': ['honey', ['Forest Honey', 420], ['Jaggery Powder', 110], ['Palm Candy', 260], ['Coconut Sugar', 295, { picture: null }]],
    'Nuts and Dried Fruit': ['nuts', ['Almonds', 980], ['Cashews', 1050], ['Raisins', 420], ['Walnuts', 1180], ['Dates', 380], ['Trade Hamper', 0]],
  },
  // A category missing from `units` gives undefined, which `??` turns into KG. Item 12 under
  // Spices becomes VIN-12-PACK, and item 12 under Pulses becomes VIN-12-KG. The id alone tells two
  // goods of one category apart, so it has to be unique within the shop.
  fields: ({ id, topCategory }) => ({ sku: `VIN-${id}-${units[topCategory] ?? 'KG'}` }),
};

/**
 * Pairs the three weights with a second field, `type`, that has two values of its own. Declared
 * before the shop because the record reads it at once.
 */
const weighed: Choices = {
  name: 'Weight', options: ['500 g', '1 kg', '1.5 kg'], within: { field: 'type', values: ['Regular', 'Hand-picked'] }, step: 0.9,
};

/**
 * The weights are set once for the whole shop, and Coconut is the one entry that puts null in
 * their place. An entry's picture only has to be a near likeness from the known kinds: beetroot
 * uses the onion and papaya the pumpkin. Grapefruit has picture null instead of a kind.
 */
export const palvestro: ShopGoods = {
  about: 'picked this morning, at your door before lunch.',
  brands: ['Palvestro Farms'],
  choices: weighed,
  showsSalePrice: true,
  weight: 1000,
  shelves: {
    'Vegetables > Everyday Vegetables': ['tomato', ['Tomatoes', 24], ['Potatoes', 19, { picture: 'potato' }], ['Onions', 22, { picture: 'onion' }], ['Cabbage', 18, { picture: 'cabbage' }], ['Brinjal', 26, { picture: 'brinjal' }], ['Green Beans', 45, { picture: 'beans' }], ['Green Chillies', 30, { picture: 'chilli' }]],
    'Vegetables > Roots and Gourds': ['carrot', ['Carrots', 32], ['Beetroot', 28, { picture: 'onion' }], ['Radish', 22], ['Pumpkin', 18, { picture: 'pumpkin' }], ['Bottle Gourd', 24, { picture: 'pumpkin' }], ['Sweet Potatoes', 34, { picture: 'potato' }]],
    'Vegetables > Greens and Herbs': ['leafy-greens', ['Spinach', 20], ['Coriander', 12], ['Mint', 12], ['Curry Leaves', 10], ['Amaranth', 18], ['Lettuce', 45, { soldOut: true }]],
    'Vegetables > Exotic Vegetables': ['leafy-greens', ['Broccoli', 85, { picture: 'cabbage' }], ['Red Capsicum', 95, { picture: 'tomato' }], ['Zucchini', 70, { picture: 'pumpkin' }], ['Cherry Tomatoes on the Vine, Grown Under Glass by Two Sisters in the Hills', 99, { picture: 'tomato' }]],
    'Fruits > Everyday Fruits': ['apple', ['Shimla Apples', 95], ['Robusta Bananas', 28, { picture: 'banana' }], ['Papaya', 35, { picture: 'pumpkin' }], ['Guavas', 48], ['Pomegranates', 110], ['Watermelon', 19, { picture: 'watermelon' }]],
    'Fruits > Citrus': ['orange', ['Nagpur Oranges', 58], ['Sweet Limes', 46], ['Lemons', 35], ['Grapefruit', 120, { picture: null }]],
    'Fruits > Tropical Fruits': ['mango', ['Alphonso Mangoes', 240], ['Banganapalli Mangoes', 95], ['Pineapple', 45, { picture: 'pineapple' }], ['Dragon Fruit', 140], ['Coconut', 38, { picture: 'nuts', choices: null }]],
    'Fruits > Berries and Grapes': ['berry', ['Strawberries', 120], ['Green Grapes', 75, { picture: 'grapes' }], ['Black Grapes', 85, { picture: 'grapes' }], ['Blueberries', 220]],
  },
};
