/*
 * Describes a plant shop as one constant object, with no work done at load time. Under `shelves`,
 * a key such as 'Plants > Indoor Plants' holds the path, and its array starts with a picture name
 * followed by one tuple of name, price and optional details for each entry. The one function,
 * `fields`, runs only when the code that reads the object calls it.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * One object shared by reference, so a change to the sizes or the step reaches each plant that
 * names `potted`, on the indoor, outdoor and exotic shelves alike.
 */
const potted: Choices = {
  name: 'Pot size', options: ['4 inch', '6 inch', '8 inch'], within: { field: 'type', values: ['Nursery pot', 'Ceramic pot'] }, step: 0.5,
};

/**
 * Weights are in grams: 'Vermicompost, 5 kg' carries 5000, against 900 for the shop. Where an
 * entry has `was`, that figure is above its price, as with 500 against 200. The ids written out
 * here must stay distinct.
 */
export const wendalis: ShopGoods = {
  about: 'grown in our own nursery and packed so that it arrives standing up.',
  brands: ['Wendalis Nursery'],
  facets: { feature: ['Low light', 'Bright light', 'Little water', 'Pet friendly'] },
  weight: 900,
  shelves: {
    'Plants > Indoor Plants': ['potted-plant',
      ['Aglaonema Snow White Plant', 200, { id: 3, was: 500, choices: potted }], ['Calathea Freddie', 240, { id: 6, was: 520, choices: potted }],
      ['Aglaonema Butterfly', 300, { id: 8, was: 550, choices: potted }], ['Philodendron Broken Heart', 220, { id: 10, was: 430, choices: potted }],
      ['Monstera Deliciosa', 540, { id: 12, was: 860, choices: potted, picture: 'palm' }], ['Satin Pothos Argyraeus', 290, { id: 18, was: 650, choices: potted }],
      ['Snake Plant', 249], ['Peace Lily', 279, { picture: 'flower' }], ['Rubber Plant', 349]],
    'Plants > Outdoor Plants': ['flower', ['{Red|Yellow|Pink} Rose Plant', 199], ['Hibiscus', 179], ['Jasmine', 169], ['Bougainvillea', 229], ['Areca Palm', 399, { picture: 'palm', choices: potted }], ['Tulsi', 99, { picture: 'potted-plant' }]],
    'Plants > Exotic Plants': ['palm', ['Bird of Paradise', 899], ['Fiddle Leaf Fig', 799, { choices: potted }], ['Staghorn Fern', 649], ['Variegated Monstera Cutting With Its Own Certificate, Photographs of the Mother Plant and a Year of Advice', 2499, { soldOut: true }]],
    'Plants > Miniatures': ['succulent', ['Aloe Vera Mini Plant', 199, { id: 16, was: 470 }], ['Crassula Ovata Plant', 249, { id: 22, was: 570, picture: 'bonsai' }], ['Echeveria Rosette', 149], ['Moon Cactus', 179], ['Haworthia', 159], ['Ficus Bonsai', 999, { picture: 'bonsai' }]],
    'New Arrivals': ['potted-plant', ['Polka Dot Begonia', 329], ['Pilea Moon Valley', 259], ['String of Hearts', 289, { picture: 'succulent' }], ['Hoya Krimson Queen', 379, { picture: null }]],
    'Planters': ['planter', ['Terracotta Pot, {6|8|10} Inch', 129], ['Glazed Ceramic Planter', 449], ['Hanging Coir Basket', 249], ['Self-Watering Planter', 349], ['Wooden Window Box', 699]],
    'Gardening': ['trowel', ['Hand Trowel', 149], ['Pruning Shears', 349], ['Watering Can, 5 Litres', 399, { picture: 'watering-can' }], ['Spray Bottle', 129, { picture: 'pump-bottle' }], ['{Tomato|Marigold|Basil} Seeds', 49, { picture: 'seed-packet' }], ['A Gardener for a Day', 0, { picture: 'watering-can' }]],
    'Manures': ['manure-bag', ['Vermicompost, 5 kg', 199, { weight: 5000 }], ['Cow Manure, 5 kg', 149, { weight: 5000 }], ['Neem Cake Powder', 129], ['Bone Meal', 139], ['Potting Mix, 10 kg', 299, { weight: 10000 }], ['Liquid Seaweed', 249, { picture: 'bottle' }]],
  },
  // Both arguments are constants, so the same chart is requested whatever goods the call is for.
  fields: ({ picture }) => ({ chart_image: [{ image_source: picture('planter', 'size-chart') }] }),
};
