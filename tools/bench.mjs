/*
 * Ensures the packages, then runs e2e/bench.ts through tsx and exits with its code.
 */
import { ensurePackages } from './packages.mjs';
import { run, stopped } from './run.mjs';

async function bench() {
  await ensurePackages();
  return run(['--import', 'tsx', 'e2e/bench.ts', ...process.argv.slice(2)]);
}

await bench().then((code) => process.exit(code), stopped);
