import type { TimelineAction } from '../src/core/model/records/social';
import { allPeople, getGroupIds } from './accounts';
import { groups } from './content/groups';
import { newId } from './content/ids';
import { COMPANY } from './content/organisationIds';
import type { Person } from './content/people';
import { badgeRules } from './content/rewards';
import type { Data, Stored } from './data';
import { findLesson } from './lessons';
import { showPersonById } from './people';
import { rankByPoints } from './rules/rankings';
import { getReaderGroups } from './tips';

export const MAIN_FEED = 'mainFeed';

interface FeedContent {
  readonly lessonId?: string;
  readonly tipCid?: string;
  readonly badgeId?: string;
  readonly userId?: string;
}

interface NewItem {
  /** The same event is told once, however often it is reported. */
  readonly key: string;
  readonly actionType: TimelineAction['actionType'];
  /** Groups whose feed shows it; without one it stands in the main feed. */
  readonly feedIds: readonly string[];
  readonly content: FeedContent;
}

export const addToFeed = (data: Data, { key, actionType, feedIds, content }: NewItem): void => {
  const commonId = newId();
  for (const feedId of feedIds.length ? feedIds : [MAIN_FEED]) {
    const place = `${feedId}/${key}`;
    if (data.find('feed-item', place)) continue;
    const item = { commonId, feedId, actionType, content, createdAt: data.now() };
    data.keep('feed-item', place, item);
  }
};

/** Everybody of the organisation with the feed who has points. */
const getStaff = (data: Data): readonly Person[] =>
  allPeople(data).filter(
    ({ organisations, points, isDisabled }) => organisations.includes(COMPANY) && points > 0 && !isDisabled,
  );

/** A tip may have been kept for some groups since it was told to everybody. */
const isTold = (data: Data, { feedId, content }: Stored): boolean => {
  const { tipCid } = content as FeedContent;
  const groups = getReaderGroups((tipCid && data.find('tip', tipCid)) || {});
  return !groups.length || groups.includes(String(feedId));
};

const getItems = (data: Data): readonly Stored[] =>
  data.getKept('feed-item').filter((item) => isTold(data, item));

/** Items hold references: what they show is always the latest. */
const write = (data: Data, { _id, commonId, feedId, actionType, content, createdAt }: Stored) => {
  const { lessonId, tipCid, badgeId, userId } = content as FeedContent;
  const badge = badgeRules.find((rule) => rule._id === badgeId);
  return {
    _id,
    commonId,
    createdAt,
    actionType,
    _userGroupIds: feedId === MAIN_FEED ? [] : [feedId],
    data: {
      lesson: findLesson(lessonId),
      tips: tipCid && data.find('tip', tipCid),
      badge: badge && { _badgeId: badge._id, name: badge.name },
      ranking: actionType === 'auto-ranking' ? { scoreMap: rankByPoints(data, getStaff(data)) } : undefined,
      sourceUser: showPersonById(data, userId),
    },
  };
};

export const getFeedIds = (data: Data, person: Person): readonly string[] => {
  const own = getGroupIds(data, person);
  const communities = groups.filter(({ record }) => record.fluxCommunity && own.includes(record._id));
  return [MAIN_FEED, ...communities.map(({ record }) => record._id)];
};

export interface FeedQuery {
  readonly firstId?: string;
  readonly lastId?: string;
  readonly limit?: string;
}

/** Newest first: only items newer than `firstId` and older than `lastId`. */
export const readFeeds = (
  data: Data,
  feedIds: readonly string[],
  { firstId, lastId, limit }: FeedQuery,
): readonly object[] =>
  getItems(data)
    .filter(
      ({ _id, feedId }) =>
        feedIds.includes(String(feedId)) && (!firstId || _id > firstId) && (!lastId || _id < lastId),
    )
    .sort((one, other) => (one._id < other._id ? 1 : -1))
    .slice(0, Number(limit) || undefined)
    .map((item) => write(data, item));

// Pins

const getPinKey = (feedId: string, commonId: string): string => `${feedId}/${commonId}`;

/** A feed has one pinned item: the new one takes the place of the one before. */
export const pin = (data: Data, feedId: string, commonId: string): void => {
  for (const pinned of data.getKept('pin'))
    if (pinned.feedId === feedId) unpin(data, feedId, String(pinned.commonId));
  data.keep('pin', getPinKey(feedId, commonId), { feedId, commonId });
};

export const unpin = (data: Data, feedId: string, commonId: string): void =>
  data.forget('pin', getPinKey(feedId, commonId));

export const readPinned = (data: Data, feedId: string): readonly object[] =>
  getItems(data)
    .filter((item) => item.feedId === feedId && data.find('pin', getPinKey(feedId, String(item.commonId))))
    .map((item) => write(data, item));
