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

/** The element of index.html that holds data of this name. @param {string} id */
const placeOf = (id) => new RegExp(`(<script type="application/json" id="${id}">)([^<]*)(</script>)`);

/**
 * @param {string} page
 * @param {string} id
 * @param {(before: unknown) => unknown} change
 */
function withData(page, id, change) {
  if (!placeOf(id).test(page)) throw new Error(`index.html has no place for "${id}"`);
  return page.replace(
    placeOf(id),
    // "<" could end the script element early
    (_all, open, before, close) => open + JSON.stringify(change(JSON.parse(before))).replaceAll('<', '\\u003c') + close,
  );
}

/**
 * Writes into the compiled index.html which scripts the first pages need.
 * @param {string} page
 * @param {Record<string, { at: string, files: string[] }[]>} scripts by the shop's title
 */
export function withFirstScripts(page, scripts) {
  return withData(page, 'first-scripts', () => scripts);
}

/**
 * Makes the compiled index.html that of one shop: its settings, and its first scripts alone.
 * @param {string} page
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 */
export function withSettings(page, settings) {
  /** @param {unknown} scripts */
  const own = (scripts) => /** @type {Record<string, unknown>} */ (scripts)[settings.store.title] ?? [];
  return withData(withData(page, 'first-scripts', own), 'store', () => settings);
}
