import { isLoadingMainLessons } from '@/core/model/learner/loading';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { AppState } from '@/core/store/state/AppState';

// On a first visit, and in browsers after each reload, lists are on their way of which nothing is known yet.

const isFetchingAll = ({ appContextNatif }: AppState): boolean => Boolean(appContextNatif['global-loading']);

/** Their request was lost, and is sent again while everything is being fetched. */
const areLessonsRetried = (state: AppState): boolean =>
  state.loadingStatus.lessons === 'loading-error' && isFetchingAll(state);

export const areLessonsAwaited = (state: AppState): boolean =>
  (isLoadingMainLessons(state) || areLessonsRetried(state)) && getAllAvailableLessons(state).isEmpty();

/** They show with their lessons. Their own page asks for them too, but gives up when it is left: nothing comes then. */
export const areSessionsAwaited = (state: AppState): boolean => {
  const { lessonSessions, status } = state.lessonSession;
  return lessonSessions.isEmpty() ? status === 'loading' && isFetchingAll(state) : areLessonsAwaited(state);
};

/** The service said so, in this visit or an earlier one. */
export const isKnownToHaveNoSessions = ({ lessonSession }: AppState): boolean =>
  lessonSession.lessonSessions.isEmpty() && lessonSession.status === 'loading-success';
