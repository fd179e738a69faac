/*
 * Reads a lesson's autosaved changes from the store: what still waits for synchronization, and
 * what undo and redo take next. The selectors start from `getEntries`, and the undo and redo lists
 * pass through the same filter and differ in the `archived` flag alone. `groupByProductionVersion`
 * stands apart: it gets its entries as an argument and sorts them under the published versions.
 */
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import type { AuthoredLesson } from '../records';
import { getMemberLesson, type LessonChange, type LessonHistoryEntry } from './editorState';

type Entries = readonly LessonHistoryEntry[];
type MaybeLesson = AuthoredLesson | null | undefined;

/**
 * One shared array: a new empty one at each call would look like changed input to the selectors
 * and make them compute again.
 */
const NO_ENTRIES: Entries = [];

export const isAutoSaveInProgress = (state: AppState): boolean => getMemberLesson(state).isAutoSaveInProgress;

const getEntries = (state: AppState, lessonId?: Id): Entries =>
  getMemberLesson(state).autosave.data.get(lessonId ?? '') ?? NO_ENTRIES;

const getEntriesOfLesson = (state: AppState, lesson: MaybeLesson): Entries => getEntries(state, lesson?._id);
const getVersion = (_state: AppState, lesson: MaybeLesson): number => lesson?.version ?? 0;

export const selectUnsynchronizedHistories = createSelector([getEntries], (entries) =>
  entries.filter(({ changes }) => changes?.toSynchronize),
);

export const selectUpdatedUnsynchronizeHistories = createSelector([getEntries], (entries) =>
  entries.filter(({ changes }) => changes?.toUpdate),
);

/**
 * Counts operations, not entries: one marked both `toSynchronize` and `toUpdate` counts twice.
 */
export const remainingSynchronizeOperations = (state: AppState, lessonId: Id): number =>
  selectUnsynchronizedHistories(state, lessonId).length +
  selectUpdatedUnsynchronizeHistories(state, lessonId).length;

/**
 * An entry with neither date gets 0 and so sorts behind the dated ones.
 */
const getDate = ({ changes }: LessonHistoryEntry): number =>
  changes?.creationDate ?? changes?.lastUpdate ?? 0;

/**
 * `filter` makes a copy, so reversing and sorting in place leave the store's list alone. The sort
 * is stable, and the reversal before it puts the later stored of two equal dates first: a (5), b
 * (5), c (3) become b, a, c. Entries without `changes` drop out.
 */
const listNewestFirst = (entries: Entries, version: number, isUndone: boolean): Entries =>
  entries
    .filter(
      ({ changes }) =>
        changes?.sourceHistoryVersion === version &&
        !changes.deleted &&
        Boolean(changes.archived) === isUndone,
    )
    .reverse()
    .sort((one, other) => getDate(other) - getDate(one));

/** The changes that stand, of the lesson's current version. */
export const selectAutoSaveHistory = createSelector([getEntriesOfLesson, getVersion], (entries, version) =>
  listNewestFirst(entries, version, false),
);

/** The changes that were undone and can be done again. */
export const selectAutoSaveArchivedHistory = createSelector(
  [getEntriesOfLesson, getVersion],
  (entries, version) => listNewestFirst(entries, version, true),
);

export const getAutoSaveHistoryForVersion = createSelector(
  [selectAutoSaveHistory, (_state: AppState, _lesson: MaybeLesson, version: number) => version],
  (entries, version) => entries.filter(({ changes }) => changes?.sourceHistoryVersion === version),
);

/** The change that undo takes back. */
export const getLatestPatch = (state: AppState, lesson: MaybeLesson): LessonChange | undefined =>
  selectAutoSaveHistory(state, lesson)[0]?.changes;

/** The change that redo makes again: of those undone, the last to be undone is the oldest. */
export const getFirstUnPatch = (state: AppState, lesson: MaybeLesson): LessonChange | undefined =>
  selectAutoSaveArchivedHistory(state, lesson).at(-1)?.changes;

interface PublishedVersion {
  readonly version: number;
}

interface VersionGroups<Version> {
  readonly productionVersions?: readonly (Version & { readonly autosave: Entries })[];
  readonly unpublished?: Entries;
  readonly combination?: readonly Version[];
}

/** Each published version with the changes that led to it, newest first. */
export const groupByProductionVersion = <Version extends PublishedVersion>(
  versions: readonly Version[] | undefined,
  entries: Entries | undefined,
  currentVersion: number,
): VersionGroups<Version> => {
  // Before the first publication all entries count as unpublished.
  if (!versions?.length) return { unpublished: entries, combination: versions };
  // Without entries there is no `productionVersions`: callers must be ready for the plain
  // `combination` instead.
  if (!entries?.length) return { combination: versions };
  const getGroup = (version: number): Entries =>
    entries.filter(({ changes }) => changes?.sourceHistoryVersion === version);
  // Changes made on one version lead to the next: version 3 gets the entries whose
  // `sourceHistoryVersion` is 2, and with a current version of 3 those made on 3 are unpublished.
  // Reversing gives newest first provided that the entries come oldest first.
  return {
    productionVersions: versions.map((version) => ({
      ...version,
      autosave: getGroup(version.version - 1).toReversed(),
    })),
    unpublished: getGroup(currentVersion),
  };
};
