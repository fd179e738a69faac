/*
 * Turns reading, opening, answering, removing and reporting discussions and comments into requests
 * to the service. Except for the removal, these go through requestAction with a built request, an
 * action type and, where needed, data for the action. The removal dispatches its own actions
 * around apiRequest, since the store has to change before the answer comes and one kind of failure
 * counts as success.
 */
import { catchError, type Observable, of, tap, throwError } from 'rxjs';
import type { Id } from '@/core/model/records/common';
import type { Discussion, DiscussionComment } from '@/core/model/records/social';
import {
  FETCH_USER_DISCUSSIONS_FOR_LESSON,
  REMOVE_COMMENT,
  REPORT_COMMENT,
  SEND_CREATE_DISCUSSION,
  SEND_POST_NEW_COMMENT_IN_DISCUSSION,
} from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { apiRequest } from '@/core/store/request/requestHelper';
import { resolve } from '@/core/store/request/suffixes';
import { del, get, post, put } from '@/core/store/request/urlBuilder';
import type { CommentReference, StoredDiscussion } from '@/core/store/state/social';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';
import type { PendingComment } from './pendingDiscussions';

export const fetchDiscussionsForLesson = (lessonId: Id): RequestThunk<readonly Discussion[]> =>
  requestAction(
    get(({ segment }) => [segment, 'lessons', lessonId, 'comments']),
    FETCH_USER_DISCUSSIONS_FOR_LESSON,
  );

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
  // The toCreate mark belongs to the store on the device, so it is taken out of the body. The
  // action data below still gets the comment with its mark, and _discussionId goes into the path.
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
    dispatch({ type: REMOVE_COMMENT, originalData: { item, commentId, discussionId } });
    // A 404 becomes a plain value and so still runs through tap, which dispatches the resolved
    // action. Any other failure is thrown again and skips tap, so nothing is confirmed. The order
    // matters: with tap ahead of catchError, a 404 would confirm nothing.
    return apiRequest(dispatch, getState, del(pathOf(item, 'remove'))).pipe(
      catchError((failure: RequestFailure) =>
        failure.status === 404 ? of(undefined) : throwError(() => failure),
      ),
      tap(() => dispatch({ type: resolve(REMOVE_COMMENT), data: { commentId, discussionId } })),
    );
  };

/**
 * The action data carries the reference twice, whole as item and spread into its own fields, like
 * the originalData of removeComment.
 */
export const reportComment = (item: CommentReference): RequestThunk<unknown> =>
  requestAction(put(pathOf(item, 'report'), { body: {} }), REPORT_COMMENT, { item, ...item });
