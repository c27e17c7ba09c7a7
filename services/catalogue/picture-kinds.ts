/** What the drawn product pictures can show: the first part of their address. */
export const pictureKinds = [
  // gifts and home
  'mug', 'photo-frame', 'cushion', 'keychain', 'clock', 'calendar', 'album', 'lamp', 'phone-case', 'bottle',
  'magnet', 'puzzle', 'greeting-card', 'wedding-card', 'gift-box', 'vase', 'candle', 'wall-art', 'figurine', 'towel',
  'pan', 'kettle', 'knife',
  // paper, books, office
  'book', 'notebook', 'pen', 'paper-ream', 'paper-roll', 'envelope', 'globe',
  // clothes and leather
  't-shirt', 'shirt', 'dress', 'saree', 'lingerie', 'mattress', 'trousers', 'jacket',
  'romper', 'cap', 'shoe', 'boot', 'bag', 'wallet', 'belt', 'glove',
  'leather-hide', 'fur-coat', 'saddle', 'company',
  // care and health
  'cream-jar', 'cream-tube', 'pump-bottle', 'dropper-bottle', 'soap', 'medicine-bottle', 'tablet-strip', 'syringe', 'face-mask',
  // packaging and cutlery
  'carton', 'paper-bag', 'pouch', 'takeaway-box', 'cup', 'plate', 'bowl', 'spoon', 'fork', 'straw', 'napkin', 'foil-roll',
  'tape', 'cake-box', 'baking-tray', 'crate', 'pallet', 'tray', 'plastic-sheet',
  // pipes, seals, welding
  'pipe', 'pipe-elbow', 'pipe-tee', 'flange', 'valve', 'water-tank', 'mechanical-seal', 'o-ring', 'pump', 'wire-spool',
  'welding-rod', 'welding-helmet', 'welding-torch', 'tool',
  // food
  'burger', 'fries', 'pizza', 'sandwich', 'rice-bowl', 'biryani', 'curry', 'noodles', 'soup', 'salad', 'grilled-meat', 'flatbread',
  'dosa', 'idli', 'samosa', 'batter-tub', 'cake', 'cupcake', 'cookie', 'bread', 'ice-cream', 'sweets', 'juice', 'coffee', 'tea',
  'pickle-jar', 'spice', 'rice-sack', 'lentils', 'flour-bag', 'oil-bottle', 'honey', 'nuts', 'egg', 'fish', 'milk',
  // vegetables and fruits
  'tomato', 'carrot', 'potato', 'onion', 'cabbage', 'leafy-greens', 'beans', 'pumpkin', 'brinjal', 'chilli', 'apple',
  'banana', 'grapes', 'mango', 'orange', 'watermelon', 'berry', 'pineapple',
  // plants
  'potted-plant', 'succulent', 'flower', 'bonsai', 'palm', 'planter', 'watering-can', 'trowel', 'manure-bag', 'seed-packet',
  // courses
  'certificate', 'computer', 'cloud', 'shield', 'server',
] as const;

/**
 * Derived from the list above, so list and type can't drift apart. `as const` keeps each entry as
 * a literal, and indexing with `number` joins them into a union; without it the type would widen
 * to `string`, and a misspelt 'wallart' on a shelf would compile. Adding an entry to the list is
 * enough to allow it in shelves and details, while removing one makes the places typed with it
 * fail to compile. The order does not matter to the type. A duplicate would vanish in the union
 * but still stand twice in the array, which also exists at run time.
 */
export type PictureKind = (typeof pictureKinds)[number];
