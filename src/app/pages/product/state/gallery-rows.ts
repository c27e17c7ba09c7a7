import type { ProductRecord } from '../../../core/records/records';
import { ShopTitle } from '../../../core/shop/shop-settings';
import type { Lens } from '../../../ui/zoom.component';

export interface GalleryRow {
  /** Whose pictures show: the product's own, the chosen option's, its chosen colour's, or those of all marked colours. */
  readonly pictures: 'product' | 'option' | 'child' | 'marked' | 'none';
  readonly lens: Lens;
  /** The lens comes only once a thumbnail has been chosen. */
  readonly lensOnPreviewOnly?: true;
  /** Choosing a video leaves the large picture standing. */
  readonly staysBehindVideo?: true;
  /** The strip leads to the product's own videos too. */
  readonly playPicture: boolean;
}

/** A variable product is sold in `options`, or in their `children`. */
export type ProductKind = 'simple' | 'options' | 'children' | 'other';

export function kindOf(product: ProductRecord | undefined): ProductKind {
  if (product?.product_type === 'Variable') return product.variant?.variant_child ? 'children' : 'options';
  return product?.product_type === 'Simple' ? 'simple' : 'other';
}

const usual: GalleryRow = { pictures: 'product', lens: [375, 325], playPicture: true };
const small: GalleryRow = { ...usual, lens: [200, 200], staysBehindVideo: true };
const ofVariant: GalleryRow = { ...usual, pictures: 'child', staysBehindVideo: true, playPicture: false };
const nothing: GalleryRow = { ...usual, pictures: 'none', playPicture: false };

const rows: Partial<Record<ShopTitle, GalleryRow | Record<ProductKind, GalleryRow>>> = {
  Ostrevy: small,
  Gorvella: small,
  Dristafel: small,
  Kestrune: { ...usual, lensOnPreviewOnly: true },
  Pelvandy: { ...usual, lens: [300, 275] },
  Wendalis: { ...usual, lens: [300, 275] },
  Vospery: { ...ofVariant, pictures: 'marked' },
  Dunmerrow: { simple: small, options: ofVariant, children: ofVariant, other: nothing },
  Yestrum: {
    simple: { ...small, playPicture: false },
    options: { ...ofVariant, pictures: 'option' },
    children: ofVariant,
    other: nothing,
  },
};

export function galleryRow(shop: ShopTitle, kind: ProductKind): GalleryRow {
  const row = rows[shop] ?? usual;
  return 'pictures' in row ? row : row[kind];
}
