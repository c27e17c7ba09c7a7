/** Measures the main pages with Lighthouse's phone profile, and what a long cart costs. Run it on a machine that has nothing else to do. */
import { mkdir, writeFile } from 'node:fs/promises';
import { createServer, type AddressInfo } from 'node:net';
import { parseArgs } from 'node:util';
import { chromium, type Page } from '@playwright/test';
import lighthouse, { type Result } from 'lighthouse';
import { ensureBrowser } from '../tools/browser.mjs';
import { compile } from '../tools/compile.mjs';
import { shopSettings } from '../tools/shop-page.mjs';
import { launchOptions } from './browser.ts';
import { lineOf } from './checkout.ts';
import { copiesOfOpening, costOfPress } from './long-cart.ts';
import runShops, { portOf } from './running-shops.ts';

interface Figures {
  score: number;
  /** Milliseconds. */
  largestPaint: number;
  blockingTime: number;
  layoutShift: number;
}

/**
 * The score is a floor and the other three figures are ceilings, as cells() compares them. With 0
 * for the layout shift, the smallest shift misses the aim.
 */
const quick: Figures = { score: 90, largestPaint: 2500, blockingTime: 200, layoutShift: 0 };
const good: Figures = { score: 85, largestPaint: 3200, blockingTime: 300, layoutShift: 0 };

const pages: Record<string, { url: string; aim: Figures }> = {
  home: { url: '/', aim: quick },
  listing: { url: '/productListing?terms=&type=combine', aim: good },
  product: { url: '/product-details/1001', aim: good },
  cart: { url: '/cart', aim: good },
};

/**
 * Shops or pages that are named on the command line replace the default list, they do not add to
 * it. The number of runs stays text here and becomes a number where the runs are counted.
 */
const { values: chosen } = parseArgs({
  options: {
    shop: { type: 'string', multiple: true, default: ['yarrowin', 'salvinth', 'elstoven', 'harrowind', 'moribel'] },
    page: { type: 'string', multiple: true, default: [...Object.keys(pages), 'long-cart'] },
    runs: { type: 'string', default: '3' },
  },
});
const reports = 'test-results/bench';

/**
 * Port 0 lets the system choose one that is free. The server has to be closed again before the
 * number is handed on, or the browser could not listen there.
 */
async function freePort(): Promise<number> {
  const server = createServer();
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  const { port } = server.address() as AddressInfo;
  await new Promise((closed) => server.close(closed));
  return port;
}

/** An empty cart is next to no page. */
async function fillCart(page: Page, origin: string, shop: string): Promise<void> {
  const { title } = (await shopSettings(shop)).store;
  // Two pieces of a simple product. lineOf has already left out products without a price above 0.
  const line = lineOf(title, 2, ({ product_type }) => product_type === 'Simple');
  const image_source = line.product.assets?.[0]?.image_source;
  // An empty answer to each request keeps the app from starting, while the page still counts as
  // one of the shop's origin. The route belongs to this page alone, so the page that Lighthouse
  // measures gets the real answers.
  await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(origin);
  // Storage belongs to an origin, so this has to come after the page has gone there.
  await page.evaluate((cart) => localStorage.setItem('cart', cart), JSON.stringify([{ ...line, image_source }]));
  await page.close();
}

/** A first visit: every run has a browser of its own. */
async function visit(shop: string, name: string): Promise<Result> {
  const origin = `http://${shop}.localhost:${portOf('production')}`;
  const port = await freePort();
  const { args = [], ...options } = await launchOptions();
  // Lighthouse joins this browser through the debugging port and works in its default profile. A
  // persistent context uses that same profile, so the cart that fillCart stores is there for the
  // measured page. A context from newContext() would keep it to itself.
  const browser = await chromium.launchPersistentContext('', {
    ...options,
    args: [...args, `--remote-debugging-port=${port}`],
    viewport: null,
  });
  try {
    if (name === 'cart') await fillCart(await browser.newPage(), origin, shop);
    // Without disableStorageReset Lighthouse would clear the origin's storage before it loads the
    // page, and the cart would be empty again.
    const run = await lighthouse(`${origin}/#${pages[name].url}`, {
      port,
      onlyCategories: ['performance'],
      disableStorageReset: true,
      disableFullPageScreenshot: true,
    });
    // Lighthouse can give back a result even where the page did not load, with the cause in
    // runtimeError. Such a run must not enter the medians, so it ends the whole bench.
    if (!run || run.lhr.runtimeError) throw new Error(`${shop}, ${name}: ${run?.lhr.runtimeError?.message}`);
    // The name has no number of the run in it, so a later run writes over the one before.
    await writeFile(`${reports}/${shop}-${name}.json`, run.report);
    return run.lhr;
  } finally {
    await browser.close();
  }
}

function medians(runs: Result[]): Figures {
  // The middle of the sorted values: of 3 runs the one at index 1, of 4 runs the one at index 2,
  // which is the upper of the two in the middle. Each figure is sorted for itself, so one printed
  // row can mix figures of different runs.
  const median = (of: (run: Result) => number | null | undefined) =>
    runs.map((run) => of(run) ?? NaN).sort((a, b) => a - b)[Math.floor(runs.length / 2)];
  const audit = (id: string) => median(({ audits }) => audits[id].numericValue);
  return {
    score: Math.round(100 * median(({ categories }) => categories['performance'].score)),
    largestPaint: audit('largest-contentful-paint'),
    blockingTime: audit('total-blocking-time'),
    layoutShift: audit('cumulative-layout-shift'),
  };
}

function cells(figures: Figures, aim: Figures): string[] {
  // Compares the exact figures, not the rounded ones that are printed: 2504 ms against an aim of
  // 2500 shows as "2.50 s !".
  const marked = (text: string, reached: boolean) => (reached ? text : `${text} !`);
  return [
    marked(String(figures.score), figures.score >= aim.score),
    marked(`${(figures.largestPaint / 1000).toFixed(2)} s`, figures.largestPaint <= aim.largestPaint),
    marked(`${Math.round(figures.blockingTime)} ms`, figures.blockingTime <= aim.blockingTime),
    marked(String(Number(figures.layoutShift.toFixed(4))), figures.layoutShift <= aim.layoutShift),
  ];
}

const print = (row: string[]) => console.info(row.map((cell) => cell.padEnd(15)).join(''));

// The shops start after the build is complete, and the folder has to exist before visit() writes
// its first report.
await Promise.all([ensureBrowser(), compile('production'), mkdir(reports, { recursive: true })]);
const endShops = await runShops();
try {
  print(['page', 'shop', 'score', 'largest paint', 'blocking time', 'layout shift']);
  // "long-cart" has no entry in the table of pages, so it drops out here and gets its own part
  // below.
  for (const name of chosen.page.filter((page) => page in pages)) {
    const { aim } = pages[name];
    print([name, '(aim)', ...cells(aim, aim)]);
    for (const shop of chosen.shop) {
      const runs: Result[] = [];
      // One visit after the other, since two browsers at once would take processor time from each
      // other and spoil the blocking time.
      while (runs.length < Number(chosen.runs)) runs.push(await visit(shop, name));
      print(['', shop, ...cells(medians(runs), aim)]);
    }
  }
  if (chosen.page.includes('long-cart')) {
    console.info(
      `\nOne press on plus, in a cart of 400 kB: ${Math.round(await costOfPress())} ms of a phone's processor`,
    );
    const { copies, bytes } = await copiesOfOpening();
    console.info(`Fifty lines without their promotion: ${copies} copies sent, ${(bytes / 1e6).toFixed(2)} MB`);
  }
  console.info(`\nMedians of ${chosen.runs}; "!" misses the aim. The reports of the last runs are in ${reports}.`);
} finally {
  // Also when a visit throws, else the servers would outlive the bench.
  endShops();
}
