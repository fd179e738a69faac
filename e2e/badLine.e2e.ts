/*
 * Takes the line or the service away at different moments and checks that the app still starts,
 * says what is missing and delivers its answers once. Faults come either from the service itself
 * through app.turn or from routes that stop requests in the browser.
 */
import { expect, LESSONS, test } from './support/app';
import { countKeptAnswers, playWithKills } from './support/kills';

test('a lesson ends without a service, and its result arrives once there is one again', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.turn('offline', { seconds: 600 });
  await app.button('Continue').click();
  for (const answer of ['True', 'False', 'False']) {
    await page.getByRole('radio', { name: answer }).click();
    await app.button('Confirm').click();
    await app.button('Next').click();
  }
  await expect(
    page.getByRole('heading', { name: 'Congratulations! The capsule is validated' }),
  ).toBeVisible();
  // Makes sure that the result really is still on the device, or its later arrival would show
  // nothing.
  expect(await app.getLatestRecord(LESSONS.LIFTING)).not.toMatchObject({ attemptNumber: 2, achieved: 100 });

  await app.turn('offline', { seconds: 0 });
  await expect
    .poll(() => app.getLatestRecord(LESSONS.LIFTING), { timeout: 20_000 })
    .toMatchObject({ attemptNumber: 2, achieved: 100, score: 20 });
});

test('home is there before the service answers', async ({ app, page }) => {
  await app.signInToHome();
  // What is new is written once it rests.
  await page.waitForTimeout(4000);
  // A handler that neither answers nor passes on a request leaves it pending, which is harder on
  // the app than a refusal.
  await page.route('**/api/**', () => {
    // Never answered.
  });
  await page.reload();
  await expect(page.getByText('When someone collapses').first()).toBeVisible({ timeout: 8000 });
});

test('a start that loses its script begins anew by itself', async ({ app, page }) => {
  let lost = 0;
  await page.route(/\.js$|\.bundle/, (route) => {
    lost += 1;
    // The first two script requests fail and the third, with lost at 3, goes through.
    return lost > 2 ? route.continue() : route.abort();
  });
  await page.goto(app.url);
  await expect(page.getByRole('textbox')).toBeVisible();
});

test('a screen that cannot be fetched says so, and comes when there is a line again', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await page.route('**/RankingTabNavigator-*.js', (route) => route.abort());
  await page.goto(`${app.url}/logged/rankings`);
  await expect(page.getByText('No network')).toBeVisible();
  await expect(app.button('Retry')).toBeVisible();
  await page.unroute('**/RankingTabNavigator-*.js');
  await expect(page.getByRole('tab', { name: 'By capsule' })).toBeVisible();
});

test('whatever was shown as answered survives a bad line and the end of the page, once', async ({
  app,
  page,
  context,
}) => {
  // Twenty starts of the app: a minute, or ten on a machine that does much else.
  test.setTimeout(600_000);
  await app.signInToHome();
  await page.waitForTimeout(1000);
  // The page is closed before the faults begin; the context stays and carries the sign-in on to
  // the pages opened later.
  await page.close();
  await app.turn('faults', { seed: 7, rate: 0.3, maxDelay: 2000 });
  const { answers: seen, hungPages } = await playWithKills(app, context, { kills: 20, seed: 7 });
  expect(hungPages).toEqual([]);
  // With hardly any answers seen, the comparison below would pass without having tested much.
  expect(seen.length).toBeGreaterThan(5);

  await app.turn('faults', {});
  // Faults are over, and a last start gives the app the chance to send what it still holds.
  const lastPage = await context.newPage();
  await lastPage.goto(app.url);
  // The map leaves one entry for each question. If a question was seen answered twice, exactly two
  // answers must be kept: one would be a loss, three a repetition.
  for (const answer of new Map(seen.map((item) => [item.questionId, item])).values()) {
    const times = seen.filter(({ questionId }) => questionId === answer.questionId).length;
    await expect.poll(() => countKeptAnswers(app, answer), { timeout: 20_000 }).toBe(times);
  }
});
