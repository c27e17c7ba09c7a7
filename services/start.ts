/*
 * Starts the fleet and closes it on Ctrl-C or SIGTERM; a failed start ends with exit code 1.
 */
import { startFleet } from './fleet.ts';

try {
  const fleet = await startFleet();
  console.info('The services are running. Ctrl-C ends them.');
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void fleet.close().then(() => process.exit(0)));
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
