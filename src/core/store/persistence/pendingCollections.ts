import { isMap, Map } from 'immutable';
import {
  CREATE_OR_UPDATE_TIP,
  FETCH_TIP_METRICS_FROM_ACTION,
  SEND_CREATE_BATTLE,
  SEND_CREATE_DISCUSSION,
  SEND_CREATE_TIPS_ACTIVE,
  SEND_POST_NEW_COMMENT_IN_DISCUSSION,
  SEND_UPDATE_ACTIVE_LESSON,
  SEND_UPDATE_BATTLE,
} from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredDiscussion } from '@/core/store/state/social';

type PendingRecords = Map<string, unknown>;

/** A slice, and one of its fields. */
type Place = {
  [Slice in keyof AppState]: { readonly slice: Slice; readonly field: keyof AppState[Slice] & string };
}[keyof AppState];

export type PendingCollection = Place & {
  /** For a collection in which only some records wait to be sent. */
  readonly isPending?: (record: unknown) => boolean;
  /**
   * Requests whose answer brings what the device shows from then on. It is written beside the record in the moment in
   * which it comes, and stays until the slice that holds it is saved. Without them a record leaves at once.
   */
  readonly sentBy?: readonly string[];
  /**
   * The slice puts what waits together with what the service has, and lets go of what is known there. Until that is saved
   * too, the device would show neither: the record stays, and may be put together once more.
   */
  readonly isUnited?: boolean;
};

const hasUnsentWork = (record: unknown): boolean => {
  const { toCreate, comments = [] } = record as StoredDiscussion;
  return Boolean(toCreate) || comments.some((comment) => comment.toCreate);
};

/** Where the slices keep what the user made and the service has not confirmed. */
export const PENDING_COLLECTIONS: readonly PendingCollection[] = [
  { slice: 'lessonsActive', field: 'lessonsActiveTemp', isUnited: true, sentBy: [SEND_UPDATE_ACTIVE_LESSON] },
  {
    slice: 'lessonsActive',
    field: 'lessonsActiveTempSessions',
    isUnited: true,
    sentBy: [SEND_UPDATE_ACTIVE_LESSON],
  },
  { slice: 'lessonsActive', field: 'lessonsActiveArchiveTemp' },
  // Nobody sits a second of a minimum time twice.
  { slice: 'lessonsActive', field: 'timeSpentByCid' },
  { slice: 'battles', field: 'tempBattles', sentBy: [SEND_CREATE_BATTLE] },
  { slice: 'battles', field: 'battleActiveLessonUpdates', isUnited: true, sentBy: [SEND_UPDATE_BATTLE] },
  { slice: 'memberTips', field: 'tempTips', sentBy: [CREATE_OR_UPDATE_TIP] },
  { slice: 'tipsActive', field: 'tipsActive', isUnited: true, sentBy: [SEND_CREATE_TIPS_ACTIVE] },
  { slice: 'tipsMetrics', field: 'actions', sentBy: [FETCH_TIP_METRICS_FROM_ACTION] },
  {
    slice: 'comment',
    field: 'discussions',
    isPending: hasUnsentWork,
    sentBy: [SEND_CREATE_DISCUSSION, SEND_POST_NEW_COMMENT_IN_DISCUSSION],
  },
  { slice: 'comment', field: 'commentsToRemove' },
  { slice: 'comment', field: 'commentsToReport' },
  { slice: 'comment', field: 'drafts' },
  { slice: 'share', field: 'lessonsSharedTemp' },
  { slice: 'share', field: 'tipsSharedTemp' },
  { slice: 'lessonsActivity', field: 'lessonRatingsTemp' },
  { slice: 'lessonsSuggestion', field: 'lessonsSuggestionTemp' },
  { slice: 'revisions', field: 'revisions' },
  { slice: 'badgeRules', field: 'badgesToMarkAsRead' },
  { slice: 'userProfile', field: 'unsaved' },
  { slice: 'userActivity', field: 'formDrafts' },
];

export const readCollection = (state: AppState, { slice, field }: PendingCollection): PendingRecords => {
  const collection = (state[slice] as unknown as Readonly<Record<string, unknown>> | undefined)?.[field];
  return isMap(collection) ? (collection as PendingRecords) : Map();
};

/** A slice as the device keeps it. What waits to be sent stands in the journal alone. */
export const withoutPending = (slice: keyof AppState, value: unknown): unknown => {
  const collections = PENDING_COLLECTIONS.filter((collection) => collection.slice === slice);
  if (!collections.length) return value;
  const kept: Record<string, unknown> = { ...(value as object) };
  for (const { field, isPending } of collections) {
    const records = kept[field];
    if (!isPending) delete kept[field];
    else if (isMap(records)) kept[field] = records.filterNot(isPending);
  }
  return kept;
};
