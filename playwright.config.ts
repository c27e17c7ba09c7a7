import { createServer } from 'node:net';
import { defineConfig } from '@playwright/test';
import { launchOptions } from './e2e/browser.ts';
import { endpoints } from './src/app/core/endpoint-table.ts';

async function isFree(port: number): Promise<boolean> {
  const server = createServer();
  const free = await new Promise<boolean>((tell) => {
    server.once('error', () => tell(false)).listen(port, '127.0.0.1', () => tell(true));
  });
  if (free) await new Promise((closed) => server.close(closed));
  return free;
}

/** How far the ports of a fleet must move, and the one of the shops with them, so that all are free. */
async function freeShift(): Promise<number> {
  const ports = [4200, ...new Set(Object.values(endpoints).map(([port]) => port))];
  for (;;) {
    const shift = 7000 + Math.floor(Math.random() * 15_000);
    if ((await Promise.all(ports.map((port) => isFree(port + shift)))).every(Boolean)) return shift;
  }
}

// A run has servers of its own, so that several can go on at once; with PORT it uses the shops that run there.
// The workers read this file again and inherit the choice.
if (!process.env['PORT']) {
  const shift = await freeShift();
  process.env['FLEET_SHIFT'] = String(shift);
  process.env['PORT'] = String(4200 + shift);
}

/** A journey runs at 1280 pixels; "@phone" in its title moves it to 390 pixels, "@both" runs it at both. */
export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.journey.ts',
  outputDir: 'test-results/journeys',
  globalSetup: './e2e/compiled-app.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env['CI']),
  workers: process.env['CI'] ? 6 : 4,
  timeout: 30_000,
  expect: { timeout: 7_000 },
  reporter: [['list']],
  use: { launchOptions: await launchOptions(), screenshot: 'only-on-failure', actionTimeout: 10_000 },
  projects: [
    { name: 'wide', grepInvert: /@phone/, use: { viewport: { width: 1280, height: 800 } } },
    { name: 'phone', grep: /@phone|@both/, use: { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true } },
  ],
  webServer: {
    command: 'node --import tsx tools/serve.ts',
    port: Number(process.env['PORT']),
    reuseExistingServer: !process.env['FLEET_SHIFT'],
    timeout: 60_000,
  },
});
