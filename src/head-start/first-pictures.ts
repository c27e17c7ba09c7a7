import { firstOption, firstVariant } from '../app/cart/variants/variant-choice';
import { ProductRecord } from '../app/core/records/records';
import type { GalleryRow } from '../app/pages/product/state/gallery-rows';

/** The picture that stands for a product until the customer chooses one of its variants. */
export function pictureOf(product?: ProductRecord, whose: GalleryRow['pictures'] = 'product'): unknown {
  if (!product || whose === 'none') return undefined;
  const shown = whose === 'product' ? product : whose === 'option' ? firstOption(product) : firstVariant(product);
  return shown.assets?.[0]?.image_source;
}

/**
 * Fetches pictures, in this order, as soon as the app's first scripts are in: on a slow line they would hold those up,
 * and while a phone works through the scripts the line is free. Gives whether there are any.
 */
export function fetchPictures(sources: readonly unknown[]): boolean {
  const pictures = sources.filter((src): src is string => !!src && typeof src === 'string');
  if (pictures.length)
    void scriptsIn().then(() => {
      for (const src of pictures) new Image().src = src;
    });
  return pictures.length > 0;
}

function scriptsIn(): Promise<void> {
  const scripts = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')];
  return new Promise((ready) => {
    const look = () => {
      if (scripts.every(({ href }) => performance.getEntriesByName(href).length)) ready();
    };
    new PerformanceObserver(look).observe({ entryTypes: ['resource'] });
    look();
  });
}
