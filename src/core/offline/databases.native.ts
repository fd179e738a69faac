import type { Middleware } from 'redux';
import { concat, ignoreElements, type Observable } from 'rxjs';
import type { Thunk } from '@/core/store/types';
import { sqlChapterMiddleware } from './chapterDatabase.native';
import {
  offlineDbMiddleware,
  restoreErrorOfflineFilesFromSql,
  restoreOfflineFilesFromSql,
} from './fileDatabase.native';

export const databaseMiddlewares: readonly Middleware[] = [offlineDbMiddleware, sqlChapterMiddleware];

/** Errors first: files that failed for good are left out of the index. */
export const restoreOfflineIndex = (): Thunk<Observable<void>> => (dispatch) =>
  concat(
    dispatch(restoreErrorOfflineFilesFromSql()).pipe(ignoreElements()),
    dispatch(restoreOfflineFilesFromSql()),
  );
