/*
 * Plays one learner on two devices, to check that a capsule finished on one isn't undone by what
 * the other still holds. `begin` gives the first answer on the first device and waits until the
 * service has it. `finishElsewhere` then gives the remaining ones from a browser context of its
 * own, so it must run after `begin`. The tests differ in what the first page does meanwhile:
 * offline, closed, or still open.
 */
import type { Page } from '@playwright/test';
import { App, expect, LESSONS, test } from './support/app';

const { LIFTING } = LESSONS;
/**
 * The right answers in order. `begin` gives the first, and `finishElsewhere` takes `slice(1)`,
 * which is "False" and "True".
 */
const QUESTIONS = ['True', 'False', 'True'];

const startSecondDevice = async (app: App, page: Page): Promise<App> => {
  const browser = page.context().browser();
  if (!browser) throw new Error('No browser');
  // A new context shares neither cookies nor storage with the first one, which makes it another
  // device to the app.
  const desk = new App(await (await browser.newContext()).newPage(), app.url, app.serviceUrl);
  await desk.signInToHome();
  return desk;
};

const answer = async ({ page }: App, text: string): Promise<void> => {
  await page.getByRole('radio', { name: text, exact: true }).filter({ visible: true }).click();
  await page.getByRole('button', { name: 'Confirm' }).last().click();
  // Only a right answer gets past this line.
  await expect(page.getByText('Correct answer').last()).toBeVisible();
};

const goOn = ({ page }: App): Promise<void> => page.getByRole('button', { name: 'Next' }).last().click();

const begin = async (app: App): Promise<void> => {
  await app.openLesson(LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  await answer(app, 'True');
  // Arrays in `toMatchObject` must agree in length, so this waits for exactly one answer with one
  // result in the second attempt.
  await expect
    .poll(() => app.getLatestRecord(LIFTING))
    .toMatchObject({ attemptNumber: 2, answers: [{ results: [{ value: expect.anything() }] }] });
};

const finishElsewhere = async (app: App, page: Page): Promise<void> => {
  const desk = await startSecondDevice(app, page);
  await desk.openLesson(LIFTING);
  await desk.button('Continue').click();
  for (const text of QUESTIONS.slice(1)) {
    await answer(desk, text);
    await goOn(desk);
  }
  await expect(desk.page.getByRole('heading', { name: 'The capsule is validated' })).toBeVisible();
  await expect.poll(() => app.getLatestRecord(LIFTING)).toMatchObject({ achieved: 100, score: 30 });
  await desk.page.context().close();
};

/** Longer than a device needs to send what it has. */
const REST = 8000;

test('a capsule that was finished elsewhere stays so when an answer comes that waited', async ({
  app,
  page,
  context,
}) => {
  test.setTimeout(180_000);
  await app.signInToHome();
  await begin(app);
  // Offline before the second answer, so that it is still waiting when the other device finishes.
  await context.setOffline(true);
  await goOn(app);
  await answer(app, 'False');
  await finishElsewhere(app, page);
  await context.setOffline(false);
  await page.waitForTimeout(REST);
  expect(await app.getLatestRecord(LIFTING)).toMatchObject({ achieved: 100, score: 30 });
  await app.openLesson(LIFTING);
  await expect(app.button('Restart')).toBeVisible();
});

test('a page that is closed right after an answer does not send it once more at its next start', async ({
  app,
  page,
  context,
}) => {
  test.setTimeout(180_000);
  await app.signInToHome();
  await begin(app);
  // Leaving ends the app's page at once, while the context keeps its storage for the next start.
  await page.goto('about:blank');
  await finishElsewhere(app, page);
  const sent: string[] = [];
  // The attempt before this one may still have to leave for the earlier ones.
  context.on('request', (request) => {
    if (request.method() !== 'GET' && /\/active-lessons(?!\/archive)/.test(request.url()))
      sent.push(request.url());
  });
  await app.openLesson(LIFTING);
  await expect(app.button('Restart')).toBeVisible();
  // An empty list proves something only after the time in which a request would have gone out.
  await page.waitForTimeout(REST);
  expect(sent).toEqual([]);
  expect(await app.getLatestRecord(LIFTING)).toMatchObject({ achieved: 100, score: 30 });
});

test('whoever is in a capsule while it is finished elsewhere sees its result at the end', async ({
  app,
  page,
}) => {
  test.setTimeout(180_000);
  await app.signInToHome();
  await begin(app);
  await goOn(app);
  await finishElsewhere(app, page);
  await answer(app, 'False');
  await page.waitForTimeout(REST);
  await goOn(app);
  // The third question was answered on the other device, so nothing is chosen here.
  await expect(page.getByText('Correct answer').last()).toBeVisible();
  await goOn(app);
  await expect(page.getByRole('heading', { name: 'The capsule is validated' })).toBeVisible();
});
