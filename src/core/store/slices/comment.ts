/*
 * Keeps the discussions with their comments, and beside them drafts, watchers, translations,
 * streamed text and notes of removals and reports. What the user writes or removes is shown at
 * once and confirmed later by the resolved action. Comments marked toCreate are carried over
 * whenever a list from the service replaces the stored one, until that list has their id. The
 * notes in commentsToRemove and commentsToReport stay until their confirmation comes. Streamed
 * text is passing: a fetch that brings discussions, an update, a new discussion or a restart
 * clears it.
 */
import { Map } from 'immutable';
import type { Id } from '@/core/model/records/common';
import type { Discussion, DiscussionComment } from '@/core/model/records/social';
import {
  CANCEL_LIKE,
  CREATE_LIKE,
  CREATE_NEW_COMMENT,
  CREATE_NEW_DISCUSSION,
  DOWN_VOTE,
  FETCH_DISCUSSION_WATCHERS,
  FETCH_USER_DISCUSSIONS,
  FETCH_USER_DISCUSSIONS_FOR_LESSON,
  KEEP_COMMENT_DRAFT,
  RECEIVE_DISCUSSION_DATA,
  RECEIVE_STREAMED_DATA,
  REMOVE_COMMENT,
  REPORT_COMMENT,
  SEND_CREATE_DISCUSSION,
  SEND_POST_NEW_COMMENT_IN_DISCUSSION,
  SYNC_DISCUSSIONS,
  TRANSLATE_COMMENT_STARTED,
  TRANSLATE_COMMENT_SUCCESS,
  UNWATCH_DISCUSSION,
  WATCH_DISCUSSION,
} from '@/core/store/actions/generalActionTypes';
import { reject, resolve } from '@/core/store/request/suffixes';
import type {
  CommentReference,
  CommentState,
  DiscussionWatcher,
  StoredComment,
  StoredDiscussion,
} from '@/core/store/state/social';
import type { AppAction } from '@/core/store/types';
import { mergeDeep } from '@/helpers/mergeDeep';
import { REHYDRATE, restoreSlice } from './restoreSlice';

const TWO_DAYS = 2 * 24 * 60 * 60 * 1000;

const initialState: CommentState = {
  drafts: Map(),
  discussions: Map(),
  discussionWatchers: Map(),
  translations: Map(),
  translationsInProgress: Map(),
  streamingData: Map(),
  commentsToRemove: Map(),
  commentsToReport: Map(),
  status: null,
  since: Date.now() - TWO_DAYS,
};

/** The service's list, with the entries of the user's own that it does not know yet. */
const withUnsentComments = (
  received: readonly StoredComment[] = [],
  stored: readonly StoredComment[] = [],
): readonly StoredComment[] => {
  const known = new Set(received.map(({ _id }) => _id));
  // With [first] received and [first, own] stored, own marked toCreate, the result is [first,
  // own]. Once own is received as well, the stored copy is left out and nothing is doubled. A
  // stored comment without the mark is not added back.
  const unsent = stored.filter(({ _id, toCreate }) => toCreate && !known.has(_id));
  return unsent.length ? [...received, ...unsent] : received;
};

const receiveDiscussions = (state: CommentState, received: readonly Discussion[]): CommentState => ({
  ...state,
  status: 'loading-success',
  // What was being written when the line broke has come whole, or is sent anew.
  streamingData: received.length ? Map() : state.streamingData,
  discussions: state.discussions.withMutations((discussions) => {
    for (const discussion of received) {
      // The stored discussion is read before it is overwritten, because its unsent comments are
      // needed after the merge.
      const stored = discussions.get(discussion._id);
      const merged = mergeDeep<StoredDiscussion>(stored, discussion);
      discussions.set(discussion._id, {
        ...merged,
        comments: withUnsentComments(merged.comments, stored?.comments),
      });
    }
  }),
});

/** The service knows a discussion of the user's under an id of its own from now on. */
const confirmDiscussion = (state: CommentState, sent: StoredDiscussion, answer: Discussion): CommentState => {
  const stored = state.discussions.get(sent._id);
  // A discussion removed before its answer came stays removed.
  if (!stored) return state;
  const discussion: StoredDiscussion = {
    ...answer,
    comments: withUnsentComments(answer.comments, stored.comments),
  };
  // Delete has to come before set: when both ids are the same, the other order would throw away
  // what was just stored.
  return { ...state, discussions: state.discussions.delete(sent._id).set(answer._id, discussion) };
};

const receiveUpdate = (state: CommentState, data: Discussion): CommentState => {
  const stored = state.discussions.get(data._id);
  // An update is read for its first comment alone; further ones are ignored when the discussion is
  // already held. An unknown discussion is stored as it came.
  const incoming: StoredComment | undefined = data.comments?.[0];
  const streamingData = Map<string, never>();
  if (!stored) return { ...state, streamingData, discussions: state.discussions.set(data._id, data) };

  let { comments = [] } = stored;
  if (incoming?._id) {
    // Its id was given by its author's device: what still waits here is never taken for it.
    const place = comments.findIndex(({ _id }) => _id === incoming._id);
    // The incoming comment replaces the stored one whole, so a toCreate mark goes with it unless
    // the incoming one has it too.
    comments = place < 0 ? [...comments, incoming] : comments.with(place, incoming);
  }
  const isSelectedDiscussion = data.isSelectedDiscussion ?? false;
  return {
    ...state,
    streamingData,
    discussions: state.discussions.set(data._id, { ...stored, comments, isSelectedDiscussion }),
  };
};

/**
 * Also takes likes and votes, which are kept in the same list as the comments. A discussion that
 * is not held yet is created around the entry.
 */
const addComment = (
  state: CommentState,
  discussionId: Id,
  comment: StoredComment | DiscussionComment,
): CommentState => {
  const discussion = state.discussions.get(discussionId) ?? { _id: discussionId, comments: [] };
  const comments = [...(discussion.comments ?? []), comment];
  return { ...state, discussions: state.discussions.set(discussionId, { ...discussion, comments }) };
};

const replaceComment = (state: CommentState, discussionId: Id, answer: DiscussionComment): CommentState => {
  const discussion = state.discussions.get(discussionId);
  const place = discussion?.comments.findIndex(({ _id }) => _id === answer._id) ?? -1;
  // The guard on place is needed because with(-1) would replace the last comment instead of none.
  // An answer for a comment that has gone meanwhile is dropped.
  if (!discussion || place < 0) return state;
  const comments = discussion.comments.with(place, answer);
  return { ...state, discussions: state.discussions.set(discussionId, { ...discussion, comments }) };
};

/** Without a comment the whole discussion goes. */
const remove = (state: CommentState, { commentId, discussionId }: CommentReference): CommentState => {
  if (!commentId) return { ...state, discussions: state.discussions.delete(discussionId) };
  const discussion = state.discussions.get(discussionId);
  // Returning the same state when there is nothing to take out lets a removal be applied twice
  // without harm, as happens on its confirmation.
  if (!discussion?.comments.some(({ _id }) => _id === commentId)) return state;
  const comments = discussion.comments.filter(({ _id }) => _id !== commentId);
  return { ...state, discussions: state.discussions.set(discussionId, { ...discussion, comments }) };
};

/**
 * Notes are stored and deleted under this key, so an action and its confirmation have to name the
 * same comment, or the same discussion when no comment is meant.
 */
const keyOf = ({ commentId, discussionId }: CommentReference): Id => commentId ?? discussionId;

const mergeWatchers = (state: CommentState, watchers: readonly DiscussionWatcher[]): CommentState => ({
  ...state,
  discussionWatchers: state.discussionWatchers.withMutations((map) => {
    for (const watcher of watchers) {
      // Merged into what is held: a watcher entry with a few fields leaves the others as they
      // were.
      map.set(watcher._discussionId, mergeDeep(map.get(watcher._discussionId), watcher));
    }
  }),
});

/** What was being translated or written when the app closed will never be finished. */
const restore = (action: AppAction): CommentState | undefined => {
  const restored = restoreSlice('comment', initialState, action);
  const { translationsInProgress, streamingData } = initialState;
  return restored && { ...restored, translationsInProgress, streamingData };
};

export const comment = (state = initialState, action: AppAction): CommentState => {
  const { data, payload, originalData } = action;
  switch (action.type) {
    case FETCH_USER_DISCUSSIONS:
      return { ...state, status: 'loading' };
    case resolve(FETCH_USER_DISCUSSIONS):
    case resolve(FETCH_USER_DISCUSSIONS_FOR_LESSON):
      return receiveDiscussions(state, payload ?? []);
    case reject(FETCH_USER_DISCUSSIONS):
      return { ...state, status: 'loading-error' };
    case CREATE_NEW_DISCUSSION: {
      const { discussion } = action;
      // Without a discussion the action still clears the streamed text.
      const discussions = discussion ? state.discussions.set(discussion._id, discussion) : state.discussions;
      return { ...state, discussions, streamingData: Map() };
    }
    case RECEIVE_DISCUSSION_DATA:
      return receiveUpdate(state, data);
    case RECEIVE_STREAMED_DATA:
      return { ...state, streamingData: state.streamingData.set(data.roomId, data) };
    case resolve(SEND_CREATE_DISCUSSION):
      return confirmDiscussion(state, originalData, payload);
    case CREATE_NEW_COMMENT:
      return addComment(state, action.discussionId, action.comment);
    case KEEP_COMMENT_DRAFT: {
      const { draftKey, draft } = action;
      const drafts = draft.text ? state.drafts.set(draftKey, draft) : state.drafts.delete(draftKey);
      // An emptied text deletes its draft. Immutable returns the same map when nothing changed, so
      // deleting a draft that was never there leaves the state untouched.
      return drafts === state.drafts ? state : { ...state, drafts };
    }
    case CREATE_LIKE:
    case CANCEL_LIKE:
    case DOWN_VOTE:
      return addComment(state, action.discussionId, action.like);
    case resolve(SEND_POST_NEW_COMMENT_IN_DISCUSSION):
      // The answer is matched by its own _id, so it must come back under the id the comment was
      // written with.
      return replaceComment(state, originalData.discussionId, payload);
    case REMOVE_COMMENT: {
      // Taken from view at once, while the item is noted until the service confirms.
      const removed = remove(state, originalData);
      return {
        ...removed,
        commentsToRemove: state.commentsToRemove.set(keyOf(originalData), originalData.item),
      };
    }
    case resolve(REMOVE_COMMENT):
      // Removed once more, as a fetch between the request and its confirmation may have brought
      // the comment back. A confirmed report, in contrast, just drops its note.
      return { ...remove(state, data), commentsToRemove: state.commentsToRemove.delete(keyOf(data)) };
    case REPORT_COMMENT: {
      const removed = remove(state, originalData);
      return {
        ...removed,
        commentsToReport: state.commentsToReport.set(keyOf(originalData), originalData.item),
      };
    }
    case resolve(REPORT_COMMENT):
      return { ...state, commentsToReport: state.commentsToReport.delete(keyOf(originalData)) };
    case resolve(SYNC_DISCUSSIONS): {
      const removals: readonly CommentReference[] = payload ?? [];
      // Each removal works on the result of the one before. The time moves on even when the list
      // is empty.
      return { ...removals.reduce(remove, state), since: Date.now() };
    }
    case TRANSLATE_COMMENT_STARTED:
      return { ...state, translationsInProgress: state.translationsInProgress.set(data._id, true) };
    case TRANSLATE_COMMENT_SUCCESS:
      // The text is stored and the progress mark taken away in one step, so no state between shows
      // neither.
      return {
        ...state,
        translations: state.translations.set(data._id, action.translatedText),
        translationsInProgress: state.translationsInProgress.delete(data._id),
      };
    case resolve(FETCH_DISCUSSION_WATCHERS):
      return mergeWatchers(state, payload ?? []);
    case resolve(WATCH_DISCUSSION):
    case resolve(UNWATCH_DISCUSSION):
      return mergeWatchers(state, [payload]);
    case REHYDRATE:
      return restore(action) ?? state;
    default:
      return state;
  }
};
