import { findByToken } from './accounts';
import { coachingGroups } from './content/coaching';
import type { Person } from './content/people';
import type { Data, Fields, Stored } from './data';
import { mayRead } from './tips';

/** What the app says when it enters a room: who it is, and the keys of the room. */
export interface Join extends Fields {
  readonly _userId?: string;
  readonly _receiverId?: string;
  readonly token?: string;
  readonly lastSyncTimestamp?: number;
  readonly context?: { readonly type?: string; readonly _id?: string };
}

const ROOM_KEYS = ['_lessonId', '_notionId', '_lessonSessionId', '_tipsId', 'timelineActionCommonId'];

const isPrivate = (type: string | undefined): boolean => type === 'coaching-session' || type === 'chatbot';

const isBetween = ({ _userId, _receiverId }: Fields, one: unknown, other: unknown): boolean =>
  (_userId === one && _receiverId === other) || (_userId === other && _receiverId === one);

const isCoached = ({ context, _userId, _receiverId }: Fields): boolean =>
  coachingGroups.some(
    ({ groupId, coaches, learners }) =>
      groupId === (context as Join['context'])?._id &&
      [coaches, learners].every(
        (side) => side.includes(String(_userId)) || side.includes(String(_receiverId)),
      ),
  );

/** In a chat with the assistant only its owner writes, in a talk a coach and their learner. All else is open to everybody. */
export const mayWriteIn = (discussion: Fields, personId: string): boolean => {
  const { context, _userId, _receiverId } = discussion;
  const { type } = (context ?? {}) as { readonly type?: string };
  if (type === 'chatbot') return _receiverId === personId;
  if (type !== 'coaching-session') return true;
  return [_userId, _receiverId].includes(personId) && isCoached(discussion);
};

/** What is said about a tip is for those who may read the tip. */
export const mayReadAbout = (data: Data, person: Person | undefined, { _tipsId }: Fields): boolean => {
  const tip = data.getKept('tip').find(({ _id }) => _id === _tipsId);
  return !tip || (person !== undefined && mayRead(data, person, tip));
};

/** A talk between people is shown to them alone, a chat with the assistant to its owner. */
const isInPrivateRoom = (data: Data, join: Join, discussion: Fields): boolean => {
  const { _userId, _receiverId, context } = join;
  const own = discussion.context as Join['context'];
  if (!_userId || findByToken(data, join.token)?._id !== _userId || own?.type !== context?.type) return false;
  if (context?.type === 'chatbot') return discussion._receiverId === _userId;
  if (own?._id !== context?._id) return false;
  return _receiverId
    ? isBetween(discussion, _userId, _receiverId)
    : [discussion._userId, discussion._receiverId].includes(_userId);
};

/** A room's keys must all be the discussion's: who names the lesson or a chapter alone also hears of its pages. */
export const isInRoom = (data: Data, join: Join, discussion: Fields): boolean => {
  const own = discussion.context as Join['context'];
  if (isPrivate(join.context?.type)) return isInPrivateRoom(data, join, discussion);
  if (isPrivate(own?.type)) return false;
  const keys = ROOM_KEYS.filter((key) => join[key]);
  const isNamed = join._discussionId
    ? join._discussionId === discussion._id
    : keys.length > 0 &&
      keys.every((key) => join[key] === discussion[key]) &&
      (!join.context?._id || [own?._id, join._notionId].includes(join.context._id));
  return isNamed && mayReadAbout(data, findByToken(data, join.token), discussion);
};

export const getRoom = (data: Data, join: Join): readonly Stored[] =>
  data.getKept('discussion').filter((discussion) => isInRoom(data, join, discussion));

export const getRemovals = (data: Data, join: Join) =>
  data.records.removals
    .filter(
      ({ date, discussion }) =>
        date > (Number(join.lastSyncTimestamp) || 0) && isInRoom(data, join, discussion),
    )
    .map(({ commentId, discussionId }) => ({ commentId, discussionId }));
