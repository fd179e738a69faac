import { NEVER, Observable, type Subscription } from 'rxjs';
import { inTurn } from './requestQueue';

it('starts the next request when one ends, and none of those that were given up with it', async () => {
  const started: number[] = [];
  const send = (index: number): Subscription =>
    inTurn(
      new Observable<never>((subscriber) => {
        started.push(index);
        return NEVER.subscribe(subscriber);
      }),
      false,
    ).subscribe();
  const requests = Array.from({ length: 20 }, (_request, index) => send(index));
  expect(started).toHaveLength(16);

  requests[0]?.unsubscribe();
  await Promise.resolve();
  expect(started.slice(16)).toEqual([16]);

  for (const request of requests) request.unsubscribe();
  await Promise.resolve();
  expect(started).toHaveLength(17);
});
