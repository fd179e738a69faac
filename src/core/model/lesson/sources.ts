/*
 * Builds lesson collections and looks single lessons up in them. Stored maps are merged first,
 * then `filterAndProcessLessons` puts records and chapters on the lessons begun, and the filters
 * from `access` narrow the result. A lookup starts from such a collection and attaches its record
 * anew, because a session or a reviewed learner calls for another one. Selectors and `memo` hand
 * back the same objects while their inputs are the same, so the maps in the state must be replaced
 * and not changed in place.
 */
import { Map, OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import { getNow } from '@/core/context/appContextSelectors';
import type { AppState } from '@/core/store/state/AppState';
import type { ChaptersOfLesson } from '@/core/store/state/lessons';
import { memo } from '@/helpers/memo';
import { matchSearchValue as matchField } from '@/i18n/searchHelpers';
import { type Collection, filterItems, listOf } from '../collections';
import { isFoundByMeaningOf } from '../foundByMeaning';
import { isFinished } from '../progress/achievement';
import {
  type RecordsById,
  selectAllActiveLessons,
  selectAllSessionActiveLessons,
} from '../progress/ownRecords';
import type { Id, Ms } from '../records/common';
import type { Chapter } from '../records/lessons';
import type { LessonActive } from '../records/progress';
import type { LessonSession } from '../records/tracks';
import {
  filterAvailableLessons,
  filterAvailableLessonsForLives,
  getLastTurn,
  isLessonVisible,
} from './access';
import { isSessionLesson } from './getters';
import type { DecoratedLesson } from './types';

// Every screen reads its lessons here: the stored lessons, joined with the learner's records and with the chapters that
// are stored apart.

export type LessonsById = Map<Id, DecoratedLesson>;
export type { RecordsById };

/**
 * One shared empty map: a missing slice gives the same reference at each read, so selectors that
 * depend on it are not run again. With `never` as its value type it fits a map of any values.
 */
const EMPTY: Map<Id, never> = Map();

// Records

const withAnswerLists = memo(
  (record: LessonActive): LessonActive =>
    record.answers && record.entryQuizzAnswers
      ? record
      : { ...record, answers: record.answers ?? [], entryQuizzAnswers: record.entryQuizzAnswers ?? [] },
);

/**
 * Records without `_lessonId` are dropped, since decoration finds the lesson by it. The map is
 * rebuilt, but the memoised `withAnswerLists` lets unchanged records keep their identity.
 */
const completeRecords = (records: RecordsById): RecordsById =>
  records.filter(({ _lessonId }) => _lessonId).map(withAnswerLists);

export const activeLessonSelector: (state: AppState) => RecordsById = createSelector(
  [selectAllActiveLessons],
  completeRecords,
);

/** By session id. */
export const sessionActiveLessonSelector: (state: AppState) => RecordsById = createSelector(
  [selectAllSessionActiveLessons],
  completeRecords,
);

/**
 * Adds the optional time stamp by which two records of one lesson are compared.
 */
type Dated = LessonActive & { readonly lastUpdate?: string };

/** One record a lesson: the one changed last. */
export const getSessionRecordsByLesson: (state: AppState) => RecordsById = createSelector(
  [sessionActiveLessonSelector],
  (records) =>
    EMPTY.withMutations((byLesson: RecordsById) => {
      // The input is keyed by session id, and several sessions may belong to one lesson, so the
      // loop keys the records again by lesson id.
      for (const record of records.values()) {
        const kept = byLesson.get(record._lessonId) as Dated | undefined;
        // Compared as text, which follows time only while the stamps share a sortable format such
        // as ISO. A missing stamp counts as '' and loses to a filled one; on a tie the record met
        // first stays.
        const isNewer = ((record as Dated).lastUpdate ?? '') > (kept?.lastUpdate ?? '');
        // Without `!kept`, a first record that has no stamp would never be entered, because '' >
        // '' is false.
        if (!kept || isNewer) byLesson.set(record._lessonId, record);
      }
    }) as RecordsById,
);

/**
 * Both maps are keyed by lesson id here, so a session record replaces the ordinary record of the
 * same lesson.
 */
export const getAllStandardAndSessionActiveLessons: (state: AppState) => RecordsById = createSelector(
  [activeLessonSelector, getSessionRecordsByLesson],
  (records, sessionRecords) => records.merge(sessionRecords),
);

/**
 * Shared, so that a learner without attempts gives the same array at each read.
 */
const NO_RECORDS: readonly LessonActive[] = [];

export const getUserLessonActivesOnLesson = (state: AppState, lessonId: Id, userId: Id) =>
  state.lessonsActive.lastLessonsActiveByLearnerAndLesson.get(userId)?.get(lessonId) ?? NO_RECORDS;
export const getUserLessonsActiveHistoryOnLesson = (state: AppState, lessonId: Id) =>
  state.lessonsActive.lessonsActiveHistory.get(lessonId);
/**
 * Looks among the learner's last attempts first, then in the lesson's history, which is keyed by
 * record id. Without a `recordId` the history is not consulted.
 */
export const getUserLessonActiveOnLesson = (
  state: AppState,
  lessonId: Id,
  userId: Id,
  recordId: Id | undefined,
): LessonActive | undefined =>
  getUserLessonActivesOnLesson(state, lessonId, userId).find(({ _id }) => _id === recordId) ??
  (recordId ? getUserLessonsActiveHistoryOnLesson(state, lessonId)?.get(recordId) : undefined);

// Decoration

/** In the service's order, which `index` keeps. */
export const listChapters = memo((chapters: ChaptersOfLesson): readonly Chapter[] =>
  listOf(chapters)
    .map((chapter, position) => ({ ...chapter, index: chapter.index ?? position + 1 }))
    .sort((one, other) => one.index - other.index),
);

/** Memoised: the same lesson, record and chapters always give the same object. */
const attach = memo(
  (
    lesson: DecoratedLesson,
    record: LessonActive | undefined,
    chapters: ChaptersOfLesson | undefined,
    lessonAchieved: boolean | undefined,
    keptProgress: number | undefined,
  ): DecoratedLesson => {
    // The old record is taken off first. Otherwise a lesson from a decorated collection would keep
    // that record when the lookup finds none of its own.
    const { lessonActive, ...bare } = lesson;
    // An absent input adds no key, as spreading `undefined` or `false` does nothing. The last two
    // compare with `undefined` so that `false` and a progress of 0 are still written.
    return {
      ...bare,
      ...(chapters && { chapters: listChapters(chapters) }),
      ...(record && { lessonActive: withAnswerLists(record) }),
      ...(lessonAchieved !== undefined && { lessonAchieved }),
      ...(keptProgress !== undefined && { keptProgress }),
    };
  },
);

/**
 * Kept progress stands in only while no chapters are held for the lesson. With one chapter or
 * more, or without a record, the result is `undefined` and `attach` writes no `keptProgress`.
 */
const chooseProgress = (
  record: LessonActive | undefined,
  chapters: ChaptersOfLesson | undefined,
  progressByCid: Map<string, number>,
): number | undefined =>
  record && !listOf(chapters).length ? progressByCid.get(record.clientId) : undefined;

interface DecorationInputs {
  readonly lessons: LessonsById;
  /**
   * By lesson id, then the chapters of that lesson.
   */
  readonly chapters: Map<Id, ChaptersOfLesson>;
  /**
   * By lesson id. Visibility is judged with these records, also for lessons of sessions.
   */
  readonly lessonsActive: RecordsById;
  /**
   * At most one record a lesson is expected; with two, the later one in the loop would win.
   */
  readonly liveLessonsActive: RecordsById;
  /**
   * By the `clientId` of a record, not by lesson.
   */
  readonly progressByCid: Map<string, number>;
  readonly integrationType?: string;
  /**
   * The selectors here pass the last turn, not the running clock.
   */
  readonly now?: Ms;
}

/** Gives each visible lesson that the learner has begun its record and its chapters. */
export const filterAndProcessLessons = ({
  lessons,
  chapters,
  lessonsActive,
  liveLessonsActive,
  progressByCid,
  integrationType,
  now,
}: DecorationInputs): LessonsById =>
  lessons.withMutations((decorated) => {
    // `isOfSession` tells from which of the two maps the record comes.
    const decorate = (record: LessonActive, isOfSession: boolean): void => {
      const lesson = lessons.get(record._lessonId);
      // A record counts only for a lesson of its own kind. So no lesson is decorated by both
      // loops, and their order does not matter.
      if (!lesson || isSessionLesson(lesson) !== isOfSession) return;
      // A hidden lesson is not removed: it stays in the map without its record, and the
      // availability filters drop it later.
      if (!isLessonVisible(lesson, lessonsActive, integrationType, now)) return;
      const ofLesson = chapters.get(lesson._id);
      const progress = chooseProgress(record, ofLesson, progressByCid);
      // With `achieved` 100 the lesson gets `lessonAchieved` true, with 50 it gets false. A lesson
      // without a record never comes here and so has no such field from this step.
      decorated.set(lesson._id, attach(lesson, record, ofLesson, isFinished(record), progress));
    };
    // The loops run over records, not lessons, so the work grows with what was begun. If nothing
    // is set, `withMutations` returns the original map itself.
    for (const record of lessonsActive.values()) decorate(record, false);
    for (const record of liveLessonsActive.values()) decorate(record, true);
  });

const getChapters = (state: AppState) => state.lessonsChapters.chapters;
const getProgressByCid = (state: AppState) => state.lessonsActive.progressByCid;
const getLaunchIntegrationType = (state: AppState) => state.appContext.integrationType;
// Collections

export const getCatalogLessons = (state: AppState): LessonsById => state.lessonsCatalog.lessons ?? EMPTY;
export const getExternalLessons = (state: AppState): LessonsById => state.lessonsExternal.lessons ?? EMPTY;
const getStoredPrivateLessons = (state: AppState): LessonsById =>
  state.lessonsPrivate.lessonsPrivate ?? EMPTY;

/** Of two copies of a lesson, the one that the learner was given access to counts. */
const getStoredLessons = createSelector(
  [getCatalogLessons, getExternalLessons, getStoredPrivateLessons],
  (catalog, external, own) => catalog.merge(external).merge(own),
);
const getStoredExternalAndPrivateLessons = createSelector(
  [getStoredPrivateLessons, getExternalLessons],
  (own, external) => own.merge(external),
);

/**
 * Runs again whenever the clock moves, but the selectors below see only its result. While
 * `getLastTurn` gives the same number, they keep their cached maps; passing `getNow` to them
 * directly would rebuild every list at each tick.
 */
const getLessonsTurn: (state: AppState) => Ms = createSelector([getStoredLessons, getNow], getLastTurn);

/**
 * The order is a contract with the parameters in `selectDecorated`. The first two have the same
 * type, so swapping them here alone would compile and mix up ordinary and session records.
 */
export const commonGetLessonsSelectors = [
  activeLessonSelector,
  getSessionRecordsByLesson,
  getChapters,
  getProgressByCid,
  getLaunchIntegrationType,
  getLessonsTurn,
] as const;

/**
 * Each call makes a selector with a cache of its own, so the collections do not push each other
 * out. Call it once for a collection, not at each read, or nothing is reused.
 */
const selectDecorated = (selectLessons: (state: AppState) => LessonsById) =>
  createSelector(
    [selectLessons, ...commonGetLessonsSelectors],
    (lessons, lessonsActive, liveLessonsActive, chapters, progressByCid, integrationType, now): LessonsById =>
      filterAndProcessLessons({
        lessons,
        chapters,
        lessonsActive,
        liveLessonsActive,
        progressByCid,
        integrationType,
        now,
      }),
  ) as (state: AppState) => LessonsById;

/** Hidden ones too. */
export const getAllLessons = selectDecorated(getStoredLessons);
export const getAllExternalAndPrivateLessons = selectDecorated(getStoredExternalAndPrivateLessons);
const getAllPrivateLessons = selectDecorated(getStoredPrivateLessons);

/** The source of almost every list. */
export const getAllAvailableLessons: (state: AppState) => LessonsById = createSelector(
  [getAllLessons, activeLessonSelector, getLaunchIntegrationType, getLessonsTurn],
  filterAvailableLessons,
);

/**
 * Differs from `getAllAvailableLessons` only in the filter. `getLessonFromId` searches this
 * collection when it is given a session id.
 */
export const getAllLiveAvailableLessons: (state: AppState) => LessonsById = createSelector(
  [getAllLessons, activeLessonSelector, getLaunchIntegrationType, getLessonsTurn],
  filterAvailableLessonsForLives,
);

/**
 * A lesson without `authors` stays in, because the negated `some` is then true.
 */
export const getAllAvailableLessonsCreatedByOthers: (state: AppState) => LessonsById = createSelector(
  [getAllAvailableLessons, (state: AppState) => state.userProfile._id],
  (lessons, userId) => lessons.filter(({ authors }) => !authors?.some(({ _id }) => _id === userId)),
);

/**
 * Found lessons pass through the same decoration, so one that was begun shows its record among the
 * results too.
 */
const getSemanticSearchLessons = selectDecorated((state) => state.semanticSearch.lessons);

// Lookups

const chooseRecord = (
  state: AppState,
  lessonId: Id,
  sessionId?: Id,
  reviewedUserId?: Id,
  reviewedRecordId?: Id,
): LessonActive | undefined => {
  // Review comes before the session. If the reviewed record is not found the result is
  // `undefined`, never the learner's own record in its place.
  if (reviewedUserId) return getUserLessonActiveOnLesson(state, lessonId, reviewedUserId, reviewedRecordId);
  // The two maps have different keys, session id and lesson id. A session without a record does
  // not fall back on the ordinary attempt.
  return sessionId
    ? sessionActiveLessonSelector(state).get(sessionId)
    : activeLessonSelector(state).get(lessonId);
};

/**
 * `recordChoice` is handed on to `chooseRecord` in the same order; left empty, it means the
 * learner's ordinary record.
 */
const findWithRecord = (
  state: AppState,
  lessons: LessonsById,
  lessonId: Id | undefined,
  ...recordChoice: readonly [sessionId?: Id, reviewedUserId?: Id, reviewedRecordId?: Id]
): DecoratedLesson | undefined => {
  const lesson = lessonId ? lessons.get(lessonId) : undefined;
  if (!lesson) return undefined;
  const record = chooseRecord(state, lesson._id, ...recordChoice);
  // Collections give chapters only to lessons with a record, so a lesson not yet begun gets its
  // chapters here.
  const chapters = getChapters(state).get(lesson._id);
  const progress = chooseProgress(record, chapters, getProgressByCid(state));
  // `lessonAchieved` is the collection's value passed through, not worked out again from `record`.
  return attach(lesson, record, chapters, lesson.lessonAchieved, progress);
};

/** The lesson with its chapters and one record: the learner's, the session's, or the one under review. */
export const getLessonFromId = (
  state: AppState,
  lessonId: Id | undefined,
  sessionId?: Id,
  reviewedUserId?: Id,
  reviewedRecordId?: Id,
): DecoratedLesson | undefined =>
  findWithRecord(
    state,
    sessionId ? getAllLiveAvailableLessons(state) : getAllAvailableLessons(state),
    lessonId,
    sessionId,
    reviewedUserId,
    reviewedRecordId,
  );

/**
 * Takes no session or reviewer, so the record is the learner's ordinary one.
 */
export const getLessonFromIdIncludingHidden = (state: AppState, lessonId: Id | undefined) =>
  findWithRecord(state, getAllLessons(state), lessonId);
export const getPrivateLessonFromId = (state: AppState, lessonId: Id | undefined) =>
  findWithRecord(state, getAllPrivateLessons(state), lessonId);

/**
 * Memoised like `attach`, so screens get the same object for the same lesson, session and role.
 * For a presenter, `null` overwrites the record that the lesson brought along.
 */
const attachSession = memo(
  (lesson: DecoratedLesson, session: LessonSession, isPresenter: boolean): DecoratedLesson => ({
    ...lesson,
    session,
    ...(isPresenter && { lessonActive: null }),
  }),
);

export const lessonFromSession = (
  state: AppState | undefined,
  session: LessonSession | null | undefined,
): DecoratedLesson | undefined => {
  if (!state || !session) return undefined;
  // Passing the session id selects both the live collection and the record stored under that
  // session.
  const lesson = getLessonFromId(state, session._lessonId, session._id);
  const userId = state.userProfile._id;
  // Without a user id nobody is a presenter. `Boolean` also turns a missing list into a plain
  // `false`.
  const isPresenter = Boolean(userId && session.presenters?.includes(userId));
  return lesson && attachSession(lesson, session, isPresenter);
};

/**
 * Keeps the order of `ids`. An unknown id vanishes, as `flatMap` flattens the empty array, and a
 * repeated one gives its lesson twice: a, x, a with only a known gives a, a.
 */
export const getLessonsByLessonIds = memo(
  (ids: readonly Id[] | undefined, lessons: LessonsById | undefined): readonly DecoratedLesson[] =>
    (ids ?? []).flatMap((id) => lessons?.get(id) ?? []),
);

export const getLessonsFromIds = (state: AppState, ids: readonly Id[]): readonly DecoratedLesson[] =>
  getLessonsByLessonIds(ids, getAllAvailableLessons(state));

// Search by text

export const matchSearchValue = (lesson: object | undefined, searchText?: string): boolean =>
  matchField({ obj: lesson, keyName: 'title', alternativeKeyName: 'lessonTitle', searchText });

/**
 * An empty or missing text returns the given collection itself, not a copy. The cast gives callers
 * back their own collection type, which the memoised function widens.
 */
export const filterLessonByTextSearch = memo(
  (lessons: Collection<DecoratedLesson>, searchText: string | undefined): Collection<DecoratedLesson> =>
    searchText
      ? filterItems(lessons, (lesson: DecoratedLesson) => matchSearchValue(lesson, searchText))
      : lessons,
) as <Lessons extends Collection<DecoratedLesson>>(
  lessons: Lessons,
  searchText: string | undefined,
) => Lessons;

const mergeFound = memo(
  (semantic: LessonsById, available: LessonsById, searchText: string | undefined): LessonsById => {
    const found = filterLessonByTextSearch(available, searchText);
    // `OrderedMap` keeps the semantic hits first. A lesson found both ways keeps its place but
    // takes the available copy: b, a merged with a, c gives b, a, c.
    return semantic.isEmpty() ? found : OrderedMap(semantic).merge(found);
  },
);

/**
 * Semantic results take part only if `isFoundByMeaningOf` accepts them for this text. Otherwise
 * the shared `EMPTY` leaves the text matches alone, or all available lessons when there is no
 * text.
 */
export const selectLessonsFromSearch = (state: AppState, searchText: string | undefined): LessonsById =>
  mergeFound(
    isFoundByMeaningOf(searchText, state, 'lessons') ? getSemanticSearchLessons(state) : EMPTY,
    getAllAvailableLessons(state),
    searchText,
  );
