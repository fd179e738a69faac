import { areLessonsAwaited } from '@/core/model/learner/loading';
import type { AppState } from '@/core/store/state/AppState';

const isFetchingAll = ({ appContextNatif }: AppState): boolean => Boolean(appContextNatif['global-loading']);

/** They show with their lessons. Their own page asks for them too, but gives up when it is left: nothing comes then. */
export const areSessionsAwaited = (state: AppState): boolean => {
  const { lessonSessions, status } = state.lessonSession;
  return lessonSessions.isEmpty() ? status === 'loading' && isFetchingAll(state) : areLessonsAwaited(state);
};

/** The service said so, in this visit or an earlier one. Where there are many sessions, none of them is the user's. */
export const isKnownToHaveNoSessions = ({ lessonSession }: AppState): boolean =>
  lessonSession.lessonSessions.isEmpty() &&
  (lessonSession.status === 'loading-success' || Boolean(lessonSession.brief));
