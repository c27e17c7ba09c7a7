import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { root, run, Stop } from './run.mjs';

/**
 * @param {string} file
 * @returns {Promise<Record<string, { version?: string, optional?: boolean }> | undefined>}
 */
async function lockedPackages(file) {
  try {
    return JSON.parse(await readFile(join(root, file), 'utf8')).packages;
  } catch {
    return undefined;
  }
}

/**
 * @param {string} folder
 * @param {string} [needed] an optional package that has to be there
 */
async function upToDate(folder, needed) {
  const [wanted, installed] = await Promise.all([
    lockedPackages(join(folder, 'package-lock.json')),
    // npm notes there what it has installed
    lockedPackages(join(folder, 'node_modules/.package-lock.json')),
  ]);
  if (!wanted || !installed) return false;
  return Object.entries(wanted).every(([path, { version, optional }]) => {
    if (!path) return true;
    // packages for other operating systems are never installed
    return installed[path] ? installed[path].version === version : optional && path !== `node_modules/${needed}`;
  });
}

/** @param {number} major @param {number} minor */
export function isNode(major, minor) {
  const [ownMajor = 0, ownMinor = 0] = process.versions.node.split('.').map(Number);
  return ownMajor > major || (ownMajor === major && ownMinor >= minor);
}

/** Installs the locked packages when they are missing or not the locked ones. */
export async function ensurePackages() {
  if (!isNode(20, 19)) throw new Stop(`Node.js 20.19 or newer is needed; this is ${process.versions.node}.`);
  if (await upToDate('')) return;
  console.info('Installing packages …');
  const code = await run(['ci', '--no-audit', '--no-fund'], { program: 'npm' });
  if (code) throw new Stop('The packages could not be installed (npm ci).');
}

/** The package that has Node.js for this machine. */
const nodePackage = [
  process.platform === 'darwin' && process.arch === 'arm64' ? 'node-bin' : 'node',
  process.platform.replace('win32', 'win'),
  process.arch,
].join('-');

/**
 * Installs the tool that makes phone projects. It has a place of its own, `phones/`: few people need it, and it brings a
 * newer Node.js where this one is too old for it.
 * @returns {Promise<string>} a Node.js that the tool runs on
 */
export async function ensurePhoneTool() {
  const own = isNode(22, 12);
  if (!(await upToDate('phones', own ? undefined : nodePackage))) {
    console.info('Installing the tool for phone projects …');
    const args = ['ci', '--prefix', 'phones', '--no-audit', '--no-fund', '--loglevel=error'];
    const code = await run(own ? [...args, '--omit=optional'] : args, { program: 'npm' });
    if (code) throw new Stop('The tool for phone projects could not be installed (npm ci --prefix phones).');
  }
  if (own) return process.execPath;
  const node = join(
    root,
    'phones/node_modules',
    nodePackage,
    'bin',
    process.platform === 'win32' ? 'node.exe' : 'node',
  );
  if (existsSync(node)) return node;
  throw new Stop(`Phone projects need Node.js 22.12 or newer; this is ${process.versions.node}.`);
}
