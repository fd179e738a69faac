import { getIntegrationType } from '@/core/context/appParamsSelectors';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import {
  getAvailableCompletionLessons,
  getCompletionActivationLessonsIds,
  getLessonCampaignDayActivation,
  getNotAchievedAvailableCompletionLessons,
  getNotSucceededAvailableCompletionLessons,
  isLessonActivated,
} from './access';
import { activeLessonSelector, getAllAvailableLessons } from './sources';
import type { DecoratedLesson } from './types';

export type LockReason =
  | 'code'
  | 'date'
  | 'live'
  | 'lms'
  | 'completion'
  | 'success'
  /** Something must be done first that the learner can't see. */
  | 'noAccess'
  /** A later version of the app may know the way in. */
  | 'unknown';

export interface LessonLock {
  readonly reason: LockReason;
  /** When it opens by itself. */
  readonly opensAt?: Date;
  /** What opens it when it is done. */
  readonly lessonsToDo: readonly DecoratedLesson[];
}

const NOTHING_TO_DO: readonly DecoratedLesson[] = [];

/** The same lock is the same object, so that screens rest while nothing changed. */
const describeLock = memo(
  (reason: LockReason, opensAt: number | undefined, lessonsToDo: readonly DecoratedLesson[]): LessonLock => ({
    reason,
    ...(opensAt !== undefined && { opensAt: new Date(opensAt) }),
    lessonsToDo,
  }),
);

const describeNeededLessons = (
  state: AppState,
  lesson: DecoratedLesson,
  reason: 'completion' | 'success',
): LessonLock => {
  const available = getAllAvailableLessons(state);
  const needed = getCompletionActivationLessonsIds(lesson);
  if (getAvailableCompletionLessons(available, lesson).length < needed.length)
    return describeLock('noAccess', undefined, NOTHING_TO_DO);
  const listToDo =
    reason === 'success'
      ? getNotSucceededAvailableCompletionLessons
      : getNotAchievedAvailableCompletionLessons;
  return describeLock(reason, undefined, listToDo(available, lesson));
};

/** Why a lesson can't be started yet, and what opens it; nothing when it is open. */
export const getLessonLock = (
  state: AppState,
  lesson: DecoratedLesson | null | undefined,
): LessonLock | undefined => {
  if (!lesson) return undefined;
  const isActivated = isLessonActivated(lesson, activeLessonSelector(state), getIntegrationType(state));
  const mode = isActivated ? 'always' : lesson.activationMode;
  if (mode === 'code') return describeLock('code', undefined, NOTHING_TO_DO);

  const startDate = mode === 'date' ? lesson.activationCondition?.startDate : undefined;
  const openings = [getLessonCampaignDayActivation(state, lesson), startDate && new Date(startDate)]
    .map((day) => (day ? day.getTime() : 0))
    .filter((time) => time > Date.now());
  if (openings.length) return describeLock('date', Math.max(...openings), NOTHING_TO_DO);
  switch (mode) {
    case 'always':
    case 'date':
      return undefined;
    case 'live':
    case 'lms':
      return describeLock(mode, undefined, NOTHING_TO_DO);
    case 'completion':
    case 'success':
      return describeNeededLessons(state, lesson, mode);
    default:
      return describeLock('unknown', undefined, NOTHING_TO_DO);
  }
};
