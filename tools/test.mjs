import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { ensureBrowser } from './browser.mjs';
import { compile } from './compile.mjs';
import { ensurePackages } from './packages.mjs';
import { root, run, Stop, stopped } from './run.mjs';
import { countTests } from './test-counts.mjs';

const total = { passed: 0, failed: 0 };

/**
 * Runs a test runner, shows its output as one piece and adds up its counts.
 * @param {string} name
 * @param {string[]} args
 * @param {{ live?: boolean }} [options] `live` shows the output as it comes
 */
async function tests(name, args, { live = false } = {}) {
  const { code, output } = await captured(args, live);
  const counts = countTests(output);
  if (!live) console.info(`\n── ${name}\n${output.trim()}`);
  total.passed += counts.passed;
  total.failed += counts.failed;
  if (code || counts.failed) throw new Stop(`Stopped: ${name} failed.`);
  if (!counts.passed) throw new Stop(`Stopped: ${name} ran no test.`);
}

/** @param {string[]} args @param {boolean} live */
async function captured(args, live) {
  let output = '';
  const code = await run(args, {
    env: { NO_COLOR: '1', FORCE_COLOR: '0' },
    onOutput: (text) => {
      output += text;
      if (live) process.stdout.write(text);
    },
  });
  return { code, output };
}

async function lint() {
  const { code, output } = await captured(['node_modules/eslint/bin/eslint.js', '.'], false);
  if (code) throw new Stop(`\n── lint\n${output.trim()}\n\nStopped: lint failed.`);
}

async function types() {
  const { code, output } = await captured(
    ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.node.json', '--noEmit'],
    false,
  );
  if (code) throw new Stop(`\n── types\n${output.trim()}\n\nStopped: the types of services, tools or journeys failed.`);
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

async function test() {
  await ensurePackages();
  await Promise.all([
    ensureBrowser(),
    lint(),
    types(),
    nodeTests().then((args) => tests('tests of services and tools', args)),
    compile('production').then(() => tests('unit tests', ['node_modules/@angular/cli/bin/ng.js', 'test'])),
  ]);
  await tests('journeys', ['node_modules/@playwright/test/cli.js', 'test'], { live: true });
}

/** The closing line, alone on its line, for whoever reads the end of the output. */
const close = () => console.info(`\n${total.passed} passed, ${total.failed} failed`);

await test().then(close, (error) => {
  if (total.failed) {
    console.error(error instanceof Stop ? `\n${error.message}` : error);
    close();
    process.exit(1);
  }
  stopped(error);
});
