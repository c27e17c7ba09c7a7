import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { Stop } from './run.mjs';
import { budgets } from './settings.mjs';

const compress = promisify(brotliCompress);

/**
 * @typedef {{ entryPoint?: string, inputs: Record<string, { bytesInOutput: number }>,
 *   imports: { path: string, kind: string, external?: boolean }[] }} Output
 */

/**
 * The file's name with the source by which it can be recognised: the one it starts at, or else its largest one.
 * @param {string} file
 * @param {Output | undefined} output
 */
function nameOf(file, output) {
  const largest = Object.entries(output?.inputs ?? {}).sort((a, b) => b[1].bytesInOutput - a[1].bytesInOutput)[0]?.[0];
  const source = output?.entryPoint ?? largest;
  return source ? `${file} (${source})` : file;
}

/**
 * Measures a finished compile and throws when a file is heavier than allowed.
 * @param {string} folder holds `browser/` and the compiler's `stats.json`
 */
export async function checkBudgets(folder) {
  const browser = join(folder, 'browser');
  /** @type {Record<string, Output>} */
  const outputs = JSON.parse(await readFile(join(folder, 'stats.json'), 'utf8')).outputs;
  const page = await readFile(join(browser, 'index.html'), 'utf8');

  const first = new Set([...page.matchAll(/(?:src|href)="([^":]+\.(?:js|css))"/g)].map((match) => match[1] ?? ''));
  if (![...first].some((file) => file.endsWith('.js')))
    throw new Stop('The compiled index.html has no script to weigh.');
  for (const file of first) {
    for (const { path, kind } of outputs[file]?.imports ?? []) if (kind === 'import-statement') first.add(path);
  }

  const files = (await readdir(browser, { recursive: true })).filter((file) => /\.(js|css)$/.test(file));
  const sizes = await Promise.all(
    files.map(async (file) => ({ file, size: (await compress(await readFile(join(browser, file)))).length / 1000 })),
  );
  const firstLoad = sizes.filter(({ file }) => first.has(file)).reduce((sum, { size }) => sum + size, 0);
  const faults = sizes
    .filter(({ file, size }) => !first.has(file) && size > budgets.laterChunk)
    .map(({ file, size }) => `${nameOf(file, outputs[file])}: ${size.toFixed(1)} kB, at most ${budgets.laterChunk} kB`);
  if (firstLoad > budgets.firstLoad) {
    faults.unshift(`First load: ${firstLoad.toFixed(1)} kB, at most ${budgets.firstLoad} kB`);
  }
  if (faults.length) throw new Stop(`Too heavy, compressed:\n  ${faults.join('\n  ')}`);
  console.info(`First load ${firstLoad.toFixed(1)} kB compressed, at most ${budgets.firstLoad} kB.`);
}
