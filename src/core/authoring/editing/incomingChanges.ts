/*
 * Brings changes made elsewhere into the lesson being edited, in two ways.
 * `applyIncomingLessonChanges` merges changes that arrive during editing with the local ones;
 * `applyLessonHistoriesToLocalLesson` fetches a lesson with its stored history and replays it.
 * Both order the changes by `lastUpdate` and pass them to `applyChanges`, which skips what was
 * undone. Both start from the original lesson, never from an already patched one, so no change is
 * applied twice.
 */
import { forkJoin, map, type Observable, of, switchMap } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import { APPLY_LESSON_PATCHES, REPLACE_LOCAL_LESSON } from '@/core/store/actions/generalActionTypes';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { selectOriginalLesson } from '../lessons/editorLists';
import type { AuthoredLesson } from '../records';
import { fetchLesson } from '../requests/memberLessons';
import { selectAutoSaveHistory } from './autosave';
import { diffPatcher } from './diffPatcher';
import { getMemberLesson, type LessonChange } from './editorState';
import { storeLastSyncVersion } from './lessonChanges';
import { fetchLessonAutoSaveHistory } from './lessonHistories';

type Change = Partial<LessonChange>;

/** A change that does not fit the lesson is reported and left out. */
const applyChanges = (lesson: AuthoredLesson, changes: readonly Change[], message: string): AuthoredLesson =>
  changes.reduce((changed, change) => {
    // The lesson must not get back what somebody undid.
    if (change.archived || change.deleted) return changed;
    // Each change has its own `try`, so a failure costs that change alone and the later ones are
    // still applied.
    try {
      return diffPatcher.patch(changed, change.diffPatch);
    } catch (error) {
      captureException(error, { message, change });
      return changed;
    }
  }, lesson);

/**
 * The oldest comes first. A change without a time counts as 0 and goes before the dated ones;
 * equal times keep their order, as sorting is stable.
 */
const byLastUpdate = (one: Change | undefined, other: Change | undefined): number =>
  one && other ? (one.lastUpdate ?? 0) - (other.lastUpdate ?? 0) : 0;

interface IncomingChanges {
  readonly lessonHistory: { readonly changes?: readonly Change[] };
  readonly lessonId: Id;
}

/**
 * Works the others' changes into the lesson, from what it was before all local edits. The local ones are made again in
 * their turn: somebody who types while others save loses nothing.
 */
export const applyIncomingLessonChanges =
  ({ lessonHistory, lessonId }: IncomingChanges): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    const { originalLessons, lessons, lastSyncVersion } = getMemberLesson(state);
    const originalLesson = selectOriginalLesson(state, lessonId);
    if (!originalLesson) return;
    const local = lessons.get(lessonId);
    // The entries recorded here are replayed only if `originalLessons` holds this lesson.
    const recorded = originalLessons.has(lessonId) ? selectAutoSaveHistory(state, local) : [];
    const changes = [...(lessonHistory.changes ?? []), ...recorded.map((entry) => entry.changes ?? {})];
    const message = 'applyIncomingLessonChanges failed on historyEntry';
    // Local and foreign changes are mixed by time: with others at 1 and 3 and a local one at 2,
    // the local one is applied second, and the change at 3 wins where they touch the same field.
    // Sorting in place is harmless, as the list was just built.
    const synchronized = applyChanges(originalLesson, changes.sort(byLastUpdate), message);

    const isBaseline = lastSyncVersion?._id === lessonId;
    // Edits of the running pause are in no entry yet; they are the difference between the last
    // recorded version and the local lesson. A baseline of another lesson says nothing about this
    // one and is not compared.
    const unrecorded = isBaseline ? diffPatcher.diff(lastSyncVersion, local) : undefined;
    // The unrecorded edits go last, on top of all dated changes.
    const lesson = applyChanges(synchronized, [{ diffPatch: unrecorded }], message);

    dispatch({ type: APPLY_LESSON_PATCHES, originalLesson, lesson, lessonHistory });
    // The next entry of the history holds local edits alone.
    dispatch(storeLastSyncVersion(synchronized));
    dispatch({ type: REPLACE_LOCAL_LESSON, lesson });
  };

/**
 * Empty objects, empty lists and `null` are not filled: of `[{ _id: 'c' }, {}, null]` only the
 * first stays.
 */
const isFilled = (value: unknown): boolean =>
  typeof value === 'object' && value !== null ? Object.keys(value).length > 0 : Boolean(value);

/**
 * Removes the empty items from two lists of the replayed lesson. A list that is missing stays
 * missing instead of becoming empty.
 */
const withoutEmptyItems = (lesson: AuthoredLesson): AuthoredLesson => ({
  ...lesson,
  ...(lesson._accessingTrackIds && { _accessingTrackIds: lesson._accessingTrackIds.filter(isFilled) }),
  ...(lesson.chapters && { chapters: lesson.chapters.filter(isFilled) }),
});

/** Brings the service's lesson to where its editors left it. */
export const applyLessonHistoriesToLocalLesson =
  (lessonId: Id, filterUserId?: Id): Thunk<Observable<undefined>> =>
  (dispatch) =>
    dispatch(fetchLesson(lessonId)).pipe(
      switchMap(({ body: originalLesson }) =>
        forkJoin({
          originalLesson: of(originalLesson),
          history: dispatch(
            fetchLessonAutoSaveHistory({ lessonId, version: originalLesson.version ?? 0, filterUserId }),
          ),
        }),
      ),
      map(({ originalLesson, history }) => {
        // Sorts a copy, and whole entries rather than their changes, because `appliedPatches` goes
        // into the store in this order.
        const appliedPatches = history.body.toSorted((one, other) =>
          byLastUpdate(one.changes, other.changes),
        );
        const changes = appliedPatches.map((entry) => entry.changes ?? {});
        const lesson = withoutEmptyItems(applyChanges(originalLesson, changes, 'A stored change failed'));
        dispatch({ type: APPLY_LESSON_PATCHES, originalLesson, lesson, appliedPatches });
        return undefined;
      }),
    );
