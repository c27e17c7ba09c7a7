import { cp, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { compile, compiled } from './compile.mjs';
import { licences } from './licences.mjs';
import { mapsNeed } from './maps-need.mjs';
import { ensurePackages } from './packages.mjs';
import { Stop } from './run.mjs';
import { builtSettings, forPhoneApp, shopNames, withSettings } from './shop-page.mjs';
import { standInsIn } from './stand-ins.mjs';

/** The shop that the command line names. @param {string} command what to write before its name */
export async function askedShop(command) {
  const shops = await shopNames();
  const shop = process.argv[2];
  if (shop && shops.includes(shop)) return shop;
  throw new Stop(
    `${shop ? `There is no shop "${shop}".` : `Which shop? ${command} <shop>`} The shops are:\n  ${shops.join(', ')}`,
  );
}

/** Where an owner's own pictures lie. @param {string} shop */
const ownPictures = (shop) => `live/${shop}`;

/**
 * The settings with which a shop is built for its customers, once they have no fault. From here on, tools in TypeScript
 * can be imported.
 * @param {string} shop
 */
export async function checkedSettings(shop) {
  await ensurePackages();
  const { register } = await import('tsx/esm/api');
  register();
  const { checkLive, checkShops } = await import('./shop-check.ts');
  await checkShops();
  await checkLive(shop);
  const { withOwnPictures } = await import('./own-pictures.ts');
  return withOwnPictures(await builtSettings(shop), ownPictures(shop));
}

/**
 * Writes all files of a shop for its customers.
 * @param {string} shop
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 * @param {string} folder is emptied before
 * @param {{ inPhoneApp?: boolean }} [options]
 * @returns {Promise<{ html: string, remarks: string[] }>} its index.html, and what the owner has to know of the pictures
 */
export async function writeShop(shop, settings, folder, { inPhoneApp = false } = {}) {
  await compile('production');
  const { writePictures } = await import('./own-pictures.ts');
  await rm(folder, { recursive: true, force: true });
  // the compressed copies are for web servers
  const wanted = (/** @type {string} */ file) => !inPhoneApp || !file.endsWith('.br');
  await cp(compiled('production'), folder, { recursive: true, filter: wanted });
  const page = join(folder, 'index.html');
  const website = withSettings(await readFile(page, 'utf8'), settings);
  const html = inPhoneApp ? forPhoneApp(website, settings) : website;
  await writeFile(page, html);
  await writeFile(join(folder, '3rdpartylicenses.txt'), await licences(dirname(compiled('production'))));
  return { html, remarks: await writePictures(settings, ownPictures(shop), folder) };
}

/**
 * Tells the owner what is not yet for customers.
 * @param {string} shop
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 * @param {string[]} remarks
 */
export function warn(shop, settings, remarks) {
  const need = mapsNeed(settings);
  for (const remark of need ? [need, ...remarks] : remarks) console.warn(`\nWARNING: ${remark}`);
  const standIns = standInsIn(settings);
  if (!standIns.length) return;
  console.warn(
    `\nWARNING: not for customers yet. These settings still belong to the stand-ins, or name a made-up host or app:\n` +
      `  ${standIns.join('\n  ')}\nGive them their real values in live/${shop}.json. README.md says what they are: "Point a shop at real services".`,
  );
}
