/*
 * Builds the requests that add, update, archive and list the entries of a lesson's change history.
 */
import { memberUrl } from '@/core/back-office/requests/memberUrl';
import type { Id } from '@/core/model/records/common';
import type { UrlBuilder } from '@/core/store/request/types';
import type { LessonHistoryEntry } from '../editing/editorState';

/**
 * Reshapes the entry: `_id` moves up beside the lesson's identifier, and the other three fields go
 * under `change`.
 */
export const addHistoryEntryUrl = ({ _lessonId, changes }: LessonHistoryEntry): UrlBuilder => {
  // An entry without changes gives undefined fields instead of throwing.
  const { _id, diffPatch, lastUpdate, sourceHistoryVersion } = changes ?? {};
  return memberUrl('POST', ['lesson-history'], {
    body: { lessonId: _lessonId, _id, change: { diffPatch, lastUpdate, sourceHistoryVersion } },
  });
};

/**
 * Sends the entry in its own shape, not the reshaped one used for adding.
 */
export const updateHistoryEntryUrl = (entry: LessonHistoryEntry): UrlBuilder =>
  memberUrl('PUT', ['lesson-history'], { body: entry });

export const archiveLessonHistoryUrl = (entryId: Id): UrlBuilder =>
  memberUrl('POST', ['lesson-history', entryId, 'archive']);

export interface HistoryFilter {
  readonly lessonId: Id;
  readonly version?: number;
  readonly filterUserId?: Id;
  readonly startDate?: string | number;
}

/**
 * The lesson goes into the path; the other filters become the query.
 */
export const lessonHistoriesUrl = ({
  lessonId,
  ...query
}: HistoryFilter): UrlBuilder<readonly LessonHistoryEntry[]> =>
  memberUrl('GET', ['lesson-history', lessonId, 'changes'], { query });
