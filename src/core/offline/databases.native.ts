import type { Middleware } from 'redux';
import { catchError, defer, type Observable, of } from 'rxjs';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { sqlChapterMiddleware } from './chapterDatabase.native';
import { removeGoing } from './fileCare.native';
import { mirrorTable } from './mirror.native';
import { offlineDbMiddleware } from './offlineMiddleware.native';

export const databaseMiddlewares: readonly Middleware[] = [offlineDbMiddleware, sqlChapterMiddleware];

/** Shows what lies on the phone, and ends what a sign-out had begun. Emits once, whatever happens: the downloads read the table again until they can. */
export const restoreOfflineIndex = (): Thunk<Observable<void>> => (dispatch) =>
  defer(async () => {
    await mirrorTable(dispatch, null);
    removeGoing().catch(captureException);
  }).pipe(
    catchError((error: unknown) => {
      captureException(error);
      return of(undefined);
    }),
  );
