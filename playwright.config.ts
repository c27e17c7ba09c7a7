import { defineConfig } from '@playwright/test';
import { launchOptions } from './e2e/browser.ts';

/** A journey runs at 1280 pixels; "@phone" in its title moves it to 390 pixels, "@both" runs it at both. */
export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.journey.ts',
  outputDir: 'test-results/journeys',
  globalSetup: './e2e/running-shops.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env['CI']),
  // a journey that needs its second try is reported as flaky
  retries: process.env['CI'] ? 1 : 0,
  workers: process.env['CI'] ? '75%' : '50%',
  // long enough for a machine several times slower than the developers' own
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
  use: { launchOptions: await launchOptions(), screenshot: 'only-on-failure', actionTimeout: 15_000 },
  projects: [
    { name: 'wide', grepInvert: /@phone/, use: { viewport: { width: 1280, height: 800 } } },
    {
      name: 'phone',
      grep: /@phone|@both/,
      use: { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true },
    },
  ],
});
