import { createSelector } from 'reselect';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getLaunchedContent } from '@/core/context/launch/launch';
import { STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import { filterFromTrack } from '@/core/model/lesson/groupings';
import { getAllLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectAllActiveLessons } from '@/core/model/progress/ownRecords';
import { isLessonSucceeded, pointsWon } from '@/core/model/progress/scoring';
import type { Id, Ms } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { AppState } from '@/core/store/state/AppState';
import type { UserActivity } from '@/core/store/state/activity';
import { getPresentLearner } from './toldLearner';

// What the learner has reached in the lessons that a learning system has opened. Its entry is the official one: what was
// reached once stays reached, also while a lesson is taken again, and while nobody is signed in.

export type LmsStatus = 'passed' | 'failed' | 'incomplete';

/** What is absent was reached in an earlier attempt, of which the device doesn't know it. */
export interface LessonResult {
  readonly status?: LmsStatus;
  readonly points?: number;
}

interface AttemptTime {
  /** What was counted before this page began to measure. */
  readonly before: Ms;
  /** What it has measured, by activity. */
  readonly measured: Readonly<Record<string, Ms>>;
  /** Both together. */
  readonly here: Ms;
  /** The service may know of more, from other devices. */
  readonly total: Ms;
}

export interface HostedProgress {
  readonly userId?: Id;
  /** By lesson. */
  readonly results: Readonly<Record<Id, LessonResult>>;
  /** By the attempts' client identifiers. */
  readonly times: Readonly<Record<string, AttemptTime>>;
}

export const NO_PROGRESS: HostedProgress = { results: {}, times: {} };

/** The lessons that this start is about; nothing for starts that are about neither a lesson nor a track. */
export const getHostedLessons = createSelector(
  [getLaunchedContent, getAllLessons],
  (content, lessons): readonly DecoratedLesson[] | undefined => {
    if (!content) return undefined;
    if (content.kind === 'track') return filterFromTrack(lessons, content.id);
    const lesson = lessons.get(content.id);
    return lesson ? [lesson] : [];
  },
);

/** A lesson's own record is there though the lesson isn't. */
const getHostedRecords = createSelector(
  [getLaunchedContent, getHostedLessons, selectAllActiveLessons],
  (content, lessons = [], records): readonly LessonActive[] =>
    (content?.kind === 'lesson' ? [content.id] : lessons.map(({ _id }) => _id)).flatMap(
      (id) => records.get(id) ?? [],
    ),
);

/**
 * What an attempt says of its lesson. While a later one runs, the earlier ones count, of which the device knows only
 * whether one was passed. A course that runs on its own knows of none.
 */
const judge = (lesson: DecoratedLesson, record: LessonActive, isStandalone: boolean): LessonResult => {
  const isFinished = record.achieved === 100;
  // Before its chapters have come, nobody can count them.
  const points =
    lesson.chapters?.length || lesson.useExternalResults ? pointsWon(lesson, record, true) : undefined;
  if (isFinished && isLessonSucceeded(record, lesson)) return { status: 'passed', points };
  if (record.nbLessonSuccess) return { status: 'passed' };
  if (isFinished) return { status: 'failed', points };
  return isStandalone || record.attemptNumber ? {} : { status: 'incomplete', points };
};

const RANKS: readonly (LmsStatus | undefined)[] = [undefined, 'incomplete', 'failed', 'passed'];

const isBetter = (one: LessonResult, other: LessonResult | undefined): boolean => {
  if (!other) return true;
  const rank = RANKS.indexOf(one.status) - RANKS.indexOf(other.status);
  return rank > 0 || (rank === 0 && (one.points ?? -1) > (other.points ?? -1));
};

const getResults = createSelector(
  [getHostedLessons, selectAllActiveLessons, getIntegrationType],
  (lessons = [], records, type): HostedProgress['results'] =>
    Object.fromEntries(
      lessons.flatMap((lesson) => {
        const record = records.get(lesson._id);
        return record ? [[lesson._id, judge(lesson, record, STANDALONE_INTEGRATION_TYPE.has(type))]] : [];
      }),
    ),
);

const getMeasured = createSelector(
  [
    (state: AppState) => state.userActivity.userActivitiesToUpdate,
    (state: AppState) => state.userActivity.userActivitiesToFinish,
  ],
  (open, finished) => [...open.values(), ...finished.values()],
);

/** What was open before this page was, the service has counted already. */
const PAGE_START = Date.now();

const noteTime = (
  known: AttemptTime | undefined,
  { clientId, timeSpent = 0 }: LessonActive,
  activities: readonly UserActivity[],
): AttemptTime => {
  const measured = { ...known?.measured };
  for (const { cid, startDate, duration, _lessonActiveCid } of activities) {
    const isOwn = _lessonActiveCid === clientId && new Date(startDate).getTime() >= PAGE_START;
    if (isOwn) measured[cid] = duration;
  }
  const before = known?.before ?? timeSpent;
  const here = Object.values(measured).reduce((sum, duration) => sum + duration, before);
  const total = Math.max(known?.total ?? 0, timeSpent, here);
  return known && here === known.here && total === known.total ? known : { before, measured, here, total };
};

/** For the next page, which measures anew. */
export const closeTimes = ({ times, ...others }: HostedProgress): HostedProgress => ({
  ...others,
  times: Object.fromEntries(
    Object.entries(times).map(([attempt, { total }]) => [
      attempt,
      { before: total, measured: {}, here: total, total },
    ]),
  ),
});

/** Adds what the store says by now; the same object when that is nothing new. What is gone from there stays. */
export const noteProgress = (known: HostedProgress, state: AppState): HostedProgress => {
  const userId = getPresentLearner(state);
  if (!userId) return known;
  const isOther = known.userId !== undefined && known.userId !== userId;
  const { results, times } = isOther ? NO_PROGRESS : known;
  const better = Object.entries(getResults(state)).filter(([id, result]) => isBetter(result, results[id]));
  const activities = getMeasured(state);
  const longer = getHostedRecords(state)
    .map((record) => [record.clientId, noteTime(times[record.clientId], record, activities)] as const)
    .filter(([attempt, time]) => time !== times[attempt]);
  if (userId === known.userId && !better.length && !longer.length) return known;
  return {
    userId,
    results: { ...results, ...Object.fromEntries(better) },
    times: { ...times, ...Object.fromEntries(longer) },
  };
};
