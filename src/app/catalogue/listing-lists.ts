/** The lists of a combined listing URL, in their order. */
export const listingLists = [
  'brand',
  'category',
  'stock',
  'theme',
  'finish',
  'feature',
  'price',
  'size',
  'thickness',
  'color',
  'type',
  'material',
  'age',
] as const;

export type ListingList = (typeof listingLists)[number];
