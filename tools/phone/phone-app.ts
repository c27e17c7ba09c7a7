import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import sharp, { type Sharp } from 'sharp';
import { drawPicture } from '../../services/pictures/draw.ts';
import type { ShopSettings } from '../../src/app/core/shop/shop-settings.ts';
import { root, Stop } from '../run.mjs';

/** A shop's app as the phone projects need it. */
export interface PhoneApp {
  id: string;
  title: string;
  version: string;
  /** A whole number that rises with the version: stores take no upload without a higher one. */
  build: string;
  /** Whether it asks for the phone's position. */
  hasMaps: boolean;
  icon: { ground: string; android: Record<string, Buffer>; ios: Buffer; store: Buffer };
  /** What shows while the app starts: a picture in the middle of a plain ground. */
  start: { ground: string; android: Buffer; ios: Buffer };
}

export const buildNumber = (version: string) =>
  String(version.split('.').reduce((number, part) => number * 1000 + Number(part), 0));

/** The smallest icon that no store or phone has to enlarge. */
const iconSize = 1024;

const clear = { r: 0, g: 0, b: 0, alpha: 0 };

const png = (picture: Sharp) => picture.png({ compressionLevel: 9 }).toBuffer();

const sized = (picture: Buffer, size: number) => sharp(picture).resize(size, size);

/** The picture in the middle of a larger square. */
async function centred(picture: Buffer, width: number, size: number, background: string | typeof clear) {
  const input = await sharp(picture).resize(Math.round(width), Math.round(width), { fit: 'inside' }).png().toBuffer();
  return png(sharp({ create: { width: size, height: size, channels: 4, background } }).composite([{ input }]));
}

/** The same with round corners; with `corner` 0.5 it is a circle. */
async function rounded(picture: Buffer, size: number, corner: number) {
  const shape = `<svg width="${size}" height="${size}"><rect width="${size}" height="${size}" rx="${size * corner}"/></svg>`;
  return png(sized(picture, size).composite([{ input: Buffer.from(shape), blend: 'dest-in' }]));
}

/** The colour of the picture's corner, white where that is clear. */
async function groundOf(picture: Buffer): Promise<string> {
  const corner = await sharp(picture)
    .extract({ left: 0, top: 0, width: 1, height: 1 })
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .removeAlpha()
    .raw()
    .toBuffer();
  return `#${corner.subarray(0, 3).toString('hex')}`;
}

/** A picture that the settings name, as large as it is; a drawing as large as an icon. */
async function ownPicture(setting: string, path: string): Promise<Buffer> {
  const file = await readFile(join(root, path)).catch(() => undefined);
  if (!file) throw new Stop(`environment.phoneApp.${setting}: there is no file "${path}" in live/<shop>/.`);
  try {
    const { format, width, height } = await sharp(file).metadata();
    const density = format === 'svg' ? (72 * iconSize) / Math.max(width, height) : 72;
    // phones store photographs as the camera was held, with a note of how to turn them
    return await sharp(file, { density }).autoOrient().png().toBuffer();
  } catch {
    throw new Stop(`environment.phoneApp.${setting}: "${path}" is no PNG, JPEG, WebP or SVG.`);
  }
}

async function ownIcon(path: string): Promise<Buffer> {
  const picture = await ownPicture('icon', path);
  const { width, height } = await sharp(picture).metadata();
  if (width !== height || width < iconSize)
    throw new Stop(
      `environment.phoneApp.icon: "${path}" is ${width} by ${height} pixels. It has to be square, and at least ${iconSize} wide.`,
    );
  return sized(picture, iconSize).flatten({ background: '#fff' }).png().toBuffer();
}

/** The sign of the shop's logo, on white. */
async function drawnIcon({ store, theme }: ShopSettings): Promise<Buffer> {
  const sign = drawPicture('favicon/shop.svg', { title: store.title, accent: theme['--shop-accent'] }) ?? '';
  const drawing = await sharp(Buffer.from(sign), { density: 72 * 12 })
    .png()
    .toBuffer();
  return sharp(await centred(drawing, iconSize * 0.66, iconSize, '#fff'))
    .removeAlpha()
    .png()
    .toBuffer();
}

/** Pixels for each point of the screen. */
const densities = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 };

async function androidIcons(icon: Buffer): Promise<Record<string, Buffer>> {
  const files = Object.entries(densities).map(async ([name, density]) => [
    [`mipmap-${name}/ic_launcher.png`, await rounded(icon, 48 * density, 0.2)],
    [`mipmap-${name}/ic_launcher_round.png`, await rounded(icon, 48 * density, 0.5)],
    // the phone cuts its own shape out of the middle 72 of 108 points
    [`mipmap-${name}/ic_launcher_foreground.png`, await centred(icon, 72 * density, 108 * density, clear)],
  ]);
  return Object.fromEntries((await Promise.all(files)).flat()) as Record<string, Buffer>;
}

/** @throws Stop where the settings name a picture that will not do */
export async function phoneAppOf(settings: ShopSettings): Promise<PhoneApp> {
  const { phoneApp } = settings.environment;
  if (!phoneApp) throw new Stop('This shop has no phone app: its settings have no environment.phoneApp.');
  const icon = phoneApp.icon ? await ownIcon(phoneApp.icon) : await drawnIcon(settings);
  const own = phoneApp.startPicture && (await ownPicture('startPicture', phoneApp.startPicture));
  const start = own || (await rounded(icon, iconSize, 0.22));
  const ground = await groundOf(own || icon);
  const { width, height } = await sharp(start).metadata();
  // Android shows a circle of 192 out of 288 points, so the picture's corners have to fit in there; an icon's are round
  const share = own ? (184 * Math.max(width, height)) / Math.hypot(width, height) / 288 : 152 / 288;
  return {
    id: phoneApp.id,
    title: settings.store.title,
    version: phoneApp.version,
    build: buildNumber(phoneApp.version),
    hasMaps: !!settings.environment.maps,
    icon: {
      ground: await groundOf(icon),
      android: await androidIcons(icon),
      ios: await png(sharp(icon).removeAlpha()),
      store: await png(sized(icon, 512)),
    },
    start: {
      ground,
      android: await centred(start, 864 * share, 864, clear),
      // as wide as the longer side of the screen, whatever its proportions
      ios: await centred(start, 2732 * share * 0.34, 2732, ground),
    },
  };
}
