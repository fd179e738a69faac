/*
 * Reduces answers about timeline feeds to one list of items by feed, the newest first, with pinned
 * items, paging flags and the common ids of removed items beside them. A flat answer is grouped by
 * feed and an answer by feeds is tidied; both then go through addNewItems, which adds, sorts and
 * withdraws. Older pages are appended by addOldItems, which relies on the last stored item being
 * the oldest. When the app starts again, the stored lists are cut short and the paging flags begin
 * empty.
 */
import { Map } from 'immutable';
import { ITimelineActionTypes, isIdMoreRecentThanTheOther, MAIN_FEED_ID } from '@/core/model/feed/feedItems';
import type { Id } from '@/core/model/records/common';
import type { TimelineAction } from '@/core/model/records/social';
import { TimelineActionsActionTypes as types } from '@/core/store/actions/timelineActionsActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type { FeedId, TimelineActionsState } from '@/core/store/state/social';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE, restoreSlice } from './restoreSlice';

type Items = readonly TimelineAction[];
type ItemsByFeed = TimelineActionsState['actionsByFeed'];

const initialState: TimelineActionsState = {
  actionsByFeed: Map(),
  pinnedActionsByFeed: Map(),
  canFetchOldActionsByFeed: Map(),
  oldActionsLoadingByFeed: Map(),
  removedActionsCommonIds: [],
  lastActionSeenByFeed: Map(),
};

/**
 * The first two are limits for one feed; earlierShape cuts a flat list before it is grouped, so
 * all its feeds share those 50 items.
 */
const KEPT_ON_THE_DEVICE = { main: 10, other: 5, earlierShape: 50 };

/**
 * The first user group alone decides, and an item without one belongs to the main feed.
 */
const feedOf = ({ _userGroupIds }: TimelineAction): FeedId => _userGroupIds?.[0] ?? MAIN_FEED_ID;

const isRemoval = ({ actionType }: TimelineAction): boolean =>
  actionType === ITimelineActionTypes.REMOVE_TIMELINE_ACTION_BY_ID;

/**
 * A removal without data yields undefined here, which matches no item that has an id.
 */
const getWithdrawnIds = (items: Items): ReadonlySet<Id | undefined> =>
  new Set(items.filter(isRemoval).map(({ data }) => data?.deletedActionId));

/**
 * Keeps the order of the answer within each feed. Removals are grouped too, so that a feed whose
 * answer holds nothing else is still visited by addNewItems.
 */
const groupByFeed = (items: Items): Map<FeedId, Items> =>
  items.reduce(
    (groups, item) => groups.update(feedOf(item), [], (group) => [...group, item]),
    Map<FeedId, Items>(),
  );

/** A feed without a list has nothing to say, and an item without an id can be neither pinned nor read up to. */
const toFeeds = (answer: Readonly<Record<FeedId, Items | undefined>> | undefined): ItemsByFeed =>
  Map(Object.entries(answer ?? {}).map(([feedId, items = []]) => [feedId, items.filter(({ _id }) => _id)]));

/** The newest first. */
const byAge = ({ _id }: TimelineAction, other: TimelineAction): number =>
  Number(isIdMoreRecentThanTheOther(other._id, _id)) - Number(isIdMoreRecentThanTheOther(_id, other._id));

/**
 * New items go on top; the withdrawn ones leave the feeds that the answer speaks of, pinned or not. Two answers may bring
 * the same, and the later one may reach further back.
 */
const addNewItems = (
  state: TimelineActionsState,
  groups: Map<FeedId, Items>,
  withdrawn: ReadonlySet<Id | undefined>,
): TimelineActionsState => {
  const isShown = ({ _id }: TimelineAction): boolean => !withdrawn.has(_id);
  const removedCommonIds = new Set(state.removedActionsCommonIds);
  const actionsByFeed = state.actionsByFeed.withMutations((feeds) => {
    for (const [feedId, items] of groups) {
      const stored = feeds.get(feedId) ?? [];
      const known = new Set(stored.map(({ _id }) => _id));
      // Removals are instructions and are not stored themselves. For an id that is known, the
      // stored item stays and the copy in the answer is dropped.
      const added = items.filter((item) => item._id && !known.has(item._id) && !isRemoval(item));
      // Joining alone breaks the order when an answer reaches further back: '4' and '1' on top of
      // '3' and '2' would read 4, 1, 3, 2. With one side empty there is nothing to interleave, and
      // the items stay as they came.
      const all = added.length && stored.length ? [...added, ...stored].sort(byAge) : [...added, ...stored];
      // Has to come before the filter below, which drops the very items whose common ids are noted
      // here.
      for (const { _id, commonId } of all) if (withdrawn.has(_id) && commonId) removedCommonIds.add(commonId);
      feeds.set(feedId, all.filter(isShown));
    }
  });
  // The set starts from the stored ids and only grows, so an equal size means that no id came in
  // and the array can keep its reference. Pinned lists are filtered in all feeds, not just in
  // those of the answer.
  return {
    ...state,
    actionsByFeed,
    pinnedActionsByFeed: withdrawn.size
      ? state.pinnedActionsByFeed.map((pinned) => pinned.filter(isShown))
      : state.pinnedActionsByFeed,
    removedActionsCommonIds:
      removedCommonIds.size === state.removedActionsCommonIds.length
        ? state.removedActionsCommonIds
        : [...removedCommonIds],
  };
};

/**
 * The withdrawn ids are gathered over all feeds first, so a removal listed under one feed also
 * takes the item out of the others in the same answer.
 */
const addGrouped = (state: TimelineActionsState, feeds: ItemsByFeed): TimelineActionsState =>
  addNewItems(state, feeds, getWithdrawnIds([...feeds.values()].flat()));

/**
 * An empty page is the sign that nothing older is left: the list stays and
 * canFetchOldActionsByFeed turns false.
 */
const addOldItems = (state: TimelineActionsState, feedId: FeedId, items: Items): TimelineActionsState => {
  const stored = state.actionsByFeed.get(feedId) ?? [];
  const last = stored.at(-1)?._id;
  // Drops what a page repeats: with '3' and '2' stored, a page of '2' and '1' adds '1' alone.
  // Without a last id to compare with, the whole page is taken.
  const older = last ? items.filter(({ _id }) => isIdMoreRecentThanTheOther(last, _id)) : items;
  // The length of the page counts here, not that of the older items, so a page that only repeats
  // known items does not end the paging.
  return {
    ...state,
    actionsByFeed: items.length
      ? state.actionsByFeed.set(feedId, [...stored, ...older])
      : state.actionsByFeed,
    oldActionsLoadingByFeed: state.oldActionsLoadingByFeed.set(feedId, false),
    canFetchOldActionsByFeed: state.canFetchOldActionsByFeed.set(feedId, items.length > 0),
  };
};

/**
 * Names the item by its commonId; its _id plays no part in pinning.
 */
interface Pin {
  readonly feedId: FeedId;
  readonly timelineActionCommonId: string;
}

/**
 * Takes the item from the feed's own list, so one that is not loaded there cannot be pinned and
 * the state stays as it is. A feed has one pin after this, since the new list replaces the former
 * one.
 */
const pin = (state: TimelineActionsState, { feedId, timelineActionCommonId }: Pin): TimelineActionsState => {
  const item = state.actionsByFeed.get(feedId)?.find(({ commonId }) => commonId === timelineActionCommonId);
  return item ? { ...state, pinnedActionsByFeed: state.pinnedActionsByFeed.set(feedId, [item]) } : state;
};

const unpin = (
  state: TimelineActionsState,
  { feedId, timelineActionCommonId }: Pin,
): TimelineActionsState => {
  const pinned = state.pinnedActionsByFeed.get(feedId);
  if (!pinned) return state;
  // When the last pin goes, the feed keeps an empty list rather than losing its entry.
  const others = pinned.filter(({ commonId }) => commonId !== timelineActionCommonId);
  return { ...state, pinnedActionsByFeed: state.pinnedActionsByFeed.set(feedId, others) };
};

/** What the next start shows until the service answers. */
export const keepNewestItems = (state: TimelineActionsState): TimelineActionsState => ({
  ...state,
  actionsByFeed: state.actionsByFeed.map((items, feedId) =>
    items.slice(0, feedId === MAIN_FEED_ID ? KEPT_ON_THE_DEVICE.main : KEPT_ON_THE_DEVICE.other),
  ),
});

const restore = (state: TimelineActionsState, action: AppAction): TimelineActionsState => {
  // An earlier shape kept one flat list under actions. If it holds items it is grouped by feed
  // over a fresh initial state, and nothing else of the stored slice is used.
  const earlierList: Items | undefined = action.payload?.timelineActions?.actions;
  if (earlierList?.length) {
    return {
      ...initialState,
      actionsByFeed: groupByFeed(earlierList.slice(0, KEPT_ON_THE_DEVICE.earlierShape)),
    };
  }
  const restored = restoreSlice('timelineActions', initialState, action);
  // Paging flags are not taken over below: a request that was under way when the app ended will
  // never answer, and its feed would seem to load forever.
  if (!restored) return state;
  return {
    ...keepNewestItems(restored),
    canFetchOldActionsByFeed: Map(),
    oldActionsLoadingByFeed: Map(),
  };
};

export const timelineActions = (state = initialState, action: AppAction): TimelineActionsState => {
  const { payload, originalData } = action;
  switch (action.type) {
    case resolve(types.FETCH_GLOBAL_FEED_ACTIONS):
      return payload?.length ? addNewItems(state, groupByFeed(payload), getWithdrawnIds(payload)) : state;
    case resolve(types.FETCH_ACTIONS_GROUP_BY_FEEDS):
      return payload ? addGrouped(state, toFeeds(payload)) : state;
    // Replaces all pinned lists at once, unlike the feeds, which are added to; a feed that the
    // answer does not name has no pins afterwards.
    case resolve(types.FETCH_PINNED_ACTIONS_GROUP_BY_FEED):
      return payload ? { ...state, pinnedActionsByFeed: toFeeds(payload) } : state;
    case types.FETCH_OLD_FEED_ACTIONS:
      return {
        ...state,
        oldActionsLoadingByFeed: state.oldActionsLoadingByFeed.set(originalData.feedId, true),
      };
    // A missing payload counts as an empty page and ends the paging of this feed.
    case resolve(types.FETCH_OLD_FEED_ACTIONS):
      return addOldItems(state, originalData.feedId, payload ?? []);
    // Only the loading flag goes back, so the same page can be asked for again.
    case reject(types.FETCH_OLD_FEED_ACTIONS):
      return {
        ...state,
        oldActionsLoadingByFeed: state.oldActionsLoadingByFeed.set(originalData.feedId, false),
      };
    case resolve(types.PIN_TIMELINE_ACTION):
      return pin(state, originalData);
    case resolve(types.UNPIN_TIMELINE_ACTION):
      return unpin(state, originalData);
    case REHYDRATE:
      return restore(state, action);
    default:
      return state;
  }
};
