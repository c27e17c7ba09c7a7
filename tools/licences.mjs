import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { root, Stop } from './run.mjs';

/** The wording of the MIT licence, for packages that name it and bring no copy. @param {string} holder */
const mit = (holder) => `Copyright (c) ${holder}

Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated
documentation files (the "Software"), to deal in the Software without restriction, including without limitation the
rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit
persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the
Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE
WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR
COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR
OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`;

/** @param {string} folder of a package, from the project's root */
async function licenceOf(folder) {
  const { name, version, license, author } = JSON.parse(await readFile(join(root, folder, 'package.json'), 'utf8'));
  const files = (await readdir(join(root, folder))).filter((file) =>
    /^(licen[cs]e|copying|copyright|notice)/i.test(file),
  );
  const texts = await Promise.all(files.sort().map((file) => readFile(join(root, folder, file), 'utf8')));
  const holder = author?.name ?? author;
  if (!texts.length && license === 'MIT' && holder) texts.push(mit(holder));
  if (!texts.length) throw new Stop(`${name} brings no licence text: give it one in tools/licences.mjs.`);
  return `${name} ${version} (${license})\n\n${texts.map((text) => text.trim()).join('\n\n')}\n`;
}

/**
 * The licences of all libraries that a compile carries. Its statistics do not know what comes in through style sheets
 * and the phone shell, so whatever package.json says that the app depends on counts too.
 * @param {string} folder holds the compile's `stats.json`
 */
export async function licences(folder) {
  /** @type {{ outputs: Record<string, { inputs: Record<string, unknown> }> }} */
  const { outputs } = JSON.parse(await readFile(join(folder, 'stats.json'), 'utf8'));
  const inputs = Object.values(outputs).flatMap((output) => Object.keys(output.inputs));
  // where `node_modules` is a link, the compiler names the folder that it leads to
  const inScripts = inputs.flatMap((file) => /node_modules\/(.*node_modules\/)?(@[^/]+\/)?[^/]+/.exec(file)?.[0] ?? []);
  const { dependencies, devDependencies } = JSON.parse(await readFile(join(root, 'package.json'), 'utf8'));
  // the phone app carries these too
  const shell = Object.keys(devDependencies).filter((name) => name.startsWith('@capacitor/'));
  const needed = [...Object.keys(dependencies), ...shell].map((name) => `node_modules/${name}`);
  const packages = new Set([...inScripts, ...needed]);
  return (await Promise.all([...packages].sort().map(licenceOf))).join(`\n${'-'.repeat(80)}\n\n`);
}
