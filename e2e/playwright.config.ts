import { defineConfig } from '@playwright/test';

const PHONE = { width: 390, height: 844 };
const TABLET = { width: 1024, height: 768 };

export default defineConfig({
  testDir: '.',
  testMatch: '**/*.e2e.ts',
  fullyParallel: true,
  workers: 4,
  // Machines that do much else at the same time miss a moment now and then; the report names what needed it.
  retries: 2,
  // Long enough for a machine that builds something else meanwhile. What must be quick says so in its test.
  timeout: 120_000,
  expect: { timeout: 25_000 },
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
  // Everything is tried as on a phone. On a wide window so is the road from the sign-in to a lesson's result, and what a
  // file named "*.wide.e2e.ts" says of the differences.
  projects: [
    { name: 'phone', testIgnore: '**/*.wide.e2e.ts', use: { viewport: PHONE, hasTouch: true } },
    {
      name: 'tablet',
      testMatch: ['**/*.wide.e2e.ts', '**/{signIn,lessons}.e2e.ts'],
      use: { viewport: TABLET, hasTouch: true },
    },
  ],
});
