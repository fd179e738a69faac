/** @jest-environment node */
import type { Id } from '@/core/model/records/common';
import { FETCH_LESSON_CATALOG, FETCH_TRACKS } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import { type SignedInApp, startSignedInApp } from '../testing/signedInApp';
import { fetchUserTracksSinceLastUpdate } from '../tracks/requests';
import { fetchLessonsAccessAndHandleOffline } from './access';
import { fetchAllPrivateLessonsSinceLastUpdate, fetchCatalogSinceLastUpdate } from './requests';

let app: SignedInApp;
beforeEach(async () => {
  // The tracks must come first: the requests for private lessons read the enabled tracks from the
  // store.
  app = await startSignedInApp();
  await app.run(fetchUserTracksSinceLastUpdate());
});
afterEach(() => app.close());

/**
 * Sorted, so that lists compare by content and not by order of arrival.
 */
const listLessons = (): readonly Id[] => [...app.getState().lessonsPrivate.lessonsPrivate.keys()].sort();
const refreshLessons = () => app.run(fetchAllPrivateLessonsSinceLastUpdate());
const refreshAccess = () => app.run(fetchLessonsAccessAndHandleOffline());

it('brings the lessons of a new track, also after an answer with them was lost', async () => {
  const [given, ...others] = [...app.getState().tracks.tracks.values()].filter(
    ({ trackType }) => trackType !== 'catalog',
  );
  const givenId = given?._id ?? '';
  await refreshLessons();
  const all = listLessons();
  // Joined ids equal the given one only if no other track gives the lesson; a shared lesson stays.
  const ofTrack = [...app.getState().lessonsPrivate.lessonsPrivate.values()]
    .filter(({ _accessingTrackIds = [] }) => _accessingTrackIds.join() === givenId)
    .map(({ _id }) => _id);

  // The learner loses the track, and everything that only it gives.
  app.dispatch({ type: resolve(FETCH_TRACKS), payload: { results: others } });
  // The whole tracks are worked out again from the enabled ones, so the lost track is no longer
  // reported among them.
  await refreshLessons();
  app.dispatch({ type: 'REMOVE_LESSONS_ACCESS', payload: ofTrack });
  expect(listLessons()).not.toEqual(all);

  await app.run(fetchUserTracksSinceLastUpdate());
  // A failed answer stores nothing, so the returned track must not count as whole after it.
  await app.control('answer', { path: 'user/lessons/private', status: 503, times: 1 });
  await expect(refreshLessons()).rejects.toMatchObject({ status: 503 });
  const send = jest.spyOn(global, 'fetch');
  await refreshLessons();
  const [address] = send.mock.calls[0] ?? [];
  // The second attempt still asks for changes only: the lessons return because their track is not
  // named as known, not because everything is fetched again.
  expect(new URL(String(address)).searchParams.get('since')).toBeTruthy();
  send.mockRestore();
  expect(listLessons()).toEqual(all);
});

it('brings a lesson that was taken away by mistake', async () => {
  await refreshLessons();
  const all = listLessons();
  // This one answer leaves out the first lesson; the next question for access gets the real list.
  await app.control('answer', {
    path: 'user/lessons/private/access',
    status: 200,
    body: all.slice(1),
    times: 1,
  });
  await refreshAccess();
  // An ordinary refresh does not bring the lesson back, because nothing in it has changed.
  await refreshLessons();
  expect(listLessons()).toEqual(all.slice(1));
  // Now the list names a withdrawn lesson, which makes the thunk fetch the private lessons again.
  await refreshAccess();
  expect(listLessons()).toEqual(all);
});

it('takes out what has left the catalogue, once a day', async () => {
  await app.run(fetchCatalogSinceLastUpdate());
  const { lessons, locale } = app.getState().lessonsCatalog;
  app.dispatch({
    type: resolve(FETCH_LESSON_CATALOG),
    payload: { results: [{ _id: 'gone', lastUpdate: '2030' }] },
    locale,
    originalData: { since: null },
  });
  // Within the day only changes are asked for, and these cannot tell that a lesson is gone.
  await app.run(fetchCatalogSinceLastUpdate());
  expect(app.getState().lessonsCatalog.lessons.has('gone')).toBe(true);
  // The clock moves 25 hours on, just past a day. The argument still reads the real time, as a spy
  // calls through until it is given a value.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 25 * 60 * 60_000);
  await app.run(fetchCatalogSinceLastUpdate());
  jest.mocked(Date.now).mockRestore();
  expect(app.getState().lessonsCatalog.lessons).toEqual(lessons);
});
