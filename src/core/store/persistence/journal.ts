import type { Middleware } from 'redux';
import { CHANGE_OWNER_MEMBER_ID, LOGOUT } from '@/core/store/actions/generalActionTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { journalStore } from '@/platform/journalStore/journalStore';
import type { JournalEntry } from '@/platform/journalStore/types';
import { PENDING_COLLECTIONS, type PendingCollection, readCollection } from './pendingCollections';
import { RESTORE_PENDING, type RestoredCollection } from './restorePending';

// What the user made is safe at once: every record that waits to be sent is written here, one entry a record, within
// the dispatch that made it. The slices themselves follow some seconds later, which is soon enough for all the rest.

const DAYS_KEPT = 30;
const DAY = 24 * 60 * 60 * 1000;

/** Whose work it is. Another user's sign-in on a shared device never sees it. */
const readOwner = ({ userProfile, appContextNatif }: AppState): string | null =>
  userProfile?.token && userProfile._id ? `${userProfile._id}@${appContextNatif._ownerMemberId ?? ''}` : null;

let isRunning = false;
let owner: string | null = null;
let puts = new Map<string, JournalEntry>();
let deletes = new Set<string>();
/** Answered records that stay until the slice that holds the answer is saved. */
let answered = new Map<string, Set<string>>();
let writing: Promise<void> = Promise.resolve();
let isWriteScheduled = false;
let isWriting = false;

const keyOf = ({ slice, field }: PendingCollection, id: string): string => `${owner}/${slice}/${field}/${id}`;

const flush = async (): Promise<void> => {
  isWriteScheduled = false;
  if (!puts.size && !deletes.size) return;
  const changes = { puts: [...puts.values()], deletes: [...deletes] };
  puts = new Map();
  deletes = new Set();
  isWriting = true;
  try {
    await journalStore.write(changes);
  } catch (error) {
    captureException(error, { journalEntries: changes.puts.length });
    // They go along with the next change, unless that one already replaced them.
    for (const entry of changes.puts)
      if (!puts.has(entry.key) && !deletes.has(entry.key)) puts.set(entry.key, entry);
    for (const key of changes.deletes) if (!puts.has(key)) deletes.add(key);
  } finally {
    isWriting = false;
  }
};

const scheduleWrite = (): void => {
  if (isWriteScheduled) return;
  isWriteScheduled = true;
  // All that one event changes goes into one transaction.
  writing = writing.then(flush);
};

/** Resolves once everything that was dispatched before outlives the app. Wait for it before you say "done". */
export const whenJournaled = (): Promise<void> => {
  // Somebody waits: the device writes while the screen is drawn, not after it.
  if (isWriteScheduled && !isWriting) writing = flush();
  return writing;
};

const putRecord = (collection: PendingCollection, id: string, record: unknown): void => {
  const key = keyOf(collection, id);
  deletes.delete(key);
  answered.get(collection.slice)?.delete(key);
  const { slice, field } = collection;
  puts.set(key, {
    key,
    owner: owner ?? '',
    slice,
    field,
    id,
    text: JSON.stringify(record),
    savedAt: Date.now(),
  });
};

const dropRecord = (collection: PendingCollection, id: string): void => {
  const key = keyOf(collection, id);
  if (collection.isCountedTwice) {
    puts.delete(key);
    deletes.add(key);
    return;
  }
  const waiting = answered.get(collection.slice) ?? new Set();
  waiting.add(key);
  answered.set(collection.slice, waiting);
};

const recordChanges = (before: AppState, after: AppState): void => {
  for (const collection of PENDING_COLLECTIONS) {
    const old = readCollection(before, collection);
    const current = readCollection(after, collection);
    if (old === current) continue;
    const isPending = collection.isPending ?? (() => true);
    for (const [id, record] of current) {
      if (record !== old.get(id) && isPending(record)) putRecord(collection, id, record);
    }
    for (const [id, record] of old) {
      const isWaiting = current.has(id) && isPending(current.get(id));
      if (!isWaiting && isPending(record)) dropRecord(collection, id);
    }
  }
  if (puts.size || deletes.size) scheduleWrite();
};

type CollectionBeingRead = RestoredCollection & { readonly records: Record<string, unknown> };

const readEntries = async (of: string): Promise<Map<string, CollectionBeingRead>> => {
  const entries = await journalStore.readAll();
  const oldest = Date.now() - DAYS_KEPT * DAY;
  const collections = new Map<string, CollectionBeingRead>();
  for (const { key, owner: entryOwner, slice, field, id, text, savedAt } of entries) {
    if (savedAt < oldest) {
      deletes.add(key);
      continue;
    }
    if (entryOwner !== of) continue;
    const name = `${slice}/${field}`;
    const collection = collections.get(name) ?? { slice, field, records: {} };
    collections.set(name, collection);
    try {
      collection.records[id] = JSON.parse(text);
    } catch (error) {
      captureException(error, { damagedKey: name });
    }
  }
  if (deletes.size) scheduleWrite();
  return collections;
};

/** The unsent work of the state's user, ready to be laid over the restored slices. */
export const readJournal = async (state: AppState): Promise<readonly RestoredCollection[]> => {
  const of = readOwner(state);
  if (!of) return [];
  const collections = await readEntries(of);
  for (const { slice, field, isCountedTwice } of PENDING_COLLECTIONS) {
    if (!isCountedTwice) continue;
    // The saved slice may still hold what was answered after it was saved: here the journal alone is right.
    const { records = {} } = collections.get(`${slice}/${field}`) ?? {};
    collections.set(`${slice}/${field}`, { slice, field, records, isWhole: true });
  }
  return [...collections.values()];
};

/** From now on what changes is written. Call it once the kept state has been restored. */
export const startJournal = (state: AppState): void => {
  isRunning = true;
  owner = readOwner(state);
};

/** Call it before a slice is written; call what it gives back when the slice is safely on the device. */
export const beforeSliceSave = (slice: string): (() => void) => {
  const keys = [...(answered.get(slice) ?? [])];
  return () => {
    const waiting = answered.get(slice);
    for (const key of keys) {
      if (!waiting?.delete(key)) continue;
      puts.delete(key);
      deletes.add(key);
    }
    if (deletes.size) scheduleWrite();
  };
};

const isSessionChange = ({ type }: AppAction): boolean => type === LOGOUT || type === CHANGE_OWNER_MEMBER_ID;

/**
 * Watches what every action does to the records that wait. A session that ends empties the slices, but not the journal:
 * the same user finds the work again at the next sign-in.
 */
export const journalMiddleware: Middleware<object, AppState> = (store) => (next) => (action) => {
  const before = store.getState();
  const result = next(action);
  if (!isRunning) return result;

  const after = store.getState();
  const newOwner = readOwner(after);
  if (newOwner === owner && !isSessionChange(action as AppAction)) {
    if (owner) recordChanges(before, after);
    return result;
  }

  owner = newOwner;
  answered = new Map();
  if (owner) {
    const of = owner;
    writing
      .then(() => readEntries(of))
      .then((collections) => {
        if (collections.size && owner === of) {
          store.dispatch({ type: RESTORE_PENDING, collections: [...collections.values()] });
        }
      })
      .catch((error: unknown) => captureException(error));
  }
  return result;
};
