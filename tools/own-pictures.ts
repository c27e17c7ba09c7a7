import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, join, posix, relative, sep } from 'node:path';
import sharp from 'sharp';
import { namedPictures } from '../src/app/core/shop/named-pictures.ts';
import type { ShopSettings } from '../src/app/core/shop/shop-settings.ts';
import {
  asPNG,
  askedPictures,
  hasPictureEnding,
  isElsewhere,
  looseName,
  pathOf,
  picturesOf,
  shopPicture,
} from './pictures.ts';
import { root } from './run.mjs';
import { onThisMachine } from './stand-ins.mjs';

/** Bytes. README.md advises the same for the largest photographs. */
const largest = 200_000;

/** What the systems of computers put into folders by themselves. */
const bySystems = /^(\..*|thumbs\.db|desktop\.ini)$/i;

/** An owner's own pictures, in `live/<shop>` beside the live settings, each under the name by which the shop asks for it. */
async function filesIn(own: string): Promise<string[]> {
  const folder = join(root, own);
  const entries = await readdir(folder, { recursive: true, withFileTypes: true }).catch(() => []);
  return entries
    .filter((entry) => !entry.isDirectory() && !bySystems.test(entry.name))
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).split(sep).join('/'))
    .sort();
}

/** Whether a drawing with a fixed name is called so, whatever its folder. */
const isNamedElsewhere = (file: string) =>
  Object.keys(namedPictures).some((path) => looseName(posix.basename(path)) === looseName(posix.basename(file)));

/** The own file for a path. Its capital letters and its ending may be others, and the path may begin with the folder. */
function fileFor(path: string, files: readonly string[], own: string): string | undefined {
  const name = path.replace(`${own}/`, '');
  if (files.includes(name) || !hasPictureEnding(name)) return files.find((file) => file === name);
  return files.find((file) => looseName(file) === looseName(name));
}

/**
 * The picture in a form that browsers show under this path, if there is one. They tell photographs apart by the bytes,
 * whatever the name ends in, but know an SVG by its ending alone.
 */
async function fitted(picture: Buffer, path: string): Promise<Buffer | undefined> {
  try {
    const { mediaType = '' } = await sharp(picture).metadata();
    if (!/^image\/(avif|gif|jpeg|png|svg\+xml|webp)$/.test(mediaType)) return undefined;
    const isSvg = mediaType === 'image/svg+xml';
    if (isSvg === /\.svg$/i.test(path)) return picture;
    if (isSvg) return await asPNG(picture);
    const { data, info } = await sharp(picture)
      .autoOrient()
      .webp({ quality: 90 })
      .toBuffer({ resolveWithObject: true });
    const size = `width="${info.width}" height="${info.height}"`;
    const image = `<image ${size} href="data:image/webp;base64,${data.toString('base64')}"/>`;
    return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${image}</svg>`);
  } catch {
    return undefined;
  }
}

/**
 * The settings with what an owner's own pictures mean for them: the hosts of those that lie elsewhere, and where the
 * phone app's icon and start picture are in this project.
 * @param own the folder of the pictures that lie here
 */
export async function withOwnPictures(settings: ShopSettings, own: string): Promise<ShopSettings> {
  const { store, environment } = settings;
  const { pictureHosts = [], phoneApp } = environment;
  const hosts = (await askedPictures(settings))
    .filter(([, url]) => /^(https?:)?\/\//i.test(url) && URL.canParse(url, store.DOMAIN_NAME))
    .map(([, url]) => new URL(url, store.DOMAIN_NAME).origin);
  const files = await filesIn(own);
  const inProject = (path = '') => {
    const file = fileFor(path, files, own);
    return file ? `${own}/${file}` : path;
  };
  const pictures = { icon: inProject(phoneApp?.icon), startPicture: inProject(phoneApp?.startPicture) };
  return {
    ...settings,
    environment: {
      ...environment,
      pictureHosts: [...new Set([...pictureHosts, ...hosts])],
      phoneApp: phoneApp && { ...phoneApp, ...pictures },
    },
  };
}

/**
 * Writes all pictures that a shop serves itself: its owner's, and drawings in the place of the others.
 * @param own the folder of the owner's pictures
 * @param folder the one of the built shop
 * @returns what the owner has to know about the pictures
 */
export async function writePictures(settings: ShopSettings, own: string, folder: string): Promise<string[]> {
  const { assetURL, phoneApp } = settings.environment;
  const files = await filesIn(own);
  const written = new Set<string | undefined>();
  const used = new Set([phoneApp?.icon, phoneApp?.startPicture].map((path) => path?.replace(`${own}/`, '')));
  const unknown = new Set<string>();
  const large = new Set<string>();

  const write = async (path: string, picture?: Buffer) => {
    if (!picture) return;
    const file = join(folder, path);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, picture);
    written.add(path);
  };
  const writeOwn = async (file: string, path: string) => {
    used.add(file);
    const picture = await fitted(await readFile(join(root, own, file)), path);
    await write(path, picture);
    if (!picture) unknown.add(file);
    else if (picture.length > largest) large.add(`${file} (${Math.round(picture.length / 1000)} kB)`);
  };

  for (const path of await picturesOf(settings)) {
    const file = fileFor(path, files, own);
    if (file) await writeOwn(file, path);
    if (!written.has(path)) await write(path, await shopPicture(path, settings));
  }
  // texts of the services may show them
  const others = files.filter((file) => !used.has(file));
  for (const file of others) await writeOwn(file, file);

  const asked = await askedPictures(settings);
  // one that is there, but in a form that no browser shows, is told of as such
  const isThere = (path: string) => written.has(path) || unknown.has(fileFor(path, files, own) ?? '');
  const missing = asked.filter(([, url]) => !isElsewhere(url) && !isThere(pathOf(url) ?? ''));
  const insecure = asked.filter(([, url]) => /^(http:)?\/\//i.test(url) && !onThisMachine.test(url));
  const told = ([setting, url]: [string, string]) => `${setting}: ${url}`;
  const remarks: [remark: string, about: Iterable<string>][] = [
    [
      `These settings ask for pictures that are not there. Put each into ${own}/, under the name that its setting has, with the ending, and without "#", "%", ":" or "\\"`,
      missing.map(told),
    ],
    ['Phones load no pictures over "http:". Let these URLs begin with "https:"', insecure.map(told)],
    [
      `These pictures of ${own}/ replace nothing: no drawing has such a name in such a folder`,
      others.filter(
        (file) => !unknown.has(file) && (/^(assets|CommonAsset|pictures)\//i.test(file) || isNamedElsewhere(file)),
      ),
    ],
    [
      `Browsers do not show these files of ${own}/. Save each in its place as JPEG, PNG or WebP (renaming is not enough)`,
      unknown,
    ],
    [`These pictures of ${own}/ load slowly on phones. README.md says how large they should be: "Photographs"`, large],
    [
      `The shop takes these pictures from environment.assetURL, and not from ${own}/. Replace them there`,
      assetURL ? files.filter((file) => file.startsWith('CommonAsset/')) : [],
    ],
  ];
  return remarks
    .map(([remark, about]) => [`${remark}:`, ...about])
    .filter(({ length }) => length > 1)
    .map((lines) => lines.join('\n  '));
}
