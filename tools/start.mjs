import { compile } from './compile.mjs';
import { ensurePackages } from './packages.mjs';
import { run, stopped } from './run.mjs';

async function start() {
  await ensurePackages();
  const watch = process.argv.includes('--watch');
  if (!watch) {
    await compile();
    return run(['--import', 'tsx', 'tools/serve.ts']);
  }
  // either one ending ends the other
  return Promise.race([
    run([
      'node_modules/@angular/cli/bin/ng.js',
      'build',
      '--watch',
      '--configuration',
      'development',
      '--output-path',
      'dist/dev',
    ]),
    run(['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'tools/serve.ts'], {
      env: { COMPILED: 'dist/dev/browser' },
    }),
  ]);
}

await start().then((code) => process.exit(code), stopped);
