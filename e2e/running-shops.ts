import { fork } from 'node:child_process';
import { compile } from '../tools/compile.mjs';
import { root } from '../tools/run.mjs';
import type { Ports } from './own-servers.ts';

/**
 * Journeys always meet the sources as they are now. A run has servers of its own, on ports that are free,
 * so that several can go on at once; with PORT it uses the shops that run there.
 * The workers start later and inherit the ports.
 */
export default async function runShops(): Promise<(() => void) | undefined> {
  await compile();
  if (process.env['PORT']) return undefined;
  const server = fork('e2e/own-servers.ts', {
    cwd: root,
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const { port, shift } = await new Promise<Ports>((started, fail) => {
    server.once('message', started);
    server.once('exit', () => fail(new Error('The shops did not start.')));
  });
  process.env['PORT'] = String(port);
  process.env['FLEET_SHIFT'] = String(shift);
  return () => void server.kill();
}
