import { extname } from 'node:path';
import sharp from 'sharp';
import { drawPicture } from '../services/pictures/draw.ts';
import { namedPictures, type PictureName } from '../src/app/core/shop/named-pictures.ts';
import type { ShopSettings } from '../src/app/core/shop/shop-settings.ts';

/** Small drawings get up to three pixels a point, so that they stay crisp on a phone. */
async function pixels(svg: Buffer) {
  const { width, height } = await sharp(svg).metadata();
  const scale = Math.min(3, Math.max(1, Math.floor(1000 / Math.max(width, height))));
  return sharp(svg, { density: 72 * scale });
}

const jpeg = async (svg: Buffer) =>
  (await pixels(svg)).flatten({ background: '#fff' }).jpeg({ quality: 88, mozjpeg: true }).toBuffer();

/** A plain web server and the phone shell tell the browser what a file is by its ending, so the bytes have to fit. */
const formats: Record<string, ((svg: Buffer) => Promise<Buffer>) | undefined> = {
  '.jpeg': jpeg,
  '.jpg': jpeg,
  '.png': async (svg) => (await pixels(svg)).png({ compressionLevel: 9, palette: true }).toBuffer(),
  '.svg': (svg) => Promise.resolve(svg),
};

const isNamed = (path: string): path is PictureName => Object.hasOwn(namedPictures, path);

/** The file at a path of the shop, in its colours: a named picture, or a drawing such as "pictures/logo/shop.svg". */
export async function shopPicture(path: string, { store, theme }: ShopSettings): Promise<Buffer | undefined> {
  const drawing = isNamed(path) ? `${namedPictures[path]}.svg` : /^pictures\/(.+)$/s.exec(path)?.[1];
  const svg = drawing && drawPicture(drawing, { title: store.title, accent: theme['--shop-accent'] });
  return svg ? formats[extname(path).toLowerCase()]?.(Buffer.from(svg)) : undefined;
}

/** The paths of all pictures that a shop serves itself: the named ones, and those that its settings ask for. */
export function picturesOf(settings: ShopSettings): string[] {
  const asked = JSON.stringify(settings).match(/(?<="\/?)(pictures|assets\/images|CommonAsset)\/[^"]+(?=")/g) ?? [];
  return [...new Set([...Object.keys(namedPictures), ...asked.map((url) => decodeURIComponent(url))])];
}
