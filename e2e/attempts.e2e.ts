/*
 * Guards the records of attempts: looking at somebody's attempt or starting too early must not
 * change them, and a passed entry quiz leads on to the end quiz. Two of the tests compare
 * getRecords before and after.
 */
import { App, expect, LESSONS, lessonId, test } from './support/app';

const CHECKLIST = 32;
const HOUSE_RULES = 18;
const REPORT = `team-management/group/5eed04000000000000000001/lesson/${lessonId(CHECKLIST)}/user/5eed03000000000000000001/stats`;

test('whoever looks at the attempt of somebody else leaves all records as they were', async ({
  app,
  page,
  browser,
}) => {
  test.setTimeout(90_000);
  await app.signInToHome();
  await app.openLesson(CHECKLIST);
  await app.button('Start').click();
  for (const task of ['Fetch your badge', 'Try on your shoes'])
    await page.getByRole('checkbox', { name: task }).click();
  await app.button('Continue').click();
  // The records are copied after the finished attempt has arrived; a late arrival would otherwise
  // look like a change made by the manager.
  await expect.poll(() => app.getLatestRecord(CHECKLIST)).toMatchObject({ achieved: 100 });
  const before = await app.getRecords(CHECKLIST);

  // A context of its own keeps the manager's sign-in apart from the learner's.
  const manager = new App(await (await browser.newContext()).newPage(), app.url, app.serviceUrl);
  await manager.signIn(undefined, 'sam@example.org');
  await expect(manager.page.getByText('Sam Ortega').first()).toBeVisible();
  await manager.page.goto(`${app.url}/logged/${REPORT}`);
  await manager.page.getByRole('button', { name: /100%/ }).click();
  const extra = manager.page.getByRole('checkbox', { name: 'Have a coffee' });
  await expect(extra).toBeVisible();
  // Forced, since an ordinary click would wait for a checkbox that is disabled.
  await extra.click({ force: true });
  // Leaves time for a wrongful record to be sent; comparing at once would prove little.
  await manager.page.waitForTimeout(4000);
  expect(await app.getRecords(CHECKLIST)).toEqual(before);
});

test('who knows a chapter already goes straight to its end quiz', async ({ app, page }) => {
  await app.signInToHome();
  await app.openLesson(HOUSE_RULES);
  await app.button('Restart').click();
  await page.getByRole('radio', { name: 'True' }).click();
  await app.button('Confirm').click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('Well done, you have passed the entry quiz');
  await dialog.getByRole('button', { name: 'Move to the next one' }).click();
  await expect(page.getByText('Papers may stay on the desk over night.').first()).toBeVisible();
});

test('a finished capsule can not be begun anew before the device knows that it is finished', async ({
  app,
  page,
}) => {
  let release = (): void => {};
  const wait = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Holds back the list of active lessons until release is called, so the page shows Start without
  // knowing of the finished attempt.
  await page.route(/\/active-lessons(\?|$)/, async (route) => {
    await wait;
    await route.continue();
  });
  const before = await app.getRecords(LESSONS.LIFTING);
  await app.openLesson(LESSONS.LIFTING);
  await app.typeAccount();
  const start = app.button('Start');
  await expect(start).toBeVisible();
  await start.click({ force: true });
  // The early click must have led nowhere; after the release the button turns into Restart.
  await expect(page).toHaveURL(/start/);
  release();
  await expect(app.button('Restart')).toBeVisible();
  expect(await app.getRecords(LESSONS.LIFTING)).toEqual(before);
});
