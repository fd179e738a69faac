import { chromium, type Locator, type Page } from '@playwright/test';
import { type ServiceSettings, startService } from '../../demo-service/startService';
import { App } from '../../e2e/support/app';
import { startAppServer } from '../../e2e/support/appServer';

const PHONE = { width: 390, height: 844 };

/** Stands on the home page of the demo's learner. */
export const HOME_TEXT = 'When someone collapses';

export const getHome = (page: Page): Locator => page.getByText(HOME_TEXT).first();

export const signIn = async (app: App, page: Page): Promise<void> => {
  await app.signIn();
  await getHome(page).waitFor();
};

export const withPage = async <Result>(work: (page: Page) => Promise<Result>): Promise<Result> => {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  try {
    const page = await (await browser.newContext({ viewport: PHONE })).newPage();
    // The compiler of this script names functions with a helper that pages don't have.
    await page.context().addInitScript('globalThis.__name = (value) => value');
    return await work(page);
  } finally {
    await browser.close();
  }
};

/** Runs with the built app in a new browser, and a service of its own. */
export const withApp = async <Result>(
  work: (app: App, page: Page) => Promise<Result>,
  settings?: ServiceSettings,
): Promise<Result> => {
  const service = await startService(settings);
  const server = await startAppServer(service.url);
  try {
    return await withPage((page) => work(new App(page, server.url, service.url), page));
  } finally {
    await server.close();
    await service.close();
  }
};
