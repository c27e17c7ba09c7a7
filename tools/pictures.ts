import { extname } from 'node:path';
import sharp from 'sharp';
import { drawPicture } from '../services/pictures/draw.ts';
import { namedPictures, type PictureName } from '../src/app/core/shop/named-pictures.ts';
import type { ShopSettings } from '../src/app/core/shop/shop-settings.ts';
import { shopNames, shopSettings } from './shop-page.mjs';
import { textsIn } from './stand-ins.mjs';

/** Small drawings get up to three pixels a point, so that they stay crisp on a phone. */
async function pixels(svg: Buffer) {
  const { width, height } = await sharp(svg).metadata();
  const scale = Math.min(3, Math.max(1, Math.floor(1000 / Math.max(width, height))));
  return sharp(svg, { density: 72 * scale });
}

export const asPNG = async (svg: Buffer) => (await pixels(svg)).png({ compressionLevel: 9, palette: true }).toBuffer();

const jpeg = async (svg: Buffer) =>
  (await pixels(svg)).flatten({ background: '#fff' }).jpeg({ quality: 88, mozjpeg: true }).toBuffer();

/** A plain web server and the phone shell tell the browser what a file is by its ending, so the bytes have to fit. */
const formats: Record<string, ((svg: Buffer) => Promise<Buffer>) | undefined> = {
  '.jpeg': jpeg,
  '.jpg': jpeg,
  '.png': asPNG,
  '.svg': (svg) => Promise.resolve(svg),
};

const isNamed = (path: string): path is PictureName => Object.hasOwn(namedPictures, path);

/** The file at a path of the shop, in its colours: a named picture, or a drawing such as "pictures/logo/shop.svg". */
export async function shopPicture(path: string, { store, theme }: ShopSettings): Promise<Buffer | undefined> {
  const drawing = isNamed(path) ? `${namedPictures[path]}.svg` : /^pictures\/(.+)$/s.exec(path)?.[1];
  const svg = drawing && drawPicture(drawing, { title: store.title, accent: theme['--shop-accent'] });
  return svg ? formats[extname(path).toLowerCase()]?.(Buffer.from(svg)) : undefined;
}

/** What the names of pictures end in. Where a computer hides the endings, an owner may have added a second one. */
const endings = /(\.(avif|gif|jfif|jpe?g|png|svg|webp))+$/i;

export const hasPictureEnding = (url: string) => endings.test(url.replace(/[?#].*$/s, ''));

/** The same for names that differ only in capital letters and endings, or were copied from a URL. */
export const looseName = (path: string) => path.replaceAll('%20', ' ').normalize().toLowerCase().replace(endings, '');

/** Where a setting stands, in whichever entry of a list. */
const placeOf = (path: string) => path.replace(/\.\d+/g, '');

/**
 * The pictures that a shop's settings ask for: where, and by which URL. One without an ending is known by its place, at
 * which some shop has a drawing.
 */
export async function askedPictures({ store, texts }: ShopSettings): Promise<[setting: string, url: string][]> {
  const samples = await Promise.all((await shopNames()).map(shopSettings));
  const drawings = samples.flatMap((settings) => textsIn(settings)).filter(([, text]) => hasPictureEnding(text));
  const places = new Set(drawings.map(([path]) => placeOf(path)));
  return textsIn({ store, texts }).filter(
    ([path, text]) => text && (hasPictureEnding(text) || places.has(placeOf(path))),
  );
}

/** Whether the setting has the picture's whole URL, or the picture itself. "C:/logo.png" is neither. */
export const isElsewhere = (url: string) => /^(https?:|data:|\/\/)/i.test(url);

/** The readable path without its first "/", or nothing when it cannot be decoded. */
export function pathOf(url: string): string | undefined {
  try {
    const path = decodeURIComponent(url.replace(/[?#].*$/s, '')).replace(/^(\.?\/)+/, '');
    return path.includes('\0') ? undefined : path;
  } catch {
    return undefined;
  }
}

/** The paths of all pictures that a shop serves itself: the named ones, and those that its settings ask for. */
export async function picturesOf(settings: ShopSettings): Promise<string[]> {
  const asked = (await askedPictures(settings)).map(([, url]) => (isElsewhere(url) ? undefined : pathOf(url)));
  return [...new Set([...Object.keys(namedPictures), ...asked.filter((path) => path !== undefined)])];
}
