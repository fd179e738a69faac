import { DISCUSSION_LIST_TYPE } from '@/core/model/discussion/listTypes';
import type { Id } from '@/core/model/records/common';
import type { Discussion } from '@/core/model/records/social';

type PlaceKey = '_lessonId' | '_lessonSessionId' | '_tipsId' | 'timelineActionCommonId';

/**
 * What people talk about: the fields that all discussions of a place carry, and that name its room. A lesson is
 * `{ _lessonId }`, a chapter of it has `_notionId` as well, and `context` names the page or question, or the chapter once
 * more; a talk of two people is `{ _receiverId, context }`, seen from either side.
 */
export type DiscussionPlace = Pick<Discussion, PlaceKey | '_notionId' | '_receiverId' | 'context'>;

const KEYS: Readonly<Record<string, PlaceKey>> = {
  [DISCUSSION_LIST_TYPE.TIMELINE]: 'timelineActionCommonId',
  [DISCUSSION_LIST_TYPE.LESSON]: '_lessonId',
  [DISCUSSION_LIST_TYPE.LESSON_CONTENT_PAGE]: '_lessonId',
  [DISCUSSION_LIST_TYPE.LESSON_SESSION]: '_lessonSessionId',
  [DISCUSSION_LIST_TYPE.TIPS]: '_tipsId',
};

/** The field that ties a discussion to its content. Talks between two people have none. */
const getDiscussionIdKeyFromType = (type: string | undefined): PlaceKey | undefined =>
  type && Object.hasOwn(KEYS, type) ? KEYS[type] : undefined;

interface PlaceParams {
  /** One of the discussion list types. */
  readonly type?: string;
  readonly contentId?: Id;
  readonly subContentId?: Id;
}

/** The place that an address or a notification names. */
export const getPlaceFromParams = ({
  type,
  contentId,
  subContentId,
}: PlaceParams): DiscussionPlace | undefined => {
  const key = getDiscussionIdKeyFromType(type);
  if (!key || !contentId) return undefined;
  const place = { [key]: contentId };
  if (type !== DISCUSSION_LIST_TYPE.LESSON_CONTENT_PAGE || !subContentId) return place;
  // Others look for what is said about a chapter under both keys.
  return { ...place, _notionId: subContentId, context: { type: 'content', _id: subContentId } };
};

/** What an address says of a place. */
export const getPlaceParams = (place: DiscussionPlace): PlaceParams => {
  if (place.timelineActionCommonId)
    return { type: DISCUSSION_LIST_TYPE.TIMELINE, contentId: place.timelineActionCommonId };
  if (place._tipsId) return { type: DISCUSSION_LIST_TYPE.TIPS, contentId: place._tipsId };
  if (place._lessonSessionId)
    return { type: DISCUSSION_LIST_TYPE.LESSON_SESSION, contentId: place._lessonSessionId };
  return { type: DISCUSSION_LIST_TYPE.LESSON, contentId: place._lessonId };
};

const isBetween = (
  { _userId, _receiverId }: Pick<Discussion, '_userId' | '_receiverId'>,
  one: Id | undefined,
  other: Id,
): boolean => (_userId === one && _receiverId === other) || (_userId === other && _receiverId === one);

/** A chapter shows what is said on any of its pages; a lesson, what is said about it as a whole. */
export const isInPlace = (
  discussion: Omit<Discussion, 'comments'>,
  { _notionId, context, _receiverId, ...content }: DiscussionPlace,
  ownUserId: Id | undefined,
): boolean => {
  const { context: own } = discussion;
  const isWholeChapter = Boolean(_notionId) && context?._id === _notionId;
  if (!isWholeChapter && own?._id !== context?._id) return false;
  if (_receiverId) return own?.type === context?.type && isBetween(discussion, ownUserId, _receiverId);
  const keys = Object.keys(content) as PlaceKey[];
  return (
    keys.length > 0 &&
    (discussion._notionId ?? undefined) === _notionId &&
    keys.every((key) => content[key] !== undefined && discussion[key] === content[key])
  );
};
