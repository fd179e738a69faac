/*
 * Merges confirmed and pending records into one map, once for ordinary attempts and once for
 * sessions. The inner selectors take only the records slice and compare its maps, so changes
 * elsewhere in the state leave the merged result as it is.
 */
import type { Map } from 'immutable';
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import type { Id } from '../records/common';
import type { LessonActive } from '../records/progress';

// The learner's records as they stand now: what was changed here stands before what the service confirmed.

export type RecordsById = Map<Id, LessonActive>;
type RecordsState = AppState['lessonsActive'];

/**
 * The merge is shallow: a pending record replaces the stored one whole, not field by field. A
 * stored 50 and a pending 100 under one id give the pending object.
 */
const merge = (stored: RecordsById, pending: RecordsById): RecordsById => stored.merge(pending);

export const allActiveLessons: (records: RecordsState) => RecordsById = createSelector(
  [
    ({ lessonsActive }: RecordsState) => lessonsActive,
    ({ lessonsActiveTemp }: RecordsState) => lessonsActiveTemp,
  ],
  merge,
);

const allSessionActiveLessons: (records: RecordsState) => RecordsById = createSelector(
  [
    ({ lessonsActiveSessions }: RecordsState) => lessonsActiveSessions,
    ({ lessonsActiveTempSessions }: RecordsState) => lessonsActiveTempSessions,
  ],
  merge,
);

/** By lesson id. */
export const selectAllActiveLessons = (state: AppState): RecordsById => allActiveLessons(state.lessonsActive);

/** By session id. */
export const selectAllSessionActiveLessons = (state: AppState): RecordsById =>
  allSessionActiveLessons(state.lessonsActive);
