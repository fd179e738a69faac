/** @jest-environment node */

import { addLessonRating } from '@/core/learner-api/lessons/rating';
import { APP_STATE_CHANGE } from '@/core/store/actions/appActionTypes';
import { signalMiddleware } from '@/core/store/lists/signals';
import { buildReducers } from '@/core/store/reducers';
import { initRequest } from '@/core/store/request/requestHelper';
import { configureStore } from '@/core/store/store';
import { startSynchronisation, stopSynchronisation } from '@/core/synchronisation/synchronisation';
import { keepFresh, refreshEverything } from './refreshEverything';

const MINUTE = 60_000;

const rate = (_lessonId: string) => addLessonRating({ _lessonId, type: 'review', score: 5 });

/**
 * Starts as a service that fails throughout, which the first test relies on. Once replaced it
 * stays so, and the second test sets its own before startApp sends anything.
 */
let isBroken = (_path: string): boolean => true;
const calls: string[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  global.requestAnimationFrame = (work) => Number(setTimeout(work, 0));
  global.cancelAnimationFrame = (handle) => clearTimeout(handle);
  // Notes each call by method and path, without the query, so that the tests can count how many
  // different things were asked for. What isn't a single record is answered with an empty list.
  global.fetch = jest.fn(async (address, { method } = {}) => {
    calls.push(`${method} ${new URL(String(address)).pathname}`);
    const isRecord = method === 'POST' || /(users.me|lesson-activity\/.+)$/.test(String(address));
    const answer = isRecord ? { _id: 'one' } : [];
    return new Response(JSON.stringify(answer), { status: isBroken(String(address)) ? 503 : 200 });
  });
});
afterEach(() => jest.useRealTimers());

const startApp = () => {
  initRequest(
    () => 'https://service',
    () => ({ locale: 'en' }) as never,
  );
  const { dispatch, getState } = configureStore([signalMiddleware])(buildReducers());
  // Gives back the calls noted since they were last taken and empties the record, so that the next
  // pass counts from nothing.
  const pass = async (time: number) => {
    await jest.advanceTimersByTimeAsync(time);
    return calls.splice(0);
  };
  const getUnsent = () => getState().lessonsActivity.lessonRatingsTemp.size;
  // Comes first: the checks of keepFresh do nothing while the app isn't active.
  dispatch({ type: APP_STATE_CHANGE, appState: 'active' });
  dispatch(rate('lesson'));
  dispatch(refreshEverything());
  const stopRefreshing = dispatch(keepFresh());
  dispatch(startSynchronisation());
  const stop = () => {
    stopRefreshing();
    dispatch(stopSynchronisation());
  };
  return { dispatch, pass, getUnsent, stop };
};

it('asks a service in trouble now and then, and is whole again soon after its first answer', async () => {
  const { dispatch, pass, getUnsent, stop } = startApp();

  // An hour holds 240 checks, one every 15 seconds, yet fewer than 100 calls may go out. More than
  // 30 different ones must be among them.
  const asked = await pass(60 * MINUTE);
  const lists = new Set(asked).size;
  expect(lists).toBeGreaterThan(30);
  expect(asked.length).toBeLessThan(100);

  // New work asks sooner.
  await pass(MINUTE / 6);
  dispatch(rate('other'));
  // Two checks fall into this half minute, but just one call may go out.
  expect(await pass(MINUTE / 2)).toHaveLength(1);

  isBroken = () => false;
  // The last pass emptied the calls, so the first one noted is the service being tried again. It
  // still counts in the pass that follows.
  while (!calls.length) await jest.advanceTimersByTimeAsync(1000);
  expect(new Set(await pass(MINUTE)).size).toBeGreaterThanOrEqual(lists);
  expect(getUnsent()).toBe(0);

  stop();
});

it('takes a few calls that never succeed for nothing more', async () => {
  // Just these paths fail. The others answer, so the service as a whole must not count as in
  // trouble, and each rating has to be gone within 15 seconds.
  isBroken = (address) => /users\/me$|user-groups|skills|badges|battles/.test(address);
  const { dispatch, pass, getUnsent, stop } = startApp();
  await pass(MINUTE);
  for (const lesson of ['one', 'two', 'three']) {
    dispatch(rate(lesson));
    await pass(MINUTE / 4);
    expect(getUnsent()).toBe(0);
  }
  // Each is asked for twice a minute.
  expect((await pass(10 * MINUTE)).length).toBeLessThan(200);
  stop();
});
