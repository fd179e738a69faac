/*
 * Checks when the three throttles ask the service again and when they answer for it. `MaxRefresh`
 * compares arguments, while the other two keep an entry by key, with the time of its last success.
 * Calls of the mock stand for requests, and time passes only where a test advances it.
 */
import { of, Subject, throwError } from 'rxjs';
import type { AppDispatch } from '@/core/store/types';
import { FSARefreshCreator, MaxRefresh, RefreshCreator, resetRefreshCacheKeys } from './refreshThrottles';

// The throttles measure age with `Date.now()`, which the fake timers move as well.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('skips a repeated call for twice the seconds, but never one without arguments', () => {
  const call = jest.fn(() => of(1));
  const throttle = MaxRefresh(30);
  throttle(call, { lessonId: 'a' });
  throttle(call, { lessonId: 'a' });
  expect(call).toHaveBeenCalledTimes(1);
  throttle(call, { lessonId: 'b' });
  // The window is 30 * 2 * 1000 = 60,000 ms from the call for 'b'. One millisecond short of it the
  // call is still skipped, and a skipped call doesn't start the window anew.
  jest.advanceTimersByTime(59_999);
  throttle(call, { lessonId: 'b' });
  expect(call).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(1);
  throttle(call, { lessonId: 'b' });
  throttle(call);
  throttle(call);
  // One for 'a', two for 'b' and two without arguments.
  expect(call).toHaveBeenCalledTimes(5);
});

it('asks again after a failure', () => {
  const call = jest.fn(() => throwError(() => new Error('no line')));
  const throttle = MaxRefresh(30);
  // The failure is noticed only by a subscriber: without one, the arguments would still count as
  // asked and the next call would be skipped.
  throttle(call, { lessonId: 'a' }).subscribe({ error: () => {} });
  throttle(call, { lessonId: 'a' });
  expect(call).toHaveBeenCalledTimes(2);
});

it('keeps an answer for its time, and no failure', () => {
  const refresh = RefreshCreator({ timeInSeconds: 10 });
  const func = jest.fn(() => of('answer'));
  // Without a `cacheKey` all calls here share one entry, so a failure that was kept would show in
  // the next answer.
  refresh({ func: () => throwError(() => new Error('no line')), needData: true }).subscribe({
    error: () => {},
  });
  const answers: unknown[] = [];
  refresh({ func, needData: true }).subscribe((answer) => answers.push(answer));
  refresh({ func, needData: true }).subscribe((answer) => answers.push(answer));
  expect([answers, func.mock.calls.length]).toEqual([['answer', 'answer'], 1]);
  resetRefreshCacheKeys();
  refresh({ func }).subscribe();
  expect(func).toHaveBeenCalledTimes(2);
});

it('shares a request under way, and leaves the store alone while its answer is kept', () => {
  const dispatch = jest.fn() as unknown as AppDispatch;
  const answer = new Subject<string>();
  const func = jest.fn(() => answer);
  const refresh = FSARefreshCreator({ timeInSeconds: 10 });
  const run = () => refresh({ func, actionType: 'FETCH' })(dispatch, (() => ({})) as never).subscribe();
  // Whoever asked first has left when the answer comes.
  run().unsubscribe();
  // The request outlives both callers because the throttle holds a subscription of its own.
  run().unsubscribe();
  answer.next('sheets');
  answer.complete();
  run();
  expect([func.mock.calls.length, (dispatch as unknown as jest.Mock).mock.calls.length]).toEqual([1, 0]);
  // An age of exactly 10,000 ms is no longer fresh.
  jest.advanceTimersByTime(10_000);
  run();
  expect(func).toHaveBeenCalledTimes(2);
});
