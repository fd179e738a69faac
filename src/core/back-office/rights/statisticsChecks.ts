/*
 * Decides whose figures somebody may see, from the statistics part of an authorisation. The
 * yes-or-no checks are built with grant; those made by reaches fix a scope and the values they
 * accept, while the track checks treat the tracks scope by itself. The getters at the end return
 * the stored value or id lists, with a fallback where nothing is stored.
 */
import type { Id } from '@/core/model/records/common';
import type { StatisticsReach, StatisticsRights, StatisticsScope } from './authorisationRecords';
import { grant, holds } from './grants';

// Whose figures somebody may see.

type Rights = StatisticsRights | null | undefined;

/**
 * Fixes the type arguments of grant for checks that take the rights and nothing else.
 */
const may = grant<StatisticsRights, readonly []>;
/**
 * Values are matched exactly and have no ranking: 'all' does not include 'own'. With users set to
 * 'all', canViewUsersStats passes and canViewOwnUsersStats does not.
 */
const reaches = (scope: StatisticsScope, ...accepted: readonly StatisticsReach[]) =>
  may((rights) => accepted.some((reach) => rights[scope] === reach));

export const canViewGlobalStats = reaches('global', 'all', 'restricted', 'own');
export const canViewCapsuleStats = reaches('capsules', 'all', 'restricted');
export const canViewOwnCapsuleStats = reaches('capsules', 'own');
export const hasCapsulesStatsAccess = reaches('capsules', 'all', 'restricted', 'own');
export const canViewTipsStats = reaches('tips', 'all', 'restricted');
export const canViewOwnTipsStats = reaches('tips', 'own');
export const hasTipsStatsAccess = reaches('tips', 'all', 'restricted', 'own');
export const canViewCoachingStats = reaches('skills', 'all', 'restricted');
export const canViewOwnCoachingStats = reaches('skills', 'own');
export const hasCoachingStatsAccess = reaches('skills', 'all', 'restricted', 'own');
export const canViewUsersStats = reaches('users', 'all', 'restricted');
export const canViewOwnUsersStats = reaches('users', 'own');
export const hasUsersStatsAccess = reaches('users', 'all', 'restricted', 'own');
export const canViewRestrictedUsersStats = reaches('users', 'restricted');

/**
 * Tracks have values of their own, such as 'restricted_tracks', so this asks for anything but
 * 'none' instead of listing what is accepted.
 */
export const hasTracksStatsAccess = may(({ tracks }) => tracks !== 'none');

/**
 * The two restricted values require the track to be in the list; with other values, apart from
 * 'none', the list is not consulted.
 */
export const hasTrackStatsAccess = grant<StatisticsRights, readonly [trackId: Id | undefined]>(
  ({ tracks, tracksRestrictedTracks }, trackId) => {
    if (tracks === 'none') return false;
    const isRestricted = tracks === 'restricted_tracks' || tracks === 'restricted_tracks_groups';
    return !isRestricted || holds(tracksRestrictedTracks, trackId);
  },
);

export const checkStatRightValue = grant<
  StatisticsRights,
  readonly [scope: StatisticsScope, value: StatisticsReach]
>((rights, scope, value) => rights[scope] && rights[scope] === value);

/**
 * Rights that are disabled or missing read as 'none', whatever the scope holds.
 */
export const getstatisticsRightsValue = (rights: Rights, scope: StatisticsScope): StatisticsReach =>
  (rights?.enabled && rights[scope]) || 'none';

/**
 * One shared list, so repeated calls without ids return the same reference.
 */
const NO_IDS: readonly Id[] = [];

/**
 * The key is put together from the scope: 'users' reads usersRestrictedGroups. Unlike
 * getstatisticsRightsValue, this does not look at enabled.
 */
export const getStatRestrictedGroupsIds = (rights: Rights, scope: StatisticsScope): readonly Id[] =>
  rights?.[`${scope}RestrictedGroups`] ?? NO_IDS;
export const getStatTracksRestrictedTracksIds = (rights: Rights): readonly Id[] =>
  rights?.tracksRestrictedTracks ?? NO_IDS;
