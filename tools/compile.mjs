import { createHash } from 'node:crypto';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { checkBudgets } from './budgets.mjs';
import { captured, root, Stop } from './run.mjs';
import { joinsScripts } from './settings.mjs';

/** @typedef {'production' | 'development'} Build a configuration of angular.json */

/** @type {Record<Build, string[]>} */
const builds = {
  production: ['--stats-json'],
  // compiled before nearly every run of journeys, which need no source maps
  development: ['--source-map=false', '--stats-json'],
};

/** @param {Build} build */
const folderOf = (build) => join(root, 'dist/app', build);

/** The folder that a web server serves. @param {Build} build */
export const compiled = (build) => join(folderOf(build), 'browser');

/** A hash of everything that the outcome of a compile depends on. */
async function fingerprint() {
  const hash = createHash('sha256').update(`joined: ${joinsScripts}`);
  const inSrc = await readdir(join(root, 'src'), { recursive: true, withFileTypes: true });
  const files = inSrc
    .filter((entry) => entry.isFile() && !entry.name.endsWith('.spec.ts'))
    .map((entry) => join(entry.parentPath ?? entry.path, entry.name));
  const settings = [
    '.browserslistrc',
    'angular.json',
    'tsconfig.json',
    'tsconfig.app.json',
    'package-lock.json',
    'tools/budgets.mjs',
    'tools/link/first-pages.ts',
    'tools/link/link.ts',
    'tools/settings.mjs',
    'tools/shop-page.mjs',
  ].map((name) => join(root, name));
  for (const file of [...files.sort(), ...settings, fileURLToPath(import.meta.url)])
    hash.update(file).update(await readFile(file));
  return hash.digest('hex');
}

/** @param {Build} build */
async function joinScripts(build) {
  const { code, output } = await captured(['--import', 'tsx', 'tools/link/link.ts', folderOf(build), build]);
  if (code)
    throw new Stop(
      `${output}\n\nThe scripts could not be joined. LINK=no builds without it: see ARCHITECTURE.md, "An upgrade".`,
    );
}

/** Compiles the app, unless nothing changed since the last time. @param {Build} build */
export async function compile(build) {
  const stamp = join(folderOf(build), 'sources');
  const sources = await fingerprint();
  if ((await readFile(stamp, 'utf8').catch(() => '')) === sources) return;
  const ng = ['node_modules/@angular/cli/bin/ng.js', 'build', '--configuration', build, '--progress=false'];
  const { code, output } = await captured([...ng, ...builds[build]]);
  if (code) throw new Stop(`${output}\n\nThe app does not compile.`);
  if (output.includes('WARNING')) console.warn(output);
  if (joinsScripts) {
    await joinScripts(build);
    // the budgets are for what customers usually get
    if (build === 'production') await checkBudgets(folderOf(build));
  }
  await writeFile(stamp, sources);
}
