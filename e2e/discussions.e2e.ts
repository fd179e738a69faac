/*
 * Lets people write in discussions and checks what the others see. Where two people are needed,
 * the second gets a browser context and an App of their own on the same service. The remaining
 * tests need one person, with the socket cut off or with a formula that is far too large.
 */
import type { Page } from '@playwright/test';
import { id } from '../demo-service/content/ids';
import { App, expect, LESSONS, lessonId, test } from './support/app';

const FIELD = 'Comment';
/** Nobody has written about it. */
const QUIET_LESSON = 30;

const SESSION_TALK = `/logged/home/discussions/lesson-session?contentId=${id('session', 1)}`;

const getDiscussion = (lesson: number): string =>
  `/logged/home/discussions/lesson?contentId=${lessonId(lesson)}`;

test('a comment with three addresses reaches a colleague, each leading where it should', async ({
  app,
  page,
  browser,
}) => {
  // Two people start the app, one after the other.
  test.slow();
  const colleaguePage = await (await browser.newContext()).newPage();
  const colleague = new App(colleaguePage, app.url, app.serviceUrl);
  await app.signInToHome();
  await colleague.signIn(undefined, 'zoe@example.org');
  await expect(colleaguePage.getByRole('button', { name: 'Menu', exact: true }).first()).toBeVisible();
  await page.goto(app.url + getDiscussion(LESSONS.FIRE));
  // Both have the discussion open before anything is written, so the comment has to arrive without
  // a reload.
  await colleaguePage.goto(app.url + getDiscussion(LESSONS.FIRE));

  const field = page.getByRole('textbox', { name: FIELD, exact: true });
  // The comma and the last full stop belong to the sentence, while the closing bracket belongs to
  // the address.
  await field.fill('See https://example.org/plan, www.example.org/map and http://example.org/a_(b).');
  await page.getByRole('button', { name: 'Send the message' }).click();

  for (const address of ['https://example.org/plan', 'www.example.org/map', 'http://example.org/a_(b)'])
    await expect(colleaguePage.getByRole('link', { name: address, exact: true })).toBeVisible();
  // Set on the context, because the link opens a new page that a route of this page would not
  // cover.
  await colleaguePage.context().route('**/map', (route) => route.fulfill({ body: 'A map' }));
  // Awaited only after the click, but listened for before it, or a quick popup would be missed.
  const opened = colleaguePage.waitForEvent('popup');
  await colleaguePage.getByRole('link', { name: 'www.example.org/map' }).click();
  // An address written without a scheme is opened with https.
  await (await opened).waitForURL('https://www.example.org/map');
});

test('a talk shows its latest message, but leaves whoever reads further up where they are', async ({
  app,
  page,
  browser,
}) => {
  // Two people start the app, one after the other.
  test.slow();
  const colleaguePage = await (await browser.newContext()).newPage();
  const colleague = new App(colleaguePage, app.url, app.serviceUrl);
  await app.signInToHome();
  await colleague.signIn(undefined, 'zoe@example.org');
  await expect(colleaguePage.getByRole('button', { name: 'Menu', exact: true }).first()).toBeVisible();
  const write = async (writer: Page, text: string): Promise<void> => {
    await writer.getByRole('textbox', { name: FIELD, exact: true }).fill(text);
    await writer.getByRole('button', { name: 'Send the message' }).click();
  };
  for (const reader of [page, colleaguePage]) await reader.goto(app.url + SESSION_TALK);

  // Stops at nine because the search for Message 1 also matches parts of a text; Message 10 would
  // make it ambiguous.
  for (let number = 1; number <= 9; number += 1) await write(page, `Message ${number}`);
  await write(colleaguePage, 'The latest');
  await expect(page.getByText('The latest', { exact: true })).toBeInViewport();

  await page.getByText('The latest', { exact: true }).hover();
  // The wheel works where the mouse is, hence the hover before it.
  await page.mouse.wheel(0, -5000);
  await expect(page.getByText('Message 1')).toBeInViewport();
  await write(colleaguePage, 'One more');
  // The new message must have arrived before the position is checked, or staying in place would
  // mean nothing.
  await expect(page.getByText('One more', { exact: true })).toBeAttached();
  await expect(page.getByText('Message 1')).toBeInViewport();
});

test('a discussion of which nothing is known says that the line is missing, and is written to all the same', async ({
  app,
  page,
}) => {
  // Cut before signing in, so that no discussion can have come through the socket earlier.
  await page.route('**/socket.io/**', (route) => route.abort());
  await app.signInToHome();
  await page.goto(app.url + getDiscussion(QUIET_LESSON));
  await expect(page.getByRole('textbox', { name: FIELD, exact: true })).toBeVisible();
  await expect(page.getByText('No Internet connection')).toBeVisible();
  await page.unroute('**/socket.io/**');
  await expect(page.getByText('No comments for the moment!')).toBeVisible();
});

test('a formula of any size covers no other message', async ({ app, page }) => {
  await app.signInToHome();
  await page.goto(app.url + getDiscussion(LESSONS.FIRE));
  const field = page.getByRole('textbox', { name: FIELD, exact: true });
  // Asks for a box of 999em in each direction, raised by 9em, which would lie over its neighbours
  // if it were not held in.
  await field.fill('$\\raisebox{9em}{$\\rule{999em}{999em}$}$ covers nothing');
  await page.getByRole('button', { name: 'Send the message' }).click();
  await expect(page.getByText('covers nothing')).toBeVisible();
  // A click fails when something else lies on top of the button, so this is the real test of the
  // covering.
  await page.getByRole('button', { name: 'Message options' }).first().click();
  await expect(page.getByText('Report', { exact: true })).toBeVisible();
});
