import { App, expect, LESSONS, lessonId, test } from './support/app';

const FIELD = 'Comment';
/** Nobody has written about it. */
const QUIET_LESSON = 30;

const getDiscussion = (lesson: number): string =>
  `/logged/home/discussions/lesson?contentId=${lessonId(lesson)}`;

test('a comment with three addresses reaches a colleague, each leading where it should', async ({
  app,
  page,
  browser,
}) => {
  const colleaguePage = await (await browser.newContext()).newPage();
  const colleague = new App(colleaguePage, app.url, app.serviceUrl);
  await app.signInToHome();
  await colleague.signIn(undefined, 'zoe@example.org');
  await expect(colleaguePage.getByRole('button', { name: 'Menu', exact: true }).first()).toBeVisible();
  await page.goto(app.url + getDiscussion(LESSONS.FIRE));
  await colleaguePage.goto(app.url + getDiscussion(LESSONS.FIRE));

  const field = page.getByRole('textbox', { name: FIELD, exact: true });
  await field.fill('See https://example.org/plan, www.example.org/map and http://example.org/a_(b).');
  await page.getByRole('button', { name: 'Send the message' }).click();

  for (const address of ['https://example.org/plan', 'www.example.org/map', 'http://example.org/a_(b)'])
    await expect(colleaguePage.getByRole('link', { name: address, exact: true })).toBeVisible();
  await colleaguePage.context().route('**/map', (route) => route.fulfill({ body: 'A map' }));
  const opened = colleaguePage.waitForEvent('popup');
  await colleaguePage.getByRole('link', { name: 'www.example.org/map' }).click();
  await (await opened).waitForURL('https://www.example.org/map');
});

test('an empty discussion without the event server invites to write within a second', async ({
  app,
  page,
}) => {
  await page.route('**/socket.io/**', (route) => route.abort());
  await app.signInToHome();
  await page.goto(app.url + getDiscussion(QUIET_LESSON));
  await expect(page.getByRole('textbox', { name: FIELD, exact: true })).toBeVisible();
  await expect(page.getByText('No comments for the moment!')).toBeVisible({ timeout: 1000 });
});
