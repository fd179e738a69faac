/*
 * Steps a lesson back or forward through its saved changes. Both thunks come from `replayChange`,
 * which picks a change, applies its diff to the local lesson, reports the version under the given
 * action type, brings the sync baseline along and finally synchronizes the histories.
 */
import type { Id } from '@/core/model/records/common';
import { ARCHIVE_AUTO_SAVE_VERSION, RESTORE_AUTO_SAVE_VERSION } from '@/core/store/actions/memberActionTypes';
import type { Thunk } from '@/core/store/types';
import type { AuthoredLesson } from '../records';
import { getFirstUnPatch, getLatestPatch } from './autosave';
import { diffPatcher } from './diffPatcher';
import { getMemberLesson } from './editorState';
import { getOldVersion, storeLastSyncVersion, storeLocalLesson } from './lessonChanges';
import { synchronizeLessonHistories } from './lessonHistories';

interface LessonChoice {
  readonly lessonId: Id;
}

const replayChange =
  (selectChange: typeof getLatestPatch, replay: typeof diffPatcher.patch<AuthoredLesson>, type: string) =>
  ({ lessonId }: LessonChoice): Thunk =>
  (dispatch, getState) => {
    const lesson = getOldVersion({ getState, lessonId });
    // Without a lesson to work on, nothing is dispatched at all.
    if (!lesson) return;
    const change = selectChange(getState(), lesson);
    dispatch(storeLocalLesson(replay(lesson, change?.diffPatch)));
    dispatch({ type, versionId: change?._id, _lessonId: lessonId, version: change });

    // The next entry is measured from the baseline: one that still held an undone change would bring it back.
    const { lastSyncVersion } = getMemberLesson(getState());
    // The state is read again after the dispatches above. The baseline may belong to another
    // lesson, and a diff may only be applied to the lesson it was made from.
    if (change && lastSyncVersion?._id === lessonId) {
      dispatch(storeLastSyncVersion(replay(lastSyncVersion, change.diffPatch)));
    }
    dispatch(synchronizeLessonHistories(lessonId));
  };

/**
 * The selector and the direction belong together: for a change of title from A to B, `unpatch`
 * turns B back into A, and `patch` turns A into B again.
 */
export const undoLastChange = replayChange(getLatestPatch, diffPatcher.unpatch, ARCHIVE_AUTO_SAVE_VERSION);
export const redoLastChange = replayChange(getFirstUnPatch, diffPatcher.patch, RESTORE_AUTO_SAVE_VERSION);
