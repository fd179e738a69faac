/*
 * Follows `lessonChangeStream` and does two things with what comes: each change goes to the other
 * editors at once, and each burst becomes one history entry after a pause. Only the last change of
 * a burst gets past `debounceTime`, but the entry covers them all, because it is the difference
 * from `lastSyncVersion` in the store. Recording moves that baseline forward, so each entry starts
 * where the one before ended.
 */
import { debounceTime, tap } from 'rxjs';
import {
  LESSON_HISTORISATION_START,
  LESSON_HISTORISATION_SUCCESS,
  LESSON_HISTORISTATION_ERROR,
} from '@/core/store/actions/generalActionTypes';
import { getLessonEditionSocket, getLessonEditionSocketStatus } from '@/core/store/sockets/sockets';
import type { AppDispatch, GetState } from '@/core/store/types';
import { createObjectId } from '@/platform/identifiers/identifiers';
import type { AuthoredLesson } from '../records';
import { type Delta, diffPatcher } from './diffPatcher';
import { getMemberLesson, getMemberUserProfile, type LessonHistoryEntry } from './editorState';
import { getOldVersion, lessonChangeStream, storeLastSyncVersion } from './lessonChanges';
import { createLessonHistory, synchronizeLessonHistories } from './lessonHistories';

/** Milliseconds without a change after which a burst of changes is one entry of the history. */
const PAUSE = 1000;

/**
 * The stream must emit before the change is stored: what the store holds here is the old side of
 * the diff.
 */
const sendToOtherEditors = (getState: GetState, lesson: AuthoredLesson): void => {
  const stored = getOldVersion({ getState, lessonId: lesson._id });
  // Thrown inside `tap`, this becomes an error of the stream and ends the subscription. The check
  // stands before the one on the connection, so it also applies offline.
  if (!stored) throw new Error(`The lesson ${lesson._id} changed and is not in the editor.`);
  if (getLessonEditionSocketStatus() !== 'connected') return;
  const diff = diffPatcher.diff(stored, lesson);
  getLessonEditionSocket().emit('updated', { lessonId: lesson._id, diff });
};

const makeEntry = (getState: GetState, lesson: AuthoredLesson, diffPatch: Delta): LessonHistoryEntry => {
  const { _id, profile } = getMemberUserProfile(getState());
  const now = Date.now();
  return {
    _lessonId: lesson._id ?? '',
    sourceHistoryVersion: lesson.version,
    userInfos: { _id, alias: profile?.alias },
    changes: {
      _id: createObjectId(),
      diffPatch,
      sourceHistoryVersion: lesson.version ?? 0,
      lastUpdate: now,
      creationDate: now,
      toSynchronize: true,
    },
  };
};

const recordChange = (dispatch: AppDispatch, getState: GetState, changed: AuthoredLesson): void => {
  const { lastSyncVersion } = getMemberLesson(getState());
  // An undo during the pause has changed the lesson since.
  const lesson = getOldVersion({ getState, lessonId: changed._id });
  // Empty without a baseline, without the lesson, or when the burst ended where it began; then
  // there is no entry.
  const diffPatch = lastSyncVersion && lesson && diffPatcher.diff(lastSyncVersion, lesson);
  if (!diffPatch) return;
  // If the baseline stayed behind, the next entry would contain this change again.
  dispatch(storeLastSyncVersion(lesson));
  dispatch(createLessonHistory(makeEntry(getState, lesson, diffPatch)));
  // Comes after the entry is created, so that the entry is among those to send.
  dispatch(synchronizeLessonHistories(lesson._id));
};

/** Sends each change to the other editors and keeps the history. The editor starts it once, and again if it fails. */
export const initLessonHistorySubscription = (dispatch: AppDispatch): void => {
  lessonChangeStream
    .pipe(
      tap(({ getState, lesson }) => {
        dispatch({ type: LESSON_HISTORISATION_START });
        sendToOtherEditors(getState, lesson);
      }),
      debounceTime(PAUSE),
      tap(({ getState, lesson }) => {
        recordChange(dispatch, getState, lesson);
        dispatch({ type: LESSON_HISTORISATION_SUCCESS });
      }),
    )
    .subscribe({ error: () => dispatch({ type: LESSON_HISTORISTATION_ERROR }) });
};
