/*
 * Decides from a single reading of the state whether a capsule can be entered directly, then
 * starts or restarts it, marks it as displayed and navigates to it, in that order.
 */
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import { lessonDisplayed } from '@/core/context/appContextActions';
import { retryLesson, startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { isAdaptiveLesson } from '@/core/model/lesson/getters';
import { hasActivities } from '@/core/model/lesson/lists';
import { getLessonLock } from '@/core/model/lesson/lock';
import { canRetryLesson } from '@/core/model/lesson/progression';
import { getLessonFromId } from '@/core/model/lesson/sources';
import { isAchieved } from '@/core/model/progress/scoring';
import type { Id } from '@/core/model/records/common';
import type { Thunk } from '@/core/store/types';

/** Opens a capsule itself, an achieved one anew. Where that can't be, its start page says why. */
export const tryLesson =
  (lessonId: Id): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    const lesson = getLessonFromId(state, lessonId);
    // An unknown capsule leads nowhere, not even to its start page.
    if (!lesson) return;
    const { lessonActive } = lesson;
    const isDone = isAchieved(lesson, lessonActive);
    // Until the records have loaded, a finished capsule could pass for a new one, so the start
    // page is used.
    const areRecordsKnown = state.lessonsActive.status === 'loading-success';
    const isOpen =
      areRecordsKnown && hasActivities(lesson) && !isAdaptiveLesson(lesson) && !getLessonLock(state, lesson);
    if (!isOpen || (isDone && !canRetryLesson(lesson, lessonActive))) {
      dispatch(goToStartLesson(lessonId));
      return;
    }
    // A capsule that counts as achieved but has no active record cannot be retried from one, and
    // is started instead.
    if (isDone && lessonActive) dispatch(retryLesson(lesson, lessonActive));
    else dispatch(startLesson(state.userProfile, lesson));
    dispatch(lessonDisplayed(lessonId));
    dispatch(goToLesson({ lessonId, soloMode: true }));
  };
