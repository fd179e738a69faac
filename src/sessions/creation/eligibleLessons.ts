/*
 * Picks from the live lessons of one filter those on which a session may be created, given the
 * user's groups and two configuration flags. Reselect keeps the last result, so callers get the
 * same array back until one of the four inputs changes. The flags are turned into plain booleans,
 * so an unset one counts as off.
 */
import { createSelector } from 'reselect';
import { isLiveCreationEnabled, isLiveModuleEnabled } from '@/config/memberConfig';
import { isSessionCreationAllowedOnLesson } from '@/learner-api/display/lessonDisplay';
import { FILTER_KEYS } from '@/learner-api/lists/filterKeys';
import { listOf } from '@/model/collections';
import { getCreationLiveLessons } from '@/model/lesson/lists';
import type { DecoratedLesson } from '@/model/lesson/types';
import { selectUserGroups } from '@/model/user/groups';
import type { AppState } from '@/store/state/AppState';

/** The lessons on which the user may hold a session. */
export const getSessionCreationEligibleLessons: (state: AppState) => readonly DecoratedLesson[] =
  createSelector(
    [
      (state: AppState) => getCreationLiveLessons(state, FILTER_KEYS.LIVE_SESSION_CREATION),
      selectUserGroups,
      isLiveModuleEnabled,
      isLiveCreationEnabled,
    ],
    (lessons, userGroups, isModuleEnabled, isCreationEnabled) =>
      listOf(lessons).filter((lesson) =>
        isSessionCreationAllowedOnLesson({
          lesson,
          userGroups,
          liveModuleEnabled: Boolean(isModuleEnabled),
          liveCreationEnabled: Boolean(isCreationEnabled),
        }),
      ),
  );

/**
 * Asks through the same memoised selector, so it filters nothing anew while the inputs stay the
 * same.
 */
export const hasSessionCreationEligibleLessons = (state: AppState): boolean =>
  getSessionCreationEligibleLessons(state).length > 0;
