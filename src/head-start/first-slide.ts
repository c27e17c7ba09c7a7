import { firstSlideId, firstSlideWindows } from '../app/core/navigation/first-slide';
import { ShopSettings } from '../app/core/shop/shop-settings';
import { StorageKey } from '../app/core/storage/storage-keys';
import { bannerLayouts } from '../app/showcase/banner/banner-layouts';
import { bannerSlides } from '../app/showcase/banner/banner-slides';
import { fetchPictures } from './first-pictures';
import { gallery } from './gallery';

function stored(key: StorageKey): string {
  try {
    return localStorage.getItem(key) ?? '';
  } catch {
    // a blocked store holds nothing
    return '';
  }
}

/** Where the banner stood at the last visit, if that was in a window of this width. */
function lastTop(): number | undefined {
  const [width, top] = stored('bannerPlace').split(' ').map(Number);
  return width === document.documentElement.clientWidth && top >= 0 && top < innerHeight ? top : undefined;
}

/**
 * On a phone, shows the home page's first slide where the banner will stand, until the banner shows it itself. For a
 * wider window it is only fetched.
 */
export async function paintFirstSlide({ store, texts, firstSlide }: ShopSettings): Promise<void> {
  if (!firstSlide) return;
  const { hash } = location;
  const layout = bannerLayouts[store.title] ?? {};
  const slides = layout.slides === 'own' ? [] : ((await gallery())?.carousel?.slides ?? []);
  const narrow = matchMedia(firstSlideWindows).matches;
  const src = bannerSlides(layout, slides, texts.home?.banner, narrow)[0]?.image_source;
  if (!src || location.hash !== hash || document.querySelector('app-root > *')) return;
  if (!narrow) return void fetchPictures([src]);

  const picture = Object.assign(new Image(), { id: firstSlideId, alt: '', fetchPriority: 'high', src });
  picture.style.cssText = `position: absolute; z-index: 1; top: calc(env(safe-area-inset-top) + ${lastTop() ?? firstSlide.top}px); left: 0; width: 100%; max-height: 85vh;
    aspect-ratio: auto ${Number(stored('narrowBannerRatio')) || firstSlide.ratio}; object-fit: contain; pointer-events: none`;
  picture.onerror = () => picture.remove();
  addEventListener('hashchange', () => picture.remove());
  document.documentElement.append(picture);
}
