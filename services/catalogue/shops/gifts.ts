/*
 * Holds the goods in short of a photo gift shop and of a wedding card printer. The gift shop tells
 * the product page how many pictures a customer uploads, looked up by top category, and gives all
 * its goods one parcel size. The card printer sells by quantity, with a minimum order for the
 * whole shop, and varies the stated card weight by position. In both, the `fields` function adds
 * what the shelves do not say.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * Each next size adds 0.4 of the base price: the collage frame at 899 costs about 1259 in the
 * middle size and 1618 in the largest, before any rounding.
 */
const frameSizes: Choices = { name: 'Size', options: ['6 x 8 in', '8 x 12 in', '12 x 18 in'], step: 0.4 };
/**
 * Step 0 keeps the photo T-shirt at 499 in all four sizes.
 */
const shirtSizes: Choices = { name: 'Size', options: ['S', 'M', 'L', 'XL'], step: 0 };

/** How many of the customer's pictures go on one piece. */
const picturesOn: Record<string, number> = { 'PHOTO FRAMES & ALBUMS': 4, 'CLOCKS & CALENDARS': 12, 'TOYS & PUZZLES': 1 };

/**
 * The part of a shelf name before " > " is the top category, and `picturesOn` uses the same
 * spelling, capitals included. Renaming 'CLOCKS & CALENDARS' here alone would drop its products
 * from twelve pictures to the fallback of one. The heart handle mug shows how a discount is
 * written: 349 is the price now, `was` the 449 before it.
 */
export const yarrowin: ShopGoods = {
  about: 'printed in our own studio with your picture and your words, and sent within two days.',
  brands: ['Yarrowin Studio', 'Little Frame Co', 'Kindred Prints'],
  facets: {
    theme: ['Birthday', 'Anniversary', 'Wedding', 'Friendship', 'Housewarming'],
    color: ['White', 'Black', 'Red', 'Blue'], product_material: ['Ceramic', 'Wood', 'Cotton', 'Acrylic'],
    age: ['Kids', 'Teens', 'Grown-ups'],
  },
  weight: 350,
  shelves: {
    'MUGS & BOTTLES > Photo Mugs': ['mug',
      ['Classic Photo Mug', 299], ['Magic Mug With Hidden Picture', 399], ['Heart Handle Photo Mug', 349, { was: 449 }],
      ['Two-Tone Photo Mug', 329, { choices: { name: 'Colour', options: ['Red', 'Blue', 'Black'], step: 0 } }],
      ['Enamel Camping Mug', 449], ['Couple Mugs, Set of Two', 649]],
    'MUGS & BOTTLES > Photo Bottles': ['bottle', ['Steel Bottle With Name', 599], ['Kids Sipper With Photo', 449], ['Travel Tumbler With Photo', 699]],
    'PHOTO FRAMES & ALBUMS': ['photo-frame',
      ['Collage Frame for Four Pictures', 899, { choices: frameSizes }], ['Wooden Desk Frame', 499], ['Frame With Engraved Date', 749],
      ['Floating Acrylic Frame', 999, { choices: frameSizes }], ['Linen Photo Album, 40 Pages', 1499, { picture: 'album' }],
      ['Baby\'s First Year Album', 1299, { picture: 'album' }]],
    'CUSHION PILLOW': ['cushion',
      ['Photo Cushion', 449], ['Sequin Cushion With Hidden Picture', 649], ['Heart Shaped Cushion', 549], ['Pet Portrait Cushion', 699],
      ['Cushion With a Letter in Your Own Handwriting for Someone Who Lives Too Far Away', 749]],
    'KEY CHAINS': ['keychain', ['Photo Key Chain', 149], ['Leather Key Chain With Name', 249], ['Calendar Key Chain With Marked Date', 199], ['Video Code Key Chain', 229, { picture: null }]],
    'CRYSTALS & GLASSES': ['figurine',
      ['Crystal Cube With 3D Portrait', 1899], ['Crystal Heart With Light Base', 2199, { soldOut: true }], ['Engraved Glass Pair', 999, { picture: 'cup' }], ['Crystal Night Lamp', 1299, { picture: 'lamp' }]],
    'CARICATURES': ['figurine', ['Caricature Stand, One Person', 899], ['Caricature Stand, Couple', 1199], ['Caricature Wall Print', 799, { picture: 'wall-art' }], ['Team Caricature for the Office', 0]],
    'CLOCKS & CALENDARS': ['clock', ['Photo Wall Clock', 799], ['Wooden Table Clock', 699], ['Twelve-Picture Clock', 1099], ['Desk Calendar', 349, { picture: 'calendar' }], ['Wall Calendar', 449, { picture: 'calendar' }]],
    'CLOTHES & CASES': ['t-shirt', ['Photo T-Shirt', 499, { choices: shirtSizes }], ['Family T-Shirts, Set of Three', 1299], ['Phone Case With Photo', 399, { picture: 'phone-case' }], ['Embroidered Cap', 349, { picture: 'cap' }], ['Canvas Tote With Photo', 429, { picture: 'bag' }]],
    'TOYS & PUZZLES': ['puzzle', ['Photo Puzzle, {60|120|300} Pieces', 399], ['Fridge Magnets, Set of Six', 299, { picture: 'magnet' }], ['Surprise Gift Box', 1499, { picture: 'gift-box' }], ['Greeting Card With Your Drawing', 99, { picture: 'greeting-card' }]],
  },
  // The count goes by top category and not by product, so a desk frame asks for 4 pictures just
  // like the collage frame, and a mug, whose category is not listed, for 1. The mask picture has a
  // constant seed and is the same for all. The 350 grams stand here three times, once as text, and
  // again in the shop's `weight`; change them together.
  fields: ({ topCategory, picture }) => ({
    image_upload: { total_number_of_images: picturesOn[topCategory] ?? 1 },
    mask_image: [{ image_source: picture('photo-frame', 'mask') }],
    shipping: {
      weight: 350, weight_to_consider: 350, is_free_shipping: false,
      product_width: 9, product_height: 10, product_length: 9, product_weight: '350 g',
    },
  }),
};

const cardFinishes = ['Gold foil', 'Letterpress', 'Laser cut', 'Embossed'];

/**
 * The smallest order is 50 pieces, then 75, 100 and so on, so fifty Marigold Border Cards at 18
 * come to 900 and, at 20 grams each, weigh a kilogram. No product overrides this, so envelopes and
 * gift boxes follow the same steps. Names with alternatives, like the gold foil card, make one
 * product for each motif.
 */
export const elstoven: ShopGoods = {
  about: 'printed to order with your names, dates and verses, envelope included.',
  brands: ['Elstoven Classic', 'Elstoven Atelier'],
  facets: {
    theme: ['Hindu', 'Muslim', 'Christian', 'Sikh', 'Any ceremony'], finish: cardFinishes,
    color: ['Ivory', 'Maroon', 'Gold', 'Teal', 'Rose'], product_material: ['Cotton paper', 'Velvet', 'Textured board'],
  },
  orderBy: { least: 50, step: 25 },
  weight: 20,
  shelves: {
    'Classic': ['wedding-card', ['Marigold Border Card', 18], ['Peacock Corner Card', 22], ['Plain Ivory Card With Two Inserts', 16], ['Mango Leaf Card', 20], ['Temple Bell Card', 24], ['Jasmine String Card', 19], ['Rose Trellis Card', 21], ['Kolam Pattern Card', 17, { soldOut: true }], ['Twin Swan Card', 23]],
    'Elite': ['wedding-card', ['Gold Foil {Lotus|Paisley|Mandala} Card', 45], ['Laser Cut Gate Card', 58], ['Pocket Fold Card With Ribbon', 52], ['Watercolour Palace Card', 49], ['Tasselled Scroll Card', 64], ['Photo Insert Card', 47], ['Midnight Blue Star Card', 55], ['Botanical Window Card', 51]],
    'Luxury': ['wedding-card', ['Velvet Card in a Sleeve', 120], ['Boxed Card With {Three|Five} Inserts', 145], ['Mirror Work Card', 135], ['Silk Screen Elephant Card', 128], ['Hand-Painted Miniature Card', 210], ['Card With Brass Medallion', 185], ['Pressed Flower Card', 140], ['Wooden Panel Card', 175, { picture: null }]],
    'Premium': ['wedding-card', ['Letterpress Card on Cotton Paper', 85], ['Embossed Monogram Card', 92], ['Double Gate Card With Wax Seal', 98], ['Arched Window Card', 88], ['Handmade Paper Card With Deckled Edge', 79], ['Gilded Edge Card', 95], ['Card for Two Families With Two Scripts, Four Ceremonies and a Map of the Way to the Hall', 110]],
    'Envelopes and Boxes > Envelopes': ['envelope', ['Lined Envelope in {Gold|Maroon|Ivory}', 9], ['Money Envelope', 7]],
    'Envelopes and Boxes > Gift Boxes': ['gift-box', ['Sweet Box With Names', 95], ['Dry Fruit Box, Four Parts', 240], ['Welcome Hamper Box', 0]],
  },
  // The weight shown cycles through four values: position 6 gives '40 gm'. It is text for display
  // and does not change the shop's `weight`, which stays at 20 grams. The size is the same for all
  // goods, boxes and envelopes included. As in the crafts shop, the divisor has to equal the
  // length of the list.
  fields: ({ position }) => ({
    card_weight: `${[20, 25, 40, 55][position % 4]} gm`, size_dimension: { width: '7 in', height: '9 in', length: '0.3 in' },
  }),
};
