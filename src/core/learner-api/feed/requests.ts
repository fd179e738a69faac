/*
 * Loads feed items from the service into the store, and reports to the service what was seen or
 * pinned. Selectors give the ids that bound a request: the newest id of all feeds for what is new,
 * the last id of one feed for what is older. New items are paged backwards until the known ones
 * are reached, then handed to the store as one answer. The other requests go through
 * `requestAction`, which gets the address, an action type and, where reducers need to know the
 * feed, the arguments of the call.
 */
import { concatMap, map, type Observable, of } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import type { TimelineAction } from '@/core/model/records/social';
import { TimelineActionsActionTypes as types } from '@/core/store/actions/timelineActionsActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { plainRequest, tellStore } from '@/core/store/request/requestHelper';
import type { ServiceAnswer } from '@/core/store/request/types';
import { get, put } from '@/core/store/request/urlBuilder';
import type { FeedId } from '@/core/store/state/social';
import type { Thunk } from '@/core/store/types';
import {
  getFeedFirstTimelineActionId,
  getFeedLastTimelineActionId,
  getFirstTimelineActionId,
  getLastSeenTimelineActionId,
} from './selectors';

type Actions = readonly TimelineAction[];
type ActionsByFeed = Readonly<Record<FeedId, Actions>>;

const PAGE = 25;
const FIRST_PAGE = 100;

/**
 * `firstId` is the newest item already known, undefined when the store holds none. `lastId` is
 * left out for the first page and is the oldest id of the page before for those that follow.
 */
interface Span {
  readonly firstId: Id | undefined;
  readonly lastId?: Id;
}

/**
 * What is newer than `firstId`. The service gives the newest first, a page at a time: a full one may hide others between
 * its oldest and what the device knows, so all are fetched before any is stored.
 */
const readNewActions =
  ({ firstId, lastId }: Span): Thunk<Observable<ServiceAnswer<Actions>>> =>
  (dispatch, getState) => {
    // Without a known item there is no gap to close: one larger page is asked for, and `hasMore`
    // below stays falsy.
    const limit = firstId ? PAGE : FIRST_PAGE;
    const url = get<Actions>(({ segment }) => [segment, 'timeline-actions'], {
      query: { firstId, lastId, limit },
    });
    return plainRequest(dispatch, getState, url, types.FETCH_GLOBAL_FEED_ACTIONS).pipe(
      concatMap((answer) => {
        // A page shorter than the limit is the last one. A body without `at`, or an oldest item
        // without an id, ends the paging too instead of throwing.
        const oldestId = answer.body.length < limit ? undefined : answer.body.at?.(-1)?._id;
        // The oldest id must go down from page to page. If the service answered the same page
        // again, `oldestId` would equal `lastId` and the recursion would stop rather than run on
        // forever.
        const hasMore = firstId && oldestId && (!lastId || oldestId < lastId);
        if (!hasMore) return of(answer);
        // Older pages are appended, which keeps the newest first. A page that fails makes the
        // whole Observable fail, so no list with a hole comes out of it.
        return dispatch(readNewActions({ firstId, lastId: oldestId })).pipe(
          map((rest) => ({ ...answer, body: [...answer.body, ...rest.body] })),
        );
      }),
    );
  };

/** What is new in all feeds. */
export const fetchGlobalNewTimelineActions = (): RequestThunk<Actions> => (dispatch, getState) => {
  const firstId = getFirstTimelineActionId(getState());
  const answers = dispatch(readNewActions({ firstId }));
  return tellStore(dispatch, getState, answers, types.FETCH_GLOBAL_FEED_ACTIONS);
};

/**
 * The id is read when the thunk is dispatched, so a further call after the store has grown asks
 * for still older items. In an empty feed `lastId` is undefined.
 */
export const fetchFeedOldTimelineActions =
  ({ feedId }: { readonly feedId: FeedId }): RequestThunk<Actions> =>
  (dispatch, getState) =>
    dispatch(
      requestAction<Actions>(
        get(({ segment }) => [segment, 'timeline-actions', feedId], {
          query: { lastId: getFeedLastTimelineActionId(getState(), feedId), limit: PAGE },
        }),
        types.FETCH_OLD_FEED_ACTIONS,
        { feedId },
      ),
    );

export const fetchTimelineActionsGroupByFeeds =
  ({ limit }: { readonly limit?: number } = {}): RequestThunk<ActionsByFeed> =>
  (dispatch, getState) => {
    // A limit given by the caller wins, even 0. Without one, a known id leaves the limit
    // undefined, and an empty store asks for 100.
    const firstId = getFirstTimelineActionId(getState());
    // What is newer than the device knows must come without a gap. The first time older pages follow when they are read.
    const query = { firstId, limit: limit ?? (firstId ? undefined : FIRST_PAGE) };
    return dispatch(
      requestAction<ActionsByFeed>(
        get(({ segment }) => [segment, 'timeline-actions', 'group-by-feeds'], { query, turn: 'last' }),
        types.FETCH_ACTIONS_GROUP_BY_FEEDS,
      ),
    );
  };

export const fetchPinnedTimelineActionsGroupByFeeds = (): RequestThunk<ActionsByFeed> =>
  requestAction(
    get(({ segment }) => [segment, 'timeline-actions', 'pinned', 'group-by-feeds']),
    types.FETCH_PINNED_ACTIONS_GROUP_BY_FEED,
  );

interface SeenAction {
  readonly feedId: FeedId;
  readonly actionId: Id;
  readonly ownerId: Id;
}

/**
 * `ownerId` is not part of the address: it travels beside the request, in the third argument.
 */
export const updateMostRecentFeedItemViewed = (seen: SeenAction): RequestThunk<unknown> =>
  requestAction(
    put(({ segment }) => [segment, 'timeline-actions', seen.feedId, 'most-recent-view', seen.actionId]),
    types.UPDATE_MOST_RECENT_FEED_ITEM_VIEWED,
    seen,
  );

/** Tells the service that the feed was read to its top, when that is news. */
export const markMostRecentActionSeen =
  ({ feedId, ownerId }: { readonly feedId: FeedId; readonly ownerId: Id }): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const state = getState();
    const actionId = getFeedFirstTimelineActionId(state, feedId);
    // Nothing is sent for an empty feed or when the user's own data already names this item.
    // `of(undefined)` still emits once, so a caller that waits for a value gets one.
    if (!actionId || actionId === getLastSeenTimelineActionId(state, feedId, ownerId)) return of(undefined);
    return dispatch(updateMostRecentFeedItemViewed({ feedId, actionId, ownerId }));
  };

interface PinnedAction {
  readonly feedId: FeedId;
  readonly timelineActionCommonId: string;
}

export const pinTimelineAction = (item: PinnedAction): RequestThunk<unknown> =>
  requestAction(
    put(({ segment }) => [segment, 'timeline-actions', item.feedId, 'pin', item.timelineActionCommonId]),
    types.PIN_TIMELINE_ACTION,
    item,
  );

export const unpinTimelineAction = (item: PinnedAction): RequestThunk<unknown> =>
  requestAction(
    put(({ segment }) => [segment, 'timeline-actions', item.feedId, 'unpin', item.timelineActionCommonId]),
    types.UNPIN_TIMELINE_ACTION,
    item,
  );
