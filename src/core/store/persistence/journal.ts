import type { Middleware } from 'redux';
import { getSession, getWorkOwner } from '@/core/session/session';
import { CHANGE_OWNER_MEMBER_ID, LOGOUT } from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import type { AppAction } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { createClientId } from '@/platform/identifiers/identifiers';
import type { JournalChanges, JournalEntry } from '@/platform/journalStore/types';
import { hearOtherTabs, tellOtherTabs } from '@/platform/tabs/tabs';
import { parseEntry, readOwnEntries } from './journalEntries';
import { getJournalKeeper } from './journalKeeper';
import { isOwnWork } from './ownWork';
import { PENDING_COLLECTIONS, type PendingCollection, readCollection } from './pendingCollections';
import { tellRefusedWrite } from './refusedWrites';
import { RESTORE_PENDING, type RestoredCollection } from './restorePending';

// What the user made is safe at once: every record that waits to be sent is written here, one entry a record, within
// the dispatch that made it. The slices themselves follow some seconds later, which is soon enough for all the rest.

const RETRY_PAUSE = 5000;

type Store = Pick<AppStore, 'dispatch' | 'getState'>;

interface Change {
  /** Absent: what is kept under this key goes. */
  readonly entry?: JournalEntry;
  /** It holds work of this page's user. All others only follow from what the service said. */
  readonly isOwn?: boolean;
}

let isRunning = false;
let owner: string | null = null;
/** What is not written yet, by the entry's key. */
let changes = new Map<string, Change>();
/** Answered records that stay until the slice that holds the answer is saved. */
let answered = new Map<string, Set<string>>();
/** The key that each record was first written under. What belongs to the person keeps it in another organisation. */
let keys = new Map<string, string>();
/** The copy of each entry that this page last wrote or read. */
const copies = new Map<string, string | undefined>();
let writeCount = 0;
let writing: Promise<void> = Promise.resolve();
let isWriteScheduled = false;
let isWriting = false;

const getPlace = ({ slice, field }: Pick<JournalEntry, 'slice' | 'field'>, id: string): string =>
  `${slice}/${field}/${id}`;

const keyOf = (collection: PendingCollection, id: string): string => {
  const place = getPlace(collection, id);
  const key = keys.get(place) ?? `${owner}/${place}`;
  keys.set(place, key);
  return key;
};

const getKeysInUse = (state: AppState): typeof keys =>
  new Map(
    PENDING_COLLECTIONS.flatMap((collection) =>
      [...readCollection(state, collection).keys()].flatMap((id) => {
        const place = getPlace(collection, id);
        const key = keys.get(place);
        return key ? [[place, key] as const] : [];
      }),
    ),
  );

const toWrite = (taken: typeof changes): JournalChanges => {
  const list = [...taken].map(([key, change]) => ({ ...change, key, copy: copies.get(key) }));
  return {
    puts: list.flatMap(({ entry, isOwn }) => (entry && isOwn ? [entry] : [])),
    // Another page may have gone on with the record while the service answered this one.
    followUps: list.flatMap(({ entry, isOwn, copy }) => (entry && !isOwn ? [{ entry, copy }] : [])),
    deletes: list.flatMap(({ entry, key, copy }) => (entry ? [] : [{ key, copy }])),
  };
};

const flush = async (): Promise<void> => {
  // Somebody could not wait for this turn. What came since has a turn of its own.
  if (isWriting) return;
  isWriteScheduled = false;
  if (!changes.size) return;
  writeCount += 1;
  const taken = changes;
  changes = new Map();
  isWriting = true;
  try {
    await getJournalKeeper().write(toWrite(taken));
    for (const [key, { entry }] of taken) if (entry) copies.set(key, entry.copy);
    if (owner) tellOtherTabs({ about: 'records', owner });
  } catch (error) {
    tellRefusedWrite(error);
    // They are tried again, unless a later change already replaced them.
    changes = new Map([...taken, ...changes]);
    setTimeout(scheduleWrite, RETRY_PAUSE);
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

interface RecordNews {
  readonly isOwn?: boolean;
  readonly answer?: string;
}

const putRecord = (
  collection: PendingCollection,
  id: string,
  record: unknown,
  { isOwn, answer }: RecordNews,
): void => {
  const key = keyOf(collection, id);
  const { slice, field } = collection;
  answered.get(slice)?.delete(key);
  const entry = {
    key,
    owner: key.slice(0, -getPlace(collection, id).length - 1),
    slice,
    field,
    id,
    text: JSON.stringify(record),
    savedAt: Date.now(),
    copy: createClientId(),
    answer,
  };
  // Own work stays that when something follows from it, until the service has answered it.
  changes.set(key, { entry, isOwn: isOwn || (!answer && changes.get(key)?.isOwn) });
};

const deleteEntry = (key: string): void => {
  changes.set(key, {});
};

const noteAnswered = (slice: string, key: string): void => {
  answered.set(slice, (answered.get(slice) ?? new Set()).add(key));
};

type ActionText = () => string | undefined;

/** The action as a text, made when somebody needs it. */
const describe = (action: AppAction): ActionText => {
  let text: string | undefined;
  return () => {
    try {
      text ??= JSON.stringify(action);
    } catch (error) {
      captureException(error, { type: action.type });
    }
    return text;
  };
};

const isAnswerTo = ({ sentBy = [] }: PendingCollection, { type }: AppAction): boolean =>
  sentBy.some((request) => resolve(request) === type);

const dropRecord = (
  collection: PendingCollection,
  id: string,
  record: unknown,
  action: AppAction,
  getText: ActionText,
): void => {
  const key = keyOf(collection, id);
  const isAnswered = isAnswerTo(collection, action);
  if (isAnswered || collection.isUnited) {
    // The page that heard the answer itself writes it down.
    if (isAnswered && !action.isFromOtherTab) putRecord(collection, id, record, { answer: getText() });
    noteAnswered(collection.slice, key);
  } else {
    deleteEntry(key);
  }
  keys.delete(getPlace(collection, id));
};

/** Writes what an action did to the records that wait. True when it took some off the list. */
const recordChanges = (
  before: AppState,
  after: AppState,
  action: AppAction,
  getText: ActionText,
): boolean => {
  let hasDropped = false;
  const news = { isOwn: isOwnWork(action) };
  for (const collection of PENDING_COLLECTIONS) {
    const old = readCollection(before, collection);
    const current = readCollection(after, collection);
    if (old === current) continue;
    const isPending = collection.isPending ?? (() => true);
    for (const [id, record] of current) {
      if (record !== old.get(id) && isPending(record)) putRecord(collection, id, record, news);
    }
    for (const [id, record] of old) {
      const isWaiting = current.has(id) && isPending(current.get(id));
      if (isWaiting || !isPending(record)) continue;
      dropRecord(collection, id, record, action, getText);
      hasDropped = true;
    }
  }
  if (changes.size) scheduleWrite();
  return hasDropped;
};

/** What the service has confirmed, no other page may send again. */
const tellOfDrop = (action: AppAction, getText: ActionText): void => {
  const text = action.isFromOtherTab ? undefined : getText();
  if (owner && text) tellOtherTabs({ about: 'action', owner, text });
};

/** Phones name no copies: nobody else writes there. */
const isKnownCopy = ({ key, copy }: JournalEntry): boolean => copy === undefined || copies.get(key) === copy;

/** This page has newer work on the record, or the service's answer to this very copy. */
const isSettled = (entry: JournalEntry): boolean => {
  const { key, slice } = entry;
  if (changes.get(key)?.isOwn) return true;
  return isKnownCopy(entry) && (changes.has(key) || Boolean(answered.get(slice)?.has(key)));
};

/** What the device holds of a collection and the store doesn't, or holds in an older copy. */
const compare = (
  state: AppState,
  collection: PendingCollection,
  entries: readonly JournalEntry[],
): RestoredCollection & { readonly answers: readonly string[] } => {
  const { slice, field, isPending } = collection;
  const held = readCollection(state, collection);
  const own = entries.filter((entry) => entry.slice === slice && entry.field === field);
  const records: Record<string, unknown> = {};
  const answers: string[] = [];
  for (const entry of own) {
    if (isSettled(entry)) continue;
    changes.delete(entry.key);
    answered.get(slice)?.delete(entry.key);
    copies.set(entry.key, entry.copy);
    if (entry.answer) {
      noteAnswered(slice, entry.key);
      answers.push(entry.answer);
    }
    if (JSON.stringify(held.get(entry.id)) === entry.text) continue;
    const record = parseEntry(entry);
    if (record === undefined) continue;
    records[entry.id] = record;
    keys.set(getPlace(entry, entry.id), entry.key);
  }
  const kept = new Set(own.map(({ key }) => key));
  const isGone = (id: string): boolean => {
    const key = keys.get(getPlace(collection, id));
    return Boolean(key?.startsWith(`${owner}/`)) && !kept.has(key ?? '') && !changes.get(key ?? '')?.entry;
  };
  return { slice, field, records, removed: isPending ? [] : [...held.keys()].filter(isGone), answers };
};

/**
 * Lays the journal's copies of the user's unsent work over the store's: at the start and after a sign-in, and whenever
 * another page of the same browser may have gone on with a record.
 */
export const takeNewestRecords = async (
  { dispatch, getState }: Store,
  isFromOtherTab?: boolean,
): Promise<void> => {
  const of = getWorkOwner(getSession());
  if (!isRunning || !of) return;
  await whenJournaled();
  const countBefore = writeCount;
  const entries = await readOwnEntries(of);
  if (getWorkOwner(getSession()) !== of) return;
  // Somebody went on meanwhile: what was read may be older than what is there.
  if (writeCount !== countBefore) return takeNewestRecords({ dispatch, getState }, isFromOtherTab);
  owner = of;
  const compared = PENDING_COLLECTIONS.map((collection) => compare(getState(), collection, entries));
  const collections = compared.filter(
    ({ records, removed }) => Object.keys(records).length || removed?.length,
  );
  if (collections.length) dispatch({ type: RESTORE_PENDING, collections, isFromOtherTab });
  for (const [index, { records }] of compared.entries()) {
    const collection = PENDING_COLLECTIONS[index];
    if (!collection) continue;
    const waiting = readCollection(getState(), collection);
    for (const id of Object.keys(records))
      if (!waiting.has(id)) noteAnswered(collection.slice, keyOf(collection, id));
  }
  // The service has answered these before, and the slices don't know it yet.
  for (const text of new Set(compared.flatMap(({ answers }) => answers)))
    dispatch({ ...JSON.parse(text), readNumber: undefined, isFromJournal: true });
};

/** From now on what changes is written. Call it once the kept state has been restored. */
export const startJournal = (store: Store): void => {
  isRunning = true;
  owner = getWorkOwner(getSession());
  hearOtherTabs((message) => {
    if (!('owner' in message) || message.owner !== owner) return;
    if (message.about === 'action')
      store.dispatch({ ...JSON.parse(message.text), readNumber: undefined, isFromOtherTab: true });
    else takeNewestRecords(store, true).catch(captureException);
  });
};

/** Call it before a slice is written; call what it gives back when the slice is safely on the device. */
export const beforeSliceSave = (slice: string): (() => void) => {
  const waitingKeys = [...(answered.get(slice) ?? [])];
  return () => {
    const waiting = answered.get(slice);
    for (const key of waitingKeys) {
      if (!waiting?.delete(key)) continue;
      deleteEntry(key);
    }
    if (changes.size) scheduleWrite();
  };
};

/**
 * Watches what every action does to the records that wait. A session that ends empties the slices, but not the journal:
 * the same user finds the work again at the next sign-in.
 */
export const journalMiddleware: Middleware<object, AppState> = (store) => (next) => (given) => {
  const action = given as AppAction;
  const before = store.getState();
  const result = next(action);
  if (!isRunning || action.type === RESTORE_PENDING || action.isFromJournal) return result;

  const newOwner = getWorkOwner(getSession());
  if (newOwner === owner && action.type !== LOGOUT && action.type !== CHANGE_OWNER_MEMBER_ID) {
    const getText = describe(action);
    if (owner && recordChanges(before, store.getState(), action, getText)) tellOfDrop(action, getText);
    return result;
  }

  owner = newOwner;
  answered = new Map();
  keys = getKeysInUse(store.getState());
  takeNewestRecords(store as Store).catch(captureException);
  return result;
};
