/*
 * Describes two clothing shops, one mainly for adults and one for children, on top of three shared
 * size lists. Each shop sets a list of its own through `choices`, and single goods carry another
 * list or null where that one does not fit. The first shop also has a `fields` function, which
 * turns the top category into a brand label by way of the `labels` table. That lookup runs when
 * the function is called, whereas the size lists are read as the module loads and so have to be
 * declared first.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * The step is zero here, unlike the 0.06 of the two age lists.
 */
const sizes: Choices = { name: 'Size', options: ['S', 'M', 'L', 'XL'], step: 0 };
/**
 * The shop-wide list of the children's shop.
 */
const childSizes: Choices = { name: 'Age', options: ['1-2 years', '2-3 years', '3-4 years', '5-6 years'], step: 0.06 };
/**
 * Shares the name 'Age' with `childSizes` but counts in months, so the two lists can be told apart
 * only by their options.
 */
const infantSizes: Choices = { name: 'Age', options: ['0-3 months', '3-6 months', '6-12 months', '12-24 months'], step: 0.06 };

/** The home tiles open one label each. */
const labels: Record<string, string> = {
  'Designer Wear': 'DESIGNER', 'Kids Wear': 'KIDS WEAR', 'Ethnic Wear': 'ETHINIC', 'Western Wear': 'WESTERN WEAR',
  'Winter Wear': 'WINTER WEAR', 'T-Shirts': 'T-shirt',
};

/**
 * Sarees, the wool cap and the knitted gloves set `choices: null` because the shop as a whole sets
 * S to XL. Dropping the null would leave nothing on the entry to say that these sizes don't apply.
 */
export const pomberlin: ShopGoods = {
  about: 'chosen by people who wear what they sell.',
  facets: { color: ['Red', 'Blue', 'Green', 'Black', 'Cream'], product_material: ['Cotton', 'Silk', 'Denim', 'Wool'] },
  choices: sizes,
  weight: 350,
  shelves: {
    'Designer Wear > Evening Dresses': ['dress', ['Sequin Evening Dress', 6999], ['Pleated Midi Dress', 4999], ['Draped Satin Gown', 8999], ['One-Shoulder Dress', 5499]],
    'Designer Wear > Suits': ['jacket', ['Velvet Dinner Jacket', 9999], ['Linen Suit', 11999], ['Embroidered Waistcoat', 3999], ['Suit Made to Your Measure in Our Atelier After Two Fittings and a Cup of Tea', 0]],
    'Ethnic Wear > Sarees': ['dress', ['Handloom Cotton Saree', 1999, { choices: null }], ['Silk Saree With Zari Border', 7999, { choices: null }], ['Printed Georgette Saree', 1499, { choices: null }]],
    'Ethnic Wear > Kurtas': ['shirt', ['Block Print Kurta', 999], ['Chikan Kurta', 1499], ['Festive Silk Kurta', 2499], ['Anarkali Set', 2999, { picture: 'dress' }]],
    'Western Wear > Tops and Shirts': ['shirt', ['Denim Shirt', 1299], ['Linen Blend Top', 899], ['Striped Shirt', 1099], ['Ruffled Blouse', 1199]],
    'Western Wear > Trousers': ['trousers', ['Straight Jeans', 1799], ['Wide Trousers', 1499], ['Cargo Trousers', 1699, { soldOut: true }], ['Pencil Skirt', 1199, { picture: 'dress' }]],
    'Winter Wear': ['jacket', ['Puffer Jacket', 3499], ['Wool Coat', 5999], ['Fleece Hoodie', 1499], ['Merino Pullover', 2299], ['Wool Cap', 499, { picture: 'cap', choices: null }], ['Knitted Gloves', 399, { picture: 'glove', choices: null }]],
    'T-Shirts': ['t-shirt', ['{White|Black|Navy|Olive} T-Shirt', 399], ['Graphic T-Shirt', 599], ['Polo Shirt', 799], ['Long Sleeve T-Shirt', 699]],
    'Kids Wear': ['romper', ['Cotton Romper', 599], ['Party Frock', 999, { picture: 'dress' }], ['Dinosaur T-Shirt', 399, { picture: 't-shirt' }], ['School Trousers', 599, { picture: 'trousers' }], ['Raincoat', 799, { picture: null }]],
  },
  // The keys of `labels` match the first part of each shelf path, so the top category 'Ethnic
  // Wear' gives 'ETHINIC'. Labels are passed on exactly as spelled in the table. A new top
  // category needs a row there, or the brand name is undefined, which the type of the table does
  // not reveal.
  fields: ({ topCategory }) => ({ brand: { name: labels[topCategory] } }),
};

/**
 * Both INFANTS shelves name `infantSizes` on each entry, since the shop's own list starts at one
 * year; a new infant article needs it as well. The ages under `facets` are separate, wider ranges:
 * '2-4 years' is none of the options in `childSizes`, so editing one list does not update the
 * other.
 */
export const pelvandy: ShopGoods = {
  about: 'soft cotton that stands up to climbing, mud and the washing machine.',
  brands: ['Pelvandy'],
  choices: childSizes,
  facets: { color: ['Yellow', 'Mint', 'Sky', 'Coral'], age: ['0-2 years', '2-4 years', '4-6 years'] },
  weight: 180,
  shelves: {
    'INFANTS > Rompers': ['romper', ['Cloud Romper', 349, { id: 70, choices: infantSizes }], ['Bunny Romper', 399, { choices: infantSizes }], ['Knitted Romper', 549, { choices: infantSizes }], ['Striped Bodysuits, Pack of Three', 499, { choices: infantSizes }], ['Sleepsuit With Feet', 399, { choices: infantSizes }]],
    'INFANTS > Newborn Sets': ['gift-box', ['Newborn Gift Set', 649, { choices: infantSizes }], ['Muslin Wraps, Pack of Two', 349, { choices: infantSizes, picture: 'towel' }], ['Cap and Mittens', 149, { choices: infantSizes, picture: 'cap' }], ['Soft Booties', 199, { choices: infantSizes, picture: 'shoe', soldOut: true }]],
    'GIRLS > Dresses': ['dress', ['Daisy Sun Dress', 549, { id: 163 }], ['Twirl Party Dress', 649, { id: 171 }], ['Denim Pinafore', 599], ['Smocked Dress', 579], ['Dress With Pockets Deep Enough for Two Snails, a Conker and Half a Biscuit', 629]],
    'GIRLS > Tops and Leggings': ['t-shirt', ['Butterfly T-Shirt', 249], ['Puff Sleeve Top', 299], ['Leggings, Pack of Two', 349, { picture: 'trousers' }], ['Cardigan', 499, { picture: 'jacket' }], ['Tutu Skirt', 399, { picture: 'dress' }]],
    'BOYS > Shirts and T-Shirts': ['shirt', ['Checked Shirt', 449, { id: 467 }], ['Tractor T-Shirt', 249, { picture: 't-shirt' }], ['Kurta Set', 599], ['Polo Shirt', 349], ['Pirate T-Shirt', 249, { picture: 't-shirt' }], ['Linen Party Shirt', 549]],
    'BOYS > Trousers and Shorts': ['trousers', ['Play Dungarees', 599, { id: 542 }], ['Cargo Shorts', 349], ['Joggers', 379], ['Soft Denim Jeans', 549], ['Pyjama Trousers, Pack of Two', 399]],
    'Outerwear': ['jacket', ['Rain Jacket', 649], ['Fleece Jacket', 599], ['Quilted Vest', 549], ['Wool Mittens', 149, { picture: 'glove' }], ['Sun Hat', 199, { picture: 'cap' }]],
    'Shoes': ['shoe', ['First Walkers', 449], ['Canvas Shoes', 399], ['Strap Sandals', 349], ['Rain Boots', 499, { picture: 'boot' }], ['Slippers', 249, { picture: null }]],
  },
};
