/*
 * Describes what users say to each other and what they are told: discussions with their comments,
 * the actions of a feed, and notifications. A discussion names the object it is attached to by id,
 * and a notification carries many of the same ids in `data`, which lets both lead to the same
 * lesson, tip or session. For a feed action that link is `timelineActionCommonId`, which matches
 * `commonId` and not `_id`.
 */
import type { Id, Iso, Ms, Txt } from './common';
import type { Lesson } from './lessons';
import type { Person, ScoreEntry } from './people';
import type { Tip } from './tips';

export interface Discussion {
  readonly _id: Id;
  /** the opening message */
  readonly title?: Txt;
  /**
   * Required, so a discussion without replies has an empty list rather than none.
   */
  readonly comments: readonly DiscussionComment[];
  readonly _userId?: Id;
  readonly user?: Person;
  readonly userName?: string;
  readonly lang?: string;
  /**
   * The device's date is typed `Ms` while the next two are `Iso`, so convert before comparing or
   * sorting across them.
   */
  readonly clientCreationDate?: Ms;
  readonly creationDate?: Iso;
  readonly lastUpdate?: Iso;
  readonly isSelectedDiscussion?: boolean;
  /** what it belongs to, one group of keys: */
  readonly _lessonId?: Id;
  readonly _notionId?: Id;
  readonly timelineActionCommonId?: Id;
  readonly _tipsId?: Id;
  readonly _lessonSessionId?: Id;
  readonly _receiverId?: Id;
  readonly context?: {
    readonly type?: 'entry-quizz' | 'content' | 'end-quizz' | 'coaching-session' | 'chatbot';
    readonly _id: Id;
    readonly channelName?: string;
  };
  readonly userConversationRole?: 'assistant';
  readonly isThinking?: boolean;
}

export interface DiscussionComment {
  readonly _id: Id;
  readonly _discussionId?: Id;
  /**
   * Votes share the list with messages, so counting messages needs a filter: the entries
   * 'comment', 'upvote' and 'upvote-cancel' give a length of 3 but only one message.
   */
  readonly type: 'comment' | 'upvote' | 'upvote-cancel' | 'downvote';
  readonly _userId?: Id;
  readonly user?: Person;
  readonly userName?: string;
  readonly body?: Txt;
  readonly lang?: string;
  readonly userConversationRole?: 'assistant';
  readonly isThinking?: boolean;
  readonly clientCreationDate?: Ms;
  readonly creationDate?: Iso;
  readonly lastUpdate?: Iso;
}

export interface TimelineAction {
  readonly _id: Id;
  /** the same in every feed that shows it */
  readonly commonId?: Id;
  readonly createdAt?: Iso;
  /** first = its feed; empty = mainFeed */
  readonly _userGroupIds?: readonly Id[];
  /**
   * The last value is an instruction rather than something to show: `data.deletedActionId` names
   * the action to take away.
   */
  readonly actionType:
    | 'activity-capsule-published'
    | 'activity-share-capsule'
    | 'activity-new-badge'
    | 'activity-tips-published'
    | 'activity-tips-news-published'
    | 'activity-share-tips'
    | 'activity-tips-question-published'
    | 'auto-memorization-suggestion'
    | 'auto-ranking'
    | 'remove-timeline-action-by-id';
  /**
   * Not tied to `actionType` by the compiler, so check that the part you need is present, whatever
   * the type says.
   */
  readonly data?: {
    readonly lesson?: Lesson;
    readonly tips?: Tip;
    readonly badge?: {
      readonly _badgeId?: Id;
      readonly name: Txt;
    };
    readonly ranking?: {
      /**
       * A list in spite of its name: search it by `_userId` instead of indexing it by user.
       */
      readonly scoreMap?: readonly ScoreEntry[];
    };
    readonly sourceUser?: Person;
    readonly deletedActionId?: Id;
  };
}

export interface NotificationHistoryItem {
  readonly _id: Id;
  readonly title?: Txt;
  readonly body?: Txt;
  readonly seen?: boolean;
  readonly creationDate?: Iso;
  readonly lastUpdate?: Iso;
  /** types: section 5.9 */
  readonly destination?: {
    readonly type?: string;
    readonly destinationId?: string;
  };
  readonly data?: {
    readonly battleId?: string;
    readonly senderId?: Id;
    readonly userGroupId?: Id;
    readonly userIds?: readonly Id[];
    readonly targetUserId?: Id;
    readonly _discussionId?: Id;
    readonly _lessonId?: Id;
    readonly _notionId?: Id;
    readonly _lessonSessionId?: Id;
    readonly timelineActionCommonId?: Id;
    readonly tipsCid?: string;
    readonly _tipsId?: Id;
    readonly mergeToken?: string;
  };
}
