/** Takes a picture of a page of a running shop and prints what its console complained about. */
import { mkdir } from 'node:fs/promises';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { port } from '../tools/settings.mjs';
import { launchOptions } from './browser.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    width: { type: 'string', default: '1280' },
    out: { type: 'string' },
    full: { type: 'boolean', default: false },
    set: { type: 'string', multiple: true, default: [] },
  },
});
const [shop, url = '/'] = positionals;
if (!shop) {
  console.error(`npx tsx e2e/look.ts <shop> [url] [--width 390] [--out file.png] [--full] [--set key=value ...]
  url: as after the "#", such as /productListing?catId=1
  --set: an entry of the persistent storage, laid there before the shop opens`);
  process.exit(2);
}

const width = Number(values.width);
/**
 * For shop kestrune and `/productListing?catId=1` the file is
 * `kestrune-productListing-catId-1-1280.png`. The URL `/` becomes a lone dash, which the second
 * replacement drops: `kestrune-1280.png`.
 */
const out = values.out ?? `test-results/look/${shop}${url.replace(/[^\w]+/g, '-').replace(/-$/, '')}-${width}.png`;
const browser = await chromium.launch(await launchOptions());
try {
  const page = await browser.newPage({ viewport: { width, height: width < 700 ? 844 : 800 } });
  let complaints = 0;
  const complain = (text: string) => {
    complaints++;
    console.error(text);
  };
  // Both listeners are in place before `goto`, so that complaints made during loading count too.
  page.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning') {
      complain(`${message.type()}: ${message.text()}  ${message.location().url}`);
    }
  });
  page.on('pageerror', (error) => complain(`uncaught: ${error.stack ?? error.message}`));

  // Only the first equals sign divides key from value: `a=b=c` stores `b=c` under `a`.
  const entries = values.set.map(
    (entry) => [entry.split('=', 1)[0] ?? '', entry.slice(entry.indexOf('=') + 1)] as const,
  );
  // An init script runs before the page's own scripts, so the shop finds the entries at its first
  // read. It runs again on each reload.
  await page.addInitScript((stored) => {
    for (const [key, value] of stored) localStorage.setItem(key, value);
  }, entries);
  // `cart`, `/cart`, `#/cart` and `/#/cart` all lead to `/#/cart`.
  const hash = url.replace(/^\/?#?/, '');
  await page.goto(`http://${shop}.localhost:${port}/#${hash.startsWith('/') ? '' : '/'}${hash}`);
  // A network that stays busy is one more complaint, not a failure: the picture is taken all the
  // same.
  await page
    .waitForLoadState('networkidle', { timeout: 8000 })
    .catch(() => complain('The network did not come to rest in 8 seconds.'));
  await mkdir(dirname(out), { recursive: true });
  await page.screenshot({ path: out, fullPage: values.full });
  console.info(`${out}  “${await page.title()}”, ${complaints} complaints`);
} catch (error) {
  if (!String(error).includes('ERR_CONNECTION_REFUSED')) throw error;
  console.error(`Nothing answers on port ${port}: run npm start first, or name the port of a running shop in PORT.`);
  // Sets the code without exiting, because `process.exit` here would skip the `finally` that
  // closes the browser.
  process.exitCode = 1;
} finally {
  await browser.close();
}
