import { readdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { ensureBrowser } from './browser.mjs';
import { compile } from './compile.mjs';
import { ensurePackages } from './packages.mjs';
import { captured, root, run, Stop, stopped } from './run.mjs';

/** The names of the steps that failed. @type {string[]} */
const failed = [];

/**
 * A step that fails does not stop the others, so that one run tells everything.
 * @param {string} name
 * @param {() => Promise<unknown>} work
 * @returns {Promise<boolean>} whether it passed
 */
async function step(name, work) {
  const start = Date.now();
  const passed = await work().then(
    () => true,
    (error) => {
      console.error(error instanceof Stop ? error.message : error);
      failed.push(name);
      return false;
    },
  );
  console.info(`── ${name}: ${passed ? 'passed' : 'FAILED'} in ${Math.round((Date.now() - start) / 1000)} s\n`);
  return passed;
}

/**
 * A step that its exit code judges. What it says is shown as one piece, because others run at the same time.
 * @param {string} name
 * @param {string[]} args
 */
function check(name, args) {
  return step(name, async () => {
    const { code, output } = await captured(args, { NO_COLOR: '1', FORCE_COLOR: '0' });
    if (code) throw new Stop(output);
    if (output) console.info(output);
  });
}

/** The tests that need no browser and no Angular. */
async function nodeTests() {
  const files = await Promise.all(
    ['services', 'tools'].map(async (folder) => {
      const names = await readdir(join(root, folder), { recursive: true });
      return names.filter((file) => /\.test\.(ts|mjs)$/.test(file)).map((file) => join(folder, file));
    }),
  );
  return ['--import', 'tsx', '--test', '--test-reporter=spec', ...files.flat()];
}

/**
 * The journeys that passed only at their second try.
 * @typedef {{ status: string, projectName: string }} Outcome
 * @typedef {{ file: string, line: number, title: string, tests: Outcome[] }} Journey
 * @typedef {{ suites?: Suite[], specs?: Journey[] }} Suite
 * @param {Suite} suite
 * @returns {string[]}
 */
function unsteady({ suites = [], specs = [] }) {
  const here = specs.flatMap(({ file, line, title, tests }) =>
    tests
      .filter(({ status }) => status === 'flaky')
      .map(({ projectName }) => `  [${projectName}] e2e/${file}:${line} ${title}`),
  );
  return [...here, ...suites.flatMap(unsteady)];
}

/** What the journeys leave to be said at the very end. */
let afterword = '';

async function journeys() {
  const report = join(root, 'test-results/journeys.json');
  await rm(report, { force: true });
  const args = ['test', '--retries=1', '--forbid-only', '--reporter=list,json'];
  const code = await run(['node_modules/@playwright/test/cli.js', ...args], {
    env: { PLAYWRIGHT_JSON_OUTPUT_FILE: report },
  });
  const names = unsteady(JSON.parse(await readFile(report, 'utf8').catch(() => '{}')));
  if (names.length) afterword = `\nJourneys that needed a second try:\n${names.join('\n')}`;
  if (code) throw new Stop('Not all journeys passed.');
}

async function test() {
  await ensurePackages();
  const forJourneys = Promise.all([
    step('browser', ensureBrowser),
    // one after the other: they share the compiler's cache, and a fault of the sources is told once
    step('builds', () => compile('production').then(() => compile('development'))),
  ]);
  await Promise.all([
    forJourneys,
    check('format', ['node_modules/prettier/bin/prettier.cjs', '--check', '--cache', '.']),
    check('lint', ['node_modules/eslint/bin/eslint.js', '.']),
    check('types of services, tools and journeys', ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.node.json']),
    check('tests of services, tools and shops', await nodeTests()),
    check('unit tests', ['node_modules/@angular/cli/bin/ng.js', 'test']),
  ]);
  // they wait for pages and measure frames, so they have the machine to themselves
  if ((await forJourneys).every(Boolean)) await step('journeys', journeys);
  if (failed.length) throw new Stop(`Failed: ${failed.join('; ')}.${afterword}`);
  console.info(`Everything passed.${afterword}`);
}

await test().catch(stopped);
