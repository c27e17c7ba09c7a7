/** The services and the shops of one run of the journeys: a process that tells its parent its ports and ends with it. */
import { startFleetAside } from '../services/fleet.ts';
import { compiled } from '../tools/compile.mjs';
import { configuredShop } from '../tools/settings.mjs';
import { serveShops } from '../tools/shop-server.ts';

export interface Ports {
  /** The port of the shops. */
  port: number;
  /** How far the ports of the fleet are moved. */
  shift: number;
}

async function start(tries = 50): Promise<Ports> {
  const { shift, close } = await startFleetAside();
  const port = 4200 + shift;
  try {
    await serveShops(port, { compiled, configuredShop });
    return { port, shift };
  } catch (error) {
    await close();
    if (!tries) throw error;
    return start(tries - 1);
  }
}

process.on('disconnect', () => process.exit());
process.send?.(await start());
