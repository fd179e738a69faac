import { catchError, defer, EMPTY, from, type Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  CLEAN_ALL_OFFLINE_DATA,
  CLEAN_SCORM_OFFLINE_DATA,
  UPDATE_ALLOWED_MAX_FILE_SIZE,
  UPDATE_FILE_PRIORITY,
} from '@/core/store/actions/generalActionTypes';
import type { AppAction, Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { clearPictureCache } from '@/platform/pictureCache/pictureCache';

// What may go from the phone. The phone's table of files acts on these, and a browser keeps nothing.

/** Ends when the phone has done its part. */
const untilDone =
  (action: AppAction): Thunk<Observable<unknown>> =>
  (dispatch) =>
    defer(() => from(Promise.resolve(dispatch(action))));

/** Applies the space that the user allows, in bytes. What is too much goes. */
export const updateAllowedMaxFileSize = (size: number): AppAction => ({
  type: UPDATE_ALLOWED_MAX_FILE_SIZE,
  size,
});

/** The media of a finished lesson count like all others from now on. */
export const removePriorityFromFilesWithId = (ownerId: Id): AppAction => ({
  type: UPDATE_FILE_PRIORITY,
  payload: ownerId,
  newPriority: false,
});

/** Deletes all packaged courses, to be fetched again when one is opened. A failure is reported to the caller too. */
export const deleteAllSCORMFiles = (): Thunk<Observable<unknown>> =>
  untilDone({ type: CLEAN_SCORM_OFFLINE_DATA });

/** Leaves nothing of a user on the phone. */
export const destroyAllOfflineFiles = (): Thunk<Observable<unknown>> => (dispatch) => {
  clearPictureCache().catch(captureException);
  // The phone has reported a failure, and nobody is there any more who could do something about it.
  return dispatch(untilDone({ type: CLEAN_ALL_OFFLINE_DATA })).pipe(catchError(() => EMPTY));
};
