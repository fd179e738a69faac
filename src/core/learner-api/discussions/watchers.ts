/*
 * Reads the watchers of discussions and switches watching on or off at the service. The
 * discussionWatchers map in the store tells whether a discussion is watched, and the toggle
 * chooses its request from that state at the moment it is dispatched.
 */
import type { Observable } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import {
  FETCH_DISCUSSION_WATCHERS,
  UNWATCH_DISCUSSION,
  WATCH_DISCUSSION,
} from '@/core/store/actions/generalActionTypes';
import { RefreshCreator } from '@/core/store/request/refreshThrottles';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, put } from '@/core/store/request/urlBuilder';
import type { AppState } from '@/core/store/state/AppState';
import type { DiscussionWatcher } from '@/core/store/state/social';
import type { Thunk } from '@/core/store/types';

export const fetchDiscussionWatchers = (): RequestThunk<readonly DiscussionWatcher[]> =>
  requestAction(
    get(({ segments }) => [segments, 'comments', 'discussions', 'watchers']),
    FETCH_DISCUSSION_WATCHERS,
  );

/**
 * Made once for the module, so that all calls of refreshDiscussionWatchers share one throttle of
 * 60 seconds. Created inside that function, each call would start with a fresh one.
 */
const refresh = RefreshCreator({ timeInSeconds: 60 });

export const refreshDiscussionWatchers = (): Thunk<Observable<unknown>> => (dispatch) =>
  refresh({ func: () => dispatch(fetchDiscussionWatchers()) });

/**
 * A discussion with no entry, or with an entry in another mode, counts as not watched.
 */
export const isWatchingDiscussion = ({ comment }: AppState, discussionId: Id): boolean =>
  comment.discussionWatchers.get(discussionId)?.mode === 'notify';

/**
 * The verb both ends the path and picks the action type, so the two cannot disagree.
 */
const requestWatch = (discussionId: Id, verb: 'watch' | 'unwatch'): RequestThunk<DiscussionWatcher> =>
  requestAction<DiscussionWatcher>(
    put(({ segments }) => [segments, 'comments', 'discussions', discussionId, verb]),
    verb === 'watch' ? WATCH_DISCUSSION : UNWATCH_DISCUSSION,
  );

/**
 * Sends 'watch' whatever the store says, unlike the toggle below.
 */
export const watchDiscussion = (discussionId: Id): RequestThunk<DiscussionWatcher> =>
  requestWatch(discussionId, 'watch');

/** Follows a discussion, or no longer. */
export const toggleWatchOnDiscussion =
  (discussionId: Id): RequestThunk<DiscussionWatcher> =>
  (dispatch, getState) =>
    dispatch(
      requestWatch(discussionId, isWatchingDiscussion(getState(), discussionId) ? 'unwatch' : 'watch'),
    );
