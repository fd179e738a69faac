/*
 * Finishes the current record of a battle and then adds the points that it brings.
 */
import { finishBattle as finishRecord } from '@/core/learner-api/battles/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import { getPointsAtEnd } from '@/core/model/progress/scoring';
import { addPointsForLessonSuccess } from '@/core/model/quiz/pointActions';
import type { LessonActive } from '@/core/model/records/progress';
import type { Thunk } from '@/core/store/types';

/** Ends the user's part of a battle, once: opened again, it brings no more points. */
export const finishBattle =
  (lesson: DecoratedLesson | undefined, record: LessonActive | null | undefined): Thunk =>
  (dispatch) => {
    const current = dispatch(getCurrentLessonActive(record));
    // This check has to come before both dispatches, as it is what keeps the points from being
    // added twice.
    if (!current || current.achieved === 100) return;
    dispatch(finishRecord(current));
    // The record was read before it was finished, so the copy sets achieved to 100 to be scored as
    // complete.
    dispatch(addPointsForLessonSuccess(getPointsAtEnd(lesson, { ...current, achieved: 100 })));
  };
