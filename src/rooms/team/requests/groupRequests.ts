/*
 * Builds the requests behind the manager's pages: who is in a group, what was assigned to it, its
 * reports and its sessions. Each function pairs an address with an action type and, where the
 * answer belongs to a group, capsule or track, the ids that say so. Calling one only returns a
 * thunk, which has to be dispatched. The two that use plainRequestAction name no action type, so
 * their callers have to handle the answer themselves.
 */
import type { Id } from '@/core/model/records/common';
import type { ManagedUser, Person } from '@/core/model/records/people';
import type * as records from '@/core/model/records/team';
import type { LessonSession } from '@/core/model/records/tracks';
import {
  FETCH_MANAGED_GROUP_LESSON_REPORT,
  FETCH_MANAGED_GROUP_LESSONS,
  FETCH_MANAGED_GROUP_TRACK_REPORT,
  FETCH_MANAGED_GROUP_TRACKS,
  FETCH_MANAGED_USER_ASK_FOR_REACTIVATION,
  FETCH_MANAGED_USER_GROUP_USERS,
  FETCH_MANAGED_USERS_GLOBAL_STATS,
  FETCH_MANAGED_USERS_SESSIONS,
} from '@/core/store/actions/generalActionTypes';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, put } from '@/core/store/request/urlBuilder';
import { type InGroup, managerPath } from './managerPath';

export const fetchManagedUserGroupUsers = ({ userGroupId }: InGroup): RequestThunk<readonly ManagedUser[]> =>
  requestAction(get(managerPath('user-group', userGroupId, 'users')), FETCH_MANAGED_USER_GROUP_USERS, {
    userGroupId,
  });

/**
 * The ids travel as one text: g1 and g2 become "g1,g2". Without a list the query value is
 * undefined, while an empty list gives an empty text.
 */
export const fetchManagedUsersGlobalStats = (
  groupIds?: readonly Id[],
): RequestThunk<readonly records.GroupStats[]> =>
  requestAction(
    get(managerPath('users', 'global-stats'), { query: { userGroupIds: groupIds?.join(',') } }),
    FETCH_MANAGED_USERS_GLOBAL_STATS,
  );

/**
 * This takes the bare id, not an object as its neighbours do, and writes its path out in full
 * without managerPath.
 */
export const fetchManagedUserAskForReactivationGroupUsers = (
  userGroupId: Id,
): RequestThunk<readonly Person[]> =>
  requestAction(
    get(() => ['user', 'manager', 'user-group', userGroupId, 'reactivation-requests']),
    FETCH_MANAGED_USER_ASK_FOR_REACTIVATION,
    { userGroupId },
  );

/**
 * The id goes along as groupId here and for the tracks, but as userGroupId in the other group
 * requests. Whatever reads these actions depends on the exact name.
 */
export const fetchManagedGroupLessons = ({
  groupId,
}: {
  readonly groupId: Id;
}): RequestThunk<readonly records.GroupLesson[]> =>
  requestAction(get(managerPath('user-group', groupId, 'lessons')), FETCH_MANAGED_GROUP_LESSONS, {
    groupId,
  });

export const fetchManagedGroupTracks = ({
  groupId,
}: {
  readonly groupId: Id;
}): RequestThunk<readonly records.GroupTrack[]> =>
  requestAction(get(managerPath('user-group', groupId, 'tracks')), FETCH_MANAGED_GROUP_TRACKS, {
    groupId,
  });

/**
 * Both ids accompany the request because a report belongs to the pair: the same capsule has
 * another report in another group.
 */
export const fetchManagedGroupLessonReport = ({
  userGroupId,
  lessonId,
}: InGroup & { readonly lessonId: Id }): RequestThunk<records.GroupLessonReport> =>
  requestAction(
    get(managerPath('user-group', userGroupId, 'lesson', lessonId)),
    FETCH_MANAGED_GROUP_LESSON_REPORT,
    { userGroupId, lessonId },
  );

export const fetchManagedGroupTrackReport = ({
  userGroupId,
  trackId,
}: InGroup & { readonly trackId: Id }): RequestThunk<records.GroupTrackReport> =>
  requestAction(
    get(managerPath('user-group', userGroupId, 'track', trackId)),
    FETCH_MANAGED_GROUP_TRACK_REPORT,
    { userGroupId, trackId },
  );

/** Everybody whom the manager may look at, whatever the group. */
export const fetchManagedUserList = (): RequestThunk<readonly ManagedUser[]> =>
  plainRequestAction(get(managerPath('users', 'list')));

// Who takes part in sessions

export const fetchManagedUsersSessions = ({
  userGroupId,
}: Partial<InGroup>): RequestThunk<readonly LessonSession[]> =>
  requestAction(
    get(managerPath('lesson-sessions'), { query: { userGroupId } }),
    FETCH_MANAGED_USERS_SESSIONS,
    { userGroupId },
  );

/**
 * The sessions are sent whole, as the body of a single PUT. The answer is typed as unknown, so
 * nothing can be read from it without a check.
 */
export const updateManagedUserRegistrationsStatuses = (
  sessions: readonly LessonSession[],
): RequestThunk<unknown> => plainRequestAction(put(managerPath('lesson-sessions'), { body: sessions }));
