/*
 * Drives `inTurn` with requests that never answer, so a place comes free only when a test
 * unsubscribes. Each inner observable notes its index or name when it is subscribed to, which
 * makes `started` the order in which the queue let requests go.
 */
import { NEVER, Observable, type Subscription } from 'rxjs';
import { inTurn } from './requestQueue';
import type { Turn } from './types';

it('starts the next request when one ends, and none of those that were given up with it', async () => {
  const started: number[] = [];
  const send = (index: number): Subscription =>
    inTurn(
      new Observable<never>((subscriber) => {
        started.push(index);
        return NEVER.subscribe(subscriber);
      }),
    ).subscribe();
  const requests = Array.from({ length: 20 }, (_request, index) => send(index));
  expect(started).toHaveLength(16);

  // One place comes free, and the queue fills it in a microtask, hence the awaited promise: index
  // 16 starts while 17 to 19 go on waiting.
  requests[0]?.unsubscribe();
  await Promise.resolve();
  expect(started.slice(16)).toEqual([16]);

  // The loop takes 17 to 19 out of the queue before any microtask runs, so the freed places find
  // nobody to start and the count stays at 17.
  for (const request of requests) request.unsubscribe();
  await Promise.resolve();
  expect(started).toHaveLength(17);
});

it('asks for what home can do without once the lessons have come, or keep everybody waiting', async () => {
  // The queue hands on a freed place through `queueMicrotask`, which therefore stays real; its
  // clock and its hold timer are faked.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  const started: string[] = [];
  const send = (name: string, turn: Turn): Subscription =>
    inTurn(
      new Observable<never>(() => {
        started.push(name);
      }),
      turn,
    ).subscribe();

  // Home asks for its sessions in the moment in which everything is refreshed.
  const sessions = send('sessions', 'last');
  const lessons = send('lessons', 'first');
  const answers = send('answers', 'now');
  await jest.advanceTimersByTimeAsync(5000);
  expect(started).toEqual(['lessons', 'answers']);
  lessons.unsubscribe();
  await jest.advanceTimersByTimeAsync(1000);
  expect(started.slice(2)).toEqual(['sessions']);

  // These lessons never end, so `tips` starts only because its hold of 20,000 ms runs out within
  // the 30,000 advanced.
  const lostLessons = send('lost lessons', 'first');
  const tips = send('tips', 'last');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(started.slice(3)).toEqual(['lost lessons', 'tips']);
  for (const request of [sessions, answers, lostLessons, tips]) request.unsubscribe();
  jest.useRealTimers();
});
