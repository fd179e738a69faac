import {
  defer,
  type MonoTypeOperatorFunction,
  merge,
  NEVER,
  type Observable,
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
}

/** The line or the service failed, not the request: the same may work a moment later. */
export const isLost = ({ status }: RequestFailure): boolean => !isRefusal(status);

/** Nobody waits any more for what another session has asked for. */
const inSession = (turn: Observable<unknown>) => merge(turn.pipe(takeUntil(sessionChanges)), NEVER);

/**
 * Sends a request again when it was lost on the way. What the service refuses fails at once. A service in trouble is asked
 * again once it is back; whoever asks only so many times hears of the trouble instead.
 */
export const retryLost = <Answer>({
  count,
  pause = 2000,
}: RetryOptions = {}): MonoTypeOperatorFunction<Answer> =>
  retry({
    count,
    delay: (failure: RequestFailure) => {
      const fail = throwError(() => failure);
      if (!isLost(failure)) return fail;
      const mayWait = count === undefined;
      const goOn = defer(() => (mayWait || !isServiceInTrouble() ? whenServiceAnswers() : fail));
      return inSession(timer(pause).pipe(switchMap(() => goOn)));
    },
  });
