import { setTimeout } from 'node:timers/promises';
import { startFleet } from '../services/fleet.ts';
import { endpoints } from '../src/app/core/endpoints/endpoint-table.ts';
import { compiled } from './compile.mjs';
import { Stop, stopped } from './run.mjs';
import { configuredShop, port } from './settings.mjs';
import { serveShops } from './shop-server.ts';

/** Above it the services' ports meet those that browsers and other programs take for their own connections. */
const highestShift = 22_000;

/** Several shop servers can share one running fleet. */
async function fleetRuns(): Promise<boolean> {
  const [servicePort, path] = endpoints.STORE_GALLERY;
  try {
    const reply = await fetch(`http://127.0.0.1:${servicePort}${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ domain_name: '', extras: { find: {} } }),
      signal: AbortSignal.timeout(2000),
    });
    return typeof (await reply.json()) === 'object';
  } catch {
    return false;
  }
}

/** Services that another shop server has started end with that server. Then this one starts them again. */
async function takeOverLater(): Promise<void> {
  for (;;) {
    await setTimeout(2000);
    if (await fleetRuns()) continue;
    // of several shop servers that try at once, one succeeds and the others find its services next time
    const fleet = await startFleet().catch(() => undefined);
    if (fleet) return console.info('The services had ended; this shop server runs them now.');
  }
}

async function serve(): Promise<void> {
  const folder = process.env['COMPILED'] ?? compiled('production');
  // a fleet of its own beside the running one; e2e/look.ts finds it by the same setting
  const shift = Number(process.env['FLEET_SHIFT'] ?? 0);
  if (!(shift >= 0 && shift <= highestShift))
    throw new Stop(`FLEET_SHIFT has to be a number from 0 to ${highestShift}.`);
  if (shift) await startFleet({ shift });
  else if (await fleetRuns()) {
    console.info('The services already run on this machine; this shop server uses them.');
    void takeOverLater();
  } else {
    await startFleet();
  }
  await serveShops(port, { compiled: folder, configuredShop });
  console.info(
    `\n  http://localhost:${port}  ${configuredShop}\n  http://<shop>.localhost:${port}  every other shop of shops/\n\n  Ctrl-C ends everything.\n`,
  );
}

await serve().catch((error: NodeJS.ErrnoException & { port?: number }) => {
  if (error.code !== 'EADDRINUSE') return stopped(error);
  const hint =
    error.port === port
      ? ' Choose another one with PORT, or end that program.'
      : process.env['FLEET_SHIFT']
        ? ' Choose another FLEET_SHIFT, or end that program.'
        : ' End that program and start again.';
  return stopped(new Stop(`Port ${error.port ?? port} is taken by another program.${hint}`));
});
