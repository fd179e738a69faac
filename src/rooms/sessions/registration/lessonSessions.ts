import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectAllSessionActiveLessons } from '@/core/model/progress/ownRecords';
import type { Id } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';
import { sortedSessions } from '@/core/model/session/codes';
import {
  getNextAvailableSessionForUser,
  sessionsByCapsule,
  sessionsNotAchievedByCapsule,
} from '@/core/model/session/sessions';
import type { AppState } from '@/core/store/state/AppState';

export const selectLessonSessions = (state: AppState, lessonId: Id): readonly LessonSession[] =>
  sortedSessions(sessionsByCapsule(state, lessonId));

/** The one that the start page speaks of: the user takes part in it. What is over comes after what is to come. */
export const selectOwnNextSession = (state: AppState, lesson: DecoratedLesson): LessonSession | undefined => {
  const records = selectAllSessionActiveLessons(state);
  const find = (sessions: readonly LessonSession[]) =>
    getNextAvailableSessionForUser(state.userProfile, sessions, lesson, records);
  return (
    find(sessionsNotAchievedByCapsule(state, lesson._id)) ?? find(selectLessonSessions(state, lesson._id))
  );
};
