import { WritableSignal, inject, linkedSignal } from '@angular/core';
import { ProductDetailsPage } from './product-details-page';

/** State that belongs to one product: it is `initial` again for the next one. */
export function perProduct<T>(initial: T): WritableSignal<T> {
  return linkedSignal<unknown, T>({ source: inject(ProductDetailsPage).newId, computation: () => initial });
}
