import { isMap, type Map } from 'immutable';
import { uniteLists } from '@/core/model/uniting/uniteLists';
import { RESTORE_LATE } from '@/core/store/persistence/lateSlices';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredDiscussion } from '@/core/store/state/social';
import type { AppAction } from '@/core/store/types';

// On a slow line a list can come after what was done since it was asked for. It must not undo that.

interface GuardedRecords {
  readonly slice: keyof AppState;
  /** A map of records. Absent: each field of the slice counts as a record. */
  readonly field?: string;
  /** Where both copies can hold what the other one lacks. Else the newer one stays as it is. */
  readonly unite?: (late: unknown, newer: unknown, wasLost: (partId: string) => boolean) => unknown;
  /** The parts that can go one by one. */
  readonly listParts?: (record: unknown) => readonly string[];
}

/** A reply that was written meanwhile stays, one that was deleted doesn't return, and those of others that the list brings come. */
const uniteDiscussions = (
  late: StoredDiscussion,
  newer: StoredDiscussion,
  wasDeleted: (commentId: string) => boolean,
): StoredDiscussion => ({
  ...late,
  comments: uniteLists(
    late.comments?.filter(({ _id }) => !wasDeleted(_id)),
    newer.comments,
    { keyOf: ({ _id }) => _id, choose: (_late, own) => own },
  ),
});

/** What people change and lists bring again. */
const GUARDED_RECORDS: readonly GuardedRecords[] = [
  { slice: 'battles', field: 'battles' },
  {
    slice: 'comment',
    field: 'discussions',
    unite: (late, newer, wasLost) =>
      late && newer ? uniteDiscussions(late as StoredDiscussion, newer as StoredDiscussion, wasLost) : newer,
    listParts: (discussion) =>
      (discussion as StoredDiscussion | undefined)?.comments?.map(({ _id }) => _id) ?? [],
  },
  { slice: 'lessonSession', field: 'lessonSessions' },
  { slice: 'memberTips', field: 'tips' },
  { slice: 'tips', field: 'tips' },
  { slice: 'tipsActive', field: 'tipsActivePersisted' },
  { slice: 'tipsMetrics', field: 'metrics' },
  { slice: 'milestones', field: 'milestones' },
  { slice: 'userNotifications', field: 'userNotifications' },
  { slice: 'userProfile' },
];

type Records = Map<string, unknown> | Readonly<Record<string, unknown>>;
type RootReducer = (state: AppState | undefined, action: AppAction) => AppState;

const read = (state: AppState | undefined, { slice, field }: GuardedRecords): Records | undefined => {
  const value = state?.[slice] as unknown as Readonly<Record<string, Records>> | undefined;
  return field ? value?.[field] : value;
};

const write = (state: AppState, { slice, field }: GuardedRecords, records: Records): AppState => ({
  ...state,
  [slice]: field ? { ...state[slice], [field]: records } : records,
});

const get = (records: Records | undefined, id: string): unknown =>
  isMap(records) ? records.get(id) : (records as Readonly<Record<string, unknown>> | undefined)?.[id];

const idsOf = (records: Records | undefined): Iterable<string> =>
  isMap(records) ? (records.keys() as Iterable<string>) : Object.keys(records ?? {});

const put = (records: Records, id: string, value: unknown): Records => {
  if (isMap(records)) return value === undefined ? records.delete(id) : records.set(id, value);
  return { ...records, [id]: value };
};

/**
 * Every request has a number (`requestNumber` at its start), and the answer to one that only reads says which it was
 * (`readNumber`). A record that was changed, removed or confirmed after that request began keeps its copy; so does one
 * that a later request has brought.
 */
export const keepNewerCopies = (reduce: RootReducer): RootReducer => {
  let latestRequest = 0;
  /** The latest request that had begun when a record got its copy. */
  const knownSince = new globalThis.Map<string, number>();
  /** The same for parts that a record has lost. */
  const lostSince = new globalThis.Map<string, number>();

  return (state, action) => {
    const readNumber: number | undefined = action.readNumber;
    let next = reduce(state, action);
    // What the device kept is older than any request: thousands of records need no mark.
    const isAtStart = readNumber === undefined && !latestRequest && !action.requestNumber;
    if (isAtStart || action.type === RESTORE_LATE) return next;
    for (const guarded of GUARDED_RECORDS) {
      const before = read(state, guarded);
      const after = read(next, guarded);
      if (before === after || !after) continue;
      let kept = after;
      for (const id of new Set([...idsOf(before), ...idsOf(after)])) {
        if (get(before, id) === get(after, id)) continue;
        const name = `${guarded.slice}/${guarded.field}/${id}`;
        const [earlier, later] = [get(before, id), get(after, id)];
        if (readNumber === undefined || (knownSince.get(name) ?? 0) < readNumber) {
          const since = readNumber === undefined ? latestRequest : readNumber - 1;
          knownSince.set(name, since);
          const parts = new Set(guarded.listParts?.(later));
          for (const part of guarded.listParts?.(earlier) ?? [])
            if (!parts.has(part)) lostSince.set(`${name}/${part}`, since);
        } else {
          const wasLost = (part: string) => (lostSince.get(`${name}/${part}`) ?? 0) >= readNumber;
          kept = put(kept, id, guarded.unite ? guarded.unite(later, earlier, wasLost) : earlier);
        }
      }
      if (kept !== after) next = write(next, guarded, kept);
    }
    latestRequest = Math.max(latestRequest, action.requestNumber ?? 0);
    return next;
  };
};
