/*
 * Reads the manager's part of the store for the team screens: groups, their learners, content
 * reports, one learner's statistics, and session registrations. Most lookups go by a group's or a
 * learner's id and accept that nothing is stored under it. Some then answer with a shared empty
 * value and others with undefined, which lets a caller tell missing data from empty data. Only the
 * sorted group list and the session registrations build new objects, and both are memoized.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import type { UserGroup } from '@/core/model/records/organisation';
import type { ManagedUser } from '@/core/model/records/people';
import type { LearnerTrack } from '@/core/model/records/team';
import type { LessonSession } from '@/core/model/records/tracks';
import { getManagedGroups } from '@/core/model/user/managedGroups';
import { sortIterableByAlphabeticalOrder } from '@/core/model/user/sorts';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { getLearnerId } from './learnerId';

// What is known of a manager's groups and their learners.

export type UsersById = Map<Id, ManagedUser>;

/**
 * One shared instance for every miss. A new empty Map on each call would look like a change to
 * useAppSelector and cause needless renders.
 */
const NO_USERS: UsersById = Map();
/**
 * Serves as the empty list of any element type, again with a stable identity.
 */
const NOTHING: readonly never[] = [];

// Groups

export const getManagedGroupById = (state: AppState, groupId: Id | undefined): UserGroup | undefined =>
  groupId ? getManagedGroups(state)?.get(groupId) : undefined;

/** As a manager reads them. */
export const getManagedGroupList: (state: AppState) => readonly UserGroup[] = createSelector(
  [getManagedGroups],
  (groups) => sortIterableByAlphabeticalOrder<UserGroup>(groups, 'title'),
);

/**
 * Gives an empty Map both for an unknown group and for one without learners. areManagedUsersKnown
 * tells the two apart.
 */
export const getManagedUsersByGroupId = (state: AppState, groupId: Id | undefined): UsersById =>
  (groupId && state.manager.usersByGroup.get(groupId)?.userList) || NO_USERS;
export const getNbrOfUsersInManagedGroup = (state: AppState, groupId: Id | undefined): number =>
  getManagedUsersByGroupId(state, groupId).size;
/** Before the first answer an empty group looks like any other. */
export const areManagedUsersKnown = (state: AppState, groupId: Id | undefined): boolean =>
  Boolean(groupId && state.manager.usersByGroup.get(groupId)?.isWhole);

/**
 * Undefined when no group is chosen or nothing is stored for it.
 */
export const getGlobalStatsForGroup = (state: AppState, groupId: Id | undefined) =>
  groupId ? state.manager.globalStats.get(groupId)?.groupStats : undefined;

export const getManagerAskForReactivationGroupUsers = (state: AppState, groupId: Id | undefined) =>
  (groupId && state.manager.managerAskForReactivationGroupUsers?.get(groupId)) || NOTHING;

/**
 * The common way to a group's lessons, tracks and their reports. Those selectors only add the last
 * step, so a group without stored content gives undefined in each of them.
 */
const getContent = (state: AppState, groupId: Id | undefined) =>
  groupId ? state.manager.managerContentByGroup.get(groupId) : undefined;

export const getManagerLessonsContentFromGroupId = (state: AppState, groupId: Id | undefined) =>
  getContent(state, groupId)?.lessonList;
export const getManagerTracksByGroup = (state: AppState, groupId: Id | undefined) =>
  getContent(state, groupId)?.trackList;
export const getManagerLessonReport = (state: AppState, groupId: Id, lessonId: Id) =>
  getContent(state, groupId)?.lessonDetails?.get(lessonId);
export const getManagerTrackReport = (state: AppState, groupId: Id, trackId: Id) =>
  getContent(state, groupId)?.trackDetails?.get(trackId);
/**
 * A single status serves all groups, so it does not tell which group is loading.
 */
export const isManagerContentByGroupLoading = ({ manager }: AppState): boolean =>
  manager.managerContentByGroupStatus === 'loading';

// Learners

export const getManagedUser = (state: AppState, groupId: Id, userId: Id): ManagedUser | undefined =>
  getManagedUsersByGroupId(state, groupId).get(userId);
export const getManagedUserCertificates = ({ manager }: AppState, userId: Id) =>
  manager.userCertificates.get(userId) ?? NOTHING;
export const getUserGroupsOfManagedUser = ({ manager }: AppState, userId: Id) =>
  manager.userUserGroups.get(userId) ?? NOTHING;
/**
 * Kept per learner, so one learner's request does not mark another as loading.
 */
export const isLoadingUserGroupsOfManagedUser = ({ manager }: AppState, userId: Id): boolean =>
  manager.userUserGroupsLoading.get(userId) === 'loading';
/**
 * Stored by learner first and by lesson second; a miss at either level gives undefined.
 */
export const getManagedUserLessonStats = ({ manager }: AppState, userId: Id, lessonId: Id) =>
  manager.userLessonStats.get(userId)?.get(lessonId);
export const isLoadingUserLessonStats = ({ manager }: AppState, userId: Id): boolean =>
  manager.userLessonStatsLoading.get(userId) === 'loading';
export const isUserDeactivationWarningIgnored = ({ manager }: AppState, userId: Id): boolean =>
  manager.ignoreUserDeactivationWarnings.has(userId);
export const isDeactivatingUser = ({ manager }: AppState): boolean =>
  manager.deactivateUserLoadingStatus === 'loading';

// One record is kept for all learners: that of another one is none.
const getStats = ({ manager: { userStats } }: AppState, userId: Id) =>
  userStats._userId === userId ? userStats : undefined;
export const getUserGlobalStats = (state: AppState, userId: Id) => getStats(state, userId)?.globalStats;
/**
 * Undefined also while the record in the store belongs to another learner, so a screen never shows
 * somebody else's tracks after a change of learner.
 */
export const getUserTrackStats = (state: AppState, userId: Id): readonly LearnerTrack[] | undefined =>
  getStats(state, userId)?.stats;

// Registrations for sessions

export type ManagedRegistration = NonNullable<LessonSession['registrations']>[number];

/** Sessions in which somebody takes part whom the manager answers for. */
export const getManagedUsersSessionsRegistrations: (
  state: AppState,
  groupId: Id | undefined,
  managerId: Id | undefined,
) => readonly LessonSession[] = (() => {
  // Created once and shared by all callers. It takes the three inputs and not the whole state, so
  // changes elsewhere in the store have no bearing on its result.
  const select = memo((sessions: Map<Id, LessonSession>, users: UsersById, managerId: Id | undefined) =>
    [...sessions.values()].flatMap((session) => {
      // The manager's own registration is dropped. Each other one gets a user, first from the
      // group's learners and then from the session's own data; it stays undefined if neither knows
      // the person.
      const registrations = (session.registrations ?? [])
        .filter(({ _userId }) => _userId !== managerId)
        .map((registration) => ({
          ...registration,
          // Others than the group's learners are known by what the session tells of them.
          user:
            users.get(registration._userId) ??
            session.registrationData?.find((person) => getLearnerId(person) === registration._userId),
        }));
      // An empty array makes flatMap leave the session out. One with only the manager registered
      // disappears, while one with the manager and a learner stays with the learner alone.
      return registrations.length ? [{ ...session, registrations }] : [];
    }),
  );
  // The store holds the sessions of one group at a time. For any other group the answer is the
  // shared empty list, not the sessions of the group before.
  return (state, groupId, managerId) =>
    state.manager.managedUsersSessionsGroupId === groupId
      ? select(state.manager.managedUsersSessions, getManagedUsersByGroupId(state, groupId), managerId)
      : NOTHING;
})();
