import { cp, mkdir, readFile, rm, writeFile } from 'node:fs/promises';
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
  return builtSettings(shop);
}

/**
 * Writes all files of a shop for its customers.
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 * @param {string} folder is emptied before
 * @param {{ inPhoneApp?: boolean }} [options]
 * @returns {Promise<string>} its index.html
 */
export async function writeShop(settings, folder, { inPhoneApp = false } = {}) {
  await compile('production');
  const { picturesOf, shopPicture } = await import('./pictures.ts');
  await rm(folder, { recursive: true, force: true });
  // the compressed copies are for web servers
  const wanted = (/** @type {string} */ file) => !inPhoneApp || !file.endsWith('.br');
  await cp(compiled('production'), folder, { recursive: true, filter: wanted });
  const page = join(folder, 'index.html');
  const website = withSettings(await readFile(page, 'utf8'), settings);
  const html = inPhoneApp ? forPhoneApp(website) : website;
  await writeFile(page, html);
  await writeFile(join(folder, '3rdpartylicenses.txt'), await licences(dirname(compiled('production'))));

  for (const path of picturesOf(settings)) {
    const picture = await shopPicture(path, settings);
    if (!picture) throw new Stop(`Nobody draws ${path}: give it a row in src/app/core/shop/named-pictures.ts.`);
    const file = join(folder, path);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, picture);
  }
  return html;
}

/**
 * Tells the owner which settings are not yet for customers.
 * @param {string} shop
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 */
export function warnOfStandIns(shop, settings) {
  const need = mapsNeed(settings);
  if (need) console.warn(`\nWARNING: ${need}`);
  const standIns = standInsIn(settings);
  if (!standIns.length) return;
  console.warn(
    `\nWARNING: not for customers yet. These settings still belong to the stand-ins, or name a made-up host or app:\n` +
      `  ${standIns.join('\n  ')}\nGive them their real values in live/${shop}.json. README.md says what they are: "Point a shop at real services".`,
  );
}
