/*
 * Builds the requests that list, create, change and fill user groups, and those that show or
 * dismiss reactivation requests. A URL builder stands apart from the function that pairs it with
 * an action type through requestAction, so an address can be had without dispatching anything.
 * Some fetches also have a refresh thunk, which runs them through a throttle created once at
 * module level. Group paths start from owned-user-groups, user-groups or users, and the verb does
 * not tell which, so check the builder before adding a call.
 */
import type { Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  CREATE_USER_GROUP,
  FETCH_STATS_RESTRICTED_USER_GROUPS,
  FETCH_USER_GROUP,
  FETCH_USER_GROUPS,
  FETCH_USER_GROUPS_BY_USER,
  FETCH_USER_GROUPS_BY_USER_EMAIL_OR_LOGIN,
  IMPORT_GOOGLE_GROUPS,
  UPDATE_USER_GROUP,
} from '@/core/store/actions/generalActionTypes';
import {
  ADD_USER_GROUP_USERS,
  ADD_USER_GROUPS_USERS,
  BATCH_REMOVE_USER_FROM_GROUP,
  FETCH_USER_GROUPS_DISABLED_USERS,
  FETCH_USER_GROUPS_EMAILS_AND_LOGINS,
  REMOVE_USER_FROM_GROUP,
} from '@/core/store/actions/memberActionTypes';
import {
  FETCH_MANAGED_USER_ASK_FOR_REACTIVATION_FOR_ADMIN,
  REMOVE_USER_ASK_FOR_REACTIVATION_FOR_ADMIN,
} from '@/core/store/actions/superAdminActionTypes';
import { FSARefreshCreator, RefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import type { Thunk } from '@/core/store/types';
import type { ManagedGroup } from '../backOfficeState';
import { memberUrl } from './memberUrl';

// The organisation's groups of users, and who is in them.

const OWNED = 'owned-user-groups';
const GROUPS = 'user-groups';
const REACTIVATIONS = ['users', 'reactivation-requests'] as const;

type Refresh = Thunk<Observable<unknown>>;
type GroupDraft = Partial<ManagedGroup>;

/**
 * Limit and page are path segments, in that order: getUserGroups(300, 1) ends in
 * owned-user-groups/300/1. The status is fixed to online, and a null or empty since becomes
 * undefined.
 */
export const getUserGroups = (limit: number, page: number, since?: string | null): UrlBuilder =>
  memberUrl('GET', [OWNED, limit, page], { query: { status: 'online', since: since || undefined } });
export const fetchUserGroups = () => requestAction(getUserGroups(300, 1), FETCH_USER_GROUPS);
/**
 * Kept outside the thunk so that all callers of refreshUserGroups share one throttle.
 */
const groupRefresh = RefreshCreator({ timeInSeconds: 180 });
export const refreshUserGroups = (): Refresh => (dispatch) =>
  groupRefresh({ func: () => dispatch(fetchUserGroups()) });

export const getUserGroup = (groupId: Id): UrlBuilder => memberUrl('GET', [GROUPS, groupId]);
export const fetchUserGroup = (groupId: Id) => requestAction(getUserGroup(groupId), FETCH_USER_GROUP);

export const getStatsRestrictedUserGroupUrl = (): UrlBuilder =>
  memberUrl('GET', [GROUPS, 'stats-restricted']);
export const fetchStatsRestrictedUserGroups = () =>
  requestAction(getStatsRestrictedUserGroupUrl(), FETCH_STATS_RESTRICTED_USER_GROUPS);
const restrictedRefresh = RefreshCreator({ timeInSeconds: 300 });
export const refreshStatsRestrictedUserGroups = (): Refresh => (dispatch) =>
  restrictedRefresh({ func: () => dispatch(fetchStatsRestrictedUserGroups()) });

// The groups of one person

export const getUserGroupsByUserIdUrl = (userId: Id): UrlBuilder =>
  memberUrl('GET', ['users', userId, GROUPS]);
/**
 * The user's id goes beside the action type as { _id }, the same shape that
 * refreshUserGroupsByUserId uses for its cache key.
 */
export const fetchUserGroupsByUserId = (userId: Id) =>
  requestAction(getUserGroupsByUserIdUrl(userId), FETCH_USER_GROUPS_BY_USER, { _id: userId });
const groupsOfUserRefresh = FSARefreshCreator({ timeInSeconds: 180 });
/**
 * This kind of throttle is used differently from the one for the group list: it is told the action
 * type, and what it returns must itself be dispatched. The key carries the user's id, so that a
 * recent fetch for one person does not stand in for another's.
 */
export const refreshUserGroupsByUserId =
  (userId: Id): Refresh =>
  (dispatch) =>
    dispatch(
      groupsOfUserRefresh({
        func: () => dispatch(fetchUserGroupsByUserId(userId)),
        cacheKey: { _id: userId },
        actionType: FETCH_USER_GROUPS_BY_USER,
      }),
    );

interface GroupSearch {
  readonly email?: string;
  readonly login?: string;
}

/**
 * The e-mail address goes first, so with both given the login is left out of the path. An empty
 * address is passed over too: { email: '', login: 'user1' } searches for user1.
 */
export const getUserGroupsByUserEmailOrLoginUrl = ({ email, login }: GroupSearch): UrlBuilder =>
  memberUrl('GET', ['users', GROUPS, 'search-by-email-or-login', email || login || '']);
export const fetchUserGroupsByUserEmailOrLogin = (search: GroupSearch) =>
  requestAction(getUserGroupsByUserEmailOrLoginUrl(search), FETCH_USER_GROUPS_BY_USER_EMAIL_OR_LOGIN, search);

export const fetchUserGroupsEmailAndLoginRequest = (): UrlBuilder =>
  memberUrl('GET', [GROUPS, 'users', 'logins-emails']);
export const fetchUserGroupsEmailsAndLogins = () =>
  requestAction(fetchUserGroupsEmailAndLoginRequest(), FETCH_USER_GROUPS_EMAILS_AND_LOGINS);
const identifiersRefresh = FSARefreshCreator({ timeInSeconds: 180 });
/**
 * There is no cache key because the request takes no parameters, so there are no variants to tell
 * apart.
 */
export const refreshUserGroupsEmailsAndLogins = (): Refresh => (dispatch) =>
  dispatch(
    identifiersRefresh({
      func: () => dispatch(fetchUserGroupsEmailsAndLogins()),
      actionType: FETCH_USER_GROUPS_EMAILS_AND_LOGINS,
    }),
  );

/**
 * An empty list becomes undefined, so it makes the same request as no list at all.
 */
export const fetchUserGroupsDisabledUsersUrl = (userGroupIds?: readonly Id[]): UrlBuilder =>
  memberUrl('GET', [GROUPS, 'disabled-users'], {
    query: { userGroupIds: userGroupIds?.length ? userGroupIds : undefined },
  });
export const fetchUserGroupsDisabledUsers = () =>
  requestAction(fetchUserGroupsDisabledUsersUrl(), FETCH_USER_GROUPS_DISABLED_USERS);

// Making and changing groups

export const createGroupUrl = (group: GroupDraft): UrlBuilder =>
  memberUrl('POST', [OWNED, ''], { body: group });
export const createGroup = (group: GroupDraft) => requestAction(createGroupUrl(group), CREATE_USER_GROUP);

/**
 * The identifier is optional in a draft, hence the fallback in the path. updateGroup comes here
 * just for a group that has one and sends the others to createGroup.
 */
export const updateGroupUrl = (group: GroupDraft): UrlBuilder =>
  memberUrl('PUT', [OWNED, group._id ?? ''], { body: group });
/** A group without an identifier is new. */
export const updateGroup = (group: GroupDraft): RequestThunk<unknown> =>
  group._id ? requestAction(updateGroupUrl(group), UPDATE_USER_GROUP) : createGroup(group);

/**
 * The caller has nothing to choose, so the body is an empty object.
 */
export const importGoogleGroupsUrl = (): UrlBuilder =>
  memberUrl('POST', [OWNED, 'import', 'google'], { body: {} });
export const importGoogleGroups = () => requestAction(importGoogleGroupsUrl(), IMPORT_GOOGLE_GROUPS);

interface Identified {
  readonly _id: Id;
}

/**
 * Removes one user by id, with both ids in the path. For several people at once,
 * batchRemoveUsersFromGroupUrl takes logins or e-mail addresses instead.
 */
export const removeUserFromGroupUrl = (groupId: Id, userId: Id): UrlBuilder =>
  memberUrl('DELETE', [GROUPS, groupId, 'users', userId, 'remove']);
export const removeUserFromGroup = (group: Identified, userId: Id) =>
  requestAction(removeUserFromGroupUrl(group._id, userId), REMOVE_USER_FROM_GROUP, { group, userId });

interface Removal {
  readonly group: Identified;
  /** Logins or e-mail addresses. */
  readonly identifiers: readonly string[];
}

/**
 * This DELETE carries a body, since the list of identifiers has no place in the path.
 */
export const batchRemoveUsersFromGroupUrl = ({ group, identifiers }: Removal): UrlBuilder =>
  memberUrl('DELETE', [GROUPS, group._id, 'users', 'remove'], { body: { identifiers } });
export const batchRemoveUserFromGroup = (removal: Removal) =>
  requestAction(batchRemoveUsersFromGroupUrl(removal), BATCH_REMOVE_USER_FROM_GROUP, removal);

/**
 * The type demands nothing, so the caller must see to it that there is a group, through
 * userGroupId or a non-empty userGroupIds, and someone to add.
 */
interface Addition {
  readonly userGroupId?: Id;
  readonly userGroupIds?: readonly Id[];
  readonly logins?: readonly string[];
  readonly userIds?: readonly Id[];
}

/**
 * The path holds a single group: userGroupId if given, otherwise the first of userGroupIds. With
 * userGroupIds ['a', 'b'] the POST goes to owned-user-groups/a/users, and the body still lists
 * both groups. A userGroupId appears in the path alone, not in the body.
 */
export const addUserGroupUsersUrl = ({ userGroupId, userGroupIds, logins, userIds }: Addition): UrlBuilder =>
  memberUrl('POST', [OWNED, userGroupId ?? userGroupIds?.[0] ?? '', 'users'], {
    body: { logins, userIds, userGroupIds },
  });
/**
 * The case of one group and a list of logins; userIds and userGroupIds stay undefined in the body.
 */
export const addUserGroupUsers = ({
  logins,
  userGroup,
}: {
  readonly logins: readonly string[];
  readonly userGroup: Identified;
}) => requestAction(addUserGroupUsersUrl({ logins, userGroupId: userGroup._id }), ADD_USER_GROUP_USERS);

/**
 * Treats an empty list like a missing one, so the body built below holds no empty arrays.
 */
const filled = (ids: readonly Id[] | undefined) => (ids?.length ? ids : undefined);

/**
 * No group is in the path: users and groups both travel in the body, so one POST can cover several
 * of each. People are given by id here, not by login.
 */
export const addUserGroupsUsersUrl = ({
  userIds,
  userGroupIds,
}: Pick<Addition, 'userIds' | 'userGroupIds'>): UrlBuilder =>
  memberUrl('POST', [OWNED, 'users'], {
    body: { userIds: filled(userIds), userGroupIds: filled(userGroupIds) },
  });
export const addUserGroupsUsers = (addition: Pick<Addition, 'userIds' | 'userGroupIds'>) =>
  requestAction(addUserGroupsUsersUrl(addition), ADD_USER_GROUPS_USERS);

// Who asks to be let in again

export const getUserAskForReactivationForAdminRequest = (): UrlBuilder => memberUrl('GET', REACTIVATIONS);
export const fetchManagedUserAskForReactivationForAdmin = () =>
  requestAction(
    getUserAskForReactivationForAdminRequest(),
    FETCH_MANAGED_USER_ASK_FOR_REACTIVATION_FOR_ADMIN,
  );
/**
 * Dismissal is a PUT below the user's id, on the same base path that the list is read from:
 * users/reactivation-requests, then the id, then dismiss.
 */
export const removeUserAskForReactivationFromAdminRequest = (userId: Id): UrlBuilder =>
  memberUrl('PUT', [...REACTIVATIONS, userId, 'dismiss']);
export const removeUserAskForReactivationFromAdmin = (userId: Id) =>
  requestAction(
    removeUserAskForReactivationFromAdminRequest(userId),
    REMOVE_USER_ASK_FOR_REACTIVATION_FOR_ADMIN,
    { userId },
  );
