import { type MonoTypeOperatorFunction, Observable } from 'rxjs';
import { getSession, isSameSession, sessionChanges } from './session';

/**
 * Binds a stream to the session in which it is subscribed. When that one is over the work is given up, and whoever
 * waited hears nothing more: neither an answer nor a failure, nor an end that they would take for one.
 */
export const ofSession =
  <Value>(): MonoTypeOperatorFunction<Value> =>
  (source) =>
    new Observable<Value>((subscriber) => {
      const session = getSession();
      const isOver = (): boolean => !isSameSession(session, getSession());
      const work = source.subscribe({
        next: (value) => !isOver() && subscriber.next(value),
        error: (error: unknown) => !isOver() && subscriber.error(error),
        complete: () => !isOver() && subscriber.complete(),
      });
      work.add(sessionChanges.subscribe(() => isOver() && work.unsubscribe()));
      return work;
    });
