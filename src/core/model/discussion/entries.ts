import type { Id, Ms } from '@/core/model/records/common';
import type { DiscussionComment } from '@/core/model/records/social';
import type { StoredComment, StoredDiscussion } from '@/core/store/state/social';
import { memo } from '@/helpers/memo';

// One list holds all that happens to a discussion: replies, likes, likes taken back, and votes.

type Entries = { readonly comments?: readonly StoredComment[] };
type Dated = Pick<DiscussionComment, 'clientCreationDate' | 'creationDate'>;

const getEntries = ({ comments }: Entries): readonly StoredComment[] => comments ?? [];

/** By its author's clock. One that is fast does not count: nobody writes after the service has it. */
export const getSentAt = ({ clientCreationDate, creationDate }: Dated): Ms => {
  const takenAt = creationDate ? Date.parse(creationDate) : undefined;
  return Math.min(clientCreationDate ?? takenAt ?? 0, takenAt ?? Number.POSITIVE_INFINITY);
};

/** When something is written after all of this. By a clock that is slow it would stand above what it answers. */
export const getTimeAfter = (items: readonly Dated[]): Ms =>
  items.reduce((time, item) => Math.max(time, getSentAt(item) + 1), Date.now());

const getTakenAt = ({ creationDate = '' }: Dated): string => creationDate;

/** Oldest first. An answer that carries the date of its question is told from it by when the service took each. */
export const sortByDate = <Item extends Dated>(items: readonly Item[]): readonly Item[] =>
  [...items].sort(
    (one, other) => getSentAt(one) - getSentAt(other) || getTakenAt(one).localeCompare(getTakenAt(other)),
  );

const isReply = ({ type }: Pick<DiscussionComment, 'type'>): boolean => type === 'comment';

export const getDiscussionComments = memo((discussion: Entries): readonly StoredComment[] =>
  sortByDate(getEntries(discussion).filter(isReply)),
);

/** Discussions and their replies; likes don't count. */
export const getNbDiscussions = memo((discussions: readonly Entries[]): number =>
  discussions.reduce((sum, discussion) => sum + 1 + getEntries(discussion).filter(isReply).length, 0),
);

// Likes

/** Who likes a discussion now, the latest first. A like that is still to be sent stands before all others. */
export const getLikers = memo((discussion: Entries): readonly StoredComment[] => {
  const likes = new Map<Id | undefined, StoredComment>();
  for (const entry of getEntries(discussion)) {
    if (entry.type === 'upvote') likes.set(entry._userId, entry);
    if (entry.type === 'upvote-cancel') likes.delete(entry._userId);
  }
  const getLikedAt = ({ lastUpdate }: StoredComment): Ms =>
    lastUpdate ? Date.parse(lastUpdate) : Number.POSITIVE_INFINITY;
  return [...likes.values()].sort((one, other) =>
    getLikedAt(one) === getLikedAt(other) ? 0 : getLikedAt(other) - getLikedAt(one),
  );
});

// Votes on the answers to a question

const VOTES: { readonly [Type in DiscussionComment['type']]?: number } = { upvote: 1, downvote: -1 };

export const getUserVoteCount = (userId: Id | undefined, discussion: Entries): number =>
  getEntries(discussion)
    .filter(({ _userId }) => _userId === userId)
    .reduce((sum, { type }) => sum + (VOTES[type] ?? 0), 0);

/** Each voter counts once, however often they pressed. */
export const getDiscussionVotesNb = memo((discussion: Entries): number =>
  [...new Set(getEntries(discussion).map(({ _userId }) => _userId))].reduce(
    (sum, userId) => sum + Math.sign(getUserVoteCount(userId, discussion)),
    0,
  ),
);

/** The chosen answer, then the best rated, then the latest. */
export const sortQuestionDiscussions = <Discussion extends StoredDiscussion>(
  discussions: readonly Discussion[],
): readonly Discussion[] =>
  [...discussions].sort(
    (one, other) =>
      Number(other.isSelectedDiscussion ?? false) - Number(one.isSelectedDiscussion ?? false) ||
      getDiscussionVotesNb(other) - getDiscussionVotesNb(one) ||
      getSentAt(other) - getSentAt(one),
  );
