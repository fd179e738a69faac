/*
 * Checks whether screens of the app can be used by everybody. `expectNoFaults` signs one person in
 * and walks through addresses such as those in `SCREENS` without reloading the app, and on each
 * one `findFaults` joins the violations that axe reports with those of the project's own check.
 * Faults are gathered by address and compared once at the end, so a single run names all the
 * screens that have some.
 */
import { readFileSync } from 'node:fs';
import { expect, type Page } from '@playwright/test';
import type { AxeResults } from 'axe-core';
import { id } from '../../demo-service/content/ids';
import { type App, LESSONS, lessonId } from './app';
import { findOwnFaults } from './ownFaults';

/**
 * Kept as text because it has to run inside the browser page, not in the test's process.
 */
const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');
/**
 * Limits axe to rules with these tags, so those it marks merely as best practice are left out.
 */
const LEVELS = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** What somebody could not use, one line each. */
export const findFaults = async (page: Page): Promise<readonly string[]> => {
  // Moving with `goTo` keeps the document, and axe with it, so it is put in just once until
  // something reloads the page.
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(AXE);
  // A string is evaluated in the page as an expression, and the promise that `axe.run` gives is
  // awaited there.
  const { violations } = (await page.evaluate(
    `axe.run(document, { runOnly: ${JSON.stringify(LEVELS)}, resultTypes: ['violations'] })`,
  )) as AxeResults;
  // One line for each element, not for each rule: a rule broken by three elements gives three
  // lines. Long markup is cut at 300 characters.
  const general = violations.flatMap(({ id: rule, nodes }) =>
    nodes.map(({ html, failureSummary }) => `${rule}: ${html.slice(0, 300)} ${failureSummary}`),
  );
  // What has just come takes no press yet.
  await expect(page.locator('html.presses-rest')).toHaveCount(0);
  // The function is sent to the page as source text, so it can't use imports or variables from its
  // own module.
  return [...general, ...(await page.evaluate(findOwnFaults))];
};

/** Goes to an address as the browser's own buttons do: without starting the app anew. */
export const goTo = async (page: Page, address: string): Promise<void> => {
  // The title is overwritten first, as the old screen's title would otherwise satisfy the check
  // below at once. `pushState` announces nothing by itself, hence the event sent by hand.
  await page.evaluate((path) => {
    document.title = 'On the way';
    window.history.pushState(null, '', path);
    window.dispatchEvent(new PopStateEvent('popstate'));
  }, `/logged/${address}`);
  // A soft check marks the test as failed but lets it go on to the remaining screens. The pattern
  // wants some text before the dash, so a screen without a title of its own fails.
  await expect.soft(page, address).toHaveTitle(/\S – Demo Company$/);
  // A wheel that goes on turning has a name like everything else.
  const wheels = page.locator('[role=progressbar]:not([aria-valuenow])').filter({ visible: true });
  // Gives a wheel three seconds to go. One that still turns is no failure here: the screen is then
  // examined as it is.
  await wheels
    .first()
    .waitFor({ state: 'hidden', timeout: 3000 })
    .catch(() => {});
};

const profile = `home/user-profile/${id('person', 10)}`;
const learner = `team-management/group/${id('group', 1)}/user/${id('person', 10)}`;

/** By whose they are. */
export const SCREENS = {
  'alex@example.org': [
    ...['home/content', 'home/flux', 'home/explore', 'home/search', 'home/lesson/list'],
    ...['home/tips/list/by-category', 'home/tips/list/all', `home/tips/${id('tip', 1)}`],
    ...[`home/tracks/${id('track', 1)}`, 'home/recommanded-tracks', 'home/product-sheet/list'],
    ...[`home/start?lessonId=${lessonId(LESSONS.FIRE)}`, `home/start?lessonId=${lessonId(LESSONS.HEARING)}`],
    ...[
      `home/discussions/lesson?contentId=${lessonId(LESSONS.FIRE)}`,
      'home/challenge',
      'home/memorize/start',
    ],
    ...['settings', 'profile', 'rankings/group', 'rankings/capsule', 'chatbot', 'authors', 'scanner'],
    ...['battle-list/in-progress', 'battle-list/achieved', 'sessions/ongoing', 'sessions/finished'],
    ...['suggest-content', 'edit-tips', 'notifications'],
    ...['lessons', 'badges', 'certificates', 'tips', 'categories-progression', 'skills'].map(
      (list) => `${profile}/${list}`,
    ),
  ],
  'sam@example.org': [
    ...['team-management', 'team-management/registrations', `${learner}/stats`],
    `team-management/group/${id('group', 1)}/lesson/${lessonId(LESSONS.FIRE)}`,
    ...['coaching', `coaching/coaching-content?userGroupId=${id('group', 5)}`],
  ],
};

/** Signs in and looks at one screen after the other. */
export const expectNoFaults = async (
  app: App,
  email: string,
  addresses: readonly string[],
): Promise<void> => {
  const { page } = app;
  // Set before the sign-in, so that the first screen already loads with it.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await app.signIn(undefined, email);
  // Waits for a finished screen, so that the first `goTo` doesn't run into the sign-in.
  await expect(page).toHaveTitle(/\S – Demo Company$/);
  const faults: Record<string, readonly string[]> = {};
  for (const address of addresses) {
    await goTo(page, address);
    const found = await findFaults(page);
    // Screens without faults leave no key, which is why the result can be compared with an empty
    // object.
    if (found.length) faults[address] = found;
  }
  expect(faults).toEqual({});
};
