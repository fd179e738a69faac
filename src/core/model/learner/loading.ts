/*
 * Answers what the state knows about lessons and how far their loading has come. Main and catalog
 * lessons have separate flags, which are combined here into "any" and "all". Whether an empty list
 * means waiting or failure is judged from the available lessons, the loading status and the
 * app-wide fetch together. The rest are lookups, by session, by code or by lesson id, that return
 * nothing when there is no match.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { ChaptersOfLesson } from '@/core/store/state/lessons';
import { type Collection, listOf } from '../collections';
import { getAllLessonCodes, isLessonVisible, isSameCode } from '../lesson/access';
import { getAllAvailableLessons, type LessonsById, listChapters, type RecordsById } from '../lesson/sources';
import type { DecoratedLesson } from '../lesson/types';
import type { Id } from '../records/common';
import type { LessonActivity } from '../records/lessons';
import type { LessonSession, Track } from '../records/tracks';

/**
 * Typed to hold nothing, so it can stand in for a map of lessons as well as one of activities,
 * with the same reference each time.
 */
const EMPTY: Map<Id, never> = Map();
const NO_CHAPTERS: ChaptersOfLesson = [];

export const getPrivateLessons = (state: AppState): LessonsById =>
  state.lessonsPrivate.lessonsPrivate ?? EMPTY;
/**
 * Makes new lesson objects and leaves those in the state untouched. Reselect keeps the result
 * until the lessons or the chapters change, so the copies stay the same between calls. A lesson
 * whose chapters are not there gets the list made from none.
 */
export const getPrivateLessonsWithChapters = createSelector(
  [getPrivateLessons, (state: AppState) => state.lessonsChapters.chapters],
  (lessons, chapters): LessonsById =>
    lessons.map((lesson) => ({ ...lesson, chapters: listChapters(chapters.get(lesson._id) ?? NO_CHAPTERS) })),
);
export const getLatestAccessibleLessonIds = (state: AppState) =>
  state.lessonsPrivate.latestAccessibleLessonIds;

export const isLoadingMainLessons = (state: AppState): boolean => Boolean(state.lessonsPrivate.loading);
export const isLoadingLessonsCatalog = (state: AppState): boolean => Boolean(state.lessonsCatalog.loading);
/**
 * One running request is enough, whereas hasFetchAllLessons needs both to have finished.
 */
export const isLoadingAnyLessons = (state: AppState): boolean =>
  isLoadingMainLessons(state) || isLoadingLessonsCatalog(state);
export const hasFetchMainLessons = (state: AppState): boolean =>
  Boolean(state.lessonsPrivate.hasFetchLessons);
export const hasFetchCatalogLessons = (state: AppState): boolean =>
  Boolean(state.lessonsCatalog.hasFetchLessons);
export const hasFetchAllLessons = (state: AppState): boolean =>
  hasFetchMainLessons(state) && hasFetchCatalogLessons(state);
/**
 * True as soon as one of the two lists has come, so the other may still be missing.
 */
export const hasFetchAnyLessons = (state: AppState): boolean =>
  hasFetchMainLessons(state) || hasFetchCatalogLessons(state);

/**
 * Both areLessonsAwaited and areLessonsLost ask this first: a single available lesson makes both
 * false, even after a failed request.
 */
const hasNoLessons = (state: AppState): boolean => getAllAvailableLessons(state).isEmpty();
const haveLessonsFailed = (state: AppState): boolean => state.loadingStatus.lessons === 'loading-error';
/**
 * Decides what a failure means when there are no lessons: with this flag set they are still
 * awaited, without it they are lost.
 */
const isFetchingAll = ({ appContextNatif }: AppState): boolean => Boolean(appContextNatif['global-loading']);

/**
 * On a first visit, and in browsers after each reload, nothing is known of the lessons that are on their way. A request
 * that was lost is sent again while everything is being fetched.
 */
export const areLessonsAwaited = (state: AppState): boolean =>
  hasNoLessons(state) && (isLoadingMainLessons(state) || (haveLessonsFailed(state) && isFetchingAll(state)));

/** Nobody knows whether there are any. */
export const areLessonsLost = (state: AppState): boolean =>
  hasNoLessons(state) && haveLessonsFailed(state) && !isFetchingAll(state);

/**
 * Undefined without a session, before the lessons are there, or when the session's lesson is not
 * among them.
 */
export const getLessonFromSession = (
  lessons: LessonsById | undefined,
  session: LessonSession | undefined,
): DecoratedLesson | undefined => (session ? lessons?.get(session._lessonId) : undefined);

/** By a scanned or typed code. Lessons that only a code opens are found though they are not listed. */
export const searchLessonByCode = (
  lessons: Collection<DecoratedLesson> | undefined,
  code: string | undefined,
  lessonsActive: RecordsById | undefined,
  integrationType: string | undefined,
): DecoratedLesson | undefined =>
  code
    ? listOf(lessons).find(
        (lesson) =>
          getAllLessonCodes(lesson).some(({ value }) => isSameCode(value, code)) &&
          (lesson.visibilityMode === 'code' || isLessonVisible(lesson, lessonsActive, integrationType)),
      )
    : undefined;

type Activities = Map<Id, LessonActivity>;

export const getLessonsActivities = (state: AppState): Activities =>
  state.lessonsActivity.lessonsActivity ?? EMPTY;
/**
 * Gives null, not undefined, for a missing id, a missing map or a lesson without activity, so
 * callers have one empty value to test.
 */
export const getLessonActivity = (
  activities: Activities | undefined,
  lessonId: Id | undefined,
): LessonActivity | null => (lessonId && activities?.get(lessonId)) || null;

/**
 * The first match wins if several tracks have this type; undefined if none has. The search runs
 * again only when the tracks are replaced.
 */
export const getFavoritePlaylistTrack: (state: AppState) => Track | undefined = createSelector(
  [(state: AppState) => state.tracksPlaylist.tracks],
  (tracks) => tracks.find(({ trackType }) => trackType === 'favorite-playlist'),
);
