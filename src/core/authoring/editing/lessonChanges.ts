import { Subject } from 'rxjs';
import {
  CLEAN_LAST_SYNC_VERSION,
  LESSON_HISTORISATION_STORE_LAST_SYNC_VERSION,
} from '@/core/store/actions/generalActionTypes';
import { DELETE_ARCHIVED_LESSON_HISTORY, UPDATE_LOCAL_LESSON } from '@/core/store/actions/memberActionTypes';
import type { AppAction, GetState, Thunk } from '@/core/store/types';
import type { AuthoredLesson } from '../records';
import { getMemberLesson } from './editorState';

interface LessonUpdate extends AppAction {
  readonly data: AuthoredLesson;
}

/** Every change of a lesson passes here on its way to the store. */
export const lessonChangeStream = new Subject<{
  readonly getState: GetState;
  readonly lesson: AuthoredLesson;
}>();

/** The lesson as last stored by the editor. */
export const getOldVersion = ({
  getState,
  lessonId,
}: {
  readonly getState: GetState;
  readonly lessonId: AuthoredLesson['_id'];
}): AuthoredLesson | undefined => getMemberLesson(getState()).lessons.get(lessonId ?? '');

export const storeLocalLesson = (lesson: AuthoredLesson): LessonUpdate => ({
  type: UPDATE_LOCAL_LESSON,
  data: lesson,
});

export const storeLastSyncVersion = (lesson: AuthoredLesson | undefined): AppAction => ({
  type: LESSON_HISTORISATION_STORE_LAST_SYNC_VERSION,
  data: lesson,
});

/** The one way in which a local edit reaches the store. */
export const updateLocalLesson =
  (lesson: AuthoredLesson): Thunk<LessonUpdate> =>
  (dispatch, getState) => {
    const baseline = getMemberLesson(getState()).lastSyncVersion;
    if (!baseline || baseline._id !== lesson._id) {
      dispatch(storeLastSyncVersion(getOldVersion({ getState, lessonId: lesson._id })));
    }
    // What was undone before a new change cannot be done again.
    dispatch({ type: DELETE_ARCHIVED_LESSON_HISTORY, _lessonId: lesson._id, updateDate: Date.now() });
    // Before the store changes: the other editors are sent the difference to what it holds now.
    lessonChangeStream.next({ getState, lesson });
    const update = storeLocalLesson(lesson);
    dispatch(update);
    return update;
  };

export const cleanLastSyncVersion = (): AppAction => ({ type: CLEAN_LAST_SYNC_VERSION });

/**
 * Makes an edit operation of a function that works out the changed lesson. One that gives back nothing leaves the
 * lesson and its history alone.
 */
export const editOperation =
  <Args extends readonly unknown[], Changed extends AuthoredLesson | undefined>(
    change: (...args: Args) => Changed,
  ) =>
  (...args: Args): Thunk<LessonUpdate | Extract<Changed, undefined>> =>
  (dispatch) => {
    const changed = change(...args);
    return changed
      ? dispatch(updateLocalLesson(changed))
      : (undefined as LessonUpdate | Extract<Changed, undefined>);
  };
