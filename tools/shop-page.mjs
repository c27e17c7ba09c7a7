import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { root } from './run.mjs';

/** @returns {Promise<string[]>} the names of all shops, as their settings files are named */
export async function shopNames() {
  const files = await readdir(join(root, 'shops')).catch(() => []);
  return files
    .filter((file) => file.endsWith('.json'))
    .map((file) => file.slice(0, -'.json'.length))
    .sort();
}

/**
 * @param {string} shop
 * @returns {Promise<import('../src/app/core/shop/shop-settings.ts').ShopSettings>}
 */
export async function shopSettings(shop) {
  return JSON.parse(await readFile(join(root, 'shops', `${shop}.json`), 'utf8'));
}

/**
 * Writes a shop's settings into the compiled index.html.
 * @param {string} page
 * @param {unknown} settings
 */
export function withSettings(page, settings) {
  const place = /(<script type="application\/json" id="store">)[^<]*(<\/script>)/;
  if (!place.test(page)) throw new Error('index.html has no place for the settings of a shop');
  // "<" could end the script element early
  const text = JSON.stringify(settings).replaceAll('<', '\\u003c');
  return page.replace(place, (_all, open, close) => open + text + close);
}
