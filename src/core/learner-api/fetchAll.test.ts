/** @jest-environment node */

import {
  CHANGE_PREFERRED_LOCALE,
  GLOBAL_LOADING,
  SAVE_APP_PARAMS,
} from '@/core/store/actions/appActionTypes';
import {
  FETCH_ACTIVE_LESSONS,
  FETCH_ALL_DESIGNS,
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_AVATARS,
  FETCH_BATTLES,
  FETCH_CATEGORIES,
  FETCH_LESSONS_BY_TRACK,
  FETCH_TIPS,
  FETCH_TRACKS,
  FETCH_USER_GROUPS,
} from '@/core/store/actions/generalActionTypes';
import { FETCH_USER_CONFIG, INVALIDATE_CACHE } from '@/core/store/actions/memberActionTypes';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { fetchAll } from './fetchAll';
import { fetchLessonsByTrack } from './lessons/requests';
import { type SignedInApp, startSignedInApp } from './testing/signedInApp';

// Replaces the module by mocks, so that a test below can check that no exception was reported.
jest.mock('@/platform/crashReporting/crashReporting');

/**
 * One app serves all tests here, so its store carries over from one to the next. Whatever a test
 * changes, such as language or faults, the following ones start with.
 */
let app: SignedInApp;

beforeAll(async () => {
  // The node environment may lack animation frames, and `fetchAll` announces its end on the next
  // one. They must be in place before the app starts. `Number` turns Node's timer object into the
  // numeric handle that `clearTimeout` takes back.
  global.requestAnimationFrame ??= (work) => Number(setTimeout(work, 0));
  global.cancelAnimationFrame ??= (handle) => clearTimeout(handle);
  app = await startSignedInApp();
});
afterAll(() => app.close());

/**
 * The record is emptied after the dispatch, so a test sees neither this action nor those of
 * earlier tests. Emptying the array in place keeps it the one that the app writes to.
 */
const launchAs = (integrationType?: string): void => {
  const urlLaunchParams = { integrationType, integrationId: 'track-1' };
  app.dispatch({ type: SAVE_APP_PARAMS, payload: { urlLaunchParams } });
  app.actions.length = 0;
};
const getActionTypes = (): readonly string[] => app.actions.map(({ type }) => type);

const ORGANISATION = [FETCH_ALL_DESIGNS, FETCH_TRACKS, FETCH_USER_GROUPS];
const LEARNER = [FETCH_USER_CONFIG, FETCH_ACTIVE_LESSONS, FETCH_BATTLES];
const LEVELS = [FETCH_AVATARS];
const TRACK = [FETCH_LESSONS_BY_TRACK];
/**
 * Levels are part of a full start too, but stand apart because a start on a single track or lesson
 * needs them without the rest.
 */
const CONTENT = [...LEVELS, FETCH_CATEGORIES, FETCH_ALL_PRIVATE_LESSONS, FETCH_TIPS];

it.each([
  [undefined, [ORGANISATION, LEARNER, CONTENT]],
  ['sco', [ORGANISATION, LEARNER, CONTENT]],
  ['lms', [ORGANISATION, LEARNER, CONTENT]],
  ['web-track-locked', [ORGANISATION, LEARNER, CONTENT]],
  ['sco-track', [ORGANISATION, LEARNER, LEVELS, TRACK]],
  ['sco-lesson', [ORGANISATION, LEARNER, LEVELS]],
  ['web-capsule-locked', [ORGANISATION, LEARNER, LEVELS]],
  ['preview-standalone', [ORGANISATION, LEARNER]],
  ['preview', [ORGANISATION]],
  ['sco-lesson-standalone', []],
])('launched as %s, it fetches what that start needs', (integrationType, groups) => {
  launchAs(integrationType);
  // Not awaited: the types are read right after the dispatch, so this looks at what is asked for,
  // not at what is answered.
  app.dispatch(fetchAll());
  const marks = [...ORGANISATION, ...LEARNER, ...TRACK, ...CONTENT];
  // Many more requests go out than are listed here; these types stand for their groups. Comparing
  // sets leaves order and repeats aside, and order is checked on its own below.
  const asked = getActionTypes().filter((type) => marks.includes(type));
  expect(new Set(asked)).toEqual(new Set(groups.flat()));
  // Home draws no battles: the lessons are asked for before them.
  if (asked.includes(FETCH_ALL_PRIVATE_LESSONS))
    expect(asked.indexOf(FETCH_ALL_PRIVATE_LESSONS)).toBeLessThan(asked.indexOf(FETCH_BATTLES));
});

it('brings everything without a failure, and asks only for changes the next time', async () => {
  const sendRequest = jest.spyOn(global, 'fetch');
  const refresh = async () => {
    sendRequest.mockClear();
    await app.run(fetchAll());
    // Keeps the addresses with a real cursor. `get` gives null when `since` is absent, and an
    // empty or 'null' text means no cursor either.
    return sendRequest.mock.calls
      .map(([url]) => String(url))
      .filter((url) => !['', 'null', null].includes(new URL(url).searchParams.get('since')));
  };
  launchAs();
  // The first round must ask for full lists; the second must send the cursors that the first one
  // left.
  expect(await refresh()).toEqual([]);
  const cursors = (await refresh()).map((url) => new URL(url).pathname.replace('/api/', ''));
  sendRequest.mockRestore();

  expect(getActionTypes().filter((type) => type.endsWith('_REJECTED'))).toEqual([]);
  // Without this, a run in which nothing arrived and nothing was rejected would pass as well.
  expect(app.getState().lessonsPrivate.lessonsPrivate.size).toBeGreaterThan(10);
  expect(cursors).toEqual(
    expect.arrayContaining([
      'v1/user/active-lessons',
      'v1/user/categories',
      'v1/user/tracks/200/1',
      'v2/user/lessons/private',
    ]),
  );
});

it('reads every text anew when another language comes, also in the middle', async () => {
  // Plain objects from id to text, so that two languages can be compared by value.
  const getTexts = () => {
    const { lessonsPrivate, tracks, categories } = app.getState();
    return [
      lessonsPrivate.lessonsPrivate.map(({ title }) => title),
      tracks.tracks.map(({ title }) => title),
      categories.categories.map(({ name }) => name),
    ].map((titles) => titles.toObject());
  };
  launchAs();
  app.dispatch({ type: CHANGE_PREFERRED_LOCALE, locale: 'en' });
  await app.run(fetchAll());
  const english = getTexts();

  // Started but not awaited, so the language changes while answers are still due. `fetchAll`
  // compares the language at its end with the one it began with, and runs again when they differ.
  const refresh = app.run(fetchAll());
  app.dispatch({ type: CHANGE_PREFERRED_LOCALE, locale: 'fr' });
  await refresh;
  const french = getTexts();
  // Checked list by list: a single one left in the former language must fail the test.
  for (const [index, texts] of french.entries()) expect(texts).not.toEqual(english[index]);

  app.dispatch({ type: CHANGE_PREFERRED_LOCALE, locale: 'en' });
  await app.run(fetchAll());
  expect(getTexts()).toEqual(english);
});

it('does not take the lessons of a single track for all', async () => {
  launchAs();
  const [trackId = ''] = app.getState().tracks.tracks.keys();
  app.dispatch({ type: INVALIDATE_CACHE });
  await app.run(fetchLessonsByTrack(trackId));
  // A cursor set by one track's answer would make the next full fetch ask for changes only, and
  // the lessons of other tracks would stay away.
  expect(app.getState().lessonsPrivate.since).toBeNull();
});

it('takes an answer full of holes for what it still says', async () => {
  launchAs();
  for (const seed of [1, 2, 3, 4, 5]) {
    await app.control('faults', { holes: 0.3, seed });
    await app.run(fetchAll());
  }
  // Called without settings before the checks, since the next test uses the same app.
  await app.control('faults');
  expect(captureException).not.toHaveBeenCalled();
  expect(getActionTypes().filter((type) => type.endsWith('_REJECTED'))).toEqual([]);
});

it('counts as done when something arrived, not when nothing did', async () => {
  const refresh = async () => {
    launchAs();
    await app.run(fetchAll());
    // The end of loading is dispatched on the next frame, after `fetchAll` has completed; without
    // this wait the list could still be empty.
    await new Promise((done) => requestAnimationFrame(done));
    // The underscore leaves out the bare action that opens the refresh and keeps the one that ends
    // it.
    return getActionTypes().filter((type) => type.startsWith(`${GLOBAL_LOADING}_`));
  };
  // One list fails while others arrive, and a single success is enough for the refresh to count as
  // done.
  await app.control('answer', { path: 'user/tips', status: 500 });
  expect(await refresh()).toEqual([`${GLOBAL_LOADING}_RESOLVED`]);
  const { lastFetchAll } = app.getState().appContextNatif;

  await app.control('offline', { seconds: 60 });
  expect(await refresh()).toEqual([`${GLOBAL_LOADING}_REJECT`]);
  // The time of the last good refresh must survive a failed one, or the app would take itself for
  // up to date.
  expect(app.getState().appContextNatif.lastFetchAll).toBe(lastFetchAll);
});
