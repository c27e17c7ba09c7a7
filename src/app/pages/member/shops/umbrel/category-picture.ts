import { Member } from '../../../../catalogue/member';
import type { PictureName } from '../../../../core/shop/named-pictures';

const byPath = new Map<string | undefined, PictureName>([
  ['/Finished Leather', 'assets/images/umbrel/Finished Leather.png'],
  ['/Footwear Components', 'assets/images/umbrel/Footwear Components.png'],
  ['/Leather Footwear', 'assets/images/umbrel/Leather Footwear.png'],
  ['/Leather Garments', 'assets/images/umbrel/Leather Garments.png'],
  ['/Non-Leather Footwear', 'assets/images/umbrel/Non-leather Footwear.png'],
  ['/Saddlery & Harness', 'assets/images/umbrel/Saddlery & Harness.png'],
  ['/Fur Products', 'assets/images/umbrel/Fur Products.png'],
]);

/** The picture of a member's first category, if that has one. */
export function categoryPictureOf({ categories }: Member): PictureName | undefined {
  const first = categories?.[0];
  // the catalogue spells it with two blanks
  if (first?.categories === 'Leather & Synthetic  Goods') return 'assets/images/umbrel/Leather & Synthetic Goods.png';
  return byPath.get(first?.path);
}
