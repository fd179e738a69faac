/*
 * Wraps the manager's fetches so that screens can ask for them freely without a request each time.
 * `refreshes` turns a fetch and its action type into a function of the same arguments, and those
 * arguments tell one kept answer from another. The learner changes reset the kept answers after
 * they succeed, so the next refresh goes to the service again.
 */
import type { Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  FETCH_MANAGED_GROUP_LESSON_REPORT,
  FETCH_MANAGED_GROUP_LESSONS,
  FETCH_MANAGED_GROUP_TRACK_REPORT,
  FETCH_MANAGED_GROUP_TRACKS,
  FETCH_MANAGED_USER_GROUP_USERS,
  FETCH_MANAGED_USERS_GLOBAL_STATS,
  FETCH_USER_DISTRIBUTED_CONTENT_REPORT,
} from '@/core/store/actions/generalActionTypes';
import { FSARefreshCreator } from '@/core/store/request/refreshThrottles';
import type { RequestThunk } from '@/core/store/request/requestAction';
import type { Thunk } from '@/core/store/types';
import * as groups from './groupRequests';
import { fetchUserDistributedContentReport } from './learnerRequests';

type Refresh<Args> = (args: Args) => Thunk<Observable<unknown>>;

/** Asks once in three minutes for the same thing, unless the manager has changed something. */
const refreshes = <Args extends object>(
  fetch: (args: Args) => RequestThunk<unknown>,
  actionType: string,
): Refresh<Args> => {
  // Made once for each wrapped fetch, when the module loads, and shared by all later calls of that
  // refresh.
  const refresh = FSARefreshCreator({ timeInSeconds: 180 });
  return (args) => (dispatch) =>
    dispatch(
      refresh({
        // A function, not a started request: when the last answer is still fresh, it is not called
        // and nothing is sent.
        func: () => dispatch(fetch(args)),
        cacheKey: args,
        actionType,
        after: 'managing',
      }),
    );
};

export const refreshManagedUserGroupUsers = refreshes(
  groups.fetchManagedUserGroupUsers,
  FETCH_MANAGED_USER_GROUP_USERS,
);
/**
 * The fetch wants a bare list of ids; the wrapper takes them by name, and that object is the cache
 * key too.
 */
export const refreshManagedUsersGlobalStats = refreshes(
  ({ groupIds }: { readonly groupIds: readonly Id[] }) => groups.fetchManagedUsersGlobalStats(groupIds),
  FETCH_MANAGED_USERS_GLOBAL_STATS,
);
export const refreshManagedGroupLessons = refreshes(
  groups.fetchManagedGroupLessons,
  FETCH_MANAGED_GROUP_LESSONS,
);
export const refreshManagedGroupTracks = refreshes(
  groups.fetchManagedGroupTracks,
  FETCH_MANAGED_GROUP_TRACKS,
);
export const refreshManagedGroupLessonReport = refreshes(
  groups.fetchManagedGroupLessonReport,
  FETCH_MANAGED_GROUP_LESSON_REPORT,
);
export const refreshManagedGroupTrackReport = refreshes(
  groups.fetchManagedGroupTrackReport,
  FETCH_MANAGED_GROUP_TRACK_REPORT,
);
export const refreshUserDistributedContentReport = refreshes(
  fetchUserDistributedContentReport,
  FETCH_USER_DISTRIBUTED_CONTENT_REPORT,
);

/**
 * Stands apart from `refreshes`: there are no arguments to make a cache key from, and it sets
 * `needData`.
 */
const listRefresh = FSARefreshCreator({ timeInSeconds: 180 });
/** Everybody whom the manager looks after, for callers that read the answer themselves. */
export const refreshManagedUserList = (): Thunk<Observable<unknown>> => (dispatch) =>
  dispatch(
    listRefresh({ func: () => dispatch(groups.fetchManagedUserList()), needData: true, after: 'managing' }),
  );
