import { OrderedMap } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { indexedMapByValue } from '@/helpers/collectionHelpers';
import { memo } from '@/helpers/memo';
import { findOwnBattleLessonActive } from '../battle/rules';
import type { Page } from '../chapter/contentPages';
import { sortLessonsActiveByLastDate } from '../lesson/sorts';
import type { Id, Ms } from '../records/common';
import type { ContentPage, Lesson } from '../records/lessons';
import type { LessonActive, ScormTracking, TodoTaskTracking } from '../records/progress';
import { isFinished } from './achievement';
import { type RecordsById, selectAllActiveLessons, selectAllSessionActiveLessons } from './ownRecords';

type MaybeRecord = LessonActive | null | undefined;

const NO_RECORDS: readonly LessonActive[] = [];

export const getActiveLesson = (state: AppState, lessonId: Id | undefined): LessonActive | undefined =>
  lessonId ? selectAllActiveLessons(state).get(lessonId) : undefined;

export const getAllLessonActiveToList: (state: AppState) => readonly LessonActive[] = createSelector(
  [selectAllSessionActiveLessons, selectAllActiveLessons],
  (ofSessions, ordinary) => [...ofSessions.values(), ...ordinary.values()],
);

export const selectLessonActiveFromAll = (
  state: AppState,
  clientId: string | undefined,
): LessonActive | undefined =>
  clientId ? getAllLessonActiveToList(state).find((record) => record.clientId === clientId) : undefined;

/**
 * The newest copy of one of the learner's own records: every change must start from it, or an old screen would undo
 * newer answers. Nothing for a record of somebody else, or of an attempt that was left: neither may be changed.
 */
export const getCurrentLessonActive =
  (record: MaybeRecord): Thunk<LessonActive | undefined> =>
  (_dispatch, getState) => {
    const state = getState();
    if (!record) return undefined;
    if (record.type === 'battle') return findOwnBattleLessonActive(state, record);
    const current = record._lessonSessionId
      ? selectAllSessionActiveLessons(state).get(record._lessonSessionId)
      : (selectLessonActiveFromAll(state, record.clientId) ?? getActiveLesson(state, record._lessonId));
    return current?.clientId === record.clientId ? current : undefined;
  };

/** What must be sent. */
export const getAllLessonActiveTempList: (state: AppState) => readonly LessonActive[] = createSelector(
  [
    ({ lessonsActive }: AppState) => lessonsActive.lessonsActiveTemp,
    ({ lessonsActive }: AppState) => lessonsActive.lessonsActiveTempSessions,
  ],
  (ordinary, ofSessions) => [...ordinary.values(), ...ofSessions.values()],
);

export const getAllLessonActiveToArchiveList: (state: AppState) => readonly LessonActive[] = createSelector(
  [({ lessonsActive }: AppState) => lessonsActive.lessonsActiveArchiveTemp],
  (archived) => [...archived.values()],
);

// Earlier attempts

const listHistory = memo(
  (
    earlier: RecordsById | undefined,
    current: LessonActive | undefined,
    count: number | undefined,
    userId: Id | undefined,
  ): readonly LessonActive[] => {
    const all = OrderedMap(earlier).merge(current ? [[current._id ?? current.clientId, current]] : []);
    return sortLessonsActiveByLastDate(all.filter(({ _userId }) => _userId === userId)).slice(0, count);
  },
);

/** A learner's attempts at the lesson, the newest first. */
export const getLessonsActiveHistory = (
  state: AppState,
  lessonId: Id | undefined,
  count: number | undefined,
  userId: Id | undefined,
): readonly LessonActive[] =>
  lessonId
    ? listHistory(
        state.lessonsActive.lessonsActiveHistory.get(lessonId),
        getActiveLesson(state, lessonId),
        count,
        userId,
      )
    : NO_RECORDS;

const filterAchieved = memo(
  (records: RecordsById | undefined): RecordsById =>
    OrderedMap(records).filter((record) => isFinished(record)),
);

export const getLessonsActiveHistoryAchieved = (state: AppState, lessonId: Id): RecordsById =>
  filterAchieved(state.lessonsActive.lessonsActiveHistory.get(lessonId));

// Parts of a record

const listTrackedTasks = memo(
  (
    record: MaybeRecord,
    chapterId: Id | undefined,
    contentPageId: Id | undefined,
    todoList: ContentPage['todoList'],
  ): readonly TodoTaskTracking[] => {
    const tracking = record?.todoListTrackings?.find(
      ({ _chapterId, _contentPageId }) => _chapterId === chapterId && _contentPageId === contentPageId,
    );
    const guids = new Set(todoList?.tasks?.map(({ guid }) => guid));
    return (tracking?.tasksTracking ?? []).filter(({ guid }) => guids.has(guid));
  },
);

const indexByGuid = memo((tasks: readonly TodoTaskTracking[]) => indexedMapByValue(tasks, 'guid'));

/** The tasks that the page still has, as the learner left them. */
export const getTodoListTasksTracking = (
  ...page: Parameters<typeof listTrackedTasks>
): OrderedMap<string, TodoTaskTracking> => indexByGuid(listTrackedTasks(...page));

export const getScormData = (
  record: (LessonActive & { readonly scormData?: Partial<ScormTracking> }) | null | undefined,
  page: Page | undefined,
): Partial<ScormTracking> =>
  record?.scormData ?? record?.scormTrackings?.find(({ _chapterId }) => _chapterId === page?._id) ?? {};

// Time

export const getTimeSpentByCid = (state: AppState, clientId: string | undefined): Ms | undefined =>
  (clientId && state.lessonsActive.timeSpentByCid.get(clientId)) || undefined;

/** Of the lesson's minimum time; 0 until time is first counted. */
export const getRemainingTimeByCid = (
  state: AppState,
  clientId: string | undefined,
  lesson: Lesson | null | undefined,
): Ms => {
  const minimum = lesson?.timeManagement?.duration;
  const spent = getTimeSpentByCid(state, clientId);
  return minimum && spent ? Math.max(0, minimum - spent) : 0;
};

/**
 * Does the minimum time keep this attempt from its end? A device that has counted nothing yet goes by what the service
 * knows. In sessions and battles the time of the ordinary attempt runs: theirs never holds anybody up.
 */
export const isMinimumTimeLeft = (
  state: AppState,
  record: MaybeRecord,
  lesson: Lesson | null | undefined,
): boolean => {
  const { hasMinimumTimeToFinish = false, duration = 0 } = lesson?.timeManagement ?? {};
  if (!hasMinimumTimeToFinish || !record || isFinished(record)) return false;
  const counted = getTimeSpentByCid(state, record.clientId);
  if (counted !== undefined) return counted < duration;
  const isOrdinary = !record._lessonSessionId && !record.battleId;
  return isOrdinary && (record.timeSpent ?? 0) < duration;
};
