/*
 * Reads from the state the user groups to which the member's figures are confined, one list per
 * statistics scope. getStatsRestrictedUserGroups is the common source: the id selectors map its
 * list to ids, and the hasRestricted selectors ask whether it exists. A missing list stays
 * undefined throughout, so callers can tell it from an empty one.
 */
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import type { BackOfficeState, ManagedGroup } from '../backOfficeState';
import { getStatisticsRight } from './actingAccount';
import type { StatisticsScope } from './authorisationRecords';
import { canViewOwnUsersStats } from './statisticsChecks';

// The groups to which the member's figures are confined, as the service lists them.

export const canViewOnlyOwnGroupUsersStats = (state: BackOfficeState): boolean =>
  canViewOwnUsersStats(getStatisticsRight(state));

export const getStatsRestrictedUserGroups = (
  state: BackOfficeState,
  scope: StatisticsScope,
): readonly ManagedGroup[] | undefined => state.memberUserGroups?.statsRestrictedUserGroups?.[scope];

/**
 * Takes the scope as an argument, for callers that learn it at run time; the selectors made by
 * idsOf have it built in.
 */
export const getStatsRestrictedUserGroupsIds = createSelector(
  [getStatsRestrictedUserGroups],
  (groups): readonly Id[] | undefined => groups?.map(({ _id }) => _id),
);

/**
 * Each call creates a separate selector with its own memory, so reading 'users' does not displace
 * the result remembered for 'tips'.
 */
const idsOf = (scope: StatisticsScope) =>
  createSelector(
    [(state: BackOfficeState) => getStatsRestrictedUserGroups(state, scope)],
    (groups): readonly Id[] | undefined => groups?.map(({ _id }) => _id),
  );

export const getGlobalStatRestrictedGroupsIds = idsOf('global');
export const getCapsulesStatRestrictedGroupsIds = idsOf('capsules');
export const getUserStatRestrictedGroupsIds = idsOf('users');
export const getTrackStatsRestrictedGroupsIds = idsOf('tracks');
export const getTipsStatsRestrictedGroupsIds = idsOf('tips');
export const getCoachingStatsRestrictedGroupsIds = idsOf('skills');

/**
 * Tests for the presence of the list, not its length: an empty list is truthy and counts as
 * restricted.
 */
const isRestricted = (scope: StatisticsScope) => (state: BackOfficeState) =>
  Boolean(getStatsRestrictedUserGroups(state, scope));

export const hasRestrictedGlobalStatsGroups = isRestricted('global');
export const hasRestrictedCapsulesStatsGroups = isRestricted('capsules');
export const hasRestrictedTrackStatsGroups = isRestricted('tracks');
