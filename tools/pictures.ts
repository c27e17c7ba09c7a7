import { drawPicture } from '../services/pictures/draw.ts';
import type { ShopSettings } from '../src/app/core/shop/shop-settings.ts';

/** The drawing at a URL such as "pictures/logo/shop.svg", in the colours of the shop. */
export function shopPicture(path: string, { store, theme }: ShopSettings): string | undefined {
  return drawPicture(path.replace(/^\/?pictures\//, ''), { title: store.title, accent: theme['--shop-accent'] });
}

/** The URLs of all drawings that the settings name. */
export function picturesIn(settings: ShopSettings): string[] {
  const named = JSON.stringify(settings).match(/(?<=")\/?pictures\/[^"]+\.svg(?=")/g) ?? [];
  return [...new Set(named)];
}
