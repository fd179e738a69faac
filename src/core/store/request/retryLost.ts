import { type MonoTypeOperatorFunction, merge, NEVER, retry, takeUntil, throwError, timer } from 'rxjs';
import { sessionChanges } from '@/core/session/session';
import type { RequestFailure } from '@/platform/network/types';
import { isRefusal } from './errorHandlers';

interface RetryOptions {
  /** Endless when absent: until nobody waits for the answer any more. */
  readonly count?: number;
  readonly pause?: number;
}

/** The line or the service failed, not the request: the same may work a moment later. */
export const isLost = ({ status }: RequestFailure): boolean => !isRefusal(status);

/** Nobody waits any more for what another session has asked for. */
const pauseInSession = (pause: number) => merge(timer(pause).pipe(takeUntil(sessionChanges)), NEVER);

/** Sends a request again when it was lost on the way. What the service refuses fails at once. */
export const retryLost = <Answer>({
  count,
  pause = 2000,
}: RetryOptions = {}): MonoTypeOperatorFunction<Answer> =>
  retry({
    count,
    delay: (failure: RequestFailure) => (isLost(failure) ? pauseInSession(pause) : throwError(() => failure)),
  });
