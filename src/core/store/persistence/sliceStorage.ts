import { getRefusedSession, getSession, isSameSession, type Session } from '@/core/session/session';
import type { AppState } from '@/core/store/state/AppState';
import {
  ENDED_SESSION_KEY,
  type KeyValueStore,
  REFUSED_SESSION_KEY,
  SESSION_KEY,
  type SessionTexts,
  type StoredText,
  UNREAD,
} from '@/platform/keyValueStore/types';
import { writeBriefSessions } from './briefSessions';
import { beforeSliceSave } from './journal';
import { LATE_SLICES, type LateSlice } from './lateSlices';
import { withoutPending } from './pendingCollections';
import { getSliceKey } from './savedSlices';
import { createSliceTexts, hasNews, type KeptFields } from './sliceTexts';

type SliceKey = keyof AppState;

const LATE_KEYS = Object.keys(LATE_SLICES) as readonly LateSlice[];

interface KeptState {
  /** When the session began that the device holds. */
  readonly sessionStart: number | undefined;
  /** Its user signed out, and the app was closed before the device had forgotten them. */
  readonly hasEnded: boolean;
  readonly slices: Readonly<Record<string, unknown>>;
  /** Slices that are still to be read. */
  readonly unread: readonly LateSlice[];
}

export interface SliceStorage {
  readonly read: () => Promise<KeptState>;
  /** Gives a slice that `read` has left out; nothing when its session is over. */
  readonly readLate: (key: LateSlice) => Promise<unknown>;
  /** It is in the store from now on. What had come into it before is written with the next change. */
  readonly markLateAsSaved: (key: LateSlice, before: AppState, after: AppState) => void;
  /**
   * Writes the slices that changed since the last write; all of them when a session began or ended. False when another
   * page of this browser has signed somebody in or out meanwhile: nothing was written then. Fails when the device does.
   */
  readonly save: (state: AppState, session: Session | null) => Promise<boolean>;
  /** Has the long slices ready for the next `save`, without holding the page. Nothing when there are none. */
  readonly prepare: (getState: () => AppState) => Promise<void> | undefined;
  /** Takes a state as written: only slices that change from now on are. */
  readonly markAsSaved: (state: AppState) => void;
}

export const createSliceStorage = (
  storage: KeyValueStore,
  savedKeys: readonly SliceKey[],
  onNewSession: () => void,
  keptFields: KeptFields = {},
): SliceStorage => {
  const sliceTexts = createSliceTexts(keptFields);
  let savedState: Partial<AppState> = {};
  let savedSession = '';
  /** What the device holds of these is newer than the store: they are not written before they were read. */
  let unread: readonly LateSlice[] = [];

  const isUnread = (key: SliceKey): boolean => unread.some((late) => late === key);

  const hasChanged = (key: SliceKey, state: AppState): boolean =>
    state[key] !== savedState[key] && !isUnread(key) && hasNews(state[key], savedState[key]);

  /** Takes everything off the device, which needs no room on it. */
  const removeAll = (onlyIn: string): Promise<boolean> =>
    storage.saveSession({
      session: '',
      onlyIn,
      texts: new Map(),
      removed: savedKeys.map(getSliceKey),
    });

  const write = async (texts: SessionTexts, keys: readonly SliceKey[]): Promise<boolean> => {
    const afterSaves = keys.map(beforeSliceSave);
    const isKept = await storage.saveSession(texts);
    if (isKept) for (const afterSave of afterSaves) afterSave();
    return isKept;
  };

  return {
    read: async () => {
      const [mark, ended, ...pairs] = await storage.getMultipleItems(
        [SESSION_KEY, ENDED_SESSION_KEY, ...savedKeys.map(getSliceKey)],
        LATE_KEYS.map(getSliceKey),
      );
      const sessionStart = mark?.[1] as number | undefined;
      savedSession = sessionStart ? String(sessionStart) : '';
      unread = LATE_KEYS.filter((key) => pairs[savedKeys.indexOf(key)]?.[1] === UNREAD);
      const slices = Object.fromEntries(
        // Earlier versions kept what waits here too.
        savedKeys.map((key, index) => {
          const [, value, brief] = pairs[index] ?? [];
          if (value === UNREAD)
            return [
              key,
              { ...LATE_SLICES[key as LateSlice], ...(brief ? { lessonSessions: brief, brief } : {}) },
            ];
          return [key, value && withoutPending(key, value)];
        }),
      );
      const hasEnded = sessionStart !== undefined && sessionStart === ended?.[1];
      return { sessionStart, hasEnded, slices, unread };
    },

    readLate: async (key) => {
      const [mark, slice] = await storage.getMultipleItems([SESSION_KEY, getSliceKey(key)]);
      return isUnread(key) && String(mark?.[1] ?? '') === savedSession ? slice?.[1] : undefined;
    },

    markLateAsSaved: (key, before, after) => {
      if (!isUnread(key)) return;
      // Earlier versions kept no brief: the slice is written once more, with one.
      const isWhole = key !== 'lessonSession' || before.lessonSession.brief;
      if (isWhole && !hasNews(before[key], savedState[key]))
        savedState = { ...savedState, [key]: after[key] };
      unread = unread.filter((late) => late !== key);
    },

    save: async (state, session) => {
      const before = savedSession;
      const mark = session ? String(session.startedAt) : '';
      const isNew = mark !== before;
      if (isNew) unread = [];
      const changed = savedKeys.filter((key) => isNew || state[key] !== savedState[key]);
      const keys = changed.filter((key) => isNew || hasChanged(key, state));
      if (!keys.length) return true;
      savedState = { ...savedState, ...Object.fromEntries(keys.map((key) => [key, state[key]])) };
      savedSession = mark;

      // The write below asks first whose device it is, and a page that draws the sign-in may be closed before the answer.
      if (isNew && !mark) {
        // First, so that no other page takes the end for a sign-out.
        if (before === String(getRefusedSession()?.startedAt))
          storage.setItem(REFUSED_SESSION_KEY, before).catch(() => {});
        storage.setItem(ENDED_SESSION_KEY, before).catch(() => {});
      }

      const texts = new Map<string, StoredText>();
      const briefs = new Map<string, () => string>();
      for (const key of keys) {
        const text = sliceTexts.write(key, state[key]);
        if (text !== undefined) texts.set(getSliceKey(key), text);
        if (key === 'lessonSession') briefs.set(getSliceKey(key), () => writeBriefSessions(state));
      }
      // Whoever signs in here takes the device over. An end counts for the session that ended, not for the next one.
      const onlyIn = isNew && mark ? undefined : before;
      try {
        const isKept = await write({ session: mark, onlyIn, texts, briefs }, changed);
        // Its session has ended here meanwhile, which is written by itself.
        if (!isKept && !isNew && !isSameSession(session, getSession())) return true;
        // Nobody else signed in: the device refused the sign-in that this write followed.
        if (!isKept && !isNew && savedSession !== mark)
          throw new Error('The device did not take the session.');
        if (isKept && isNew) onNewSession();
        return isKept;
      } catch (error) {
        // Not written is not saved: these go along with the next write.
        const missing = keys.filter((key) => savedState[key] === state[key]);
        savedState = { ...savedState, ...Object.fromEntries(missing.map((key) => [key, undefined])) };
        if (isNew && savedSession === mark) savedSession = before;
        if (isNew && !mark && (await removeAll(before))) {
          savedSession = '';
          onNewSession();
        }
        throw error;
      }
    },

    prepare: (getState) => {
      const state = getState();
      const keys = savedKeys.filter(
        (key) => hasChanged(key, state) && sliceTexts.needsTurns(key, state[key]),
      );
      if (!keys.length) return undefined;
      return (async () => {
        for (const key of keys) await sliceTexts.prepare(key, getState()[key]);
      })();
    },

    markAsSaved: (state) => {
      savedState = state;
    },
  };
};
