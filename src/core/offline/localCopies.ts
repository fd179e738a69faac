import { defer, from, map, type Observable } from 'rxjs';
import { REMOVE_OFFLINE_FILE_DEFINITLY } from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { OfflineFilesState } from '@/core/store/state/offline';
import type { Thunk } from '@/core/store/types';
import { DOCUMENT_DIR } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';

/** Its path changes with each update of the app: only names in it are kept. */
export const OFFLINE_DIR = joinPath(DOCUMENT_DIR, 'offline');

export const getPlace = (name: string): string => joinPath(OFFLINE_DIR, name);
/** Of what lies there until the whole has come. */
export const getPieceName = (name: string): string => `${name}.part`;

/** Where a media file lies on the device, if it was downloaded. */
export const getLocalPath = (
  files: OfflineFilesState['files'] | undefined,
  url: string | null | undefined,
): string | undefined => {
  const stored = url ? files?.get(url) : undefined;
  return stored && getPlace(stored.localFileName);
};

export const getLocalPathFromState = (state: AppState, url: string | null | undefined): string | undefined =>
  getLocalPath(state.offlineFiles?.files, url);

/** Asks the phone to look at a copy that can't be shown. One that isn't whole comes again, any other goes for good. */
export const eraseOfflineFile =
  (url: string): Thunk<Observable<void>> =>
  (dispatch) =>
    defer(() => from(Promise.resolve(dispatch({ type: REMOVE_OFFLINE_FILE_DEFINITLY, payload: url })))).pipe(
      map(() => undefined),
    );
