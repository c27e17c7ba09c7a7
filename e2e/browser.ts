import type { LaunchOptions } from '@playwright/test';
import { endpoints } from '../src/app/core/endpoints/endpoint-table.ts';
import { findBrowser } from '../tools/browser.mjs';
import { portOf } from './running-shops.ts';

/**
 * The machine's own browser, which reaches no host but this machine.
 * Where the fleet's ports are moved (FLEET_SHIFT), its calls follow them.
 */
export async function launchOptions(): Promise<LaunchOptions> {
  const shift = Number(process.env['FLEET_SHIFT'] ?? 0);
  const ports = shift ? new Set(Object.values(endpoints).map(([port]) => port)) : [];
  const [payments] = endpoints.PAYU_LINK;
  const production = portOf('production');
  const hosts = [
    ...[...ports].map((port) => `MAP *:${port} 127.0.0.1:${port + shift}`),
    // the shops' own domains, to which the gateways return
    ...(production ? [`MAP *.localhost:80 127.0.0.1:${production}`] : []),
    // the forms for two gateways go to the shop's own host
    `MAP *.localhost:${payments} 127.0.0.1:${payments + shift}`,
    'MAP *.localhost 127.0.0.1',
    // the first rule that fits wins, but an EXCLUDE would win over all of them
    'MAP 127.0.0.1 127.0.0.1',
    'MAP localhost 127.0.0.1',
    'MAP *.localhost 127.0.0.1',
    'MAP * ~NOTFOUND',
  ];
  return {
    executablePath: await findBrowser(),
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-gpu',
      '--disable-quic',
      '--disable-sync',
      '--no-first-run',
      `--host-resolver-rules=${hosts.join(', ')}`,
    ],
  };
}
