/*
 * Derives the editor's lesson lists from the store: the organisation's own lessons, the bookmarked
 * ones and the catalog of the departments. Selectors read the state and pass it through small
 * memoised filters and sorts, so that an unchanged collection can give back the same list. Deleted
 * lessons are dropped while sorting: lists built on getSortedLessonList are without them, whereas
 * those built on selectLessons may still hold them. Bookmarked lessons are marked and locked
 * before they are joined in front of the organisation's own.
 */
import { type Map, OrderedMap } from 'immutable';
import { filterDeletedLessons, type Lessons, type Member } from '@/core/back-office/lessons/lessonFilters';
import { listOf } from '@/core/model/collections';
import { lessonAlphaComparator } from '@/core/model/lesson/sorts';
import type { Id, Iso } from '@/core/model/records/common';
import { ILessonRegistrationMode } from '@/core/model/session/vocabularies';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { getMemberLesson, getMemberUserProfile, type MemberLessonState } from '../editing/editorState';
import { getNotion } from '../editing/places';
import type { AuthoredAudio, AuthoredVideo } from '../mediaRecords';
import type { AuthoredLesson } from '../records';

interface LessonModification {
  readonly updatedAt?: Iso;
}

interface EditorLists extends MemberLessonState {
  readonly modifications?: Map<Id, readonly LessonModification[]>;
  /** Lessons of others that the organisation keeps at hand. */
  readonly bookmarkedCapsules?: { readonly data?: readonly AuthoredLesson[] };
  readonly hierarchieCatalog?: readonly AuthoredLesson[];
}

/**
 * One shared empty list, so that a missing value gives the memoised functions the same argument
 * each time.
 */
const NO_LESSONS: readonly AuthoredLesson[] = [];
const JOINED_LIFETIME = 10_000;

const getEditorLists = (state: AppState): EditorLists => getMemberLesson(state);

/**
 * Each call creates a filter with a memo of its own, so the filters below do not displace one
 * another's results. It takes a keyed collection or a list and returns a list in the same order.
 */
const keepWhere = (test: (lesson: AuthoredLesson) => unknown) =>
  memo((lessons: Lessons): readonly AuthoredLesson[] => listOf(lessons).filter(test));

const hasStatus = (wanted: string) => keepWhere(({ status }) => status === wanted);

const keepOnline = hasStatus('online');
const keepSaved = hasStatus('saved');
const keepToValidate = keepWhere(({ requireOwnerValidation }) => requireOwnerValidation);
/**
 * A lesson without the flag counts as validated. Together with keepToValidate this splits a list
 * in two with nothing left over.
 */
const keepValidated = keepWhere(({ requireOwnerValidation }) => !requireOwnerValidation);
const keepWithSession = keepWhere(
  ({ registrationMode }) => registrationMode === ILessonRegistrationMode.WITH_SESSION,
);
/**
 * Tests for what is excluded, so a lesson with another status, or with none, is kept.
 */
const keepFinished = keepWhere(({ status }) => status !== 'draft' && status !== 'deleted');

export const getNbLessonInProgress = (lessons: Lessons): number => keepSaved(lessons).length;
export const getNbLessonOnline = (lessons: Lessons): number => keepOnline(lessons).length;

/**
 * The sort works on a copy because Array.sort reorders in place and the source may belong to the
 * store. Called without an argument, the comparator orders from Z to A.
 */
const sortByTitleFromEnd = memo((lessons: Lessons): readonly AuthoredLesson[] =>
  [...filterDeletedLessons(lessons)].sort(lessonAlphaComparator()),
);

/** By title, from Z to A. */
export const ascSortedLessonsMap = memo(
  (lessons: Lessons): OrderedMap<Id, AuthoredLesson> =>
    OrderedMap(sortByTitleFromEnd(lessons).map((lesson) => [lesson._id ?? '', lesson])),
);

/** One after the other. The lists change often, and the joined one is long. */
export const allCapsules = memo(
  (lessons: Lessons, others: Lessons): readonly AuthoredLesson[] => [...listOf(lessons), ...listOf(others)],
  { maxAge: JOINED_LIFETIME },
);

/**
 * From A to Z, the opposite of the organisation's list, and again on a copy.
 */
const sortByTitle = memo((lessons: readonly AuthoredLesson[]): readonly AuthoredLesson[] =>
  [...lessons].sort(lessonAlphaComparator('ASC')),
);

/**
 * An unknown user, or one without an entry in the map, gets an empty list rather than undefined.
 */
export const getUserLessons = (
  userId: Id | null | undefined,
  lessonsByUser: Map<Id, readonly AuthoredLesson[]> | null | undefined,
): readonly AuthoredLesson[] => sortByTitle((userId && lessonsByUser?.get(userId)) || NO_LESSONS);

// The organisation's lessons

export const selectLessons = (state: AppState): Map<Id, AuthoredLesson> => getEditorLists(state).lessons;

export const lessonSelector = (
  state: AppState,
  lessonId: Id | null | undefined,
): AuthoredLesson | undefined => selectLessons(state).get(lessonId ?? '');
export const getLessonById = lessonSelector;

/**
 * Falls back to the current lesson when no original is kept for it, so callers can compare the two
 * without a special case.
 */
export const selectOriginalLesson = (
  state: AppState,
  lessonId: Id | null | undefined,
): AuthoredLesson | undefined =>
  getEditorLists(state).originalLessons.get(lessonId ?? '') ?? lessonSelector(state, lessonId);

/**
 * A missing lesson is replaced by an empty one so that the lookup of the place still runs. Of
 * several videos the first is returned.
 */
export const videoSelector = (
  state: AppState,
  lessonId: Id,
  notionIndex: number,
  contentPageIndex?: number | null,
): AuthoredVideo | undefined =>
  getNotion(lessonSelector(state, lessonId) ?? {}, notionIndex, contentPageIndex)?.video?.[0];

export const audioSelector = (
  state: AppState,
  lessonId: Id,
  notionIndex: number,
  contentPageIndex?: number | null,
): AuthoredAudio | undefined =>
  getNotion(lessonSelector(state, lessonId) ?? {}, notionIndex, contentPageIndex)?.audio?.[0];

export const selectLessonModifications = (state: AppState): EditorLists['modifications'] =>
  getEditorLists(state).modifications;

/** The latest first. */
export const lessonModifications = (
  modifications: EditorLists['modifications'],
  lessonId: Id,
): readonly LessonModification[] =>
  [...(modifications?.get(lessonId) ?? [])].sort(({ updatedAt: one = '' }, { updatedAt: other = '' }) => {
    // Equal dates must give 0 to keep the comparison consistent. Otherwise the smaller, earlier
    // text goes after the later one; ISO dates written in one format sort by time when compared as
    // text.
    if (one === other) return 0;
    return one < other ? 1 : -1;
  });

export const getConnectedUsersFromLesson = (state: AppState, lessonId: Id): unknown =>
  getEditorLists(state).connectedUsers.get(lessonId);

/**
 * Filters anew on each call, so the result is a new array even when nothing has changed.
 */
export const selectLessonsForExternalId = (state: AppState, externalId: string): readonly AuthoredLesson[] =>
  listOf(selectLessons(state)).filter(({ _externalId }) => _externalId === externalId);

/**
 * A planned date for unpublishing is enough; it is not compared with the present, so a past date
 * counts too.
 */
export const hasExpiringLessons = (state: AppState): boolean =>
  selectLessons(state).some(({ scheduledActions }) => Boolean(scheduledActions?.unpublish?.at));

/**
 * Collects the creators into a set first, which spares a pass over the lessons for each member.
 * The order of the members is kept.
 */
const keepCreators = memo((lessons: Lessons, members: readonly Member[]): readonly Member[] => {
  const creatorIds = new Set(listOf(lessons).map(({ _creatorId }) => _creatorId));
  // Members without a user identifier are dropped before the lookup, since a lesson without a
  // creator puts undefined into the set.
  return members.filter(({ auth }) => auth?.userId && creatorIds.has(auth.userId));
});
/** Those of the members who created a lesson. */
export const memberHasLesson = (state: AppState, members: readonly Member[]): readonly Member[] =>
  keepCreators(selectLessons(state), members);

export const sortedLessons = (state: AppState): OrderedMap<Id, AuthoredLesson> =>
  ascSortedLessonsMap(selectLessons(state));
/** The same lessons as a list, for the filters. */
export const getSortedLessonList = (state: AppState): readonly AuthoredLesson[] =>
  sortByTitleFromEnd(selectLessons(state));
/**
 * Reads the stored collection directly, so the result follows the order of that collection and not
 * the titles.
 */
export const sortedOnlineLessons = (state: AppState) => keepOnline(selectLessons(state));
/**
 * Filters by status first, then by the flag. Both steps keep the order by title from Z to A.
 */
export const sortedLessonsToBeValidatedByAdmin = (state: AppState) =>
  keepToValidate(keepOnline(getSortedLessonList(state)));
/**
 * Does not look at the status: saved lessons and drafts pass as well, unlike in
 * getSortedAvailableOnlineLessons.
 */
export const sortedLessonsWithoutLessonToValidate = (state: AppState) =>
  keepValidated(getSortedLessonList(state));
export const getSortedAvailableOnlineLessons = (state: AppState) =>
  keepValidated(keepOnline(getSortedLessonList(state)));
export const getSessionCapulses = (state: AppState) => keepWithSession(getSortedLessonList(state));

/**
 * Without a user the result is empty; a lesson that has no creator either must not count as a
 * match.
 */
const keepCreatedBy = memo(
  (lessons: readonly AuthoredLesson[], userId: Id | undefined): readonly AuthoredLesson[] =>
    lessons.filter(({ _creatorId }) => userId && _creatorId === userId),
);
export const getOwnLessonsThatNeedValidation = (state: AppState) =>
  keepCreatedBy(sortedLessonsToBeValidatedByAdmin(state), getMemberUserProfile(state).profile?._id);

// With the bookmarked ones

const decorateBookmarks = memo((lessons: readonly AuthoredLesson[]): readonly AuthoredLesson[] =>
  keepFinished(lessons).map((lesson) => ({ ...lesson, bookmarked: true, locked: true })),
);

/**
 * Drafts and deleted lessons are already gone here. The marks are set on copies, so the stored
 * bookmarks stay unchanged, and an object from this list is not the one in the store.
 */
export const getBookmarkedCapsules = (state: AppState) =>
  decorateBookmarks(getEditorLists(state).bookmarkedCapsules?.data ?? NO_LESSONS);
export const getBookmarkedCapsulesOnline = (state: AppState) => keepOnline(getBookmarkedCapsules(state));
export const getBookmarkedCapsulesSaved = (state: AppState) => keepSaved(getBookmarkedCapsules(state));

/**
 * The bookmarked lessons come first as a block, in their stored order. The order by title holds
 * only within the organisation's own part.
 */
export const getAllSortedLessons = (state: AppState) =>
  allCapsules(getBookmarkedCapsules(state), getSortedLessonList(state));
/**
 * The organisation's part comes straight from the store, including drafts and deleted lessons;
 * getAllLessonsWithoutDraft removes both.
 */
export const getAllLessons = (state: AppState) =>
  allCapsules(getBookmarkedCapsules(state), selectLessons(state));
export const getAllLessonsWithoutDraft = (state: AppState) => keepFinished(getAllLessons(state));

/**
 * Adds the saved lessons of the two sources without joining them. A lesson present in both would
 * count twice.
 */
export const getNbrOfAllLessonsInProgress = (state: AppState): number =>
  getNbLessonInProgress(selectLessons(state)) + getBookmarkedCapsulesSaved(state).length;
export const getNbrOfAllLessonsOnline = (state: AppState): number =>
  getNbLessonOnline(selectLessons(state)) + getBookmarkedCapsulesOnline(state).length;

// The catalog of the departments

export const selectHiearchieCatalogCapsules = (state: AppState): readonly AuthoredLesson[] =>
  getEditorLists(state).hierarchieCatalog ?? NO_LESSONS;

/**
 * Using the department as the key removes repetitions: departments A, B, A give A and B, in the
 * order of first appearance. Lessons without a department add nothing.
 */
const keyByDepartment = memo(
  (lessons: readonly AuthoredLesson[]): OrderedMap<string, string> =>
    OrderedMap(lessons.flatMap(({ department }) => (department ? [[department, department]] : []))),
);
export const selectDistinctCreatorGroupFromCatalogCapsules = (state: AppState): OrderedMap<string, string> =>
  keyByDepartment(selectHiearchieCatalogCapsules(state));
