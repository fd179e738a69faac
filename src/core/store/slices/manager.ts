/*
 * Holds what a manager sees of their groups: users, statistics, sessions, certificates, content
 * reports and requests for reactivation. Most requests are described in the requests table, by how
 * their status is set and how their answer is stored, and reduceRequest runs them from there. The
 * switch in manager comes first and takes the actions that need no status, such as local choices
 * and single records. Maps nested inside other records need care on restoring, since later steps
 * call Map methods on them.
 */
import { Map } from 'immutable';
import type { Id } from '@/core/model/records/common';
import type { ManagedUser } from '@/core/model/records/people';
import type { LessonSession } from '@/core/model/records/tracks';
import {
  CHANGE_USER_STATS_FILTERS,
  DEACTIVATE_MANAGED_USER,
  FETCH_MANAGED_GROUP_LESSON_REPORT,
  FETCH_MANAGED_GROUP_LESSONS,
  FETCH_MANAGED_GROUP_TRACK_REPORT,
  FETCH_MANAGED_GROUP_TRACKS,
  FETCH_MANAGED_USER_ASK_FOR_REACTIVATION,
  FETCH_MANAGED_USER_CERTIFICATES,
  FETCH_MANAGED_USER_GROUP_USERS,
  FETCH_MANAGED_USER_GROUPS,
  FETCH_MANAGED_USER_LESSON_STATS,
  FETCH_MANAGED_USER_STATS,
  FETCH_MANAGED_USER_TIME_SPENT_STATS,
  FETCH_MANAGED_USERS_GLOBAL_STATS,
  FETCH_MANAGED_USERS_SESSIONS,
  FETCH_SINGLE_MANAGED_USER,
  FETCH_USER_GROUPS_OF_MANAGED_USER,
  IGNORE_USER_DEACTIVATION_WARNING,
  REMOVE_MANAGED_USER_ASK_FOR_REACTIVATION,
  UPDATE_MANAGED_USER_LOCAL_REGISTRATION_STATUS,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { ManagedGroupContent, ManagerState } from '@/core/store/state/team';
import type { AppAction } from '@/core/store/types';
import { createMapByIdFromArray } from '@/helpers/collectionHelpers';
import { REHYDRATE, restoreSlice } from './restoreSlice';
import { keyById } from './sliceHelpers';

const initialState: ManagerState = {
  userGroups: Map(),
  userGroupsLoadingStatus: null,
  usersByGroup: Map(),
  usersByGroupLoadingStatus: null,
  globalStats: Map(),
  globalStatsLoadingStatus: null,
  userStats: {},
  userStatsLoadingStatus: null,
  userTimeSpentStats: Map(),
  userTimeSpentStatsLoadingStatus: null,
  userTimeSpentFilters: Map(),
  userLessonStats: Map(),
  userLessonStatsLoading: Map(),
  userCertificates: Map(),
  userCertificatesLoading: null,
  userUserGroups: Map(),
  userUserGroupsLoading: Map(),
  managedUsersSessions: Map(),
  managedUsersSessionsLoadingStatus: null,
  deactivateUserLoadingStatus: null,
  ignoreUserDeactivationWarnings: Map(),
  managerContentByGroup: Map(),
  managerContentByGroupStatus: null,
};

type Status = 'loading' | 'loading-success' | 'loading-error';

/** How one of a manager's requests is kept: where its state goes, and where its answer. */
interface ManagedRequest {
  /**
   * Runs at the start, on success and on failure, so originalData must already be on the starting
   * action wherever the status is kept per user.
   */
  readonly setStatus: (
    state: ManagerState,
    status: Status,
    originalData: AppAction['originalData'],
  ) => ManagerState;
  /**
   * Runs only for a successful answer, and leaves the status to setStatus.
   */
  readonly store: (state: ManagerState, action: AppAction) => ManagerState;
}

/**
 * Picks the keys that end in Status, plus the one single-valued field that doesn't. The two other
 * Loading fields are maps by user and go through statusOfUserIn.
 */
type StatusField = Extract<keyof ManagerState, `${string}Status` | 'userCertificatesLoading'>;

const statusIn =
  (field: StatusField): ManagedRequest['setStatus'] =>
  (state, status) => ({ ...state, [field]: status });

/**
 * Keeps one status per user, so loading one user's data does not mark another's as loading. It
 * takes userId straight out of originalData and throws if that is missing.
 */
const statusOfUserIn =
  (field: 'userLessonStatsLoading' | 'userUserGroupsLoading'): ManagedRequest['setStatus'] =>
  (state, status, { userId }) => ({ ...state, [field]: state[field].set(userId, status) });

/**
 * A group not yet held is created with an empty user list and without isWhole. That tells a list
 * gathered user by user from one fetched in full.
 */
const changeUsers = (
  state: ManagerState,
  groupId: Id,
  change: (users: Map<Id, ManagedUser>) => Map<Id, ManagedUser>,
): ManagerState => ({
  ...state,
  usersByGroup: state.usersByGroup.update(groupId, { userList: Map() }, (users) => ({
    ...users,
    userList: change(users.userList),
  })),
});

/**
 * A group without content starts as an empty object, so lessons, tracks and reports can arrive in
 * any order and each keeps what the others stored.
 */
const changeContent = (
  state: ManagerState,
  groupId: Id,
  change: (content: ManagedGroupContent) => ManagedGroupContent,
): ManagerState => ({
  ...state,
  managerContentByGroup: state.managerContentByGroup.update(groupId, {}, change),
});

/**
 * The four content requests share this one status, whichever group they are for.
 */
const contentStatus = statusIn('managerContentByGroupStatus');

/**
 * Keyed by the plain action type, without a suffix. A new request of this kind needs only an entry
 * here, unless manager has a case of its own for the type.
 */
const requests: Readonly<Record<string, ManagedRequest>> = {
  [FETCH_MANAGED_USER_GROUPS]: {
    setStatus: statusIn('userGroupsLoadingStatus'),
    store: (state, { payload }) => ({ ...state, userGroups: keyById(payload) }),
  },
  [FETCH_MANAGED_USER_GROUP_USERS]: {
    setStatus: statusIn('usersByGroupLoadingStatus'),
    // Replaces the group's list altogether, including users that were added singly, and marks it
    // as whole.
    store: (state, { payload, originalData }) => ({
      ...state,
      usersByGroup: state.usersByGroup.set(originalData.userGroupId, {
        userList: createMapByIdFromArray<ManagedUser>(payload, '_userId'),
        isWhole: true,
      }),
    }),
  },
  [FETCH_MANAGED_USERS_GLOBAL_STATS]: {
    setStatus: statusIn('globalStatsLoadingStatus'),
    // Merged, so the figures of groups fetched earlier remain.
    store: (state, { payload }) => ({
      ...state,
      globalStats: state.globalStats.merge(createMapByIdFromArray(payload, '_groupId')),
    }),
  },
  [FETCH_MANAGED_USER_STATS]: {
    setStatus: statusIn('userStatsLoadingStatus'),
    // Only one user's statistics are held at a time, and _userId tells whose. It stands after the
    // payload so that the requested id wins.
    store: (state, { payload, originalData }) => ({
      ...state,
      userStats: { ...payload, _userId: originalData?.userId },
    }),
  },
  [FETCH_MANAGED_USER_TIME_SPENT_STATS]: {
    setStatus: statusIn('userTimeSpentStatsLoadingStatus'),
    // The period is stored with the figures, so a reader can tell which dates they cover.
    store: (state, { payload, originalData: { userId, startDate, endDate } }) => ({
      ...state,
      userTimeSpentStats: state.userTimeSpentStats.set(userId, { ...payload, startDate, endDate }),
    }),
  },
  [FETCH_MANAGED_USERS_SESSIONS]: {
    setStatus: statusIn('managedUsersSessionsLoadingStatus'),
    // Sessions of the last group asked for replace those before; managedUsersSessionsGroupId names
    // that group.
    store: (state, { payload, originalData }) => ({
      ...state,
      managedUsersSessions: keyById(payload),
      managedUsersSessionsGroupId: originalData?.userGroupId,
    }),
  },
  [FETCH_MANAGED_USER_CERTIFICATES]: {
    setStatus: statusIn('userCertificatesLoading'),
    store: (state, { payload, originalData }) => ({
      ...state,
      userCertificates: state.userCertificates.set(originalData.userId, payload),
    }),
  },
  [FETCH_MANAGED_USER_LESSON_STATS]: {
    setStatus: statusOfUserIn('userLessonStatsLoading'),
    // Two levels, user then lesson: a new lesson's figures join those already held for the user.
    store: (state, { payload, originalData: { userId, lessonId } }) => ({
      ...state,
      userLessonStats: state.userLessonStats.update(userId, Map(), (stats) => stats.set(lessonId, payload)),
    }),
  },
  [FETCH_USER_GROUPS_OF_MANAGED_USER]: {
    setStatus: statusOfUserIn('userUserGroupsLoading'),
    store: (state, { payload, originalData }) => ({
      ...state,
      userUserGroups: state.userUserGroups.set(originalData.userId, payload),
    }),
  },
  [FETCH_MANAGED_GROUP_LESSONS]: {
    setStatus: contentStatus,
    // The group comes as groupId in the two list requests but as userGroupId in the two report
    // requests. Both are keys of the same managerContentByGroup.
    store: (state, { payload, originalData }) =>
      changeContent(state, originalData.groupId, (content) => ({ ...content, lessonList: payload })),
  },
  [FETCH_MANAGED_GROUP_TRACKS]: {
    setStatus: contentStatus,
    store: (state, { payload, originalData }) =>
      changeContent(state, originalData.groupId, (content) => ({ ...content, trackList: payload })),
  },
  [FETCH_MANAGED_GROUP_LESSON_REPORT]: {
    setStatus: contentStatus,
    // The inner map is created with the first report, and later ones are added under their
    // lessonId.
    store: (state, { payload, originalData: { userGroupId, lessonId } }) =>
      changeContent(state, userGroupId, (content) => ({
        ...content,
        lessonDetails: (content.lessonDetails ?? Map()).set(lessonId, payload),
      })),
  },
  [FETCH_MANAGED_GROUP_TRACK_REPORT]: {
    setStatus: contentStatus,
    store: (state, { payload, originalData: { userGroupId, trackId } }) =>
      changeContent(state, userGroupId, (content) => ({
        ...content,
        trackDetails: (content.trackDetails ?? Map()).set(trackId, payload),
      })),
  },
  [DEACTIVATE_MANAGED_USER]: {
    setStatus: statusIn('deactivateUserLoadingStatus'),
    // A user can belong to several groups, so the id is deleted from each list held. This waits
    // for the answer: a failed request leaves the user in place.
    store: (state, { originalData }) => ({
      ...state,
      usersByGroup: state.usersByGroup.map((users) => ({
        ...users,
        userList: users.userList.delete(originalData.userId),
      })),
    }),
  },
};

/**
 * Finds the table entry for an action and applies its stage. Undefined means the action is not one
 * of these requests, and manager then keeps its state.
 */
const reduceRequest = (state: ManagerState, action: AppAction): ManagerState | undefined => {
  // Splits only at the underscore before a final RESOLVED or REJECTED: 'A_B_RESOLVED' gives 'A_B'
  // and 'RESOLVED', while 'A_B' stays whole and leaves ending undefined, which stands for the
  // start.
  const [base = '', ending] = action.type.split(/_(?=RESOLVED$|REJECTED$)/);
  const request = requests[base];
  if (!request) return undefined;
  if (ending === 'REJECTED') return request.setStatus(state, 'loading-error', action.originalData);
  if (ending !== 'RESOLVED') return request.setStatus(state, 'loading', action.originalData);
  // The status is set on the state that store returns. Set on the old state, it would lose the
  // answer.
  return request.setStatus(request.store(state, action), 'loading-success', action.originalData);
};

/** The manager's word on a registration, before the service has it. */
const validateRegistration = (
  state: ManagerState,
  { sessionId, userId, status, managerId }: AppAction,
): ManagerState => {
  const session: LessonSession | undefined = state.managedUsersSessions.get(sessionId);
  if (!session) return state;
  // Only the registration of this user is rebuilt; the others keep their identity. A session
  // without registrations keeps undefined.
  const registrations = session.registrations?.map((registration) => {
    if (registration._userId !== userId) return registration;
    // The manager's earlier word is taken out before the new one is appended, so each manager
    // counts once: with m1 and m2 on record, a new word from m2 leaves m1's as it was and replaces
    // m2's.
    const others = (registration.validations?.managers ?? []).filter(
      ({ _managerId }) => _managerId !== managerId,
    );
    const managers = [...others, { _managerId: managerId, status }];
    return { ...registration, validations: { ...registration.validations, managers } };
  });
  return {
    ...state,
    managedUsersSessions: state.managedUsersSessions.set(sessionId, { ...session, registrations }),
  };
};

/**
 * Takes the request's originalData, not the action itself. Without a list for the group the state
 * is unchanged; when the last user goes, the group stays with an empty list.
 */
const withoutReactivation = (state: ManagerState, { userGroupId, userId }: AppAction): ManagerState => {
  const asking = state.managerAskForReactivationGroupUsers;
  const users = asking?.get(userGroupId);
  if (!asking || !users) return state;
  const remaining = users.filter(({ _id }) => _id !== userId);
  return { ...state, managerAskForReactivationGroupUsers: asking.set(userGroupId, remaining) };
};

export const manager = (state = initialState, action: AppAction): ManagerState => {
  switch (action.type) {
    case resolve(FETCH_SINGLE_MANAGED_USER): {
      const { userId, userGroupId } = action.originalData;
      // The answer is laid over what is known of the user, so fields it doesn't name survive.
      return changeUsers(state, userGroupId, (users) =>
        users.set(userId, { ...users.get(userId), ...action.payload }),
      );
    }
    case resolve(FETCH_MANAGED_USER_ASK_FOR_REACTIVATION):
      // The initial state has no such map, so the first answer creates it. A later answer for the
      // same group replaces its list.
      return {
        ...state,
        managerAskForReactivationGroupUsers: (state.managerAskForReactivationGroupUsers ?? Map()).set(
          action.originalData.userGroupId,
          action.payload,
        ),
      };
    case resolve(REMOVE_MANAGED_USER_ASK_FOR_REACTIVATION):
      return withoutReactivation(state, action.originalData);
    case UPDATE_MANAGED_USER_LOCAL_REGISTRATION_STATUS:
      return validateRegistration(state, action);
    case CHANGE_USER_STATS_FILTERS:
      return {
        ...state,
        userTimeSpentFilters: state.userTimeSpentFilters.set(action.userId, action.filters),
      };
    case IGNORE_USER_DEACTIVATION_WARNING:
      return {
        ...state,
        ignoreUserDeactivationWarnings: state.ignoreUserDeactivationWarnings.set(action.userId, true),
      };
    case REHYDRATE: {
      const restored = restoreSlice('manager', initialState, action);
      if (!restored) return state;
      // Nested collections are wrapped in Map again, because later cases call set and delete on
      // them, which plain objects lack. Map() of an existing Map returns it unchanged, and of
      // undefined gives an empty one, so content without reports is fine too.
      return {
        ...restored,
        usersByGroup: restored.usersByGroup.map((users) => ({ ...users, userList: Map(users.userList) })),
        userLessonStats: restored.userLessonStats.map((stats) => Map(stats)),
        managerContentByGroup: restored.managerContentByGroup.map((content) => ({
          ...content,
          lessonDetails: Map(content.lessonDetails),
          trackDetails: Map(content.trackDetails),
        })),
        managerAskForReactivationGroupUsers: Map(restored.managerAskForReactivationGroupUsers),
      };
    }
    default:
      // Request types arrive here with or without a suffix; an action unknown to the table leaves
      // the same state object.
      return reduceRequest(state, action) ?? state;
  }
};
