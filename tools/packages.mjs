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

async function upToDate() {
  const [wanted, installed] = await Promise.all([
    lockedPackages('package-lock.json'),
    // npm notes there what it has installed
    lockedPackages('node_modules/.package-lock.json'),
  ]);
  if (!wanted || !installed) return false;
  return Object.entries(wanted).every(([path, { version, optional }]) => {
    if (!path) return true;
    // packages for other operating systems are never installed
    return installed[path] ? installed[path].version === version : optional;
  });
}

/** Installs the locked packages when they are missing or not the locked ones. */
export async function ensurePackages() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    throw new Stop(`Node.js 20.19 or newer is needed; this is ${process.versions.node}.`);
  }
  if (await upToDate()) return;
  console.info('Installing packages …');
  const code = await run(['ci', '--no-audit', '--no-fund'], { program: 'npm' });
  if (code) throw new Stop('The packages could not be installed (npm ci).');
}
