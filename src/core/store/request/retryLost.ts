import {
  defer,
  type MonoTypeOperatorFunction,
  merge,
  NEVER,
  type Observable,
  of,
  retry,
  switchMap,
  takeUntil,
  throwError,
  timer,
} from 'rxjs';
import { sessionChanges } from '@/core/session/session';
import type { RequestFailure } from '@/platform/network/types';
import { isRefusal } from './errorHandlers';
import { isServiceInTrouble, whenServiceAnswers } from './serviceTrouble';

interface RetryOptions {
  /** Endless when absent: until nobody waits for the answer any more. */
  readonly count?: number;
  readonly pause?: number;
  /** Nobody waits for this one answer: a service in trouble is spared the other tries. */
  readonly isByItself?: boolean;
}

/** The line or the service failed, not the request: the same may work a moment later. */
export const isLost = ({ status }: RequestFailure): boolean => !isRefusal(status);

/** Nobody waits any more for what another session has asked for. */
const inSession = (turn: Observable<unknown>) => merge(turn.pipe(takeUntil(sessionChanges)), NEVER);

/**
 * Sends a request again when it was lost on the way. What the service refuses fails at once. Who would ask
 * without end waits until a service in trouble is back.
 */
export const retryLost = <Answer>({
  count,
  pause = 2000,
  isByItself = false,
}: RetryOptions = {}): MonoTypeOperatorFunction<Answer> =>
  retry({
    count,
    delay: (failure: RequestFailure) => {
      const fail = throwError(() => failure);
      if (!isLost(failure)) return fail;
      const goOn = defer(() => {
        if (count === undefined) return whenServiceAnswers();
        return isByItself && isServiceInTrouble() ? fail : of(undefined);
      });
      return inSession(timer(pause).pipe(switchMap(() => goOn)));
    },
  });
