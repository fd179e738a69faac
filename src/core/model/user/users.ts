/*
 * Reads the signed-in user's profile from the store, along with what follows from it: account
 * merges, roles and settings per organisation, time spent, and the right to post. Nearly
 * everything goes through getProfile, whose result is read without a check, so userProfile must be
 * an object even when nobody is signed in. Questions about one organisation go through
 * getOwnerUserDataForMember, which finds the entry by _ownerId and may find none.
 */
import { createSelector } from 'reselect';
import { getDesign } from '@/core/context/design/designSelectors';
import type { AppState } from '@/core/store/state/AppState';
import dayjs from '@/i18n/dates';
import type { Id, Ms } from '../records/common';
import type { UserRecord } from '../records/people';
import { selectUserGroups } from './groups';
import { getOwnShortName } from './names';

// The signed-in user

const getProfile = ({ userProfile }: AppState) => userProfile;

export const getUserId = (state: AppState): Id | undefined => getProfile(state)._id;
export const isUserLogged = (state: AppState): boolean => Boolean(getProfile(state).token);
export const isUserAccountSecured = (state: AppState): boolean => Boolean(getProfile(state).isAccountSecured);

export const getDuplicatesAccounts = (state: AppState) => getProfile(state).duplicates;
export const checkIfHasDuplicateAccounts = (state: AppState): boolean =>
  Boolean(getDuplicatesAccounts(state)?.length);
export const getFirstDuplicateAccountUserId = (state: AppState): Id | null =>
  getDuplicatesAccounts(state)?.[0]?._id ?? null;

/**
 * Gives null when there is no current organisation or no list of merges, and undefined when the
 * list has no entry for that organisation. The selectors below treat both alike.
 */
export const getAccountMergeData = (state: AppState) => {
  const ownerId = state.appContextNatif._ownerMemberId;
  const merges = getProfile(state).accountsMerge;
  return ownerId && merges ? merges.find(({ _ownerId }) => _ownerId === ownerId) : null;
};
export const isInValidMergeProcess = (state: AppState): boolean => {
  const merge = getAccountMergeData(state);
  return merge?.status === 'pending' && Boolean(merge.needMerge);
};
/**
 * Unlike isInValidMergeProcess, this doesn't look at needMerge: a pending merge with needMerge
 * false still counts until it is seen.
 */
export const isAccountMergePendingAndNotSeen = (state: AppState): boolean => {
  const merge = getAccountMergeData(state);
  return merge?.status === 'pending' && !merge.seen;
};
/**
 * A merge that wasn't found gives null, whether getAccountMergeData said null or undefined;
 * undefined can then only come from the merge itself.
 */
export const getAccountMergeTokenId = (state: AppState): string | null | undefined => {
  const merge = getAccountMergeData(state);
  return merge ? merge._tokenId : null;
};

/**
 * The name is worked out again only when the profile object is replaced, so a profile must not be
 * changed in place.
 */
export const getDisplayName: (state: AppState) => string = createSelector([getProfile], getOwnShortName);

export const selectProfilePicture = (user: Partial<UserRecord> | undefined) => user?.fields?.thumbnail_url;

// What an organisation knows of the user

export const getOwnerUserDataForMember = (state: AppState, ownerMemberId: Id | null | undefined) =>
  getProfile(state).dataForMember?.find(({ _ownerId }) => _ownerId === ownerMemberId);

type OwnerData = NonNullable<ReturnType<typeof getOwnerUserDataForMember>>;

/**
 * One shared array, so that a user without feed data gets the same reference at each call. A
 * literal in the selector would look like a change to whoever compares by identity.
 */
const NO_FEED_DATA: NonNullable<OwnerData['feedData']> = [];

export const getUserDataForMemberFeedData = (state: AppState, ownerMemberId: Id | null | undefined) =>
  getOwnerUserDataForMember(state, ownerMemberId)?.feedData ?? NO_FEED_DATA;
export const isUserInPendingStatus = (state: AppState, ownerMemberId: Id | null | undefined): boolean =>
  Boolean(getOwnerUserDataForMember(state, ownerMemberId)?.isPending);
export const hasUserSelectedAnOnboardingGroup = (
  state: AppState,
  ownerMemberId: Id | null | undefined,
): boolean => Boolean(getOwnerUserDataForMember(state, ownerMemberId)?.onboardingSelectedGroupId);
/**
 * Null means that the profile has no dataForMember yet; undefined means that it has, but names no
 * main role for this organisation.
 */
export const getUserMainFeedRole = (state: AppState, ownerMemberId: Id | null | undefined) =>
  getProfile(state).dataForMember ? getOwnerUserDataForMember(state, ownerMemberId)?.roles?.main?.type : null;
export const getUserCommunityRoleByGroupId = (
  state: AppState,
  groupId: Id | undefined,
  ownerMemberId: Id | null | undefined,
) =>
  groupId && ownerMemberId
    ? getOwnerUserDataForMember(state, ownerMemberId)?.roles?.communities?.find(
        ({ _userGroupId }) => _userGroupId === groupId,
      )?.type
    : undefined;

// Time spent

export const getProfileUserTimeSpentStats = (state: AppState) => getProfile(state).timeSpentStats;
export const getProfileUserTimeSpentFilters = (state: AppState) => getProfile(state).timeSpentFilters;

const DAYS_SHOWN_AT_FIRST = 7;
/**
 * Null for a missing or empty date lets the callers fall back with ??, which keeps a time of 0
 * where || would replace it.
 */
const toTime = (date: string | undefined): Ms | null => (date ? new Date(date).getTime() : null);

/**
 * Without a chosen start this counts from the present moment, so two calls may differ by
 * milliseconds. At noon on the 10th it gives noon on the 3rd.
 */
export const getProfileUserTimeSpentStartTimeFilter = (state: AppState): Ms =>
  toTime(getProfileUserTimeSpentFilters(state)?.startDate) ??
  dayjs().subtract(DAYS_SHOWN_AT_FIRST, 'day').valueOf();
export const getProfileUserTimeSpentEndTimeFilter = (state: AppState): Ms =>
  toTime(getProfileUserTimeSpentFilters(state)?.endDate) ?? Date.now();
/**
 * The period that the loaded statistics cover, not the one chosen in the filters; here a missing
 * date stays null and no default steps in.
 */
export const getProfileUserTimeSpentStartTime = (state: AppState): Ms | null =>
  toTime(getProfileUserTimeSpentStats(state)?.startDate);
export const getProfileUserTimeSpentEndTime = (state: AppState): Ms | null =>
  toTime(getProfileUserTimeSpentStats(state)?.endDate);

/**
 * Everybody may post unless the design restricts it. Once it does, one authorised group that the
 * user belongs to is enough, and a missing or empty list lets nobody post.
 */
export const canUserPostInCommunity = (
  state: AppState,
  community: { readonly fluxCommunityConfig?: { readonly tipsPublicationAuthorizedGroups?: readonly Id[] } },
): boolean =>
  !getDesign(state).tipsOnlyAllowedInCommunities ||
  Boolean(
    community.fluxCommunityConfig?.tipsPublicationAuthorizedGroups?.some((id) =>
      selectUserGroups(state)?.has(id),
    ),
  );
