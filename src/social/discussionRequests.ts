/*
 * Builds the requests for discussions: reading those of a lesson, starting one, answering,
 * removing and reporting. Most go through requestAction, which gets the request, an action type
 * and, where needed, the data that belongs to it. Removing is put together by hand, because one
 * kind of failure has to count as success there.
 */
import { catchError, type Observable, of, tap, throwError } from 'rxjs';
import type { Id } from '@/model/records/common';
import type { Discussion, DiscussionComment } from '@/model/records/social';
import type { RequestFailure } from '@/platform/network/types';
import {
  FETCH_USER_DISCUSSIONS_FOR_LESSON,
  REMOVE_COMMENT,
  REPORT_COMMENT,
  SEND_CREATE_DISCUSSION,
  SEND_POST_NEW_COMMENT_IN_DISCUSSION,
} from '@/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/store/request/requestAction';
import { apiRequest } from '@/store/request/requestHelper';
import { resolve } from '@/store/request/suffixes';
import { del, get, post, put } from '@/store/request/urlBuilder';
import type { CommentReference, StoredDiscussion } from '@/store/state/social';
import type { Thunk } from '@/store/types';
import type { PendingComment } from './pendingDiscussions';

export const fetchDiscussionsForLesson = (lessonId: Id): RequestThunk<readonly Discussion[]> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', lessonId, 'comments']),
    FETCH_USER_DISCUSSIONS_FOR_LESSON,
  );

/**
 * The discussion is passed twice: as the body for the service and as the data that goes with the
 * action.
 */
export const sendCreateDiscussion = (discussion: StoredDiscussion): RequestThunk<Discussion> =>
  requestAction(
    post(({ segments }) => [segments, 'comments', 'discussions'], { body: discussion }),
    SEND_CREATE_DISCUSSION,
    discussion,
  );

export const sendPostComment = ({
  _discussionId,
  ...comment
}: PendingComment): RequestThunk<DiscussionComment> => {
  // toCreate is left out of the body but stays in the comment that goes with the action. The
  // discussion's id travels in the path instead.
  const { toCreate: _local, ...body } = comment;
  return requestAction(
    post(({ segments }) => [segments, 'comments', 'discussions', _discussionId, 'comment'], { body }),
    SEND_POST_NEW_COMMENT_IN_DISCUSSION,
    { comment, discussionId: _discussionId },
  );
};

/** Without a comment the reference means the whole discussion. */
const pathOf =
  ({ commentId, discussionId }: CommentReference, action: string) =>
  () => ['users', 'comments', ...(commentId ? [commentId] : []), 'discussions', discussionId, action];

/**
 * Removes a comment or a discussion here at once, and at the service. An answer that it is done, or was done before,
 * confirms the removal as the event server does: its event may never come.
 */
export const removeComment =
  (item: CommentReference): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const { commentId, discussionId } = item;
    // This comes before the request, so the item is gone without waiting for the answer. A 404
    // becomes an ordinary value below and so reaches the confirming dispatch; other failures skip
    // it and go on to the subscriber.
    dispatch({ type: REMOVE_COMMENT, originalData: { item, commentId, discussionId } });
    return apiRequest(dispatch, getState, del(pathOf(item, 'remove'))).pipe(
      catchError((failure: RequestFailure) =>
        failure.status === 404 ? of(undefined) : throwError(() => failure),
      ),
      tap(() => dispatch({ type: resolve(REMOVE_COMMENT), data: { commentId, discussionId } })),
    );
  };

/**
 * For comment c1 in discussion d1 the path is users/comments/c1/discussions/d1/report; without a
 * comment, c1 drops out. The path says it all, so the body is empty.
 */
export const reportComment = (item: CommentReference): RequestThunk<unknown> =>
  requestAction(put(pathOf(item, 'report'), { body: {} }), REPORT_COMMENT, { item, ...item });
