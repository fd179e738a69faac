import { getIntegrationType } from '@/core/context/appParamsSelectors';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import type { Id } from '../records/common';
import {
  getAvailableCompletionLessons,
  getCompletionActivationLessonsIds,
  getLessonCampaignDayActivation,
  isLessonActivated,
  isLessonVisible,
  neededLessonTests,
} from './access';
import { activeLessonSelector, getAllAvailableLessons, type LessonsById, type RecordsById } from './sources';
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

/** What is done stands in nobody's way, even where the learner can't see it any more. */
const describeNeededLessons = memo(
  (
    reason: 'completion' | 'success',
    lesson: DecoratedLesson,
    available: LessonsById,
    records: RecordsById,
  ): LessonLock => {
    const isToDo = (id: Id) => !neededLessonTests[reason](records.get(id));
    if (getCompletionActivationLessonsIds(lesson).some((id) => isToDo(id) && !available.has(id)))
      return describeLock('noAccess', undefined, NOTHING_TO_DO);
    const toDo = getAvailableCompletionLessons(available, lesson).filter(({ _id }) => isToDo(_id));
    return describeLock(reason, undefined, toDo);
  },
);

const withHidingAsLock = memo(
  (lesson: DecoratedLesson): DecoratedLesson => ({
    ...lesson,
    activationMode: lesson.visibilityMode,
    activationCondition: lesson.visibilityCondition,
  }),
);

/**
 * What lists hide can be opened by its address, and is locked by what hides it: the player couldn't find it. A code only
 * leads to the lesson, as the address does.
 */
const withLockOfHidden = (
  lesson: DecoratedLesson,
  records: RecordsById,
  integrationType?: string,
): DecoratedLesson =>
  lesson.visibilityMode === 'code' || isLessonVisible(lesson, records, integrationType)
    ? lesson
    : withHidingAsLock(lesson);

/** Why a lesson can't be started yet, and what opens it; nothing when it is open. */
export const getLessonLock = (
  state: AppState,
  wantedLesson: DecoratedLesson | null | undefined,
): LessonLock | undefined => {
  if (!wantedLesson) return undefined;
  const records = activeLessonSelector(state);
  const integrationType = getIntegrationType(state);
  const lesson = withLockOfHidden(wantedLesson, records, integrationType);
  const isActivated = isLessonActivated(lesson, records, integrationType);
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
      return describeNeededLessons(mode, lesson, getAllAvailableLessons(state), records);
    default:
      return describeLock('unknown', undefined, NOTHING_TO_DO);
  }
};
