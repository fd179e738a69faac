/*
 * Reads feeds out of the store and turns them into rows for display. Lists are taken to be newest
 * first, so the first and last items give the ids that bound requests and decide what is unseen.
 * Pinned items and feed items meet in one list, where copies and runs of the same automatic item
 * are dropped before dates are put into words. What was seen is worked out from two sources, the
 * device's record and the user's data. Where a feed id is optional, the main feed is meant.
 */
import { Map } from 'immutable';
import { createSelector } from 'reselect';
import { getFluxUserGroups } from '@/core/context/configuration/groups';
import { canPinItems } from '@/core/context/configuration/memberConfig';
import { ITimelineActionTypes, isIdMoreRecentThanTheOther, MAIN_FEED_ID } from '@/core/model/feed/feedItems';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { TimelineAction } from '@/core/model/records/social';
import type { Tip } from '@/core/model/records/tips';
import { getGeneratedTip } from '@/core/model/tip/storedTips';
import { getUserDataForMemberFeedData } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';
import type { FeedId } from '@/core/store/state/social';
import { memo } from '@/helpers/memo';
import { writeNearDate } from '@/i18n/nearDates';
import { getLanguage } from '@/i18n/translator';

type Actions = readonly TimelineAction[];

/**
 * One shared instance: a fresh `[]` at each call would be a new reference, which anything
 * comparing by reference would take for a change.
 */
const NO_ACTIONS: Actions = [];

export const getActionsByFeed = (state: AppState) => state.timelineActions.actionsByFeed;

export const getFeedTimelineActions = (state: AppState, feedId: FeedId = MAIN_FEED_ID): Actions =>
  getActionsByFeed(state).get(feedId) ?? NO_ACTIONS;

/**
 * `filter` builds a new array each time it runs, so the result is remembered for the list it came
 * from.
 */
const keepTips = memo((actions: Actions): Actions => actions.filter(({ data }) => data?.tips?.cid));

export const getTipsTimelineActions = (state: AppState, feedId?: FeedId): Actions =>
  keepTips(getFeedTimelineActions(state, feedId));

/**
 * Undefined for an empty or unknown feed; callers use that to tell that there is nothing to
 * compare or report.
 */
export const getFeedFirstTimelineActionId = (state: AppState, feedId?: FeedId): Id | undefined =>
  getFeedTimelineActions(state, feedId)[0]?._id;

export const getFeedLastTimelineActionId = (state: AppState, feedId?: FeedId): Id | undefined =>
  getFeedTimelineActions(state, feedId).at(-1)?._id;

/** The newest item of all feeds. */
export const getFirstTimelineActionId = createSelector([getActionsByFeed], (actionsByFeed): Id | undefined =>
  [...actionsByFeed.values()]
    .flatMap(([first]) => (first ? [first._id] : []))
    .reduce<Id | undefined>(
      (newest, id) => (isIdMoreRecentThanTheOther(id, newest) ? id : newest),
      undefined,
    ),
);

export const isLoadingOldFeedActions = (state: AppState, feedId: FeedId = MAIN_FEED_ID): boolean =>
  state.timelineActions.oldActionsLoadingByFeed.get(feedId) === true;

/**
 * Anything but an explicit false means yes, so a feed about which nothing is recorded may still be
 * asked for older items. `isLoadingOldFeedActions` has the opposite default.
 */
export const canFetchMoreOldFeedActions = (state: AppState, feedId: FeedId = MAIN_FEED_ID): boolean =>
  state.timelineActions.canFetchOldActionsByFeed.get(feedId) !== false;

/**
 * Who may not pin sees no pinned items either, even if the store holds some. The selectors below
 * build on this one and so follow the same rule.
 */
const getPinnedActions = (state: AppState, feedId: FeedId = MAIN_FEED_ID): Actions =>
  (canPinItems(state) && state.timelineActions.pinnedActionsByFeed.get(feedId)) || NO_ACTIONS;

export const hasPinnedTimelineActions = (state: AppState, feedId?: FeedId): boolean =>
  getPinnedActions(state, feedId).length > 0;

/**
 * Compares `commonId`, not `_id`: the pinned entry and the one in the feed can be two items with
 * different ids.
 */
export const isItemPinned = (state: AppState, feedId: FeedId | undefined, commonId: string): boolean =>
  getPinnedActions(state, feedId).some((action) => action.commonId === commonId);

/** One row of a feed, with its date as it is read today. */
export interface FeedRow {
  readonly type: TimelineAction['actionType'];
  readonly data: TimelineAction;
  readonly timelineActionCommonId?: string;
}

/**
 * Copies the item, since the stored one must keep its real date. In a row `createdAt` is text to
 * read and no longer fit for sorting or computing.
 */
const toRow = (action: TimelineAction): FeedRow => ({
  type: action.actionType,
  data: { ...action, createdAt: action.createdAt && writeNearDate(action.createdAt) },
  timelineActionCommonId: action.commonId,
});

/** Several of them in a row say nothing new: only the newest shows. */
const COLLAPSIBLE: ReadonlySet<string> = new Set([
  ITimelineActionTypes.AUTO_RANKING,
  ITimelineActionTypes.AUTO_MEMORIZATION_SUGGESTION,
]);

/**
 * Expects the newest first: the first copy met is the one that stays. The filter carries state
 * from item to item, so the order of its steps matters.
 */
const withoutRepeats = (actions: Actions, pinned: Actions): Actions => {
  // Starting from the pinned items keeps them from showing a second time further down. Items
  // without a `commonId` are never taken for copies.
  const listed = new Set(pinned.map(({ commonId }) => commonId).filter(Boolean));
  let previous: string | undefined;
  return actions.filter(({ commonId, actionType }) => {
    // Leaves before `previous` is touched, so a hidden copy does not break a run: lesson, ranking,
    // the same lesson, ranking gives just lesson, ranking.
    if (commonId && listed.has(commonId)) return false;
    // Rankings are not listed, so one with the same `commonId` may show again once something else
    // stands between.
    if (commonId && actionType !== ITimelineActionTypes.AUTO_RANKING) listed.add(commonId);
    const isRepeat = COLLAPSIBLE.has(actionType) && actionType === previous;
    // Another kind of item ends the run. A ranking followed by a memorization suggestion shows
    // both, as their types differ.
    previous = COLLAPSIBLE.has(actionType) ? actionType : undefined;
    return !isRepeat;
  });
};

/** Rows read "today" and "yesterday": the day and the language belong to what they are remembered by. */
const buildRows = memo(
  (actions: Actions, pinned: Actions, _day: string, _language: string): readonly FeedRow[] =>
    actions.length ? [...pinned, ...withoutRepeats(actions, pinned)].map(toRow) : [],
);

/**
 * Day and language are read at each call, so rows are built anew after midnight or a change of
 * language. With no actions the result is empty, whether or not something is pinned.
 */
export const getFeedDataArray = (
  actions: Actions = NO_ACTIONS,
  pinned: Actions = NO_ACTIONS,
): readonly FeedRow[] => buildRows(actions, pinned, new Date().toDateString(), getLanguage());

export const getTimelineFeedData = (state: AppState, feedId?: FeedId): readonly FeedRow[] =>
  getFeedDataArray(getFeedTimelineActions(state, feedId), getPinnedActions(state, feedId));

/**
 * Counts rows as shown: pinned ones included, copies and repeats left out.
 */
export const getNbrOfWidgetInGroupFeed = (state: AppState, feedId?: FeedId): number =>
  getTimelineFeedData(state, feedId).length;

export const getRemovedActionsCommonIdSet = createSelector(
  [(state: AppState) => state.timelineActions.removedActionsCommonIds],
  (commonIds): ReadonlySet<string> => new Set(commonIds),
);

/** What the user saw last in each feed; the service's word counts more than the device's. */
export const getLastActionSeenByFeed = (state: AppState, ownerId: Id): Map<FeedId, Id> =>
  state.timelineActions.lastActionSeenByFeed.merge(
    (getUserDataForMemberFeedData(state, ownerId) ?? []).flatMap(({ feedId, _lastSeenActionId }) =>
      feedId && _lastSeenActionId ? [[feedId, _lastSeenActionId] as const] : [],
    ),
  );

/**
 * Looks at the user's data alone, without the device's record that `getLastActionSeenByFeed` adds.
 * That is why `markMostRecentActionSeen` can use it to decide whether the service still has to be
 * told.
 */
export const getLastSeenTimelineActionId = (state: AppState, feedId: FeedId, ownerId: Id): Id | undefined =>
  getUserDataForMemberFeedData(state, ownerId)?.find((entry) => entry.feedId === feedId)?._lastSeenActionId;

/**
 * Ids are compared as strings, a greater one being newer: 'b' seen covers 'a', but not the
 * reverse. No item means nothing to see, hence true; an item with nothing seen yet gives false.
 */
export const hasSawAction = (lastSeenId: Id | undefined, actionId: Id | undefined): boolean =>
  !actionId || (lastSeenId !== undefined && lastSeenId >= actionId);

export const hasSawLastFeedActions = (state: AppState, feedId: FeedId, ownerId: Id): boolean =>
  hasSawAction(
    getLastActionSeenByFeed(state, ownerId).get(feedId),
    getFeedFirstTimelineActionId(state, feedId),
  );

/** Is there nothing new in the feeds that the user can see? */
export const hasSawAllLastActions = (state: AppState, ownerId: Id): boolean => {
  const lastSeen = getLastActionSeenByFeed(state, ownerId);
  // The store may hold feeds of groups that are not among the user's; their news must not raise a
  // mark that the user cannot clear.
  const visible = new Set([MAIN_FEED_ID, ...Map(getFluxUserGroups(state)).keys()]);
  return getActionsByFeed(state).every(
    ([first], feedId) => !first || !visible.has(feedId) || hasSawAction(lastSeen.get(feedId), first._id),
  );
};

export const getWidgetDateFromActions = ({ createdAt }: TimelineAction) => createdAt;
export const getRankingFromActions = ({ data }: TimelineAction) => data?.ranking;
export const getBadgeInActions = ({ data }: TimelineAction) => data?.badge;
export const getSourceUserFromActions = ({ data }: TimelineAction) => data?.sourceUser;

/** The stored tip is newer than the copy that the feed carries, but has no film while the service makes it. */
export const getTipFromAction = (state: AppState, { data }: TimelineAction): Tip | undefined => {
  return getGeneratedTip(state, data?.tips?.cid) ?? data?.tips;
};

/**
 * The stored lesson goes before the copy in the feed, which serves when the store does not have
 * it. An item without a lesson gives undefined.
 */
export const getLessonFromAction = (state: AppState, { data }: TimelineAction): Lesson | undefined =>
  data?.lesson && (getLessonFromId(state, data.lesson._id) ?? data.lesson);
