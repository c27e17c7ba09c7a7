import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { contentPolicyElement } from './content-policy.mjs';
import { root, Stop } from './run.mjs';
import { wholeTheme } from './theme.mjs';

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
 * Lays values over settings: objects key by key, lists and single values whole. `null` takes a setting away.
 * @template T
 * @param {T} below
 * @param {unknown} above
 * @returns {T}
 */
export function laidOver(below, above) {
  /** @param {unknown} value */
  const isObject = (value) => typeof value === 'object' && value !== null && !Array.isArray(value);
  if (!isObject(below) || !isObject(above)) return /** @type {T} */ (above);
  const result = { .../** @type {Record<string, unknown>} */ (below) };
  for (const [key, value] of Object.entries(/** @type {object} */ (above)))
    result[key] = value === null ? undefined : laidOver(result[key], value);
  return /** @type {T} */ (result);
}

/**
 * The text of `live/<shop>.json`: what customers get in place of the settings that belong to the stand-ins.
 * @param {string} shop
 * @returns {Promise<string | undefined>} nothing, where the shop has none
 */
export async function liveText(shop) {
  const text = await readFile(join(root, 'live', `${shop}.json`), 'utf8').catch((error) => {
    if (error.code === 'ENOENT') return undefined;
    throw error;
  });
  // some editors put an invisible mark before it, which is no JSON
  return text?.replace(/^\uFEFF/, '');
}

/**
 * The settings with which a shop is built for its customers.
 * @param {string} shop
 * @returns {ReturnType<typeof shopSettings>}
 */
export async function builtSettings(shop) {
  return laidOver(await shopSettings(shop), JSON.parse((await liveText(shop)) ?? '{}'));
}

/**
 * Replaces a part of a compiled file. A newer compiler may write it differently: that has to stop the build, or the file
 * would go out without the change.
 * @param {string} file
 * @param {string | RegExp} part
 * @param {(found: string, ...groups: string[]) => string} change
 */
export function replaced(file, part, change) {
  let found = false;
  const result = file.replace(part, (...match) => {
    found = true;
    return change(...match);
  });
  if (!found) throw new Stop(`No compiled file has ${part}. What replaces it has to follow the compiler.`);
  return result;
}

/**
 * Changes the data in one of the JSON elements of index.html.
 * @param {string} page
 * @param {string} id
 * @param {(before: unknown) => unknown} change
 */
function withData(page, id, change) {
  return replaced(
    page,
    new RegExp(`(<script type="application/json" id="${id}">)([^<]*)`),
    // "<" could end the script element early
    (_all, open = '', before = '') => open + JSON.stringify(change(JSON.parse(before))).replaceAll('<', '\\u003c'),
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
 * Makes the compiled index.html that of one shop: its settings with all colours, and its first scripts alone.
 * @param {string} page
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 */
export function withSettings(page, settings) {
  /** @param {unknown} scripts */
  const own = (scripts) => /** @type {Record<string, unknown>} */ (scripts)[settings.store.title] ?? [];
  const whole = { ...settings, theme: wholeTheme(settings.theme) };
  return withData(withData(page, 'first-scripts', own), 'store', () => whole);
}

/**
 * The phone app's page fills the whole screen, and its styles leave room for the clock, the notch and the home line. A
 * browser keeps its pages clear of them by itself.
 * @param {string} page
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 */
export function forPhoneApp(page, settings) {
  const whole = replaced(page, 'initial-scale=1"', () => 'initial-scale=1, viewport-fit=cover"');
  // before whatever it is to judge
  return replaced(whole, /<meta charset="[^>]*>/, (charset) => charset + contentPolicyElement(whole, settings));
}
