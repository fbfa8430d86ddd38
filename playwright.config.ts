import { defineConfig } from '@playwright/test';

/** Generous: builds may run beside the roads. */
const PATIENCE_MS = 45_000;

export default defineConfig({
  testDir: 'e2e',
  // Some lead through the build for the hosted services, which `npm test` makes.
  testMatch: process.env.KELO_RELEASE ? /release\w*\.road\.ts$/ : /(?<!release\w*)\.road\.ts$/,
  globalSetup: './e2e/prepare.mjs',
  outputDir: '.kelo/roads',
  fullyParallel: true,
  workers: '75%',
  // A busy machine fails no change. Yet a road that depends on timing is a defect, and the report names it.
  retries: 1,
  timeout: 3 * PATIENCE_MS,
  expect: { timeout: PATIENCE_MS, toPass: { timeout: PATIENCE_MS } },
  use: {
    actionTimeout: PATIENCE_MS,
    navigationTimeout: PATIENCE_MS,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    timezoneId: 'UTC',
    colorScheme: 'dark',
    serviceWorkers: 'block',
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: process.env.CHROMIUM,
      // Turns off V8's slow optimising: a road is over before that would pay.
      args: ['--js-flags=--no-opt --no-maglev'],
    },
  },
});
