import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { test } from 'node:test';
import { root } from './run.mjs';
import { shopFaults } from './shop-check.ts';

test('a copied settings file is refused until it is a shop of its own, and says what is missing', async () => {
  const text = await readFile(join(root, 'shops/trombey.json'), 'utf8');
  const faultsOf = (...changes: [from: string, to: string][]) =>
    shopFaults({
      'trombey.json': text,
      'copy.json': changes.reduce((copy, [from, to]) => copy.replaceAll(from, to), text),
    });

  for (const [told, ...changes] of [
    [/unknown\. Add it to shopTitles/, ['"Trombey"', '"Nowhere"']],
    [/Write the same into both/, ['"title": "Trombey"', '"title": "Wendalis"']],
    [/no home page opens for the orgId "nowhere"/, ['"zorvik"', '"nowhere"']],
    [/DOMAIN_NAME is that of Trombey/, ['"Trombey"', '"Wendalis"']],
    [/JSON/, ['"orgId": ', '"orgId" ']],
    // a misspelt key is told with its line
    [/copy\.json:\d+ .*currenzy/, ['"currency"', '"currenzy"']],
  ] as [RegExp, ...[string, string][]][]) {
    const faults = faultsOf(...changes);
    assert.equal(faults.length, 1);
    assert.match(faults[0], told);
  }
  // the same shop at another fleet
  assert.deepEqual(faultsOf(['http://127.0.0.1"', 'https://services.example"']), []);
});
