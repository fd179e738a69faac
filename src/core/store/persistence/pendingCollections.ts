import { isMap, Map } from 'immutable';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredDiscussion } from '@/core/store/state/social';

type PendingRecords = Map<string, unknown>;

export interface PendingCollection {
  readonly slice: keyof AppState;
  readonly field: string;
  /** For a collection in which only some records wait to be sent. */
  readonly isPending?: (record: unknown) => boolean;
  /**
   * The service takes most records twice without a second effect, so they stay in the journal until the slice with the
   * answer is saved. These it would count twice: they leave at the answer.
   */
  readonly isCountedTwice?: boolean;
}

const hasUnsentWork = (record: unknown): boolean => {
  const { toCreate, comments = [] } = record as StoredDiscussion;
  return Boolean(toCreate) || comments.some((comment) => comment.toCreate);
};

/** Where the slices keep what the user made and the service has not confirmed. */
export const PENDING_COLLECTIONS: readonly PendingCollection[] = [
  { slice: 'lessonsActive', field: 'lessonsActiveTemp' },
  { slice: 'lessonsActive', field: 'lessonsActiveTempSessions' },
  { slice: 'lessonsActive', field: 'lessonsActiveArchiveTemp' },
  { slice: 'battles', field: 'tempBattles' },
  { slice: 'battles', field: 'battleActiveLessonUpdates' },
  // Sent again, a question that was validated meanwhile would wait for its validation once more.
  { slice: 'memberTips', field: 'tempTips', isCountedTwice: true },
  { slice: 'tipsActive', field: 'tipsActive' },
  { slice: 'tipsMetrics', field: 'actions' },
  { slice: 'comment', field: 'discussions', isPending: hasUnsentWork },
  { slice: 'comment', field: 'commentsToRemove' },
  { slice: 'comment', field: 'commentsToReport' },
  // A message that was sent must not be found half written as well.
  { slice: 'comment', field: 'drafts', isCountedTwice: true },
  { slice: 'share', field: 'lessonsSharedTemp', isCountedTwice: true },
  { slice: 'share', field: 'tipsSharedTemp', isCountedTwice: true },
  { slice: 'lessonsActivity', field: 'lessonRatingsTemp', isCountedTwice: true },
  { slice: 'lessonsSuggestion', field: 'lessonsSuggestionTemp' },
  { slice: 'revisions', field: 'revisions', isCountedTwice: true },
  { slice: 'badgeRules', field: 'badgesToMarkAsRead' },
  { slice: 'userActivity', field: 'formDrafts', isCountedTwice: true },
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
