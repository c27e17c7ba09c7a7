/*
 * Builds a tiny compile by hand in a temporary folder and changes file sizes between calls, so
 * that one budget at a time is broken. The stats make shared.js part of the first load, as a
 * static import, and page.js a later chunk, as a dynamic one.
 */
import assert from 'node:assert/strict';
import { randomBytes } from 'node:crypto';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { checkBudgets } from './budgets.mjs';

test('a compile over its budgets names what is too heavy', async (context) => {
  const folder = await mkdtemp(join(tmpdir(), 'budgets-'));
  context.after(() => rm(folder, { recursive: true }));
  await mkdir(join(folder, 'browser'));
  /** Random text of so many kilobytes hardly compresses. @param {string} file @param {number} size */
  const lay = (file, size) => writeFile(join(folder, 'browser', file), randomBytes(size * 1000));
  await writeFile(join(folder, 'browser/index.html'), '<script src="main.js" type="module"></script>');
  await writeFile(
    join(folder, 'stats.json'),
    JSON.stringify({
      outputs: {
        'main.js': {
          inputs: {},
          imports: [
            { path: 'shared.js', kind: 'import-statement' },
            { path: 'page.js', kind: 'dynamic-import' },
          ],
        },
        'shared.js': { inputs: {}, imports: [] },
        'page.js': { inputs: {}, imports: [], entryPoint: 'src/app/pages/cart/cart.routes.ts' },
      },
    }),
  );

  // The first load is 70 + 50 = 120 kB, the later chunk 35 kB: both pass.
  await Promise.all([lay('main.js', 70), lay('shared.js', 50), lay('page.js', 35)]);
  await checkBudgets(folder);
  await lay('page.js', 45);
  // The error names the chunk by its entry point.
  await assert.rejects(checkBudgets(folder), /cart\.routes\.ts/);
  await Promise.all([lay('page.js', 35), lay('shared.js', 70)]);
  // Now 70 + 70 = 140 kB, with page.js light again.
  await assert.rejects(checkBudgets(folder), /First load: 14/);
  // The script pattern needs double quotes, so nothing is found to weigh.
  await writeFile(join(folder, 'browser/index.html'), "<script src='main.js' type='module'></script>");
  await assert.rejects(checkBudgets(folder), /no script/);
});
