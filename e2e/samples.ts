import { catalogueOf } from '../services/catalogue/index.ts';
import type { ProductRecord } from '../src/app/core/records/records.ts';
import type { ShopTitle } from '../src/app/core/shop/shop-settings.ts';

/** The first product of the shop's sample catalogue that fits. */
export function productOf(title: ShopTitle, fits: (product: ProductRecord) => unknown): ProductRecord {
  const product = catalogueOf(title).products.find(fits);
  if (!product) throw new Error(`The catalogue of ${title} has no product like ${String(fits)}`);
  return product;
}

/** A picture of one pixel for a file picker. */
export function picture(name: string) {
  const pixel = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==';
  return { name, mimeType: 'image/png', buffer: Buffer.from(pixel, 'base64') };
}
