import { access } from 'node:fs/promises';
import { constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run, Stop } from './run.mjs';

// the headless shell runs the journeys in half the time
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const elsewhere = {
  darwin: [
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
  ],
  win32: ['C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe'],
};

/** The browser that CHROMIUM names, else the first one on this machine. Without one Playwright takes its own. */
export async function findBrowser() {
  if (process.env['CHROMIUM']) return process.env['CHROMIUM'];
  const folders = (process.env['PATH'] ?? '').split(delimiter).filter(Boolean);
  const places = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  const platform = /** @type {keyof typeof elsewhere} */ (process.platform);
  for (const file of [...places, ...(elsewhere[platform] ?? [])]) {
    if (
      await access(file, constants.X_OK).then(
        () => true,
        () => false,
      )
    )
      return file;
  }
  return undefined;
}

/** Installs a browser for the journeys: the system's own where that needs no password, else the one that Playwright brings. */
export async function ensureBrowser() {
  if (await findBrowser()) return;
  if (process.platform === 'linux' && process.getuid?.() === 0) {
    console.info('Installing Chromium …');
    const options = { program: 'apt-get', env: { DEBIAN_FRONTEND: 'noninteractive' } };
    // without apt-get, Playwright's browser is installed below
    await run(['update', '-qq'], options)
      .then(() => run(['install', '-qq', '-y', '--no-install-recommends', 'chromium-headless-shell'], options))
      .catch(() => undefined);
    if (await findBrowser()) return;
  }
  const code = await run(['node_modules/@playwright/test/cli.js', 'install', 'chromium']);
  if (code) throw new Stop('The journeys need Chromium. Install it, or name one in the setting CHROMIUM.');
}
