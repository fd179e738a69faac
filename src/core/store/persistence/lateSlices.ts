import { from, type Observable, switchMap } from 'rxjs';
import { ofSession } from '@/core/session/ofSession';
import type { AppState } from '@/core/store/state/AppState';

/**
 * Home can do without them for a moment. Where they have megabytes, they are read once it is drawn. Nothing waits in them to
 * be sent. Until then they hold this.
 */
export const LATE_SLICES = {
  lessonSession: { status: 'loading' },
  tips: { refused: [] },
} as const satisfies { readonly [Slice in keyof AppState]?: Partial<AppState[Slice]> };

export type LateSlice = keyof typeof LATE_SLICES;

/** Lays the late slices beneath what has come into them since the start. */
export const RESTORE_LATE = 'persist/RESTORE_LATE';

/** If nobody says that home is drawn. */
const LONGEST_WAIT = 10_000;

let begin: (() => void) | undefined;
let reading: Promise<void> | undefined;

/** `read` runs once home is drawn. Until its end nobody asks the service for these lists. */
export const readLater = (read: () => Promise<void>): void => {
  const turn = new Promise<void>((resolve) => {
    begin = resolve;
    setTimeout(resolve, LONGEST_WAIT);
  });
  reading = turn.then(read).finally(() => {
    reading = undefined;
  });
};

export const readLateSlices = (): void => begin?.();

/** What is asked for depends on what the device holds: a part of it, or only what has changed since. */
export const withLateSlices = <Answer>(request: () => Observable<Answer>): Observable<Answer> =>
  reading ? from(reading).pipe(ofSession(), switchMap(request)) : request();
