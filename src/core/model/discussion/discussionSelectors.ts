/*
 * Turns stored discussions into threads ready to show to the signed-in reader. A place first picks
 * its discussions, sorted by date; then hidden messages are dropped and the rest get their text,
 * translation flags and author. Both steps are cached separately, so a new translation does not
 * repeat the search, and a change to one discussion leaves the threads of the others as they were.
 * This holds as long as the state is replaced and never changed in place.
 */
import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import { getUserId } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';
import type {
  CommentReference,
  CommentState,
  StoredComment,
  StoredDiscussion,
} from '@/core/store/state/social';
import { memo } from '@/helpers/memo';
import { getDiscussionComments, getLikers, getUserVoteCount, sortByDate } from './entries';
import { type DiscussionPlace, isInPlace } from './places';

/** What is added to a message for its reader. */
interface Decoration {
  /** In the reader's language once it was translated. */
  readonly body: string;
  readonly translationInProgress: boolean;
  /**
   * True while a translation can still be asked for: the message has a known language other than
   * the reader's, and none is stored yet.
   */
  readonly translationEnabled: boolean;
  readonly isMyDiscussion: boolean;
  /**
   * The reader's own profile as long as the message waits to be created, otherwise the stored
   * author.
   */
  readonly user?: Person;
}

/**
 * The id of the discussion is added because a reply, once taken out of its thread, would not show
 * where it belongs.
 */
export type Reply = Omit<StoredComment, 'user' | 'body'> & Decoration & { readonly _discussionId: Id };
export type Thread = Omit<StoredDiscussion, 'user'> & Decoration & { readonly replies: readonly Reply[] };
/** A reply, or the message that opens a discussion. */
export type Message = Reply | Thread;

/**
 * decorateDiscussion gives every thread a `replies` array, if need be an empty one, so its
 * presence is the mark and not its length.
 */
export const isThread = (message: Message): message is Thread => 'replies' in message;

/** The signed-in user. */
type Reader = Person & { readonly locale?: string };
type Texts = Pick<CommentState, 'translations' | 'translationsInProgress'>;

/**
 * Serves openers and replies alike; they differ in where the original text comes from, `title` for
 * the one and `body` for the other. Translations are looked up by message id, and an empty one
 * counts as none.
 */
const decorate = (
  item: StoredDiscussion | StoredComment,
  original: string | undefined,
  { translations, translationsInProgress }: Texts,
  me: Reader,
): Decoration => ({
  body: translations.get(item._id) || original || '',
  translationInProgress: translationsInProgress.has(item._id),
  translationEnabled: Boolean(item.lang) && item.lang !== me.locale && !translations.get(item._id),
  isMyDiscussion: item._userId === me._id,
  user: item.toCreate ? me : item.user,
});

/** Stays the same object for as long as nothing changes about the discussion: its row is not drawn again. */
const decorateDiscussion = memo(
  (
    discussion: StoredDiscussion,
    translations: CommentState['translations'],
    translationsInProgress: CommentState['translationsInProgress'],
    hidden: ReadonlySet<Id>,
    me: Reader,
  ): Thread => {
    // Put together here and not by the caller: a fresh object among the arguments would differ on
    // each call and defeat the memo.
    const texts = { translations, translationsInProgress };
    return {
      ...discussion,
      ...decorate(discussion, discussion.title, texts, me),
      replies: getDiscussionComments(discussion)
        .filter(({ _id }) => !hidden.has(_id))
        .map((reply) => ({
          ...reply,
          ...decorate(reply, reply.body, texts, me),
          _discussionId: discussion._id,
        })),
    };
  },
);

type References = Map<Id, CommentReference>;

/** A message that is being removed or reported is gone for the reader, whatever the service still answers. */
const selectHidden = createSelector(
  [({ comment }: AppState) => comment.commentsToRemove, ({ comment }: AppState) => comment.commentsToReport],
  (toRemove: References, toReport: References): ReadonlySet<Id> =>
    new Set([...toRemove.keys(), ...toReport.keys()]),
);

const getMe = ({ userProfile }: AppState): Reader => userProfile as unknown as Reader;

/**
 * Yields a function that holds the current texts, hidden ids and reader. It is replaced when one
 * of these changes, which makes selectThreads run again. Hidden ids are applied twice: here to
 * whole discussions, and in decorateDiscussion to their replies.
 */
const selectDecorator = createSelector(
  [
    ({ comment }: AppState) => comment.translations,
    ({ comment }: AppState) => comment.translationsInProgress,
    selectHidden,
    getMe,
  ],
  (translations, translationsInProgress, hidden, me) =>
    (discussions: readonly StoredDiscussion[]): readonly Thread[] =>
      discussions
        .filter(({ _id }) => !hidden.has(_id))
        .map((discussion) =>
          decorateDiscussion(discussion, translations, translationsInProgress, hidden, me),
        ),
);

const getDiscussions = ({ comment }: AppState): CommentState['discussions'] => comment.discussions;

/**
 * Depends on the whole map of discussions, so any change to one of them repeats the search. The
 * untouched discussions remain the same objects, which lets decorateDiscussion reuse their
 * threads. The own id is needed to match talks between two people.
 */
const findInPlace = memo(
  (
    discussions: CommentState['discussions'],
    place: DiscussionPlace,
    ownUserId: Id | undefined,
  ): readonly StoredDiscussion[] =>
    sortByDate([...discussions.values()].filter((discussion) => isInPlace(discussion, place, ownUserId))),
);

/** The discussions of a place, oldest first. */
export const selectThreads: (state: AppState, place: DiscussionPlace) => readonly Thread[] = createSelector(
  [
    selectDecorator,
    (state: AppState, place: DiscussionPlace) => findInPlace(getDiscussions(state), place, getUserId(state)),
  ],
  (show, discussions) => show(discussions),
);

/**
 * Goes through the same decorator as the lists, by way of a list of one. A hidden discussion is
 * filtered out there, so `[0]` gives undefined, just as for an unknown id.
 */
export const selectThread = (state: AppState, discussionId: Id): Thread | undefined => {
  const discussion = getDiscussions(state).get(discussionId);
  return discussion && selectDecorator(state)([discussion])[0];
};

/**
 * Compares user ids, so it depends on who is signed in and not on the discussion alone.
 */
export const doIlikeDiscussion = (state: AppState, discussion: StoredDiscussion): boolean =>
  getLikers(discussion).some(({ _userId }) => _userId === getUserId(state));

/** The own net vote on an answer: above 0 for, below 0 against. */
export const getOwnUserVoteCount = (state: AppState, discussion: StoredDiscussion): number =>
  getUserVoteCount(getUserId(state), discussion);

/** Messages of the other one that the user has not opened yet. */
export const selectUnreadDiscussionIdsArrayInConversation: (
  state: AppState,
  place: DiscussionPlace,
) => readonly Id[] = createSelector(
  [
    selectThreads,
    ({ comment }: AppState) => comment.discussionWatchers,
    getUserId as (state: AppState) => Id | undefined,
  ],
  (threads, watchers, ownUserId) =>
    threads
      .filter(({ _id, _receiverId }) => _receiverId === ownUserId && !watchers.has(_id))
      .map(({ _id }) => _id),
);
