import { createHash } from 'node:crypto';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { checkBudgets } from './budgets.mjs';
import { ensurePackages } from './packages.mjs';
import { root, run, Stop, stopped } from './run.mjs';

export const compiled = join(root, 'dist/app/browser');
const stamp = join(root, 'dist/app/sources');

/** One text that changes with anything that the compiler reads or that a compile is measured by. */
async function fingerprint() {
  const hash = createHash('sha256');
  const inSrc = await readdir(join(root, 'src'), { recursive: true, withFileTypes: true });
  const files = inSrc
    .filter((entry) => entry.isFile() && !entry.name.endsWith('.spec.ts'))
    .map((entry) => join(entry.parentPath ?? entry.path, entry.name));
  const settings = [
    'angular.json',
    'tsconfig.json',
    'tsconfig.app.json',
    'package-lock.json',
    'tools/settings.mjs',
  ].map((name) => join(root, name));
  for (const file of [...files.sort(), ...settings, fileURLToPath(import.meta.url)])
    hash.update(file).update(await readFile(file));
  return hash.digest('hex');
}

/** Compiles the app, unless nothing changed since the last time. */
export async function compile() {
  const sources = await fingerprint();
  if ((await readFile(stamp, 'utf8').catch(() => '')) === sources) return;
  const code = await run(['node_modules/@angular/cli/bin/ng.js', 'build', '--stats-json', '--progress=false'], {
    // joins the many small files that every page needs: two scripts at the start in place of a dozen
    env: { NG_BUILD_OPTIMIZE_CHUNKS: '1' },
  });
  if (code) throw new Stop('The app does not compile.');
  await checkBudgets(join(root, 'dist/app'));
  await writeFile(stamp, sources);
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  await ensurePackages().then(compile).catch(stopped);
}
