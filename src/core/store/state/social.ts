/*
 * Describes discussions with their comments, and the feeds of the timeline, as the store keeps
 * them. Entries made on the device have the same types as the service's and are told apart by
 * `toCreate`, `sending` and `sendingError`. What belongs to one feed is spread over several maps
 * with the same key, so a feed is put together by looking its `FeedId` up in each.
 */
import type { Map } from 'immutable';
import type { Id, Ms } from '@/core/model/records/common';
import type { Discussion, DiscussionComment, TimelineAction } from '@/core/model/records/social';
import type { LoadingStatus } from './common';

/** An entry made on the device carries its way to the service with it. */
export type StoredComment = DiscussionComment & {
  readonly toCreate?: boolean;
  readonly sending?: boolean;
  readonly sendingError?: boolean;
};

/**
 * `comments` is left out and declared anew, because a plain intersection would keep the old type
 * in force beside the new one.
 */
export type StoredDiscussion = Omit<Discussion, 'comments'> & {
  readonly comments: readonly StoredComment[];
  readonly toCreate?: boolean;
  readonly sending?: boolean;
  readonly sendingError?: boolean;
};

export interface DiscussionWatcher {
  readonly _discussionId: Id;
  readonly mode?: 'notify' | 'silent';
}

export interface CommentReference {
  /**
   * Without it the reference names only the discussion.
   */
  readonly commentId?: Id;
  readonly discussionId: Id;
}

export interface StreamedData {
  readonly roomId: string;
  readonly body?: string;
  readonly isThinking?: boolean;
  readonly [field: string]: unknown;
}

/** A message that was begun, with the contents that it names. */
export interface CommentDraft {
  readonly text: string;
  readonly linked: readonly {
    readonly kind: 'lesson' | 'tips' | 'user';
    readonly id: Id;
    readonly title: string;
  }[];
}

export interface CommentState {
  /** By the place that they were begun in. */
  readonly drafts: Map<string, CommentDraft>;
  readonly discussions: Map<Id, StoredDiscussion>;
  readonly discussionWatchers: Map<Id, DiscussionWatcher>;
  readonly translations: Map<Id, string>;
  readonly translationsInProgress: Map<Id, true>;
  readonly streamingData: Map<string, StreamedData>;
  readonly commentsToRemove: Map<Id, CommentReference>;
  readonly commentsToReport: Map<Id, CommentReference>;
  readonly status: LoadingStatus;
  /**
   * Milliseconds and never null, unlike the `since` of `Cursor`: the two can't be exchanged.
   */
  readonly since: Ms;
}

/** "mainFeed" or a group's id. */
export type FeedId = string;

export interface TimelineActionsState {
  readonly actionsByFeed: Map<FeedId, readonly TimelineAction[]>;
  readonly pinnedActionsByFeed: Map<FeedId, readonly TimelineAction[]>;
  readonly canFetchOldActionsByFeed: Map<FeedId, boolean>;
  readonly oldActionsLoadingByFeed: Map<FeedId, boolean>;
  /**
   * One list for all feeds, so a removal noted here isn't tied to a single feed.
   */
  readonly removedActionsCommonIds: readonly string[];
  readonly lastActionSeenByFeed: Map<FeedId, Id>;
}
