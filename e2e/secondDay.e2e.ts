/*
 * Checks that screens follow what has changed behind them: a tip deleted, a list lost with the
 * line, a capsule withdrawn halfway. Each test first signs in, then makes the service answer
 * differently or not at all, and looks at what the same app shows.
 */
import { expect, LESSONS, lessonId, test } from './support/app';
import { goTo } from './support/everybody';

// What is on the screen stays true, though nobody leaves it or loads it anew.

test('a tip that its author has deleted is gone where it was read before', async ({ app, page }) => {
  await app.signInToHome();
  await goTo(page, 'home/tips/note-1');
  const title = page.getByText('Keep the fire door shut, also in summer').filter({ visible: true });
  await expect(title.first()).toBeVisible();
  await goTo(page, 'home');
  // Only now does the service deny the tip. It has been read once, so a kept copy could still be
  // shown, and that is what must not happen.
  await app.turn('answer', { path: 'user/tips/note-1', status: 404, times: 9 });
  await goTo(page, 'home/tips/note-1');
  await expect(page.getByText('This tip does not seem to be available at the moment')).toBeVisible();
  await expect(title).toHaveCount(0);
});

test('a list that was lost with the line comes by itself when the line is back', async ({ app, page }) => {
  await app.signInToHome();
  await app.turn('offline', { seconds: 600 });
  await goTo(page, 'authors');
  const message = page.getByText('No Internet connection').filter({ visible: true });
  await expect(message).toBeVisible();
  await app.turn('offline', { seconds: 0 });
  // Nothing is pressed in between. The longer limit leaves the app time to notice the line and ask
  // again.
  await expect(message).toHaveCount(0, { timeout: 60_000 });
});

test('a half-done capsule keeps its progress over a reload, and says so when it is withdrawn', async ({
  app,
  page,
}) => {
  await app.signInToHome();
  await app.openLesson(LESSONS.LIFTING);
  await app.button('Restart').click();
  await app.button('Continue').click();
  await page.getByRole('radio', { name: 'True', exact: true }).click();
  await app.button('Confirm').click();
  await app.button('Next').click();
  // Kept so that the test can return to this very question once the capsule is withdrawn.
  const question = page.url();
  // What is new is written once it rests.
  await page.waitForTimeout(4000);
  await page.goto(`${app.url}/logged/home`);
  // Read after a full load of the page, so the value comes from what was stored and not from what
  // the page still had in memory.
  await expect(page.locator('[aria-valuenow="33"]').first()).toBeAttached();

  const id = lessonId(LESSONS.LIFTING);
  // A withdrawal shows in two answers: the list of accessible lessons names all but this one, and
  // the lesson itself is not found.
  const others = Object.values(LESSONS)
    .map(lessonId)
    .filter((other) => other !== id);
  await app.turn('answer', { path: 'user/lessons/private/access', body: others, status: 200, times: 9 });
  await app.turn('answer', { path: `user/lessons/${id}`, status: 404, times: 99 });
  await page.goto(question);
  await expect(page.getByText('It seems this capsule is no longer available.')).toBeVisible();
});
