/*
 * Describes the requests that read one learner's data for a manager, plus two plain store actions
 * about the same learner. Each request joins a URL with an action type and, in nearly all cases,
 * the ids or dates that the answer belongs to. Callers dispatch the returned thunk and get an
 * observable of the answer. The single-learner request is also a building block for creating and
 * updating learners, and the content report is wrapped by a throttled refresh.
 */
import { fetchUserTimeSpentStatsUrl } from '@/common/people/time-spent/timeSpentRequests';
import type { Id } from '@/core/model/records/common';
import type { UserGroup } from '@/core/model/records/organisation';
import type { ManagedUser } from '@/core/model/records/people';
import type { LessonActive } from '@/core/model/records/progress';
import type * as records from '@/core/model/records/team';
import {
  CHANGE_USER_STATS_FILTERS,
  FETCH_LAST_ACTIVE_LESSONS_OF_USER_ON_LESSON,
  FETCH_MANAGED_USER_CERTIFICATES,
  FETCH_MANAGED_USER_LESSON_STATS,
  FETCH_MANAGED_USER_STATS,
  FETCH_MANAGED_USER_TIME_SPENT_STATS,
  FETCH_SINGLE_MANAGED_USER,
  FETCH_USER_DISTRIBUTED_CONTENT_REPORT,
  FETCH_USER_GROUPS_OF_MANAGED_USER,
  IGNORE_USER_DEACTIVATION_WARNING,
} from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';
import type { Period, TimeSpentStats } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import { managerPath, type UserInGroup } from './managerPath';

interface OfUser {
  readonly userId: Id;
}
type UserOnLesson = OfUser & { readonly lessonId: Id };

/**
 * The path names only the learner; the group id travels with the action, so that the learner can
 * be put into that group's list. `updateUserAndFetchUserData` also reads `extData` from the answer
 * before it sends a change, so the body matters as well as the store.
 */
export const fetchSingleManagedUser = ({ userId, userGroupId }: UserInGroup): RequestThunk<ManagedUser> =>
  requestAction(get(managerPath('user', userId)), FETCH_SINGLE_MANAGED_USER, { userId, userGroupId });

/**
 * The group id comes right after `manager` here, without `user-group` before it: group `g` and
 * learner `sam` give `g/users/sam/stats`.
 */
export const fetchManagedUserStats = ({
  userGroupId,
  userId,
}: UserInGroup): RequestThunk<records.LearnerStats> =>
  requestAction(get(managerPath(userGroupId, 'users', userId, 'stats')), FETCH_MANAGED_USER_STATS, {
    userId,
  });

export const fetchManagedUserCertificates = ({
  userId,
}: OfUser): RequestThunk<readonly records.LearnerCertificate[]> =>
  requestAction(get(managerPath('users', userId, 'certificates')), FETCH_MANAGED_USER_CERTIFICATES, {
    userId,
  });

export const fetchUserGroupsOfManagedUser = ({
  userId,
}: OfUser): RequestThunk<readonly Pick<UserGroup, '_id' | 'title'>[]> =>
  requestAction(get(managerPath('user-groups', 'user', userId)), FETCH_USER_GROUPS_OF_MANAGED_USER, {
    userId,
  });

export const fetchManagedUserLessonStats = ({
  userId,
  lessonId,
}: UserOnLesson): RequestThunk<records.LearnerLessonStats> =>
  requestAction(
    get(managerPath('stats', 'lesson', lessonId, 'user', userId)),
    FETCH_MANAGED_USER_LESSON_STATS,
    { userId, lessonId },
  );

export const fetchManagedUserLastActiveLessons = ({
  userId,
  lessonId,
}: UserOnLesson): RequestThunk<readonly LessonActive[]> =>
  requestAction(
    get(managerPath('active-lessons', 'lesson', lessonId, 'user', userId)),
    FETCH_LAST_ACTIVE_LESSONS_OF_USER_ON_LESSON,
    { userId, lessonId },
  );

/**
 * The URL comes from the shared time-spent helper, not from `managerPath`. The dates go along with
 * the action too, so that an answer can be told from that of another period.
 */
export const fetchManagedUserTimeSpentStats = ({
  userId,
  startDate,
  endDate,
}: OfUser & Period): RequestThunk<TimeSpentStats> =>
  requestAction(
    fetchUserTimeSpentStatsUrl({ userId, startDate, endDate }),
    FETCH_MANAGED_USER_TIME_SPENT_STATS,
    { userId, startDate, endDate },
  );

export const fetchUserDistributedContentReport = ({
  userGroupId,
  userId,
}: UserInGroup): RequestThunk<records.DistributedContentReport> =>
  requestAction(
    get(managerPath('content-distribution', 'lessons-report', 'user-group', userGroupId, 'user', userId)),
    FETCH_USER_DISTRIBUTED_CONTENT_REPORT,
  );

/**
 * Touches the store only: no request is sent.
 */
export const hideUserDeactivationWarning = (userId: Id): AppAction => ({
  type: IGNORE_USER_DEACTIVATION_WARNING,
  userId,
});

/**
 * Names both dates one by one, so that nothing else from the argument gets into `filters`.
 */
export const changeUserStatsFilters = ({ userId, startDate, endDate }: OfUser & Period): AppAction => ({
  type: CHANGE_USER_STATS_FILTERS,
  userId,
  filters: { startDate, endDate },
});
