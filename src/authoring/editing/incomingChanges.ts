/*
 * Rebuilds a lesson by replaying stored edits on a base version, in order of their last update.
 * One thunk takes a history entry that has arrived and works on lessons already in the store; the
 * other first fetches the lesson, then the history since its version. Both pass through
 * applyChanges, where each patch builds on the result of the one before, and both dispatch the
 * base along with the result.
 */
import { forkJoin, map, type Observable, of, switchMap } from 'rxjs';
import type { Id } from '@/model/records/common';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { APPLY_LESSON_PATCHES, REPLACE_LOCAL_LESSON } from '@/store/actions/generalActionTypes';
import type { Thunk } from '@/store/types';
import type { AuthoredLesson } from '../records';
import { fetchLesson } from '../requests/memberLessons';
import { diffPatcher } from './diffPatcher';
import { getMemberLesson, type LessonChange } from './editorState';
import { storeLastSyncVersion } from './lessonChanges';
import { fetchLessonAutoSaveHistory } from './lessonHistories';

/**
 * Fields may be absent, so the code below has to cope with a change that lacks its flags, its
 * patch or its time.
 */
type Change = Partial<LessonChange>;

/** A change that does not fit the lesson is reported and left out. */
const applyChanges = (lesson: AuthoredLesson, changes: readonly Change[], message: string): AuthoredLesson =>
  changes.reduce((changed, change) => {
    // The lesson must not get back what somebody undid.
    if (change.archived || change.deleted) return changed;
    // The guard sits inside the loop, so one bad patch does not cost the lesson the ones after it.
    try {
      return diffPatcher.patch(changed, change.diffPatch);
    } catch (error) {
      captureException(error, { message, change });
      // Going on from the last good state keeps the later changes applicable.
      return changed;
    }
  }, lesson);

/**
 * Oldest first: updates at 30, 10 and 20 end up as 10, 20, 30. A change without a time counts as 0
 * and goes ahead of those with a positive one. If either change is missing the two tie, and the
 * stable sort leaves them in their given order.
 */
const byLastUpdate = (one: Change | undefined, other: Change | undefined): number =>
  one && other ? (one.lastUpdate ?? 0) - (other.lastUpdate ?? 0) : 0;

interface IncomingChanges {
  readonly lessonHistory: { readonly changes?: readonly Change[] };
  readonly lessonId: Id;
}

/** What the other editors of the lesson did. */
export const applyIncomingLessonChanges =
  ({ lessonHistory, lessonId }: IncomingChanges): Thunk =>
  (dispatch, getState) => {
    const { originalLessons, lessons } = getMemberLesson(getState());
    // The original is preferred as the base; the local lesson stands in if no original is kept.
    // With neither there is nothing to patch, and the store stays as it is.
    const originalLesson = originalLessons.get(lessonId) ?? lessons.get(lessonId);
    if (!originalLesson) return;
    // toSorted returns a new array, so the history that is dispatched below keeps its own order.
    const changes = (lessonHistory.changes ?? []).toSorted(byLastUpdate);
    const lesson = applyChanges(originalLesson, changes, 'applyIncomingLessonChanges failed on historyEntry');
    // Carries the base, the result and the history entry together, before the local lesson is
    // replaced.
    dispatch({ type: APPLY_LESSON_PATCHES, originalLesson, lesson, lessonHistory });
    // The next entry of the history holds local edits alone.
    dispatch(storeLastSyncVersion(lesson));
    // The local lesson becomes the base plus the incoming changes; whatever it held before is not
    // merged in here.
    dispatch({ type: REPLACE_LOCAL_LESSON, lesson });
  };

/**
 * Objects and arrays need at least one key or item, other values must be truthy: {}, [], null and
 * '' are all dropped, while { title: '' } stays because it has a key.
 */
const isFilled = (value: unknown): boolean =>
  typeof value === 'object' && value !== null ? Object.keys(value).length > 0 : Boolean(value);

/**
 * A list that is absent stays absent: spreading undefined adds no key, so no empty list appears
 * where the lesson had none.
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
        // The time sits inside each entry's changes, so those are compared while the entries move
        // as a whole.
        const appliedPatches = history.body.toSorted((one, other) =>
          byLastUpdate(one.changes, other.changes),
        );
        // An entry without changes becomes {}, which lets applyChanges read its flags without
        // checking for undefined.
        const changes = appliedPatches.map((entry) => entry.changes ?? {});
        const lesson = withoutEmptyItems(applyChanges(originalLesson, changes, 'A stored change failed'));
        // Runs as the history arrives, so whoever subscribes gets the undefined below only after
        // the store has been told.
        dispatch({ type: APPLY_LESSON_PATCHES, originalLesson, lesson, appliedPatches });
        return undefined;
      }),
    );
