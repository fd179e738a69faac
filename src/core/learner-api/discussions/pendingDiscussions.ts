import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredComment } from '@/core/store/state/social';

const getDiscussions = (state: AppState) => state.comment.discussions;

/** Discussions that were opened on the device and wait to be sent. */
export const discussionsToCreate = createSelector([getDiscussions], (discussions) =>
  discussions.toList().filter(({ toCreate }) => toCreate),
);

export type PendingComment = StoredComment & { readonly _discussionId: Id };

/** Replies, likes and votes that wait. Those of a discussion that waits itself go after it. */
export const commentsToCreate = createSelector([getDiscussions], (discussions): readonly PendingComment[] =>
  [...discussions.values()]
    .filter(({ toCreate }) => !toCreate)
    .flatMap(({ _id, comments }) =>
      comments.filter(({ toCreate }) => toCreate).map((comment) => ({ ...comment, _discussionId: _id })),
    ),
);
