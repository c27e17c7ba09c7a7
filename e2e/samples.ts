import { catalogueOf } from '../services/catalogue/index.ts';
import type { ProductRecord } from '../src/app/core/requests/records.ts';
import type { ShopTitle } from '../src/app/core/shop/shop-settings.ts';
import type { Shop } from './shop.ts';

/** The first product of the shop's sample catalogue that fits. */
export function productOf(title: ShopTitle, fits: (product: ProductRecord) => unknown): ProductRecord {
  const product = catalogueOf(title).products.find(fits);
  if (!product) throw new Error(`The catalogue of ${title} has no product like ${String(fits)}`);
  return product;
}

/** Stores the stand-in's customer to test with, as signing in does. */
export function signedIn({ storage }: Shop): Promise<void> {
  return storage.set({
    UserId: '101',
    UserName: 'Asha Raman',
    CustomerData: { type: 'individual customer', userid: 101, email: 'customer@example.com', mobileNo: '9876543210' },
  });
}

/** A picture of one pixel for a file picker. */
export function picture(name: string) {
  const pixel = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==';
  return { name, mimeType: 'image/png', buffer: Buffer.from(pixel, 'base64') };
}
