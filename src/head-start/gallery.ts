/*
 * Awaits the promise that the page left on window and takes the first gallery record; a missing
 * promise, answer or record yields undefined.
 */
import type { GallerySlide } from '../app/catalogue/store-gallery';
import { ResponseEnvelope } from '../app/core/records/records';

interface Gallery {
  logo?: { logo_image_source?: string };
  carousel?: { slides?: GallerySlide[] };
}

/** The shop's gallery, for which index.html has asked. */
export async function gallery(): Promise<Gallery | undefined> {
  return (await (window as { storeGallery?: Promise<ResponseEnvelope<Gallery[]> | undefined> }).storeGallery)?.result
    ?.data?.[0];
}
