/*
 * Derives from the store the lessons that pass the session creation rule, and whether there is at
 * least one. The lessons, the user's groups and the two live settings feed one memoised selector:
 * as long as these four results keep their references, callers get the same array back and their
 * components need not render again.
 */
import { createSelector } from 'reselect';
import { isLiveCreationEnabled, isLiveModuleEnabled } from '@/core/context/configuration/memberConfig';
import { isSessionCreationAllowedOnLesson } from '@/core/learner-api/display/lessonDisplay';
import { FILTER_KEYS } from '@/core/learner-api/lists/filterKeys';
import { listOf } from '@/core/model/collections';
import { getCreationLiveLessons } from '@/core/model/lesson/lists';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { selectUserGroups } from '@/core/model/user/groups';
import type { AppState } from '@/core/store/state/AppState';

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
 * Goes through the memoised selector, so asking this beside the list itself does not filter the
 * lessons twice.
 */
export const hasSessionCreationEligibleLessons = (state: AppState): boolean =>
  getSessionCreationEligibleLessons(state).length > 0;
