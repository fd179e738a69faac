import { defineConfig } from '@playwright/test';

const PHONE = { width: 390, height: 844 };
const TABLET = { width: 1024, height: 768 };

export default defineConfig({
  testDir: '.',
  testMatch: '**/*.e2e.ts',
  fullyParallel: true,
  workers: 4,
  retries: 0,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  outputDir: '../test-results',
  use: {
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH,
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--no-first-run',
      ],
    },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
  // A file named "*.wide.e2e.ts" holds what differs on a wide window; everything else is tried as on a phone.
  projects: [
    { name: 'phone', testIgnore: '**/*.wide.e2e.ts', use: { viewport: PHONE, hasTouch: true } },
    { name: 'tablet', testMatch: '**/*.wide.e2e.ts', use: { viewport: TABLET } },
  ],
});
