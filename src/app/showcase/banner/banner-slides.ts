/*
 * Picks the slides for a banner: a layout with pictures of its own takes them from the shop's
 * settings, the others filter the gallery, from which slides without a picture have gone.
 */
import type { GallerySlide } from '../../catalogue/store-gallery';
import { HomeTexts } from '../../core/shop/shop-texts';
import { BannerLayout } from './banner-layouts';

/** The slides that a banner shows, of those in the gallery or in the shop's settings. */
export function bannerSlides(
  layout: BannerLayout,
  gallery: readonly GallerySlide[],
  own: HomeTexts['banner'] = [],
  narrow: boolean,
): readonly GallerySlide[] {
  const slides = gallery.filter((slide) => slide.image_source);
  const headed = (heading: string) => slides.filter((slide) => slide.heading === heading);
  switch (layout.slides) {
    case 'own':
      // A plain list serves both window widths, otherwise each width has its own list.
      return (Array.isArray(own) ? own : own[narrow ? 'narrow' : 'wide']).map(({ image, alt }) => ({
        image_source: image,
        alt_text: alt,
      }));
    case 'split':
      return headed(narrow ? 'mobile' : 'desktop');
    case 'desktop':
      return headed('desktop');
    default:
      return slides;
  }
}
