/*
 * Makes the past entries of the demo's feeds and the pin that goes with one of them. A short table
 * of sources, newest first, is turned into stored records by position, so the place of a row
 * decides its identifiers while hoursAgo decides its date. recallFeed and recallPins both start
 * from that same conversion, which is what keeps a pin pointing at an existing item. Inserting or
 * moving a row shifts the identifiers of the rows below it, and the two exported constants at the
 * end must then follow.
 */
import type { TimelineAction } from '../../src/core/model/records/social';
import type { Stored } from '../data';
import { id } from './ids';

const HOUR = 3_600_000;
const MAIN_FEED = 'mainFeed';
const CUSTOMER_SERVICE = id('group', 2);

type ActionType = TimelineAction['actionType'];

interface Source {
  readonly type: ActionType;
  readonly hoursAgo: number;
  readonly lesson?: number;
  readonly tip?: number;
  readonly badge?: number;
  readonly by?: number;
  readonly feedId?: string;
  readonly isPinned?: boolean;
}

const published = (lesson: number, hoursAgo: number): Source => ({
  type: 'activity-capsule-published',
  lesson,
  hoursAgo,
});

/** Newest first: one of each kind, then enough lessons that older ones must be fetched. */
const sources: readonly Source[] = [
  { type: 'activity-tips-news-published', tip: 1, by: 10, hoursAgo: 1 },
  { type: 'auto-ranking', hoursAgo: 3 },
  published(21, 5),
  { type: 'activity-tips-question-published', tip: 3, by: 14, hoursAgo: 20 },
  { type: 'activity-new-badge', badge: 1, by: 1, hoursAgo: 26 },
  { type: 'activity-share-capsule', lesson: 1, by: 6, hoursAgo: 30 },
  { type: 'auto-memorization-suggestion', hoursAgo: 50 },
  { type: 'activity-share-tips', tip: 2, by: 12, hoursAgo: 53 },
  { type: 'activity-tips-news-published', tip: 6, by: 12, hoursAgo: 75, isPinned: true },
  { type: 'activity-tips-news-published', tip: 4, by: 11, hoursAgo: 80, feedId: CUSTOMER_SERVICE },
  { type: 'activity-tips-question-published', tip: 5, by: 9, hoursAgo: 90, feedId: CUSTOMER_SERVICE },
  ...Array.from({ length: 36 }, (_, index) => published((index % 20) + 1, 100 + index * 24)),
];

/**
 * Numbers count down from the top, so that a newer item gets the higher identifier: index 0 gets
 * 1000 and 2000, index 3 gets 997 and 1997. Fields that a source lacks stay undefined in the
 * content.
 */
const write = (source: Source, index: number): Stored => ({
  _id: id('feedItem', 1000 - index),
  commonId: id('feedItem', 2000 - index),
  feedId: source.feedId ?? MAIN_FEED,
  actionType: source.type,
  content: {
    lessonId: source.lesson && id('lesson', source.lesson),
    tipCid: source.tip && `note-${source.tip}`,
    badgeId: source.badge && id('badgeRule', source.badge),
    userId: source.by && id('person', source.by),
  },
  createdAt: new Date(Date.now() - source.hoursAgo * HOUR).toISOString(),
});

/**
 * Built anew on each call, so the dates are counted back from the moment of the call.
 */
const items = () => sources.map(write);

/** Of the item that stands on top when the demo begins. */
export const NEWEST_ITEM = id('feedItem', 2000);
/** Of the question about the eye wash. */
export const QUESTION_ITEM = id('feedItem', 1997);

export const recallFeed = (): Record<string, Stored> =>
  Object.fromEntries(items().map((item) => [`${item.feedId}/${item._id}`, item]));

/**
 * The filter may look into sources by index because items() keeps its length and order. The pinned
 * row has index 8, so its pin carries commonId 1992. Unlike the feed, whose keys end in _id, pins
 * are keyed by commonId.
 */
export const recallPins = (): Record<string, Stored> =>
  Object.fromEntries(
    items()
      .filter((_item, index) => sources[index]?.isPinned)
      .map(({ feedId, commonId }) => [
        `${feedId}/${commonId}`,
        { _id: id('other', 92_000_000), feedId, commonId },
      ]),
  );
