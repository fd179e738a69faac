/*
 * Selects the user's groups from the store and reads single values out of a group. getUserGroups
 * is the common source and puts one shared empty map in place of groups that are missing. The
 * filtered selections are memoised on that map, so they return the same object until the groups
 * change.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import type { UserGroup } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { sortByText } from '@/i18n/comparators';
import { cleanText } from '@/i18n/searchHelpers';
import { getSocialLearningConfig } from './memberConfig';

export type GroupsById = Map<Id, UserGroup>;

/**
 * One instance for all calls: a fresh map each time would count as new input and make the
 * selectors below filter again.
 */
const NO_GROUPS: GroupsById = Map();
const NO_GROUP: Partial<UserGroup> = {};
// Selectors give the same empty list each time, so that nothing is drawn anew for it.
const NOTHING: readonly never[] = [];

export const getUserGroups = (state: AppState): GroupsById => state.userGroups.userGroups ?? NO_GROUPS;

/**
 * Each call makes a selector with a cache of its own, so call it once at module level and not
 * while reading the state.
 */
const selectGroups = (isKept: (group: UserGroup) => boolean): ((state: AppState) => GroupsById) =>
  createSelector([getUserGroups], (groups) => groups.filter(isKept));

export const getAllUserGroupsExceptDemo = selectGroups(({ demo }) => !demo);
export const getDemoUserGroups = selectGroups(({ demo }) => Boolean(demo));
/** The groups with a feed of their own. */
export const getFluxUserGroups = selectGroups(({ fluxCommunity }) => Boolean(fluxCommunity));
export const hasFeedCommunities = (state: AppState): boolean => !getFluxUserGroups(state).isEmpty();

/**
 * An unknown id gives an empty object and not undefined, so fields can be read without a check.
 */
export const getGroupById = (state: AppState, groupId: Id): Partial<UserGroup> =>
  getUserGroups(state).get(groupId) ?? NO_GROUP;

export const getCommunityPinnedItems = (state: AppState, groupId: Id) =>
  getUserGroups(state).get(groupId)?.fluxCommunityConfig?.pinnedItems ?? NOTHING;
export const getCommunityPinnedItemId = (state: AppState, groupId: Id): string | undefined =>
  getCommunityPinnedItems(state, groupId)[0]?.timelineActionCommonId;

/**
 * Depends on the mode alone, not on the whole configuration. Under COMMON_PRIMARY_GROUPS only
 * primary groups stay; a group with 'none' is left out in any mode.
 */
export const getUserGroupsWithRankingMode: (state: AppState) => GroupsById = createSelector(
  [getUserGroups, (state: AppState) => getSocialLearningConfig(state).rankingConfig?.mode],
  (groups, mode) =>
    groups.filter(
      ({ isPrimaryGroup, rankingMode }) =>
        (mode !== 'COMMON_PRIMARY_GROUPS' || isPrimaryGroup) && rankingMode !== 'none',
    ),
);

export const selectUserGroupsAutoRegister = (state: AppState): readonly UserGroup[] =>
  state.userGroups.userGroupsAutoRegister ?? NOTHING;

/** By name: the store keeps them in no order. */
export const filterGroupsByNameSearch = memo(
  (groups: GroupsById | undefined, searchText: string | undefined): readonly UserGroup[] => {
    // An empty search is contained in every title and so returns all groups, sorted.
    const wanted = cleanText(searchText).toLowerCase();
    const found = [...(groups ?? NO_GROUPS).values()].filter(({ title }) =>
      cleanText(title).toLowerCase().includes(wanted),
    );
    return sortByText(found, ({ title }) => title);
  },
);

export const getUserCreationConfigFields = (group: UserGroup | undefined) =>
  group?.userCreationConfig?.fields ?? NOTHING;
export const getMaxNbrOfUsersInGroup = (group: UserGroup | undefined): number =>
  group?.userCreationConfig?.maxNumberUsers ?? 0;
/**
 * A count of 0 also falls through to the cached ids, and to 0 without them.
 */
export const getNbrOfUserInGroup = (group: UserGroup | undefined): number =>
  group?.nbActiveUser || (group?.cached?.userIds?.length ?? 0);
