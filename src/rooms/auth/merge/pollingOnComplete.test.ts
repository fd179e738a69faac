/*
 * Pins the pace of the polling and what a failure does to it, on fake timers so that no real
 * seconds pass.
 */
import { defer, of, throwError } from 'rxjs';
import { pollingOnComplete } from './pollingOnComplete';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('waits before each question and after each answer, and stops when nobody listens', () => {
  const ask = jest.fn(() => of('pending'));
  const polling = pollingOnComplete({ observableFn: ask, interval: 5000 }).subscribe();
  const countAfter = (ms: number) => {
    jest.advanceTimersByTime(ms);
    return ask.mock.calls.length;
  };
  // Two waits of 5000 lie between calls, so they fall at 5000 and 15000.
  expect([countAfter(4999), countAfter(1), countAfter(9999), countAfter(1)]).toEqual([0, 1, 1, 2]);
  polling.unsubscribe();
  expect(countAfter(60_000)).toBe(2);
});

it.each([
  [false, 1],
  [true, 3],
])('goes on after a failure only when it is asked to (%p)', (keepPollingOnError, calls) => {
  const ask = jest.fn(() => defer(() => throwError(() => new Error('lost'))));
  pollingOnComplete({ observableFn: ask, interval: 1000, keepPollingOnError }).subscribe({ error: () => {} });
  // With the flag the calls fall at 1000, 3000 and 5000; without it the first failure ends
  // everything.
  jest.advanceTimersByTime(5500);
  expect(ask).toHaveBeenCalledTimes(calls);
});
