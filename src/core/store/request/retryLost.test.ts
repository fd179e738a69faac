/*
 * Checks which failures `retryLost` sends again, how often, and that a change of session stops it.
 * Pauses of a few milliseconds keep the tests on real timers.
 */
import { defer, lastValueFrom, of, throwError } from 'rxjs';
import { makeState } from '@/core/model/testing/makers';
import { announceSession, followState } from '@/core/session/session';
import { retryLost } from './retryLost';

// `count` is the number of tries after the first: 2 allows three sends, and the third answers,
// while 1 gives up after the second with the last failure. A refusal comes back from the first
// send.
it.each([
  ['a dead line', { isNetworkError: true }, 2, 'answer after 3'],
  ['a broken service', { status: 503 }, 2, 'answer after 3'],
  ['a service under load', { status: 429 }, 2, 'answer after 3'],
  ['a refusal', { status: 403 }, 2, { status: 403 }],
  ['a refusal by a proxy', { status: 413 }, 2, { status: 413 }],
  ['a line that stays dead', { isNetworkError: true }, 1, { isNetworkError: true }],
])('%s', async (_name, failure, count, expected) => {
  let sent = 0;
  const request = defer(() => {
    sent += 1;
    return sent < 3 ? throwError(() => failure) : of(`answer after ${sent}`);
  });
  // The catch turns a failure into a plain value, so one `toEqual` serves both outcomes.
  const outcome = await lastValueFrom(request.pipe(retryLost({ count, pause: 1 }))).catch((error) => error);
  expect(outcome).toEqual(expected);
});

it('asks nothing more for a session that has ended meanwhile', async () => {
  followState(makeState({ userProfile: { token: 'of alex', _id: 'alex' } }));
  announceSession();
  const send = jest.fn(() => throwError(() => ({ status: 503 })));
  const asking = defer(send)
    .pipe(retryLost({ pause: 10 }))
    .subscribe();
  // The session changes within the 10 ms pause, before the second try; waiting 50 ms would show
  // that try if it were still made.
  followState(makeState());
  announceSession();
  await new Promise((done) => setTimeout(done, 50));
  expect(send).toHaveBeenCalledTimes(1);
  asking.unsubscribe();
});
