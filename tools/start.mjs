/*
 * Checks the shops, then compiles the app and serves it. With `--watch`, compiler and server run
 * side by side; otherwise the server starts only after the compile, as a production build unless
 * `--dev` is given.
 */
import { compile, compiled } from './compile.mjs';
import { ensurePackages } from './packages.mjs';
import { run, stopped } from './run.mjs';

async function start() {
  await ensurePackages();
  const { register } = await import('tsx/esm/api');
  // Has to come before the import below, which loads TypeScript directly.
  register();
  const { checkShops } = await import('./shop-check.ts');
  await checkShops();
  const watch = process.argv.includes('--watch');
  if (!watch) {
    const build = process.argv.includes('--dev') ? 'development' : 'production';
    console.info('Compiling …');
    await compile(build);
    return run(['--import', 'tsx', 'tools/serve.ts'], { env: { COMPILED: compiled(build) } });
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
      'dist/app/watched',
    ]),
    run(['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'tools/serve.ts'], {
      env: { COMPILED: 'dist/app/watched/browser' },
    }),
  ]);
}

// The exit code of the child process becomes that of this one.
await start().then((code) => process.exit(code), stopped);
