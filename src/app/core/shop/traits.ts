import { ShopTitle } from './shop-settings';

/** Ideas that several files ask about, and the shops that have them. A quirk of one file asks `store.is` instead. */
export const traits = {
  /** Its "products" are the member companies of an association. */
  memberDirectory: ['Quelmar', 'Umbrel'],
  /** Its cart holds packages in place of product lines. */
  packageCart: ['Quirrel'],
  /** A product is bought in sizes, which share its one cart line. */
  subItems: ['Trelmont'],
  /** Its cart is sent as an enquiry and never paid, so goods need no price. */
  enquiryCart: ['Trelmont', 'Umbrel'],
  /** Guests may neither search nor open listings. */
  customersOnly: ['Vospery', 'Vindrakol'],
  /** Its header is the one around the navigation bar. */
  navigationBar: ['Gorvella', 'Gremtoll', 'Belquist', 'Moribel', 'Quirrel'],
  /** Its header holds the cart as a dialog, the bag. */
  bag: ['Hestimor', 'Marvolt Cosmetics'],
} as const satisfies Record<string, readonly ShopTitle[]>;

export type Trait = keyof typeof traits;

export function hasTrait(title: ShopTitle, trait: Trait): boolean {
  return (traits[trait] as readonly ShopTitle[]).includes(title);
}
