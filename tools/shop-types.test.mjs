/*
 * Checks the settings of the shops in two directions: the real files must give no faults, and
 * files spoilt on purpose must each give one. The spoilt ones are made in memory from a real
 * shop's settings.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { test } from 'node:test';
import { root } from './run.mjs';
import { shopFaults } from './shop-check.ts';
import { shopNames, shopSettings } from './shop-page.mjs';
import { settingsFaults } from './shop-types.mjs';

test('every shop can be opened, with settings that are what the app takes them for', async () => {
  /** @type {Record<string, string>} */
  const files = {};
  for (const shop of await shopNames())
    files[`${shop}.json`] = await readFile(join(root, 'shops', `${shop}.json`), 'utf8');
  assert.deepEqual(shopFaults(files), []);
});

test('a misspelt, wrongly typed or missing text is a fault', async () => {
  const settings = await shopSettings('yarrowin');
  // Each key becomes a file name and says what is wrong in it.
  const wrong = {
    block: { heder: {} },
    key: { signOut: { reloadOn: [] } },
    'key-in-a-list': { home: { partners: [{ name: 'Almvark', image: '', lnik: '' }] } },
    kind: { footer: { tagline: 'Good cloth.' } },
    word: { footer: { icons: [{ network: 'facebok' }] } },
    missing: { contact: { company: 'Yarrowin' } },
  };
  const files = Object.entries(wrong).map(([name, texts]) => [`${name}.json`, JSON.stringify({ ...settings, texts })]);
  // `JSON.stringify` writes one line, so each fault stands at `:1`. Comparing sorted names also
  // catches a file reported twice or not at all.
  const faulty = settingsFaults(Object.fromEntries(files)).map((fault) => /([\w-]+)\.json:1 /.exec(fault)?.[1]);
  assert.deepEqual(faulty.sort(), Object.keys(wrong).sort());
});
