import { createServer, type AddressInfo } from 'node:net';
import { defineConfig } from '@playwright/test';
import { launchOptions } from './e2e/browser.ts';

async function freePort(): Promise<number> {
  const server = createServer();
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  await new Promise((closed) => server.close(closed));
  return port;
}

// The workers read this file again and inherit the choice. A port given by hand can be that of a running shop server.
const given = process.env['PORT'];
process.env['PORT'] ??= String(await freePort());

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
    reuseExistingServer: Boolean(given),
    timeout: 60_000,
  },
});
