import { fork } from 'node:child_process';
import type { Build } from '../tools/compile.mjs';
import { ensurePackages } from '../tools/packages.mjs';
import { root } from '../tools/run.mjs';
import type { Ports } from './own-servers.ts';

/** The port on which this run serves a build. */
export function portOf(build: Build): number {
  return (JSON.parse(process.env['SHOP_PORTS'] ?? '{}') as Ports['shops'])[build];
}

/**
 * A run has servers of its own, on ports that are free, so that several can go on at once.
 * The workers start later and inherit the ports.
 */
export default async function runShops(): Promise<() => void> {
  await ensurePackages();
  const server = fork('e2e/own-servers.ts', {
    cwd: root,
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const { shops, shift } = await new Promise<Ports>((started, fail) => {
    server.once('message', started);
    server.once('exit', () => fail(new Error('The shops did not start.')));
  });
  process.env['SHOP_PORTS'] = JSON.stringify(shops);
  process.env['FLEET_SHIFT'] = String(shift);
  return () => void server.kill();
}
