/*
 * Plays packaged courses in a browser and compares two sides: what the learner sees inside the
 * course, and what tracking the service has stored for the lesson. The first four tests go through
 * one helper that signs in, opens the lesson and starts it, and then work in the course through a
 * locator two frames deep. What a course reports arrives some time after the press, so it is read
 * by polling. The last test signs nobody in and plays no course: it hands the app a lesson through
 * a global and expects its cover.
 */
import type { FrameLocator, Page } from '@playwright/test';
import { type App, expect, LESSONS, lessonId, test } from './support/app';
import { pressBack } from './support/browserSteps';

// All courses are written as authoring tools write them.
/** It says nothing of its end but a score. */
const FORKLIFT = 27;
/** It says where the learner is only when it is closed. */
const LOCKOUT = 91;
/** Its pages have addresses, and it reports no score. */
const LADDER = 92;
/** It has two parts, and its manifest names what is to be learned. */
const SPILL = 93;

/**
 * The course sits in a frame within a frame. The locator is looked up anew at each use, so one
 * value goes on working after a reload, or after the lesson was left and opened again.
 */
const getCourse = (page: Page): FrameLocator => page.frameLocator('iframe').frameLocator('iframe');

const start = async (app: App, lesson: number): Promise<FrameLocator> => {
  await app.signInToHome();
  await app.openLesson(lesson);
  // Any of the four labels will do, so the helper also works for a lesson that was begun before.
  await app.button(/^(Start|Restart|Continue|Resume)/).click();
  return getCourse(app.page);
};

/**
 * Gives undefined, and does not throw, as long as the record or its tracking is absent. A poll can
 * therefore begin before anything has been stored.
 */
const getTracking = async (app: App, lesson: number) =>
  (await app.getLatestRecord(lesson))?.scormTrackings?.[0];

test('a course of the older standard keeps its place through a reload, and its score at the end', async ({
  app,
  page,
}) => {
  const course = await start(app, FORKLIFT);
  for (const name of ['Tyres', 'Forks']) await course.getByLabel(name).check();
  // The reload has to wait until the service holds this place. Reloading sooner could lose what is
  // still on its way.
  await expect.poll(() => getTracking(app, FORKLIFT)).toMatchObject({ suspend_data: 'Tyres,Forks' });
  await page.reload();
  await expect(course.getByLabel('Forks')).toBeChecked();

  for (const name of ['Brakes', 'Horn', 'Seat belt']) await course.getByLabel(name).check();
  await course.getByRole('button', { name: 'All checked' }).click();
  await expect(
    page.getByRole('heading', { name: 'Congratulations! The capsule is validated' }),
  ).toBeVisible();
  // Only the fields named here are compared; the tracking may hold others.
  await expect
    .poll(() => getTracking(app, FORKLIFT))
    .toMatchObject({ completion: 'completed', score: { min: 0, max: 1, scaled: 0.8 } });
});

test('a course of the newer standard tells its place while one quits, and asks to go on there', async ({
  app,
  page,
}) => {
  const questions: string[] = [];
  // A listener has to answer each dialog, or the page stays blocked. The texts are kept so that
  // the test can tell later what was asked.
  page.on('dialog', (dialog) => {
    questions.push(dialog.message());
    return dialog.accept();
  });
  const course = await start(app, LOCKOUT);
  // No name is given, so the course may show just one button at a time: a click on a locator that
  // matches several fails.
  const next = course.getByRole('button');
  await next.click();
  await expect(course.getByText('Your own padlock')).toBeVisible();
  await app.button('Summary').click();
  await app.button('Quit').click();

  await app.openLesson(LOCKOUT);
  await app.button(/^(Continue|Resume)/).click();
  await expect(course.getByText('Your own padlock')).toBeVisible();
  // One question so far in the whole test: none at the first start, when there was no place to go
  // back to, and one at the second.
  expect(questions).toEqual(['Go on where you stopped?']);
  await next.click();
  await next.click();
  await expect(
    page.getByRole('heading', { name: 'Congratulations! The capsule is validated' }),
  ).toBeVisible();
  await expect
    .poll(() => getTracking(app, LOCKOUT))
    .toMatchObject({ success: 'passed', interactions: [{ id: 'order', result: 'correct' }] });
});

test('a course keeps its place in its address while one quits, and its end without a score is a full one', async ({
  app,
  page,
}) => {
  const course = await start(app, LADDER);
  const next = course.getByRole('link', { name: 'Next page' });
  await next.click();
  await next.click();
  await expect(course.getByText('Three points')).toBeVisible();
  // The browser's way back closes what lies over the course, which stays where it is, each time.
  await app.button('Summary').click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await app.button('Summary').click();
  await pressBack(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(course.getByText('Three points')).toBeVisible();
  // With nothing lying over the course, the same step goes back inside it, from "Three points" to
  // "Firm ground". One more press on the link then restores the place that quitting has to keep.
  await page.goBack();
  await expect(course.getByText('Firm ground')).toBeVisible();
  await next.click();

  await app.button('Summary').click();
  await app.button('Quit').click();
  await expect(page).toHaveURL(/home\/content/);
  // The address of the list has to hold on its own, and not lead back into the course when it is
  // loaded afresh.
  await page.reload();
  await expect(page).toHaveURL(/home\/content/);

  await app.openLesson(LADDER);
  await app.button(/^(Continue|Resume)/).click();
  await expect(course.getByText('Three points')).toBeVisible();
  await course.getByRole('button', { name: 'Got it' }).click();
  await expect(
    page.getByRole('heading', { name: 'Congratulations! The capsule is validated' }),
  ).toBeVisible();
  await expect.poll(() => getTracking(app, LADDER)).toMatchObject({ score: { min: 0, max: 1, scaled: 1 } });
});

test('the parts of a package are played in order, and only all of them are the course', async ({
  app,
  page,
}) => {
  const course = await start(app, SPILL);
  await expect(course.getByText('Look what it is')).toBeVisible();
  // A part that has just come takes no press: it could be the second one of a double press.
  await page.waitForTimeout(400);
  // This button belongs to the outer frame and not to the course in the inner one, so the locator
  // goes down one frame only.
  await page.frameLocator('iframe').getByRole('button', { name: 'Continue' }).click();
  await expect(course.getByText('What comes first?')).toBeVisible();
  // One part of two leaves the whole open. Waiting for this also makes sure that it is stored
  // before the reload, after which the second part has to come up without the first being played
  // again.
  await expect.poll(() => getTracking(app, SPILL)).toMatchObject({ completion: 'incomplete' });
  await page.reload();
  await course.getByRole('button', { name: 'Keep others away' }).click();
  await expect(
    page.getByRole('heading', { name: 'Congratulations! The capsule is validated' }),
  ).toBeVisible();
  await expect
    .poll(() => getTracking(app, SPILL))
    .toMatchObject({ completion: 'completed', success: 'passed', score: { scaled: 0.8 } });
});

test('a lesson that a learning system runs on its own opens on its cover, and begins', async ({
  app,
  page,
}) => {
  // What a hosting page brings along is what the service gives of a lesson.
  const address = `user/lessons/${lessonId(LESSONS.FIRE)}`;
  // Both answers are spread into one object below; where they share a field name, that of the
  // chapters wins.
  const [lesson, chapters] = await Promise.all([app.read(address), app.read(`${address}/chapters`)]);
  // This has to be set before the page is opened: an init script runs ahead of the page's own
  // scripts, so the app finds the lesson when it starts.
  await page.addInitScript(
    (currentLesson) => Object.assign(globalThis, { tavolenInjectedData: { currentLesson } }),
    { ...lesson, ...chapters },
  );
  await page.goto(`${app.url}/?integrationType=sco-lesson-standalone`);
  await expect(page.getByText('Fire: the first minutes').first()).toBeVisible();
  await app.button('Start').click();
  await expect(page.getByText('Alarm first').first()).toBeVisible();
});
