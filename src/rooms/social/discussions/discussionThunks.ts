/*
 * Turns what a user does in a discussion into store actions: opening one, commenting, voting and
 * translating. Comments and votes are built by one helper as entries marked to be created, and
 * travel in an action with the id of their discussion. Votes depend on what the store holds at the
 * moment of the press. Translating differs: it returns an observable, and the caller has to
 * subscribe before a result is stored.
 */
import { catchError, type Observable, tap, throwError } from 'rxjs';
import { translateText } from '@/core/learner-api/translation/requests';
import {
  doIlikeDiscussion,
  getOwnUserVoteCount,
  isThread,
  type Message,
} from '@/core/model/discussion/discussionSelectors';
import { getTimeAfter } from '@/core/model/discussion/entries';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import type { DiscussionComment } from '@/core/model/records/social';
import { getUserDisplayName } from '@/core/model/user/names';
import { getUserId } from '@/core/model/user/users';
import {
  CANCEL_LIKE,
  CREATE_LIKE,
  CREATE_NEW_COMMENT,
  DOWN_VOTE,
  TRANSLATE_COMMENT_STARTED,
  TRANSLATE_COMMENT_SUCCESS,
} from '@/core/store/actions/generalActionTypes';
import type { StoredComment, StoredDiscussion } from '@/core/store/state/social';
import type { Thunk } from '@/core/store/types';
import { createObjectId } from '@/platform/identifiers/identifiers';
import { createDiscussion } from './createDiscussion';

// All of it is on the device at once, and sent as soon as there is a line.

const createEntry =
  (discussionId: Id, fields: Pick<DiscussionComment, 'type' | 'body'>): Thunk<StoredComment> =>
  (_dispatch, getState) => {
    // A discussion the store does not hold still gets its entry; the time is then worked out from
    // an empty list.
    const discussion = getState().comment.discussions.get(discussionId);
    return {
      ...fields,
      _id: createObjectId(),
      _discussionId: discussionId,
      _userId: getUserId(getState()),
      userName: getUserDisplayName(getState().userProfile),
      clientCreationDate: getTimeAfter(discussion ? [discussion, ...discussion.comments] : []),
      toCreate: true,
    };
  };

export const writeDiscussion =
  (place: DiscussionPlace, title: string): Thunk =>
  (dispatch, getState) => {
    const _userId = getUserId(getState());
    // Without words or a user id nothing is opened. Only the check trims: the title is passed on
    // with its outer spaces.
    if (!title.trim() || !_userId) return;
    dispatch(createDiscussion({ ...place, _userId, title }));
  };

export const createComment =
  (discussionId: Id, body: string): Thunk =>
  (dispatch) => {
    if (!body.trim()) return;
    const comment = dispatch(createEntry(discussionId, { type: 'comment', body }));
    dispatch({ type: CREATE_NEW_COMMENT, comment, discussionId });
  };

export const toggleLike =
  (discussion: StoredDiscussion): Thunk =>
  (dispatch, getState) => {
    // Read once, before anything changes, so that entry and action agree: 'upvote-cancel' goes
    // with CANCEL_LIKE, 'upvote' with CREATE_LIKE.
    const isLiked = doIlikeDiscussion(getState(), discussion);
    const like = dispatch(createEntry(discussion._id, { type: isLiked ? 'upvote-cancel' : 'upvote' }));
    dispatch({ type: isLiked ? CANCEL_LIKE : CREATE_LIKE, like, discussionId: discussion._id });
  };

// Votes on the answers to a question: one more press the other way takes a vote back.

export const upvote =
  (discussion: StoredDiscussion): Thunk =>
  (dispatch, getState) => {
    // A count above 0 ends it. At -1 the same plain 'upvote' is added as at 0: there is no
    // cancelling type here as there is for likes.
    if (getOwnUserVoteCount(getState(), discussion) > 0) return;
    const like = dispatch(createEntry(discussion._id, { type: 'upvote' }));
    dispatch({ type: CREATE_LIKE, like, discussionId: discussion._id });
  };

export const downvote =
  (discussion: StoredDiscussion): Thunk =>
  (dispatch, getState) => {
    // The mirror of the check for upvotes: at 1 or 0 a 'downvote' is added, below 0 nothing is.
    if (getOwnUserVoteCount(getState(), discussion) < 0) return;
    const like = dispatch(createEntry(discussion._id, { type: 'downvote' }));
    dispatch({ type: DOWN_VOTE, like, discussionId: discussion._id });
  };

export const translateComment =
  (message: Message): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const { comment, userProfile } = getState();
    const discussionId = isThread(message) ? message._id : message._discussionId;
    const discussion = comment.discussions.get(discussionId);
    // The stored text goes first, the title for a thread and the body for a comment. The message's
    // own body serves only where the store yields null or undefined; an empty stored text is used
    // as it is.
    const source = isThread(message)
      ? discussion?.title
      : discussion?.comments.find(({ _id }) => _id === message._id)?.body;
    const data = { _id: message._id };
    // Without a text the message reads as it was written, and can be translated again.
    const finish = (translatedText = ''): void => {
      dispatch({ type: TRANSLATE_COMMENT_SUCCESS, data, translatedText });
    };
    // Goes out as soon as the thunk runs, while the closing action waits for a subscription to the
    // returned observable.
    dispatch({ type: TRANSLATE_COMMENT_STARTED, data });
    return dispatch(
      translateText({
        text: source ?? message.body,
        target_lang: userProfile.locale,
        source_lang: message.lang,
      }),
    ).pipe(
      tap(({ body }) => finish(body?.translations?.[0]?.text)),
      catchError((failure: unknown) => {
        // A failure closes the translation too, with an empty text, and is then thrown on so that
        // the subscriber still learns of it.
        finish();
        return throwError(() => failure);
      }),
    );
  };
