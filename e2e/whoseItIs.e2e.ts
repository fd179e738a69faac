import type { Page } from '@playwright/test';
import { App, expect, LESSONS, test } from './support/app';

const SERVICE = /\/api\//;
/** Each of these waits for a page that starts anew. */
const SLOW = { timeout: 20_000 };
const ALEX = 'Alex Martin';
const SAM = 'Sam Ortega';

const signOut = async (page: Page, url: string): Promise<void> => {
  await page.goto(`${url}/logged/settings`);
  await page
    .getByRole('button', { name: /log ?out|sign ?out|disconnect/i })
    .last()
    .click();
  await expect(page.getByRole('textbox')).toBeVisible(SLOW);
};

/** The name may stand in a ranking too: the settings tell whose session it is. */
const expectSession = async (page: Page, url: string, email: string): Promise<void> => {
  await page.goto(`${url}/logged/settings`);
  await expect(page.getByText(email)).toBeVisible(SLOW);
};

const answerQuestion = async (app: App, answer: string): Promise<void> => {
  await app.page.getByRole('radio', { name: answer }).click();
  await app.button('Confirm').click();
  await expect(app.button('Next')).toBeVisible();
};

test('answers that come after a sign-out and another sign-in change nothing', async ({ app, page }) => {
  await app.signInToHome();
  let isSlow = true;
  await page.route(SERVICE, async (route) => {
    if (isSlow && route.request().method() === 'GET') {
      const answer = await route.fetch().catch(() => undefined);
      await new Promise((done) => setTimeout(done, 8000));
      if (answer) await route.fulfill({ response: answer }).catch(() => {});
    } else await route.continue();
  });
  await signOut(page, app.url);
  isSlow = false;
  await app.typeAccount(undefined, 'sam@example.org');
  await expect(page.getByText(SAM).first()).toBeVisible(SLOW);
  await page.waitForTimeout(9000);
  await expect(page.getByText(SAM).first()).toBeVisible();
  await expectSession(page, app.url, 'sam@example.org');
});

test('two pages of a browser share one session, and send the answers of both', async ({
  app,
  page,
  context,
}) => {
  test.setTimeout(120_000);
  await app.signInToHome();
  const other = new App(await context.newPage(), app.url, app.serviceUrl);
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  await other.openLesson(LESSONS.HEARING);
  await other.button(/^(Restart|Continue|Start)$/).click();
  const choice = other.page.getByRole('radio').or(other.page.getByRole('checkbox')).first();
  await choice.or(other.button('Continue')).first().waitFor();
  if (!(await choice.isVisible())) await other.button('Continue').click();

  await app.turn('offline', { seconds: 600 });
  await answerQuestion(app, 'True');
  await choice.click();
  await other.button('Confirm').click();
  for (const answer of ['False', 'False']) {
    await app.button('Next').click();
    await answerQuestion(app, answer);
  }
  await app.turn('offline', { seconds: 0 });
  const countAnswers = async (lesson: number) => (await app.getLatestRecord(lesson))?.answers?.length;
  await expect.poll(() => countAnswers(LESSONS.HEARING), { timeout: 20_000 }).toBe(1);
  await expect.poll(() => countAnswers(LESSONS.LIFTING), { timeout: 20_000 }).toBe(3);
  // An older copy would come with the next pass.
  await page.waitForTimeout(7000);
  expect(await countAnswers(LESSONS.LIFTING)).toBe(3);

  await signOut(page, app.url);
  await expect(other.page.getByRole('textbox')).toBeVisible(SLOW);
  await app.typeAccount(undefined, 'sam@example.org');
  await expect(other.page.getByText(SAM).first()).toBeVisible(SLOW);
  // Not where the one before was in the other page, which would open half a second later.
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/\/logged\/home\/content$/);
  await expectSession(page, app.url, 'sam@example.org');
});

test('a service that answers everything with a page leaves the app, the work and the way out', async ({
  app,
  page,
}) => {
  test.setTimeout(120_000);
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  await page.route(SERVICE, (route) =>
    route.fulfill({ status: 200, contentType: 'text/html', body: '<html><body>Under repair</body></html>' }),
  );
  await answerQuestion(app, 'True');
  await page.waitForTimeout(4000);
  await page.goto(`${app.url}/logged/home`);
  await expect(page.getByText(ALEX).first()).toBeVisible(SLOW);
  await signOut(page, app.url);
  await page.unroute(SERVICE);

  await app.typeAccount();
  await expect(page.getByText(ALEX).first()).toBeVisible(SLOW);
  await expect
    .poll(async () => (await app.getLatestRecord(LESSONS.LIFTING))?.answers?.length, { timeout: 20_000 })
    .toBe(1);
});

test('a full device is told, and what could still be sent arrives', async ({ app, page }) => {
  await page.addInitScript(() => {
    const put = IDBObjectStore.prototype.put;
    IDBObjectStore.prototype.put = function (...values) {
      if (sessionStorage.getItem('isFull')) throw new DOMException('No room', 'QuotaExceededError');
      return put.apply(this, values);
    };
  });
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  await page.evaluate(() => sessionStorage.setItem('isFull', 'yes'));
  await answerQuestion(app, 'True');
  await expect(page.getByText('This device is full')).toBeVisible({ timeout: 1000 });
  await expect
    .poll(async () => (await app.getLatestRecord(LESSONS.LIFTING))?.answers?.length, { timeout: 20_000 })
    .toBe(1);
});
