import { catchError, defer, EMPTY, type Observable, repeat, switchMap, throwError, timer } from 'rxjs';

interface PollingOptions<Value> {
  readonly observableFn: () => Observable<Value>;
  /** Milliseconds before each call, and after the end of the one before. */
  readonly interval: number;
  readonly keepPollingOnError?: boolean;
}

/** Asks again and again, never before the last answer has come. */
export const pollingOnComplete = <Value>({
  observableFn,
  interval,
  keepPollingOnError = false,
}: PollingOptions<Value>): Observable<Value> =>
  timer(interval).pipe(
    switchMap(() => defer(observableFn)),
    catchError((error: unknown) => (keepPollingOnError ? EMPTY : throwError(() => error))),
    repeat({ delay: interval }),
  );
