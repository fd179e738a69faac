/*
 * Tells from the store whether the home page has sessions to show, which SessionsPlace asks before
 * it gives up its grey rows. The conditions mirror those under which SessionWidgets draws
 * something, so a change there belongs here too.
 */
import { isWidgetLiveSessionActive } from '@/core/context/configuration/homeConfig';
import { isLiveModuleEnabled } from '@/core/context/configuration/memberConfig';
import { getAllLiveAvailableLessons } from '@/core/model/lesson/sources';
import {
  getOngoingLiveSessions,
  getOngoingSessions,
  getUpcomingSessions,
} from '@/core/model/session/sessions';
import type { AppState } from '@/core/store/state/AppState';

export const canShowLiveSessions = (state: AppState): boolean =>
  Boolean(isWidgetLiveSessionActive(state) && isLiveModuleEnabled(state));

/** Whether the home page has anything to say about sessions. */
export const hasHomeSessions = (state: AppState): boolean => {
  // Needed for the lists only; live sessions count without it.
  const lessons = getAllLiveAvailableLessons(state);
  return (
    [getOngoingSessions(state), getUpcomingSessions(state)].some((sessions) =>
      sessions.some(({ _lessonId }) => lessons.has(_lessonId)),
    ) ||
    (canShowLiveSessions(state) && !getOngoingLiveSessions(state).isEmpty())
  );
};
