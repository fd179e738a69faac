/*
 * Reduces the editor's actions to its state: the lessons, their history entries, the baseline of
 * the running edit and the connected users. Local edits replace a lesson and mark affected history
 * entries as waiting; resolved requests clear those marks. The marks are toSynchronize for entries
 * the service has yet to receive and toUpdate for entries changed since. The helpers return new
 * state objects and leave the old ones untouched, and fetched data gives way to what is held
 * locally.
 */
import type { Id } from '@/core/model/records/common';
import {
  ADD_LESSON_HISTORY_VERSION,
  APPLY_LESSON_PATCHES,
  CLEAN_LAST_SYNC_VERSION,
  FETCH_LESSONS,
  LESSON_HISTORISATION_START,
  LESSON_HISTORISATION_STORE_LAST_SYNC_VERSION,
  LESSON_HISTORISATION_SUCCESS,
  LESSON_HISTORISTATION_ERROR,
  REPLACE_LOCAL_LESSON,
  UPDATE_CONNECTED_USERS,
} from '@/core/store/actions/generalActionTypes';
import {
  ARCHIVE_AUTO_SAVE_VERSION,
  CREATE_LESSON_HISTORY_ENTRY,
  DELETE_ARCHIVED_LESSON_HISTORY,
  FETCH_LESSON_AUTOSAVE_HISTORY,
  RESTORE_AUTO_SAVE_VERSION,
  SEND_UPDATE_LESSON_HISTORY_VERSION,
  UPDATE_LOCAL_LESSON,
} from '@/core/store/actions/memberActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import { latestDate } from '@/core/store/slices/sinceCursor';
import type { AppAction } from '@/core/store/types';
import type { AuthoredLesson } from '../records';
import {
  initialMemberLessonState,
  type LessonChange,
  type LessonHistoryEntry,
  type MemberLessonState,
} from './editorState';

// The editor's slice. The learners' app leaves it out of its store.

type Entries = readonly LessonHistoryEntry[];

/**
 * Replaces the stored lesson as a whole, so an action must carry the complete lesson, not just its
 * changed fields.
 */
const withLesson = (state: MemberLessonState, lesson: AuthoredLesson): MemberLessonState => ({
  ...state,
  lessons: state.lessons.set(lesson._id ?? '', lesson),
});

/**
 * The one place where history lists are written. A lesson without a list starts from an empty one,
 * so callers needn't check for it.
 */
const withEntries = (
  state: MemberLessonState,
  lessonId: Id,
  change: (entries: Entries) => Entries,
): MemberLessonState => ({
  ...state,
  autosave: { ...state.autosave, data: state.autosave.data.update(lessonId, [], change) },
});

/**
 * Applies the change to each entry of the lesson that has changes. The callback has to pick out
 * its own entries and return the others as they came.
 */
const withChanges = (
  state: MemberLessonState,
  lessonId: Id,
  change: (changes: LessonChange) => LessonChange,
): MemberLessonState =>
  withEntries(state, lessonId, (entries) =>
    entries.map((entry) => (entry.changes ? { ...entry, changes: change(entry.changes) } : entry)),
  );

/**
 * Archiving and restoring differ only in the flag. toUpdate marks the entry so that the next
 * synchronization reports it.
 */
const setArchived = (state: MemberLessonState, action: AppAction, archived: boolean): MemberLessonState =>
  withChanges(state, action._lessonId, (changes) =>
    changes._id === action.versionId ? { ...changes, archived, toUpdate: true } : changes,
  );

/** The service has the entry as it was sent: one that changed on the way waits on. */
const acceptUpdate = (state: MemberLessonState, { _lessonId, changes: sent }: LessonHistoryEntry) =>
  withChanges(state, _lessonId, (changes) =>
    changes._id === sent?._id && changes.archived === sent.archived && changes.deleted === sent.deleted
      ? { ...changes, toUpdate: false }
      : changes,
  );

/**
 * Compares the _id alone, since this answer only confirms that the entry exists at the service. If
 * it was archived while being sent, its toUpdate mark stays and a separate update follows.
 */
const acceptEntry = (state: MemberLessonState, { _lessonId, changes: sent }: LessonHistoryEntry) =>
  withChanges(state, _lessonId, (changes) =>
    changes._id === sent?._id ? { ...changes, toSynchronize: false } : changes,
  );

/** Fetched lessons take the place of stored ones, but for those that are being edited. */
const mergeLessons = (
  state: MemberLessonState,
  fetched: readonly (AuthoredLesson & { readonly _id: Id })[] = [],
): MemberLessonState => ({
  ...state,
  lessons: state.lessons.merge(
    fetched.filter(({ _id }) => !state.autosave.data.has(_id)).map((lesson) => [lesson._id, lesson]),
  ),
  since: fetched.reduce((since, { lastUpdate }) => latestDate(since, lastUpdate), state.since),
});

const mergeFetched = (state: MemberLessonState, lessonId: Id, fetched: Entries): MemberLessonState =>
  withEntries(state, lessonId, (entries) => {
    // Entries already held win over fetched ones with the same changes._id, because they may carry
    // marks that haven't been sent. The fetched rest goes in front: a and b fetched onto a local b
    // and c give a, the local b, c.
    const known = new Set(entries.map(({ changes }) => changes?._id));
    return [...fetched.filter(({ changes }) => !known.has(changes?._id)), ...entries];
  });

export const memberLesson = (
  state: MemberLessonState = initialMemberLessonState,
  action: AppAction,
): MemberLessonState => {
  switch (action.type) {
    // This action carries the lesson in data, while the next two carry it in lesson.
    case UPDATE_LOCAL_LESSON:
      return withLesson(state, action.data);
    case REPLACE_LOCAL_LESSON:
      return withLesson(state, action.lesson);
    // Stores the patched lesson and, beside it, the original that came with the action, both under
    // the same id.
    case APPLY_LESSON_PATCHES:
      return {
        ...withLesson(state, action.lesson),
        originalLessons: state.originalLessons.set(action.lesson._id, action.originalLesson),
      };

    // A lesson counts as being edited as soon as autosave.data has its id, even if the list there
    // is empty. Such a lesson is skipped, yet its lastUpdate still counts towards since.
    case resolve(FETCH_LESSONS):
      return mergeLessons(state, action.payload.results);

    // The data may be undefined, when the lesson wasn't stored before its first edit.
    case LESSON_HISTORISATION_STORE_LAST_SYNC_VERSION:
      return { ...state, lastSyncVersion: action.data };
    // Without a baseline, the next local edit stores the version held at that moment as the new
    // one.
    case CLEAN_LAST_SYNC_VERSION:
      return { ...state, lastSyncVersion: undefined };
    case LESSON_HISTORISATION_START:
      return { ...state, isAutoSaveInProgress: true };
    // Success and failure both end the autosave, so the flag can't stay set after an error.
    case LESSON_HISTORISATION_SUCCESS:
    case LESSON_HISTORISTATION_ERROR:
      return { ...state, isAutoSaveInProgress: false };

    // Appended at the end, which keeps entries in the order they were made.
    case CREATE_LESSON_HISTORY_ENTRY:
      return withEntries(state, action.data._lessonId, (entries) => [...entries, action.data]);
    case ARCHIVE_AUTO_SAVE_VERSION:
      return setArchived(state, action, true);
    case RESTORE_AUTO_SAVE_VERSION:
      return setArchived(state, action, false);
    // Sent ahead of each local edit. Entries already deleted are passed over, so they aren't
    // marked for sending again.
    case DELETE_ARCHIVED_LESSON_HISTORY:
      return withChanges(state, action._lessonId, (changes) =>
        changes.archived && !changes.deleted ? { ...changes, deleted: true, toUpdate: true } : changes,
      );
    // originalData is the entry as it was sent, which tells the helpers which stored entry the
    // answer belongs to.
    case resolve(ADD_LESSON_HISTORY_VERSION):
      return acceptEntry(state, action.originalData);
    case resolve(SEND_UPDATE_LESSON_HISTORY_VERSION):
      return acceptUpdate(state, action.originalData);
    case resolve(FETCH_LESSON_AUTOSAVE_HISTORY):
      return mergeFetched(state, action.originalData.lessonId, action.payload);

    case UPDATE_CONNECTED_USERS:
      return {
        ...state,
        connectedUsers: state.connectedUsers.set(action.data.lessonId, action.data.connectedUsers),
      };
    // Returns the same object, so actions of other slices don't look like a change here.
    default:
      return state;
  }
};
