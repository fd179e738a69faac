import { from, map, type Observable, of } from 'rxjs';
import { REMOVE_OFFLINE_FILE_DEFINITLY } from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { OfflineFilesState } from '@/core/store/state/offline';
import type { Thunk } from '@/core/store/types';
import { DOCUMENT_DIR, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';

export const OFFLINE_DIR = joinPath(DOCUMENT_DIR, 'offline');

/** Where a media file lies on the device, if it was downloaded. */
export const getLocalPath = (
  files: OfflineFilesState['files'] | undefined,
  url: string | null | undefined,
): string | undefined => {
  const stored = url ? files?.get(url) : undefined;
  return stored && joinPath(OFFLINE_DIR, stored.localFileName);
};

export const getLocalPathFromState = (state: AppState, url: string | null | undefined): string | undefined =>
  getLocalPath(state.offlineFiles?.files, url);

/** Deletes the copies of these addresses. The index of copies stays as it is. */
export const removeFilesFromDisk =
  (urls: readonly string[]): Thunk<Observable<void>> =>
  (_dispatch, getState) => {
    const paths = urls.flatMap((url) => getLocalPathFromState(getState(), url) ?? []);
    return from(Promise.all(paths.map(removeFile))).pipe(map(() => undefined));
  };

/** Deletes a copy that can't be shown. It is not downloaded again. */
export const eraseOfflineFile =
  (url: string): Thunk<Observable<void>> =>
  (dispatch, getState) => {
    const path = getLocalPathFromState(getState(), url);
    if (!path) return of(undefined);
    return from(removeFile(path)).pipe(
      map(() => {
        dispatch({ type: REMOVE_OFFLINE_FILE_DEFINITLY, payload: url });
      }),
    );
  };
