import { defineConfig } from '@playwright/test';
import { launchOptions } from './e2e/browser.ts';
import type { JourneyOptions } from './e2e/shop.ts';

const wide = { viewport: { width: 1280, height: 800 } };
const phone = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };

const { args = [], ...browser } = await launchOptions();
const launched = {
  ...browser,
  // a page lives for seconds here, too short a time for the work of the optimising compilers to pay off
  args: [...args, '--js-flags=--no-maglev --no-turbofan'],
};

const compiling = { testMatch: 'compile.setup.ts', timeout: 600_000 };

/**
 * A journey runs at 1280 pixels; "@phone" in its title moves it to 390 pixels, "@both" runs it at both.
 * It meets the development build, which reports stale views; "@production" moves it to the build that customers get,
 * at 1280 pixels.
 */
export default defineConfig<JourneyOptions>({
  testDir: 'e2e',
  testMatch: '**/*.journey.ts',
  outputDir: 'test-results/journeys',
  globalSetup: './e2e/running-shops.ts',
  fullyParallel: true,
  // a page keeps more than one core busy
  workers: '50%',
  // long enough for a machine several times slower than the developers' own
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
  use: { launchOptions: launched, screenshot: 'only-on-failure', actionTimeout: 15_000 },
  projects: [
    { name: 'development build', ...compiling },
    { name: 'production build', ...compiling, use: { build: 'production' } },
    // the longest journeys are among these, and would else be alone at the end
    {
      name: 'production',
      dependencies: ['production build'],
      grep: /@production/,
      use: { ...wide, build: 'production' },
    },
    { name: 'wide', dependencies: ['development build'], grepInvert: /@phone|@production/, use: wide },
    { name: 'phone', dependencies: ['development build'], grep: /@phone|@both/, grepInvert: /@production/, use: phone },
  ],
});
