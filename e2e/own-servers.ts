/** The services and the shops of one run of the journeys: a process that tells its parent its ports and ends with it. */
import { startFleetAside } from '../services/fleet.ts';
import { compiled, type Build } from '../tools/compile.mjs';
import { configuredShop } from '../tools/settings.mjs';
import { serveShops } from '../tools/shop-server.ts';

export interface Ports {
  /** The ports of the shops, one for each build. */
  shops: Record<Build, number>;
  /** How far the ports of the fleet are moved. */
  shift: number;
}

async function start(tries = 50): Promise<Ports> {
  const fleet = await startFleetAside();
  const { shift } = fleet;
  const shops = { development: 4200 + shift, production: 4201 + shift };
  try {
    await serveShops(shops.development, { compiled: compiled('development'), configuredShop });
    await serveShops(shops.production, { compiled: compiled('production'), configuredShop });
    return { shops, shift };
  } catch (error) {
    await fleet.close();
    if (!tries) throw error;
    return start(tries - 1);
  }
}

process.on('disconnect', () => process.exit());
process.send?.(await start());
